namespace Keltro.Popup;

/// <summary>A tab of the profile popup, or the header above it.</summary>
public abstract class BaseGameProfilePopupLayer : PopupLayer;

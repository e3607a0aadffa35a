namespace Keltro.Popup;

/// <summary>A tab of the settings popup.</summary>
public abstract class BaseGameSettingPopupLayer : PopupLayer;

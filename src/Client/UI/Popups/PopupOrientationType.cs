namespace SlotGame.Popup;

/// <summary>Which way up the screen is while a popup shows.</summary>
public enum PopupOrientationType
{
    Universal,
    LandscapeOnly,
    PortraitOnly,
}

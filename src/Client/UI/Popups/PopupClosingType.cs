namespace SlotGame.Popup;

public enum PopupClosingType
{
    /// <summary>The popup closes itself.</summary>
    Self,

    /// <summary>Only the event is raised, and its listener decides.</summary>
    External,
}

namespace SlotGame.Machine.S1057;

using SlotGame.Popup;

/// <summary>Announces the link with the count of its respins.</summary>
public sealed class LinkStartPopup1057 : FreeSpinPopup;

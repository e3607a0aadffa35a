namespace SlotGame.Popup;

/// <summary>A big-win popup dressed for a jackpot.</summary>
public class JackpotPopup : BigWinPopup
{
}

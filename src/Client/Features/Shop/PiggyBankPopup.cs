namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>The piggy bank, to be broken for its coins.</summary>
public class PiggyBankPopup : PopupBackable
{
    public void Initialize()
    {
    }
}

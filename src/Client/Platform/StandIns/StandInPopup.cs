namespace Keltro.Popup;

using Keltro.LoadingScreen;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>
/// What the device itself would show. That closes by the back key even over the title, while the game and its scenes don't listen.
/// </summary>
public abstract class StandInPopup : PopupBackable
{
    protected override void Update()
    {
        if (Input.WasBackPressed && LoadingScreenSystem.Instance.IsLoading)
            BackButtonSystem.Instance.Back();
    }
}

/*
 * Reports each button to the log under its own number before acting on it; only the close button
 * closes the popup, the others leave that to what they open.
 */
namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Asks whether to leave the game.</summary>
public class ExitAppPopup : PopupBehaviour
{
    const int BUTTON_FANPAGE = 1, BUTTON_REVIEW = 2, BUTTON_EXIT = 3, BUTTON_CLOSE = 4;

    public void Initialize()
    {
    }

    public void GoToFanPage()
    {
        KeltroGameLog.Quenlo.PopupBackButton(BUTTON_FANPAGE);
        AppService.GoToFanpage();
    }

    public void GoToReview()
    {
        KeltroGameLog.Quenlo.PopupBackButton(BUTTON_REVIEW);
        AppService.OpenStore();
    }

    public void ExitApp()
    {
        // Logged first, since the game may be ending after the next call.
        KeltroGameLog.Quenlo.PopupBackButton(BUTTON_EXIT);
        AppService.ExitApp();
    }

    public void OnCloseClick()
    {
        KeltroGameLog.Quenlo.PopupBackButton(BUTTON_CLOSE);
        Close();
    }
}

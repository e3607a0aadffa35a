/*
 * Switches between the voting face and the camera and keeps what both use: the borrowed top bar,
 * the close button, the background and the list of seas already handed in. Open gives both faces
 * their Parent before it clears them, as they call back through it. Close is a step back rather
 * than an exit: voting and framing lead to the camera, and only the bare camera leads out through
 * Leave. Clear gives the top bar back.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Lobby;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The weekly contest of sea pictures. Its first face is for voting; behind that waits the camera.</summary>
public class SocialPopup : PopupBackable
{
    const float TopBarTime = 0.3f;

    public Vector2 thumnailSize = new(485, 320);
    public SceneObject popupbg;
    public SceneObject closeButton;
    public SocialPopupContent content;
    public SocialPopupCapture capture;

    /// <summary>The seas of which this week has a picture already.</summary>
    internal int[]? exsitSeaIDs;
    TopUI? topUI;
    OceanManager? oceanManager;

    public void Open()
    {
        exsitSeaIDs = null;
        content.Parent = capture.Parent = this;
        // A bar still held from an earlier visit is used again instead of borrowing a second one.
        topUI ??= TopUISystem.Instance.Get(Transform, true, false);
        topUI.Interactable = false;
        topUI.Use([TopUiItem.Coin, TopUiItem.PearlAndTicket, TopUiItem.Level]);
        topUI.OrderAsDefault();
        topUI.Hide(false);
        oceanManager = SceneObject.FindFirst<OceanManager>();
        // A change of scene may have cut the last visit short.
        content.Clear();
        capture.Clear();
        // A capture or submission that was cut short may have left the button hidden.
        ShowCloseButton();
        content.Open(SocialPopupContent.Tab.VOTE);
    }

    public override void Close()
    {
        // Closing is refused while the last vote is out, since its coins are still to come.
        if (content.AwaitsCoins)
            return;
        if (content.SceneObject.ActiveSelf || capture.IsEditMode)
        {
            content.Close();
            capture.CaptureMode();
        }
        else
        {
            Leave();
        }
    }

    /// <summary>
    /// The close button is hidden while a picture is taken or handed in, so that blocks the way
    /// back as well.
    /// </summary>
    public override bool CanBack() => closeButton.ActiveSelf && !Popups.IsLoading() && !content.AwaitsCoins;

    /// <summary>
    /// With close set, the popup is left directly once the warning is done, without the step to the
    /// camera that Close would take.
    /// </summary>
    public void ErrorPopup(string message, bool close) =>
        Popups.Warning(message, WarningPopup.ActionType.None, WarningPopup.TitleType.Network, "", false, close ? Leave : null);

    public IEnumerator CollectCoinRoutine(long coin, Vector2 start)
    {
        topUI!.Show(true);
        // Gives the bar time to come in before the coins fly to it.
        yield return Wait.Seconds(TopBarTime);
        yield return CoinFlight.Start(topUI, start, coin);
        // The popup may have been cleared during the flight and the bar given back.
        topUI?.Hide(true);
    }

    public void ShowBG() => popupbg.SetActive(true);

    public void HideBG() => popupbg.SetActive(false);

    public void ShowCloseButton() => closeButton.SetActive(true);

    public void HideCloseButton() => closeButton.SetActive(false);

    public void ShowLobbyUI()
    {
        oceanManager?.TopUI?.Show(true);
        oceanManager?.OceanLobby.Show(true);
        oceanManager?.NpcManager.Show();
    }

    public void HideLobbyUI()
    {
        oceanManager?.TopUI?.Hide(false);
        oceanManager?.OceanLobby.Hide(false);
        oceanManager?.NpcManager.Reset();
    }

    /// <summary>
    /// Until the voting face has loaded its data the list is null and the answer is false, so no
    /// question about replacing a picture comes up.
    /// </summary>
    public bool IsUploadedSea(int seaID) => exsitSeaIDs?.Contains(seaID) == true;

    public void Clear()
    {
        content.Clear();
        capture.Clear();
        BorrowedParts.Return(ref topUI);
        oceanManager = null;
    }

    /// <summary>
    /// Gives the bar back even when the popup is destroyed without having been closed.
    /// </summary>
    protected override void OnDestroy() => BorrowedParts.Return(ref topUI);

    void Leave()
    {
        Clear();
        base.Close();
    }
}

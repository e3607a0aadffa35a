/*
 * Brings up the popups for a blocked player, a failed start and an update, and checks which ways
 * out they leave. Faults and templates are put in place before the start, since its requests meet
 * them on the way. The back button is played with the Escape key; other answers call the popup's
 * methods directly.
 */
namespace Pelmora.Tests;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame;
using SlotGame.Popup;

/// <summary>Popups that stand in the player's way, and how he gets past them or out.</summary>
public class LeavingTests : StartTest
{
    static T? Shown<T>() where T : PopupBehaviour => SceneObject.FindFirst<T>();

    [Fact]
    public void A_blocked_player_can_only_leave()
    {
        Server.Faults.Add(new Fault(FaultKind.Refuse, "login") { Error = "blocked" });
        BeginAsGuest();
        BlockedUserPopup popup = Shown<BlockedUserPopup>()!;
        Assert.StartsWith("VERSION: Real 1.0.0", popup.textVersion.Content);
        Assert.Equal($"USER ID: {MyInfo.ID}", popup.textUserID.Content);

        // The second press may neither close the question nor lay another over it: one must be
        // there to be closed, and none may be left after that.
        PressBack();
        PressBack();
        Shown<ExitAppPopup>()!.OnCloseClick();
        Host.Run(1);
        Assert.True(popup.IsActiveAndEnabled);
        Assert.Null(Shown<ExitAppPopup>());
        PressBack();
        Shown<ExitAppPopup>()!.ExitApp();
        Assert.True(Host.World.Services.IsQuitRequested);
    }

    /// <summary>Before the list of bundles is there no popup of the server can be had.</summary>
    [Fact]
    public void Where_the_popup_can_not_be_had_the_player_can_at_least_try_again()
    {
        Server.Faults.Add(new Fault(FaultKind.Refuse, "get_asset_file") { Error = "blocked" });
        Begin();
        Assert.Contains("(blocked)", ErrorShown!.messageText.Content);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void An_update_can_only_be_put_off_when_it_is_not_needed(bool force, bool canWait)
    {
        Content.Add("popup_update", Wired.Template<AppUpdatePopup>("AppUpdatePopup"));
        BeginAsGuest();
        PopupObject<AppUpdatePopup> handle = Popups.AppUpdate(force, "http://127.0.0.1/none.png");
        Host.Run(2);
        AppUpdatePopup popup = handle.GetPopup()!;
        Assert.Equal((canWait, false), (popup.laterButton.ActiveSelf, Popups.IsLoading()));
        // Choosing the update leaves the popup standing. Later is called directly, so it closes
        // the popup even in the forced row, where its button is hidden.
        popup.UpdateNow();
        Host.Run(1);
        Assert.True(popup.IsActiveAndEnabled);
        popup.Later();
        Host.Run(1);
        Assert.Null(Shown<AppUpdatePopup>());
    }

    void PressBack()
    {
        // The key is held for one step and then let go, and half a second gives a popup time to
        // come or go.
        Host.Input.SetKey(Key.Escape, true);
        Host.Step();
        Host.Input.SetKey(Key.Escape, false);
        Host.Run(0.5);
    }
}

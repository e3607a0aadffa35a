/*
 * Gives derived journeys a player who registered two days ago and the steps they share: turning
 * the lobby's banner to a page and pressing it, waiting for the popup that should appear, and
 * closing popups until the lobby is back.
 */
namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Popup;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Popup;

/// <summary>A player of some days, for whom news come up by themselves, and who presses the pages of the lobby's banner.</summary>
abstract class NewsReader(Traveller player) : Journey(player)
{
    protected static LobbyRollingBanner Banner => SceneObject.FindFirst<LobbyRollingBanner>()!;

    public override void Prepare(Player newcomer) => newcomer.RegisteredAt -= (long)TimeSpan.FromDays(2).TotalSeconds;

    protected void PressPage(string name, Func<LobbyRollingBannerBaseItem, bool> isIt)
    {
        // The wait also guards the search below, since First throws when no page fits.
        Player.Await($"the banner has the page {name}", () => Banner.Pages.Any(isIt), 10);
        (int index, LobbyRollingBannerBaseItem page) = Banner.Pages.Index().First(entry => isIt(entry.Item));
        // Turns the banner to the page at once instead of waiting for it to roll there, so that
        // the press meets the right picture.
        Banner.OnPageIndexChanged(index);
        Player.Look($"banner-{name}", 0.6);
        Player.Press($"the page {name}", page.mainImage, 5);
    }

    protected T AwaitPopup<T>(string? picture = null) where T : PopupBehaviour
    {
        // A popup can exist while its content or a loading screen is still in the way, so all
        // three conditions must hold together.
        Player.Await(typeof(T).Name, () => SceneObject.FindFirst<T>() is not null && !Popups.IsLoading() && !LoadingScreenSystem.Instance.IsLoading, LoadingTime);
        Player.Pass(1);
        if (picture is not null)
            Player.Look(picture);
        return SceneObject.FindFirst<T>()!;
    }

    /// <summary>Also those that follow them.</summary>
    protected void CloseAll()
    {
        const int MostRounds = 12;
        // Closing one popup can bring up the next, so the count is read anew each round. Twelve
        // rounds bound the loop if popups keep coming, and a round that finds none to close just
        // waits.
        for (int round = 0; round < MostRounds && PopupSystem.Instance.Count > 0; round++)
        {
            SceneObject.FindAll<PopupBehaviour>().LastOrDefault()?.Close();
            Player.Pass(2);
        }
        AwaitLobby();
    }
}

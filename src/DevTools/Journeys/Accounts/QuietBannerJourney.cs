namespace Pelmora.DevTools;

using Keltro.Lobby;
using Pelmora.Server;

/// <summary>With nothing to promote, the banner has one page, which leads into a machine.</summary>
sealed class QuietBannerJourney(Traveller player) : NewsReader(player)
{
    public override ServerOptions Arrange(ServerOptions usual) => usual with { Features = usual.Features with { Notices = false, Offers = false } };

    public override void Run()
    {
        LogInAsGuest();
        PressPage("slot", page => page.type == LobbyRollingBannerType.Slot && Banner.Pages.Count == 1);
        AwaitMachine();
    }
}

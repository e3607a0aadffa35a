namespace Pelmora.DevTools;

using Keltro.Popup;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Features.Missions;

partial class Journey
{
    /// <summary>Missions open and are fulfilled in the midst of play, so only journeys that expect their popups have them.</summary>
    protected virtual bool MeetsMissions => false;

    /// <summary>The server that <see cref="Arrange"/> starts from.</summary>
    public ServerOptions Usual(ServerOptions options) => options with
    {
        Newcomer = Receive,
        PasswordRounds = 1,
        RationsHeadlines = IsTaught,
        Features = MeetsMissions ? options.Features : options.Features with { DailyMissions = false, MissionPass = false, PointEvent = false, ClamHarvest = false },
    };
}

namespace Pelmora.Server.Features.Store;

using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Requests;

/// <summary>
/// The client shows all that may pop up, one after the other and at every visit to the lobby. So only one thing may, at the first
/// visit of a day; the lobby's banner tells of the others.
/// </summary>
static class Headlines
{
    public static bool IsFirstDay(Call call) => GameDay.Of(call.Player.RegisteredAt) >= GameDay.Of(call.Now);

    public static bool MayPopUp(Call call, Headline kind) =>
        !call.Server.Options.RationsHeadlines
        || (!IsFirstDay(call) && call.Player.Bonuses.VisitsThatDay <= 1 && HeadlineTable.On(GameDay.WeekdayOf(GameDay.Of(call.Now))) == kind);

    /// <summary>Those of a kind's candidates that may pop up now.</summary>
    public static IEnumerable<T> Choose<T>(Call call, Headline kind, IEnumerable<T> candidates) =>
        !call.Server.Options.RationsHeadlines ? candidates : candidates.Take(MayPopUp(call, kind) ? 1 : 0);
}

namespace Pelmora.Server.Features.Missions;

using Keltro;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Requests;

/// <summary>
/// Levels that open something besides machines and bets. Who has passed such a level before the challenge was there has
/// completed it without a gift.
/// </summary>
static class Challenges
{
    public static void Count(Call call, long levelBefore)
    {
        FeatureTable features = call.Server.Options.Features;
        ChallengeState state = call.Player.Missions.Challenges;
        bool isReached(int level) => levelBefore < level && call.Player.Level >= level;
        if (features.WinNews && isReached(ChallengeTable.News.Level))
        {
            state.IsNewsNew = true;
            Give(call, ChallengeTable.News.Coins);
        }
        else if (features.Ocean && isReached(ChallengeTable.Sea.Level))
        {
            state.IsSeaNew = true;
            Give(call, ChallengeTable.Sea.Coins);
        }
    }

    /// <summary>Tells once of a challenge that has just been completed: the client would celebrate it again.</summary>
    public static ChallengeData Tell(Call call)
    {
        FeatureTable features = call.Server.Options.Features;
        ChallengeState state = call.Player.Missions.Challenges;
        bool isNewsDue = features.WinNews && call.Player.Level < ChallengeTable.News.Level;
        ChallengeData record = new()
        {
            noti = (int)StatusOf(call, ChallengeTable.News.Level, features.WinNews, state.IsNewsNew),
            noti_level = ChallengeTable.News.Level,
            sea = (int)StatusOf(call, ChallengeTable.Sea.Level, features.Ocean && !isNewsDue, state.IsSeaNew),
            sea_level = ChallengeTable.Sea.Level,
            reward_coin = state.Coins,
        };
        state.IsNewsNew = state.IsSeaNew = false;
        return record;
    }

    static void Give(Call call, long coins) => call.Player.Coins += call.Player.Missions.Challenges.Coins = coins;

    static Status StatusOf(Call call, int level, bool isOffered, bool isNew) =>
        !isOffered ? Status.Disabled
        : isNew ? Status.CompletedNow
        : call.Player.Level >= level ? Status.Completed
        : Status.Enabled;

    /// <summary>By the client's numbers.</summary>
    enum Status
    {
        Completed,
        Disabled,
        Enabled,
        CompletedNow,
    }
}

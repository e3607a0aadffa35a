/*
 * Checks the challenges, the spin quest and the clam quest by updating each with server data and
 * reading back its state. A quest is first set by its own data and then moved on by the data of a
 * claim, which brings the next quest along. Where a claim leaves something out, the tests fix
 * whether the old value stays or starts again from 0.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.User;
using static Keltro.User.MyChallenge;

public class QuestTests : PlayerTest
{
    [Fact]
    public void AChallengeTellsEachNewStateOnce()
    {
        MyChallenge challenge = MyInfo.Challenge;
        challenge.onChange += (type, state) => Story.Add($"{type}:{state}");
        ChallengeData data = new() { noti = 2, noti_level = 5, sea = 3, sea_level = 9, reward_coin = 70 };
        challenge.Update(data);
        // The same data again changes no state and so must tell nothing.
        challenge.Update(data);
        Assert.Equal("Broadcast:Enable Sea:CompleteNow", Story.Take());
        Assert.Equal(ChallengeType.Broadcast, challenge.GetCurrentChallenge());

        // noti falls from 2 to 0, which counts as completed. This data carries no noti_level, yet
        // the level has to stay at 5.
        challenge.Update(new ChallengeData { noti = 0, sea = 1 });
        Assert.Equal("Broadcast:Completed Sea:Disable", Story.Take());
        Assert.Equal((ChallengeType.None, 5), (challenge.GetCurrentChallenge(), challenge.GetLevel(ChallengeType.Broadcast)));
    }

    /// <summary>
    /// A quest needs a mission spelled exactly so, as "SPINS" is not known, and a step above 0.
    /// With a goal of 0 it is never complete, although 0 of 0 would satisfy a plain comparison.
    /// </summary>
    [Theory]
    [InlineData("spins", 3, 3, 1, true, true)]
    [InlineData("spins", 0, 0, 1, true, false)]
    [InlineData("spins", 1, 3, 0, false, false)]
    [InlineData("SPINS", 1, 3, 1, false, false)]
    public void ASpinQuestNeedsAKnownMissionAndAStep(string mission, long curr, long goal, int step, bool hasQuest, bool isComplete)
    {
        MyInfo.SpinQuest.Update(new SpinQuestData { mission = mission, curr = curr, goal = goal, step = step });
        Assert.Equal((hasQuest, isComplete), (MyInfo.SpinQuest.HasQuest, MyInfo.SpinQuest.IsCompelte));
    }

    [Fact]
    public void AClaimBringsTheNextQuestFromItsBeginning()
    {
        MySpinQuest quest = MyInfo.SpinQuest;
        quest.Update(new SpinQuestData { mission = "spins", curr = 3, goal = 3, step = 1 });
        // Current starts again at 0. RewardCoin holds the 7 that were just claimed, while Coin
        // holds the 8 that the next quest will pay.
        quest.Update(new SpinQuestCollectData { reward_coin = 7, next_mission = "spins", next_goal = 9, next_reward_coin = 8, next_step = 2 });
        Assert.Equal((0, 9, 7, 8, 2, false),
            (quest.Current, quest.Max, quest.RewardCoin, quest.Coin, quest.Step, quest.IsCompelte));

        MyInfo.QuestClam.Update(new QuestClamData { mission = "wintotal", curr = 5, goal = 5, unlock = 12, reward_pearl = 3 });
        // An empty next mission ends the quest and resets its progress, but the unlock level of 12
        // stays, since a claim doesn't bring one.
        MyInfo.QuestClam.Update(new QuestClamCollectData { reward_pearl = 3, next_mission = "" });
        Assert.Equal((false, 0, 3, 12), (MyInfo.QuestClam.HasQuest, MyInfo.QuestClam.Current, MyInfo.QuestClam.Pearl, MyInfo.QuestClam.UnlockLevel));
    }
}

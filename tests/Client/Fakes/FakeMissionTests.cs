/*
 * Checks the made-up mission data that stands in for server replies: passes and their offers, a
 * queue of events, and the clam harvest. MissionDataMaker builds the data and places replies in
 * the shared FakeHttpRequester, from which the tests fetch them as the client would. Claims change
 * the same objects that were loaded, so the order of calls within a test matters.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.DevTools;

public class FakeMissionTests : PlayerTest
{
    static FakeHttpRequester Fake => FakeHttpRequester.Instance;

    static MissionDataMaker Maker => MissionDataMaker.Instance;

    /// <summary>
    /// Up to step 81 the boost pass is offered, from 82 the super pass takes its place, and an
    /// earlier purchase brings both. Owning boost leaves super on sale; owning super leaves
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(81, false, false, false, "missionpass boostpass")]
    [InlineData(82, false, false, false, "missionpass superpass")]
    [InlineData(81, true, false, false, "missionpass boostpass superpass")]
    [InlineData(1, false, true, false, "superpass")]
    [InlineData(1, false, false, true, "")]
    public void PassesOnSaleDependOnStepAndPurchases(int step, bool everPurchased, bool boost, bool super, string expected) =>
        Assert.Equal(expected, string.Join(' ', Maker.NewMissionPass(step, everPurchased, 9.99f, false, boost, super, 300, null).buy!.items!.Select(item => item.type)));

    /// <summary>
    /// Offers are multiples of ten above the level: 95 gives 100. The super pass adds the tens up
    /// to 120.
    /// </summary>
    [Theory]
    [InlineData(95, false, new[] { 100 })]
    [InlineData(95, true, new[] { 100, 110, 120 })]
    [InlineData(101, false, new[] { 110 })]
    public void LevelsOnSaleEndWithThePass(int level, bool super, int[] expected) =>
        Assert.Equal(expected, Maker.NewMissionPassReachLevelInfos(level, 4.99f, super).Select(offer => offer.level));

    [Fact]
    public void ClaimingALaneLeavesTheOtherAndRenewsTheLastStep()
    {
        MissionPassData pass = Maker.NewMissionPass(101, 0, 10, 300);
        // Making the claims also marks them in the free lane, so this has to run before the states
        // are compared. Index 100 is step 101.
        Assert.Equal(pass.free!.values!, Maker.NewMissionPassClaimDatas(pass.free).Select(claim => claim.val));
        Assert.Equal((2, 0, 1), (pass.free.status![100], pass.free.status[101], pass.buy!.status![100]));
    }

    [Fact]
    public void QueuedEventsInheritTheirEndsAndKeepWhatIsClaimed()
    {
        TidorBlitzData first = Maker.NewTidorBlitz(1, new int[11], 0, 3500, null, 10, 20);
        TidorBlitzData second = Maker.CloneTidorBlitz(first, 5, [2, 2, 2, 2, 0, 0, 0, 0, 0, 0, 0], 3300, 3500, [10, 2, 2, 2, 2], 300, 0);
        Maker.LoadMissionResponse(null, null, null, new Queue<TidorBlitzData>([first, second]));
        // Each call takes the next event from the queue. The call below gets the second, which
        // then stays, as the last check shows.
        Assert.Same(first, Fake.LoadedMissionResponse!()!.data!.tidor_blitz);
        NetworkSystem.HTTPHandler.Do(Fake.LoadedMissionResponse()!);
        // The 300 given to the clone sets its own end, while the 0 after it makes it inherit the
        // first event's mission end, Now + 20.
        Assert.Equal((Now + 300, Now + 20), (second.end_ts, second.mission_end_ts));

        TidorBlitzClaimResponse claim = Fake.LoadedTidorBlitzMissionClaimResponse!(0)!;
        // The claim lifts the points from 3300 past the 3500 of a step and leaves 100. Step 5 is
        // complete, so its state at index 4 becomes 1 and the step rises to 6.
        Assert.Equal((100, 6, 1, 0), (claim.tidor_blitz_curr, claim.tidor_blitz_step, second.status![4], second.mission![0].curr));
        Assert.Equal(5, Fake.LoadedTidorBlitzClaimResponse!(4)!.reward![0].val);
        Assert.Equal((2, 6), (Fake.LoadedMissionResponse()!.data!.tidor_blitz!.status![4], second.step));
    }

    [Fact]
    public void TheLastClamHasThePearlAndPaysForSparePickaxes()
    {
        // The six lowest bits stand for opened clams, which is 63. Opening index 6 adds 64 and
        // gives 127.
        ClamHarvestClamData bed = new() { clam_index = 0b0111111, pickaxe = 4, max_pickaxe = 7 };
        HarvestData harvest = TestClamHarvestPanel.MakeHarvestData(ClamHarvestClamType.gold, 6, bed)!;
        Assert.Equal((127, 0, 3, 30_000), (harvest.clam_index, harvest.pickaxe, harvest.use_pickaxe, harvest.remaining_bonus));
        // Without a pickaxe no clam can be opened, so there is no harvest.
        Assert.Null(TestClamHarvestPanel.MakeHarvestData(ClamHarvestClamType.gold, 0, new() { max_pickaxe = 7 }));
        Assert.Equal(["g.pickaxe1", "g.pickaxe3", "s.pickaxe1"], TestClamHarvestPanel.MakePickaxPurchaseItemData(5, 2).Select(item => item.itemid));
    }
}

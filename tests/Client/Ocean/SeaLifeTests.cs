/*
 * Plays whole seas with their flocks, food, paths and loading items against a game server inside
 * the same process. Open builds the stage, waits until it is ready and sets view; Root and the
 * helpers depend on that, so it comes first in each test. From there tests change flocks through
 * Root, start story routines on view.Sea or run loading items, and let the host run before they
 * look again. Faults makes the server damage or refuse replies, and clearing it lets the same load
 * succeed.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.LoadingScreen;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Content;
using Pelmora.DevTools;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data.Seas;

/// <summary>The real seas with the real fish.</summary>
public sealed class SeaLifeTests : GameTest
{
    OceanView view = null!;

    /// <summary>
    /// The cast holds because the game's web transport here is the server object itself, so faults
    /// set on it meet the game's own requests.
    /// </summary>
    static Faults Faults => ((GameServer)Web.Transport).Faults;

    FlockRoot Root => view.FlockRoot;

    /// <summary>
    /// Samples each active fish once a second for 600 seconds and judges the averages, since single
    /// fish may stray, crowd or brush an obstacle for a moment. Open gets no fish here, so the
    /// stage keeps those it comes with.
    /// </summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Fish_school_in_view_for_ten_minutes_come_to_a_tap_and_eat(int sea)
    {
        Open(sea);
        List<float> seen = [], spread = [], crowded = [], stuck = [];
        for (int second = 0; second < 600; second++)
        {
            Host.Run(1);
            foreach (Flock flock in Root.Flocks)
                foreach (FlockAgent fish in flock.ActiveAgents)
                {
                    Vector3 at = fish.Transform.Position;
                    // A NaN or infinity in any part of the position or rotation carries through
                    // the sum, so one check covers them all.
                    Assert.True(float.IsFinite(at.LengthSquared() + fish.Transform.Rotation.Length()), fish.Name);
                    // Inside the view means 0 to 1 across and up, and a positive depth, which
                    // rules out points behind the camera. Each sample is 1 or 0, so the average is
                    // a share.
                    seen.Add(view.OceanCamera.Camera.WorldToViewport(at) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 } ? 1 : 0);
                    spread.Add(Vector3.Distance(at, flock.GetCenterPosition()));
                    crowded.Add(flock.ActiveAgents.Any(other => other != fish && Vector3.Distance(at, other.Transform.Position) < 0.15f) ? 1 : 0);
                    // The closest point of an obstacle equals the position itself when the fish is
                    // inside it.
                    stuck.Add(view.Sea!.Obstacles.Exists(obstacle => obstacle.ClosestPoint(at) == at) ? 1 : 0);
                }
        }
        string figures = $"seen {seen.Average()}, spread {spread.Average()}, crowded {crowded.Average()}, in obstacles {stuck.Average()}";
        Assert.True(seen.Average() > 0.9f && spread.Average() < 1.5f && crowded.Average() < 0.1f && stuck.Average() < 0.02f, figures);
        TapAndFeed();
    }

    [Theory]
    [InlineData(1, FlockState.IdleSmall)]
    [InlineData(11, FlockState.NomadFloating)]
    [InlineData(101, FlockState.IdleBig)]
    [InlineData(102, FlockState.TargetChasingBig)]
    public void A_newcomer_flickers_stops_in_the_middle_and_takes_up_its_habits(int id, FlockState habit)
    {
        // The one fish already there is of kind 2, which no row uses, so the newcomer's id finds a
        // single flock.
        Open(2, (2, 1));
        Root.AddFlock(new FishFlockCount(FishKinds.Get(id).Type, id, 1, state: FlockState.Debut, flickerDuration: 3));
        Flock flock = Assert.Single(Of(id));
        Assert.True(flock.GetActiveAgent(0).IsInFlicker);
        Assert.True(Host.RunUntil(() => flock.State == FlockState.FirstStop));
        // The habit and the end of the flicker must hold at the same moment; the limit is 70
        // seconds because the way to the middle and the stop come first.
        Assert.True(Host.RunUntil(() => flock.State == habit && !flock.GetActiveAgent(0).IsInFlicker, 70));
    }

    [Fact]
    public void Schools_hold_ten_lose_their_newest_and_fill_up_again()
    {
        Open(2, (1, 23));
        // 23 fish split into schools of ten with the rest in the last one.
        Assert.Equal([10, 10, 3], Of(1).Select(flock => flock.ActiveAgentCount));
        Root.RemoveFlock(new FishFlockCount(SeaItemType.f, 1, 5));
        // Five are taken from the end: the last school loses its 3 and disappears, and the one
        // before it loses 2.
        Assert.Equal([10, 8], Of(1).Select(flock => flock.ActiveAgentCount));
        Root.AddFlock(new FishFlockCount(SeaItemType.f, 1, 7, state: FlockState.Debut));
        Host.Run(30);
        // 18 + 7 = 25, so the school of 8 is filled to ten before a new one gets the other 5. The
        // newcomers enter in Debut, so they are counted after thirty seconds.
        Assert.Equal([10, 10, 5], Of(1).Select(flock => flock.ActiveAgentCount));
    }

    [Theory, InlineData(8, 0), InlineData(12, 1)]
    public void The_calf_comes_with_the_story_and_stays_only_with_three_stars(int step, int calves)
    {
        Open(1, (1, 3));
        view.StartRoutine(view.Sea!.ShowIntroRoutine());
        Host.Run(1);
        // The intro brings the whale alone, on her path; the calf belongs to the hidden story.
        Assert.Equal((FlockState.PathSetting, 0), (Assert.Single(Of(FishKinds.Whale)).State, Of(FishKinds.Calf).Count));
        Host.Run(20);
        // The step has to be stored before the story routine starts. With 8 the calf is gone at
        // the end, with 12 it stays.
        MyInfo.Ocean.UpdateSeaList([new Keltro.SeaData { sea = 1, step = step }]);
        view.StartRoutine(view.Sea!.ShowHiddenStoryRoutine());
        Host.Run(2);
        // In both cases the calf swims its path during the story; the difference shows after it.
        Assert.Equal(FlockState.PathSetting, Assert.Single(Of(FishKinds.Calf)).State);
        Host.Run(11);
        Assert.True(view.canvas.SceneObject.ActiveSelf);
        Assert.Equal(calves, Of(FishKinds.Calf).Count);
        // A single whale also proves that the second story used the one from the intro instead of
        // adding another.
        Assert.Equal(FlockState.IdleBig, Assert.Single(Of(FishKinds.Whale)).State);
    }

    [Fact]
    public void A_pause_holds_the_whale_on_her_path_and_residents_come_to_watch()
    {
        Open(1, (1, 3));
        NpcFlockAgent resident = view.Sea!.npcRoot!.GetComponentInChildren<NpcFlockAgent>()!;
        view.StartRoutine(view.Sea.ShowHiddenStoryRoutine());
        Host.Run(2);
        Flock whale = Assert.Single(Of(FishKinds.Whale));
        Root.PauseWaypoint();
        Vector3 held = whale.GetCenterPosition();
        Host.Run(3);
        // Exact equality is meant: a paused whale must not drift at all.
        Assert.Equal(held, whale.GetCenterPosition());
        // Each resident looks up its seat by its own name. It goes on swimming there while the
        // whale is held.
        Vector3 seat = resident.hiddenStoryWaypoint.GetPathInfo(resident.Name).position;
        Assert.True(Vector3.Distance(seat, resident.Transform.Position) < 0.01f);

        Root.ResumeWaypoint();
        Host.Run(0.5);
        // Half a second of swimming covers 0.2 to 1.2 units. A larger jump would mean that the
        // three held seconds were made up for.
        Assert.InRange(Vector3.Distance(held, whale.GetCenterPosition()), 0.2f, 1.2f);
        Host.Run(12);
        Assert.True(Vector3.Distance(seat, resident.Transform.Position) > 2);
    }

    [Fact]
    public void The_goal_of_a_school_runs_along_a_path_until_its_end()
    {
        Open(1, (1, 5));
        Flock school = Assert.Single(Of(1));
        // The school borrows the whale's intro path. The waypoint is set before the state that
        // follows it.
        school.SetWaypoint(view.Sea!.FlockWaypointInfos.Get($"f{FishKinds.Whale}", SeaAnimation.First)!);
        school.SetState(FlockState.PathChasingSmall, false);
        Vector3 start = school.GetCenterPosition();
        Host.Run(8);
        Assert.True(school.GoalPosition.value.X - start.X > 8);
        // At the end of the path the school lets go of the waypoint and returns to idling by
        // itself.
        Assert.True(Host.RunUntil(() => school is { State: FlockState.IdleSmall, Waypoint: null }, 10));
    }

    [Fact]
    public void All_that_the_server_sells_is_there_and_a_missing_sea_leaves_the_one_shown()
    {
        Open(1, (1, 1));
        foreach ((SeaItemType type, int id) in FishTable.Rows.Select(row => (SeaItemType.f, row.Id)).Concat(SwimmerTable.Rows.Select(row => (SeaItemType.s, row.Id))))
            Assert.True(FishSystem.Instance.GetFishName(type, id) != "" && FishSystem.Instance.GetFish(type, id, true) is not null, $"{type}{id}");
        Assert.Equal(SeaTable.Count, Seas.All.Count);

        MyInfo.Ocean.UpdateSeaID(9);
        Assert.Equal("AbSea load failed", TryLoad(new ABSeaLoadingItem()).error);
        // A failed load must leave the current sea in place, still the same object that the view
        // shows.
        Assert.Same(view.Sea, SeaSystem.Instance.CurrentSea);
    }

    [Theory, InlineData(true, "AbSea load failed"), InlineData(false, "AbInventory load failed")]
    public void A_damaged_bundle_is_told_and_can_be_fetched_again(bool isSea, string error)
    {
        Open(1, (1, 1));
        MyInfo.Ocean.UpdateSeaID(2);
        // 99 garbled replies outlast the retries of the load, so the failure reaches the caller.
        Faults.Add(new Fault(FaultKind.Garble, Times: 99));
        Assert.Equal(error, TryLoad(isSea ? new ABSeaLoadingItem() : new ABFishIconLoadingItem()).error);
        TakeErrors();
        Faults.Clear();
        // The same kind of item loads after the fault is cleared, so the damaged data must not
        // have been kept as good.
        Assert.True(TryLoad(isSea ? new ABSeaLoadingItem() : new ABFishIconLoadingItem()).success);
    }

    [Fact]
    public void Damaged_fish_are_told_and_can_be_fetched_again()
    {
        Open(1, (1, 1));
        Root.ClearFlocks();
        // Flocks and loaded fish go first; otherwise the load could be served from memory and not
        // touch the damaged files.
        FishSystem.Instance.Unload();
        // The path is compared relative to the root, so a root folder with fish in its own name
        // doesn't match everything.
        foreach (string file in Directory.GetFiles(Folders.Root, "*", SearchOption.AllDirectories).Where(path => Path.GetRelativePath(Folders.Root, path).Contains("fish", StringComparison.Ordinal)))
            File.WriteAllBytes(file, [1, 2, 3]);
        Faults.Add(new Fault(FaultKind.Garble, Times: 99));
        Assert.Equal("AbFish load failed", TryLoad(new ABFishLoadingItem()).error);
        TakeErrors();
        Faults.Clear();
        // The files on disk are still the three damaged bytes, so success means that they were
        // replaced by a new download.
        Assert.True(TryLoad(new ABFishLoadingItem()).success);
    }

    [Fact]
    public void The_cover_goes_when_the_server_refuses()
    {
        Open(1, (1, 1));
        SeaLoadingView cover = Template.Ui<Canvas>().SeaLoading().CopyObject();
        Faults.Add(new Fault(FaultKind.Refuse, "sea_mine"));
        cover.Load(2, _ => { });
        Assert.True(cover.content.SceneObject.ActiveSelf);
        // Both conditions are needed: the player sees the error, and the cover no longer hides the
        // screen.
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<Keltro.Popup.ErrorPopup>() is not null && !cover.content.SceneObject.ActiveSelf));
    }

    void TapAndFeed()
    {
        Camera camera = view.OceanCamera.Camera;
        // Picks the small fish closest to the world's origin, which is likely to be on screen and
        // so can be hit by a finger.
        FlockAgent nearMiddle = Root.Flocks.Where(flock => flock.IsSmallFish()).SelectMany(flock => flock.ActiveAgents).MinBy(fish => fish.Transform.Position.Length())!;
        Vector2 finger = camera.WorldToScreen(nearMiddle.Transform.Position).AsVector2();
        Host.Input.SetFinger(1, true, finger);
        // The finger stays down for three frames and lifts at the same spot, which makes it a tap
        // and not a drag.
        Host.Step(3);
        Host.Input.SetFinger(1, false, finger);
        Flock called = Assert.Single(Root.Flocks, flock => flock.State == FlockState.CallToFront);
        Assert.True(Host.RunUntil(() => called.State == FlockState.FirstStop, 20));
        Assert.True(called.GetCenterPosition().Z < -6);

        FishFood food = view.FeedFishFood(0.5f, 1);
        Root.SetFishFood(food, null);
        Host.Run(35);
        Assert.True(food.CountConsumed > 10, $"{food.CountConsumed} flakes were eaten");
        // Neither the called school nor the eaters may be stuck: after 35 seconds they have left
        // these states.
        Assert.DoesNotContain(Root.Flocks, flock => flock.State is FlockState.FoodChasingSmall or FlockState.FirstStop);
    }

    /// <summary>
    /// Gives a new list in the order of Root.Flocks, so ask again after a change. It matches the id
    /// alone, not the item type.
    /// </summary>
    List<Flock> Of(int id) => Root.Flocks.FindAll(flock => flock.FlockAgentConfig.fishId == id);

    /// <summary>
    /// Without fish the stage keeps its own stock. Otherwise Stock changes what the player owns,
    /// and UpdateFishes is needed to bring that into the view.
    /// </summary>
    void Open(int sea, params (int Id, int Count)[] fish)
    {
        Host.Patience = TimeSpan.FromMinutes(3);
        SeaStage stage = SeaStage.Build(sea).Copy().GetComponent<SeaStage>()!;
        Assert.True(Host.RunUntil(() => stage.IsReady, 30));
        view = stage.view;
        if (fish.Length == 0)
            return;
        SeaStage.Stock(sea, fish);
        view.UpdateFishes();
    }
}

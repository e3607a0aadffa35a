/*
 * Checks machine items and their groups directly, with no slot machine around them: showing and
 * saving symbols, spinning, sleeping, sticky symbols, a borrowed reel group and effects over a
 * reel. CreateItems builds each item over a reel group of its own and lets the host take two
 * steps; Group gathers items where a test needs them to spin together. Time passes as the host is
 * run or stepped, so a spin is started, run for a while, told where to stop and run on until the
 * group is no longer busy.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

public class MachineItemTests : GameTest
{
    [Fact]
    public void ShowsAResultWithoutMotion()
    {
        MachineItem item = CreateItems(1)[0];
        int[] syms = [3, 4, 5, 6, 7, 2, 3, 4, 5, 6, 1, 2, 3, 4, 5];
        item.ChangeSymbols(syms);
        Assert.Equal(syms, TestMachine.Grid(item.reelGroup));
        // Symbol 2 of a reel is its middle row, so reels 1 to 4 give syms[6] to syms[9]: 3, 4, 5,
        // 6. Symbol 0 of the first reel lies outside the grid, and its 12 is not in syms at all.
        Assert.Equal(["12", "3", "4", "5", "6"], Enumerable.Range(0, 5).Select(i => item.reelGroup.GetReel(i)!.GetSymbol(i == 0 ? 0 : 2).id));
        Assert.Equal(TestMachine.Strip, item.reelGroup.GetReel(0)!.reelStrip.ToString().Replace(", ", ","));
    }

    [Fact]
    public void BringsSavedSymbolsBack()
    {
        MachineItem item = CreateItems(1)[0];
        int[] syms = [3, 9, 5, 1, 7, 2, 9, 4, 1, 6, 1, 9, 3, 1, 5];
        item.ChangeSymbols(syms);
        // Main rows count from the far end of the grid: row 2 of reel 1 is syms[1], and row 0 of
        // reel 4 is syms[14]. Both syms[1] and syms[6] are 9, and just one of these equal symbols
        // gets a value.
        item.reelGroup.GetReel(1)!.GetMainSymbol(2).Value = "500";
        item.reelGroup.GetReel(4)!.AddStickyMainSymbol(0, "8");
        item.SaveSymbols(true, true);
        // The grid is overwritten and the sticky symbol taken away, so what shows after loading
        // must come from the save.
        item.ChangeSymbols(new int[15].Select(_ => 2).ToArray());
        item.reelGroup.GetReel(4)!.RemoveAllStickySymbols(true);

        item.LoadSymbols();
        syms[14] = 8;
        Assert.Equal(syms, TestMachine.Grid(item.reelGroup));
        Assert.Equal(["500", ""], [item.reelGroup.GetReel(1)!.GetMainSymbol(2).Value, item.reelGroup.GetReel(1)!.GetMainSymbol(1).Value]);
        Assert.True(item.HasSavedSymbols());
    }

    [Fact]
    public void SleepingItemsTakeNoPartAndNoNumber()
    {
        MachineItem[] items = CreateItems(3);
        MachineItemGroup group = Group(items);
        items[1].Sleep();
        // The lists go by place among the items that are awake: [0, 2] is for items[0], and the
        // empty list, for items[2], means all its reels.
        group.StartSpin([[0, 2], []]);
        Host.Run(0.5);
        Assert.Equal("101 000 111", string.Join(' ', items.Select(Spinning)));
        Assert.Equal((2, items[2], null), (group.EnabledCount, group.GetEnableItem(1), group.GetEnableItem(2)));

        // i / 5 is the place among the items awake and i % 5 the reel. The stop is 0 for the first
        // item and 4 for the second, which gives 7 6 5; the sleeper keeps 3 2 1.
        group.StopSpin([.. Enumerable.Range(0, 10).Select(i => new ReelStopInfo(i / 5, i % 5, i / 5 * 4, 0))]);
        Assert.True(Host.RunUntil(() => !group.IsBusy));
        Assert.Equal(["3 2 1", "3 2 1", "7 6 5"], items.Select(item => TestMachine.Window(item.reelGroup.GetReel(0)!)));
    }

    [Fact]
    public void ItemsCanStopOneAfterAnother()
    {
        MachineItem[] items = CreateItems(2);
        MachineItemGroup group = Group(items);
        group.StartSpin([[], []]);
        Host.Run(0.5);
        items[0].StartRoutine(group.StopSpinInSequence([.. Enumerable.Range(0, 10).Select(i => new ReelStopInfo(i / 5, i % 5, i, 0))]));
        // The first item's last reel is already slowing down while the second item's first reel
        // has not yet been told to stop.
        Assert.True(Host.RunUntil(() => items[0].reelGroup.GetReel(4)!.CurrentState == ReelState.Slowdown));
        Assert.False(items[1].reelGroup.GetReel(0)!.StopFlag);
        Assert.True(Host.RunUntil(() => !group.IsBusy));
        Assert.Equal("8 7 6", TestMachine.Window(items[1].reelGroup.GetReel(0)!));
    }

    /// <summary>Some windows may be at rest already when the player stops the others.</summary>
    [Fact]
    public void AStopHurriesNoLaterSpin()
    {
        MachineItem[] items = CreateItems(2);
        items.ToList().ForEach(item => item.reelGroup.reelInfoList.ToList().ForEach(info => info.stopIntervalDefault = 0.3f));
        MachineItemGroup group = Group(items);
        // The first spin is the measure. IgnoreInterval then comes while nothing turns, so the
        // next spin must take as long; losing a single interval of 0.3 would exceed the tolerance
        // of 0.05.
        double patient = TimeOfSpin();
        group.IgnoreInterval();
        Assert.Equal(patient, TimeOfSpin(), 0.05);

        double TimeOfSpin()
        {
            float beginning = Clock.Now;
            group.StartSpin([[], []]);
            Host.Run(0.5);
            group.StopSpin([.. Enumerable.Range(0, 10).Select(i => new ReelStopInfo(i / 5, i % 5, i, 0))]);
            Assert.True(Host.RunUntil(() => !group.IsBusy));
            return Clock.Now - beginning;
        }
    }

    [Fact]
    public void AnotherReelGroupCanTakeThePlaceOfItsOwn()
    {
        MachineItem[] items = CreateItems(2);
        ReelGroup own = items[0].reelGroup, other = items[1].reelGroup;
        items[0].SetOverrideReelGroup(other, true);
        // The helper must follow the override: the Hit visual lands on the other group, and the
        // item's own stays Idle.
        items[0].ReelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Hit);
        Assert.Equal((other, false, true), (items[0].reelGroup, own.SceneObject.ActiveSelf, other.SceneObject.ActiveSelf));
        Assert.Equal([SymbolVisualType.Idle, SymbolVisualType.Hit], new[] { own, other }.Select(g => g.GetReel(0)!.GetSymbol(0).currentVisual.visualType));
        items[0].ClearOverrideReelGroup(true);
        items[0].ClearOverrideReelGroup(true);
        Assert.Equal((own, true, false), (items[0].reelGroup, own.SceneObject.ActiveSelf, other.SceneObject.ActiveSelf));
    }

    [Fact]
    public void StickySymbolsStayWhileTheReelTurns()
    {
        ReelGroup reels = CreateItems(1)[0].reelGroup;
        BaseReel reel = reels.GetReel(0)!;
        Symbol sticky = reel.AddStickyMainSymbol(1, "9");
        float y = sticky.Transform.Position.Y;
        reels.StartSpin([0]);
        Host.Run(1);
        Assert.Equal((y, -1f, SymbolVisualType.Sticky), (sticky.Transform.Position.Y, sticky.Transform.Position.Z, sticky.currentVisual.visualType));
        Assert.Same(sticky, reel.GetMainSymbol(1, true));
        // Adding to a row that is sticky already replaces its symbol: the new one, given no id,
        // isn't a 9, and the old one is switched off.
        Assert.NotEqual("9", reel.AddStickyMainSymbol(1).id);
        Assert.False(sticky.SceneObject.ActiveSelf);
        reel.RemoveStickyMainSymbol(1, true);
        Assert.False(reel.IsStickyMainSymbol(1) || reel.ContainsStickySymbols());
    }

    [Fact]
    public void EffectsShowOverAReelForAWhile()
    {
        ReelGroup reels = TestMachine.CreateReels(r =>
        {
            ReelTemplateSpawner added = new SceneObject("Effects", r.Transform).AddComponent<ReelTemplateSpawner>();
            (added.template, added.offsetPosition) = (SceneObject.Blueprint("Flash"), new(0, 1, -2));
            r.GetReel(3)!.Transform.LocalPosition = new(4, 0, 0);
        });
        ReelTemplateSpawner spawner = reels.GetComponentInChildren<ReelTemplateSpawner>()!;
        for (int i = 0; i < 3; i++)
        {
            spawner.SpawnReelEffect(3);
            // Finished effects are switched off, so counting active children finds just the one
            // from this round.
            SceneObject effect = Assert.Single(spawner.Transform.Children, child => child.SceneObject.ActiveSelf).SceneObject;
            Assert.Equal(new(4, 1, -2), effect.Transform.Position);
            Assert.True(spawner.IsPlaying);
            Host.Run(1.1);
            Assert.False(spawner.IsPlaying || effect.ActiveSelf);
        }
    }

    MachineItem[] CreateItems(int count)
    {
        SlotMachineInfo info = new(5, 3, SlotOrientationType.Landscape, JackpotWinType.Normal);
        MachineItem[] items = [.. Enumerable.Range(0, count).Select(_ =>
        {
            ReelGroup reels = TestMachine.CreateReels();
            MachineItem item = reels.Transform.Parent!.SceneObject.AddComponent<MachineItem>();
            item.Setup(info);
            return item;
        })];
        Host.Step(2);
        return items;
    }

    static MachineItemGroup Group(MachineItem[] items)
    {
        MachineItemGroup group = new();
        foreach (MachineItem item in items)
            group.Add(item);
        return group;
    }

    static string Spinning(MachineItem item) =>
        string.Concat(item.reelGroup.reelInfoList.Take(3).Select(info => info.reel.IsSpinning ? '1' : '0'));
}

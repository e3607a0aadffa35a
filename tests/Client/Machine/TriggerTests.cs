/*
 * Checks that trigger and feed components answer to what a slot machine, a reel or a symbol does.
 * Most tests add the component under test, set its fields and hang callbacks on its events that
 * write words to the shared Story. Spin then plays answers and returns the words told, while
 * Story.Take returns them and empties the log. One log holds words from several sources, so tests
 * compare order as well as content and drop the words they don't own. The strip tests use reels
 * from TestMachine.CreateReels instead and compare strip texts.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Components by which a template reacts to its machine.</summary>
public class TriggerTests : MachineTest
{
    [Fact]
    public void JackpotsWinsAndStatesAreTold()
    {
        Open<SlotMachine>();
        PlayOn();
        JackpotTrigger jackpot = Add<JackpotTrigger>();
        jackpot.onJackpotBegin.Add(() => Story.Add("begin"));
        jackpot.onJackpotEnd.Add(() => Story.Add("end"));
        Add<WinCoinsTrigger>().onWinCoinsOccured.Add(duration => Story.Add($"coins:{duration}"));
        SlotMachineStateMatchTrigger state = Add<SlotMachineStateMatchTrigger>();
        state.targetState = "ScatterState";
        state.onMatched.Add(() => Story.Add("scatter"));

        // The jackpot is set by hand on the first pay. A jp of 0 is a valid value here: the spin
        // still has to tell begin and end.
        SpinData spin = Free(4000, 1, 1, true);
        (spin.pays![0].jp, spin.progs) = (0, [1]);
        string[] own = ["begin", "end", "scatter"];
        // Spin returns other words too, so they are dropped before comparing. The order matters:
        // the jackpot has to end before the machine enters ScatterState in the same spin.
        Assert.Equal("begin end scatter", string.Join(' ', Spin(spin, Free(0, 0, 1)).Split(' ').Where(own.Contains)));
        Assert.DoesNotContain("coins:5", Spin(Win(500)));
        // The duration is formatted in the current culture, so the expected text relies on a point
        // as decimal separator.
        Assert.Contains("coins:1.3", Spin(Win(300)));
    }

    /// <summary>
    /// At a mode change regular is told before free. The start gives "+regular -free" and the
    /// change to Free gives "-regular +free". RespinOnFree then adds nothing while freeRespinEnable
    /// is false, because it still counts as Free. When it is true, the respin matches neither side,
    /// so "-regular -free" follows.
    /// </summary>
    [Theory]
    [InlineData(false, "+regular -free -regular +free")]
    [InlineData(true, "+regular -free -regular +free -regular -free")]
    public void RespinsCountAsTheModeAroundThemUnlessTheyAreToldApart(bool isTold, string expected)
    {
        Open<SlotMachine>(author: m =>
        {
            // Both components are added while the machine is being set up, since the expected text
            // includes the words for the mode it starts in.
            ReelModeMatchTrigger trigger = m.SceneObject.AddComponent<ReelModeMatchTrigger>();
            trigger.freeRespinEnable = isTold;
            Listener listener = m.SceneObject.AddComponent<Listener>();
            // Regular passes on the event's own bool, whereas Free has one event for a match and
            // one for a failure, each with a fixed argument. Listener's methods are bound by name,
            // so renaming them breaks the test without a compiler error.
            trigger.regular.matchEvent.BindValue(listener, "Regular");
            trigger.free.eventType = ReelModeMatchTrigger.EventType.Type2;
            trigger.free.successEvent.Bind(listener, "Free", true);
            trigger.free.failureEvent.Bind(listener, "Free", false);
        });
        PlayOn();
        Machine.SetReelMode(ReelMode.Free);
        Machine.SetReelMode(ReelMode.RespinOnFree);
        Assert.Equal(expected, Machine.GetComponent<Listener>()!.Told);
    }

    [Fact]
    public void ReelsAreToldOfByStateAndBySymbols()
    {
        Open<SlotMachine>();
        PlayOn();
        SceneObject holder = new("Triggers", Machine.Transform);
        // The holder stays inactive until fields and callbacks are set, so no component is active
        // half configured. The step after activation comes before the first spin.
        holder.SetActive(false);
        ReelStateConditionTrigger condition = holder.AddComponent<ReelStateConditionTrigger>();
        (condition.slotMachine, condition.reelGroup) = (Machine, Machine.reelGroup);
        // Reel 1 names no mode, reel 2 asks for Free and reel 3 for Regular. In the regular mode
        // the spin therefore tells fit1 and fit3, but not fit2.
        condition.conditions = [new() { reelIndex = 1 }, new() { reelIndex = 2, reelMode = ReelMode.Free }, new() { reelIndex = 3, reelMode = ReelMode.Regular }];
        foreach (ReelStateConditionTrigger.ReelCondition c in condition.conditions)
            c.OnFit.Add(() => Story.Add($"fit{c.reelIndex}"));
        SymbolsAppearedTrigger symbols = holder.AddComponent<SymbolsAppearedTrigger>();
        symbols.targetSymbolChunk = "7,6";
        symbols.onSymbolsAppeared.Add(reel => Story.Add($"76:{reel}"));
        ReelStateTrigger state = holder.AddComponent<ReelStateTrigger>();
        (state.targetReelState, state.targetTiming) = (ReelState.Bounce, ReelStateTiming.Start);
        state.onReelStateChanged.Add(() => Story.Add("bounce"));
        holder.SetActive(true);
        Host.Step();

        // Five reels give five bounces, and a reel's other word comes before its own bounce: reel
        // 0 bounces, then fit1 and the bounce of reel 1, then 76:2 and the bounce of reel 2.
        Assert.Equal("bounce fit1 bounce 76:2 bounce fit3 bounce 76:4 bounce", SpinReels());
        condition.Deactive();
        // Deactive silences the conditions alone; the symbol and state triggers on the same holder
        // go on telling.
        Assert.Equal("bounce bounce 76:2 bounce bounce 76:4 bounce", SpinReels());

        string SpinReels()
        {
            string story = Spin(new SpinData { syms = Grid(0, 7, 4, 1, 5) });
            return string.Join(' ', story.Split(' ').Where(word => word.StartsWith("fit") || word.StartsWith("76") || word == "bounce"));
        }
    }

    [Fact]
    public void ALookOfASymbolBeginsAndEndsThings()
    {
        Symbol symbol = TestMachine.CreateSymbol("1").CopyObject();
        symbol.SceneObject.SetActive(false);
        SymbolVisualTrigger trigger = symbol.SceneObject.AddComponent<SymbolVisualTrigger>();
        trigger.symbol = symbol;
        trigger.actions = [new() { visualType = SymbolVisualType.Hit }];
        trigger.actions[0].OnTrigger.Add(() => Story.Add("hit"));
        trigger.actions[0].OnCancel.Add(() => Story.Add("over"));
        symbol.SceneObject.SetActive(true);
        // Setting the same look twice tells "hit" twice, so a repeat isn't swallowed. Disable then
        // cancels the action once; Idle after it adds nothing, because the action is already over.
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        symbol.SetVisual(SymbolVisualType.Disable, 0);
        symbol.SetVisual(SymbolVisualType.Idle, 0);
        Assert.Equal("hit hit over", Story.Take());
        trigger.Enabled = false;
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        Assert.Equal("", Story.Take());
    }

    [Fact]
    public void ASymbolThatCountsGetsAnotherLook()
    {
        Open<SlotMachine>();
        PlayOn();
        ReelEffectSymbolTrigger source = Add<ReelEffectSymbolTrigger>();
        ReelSymbolVisualChanger changer = Add<ReelSymbolVisualChanger>();
        (changer.targetSymbolID, changer.symbolVisualType, changer.reelModeTarget) = ("3", SymbolVisualType.Hit, ReelSymbolVisualChanger.ReelModeTarget.Regular);
        changer.OnExecuteEvent.Add(info => Story.Add($"changed:{info.symbolInfo.column}"));
        // Appear invokes the source's event by hand, so no spin is needed. The first call has the
        // wanted ID and changes the symbol in column 1; the second, at column 2 and row 1, and the
        // third, with another ID, change nothing.
        Appear("3", 1, 0);
        Appear("3", 2, 1);
        Appear("2", 2, 1);
        Assert.Equal("changed:1", Story.Take());
        Assert.Equal(SymbolVisualType.Hit, Machine.reelGroup.GetReel(1)!.GetMainSymbol(0).GetVisual().visualType);
        Machine.SetReelMode(ReelMode.Free);
        // Discards whatever the mode change has told, so the last Take judges the final Appear
        // alone.
        Story.Take();
        Appear("3", 1, 0);
        Assert.Equal("", Story.Take());

        void Appear(string id, int column, int row) => source.onSymbolAppeared.Invoke(new(0, new(id, column, row, 1)));
    }

    /// <summary>
    /// Entry startColumnIndex of the fed list goes to reel 0, in reverse: with 1, "1,2,3,4" becomes
    /// "4, 3, 2, 1". With 2 there is no such entry in a list of two, so the reel keeps the "12" it
    /// was made with and the fallback isn't used.
    /// </summary>
    [Theory]
    [InlineData("1,2,3,4", 1, "4, 3, 2, 1")]
    [InlineData("", 1, "9, 8")]
    [InlineData("1,2,3,4", 2, "12")]
    public void AServersStripIsFedFromTheTop(string strip, int startColumn, string expected)
    {
        ReelGroup group = TestMachine.CreateReels(strip: "12");
        ReelStripFeed feed = group.SceneObject.AddComponent<ReelStripFeed>();
        (feed.startColumnIndex, feed.fallbackReelStrip) = (startColumn, "8,9");
        feed.presets = [new() { feedType = ReelStripFeed.FeedType.Key, key = "old", symbolChunks = ["5"] }];
        Assert.Equal(-1, feed.GetStopIndex(0));
        group.GetComponentInParent<SlotMachine>()!.Info = new SlotMachineInfo(5, 3, 0, 0);
        feed.Feed(["7", strip]);
        Assert.Equal(expected, group.GetReel(0)!.reelStrip.GetStripString());
        Assert.Null(feed.FindPreset("old"));
    }

    [Fact]
    public void StripsUnderStickySymbolsAreDressedAnew()
    {
        ReelGroup group = TestMachine.CreateReels(strip: "1,2,3,4,5");
        Host.Step(2);
        group.GetReel(1)!.AddStickyMainSymbol(1);
        SpinResult result = new(JackpotWinType.Normal);
        for (int i = 0; i < group.Column; i++)
            result.AddStopInfo(new ReelStopInfo(0, i, 3, 0));
        // Both bounds are 7, which leaves the random choice one outcome. Reel 1 holds a sticky
        // symbol in row 1 and its stop is given as 3, so strip index 3 + 1 = 4 turns from 5 into
        // 7. Reel 0 holds none and keeps its strip.
        new ReelStripHelper().ReplaceStickySymbolWithRandom(group, result, 7, 7);
        Assert.Equal(["1, 2, 3, 4, 5", "1, 2, 3, 4, 7"], new[] { 0, 1 }.Select(i => group.GetReel(i)!.reelStrip.GetStripString()));
        Assert.Equal(1, group.GetReel(1)!.reelStrip.CurrentIndex);
    }

    T Add<T>() where T : Component, new() => Machine.SceneObject.AddComponent<T>();

    /// <summary>
    /// Keeps a Story of its own, so the machine's words don't mix with those of the mode trigger.
    /// Reading Told empties it.
    /// </summary>
    public sealed class Listener : Component
    {
        readonly Story story = new();

        public string Told => story.Take();

        void Regular(bool isOn) => story.Add(isOn ? "+regular" : "-regular");

        void Free(bool isOn) => story.Add(isOn ? "+free" : "-free");
    }
}

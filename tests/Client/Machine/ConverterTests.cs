/*
 * Spins machines whose reels join or alternate symbols and checks both the grid that lands and
 * what is visible on the way there. Open builds the shared `machine` from one strip and an Add
 * method that attaches the converter, so it has to run before the other helpers. Watch then writes
 * a line into Story for each reel and frame that breaks the test's pattern, and SpinOften demands
 * after every spin that Story is empty. SpinOnce plays a single spin and compares the landed cells
 * with the ids that were sent.
 */
namespace Pelmora.Tests;

using System.Text.RegularExpressions;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>
/// Whole spins on reels whose symbols belong together: at no time may the player see a part of what should be whole. The
/// server knows single cells only.
/// </summary>
public class ConverterTests : GameTest
{
    const string Empty = "12";

    SlotMachine machine;

    /// <summary>
    /// The expected strips run from the end of the given one to its start. In the first case four
    /// 7s give one whole symbol and a lone head; stretching gives that head two empty cells of its
    /// own, so six cells become eight. In the second the run goes round the end of the strip: the
    /// head is at index 3 and its empty cells are at 4 and 0.
    /// </summary>
    [Theory]
    [InlineData("3,3,7,7,7,7", "7, 12, 12, 7, 3, 3", "7, 12, 12, 7, 12, 12, 3, 3")]
    [InlineData("7,7,3,3,7", "12, 3, 3, 7, 12", "12, 3, 3, 7, 12")]
    [InlineData("1,7,7,7,2", "2, 7, 12, 12, 1", "2, 7, 12, 12, 1")]
    public void StripsHoldOneHeadForEachLongSymbol(string strip, string joined, string stretched)
    {
        Open(strip, AddLong);
        Assert.Equal(joined, Reel(1).reelStrip.ToString());
        Open(strip, AddStretching);
        // The event is raised by hand because the stretched strip is expected once a spin starts,
        // whereas the joined one is read straight after Open.
        machine.OnStateChange.Invoke(SlotMachineState.SPIN_START);
        Assert.Equal(stretched, Reel(1).reelStrip.ToString());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LongSymbolsStayWhole(bool changesStrips)
    {
        Open("1,2,7,7,7,3,4,5,7,7,7,7,7,7,6,8", AddLong);
        // Read from the bottom: up to two e are the rest of a symbol whose head is already out of
        // view, then come other symbols or whole Lee, and at the top L or Le may be cut off.
        // "exLeexL" passes, while "xLex" fails because a cell is missing in the middle.
        Watch(ids => Regex.IsMatch(Draw(ids, "7L 12e"), "^e{0,2}(x|Lee)*(L|Le)?$"));
        string[] strips = ["1,2,7,7,7,3,4,5,7,7,7,7,7,7,6,8", "7,7,3,1,2,4,5,1,6,7,7,7,9,7", "5,7,7,7,7,7,7,2"];
        SpinOften(30, changesStrips ? strips : strips[..1], FitsJoined);
    }

    [Fact]
    public void StretchedSymbolsStayWhole()
    {
        string strip = "1,2,7,7,7,3,4,5,7,7,7,7,7,7,6,8";
        Open(strip, AddStretching);
        Watch(ids => Regex.IsMatch(Draw(ids, "7L 12e"), "^e{0,2}(x|Lee)*(L|Le)?$"));
        SpinOften(30, [strip], FitsJoined);
        // The runs of three and six 7s already fit whole symbols, so stretching adds nothing, and
        // the strip must still have its 16 cells after thirty conversions.
        Assert.Equal(16, Reel(0).reelStrip.Length);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void StacksStayWhole(bool changesStrips)
    {
        Open("1,2,7,7,7,3,4,5,1,7,7,7,6,8", AddStacks);
        // Only runs with another symbol on both sides are measured, since the ends of the reel may
        // cut a stack. "SSxSSSxS" passes and "xSSx" fails.
        Watch(ids => HasWholeRuns(Draw(ids, "7S")));
        string[] strips = ["1,2,7,7,7,3,4,5,1,7,7,7,6,8", "7,7,3,1,2,4,5,1,6,7,7,7,9,7"];
        SpinOften(30, changesStrips ? strips : strips[..1], Fits);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GroupsStayWhole(bool changesStrips)
    {
        Open("1,2,7,8,3,4,5,1,9,10,6,6", AddGroups);
        // Seen from the bottom, the pair 7,8 reads "ab", as 8 lies below 7. A lone b or d is
        // allowed only at the bottom and a lone a or c only at the top, where the other half is
        // out of view.
        Watch(ids => Regex.IsMatch(Draw(ids, "8a 7b 10c 9d"), "^[bd]?(x|ab|cd)*[ac]?$"));
        string[] strips = ["1,2,7,8,3,4,5,1,9,10,6,6", "10,3,1,2,7,8,5,1,6,7,8,9", "1,9,10,2,7,8,2"];
        SpinOften(30, changesStrips ? strips : strips[..1], Fits);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void SymbolsAndBlanksTakeTurns(bool byReelConverter, bool changesStrips)
    {
        Open("1,11,2,11,3,11,4,11,5,11", byReelConverter ? AddBlanks : AddBlankConverter);
        Watch(ids => !Regex.IsMatch(Draw(ids, "11b"), "bb|xx"));
        // Each strip has an even number of cells, so symbols and blanks also take turns where its
        // end meets its start.
        string[] strips = ["1,11,2,11,3,11,4,11,5,11", "11,7,11,8,11,9", "11,1,11,5,11,6,11,7"];
        SpinOften(30, changesStrips ? strips : strips[..1], Fits);
    }

    /// <summary>
    /// Names are used because the Add methods belong to an instance and a static property can't
    /// refer to them. The switch in the test turns each name into its method, and a name it doesn't
    /// list ends up at AddBlankConverter.
    /// </summary>
    public static TheoryData<string> Converters => ["Long", "Stretching", "Stacks", "Groups", "Blanks", "BlankConverter"];

    [Theory]
    [MemberData(nameof(Converters))]
    public void ResultsThatArentOnTheStripsAreShownAsWell(string converter)
    {
        Open("1,2,7,7,7,3,4,5,1,11,9,10,6,8", converter switch
        {
            "Long" => AddLong,
            "Stretching" => AddStretching,
            "Stacks" => AddStacks,
            "Groups" => AddGroups,
            "Blanks" => AddBlanks,
            _ => AddBlankConverter,
        });
        // These strips only supply results: SpinOnce gets null for the strip, so the reels go on
        // turning the one from Open. Some runs here are too short or too long for whole symbols,
        // yet the sent ids must land. There is no Watch, so only the landed grid is judged.
        string[] strips = ["7,3,7,7,11,11,9,4,10,2", "11,7,7,7,7,1,8", "5,5,5,5", "7,7,7,7,7"];
        for (int i = 0; i < 40; i++)
            SpinOnce(Window(strips[i % strips.Length], i, i + 1, i + 2, i + 3, i + 4), null, FitsJoined);
    }

    [Fact]
    public void TheCellsOfALongSymbolActAsOne()
    {
        Open("1,2,7,7,7,3,4,5", AddLong);
        // Reel 0 starts at index 2 of the strip, so its three rows are 7, 7, 7: one whole long
        // symbol with its head in the main cell 0.
        SpinOnce(Window("1,2,7,7,7,3,4,5", 2, 3, 1, 0, 5), null, FitsJoined);
        Symbol head = Reel(0).GetMainSymbol(0);
        Assert.Equal("7", head.id);
        Assert.Equal([head, head], [Reel(0).GetMainSymbol(1).delegateSymbol, Reel(0).GetMainSymbol(2).delegateSymbol]);
        // Set on the last cell, the visual has to arrive at the head, which stands for all three.
        Reel(0).GetMainSymbol(2).SetVisual(SymbolVisualType.Hit, 0);
        Assert.Equal(SymbolVisualType.Hit, head.currentVisual.visualType);
        machine.StartSpin();
        // Once the reels turn, no cell may still point to a head, or a symbol used again elsewhere
        // would pass its visuals to the wrong one.
        Host.Step(2);
        Assert.All(Enumerable.Range(0, 7), i => Assert.Null(Reel(0).GetSymbol(i).delegateSymbol));
    }

    [Fact]
    public void NeighbouringReelsShowBigSymbols()
    {
        string strip = "1,2,3,4,5,6";
        Open(strip, _ => { });
        BigSymbolReelMaker maker = new BigSymbolReelMaker(machine, machine.reelGroup)
            .SetNullSymbol(Empty)
            .SetReelStrip("1,1,1,2,2,2,3,3,3".Split(','))
            .SetBigSymbolIDMap(new() { ["1"] = "7", ["2"] = "8", ["3"] = "9", [""] = "10" });
        maker.StartBigSymbol(1, 3);
        for (int i = 0; i < 12; i++)
        {
            // For i = 1 the big id is 2, the other is 3 and two rows are big, so the column reads
            // 3, 2, 2 from the top.
            string big = $"{i % 3 + 1}", other = $"{(i + 1) % 3 + 1}";
            int rows = i % 2 == 0 ? 3 : 1 + i % 3;
            string[] column = [.. Enumerable.Range(0, 3).Select(row => row < 3 - rows ? other : big)];
            // The middle three of the five reels get the same id in each row, as the big symbol
            // covers reels 1 to 3.
            int[] syms = [.. column.SelectMany(id => new[] { "4", id, id, id, "5" }).Select(int.Parse)];
            // Everything is accepted here because the middle reels show the mapped big ids and
            // empty cells instead of what was sent; the checks below judge them.
            SpinOnce(syms, null, (_, _) => true);
            string shown = string.Join(' ', Enumerable.Range(0, 7).Select(row => Reel(1).GetSymbol(row).id));
            int head = Enumerable.Range(0, 7).First(row => Reel(1).GetSymbol(row).id == maker.GetBigSymbolID(big) && row + 3 > 2);
            // Index 2 is the lowest visible cell. With three big rows the head sits there; with
            // two it sits at 1 and covers 1 to 3, so that its lowest third is out of view.
            Assert.Equal(2 + rows - 3, head);
            // The head is on the leftmost reel of the three, and cells on the others delegate to
            // that very symbol.
            Assert.Same(Reel(1).GetSymbol(head), Reel(3).GetSymbol(head + 1).delegateSymbol);
            Assert.All(Enumerable.Range(0, 7), row => Assert.Equal(Empty, Reel(2).GetSymbol(row).id));
        }

        maker.StopBigSymbol(true);
        Assert.False(maker.IsActivated());
        // With the big symbols stopped, the sent ids must land unchanged again, hence the strict
        // Fits.
        SpinOnce(Window(strip, 0, 1, 2, 3, 4), null, Fits);
        Assert.Null(Reel(1).GetIDConverter());
    }

    [Fact]
    public void BigStripsAreMadeOfWholeRuns()
    {
        // Each run comes out exactly three long, whatever its length before: two A, three B and
        // one C all become three. With a size of 1 the strip stays as it is.
        Assert.Equal("AAABBBCCC", string.Concat(BigSymbolReelMaker.ConvertToStable(["A", "A", "B", "B", "B", "C"], 3)));
        Assert.Equal("AB", string.Concat(BigSymbolReelMaker.ConvertToStable(["A", "B"], 1)));
    }

    void AddLong(SlotMachine template)
    {
        ReelConverter converter = template.reelGroup.SceneObject.AddComponent<ReelConverter>();
        // TheCellsOfALongSymbolActAsOne depends on this flag, which makes the empty cells pass
        // their visuals on to the head.
        converter.useVisualDelegate = true;
        converter.converter = new()
        {
            convertType = ReelConverter.ConvertType.Long,
            longSymbolID = "7",
            emptySymbolID = Empty,
            count = 3,
            reelIndexes = [0, 1, 2, 3, 4],
            randomIds = "1, 2, 3",
        };
    }

    void AddStacks(SlotMachine template) => template.reelGroup.SceneObject.AddComponent<ReelConverter>().converter = new()
    {
        convertType = ReelConverter.ConvertType.Stack,
        stackSymbolID = "7",
        count = 3,
        reelIndexes = [0, 1, 2, 3, 4],
        randomIds = "1,2,3",
    };

    void AddGroups(SlotMachine template) => template.reelGroup.SceneObject.AddComponent<ReelConverter>().converter = new()
    {
        convertType = ReelConverter.ConvertType.Group,
        groupingSymbolIDs = ["7,8", "9,10"],
        count = 2,
        reelIndexes = [0, 1, 2, 3, 4],
        randomIds = "1,2,3",
    };

    void AddBlanks(SlotMachine template)
    {
        ReelConverter converter = template.reelGroup.SceneObject.AddComponent<ReelConverter>();
        (converter.isBlank, converter.blankSymbolID) = (true, "11");
    }

    void AddBlankConverter(SlotMachine template) =>
        template.reelGroup.SceneObject.AddComponent<BlankConverter>().blankSymbolID = "11";

    void AddStretching(SlotMachine template)
    {
        LongSymbolConverter converter = template.reelGroup.SceneObject.AddComponent<LongSymbolConverter>();
        (converter.reelGroup, converter.longSymbolID, converter.emptySymbolID, converter.symbolHeight) = (template.reelGroup, "7", Empty, 3);
        converter.reelIndexes = [0, 1, 2, 3, 4];
    }

    void Open(string strip, Action<SlotMachine> author)
    {
        machine = TestMachine.Create<SlotMachine>(template =>
        {
            foreach (ReelGroup.ReelInfo info in template.reelGroup.reelInfoList)
                info.reel.subSymbolsLength = 4;
            ReelStripFeed feed = template.reelGroup.SceneObject.AddComponent<ReelStripFeed>();
            template.SceneObject.AddComponent<SlotMachineEventTrigger>().OnReelStripChanged.Bind(feed, nameof(feed.OnReelStripChanged));
            // The converter is attached last, when the reels have their length and the strip feed
            // is bound, but still before Initialize hands over the first strips.
            author(template);
        });
        machine.Initialize(
            new EnterData { bets = [100], reels = [.. Enumerable.Repeat(strip, 5)], syms = Window(strip, 0, 0, 0, 0, 0) }, new BetData { bet = 100 },
            0, null, SlotMachine.HoldType.Auto, SlotMachine.MaxbetType.Index);
        // The longest test makes 40 spins at a bet of 100, so the coins can't run out halfway.
        machine.SetCoins(1_000_000);
        Host.Step(5);
    }

    /// <summary>Looks at all symbols of every reel in every frame, the lowest first.</summary>
    void Watch(Func<string[], bool> isWhole)
    {
        Watcher watcher = New<Watcher>();
        watcher.Look = () =>
        {
            foreach (ReelGroup.ReelInfo info in machine.reelGroup.reelInfoList)
            {
                string[] ids = [.. Enumerable.Range(0, info.reel.AllSymbolsLength).Select(i => info.reel.GetSymbol(i).id)];
                // The states of machine and reel are written down with the ids, so a failure tells
                // in which phase the symbol was torn.
                if (!isWhole(ids))
                    Story.Add($"{machine.CurrentState}/{info.reel.CurrentState}:{string.Join(',', ids)}");
            }
        };
    }

    void SpinOften(int times, string[] strips, Func<string, string, bool> fits)
    {
        for (int i = 0; i < times; i++)
        {
            string strip = strips[i % strips.Length];
            int[] places = [.. Enumerable.Range(0, 5).Select(_ => Chance.Range(0, strip.Split(',').Length))];
            // The time before the stop grows from 0.30 to 0.59 seconds over thirty spins, so the
            // reels are stopped at ever different positions. A strip is sent only if there are
            // several; otherwise the reels keep theirs.
            SpinOnce(Window(strip, places), strips.Length > 1 ? strip : null, fits, 0.3 + i * 0.01);
            Assert.Equal("", Story.Take());
        }
    }

    static bool Fits(string wanted, string shown) => wanted == shown;

    /// <summary>Any cell of a long symbol may be an empty one.</summary>
    static bool FitsJoined(string wanted, string shown) => wanted == shown || wanted == "7" && shown == Empty;

    /// <param name="strip">Replaces those of all reels.</param>
    /// <param name="fits">Whether a cell that should show the first id may show the second.</param>
    void SpinOnce(int[] syms, string? strip, Func<string, string, bool> fits, double seconds = 0.3)
    {
        machine.StartSpin();
        Host.Run(seconds);
        machine.StopSpin(new SpinData { syms = syms, reels = strip is null ? null : [.. Enumerable.Repeat(strip, 5)] });
        Assert.True(Host.RunUntil(() => machine.CurrentState == SlotMachineState.IDLE));
        int[] shown = TestMachine.Grid(machine.reelGroup);
        string told = $"{string.Join(',', syms)} became {string.Join(',', shown)}";
        Assert.All(syms.Zip(shown), cell => Assert.True(fits($"{cell.First}", $"{cell.Second}"), told));
    }

    /// <summary>
    /// Gives the grid row by row, as the server sends it, with one start place for each reel and
    /// going round at the strip's end. "1,2,3,4,5,6" with places 0 to 4 gives 1,2,3,4,5, then
    /// 2,3,4,5,6, then 3,4,5,6,1.
    /// </summary>
    static int[] Window(string strip, params int[] places)
    {
        int[] ids = [.. strip.Split(',').Select(int.Parse)];
        return [.. from row in Enumerable.Range(0, TestMachine.Rows) from place in places select ids[(place + row) % ids.Length]];
    }

    /// <summary>One letter for each id, by pairs such as "7L"; all others are x.</summary>
    static string Draw(string[] ids, string letters)
    {
        // The last character is the letter and all before it the id, so "12e" maps 12 to e.
        Dictionary<string, char> map = letters.Split(' ').ToDictionary(pair => pair[..^1], pair => pair[^1]);
        return string.Concat(ids.Select(id => map.GetValueOrDefault(id, 'x')));
    }

    /// <summary>Runs of threes, but for those that the ends cut off.</summary>
    static bool HasWholeRuns(string drawn) => Regex.Matches(drawn, "(?<=x)S+(?=x)").All(run => run.Length % 3 == 0);

    BaseReel Reel(int index) => machine.reelGroup.GetReel(index)!;

    sealed class Watcher : Component
    {
        public Action? Look;

        protected override void LateUpdate() => Look?.Invoke();
    }
}

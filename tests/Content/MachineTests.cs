/*
 * Plays machine templates in a headless world against the server's rules and compares the symbols
 * on the reels with the cells of the round. Play is the core: it copies the template, initializes
 * it from the rules, then takes it through six spins. One set of tests runs over the real bundles,
 * another builds a machine from a sheet written here and inspects its reels and poses as well.
 * Logged errors are gathered and fail the test in Dispose.
 */
namespace Pelmora.Content.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;
using SlotGame.Machine;

/// <summary>Templates of machines play: their reels show what the server has decided, and come to rest for the next spin.</summary>
public sealed class MachineTests : IDisposable
{
    const string Prefix = "slot_";

    readonly HeadlessHost host = new();
    readonly List<string> errors = [];

    public MachineTests()
    {
        Log.ToConsole = false;
        Log.Written += Note;
    }

    /// <summary>
    /// Takes the number from the bundle's name, so "slot_1012" gives 1012. Names without a number
    /// after the prefix are passed over, as are machines that Checkout.Tests declines.
    /// </summary>
    public static TheoryData<int> Machines => [.. ContentCheck.Bundles.Select(b => b.Name).Where(n => n.StartsWith(Prefix) && int.TryParse(n[Prefix.Length..], out int id) && Checkout.Tests(id)).Select(n => int.Parse(n[Prefix.Length..]))];

    [Theory, MemberData(nameof(Machines))]
    public void Its_bundle_holds_what_code_asks_for(int id) => BundleTests.Check(ContentCheck.Bundles.First(bundle => bundle.Name == Prefix + id));

    /// <summary>Those whose one window shows the record's cells as they are. What the others show is their journeys' matter.</summary>
    public static TheoryData<int> PlainMachines => [.. Machines.Select(row => row.Data).Where(id => HasPlainReels(MachineSheets.Find(id)!))];

    /// <summary>
    /// The filters may leave no machine at all, and a theory without data would otherwise fail.
    /// </summary>
    [Theory(SkipTestWithoutData = true), MemberData(nameof(PlainMachines))]
    public void A_machine_plays(int id) => Play(ContentCheck.Bundles.First(b => b.Name == Prefix + id), MachineSheets.Find(id)!);

    [Theory, InlineData(false), InlineData(true)]
    public void A_sheet_and_a_theme_make_a_machine(bool isUpright)
    {
        // Small but varied: wild, scatter and link symbols, plus a second set of single cells for
        // the link feature. Its index in Sets matters, as the cabinet below takes it from Sets[1].
        MachineSheet sheet = new()
        {
            Id = 1,
            Name = "Lucky Kelp",
            Portrait = isUpright,
            Symbols = [new(1, "Crab") { Pays = [0, 0, 5] }, new(2, "Crown") { Pays = [0, 0, 20] }, new(3, "Star", SymbolKinds.Wild), new(4, "Anchor", SymbolKinds.Scatter), new(5, "Coin", SymbolKinds.Link)],
            Sets =
            [
                new() { Columns = 3, Rows = 4, Strips = ["1,2,1,5,5,3,2,4,1,2", "2,1,1,4,2,5,5,1,3,2", "1,2,2,4,1,3,1,5,5,2"] },
                new() { Name = "link", Columns = 3, Rows = 4, SingleCells = true, Strips = ["5,1,2"] },
            ],
            Lines = ["000", "111", "222", "333"],
            Jackpots = [new("Grand", 500), new("Mini", 10)],
            FreeSpins = new() { Counts = [0, 0, 8] },
            Link = new(),
        };
        ContentBundle bundle = Cabinet.Bundle<SlotMachine>(sheet, new Theme(sheet.Name) { Scenery = Scenery.Kelp, Frame = FrameStyle.Jade }, cabinet =>
        {
            cabinet.AddReels(cabinet.Item, sheet.Sets[1]);
            // Gives symbol 1 a look for every pose; the loop at the end of the test relies on
            // that.
            cabinet.AddLooks(1, SymbolVisualType.Etc1, Enum.GetValues<Pose>());
        }, layout => layout.WithReels<VerticalReel3D>(sheet.MainSet).WithCell(sheet.Sets[1], layout.Cell.X / 2, layout.Cell.Y / 2));
        BundleTests.Check(bundle);
        SlotMachine machine = Play(bundle, sheet);

        Assert.All(machine.reelGroup.reelInfoList, info => Assert.IsType<VerticalReel3D>(info.reel));
        ReelGroup link = machine.GetComponentsInChildren<ReelGroup>(true).First(group => group != machine.reelGroup);
        // The link cells were laid out at half the width of the main ones, so their reels have to
        // stand half as far apart.
        Assert.Equal(Pitch(machine.reelGroup) / 2, Pitch(link), 0.001f);

        Symbol crab = machine.GetComponentsInChildren<Symbol>().First(symbol => symbol.id == "1");
        foreach (Pose pose in Enum.GetValues<Pose>())
        {
            crab.SetVisual(SymbolVisualType.Etc1, (int)pose);
            host.Run(0.1);
            // Exactly one skeleton may be left after each change, so the look of the previous pose
            // has to be gone.
            Assert.Equal($"{pose}", Assert.Single(crab.GetComponentsInChildren<SkeletonAnimation>()).initialAnimation, ignoreCase: true);
        }

        static float Pitch(ReelGroup reels) => reels.reelInfoList[1].reel.Transform.Position.X - reels.reelInfoList[0].reel.Transform.Position.X;
    }

    public void Dispose()
    {
        host.Dispose();
        Log.Written -= Note;
        Assert.Equal("", string.Join('\n', errors));
    }

    /// <summary>
    /// The type is compared exactly, so a machine with a class derived from SheetMachine is left
    /// out: its rules may show something other than the plain cells.
    /// </summary>
    static bool HasPlainReels(MachineSheet sheet) =>
        sheet.Bar != MachineBar.Keno && sheet.Symbols.All(symbol => symbol.Height == 1) && MachineCatalogue.Make(sheet).GetType() == typeof(SheetMachine);

    void Note(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            errors.Add(entry.Text);
    }

    /// <summary>
    /// Returns the machine as the sixth spin ends, without waiting for it to be idle again.
    /// </summary>
    SlotMachine Play(ContentBundle bundle, MachineSheet sheet)
    {
        SlotMachine machine = ContentCheck.TemplatesOf(bundle).First(t => t.Name == "SlotMachine").Copy().GetComponent<SlotMachine>()!;
        SheetMachine rules = MachineCatalogue.Make(sheet);
        MachineState state = new MachineShelf().Open(rules);
        state.Bet = BetTable.Lowest;
        // A fixed seed makes the rounds the same in every run.
        Dice dice = new(5);
        machine.Initialize(rules.Enter(state, dice), rules.Offer(state), 0, null, SlotMachine.HoldType.Auto, SlotMachine.MaxbetType.Index);
        machine.SetCoins(1_000_000_000);
        for (int spin = 0; spin < 6; spin++)
        {
            // Waiting here covers both the start of the machine and the way back from the previous
            // spin. StartSpin comes only once it is idle.
            Assert.True(host.RunUntil(() => machine.CurrentState == SlotMachineState.IDLE, 60), $"{machine.CurrentState} doesn't end");
            machine.StartSpin();
            // The reels turn for a moment before the result is known, as they do while a server
            // answers.
            host.Run(0.2);
            Round round = new(state, dice) { Wanted = Scenario.NoWin };
            rules.Play(round);
            machine.StopSpin(round.Record);
            Assert.True(host.RunUntil(() => machine.CurrentState == SlotMachineState.SPIN_END, 30), $"{machine.CurrentState} doesn't end");
            // Cells run row by row from the top left, while the reels count rows from the bottom.
            // With 4 rows, the first cell is compared with row 3 of the first reel.
            Assert.Equal(round.Cells, Shown(machine.reelGroup));
        }
        return machine;
    }

    /// <summary>Row by row from the top left.</summary>
    static int[] Shown(ReelGroup reels) =>
        [.. from row in Enumerable.Range(0, reels.Row).Reverse() from info in reels.reelInfoList select int.Parse(info.reel.GetMainSymbol(row).id)];
}

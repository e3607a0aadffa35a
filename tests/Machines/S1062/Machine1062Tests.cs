/*
 * Plays the candy and held-cell features of machine 1062 and checks what stays on screen while
 * they run. Shown describes the held symbols for the leave-and-return checks of LinkReturnTest.
 * The other tests sample the jackpot plate or listen to reel states while a scenario plays.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1062;
using SlotGame.UI;

public sealed class Machine1062Tests() : LinkReturnTest(Sheet1062.Sheet)
{
    /// <summary>
    /// At least one picture must hold something, or the comparison could succeed on empty boards
    /// alone.
    /// </summary>
    [Theory, InlineData(Scenario.Link), InlineData("upgrade win"), InlineData("major win")]
    public void Coming_back_shows_the_same_held_cells_and_values(string scenario) => Assert.Contains(LeaveAfterEveryRespin(scenario), picture => picture != "");

    [Fact]
    public void A_jackpot_stands_on_its_plate_until_its_candy_pops()
    {
        const int Mini = 4;
        EnterAndWait("1062");
        JackpotHUD plates = ((SlotMachine1062)Machine).jackpotHUD;
        PressSpin(Array.Find(Sheet1062.Sheet.Scenarios, row => row.Name == "chain")!.Id);
        Assert.True(Host.RunUntil(() => Sheet1062.BaseCandy.In(Machine.Info.extras) >= 0, 100));
        int cell = Array.IndexOf(Sheet1062.BaseIds.AllIn(Machine.Info.extras), Sheet1062.FirstJackpot + Mini);
        // The pay of the jackpot's cell is the floor for the plate: the lowest amount seen until
        // BaseCandy turns negative may not be under it. Afterwards the plate must have dropped
        // below that pay, yet still show at least 1.
        long won = Sheet1062.BasePays.In(Machine.Info.extras, cell), least = long.MaxValue;
        Assert.True(Host.RunUntil(() =>
        {
            least = Math.Min(least, plates.GetCoins(Mini));
            return Sheet1062.BaseCandy.In(Machine.Info.extras) < 0;
        }, 400));
        Assert.InRange(least, won, long.MaxValue);
        WaitForPlayer(400);
        Assert.InRange(plates.GetCoins(Mini), 1, won - 1);
    }

    [Fact]
    public void Cells_turn_as_long_as_before_once_the_first_is_held()
    {
        EnterAndWait("1062");
        List<(int First, float Seconds)> turns = [];
        float begin = -1;
        ReelGroup cells = ((SlotMachine1062)Machine).upgradeWinMiniGame.reelGroup;
        // A turn is timed from the first cell that spins to the first that slows down. Later cells
        // of the same turn are ignored, as begin is negative again until the next spin.
        cells.OnStateStart.Add(change =>
        {
            if (change.state == ReelState.Spin && begin < 0)
                begin = Clock.Now;
            if (change.state != ReelState.Slowdown || begin < 0)
                return;
            turns.Add((change.reelIndex, Clock.Now - begin));
            begin = -1;
        });
        for (int game = 0; game < 3; game++)
            Spin(Array.Find(Sheet1062.Sheet.Scenarios, row => row.Name == "upgrade win")!.Id);
        // Turns in which cell 0 slows first give the usual time. A higher index means that cell 0
        // was no longer turning, and such turns may be neither much shorter nor over twice as
        // long.
        float usual = turns.Where(turn => turn.First == 0).Min(turn => turn.Seconds);
        Assert.InRange(turns.Where(turn => turn.First > 0).Min(turn => turn.Seconds), 0.8f * usual, 2 * usual);
    }

    /// <summary>
    /// A board whose reels are inactive adds nothing. The entries hold position, id and amount and
    /// are sorted, so the order in which symbols were attached makes no difference.
    /// </summary>
    protected override string Shown() => string.Join(' ', Machine.GetComponentsInChildren<BoardGame1062>()
        .SelectMany(game => game.reelGroup.SceneObject.ActiveInHierarchy ? new[] { game.stickyRoot1, game.stickyRoot2, game.stickyRoot3 } : [])
        .SelectMany(root => root.GetComponentsInChildren<Symbol>())
        .Select(held => $"{held.Transform.LocalPosition.X:0}/{held.Transform.LocalPosition.Y:0}={held.id}:{held.GetComponent<CandySymbol1062>()?.numText.Content}").Order());
}

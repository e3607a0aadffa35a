/*
 * Decides the grids and jackpot pays of a three by three machine on the server. Draw and FitFor
 * both lay the held middle reel over a candidate, so a wanted outcome is judged by the grid that
 * will really be shown. PayJackpots then pays the lines that JackpotOn grades, and StartRespins
 * looks at the symbol in the centre. Derived machines supply JackpotOn and, where they have
 * respins, Holds.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

/// <summary>Three reels of three, with jackpots that lie along a line, and respins in which the middle reel stands still.</summary>
public abstract class ClassicOutcomes<TState>(MachineSheet sheet) : SheetMachine<TState>(sheet)
    where TState : MachineState, new()
{
    /// <summary>
    /// Cells count row by row from the top left, so the centre is 1 * 3 + 1 = 4.
    /// </summary>
    protected const int Middle = 4;
    const int Reels = 3;

    /// <summary>The grade that these symbols win along a line, or -1.</summary>
    protected abstract int JackpotOn(int left, int center, int right);

    protected virtual int JackpotFactor(Round round) => 1;

    /// <summary>Whether this symbol in the very middle starts respins.</summary>
    protected virtual bool Holds(int symbol) => false;

    /// <summary>How the grid of a situation of the machine's own is recognised.</summary>
    protected virtual Func<int[], bool>? OwnFitFor(Round round) => null;

    protected override int[] Draw(Round round) => WithHeldReel(round, base.Draw(round));

    /// <summary>
    /// A grid that would start respins is not quiet, even if it wins nothing.
    /// </summary>
    protected override bool IsQuiet(Round round, int[] cells) => base.IsQuiet(round, cells) && !Holds(cells[Middle]);

    protected sealed override Func<int[], bool>? FitFor(Round round) =>
        FitForShown(round) is { } fits ? cells => fits(WithHeldReel(round, cells)) : null;

    protected override Func<int, bool> WelcomeFor(Round round) =>
        WantedJackpot(round) >= 0 || round.Wanted == Scenario.Jackpot ? id => Is(id, SymbolKinds.Wild) || Is(id, SymbolKinds.Jackpot) : base.WelcomeFor(round);

    protected override int JackpotOf(int[] cells)
    {
        // The first graded line in the sheet's order decides; PayJackpots, in contrast, pays each
        // graded line.
        foreach (string line in Sheet.Lines)
            if (JackpotAlong(line, cells) is >= 0 and int grade)
                return grade;
        return -1;
    }

    protected override void PayJackpots(Round round)
    {
        foreach ((int index, string line) in Sheet.Lines.Index())
        {
            if (JackpotAlong(line, round.Cells) is not (>= 0 and int grade))
                continue;
            // Taken once per line, so two lines of the same grade each draw their own amount. The
            // factor raises only pay, while ori keeps the plain coins.
            long coins = TakeJackpot(round, grade);
            int factor = JackpotFactor(round);
            round.Pays.Add(new SpinData.Pay { line = index + 1, pos = Sheet.LineMask(line), ori = coins, pay = coins * factor, mul = factor, jp = grade });
        }
    }

    protected override void StartRespins(Round round)
    {
        // In a respin the centre still shows the symbol that began the series, so without the
        // check on the kind each respin would start a new one.
        if (round.Kind != RoundKind.Respin && Holds(round.Cells[Middle]))
            BeginRespins(round, Sheet.Respins!.Spins);
    }

    protected static int[] SymbolsAlong(string line, int[] cells) => [.. line.Select((_, reel) => SymbolAt(line, reel, cells))];

    /// <summary>
    /// A line holds one row digit per reel. For "012" the cells are 0 * 3 + 0 = 0, 1 * 3 + 1 = 4
    /// and 2 * 3 + 2 = 8.
    /// </summary>
    static int SymbolAt(string line, int reel, int[] cells) => cells[(line[reel] - '0') * Reels + reel];

    /// <summary>
    /// Cells 1, 4 and 7 have remainder 1 and form the middle reel. In a respin they come from the
    /// state, the others from the new draw.
    /// </summary>
    static int[] WithHeldReel(Round round, int[] cells) =>
        round.Kind != RoundKind.Respin ? cells : [.. cells.Select((symbol, cell) => cell % Reels == 1 ? round.State.Cells[cell] : symbol)];

    /// <summary>How the wanted grid is recognised, once the held reel is in it.</summary>
    Func<int[], bool>? FitForShown(Round round)
    {
        if (round.Wanted == Scenario.Respins)
            return StartsRespinsOnly;
        // Outside a respin the centre must not hold, or the jackpot would bring respins as well.
        // Within one it holds anyway, and the same demand could not be met.
        if (WantedJackpot(round) is >= 0 and int grade)
            return round.Kind == RoundKind.Respin ? cells => JackpotOf(cells) == grade : cells => JackpotOf(cells) == grade && !Holds(cells[Middle]);
        return OwnFitFor(round) ?? base.FitFor(round);
    }

    bool StartsRespinsOnly(int[] cells) => Holds(cells[Middle]) && JackpotOf(cells) < 0;

    int JackpotAlong(string line, int[] cells) => JackpotOn(SymbolAt(line, 0, cells), SymbolAt(line, 1, cells), SymbolAt(line, 2, cells));
}

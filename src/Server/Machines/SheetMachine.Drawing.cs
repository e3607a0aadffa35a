namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

public partial class SheetMachine
{
    const int MaxTries = 100_000, NoSymbol = 0;

    /// <summary>The grid of a spin: forced, wanted, or by chance.</summary>
    protected virtual int[] Draw(Round round)
    {
        if (TakeForced(round, round.Reels) is { } forced)
            return forced;
        if (round.Wanted != "" && FitFor(round) is { } fits)
        {
            round.Grant();
            return DrawUntil(round, fits);
        }
        return DrawByChance(round);
    }

    int[] DrawByChance(Round round)
    {
        int[] cells;
        int tries = 0;
        do
            cells = round.Reels.Draw(round.Dice, round.State.IsInFreeSpins);
        while (!Suits(round, cells) && ++tries < MaxTries);
        if (tries == MaxTries)
            Fail(round, "no grid suits");
        if (HoldsWildReels && round.Kind == RoundKind.Respin)
            HoldWildReels(round.State.Cells, cells);
        return cells;
    }

    /// <summary>Whether a grid starts nothing. The scenarios of plain wins take only such grids.</summary>
    protected virtual bool IsQuiet(Round round, int[] cells) =>
        FreeSpinsFor(round.State, cells) == 0 && !StartsLink(cells) && JackpotOf(cells) < 0 && !(HoldsWildReels && CountWildReels(cells) > 0);

    /// <summary>Grids whose features would get into each other's way are drawn again.</summary>
    protected virtual bool Suits(Round round, int[] cells)
    {
        if (Sheet.FreeSpins is not { } free || FreeSpinsFor(round.State, cells) == 0)
            return true;
        bool asksFirst = free.Choices.Length > 0 && !round.State.IsInFreeSpins;
        return round.Kind != RoundKind.Respin && !(asksFirst && StartsLink(cells));
    }

    /// <summary>How the grid of a wanted situation is recognised; null when it isn't the grid that decides.</summary>
    protected virtual Func<int[], bool>? FitFor(Round round)
    {
        MachineState state = round.State;
        bool isQuiet(int[] cells) => IsQuiet(round, cells);
        if (Scenario.Wins.TryGetValue(round.Wanted, out (int From, int To) grade))
            return cells => isQuiet(cells) && LineWin(round, cells) / (double)state.BetInForce is double times && times >= grade.From && times < grade.To;
        if (WantedJackpot(round) is >= 0 and int jackpot && Sheet.Jackpots[jackpot].Symbols > 0)
            return cells => JackpotOf(cells) == jackpot;
        int wantedCoin = FindJackpotCoin(round)?.Id ?? NoSymbol;
        return WantedOfGrid(round) switch
        {
            Scenario.NoWin => cells => isQuiet(cells) && LineWin(round, cells) == 0,
            Scenario.Respins when Sheet.Respins is not null => HoldsWildReels ? cells => CountWildReels(cells) > 0 : isQuiet,
            Scenario.FreeSpins => cells => FreeSpinsFor(state, cells) > 0 && !StartsLink(cells),
            Scenario.Link => cells => StartsLink(cells) && FreeSpinsFor(state, cells) == 0 && (wantedCoin == NoSymbol || cells.Contains(wantedCoin)),
            Scenario.Jackpot => cells => JackpotOf(cells) >= 0,
            _ => null,
        };
    }

    /// <summary>Looks for a grid, mostly among those with the symbols that it takes. If there is none, the round is left to chance.</summary>
    protected int[] DrawUntil(Round round, Func<int[], bool> fits)
    {
        for (int tries = 0; tries < MaxTries; tries++)
        {
            int[] cells = round.Reels.DrawTowards(round.Dice, round.State.IsInFreeSpins, WelcomeFor(round));
            if (fits(cells))
                return cells;
        }
        Fail(round, $"the reels never show \"{round.Wanted}\"");
        round.Wanted = "";
        return DrawByChance(round);
    }

    /// <summary>The symbols that a wanted situation takes; another one at every try where many would do.</summary>
    protected virtual Func<int, bool> WelcomeFor(Round round)
    {
        SymbolKinds kind = WantedOfGrid(round) switch
        {
            Scenario.FreeSpins => SymbolKinds.Scatter,
            Scenario.Link => SymbolKinds.Link,
            Scenario.Jackpot => SymbolKinds.Jackpot,
            Scenario.Respins when HoldsWildReels => SymbolKinds.Wild,
            _ => SymbolKinds.None,
        };
        if (kind != SymbolKinds.None)
            return id => Is(id, kind);
        if (!Scenario.Wins.ContainsKey(round.Wanted))
            return _ => true;
        int favourite = round.Dice.Pick(Sheet.Symbols).Id;
        return id => id == favourite || Is(id, SymbolKinds.Wild);
    }

    /// <summary>What a grid would win on its lines or ways.</summary>
    protected long LineWin(Round round, int[] cells)
    {
        List<SpinData.Pay> pays = [];
        round.Reels.PayTable.Pay(PaidGrid(round, cells), round.State.BetInForce, pays);
        return pays.Sum(pay => pay.pay) * round.Multiplier;
    }

    /// <summary>A full link, and a jackpot on one of its coins, begin like every link.</summary>
    string WantedOfGrid(Round round)
    {
        if (WantedJackpot(round) is not (>= 0 and int grade))
            return round.Wanted == Scenario.FullLink ? Scenario.Link : round.Wanted;
        bool isOnCoin = CanAnyCoinBring(grade) || FindJackpotCoin(round) is not null;
        return Sheet.Jackpots[grade].Symbols > 0 ? Scenario.Jackpot : isOnCoin ? Scenario.Link : round.Wanted;
    }

    bool CanAnyCoinBring(int grade) => Sheet.Link is { } link && Array.Exists(link.Jackpots, jackpot => jackpot.Grade == grade);

    /// <summary>The link symbol that is the wanted jackpot, where no other can bring it.</summary>
    SymbolSheet? FindJackpotCoin(Round round) =>
        WantedJackpot(round) is >= 0 and int grade && !CanAnyCoinBring(grade)
            ? Array.Find(Sheet.Symbols, symbol => symbol.Jackpot == grade && symbol.Is(SymbolKinds.Link))
            : null;
}

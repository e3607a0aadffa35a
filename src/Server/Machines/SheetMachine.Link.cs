namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Links that take a request for every respin. They hold what has landed, and begin to count anew with every landing.</summary>
public partial class SheetMachine
{
    /// <summary>The feature number of what a link has collected.</summary>
    protected int LinkFeature => Sheet.Link?.Feature ?? 1;

    protected virtual bool StartsLink(int[] cells) =>
        Sheet.Link is { } link && Count(cells, SymbolKinds.Link) >= link.Needed;

    protected virtual void StartLink(Round round)
    {
        if (round.Kind == RoundKind.Respin || !StartsLink(round.Cells))
            return;
        if (Sheet.Link!.IsReplayed)
            PayPlannedLink(round, PlanLink(round));
        else
            BeginLink(round);
    }

    /// <summary>The reels of the link that starts or runs; the same ones to its end.</summary>
    protected virtual ReelSet LinkReelsOf(MachineState state) => LinkSet;

    /// <summary>Where a cell of the reels lies in the link. A higher link has its further rows on top.</summary>
    protected virtual int LinkCellOf(Round round, int cell) => cell + LinkReelsOf(round.State).CellCount - round.Cells.Length;

    /// <summary>What lands in a cell that isn't open is held, but neither brings respins nor pays until the cell opens.</summary>
    protected virtual bool IsLinkCellOpen(MachineState state, int cell) => true;

    /// <summary>Starts a link with the link symbols of the round's grid.</summary>
    protected void BeginLink(Round round)
    {
        MachineState state = round.State;
        ReelSet reels = LinkReelsOf(state);
        round.Mark(Scenario.Link);
        state.LinkLeft = Sheet.Link!.Spins;
        state.LinkPlayed = 0;
        state.LinkCoins = new long[reels.CellCount];
        state.LinkCells = [.. Enumerable.Repeat(reels.StripOf(0).First(id => !Is(id, SymbolKinds.Link)), reels.CellCount)];
        state.CellsBelowLink = round.Cells;
        foreach (int cell in Grid.CellsOf(MaskOf(round.Cells, SymbolKinds.Link)))
            Land(round, LinkCellOf(round, cell), round.Cells[cell]);
        if (round.Wants(Scenario.FullLink))
            state.ScenarioSteps.Insert(0, new ScenarioStep(ScenarioMoment.LinkSpin, Scenario.FullLink));
    }

    protected virtual void PlayLink(Round round)
    {
        MachineState state = round.State;
        state.LinkPlayed++;
        state.LinkLeft--;
        round.Cells = DrawLink(round);
        for (int cell = 0; cell < round.Cells.Length; cell++)
            if (state.LinkCoins[cell] > 0)
            {
                round.Cells[cell] = state.LinkCells[cell];
            }
            else if (Is(round.Cells[cell], SymbolKinds.Link))
            {
                Land(round, cell, round.Cells[cell]);
                if (IsLinkCellOpen(state, cell))
                    state.LinkLeft = Math.Max(state.LinkLeft, Sheet.Link!.Spins);
            }
        state.LinkCells = [.. round.Cells];
        AfterLandings(round);
        if (IsLinkFull(state))
            state.LinkLeft = 0;
        if (state.LinkLeft > 0)
            return;
        PayLink(round);
        if (state.FreeWaits)
        {
            state.FreeWaits = false;
            round.StartsFreeSpins = true;
        }
    }

    /// <summary>What the link's reels show, before the held symbols are laid over it.</summary>
    protected virtual int[] DrawLink(Round round)
    {
        int[] cells = DrawSet(round, round.Reels);
        if (round.Wants(Scenario.FullLink))
            for (int cell = 0; cell < cells.Length; cell++)
                cells[cell] = round.Dice.Pick(Array.FindAll(round.Reels.StripOf(0), id => Is(id, SymbolKinds.Link)));
        else if (WantedJackpot(round) is >= 0 and int grade && CoinSymbolOf(grade) is { } symbol && round.State.LinkCoins.Contains(0))
            cells[Array.LastIndexOf(round.State.LinkCoins, 0)] = symbol.Id;
        return cells;
    }

    /// <summary>Holds a link symbol in an empty cell of the link, and gives it its worth.</summary>
    protected virtual void Land(Round round, int cell, int symbol)
    {
        MachineState state = round.State;
        Coin coin = CoinOf(round, symbol);
        state.LinkCells[cell] = symbol;
        state.LinkCoins[cell] = Math.Max(1, coin.Coins);
        if (coin.IsJackpot)
            state.LinkJackpots[cell] = coin.Jackpot;
    }

    /// <summary>For what a respin's symbols do to each other: collect, upgrade, unlock, add respins.</summary>
    protected virtual void AfterLandings(Round round)
    {
    }

    protected virtual bool IsLinkFull(MachineState state) =>
        Enumerable.Range(0, state.LinkCoins.Length).All(cell => state.LinkCoins[cell] > 0 && IsLinkCellOpen(state, cell));

    /// <summary>Pays the open cells, their jackpots included, as one win.</summary>
    protected virtual void PayLink(Round round)
    {
        MachineState state = round.State;
        bool isFull = IsLinkFull(state);
        long mask = 0;
        for (int cell = 0; cell < state.LinkCoins.Length; cell++)
        {
            if (!IsLinkCellOpen(state, cell))
                state.LinkCoins[cell] = 0;
            else if (state.LinkJackpots.TryGetValue(cell, out int grade))
                state.LinkCoins[cell] = TakeJackpot(round, grade);
            mask |= state.LinkCoins[cell] > 0 ? 1L << cell : 0;
        }
        long sum = state.LinkCoins.Sum();
        round.PayFeature(LinkFeature, sum + (isFull ? TakeFullPrize(round, sum) : 0), mask);
    }

    /// <summary>Comes after the last record was filled.</summary>
    protected virtual void EndLink(MachineState state)
    {
        state.LinkPlayed = 0;
        state.LinkCoins = [];
        state.LinkCells = [];
        state.LinkJackpots.Clear();
        state.Cells = state.CellsBelowLink;
        state.CellsBelowLink = [];
    }

    /// <summary>What a full link brings on top of its sum. Its jackpot is kept on the round, as a <see cref="Coin"/>.</summary>
    protected long TakeFullPrize(Round round, long sum)
    {
        LinkSheet link = Sheet.Link!;
        round.Mark(Scenario.FullLink);
        Coin jackpot = link.FullJackpot >= 0 ? round.Keep(new Coin(TakeJackpot(round, link.FullJackpot), link.FullJackpot)) : default;
        return sum * (link.FullMultiplier - 1) + jackpot.Coins;
    }

    /// <summary>The coins of every cell; behind them the jackpot of a full link, where there is one to win.</summary>
    long[] LinkExtras(MachineState state, Round? round)
    {
        long[] cells = state.LinkCoins.Length > 0 ? state.LinkCoins : new long[LinkSet.CellCount];
        return Sheet.Link!.FullJackpot >= 0 ? [.. cells, round?.Find<Coin>().Coins ?? 0] : [.. cells];
    }

    /// <summary>The link symbol that is a jackpot, or else one that can carry it.</summary>
    SymbolSheet? CoinSymbolOf(int grade) =>
        Array.Find(Sheet.Symbols, symbol => symbol.Jackpot == grade)
        ?? Array.Find(Sheet.Symbols, symbol => symbol.Is(SymbolKinds.Link) && symbol is { Worth: 0, Jackpot: < 0 });
}

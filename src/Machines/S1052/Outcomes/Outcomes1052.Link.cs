namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1052;
using Medal = State1052.Medal;

/// <summary>The link: medals bring no spins back, only the extra spin symbol adds one.</summary>
partial class Outcomes1052
{
    /// <summary>The medals on which the reel in a wheel medal stops.</summary>
    static readonly (int Symbol, int Weight)[] wheelStops =
    [
        (CoinMedal + 2, 1500), (CoinMedal + 3, 3600), (CoinMedal + 4, 2800), (CoinMedal + 5, 1000),
        (JackpotMedal + 4, 800), (JackpotMedal + 3, 250), (JackpotMedal + 2, 42), (JackpotMedal + 1, 7), (JackpotMedal, 1),
    ];

    public override long ShownWinOf(SpinData record, int feature)
    {
        long[] pays = LinkPays.AllIn(record.extras), wheels = LinkWheels.AllIn(record.extras), won = LinkJackpots.AllIn(record.extras);
        bool isPaid = record.link_respin == 0 && (record.link_respin_cnt > 0 || pays.Count(pay => pay != 0) == record.syms!.Length);
        return isPaid ? pays.Select((pay, cell) => pay >= 0 ? pay : pay == WheelPay && wheels[cell] >= 0 ? wheels[cell] : won[cell]).Sum() : 0;
    }

    protected override ReelSet LinkReelsOf(MachineState state) => IsSuper(state) ? Set("super link") : LinkSet;

    protected override void StartLink(Round round)
    {
        State1052 state = Own(round);
        int[] landed = round.Cells, shown = Shown(state, landed);
        if (!StartsLink(shown))
            return;
        if (!state.IsInFreeSpins)
        {
            state.FeatureMedals = new(MedalsOf(state));
            state.BaseCells = WithoutMedals(shown);
        }
        if (state.FeatureMedals.Count == shown.Length)
        {
            // With no cell left to turn, this very spin pays the link.
            round.Mark(FullGrid);
            if (!state.IsInFreeSpins)
                state.Boards.Of(state).Count = 0;
            PayLink(round);
            return;
        }
        round.Cells = shown;
        BeginLink(round);
        round.Cells = landed;
    }

    protected override void PlayLink(Round round)
    {
        ClearBaseBoard(Own(round));
        round.Keep(new SpinsLeft(round.State.LinkLeft - 1));
        base.PlayLink(round);
    }

    protected override int[] DrawLink(Round round)
    {
        int[] cells = Deal(round, base.DrawLink(round));
        if (WantedJackpot(round) >= 0)
            round.Grant();
        if (round.Wants(WheelMedal) || round.Wants(WheelJackpot))
        {
            cells[Array.IndexOf(round.State.LinkCoins, 0)] = PlainWheel;
            cells[Array.LastIndexOf(round.State.LinkCoins, 0)] = Retrigger;
            if (round.Wanted == WheelJackpot)
                Own(round).FeatureMedals[Array.IndexOf(round.State.LinkCoins, 0)] = new Medal(PlainWheel, Wheel: -3);
        }
        return cells;
    }

    protected override void Land(Round round, int cell, int symbol)
    {
        // A medal's worth is reckoned when the link pays; the one coin marks its cell as taken.
        round.State.LinkCoins[cell] = 1;
        round.State.LinkCells[cell] = symbol;
        Own(round).FeatureMedals.TryAdd(cell, new Medal(symbol));
    }

    protected override void AfterLandings(Round round) => round.State.LinkLeft = round.Find<SpinsLeft>().Count + round.Cells.Count(id => id == Retrigger);

    protected override void PayLink(Round round)
    {
        State1052 state = Own(round);
        long sum = 0;
        foreach ((int cell, Medal medal) in state.FeatureMedals.OrderBy(pair => pair.Key).ToArray())
        {
            long pay = PayOf(medal, state.BetInForce), wheel = medal.Wheel;
            if (pay == WheelPay)
                pay = wheel = wheel != 0 ? wheel : PayOf(new Medal(round.Dice.Pick(wheelStops)), state.BetInForce);
            long jackpot = pay < 0 ? TakeJackpot(round, (int)(-1 - pay)) : 0;
            state.FeatureMedals[cell] = medal with { Wheel = wheel, Jackpot = jackpot };
            sum += pay < 0 ? jackpot : pay;
        }
        if (state.FeatureMedals.Count == round.Cells.Length)
            round.Mark(Scenario.FullLink);
        round.PayFeature(LinkFeature, sum);
    }

    protected override void Amend(Round round)
    {
        State1052 state = Own(round);
        LinkStrips.Announce(round.Record, LinkReelsOf(state), ReelsOf(state), state.IsInFreeSpins);
        if (!round.HasMark(FullGrid))
            return;
        ClearBaseBoard(state);
        ClearMedals(state);
    }

    /// <summary>The board of the base game is no longer touched: free spins that were left for the link have ended by now.</summary>
    protected override void EndLink(MachineState state)
    {
        base.EndLink(state);
        ClearMedals(Own(state));
    }

    void ClearMedals(State1052 state)
    {
        state.FeatureMedals.Clear();
        state.Cells = state.IsInFreeSpins ? WithoutMedals(state.Cells) : state.BaseCells;
    }

    /// <summary>What the reels show once the medals are paid.</summary>
    int[] WithoutMedals(int[] cells) => [.. cells.Select((id, cell) => Is(id, SymbolKinds.Link) ? Filler(cell) : id)];

    /// <summary>A link in free spins leaves the medals of the base game alone.</summary>
    static void ClearBaseBoard(State1052 state)
    {
        if (!state.IsInFreeSpins)
            state.Boards.Remove(state.Bet);
    }

    readonly record struct SpinsLeft(int Count);
}

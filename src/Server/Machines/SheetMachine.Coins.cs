namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Symbols that carry an amount or a jackpot.</summary>
public partial class SheetMachine
{
    /// <summary>A symbol's own worth counts in these parts of the total bet.</summary>
    const int WorthUnits = 100;

    /// <summary>What a symbol is worth when it lands: its own worth or jackpot, else one of the link's by chance.</summary>
    protected virtual Coin CoinOf(Round round, int symbol)
    {
        SymbolSheet sheet = Sheet.FindSymbol(symbol)!;
        if (sheet.Jackpot >= 0)
            return JackpotCoin(round, sheet.Jackpot);
        return sheet.Worth > 0 ? new Coin(sheet.Worth * round.State.BetInForce / WorthUnits) : DrawCoin(round, Sheet.Link!.Values, Sheet.Link.Jackpots);
    }

    /// <summary>An amount or a jackpot, by their weights. Where one of the jackpots is wanted, the round's first coin is that.</summary>
    /// <param name="values">In total bets.</param>
    protected Coin DrawCoin(Round round, (double Worth, int Weight)[] values, (int Grade, int Weight)[] jackpots)
    {
        foreach ((int grade, _) in jackpots)
            if (!round.HasMark(jackpotNames[grade]) && round.Wants(jackpotNames[grade]))
                return JackpotCoin(round, grade);
        int jackpotWeight = jackpots.Sum(jackpot => jackpot.Weight);
        if (jackpotWeight > 0 && round.Dice.Below(jackpotWeight + values.Sum(value => value.Weight)) < jackpotWeight)
            return JackpotCoin(round, round.Dice.Pick(jackpots));
        return new Coin(Math.Max(1, (long)Math.Round(round.Dice.Pick(values) * round.State.BetInForce)));
    }

    /// <summary>The coin as it is paid. A jackpot begins anew by this, so a second one of its grade is worth less.</summary>
    protected Coin Collect(Round round, Coin coin) => coin.IsJackpot ? coin with { Coins = TakeJackpot(round, coin.Jackpot) } : coin;

    Coin JackpotCoin(Round round, int grade)
    {
        if (round.Wants(jackpotNames[grade]))
            round.Mark(jackpotNames[grade]);
        return new Coin(JackpotAt(round.State, grade, round.State.BetInForce), grade);
    }
}

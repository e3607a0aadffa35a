namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1049;

/// <summary>What the vault symbols carry in the red and green free spins.</summary>
partial class Outcomes1049
{
    const double SpinChance = 0.05, LetterChance = 0.7;

    /// <summary>In tenths of the total bet.</summary>
    static readonly (int Tenths, int Weight)[] coinBonuses = [(5, 30), (10, 34), (15, 20), (25, 10), (50, 5), (150, 1)];

    static readonly (int Spins, int Weight)[] spinBonuses = [(1, 75), (2, 20), (3, 5)];

    static readonly (int Grade, int Weight)[] letterGrades = [(0, 15), (1, 20), (2, 28), (3, 37)];

    /// <summary>By grade: how often the letter that would complete the word is given rather than coins.</summary>
    static readonly double[] lastLetterChances = [0.04, 0.15, 0.5, 1];

    /// <param name="Value">Coins, spins, or the place of a letter from the end of its word.</param>
    sealed record Bonus(int Kind, long Value);

    void PayBonuses(Round round)
    {
        State1049 state = Own(round);
        List<Bonus> bonuses = round.Keep<List<Bonus>>([]);
        int carriers = CountOf(round.Cells, GoldenVault) + ((state.Running & Green) != 0 ? CountOf(round.Cells, GreenVault) : 0);
        int spelled = 0;
        for (int i = 0; i < carriers; i++)
        {
            Bonus bonus = DrawLetter(round, spelled) ?? DrawPrize(round, round.Wanted == Prizes && i == 0);
            bonuses.Add(bonus);
            if (bonus.Kind == CoinBonus)
            {
                round.PayFeature(PrizePay, bonus.Value);
            }
            else if (bonus.Kind == SpinBonus)
            {
                state.FreeTotal += (int)bonus.Value;
                state.FreeLeft += (int)bonus.Value;
            }
            else if (bonus.Kind - FirstLetterBonus is var grade && Spells(round, grade, (int)bonus.Value))
            {
                spelled |= 1 << grade;
            }
        }
    }

    /// <summary>One that is still missing. A word that this spin has completed gets no more, since the client takes them in another order.</summary>
    Bonus? DrawLetter(Round round, int spelled)
    {
        State1049 state = Own(round);
        int wanted = WantedJackpot(round);
        if ((state.Running & Red) == 0 || wanted < 0 && !round.Dice.Hits(LetterChance))
            return null;
        int grade = wanted >= 0 ? wanted : round.Dice.Pick(letterGrades);
        int[] missing = [.. Grid.CellsOf(WholeWord(grade) & ~state.Letters[grade])];
        bool isGiven = (spelled & 1 << grade) == 0 && (wanted >= 0 || missing.Length > 1 || round.Dice.Hits(lastLetterChances[grade]));
        return isGiven ? new Bonus(FirstLetterBonus + grade, round.Dice.Pick(missing)) : null;
    }

    static Bonus DrawPrize(Round round, bool wantsSpins) => wantsSpins || round.Dice.Hits(SpinChance)
        ? new Bonus(SpinBonus, round.Dice.Pick(spinBonuses))
        : new Bonus(CoinBonus, round.Dice.Pick(coinBonuses) * round.State.Bet / 10);

    static int WholeWord(int grade) => (1 << Words[grade].Length) - 1;

    /// <summary>Lights a letter, and pays the jackpot if that completes it.</summary>
    bool Spells(Round round, int grade, int letter)
    {
        State1049 state = Own(round);
        state.Letters[grade] |= 1 << letter;
        if (state.Letters[grade] != WholeWord(grade))
            return false;
        state.Letters[grade] = 0;
        if (grade >= Sheet.BenefitRanges.Length - BenefitGrade(state))
        {
            PayJackpot(round, grade, 0, JackpotPay);
            return true;
        }
        round.Mark(Scenario.JackpotNamed(Sheet.Jackpots[grade].Name));
        round.PayFeature(JackpotPay, JackpotBets[grade] * state.Bet, 0, grade);
        return true;
    }
}

namespace SlotGame.Machine;

partial class SlotMachineInfo
{
    /// <summary>The selectable total bets; none before the first list has come.</summary>
    List<long>? totalBets;

    int maxTotalBetIndex;

    /// <summary>The bet indexes at which each higher grade of benefits begins.</summary>
    readonly List<int> benefitRangeList = [];

    public int TotalBetIndex { get; set; }

    /// <summary>The highest bet that the player may select.</summary>
    public int MaxTotalbetIndex
    {
        get => maxTotalBetIndex;
        set => maxTotalBetIndex = Math.Clamp(value, 0, Math.Max(0, GetTotalBetCount() - 1));
    }

    /// <summary>Takes the place of the selected bet while there is one.</summary>
    public long? CurrentAverageTotalBet { get; private set; }

    public bool HasAverageTotalBet => CurrentAverageTotalBet is not null;

    public long CurrentTotalBet => CurrentAverageTotalBet ?? GetTotalBet(TotalBetIndex);

    /// <summary>0 for a machine without paylines.</summary>
    public long CurrentLineBet => IsAllWays() ? 0 : CurrentTotalBet / GetPaylinesCount();

    public virtual void SetTotalBets(long[]? bets)
    {
        Replace(totalBets ??= [], bets);
        TotalBetIndex = 0;
        maxTotalBetIndex = Math.Max(0, totalBets.Count - 1);
    }

    public virtual int GetTotalBetCount() => totalBets?.Count ?? 0;

    public virtual long GetTotalBet(int index) => totalBets is { Count: > 0 } ? totalBets[index] : 0;

    public virtual void SetCurrentTotalBet(long value) => TotalBetIndex = ConvertTotalBetIndex(value);

    public virtual void SetAverageTotalBet(long? value) => CurrentAverageTotalBet = value;

    /// <summary>The first bet stands in for one that isn't in the list.</summary>
    public virtual int ConvertTotalBetIndex(long value) => Math.Max(0, totalBets?.IndexOf(value) ?? 0);

    public virtual void SetBenefitRange(int[]? ranges)
    {
        if (ranges is not null)
            Replace(benefitRangeList, ranges);
    }

    public virtual int GetBenefitRangeCount() => benefitRangeList.Count;

    /// <summary>0 below the first range.</summary>
    public virtual int GetBenefitGrade(int betIndex)
    {
        int grade = 0;
        while (grade < benefitRangeList.Count && betIndex >= benefitRangeList[grade])
            grade++;
        return grade;
    }

    /// <summary>The lowest bet index of a grade.</summary>
    public virtual int GetBenefitMinIndex(int grade) => grade < 1 ? 0 : benefitRangeList[grade - 1];

    /// <summary>The bet index at which the next grade begins.</summary>
    public virtual int GetBenefitIndex(int grade) => benefitRangeList[grade];
}

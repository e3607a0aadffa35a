/*
 * Turns the extras of a record into the state that the gauge, the map, the wheel and the free
 * spins are shown from. FindFault checks the extras for length and range, and ParsingExtras then
 * copies them into the fields, keeping the previous step and gauge level beside the new ones. The
 * private properties combine those fields to tell which kind of bonus has begun or ended. The
 * static helpers translate between a step's order on the trail and its place within a stage, with
 * Trail1047 as the source.
 */
namespace SlotGame.Machine.S1047;

using Pelmora.Contract;

/// <summary>What the records tell of the gauge, the map and the wheel.</summary>
partial class SlotMachine1047
{
    public const int WHEEL_WEDGE_COUNT = Sheet1047.Wedges, TOTAL_STEP_COUNT = Trail1047.Steps, TOTAL_STAGE = Trail1047.Stages;

    readonly WheelData wheelData = new();
    readonly List<SymbolPosition> stickyWildPosList = [];
    /// <summary>
    /// Indexed from 0, so the step of order 1 is at 0.
    /// </summary>
    long[] addedFreeSpins = new long[TOTAL_STEP_COUNT];
    long[] multiplierStepIndexes = new long[TOTAL_STAGE];
    long[] multiplierValues = new long[TOTAL_STAGE];
    int previousStepOrder;
    int currentStepOrder;
    /// <summary>
    /// Both levels are fractions from 0 to 1, despite the names.
    /// </summary>
    float previousGauePercent;
    float currentGaugePercent;
    bool isGaugePotStart;
    FreeSpinMode freeSpinMode;

    public enum StepType
    {
        Empty = 0,
        Wheel = 1,
        Mega = 2,
        Epic = 3,
    }

    /// <summary>
    /// Cast from the Mode slot, so the values must equal Sheet1047.ScatterMode and PotMode.
    /// </summary>
    public enum FreeSpinMode
    {
        None = 0,
        Freespin = 1,
        PotFreespin = 2,
    }

    /// <summary>The free spins that wait at the end of the stage.</summary>
    public int AccumulatedFreeSpinCount { get; private set; }

    /// <summary>Of the spins that have filled the gauge; null right after a stage, when the next spin's bet will be it.</summary>
    public long? AverageBet { get; private set; }

    bool HasPotBonus => isGaugePotStart && currentGaugePercent >= 1;

    /// <summary>
    /// A filled gauge without free spins means a wheel step, since the end of a stage sets the pot
    /// mode in the same record.
    /// </summary>
    bool IsWheelBonusEnd => isGaugePotStart && freeSpinMode == FreeSpinMode.None;

    bool IsPotFreespin => freeSpinMode == FreeSpinMode.PotFreespin;

    bool IsMegaBonusEnd => IsPotFreespin && Info.IsFreespinEnd && currentStepOrder < TOTAL_STEP_COUNT;

    /// <summary>
    /// FreespinEndState sets currentStepOrder to 0, after which this is false, so it has to be read
    /// before that.
    /// </summary>
    bool IsEpickBonusEnd => IsPotFreespin && Info.IsFreespinEnd && currentStepOrder == TOTAL_STEP_COUNT;

    /// <summary>
    /// The start, order 0, falls in stage 0; an order above 25 gives -1.
    /// </summary>
    public static int GetStageIndexFrom(int stepOrder) => Trail1047.StageOf(stepOrder);

    public static bool IsLastStepIndexOfStage(int stepOrder) => Trail1047.EndsStage(stepOrder);

    /// <summary>
    /// Takes and returns indexes from 0, one less than the order: stage 1 with index 1 gives 3 + 1
    /// = 4, the step of order 5.
    /// </summary>
    public static int GetSeriliazedStepIndex(int stageIndex, int stepIndexInStage) => Trail1047.StepsBefore(stageIndex) + stepIndexInStage;

    /// <summary>
    /// Step 25 ends a stage too, so Epic must be tested before Mega.
    /// </summary>
    public static StepType GetStepType(int stepOrder) =>
        stepOrder == 0 ? StepType.Empty : stepOrder >= TOTAL_STEP_COUNT ? StepType.Epic : IsLastStepIndexOfStage(stepOrder) ? StepType.Mega : StepType.Wheel;

    /// <summary>
    /// An order past the trail or an index of -1 gives false before anything is looked up with it.
    /// </summary>
    public bool IsMultiplierStep(int stepOrder) =>
        GetStageIndexFrom(stepOrder) is >= 0 and int stage && multiplierStepIndexes[stage] is >= 0 and long index && stepOrder == GetSeriliazedStepIndex(stage, (int)index) + 1;

    public int GetMultiplierValue(int stepOrder) => IsMultiplierStep(stepOrder) ? (int)multiplierValues[GetStageIndexFrom(stepOrder)] : 1;

    public int GetAddedFreeSpin(int stepIndex) => (int)addedFreeSpins[stepIndex];

    /// <summary>
    /// The base check runs first and has to report a missing record, because its extras are read
    /// next.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FindExtrasFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindExtrasFault(enterData.extras);

    static string? FindExtrasFault(long[]? extras)
    {
        bool turnsWheel = Sheet1047.PotStart.In(extras) == 1 && Sheet1047.Mode.In(extras) == 0;
        // Only a record that turns a wheel must reach as far as the wheel's slots; for others it
        // is enough to reach Mode. Length is tested before any value is judged.
        return extras is null || extras.Length < (turnsWheel ? Sheet1047.OuterStop : Sheet1047.Mode).End ? $"{extras?.Length ?? 0} extras"
            : Sheet1047.StepOrder.In(extras) is < 0 or > TOTAL_STEP_COUNT ? $"step {Sheet1047.StepOrder.In(extras)}"
            : Sheet1047.InnerStop.In(extras) is < 0 or >= WHEEL_WEDGE_COUNT || Sheet1047.OuterStop.In(extras) is < 0 or >= WHEEL_WEDGE_COUNT ? "a wedge beside the wheel"
            : null;
    }

    void ParsingExtras()
    {
        List<long> extras = Info.extras;
        multiplierStepIndexes = Sheet1047.MultiplierSteps.AllIn(extras);
        multiplierValues = Sheet1047.Multipliers.AllIn(extras);
        // Must come before the new order is read, or both would be the same; the gauge level below
        // follows the same rule.
        previousStepOrder = currentStepOrder;
        currentStepOrder = (int)Sheet1047.StepOrder.In(extras);
        AccumulatedFreeSpinCount = (int)Sheet1047.Collected.In(extras);
        addedFreeSpins = Sheet1047.StepSpins.AllIn(extras);
        // The mask fits an int, as 5 reels of 4 rows need 20 bits.
        SlotMachineUtils.ConvertBinaryPosAsSymbolPos(reelGroup.Column, reelGroup.Row, (int)Sheet1047.StickyMask.In(extras), stickyWildPosList);
        isGaugePotStart = Sheet1047.PotStart.In(extras) == 1;
        freeSpinMode = (FreeSpinMode)Sheet1047.Mode.In(extras);
        if (isGaugePotStart)
            wheelData.Read(extras);
        long gaugeTotal = Sheet1047.GaugeTotal.In(extras);
        previousGauePercent = currentGaugePercent;
        // 20 of 50 diamonds give 0.4. A total of 0 gives 0 instead of a division by zero.
        currentGaugePercent = gaugeTotal == 0 ? 0 : Math.Min(1, (float)Sheet1047.GaugeCount.In(extras) / gaugeTotal);
        ReadAverageBet();
    }

    void ReadAverageBet()
    {
        // The sum arrives as the average times the count, so 12 diamonds at an average of 300 come
        // as 3600 and 12.
        long totalSpin = Sheet1047.BetCount.In(Info.extras);
        AverageBet = totalSpin == 0 ? null : Sheet1047.BetSum.In(Info.extras) / totalSpin;
    }

    /// <summary>The wedges of both rings, with any multiplier in them, and where they stop.</summary>
    public sealed class WheelData
    {
        public int[] InnerValues { get; private set; } = new int[WHEEL_WEDGE_COUNT];
        public long[] OuterValues { get; private set; } = new long[WHEEL_WEDGE_COUNT];
        public int InnerIndex { get; private set; }
        public int OuterIndex { get; private set; }

        /// <summary>
        /// The multiplier is already in the wedge, so GetMultiplierValue must not be applied again.
        /// </summary>
        public int ExtraSpin => InnerValues[InnerIndex];

        /// <summary>
        /// Counts average bets, not line bets.
        /// </summary>
        public long WinLineBetFactor => OuterValues[OuterIndex];

        public void Read(List<long> extras)
        {
            InnerValues = [.. Sheet1047.InnerValues.AllIn(extras).Select(spins => (int)spins)];
            OuterValues = Sheet1047.OuterValues.AllIn(extras);
            InnerIndex = (int)Sheet1047.InnerStop.In(extras);
            OuterIndex = (int)Sheet1047.OuterStop.In(extras);
        }
    }
}

namespace SlotGame.Machine.S1037;

using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>How the middle row is read, and the lights on the reels that make the number.</summary>
partial class SlotMachine1037
{
    const string TRIGGER_REEL_IDLE = "idle", TRIGGER_REEL_ON = "on";
    const int LastReel = 2;

    static readonly Dictionary<string, string> prizeValues = new()
    {
        [SYMBOL_ID_0] = "0",
        [SYMBOL_ID_00] = "00",
        [SYMBOL_ID_1] = "1",
        [SYMBOL_ID_2] = "2",
        [SYMBOL_ID_5] = "5",
        [SYMBOL_ID_10] = "10",
    };

    [Plays(TRIGGER_REEL_IDLE, TRIGGER_REEL_ON)] public List<Animator> reelAnimators = [];
    public float hitDelay = 0.05f;
    public SoundPlayer sfxBonus;

    /// <summary>By the digits that are lit, from two.</summary>
    public List<SoundPlayer> sfxMulties = [];

    public SoundPlayer sfxGreenLight;
    [Authored(Min = 2)] public List<SoundPlayer> sfxZeros = [];
    public SoundPlayer sfxReelStop;

    /// <summary>The number that the lit reels make has changed.</summary>
    public BoundEvent<long> OnLitNumber = new();

    List<LatestReelInfo> latestReelInfos = [];
    List<PrizeStep> prizeSteps = [];
    List<int> respinReels = [];
    List<int> noneRespinReels = [];

    /// <summary>A step for each digit, from the first that isn't a zero.</summary>
    public static List<PrizeStep> ReadPrizeSteps(IReadOnlyList<string> ids, long totalBet)
    {
        List<PrizeStep> steps = [];
        StringBuilder prizeStepBuilder = new();
        for (int reel = 0; reel < ids.Count; reel++)
            if (prizeValues.TryGetValue(ids[reel], out string? digits) && long.Parse(prizeStepBuilder.Append(digits).ToString()) is > 0 and long number)
                steps.Add(new PrizeStep(reel, number, totalBet / Sheet1037.Tenths * number));
        return steps;
    }

    string ReadSymbol(int reel) => latestReelInfos[reel].sym;

    int ReadDigitCount(int reel) => prizeValues.GetValueOrDefault(ReadSymbol(reel), "").Length;

    bool IsReelHittable(int reel) => ReadDigitCount(reel) > 0;

    bool IsReelZero(int reel) => ReadSymbol(reel) is SYMBOL_ID_0 or SYMBOL_ID_00;

    bool IsReelValuable(int reel) => IsReelHittable(reel) && !IsReelZero(reel);

    bool IsReelBonus(int reel) => ReadSymbol(reel) is SYMBOL_ID_BN5 or SYMBOL_ID_BN10;

    bool IsReelPayable(int begin, int end) => Walk(begin, end).Any(IsReelValuable);

    bool IsReelInNoneRespin(int reel) => latestReelInfos[reel].trigger == TRIGGER_REEL_ON;

    /// <summary>Both ends included, in either direction.</summary>
    static IEnumerable<int> Walk(int begin, int end) => Enumerable.Range(0, Math.Abs(end - begin) + 1).Select(i => begin + i * GetStep(begin, end));

    static int GetStep(int begin, int end) => Math.Sign(end - begin);

    RespinState GetRespinState() => !Info.IsRespin ? RespinState.None : prizeSteps.Count == 0 ? RespinState.Zero : RespinState.Red;

    void SaveSyms(int[] syms)
    {
        foreach ((int reel, LatestReelInfo info) in latestReelInfos.Index())
            info.sym = $"{syms[reelGroup.Column + reel]}";
    }

    void SaveMainSymbols()
    {
        foreach ((int reel, LatestReelInfo info) in latestReelInfos.Index())
            info.sym = verticalReels[reel].GetMainSymbol(MAIN_ROW_INDEX, true).id;
    }

    void ReadMainRow()
    {
        WritePrizeSteps();
        WriteRespinReels();
    }

    void WritePrizeSteps() => prizeSteps = ReadPrizeSteps(latestReelInfos.ConvertAll(info => info.sym), Info.CurrentTotalBet);

    void WriteRespinReels()
    {
        List<int> reels = [.. GetRespinState() == RespinState.Zero ? Walk(LastReel, 0) : Walk(0, LastReel)];
        respinReels = reels.FindAll(reel => ReadSymbol(reel) is SYMBOL_ID_BLK or SYMBOL_ID_DIA);
        noneRespinReels = [.. reels.Except(respinReels)];
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown || CurrentState != SlotMachineState.SPIN_STOP)
            return;
        int reel = change.reelIndex;
        bool isBackwards = respinState == RespinState.Zero;
        if (IsReelHittable(reel) && IsReelPayable(isBackwards ? LastReel : 0, reel))
            SetHitToReel(isBackwards ? LastReel : reel, reel);
        else
            PlaySound(sfxReelStop);

        if (IsReelBonus(reel))
            PlaySound(sfxBonus);
        else if (IsReelZero(reel))
            PlaySound(sfxZeros[ReadDigitCount(reel) - 1]);
    }

    void SetHitToReel(int begin, int end)
    {
        foreach (int reel in Walk(begin, end).SkipLast(1).Where(IsReelHittable).Prepend(end))
            SetTriggerToReel(reel, TRIGGER_REEL_ON, true, hitDelay);
    }

    void SetTriggerToReel(int reel, string trigger, bool withSound = false, float delay = 0)
    {
        if (reel >= 0 && reel < reelAnimators.Count)
            StartRoutine(After(delay, () => SwitchLight(reel, trigger, withSound)));
    }

    void SwitchLight(int reel, string trigger, bool withSound)
    {
        if (latestReelInfos[reel].trigger == trigger)
            return;
        latestReelInfos[reel].trigger = trigger;
        reelAnimators[reel].SetTrigger(trigger);
        int[] lit = [.. defaultSpinReelIndexList.Where(IsReelInNoneRespin)];
        OnLitNumber.Invoke(ReadPrizeSteps([.. lit.Select(ReadSymbol)], 0).LastOrDefault()?.ValueOrigin ?? 0);
        if (!withSound)
            return;
        PlaySound(sfxGreenLight);
        if (lit.Sum(ReadDigitCount) is >= 2 and int digits)
            PlaySound(sfxMulties[Math.Min(digits - 2, sfxMulties.Count - 1)]);
    }

    void SetIdleToReels() => Array.ForEach(defaultSpinReelIndexList, reel => SetTriggerToReel(reel, TRIGGER_REEL_IDLE));

    /// <summary>The zeros in front of the number go out.</summary>
    void SetIdleToReelsInRespin()
    {
        foreach (int reel in defaultSpinReelIndexList.Where(reel => !IsReelPayable(0, reel)))
            SetTriggerToReel(reel, TRIGGER_REEL_IDLE);
    }

    void SetRespinToReelsInIdle()
    {
        foreach (int reel in noneRespinReels.Where(IsReelHittable))
            SetTriggerToReel(reel, TRIGGER_REEL_ON, false, hitDelay);
    }

    void ChangeSymbolsVisual()
    {
        if (GetRespinState() == RespinState.Red)
            reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Etc1, 1);
        else
            foreach (int reel in noneRespinReels.Where(IsReelZero))
                verticalReels[reel].GetMainSymbol(MAIN_ROW_INDEX).SetVisual(SymbolVisualType.Etc1, 0);
    }
}

namespace SlotGame.Machine.S1037;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Three reels of digits whose middle row is read as the prize, with two kinds of respin and free spins.</summary>
public sealed partial class SlotMachine1037 : SlotMachine
{
    const int MAIN_ROW_INDEX = 1;
    const string SYMBOL_ID_0 = "1", SYMBOL_ID_00 = "2", SYMBOL_ID_1 = "3", SYMBOL_ID_2 = "4", SYMBOL_ID_5 = "5", SYMBOL_ID_10 = "6";
    const string SYMBOL_ID_BN5 = "7", SYMBOL_ID_BN10 = "8", SYMBOL_ID_DIA = "10", SYMBOL_ID_BLK = "11";

    static readonly int[] defaultSpinReelIndexList = [0, 1, 2];
    static readonly ReelGroup.IntervalType[] redRespinIntervals = [ReelGroup.IntervalType.Extra1, ReelGroup.IntervalType.Extra2, ReelGroup.IntervalType.Extra3];
    static readonly ReelGroup.IntervalType[] zeroRespinIntervals = [ReelGroup.IntervalType.Extra4, ReelGroup.IntervalType.Extra5, ReelGroup.IntervalType.Extra6];

    public float commonDelay = 0.3f;
    public SoundPlayer bgmBase;
    public SoundPlayer bgmFree;
    public SoundPlayer sfxReelSpin;
    public SoundPlayer sfxRespin2Spin;

    /// <summary>Of the spin that is under way.</summary>
    RespinState respinState;

    /// <summary>In the order in which they stop.</summary>
    List<int> latestSpinReelIndexList = [.. defaultSpinReelIndexList];

    /// <summary>The reels may still be waiting for an animation when the reply comes.</summary>
    public override void StopSpin(SpinData spinData) => StartRoutine(WaitForSpinStart(spinData));

    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        if (Info.GetSymsListCount() > 0)
        {
            base.ReelStripJumpToStartIndex(enterData);
            return;
        }
        foreach (ReelStrip strip in reelGroup.reelInfoList.Select(info => info.reel.reelStrip))
        {
            int[] starts = [.. Enumerable.Range(0, strip.Length).Where(i => strip.GetID(i + 1) != SYMBOL_ID_BLK || strip.GetID(i) == SYMBOL_ID_DIA || strip.GetID(i + 2) == SYMBOL_ID_DIA)];
            strip.Jump(starts.Length > 0 ? Chance.Pick(starts) : 0);
        }
    }

    protected override IEnumerator EnterState()
    {
        SaveMainSymbols();
        ReadMainRow();
        InitFreespinCounts();
        UpdateFreespinCurrentCount();
        UpdateFreespinSpinCount();
        PlaySound(Info.IsFreespin ? bgmFree : bgmBase, Info.IsFreespin ? MusicDelay : 0);
        yield return ChangeFreespinTitleStateRoutine();
        yield return ChangeRespinTitleStateRoutine();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        RevertSpinSettings();
        respinState = GetRespinState();
        SetRespinStateToReel();
        SetSpinDirectionToReel(respinState == RespinState.Zero);
        bool holdsReels = Info.IsRespin && respinReels.Count > 0;
        latestSpinReelIndexList = holdsReels ? [.. respinReels] : [.. defaultSpinReelIndexList];
        SetSpinReelIndex(holdsReels ? respinReels : []);
        reelGroup.intervalType = respinState switch
        {
            RespinState.Zero when holdsReels => zeroRespinIntervals[respinReels[0]],
            RespinState.Red when noneRespinReels.Count > 0 => redRespinIntervals[noneRespinReels[0]],
            _ => ReelGroup.IntervalType.Default,
        };
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        yield return RedRespinExit2();
        if (Info.IsFreespin)
            yield return CountFreespin();
        PlaySound(respinState == RespinState.None ? sfxReelSpin : sfxRespin2Spin);
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        if (respinState == RespinState.Zero)
            Info.SpinResult.ReelStopInfoList.Reverse();
        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        StopSound(sfxReelSpin);
        StopSound(sfxRespin2Spin);
        sfxReelAcces.ForEach(sound => StopSound(sound));
        sfxReelAccInPlay = null;
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        yield return ChangeRespinTitleStateRoutine();
        yield return base.ResultStartState();
    }

    protected override IEnumerator ScatterState()
    {
        yield return RedRespinExit2();
        yield return Wait.Seconds(commonDelay);
        SetIdleToReels();
        SetTriggerToReel(LastReel, TRIGGER_REEL_ON, false, hitDelay);
        yield return base.ScatterState();
    }

    protected override IEnumerable<string> OwnPopups => [POPUP_NAME_FREESPIN, POPUP_NAME_EXTRASPIN];

    void OnSlotMachineAwake()
    {
        latestReelInfos = [.. reelGroup.reelInfoList.Select(_ => new LatestReelInfo("", ""))];
        verticalReels = [.. reelGroup.reelInfoList.Select(info => (VerticalReel1037)info.reel)];
        verticalReelSpinTranstions = verticalReels.ConvertAll(reel => reel.GetComponent<VerticalReelSpinTranstion>()!);
        reelEffect = GetComponentInChildren<ReelEffect>(true)!;
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        reelGroup.OnSpinStateChange.Add(OnSpinStateChange);
    }

    IEnumerator WaitForSpinStart(SpinData spinData)
    {
        while (CurrentState == SlotMachineState.SPIN_START && !reelGroup.IsSpinning)
            yield return null;
        UpdateStopSpin(spinData);
    }

    void UpdateStopSpin(SpinData spinData)
    {
        base.StopSpin(spinData);
        if (CurrentState != SlotMachineState.SPIN_UPDATE)
            return;
        SaveSyms(Info.GetSyms()!);
        ReadMainRow();
    }

    void PlaySound(SoundPlayer sound, float delay = 0) => StartRoutine(After(delay, sound.Play));

    void StopSound(SoundPlayer sound, float delay = 0) => StartRoutine(After(delay, sound.Stop));

    static IEnumerator After(float delay, Action action)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        action();
    }
}

/*
 * Hooks the lion's coroutines into the states of a spin. SpinStartState sends off the lion of the
 * spin before, SpinStopState starts the intro beside the stopping reels, SpinEndState drops the
 * extra coins, and GetStateBeforeEnd then chooses LionDanceState for a mystery trigger, or for a
 * plain one whose WinGrade is None. PostInitialize must create coinManager before EnterState and
 * the spin states use it, and EnterState makes the symbol and the trail pool that the coroutines
 * need.
 */
namespace SlotGame.Machine.S1063;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>A lion takes the first reel, throws coins onto the others, and collects them all.</summary>
public sealed partial class SlotMachine1063 : SlotMachine
{
    const string STATE_LION_DANCE = "LionDanceState";
    const int PreparedTrails = 5;

    public ReelGroup normalReelGroup;
    public DimmedSymbolData1063 dimmedSymbolData = new();

    /// <summary>Darkens what the reels run on, too.</summary>
    public SceneObject reelShade;

    Camera? mainCamera;
    CoinManager1063 coinManager = null!;
    /// <summary>
    /// Closed by the intro while the lion's reel settles, and opened again at the start of a spin;
    /// while false, ForceStop does nothing.
    /// </summary>
    bool isValidForceStop;

    public new SlotMachineInfo1063 Info => (SlotMachineInfo1063)base.Info;
    public ReelGroup NormalReelGroup => normalReelGroup;
    public DimmedSymbolData1063 DimmedSymbolData => dimmedSymbolData;

    public override void ForceStop()
    {
        if (!isValidForceStop)
            return;
        // A stop during the leap or the extra coins also asks to skip the result; during the
        // collection it does not.
        if (fuLionFeatureState is FuLionFeatureState.Intro or FuLionFeatureState.ExtraDP)
            skipResult = true;
        base.ForceStop();
    }

    /// <summary>Who skips the lines before a leap still sees all of the dance.</summary>
    public override bool IsResultSkipPossible() => base.IsResultSkipPossible() && CurrentState != STATE_LION_DANCE;

    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? Sheet1063.FindExtrasFault(spinData!.extras);

    protected override SlotMachineInfo CreateSlotMachineInfo(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType) =>
        new SlotMachineInfo1063(reelColumn, reelRow, slotOrientationType, jackpotWinType);

    protected override void PostInitialize(EnterData enterData)
    {
        coinManager = new CoinManager1063(normalReelGroup);
        coinManager.SetDirectPays(enterData.direct_pays);
        coinManager.SetReelstripCoinValue();
        // Added before Enable is set, or the shade could miss that first change.
        dimmedSymbolData.onActive += reelShade.SetActive;
        dimmedSymbolData.Enable = false;
        base.PostInitialize(enterData);
    }

    protected override IEnumerator EnterState()
    {
        mainCamera = CameraFollower.FindCamera();
        coinManager.SetReelstripCoinValue();
        coinManager.SetReelGroupCoinValue();
        fuLionSymbol = fuLionSymbolPref.SceneObject.Copy(Transform).GetComponent<FuLionSymbol1063>()!;
        fuLionSymbol.SceneObject.SetActive(false);
        fuLionTrailEffectPool = fuLionTrailEffectPref.PoolOfCopies(fuLionTrailEffectPoolRoot, PreparedTrails);
        fuLionFeatureState = FuLionFeatureState.None;
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        isValidForceStop = true;
        // Info still describes the last spin here, so the flags tell whether a lion is sitting on
        // the first reel.
        if (Info.IsFuLionFeatureTrigger || Info.IsFuLionFeatureMysteryTrigger)
            StartRoutine(OutroFuLionFeature());
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        coinManager.SetReelstripCoinValue();
        // Not waited for: the intro listens for reel states that come while the base stops the
        // reels, so waiting here would hold up the very stop it listens for.
        if (Info.IsFuLionFeatureTrigger)
            StartRoutine(IntroFuLionFeature(isSpinning: true));
        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (Info.IsFuLionFeatureTrigger)
            yield return ExtraDpFuLionFeature();
        yield return base.SpinEndState();
    }

    /// <summary>He and his coins cover winning symbols, so he leaps in, or collects, once the lines were shown and counted.</summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        Info.IsFuLionFeatureMysteryTrigger || Info.IsFuLionFeatureTrigger && Info.SpinResult.WinGrade == WinGrade.None
            ? STATE_LION_DANCE : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    /// <summary>
    /// Brings every machine of the group back to normal pace, so that the reels still to stop do so
    /// in turn and the intro can hold the second one.
    /// </summary>
    void ResetForceStop()
    {
        IsForceStop = false;
        machineGroup.ForEach(item =>
        {
            item.reelGroup.ignoreInterval = false;
            item.ReelGroupHelper.SetTimeRateAll(1);
            item.ReelGroupHelper.SetKeepSpinning(false);
        });
        DisaptchForceStop();
    }
}

namespace SlotGame.Machine.S1063;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>A lion takes the first reel, throws coins onto the others, and collects them all.</summary>
public sealed partial class SlotMachine1063 : SlotMachine
{
    const int PreparedTrails = 5;

    public ReelGroup normalReelGroup;
    public DimmedSymbolData1063 dimmedSymbolData = new();

    /// <summary>Darkens what the reels run on, too.</summary>
    public SceneObject reelShade;

    Camera? mainCamera;
    CoinManager1063 coinManager = null!;
    bool isValidForceStop;
    bool isShowingLinesFirst;

    public new SlotMachineInfo1063 Info => (SlotMachineInfo1063)base.Info;
    public ReelGroup NormalReelGroup => normalReelGroup;
    public DimmedSymbolData1063 DimmedSymbolData => dimmedSymbolData;

    public override void ForceStop()
    {
        if (!isValidForceStop)
            return;
        if (fuLionFeatureState is FuLionFeatureState.Intro or FuLionFeatureState.ExtraDP)
            skipResult = true;
        base.ForceStop();
    }

    /// <summary>The lines before a leap belong to "HitState", which can't be skipped otherwise.</summary>
    public override bool IsResultSkipPossible() => base.IsResultSkipPossible() || validSkipResult && isShowingLinesFirst;

    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? Sheet1063.FindExtrasFault(spinData!.extras);

    protected override SlotMachineInfo CreateSlotMachineInfo(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType) =>
        new SlotMachineInfo1063(reelColumn, reelRow, slotOrientationType, jackpotWinType);

    protected override void PostInitialize(EnterData enterData)
    {
        coinManager = new CoinManager1063(normalReelGroup);
        coinManager.SetDirectPays(enterData.direct_pays);
        coinManager.SetReelstripCoinValue();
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
        if (Info.IsFuLionFeatureTrigger || Info.IsFuLionFeatureMysteryTrigger)
            StartRoutine(OutroFuLionFeature());
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        coinManager.SetReelstripCoinValue();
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

    protected override IEnumerator ResultStartState()
    {
        yield return base.ResultStartState();
        if (Info.SpinResult.WinGrade == WinGrade.None && Info.IsFuLionFeatureTrigger)
            yield return ResultFuLionFeature();
    }

    /// <summary>The lion and his coins cover winning symbols, so the lines are shown and counted before he leaps in.</summary>
    protected override IEnumerator HitState()
    {
        if (!Info.IsFuLionFeatureMysteryTrigger)
        {
            yield return base.HitState();
            yield break;
        }
        yield return WaitForSeconds(hitDelayTime);
        isShowingLinesFirst = true;

        // These also ask for the state that follows this one.
        yield return IsBigWin(Info.SpinResult.WinGrade) ? HitBigwinState() : HitNormalState();
        isShowingLinesFirst = false;
        StopRepeatWinningLines(true);
        HideDimPanel();
        skipResult = false;
        yield return IntroFuLionFeature(isSpinning: false);
        yield return ExtraDpFuLionFeature();
        yield return ResultFuLionFeature();
    }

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

/*
 * Drives the course of a spin by overriding the states of SlotMachine. StartSpin and StopSpin go
 * to the link while it is on, and otherwise to the base. OnSlotMachineStart makes the coin
 * manager, which later steps use without a null check, so it must run before the first spin. Coins
 * get start values when a spin begins and stop values when it stops. If the result holds a chain,
 * GetStateBeforeEnd leads to the link, which itself finds the state that follows.
 */
namespace SlotGame.Machine.S1031;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Rows of coins that start a chained link, and wilds that expand in free spins. Times are in seconds.</summary>
public sealed partial class SlotMachine1031 : SlotMachine
{
    const float ScatterSoundDelay = 1;

    public string scatterSymbolID = "11", coinSymbolID = "12";
    public SoundPlayer scatterHitSound;

    readonly List<long> cachedJackpotCoins = [];
    CoinManager1031 coinManager;

    public override void StartSpin()
    {
        if (CurrentReelType == ReelType.Link)
            linkFeature.StartSpin(true);
        else
            base.StartSpin();
    }

    public override void StopSpin(SpinData spinData)
    {
        if (CurrentReelType == ReelType.Link)
        {
            linkFeature.StopSpin();
            return;
        }
        base.StopSpin(spinData);
        // Checked after the base has taken the result. The coins are recorded if the machine is
        // still in SPIN_UPDATE and the result starts a link.
        if (CurrentState != SlotMachineState.SPIN_UPDATE || !IsLinkFeatureState())
            return;
        coinManager.SetCoinInfo();
        SetCachedJackpot();
    }

    /// <summary>
    /// The base check goes first and has to report null data as a fault, because the second check
    /// reads extras without testing for null.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? ChainCoin1031.FindFault(spinData!.extras);

    protected override IEnumerator EnterState()
    {
        // The look, the link and the handlers are set up before the base state runs, so its events
        // find them ready.
        ChangeReelModeEnv(Info.IsFreespin);
        SetupLink();
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        reelEffect.onReelEffecAppear.Add(OnReelEffectAppear);
        reelEffect.onReelEffecDisappearDetail.Add(OnReelEffectDisapperDetail);
        MainMachine.PaylinesHelper.OnPaylineDrawAllEvent.Add(OnPaylineDrawAll);
        // Strips that are changed in a spin come without values.
        OnJumpReelStripChange.Add(_ => coinManager.SetReelStripStartCoinValue());
        signalObject.SetActive(false);
        BGEffect.SetActive(false);
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        reelGroup.intervalType = Info.IsFreespin ? ReelGroup.IntervalType.Extra1 : ReelGroup.IntervalType.Default;
        return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        coinCountByIndex.Clear();
        isAppearTrigger = false;
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        ClearWinDims();
        coinManager.SetReelStripStartCoinValue();
        // Without a frame between: the reply to a last free spin would clear the total in the bar.
        yield return base.SpinStartState();
        // The state is read after the base step because it can change there. The random draw
        // stands last, so it is made just when the other conditions hold.
        if (CurrentState == SlotMachineState.SPIN_UPDATE && CurrentReelMode == ReelMode.Free && IsAppearFeatureAccInFreeSpin() && randomValues.GetRandom())
            yield return ShowSignal();
    }

    protected override IEnumerator SpinStopState()
    {
        // The stop values must be on the strips before the base stops the reels. Without coins in
        // the result, the start values are put back afterwards.
        bool hasCoins = coinManager.SetReelStripStopCoinValue();
        yield return base.SpinStopState();
        if (!hasCoins)
            coinManager.SetReelStripStartCoinValue();
    }

    protected override IEnumerator SpinEndState()
    {
        // The wilds expand before the base ends the spin, so they already fill their reels when
        // the win is shown.
        if (CurrentReelMode == ReelMode.Free && Info.SpinResult.WinGrade != WinGrade.None)
            yield return WildExpanded();
        // The dark scatter background stays if the spin starts free spins or has a feature win.
        if (!Info.IsFreespinStart && Info.SpinResult.WinCoinsFeature == 0)
            HideScatterDimd();
        if (isAppearTrigger)
            OnZoomOutStart();
        signalObject.SetActive(false);
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        // Scatters that have just started free spins keep their present visual.
        if (!Info.IsFreespinStart)
            ScatterSymbolReset();
        return base.ResultStartState();
    }

    protected override IEnumerator HitState()
    {
        SetVisualIdleSkeleton();
        yield return WaitForSeconds(hitDelayTime);
        ShowDimPanel();
        bool isBig = Info.SpinResult.IsBigWin();
        // The list still holds wilds if SpinEndState expanded some and they have not been removed.
        // A big win skips this sound.
        if (!isBig && wildExpandList.Count > 0)
            wildNudgeWinSound.Play();
        NextState(isBig ? SlotMachineState.HIT_BIGWIN : SlotMachineState.HIT_WIN);
    }

    protected override IEnumerator ScatterState()
    {
        SetVisualIdleSkeleton();
        yield return Wait.Seconds(ScatterSoundDelay);
        scatterHitSound.Play();
        yield return base.ScatterState();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        ChangeReelModeEnv(true);
    }

    protected override IEnumerator FreespinEndState()
    {
        // Before the symbols change, or those that go would keep their dark amounts.
        ClearWinDims();
        yield return base.FreespinEndState();
        ChangeReelModeEnv(false);
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
    }

    /// <summary>
    /// The link comes before whatever else the spin has won. LinkFeatureStateEnd calls
    /// FindStateAfterFeature itself, so free spins won together with a link are not lost.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        IsLinkFeatureState() ? LINK_FEATURE_STATE_START : FindStateAfterFeature();

    void OnSlotMachineStart()
    {
        coinManager = new CoinManager1031(Info, reelGroup);
        coinManager.SetReelStripStartCoinValue();
    }

    /// <summary>
    /// The count is tested first, so the chain is not read from extras that are too short.
    /// </summary>
    bool IsLinkFeatureState() => Info.GetExtrasCount() > 1 && Sheet1031.FirstChain.In(Info.extras) != 0;

    void SetCachedJackpot()
    {
        // Works on a copy, so that raising the amounts for the coins leaves the list in Info as it
        // is. The display is told just when Raise reports a change.
        cachedJackpotCoins.Clear();
        cachedJackpotCoins.AddRange(Info.jackpotCoins);
        if (PendingJackpots.Raise(cachedJackpotCoins, coinManager.GetJackpotCoinInfoList().Select(coin => (coin.JackpotKind, coin.CoinValue))))
            DispatchChangeJackpotCoins(cachedJackpotCoins);
    }

    IEnumerable<ReelCell> CellsWith(string id) => ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.id == id);

    void SetVisualIdleSkeleton() => reelGroupHelper.SetVisualSymbolsByID(coinSymbolID, SymbolVisualType.Idle, 1);

    void ScatterSymbolReset() => reelGroupHelper.SetVisualSymbolsByID(scatterSymbolID, SymbolVisualType.Idle);
}

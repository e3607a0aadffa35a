/*
 * Runs the client side of the machine from spin to result. StopSpin takes the server's answer and
 * fills Coins with the orb records, and the state coroutines then add their own shows around those
 * of the base class. Coins lives in linkFeature and is shared by the main reels and the link. It
 * is cleared when a spin starts, filled when the answer arrives and put on the orbs when the reels
 * have stopped, and that order must hold. currentReelGroupType tells which reels are in play and
 * so what a tap on the spin button means.
 */
namespace SlotGame.Machine.S1057;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Orbs with values, a link that lightning collects, and a grand that a single spin can win. Times are in seconds.</summary>
public sealed partial class SlotMachine1057 : SlotMachine
{
    /// <summary>
    /// The ids of Sheet1057 as text, since symbols are compared by text here. 10, 12 and 100 have
    /// to match the sheet.
    /// </summary>
    public const string SYMBOL_COIN = "10", SYMBOL_SCATTER = "12", SYMBOL_EMPTY = "100";
    public const string ANIMATION_APPEAR = "appear", ANIMATION_APPEAR_JACKPOT = "appear_jackpot";
    public const string CUSTOM_POPUP_FREESPIN = "Popup_Freespin1057", CUSTOM_POPUP_LINK = "Popup_Link1057", CUSTOM_POPUP_JACKPOT = "Popup_Jackpot1057";

    const string ANIM_MACHINE_STATE = "SlotState";
    const int RegularLook = 0, FreeLook = 1, LinkLook = 2;
    const int WINSOUND_NORMAL_INDEX = 0, WINSOUND_FREE_INDEX = 1;
    /// <summary>
    /// Indexes into the presets of reelEffect, whose order has to agree with these two.
    /// </summary>
    const int ScatterPreset = 0, CoinPreset = 1;

    [Plays(ANIM_MACHINE_STATE)] public Animator machineAnimator;
    public ReelEffect reelEffect;
    public LinkFeature1057 linkFeature;
    public string wildSymbolID = "";
    /// <summary>How long winning wilds and scatters show by themselves.</summary>
    public float waitAnimationTime = 1.5f;
    public SlotUI1057 ui;
    public float spinEffectProbability = 0.2f;
    public SceneObject[] spinEffects = [];
    /// <summary>Now and then announces a good result while the reels spin.</summary>
    public SceneObject goodSignalAnim;
    public float goodSignalProbability = 0.2f;
    public MinMaxFloat goodSignalStartDelay;
    public float goodSignalDuration = 1;
    public bool goodSignalForceStop;
    public SoundPlayer bgmRegular, bgmFree, coinAppearSFX, jackpotCoinAppearSFX, goodSignalSFX, introVoiceSFX, wildSFX;

    ReelGroupType currentReelGroupType;
    /// <summary>
    /// The scatter preset's duration as it was at the start. SpinEndState writes it back, so a
    /// change made during a spin doesn't last into the next.
    /// </summary>
    float reelEffectDuration;

    public enum ReelGroupType
    {
        Main = 0,
        Link = 1,
    }

    CoinManager1057 Coins => linkFeature.coinManager;

    /// <summary>
    /// True for a link and for a grand on the reels alike, since both pay through the feature win.
    /// GetStateBeforeEnd tells them apart.
    /// </summary>
    bool IsLinkTriggered => Info.SpinResult.WinCoinsFeature > 0;

    /// <summary>
    /// One button with three meanings. On the main reels it spins; while the link is shown it
    /// hurries the link's spin, or skips the count once the link is in its end state.
    /// </summary>
    public override void StartSpin()
    {
        if (currentReelGroupType == ReelGroupType.Main)
            base.StartSpin();
        else if (CurrentState == LINK_FEATURE_END_STATE)
            SkipResult();
        else
            linkFeature.SkipSpin();
    }

    public override void StopSpin(SpinData spinData)
    {
        // The base class may leave an answer untaken. The count then stays the same, and going on
        // would add the records of an earlier result to Coins again.
        long taken = Info.SpinResult.UpdatedCount;
        base.StopSpin(spinData);
        if (Info.SpinResult.UpdatedCount == taken)
            return;
        ParsingExtras();
        // A copy, because Raise may change the list. Info keeps its own numbers, which SlotUI1057
        // reads when a jackpot moves on to its next value.
        List<long> cachedlinkJackpotCoins = [.. Info.finalJackpotCoins];
        if (PendingJackpots.Raise(cachedlinkJackpotCoins, Coins.Coins.Select(coin => (coin.jackpot, coin.value))))
            DispatchChangeJackpotCoins(cachedlinkJackpotCoins);
    }

    public void ShowRandomSpinEffect()
    {
        // The length is asked first, so nothing is picked from an empty array.
        if (spinEffects.Length > 0 && spinEffectProbability >= Chance.Value)
            Chance.Pick(spinEffects).SetActive(true);
    }

    public void OnReelEffectSymbolTriggerAppeared(ReelEffect.TriggeredInfo triggeredInfo)
    {
        if (triggeredInfo.presetIndex == ScatterPreset)
            reelGroup.GetReel(triggeredInfo.symbolInfo.column)!.GetMainSymbol(triggeredInfo.symbolInfo.row).SetVisual(SymbolVisualType.Etc1, 0);
    }

    /// <summary>
    /// The base check goes first and has to report missing data, because the second check reads
    /// spinData without asking for null. The last argument is the number of cells, 15 on a grid of
    /// 5 by 3.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        base.FindFault(spinData) ?? CoinRecord.FindFault(CoinRecord.ListIn(spinData!.extras), reelGroup.Column * reelGroup.Row);

    protected override IEnumerable<string> OwnPopups => [CUSTOM_POPUP_FREESPIN, CUSTOM_POPUP_LINK, CUSTOM_POPUP_JACKPOT];

    protected override void OnReelModeChanged(ReelMode reelMode) =>
        winSoundPlayer?.SelectJukeBox(reelMode == ReelMode.Free ? WINSOUND_FREE_INDEX : WINSOUND_NORMAL_INDEX);

    protected override IEnumerator EnterState()
    {
        introVoiceSFX.Play();
        HideSpinEffects();
        // A player can come back in the middle of free spins, and then the look and music of the
        // free spins are set up before the base class goes on.
        if (Info.IsFreespin)
            yield return EnterFreeLook();
        else
            bgmRegular.Play();
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Has to happen before StopSpin adds the new records, or they would be wiped out. Until
        // the reels stop, the orbs carry random values.
        Coins.Clear();
        Coins.UpdateLinkSymbolValueToRandom(reelGroup);
        goodSignalAnim.SetActive(false);
        // Only the first free spin, with a count of 0, uses the Extra1 intervals.
        reelGroup.intervalType = Info is { IsFreespin: true, FreespinCurrentCount: 0 } ? ReelGroup.IntervalType.Extra1 : ReelGroup.IntervalType.Default;
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        // Replaces the random values from the start of the spin by the recorded ones, before any
        // signal or show.
        Coins.SetCoinValueOnMainReelStopped();
        if (HasGoodSignal())
            yield return PlayGoodSignal();
        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        reelEffect.GetPreset(ScatterPreset).duration = reelEffectDuration;
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        yield return OnWildHitBeforeHit();
        yield return base.ResultStartState();
    }

    protected override IEnumerator HitNormalState()
    {
        yield return OnScatterHitBeforeNormalHit();
        yield return base.HitNormalState();
    }

    protected override IEnumerator ResultEndState()
    {
        HideSpinEffects();
        yield return base.ResultEndState();
    }

    void OnSlotMachineStart()
    {
        reelEffectDuration = reelEffect.GetPreset(ScatterPreset).duration;
        SetupThunder();
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelEffect.SetExternalJudgeEffectSuccess(JudgeReelEffectSuccess);
        ui.Setup(this);
        linkFeature.Setup(this);
        OnTotalBetChange.Add(_ => Coins.ShowBet());
        Coins.UpdateLinkSymbolValueToRandom(reelGroup);
        SwitchReelGroup(ReelGroupType.Main);
    }

    /// <summary>A record of nothing but zeros ends the list.</summary>
    void ParsingExtras()
    {
        // Reads up to the first empty record: of A, B, empty, C only A and B are added. A grand
        // gets GrandSpin in place of its order, which marks it apart from the orbs.
        foreach (CoinRecord record in CoinRecord.ListIn(Info.extras).TakeWhile(record => record != default))
            Coins.AddLinkData(record.IsGrand ? CoinManager1057.GrandSpin : (int)record.Order, (int)record.Cell, record.Value, (int)record.Jackpot);
    }

    void SwitchReelGroup(ReelGroupType type)
    {
        currentReelGroupType = type;
        reelGroup.SceneObject.SetActive(type == ReelGroupType.Main);
        linkFeature.SceneObject.SetActive(type == ReelGroupType.Link);
    }

    /// <summary>
    /// Chance is drawn only for a spin that has something to announce, so the signal never raises
    /// false hopes. At 0.2, and with Chance.Value spread evenly from 0 to 1, about one good spin in
    /// five shows it.
    /// </summary>
    bool HasGoodSignal() => (IsLinkTriggered || Info.SpinResult.IsBigWin() || Info.IsFreespinStart) && goodSignalProbability >= Chance.Value;

    IEnumerator PlayGoodSignal()
    {
        yield return WaitForSeconds(goodSignalStartDelay.GetRandom());
        goodSignalSFX.Play();
        goodSignalAnim.SetActive(true);
        yield return Wait.Seconds(goodSignalDuration);
        // Either all reels stop at once, or the intervals between them come back and the stop
        // button is turned off, so that the announced result can't be rushed.
        if (goodSignalForceStop)
        {
            ForceStop();
            yield break;
        }
        machineGroup.ForEachGroup(group => group.ignoreInterval = false);
        IsForceStop = false;
        MachineUI?.enableForceStop = false;
        MachineUI?.UpdateButtons();
    }

    IEnumerator OnWildHitBeforeHit()
    {
        // Without a winning wild there is neither sound nor pause, and the result starts at once.
        if (!HitWinners(symbol => symbol.id == wildSymbolID, 0))
            yield break;
        wildSFX.Play();
        yield return WaitForSeconds(waitAnimationTime);
    }

    IEnumerator OnScatterHitBeforeNormalHit()
    {
        if (HitWinners(symbol => symbol.isScatter, 1))
            yield return WaitForSeconds(waitAnimationTime);
    }

    /// <summary>Answers whether any symbol of a win was of that kind.</summary>
    bool HitWinners(Func<Symbol, bool> isMeant, int visualIndex)
    {
        List<Symbol> meant = [.. reelGroup.ListWinners(Info.SpinResult).Where(isMeant)];
        meant.ForEach(symbol => symbol.SetVisual(SymbolVisualType.Hit, visualIndex));
        return meant.Count > 0;
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // A reel reports each of its states, and only the bounce at its stop is meant here.
        if (change.state != ReelState.Bounce)
            return;
        List<Symbol> coins = [.. Enumerable.Range(0, reelGroup.Row).Select(row => change.reel.GetMainSymbol(row))
            .Where(symbol => symbol is { isLink: true, currentVisual.visualType: SymbolVisualType.Etc1 })];
        // One sound per reel, however many orbs landed. A single jackpot orb among them is enough
        // for the jackpot sound.
        if (coins.Count > 0)
            (coins.Exists(coin => CoinManager1057.IsJackpotValue(coin.Value)) ? jackpotCoinAppearSFX : coinAppearSFX).Play();
    }

    bool JudgeReelEffectSuccess(ActivatedEffect effect)
    {
        BaseReel reel = reelGroup.GetReel(effect.ReelIndex)!;
        // An orb counts on each reel but the last, where the link must really have been won. With
        // 5 columns that is index 4. A scatter counts only if the spin starts free spins.
        return effect.PresetIndex switch
        {
            CoinPreset => StopsOn(SYMBOL_COIN) && (effect.ReelIndex < reelGroup.Column - 1 || IsLinkTriggered),
            ScatterPreset => StopsOn(SYMBOL_SCATTER) && Info.IsFreespinStart,
            _ => false,
        };

        // Looks at as many strip places as there are rows: a stop at 20 asks for 20, 21 and 22.
        // Near the end of a strip the index runs past it, so GetID has to cope with that.
        bool StopsOn(string id) => Enumerable.Range(reel.StopIndexOnReelStrip, reelGroup.Row).Any(index => reel.reelStrip.GetID(index) == id);
    }

    void HideSpinEffects()
    {
        foreach (SceneObject effect in spinEffects)
            effect.SetActive(false);
    }
}

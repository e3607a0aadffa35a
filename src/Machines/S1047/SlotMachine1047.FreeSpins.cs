/*
 * Runs the client's side of the free spins, from the scatter hit through the start, the extra
 * spins and the end. ScatterState shows the hit and picks the next state; FreespinStartState and
 * ExtraspinState then lay the sticky wilds that ParsingExtras has listed in stickyWildPosList.
 * FreespinIn and FreespinOut are a pair: what the first switches on for the screen, the second
 * must switch off. FreespinEndState takes the wilds away and, after a mega or epic stage, also
 * prepares the gauge and the map for the next one. stickyWildList holds the wilds on show between
 * these states.
 */
namespace SlotGame.Machine.S1047;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Free spins and their sticky wilds.</summary>
partial class SlotMachine1047
{
    /// <summary>
    /// The ids of Sheet1047 as text, to be kept equal to its numbers.
    /// </summary>
    public const string SYMBOL_SCATTER_RED = "13", SYMBOL_SCATTER_GOLD = "14", SYMBOL_SCATTER_RED2 = "21", SYMBOL_WILD_STICKY = "42", SYMBOL_NULL = "10000";

    /// <summary>How long before the end of the transition the music begins.</summary>
    const float FreeMusicLead = 1.5f;

    public SymbolPool symbolPool;
    public Animator[] freeTransitionAnims = [];
    [Plays(ANIM_CLOSE)] public Animator freeSipnUI;
    public Text freeSipnUICurrent;
    public Text freeSipnUITotal;
    public Transform stickyWildContainer;
    public float freeStartTransitionDuration = 0.5f;
    public float freeEndTransitionDuration = 0.5f;
    public float potFreeEndTransitionDuration = 2.5f;
    public float epickResetDelay = 0.3f;
    public float removeStickyWildDelay = 2.5f;
    public float wildToScatterDuration = 2;
    public float scatterToWildDuration = 2;
    public float stickyWildImmediatelyAppearDUration = 1;
    public float unStickyDuration = 2;
    public SoundPlayer sfxScatter;
    public SoundPlayer sfxFreeTransitinoIn;
    public SoundPlayer sfxFreeTransitinoOut;
    public SoundPlayer sfxMapTransitinoIn;
    public SoundPlayer sfxMapTransitinoOut;
    public SoundPlayer sfxStickyWildAtOnce;
    public SoundPlayer sfxStickyWildEach;

    /// <summary>
    /// Filled by AddStickyWild and emptied by RemoveStickyWilds, which hands the symbols back to
    /// the pool.
    /// </summary>
    readonly List<StickyWild1047> stickyWildList = [];

    protected override bool CelebratesTotal => true;

    public static ScatterType GetScatterType(string id) =>
        id switch { SYMBOL_SCATTER_RED => ScatterType.Red, SYMBOL_SCATTER_GOLD => ScatterType.Gold, SYMBOL_SCATTER_RED2 => ScatterType.Red2, _ => ScatterType.None };

    protected override IEnumerator ScatterState()
    {
        ClearWinsAndSymbols();
        yield return WaitForSeconds(scatterHitDelayTime, true);
        ShowDimPanel();
        // Here a scatter has landed under a sticky wild. The wild takes on the scatter's look so
        // that the hit can be seen, and AddStickyWilds later turns it back.
        if (hitStickyWildPosList.Count > 0)
        {
            foreach (ReelCell cell in hitStickyWildPosList)
            {
                Unlock(cell.Landed, SymbolVisualType.Etc2);
                WildOf(cell).WildToScatter(GetScatterType(cell.Landed.id));
            }
            // The change of look has to finish before the hit is played on the same object.
            yield return Wait.Seconds(wildToScatterDuration);
            hitStickyWildPosList.ForEach(cell => WildOf(cell).Hit());
        }
        hitScatterPosList.ForEach(cell => Unlock(cell.Landed, SymbolVisualType.Hit));
        sfxScatter.Play();
        yield return WaitForSeconds(scatterHitAnimationTime, true);
        // The order decides: a choice goes before extra spins, and a plain start is what remains.
        NextState(Info.IsFreeChoiceStart ? SlotMachineState.CHOICE_START : Info.IsExtraSpin ? SlotMachineState.EXTRA_SPIN : SlotMachineState.FREESPIN_START);
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.isScatter))
            cell.Landed.SetVisual(SymbolVisualType.Idle, 0);
        FreespinIn(false);
        PlayFreeBGM(freeStartTransitionDuration - FreeMusicLead);
        yield return Wait.Seconds(freeStartTransitionDuration);
        // A delay of 0 lays all wilds at once, with one sound for the group.
        yield return AddStickyWilds(true, 0);
    }

    protected override IEnumerator OpenFreespinPopup(string name, int freeSpinCount) =>
        OpenUntilClosing(CUSTOM_POPUP_FREESPIN, popup => popup.StartFreeSpin(freeSpinCount, EnableAutoClose));

    protected override IEnumerator ExtraspinState()
    {
        yield return base.ExtraspinState();
        yield return AddStickyWilds(true, 0);
    }

    protected override IEnumerator OpenExtraSpinPopup(string name) => WaitForClose(OpenOwnPopup<FeaturePopup1047>(CUSTOM_POPUP_EXTRA, popup =>
        popup.ExtraSpin(Info.ExtraSpinCount)));

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        // Kept in locals because the epic branch sets currentStepOrder to 0, and both properties
        // depend on it.
        bool isEpic = IsEpickBonusEnd, isMega = IsMegaBonusEnd;
        FreespinOut();
        RemoveAllStickyWilds();
        if (isEpic)
        {
            // The map begins anew, and the next ParsingExtras will take this 0 as the previous
            // step.
            currentStepOrder = 0;
            uiGauge.SetGauge(1);
        }
        else if (isMega)
        {
            ShowEmptyGauge();
            uiMap.SetStepOrder(currentStepOrder);
        }
        // RemoveAllStickyWilds does not hold this state up, so its wilds may still be leaving
        // during this wait and the big win.
        yield return Wait.Seconds(isEpic || isMega ? potFreeEndTransitionDuration : freeEndTransitionDuration);
        yield return PlayTotalFreespinBigWin();
        if (isEpic)
        {
            yield return Wait.Seconds(epickResetDelay);
            yield return ResetBonusMap();
        }
        if (isMega)
            ClearAverageBet();
        // The finished stage's average no longer holds. This comes last, so the old value stays
        // readable through the big win and the map's reset.
        if (isEpic || isMega)
            AverageBet = null;
        PlayBaseBGM();
    }

    protected override void BeforeOpeningResult()
    {
        base.BeforeOpeningResult();
        ClearWinsAndSymbols();
    }

    protected override IEnumerator OpenResultWinPopup(string name) => WaitForClose(OpenOwnPopup<ResultWinPopup1047>(CUSTOM_POPUP_FREESPIN_RESULT, popup =>
    {
        popup.Initialize(Info.TotalWinCoins, EnableAutoClose, ShareAction);
        popup.SetFreeSpinTotal(Info.FreespinTotalCount);
    }, dimming: 0));

    /// <summary>
    /// Looks at the symbol shown in the cell, not at the one landed beneath it. Call it only where
    /// a sticky wild is on show, as the result is taken to be not null.
    /// </summary>
    static StickyWild1047 WildOf(ReelCell cell) => cell.Shown.GetComponent<StickyWild1047>()!;

    IEnumerator PlayTotalFreespinBigWin()
    {
        // With this flag set the big win is skipped, and wasTotalFreespinBinwin stays as it was.
        if (showTotalFreeSpinBigwin)
            yield break;
        wasTotalFreespinBinwin = true;
        yield return TotalFreespinBigWin();
    }

    void SetFreeSpins(int current, int total)
    {
        freeSipnUICurrent.Content = $"{current}";
        freeSipnUITotal.Content = $"{total}";
    }

    /// <summary>
    /// With immediately set, the screen jumps to its free spin look and neither the music nor the
    /// transition sound is touched.
    /// </summary>
    void FreespinIn(bool immediately)
    {
        SetTransitions(true, immediately);
        uiGauge.Hide(immediately);
        freeSipnUI.SceneObject.SetActive(true);
        freeSipnUI.SetBool(ANIM_IMMEDIATELY, immediately);
        // This replacement is global, so it outlasts the free spins unless FreespinOut removes it.
        Symbol.AddSubstituteVisualAtGlobal(SYMBOL_WILD_STICKY, SymbolVisualType.Idle, 0, SymbolVisualType.Idle, 1);
        winSoundPlayer?.SelectJukeBox(FreeJingles);
        if (immediately)
            return;
        StopBGM();
        (IsPotFreespin ? sfxMapTransitinoIn : sfxFreeTransitinoIn).Play();
    }

    /// <summary>
    /// Leaves silence behind: the music is stopped here and starts again only at the end of
    /// FreespinEndState.
    /// </summary>
    void FreespinOut()
    {
        SetTransitions(false, false);
        uiGauge.Show();
        freeSipnUI.SetTrigger(ANIM_CLOSE);
        Symbol.RemoveSubstituteVisualAtGlobal(SYMBOL_WILD_STICKY, SymbolVisualType.Idle, 0);
        winSoundPlayer?.SelectJukeBox(RegularJingles);
        StopBGM();
        (IsPotFreespin ? sfxMapTransitinoOut : sfxFreeTransitinoOut).Play();
    }

    void SetTransitions(bool isFree, bool immediately)
    {
        foreach (Animator animator in freeTransitionAnims)
        {
            animator.SetBool(ANIM_FREE, isFree);
            // The bonus and immediate parameters are optional and are set only where the animator
            // has them. ANIM_FREE is set unchecked, so each animator in the array needs it.
            if (animator.Has(ANIM_BONUS, ParameterKind.Bool))
                animator.SetBool(ANIM_BONUS, IsPotFreespin);
            if (animator.Has(ANIM_IMMEDIATELY, ParameterKind.Bool))
                animator.SetBool(ANIM_IMMEDIATELY, immediately);
        }
    }

    /// <summary>False where there is one already.</summary>
    bool AddStickyWild(int reelIndex, int mainSymbolIndex, bool fromScatter)
    {
        // With 4 rows, each cell gets an order of its own, from 1 at reel 0, index 3, to 20 at
        // reel 4, index 0. Reel 1, index 2, gets 4 - 2 + 4 = 6.
        const int LowestOrder = 4;
        ReelCell cell = new(reelGroup.GetReel(reelIndex)!, reelIndex, mainSymbolIndex);
        // Keeps a wild from entering stickyWildList twice, since the mask names the old wilds
        // again along with the new.
        if (cell.IsSticky)
            return false;
        // Must come before WildOf, which searches the symbol that the cell shows.
        cell.Hold(SYMBOL_WILD_STICKY);
        cell.Reel.ChangeMainSymbol(mainSymbolIndex, SYMBOL_NULL);
        stickyWildList.Add(WildOf(cell));
        WildOf(cell).StickyToReel(stickyWildContainer, reelIndex * reelGroup.Row - mainSymbolIndex + LowestOrder, fromScatter);
        return true;
    }

    /// <param name="delay">Between two wilds; 0 for all at once.</param>
    IEnumerator AddStickyWilds(bool fromScatter, float delay)
    {
        bool isAnyNew = false;
        // Sums the pauses between wilds, so that the closing wait grows with them. Three new wilds
        // at a delay of 0.3 make two pauses, 0.6 in all.
        float waited = 0;
        foreach (SymbolPosition place in stickyWildPosList)
        {
            if (!AddStickyWild(place.reelIndex, place.mainIndex, fromScatter))
                continue;
            isAnyNew = true;
            if (delay <= 0)
                continue;
            sfxStickyWildEach.Play();
            // No pause follows the last place, as the closing wait comes next.
            if (place == stickyWildPosList[^1])
                continue;
            yield return Wait.Seconds(delay);
            waited += delay;
        }
        if (stickyWildPosList.Count > 0 && delay == 0)
            sfxStickyWildAtOnce.Play();
        // These cells were sticky already and the loop above passed over them, so their wilds are
        // turned back from the scatter look here.
        foreach (ReelCell cell in hitStickyWildPosList)
        {
            cell.Landed.SetVisual(SymbolVisualType.Etc2, 1);
            WildOf(cell).ScatterToWild();
        }
        // With nothing new and nothing to turn back, the routine ends without a wait.
        if (isAnyNew || hitStickyWildPosList.Count > 0)
            yield return Wait.Seconds(fromScatter ? scatterToWildDuration + waited : stickyWildImmediatelyAppearDUration);
    }

    void LoopAllStickyWilds() => stickyWildList.ForEach(wild => wild.LoopIdle());

    void RemoveAllStickyWilds()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.RemoveAllStickySymbols(false);
        // Started as a routine of its own, so the caller goes on at once.
        if (stickyWildList.Count > 0)
            StartRoutine(RemoveStickyWilds());
    }

    IEnumerator RemoveStickyWilds()
    {
        // The copy lets the shared list be emptied before the waits, so wilds added meanwhile are
        // not removed with these.
        List<StickyWild1047> leaving = [.. stickyWildList];
        stickyWildList.Clear();
        yield return Wait.Seconds(removeStickyWildDelay);
        leaving.ForEach(wild => wild.UnSticky());
        yield return Wait.Seconds(unStickyDuration);
        // Only after the leaving animation has had its time may the pool hand these symbols out
        // again. With the default durations that is 2.5 + 2 = 4.5 seconds after the start.
        leaving.ForEach(wild => symbolPool.Return(wild.symbol));
    }
}

/*
 * Switches the machine into its vault free spins and back. PrepareVaultFeatures copies the running
 * colours from CurrentFeatureInfo into three flags and acts on them: red replaces the jackpot
 * display with words to spell, and purple replaces the reels with a taller group that has its own
 * lines. ClearVaultFeatures reverses this by the same flags. SetupExpandedReels has to run before
 * the reels are first expanded. For the purple vault, the nudge counts go into the stop info of
 * the reels, and the handler for reel states plays the effects and tidies the wilds at the seam.
 */
namespace SlotGame.Machine.S1049;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>What each vault changes while its free spins run.</summary>
partial class SlotMachine1049
{
    const int NudgePoolSize = 3;

    /// <summary>The looks that have a flatter form for six rows.</summary>
    public static readonly SymbolVisualType[] ExpandedVisuals =
    [
        SymbolVisualType.Idle, SymbolVisualType.Hit, SymbolVisualType.Appear,
        VISUAL_VAULT_OPEN, VISUAL_VAULT_OPEN_FULL, VISUAL_VAULT_IDLE, VISUAL_VAULT_IDLE_FULL, VISUAL_VAULT_CLOSE,
    ];

    public SymbolPool symbolPool;
    public Paylines paylines;
    public SceneObject line50;
    public SceneObject line100;
    public JackpotHUD jackpotHUD;
    public ExpandedJackpotHUD1049 expandedJackpotHUD;
    public ReelGroup expandedReelGroup;
    public SceneObject nudgeEffectRoot;
    public Transform nudgeEffectRef;
    public float nudgeEffectDuration = 0.6f;
    public SoundPlayer nudgeSFX;

    /// <summary>The jackpots as the server told them, while locked ones show what they would pay.</summary>
    readonly List<long> tempJackotValues = [];

    SceneObjectPool<Transform> nudgeEffectPool = null!;
    bool isRedVaultFeatureOn;
    bool isGreenVaultFeatureOn;
    bool isPurpleVaultFeatureOn;

    /// <summary>
    /// The substitute is global, so it applies to each symbol with the id of the wild, on either
    /// group of reels.
    /// </summary>
    static void SkipAppearOfWilds() => Symbol.AddSubstituteVisualAtGlobal(ID_SYMBOL_WILD, SymbolVisualType.Appear, 0, SymbolVisualType.Idle, 0);

    static void JumpStrips(ReelGroup from, ReelGroup to)
    {
        // Copies the position reel by reel, so that the group taking over shows the same place of
        // the strips. The group named by from needs at least as many reels as the other.
        for (int i = 0; i < to.Column; i++)
            to.GetReel(i)!.reelStrip.Jump(from.GetReel(i)!.reelStrip.CurrentIndex);
    }

    void SetupExpandedReels()
    {
        ReelStripFeed feed = expandedReelGroup.GetComponent<ReelStripFeed>()!;
        // The reels get a first set of strips before they are initialised below.
        feed.SetReelStrips(feed.Presets[0], false);
        // From here on this group follows each change of strips even while it is hidden, so it is
        // up to date when it takes over.
        OnReelStripChanged.Add(feed.OnReelStripChanged);
        foreach (ReelGroup.ReelInfo info in expandedReelGroup.reelInfoList)
            info.reel.Initialize();
        expandedReelGroup.SceneObject.SetActive(false);
        PaylineObject1049.Index = PAYLINE_VIEW_TYPE_NORMAL;
        nudgeEffectPool = nudgeEffectRef.PoolOfCopies(nudgeEffectRoot, NudgePoolSize);
    }

    /// <summary>The main reels have taken the strips and the grid of the enter record, which are meant for six rows.</summary>
    void ShowExpandedReelsOfEntry()
    {
        expandedReelGroup.GetComponent<ReelStripFeed>()!.OnReelStripChanged();
        // Five columns of six rows make 30 symbols. A grid of 20, meant for four rows, does not
        // match and is not drawn.
        if (Info.GetSyms() is { } syms && syms.Length == expandedReelGroup.Column * expandedReelGroup.Row)
            MainMachine.ChangeSymbols(syms);
    }

    /// <summary>
    /// Lights the letters that the feature info has on record, after clearing the display.
    /// PrepareVaultFeatures, by contrast, begins with all the words dark.
    /// </summary>
    void SetupExpandedJackpotHUD()
    {
        expandedJackpotHUD.Clear();
        expandedJackpotHUD.SetAllJackpotsActive(Jackpot.Grand, CurrentFeatureInfo.GrandJackpotWordsBinary);
        expandedJackpotHUD.SetAllJackpotsActive(Jackpot.Major, CurrentFeatureInfo.MajorJackpotWordsBinary);
        expandedJackpotHUD.SetAllJackpotsActive(Jackpot.Minor, CurrentFeatureInfo.MinorJackpotWordsBinary);
        expandedJackpotHUD.SetAllJackpotsActive(Jackpot.Mini, CurrentFeatureInfo.MiniJackpotWordsBinary);
    }

    void PrepareVaultFeatures()
    {
        // These defaults are set even if no valid vault feature follows, because the check that
        // may return comes after them.
        ShowLineCount(false);
        allWinsX3.SetActive(false);
        SkipAppearOfWilds();
        if (!CurrentFeatureInfo.IsValidVaultFeature())
            return;
        isRedVaultFeatureOn = CurrentFeatureInfo.IsRedVaultFeatureOn;
        isGreenVaultFeatureOn = CurrentFeatureInfo.IsGreenVaultFeatureOn;
        isPurpleVaultFeatureOn = CurrentFeatureInfo.IsPurpleVaultFeatureOn;
        SkipVaults(false);
        if (isRedVaultFeatureOn || isGreenVaultFeatureOn || isPurpleVaultFeatureOn)
        {
            SetBG(ReelMode.Free);
            winSoundPlayer?.SelectJukeBox(WINSOUND_VOULT_FEATURE);
        }
        if (isRedVaultFeatureOn)
        {
            ShowJackpotWords(true);
            foreach (Jackpot jackpot in Jackpots)
                expandedJackpotHUD.SetAllJackpotsActive(jackpot, false);
        }
        if (isPurpleVaultFeatureOn)
            ExpandReels();
    }

    void ClearVaultFeatures()
    {
        ShowLineCount(false);
        SetBG(ReelMode.Regular);
        ResetVaultBonusSymbols();
        winSoundPlayer?.SelectJukeBox(WINSOUND_NORMAL);
        if (isRedVaultFeatureOn)
            ShowJackpotWords(false);
        if (isPurpleVaultFeatureOn)
            ShrinkReels();
        // Has to follow ShrinkReels, which removes the Appear substitute of each id in the pool
        // and could take that of the wilds with it.
        SkipAppearOfWilds();
        SkipVaults(true);
        // The flags are cleared last, as the steps above still read them to know what to undo.
        isRedVaultFeatureOn = isGreenVaultFeatureOn = isPurpleVaultFeatureOn = false;
    }

    void ShowLineCount(bool isExpanded)
    {
        line50.SetActive(!isExpanded);
        line100.SetActive(isExpanded);
    }

    void ShowJackpotWords(bool isOn)
    {
        expandedJackpotHUD.SceneObject.SetActive(isOn);
        jackpotHUD.SceneObject.SetActive(!isOn);
        vaultHUD.SceneObject.SetActive(!isOn);
        // Turning the words on saves the jackpots and replaces the locked ones. Turning them off
        // puts the saved amounts back.
        UpdateJackpotImmediately(isOn);
    }

    void ExpandReels()
    {
        ShowLineCount(true);
        // Sends each look from form 0 to form 1. This comes before SwitchPayline, which draws the
        // reels anew, so that the symbols are flat from the first drawing.
        foreach (string id in symbolPool.GetAllID())
            foreach (SymbolVisualType visual in ExpandedVisuals)
                Symbol.AddSubstituteVisualAtGlobal(id, visual, 0, visual, 1);
        JumpStrips(reelGroup, expandedReelGroup);
        MainMachine.SetOverrideReelGroup(expandedReelGroup, true);
        SwitchPayline(PAYLINE_VIEW_TYPE_PURPLE, expandedReelGroup);
    }

    void ShrinkReels()
    {
        // Takes the steps of ExpandReels in the same order with the opposite effect: looks,
        // positions, override and lines.
        foreach (string id in symbolPool.GetAllID())
            foreach (SymbolVisualType visual in ExpandedVisuals)
                Symbol.RemoveSubstituteVisualAtGlobal(id, visual, 0);
        JumpStrips(expandedReelGroup, reelGroup);
        MainMachine.ClearOverrideReelGroup(true);
        SwitchPayline(PAYLINE_VIEW_TYPE_NORMAL, reelGroup);
    }

    /// <summary>Draws the reels that have taken over, and gives them their lines.</summary>
    void SwitchPayline(int paylineIndex, ReelGroup targetReelGroup)
    {
        reelGroupHelper.ChangeSymbolsWithCurrentReelStripIndex();
        // The group and paylineIndex have to belong together, since lines made for six rows name
        // rows that a group of four lacks.
        paylines.reelGroup = targetReelGroup;
        Info.SetReelColumnAndRow(targetReelGroup.Column, targetReelGroup.Row);
        Info.SwitchPaylines(paylineIndex);
        MainMachine.SetupPaylines(Info);
        PaylineObject1049.Index = paylineIndex;
    }

    /// <summary>
    /// A spin without jackpots changes nothing, and the amounts saved earlier stay valid.
    /// </summary>
    void ResetDefaultValueForDisabledJackpot(SpinData? spinData)
    {
        if (spinData?.progs is { } jackpots)
            ResetDefaultValueForDisabledJackpot(jackpots);
    }

    void ResetDefaultValueForDisabledJackpot(IList<long> jackpots)
    {
        // Saves the amounts before the loop overwrites the locked ones, because
        // UpdateJackpotImmediately restores them from here. The list passed in must still hold the
        // real amounts: a second call on the same list would save the replaced ones in their
        // place.
        tempJackotValues.Clear();
        tempJackotValues.AddRange(jackpots);
        for (int i = 0; i < Math.Min(jackpots.Count, Jackpots.Length); i++)
            if (!expandedJackpotHUD.GetBenefitJackpotHUD().IsOn(i))
                jackpots[i] = Info.CurrentTotalBet * JACKPOT_DEFAULT_MULTIPLE[i];
    }

    /// <summary>
    /// With true, saves the final amounts and replaces the locked ones. With false, brings the
    /// saved amounts back. Either way the current amounts jump to the final ones, and both displays
    /// are set alike, so whichever is visible is right.
    /// </summary>
    void UpdateJackpotImmediately(bool resetDefaultValueForDisabledJackpot)
    {
        if (resetDefaultValueForDisabledJackpot)
            ResetDefaultValueForDisabledJackpot(Info.finalJackpotCoins);
        // As long as nothing has been saved the loop does not run, and the jackpots stay as they
        // are.
        for (int i = 0; i < Math.Min(Info.jackpotCoins.Count, tempJackotValues.Count); i++)
        {
            if (!resetDefaultValueForDisabledJackpot)
                Info.finalJackpotCoins[i] = tempJackotValues[i];
            long coins = Info.jackpotCoins[i] = Info.finalJackpotCoins[i];
            jackpotHUD.SetCoins(i, coins, true);
            expandedJackpotHUD.GetJackpotHUD().SetCoins(i, coins, true);
        }
    }

    void SetReelStopInfoForNudge()
    {
        // The with expression makes a changed copy, so it takes SetStopInfo to store the count.
        // Reels without a nudge keep the stop info they have.
        foreach (int reel in Enumerable.Range(0, Info.ReelColumn).Where(CurrentFeatureInfo.IsNudge))
            Info.SpinResult.SetStopInfo(Info.SpinResult.GetStopInfo(reel, 0) with { nudgeCount = CurrentFeatureInfo.GetNudgeCount(reel) });
    }

    void OnExtendedReelStateStartHandler(int reelIndex, ReelState state, BaseReel reel)
    {
        if (state == ReelState.Slowdown)
            SetSubSymbolsForPurpleFeatureForSlowdown(reel);
        if (state != ReelState.Nudge || !CurrentFeatureInfo.IsNudge(reelIndex))
            return;
        reel.SetVisualAllSymbols(SymbolVisualType.Idle, 0);
        StartRoutine(PlayNudgeEffect(reel));
    }

    IEnumerator PlayNudgeEffect(BaseReel reel)
    {
        Transform effect = nudgeEffectPool.Get();
        // With the parent and local position of the reel, the effect lies on it in whichever group
        // the reel belongs to.
        effect.SetParent(reel.Transform.Parent, false);
        effect.LocalPosition = reel.Transform.LocalPosition;
        nudgeSFX.Play();
        yield return Wait.Seconds(nudgeEffectDuration);
        nudgeEffectPool.Return(effect);
    }

    /// <summary>The strip jumps when the reel slows down. No stack of wilds should be seen cut off at the seam.</summary>
    void SetSubSymbolsForPurpleFeatureForSlowdown(BaseReel reel)
    {
        int last = reel.AllSymbolsLength - 1;
        string[] others = [.. ID_SYMBOL_LOW_AND_MIDDLE_LIST];
        Chance.Shuffle(others);
        // Walks back from the last symbol and replaces the wilds there, each with the next entry
        // of the shuffled list. The walk ends at the first other symbol, so wilds further in are
        // kept.
        for (int i = 0; i <= last && reel.GetSymbol(last - i).id == ID_SYMBOL_WILD; i++)
            reel.ChangeSymbol(last - i, others[i]);
        // Counts the wilds at the start of the stretch just before the stop. Wilds there can be
        // the rest of a stack that the jump has cut. With a STACKED_WILD_COUNT of six, a stop at
        // 20 and a stack on 12 to 17, the stretch is 14 to 19 and the count is 4.
        int wilds = Enumerable.Range(reel.StopIndexOnReelStrip - STACKED_WILD_COUNT, STACKED_WILD_COUNT).TakeWhile(place => reel.reelStrip.GetID(place) == ID_SYMBOL_WILD).Count();
        // Puts the missing part of that stack at the end of the symbols: for a count of 4, the
        // last two become wilds. A count of 6 needs none, and with 0 no stack crosses the seam.
        for (int i = 0; wilds > 0 && i < STACKED_WILD_COUNT - wilds; i++)
            reel.ChangeSymbol(last - i, ID_SYMBOL_WILD);
    }
}

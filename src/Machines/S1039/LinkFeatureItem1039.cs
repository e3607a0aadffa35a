/*
 * Carries one grid through the link, from laying out its symbols to clearing them away. Init must
 * come first, as the rest leans on the machine, feature and UI it stores; then LinkRespinStart
 * fills the cells, SpinStart plans each turn, and the reel state handler sorts what lands. A
 * pumpkin that lands is lifted off its reel and its cell goes into stickiedLinkIndexList, on which
 * the spin order, the last-cell chance and the full check rest. The lists of the current respin
 * are emptied at SpinStart and read in between by the feature steps.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.CustomYield;
using SlotGame.Skeleton;
using SlotGame.Sound;

/// <summary>One grid of the link: its nine cells turn, and the pumpkins that land stay.</summary>
public sealed partial class LinkFeatureItem1039 : Component
{
    public const string DEFAULT_STRIP = "1,2,3,4,5,6,7,8,11,12,13,14,15,16,17,18,19,22,23,24,25,26,27,28,29";
    public const string SKELETON_IDLE = "Idle", SKELETON_HIT = "Hit", ANIM_OFF = "Off";

    /// <summary>The size of a bonanza's grids beside the single one.</summary>
    public const float BonanzaScale = 0.5f;

    const int Cells = Sheet1039.Cells;
    const float LongSpinZoomTime = 0.75f;

    public static readonly int[] SPIN_ORDERS = [0, 1, 2, 3, 4, 5, 6, 7, 8];

    public MachineItem machineItem;
    public ReelGroup linkReelGroup;
    public ReelStripFeed feed;
    public Transform stickyContainer;
    public Transform unlockContainer;
    public SceneObject longSpinEffectPoolContainer;
    public ReelEffectElement? longSpinReelEffect;
    public float longSpinDuration = 3;
    public float longSpinHideDuration = 0.25f;
    public int longSpinChanceThreshold = 1;
    public SoundPlayer sfxLongSpin;
    public float firstStopInterval = 1;
    public float eachStopInterval = 0.45f;

    [Plays(ANIM_OFF)]
    public Animator fullPumpkinMark;

    public SkeletonPlayer fullPumpkinAnimation;
    public SkeletonPlayer? unlockCover;
    public Animator? unlockAnim;
    public Transform unlockDestination;
    public Animator[] multiplierAreas = [];

    /// <summary>
    /// The first lists the cells with a held pumpkin in the order they were lifted, without
    /// duplicates, and lasts until LinkRespinEnd. The second holds the cells handed to the machine
    /// for the next spin.
    /// </summary>
    readonly List<int> stickiedLinkIndexList = [], spinOrderList = [];

    /// <summary>What has landed in this respin.</summary>
    readonly List<int> moreSymbolIndexList = [], unlockSymbolIndexList = [], addedMultiplierSymbolReelIndexList = [];

    /// <summary>
    /// The ghosts lifted since the last ForgetRespin, which take points from the others. Those laid
    /// out at the start are added as well and forgotten at the first SpinStart.
    /// </summary>
    readonly List<LinkSymbol1039> addedSumLinkSymbolList = [];
    /// <summary>
    /// One object serves the steps in turn, so two of them must not run at the same time on a grid.
    /// </summary>
    readonly SimpleWaitForDone featureYield = new();
    LinkFeature1039 linkFeature;
    SlotMachine1039 slotMachine;
    SlotUI1039 slotUI;
    bool fullPumpkinMarked;
    /// <summary>
    /// The last free cell during a long spin, or -1 when there is no such chance; cell 0 is a valid
    /// value.
    /// </summary>
    int fullPumpkinLongspinReelIndex = -1;
    ReelEffectElement? longSpinEffect;
    SceneObjectPool<ReelEffectElement>? longSpinEffectPool;

    /// <summary>
    /// While set, lifted pumpkins go into unlockContainer instead of stickyContainer.
    /// </summary>
    public bool IsLocked { get; set; }

    public bool IsBonanaza { get; set; }

    public ReelGroup ReelGroup => linkReelGroup;

    /// <summary>The grid's place among those of its mode, by which the records count.</summary>
    public int ItemIndex => machineItem.index;

    public Vector3 UnlockDestinationPos => unlockDestination.Position;

    /// <summary>In the order of their cells.</summary>
    public IEnumerable<(int Cell, LinkSymbol1039 Pumpkin)> Pumpkins => from cell in SPIN_ORDERS let pumpkin = PumpkinAt(cell) where pumpkin is not null select (cell, pumpkin);

    /// <summary>
    /// One cell is missing and few respins are left: with a threshold of 1, eight held cells and a
    /// RemainCount of 0 give the chance. Bonanza grids don't take part.
    /// </summary>
    bool IsSingleFullPumpkinChance => !IsBonanaza && stickiedLinkIndexList.Count == Cells - 1 && linkFeature.RemainCount < longSpinChanceThreshold;

    public void Init(LinkFeature1039 linkFeature, SlotMachine1039 slotMachine, SlotUI1039 slotUI)
    {
        this.linkFeature = linkFeature;
        this.slotMachine = slotMachine;
        this.slotUI = slotUI;
        slotMachine.AddSymbolAddedEvent(linkReelGroup);
        linkReelGroup.OnStateStart.Add(e => OnLinkReelStateStartHandler(e.reelIndex, e.state, e.reel));
        fullPumpkinMark.SceneObject.SetActive(false);
        unlockCover?.SceneObject.SetActive(false);
        unlockAnim?.SceneObject.SetActive(false);
        // Without a long spin effect there is no pool, which SpinStart checks before it starts
        // one.
        longSpinEffectPool = longSpinReelEffect?.PoolOfCopies(longSpinEffectPoolContainer, 2);
    }

    public void Lock()
    {
        IsLocked = true;
        unlockCover?.SetAnimationName(SKELETON_IDLE);
        unlockCover?.SceneObject.SetActive(true);
    }

    public void LinkRespinStart(List<string>? linkStartSymbolIds)
    {
        spinOrderList.Clear();
        // Begins with the nine cells again, because SpinStart shortens this list and doesn't
        // refill it.
        spinOrderList.AddRange(SPIN_ORDERS);
        linkReelGroup.SceneObject.SetActive(true);
        StartRoutine(LinkRespinStartRoutine(linkStartSymbolIds));
    }

    public void FeedToReelStrip()
    {
        string[] sent = slotMachine.Info.GetReelsAt(ItemIndex) ?? [];
        // A cell whose strip is absent or empty gets DEFAULT_STRIP, so the feed receives nine
        // strips even when fewer were sent.
        feed.Feed([.. SPIN_ORDERS.Select(cell => sent.ElementAtOrDefault(cell) is { Length: > 0 } strip ? strip : DEFAULT_STRIP)]);
    }

    public void SpinStart()
    {
        // Held cells are cut from the end alone: with 3, 7 and 8 held, 0 to 6 remain, and 3 still
        // turns, with its reel emptied under the pumpkin. The last cell to stop is thus a free
        // one, and a full grid leaves the list empty.
        while (spinOrderList.Count > 0 && stickiedLinkIndexList.Contains(spinOrderList[^1]))
            spinOrderList.RemoveAt(spinOrderList.Count - 1);
        // What landed last time must be gone before the reels stop again, or the steps would
        // repeat it.
        ForgetRespin();
        HideMultiplierAreas();
        bool isChance = IsSingleFullPumpkinChance;
        // Single needs exactly one free cell, which the chance guarantees with eight different
        // cells held.
        fullPumpkinLongspinReelIndex = isChance ? SPIN_ORDERS.Except(stickiedLinkIndexList).Single() : -1;
        foreach (int cell in SPIN_ORDERS)
            linkReelGroup.reelInfoList[cell].stopIntervalDefault = isChance ? GetChanceInterval(cell) : GetStopInterval(cell);
        // Must come before the order is passed on below, as StartLongSpin takes the remaining held
        // cells out of it.
        if (isChance && longSpinEffectPool is not null)
            StartLongSpin(longSpinEffectPool.Get());

        // The machine keeps its lists for all items, asleep or awake.
        slotMachine.SetSpinReelIndexAt(Array.IndexOf(slotMachine.machineItems, machineItem), spinOrderList);
    }

    public void SpinPreStop()
    {
        // The strips were fed at the start, so changed ones have to be in place before the reels
        // look for their stop.
        if (slotMachine.Info.IsReelChanged)
            FeedToReelStrip();
    }

    public void StopSyncLinkSymbols()
    {
        foreach ((_, LinkSymbol1039 pumpkin) in Pumpkins)
            pumpkin.StopSyncYpos();
    }

    public bool UnlockSymbolStopped() => UnlockSymbolCount() > 0;

    public bool SumSymbolStopped() => addedSumLinkSymbolList.Count > 0;

    public bool MultiplierSymbolStopped() => addedMultiplierSymbolReelIndexList.Count > 0;

    public bool MoreSymbolStopped() => GetMoreSymbolCount() > 0;

    /// <summary>Full, and not doubled yet.</summary>
    public bool IsFullPumpkin() => stickiedLinkIndexList.Count == Cells && !fullPumpkinMarked;

    public int UnlockSymbolCount() => unlockSymbolIndexList.Count;

    public int GetMoreSymbolCount() => moreSymbolIndexList.Count;

    /// <summary>
    /// Steps of ten keep the grids apart, as cells reach 8 at most: cell 4 of grid 2 gets 24, and
    /// grid 3 begins at 30.
    /// </summary>
    public int GetAdditionalSortingOrder(int reelIndex) => reelIndex + 10 * ItemIndex;

    public void LinkRespinEnd()
    {
        fullPumpkinAnimation.SceneObject.SetActive(false);
        fullPumpkinMarked = false;
        fullPumpkinMark.SceneObject.SetActive(false);
        ForgetRespin();
        // Switches the group back on after MarkingFullPumpkin disabled it.
        linkReelGroup.Enabled = true;
        // The list tells which reels hold a pumpkin, so they are dropped before it is cleared.
        foreach (int cell in stickiedLinkIndexList)
            LinkSymbol1039.Drop(ReelAt(cell));
        stickiedLinkIndexList.Clear();
        linkReelGroup.SceneObject.SetActive(false);
        unlockCover?.SceneObject.SetActive(false);
    }

    BaseReel ReelAt(int cell) => linkReelGroup.GetReel(cell)!;

    /// <summary>
    /// Asking with true finds a lifted pumpkin as well, although the cell beneath it has become
    /// SYMBOL_NULL.
    /// </summary>
    Symbol SymbolAt(int cell) => ReelAt(cell).GetMainSymbol(0, true);

    LinkSymbol1039? PumpkinAt(int cell) => LinkSymbol1039.Of(SymbolAt(cell));

    long CoinsAt(int cell) => slotMachine.GetLinkCoinValue(cell, ItemIndex);

    void ForgetRespin()
    {
        addedSumLinkSymbolList.Clear();
        moreSymbolIndexList.Clear();
        addedMultiplierSymbolReelIndexList.Clear();
        unlockSymbolIndexList.Clear();
    }

    /// <summary>
    /// With ids the link is entered afresh: grid 0 shows them and the others get random symbols
    /// that aren't links. Without ids the grid is rebuilt from the record. Feeding, showing and
    /// lifting are a frame apart.
    /// </summary>
    IEnumerator LinkRespinStartRoutine(List<string>? ids)
    {
        FeedToReelStrip();
        yield return null;
        int[]? record = slotMachine.Info.GetSymsAt(ItemIndex);
        foreach (int cell in SPIN_ORDERS)
            if (ids is not null)
                ShowAnywhere(ReelAt(cell), ItemIndex == 0 ? ids[cell] : Chance.Pick(SlotMachine1039.SYMBOL_IDS_NOT_LINK));
            else
                ShowAgain(cell, record?.Length > cell ? $"{record[cell]}" : "");
        yield return null;
        // Lifted as part of the set-up, so without landing sounds or bounce.
        foreach (int cell in SPIN_ORDERS)
            StickyLinkSymbol(cell, true);
        // Must precede the doubling below, which works on the points a pumpkin already holds.
        UpdateDirectPayFromServer();
        // A fresh entry stops here even when full; a restored full grid gets its look and mark
        // back without the popup.
        if (ids is not null || !IsFullPumpkin())
            yield break;
        foreach ((_, LinkSymbol1039 pumpkin) in Pumpkins)
            pumpkin.FullPumpkinImmediately();
        MarkingFullPumpkin();
    }

    static void ShowAnywhere(BaseReel reel, string id)
    {
        reel.reelStrip.Jump(Chance.Range(0, reel.reelStrip.Length));
        reel.Initialize();
        // Comes after the jump and Initialize, so that the wanted id replaces whatever the random
        // stop showed.
        reel.ChangeMainSymbol(0, id);
    }

    /// <param name="id">Empty leaves the strip where it is.</param>
    void ShowAgain(int cell, string id)
    {
        // A mystery id is swapped for its result first, so the search on the strip below looks for
        // the symbol to be shown.
        if (id is SlotMachine1039.SYMBOL_M_NORMAL or SlotMachine1039.SYMBOL_M_LINK)
            id = slotMachine.GetMysteryResultID(cell);
        BaseReel reel = ReelAt(cell);
        if (id != "")
            reel.reelStrip.Jump(machineItem.ReelStripHelper.FindStopIndexOnReelStrip(reel.reelStrip, [id]));
        reel.Initialize();
    }

    /// <summary>
    /// Turns coins into line bets by whole division: 5000 coins at a line bet of 50 give 100
    /// points, and a remainder is dropped. A line bet of zero gives zero points instead of a
    /// division by zero.
    /// </summary>
    void UpdateDirectPayFromServer()
    {
        long lineBet = slotMachine.Info.CurrentLineBet;
        foreach ((int cell, LinkSymbol1039 pumpkin) in Pumpkins.Where(held => held.Pumpkin.linkType != LinkSymbol1039.LinkType.Jackpot))
            pumpkin.SetDP(lineBet == 0 ? 0 : CoinsAt(cell) / lineBet);
    }

    /// <summary>
    /// Returns true when a pumpkin was lifted just now, and false for a cell already held or
    /// without one. The first check keeps a cell from being listed twice, on which the full check
    /// depends.
    /// </summary>
    bool StickyLinkSymbol(int cell, bool isInit)
    {
        BaseReel reel = ReelAt(cell);
        if (reel.IsStickyMainSymbol(0) || PumpkinAt(cell) is null)
            return false;
        // Under a lock the pumpkin waits in unlockContainer until UnlockRoutine moves it.
        LinkSymbol1039 pumpkin = slotMachine.SetDirecttPay(LinkSymbol1039.Lift(reel, IsLocked ? unlockContainer : stickyContainer, GetAdditionalSortingOrder(cell)))!;
        // From now on the reel yields empty symbols, so nothing shows under the pumpkin when the
        // cell turns again. The converter is joined by two direct changes for symbols already on
        // the reel, the first and the last.
        reel.SetIDConverter((_, _) => SlotMachine1039.SYMBOL_NULL);
        reel.ChangeSymbol(0, SlotMachine1039.SYMBOL_NULL);
        reel.ChangeSymbol(reel.AllSymbolsLength - 1, SlotMachine1039.SYMBOL_NULL);
        if (isInit)
        {
            pumpkin.Loop();
        }
        else
        {
            pumpkin.Appear();
            // The pumpkin no longer hangs on the reel, so it follows the bounce of the empty
            // symbol left there, scaled down on a bonanza's grids.
            pumpkin.SyncYpos(reel.GetMainSymbol(0).Transform, IsBonanaza ? BonanzaScale : 1);
            LandingSoundOf(pumpkin).Play();
        }

        // Loop and Appear lock the visual; it is released here so later steps can change it.
        pumpkin.symbol.UnlockVisual();
        stickiedLinkIndexList.Add(cell);
        if (pumpkin.linkType == LinkSymbol1039.LinkType.Sum)
            addedSumLinkSymbolList.Add(pumpkin);
        return true;
    }

    /// <summary>
    /// The first arm wins over the link type: in a long spin a landing pumpkin fills the grid,
    /// whatever its kind.
    /// </summary>
    SoundPlayer LandingSoundOf(LinkSymbol1039 pumpkin) => pumpkin.linkType switch
    {
        _ when fullPumpkinLongspinReelIndex >= 0 => linkFeature.sfxAppearFull,
        LinkSymbol1039.LinkType.Sum => linkFeature.sfxAppearSpecial,
        LinkSymbol1039.LinkType.Jackpot => linkFeature.sfxAppearJackpotLink,
        _ => linkFeature.sfxAppearLink,
    };

    /// <summary>
    /// Slowdown ends the long spin effect and gives the stop sound; Bounce is the moment a symbol
    /// counts as landed.
    /// </summary>
    void OnLinkReelStateStartHandler(int cell, ReelState state, BaseReel reel)
    {
        if (state == ReelState.Slowdown)
        {
            // The symbol hasn't landed yet, so success is read from the strip at the index where
            // the reel will stop.
            if (longSpinEffect is not null)
                StartRoutine(HideLongSpin(longSpinEffect, slotMachine.IsLinkSymbolID(reel.reelStrip.GetID(reel.StopIndexOnReelStrip), true)));
            if (!reel.IsStickyMainSymbol(0))
                linkFeature.PlayReelStopSound();
        }
        else if (state == ReelState.Bounce)
        {
            // The order matters: lifting is tried first, and a cell that gave no pumpkin is looked
            // at for a special symbol. Held cells skip both.
            if (!reel.IsStickyMainSymbol(0) && !StickyLinkSymbol(cell, false))
                NoteSpecialSymbol(cell, reel.GetMainSymbol(0));
            // After the lifting, so IsFullPumpkin already counts the cell that has just landed.
            if (cell == fullPumpkinLongspinReelIndex)
                slotMachine.zoomInOut.ZoomOut(IsFullPumpkin());
        }
    }

    float GetStopInterval(int cell) => cell == 0 ? firstStopInterval : eachStopInterval;

    /// <summary>Only the last free cell turns.</summary>
    float GetChanceInterval(int cell) => cell == fullPumpkinLongspinReelIndex ? longSpinDuration : 0;

    /// <summary>
    /// Files the cell under the step that will use it later. An unlock symbol counts while another
    /// grid is still locked; otherwise it lands without sound or effect.
    /// </summary>
    void NoteSpecialSymbol(int cell, Symbol symbol)
    {
        if (symbol.isMultiply || symbol.isBonus)
        {
            symbol.SetVisual(SymbolVisualType.Etc1, 0);
            (symbol.isMultiply ? addedMultiplierSymbolReelIndexList : moreSymbolIndexList).Add(cell);
            linkFeature.sfxAppearSpecial.Play();
        }
        else if (symbol.id == SlotMachine1039.SYMBOL_UNLOCK && linkFeature.HasNextLockedLinkItem())
        {
            symbol.GetComponent<UnlockSymbol1039>()!.Appear();
            unlockSymbolIndexList.Add(cell);
            linkFeature.sfxAppearUnlock.Play();
        }
    }

    void StartLongSpin(ReelEffectElement effect)
    {
        // Unlike the trimming in SpinStart this removes held cells from the middle too, leaving
        // the one free cell to turn.
        spinOrderList.RemoveAll(stickiedLinkIndexList.Contains);
        longSpinEffect = effect;
        effect.Transform.Position = ReelAt(fullPumpkinLongspinReelIndex).Transform.Position;
        slotMachine.zoomInOut.ZoomIn(effect.Transform.Position, LongSpinZoomTime);
        sfxLongSpin.Play();
    }

    IEnumerator HideLongSpin(ReelEffectElement effect, bool success)
    {
        // Forgotten before the wait, so a further slowdown can't hide the same effect again; the
        // parameter keeps hold of it.
        longSpinEffect = null;
        effect.OnHideEffect(effect.SceneObject, longSpinHideDuration, success);
        sfxLongSpin.Stop();
        yield return Wait.Seconds(longSpinHideDuration);
        // Given back after the hide time, so the pool doesn't hand out an effect that is still
        // fading.
        longSpinEffectPool!.Return(effect);
    }
}

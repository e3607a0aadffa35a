/*
 * Runs the respins of the link on its own grid of cells. LinkRespinStart builds the grid and holds
 * the piggies that are there; then each respin goes through SpinStart, SpinPreStop, SpinStop and
 * SpinEnd, until LinkRespinEnd releases the grid. When a cell's reel ends its bounce,
 * OnStateEndHandler holds a new piggy and notes its cell in one of two lists, which SpinEnd
 * empties by sending trails. The number of free cells, together with the remaining respins,
 * decides on music, tension and pauses. OnSlotMachineAwake has to run first, since it creates the
 * grid and the pools.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The link: piggies stay in their cells while the others turn, and the fewer are left, the more restless they get.</summary>
public abstract partial class PiggyLinkFeature : Component
{
    public const string SYMBOL_BLANK = "10000", SYMBOL_GOLD = "12";

    const int NormalMusic = 0, FastMusic = 1, ResultMusic = 2;

    /// <summary>With fewer free cells the music hurries.</summary>
    const int CalmCells = 3;

    /// <summary>How fast the held piggies move.</summary>
    const float Restless = 2, Frantic = 3;

    public PiggyMachine slotMachine;
    public PiggyUI slotUI;

    /// <summary>What stays in its cell.</summary>
    public string[] linkSymbolIds = [];

    /// <summary>What else a cell may show, in its dark look.</summary>
    public string[] linkSubstitutableIds = [];

    public string defaultStripChunk = "";
    public ReelGroup linkReelGroup;
    public ReelStripFeed feed;
    public Transform stickyContainer;
    public float firstStopInterval = 1;
    public float firstStopIntervalAtLast = 2;
    public float jackpotStopInterval = 3;
    public float eachStopInterval = 0.45f;
    public float spinStopDelay = 0.2f;
    public float newPiggyStopDelay = 0.2f;
    public float recoveryDelay = 0.3f;
    public float recoveryDuration = 1.5f;
    public SceneObject longSpinEffectPoolContainer;
    public ReelEffectElement longSpinReelEffect;
    public float longSpinReelEffectDuration = 1;
    /// <summary>
    /// Indexed by the three music constants, the highest of which is 2, hence the minimum of three.
    /// </summary>
    [Authored(Min = 3)] public SoundPlayer[] bgms = [];
    public SoundPlayer sfxPiggyAppeared;
    public SoundPlayer sfxPiggyGoldAppeared;
    public SoundPlayer sfxPiggyJackpotAppeared;
    public SoundPlayer sfxLastSpin;
    public SoundPlayer sfxGrandJackpotAcc;
    public SoundPlayer sfxCountReset;

    /// <summary>Cells whose piggy hasn't sent or got its points yet.</summary>
    readonly List<int> addedNormalPiggyReelIndexList = [], addedGoldPiggyReelIndexList = [];

    List<string>? linkStartSymbolIds;
    SceneObjectPool<ReelEffectElement> longSpinEffectPool;
    ReelEffectElement? longSpinEffect;
    SoundPlayer? currentBGM;
    SoundPlayer? currentExpedtingSFX;
    int bgmIndex;

    /// <summary>The counter has been filled up in this respin.</summary>
    bool updateRemainCount;

    public LinkGrid Grid { get; private set; }
    /// <summary>
    /// Needs exactly one free cell, so code behind this test may take Grid.Free[0] without looking.
    /// </summary>
    public bool IsGrandChance => Grid.Free.Count == 1 && slotUI.HasGrandJackpotChance;
    public bool IsLastSpin => Info.LinkRespinRemainCount == 1;
    /// <summary>
    /// True from the moment a loaded or golden piggy is held until its list is cleared. A piggy
    /// without points that isn't golden is in neither list and doesn't count.
    /// </summary>
    public bool AnyPiggyStopped => addedNormalPiggyReelIndexList.Count + addedGoldPiggyReelIndexList.Count > 0;
    public bool IsFastBGM => bgmIndex == FastMusic;

    SlotMachineInfo Info => slotMachine.Info;

    public bool IsLinkSymbol(string id) => linkSymbolIds.Contains(id);

    public bool IsNormalSymbol(string id) => linkSubstitutableIds.Contains(id);

    public string GetRandomNormalSymbolID() => Chance.Pick(linkSubstitutableIds);

    /// <param name="ids">One for each cell; null leaves the cells as they are.</param>
    public void SetLinkStartSymbolsIds(List<string>? ids) => linkStartSymbolIds = ids;

    public void OverrideReelGroup() => Grid.TakeOver();

    public void ReelFeed() => Grid.Feed(feed, defaultStripChunk);

    public void InitializeReels()
    {
        // Substitutes are global, so they are wiped before they are set anew, and LinkRespinEnd
        // has to remove them again or the symbols would keep their dark look outside the link.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        foreach (string id in linkSubstitutableIds)
        {
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Idle, 0, SymbolVisualType.Idle, 1);
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Stop, 0, SymbolVisualType.Idle, 1);
        }
        Grid.Initialize();
    }

    /// <summary>
    /// The order matters: piggies are held before UpdateSpinOrderList drops their cells, and that
    /// comes before SetSpinOrder, which turns what is left. RestoreValues needs the lists that the
    /// holding fills, and the music needs the final number of free cells.
    /// </summary>
    public void LinkRespinStart()
    {
        Grid.Reset();
        slotUI.LinkStart();
        OverrideReelGroup();
        ReelFeed();
        InitializeReels();
        ChangeStartSymbolIds();
        StickyStartLinkSymbols();
        UpdateSpinOrderList();
        SetSpinOrder();
        // At a fresh start the lists stay filled, and ReadyToFirstSpin sends the trails for the
        // payments. On a return the points are booked here without trails.
        if (!Info.IsLinkRespinStart)
            RestoreValues();
        PlaySpinBGM();
    }

    public IEnumerator ReadyToFirstSpin()
    {
        yield return AddDirectPayToNextWins();
        yield return Wait.Seconds(recoveryDelay);
        RefillCounter();
        yield return Wait.Seconds(recoveryDuration);
    }

    public IEnumerator SpinStart()
    {
        // Comes before the tension, because IsFastBGM reads the index set here. That index
        // outlives StopBGM, which only clears the player.
        PlaySpinBGM();
        slotUI.LinkSpinStart();
        // Opens the way for one refill of the counter in this respin.
        updateRemainCount = false;
        SetSpinOrder();
        if (IsGrandChance)
        {
            ShowLongSpinEffect();
            StopBGM();
        }
        // The grand chance goes first, since the last free cell may well turn in the last respin,
        // too.
        currentExpedtingSFX = IsGrandChance ? sfxGrandJackpotAcc : IsLastSpin ? sfxLastSpin : null;
        currentExpedtingSFX?.Play();
        // Two free cells, for example, mean fast music and so speed 2; a single one with the grand
        // jackpot open means 3; four free cells with respins to spare leave it at 1.
        PiggyTenseUP(IsGrandChance ? Frantic : IsLastSpin || IsFastBGM ? Restless : 1);
        yield break;
    }

    public void SpinPreStop()
    {
        // New strips have to be in the cells before they are told where to stop.
        if (Info.IsReelChanged)
            ReelFeed();
    }

    public void SpinStop() => Grid.StopFreeCells();

    public IEnumerator SpinEnd()
    {
        currentExpedtingSFX?.Stop();
        PiggyTenseDown();
        if (longSpinEffect is not null)
            StartRoutine(HideLongSpinEffect(longSpinEffect));
        yield return Wait.Seconds(spinStopDelay);
        if (AnyPiggyStopped)
        {
            yield return Wait.Seconds(newPiggyStopDelay);
            yield return AddDirectPayToNextWins();
            // Follows the payments, so that the golden piggy takes them along.
            yield return CollectToGoldPiggy();
        }
        // Cells held in this respin leave the spin order here, in time for the next SpinStart and
        // its test for the grand chance.
        UpdateSpinOrderList();
    }

    public void TransitionOutStart()
    {
        StopBGM();
        ForEachLinkSymbol(symbol => symbol.SetVisual(SymbolVisualType.Etc4, 0));
    }

    public void LinkRespinEnd()
    {
        Grid.Release();
        slotUI.LinkEnd();
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        StopBGM();
    }

    protected void OnSlotMachineAwake()
    {
        Grid = new LinkGrid(slotMachine, linkReelGroup, PiggyRules.Columns);
        linkEffectPool = linkEffectReference.PoolOfCopies(linkEffectPoolContainer, 5);
        linkEffectGoldPool = linkEffectGoldReference.PoolOfCopies(linkEffectPoolContainer, 5);
        longSpinEffectPool = longSpinReelEffect.PoolOfCopies(longSpinEffectPoolContainer, 2);
        // Symbols get their value as they are added to a reel, so they carry it while they are
        // still turning.
        foreach (ReelGroup.ReelInfo info in linkReelGroup.reelInfoList)
            info.reel.OnSymbolAdded.Add(e => slotMachine.SetValueToLinkSymbolFromID(e.symbol));
        linkReelGroup.OnStateEnd.Add(e => OnStateEndHandler(e.reelIndex, e.state));
    }

    void ForEachLinkSymbol(Action<Symbol> action)
    {
        foreach (Symbol symbol in Grid.Order.Select(Grid.SymbolAt).Where(symbol => symbol.isLink))
            action(symbol);
    }

    void ChangeStartSymbolIds()
    {
        // An id in neither list has no place in the link and gives way to a random normal one;
        // piggies and listed normal symbols stay as they were on the reels.
        if (linkStartSymbolIds is { } ids)
            Grid.Show(cell => IsLinkSymbol(ids[cell]) || IsNormalSymbol(ids[cell]) ? ids[cell] : GetRandomNormalSymbolID());
    }

    void StickyStartLinkSymbols()
    {
        for (int cell = 0; cell < linkReelGroup.Column; cell++)
            SetStickyLinkSymbol(cell, true);
    }

    void SetStickyLinkSymbol(int cell, bool atInit)
    {
        // A cell that is held already must not be held or listed a second time.
        if (Grid.Held.Contains(cell) || !IsLinkSymbol(Grid.SymbolAt(cell).id))
            return;
        Symbol piggy = Grid.Hold(cell, stickyContainer, SYMBOL_BLANK);
        // The value decides: above zero the piggy rests loaded and will pay into the counter. At
        // zero it rests as landed, and it is listed only if it is golden, to be filled from the
        // counter later.
        if (slotMachine.SetValueToLinkSymbolFromID(piggy) > 0)
        {
            piggy.PlayThenRest(SymbolVisualType.Etc1, 1, PiggySymbol.Loaded);
            addedNormalPiggyReelIndexList.Add(cell);
        }
        else
        {
            piggy.PlayThenRest(SymbolVisualType.Etc1, 0, PiggySymbol.Landed);
            if (piggy.id == SYMBOL_GOLD)
                addedGoldPiggyReelIndexList.Add(cell);
        }
        // Piggies held at the start neither refill the counter nor use up the flag. After that the
        // first one of a respin refills it: three landing together cause one refill and one sound.
        if (atInit || updateRemainCount)
            return;
        RefillCounter();
        updateRemainCount = true;
    }

    void RefillCounter()
    {
        sfxCountReset.Play();
        slotUI.RecoveryReaminCount();
    }

    /// <summary>For a player who comes back: all that the trails had done is there at once.</summary>
    void RestoreValues()
    {
        // Payments are booked before the golden piggies are looked at, because these may fall back
        // on the counter.
        foreach (Symbol piggy in addedNormalPiggyReelIndexList.Select(Grid.SymbolAt))
        {
            piggy.PlayThenRest(SymbolVisualType.Etc1, 0, PiggySymbol.Landed);
            slotUI.AddNextWis(PointsOf(piggy));
        }
        foreach (int cell in addedGoldPiggyReelIndexList)
        {
            // The counter may have grown since the golden piggy took it, so what the server holds for the cell goes first.
            long taken = PiggyRules.Values.In(Info.extras, cell) * PiggyRules.PointsInBet / Info.CurrentTotalBet;
            // The stored amount is turned from money into points: if PointsInBet were 100, 5000 at
            // a total bet of 1000 would give 500. With nothing stored, the golden piggy takes the
            // counter as it stands.
            PiggySymbol.Of(Grid.SymbolAt(cell)).SetDP(taken > 0 ? taken : slotUI.GetNexgtWins());
        }
        addedNormalPiggyReelIndexList.Clear();
        addedGoldPiggyReelIndexList.Clear();
        slotUI.SetLinkSpinImmediately(Info.LinkRespinRemainCount);
    }

    /// <summary>
    /// An id without piggy info is worth 0, so adding it leaves the counter alone.
    /// </summary>
    long PointsOf(Symbol piggy) => slotMachine.FindPiggySymbolInfo(piggy.id)?.dp ?? 0;

    void UpdateSpinOrderList() => Grid.DropHeldCells();

    float GetNormalReelStopInterval(int column) => column == 0 ? firstStopInterval : eachStopInterval;

    void SetSpinOrder()
    {
        Grid.SpinFreeCells();
        // Ordinary intervals come first and the special first pause after them. By default that
        // pause is 3 seconds for the grand chance, which wins over the 2 seconds of the last
        // respin.
        Grid.JoinColumns(GetNormalReelStopInterval);
        if (IsGrandChance)
            Grid.SetFirstPause(jackpotStopInterval);
        else if (IsLastSpin)
            Grid.SetFirstPause(firstStopIntervalAtLast);
    }

    void OnStateEndHandler(int cell, ReelState state)
    {
        if (state != ReelState.Bounce)
            return;
        // The sound waits for the lowest free cell of the column, when the cells above it can be
        // judged as well. Cells are numbered row by row, so with five columns cell 12 lies in
        // column 2.
        if (IsBottomReel(cell))
            DetectPiggySymbolsInVerticalColumns(cell % PiggyRules.Columns);
        SetStickyLinkSymbol(cell, false);
        ChangeSubSymbolsToBlank(cell);
    }

    bool IsBottomReel(int cell) => Grid.IsLowestFree(cell);

    void ChangeSubSymbolsToBlank(int cell) => Grid.BlankNeighbours(cell, SYMBOL_BLANK);

    /// <summary>One sound for a column: that of the best piggy that has landed in it.</summary>
    void DetectPiggySymbolsInVerticalColumns(int column)
    {
        // Cells that were held in earlier respins aren't free any more, so their piggies don't
        // sound again.
        Symbol[] piggies = [.. Grid.Columns[column].Where(Grid.Free.Contains).Select(Grid.SymbolAt).Where(symbol => IsLinkSymbol(symbol.id))];
        foreach (Symbol piggy in piggies)
            slotMachine.SetValueToLinkSymbolFromID(piggy);
        // The rarest wins: a jackpot piggy and a golden one in the same column give the jackpot
        // sound alone.
        if (piggies.Any(piggy => slotMachine.IsJackpotLinkSymbol(piggy.id)))
            sfxPiggyJackpotAppeared.Play();
        else if (piggies.Any(piggy => piggy.id == SYMBOL_GOLD))
            sfxPiggyGoldAppeared.Play();
        else if (piggies.Length > 0)
            sfxPiggyAppeared.Play();
    }

    void ShowLongSpinEffect()
    {
        longSpinEffect = longSpinEffectPool.Get();
        longSpinEffect.Transform.Position = Grid.ReelAt(Grid.Free[0]).Transform.Position;
        longSpinEffect.OnShowEffect(longSpinEffect.SceneObject, 0, Grid.Free[0]);
    }

    IEnumerator HideLongSpinEffect(ReelEffectElement effect)
    {
        // The field is emptied before the wait, so the next SpinStart can show another effect
        // while this one fades; the pool starts with two copies for that.
        longSpinEffect = null;
        effect.OnHideEffect(effect.SceneObject, longSpinReelEffectDuration, AnyPiggyStopped);
        yield return Wait.Seconds(longSpinReelEffectDuration);
        longSpinEffectPool.Return(effect);
    }

    void PiggyTenseUP(float speed) => ForEachLinkSymbol(symbol => PiggySymbol.Of(symbol).SpeedUp(speed));

    void PiggyTenseDown() => ForEachLinkSymbol(symbol => PiggySymbol.Of(symbol).SpeedDown());

    /// <summary>
    /// Three free cells still get the normal music, two get the fast one.
    /// </summary>
    void PlaySpinBGM() => PlayBGM(Grid.Free.Count < CalmCells ? FastMusic : NormalMusic);

    void PlayResultBGM() => PlayBGM(ResultMusic);

    void PlayBGM(int index)
    {
        bgmIndex = index;
        // The same music plays on without a break. After StopBGM there is no current player, so
        // the same index starts it afresh.
        if (currentBGM == bgms[index])
            return;
        StopBGM();
        currentBGM = bgms[index];
        currentBGM.Play();
    }

    void StopBGM()
    {
        currentBGM?.Stop();
        currentBGM = null;
    }
}

/*
 * Drives a spin of the piggy machine from the arrival of its record to the choice of the state
 * that follows. SpinStartState clears what the last spin left, and StopSpin takes the record and
 * derives the wins, counts and jackpot values from it. SpinStopState may then hold the stop back
 * for a signal, and SpinEndState waits for the piggies to land before it moves to collect, jackpot
 * or the base ending. During a link respin the same states hand their part to linkFeature.
 * FindFault checks a record's feature values, and OnSlotMachineAwake connects the reel handlers
 * that all this relies on.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using System.Globalization;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>
/// A line machine with piggies that carry points or jackpots. A collect symbol pays those in view, six of them start a link, and the bet
/// decides which jackpots are open.
/// </summary>
public abstract partial class PiggyMachine : SlotMachine
{
    public const string STATE_BASE_COLLECT = "BaseCollectState", STATE_BASE_JACKPOT = "BaseJackpotState";
    public const string SYMBOL_B1 = "4", SYMBOL_B2 = "5", SYMBOL_B3 = "6", SYMBOL_BELL = "7", SYMBOL_SEVEN = "8", SYMBOL_WILD = "41";

    const int Columns = PiggyRules.Columns, Rows = PiggyRules.Rows, LastReel = Columns - 1;

    public PiggyUI slotUI;
    public PiggySymbolInfo[] piggySymbolInfos = [];
    public float longSpinAfterDelay = 0.3f;
    public SoundPlayer bgmBase;

    /// <summary>Every main symbol of the machine's own reels, reel by reel from the bottom.</summary>
    IEnumerable<Symbol> MainSymbols => reelGroup.reelInfoList.SelectMany(info => MainSymbolsOf(info.reel));

    /// <summary>
    /// Compares the ids in order and takes the first match. Null means that the symbol is no piggy,
    /// which is the whole test of IsLinkSymbol.
    /// </summary>
    public PiggySymbolInfo? FindPiggySymbolInfo(string id)
    {
        foreach (PiggySymbolInfo info in piggySymbolInfos)
            if (info.id == id)
                return info;
        return null;
    }

    public bool IsLinkSymbol(string id) => FindPiggySymbolInfo(id) is not null;

    public bool IsJackpotLinkSymbol(string id) => FindPiggySymbolInfo(id) is { IsJackpot: true };

    /// <summary>Writes its points on a piggy that has some, and answers them.</summary>
    public long SetValueToLinkSymbolFromID(Symbol symbol)
    {
        // A symbol that is no link, has an unknown id or carries a jackpot answers 0, and its text
        // is left as it was.
        if (!symbol.isLink || FindPiggySymbolInfo(symbol.id) is not { IsJackpot: false } info)
            return 0;
        PiggySymbol.Of(symbol).SetDP(info.dp);
        return info.dp;
    }

    public void ForEachLinkSymbol(Action<Symbol> action)
    {
        foreach (Symbol symbol in MainSymbols.Where(symbol => symbol.isLink))
            action(symbol);
    }

    /// <summary>Asks for the lowest bet that opens a jackpot.</summary>
    public void OnJackpotButtonClicked(int nextGrade)
    {
        // The request is dropped while the reels are busy or a link runs, so the bet is not
        // changed in the middle of either.
        if (!reelGroup.IsBusy && !Info.IsLinkRespin)
            DispatchTotalBetRequest(Info.GetTotalBet(Info.GetBenefitMinIndex(nextGrade)));
    }

    public override void StopSpin(SpinData spinData)
    {
        long taken = Info.SpinResult.UpdatedCount;
        base.StopSpin(spinData);
        // An unchanged count means that the base did not take the record. Going on would read the
        // old result again and add its piggies to the link count once more.
        if (Info.SpinResult.UpdatedCount == taken)
            return;
        int[] grid = Info.GetSymsAt(0)!;
        if (CurrentReelMode == ReelMode.Regular)
        {
            CheckCollectPay();
            CheckJackpot();
            CheckSuperStackChance(grid);
            CheckLinkCount(grid);
        }
        UpdateJackpotCoins(grid);
    }

    /// <summary>A good signal keeps its own timing.</summary>
    public override void ForceStop()
    {
        StopReelEffectRoutines();
        // The flag stays set until the next SpinStartState, so a stop asked for after the signal
        // has ended takes this branch too.
        if (wasGoodSignalOpened)
            DisaptchForceStop();
        else
            base.ForceStop();
    }

    /// <summary>
    /// The extras are looked at if the base finds nothing wrong, and the ! counts on the base to
    /// report a missing record.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FindExtrasFault(spinData!);

    protected override IEnumerator EnterState()
    {
        dimLinkPanel.Hide(0);
        paylinesHelper.OnPaylineDrawAllEvent.Add(OnPaylineDrawAllEvent);
        paylinesHelper.OnPaylineDrawEvent.Add(OnPaylineDrawEvent);
        if (Info.IsLinkRespinStart)
        {
            yield return null;
            NextState(SlotMachineState.LINK_RESPIN_START);
            // Leaves out base.EnterState, because the link start has already been chosen as the
            // next state.
            yield break;
        }
        if (Info.IsLinkRespin)
        {
            LinkRespinStart();
            yield return Wait.Seconds(ResumeDelay);
        }
        else
        {
            IdleAllLinkSymbols();
        }
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // PlayGoodSignal stops the music and does not resume it, so it comes back here. Music that
        // is still playing is not started over.
        if (CurrentReelMode != ReelMode.LinkRespin && !bgmBase.IsInPlay())
            bgmBase.Play();
        PlayAutoFramePiggy();
        return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        // These flags, counts and wins are added to or set during the spin and read up to its end,
        // so they have to be cleared before anything of the new spin arrives.
        wasGoodSignalOpened = wasGoodSignalOpenedForce = isSuperStackLongSpinning = false;
        linkSymbolCountInSyms = appearedPiggyCount = appearedPiggyReelCount = 0;
        collectWinInfo = directJackpotWinInfo = heardCollect = null;
        Array.Clear(linkSymbolCounts);
        Array.Clear(collectablePosBuffer);
        if (CurrentReelMode == ReelMode.LinkRespin)
            yield return linkFeature.SpinStart();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinPreStopState()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
            linkFeature.SpinPreStop();
        return base.SpinPreStopState();
    }

    protected override IEnumerator SpinStopState()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
            linkFeature.SpinStop();
        else if (CurrentReelMode == ReelMode.Regular && HasGoodSignal())
            yield return PlayGoodSignal();
        else if (CurrentReelMode == ReelMode.Regular && CanFakeGoodSignal())
            yield return PlayFakeGoodSignal();
        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        // Read before the two stop calls below, since they end the very effects that the flags
        // stand for.
        bool wasTeased = isLongSpinning || wasGoodSignalOpened || isSuperStackLongSpinning;
        StopReelEffectRoutines();
        StopLongSpin();
        if (wasTeased)
            yield return WaitForSeconds(longSpinAfterDelay);
        if (appearedPiggyCount > 0)
            yield return WaitAppearAnimation();
        OnPiggiesLanded();
        if (CurrentReelMode == ReelMode.LinkRespin)
            yield return linkFeature.SpinEnd();
        // Collect goes before a direct jackpot when a spin has both, and the base ending is left
        // for a spin with neither.
        if (HasCollectPay)
            NextState(STATE_BASE_COLLECT);
        else if (HasJackpot)
            NextState(STATE_BASE_JACKPOT);
        else
            yield return base.SpinEndState();
    }

    /// <summary>The reels are at rest, and the piggies on them too.</summary>
    protected virtual void OnPiggiesLanded()
    {
    }

    /// <summary>
    /// Has to run once before the first spin, since the handlers are added and not replaced.
    /// Setting lastFrameAppearedTime to now keeps a fake signal from coming right after loading.
    /// </summary>
    protected void OnSlotMachineAwake()
    {
        collectEffectPool = collectEffectReference.PoolOfCopies(collectEffectPoolContainer, 2);
        lastFrameAppearedTime = Clock.Now;
        reelEffect.onReelEffecAppear.Add(e => ReelEffectAppear(e.presetIndex));
        reelEffect.SetExternalJudgeEffectSuccess(JudgeEffectSuccess);
        reelEffectLinkPreset = reelEffect.GetPreset(LinkPreset);
        reelGroup.OnStateStart.Add(e => OnStateStartHandler(e.reelIndex, e.state, e.reel));
        reelGroup.OnStateEnd.Add(e => OnStateEndHandler(e.reelIndex, e.state, e.reel));
        holdButton.clicked.Add(OnHoldButton);
        holdButton.SceneObject.SetActive(false);
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.OnSymbolAdded.Add(e => SetValueToLinkSymbolFromID(e.symbol));
    }

    static bool GetChance(float probability) => Chance.Value <= probability;

    /// <summary>
    /// The culture is fixed so that a number from the grid matches the ids kept as text: 41 becomes
    /// "41", the same as SYMBOL_WILD.
    /// </summary>
    static string IdOf(int symbol) => symbol.ToString(CultureInfo.InvariantCulture);

    static IEnumerable<Symbol> MainSymbolsOf(BaseReel reel) => Enumerable.Range(0, Rows).Select(row => reel.GetMainSymbol(row));

    string? FindExtrasFault(SpinData record)
    {
        // A link that ends has a count above 0 and no respin left. Such a record, or one that pays
        // a feature, must bring cell values; any other passes without them.
        bool endsLink = record is { link_respin_cnt: > 0, link_respin: 0 };
        if (!endsLink && !(record.pays ?? []).Any(pay => pay.feature > 0))
            return null;
        if (record.extras is not { Length: >= PiggyRules.ExtrasLength } || record.syms is not { Length: Columns * Rows })
            return "a feature without the values of its cells";
        long[] values = PiggyRules.Values.AllIn(record.extras);
        // A value of 0 passes on any cell, 50 needs a piggy's id at the same index of syms, and -1
        // is refused everywhere.
        return values.Index().Any(cell => cell.Item < 0 || cell.Item > 0 && !IsLinkSymbol(IdOf(record.syms[cell.Index]))) ? "a value that no piggy can carry" : null;
    }

    void IdleAllLinkSymbols() => ForEachLinkSymbol(symbol =>
    {
        if (symbol.currentVisual.visualType is not (SymbolVisualType.Etc1 or SymbolVisualType.Etc2 or SymbolVisualType.Etc4))
            symbol.SetVisual(SymbolVisualType.Etc2, PiggySymbol.Landed);
    });

    /// <summary>The record's jackpots have begun anew already; those that piggies have won go on showing their win.</summary>
    void UpdateJackpotCoins(int[] grid)
    {
        slotUI.ResetJackpotCoins(Info.jackpotCoins);
        // Equal counts mean that no piggy in view holds a jackpot: with 6 piggies and 6 plain ones
        // there is nothing to show, with 6 and 5 the loop runs.
        if (Info.SpinResult.WinCoinsFeature == 0 || PiggyRules.PiggyCount.In(Info.extras) == PiggyRules.PlainPiggyCount.In(Info.extras))
            return;
        for (int cell = 0; cell < grid.Length; cell++)
            if (FindPiggySymbolInfo(IdOf(grid[cell])) is { IsJackpot: true, jackpotGrade: var grade })
                slotUI.SetWinJackpotCoins(grade, Math.Max(Info.GetExtraValue(cell), slotUI.GetWinjackpotCoins(grade)));
        slotUI.UpdateJackpotHUD(true);
    }
}

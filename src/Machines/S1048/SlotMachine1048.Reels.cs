/*
 * Stages the main reels of a regular spin. Before the stop, ShowSignal may announce a good result;
 * as the reels land, OnReelStateEnd sends a coin to the pot for each wild and puts symbols into
 * their loops; afterwards EndRegularSpin moves the pot on and merges winning wilds into tall ones.
 * These phases share the link preset's duration, the count of coins in flight and the list of
 * wilds drawn through another, so what one phase sets a later one has to undo.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What the main reels do around their stop: the signal, sparks for the pot, idle loops and tall wilds.</summary>
partial class SlotMachine1048
{
    public const SymbolVisualType appearVisual = SymbolVisualType.Etc1, hitWaitVisual = SymbolVisualType.Etc2, idleLoopVisual = SymbolVisualType.Etc7;
    public const string IdleAnimation = "idle";

    const int LinkPreset = 0, PreparedPotCoins = 5;

    /// <summary>
    /// An ID that is missing here gets no looping idle, because OnReelStateEnd and
    /// SetIdleLoopSymbols both pick their symbols by this set.
    /// </summary>
    static readonly HashSet<string> idleLoopSymbols = ["13", "14", .. LinkFeature1048.linkSyms];

    public string wildSymbolID = "12";
    public string wildLongSymbolID = "15";
    public float signalPercentage = 0.2f;
    public float signalDuration = 1.8f;
    public float bwSignalDelayTime = 0.6f;
    public float wildChangeTime = 0.5f;
    public float reelEffectWaitTime = 0.5f;
    public float potCoinMoveTime = 0.5f;
    public float potCoinHitTime = 0.2f;
    public Ease potCoinMoveEase = Ease.InQuad;

    [Plays(TRIGGER_ON, TRIGGER_OFF)]
    public Animator signal;

    public Animator potCoinReference;
    public SceneObject bigWinSignal;
    public Transform potCoinRoot;
    public Transform potCoinMoveTarget;
    public ReelEffect reelEffect;
    public SoundPlayer wildTrailSound;
    public SoundPlayer wildTrailPotSound;
    public SoundPlayer wildChangeSound;
    public SoundPlayer signalSound;
    public SoundPlayer signalVoiceSound;
    public SoundPlayer bigwinSignalSound;

    /// <summary>The wilds that show through a tall one.</summary>
    readonly List<Symbol> wildDelegateSymbols = [];

    SceneObjectPool<Animator> potCoinOP;
    /// <summary>
    /// Goes up when OnPotCoin starts and down once the coin is back in its pool, so at zero every
    /// hit on the pot has been played.
    /// </summary>
    int potCoinsInFlight;
    /// <summary>
    /// The link preset's own duration, kept because ShowSignal overwrites it with 0.
    /// </summary>
    float reelEffectDuration;

    bool IsBigResult => IsBigWin(Info.SpinResult.WinCoinsTotal);

    /// <summary>
    /// Rolls anew at each call, so ask once per spin. With signalPercentage at 0.2, a roll of 0.15
    /// shows the signal if a link, a pick or a big win is coming, and a roll of 0.3 shows nothing
    /// whatever the result.
    /// </summary>
    bool IsAppearSignal() => Chance.Value <= signalPercentage && (Info.IsLinkRespinStart || StartsPick || IsBigResult);

    IEnumerator ShowSignal()
    {
        // Lasts for this one spin: EndRegularSpin puts the duration back.
        reelEffect.GetPreset(LinkPreset).duration = 0;
        signal.SetTrigger(TRIGGER_ON);
        signalSound.Play();
        signalVoiceSound.Play();
        yield return Wait.Seconds(signalDuration);
        signal.SetTrigger(TRIGGER_OFF);
        // Comes after the wait, so that a press made while the signal ran is dropped as well.
        IgnoreForceStop();
    }

    /// <summary>A press during the signal doesn't hurry the reels.</summary>
    void IgnoreForceStop()
    {
        machineGroup.ForEachGroup(group => group.ignoreInterval = false);
        IsForceStop = false;
        if (!MachineUI.Exists())
            return;
        MachineUI.enableForceStop = false;
        MachineUI.UpdateButtons();
    }

    IEnumerator EndRegularSpin()
    {
        reelEffect.GetPreset(LinkPreset).duration = reelEffectDuration;
        SetLinkSymbolIdle();
        if (PotLevel != topBubble.currentLevel && StartsPick)
        {
            // Each coin sets a hit trigger on the pot's animator when it arrives, which would cut
            // into the pick-up if that went first. The pot's currentLevel stays as it is here,
            // unlike in the branch below.
            yield return Wait.While(() => potCoinsInFlight > 0);
            topBubble.OnBubblePickUp();
        }
        else if (PotLevel != topBubble.currentLevel)
        {
            topBubble.OnBubbleLvUp(PotLevel);
        }

        if (IsBigResult)
        {
            bigWinSignal.SetActive(true);
            bigwinSignalSound.Play();
        }

        yield return ChangeWildSymbol();
        if (IsBigResult)
            yield return Wait.Seconds(bwSignalDelayTime);
    }

    /// <summary>
    /// Only columns hit by a line win, one with feature 0, get their wilds merged. An empty
    /// wildDelegateSymbols then means that nothing was merged and there is nothing to wait for,
    /// which holds because SpinStartState has emptied the list.
    /// </summary>
    IEnumerator ChangeWildSymbol()
    {
        foreach ((int column, ReelGroup.ReelInfo info) in reelGroup.reelInfoList.Index())
            if (Info.SpinResult.Wins.Any(win => win.feature == 0 && win.hitSymbolPositions[column].Count > 0))
                MergeWilds(info.reel);
        if (wildDelegateSymbols.Count == 0)
            yield break;
        wildChangeSound.Play();
        yield return Wait.Seconds(wildChangeTime);
    }

    void MergeWilds(BaseReel reel)
    {
        int[] run = [.. Enumerable.Range(0, reel.mainSymbolsLength).Where(row => reel.GetMainSymbol(row).id == wildSymbolID)];
        // Goes on only with two or more wilds and no gap between them. Rows 0, 1 and 2 give 2 - 0
        // < 3 and pass; rows 0 and 2 give 2 - 0 >= 2 and stay single.
        if (run.Length < 2 || run[^1] - run[0] >= run.Length)
            return;
        // Tall looks are numbered by height from two up: a run of 2 takes look 0, a run of 3 takes
        // look 1.
        int look = run.Length - 2;
        // The last row of the run carries the tall picture. The rows before it keep their wild ID
        // and only draw through it.
        Symbol tall = reel.ChangeMainSymbol(run[^1], wildLongSymbolID);
        tall.SetVisual(SymbolVisualType.Etc2, look);
        // Other code asks for these types with look 0, so each is led to the look that fits the
        // height. Hit alone also changes its type, to Etc1.
        foreach (SymbolVisualType type in (SymbolVisualType[])[SymbolVisualType.Idle, SymbolVisualType.Hit, SymbolVisualType.Spin, SymbolVisualType.Disable])
            tall.AddSubstituteVisual(type, 0, type == SymbolVisualType.Hit ? SymbolVisualType.Etc1 : type, look);
        foreach (Symbol wild in run[..^1].Select(row => reel.GetMainSymbol(row)))
        {
            wild.SetVisualDelegate(tall);
            wildDelegateSymbols.Add(wild);
        }
    }

    void ClearWildDelegates()
    {
        wildDelegateSymbols.ForEach(wild => wild.ClearVisualDelegate());
        wildDelegateSymbols.Clear();
    }

    /// <summary>A tall wild can't be remembered or taken into a single cell.</summary>
    void SplitTallWilds()
    {
        ClearWildDelegates();
        // MergeWilds changed the ID of one cell per run, so turning that cell back is enough to
        // restore the column.
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.id == wildLongSymbolID))
            cell.Reel.ChangeMainSymbol(cell.Row, wildSymbolID);
    }

    static void OnReelStateStart(ReelState state)
    {
        // Drops the loops from OnReelStateEnd and the tall looks from MergeWilds in one go, before
        // the next stop adds its own.
        if (state == ReelState.Spin)
            Symbol.RemoveAllSubstituteVisualsAtGlobal();
    }

    void OnReelStateEnd(int reelIndex, ReelState state, BaseReel reel)
    {
        IEnumerable<Symbol> shown = Enumerable.Range(0, reel.mainSymbolsLength).Select(row => reel.GetMainSymbol(row));
        if (state == ReelState.Slowdown)
        {
            foreach (Symbol wild in shown.Where(symbol => symbol.id == wildSymbolID))
                StartRoutine(OnPotCoin(wild.Transform.Position));
            reelEffect.GetTriggeredSymbols(reelIndex).ForEach(OnSymbolAppeared);
        }
        else if (state == ReelState.Stop && CurrentReelMode == ReelMode.Regular)
        {
            foreach (Symbol symbol in shown.Where(symbol => idleLoopSymbols.Contains(symbol.id)))
            {
                // From here on a request for Idle leads to the loop, so a later SetLinkSymbolIdle
                // keeps the symbol looping.
                symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, idleLoopVisual, 0);

                // What has just appeared goes over into its loop by itself.
                if (symbol.currentVisual.visualType is not (hitWaitVisual or appearVisual))
                    symbol.SetVisual(SymbolVisualType.Idle, 0);
            }
        }
    }

    void OnSymbolAppeared(ReelEffect.TriggeredInfo triggeredInfo)
    {
        Symbol symbol = reelGroup.GetReel(triggeredInfo.symbolInfo.column)!.GetMainSymbol(triggeredInfo.symbolInfo.row);
        symbol.SetVisual(appearVisual, 0);
        // Queued behind the appear animation rather than replacing it. A symbol without a skeleton
        // just keeps the visual.
        symbol.GetVisualElement()?.skeletonAnimation?.AddAnimation(0, IdleAnimation, true);
    }

    void OnReelEffectAppear(int presetIndex, int reelIndex)
    {
        if (presetIndex == LinkPreset)
            StartRoutine(SetSymbolHitWait(reelIndex));
    }

    IEnumerator SetSymbolHitWait(int reelIndex)
    {
        yield return Wait.Seconds(reelEffectWaitTime);
        // The stop can be over by the time the wait ends, and a late change would then undo the
        // idle look that EndRegularSpin gives the link symbols.
        if (CurrentState != SlotMachineState.SPIN_STOP)
            yield break;
        // Takes the columns before the given reel: for reelIndex 3 these are 0 to 2.
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Column < reelIndex && cell.Landed.isLink))
            cell.Landed.SetVisual(hitWaitVisual, 0);
    }

    void SetIdleLoopSymbols(SymbolVisualType look)
    {
        foreach (Symbol symbol in reelGroup.ListShown().Where(symbol => idleLoopSymbols.Contains(symbol.id)))
            symbol.SetVisual(look, 0);
    }

    void SetLinkSymbolIdle()
    {
        foreach (Symbol symbol in reelGroup.ListShown().Where(symbol => symbol.isLink))
            symbol.SetVisual(SymbolVisualType.Idle, 0);
    }

    IEnumerator OnPotCoin(Vector3 position)
    {
        potCoinsInFlight++;
        Animator coin = potCoinOP.Get();
        coin.Transform.Position = position;
        coin.Transform.LocalScale = Vector3.One;
        coin.Transform.TweenMove(potCoinMoveTarget.Position, potCoinMoveTime).SetEase(potCoinMoveEase);
        wildTrailSound.Play();
        // As long as the tween, so the pot is hit just as the coin arrives.
        yield return Wait.Seconds(potCoinMoveTime);
        topBubble.OnBubbleHit();
        wildTrailPotSound.Play();
        yield return Wait.Seconds(potCoinHitTime);
        potCoinOP.Return(coin);
        potCoinsInFlight--;
    }
}

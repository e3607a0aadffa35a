/*
 * Deals with symbols that land, the signal before a result, the anticipation on the reels and the
 * trail from wilds to the gauge. OnReelStateEnd starts a landing for each link symbol on a slowing
 * reel, and the states wait on IsAppearEnd until those are over. IsSignalOn holds back the stop of
 * the reels in the same way. The trail is different: wildTrail runs beside the states, and
 * OnWheelFeature waits for it. InitWildMovalbeEffect and InitializeAnticipation have to run before
 * the first spin.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>What happens on the machine's own reels around a result.</summary>
partial class SlotMachine1052
{
    public const SymbolVisualType appearVisual = SymbolVisualType.Etc5, loopVisual = SymbolVisualType.Etc1;

    public ReelEffect reelEffect;
    public SceneObject shakeObject, commonPoolRoot;
    public Transform wildMovableEffectRoot;
    public MovableEffect wildMovableEffectRef;
    public SoundPlayer reelEffectSound, reelEffectShakeSound, reelEffectHitSound, wildTrailMoveSound, wildTrailEndSound, scatterHitSound;
    public float defaultReelEffectDuration = 1.9f, shortReelEffetcDuration = 0.5f, appearTime = 0.433f;

    Anticipation1052 anticipation;
    SceneObjectPool<MovableEffect> wildMovableEffectPool;
    RoutineGroup wildTrail;
    /// <summary>
    /// A count and not a flag, since several symbols can land at once: with three under way it
    /// reaches 0 only after the third.
    /// </summary>
    int appearingCount;

    public bool IsSignalOn { get; private set; }

    public bool IsAppearEnd => appearingCount == 0;

    /// <summary>A symbol from 1 to 10, for cells whose own is not to be seen.</summary>
    public static string DrawOrdinaryID() => $"{Chance.Range(1, Sheet1052.Wild + 1)}";

    /// <summary>Runs the landing of a link symbol; the next spin and every feature wait for it.</summary>
    public void StartAppear(IEnumerator landing)
    {
        // Raised before the routine starts, so that a state that asks at once already sees the
        // landing.
        appearingCount++;
        StartRoutine(Count());

        IEnumerator Count()
        {
            yield return StartRoutine(landing);
            appearingCount--;
        }
    }

    protected override void HitScatterSymbols()
    {
        machineGroup.ForEachGroupHelper(helper => helper.HitScatterSymbols());
        scatterHitSound.Play();
    }

    protected override IEnumerator WaitForSpinSignalEffect()
    {
        // Without an effect this ends at once and IsSignalOn stays false, so SpinPreStopState goes
        // straight on.
        if (SignalEffect.Exists() && !Info.IsLinkRespinEnd)
            yield return SignalEffect.Play(SignalEffect.SignalPosition.Spin, FeatureState is FeatureKind.SuperLink or FeatureKind.SuperFree ? "super" : "normal");
    }

    /// <summary>
    /// Adds handlers and takes none away, so a second call would add those of the signals twice;
    /// EnterState makes the call.
    /// </summary>
    void InitializeAnticipation()
    {
        anticipation = new Anticipation1052(this, reelEffect, reelEffectSound, reelEffectHitSound);
        anticipation.Ended += reelEffectShakeSound.Stop;
        anticipation.Appeared += (presetIndex, begins) =>
        {
            // Only the first preset shakes the machine; the sound doesn't depend on the preset.
            if (presetIndex == 0)
                shakeObject.Restart();
            if (begins)
                reelEffectShakeSound.Play();
        };
        foreach (var signal in SignalEffect.OrNull()?.spinList ?? [])
        {
            signal.OnSignalStart.Add(OnSignalStart);
            signal.OnSignalEnd.Add(OnSignalEnd);
        }
    }

    void OnSignalStart()
    {
        IsSignalOn = true;
        // SpinPreStopState sets the durations before it starts the signal, so clearing them here
        // wins. In a link it sets none, so there is nothing to clear.
        if (FeatureState == FeatureKind.SuperFree)
            superFreeFeature.OnSignalStart();
        else if (!IsInLink)
            anticipation.ClearDurations();
    }

    void OnSignalEnd() => IsSignalOn = false;

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        for (int row = 0; row < reelGroup.Row; row++)
            if (change.reel.GetMainSymbol(row) is { isLink: true } symbol)
                StartAppear(SetVisualAppear(change.reel, symbol, change.reelIndex, row));
    }

    IEnumerator SetVisualAppear(BaseReel reel, Symbol symbol, int reelIndex, int mainSymbolIndex)
    {
        symbol.SetVisual(appearVisual, 0);
        stickyManager.OnUpdateAppearSymbol(symbol);
        yield return WaitForSeconds(appearTime);
        yield return stickyManager.OnSticky(reel, reelIndex, mainSymbolIndex, false);
    }

    void SetInitializeSymbol()
    {
        if (FeatureState is not (FeatureKind.Normal or FeatureKind.Free))
            return;
        foreach (Symbol symbol in ReelCell.AllOf(reelGroup).Select(cell => cell.Landed).Where(symbol => symbol.isLink || symbol.isScatter))
            symbol.SetVisual(symbol.isLink ? loopVisual : SymbolVisualType.Etc2, 0);
    }

    void InitializeRegularReels()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.Initialize();
        // Removes the substitutes of every symbol, so the loop that adds new ones has to come
        // after it.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        foreach (Symbol symbol in ReelCell.AllOf(reelGroup).Select(cell => cell.Shown))
            if (linkSymbolManager.GetLinkSymbolInfo(symbol.id) is { IsWheelType: false })
                symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, loopVisual, 0);
        // Set last, so that link symbols other than the wheel type show loopVisual in place of
        // Idle.
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    void UpdateMainReelStrips() => feed.FeedAnew(Info.GetReels());

    void StopRepeatWinningLinkAndSetVisual() => StopRepeatWinningLines(true);

    void InitWildMovalbeEffect()
    {
        const int Prepared = 10;
        wildTrail = RoutineGroup.Create(this);
        wildMovableEffectPool = wildMovableEffectRef.PoolOfCopies(commonPoolRoot, Prepared);
    }

    bool IsAppearWildBonus() => ReelCell.LooseWildsOf(reelGroup).Any();

    void OnWildTrail()
    {
        if (!extraInfo.IsBonusPointIncreased && !IsAppearWildBonus())
            return;
        int goal = extraInfo.SuperFreeBonusPoint;
        // The gauge moves after the trails. Once super free spins are due it goes to the goal,
        // whatever the current points: with a goal of 100 and 0 points it is sent to 100.
        wildTrail.Clear().Add(TrailWildBonuses()).Add(superBonusHUD.WaitForSetGauge(extraInfo.IsSuperFreeFeature ? goal : extraInfo.CurrentBonusPoint, goal)).Sequence();
    }

    IEnumerator TrailWildBonuses()
    {
        // Starts true so that a result without loose wilds doesn't wait.
        bool isDone = true;
        foreach (Symbol wild in ReelCell.LooseWildsOf(reelGroup).Select(cell => cell.Landed))
        {
            MovableEffect effect = wildMovableEffectPool.Get();
            effect.Transform.SetParent(wildMovableEffectRoot, false);
            wild.SetVisual(SymbolVisualType.Etc1, 0);
            wildTrailMoveSound.Play();
            isDone = false;
            effect.Play(0, wild.Transform.Position, superBonusHUD.GetBonusIconPosition(), false, () => wildMovableEffectPool.Return(effect), state =>
            {
                if (state != MovableEffect.State.EndEffect)
                    return;
                // One flag serves all trails, which start in the same frame; the first to reach
                // EndEffect ends the wait.
                isDone = true;
                wildTrailEndSound.Play();
            });
        }
        while (!isDone)
            yield return null;
    }
}

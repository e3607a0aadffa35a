/*
 * Reacts to the reels as they slow and stop, with sounds, dimming, zoom and symbol looks that
 * build up hope for scatters or for a row of coins. The reel handlers pass delayed steps through
 * WhileSpinning, which drops them once the reels are no longer busy. Preset 0 stands for scatters
 * and preset n for the nth row from the top, while main rows count from the bottom, so MainRowOf
 * translates. ShowSignal is a separate routine that takes the UI away; OnReelStateStart brings it
 * back at the next stop.
 */
namespace SlotGame.Machine.S1031;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What raises hopes while the reels stop. The first preset is the scatters'; then there is one for each row, from the top.</summary>
partial class SlotMachine1031
{
    public const string EffectWin = "win", EffectFail = "fail";

    const int ScatterPreset = 0, WildsForSignal = 2;
    const float ScatterVisualDelay = 0.5f, SignalDelay = 1;

    public Transform[] frameRoots = [];
    public float zoomInValue = 1.04f, zoomOutValue = 1, zoomTime = 0.6f, movePosY = -0.04f, startDelayTime = 0.1f;
    public Ease zoomInEase = Ease.InOutSine, zoomOutEase = Ease.OutCubic;
    public ReelEffect reelEffect;
    public float dimdBGOnDelayTime = 0.1f, reelEffectWinStartDelayTime = 0.1f, twinkleDelayTime = 0.45f;
    public SceneObject signalObject;
    public SoundPlayer signalSound, scatterAccSound, linkAccSound, coinAppearSound1, coinAppearSound3;

    readonly WeightedRandom<bool> randomValues = new((false, 40), (true, 60));
    /// <summary>
    /// Coins seen so far in each main row, added up from reel to reel. It must be empty as a spin
    /// begins, or coins of the last one would count again.
    /// </summary>
    readonly Dictionary<int, int> coinCountByIndex = [];
    bool isAppearTrigger;

    /// <summary>
    /// With three rows, preset 1 is main row 2, the top one, and preset 3 is main row 0.
    /// </summary>
    int MainRowOf(int preset) => reelGroup.Row - preset;

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Stop && signalObject.ActiveInHierarchy)
            SetActiveUI(true, GameUIType.All, true);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        int most = 0;
        // Only rows that gain a coin on this reel raise most. The third coin of a row plays
        // coinAppearSound3, a first or second plays coinAppearSound1, and a reel without coins is
        // silent, whatever the earlier reels brought.
        for (int row = 0; row < reelGroup.Row; row++)
            if (change.reel.GetMainSymbol(row).id == coinSymbolID)
                most = Math.Max(most, coinCountByIndex[row] = coinCountByIndex.GetValueOrDefault(row) + 1);
        if (most > 0)
            (most >= Sheet1031.CoinsInRow ? coinAppearSound3 : coinAppearSound1).Play();
    }

    void OnReelEffectAppear((int presetIndex, int reelIndex, BaseReel reel) effect)
    {
        // Dims for both kinds of preset; the twinkle and the zoom below are for coin rows only.
        WhileSpinning(dimdBGOnDelayTime, () => dimdBGAnimator.SetBool(SCATTER_TRIGGER_BG_DIMD, true));
        if (effect.presetIndex == ScatterPreset)
        {
            WhileSpinning(ScatterVisualDelay, () => ScatterVisualChange(effect.reelIndex));
            scatterAccSound.Play();
            return;
        }
        linkAccSound.Play();
        isAppearTrigger = true;
        WhileSpinning(twinkleDelayTime, () => OnTwincleEffect(MainRowOf(effect.presetIndex), effect.reelIndex));
        WhileSpinning(startDelayTime, () => frameRoots.Zoom(zoomInValue, movePosY, zoomTime, zoomInEase));
    }

    /// <summary>Not after reels that were stopped early, or a dim or a zoom would stay.</summary>
    void WhileSpinning(float delay, Action action)
    {
        StartRoutine(Later());

        IEnumerator Later()
        {
            // The reels are checked after the wait, not before, since they may have stopped
            // meanwhile.
            yield return Wait.Seconds(delay);
            if (reelGroup.IsBusy)
                action();
        }
    }

    void ScatterVisualChange(int reelIndex)
    {
        // Only reels before the one that is awaited, and none at all if the intervals are skipped.
        foreach (ReelCell cell in CellsWith(scatterSymbolID).Where(cell => cell.Column < reelIndex && !reelGroup.ignoreInterval))
            cell.Landed.SetVisual(SymbolVisualType.Etc1, 0);
    }

    void OnTwincleEffect(int row, int reelIndex)
    {
        foreach (ReelCell cell in CellsWith(coinSymbolID).Where(cell => cell.Row == row && cell.Column <= reelIndex && !cell.Reel.IsSpinning))
            cell.Landed.SetVisual(SymbolVisualType.Etc3, 1);
    }

    /// <summary>The reel is only slowing down, so it is the result that tells what it brings.</summary>
    void OnReelEffectDisapperDetail((int presetIndex, int reelIndex, SceneObject effect) end)
    {
        if (end.effect.GetComponent<Animator>() is not { } animator)
            return;
        List<string> column = SlotMachineUtils.ConvertSymsToList(Info.GetSyms()!, reelGroup.Column, reelGroup.Row)[end.reelIndex];
        // A scatter counts anywhere on the reel, a coin only in the row of its preset; this list
        // runs from the top, so preset 1 reads index 0. Failing shows at once, while a win waits
        // and is dropped if the reels have stopped.
        if (end.presetIndex == ScatterPreset ? column.Contains(scatterSymbolID) : column[end.presetIndex - 1] == coinSymbolID)
            WhileSpinning(reelEffectWinStartDelayTime, () => animator.SetTrigger(EffectWin));
        else
            animator.SetTrigger(EffectFail);
    }

    void OnZoomOutStart() => frameRoots.Zoom(zoomOutValue, 0, zoomTime, zoomOutEase);

    /// <summary>
    /// &amp;&amp; binds before ||: the link is enough by itself, while otherwise it takes a win
    /// together with at least two wilds.
    /// </summary>
    bool IsAppearFeatureAccInFreeSpin() =>
        IsLinkFeatureState() || Info.SpinResult.WinGrade != WinGrade.None && Info.GetSyms()!.Count(id => $"{id}" == wildSymbolID) >= WildsForSignal;

    IEnumerator ShowSignal()
    {
        // The longer steps come in order: the interval type is set and spinning is blocked at
        // once, and only after SignalDelay does the UI go and the signal appear. OnReelStateStart
        // relies on the signal being active to restore the UI.
        reelGroup.intervalType = ReelGroup.IntervalType.Extra2;
        DispatchUseSpinUI(false);
        yield return Wait.Seconds(SignalDelay);
        SetActiveUI(false, GameUIType.All, true);
        signalObject.SetActive(true);
        signalSound.Play();
    }
}

/*
 * Follows the scatters through a spin by way of two reel handlers and the spin's states. When a
 * reel's slowdown ends, its scatter is counted and welcomed if enough can still come; when the
 * reel has stopped, two or more scatters start the shaking and trembling, which the last reel
 * ends. In free spins SpinEndState notes where the scatters landed, and HitScatterSymbols later
 * puts them back there.
 */
namespace SlotGame.Machine.S1075;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Scatters are heard as they land, tremble while more may come, and come out from under an expanded reel.</summary>
partial class SlotMachine1075
{
    const string SYMBOL_SCATTER_ID = "10";
    const int NeededScatters = 3;

    /// <summary>On while two or more scatters wait for the last reel.</summary>
    public SceneObject shakeTrigger;
    public SceneObject scatterDimmedPanel;
    public SoundPlayer sfxLongSpin;
    public SoundPlayer sfxAppearBonusSymbol;
    public SoundPlayer sfxScatterHit;

    /// <summary>
    /// Played by count: the first scatter takes element 0, the second element 1, and so on.
    /// </summary>
    [Authored(Min = Sheet1075.Reels)]
    public SoundPlayer[] sfxAppearScatterArray = [];

    /// <summary>By reel, the row of its first scatter before anything has expanded.</summary>
    readonly Dictionary<int, int> scatterInfo = [];
    int scatterCount;
    bool isAppearedBonusSymbol;
    bool isShakeRoot;

    /// <summary>
    /// Several reels may report the effect in one spin, but the sound starts only if it isn't
    /// playing. The last reel's stop ends it.
    /// </summary>
    public void OnReelEffectAppear((int presetIndex, int reelIndex, BaseReel reel) effect)
    {
        if (!sfxLongSpin.IsInPlay())
            sfxLongSpin.Play();
    }

    protected override IEnumerator SpinEndState()
    {
        yield return base.SpinEndState();
        if (!IsInFreeSpins)
            yield break;
        // Has to happen before the expansion changes the symbols, as a filled reel no longer shows
        // its scatter.
        scatterInfo.Clear();
        foreach (ReelCell cell in ListScatters(reelGroup.Column - 1))
            scatterInfo.TryAdd(cell.Column, cell.Row);
    }

    protected override IEnumerator ScatterState()
    {
        // While the base state runs, a scatter's hit visual 0 is replaced by hit visual 1. The
        // substitution is global, so it has to be removed again afterwards.
        Symbol.AddSubstituteVisualAtGlobal(SYMBOL_SCATTER_ID, SymbolVisualType.Hit, 0, SymbolVisualType.Hit, 1);
        sfxScatterHit.Play();
        scatterDimmedPanel.SetActive(true);
        yield return base.ScatterState();
        scatterDimmedPanel.SetActive(false);
        Symbol.RemoveSubstituteVisualAtGlobal(SYMBOL_SCATTER_ID, SymbolVisualType.Hit, 0);
        machineGroup.ForEachGroupHelper(helper => helper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true));
    }

    protected override void HitScatterSymbols()
    {
        if (!IsInFreeSpins)
        {
            base.HitScatterSymbols();
            return;
        }
        // A reel may have been filled with the chosen symbol, so the scatter is set into its noted
        // row again before it is shown as hit.
        foreach ((int reel, int row) in scatterInfo)
            reelGroup.GetReel(reel)!.ChangeMainSymbol(row, SYMBOL_SCATTER_ID).SetVisual(SymbolVisualType.Hit, 0);
    }

    void OnStateSlowdownEndHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        // The first reel begins a new count; nothing else resets it.
        if (change.reelIndex == 0)
            scatterCount = 0;
        isAppearedBonusSymbol = false;
        for (int row = 0; row < change.reel.mainSymbolsLength; row++)
        {
            Symbol symbol = change.reel.GetMainSymbol(row);
            if (symbol.isScatter)
            {
                WelcomeScatter(symbol, change.reelIndex);
                // One scatter is enough for a reel, so the count grows by one at most.
                break;
            }
            isAppearedBonusSymbol |= symbol.id == expandPay.GetBonusSymbolID();
        }
        if (isAppearedBonusSymbol && IsInFreeSpins)
            sfxAppearBonusSymbol.Play();
    }

    void WelcomeScatter(Symbol scatter, int reelIndex)
    {
        // The scatter is counted even when it isn't welcomed, since later reels go by the count.
        if (!IsPotentialHit(reelIndex, ++scatterCount, NeededScatters))
            return;

        // Reels that are stopped together can land before the first has reset the count.
        sfxAppearScatterArray[Math.Min(scatterCount, sfxAppearScatterArray.Length) - 1].Play();
        scatter.SetVisual(SymbolVisualType.Etc4, 0);
    }

    /// <summary>A reel that is done after the last one must not start what that has ended.</summary>
    void OnStateStopEndHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Stop)
            return;
        int last = reelGroup.Column - 1;
        if (change.reelIndex == last)
        {
            if (sfxLongSpin.IsInPlay())
                sfxLongSpin.Stop();
            // Goes over all reels and sets every scatter to idle, whether it trembled or not.
            ResetLockLoop();
            ShakeOffLockLoop();
        }
        else if (IsLockLoop(change.reelIndex) && reelGroup.GetReel(last)!.IsBusy)
        {
            // Reached again for each further reel that stops in time, so that its scatter joins
            // in; the shaking itself starts once.
            ShakeOnLockLoop();
            PlayLockLoop(change.reelIndex);
        }
    }

    /// <summary>
    /// Asks whether the reels to come can still bring what is missing. A first scatter on reel 2
    /// leaves 2 reels for 2 scatters and is welcomed; on reel 3 it leaves 1 for 2 and is not.
    /// </summary>
    bool IsPotentialHit(int reelIndex, int symbolCount, int conditionCount) => reelGroup.Column - 1 - reelIndex >= conditionCount - symbolCount;

    /// <summary>
    /// True from two scatters on, counted over the reels up to this one: with books on reels 0 and
    /// 2, reel 2 is the first to give true.
    /// </summary>
    bool IsLockLoop(int currentReelIndex) => ListScatters(currentReelIndex).Count() >= NeededScatters - 1;

    void PlayLockLoop(int currentReelIndex)
    {
        foreach (ReelCell cell in ListScatters(currentReelIndex))
            cell.Landed.GetComponent<ScatterSymbol1075>()?.StartLockLoop();
    }

    void ResetLockLoop()
    {
        foreach (ReelCell cell in ListScatters(reelGroup.Column - 1))
            cell.Landed.GetComponent<ScatterSymbol1075>()?.StopLockLoop();
    }

    void ShakeOnLockLoop()
    {
        if (!isShakeRoot)
            shakeTrigger.SetActive(isShakeRoot = true);
    }

    void ShakeOffLockLoop()
    {
        if (isShakeRoot)
            shakeTrigger.SetActive(isShakeRoot = false);
    }

    /// <summary>
    /// The column limit keeps out reels further right, which may still be turning.
    /// </summary>
    IEnumerable<ReelCell> ListScatters(int lastReel) => ReelCell.AllOf(reelGroup).Where(cell => cell.Column <= lastReel && cell.Landed.isScatter);
}

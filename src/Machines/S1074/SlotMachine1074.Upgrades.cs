/*
 * Gives wins with enough of a listed symbol a longer showing and a second Hit look. SpinEndState
 * calls UpdateWinInfoForUpgrade, which collects these wins for the spin, and the overrides read
 * that list later. A line shown alone gets its time and look through the arguments of the base
 * method. When all lines are shown together, WithUpgrades puts a substitute look on the symbols
 * concerned, runs the base method and takes the substitutes back.
 */
namespace SlotGame.Machine.S1074;

using System.Collections;
using Pelmora.Engine;

/// <summary>Long lines of the best symbols are shown for longer, in a greater look.</summary>
partial class SlotMachine1074
{
    [AuthoredRecord]
    public sealed class SymbolHitInfo
    {
        public string id = "";
        /// <summary>
        /// With 4, a line of three keeps the usual look, and lines of four or five are upgraded.
        /// </summary>
        public int startCountForAnimUpgrade = 4;
    }

    const int HIT_SYMBOL_VISUALINDEX_UPGRADE = 1;

    public float hitAnimationUpgradeTime = 2;
    public SymbolHitInfo[] hitAnimationUpgradeSymbols = [];

    /// <summary>Each with its place among all wins.</summary>
    readonly Dictionary<SpinResult.WinInfo, int> upgradeWinInfoList = [];
    /// <summary>
    /// The symbols that wear a substitute now; it is the only record of what has to be taken back.
    /// </summary>
    readonly HashSet<Symbol> tempAllWinninSymbolList = [];

    protected override IEnumerator HitSymbolInRepeatWinningLinesForSingle(
        int enabledMachineIndex, SpinResult.WinInfo winInfo, PaylineIgnoreType paylineIgnoreType, bool isSkip, float delay, int hitVisualIndex)
    {
        CalcSingleWinningLineDelayAndVisualIndex(winInfo, ref delay, ref hitVisualIndex);
        return base.HitSymbolInRepeatWinningLinesForSingle(enabledMachineIndex, winInfo, paylineIgnoreType, isSkip, delay, hitVisualIndex);
    }

    protected override IEnumerator HitSymbolInRepeatWinningLinesForAll(
        int enabledMachineIndex, SpinResult spinResult, PaylineIgnoreType paylineIgnoreType, float delay, int hitVisualIndex) =>
        WithUpgrades(delay, seconds => base.HitSymbolInRepeatWinningLinesForAll(enabledMachineIndex, spinResult, paylineIgnoreType, seconds, hitVisualIndex));

    protected override IEnumerator HitSymbosAllBeforeRepeatWinningLines(SpinResult spinResult, float delay, int hitVisualIndex) =>
        WithUpgrades(delay, seconds => base.HitSymbosAllBeforeRepeatWinningLines(spinResult, seconds, hitVisualIndex));

    IEnumerator WithUpgrades(float delay, Func<float, IEnumerator> show)
    {
        // One upgraded win is enough to give the whole showing the longer time.
        yield return show(SetAllWinningLinesUpgradeSymbols() ? hitAnimationUpgradeTime : delay);
        ResetAllWinningLinesUpgradeSymbols();
    }

    void UpdateWinInfoForUpgrade(SpinResult spinResult)
    {
        upgradeWinInfoList.Clear();
        // The first entry whose id is among the win's symbols decides. If there is none, the
        // comparison is with null, which is false, so the win isn't upgraded.
        foreach ((int index, SpinResult.WinInfo win) in spinResult.Wins.Index())
            if (win.paylineHitLength >= Array.Find(hitAnimationUpgradeSymbols, symbol => win.hitSymbolIdList.ContainsKey(symbol.id))?.startCountForAnimUpgrade)
                upgradeWinInfoList.TryAdd(win, index);
    }

    void CalcSingleWinningLineDelayAndVisualIndex(SpinResult.WinInfo winInfo, ref float delay, ref int hitVisualIndex)
    {
        if (!upgradeWinInfoList.ContainsKey(winInfo))
            return;
        delay = hitAnimationUpgradeTime;
        hitVisualIndex = HIT_SYMBOL_VISUALINDEX_UPGRADE;
    }

    /// <summary>Whether there are any.</summary>
    bool SetAllWinningLinesUpgradeSymbols()
    {
        // Takes back what is left if an earlier showing was stopped before its own reset.
        ResetAllWinningLinesUpgradeSymbols();
        // Collected as a set, so a symbol where two lines cross gets one substitute and not two.
        foreach (SpinResult.WinInfo win in upgradeWinInfoList.Keys)
            tempAllWinninSymbolList.UnionWith(win.hitSymbolPositions.SelectMany((rows, reel) => rows.Select(row => reelGroup.GetReel(reel)!.GetMainSymbol(row))));
        foreach (Symbol symbol in tempAllWinninSymbolList)
            symbol.AddSubstituteVisual(SymbolVisualType.Hit, 0, SymbolVisualType.Hit, HIT_SYMBOL_VISUALINDEX_UPGRADE);
        return tempAllWinninSymbolList.Count > 0;
    }

    void ResetAllWinningLinesUpgradeSymbols()
    {
        // Has to come before the list is cleared, or the symbols would keep the greater look.
        foreach (Symbol symbol in tempAllWinninSymbolList)
            symbol.RemoveSubstituteVisual(SymbolVisualType.Hit, 0);
        tempAllWinninSymbolList.Clear();
    }
}

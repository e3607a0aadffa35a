/*
 * Expands the wilds of a winning free spin over their reels and takes them back later.
 * WildExpanded records the landed wilds, animates them and lets the other symbols of the reel show
 * the wild's visual. It then starts RemoveWildSymbolVisual, which waits for the next spin and
 * calls RemoveWildExpend. Both lists hold what must be undone, so whatever is changed on a symbol
 * here has to be recorded in them.
 */
namespace SlotGame.Machine.S1031;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The wilds of a winning free spin fill their reels. Their looks have an index for each row that they can stand in.</summary>
partial class SlotMachine1031
{
    public string wildSymbolID = "10";
    public float wildExpendStartDelayTime = 0.2f, wildExpendAccTime = 0.6f, wildEndTime = 0.15f;
    public SoundPlayer wildNudgeSound, wildNudgeWinSound;

    readonly List<WildExpandInfo> wildExpandList = [];
    readonly List<Symbol> wildDelegateSymbols = [];

    sealed record WildExpandInfo(int reelIndex, int mainSymbolIndex, Symbol symbol);

    IEnumerator WildExpanded()
    {
        // Clears what an earlier expansion left, so that the lists describe this spin alone.
        RemoveWildExpend();
        wildExpandList.AddRange(CellsWith(wildSymbolID).Select(cell => new WildExpandInfo(cell.Column, cell.Row, cell.Landed)));
        if (wildExpandList.Count == 0)
            yield break;
        yield return Wait.Seconds(wildExpendStartDelayTime);
        wildExpandList.ForEach(wild => wild.symbol.SetVisual(SymbolVisualType.Etc1, wild.mainSymbolIndex));
        wildNudgeSound.Play();
        yield return Wait.Seconds(wildExpendAccTime);
        foreach ((int reel, int row, Symbol wild) in wildExpandList)
        {
            // Index 0 is redirected to the look for the wild's own row: a wild in row 2 that is
            // asked for Hit 0 shows Etc3 2.
            wild.AddSubstituteVisual(SymbolVisualType.Hit, 0, SymbolVisualType.Etc3, row);
            foreach (SymbolVisualType resting in (SymbolVisualType[])[SymbolVisualType.Idle, SymbolVisualType.Spin, SymbolVisualType.Disable])
                wild.AddSubstituteVisual(resting, 0, SymbolVisualType.Etc2, row);
            foreach (ReelCell covered in ReelCell.AllOf(reelGroup).Where(cell => cell.Column == reel && cell.Landed.id != wildSymbolID))
            {
                covered.Landed.SetVisualDelegate(wild);
                wildDelegateSymbols.Add(covered.Landed);
            }
        }
        // Started without waiting for it, so the spin can end and show its win while the wilds
        // stay expanded.
        StartRoutine(RemoveWildSymbolVisual());
    }

    IEnumerator RemoveWildSymbolVisual()
    {
        yield return Wait.Until(() => CurrentState == SlotMachineState.SPIN_START || reelGroup.ignoreInterval);
        // When a new spin is the cause, the wilds stay for wildEndTime more; with ignoreInterval
        // they go at once.
        if (CurrentState == SlotMachineState.SPIN_START)
            yield return Wait.Seconds(wildEndTime);
        RemoveWildExpend();
    }

    void RemoveWildExpend()
    {
        foreach (WildExpandInfo wild in wildExpandList)
        {
            wild.symbol.RemoveAllSubstituteVisuals();
            wild.symbol.SetVisual(SymbolVisualType.Idle, 0);
        }
        wildDelegateSymbols.ForEach(symbol => symbol.ClearVisualDelegate());
        wildExpandList.Clear();
        wildDelegateSymbols.Clear();
    }
}

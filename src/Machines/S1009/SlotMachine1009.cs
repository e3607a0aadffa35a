/*
 * Runs the client side of a spin in which dolphins leap or wait. The result's extras decide which:
 * a single mask means dolphins that stay, while more entries mean a mask of starting cells
 * followed by a path for each dolphin. StopSpin notes where dolphins land, SpinStartState holds
 * the waiting ones, and SpinEndState lets them leap before the base class goes on. Between spins,
 * stickyPosBefore remembers which cells are held, and it has to be cleared whenever the sticky
 * symbols go.
 */
namespace SlotGame.Machine.S1009;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Dolphins leap over the reels and leave wilds. In free spins they stick until they do.</summary>
public sealed partial class SlotMachine1009 : SlotMachine
{
    public const int LastPlainSymbol = 9;
    /// <summary>
    /// Positions in the order in which Looks1009 adds its presets, after the one for scatters.
    /// </summary>
    public const int RegularPreset = 1, FreePreset = 2;

    const float HIT_DURATION = 2, AfterLeapsTime = 0.5f;
    /// <summary>
    /// The ids Sheet1009.Wild and Sheet1009.Dolphin as text, as symbols carry them.
    /// </summary>
    const string SYMBOL_ID_WILD = "10", SYMBOL_ID_DOLPHIN = "11";

    public SoundPlayer dolphinSound;
    public SymbolPool symbolPool;
    public ReelEffect reelEffect;

    /// <summary>
    /// Both are masks with one bit for each cell, at row * columns + reel. With five reels, row 2
    /// of reel 1 is bit 11.
    /// </summary>
    int stickyPosBefore;
    int dolphinPos;

    public override void StopSpin(SpinData spinData)
    {
        // Comes before the base call because FindPathFault and HitDolphins read the mask in the
        // base game. A missing result counts as no dolphins.
        WriteDolphinPos(spinData?.syms ?? []);
        base.StopSpin(spinData!);
    }

    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FindPathFault(spinData!.extras ?? []);

    protected override IEnumerator IdleState()
    {
        yield return base.IdleState();
        reelEffect.Enable(Info.IsFreespin ? FreePreset : RegularPreset);
        reelEffect.Disable(Info.IsFreespin ? RegularPreset : FreePreset);
    }

    protected override IEnumerator SpinStartState()
    {
        if (Info.IsFreespin && Info.extras is [> 0 and var dolphins])
        {
            // Takes just the dolphins that are new since the last hold: with bit 0 held and bits 0
            // and 7 set, this leaves bit 7, which is row 1 of reel 2.
            foreach (ReelCell cell in CellsOf((int)dolphins & ~stickyPosBefore).Select(CellAt).Where(cell => !cell.IsSticky))
                cell.Hold(SYMBOL_ID_DOLPHIN);
            stickyPosBefore = (int)dolphins;
        }
        ShowDolphins(SymbolVisualType.Sticky, 0);
        ShowDolphins(SymbolVisualType.Sticky, 1);
        yield return base.SpinStartState();
    }

    /// <summary>Only now is it known where the reels stop, and so what will lie below the sticky dolphins.</summary>
    protected override IEnumerator SpinPreStopState()
    {
        // Symbols 1 to 9 leave out wild, dolphin and scatter, so none of these lies hidden below a
        // held dolphin.
        if (stickyPosBefore != 0)
            reelStripHelper.ReplaceStickySymbolWithRandom(reelGroup, Info.SpinResult, 1, LastPlainSymbol);
        yield return base.SpinPreStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (Info.GetExtrasCount() > 1)
        {
            // The leap uses up the held dolphins, so the next spin has to count every waiting one
            // as new.
            stickyPosBefore = 0;
            dolphinSound.Play();
            yield return HitDolphins();
            yield return Wait.Seconds(AfterLeapsTime);
            ClearPool();
        }
        yield return base.SpinEndState();
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        stickyPosBefore = 0;
        reelGroupHelper.RemoveAllStickySymbols();
    }

    void WriteDolphinPos(int[] syms) => dolphinPos = syms.Index().Where(cell => cell.Item == Sheet1009.Dolphin).Aggregate(0, (mask, cell) => mask | 1 << cell.Index);

    /// <summary>Every dolphin needs a path, and that has to lead to the right.</summary>
    string? FindPathFault(long[] extras)
    {
        if (extras.Length < 2)
            return null;
        List<List<SymbolPosition>> paths = ListPaths(Info.IsFreespin ? (int)extras[0] : dolphinPos, extras);
        // One entry is the starting mask, so two dolphins need three entries. As many dolphins as
        // entries means that a path is missing.
        if (paths.Count >= extras.Length)
            return $"{extras.Length - 1} paths for {paths.Count} dolphins";
        return paths.Exists(path => path.Zip(path.Skip(1)).Any(leap => leap.Second.reelIndex <= leap.First.reelIndex)) ? "a leap that doesn't lead to the right" : null;
    }

    /// <summary>
    /// The k-th dolphin gets entry k + 1, so CellsOf has to list the starts in the order in which
    /// Outcomes1009 sorts its paths, reel by reel. A missing entry counts as 0 and leaves the start
    /// alone, a leap straight out.
    /// </summary>
    List<List<SymbolPosition>> ListPaths(int starts, IReadOnlyList<long> extras) =>
        [.. CellsOf(starts).Select((start, k) => CellsOf((int)extras.ElementAtOrDefault(k + 1)).Prepend(start).ToList())];

    IEnumerator HitDolphins()
    {
        List<List<SymbolPosition>> paths = ListPaths(Info.IsFreespin || Info.IsFreespinEnd ? (int)Info.GetExtraValue(0) : dolphinPos, Info.extras);
        // Below a held dolphin lies a plain symbol, so the dolphin has to be put on the reel
        // itself before the sticky one is removed.
        foreach (ReelCell start in paths.Select(path => CellAt(path[0])))
            start.Reel.ChangeMainSymbol(start.Row, SYMBOL_ID_DOLPHIN);
        reelGroupHelper.RemoveAllStickySymbols();
        ShowDolphins(SymbolVisualType.Hit, 1);
        yield return Wait.Seconds(HIT_DURATION);
        // The last path goes first. Cells that landed wild are no stops: with reel 1 wild, a path
        // over reels 0, 1 and 3 becomes leaps of 3 and 2 reels. The start stays in either way,
        // since the first leap begins there.
        foreach (List<SymbolPosition> path in Enumerable.Reverse(paths))
            yield return MoveDolphin([.. path.Where((cell, step) => step == 0 || !CellAt(cell).Landed.isWild)]);
    }

    void ShowDolphins(SymbolVisualType look, int index)
    {
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Shown.id == SYMBOL_ID_DOLPHIN))
            cell.Shown.SetVisual(look, index);
    }

    List<SymbolPosition> CellsOf(int mask) => SlotMachineUtils.ConvertBinaryPosAsSymbolPos(reelGroup.Column, reelGroup.Row, mask);

    ReelCell CellAt(SymbolPosition position) => new(reelGroup.GetReel(position.reelIndex)!, position.reelIndex, position.mainIndex);
}

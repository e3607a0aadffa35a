/*
 * Turns the masks in the server's extras into lists of cells, and each list into one block whose
 * picture sits on its top left cell. OnTransitionSymbol shakes the parts and OnMergeSymbol then
 * joins them, both skipping blocks that stand. At the end of the link, SetResultMerge fills two
 * lists: blocks with a reel, and small ones with a fixed prize. OnResultTransition and
 * OnResultMerge bring both to their final shape, and OnResultNormal pays the small ones.
 * Initialize must come first, as cells are looked up in its reel group.
 */
namespace SlotGame.Machine.S1042;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Lets piñatas grow together into the blocks that the server names, and bursts the small ones at the end.</summary>
public sealed partial class LinkMerge1042 : Component
{
    public const int EXTRA_INDEX_START = 2;
    public const string SYMBOL_ID_1X1 = "19";

    public const SymbolVisualType mergeVisual = SymbolVisualType.Etc1, changeVisual = SymbolVisualType.Etc2, idleVisual = SymbolVisualType.Etc3;
    public const SymbolVisualType bgVisual = SymbolVisualType.Etc6, emptyVisual = SymbolVisualType.Etc7;
    public const SymbolVisualType coinVisual = SymbolVisualType.Etc8, coinHitVisual = SymbolVisualType.Etc9;

    /// <summary>
    /// Holds the cells in one row, so a cell modulo this is its column and a cell divided by it is
    /// its row.
    /// </summary>
    const int ROW_COUNT = PinataBlocks.Columns;

    /// <summary>The cells from which blocks merge with the second sound, and with the third.</summary>
    const int LargeBlock = 5, HugeBlock = 13;

    static readonly MergeSymbolInfo[] mergeSymbolInfos = [.. PinataBlocks.Kinds.Select(MergeSymbolInfo.Of)];

    /// <summary>A block has paid so many coins.</summary>
    public BoundEvent<long> onDispatchGetCoin = new();

    public SlotMachine1042 slotMachine;
    public Transform stickyRoots;
    public float idleAfterMergeDelay = 1;
    public float coinVisualTimeBefore = 0.1f;
    public float normalResultDelayTime = 0.5f;
    public float changeTime = 1;
    public SoundPlayer mergeSound1;
    public SoundPlayer mergeSound2;
    public SoundPlayer mergeSound3;
    public SoundPlayer normalExplod1;
    public SoundPlayer normalExplod2;
    public SoundPlayer normalExplod3;

    readonly List<ResultSymbolInfo> resultSymbolInfos = [];
    readonly List<ResultMergeReelInfo> resultMergeReelInfos = [];
    ReelGroup reelGroup;

    /// <summary>What the block that is being paid has brought so far.</summary>
    public long TotalWinCoin { get; private set; }

    /// <summary>
    /// Bit n stands for cell n: a mask of 35 has bits 0, 1 and 5 set and gives the cells 0, 1 and
    /// 5. The list is in rising order, which the sorting by first cell relies on.
    /// </summary>
    public static List<int> GetCells(long mask) => [.. Enumerable.Range(0, ROW_COUNT * PinataBlocks.Rows).Where(cell => (mask >> cell & 1) != 0)];

    /// <summary>
    /// The entries before EXTRA_INDEX_START are no masks and are skipped.
    /// </summary>
    public static List<List<int>> GetMergeSymbolPos(SlotMachineInfo info) => [.. info.extras.Skip(EXTRA_INDEX_START).Select(GetCells)];

    public static List<int> GetMergeSymbolPosForSuperBonusInit(SlotMachineInfo info) => [.. GetMergeSymbolPos(info).SelectMany(cells => cells).Order()];

    /// <summary>The top left cell, from which the block's picture hangs; -1 for none.</summary>
    public static int GetMainMergeReelIndex(List<int> cells) => cells.Count == 0 ? -1 : cells.Min();

    /// <summary>The count decides, and the shape only between sizes of the same count.</summary>
    public static MergeSymbolInfo? GetMergeSymbol(List<int> cells)
    {
        // Cells 0, 1, 2, 5, 6 and 7 in rows of five lie in 3 columns and 2 rows, so they match a
        // kind with rowCount 3 and colCount 2. The shape is left unchecked if just one kind has
        // the count, and the result is null if none has.
        MergeSymbolInfo[] candidates = Array.FindAll(mergeSymbolInfos, kind => kind.Count == cells.Count);
        return candidates.Length <= 1 ? candidates.FirstOrDefault() : Array.Find(candidates, kind =>
            kind.rowCount == cells.DistinctBy(cell => cell % ROW_COUNT).Count() && kind.colCount == cells.DistinctBy(cell => cell / ROW_COUNT).Count());
    }

    /// <summary>Lays a copy over the reel's symbol, outside of its window. The symbol itself shows nothing from now on.</summary>
    public static Symbol Cover(BaseReel reel, Transform root)
    {
        // The copy takes its id from the symbol, so the reel must show the right one before this
        // call.
        Symbol own = reel.GetMainSymbol(0), held = reel.AddStickyMainSymbol(0, own.id, reel.Transform.Position);
        held.Transform.SetParent(root, true);
        own.Value = "";
        // The substitute keeps the symbol hidden when it is set back to idle later; the next line
        // hides it now.
        own.AddSubstituteVisual(SymbolVisualType.Idle, 0, emptyVisual, 0);
        own.SetVisual(emptyVisual, 0);
        return held;
    }

    public void Initialize(ReelGroup reelGroup)
    {
        this.reelGroup = reelGroup;
        TotalWinCoin = 0;
    }

    /// <summary>Shakes what is about to grow together.</summary>
    /// <returns>False for a block that stands already.</returns>
    public bool OnTransitionSymbol(List<int> cells, bool init)
    {
        if (GetMergeSymbol(cells) is not { } kind)
            return false;
        Symbol anchor = AnchorOf(cells);
        // A single piñata that still shows its landing look is set to rest here. It already has
        // the right id, so it goes on to return false below.
        if (anchor.id == SYMBOL_ID_1X1 && kind.id == SYMBOL_ID_1X1 && anchor.currentVisual.visualType != idleVisual)
            anchor.SetVisual(idleVisual, anchor.currentVisual.index);
        if (cells.TrueForAll(cell => SymbolAt(cell).id == kind.id))
            return false;
        // The cells under a standing block show the empty visual, so a smaller block shakes as one
        // picture, through its anchor.
        foreach (Symbol symbol in cells.Select(SymbolAt).Where(symbol => symbol.currentVisual.visualType != emptyVisual))
            symbol.SetVisual(changeVisual, symbol.currentVisual.index);
        if (!init)
            OnMergeSound(kind);
        return true;
    }

    /// <returns>False for a block that stands already.</returns>
    public bool OnMergeSymbol(List<int> cells, int visualIndex)
    {
        // PutBlock gives the kind's id to all cells of a block, so the anchor's id tells whether
        // it has been built.
        if (GetMergeSymbol(cells) is not { } kind || AnchorOf(cells).id == kind.id)
            return false;
        // Not awaited, so that several blocks can merge at the same time.
        StartRoutine(ShowMerged(PutBlock(cells, kind), visualIndex));
        return true;
    }

    public void SetMergeForSuperBonusInit(List<int> cells)
    {
        // Puts the golden block in its resting look at once, without shake or merge.
        if (GetMergeSymbol(cells) is { } kind)
            PutBlock(cells, kind).SetVisual(idleVisual, 1);
    }

    public void SetResultMerge(SlotMachineInfo info)
    {
        const int AnySmallBlock = 20;
        resultMergeReelInfos.Clear();
        resultSymbolInfos.Clear();
        // A prize with a reel uses Look as its visual index, and one without uses it as its symbol
        // id. The exception is AnySmallBlock, where the id comes from the first kind with as many
        // cells as the mask.
        foreach (PinataPrize prize in PinataPrize.ListIn(info.extras.Skip(EXTRA_INDEX_START)) ?? [])
        {
            List<int> cells = GetCells(prize.Mask);
            if (prize.HasReel)
                resultMergeReelInfos.Add(new(cells, GetMergeSymbol(cells)!, (int)prize.Look, [.. prize.Stops.Select(stop => new SymbolInfo($"{stop.Id}", stop.Coins))]));
            else
                resultSymbolInfos.Add(new(cells, new(prize.Look == AnySmallBlock ? Array.Find(mergeSymbolInfos, kind => kind.Count == cells.Count)!.id : $"{prize.Look}", prize.Coins)));
        }
    }

    /// <returns>False if all blocks stand already.</returns>
    public bool OnResultTransition()
    {
        bool isAnyShaking = false;
        // Both lists are walked, and each block is handled even after an earlier one has returned
        // true.
        foreach ((List<int> cells, _) in ListResultBlocks())
            isAnyShaking |= OnTransitionSymbol(cells, false);
        return isAnyShaking;
    }

    /// <returns>False if all blocks stand already.</returns>
    public bool OnResultMerge()
    {
        bool isAnyMerging = false;
        foreach ((List<int> cells, int visualIndex) in ListResultBlocks())
            isAnyMerging |= OnMergeSymbol(cells, visualIndex);
        return isAnyMerging;
    }

    public IEnumerator OnResultNormal()
    {
        // The smallest blocks burst first, and those of equal size go by their top left cell.
        foreach ((List<int> cells, SymbolInfo prize) in resultSymbolInfos.OrderBy(block => block.pos.Count).ThenBy(block => block.pos[0]))
        {
            Symbol symbol = AnchorOf(cells);
            (prize.id switch { "19" => normalExplod1, "20" => normalExplod2, "21" => normalExplod3, _ => null })?.Play();
            symbol.SetVisual(changeVisual, 0);
            yield return Wait.Seconds(changeTime);
            // The amount is set before the coin visual, so the coin appears with its text.
            symbol.Value = CoinTexts.Amount(prize.value);
            symbol.SetVisual(coinVisual, 0);
            onDispatchGetCoin.Invoke(prize.value);
            yield return Wait.Seconds(coinVisualTimeBefore + normalResultDelayTime);
        }
    }

    public void OnEnd()
    {
        bottomUI.SceneObject.SetActive(false);
        // The children are copied to an array first, since destroying them changes the collection
        // being walked.
        foreach (Transform reel in resultReelRoots.Children.ToArray())
            reel.SceneObject.Destroy();
        // Clears the amounts on all symbols of the reels, so that none shows up again after the
        // link.
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            for (int i = 0; i < info.reel.AllSymbolsLength; i++)
                info.reel.GetSymbol(i).Value = "";
    }

    IEnumerable<(List<int> Cells, int VisualIndex)> ListResultBlocks() =>
        resultMergeReelInfos.Select(block => (block.pos, block.visualIndex)).Concat(resultSymbolInfos.Select(block => (block.pos, 0)));

    Symbol SymbolAt(int cell) => reelGroup.GetReel(cell)!.GetMainSymbol(0, true);

    Symbol AnchorOf(List<int> cells) => SymbolAt(GetMainMergeReelIndex(cells));

    /// <summary>
    /// Up to 4 cells play the first sound, 5 to 12 the second, and 13 or more the third.
    /// </summary>
    void OnMergeSound(MergeSymbolInfo kind) => (kind.Count < LargeBlock ? mergeSound1 : kind.Count < HugeBlock ? mergeSound2 : mergeSound3).Play();

    /// <returns>The symbol that shows the block; the others are empty.</returns>
    Symbol PutBlock(List<int> cells, MergeSymbolInfo kind)
    {
        // Older covers go first, and the id changes before Cover copies it. All cells end up
        // empty, so the caller has to give the returned anchor its visual.
        foreach (BaseReel reel in cells.Select(cell => reelGroup.GetReel(cell)!))
        {
            reel.RemoveAllStickySymbols(true);
            reel.ChangeMainSymbol(0, kind.id);
            Cover(reel, stickyRoots).SetVisual(emptyVisual, 0);
        }

        return AnchorOf(cells);
    }

    IEnumerator ShowMerged(Symbol block, int visualIndex)
    {
        block.SetVisual(mergeVisual, visualIndex);
        yield return Wait.Seconds(idleAfterMergeDelay);
        // During the wait the block may have been shaken, opened or swallowed by a larger one; its
        // new look must then stay.
        if (block.currentVisual.visualType == mergeVisual)
            block.SetVisual(idleVisual, visualIndex);
    }
}

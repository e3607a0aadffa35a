/*
 * Runs the link's respins on a grid where each cell is a reel of its own. Initialize fills the
 * cells and settles the first falls; SpinStart, SpinPreStop, SpinStop and SpinEnd handle a respin,
 * and LinkEnd releases the grid. SetStickySymbol pins a landed bubble and takes its cell out of
 * Grid.Free, so that it sits out the next spin, and Free puts the cell back once the bubble is
 * paid or has sunk. OnDropLink, which pays full rows, runs at the start and after each respin.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The link's fifteen cells: bubbles stay where they land, and sink into the free cells below them.</summary>
public sealed partial class LinkFeature1048 : Component
{
    public const string EMPTY_SYMBOL_ID = "0", BLANK_SYMBOL_ID = "23", randomJackpotSymbolID = "17";
    public const int MAX_RESPIN_COUNT = 3;

    public const SymbolVisualType emptyVisual = SymbolVisualType.Etc9, hitVisual = SymbolVisualType.Hit, appearVisual = SymbolVisualType.Etc1, getVisual = SymbolVisualType.Etc3;
    public const SymbolVisualType multiVisual = SymbolVisualType.Etc5, getHitVisual = SymbolVisualType.Etc8, getIdleLoopVisual = SymbolVisualType.Etc4;

    const float appearTime = 0.667f;
    const int Fillers = 10;

    /// <summary>
    /// The second argument of Range is a count, so these are the ids 17 to 41. An id in this set is
    /// what makes a cell hold a bubble.
    /// </summary>
    public static readonly HashSet<string> linkSyms = [.. Enumerable.Range(17, 25).Select(id => $"{id}")];

    static readonly string[] linkDimdSyms = [.. Enumerable.Range(1, 11).Select(id => $"{id}")];

    public SlotMachine1048 slotMachine;
    public ReelGroup reelGroup;
    public ReelStripFeed feed;

    /// <summary>One for each row.</summary>
    public Transform[] stickyRoots = [];

    public LinkHUD1048 linkHUD;
    public Ease dropEase = Ease.InOutSine;
    public float initDelayTime;
    public float spinStartDelayTime = 0.1f;
    public float spinMoveEndDelayTime = 0.1f;
    public float spinEndDelayTime = 0.1f;
    public float linkStartDelayTime = 0.4f;
    public float resultStartDelayTime = 0.4f;
    public float dropStartDelayTime = 0.1f;
    public float dropTime = 0.45f;
    public SoundPlayer dropSound;
    public SoundPlayer dropEndSound;
    public SoundPlayer afterDropSound;
    public SoundPlayer respinResetSound;
    public SoundPlayer spinStartSound;
    public SoundPlayer reelStopSound;
    public SoundPlayer appearSound;

    /// <summary>Seconds until the transition has opened again, so that the first fall is seen.</summary>
    public float firstDropDelayTime = 1.2f;

    CoinManager1048 coinManager;
    /// <summary>
    /// Raised and lowered by SetAppaer. SpinEnd waits for zero, so that no fall starts before the
    /// landed bubbles are sticky.
    /// </summary>
    int appearingBubbles;

    /// <summary>
    /// False from the start of Initialize until the first falls and their pays are over.
    /// </summary>
    public bool IsInitialize { get; private set; }

    /// <summary>Its free cells are those that spin next.</summary>
    public LinkGrid Grid { get; private set; }

    SlotMachineInfo Info => slotMachine.Info;

    /// <param name="startSymsList">One for each cell; null for a player who comes back.</param>
    public IEnumerator Initialize(List<string>? startSymsList, List<long> jackpotCoins)
    {
        IsInitialize = false;
        if (startSymsList is not null && initDelayTime > 0)
            yield return Wait.Seconds(initDelayTime);
        OverrideReelGroup();
        Grid.Reset();
        // The strips must be in place before InitializeReels, which looks up its stops on them.
        FeedToReelStrip();
        if (startSymsList is null)
        {
            InitializeReels();
        }
        else
        {
            Grid.Initialize();
            // An id that is neither a bubble nor a filler is replaced by a drawn filler.
            Grid.Show(cell => linkSyms.Contains(startSymsList[cell]) || linkDimdSyms.Contains(startSymsList[cell]) ? startSymsList[cell] : DrawFiller());
            Array.ForEach(Grid.Order, ConvertSymbol);
        }

        // Goes through Grid.Order and not Grid.Free, because SetStickySymbol removes cells from
        // Grid.Free, and a list must not change while it is walked.
        Array.ForEach(Grid.Order, SetStickySymbol);
        // Comes after the bubbles are pinned, since it sets the look of the cells that are still
        // free.
        AddSubstitute();
        linkHUD.OnStart(Info, startSymsList is not null, jackpotCoins);
        foreach (Animator frame in dropHitAnims)
            frame.ResetAllTriggers();
        if (startSymsList is not null)
            yield return Wait.Seconds(firstDropDelayTime);
        // Bubbles may already fill a row at the start, so falls and pays run before the first
        // respin.
        yield return OnDropLink();
        yield return Wait.Seconds(linkStartDelayTime);
        IsInitialize = true;
    }

    public void OverrideReelGroup() => Grid.TakeOver();

    public void FeedToReelStrip()
    {
        Grid.Feed(feed, feed.fallbackReelStrip);
        coinManager.SetReelstripCoinValue();
    }

    /// <summary>As the server's grid says.</summary>
    public void InitializeReels()
    {
        // Every cell has one reel, so the place in the server's list is also the reel's index. An
        // empty cell, "0", gets a drawn filler to stop on; with no list, no reel is moved.
        foreach ((int cell, string id) in (Info.GetSyms() ?? []).Take(reelGroup.Column).Select(id => $"{id}").Index())
            Grid.ReelAt(cell).reelStrip.Jump(slotMachine.reelStripHelper.FindStopIndexOnReelStrip(Grid.ReelAt(cell).reelStrip, [id == EMPTY_SYMBOL_ID ? DrawFiller() : id]));
        Grid.Initialize();
        Array.ForEach(Grid.Order, ConvertSymbol);
    }

    public IEnumerator SpinStart()
    {
        Grid.SpinFreeCells();
        yield return Wait.Seconds(spinStartDelayTime);
        spinStartSound.Play();
        linkHUD.UpdateRespinCount();
    }

    public void SpinPreStop()
    {
        if (Info.IsReelChanged)
            FeedToReelStrip();
    }

    public void SpinStop()
    {
        Grid.StopFreeCells();
        coinManager.SetReelstripCoinValue();
    }

    public IEnumerator SpinEnd()
    {
        // A bubble still appearing is not sticky yet, and OnMoveSymbol would move it too early.
        yield return Wait.While(() => appearingBubbles > 0);
        yield return OnDropLink();
        if (Info.IsLinkRespinEnd)
            yield return OnResult();
        yield return Wait.Seconds(spinEndDelayTime);
        // Only a remaining count equal to the full 3 refills the counter; with 2, 1 or 0 left the
        // routine ends here.
        if (Info.LinkRespinRemainCount != MAX_RESPIN_COUNT)
            yield break;
        respinResetSound.Play();
        yield return linkHUD.ResetRespinCount(MAX_RESPIN_COUNT);
    }

    public void LinkEnd()
    {
        // Empties the cells while the grid still has hold of them, then lets it go.
        Array.ForEach(Grid.Order, Free);
        Grid.Release();
    }

    static string DrawFiller() => linkDimdSyms[Chance.Range(0, Fillers)];

    void OnSlotMachineAwake()
    {
        Grid = new LinkGrid(slotMachine, reelGroup, BubbleRows.Columns);
        coinManager = new CoinManager1048(slotMachine, reelGroup);
        moveEffectOP = moveEffectReference.PoolOfCopies(moveEffectRoot, BubbleRows.Columns);
        // The reel's index serves as the cell's number, as each cell has its own reel.
        reelGroup.OnStateEnd.Add(e => OnReelStateEnd(e.reelIndex, e.state));
    }

    void OnReelStateEnd(int cell, ReelState state)
    {
        // The end of the slowdown is the moment the reel stands still; the ends of other states
        // are of no interest.
        if (state != ReelState.Slowdown)
            return;
        reelStopSound.Play();
        if (HoldsBubble(cell))
            StartRoutine(SetAppaer(cell));
    }

    IEnumerator SetAppaer(int cell)
    {
        appearingBubbles++;
        Grid.SymbolAt(cell).SetVisual(appearVisual, 0);
        appearSound.Play();
        yield return Wait.Seconds(appearTime);
        SetStickySymbol(cell);
        // Lowered only after the bubble is pinned; the other way round, SpinEnd could go on with a
        // cell that still counts as free.
        appearingBubbles--;
    }

    IEnumerator OnResult()
    {
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        yield return Wait.Seconds(resultStartDelayTime);
    }

    bool HoldsBubble(int cell) => linkSyms.Contains(Grid.SymbolAt(cell).id);

    /// <summary>No bubble waits above or below a cell, to be seen as it starts.</summary>
    void ConvertSymbol(int cell)
    {
        // Checks the first and the last of the reel's symbols and swaps a bubble there for a
        // filler.
        BaseReel reel = Grid.ReelAt(cell);
        foreach (int index in (int[])[0, reel.AllSymbolsLength - 1])
            if (linkSyms.Contains(reel.GetSymbol(index).id))
                reel.ChangeSymbol(index, DrawFiller());
    }

    void AddSubstitute()
    {
        // Clearing first lets this be called again at any time without the substitutes piling up.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        Grid.ReelAt(0).symbolPool.RestAllBut(id => !linkDimdSyms.Contains(id), SymbolVisualType.Idle, 1);
        foreach (int cell in Grid.Free)
            Grid.SymbolAt(cell).SetVisual(SymbolVisualType.Idle, 1);
    }

    void SetStickySymbol(int cell)
    {
        BaseReel reel = Grid.ReelAt(cell);
        // Calling this twice for a cell is harmless: one that is already sticky, or holds no
        // bubble, is left alone.
        if (reel.IsStickyMainSymbol(0) || !HoldsBubble(cell))
            return;
        Stick(cell, reel.GetMainSymbol(0).id).SetVisual(SymbolVisualType.Idle, 1);
        Grid.Free.Remove(cell);
        // The bubble now lies on top as a sticky symbol, so the one beneath is emptied. This comes
        // last because the id is read from that symbol.
        reel.ChangeMainSymbol(0, EMPTY_SYMBOL_ID);
    }

    Symbol Stick(int cell, string id)
    {
        Symbol bubble = Grid.ReelAt(cell).AddStickyMainSymbol(0, id, Grid.ReelAt(cell).Transform.Position);
        bubble.Value = coinManager.GetStringCoinValue(id);
        // The row is the cell's number divided by the row length: with five cells to a row, cell 7
        // goes under stickyRoots[1].
        bubble.Transform.SetParent(stickyRoots[cell / BubbleRows.Columns], true);
        return bubble;
    }

    /// <summary>The cell's bubble is gone, and it spins again in its turn.</summary>
    void Free(int cell)
    {
        Grid.ReelAt(cell).RemoveAllStickySymbols(true);
        // Rebuilds the list so that it keeps the order of Grid.Order and holds the cell once. With
        // the order 0, 1, 2, 3 and cells 0 and 3 free, freeing 2 gives 0, 2, 3. It is copied to an
        // array before Clear, because the query reads the list that is cleared.
        int[] free = [.. Grid.Order.Where(other => other == cell || Grid.Free.Contains(other))];
        Grid.Free.Clear();
        Grid.Free.AddRange(free);
    }

    IEnumerator OnMoveSymbol(SoundPlayer sound)
    {
        List<(int From, int To)> moves = BubbleRows.Falls(HoldsBubble);
        // With nothing to move there is neither a wait nor a sound.
        if (moves.Count == 0)
            yield break;
        yield return Wait.Seconds(dropStartDelayTime);
        sound.Play();
        foreach ((int from, int to) in moves)
        {
            Grid.SymbolAt(from).Transform.TweenMoveY(Grid.ReelAt(to).Transform.Position.Y, dropTime).SetEase(dropEase);
            // Empties the target, so that no filler shows beneath the arriving bubble.
            Grid.ReelAt(to).ChangeMainSymbol(0, EMPTY_SYMBOL_ID);
        }

        yield return Wait.Seconds(dropTime);
        dropEndSound.Play();
        // No bubble changes its cell: the old one is removed and a new one with the same id is
        // pinned below. When one move ends where another starts, the one that leaves must come
        // first in the list, as SetStickySymbol does nothing on a cell that is still sticky.
        foreach ((int from, int to) in moves)
        {
            // Read before Free, which removes the bubble that carries the id; its tween is stopped
            // for the same reason.
            string id = Grid.SymbolAt(from).id;
            Tweens.Kill(Grid.SymbolAt(from).Transform);
            Free(from);
            Grid.ReelAt(to).ChangeMainSymbol(0, id);
            SetStickySymbol(to);
        }

        yield return Wait.EndOfFrame;
    }
}

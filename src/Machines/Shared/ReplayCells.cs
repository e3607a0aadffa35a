namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>The one-symbol reels of a link whose course is known beforehand: which of them still spin, and where they stop.</summary>
public sealed class ReplayCells(ReelGroup reelGroup)
{
    /// <summary>Five columns of three, column by column, each from the top.</summary>
    public static readonly IReadOnlyList<int> SPIN_ORDERS = [0, 5, 10, 1, 6, 11, 2, 7, 12, 3, 8, 13, 4, 9, 14];

    /// <summary>Seconds for which the first free cell turns when it isn't the first of the grid, which has its own.</summary>
    const float ShortestSpin = 0.6f;

    readonly List<int> spinOrder = [];
    readonly List<int> turning = [];
    readonly List<ReelStopInfo> reelStopInfoList = [];
    readonly ReelStripHelper reelStripHelper = new();

    public ReelGroup Reels => reelGroup;

    /// <summary>The cells without a coin, in the order in which they stop.</summary>
    public IReadOnlyList<int> Free => spinOrder;

    public BaseReel this[int cell] => reelGroup.GetReel(cell)!;

    /// <summary>What the player sees in a cell.</summary>
    public Symbol SymbolIn(int cell) => this[cell].GetMainSymbol(0, true);

    /// <summary>Feeds the strips and frees every cell.</summary>
    public void Open(ReelMode strips, IEnumerable<int> order)
    {
        spinOrder.Clear();
        spinOrder.AddRange(order);
        reelGroup.GetComponent<ReelStripFeed>()!.Feed(strips);
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.Initialize();
    }

    /// <summary>Shows the symbols that the link begins with.</summary>
    public void Show(IReadOnlyList<string> ids)
    {
        for (int cell = 0; cell < ids.Count; cell++)
            this[cell].ChangeMainSymbol(0, ids[cell]);
    }

    /// <summary>The coin that is shown in a cell gets its text, and the cell spins no more.</summary>
    public void Hold(int cell, string text)
    {
        this[cell].GetMainSymbol(0).Value = text;
        spinOrder.Remove(cell);
    }

    /// <summary>The first cell to stop turns for long enough to be seen, unless suspense holds it for longer.</summary>
    public static void DelayFirstStop(ReelGroup reels, List<int> free)
    {
        if (free is [> 0 and var first, ..])
            reels.SetExtraStopDelayTime(first, Math.Max(ShortestSpin, reels.GetExtraStopDelayTime(first)));
    }

    public void DelayFirstStop()
    {
        reelGroup.ClearExtraStopDelayTimes();
        DelayFirstStop(reelGroup, spinOrder);
    }

    /// <summary>Lets the free cells of each column stop as one. A full column hands its pause on to the next one that turns.</summary>
    /// <param name="firstPause">Seconds before the first column stops.</param>
    public void JoinColumns(int columns, float firstPause, float pause) =>
        LinkGrid.JoinColumns(reelGroup, spinOrder, columns, column => column == 0 ? firstPause : pause);

    /// <summary>Lets every free cell miss, until <see cref="Land"/> says otherwise.</summary>
    /// <param name="isAvoided">Whether a cell must not stop on an id.</param>
    /// <param name="reach">How many neighbours on either side must not be one either.</param>
    public void PlanMisses(Func<int, string, bool> isAvoided, int reach = 0)
    {
        turning.Clear();
        turning.AddRange(spinOrder);
        reelStopInfoList.Clear();
        foreach (int cell in spinOrder)
        {
            ReelStrip strip = this[cell].reelStrip;
            strip.Jump(Chance.Range(0, strip.Length));
            // One round at most, since a strip may have nothing else.
            for (int step = 0; step < strip.Length && Enumerable.Range(strip.CurrentIndex - reach, 2 * reach + 1).Any(i => isAvoided(cell, strip.GetID(i))); step++)
                strip.Next();
            reelStopInfoList.Add(new ReelStopInfo(0, cell, strip.CurrentIndex, 0));
        }
    }

    /// <summary>A cell stops on a coin with this text. False when it has one already.</summary>
    public bool Land(int cell, string coinID, string text)
    {
        if (!spinOrder.Remove(cell))
            return false;
        ReelStrip strip = this[cell].reelStrip;
        int stop = reelStripHelper.FindStopIndexOnReelStrip(strip, [coinID]);
        strip.SetValue(stop, text);
        reelStopInfoList[turning.IndexOf(cell)] = new ReelStopInfo(0, cell, stop, 0);
        return true;
    }

    /// <summary>Starts the planned respin, and tells it where to stop. The reels are still busy when it ends.</summary>
    public IEnumerator Spin()
    {
        reelGroup.StartSpin(turning);
        yield return null;
        reelGroup.StopSpin(reelStopInfoList);
    }

    /// <summary>Lays a copy of a cell's coin over it. Null when there is no coin, or it is stuck already.</summary>
    /// <param name="parent">Outside the cell's window, so that the coin's light isn't cut off.</param>
    public Symbol? Stick(int cell, Transform? parent = null)
    {
        BaseReel reel = this[cell];
        if (reel.IsStickyMainSymbol(0) || !reel.GetMainSymbol(0).isLink)
            return null;
        Symbol coin = reel.AddStickyMainSymbol(0);
        // Its text would show through the copy.
        reel.GetMainSymbol(0).Value = "";
        if (parent is not null)
            coin.Transform.SetParent(parent, true);
        return coin;
    }

    public void Release()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.RemoveAllStickySymbols(true);
        reelGroup.RemoveReelSetAll();
    }
}

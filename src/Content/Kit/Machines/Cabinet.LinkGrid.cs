namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

partial class Cabinet<T>
{
    /// <summary>Hidden one-cell reels for a <see cref="LinkGrid"/>, each in a well of its own and heard as it lands.</summary>
    /// <param name="well">Lies behind each cell, and has to be sliced; a dark one by default.</param>
    public ReelGroup AddLinkCells(Component parent, ReelSetSheet set, Sprite? well = null)
    {
        const float Joint = 6;
        ReelGroup cells = AddReels(parent, set);
        foreach (ReelGroup.ReelInfo info in cells.reelInfoList)
        {
            Vector2 size = info.reel.symbolSize / Placing.Unit;
            info.reel.Transform.Parent!.Sprite(well ?? Art.Well(), SortingOrders.ReelGround + 2).Sized(size.X - Joint, size.Y - Joint);
        }
        AddLandingSounds(cells, 0.45f);
        return cells;
    }
}

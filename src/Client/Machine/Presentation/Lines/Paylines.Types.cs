namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

public partial class Paylines
{
    /// <summary>What a win is shown with.</summary>
    public enum PaylinesType
    {
        /// <summary>Lines and boxes.</summary>
        Line = 0,

        /// <summary>A marker on each cell.</summary>
        Object = 1,

        /// <summary>A marker that runs along the payline.</summary>
        Railway = 2,

        /// <summary>An authored object for each payline.</summary>
        ObjectArray = 3,
    }

    /// <summary>Which wins the drawer takes, by the side from which they count.</summary>
    public enum DirectionType
    {
        Both = 0,
        LeftToRight = 1,
        RightToLeft = 2,
    }

    /// <summary>Those with "OnlyHit" leave out the cells of the payline that didn't win.</summary>
    public enum LineType
    {
        Default = 0,
        Dotline = 1,
        Box = 2,
        BoxOnlyHit = 3,
        BoxAndCenterLine = 4,
        BoxAndCenterLineOnlyHit = 5,
        BoxAndEdgeLine = 6,
        BoxAndEdgeLineOnlyHit = 7,
        BoxAndHarmonyLine = 8,
    }

    public enum ObjectType
    {
        Default = 0,

        /// <summary>One marker after the other.</summary>
        SequentialByReel = 1,
    }

    /// <summary>What is marked of symbols that another one stands for.</summary>
    public enum DelegateType
    {
        Default = 0,

        /// <summary>Only the other one.</summary>
        OnlyUse = 1,

        /// <summary>Nothing.</summary>
        NotUse = 2,
    }

    public enum DrawOrder
    {
        /// <summary>By columns.</summary>
        Default = 0,

        /// <summary>By where the reels stand.</summary>
        Position = 1,
    }

    public readonly record struct PaylineItem(int column, int row);

    /// <summary>Where a cell is in the world, and how large.</summary>
    readonly record struct SymbolInfo(Vector2 size, Vector3 pos, int colIndex, int rowIndex)
    {
        public Vector2 key => new(colIndex, rowIndex);

        /// <summary>A point of its edge, from -1 to 1 across and up.</summary>
        public Vector3 Edge(float x, float y) => pos + new Vector3(size.X / 2 * x, size.Y / 2 * y, 0);
    }

    abstract class BasePaylineItem
    {
        /// <summary>The payline may be drawn.</summary>
        public bool isInIdle = true;
    }

    sealed class LineItem : BasePaylineItem
    {
        /// <summary>Boxes included.</summary>
        public readonly List<LineRenderer> lines = [];
    }

    sealed class ObjectItem : BasePaylineItem
    {
        public readonly List<Transform> objects = [];
    }

    sealed class RailwayItem : BasePaylineItem
    {
        /// <summary>The payline's row on every reel.</summary>
        public required int[] rowList;
        public bool reversePayline;
        public Transform? obj;
    }

    readonly record struct RailwayPos(Vector2 from, Vector2 to);
}

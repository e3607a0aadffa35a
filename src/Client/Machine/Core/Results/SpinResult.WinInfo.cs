namespace SlotGame.Machine;

public partial class SpinResult
{
    /// <summary>One win of the spin. It is filled anew by the next spin, so nobody keeps it for longer.</summary>
    public sealed class WinInfo
    {
        /// <summary>-1 for a win that lies on no payline.</summary>
        public int paylineIndex;

        /// <summary>For each reel the main rows that were hit.</summary>
        public readonly List<List<int>> hitSymbolPositions = [];

        /// <summary>A mask of the hit cells.</summary>
        public long oriPos;

        /// <summary>How many cells were hit.</summary>
        public int paylineHitLength;

        /// <summary>Before multipliers.</summary>
        public long oriCoins;

        public long winCoins;
        public int multiply;

        /// <summary>The jackpot won, or -1.</summary>
        public int jackpot = -1;

        /// <summary>Above 0 for the win of a feature.</summary>
        public int feature;

        /// <summary>The payline is read from the last reel.</summary>
        public bool reversePayline;

        /// <summary>How many of the hit cells show each id.</summary>
        public readonly Dictionary<string, int> hitSymbolIdList = [];

        internal void ClearHits(int reelColumn)
        {
            paylineHitLength = 0;
            hitSymbolIdList.Clear();
            while (hitSymbolPositions.Count < reelColumn)
                hitSymbolPositions.Add([]);
            hitSymbolPositions.RemoveRange(reelColumn, hitSymbolPositions.Count - reelColumn);
            foreach (List<int> rows in hitSymbolPositions)
                rows.Clear();
        }
    }

    /// <summary>The wins of one machine item.</summary>
    public sealed class WinInfoGroup(ObjectPool<WinInfo> winInfoPool)
    {
        readonly List<WinInfo> winInfoList = [];

        /// <summary>-1 while there is no win.</summary>
        public int highestPaylineIndex = -1;

        /// <summary>-1 while there is no win, and for a win that lies on no payline.</summary>
        public int lowestPaylineIndex = -1;

        public int GetWinInfoCount() => winInfoList.Count;

        public WinInfo GetWinInfo(int index) => winInfoList[index];

        internal void Add(WinInfo winInfo)
        {
            int payline = winInfo.paylineIndex;
            bool isFirst = winInfoList.Count == 0;
            highestPaylineIndex = isFirst ? payline : Math.Max(highestPaylineIndex, payline);
            lowestPaylineIndex = isFirst ? payline : Math.Min(lowestPaylineIndex, payline);
            winInfoList.Add(winInfo);
        }

        internal void Clear()
        {
            foreach (WinInfo winInfo in winInfoList)
                winInfoPool.Return(winInfo);
            winInfoList.Clear();
            highestPaylineIndex = lowestPaylineIndex = -1;
        }
    }
}

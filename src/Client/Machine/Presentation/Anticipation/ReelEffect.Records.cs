namespace SlotGame.Machine;

using Pelmora.Engine;

public partial class ReelEffect
{
    /// <summary>A symbol that counts towards a feature; its row is a main row, 0 at the bottom.</summary>
    public readonly struct SymbolInfo(string id, int column, int row, int count) : IEquatable<SymbolInfo>
    {
        public readonly string id = id;
        public readonly int column = column;
        public readonly int row = row;
        public readonly int count = count;

        public bool Equals(SymbolInfo other) => id == other.id && column == other.column && row == other.row;

        public override bool Equals(object? other) => other is SymbolInfo info && Equals(info);

        public override int GetHashCode() => HashCode.Combine(id, column, row);
    }

    /// <summary>A symbol together with the effect preset that it counts for.</summary>
    public readonly record struct TriggeredInfo(int presetIndex, SymbolInfo symbolInfo);

    /// <summary>What has been counted of one way to the feature: a payline, or all cells.</summary>
    sealed class TriggerInfo
    {
        public readonly List<SymbolInfo> symbols = [];
        public int paylineIndex = -1;
        public int count;

        /// <summary>Somebody has been told that there is no hope left.</summary>
        public bool isCanceled;

        public void Clear()
        {
            symbols.Clear();
            (paylineIndex, count, isCanceled) = (-1, 0, false);
        }
    }

    /// <summary>A preset's state in the spin.</summary>
    sealed class ReelEffectInfo
    {
        public required ReelEffectPreset preset;
        public required ObjectPool<SceneObject> pool;

        /// <summary>For each reel, how much it and those after it can still bring.</summary>
        public required int[] remainingCountsCanAppear;

        public readonly List<TriggerInfo> triggers = [];
        public readonly List<SymbolInfo> stickySymbols = [];
        public bool enabled = true;
        public List<bool>? originEnabledColumns;
        public int stepIndex;
        int count;

        public int totalCount
        {
            get => count;
            set
            {
                isTotalCountIncreasing = value > count;
                count = value;
            }
        }

        public bool isTotalCountIncreasing { get; private set; }

        /// <summary>Whether enough has been counted for the effect to show.</summary>
        public bool IsClose =>
            totalCount >= (preset.useMinCount ? preset.minCount : preset.startCount - 1) && (preset.enoughCount == 0 || totalCount < preset.enoughCount);
    }
}

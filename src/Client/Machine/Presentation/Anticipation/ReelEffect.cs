namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Teases the player on reels that may still complete a feature.</summary>
public class ReelEffect : Component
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
}

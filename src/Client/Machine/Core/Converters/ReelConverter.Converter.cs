namespace SlotGame.Machine;

using Pelmora.Engine;

public partial class ReelConverter
{
    /// <summary>What belongs together.</summary>
    public enum ConvertType
    {
        /// <summary>The cells of a symbol that is several cells high.</summary>
        Long = 0,

        /// <summary>Equal symbols.</summary>
        Stack = 1,

        /// <summary>Symbols that always come together.</summary>
        Group = 2,
        None = 3,
    }

    /// <summary>What the converter keeps whole, and on which reels.</summary>
    [AuthoredRecord]
    public sealed class Converter
    {
        public ConvertType convertType = ConvertType.None;
        public string longSymbolID = "";
        public string emptySymbolID = "";
        public string stackSymbolID = "";

        /// <summary>The ids of each group, separated by commas.</summary>
        public string[] groupingSymbolIDs = [];

        public List<int> reelIndexes = [];

        /// <summary>The cells of a long symbol, a stack or a group.</summary>
        public int count;

        /// <summary>Ordinary ids, separated by commas, to fill cells with.</summary>
        public string randomIds = "";
    }
}

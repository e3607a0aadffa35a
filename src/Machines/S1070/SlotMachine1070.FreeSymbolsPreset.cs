namespace SlotGame.Machine.S1070;

using Pelmora.Engine;

partial class SlotMachine1070
{
    /// <summary>What the reels show as free spins begin: for each its ids from the bottom, hidden rows included, with commas between them.</summary>
    [AuthoredRecord]
    public sealed class FreeSymbolsPreset
    {
        public string reel1 = "";
        public string reel2 = "";
        public string reel3 = "";
        public string extraReel = "";

        /// <summary>Stands for any of the random symbols.</summary>
        public string randomSymbolKey = "r";
        public string randomSymbols = "";
        public string extraRandomSymbols = "";

        string[]? randomSymbolArray;
        string[]? extraRandomSymbolArray;

        public string[]? GetReel(int index) => (index switch { 0 => reel1, 1 => reel2, 2 => reel3, _ => null })?.Split(',');

        public string[] GetExtraReel() => extraReel.Split(',');

        public string GetRandomSymbolID() => Chance.Pick(randomSymbolArray ??= randomSymbols.Split(','));

        public string GetExtraRandomSymbolID() => Chance.Pick(extraRandomSymbolArray ??= extraRandomSymbols.Split(','));
    }
}

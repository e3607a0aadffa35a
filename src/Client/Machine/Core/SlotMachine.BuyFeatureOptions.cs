namespace SlotGame.Machine;

using Pelmora.Engine;

public partial class SlotMachine
{
    /// <summary>How the host wants the buy-feature button to write amounts, and what to do without enough coins.</summary>
    public class BuyFeatureOptions
    {
        public CoinDisplay coinDisplay = new();
        public Texture? coinIconTexture;
        public Action? onNeedMoreCoins;

        /// <summary>Texts for an amount; without one the usual shortened number is shown.</summary>
        public class CoinDisplay
        {
            public Func<long, string>? price;
            public Func<long, string>? bet;
            public Func<long, string>? popup;
        }
    }
}

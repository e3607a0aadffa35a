namespace SlotGame.UI;

using Pelmora.Engine;

partial class JackpotHUD
{
    /// <summary>One jackpot's number.</summary>
    [AuthoredRecord]
    public class JackpotItem
    {
        public Text text;
        [NotAuthored] public long coins;

        /// <summary>The frame in which the worth was last told.</summary>
        [NotAuthored] public long toldFrame = -1;

        /// <summary>Seconds of a count without the global settings.</summary>
        public float animationTime = 0.5f;
        public bool useKMB;

        /// <summary>For numbers that aren't shortened.</summary>
        public bool useComma = true;

        /// <summary>How many digits beyond four a number needs before it is shortened.</summary>
        public int kiloStartingPoint;
        public string prefix = "";
        public string suffix = "";

        /// <summary>How many digits there is room for; 0 for any number.</summary>
        public int maxLength;

        /// <summary>The share of a total bet that a paid spin adds to it. Its number never creeps on further, or it would fall back when it is won.</summary>
        public float growth = 1;
    }

    /// <summary>Where the jackpots of a machine come from that reckons them by itself.</summary>
    public interface IJackpotCoinsDelegate
    {
        List<long> JackpotCoins { get; set; }

        void UpdateJackpotCoinsWhenBetChanged();

        void UpdateJackpotCoin(int index);
    }
}

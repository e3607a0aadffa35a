namespace SlotGame.UI;

using Pelmora.Engine;

partial class BottomUI
{
    /// <summary>What stands where the total win is shown.</summary>
    public enum TotalWinVisualType
    {
        Coins = 0,
        Summary = 1,
    }

    /// <summary>What stands where the win of a single spin is shown.</summary>
    public enum CurrentWinVisualType
    {
        Coins = 0,
        Image = 1,
    }

    /// <summary>How free spins change the bet area.</summary>
    public enum BetFrespinDisplayType
    {
        /// <summary>It gets narrower.</summary>
        Size = 0,

        /// <summary>Another object takes its place.</summary>
        Object = 1,
    }

    /// <summary>Each name is that of a trigger, too.</summary>
    public enum SummaryAnimType
    {
        Default = 0,
        Blink = 1,
        Transition = 2,
        Highlight1 = 3,
        Highlight2 = 4,
        Highlight3 = 5,
    }

    /// <summary>How a button looks in one of the bar's modes.</summary>
    [AuthoredRecord]
    public sealed class ButtonSpriteInfo
    {
        public Image? image;

        /// <summary>Also what the button shows while nothing is done to it.</summary>
        public Sprite? highlighted;
        public Sprite? pressed;
        public Sprite? disabled;
    }
}

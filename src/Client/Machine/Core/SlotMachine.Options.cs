namespace SlotGame.Machine;

/// <summary>The choices that a machine's template or its host can make.</summary>
partial class SlotMachine
{
    /// <summary>When the displayed jackpots are refreshed.</summary>
    public enum ResetJackpotCoins
    {
        Idle = 0,
        SpinStart = 1,
    }

    /// <summary>How win lines are repeated.</summary>
    [Flags]
    public enum WinningLinesRepeatType
    {
        AllLines = 1,
        SingleLine = 2,
        JackpotSymbols = 4,
    }

    /// <summary>Whether popups stay until the player closes them.</summary>
    public enum HoldType
    {
        On = 0,
        Off = 1,
        Auto = 2,
    }

    /// <summary>When strips that were sent for the next spin come into force.</summary>
    public enum UpdateNextReelType
    {
        ResultEnd = 0,
        SpinStop = 1,
    }

    /// <summary>What the highest total bet goes by.</summary>
    public enum MaxbetType
    {
        Coin = 0,
        Index = 1,
    }

    public enum LetterCase
    {
        None = 0,
        Lower = 1,
        Upper = 2,
    }

    /// <summary>Machine items stop together or one after another.</summary>
    public enum MachineItemsStopType
    {
        All = 0,
        Sequence = 1,
    }

    /// <summary>A part of the host's user interface.</summary>
    public enum OutsideUIType
    {
        All = 0,
        Top = 1,
        Side = 2,
    }

    /// <summary>A part of the whole user interface, the machine's bar included.</summary>
    public enum GameUIType
    {
        All = 0,
        Top = 1,
        Machine = 2,
        Side = 3,
    }
}

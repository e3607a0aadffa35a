namespace Pelmora.Server.Features.Seas;

/// <summary>What this room refuses besides the common reasons. The client shows the texts to the player.</summary>
static class SeaRefusals
{
    public static Refusal UnknownSea => new(40, "unknown sea");

    /// <summary>The player's level is too low for the sea, or the story before it isn't told.</summary>
    public static Refusal LockedSea => new(41, "locked sea");

    /// <summary>The story of the sea is told, so nothing more is sold for it.</summary>
    public static Refusal FinishedSea => new(42, "finished sea");

    public static Refusal FullSea => new(43, "full sea");

    /// <summary>A sea takes one swimmer of a kind.</summary>
    public static Refusal AlreadyThere => new(44, "already in this sea");

    public static Refusal NotYours => new(45, "not in your stock");

    public static Refusal NobodyToFeed => new(46, "no fish to feed");

    public static Refusal LevelTooLow => new(47, "level too low");

    public static Refusal OneIsFree => new(48, "only one is free");

    public static Refusal NotEnoughPearls => new(49, "not enough pearls");

    public static Refusal NotEnoughTickets => new(50, "not enough tickets");
}

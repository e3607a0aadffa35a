namespace Pelmora.Server.Features.Seas;

/// <summary>What this room refuses besides the common reasons. The client shows the texts to the player.</summary>
static class SeaRefusals
{
    public static Refusal UnknownSea => new(40, "This sea isn't on the map.");

    /// <summary>The player's level is too low for the sea, or the story before it isn't told.</summary>
    public static Refusal LockedSea => new(41, "This sea is still locked.");

    /// <summary>The story of the sea is told, so nothing more is sold for it.</summary>
    public static Refusal FinishedSea => new(42, "The story of this sea is already complete.");

    public static Refusal FullSea => new(43, "This sea is full.");

    /// <summary>A sea takes one swimmer of a kind.</summary>
    public static Refusal AlreadyThere => new(44, "This one already lives in this sea.");

    public static Refusal NotYours => new(45, "You don't have this fish.");

    public static Refusal NobodyToFeed => new(46, "There are no fish to feed yet.");

    public static Refusal LevelTooLow => new(47, "Your level is too low for this.");

    public static Refusal OneIsFree => new(48, "Only the first one is free.");

    public static Refusal NotEnoughPearls => new(49, "You don't have enough pearls.");

    public static Refusal NotEnoughTickets => new(50, "You don't have enough tickets.");

    public static Refusal BadTitle => new(51, "Please choose another title.");

    public static Refusal BadPicture => new(52, "This picture can't be used.");
}

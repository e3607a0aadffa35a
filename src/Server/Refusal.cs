namespace Pelmora.Server;

/// <summary>
/// A request that the server doesn't carry out. Nothing has changed then, and the reply tells the code in "ret" and the text
/// in "error". The client acts on the short ones, and shows the sentences to the player.
/// </summary>
public sealed class Refusal(int code, string text) : Exception(text)
{
    public int Code => code;

    /// <summary>The body is no request, or a value in it is missing or of the wrong kind.</summary>
    public static Refusal BadRequest(string why) => new(1, $"bad request: {why}");

    public static Refusal UnknownRequest => new(2, "unknown request");

    /// <summary>The session has ended, or belongs to somebody else. The client begins anew.</summary>
    public static Refusal InvalidSession => new(3, "invalid sessid");

    /// <summary>Login: the proof of the maker's login isn't known.</summary>
    public static Refusal InvalidTicket => new(4, "invalid ticket");

    /// <summary>Login: there is no such player. The client registers again.</summary>
    public static Refusal NoPlayer => new(5, "no uid");

    /// <summary>Login: the player asked for the account to be deleted, and can still take it back.</summary>
    public static Refusal DeletionAsked => new(6, "revoke");

    /// <summary>Login: the account was deleted. The client registers again.</summary>
    public static Refusal Removed => new(7, "removed");

    /// <summary>Login: the operator has closed the game to this player.</summary>
    public static Refusal Blocked => new(8, "blocked");

    /// <summary>The proof of a sign-in wasn't issued by the service that it names.</summary>
    public static Refusal InvalidToken => new(9, "invalid token");

    public static Refusal UnknownSlot => new(10, "This machine doesn't exist.");

    /// <summary>The bet isn't among those that the machine offers.</summary>
    public static Refusal UnknownBet => new(11, "This machine doesn't take that bet.");

    public static Refusal NotEnoughCoins => new(12, "You don't have enough coins.");

    /// <summary>A choice or another action is due before the next spin.</summary>
    public static Refusal MustChoose => new(13, "Please make your choice first.");

    public static Refusal NothingToChoose => new(14, "There is nothing to choose right now.");

    /// <summary>The machine doesn't sell this, or not at this bet or moment.</summary>
    public static Refusal NotForSale => new(15, "This isn't for sale right now.");

    public static Refusal UnknownAction => new(16, "unknown action");

    /// <summary>The player's level hasn't opened the machine yet.</summary>
    public static Refusal LockedSlot(int level) => new(17, $"This machine opens at level {level}.");

    /// <summary>Scenarios and symbols are for those who develop the game.</summary>
    public static Refusal NoTools => new(18, "This server takes no scenarios. Start it with --tools.");

    /// <summary>A nickname that can't be had.</summary>
    public static Refusal Rejected => new(20, "reject");

    /// <summary>The feature isn't open.</summary>
    public static Refusal Closed => new(21, "This isn't open at the moment.");

    /// <summary>What is asked for was never promised, is gone, or was given already.</summary>
    public static Refusal NothingToClaim => new(22, "There is nothing to collect here.");

    /// <summary>It will be there to claim, but not yet.</summary>
    public static Refusal NotDue => new(23, "This isn't ready yet.");

    /// <summary>The proof of a payment is forged, or is one for something else.</summary>
    public static Refusal InvalidReceipt => new(24, "This payment could not be confirmed.");

    /// <summary>A link of the fan page that never brought anything, or no longer does.</summary>
    public static Refusal UnknownLink => new(26, "LinkIdInvalid");

    /// <summary>A link of the fan page that this player has followed before.</summary>
    public static Refusal LinkUsed => new(27, "AlreadyReceived");

    /// <summary>The server keeps no more players.</summary>
    public static Refusal Full => new(97, "This server has no room for another player.");

    /// <summary>A file of the server isn't to be had just now; the sentence says which, and why.</summary>
    public static Refusal Storage(string sentence) => new(98, sentence);

    /// <summary>The fault is the server's own.</summary>
    public static Refusal ServerError => new(99, "Something went wrong on the server. Please try again.");
}

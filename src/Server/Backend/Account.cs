namespace Pelmora.Server.Backend;

using System.Security.Cryptography;

/// <summary>One account with the games' maker.</summary>
public sealed class Account
{
    public string PlayerId { get; set; } = "";

    public string Name { get; set; } = "";

    public byte[] Salt { get; set; } = [];

    public byte[] PasswordHash { get; set; } = [];

    public string DisplayName { get; set; } = "";

    public string Email { get; set; } = "";

    /// <summary>Unix seconds, or 0 before the first login.</summary>
    public long LastLogin { get; set; }

    /// <summary>Stand for the tickets of the latest logins, but can't be used as such.</summary>
    public List<string> TicketDigests { get; set; } = [];

    /// <summary>What other services call the player, by their kind.</summary>
    public Dictionary<string, string> Links { get; set; } = [];

    public Dictionary<string, string> Data { get; set; } = [];

    public Dictionary<string, string> PublisherData { get; set; } = [];

    public Dictionary<string, int> Statistics { get; set; } = [];

    /// <summary>What was paid in the store and not yet confirmed by the game.</summary>
    public List<OpenOrder> OpenOrders { get; set; } = [];

    /// <summary>The ids of the orders whose receipts were validated.</summary>
    public HashSet<string> ValidatedOrders { get; set; } = [];

    /// <summary>The ids of the orders that a player who was deleted has had the goods of.</summary>
    public HashSet<string> FormerOrders { get; set; } = [];

    /// <summary>The key of <see cref="Links"/>: an account can have a link with each portal.</summary>
    public static string LinkKey(string kind, string connection) => kind == Contract.IdentityKinds.OpenId ? $"{kind} {connection}" : kind;

    public void SetPassword(string password, byte[] salt, int rounds)
    {
        Salt = salt;
        PasswordHash = Hash(password, salt, rounds);
    }

    /// <summary>An account without a password can't be entered with one.</summary>
    public bool HasPassword(string password, int rounds) =>
        PasswordHash.Length > 0 && CryptographicOperations.FixedTimeEquals(PasswordHash, Hash(password, Salt, rounds));

    static byte[] Hash(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA256, 32);
}

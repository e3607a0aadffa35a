namespace Pelmora.Server.Data.Accounts;

/// <summary>The made-up people as whom anybody may sign in. They are all friends of each other.</summary>
public static class TestProfiles
{
    /// <summary>The first two take over the account that signs in with them; the others have played before, and bring their own.</summary>
    public static readonly Row[] All =
    [
        new("1001", "Marina", "Reef"),
        new("1002", "Finn", "Harbor") { FormerId = "T1002" },
        new("1003", "Coral", "Bay") { Level = 12, Coins = 8_000_000, FormerId = "T1003", HasAgreedToTransfer = true },
        new("1004", "Otto", "Deep") { Level = 30, Coins = 45_000_000 },
    ];

    public static Row? Find(string id) => Array.Find(All, row => row.Id == id);

    public sealed record Row(string Id, string FirstName, string LastName)
    {
        /// <summary>Where the profile's own account begins; 0 for a profile without one.</summary>
        public long Level { get; init; }

        public long Coins { get; init; }

        /// <summary>What the game's former publisher called the player; empty for one who never played there.</summary>
        public string FormerId { get; init; } = "";

        public bool HasAgreedToTransfer { get; init; }

        public string Name => $"{FirstName} {LastName}";

        public string Picture => $"profile-{Id}";

        /// <summary>The social network gives every business its own number for a person.</summary>
        public string BusinessId => $"9{Id}";

        public string PortalId => $"PQ{Id}";
    }
}

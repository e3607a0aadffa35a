namespace Pelmora.Server.Backend;

using System.Text.Json;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>All accounts, one file each, and who is logged in.</summary>
public sealed class AccountBook
{
    /// <summary>Anybody may open accounts, so there has to be an end to what that puts on the disk and into memory.</summary>
    const int MostAccounts = 500, LargestAccount = 64 << 10;

    /// <summary>How many devices can play with one account before the first has to log in again.</summary>
    const int MostTickets = 10;

    readonly string folder;
    readonly Func<int, byte[]> secrets;
    readonly int passwordRounds;
    readonly List<Account> accounts = [];
    readonly Dictionary<string, byte[]> saved = [];

    public AccountBook(string folder, Func<int, byte[]> secrets, int passwordRounds)
    {
        this.folder = folder;
        this.secrets = secrets;
        this.passwordRounds = passwordRounds;
        IEnumerable<string> files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json").Concat(Directory.GetFiles(folder, "*" + KeptFile.CopyEnding)) : [];
        // An account that is lost costs no coins: the device that it belonged to opens a new one for its player.
        foreach (string path in files.Select(file => file.EndsWith(KeptFile.CopyEnding) ? file[..^KeptFile.CopyEnding.Length] : file).Distinct())
            if (new KeptFile(path).Read(data => Parse(data) is not null) is { } kept && Parse(kept) is { } account)
            {
                accounts.Add(account);
                saved[account.PlayerId] = kept;
            }
    }

    public Account? FindByName(string name) => name == "" ? null : accounts.Find(account => account.Name == name);

    public Account? FindByEmail(string email) =>
        email == "" ? null : accounts.Find(account => string.Equals(account.Email, email, StringComparison.OrdinalIgnoreCase));

    public Account? FindByIdentity(string kind, string id) =>
        accounts.Find(account => account.Links.GetValueOrDefault(kind) == id);

    public Account? FindById(string playerId) => accounts.Find(account => account.PlayerId == playerId);

    public Account? FindByTicket(string ticket)
    {
        string digest = SecretDigest.Of(ticket);
        return accounts.Find(account => account.TicketDigests.Contains(digest));
    }

    public Account Create()
    {
        if (accounts.Count >= MostAccounts)
            throw new Refusal(BackendCodes.InvalidParameters, "There are too many accounts");
        Account account = new() { PlayerId = Secret(8).ToUpperInvariant() };
        accounts.Add(account);
        return account;
    }

    public void SetPassword(Account account, string password) => account.SetPassword(password, secrets(16), passwordRounds);

    public bool HasPassword(Account account, string password) => account.HasPassword(password, passwordRounds);

    /// <summary>An account that can't be saved is again what its file says.</summary>
    public void Save(Account account)
    {
        byte[] text = JsonSerializer.SerializeToUtf8Bytes(account);
        try
        {
            if (text.Length > LargestAccount)
                throw new Refusal(BackendCodes.InvalidParameters, "The account holds too much");
            new KeptFile(Path.Combine(folder, $"{account.PlayerId}.json")).Write(text);
            saved[account.PlayerId] = text;
        }
        catch
        {
            Revert(account);
            throw;
        }
    }

    /// <summary>
    /// Logs the account in, once it is saved. The ticket outlives the server: a game that runs on meanwhile has no other, and couldn't buy.
    /// </summary>
    public string Open(Account account)
    {
        string ticket = Secret(24);
        if (account.TicketDigests.Count >= MostTickets)
            account.TicketDigests.RemoveAt(0);
        account.TicketDigests.Add(SecretDigest.Of(ticket));
        return ticket;
    }

    void Revert(Account account)
    {
        accounts.Remove(account);
        if (saved.TryGetValue(account.PlayerId, out byte[]? text))
            accounts.Add(Parse(text)!);
    }

    static Account? Parse(byte[] text)
    {
        try { return JsonSerializer.Deserialize<Account>(text) is { PlayerId.Length: > 0 } account ? account : null; }
        catch (JsonException) { return null; }
    }

    string Secret(int bytes) => Convert.ToHexStringLower(secrets(bytes));
}

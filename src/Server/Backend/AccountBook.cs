namespace Pelmora.Server.Backend;

using System.Text.Json;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>All accounts, one file each, and who is logged in.</summary>
public sealed class AccountBook
{
    /// <summary>Anybody may open accounts, so there has to be an end to what that puts on the disk and into memory.</summary>
    const int MostAccounts = 500, LargestAccount = 64 << 10, MostSessions = 2000;

    readonly string folder;
    readonly Func<int, byte[]> secrets;
    readonly List<Account> accounts = [];
    readonly Dictionary<string, byte[]> saved = [];
    readonly OrderedDictionary<string, Account> sessions = [];

    public AccountBook(string folder, Func<int, byte[]> secrets)
    {
        this.folder = folder;
        this.secrets = secrets;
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

    public Account? FindByTicket(string ticket) => sessions.GetValueOrDefault(ticket);

    public Account Create()
    {
        if (accounts.Count >= MostAccounts)
            throw new Refusal(BackendCodes.InvalidParameters, "There are too many accounts");
        Account account = new() { PlayerId = Secret(8).ToUpperInvariant() };
        accounts.Add(account);
        return account;
    }

    public void SetPassword(Account account, string password) => account.SetPassword(password, secrets(16));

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

    /// <summary>Logs the account in; the ticket is good until the server ends.</summary>
    public string Open(Account account)
    {
        string ticket = Secret(24);
        if (sessions.Count >= MostSessions)
            sessions.RemoveAt(0);
        sessions.Add(ticket, account);
        return ticket;
    }

    /// <summary>Its sessions end, since they hold the changed account.</summary>
    void Revert(Account account)
    {
        accounts.Remove(account);
        if (saved.TryGetValue(account.PlayerId, out byte[]? text))
            accounts.Add(Parse(text)!);
        foreach (string ticket in sessions.Keys.Where(ticket => sessions[ticket] == account).ToArray())
            sessions.Remove(ticket);
    }

    static Account? Parse(byte[] text)
    {
        try { return JsonSerializer.Deserialize<Account>(text) is { PlayerId.Length: > 0 } account ? account : null; }
        catch (JsonException) { return null; }
    }

    string Secret(int bytes) => Convert.ToHexStringLower(secrets(bytes));
}

namespace Pelmora.Server.Backend;

using System.Text.Json;
using Pelmora.Engine;

/// <summary>All accounts, one file each, and who is logged in.</summary>
public sealed class AccountBook
{
    readonly string folder;
    readonly Func<int, byte[]> secrets;
    readonly List<Account> accounts = [];
    readonly Dictionary<string, Account> sessions = [];

    public AccountBook(string folder, Func<int, byte[]> secrets)
    {
        this.folder = folder;
        this.secrets = secrets;
        foreach (string path in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : [])
            try
            {
                accounts.Add(JsonSerializer.Deserialize<Account>(File.ReadAllBytes(path))!);
            }
            catch (JsonException e)
            {
                Log.Error($"{path} can't be read: {e.Message}");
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
        Account account = new() { PlayerId = Secret(8).ToUpperInvariant() };
        accounts.Add(account);
        return account;
    }

    public void SetPassword(Account account, string password) => account.SetPassword(password, secrets(16));

    public void Save(Account account) =>
        SafeFile.Write(Path.Combine(folder, $"{account.PlayerId}.json"), JsonSerializer.SerializeToUtf8Bytes(account));

    /// <summary>Logs the account in; the ticket is good until the server ends.</summary>
    public string Open(Account account)
    {
        string ticket = Secret(24);
        sessions.Add(ticket, account);
        return ticket;
    }

    string Secret(int bytes) => Convert.ToHexStringLower(secrets(bytes));
}

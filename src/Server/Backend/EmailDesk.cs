/*
 * Registers and logs in accounts by e-mail address, on the same kind of account book that the
 * other desk uses. Answer reads the credentials once for all calls and picks the handler by name;
 * replies and errors are plain objects of different shapes, hence the return type.
 */
namespace Pelmora.Server.Backend;

using Pelmora.Contract;

/// <summary>The maker's service for accounts that are entered with an e-mail address. It sends no mail.</summary>
public sealed class EmailDesk(AccountBook accounts)
{
    /// <summary>The reply to a call; null when there is no such call.</summary>
    public object? Answer(string call, string body)
    {
        Credentials sent;
        // The body is read before the name is looked at, so an unreadable one gives AuthError even
        // for an unknown call.
        try
        {
            sent = Wire.Read<Credentials>(body);
        }
        catch (WireException e)
        {
            return Failure("AuthError", e.Message);
        }
        return call switch
        {
            "RegisterEmailUser" => Register(sent),
            "LoginWithEmailAddress" => Login(sent),
            "SendRecoveryEmail" => accounts.FindByEmail(sent.email) is null
                ? Failure("SendRecoveryEmailError", "User not found") : new EmailReply(),
            _ => null,
        };
    }

    object Register(Credentials sent)
    {
        // Checked before Create, which adds the account to the book immediately.
        if (sent.email.IndexOf('@') < 1 || sent.password == "" || accounts.FindByEmail(sent.email) is not null)
            return Failure("EmailAddressNotAvailable", "Email address not available");
        Account account = accounts.Create();
        account.Email = sent.email;
        accounts.SetPassword(account, sent.password);
        accounts.Save(account);
        // Carries no access token, so the player still has to log in.
        return new EmailReply { pid = account.PlayerId };
    }

    object Login(Credentials sent)
    {
        if (accounts.FindByEmail(sent.email) is not { } account || !accounts.HasPassword(account, sent.password))
            return Failure("AuthError", "Invalid email address or password");
        // Open adds the ticket's digest to the account, so it has to come before Save.
        EmailReply reply = new() { pid = account.PlayerId, accessToken = accounts.Open(account), verificationStatus = "Confirmed" };
        accounts.Save(account);
        return reply;
    }

    static object Failure(string code, string message) =>
        new Dictionary<string, object> { ["error"] = new Dictionary<string, string> { ["code"] = code, ["message"] = message } };

    sealed class Credentials
    {
        public string email = "";
        public string password = "";
    }

    sealed class EmailReply
    {
        public string? pid;
        public string? accessToken;
        public string? verificationStatus;
    }
}

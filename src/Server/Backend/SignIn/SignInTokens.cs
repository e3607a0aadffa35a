namespace Pelmora.Server.Backend;

using System.Security.Cryptography;
using System.Text;

/// <summary>
/// Issues the tokens of all services that this server stands in for, and knows them again. They are signed, so none has to be kept;
/// one service's token is worth nothing at another.
/// </summary>
public sealed class SignInTokens(ServerContext server)
{
    /// <summary>Issuers beside those of <see cref="Pelmora.Contract.IdentityKinds"/>. A portal's id tokens go by its connection.</summary>
    public const string PortalConnection = "palqo", PortalAccess = "palqo access", FormerPublisher = "tansoro";

    const int NonceBytes = 8;

    public string Issue(string issuer, string subject)
    {
        string claim = $"{Convert.ToHexStringLower(Encoding.UTF8.GetBytes(subject))}.{Convert.ToHexStringLower(server.Options.Secrets(NonceBytes))}";
        return $"{claim}.{server.Key.SignToken(issuer, claim)}";
    }

    /// <summary>Whom the token stands for; null when that issuer hasn't made it.</summary>
    public string? SubjectOf(string issuer, string token)
    {
        if (token.Split('.') is not [string subject, string nonce, string signature])
            return null;
        byte[] expected = Encoding.UTF8.GetBytes(server.Key.SignToken(issuer, $"{subject}.{nonce}"));
        return CryptographicOperations.FixedTimeEquals(expected, Encoding.UTF8.GetBytes(signature))
            ? Encoding.UTF8.GetString(Convert.FromHexString(subject))
            : null;
    }
}

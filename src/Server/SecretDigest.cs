namespace Pelmora.Server;

using System.Security.Cryptography;
using System.Text;

/// <summary>What the server keeps of a secret that it has given away, so that nobody can use what he reads in its files.</summary>
static class SecretDigest
{
    public static string Of(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}

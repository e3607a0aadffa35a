namespace Pelmora.Server;

using System.Security.Cryptography;
using System.Text;
using Pelmora.Engine;

/// <summary>
/// The server's own secret. It is made at the first start and stays with the data, readable by nobody else; the passwords of
/// the players' accounts come from it, so that they need not be kept.
/// </summary>
public sealed class ServerKey
{
    const int Length = 32;

    readonly byte[] key;

    public ServerKey(string path, Func<int, byte[]> secrets)
    {
        KeptFile file = new(path);
        byte[]? kept = file.Read(data => data.Length == Length);
        key = kept ?? secrets(Length);
        if (kept is null)
            file.Write(key);
    }

    public string PasswordOf(long player) => Digest($"account {player}");

    public string SignReceipt(string receipt) => Digest($"receipt {receipt}");

    public string SignToken(string issuer, string claim) => Digest($"token {issuer} {claim}");

    string Digest(string text) => Convert.ToHexStringLower(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text)));
}

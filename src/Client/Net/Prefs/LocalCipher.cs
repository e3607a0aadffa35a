namespace Keltro;

using System.Security.Cryptography;
using System.Text;

/// <summary>The form of values on this device. Its ciphers are weak by today's measure, and stored entries rely on them.</summary>
static class LocalCipher
{
    static readonly UTF8Encoding strictText = new(false, throwOnInvalidBytes: true);

    public static string NameOf(string key) => Encoding.UTF8.GetString(Digest(key));

    public static string Encipher(string text)
    {
        using TripleDES cipher = Make();
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }

    /// <summary>Null for what was never enciphered, was damaged, or belongs to another pass phrase.</summary>
    public static string? Decipher(string stored)
    {
        try
        {
            using TripleDES cipher = Make();
            return strictText.GetString(cipher.DecryptEcb(Convert.FromBase64String(stored), PaddingMode.PKCS7));
        }
        catch (Exception e) when (e is FormatException or CryptographicException or DecoderFallbackException)
        {
            return null;
        }
    }

    /// <summary>Two keys, of which the first works twice.</summary>
    static TripleDES Make()
    {
        byte[] keys = Digest(PassPhrase.Value);
        TripleDES cipher = TripleDES.Create();
        cipher.Key = [.. keys, .. keys.AsSpan(0, 8)];
        return cipher;
    }

    static byte[] Digest(string text) => MD5.HashData(Encoding.UTF8.GetBytes(text));
}

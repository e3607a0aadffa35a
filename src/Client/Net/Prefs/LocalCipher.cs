namespace Keltro;

using System.Security.Cryptography;
using System.Text;

/// <summary>The form of values on this device. Its ciphers are weak by today's measure, and stored entries rely on them.</summary>
static class LocalCipher
{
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

    static readonly UTF8Encoding strictText = new(false, throwOnInvalidBytes: true);

    static TripleDES Make()
    {
        TripleDES cipher = TripleDES.Create();
        cipher.Key = Digest(PassPhrase.Value);
        return cipher;
    }

    static byte[] Digest(string text) => MD5.HashData(Encoding.UTF8.GetBytes(text));
}

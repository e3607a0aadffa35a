namespace Keltro;

using System.Security.Cryptography;
using System.Text;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame.IO;

/// <summary>
/// What the values on this device are enciphered with. A build can bring its own; otherwise the first start makes one and
/// keeps it beside the player's data, for the player's eyes only.
/// </summary>
static class PassPhrase
{
    const string FILE_NAME = "local.key";
    const int LENGTH = 38;

    static string? made;
    static string? madeFor;

    static PassPhrase() => World.Beginning += () => made = null;

    public static string Value => Load();

    /// <exception cref="StorageException">The file can't be read or kept just now.</exception>
    public static string Load() => ServerSettings.Current.LocalEncryptKey is { Length: > 0 } given ? given : Own(Path.Combine(Folders.Root, FILE_NAME));

    static string Own(string path)
    {
        if (made is not null && madeFor == path)
            return made;
        KeptFile file = new(path);
        made = file.Read(data => data.Length == LENGTH) is { } kept ? Encoding.ASCII.GetString(kept) : Make(file);
        madeFor = path;
        if (file.LostAt is { } aside)
            DataLosses.Report($"The key to this device's settings was damaged, so the settings have been reset; your coins are safe. The old file is kept as {aside}");
        return made;
    }

    static string Make(KeptFile file)
    {
        string phrase = new([.. Enumerable.Range(0, LENGTH).Select(_ => (char)RandomNumberGenerator.GetInt32('!', '~' + 1))]);
        file.Write(Encoding.ASCII.GetBytes(phrase));
        return phrase;
    }
}

namespace Keltro;

using System.Security.Cryptography;
using System.Text;
using Keltro.Net;
using Pelmora.Engine;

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

    public static string Value => ServerSettings.Current.LocalEncryptKey is { Length: > 0 } given ? given : Own(Path.Combine(Folders.Root, FILE_NAME));

    static string Own(string path)
    {
        if (made is not null && madeFor == path)
            return made;
        madeFor = path;
        return made = SafeFile.Read(path) is { Length: LENGTH } kept ? Encoding.ASCII.GetString(kept) : Make(path);
    }

    static string Make(string path)
    {
        string phrase = new([.. Enumerable.Range(0, LENGTH).Select(_ => (char)RandomNumberGenerator.GetInt32('!', '~' + 1))]);
        FileStreamOptions ownerOnly = new() { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            ownerOnly.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.Delete(path);
            using FileStream file = new(path, ownerOnly);
            file.Write(Encoding.ASCII.GetBytes(phrase));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"What this device keeps can't be read again, since its key can't be saved: {e.Message}");
        }
        return phrase;
    }
}

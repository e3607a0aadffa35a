namespace Keltro.Popup;

/// <summary>The notices of what others have made and the game uses. Each is a file of its own, called like the work.</summary>
static class LicenseNotices
{
    const string Folder = "Licenses/";

    public static IEnumerable<string> Read() =>
        from name in typeof(LicenseNotices).Assembly.GetManifestResourceNames()
        where name.StartsWith(Folder, StringComparison.Ordinal)
        orderby name
        select $"\n<size=32>{name[Folder.Length..]}</size>\n\n{ReadText(name)}";

    static string ReadText(string name)
    {
        using StreamReader reader = new(typeof(LicenseNotices).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd().Trim();
    }
}

namespace Pelmora.Engine;

/// <summary>A type face.</summary>
public sealed class Font : Asset
{
    /// <summary>The kind of bundle entry that holds one: the file as it is.</summary>
    public const string Format = "font";

    static Font? standIn;

    FontFace? face;

    public Font(ReadOnlyMemory<byte> data) => Data = data;

    public ReadOnlyMemory<byte> Data { get; private set; }

    /// <summary>Whether the letters are made at whatever size is asked for. Some layouts treat fonts that aren't apart.</summary>
    public bool IsDynamic { get; set; } = true;

    /// <summary>For texts without a font, and for letters that a font lacks. The program names it; until then the system's is taken.</summary>
    public static Font Default { get => standIn.OrNull() ?? SystemFont.Shared; set => standIn = value; }

    internal FontFace Face => face ??= new FontFace(Data);

    /// <summary>Lets bundles hold fonts.</summary>
    internal static void Register() =>
        AssetFormats.Register(Format, static (_, path, data) => new Font(data.ToArray()) { Name = BundleFile.ShortName(path) });

    protected internal override void Release() => Data = default;
}

/// <summary>Some font that the machine has, so that a text shows even before any content is there.</summary>
static class SystemFont
{
    static readonly string[] preferred = ["DejaVuSans.ttf", "LiberationSans-Regular.ttf", "NotoSans-Regular.ttf", "Arial.ttf"];

    static readonly Lazy<Font> shared = new(Find);

    public static Font Shared => shared.Value;

    static Font Find()
    {
        string[] folders =
        [
            "/usr/share/fonts", "/usr/local/share/fonts", "/System/Library/Fonts", Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        ];
        EnumerationOptions everywhere = new() { RecurseSubdirectories = true, IgnoreInaccessible = true, MatchCasing = MatchCasing.CaseInsensitive };
        try
        {
            string[] files = [.. folders.Where(Directory.Exists).SelectMany(f => Directory.EnumerateFiles(f, "*.ttf", everywhere))];
            string? best = preferred.Select(name => files.FirstOrDefault(f => f.EndsWith(name, StringComparison.OrdinalIgnoreCase)))
                .FirstOrDefault(f => f is not null) ?? files.Order(StringComparer.Ordinal).FirstOrDefault();
            if (best is not null)
                return new Font(File.ReadAllBytes(best)) { Name = Path.GetFileNameWithoutExtension(best) };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The system's fonts can't be read: {e.Message}");
        }
        Log.Warning("There is no font: texts without one of their own stay empty");
        return new Font(default) { Name = "none" };
    }
}

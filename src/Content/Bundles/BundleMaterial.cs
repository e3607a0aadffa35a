namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>The pictures, sounds and fonts that a bundle holds, by path: first as recipes, then made all at once.</summary>
sealed class BundleMaterial(string bundle)
{
    public string Bundle => bundle;

    public SortedDictionary<string, Picture> Pictures { get; } = new(StringComparer.Ordinal);

    public SortedDictionary<string, SoundRecipe> Sounds { get; } = new(StringComparer.Ordinal);

    public SortedDictionary<string, FontFile> Fonts { get; } = new(StringComparer.Ordinal);

    public IReadOnlySet<string> Paths => new HashSet<string>([.. Pictures.Keys, .. Sounds.Keys, .. Fonts.Keys]);

    /// <summary>Everything that decides on the result, except the code of the recipes. Ask when all is noted.</summary>
    public string Signature => field ??= string.Join('\n', (IEnumerable<string>)[
        bundle,
        .. Pictures.AsParallel().AsOrdered().Select(p => $"{p.Key} {p.Value.Signature}"),
        .. Sounds.Select(s => $"{s.Key} {s.Value.Name}"),
        .. Fonts.Select(f => $"{f.Key} {f.Value.Name}")]);

    public List<BundleEntry> Make()
    {
        Task<BundleEntry[]> sounds = Task.Run(() => Sounds.AsParallel().SelectMany(s => Packed(w => w.Add(s.Key, s.Value.Render(), s.Value.Step))).ToArray());
        Dictionary<Picture, Sprite> sprites = Atlas.Pack(Pictures.Values.Distinct<Picture>(ReferenceEqualityComparer.Instance).AsParallel().Select(Drawing.Of));
        Texture[] pages = [.. sprites.Values.Select(s => s.Texture).Distinct()];
        BundleEntry[] pictures = [.. pages.AsParallel().SelectMany((page, number) => Packed(w => w.Add($"pages/{number:00}", page, ExactAreas(page, sprites))))];
        return
        [
            .. pictures,
            .. Pictures.SelectMany(p => Packed(w => w.Add(p.Key, sprites[p.Value]))),
            .. Fonts.SelectMany(f => Packed(w => w.Add(f.Key, Font.Format, f.Value.Read()))),
            .. sounds.Result,
        ];
    }

    /// <summary>
    /// What there is once for each machine may lose a little, except in pictures that are drawn much larger than they are: small sliced
    /// ones, and tiles. Null for a page that must not change.
    /// </summary>
    List<Rect>? ExactAreas(Texture page, Dictionary<Picture, Sprite> sprites)
    {
        const int SmallPage = 256 * 256;
        bool isOfMachine = bundle.Split('_') is ["slot" or "paytable", var id] && (id == "posters" || id.All(char.IsAsciiDigit));
        if (!isOfMachine || page.Wrap == TextureWrap.Repeat || page.Width * page.Height < SmallPage)
            return null;
        return [.. sprites.Where(s => s.Value.Texture == page && s.Key.Border != default && s.Key.Width * s.Key.Height < SmallPage).Select(s => s.Value.Area)];
    }

    IEnumerable<BundleEntry> Packed(Action<BundleWriter> add)
    {
        BundleWriter writer = new(bundle, default);
        add(writer);
        return writer.Entries.Select(e => new BundleEntry(e.Path, e.Kind, e.Data));
    }
}

readonly record struct BundleEntry(string Path, string Kind, ReadOnlyMemory<byte> Data);

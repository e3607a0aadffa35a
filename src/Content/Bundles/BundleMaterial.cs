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
        Task<BundleEntry[]> sounds = Task.Run(() => Sounds.AsParallel().SelectMany(s => Packed(w => w.Add(s.Key, s.Value.Render()))).ToArray());
        Dictionary<Picture, Sprite> sprites = Atlas.Pack(Pictures.Values.Distinct<Picture>(ReferenceEqualityComparer.Instance).AsParallel().Select(Drawing.Of));
        Texture[] pages = [.. sprites.Values.Select(s => s.Texture).Distinct()];
        BundleEntry[] pictures = [.. pages.AsParallel().SelectMany((page, number) => Packed(w => w.Add($"pages/{number:00}", page)))];
        return
        [
            .. pictures,
            .. Pictures.SelectMany(p => Packed(w => w.Add(p.Key, sprites[p.Value]))),
            .. Fonts.SelectMany(f => Packed(w => w.Add(f.Key, Font.Format, f.Value.Read()))),
            .. sounds.Result,
        ];
    }

    IEnumerable<BundleEntry> Packed(Action<BundleWriter> add)
    {
        BundleWriter writer = new(bundle, default);
        add(writer);
        return writer.Entries.Select(e => new BundleEntry(e.Path, e.Kind, e.Data));
    }
}

readonly record struct BundleEntry(string Path, string Kind, ReadOnlyMemory<byte> Data);

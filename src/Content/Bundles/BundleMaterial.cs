namespace Pelmora.Content;

using System.Collections.Concurrent;
using Pelmora.Engine;

/// <summary>The pictures, sounds and fonts that a bundle holds, by path: first as recipes, then made all at once.</summary>
sealed class BundleMaterial(string bundle)
{
    /// <summary>Each piece takes some fifty megabytes, and the pictures that are drawn meanwhile need the room.</summary>
    const int MusicAtOnce = 2;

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
        Task<BundleEntry[]> effects = Render(Sounds.Where(s => !s.Value.IsMusic), Environment.ProcessorCount);
        Task<BundleEntry[]> music = Render(Sounds.Where(s => s.Value.IsMusic), MusicAtOnce);
        ConcurrentBag<AtlasPage> pages = [];
        ConcurrentBag<BundleEntry> pixels = [];
        ConcurrentBag<Drawing> small = [];
        int lastPage = -1;

        // Large pictures are packed at once, so that few of them are in memory together.
        Parallel.ForEach(Pictures.Values.Distinct<Picture>(ReferenceEqualityComparer.Instance), picture =>
        {
            Drawing drawing = Drawing.Of(picture);
            if (Atlas.IsAlone(drawing))
                Pack(Atlas.PageOf(drawing));
            else
                small.Add(drawing);
        });
        Drawing.Purge();
        Parallel.ForEach(Atlas.Pack(small), Pack);
        Dictionary<Picture, Sprite> sprites = new(pages.SelectMany(page => page.Sprites), ReferenceEqualityComparer.Instance);
        return
        [
            .. pixels,
            .. Pictures.SelectMany(p => Packed(w => w.Add(p.Key, sprites[p.Value]))),
            .. Fonts.SelectMany(f => Packed(w => w.Add(f.Key, Font.Format, f.Value.Read()))),
            .. effects.Result,
            .. music.Result,
        ];

        void Pack(AtlasPage page)
        {
            pages.Add(page);
            using LoosePixels composed = page.Compose();
            foreach (BundleEntry entry in Packed(w => w.Add($"pages/{Interlocked.Increment(ref lastPage):00}", page.Texture, composed.Bytes, ExactAreas(page))))
                pixels.Add(entry);
        }
    }

    /// <summary>
    /// What there is once for each machine may lose a little, except in pictures that are drawn much larger than they are: small sliced
    /// ones, and tiles. Null for a page that must not change.
    /// </summary>
    List<Rect>? ExactAreas(AtlasPage page)
    {
        const int SmallPage = 256 * 256;
        bool isOfMachine = bundle.Split('_') is ["slot" or "paytable", var id] && (id == "posters" || id.All(char.IsAsciiDigit));
        if (!isOfMachine || page.Texture.Wrap == TextureWrap.Repeat || page.Texture.Width * page.Texture.Height < SmallPage)
            return null;
        return [.. page.Sprites.Where(s => s.Key.Border != default && s.Key.Width * s.Key.Height < SmallPage).Select(s => s.Value.Area)];
    }

    Task<BundleEntry[]> Render(IEnumerable<KeyValuePair<string, SoundRecipe>> sounds, int atOnce) =>
        Task.Run(() => sounds.AsParallel().WithDegreeOfParallelism(atOnce).SelectMany(s => Rendered(s.Key, s.Value)).ToArray());

    BundleEntry[] Rendered(string path, SoundRecipe sound)
    {
        BundleEntry[] entries = [.. Packed(w => w.Add(path, sound.Render(), sound.Step))];
        if (sound.IsMusic)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        return entries;
    }

    IEnumerable<BundleEntry> Packed(Action<BundleWriter> add)
    {
        BundleWriter writer = new(bundle, default);
        add(writer);
        return writer.Entries.Select(e => new BundleEntry(e.Path, e.Kind, e.Data));
    }
}

readonly record struct BundleEntry(string Path, string Kind, ReadOnlyMemory<byte> Data);

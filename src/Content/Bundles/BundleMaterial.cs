namespace Pelmora.Content;

using System.Collections.Concurrent;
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
        .. Pictures.Select(p => $"{p.Key} {p.Value.Signature}"),
        .. Sounds.Select(s => $"{s.Key} {s.Value.Name}"),
        .. Fonts.Select(f => $"{f.Key} {f.Value.Name}")]);

    public List<BundleEntry> Make(Workers workers)
    {
        ConcurrentBag<AtlasPage> pages = [];
        ConcurrentBag<BundleEntry> pixels = [];
        ConcurrentBag<Drawing> small = [];
        ConcurrentBag<BundleEntry> sounds = [];
        int lastPage = -1;

        workers([
            // One after the other: each piece of music takes some fifty megabytes, and the pictures that are drawn meanwhile need the room.
            () =>
            {
                foreach ((string path, SoundRecipe music) in Sounds.Where(s => s.Value.IsMusic))
                {
                    Render(path, music);
                    GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
                }
            },
            .. Sounds.Where(s => !s.Value.IsMusic).Select(s => (Action)(() => Render(s.Key, s.Value))),
            .. Pictures.Values.Distinct<Picture>(ReferenceEqualityComparer.Instance).OrderByDescending(p => (long)p.PixelWidth * p.PixelHeight).SelectMany(p => Drawing.PiecesOf(p, Take)),
        ]);
        Drawing.Purge();
        workers([.. Atlas.Pack(small).Select(page => (Action)(() => Pack(page)))]);
        Dictionary<Picture, Sprite> sprites = new(pages.SelectMany(page => page.Sprites), ReferenceEqualityComparer.Instance);
        return
        [
            .. pixels,
            .. Pictures.SelectMany(p => Packed(w => w.Add(p.Key, sprites[p.Value]))),
            .. Fonts.SelectMany(f => Packed(w => w.Add(f.Key, Font.Format, f.Value.Read()))),
            .. sounds,
        ];

        // Large pictures are packed at once, so that few of them are in memory together.
        void Take(Drawing drawing)
        {
            if (Atlas.IsAlone(drawing))
                Pack(Atlas.PageOf(drawing));
            else
                small.Add(drawing);
        }

        void Pack(AtlasPage page)
        {
            pages.Add(page);
            using LoosePixels composed = page.Compose();
            foreach (BundleEntry entry in Packed(w => w.Add($"pages/{Interlocked.Increment(ref lastPage):00}", page.Texture, composed.Bytes, ExactAreas(page))))
                pixels.Add(entry);
        }

        void Render(string path, SoundRecipe sound)
        {
            foreach (BundleEntry entry in Packed(w => w.Add(path, sound.Render(), sound.Step)))
                sounds.Add(entry);
        }
    }

    /// <summary>
    /// Large scenes, and what there is once for each machine, may lose a little, except in pictures that are drawn much larger than they
    /// are: small sliced ones, and tiles. Null for a page that must not change.
    /// </summary>
    List<Rect>? ExactAreas(AtlasPage page)
    {
        const int SmallPage = 256 * 256, LargeScene = 1 << 20;
        bool isOfMachine = bundle.Split('_') is ["slot" or "paytable", var id] && (id == "posters" || id.All(char.IsAsciiDigit));
        int size = page.Texture.Width * page.Texture.Height;
        bool isScene = size > LargeScene && page.Sprites.Count == 1 && page.Sprites.Keys.All(picture => !picture.Mipmaps && picture.Border == default);
        if (!(isOfMachine || isScene) || page.Texture.Wrap == TextureWrap.Repeat || size < SmallPage)
            return null;
        return [.. page.Sprites.Where(s => s.Key.Border != default && s.Key.Width * s.Key.Height < SmallPage).Select(s => s.Value.Area)];
    }

    IEnumerable<BundleEntry> Packed(Action<BundleWriter> add)
    {
        BundleWriter writer = new(bundle, default);
        add(writer);
        return writer.Entries.Select(e => new BundleEntry(e.Path, e.Kind, e.Data));
    }
}

readonly record struct BundleEntry(string Path, string Kind, ReadOnlyMemory<byte> Data);

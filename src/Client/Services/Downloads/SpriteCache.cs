namespace Keltro.Net;

using Pelmora.Engine;

/// <summary>Downloaded pictures by address. When they take too much room, those that nobody has asked for lately go first.</summary>
sealed class SpriteCache
{
    const long MostPixels = 16 << 20;

    readonly Dictionary<string, LinkedListNode<(string Url, Sprite Sprite)>> byUrl = [];
    readonly LinkedList<(string Url, Sprite Sprite)> latestFirst = [];
    long pixels;

    public Sprite? Find(string? url)
    {
        if (string.IsNullOrEmpty(url) || !byUrl.TryGetValue(url, out LinkedListNode<(string Url, Sprite Sprite)>? node))
            return null;
        latestFirst.Remove(node);
        latestFirst.AddFirst(node);
        return node.Value.Sprite.OrNull();
    }

    public void Add(string url, Sprite sprite)
    {
        Remove(url);
        byUrl[url] = latestFirst.AddFirst((url, sprite));
        pixels += SizeOf(sprite);
        while (pixels > MostPixels && latestFirst.Last is { } oldest && oldest != latestFirst.First)
            Remove(oldest.Value.Url);
    }

    /// <summary>The picture itself lives on for those who still show it.</summary>
    public Sprite? Remove(string url)
    {
        if (!byUrl.Remove(url, out LinkedListNode<(string Url, Sprite Sprite)>? node))
            return null;
        latestFirst.Remove(node);
        pixels -= SizeOf(node.Value.Sprite);
        return node.Value.Sprite;
    }

    static long SizeOf(Sprite sprite) => (long)sprite.Texture.Width * sprite.Texture.Height;
}

namespace Pelmora.Engine;

using System.Collections.Concurrent;

/// <summary>
/// Pictures that were unpacked ahead and haven't been drawn since. Those of popups that nobody opens would wait for ever, so the
/// oldest give way; they are unpacked again when their turn does come.
/// </summary>
public static class WaitingPictures
{
    const long MostBytes = 32 << 20;

    /// <summary>A scene that is being loaded may exceed the limit for this long, until it is first drawn.</summary>
    const long GraceMilliseconds = 4000;

    static readonly ConcurrentQueue<(Texture Texture, long Since)> arrivals = new();
    static readonly List<(Texture Texture, long Since)> waiting = [];

    /// <summary>To be called between frames, by whoever draws.</summary>
    public static void Trim()
    {
        while (arrivals.TryDequeue(out (Texture, long) arrival))
            waiting.Add(arrival);
        long bytes = 0;
        for (int i = waiting.Count - 1; i >= 0; i--)
        {
            (Texture texture, long since) = waiting[i];
            bytes += texture.WaitingBytes;
            if (bytes > MostBytes && Environment.TickCount64 - since > GraceMilliseconds)
                texture.DropUnpacked();
            if (texture.WaitingBytes == 0)
                waiting.RemoveAt(i);
        }
    }

    internal static void Add(Texture texture) => arrivals.Enqueue((texture, Environment.TickCount64));
}

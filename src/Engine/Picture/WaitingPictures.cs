namespace Pelmora.Engine;

using System.Collections.Concurrent;

/// <summary>
/// Pictures that are unpacked ahead and haven't been drawn since. Those of popups that nobody opens would wait for ever, so the
/// oldest give way, and what comes when many wait already is put off. When one of a bundle is drawn, its others have their turn again.
/// </summary>
public static class WaitingPictures
{
    /// <summary>Enough for what a scene shows at first.</summary>
    const long MostBytes = 40 << 20;

    const long UsualBytes = 16 << 20;

    /// <summary>A scene that is being loaded may exceed the usual for this long, until it is first drawn.</summary>
    const long GraceMilliseconds = 4000;

    static readonly ConcurrentQueue<(Texture Texture, long Since)> arrivals = new();
    static readonly ConcurrentQueue<WeakReference<Texture>> putOff = new();
    static readonly List<(Texture Texture, long Since)> waiting = [];
    static long bytes;

    /// <summary>To be called between frames, by whoever draws.</summary>
    public static void Trim()
    {
        while (arrivals.TryDequeue(out (Texture, long) arrival))
            waiting.Add(arrival);
        long sum = 0;
        for (int i = waiting.Count - 1; i >= 0; i--)
        {
            (Texture texture, long since) = waiting[i];
            sum += texture.WaitingBytes;
            if (sum > UsualBytes && texture.WaitingBytes > 0 && Environment.TickCount64 - since > GraceMilliseconds)
            {
                sum -= texture.WaitingBytes;
                texture.DropUnpacked();
                putOff.Enqueue(new WeakReference<Texture>(texture));
            }
            if (texture.WaitingBytes == 0)
                waiting.RemoveAt(i);
        }
        bytes = sum;
    }

    /// <summary>To be called by whoever draws, when a picture of this bundle is wanted that hasn't been unpacked.</summary>
    public static void Hurry(string bundle)
    {
        // Many may have been drawn since the frame began.
        bytes = waiting.Concat(arrivals).Sum(static picture => (long)picture.Texture.WaitingBytes);
        for (int i = putOff.Count; i > 0 && putOff.TryDequeue(out WeakReference<Texture>? next); i--)
            if (next.TryGetTarget(out Texture? texture) && !texture.IsDestroyed)
            {
                if (texture.Address.Bundle == bundle)
                    texture.UnpackAhead();
                else
                    putOff.Enqueue(next);
            }
    }

    /// <summary>Whether a picture may be unpacked now, from any thread; else it is remembered for later.</summary>
    internal static bool HasRoom(Texture texture)
    {
        if (Interlocked.Read(ref bytes) <= MostBytes)
            return true;
        putOff.Enqueue(new WeakReference<Texture>(texture));
        return false;
    }

    internal static void Add(Texture texture)
    {
        Interlocked.Add(ref bytes, texture.WaitingBytes);
        arrivals.Enqueue((texture, Environment.TickCount64));
    }
}

namespace Keltro.Net;

using Nibo;
using Pelmora.Engine;

/// <summary>Moments for made-up records, in Unix seconds of the server's clock.</summary>
public static class FakeTime
{
    public static long Now => GlobalTime.Instance.GetTimeStamp();

    /// <summary>So far from now; a part that is negative is drawn.</summary>
    public static long GetRandomTimeStamp(int days, int hours, int min, int sec) =>
        Now + OrAny(days, 30) * 86_400L + OrAny(hours, 24) * 3_600L + OrAny(min, 60) * 60L + OrAny(sec, 60);

    static int OrAny(int part, int limit) => part < 0 ? Chance.Range(0, limit) : part;
}

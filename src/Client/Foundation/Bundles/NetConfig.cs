namespace SlotGame.AssetBundle;

/// <summary>How stubbornly bundles are asked for.</summary>
/// <param name="timeout">Seconds for one try; 0 means no limit.</param>
/// <param name="retry">The number of tries in all.</param>
/// <param name="interval">Seconds to wait after a failed try.</param>
public sealed class NetConfig(int timeout, int retry, float interval)
{
    public int timeout = timeout;
    public int retry = retry;
    public float interval = interval;
}

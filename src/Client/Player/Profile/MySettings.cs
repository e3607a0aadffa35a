namespace Keltro.User;

/// <summary>The settings of this device.</summary>
public class MySettings : IDisposable
{
    public float BgmVolume { get; set; } = 1;

    public float SoundVolume { get; set; } = 1;

    public void Dispose()
    {
    }
}

namespace Pelmora.StandIns;

using Pelmora.Engine;

/// <summary>How the device hands links to the game.</summary>
public static class DeviceLinks
{
    static DeviceLinks() => World.Beginning += () =>
    {
        LaunchUrl = "";
        Opened = null;
    };

    /// <summary>A link was followed while the game runs.</summary>
    public static event Action<string>? Opened;

    /// <summary>What the game was started with; empty when it was started by itself.</summary>
    public static string LaunchUrl { get; set; } = "";

    public static void Open(string link) => Opened?.Invoke(link);
}

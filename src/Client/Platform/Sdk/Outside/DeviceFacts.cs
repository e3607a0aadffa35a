namespace orvane.Client;

using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

/// <summary>What the platform tells of the device.</summary>
public static class DeviceFacts
{
    public static string Model { get; } = $"PC {RuntimeInformation.OSArchitecture}";

    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>
    /// Stays the same for an installation. The id in its file opens a guest's account and goes to the game server only, so
    /// the others get a digest of it.
    /// </summary>
    public static string UniqueId => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("installation " + Nibo.Device.GetUUID()))[..16]);
}

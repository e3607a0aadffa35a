namespace Keltro;

using Pelmora.Engine;

/// <summary>What this device keeps of the player.</summary>
public static class LocalData
{
    /// <summary>Reads it all before the game begins, so that a file that isn't to be had ends the start instead of some later step.</summary>
    /// <exception cref="StorageException">Says which file, and why.</exception>
    public static void Open()
    {
        Nibo.Device.GetDeviceInfo();
        PassPhrase.Load();
        Preferences.Load();
    }
}

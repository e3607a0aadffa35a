namespace Nibo;

using Pelmora.Engine;
using SlotGame.IO;

/// <summary>What the game runs on, and the id by which the server knows this installation.</summary>
public static class Device
{
    public const string INFO_FILE_NAME = "di.sav";

    static DeviceInfo? deviceInfo;

    static Device() => World.Beginning += () => deviceInfo = null;

    public enum DeviceType
    {
        None = 0,
        Desktop = 1,
        Mobile = 2,
    }

    /// <exception cref="StorageException">The id can't be read or kept just now. A new one would shut the player out of the account.</exception>
    public static DeviceInfo GetDeviceInfo()
    {
        if (deviceInfo is not null)
            return deviceInfo;
        deviceInfo = FileIO.ReadKeptRecord<DeviceInfo>(INFO_FILE_NAME, info => !string.IsNullOrEmpty(info.uuid), out string? lostAt);
        if (lostAt is not null)
            DataLosses.Report($"The file that opens your account was damaged, so you start over with a new account. The old file is kept as {lostAt}");
        if (string.IsNullOrEmpty(deviceInfo?.uuid))
            SetDeviceInfo(new DeviceInfo { uuid = NewId() });
        return deviceInfo!;
    }

    public static void SetDeviceInfo(DeviceInfo info)
    {
        FileIO.WriteKeptRecord(info, INFO_FILE_NAME);
        deviceInfo = info;
    }

    public static string GetUUID() => GetDeviceInfo().uuid;

    /// <summary>Always a phone: on a desktop the mouse is a finger.</summary>
    public static DeviceType GetDeviceType() => DeviceType.Mobile;

    /// <summary>Not from the game's own chance: the id opens a guest's account, so nobody may be able to repeat it.</summary>
    static string NewId() => Guid.NewGuid().ToString("N");

    public sealed class DeviceInfo
    {
        public string uuid = "";
    }
}

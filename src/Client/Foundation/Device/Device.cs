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

    public static DeviceInfo GetDeviceInfo()
    {
        deviceInfo ??= FileIO.ReadSerializeClassFromFile<DeviceInfo>(INFO_FILE_NAME);
        if (string.IsNullOrEmpty(deviceInfo?.uuid))
            SetDeviceInfo(new DeviceInfo { uuid = NewId() });
        return deviceInfo!;
    }

    public static void SetDeviceInfo(DeviceInfo info)
    {
        deviceInfo = info;
        FileIO.WriteSerializeClassToFile(info, INFO_FILE_NAME);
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

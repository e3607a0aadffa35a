namespace SlotGame;

using DeviceInfo = Nibo.Device.DeviceInfo;
using DeviceType = Nibo.Device.DeviceType;

/// <summary>The one device, under the name by which machines ask for it.</summary>
public static class Device
{
    public static DeviceInfo GetDeviceInfo() => Nibo.Device.GetDeviceInfo();

    public static void SetDeviceInfo(DeviceInfo info) => Nibo.Device.SetDeviceInfo(info);

    public static string GetUUID() => Nibo.Device.GetUUID();

    public static DeviceType GetDeviceType() => Nibo.Device.GetDeviceType();
}

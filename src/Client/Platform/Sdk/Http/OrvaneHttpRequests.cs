namespace orvane.Client.Util;

using Keltro;
using Keltro.Platform;
using Pelmora.Contract;

using EventLog = orvane.Client.Log.Log;

/// <summary>What every log of the platform tells of device, player and store beside its own contents.</summary>
public sealed class OrvaneHttpRequests
{
    public string I_LogID = "";
    public string I_LogDetailID = "";

    /// <summary>The log's own contents as a JSON text.</summary>
    public string? I_LogDes;

    /// <summary>The keys in the order in which they are sent, with what holds at this moment.</summary>
    public OrderedDictionary<string, string?> Describe() => new()
    {
        ["I_LogId"] = I_LogID,
        ["I_LogDetailId"] = I_LogDetailID,
        ["I_CountryCD"] = Util.GetTwoLetterCountryCode,
        ["I_PID"] = Util.BackendPlayerID,
        ["I_GameVersion"] = AppService.ApplicationVersion,
        ["I_UDID"] = DeviceFacts.UniqueId,
        ["I_PlatformADID"] = EventLog.Instance?.udid,
        ["I_OS"] = "1",
        ["I_DeviceOSVersion"] = DeviceFacts.OperatingSystem,
        ["I_DeviceModel"] = DeviceFacts.Model,
        ["I_UserTimeZone"] = AppService.GetLocalTimeZone(),
        ["I_TimeZone"] = AppService.GetServerTimeZone(),
        ["I_Now"] = AppService.Now(),
        ["I_LanguageCD"] = Util.GetTwoLetterLanguageCode,
        ["I_SDKVersion"] = Util.Version,
        ["I_ConnectIP"] = Util.GetIP,
        ["I_LocalIP"] = Util.GetLocalIP,
        ["I_GameCode"] = Util.OrvaneURLS.ProjectName,
        ["I_ChannelType"] = FacebookLogin.Instance.IsLoggedIn ? "1002" : "1000",
        ["I_PaymentPlatform"] = GetPaymentPlatform(),
        ["I_Store"] = Util.GetDownloadPlatform().ToString("D"),
        ["I_PackageName"] = Util.GetPackageName(),
        ["I_LogDes"] = I_LogDes ?? "",
    };

    public override string ToString() => "body=" + Wire.Write(Describe());

    /// <summary>The maker's number for the store that takes the payments.</summary>
    public string GetPaymentPlatform() => IAP.IAP.GetMarketStore() switch
    {
        StoreOption.GooglePlayStore => "0",
        StoreOption.AppleInAppStore => "1",
        StoreOption.OneStore => "2",
        StoreOption.Palqo or StoreOption.Deskora => "3",
        StoreOption.Xsolla => "4",
        StoreOption.MicrosoftStore => "5",
        _ => "100",
    };
}

namespace orvane.Client.Util;

using System.Globalization;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame.Localization;

using EventLog = orvane.Client.Log.Log;

partial class Util
{
    const string TRANSFER_QUERY =
        "?I_GameCode={0}&I_ConnectIP={1}&I_CountryCD={2}&I_GameVersion={3}&I_OS={4}&I_DeviceModel={5}" +
        "&I_SDKVersion={6}&I_ChannelType={7}&I_PID={8}&I_DeviceOSVersion={9}&I_UDID={10}&I_PlatformADID={11}";

    /// <summary>Starts the platform: learns where the maker's services are and tells the native side. Answers once whether it worked.</summary>
    public static void CreateOrvaneHost(Zone zone, Action<bool>? result)
    {
        orvaneZone = zone;
        Get2LetterISOCodeFromSystemLanguage();
        string url = $"{ServerSettings.Current.ConfigurationServer}/orvane-client-config-url-list/{BackendService.TitleId}/Urlist";
        OrvaneHttp.MakeApiCall(OrvaneHttp.Mode.Get, url, null, null, text => result?.Invoke(Start(text)));
    }

    /// <summary>Tells the native side where the pages are. Some of the addresses change after the start.</summary>
    public static void SetURL()
    {
        CallNative("SetSelfAuth", OrvaneURLS.SelfAuthURL);
        CallNative("SetCouponURL", OrvaneURLS.CouponURL);
        CallNative("SetNoticeURL", OrvaneURLS.NoticeURL);
        CallNative("SetSetLimitLose", OrvaneURLS.SetLimitLoseURL);
        CallNative("SetLimitLose", OrvaneURLS.LimitLoseURL);
        CallNative("SetCustomerService", OrvaneURLS.CustomerServiceURL);
        CallNative("SetUPPTest", OrvaneURLS.UPPTestURL);
        CallNative("SetCustomerInquiry", OrvaneURLS.CustomerInquiryURL);
        CallNative("SetGameGuide", OrvaneURLS.GameGuideURL);
    }

    public static void SetGameDataToAndroid(string pid, string titleId)
    {
        CallNative("SetPID", pid);
        CallNative("SetTitleID", titleId);
    }

    public static string GetStaticDeviceKey() => NativePlugin.Current.Call(NativePlugin.CorePlayer, "GetAndroidID") as string ?? "";

    static bool Start(string configuration)
    {
        if (JsonTexts.TryParse(configuration, out string problem) is not { } read)
            return Fail("exception", problem, configuration);
        TakeAddresses(read);
        if (read.TryGetValue("error", out string? error))
            return Fail("error", error, configuration);

        CallNative("SetTermsURL", OrvaneURLS.TermsInfoURL);
        CallNative("SetUPPInfo", OrvaneURLS.UPPInfoURL);
        CallNative("SetClientID", OrvaneURLS.PalqoOpenClientID);
        if (ServerSettings.Current.BrowseWebList is { Length: > 0 } pages)
            CallNative("SetBrowseList", (object)pages);
        CallNative("SetCallBackObject", OrvaneObject.SceneObject.Name);
        EventLog.SendOrvaneLog("orvane_util", "orvaneStart", new Dictionary<string, object> { ["gamecode"] = BackendService.TitleId });
        FindAddresses();
        return true;
    }

    static bool Fail(string kind, string reason, string configuration)
    {
        Pelmora.Engine.Log.Warning($"The platform can't start, its configuration has an {kind}: {reason}");
        EventLog.SendOrvaneLog("orvane_init", kind, new Dictionary<string, object> { [kind] = reason, ["content"] = configuration });
        return false;
    }

    static void TakeAddresses(Dictionary<string, string> configuration)
    {
        OrvaneURLS.Take(configuration);
        if (!configuration.ContainsKey("projectName"))
            OrvaneURLS.ProjectName = BackendService.TitleId;
        QuenloLogKey = configuration.GetValueOrDefault("quenloLogKey", QuenloLogKey!);
        if (configuration.GetValueOrDefault("palQoWebLoginURL", "") != "")
            OrvaneURLS.PalqoWebLoginURL += "?client_id=" + OrvaneURLS.PalqoOpenClientID;
        if (configuration.GetValueOrDefault("TZPCTransferURL", "") != "")
            OrvaneURLS.TZPCTransferURL += DescribeDevice();
    }

    static string DescribeDevice() => string.Format(
        CultureInfo.InvariantCulture,
        TRANSFER_QUERY,
        OrvaneURLS.ProjectName,
        GetIP,
        LocalizationSystem.Instance.Language,
        Keltro.AppService.ApplicationVersion,
        "1",
        DeviceFacts.Model,
        Version,
        "1004",
        "Has_No_PID",
        DeviceFacts.OperatingSystem,
        DeviceFacts.UniqueId,
        EventLog.Instance?.udid).Replace(' ', '_');

    static void FindAddresses()
    {
        if (ServerSettings.Current.PublicAddressService is { Length: > 0 } service)
            OrvaneHttp.Instance.StartRoutine(OrvaneHttp.Get(service, answer => GetIP = answer));
        GetLocalIP = GetLocalIPAddress();
    }

    /// <summary>The first address of the old kind by which others in the network reach this device; null when there is none.</summary>
    static string? GetLocalIPAddress()
    {
        try
        {
            return NetworkInterface.GetAllNetworkInterfaces()
                .Where(card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
                .SelectMany(card => card.GetIPProperties().UnicastAddresses)
                .FirstOrDefault(address => address.Address.AddressFamily == AddressFamily.InterNetwork)?.Address.ToString();
        }
        catch (NetworkInformationException)
        {
            return null;
        }
    }

    static void CallNative(string method, params object[] arguments) => NativePlugin.Current.Call(NativePlugin.CorePlayer, method, arguments);
}

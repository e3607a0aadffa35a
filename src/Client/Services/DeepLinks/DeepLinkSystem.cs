namespace Keltro;

using System.Globalization;
using Keltro.Notification;
using Pelmora.StandIns;
using SlotGame;

/// <summary>Knows which link or notification has opened the game. A new link takes the place of the one before.</summary>
public class DeepLinkSystem : SceneSingleton<DeepLinkSystem>
{
    public const string PROTOCOL_FANPAGE = "fanpage", PROTOCOL_PUSH_LOG = "push_log";

    readonly List<DeepLinkData> dataList = [];
    Dictionary<string, string> lastQueryParameters = [];

    /// <summary>The device tells the same one again whenever the game gets the focus.</summary>
    NotificationIntent? lastNotificationIndtent;

    public bool HasData => dataList.Count > 0;

    public string LastProtocol { get; private set; } = "";

    public bool IsActivateByFacebook => LastProtocol == PROTOCOL_FANPAGE;

    /// <summary>The number in the fan page's link, 0 when there is none.</summary>
    public int FacebokID => IsActivateByFacebook && int.TryParse(GetParameter("id"), CultureInfo.InvariantCulture, out int id) ? id : 0;

    public bool IsActivateByNotification => LastProtocol == PROTOCOL_PUSH_LOG;

    public int NotificationID { get; private set; }

    public void Initialize()
    {
        DetectNotificationIntent();
        if (DeviceLinks.LaunchUrl != "")
            Parse(DeviceLinks.LaunchUrl);
        DeviceLinks.Opened -= Parse;
        DeviceLinks.Opened += Parse;
    }

    public void ApplicationFocus(bool isFocus)
    {
        if (isFocus)
            DetectNotificationIntent();
    }

    public void DetectNotificationIntent()
    {
        if (NotificationCenter.Current.LastIntent is not { } intent || ReferenceEquals(intent, lastNotificationIndtent))
            return;
        lastNotificationIndtent = intent;
        NotificationID = intent.Id;
        Parse(string.Create(CultureInfo.InvariantCulture, $"keltronoti://{PROTOCOL_PUSH_LOG}?id={intent.Id}"));
    }

    public void Parse(string uri)
    {
        ResetDatas();

        // A bare path counts as a file's address on some systems.
        if (!Uri.TryCreate(uri, UriKind.Absolute, out Uri? link) || link.IsFile)
            return;
        foreach (string part in link.Query.TrimStart('?').Split('&'))
            if (part.Split('=') is [{ Length: > 0 } key, { Length: > 0 } value, ..])
                lastQueryParameters.TryAdd(key, value);
        LastProtocol = link.LocalPath.Split('/')[^1] is { Length: > 0 } segment ? segment : link.Host;
        if (LastProtocol != "")
            dataList.Add(new DeepLinkData(LastProtocol, link.Query == "" ? null : lastQueryParameters));
    }

    /// <summary>Of the last link; the empty text when it doesn't have it.</summary>
    public string GetParameter(string key) => lastQueryParameters.GetValueOrDefault(key, "");

    /// <summary>The links of these protocols that nobody has handled yet.</summary>
    public List<DeepLinkData> FindDatas(params string[] protocols) => dataList.FindAll(data => protocols.Contains(data.Protocol));

    public void RemoveData(DeepLinkData data) => dataList.Remove(data);

    public void LogActivatingStatus() => Pelmora.Engine.Log.Debug($"Opened by a notification: {IsActivateByNotification}, by the fan page: {IsActivateByFacebook}");

    public void ResetDeepLinkData()
    {
        lastQueryParameters = [];
        dataList.Clear();
    }

    public void ResetActivateData() => LastProtocol = "";

    public void ResetDatas()
    {
        ResetDeepLinkData();
        ResetActivateData();
    }

    protected override void OnDestroy() => DeviceLinks.Opened -= Parse;
}

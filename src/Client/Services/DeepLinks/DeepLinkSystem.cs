namespace Keltro;

using SlotGame;

/// <summary>Knows which link or notification has opened the game.</summary>
public class DeepLinkSystem : SceneSingleton<DeepLinkSystem>
{
    public bool HasData => false;

    public bool IsActivateByFacebook => false;

    /// <summary>The number in the fan page's link, 0 when there is none.</summary>
    public int FacebokID => 0;

    public bool IsActivateByNotification => false;

    public int NotificationID => 0;

    public void Initialize()
    {
    }

    public void ApplicationFocus(bool isFocus)
    {
    }

    /// <summary>The links of these protocols that nobody has handled yet.</summary>
    public List<DeepLinkData> FindDatas(params string[] protocols) => [];

    public void RemoveData(DeepLinkData data)
    {
    }

    public void LogActivatingStatus()
    {
    }

    public void ResetActivateData()
    {
    }
}

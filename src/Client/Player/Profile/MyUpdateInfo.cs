/*
 * Compares the client's version with the latest and the lowest allowed one, and sets State, the
 * images and the popup flag from the result. Each check first resets State and ErrorMessage, but
 * the images and the flag are set only when an update is announced, so read them only while State
 * isn't None.
 */
namespace Keltro.User;

using System.Globalization;

/// <summary>Whether the server wants a newer client, and how it announces one.</summary>
public class MyUpdateInfo : IDisposable
{
    public enum UpdateState
    {
        None = 0,
        Recommendation = 1,
        Force = 2,
    }

    public UpdateState State { get; private set; }

    /// <summary>Why the last check failed, else null.</summary>
    public string? ErrorMessage { get; private set; }

    public string? PopupImageURL { get; private set; }

    public string? BannerImageURL { get; private set; }

    public bool IsPopupVisible { get; private set; }

    /// <summary>A missing version counts as the client's own.</summary>
    public void Update(VersionData? latest, VersionData? min)
    {
        ErrorMessage = null;
        State = UpdateState.None;
        string app = AppService.ApplicationVersion;
        VersionData own = new() { ver = app };
        latest = string.IsNullOrEmpty(latest?.ver) ? own : latest;
        min = string.IsNullOrEmpty(min?.ver) ? own : min;
        if (!Version.TryParse(app, out Version? appVersion) ||
            !Version.TryParse(min.ver, out Version? minVersion) ||
            !Version.TryParse(latest.ver, out Version? latestVersion))
        {
            ErrorMessage = string.Format(CultureInfo.InvariantCulture,
                "Version Parsing failed. app: {0} min: {1} latst: {2}", app, min.ver, latest.ver);
            return;
        }
        // Versions compare number by number, so 1.10 is above 1.9. With a minimum of 2.0 and a
        // latest of 2.3, client 2.1 gets Recommendation and client 1.9 gets Force. A missing
        // minimum equals the client's own version and so can't force.
        if (appVersion >= latestVersion)
            return;
        State = appVersion < minVersion ? UpdateState.Force : UpdateState.Recommendation;
        VersionData announced = State == UpdateState.Force ? min : latest;
        PopupImageURL = announced.img;
        BannerImageURL = announced.rolling_banner_img;
        // A forced update shows its popup whatever the server's flag says.
        IsPopupVisible = State == UpdateState.Force || announced.is_popup_visible;
    }

    public void Dispose()
    {
    }
}

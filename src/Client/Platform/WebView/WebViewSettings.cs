namespace orvane.Client.WebView;

/// <summary>What surrounds a web page.</summary>
public class WebViewSettings
{
    public bool ShowFullScreen { get; set; } = true;

    public bool ShowControlBar { get; set; } = true;

    public bool ShowNotToday { get; set; } = true;

    public bool ShowFloatingBackButton { get; set; } = true;

    public bool ShowTitleBar { get; set; } = true;

    public bool SetCloseButton { get; set; } = true;

    /// <summary>Without the means to leave for other pages.</summary>
    public static WebViewSettings ForLogin() => new() { ShowControlBar = false, ShowFloatingBackButton = false };

    /// <summary>Nothing but the page and the way to close it.</summary>
    public static WebViewSettings ForQuestion(bool hasTitleBar) =>
        new() { ShowControlBar = false, ShowFloatingBackButton = false, ShowNotToday = false, ShowTitleBar = hasTitleBar };

    /// <summary>As the native side calls them.</summary>
    public Dictionary<string, object> ToDic() => new()
    {
        ["SetShowDim"] = !ShowFullScreen,
        ["SetShowControlPanel"] = ShowControlBar,
        ["SetNotShowToday"] = ShowNotToday,
        ["SetFloatingBack"] = ShowFloatingBackButton,
        ["SetShowTitleBar"] = ShowTitleBar,
        ["SetClose"] = SetCloseButton,
    };

    public string ToJson() => Pelmora.Contract.Wire.Write(ToDic());
}

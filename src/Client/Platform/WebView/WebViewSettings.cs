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
}

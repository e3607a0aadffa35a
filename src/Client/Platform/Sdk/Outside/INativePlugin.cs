namespace orvane.Client;

/// <summary>The maker's own half of the platform on a device, which the game calls by class and method.</summary>
public interface INativePlugin
{
    /// <summary>What takes longer is told later: as a message to the object and member that the call names.</summary>
    object? Call(string nativeClass, string method, params object[] arguments);
}

/// <summary>The plug-in of this device, and the names of its classes.</summary>
public static class NativePlugin
{
    public const string CorePlayer = "com.platform.orvane.OrvaneCorePlayer";
    public const string WebView = "com.platform.orvane.OrvaneWebView";
    public const string Notifications = "com.platform.orvane.OrvaneCustomNotificationService";
    public const string TZService = "com.platform.orvane.OrvaneTZService";

    static NativePlugin() => Pelmora.Engine.World.Beginning += () => Current = new DesktopPlugin();

    public static INativePlugin Current { get; set; } = new DesktopPlugin();
}

namespace orvane.Client;

using System.Globalization;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Stands for the plug-in where there is none: takes every setting, and answers every question once, in a later frame.</summary>
public sealed class DesktopPlugin : INativePlugin
{
    const string PAGE_FAILED = "2";

    public object? Call(string nativeClass, string method, params object[] arguments)
    {
        switch (method)
        {
            case "SetCallBackObject":
                return true;
            case "GetAndroidID":
                return DeviceFacts.UniqueId;
            case "GetFCMToken":
                Answer(arguments, DeviceFacts.UniqueId);
                break;
            case "GetTZPlayerID":
                Answer(arguments, "");
                break;
            case "ShowWebView" or "ShowWebViewWithHTML" when arguments.OfType<int>().Last() is not 0 and int callBackNum:
                Answer([OrvaneHost.NAME, nameof(OrvaneHost.Callback)], Wire.Write(new Dictionary<string, string>
                {
                    ["callBackNum"] = callBackNum.ToString(CultureInfo.InvariantCulture),
                    ["WebViewState"] = PAGE_FAILED,
                }));
                break;
        }
        return null;
    }

    /// <param name="receiver">The names of the object and its member.</param>
    static void Answer(object[] receiver, string message) =>
        MainThread.Post(() => SceneObject.Find((string)receiver[0])?.Send((string)receiver[1], message));
}

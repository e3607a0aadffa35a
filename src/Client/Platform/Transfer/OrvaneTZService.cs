namespace orvane.Client.TZService;

/// <summary>Moves accounts from the game's former publisher to its maker.</summary>
public static class OrvaneTZService
{
    public delegate void GetTZDeviceIDCallBack(bool isSuccess);

    /// <summary>Who waits for the former publisher's device id.</summary>
    public static GetTZDeviceIDCallBack? GetTZDeviceCallBackResult() => null;

    /// <summary>Nobody waits any more.</summary>
    public static void SetTZDeviceCallBackResult()
    {
    }
}

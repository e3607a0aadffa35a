namespace orvane.Client.Push;

/// <summary>Notifications that the maker sends to the device.</summary>
public static class Push
{
    public delegate void SetPushOptionCallBack(PushResult result);

    public static void SetPushNotification(PushOption _Option, SetPushOptionCallBack? _Result) => _Result?.Invoke(NothingToDo());

    public static void SetNightPushAgreement(PushOption _Option, SetPushOptionCallBack? _Result) => _Result?.Invoke(NothingToDo());

    static PushResult NothingToDo() => new(Result.ErrorCode.Success, Result.Error_Orvane, "");
}

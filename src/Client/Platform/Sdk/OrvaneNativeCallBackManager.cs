/// <summary>Remembers by number who waits for an answer of the native side.</summary>
public static class OrvaneNativeCallBackManager
{
    static readonly Dictionary<int, Action<OrvaneNativeCallBack>> CallBackDic = [];
    static int CallBackNum;

    static OrvaneNativeCallBackManager() => Pelmora.Engine.World.Beginning += Forget;

    /// <summary>The number to pass along with the question; 0 when nobody waits.</summary>
    public static int AddReturnMessage(Action<OrvaneNativeCallBack>? callback)
    {
        if (callback is null)
            return 0;
        int number = GetCallBackNum();
        CallBackDic[number] = callback;
        return number;
    }

    public static int GetCallBackNum() => Interlocked.Increment(ref CallBackNum);

    /// <summary>It stays registered: a web page answers once for each of its states.</summary>
    public static Action<OrvaneNativeCallBack>? GetReturnMessage(int number) => CallBackDic.GetValueOrDefault(number);

    public static void RemoveReturnMessage(int number) => CallBackDic.Remove(number);

    static void Forget()
    {
        CallBackDic.Clear();
        CallBackNum = 0;
    }
}

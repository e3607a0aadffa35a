namespace Keltro;

using System.Collections;
using Nibo;

using ActionType = KeltroLink.KeltroLinkActionType;

/// <summary>What notices and events have in common: their time, and how one is shown after the other.</summary>
static class NoticeSequence
{
    /// <summary>Opens the popup, and gives what waits for its end.</summary>
    public delegate IEnumerator Opener<in T>(T data, Action<bool> onExecute, Action<bool> onClose);

    public static bool IsRunning(AdminNoticeData? data) =>
        data is not null && GlobalTime.Instance.SecondDiff(data.start_ts) < 1 && GlobalTime.Instance.SecondDiff(data.end_ts) > 0;

    /// <summary>Follows each button that is pressed. One that leaves the screen ends the sequence.</summary>
    public static IEnumerator Show<T>(T[] datas, Opener<T> open, DontShowSetting dontShow, Action onComplete) where T : AdminNoticeData
    {
        foreach (T data in datas)
        {
            ActionType action = ActionType.None;
            yield return open(data, needToUpdate => action = Execute(data, needToUpdate), isUnwanted =>
            {
                if (isUnwanted)
                    dontShow.Set(data.id);
                dontShow.Save();
            });
            if (action == ActionType.Exit)
                break;
            if (action == ActionType.Wait)
                yield return KeltroLink.DoAction(data.target1, data.target2, data.link);
        }
        onComplete();
    }

    static ActionType Execute(AdminNoticeData data, bool needToUpdate)
    {
        if (!needToUpdate)
            return KeltroLink.EstimateAction(data.target1, data.target2, data.link);
        AppService.OpenStore();
        return ActionType.Exit;
    }
}

/*
 * Logs the player in and waits, frame by frame, until one of the two closing callbacks has come.
 * After that it reports lost data, whether the login succeeded or not.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Auth;
using Keltro.Popup;
using SlotGame.IO;

public sealed class LoginLoadingItem(int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        bool isDone = false;
        // Both outcomes set isDone, which frees the loop below; a failure adds the message and
        // leaves success alone.
        AccountSystem.Login(
            () => isDone = result.success = true,
            progress => onProgress?.Invoke((int)(progress * 100)),
            message => (isDone, result.error) = (true, message));
        while (!isDone)
            yield return null;
        // One warning at a time: the next loss is taken only when the popup before it has closed.
        while (DataLosses.TakeNext() is { } loss)
            yield return Popups.Warning(loss, WarningPopup.ActionType.None, WarningPopup.TitleType.Basic, "SOME DATA WAS LOST", false).Async().WaitForClose();
    }
}

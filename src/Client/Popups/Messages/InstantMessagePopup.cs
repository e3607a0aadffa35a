namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>A short message that goes away by itself.</summary>
public class InstantMessagePopup : PopupBackable
{
    /// <summary>Seconds until it closes, without that counting as an OK; 0 for one that stays.</summary>
    public float duration = 4;
    public Text? messageText;
    public Button? okButton;

    Action? onOK;
    bool callOkLater;
    PopupAnimator? popupAnimator;

    public virtual void Open(string message, Action? onOK)
    {
        this.onOK = onOK;
        callOkLater = false;
        popupAnimator = GetComponent<PopupAnimator>();
        okButton.OrNull()?.clicked.Add(OnOkButtonClick);
        if (messageText.Exists())
            messageText.Content = message;
        if (duration > 0)
            StartRoutine(CloseInTime());
    }

    /// <summary>What was asked for happens once the popup is out of the way.</summary>
    public void OnOkButtonClick()
    {
        if (popupAnimator.Exists())
            callOkLater = true;
        else
            DispatchOk();
        Close();
    }

    public void DispatchOk() => onOK?.Invoke();

    public void OnAnimatorClose()
    {
        if (callOkLater)
            DispatchOk();
    }

    public void Clear()
    {
        okButton.OrNull()?.clicked.Remove(OnOkButtonClick);
        StopAllRoutines();
    }

    public override void Close()
    {
        Clear();
        base.Close();
    }

    public override void GoBack()
    {
        if (okButton.Exists())
            OnOkButtonClick();
    }

    IEnumerator CloseInTime()
    {
        yield return Wait.Seconds(duration);
        Close();
    }
}

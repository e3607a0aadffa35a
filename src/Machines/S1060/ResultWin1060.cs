/*
 * Counts the total win up and closes in two stages. SetTotalWin starts the count and a timer of
 * the same length; a click before its end stops the count, and a click after it begins the closing
 * animation. That animation calls Close a second time, and only then, with isSkip set, does the
 * popup really close.
 */
namespace SlotGame.Machine.S1060;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>The sum of the free spins. Its button first ends the count, then the popup.</summary>
public sealed class ResultWin1060 : PopupBehaviour
{
    public const string CLOSE_TRIGGER_NAME = "Close";

    [Plays(CLOSE_TRIGGER_NAME, Calls = [nameof(Close)])] public Animator ani;
    public Button skipButton;
    public SetNumberPlayer totalWinText;
    public float winTextDuration = 2.4f;
    public Text freeSpinNum;

    /// <summary>The count is over.</summary>
    bool isSetText;

    /// <summary>The closing animation has begun, and will call <see cref="Close"/> again.</summary>
    bool isSkip;

    public void SetTotalWin(long win, int freeNum)
    {
        skipButton.Interactable = true;
        // Both flags are cleared for each showing, or a reused popup would skip its count or its
        // closing animation.
        isSetText = isSkip = false;
        totalWinText.startValue = 0;
        totalWinText.endValue = win;
        totalWinText.duration = winTextDuration;
        totalWinText.Play();
        freeSpinNum.Content = $"{freeNum}";
        StartRoutine(AwaitCount());
    }

    public void OnClickCloseButton()
    {
        if (isSetText)
        {
            BeginClosing();
            return;
        }
        isSetText = true;
        totalWinText.Stop(false);
    }

    public override void Close()
    {
        if (isSkip)
            base.Close();
        else
            BeginClosing();
    }

    protected override void Awake() => skipButton.clicked.Add(OnClickCloseButton);

    void BeginClosing()
    {
        isSkip = true;
        // A further click can't trigger the animation again.
        skipButton.Interactable = false;
        totalWinText.Stop(false);
        ani.SetTrigger(CLOSE_TRIGGER_NAME);
    }

    IEnumerator AwaitCount()
    {
        yield return Wait.Seconds(winTextDuration);
        isSetText = true;
    }
}

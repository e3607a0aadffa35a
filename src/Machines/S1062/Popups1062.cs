namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;
using Ease = EasingFunction.Ease;

/// <summary>Announces free games, and lets the machine change its look behind it.</summary>
public sealed class FreeStart1062 : FreeSpinPopup
{
    float setDelay;
    Action? backgroundSetCallback;

    public void SetChangeBackgroundCallback(float delay, Action callback)
    {
        setDelay = delay;
        backgroundSetCallback = callback;
    }

    /// <summary>Called by the opening animation.</summary>
    public void StartBackgroundSetting() => StartRoutine(CallBack());

    IEnumerator CallBack()
    {
        yield return Wait.Seconds(setDelay);
        backgroundSetCallback?.Invoke();
    }
}

public sealed class FreeRetrigger1062 : PopupBehaviour
{
    public Text freeNumText;

    public void SetFreeNum(int num) => freeNumText.Content = $"+{num}";
}

public class MiniGameStartPopup1062 : PopupBehaviour
{
    public Button closeButton;

    protected override void Awake() => closeButton.clicked.Add(Close);
}

public sealed class SpinMatchStartPopup1062 : MiniGameStartPopup1062
{
    public SoundPlayer[] openSound = [];

    protected override void OnEnable() => openSound[Chance.Range(0, openSound.Length)].Play();
}

public sealed class MiniGameEndPopup1062 : PopupBehaviour
{
    public Text totalWin;

    /// <summary>Nothing by default: the plate above the bar has counted up to the sum.</summary>
    public float winTextDuration;

    public void SetTotalWin(long win)
    {
        totalWin.SetNumber(0, true);
        totalWin.SetNumber(win, true, winTextDuration, Ease.Linear);
    }

    /// <summary>Whoever doesn't wait for the count still sees the sum.</summary>
    public override void Close()
    {
        Tweens.Kill(totalWin, true);
        base.Close();
    }
}

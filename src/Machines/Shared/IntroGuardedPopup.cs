namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;

/// <summary>Announces a feature. It can't be closed before its intro has played, and leaves with an animation of its own.</summary>
public abstract class IntroGuardedPopup : FeaturePopup
{
    public Button button;
    public Animator animator;
    public float closeTime = 0.667f;

    bool isClosed;
    bool isPlayedIntro;

    /// <summary>The time was up before the intro's end.</summary>
    bool isDue;

    protected abstract string CloseTrigger { get; }

    public override void Initialize(bool enableAutoClose, bool useVibrate)
    {
        isClosed = isPlayedIntro = isDue = false;
        closeDelegate = () => StartRoutine(OnClosed());
        base.Initialize(enableAutoClose, useVibrate);
    }

    public override void Close()
    {
        if (isClosed || !isPlayedIntro)
            return;
        isClosed = true;
        OnAccepted();
        base.Close();
    }

    protected override void Awake() => button.clicked.Add(Close);

    /// <summary>Comes before those who wait are told of the closing.</summary>
    protected virtual void OnAccepted() { }

    protected void EndIntro()
    {
        isPlayedIntro = true;
        if (isDue)
            Close();
    }

    protected override void OnTimesUp()
    {
        isDue = true;
        Close();
    }

    IEnumerator OnClosed()
    {
        animator.SetTrigger(CloseTrigger);
        yield return Wait.Seconds(closeTime);
        PopupSystem.Instance.Close(this);
    }
}

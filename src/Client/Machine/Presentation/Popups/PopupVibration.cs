namespace SlotGame.Popup;

using Pelmora.Engine;

static class PopupVibration
{
    const float Duration = 0.4f;
    const float Strength = 0.08f;
    const int Beats = 30;

    /// <summary>No desktop can tremble in the hand, so what the player looks at does.</summary>
    public static void Vibrate(this PopupBehaviour popup)
    {
        Tweens.Kill(popup.Transform, true);
        popup.Transform.TweenShakePosition(Duration, Strength, Beats);
    }
}

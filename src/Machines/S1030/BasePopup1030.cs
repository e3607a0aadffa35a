namespace SlotGame.Machine.S1030;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>A popup that stays for its time, before a backdrop that fades in and out.</summary>
public class BasePopup1030 : PopupBehaviour
{
    public float duration = 1;
    public Image? bg;
    public float bgFadeInTime = 0.3f;
    public float bgFadeOutTime = 0.3f;

    /// <summary>Taken only once, since a kept popup comes back with its backdrop faded out.</summary>
    float? defaultBackgroundAlpah;
    bool isDue;

    /// <summary>A popup is told to open before it is shown, so it may have to wait for that.</summary>
    public virtual void Open()
    {
        if (bg is not null)
        {
            defaultBackgroundAlpah ??= bg.Color.A;
            bg.Color = bg.Color.WithAlpha(0);
        }
        isDue = true;
    }

    protected override void Update()
    {
        if (isDue)
            StartRoutine(Play());
        isDue = false;
    }

    IEnumerator Play()
    {
        bg?.TweenFade(defaultBackgroundAlpah ?? 0, bgFadeInTime);
        yield return Wait.Seconds(bg is null ? duration : Math.Max(0, duration - bgFadeOutTime));
        if (bg is not null)
            yield return bg.TweenFade(0, bgFadeOutTime);
        Close();
    }
}

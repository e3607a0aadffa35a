namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>What nearly every popup has: a window that springs open, its title, the cross to close it, and their sounds.</summary>
public static class PopupShell
{
    /// <summary>How wide a window is on upright screens, of the 1280 that they show as well.</summary>
    const float UprightWidth = 1200;

    /// <summary>Even small windows don't grow more.</summary>
    const float MostUpright = 1.75f;

    extension<T>(T popup) where T : PopupBehaviour
    {
        /// <summary>
        /// A framed window in the middle of the popup. The popup dims the screen behind it by itself. Parts are put on the window
        /// that this returns.
        /// </summary>
        /// <param name="title">None without one.</param>
        /// <param name="waits">Unseen until the popup's code triggers "Open".</param>
        public Image Window(string title, float width, float height, Tone tone = Tone.Deep, bool canClose = true, bool waits = false)
        {
            RectTransform content = popup.Box("content", width, height);
            Image window = content.Picture(Art.Popup(tone), width, height).Named("window").LargerIfUpright(MathF.Min(MostUpright, UprightWidth / width));
            if (title.Length > 0)
                window.Ribbon(title, MathF.Min(width * 0.8f, 520));
            if (canClose)
            {
                Button cross = window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 12).Click(popup.Close);
                if (popup is not IBackable)
                    cross.OnBackKey(popup.Close);
            }
            popup.Opening(content, waits);
            return window;
        }

        /// <summary>Made for an upright screen; the screen turns while the popup shows.</summary>
        public T Upright()
        {
            popup.orientation = PopupOrientationType.PortraitOnly;
            foreach (ScreenOrienationTransform fitted in popup.GetComponentsInChildren<ScreenOrienationTransform>(true))
                fitted.localScaleP = Vector3.One;
            return popup;
        }

        /// <summary>Lets the popup open and close with everything in this box. Whoever closes it waits for the animation.</summary>
        public PopupAnimator Opening(RectTransform content, bool waits = false)
        {
            PopupAnimator opener = popup.Add<PopupAnimator>();
            opener.animator = popup.Animate([
                .. waits ? [new Clip("Wait", 0.1f).Fade(content, 0, 0)] : Array.Empty<Clip>(),
                new Clip("Open", 0.4f).Scale(content, 0.55f, 1, Ease.OutBack).Fade(content, 0, 1, end: 0.15f),
                new Clip("Close", 0.2f).Scale(content, 1, 0.7f, Ease.InBack).Fade(content, 1, 0, start: 0.08f)]);
            opener.onCloseState.Bind(popup.Sound(Sounds.PopupClose), nameof(SoundPlayer.Play));
            popup.Sound(Sounds.PopupOpen).triggerType = AudioTriggerType.OnEnable;
            return opener;
        }
    }

    /// <summary>Upright screens show the whole width smaller, so what lies in their middle has to grow to stay readable.</summary>
    internal static T LargerIfUpright<T>(this T part, float scale) where T : Component
    {
        ScreenOrienationTransform fitted = part.Add<ScreenOrienationTransform>();
        (fitted.isUI, fitted.localScaleP) = (true, new Vector3(scale, scale, 1));
        return part;
    }

    /// <summary>A banner across the upper edge.</summary>
    public static Image Ribbon(this Component window, string title, float width, Tone tone = Tone.Coral)
    {
        Image ribbon = window.Picture(Art.Ribbon(tone), width, 104).Pinned(Side.Top, 0, 52);
        ribbon.Title(title, 42).At(0, 10, width - 150, 56);
        return ribbon;
    }
}

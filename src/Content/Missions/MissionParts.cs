namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Parts that the mission hub's tabs and popups share.</summary>
static class MissionParts
{
    public const float PanelWidth = 1080;
    public const float PanelHeight = 660;
    public const float PanelX = 76;

    /// <summary>On an upright screen a tab is as wide, but more than twice as high.</summary>
    public const float UprightHeight = 1440;
    public const float UprightHeadY = 636;

    public static readonly Color Warm = RewardParts.WarmLight;
    public static readonly Color Ink = Color.Hex("0a2468");

    extension(Component parent)
    {
        public Image Icon(string name, float size) => parent.Picture(Art.Icon(name, size), size, size);

        public Image Icon(RewardType kind, float size) => parent.Picture(RewardArt.Icon(kind, size > 128 ? 200 : 128), size, size);

        public Image Glass(float width, float height) => parent.Picture(RewardArt.Glass(), width, height);

        /// <summary>Takes touches and shows nothing.</summary>
        public Button TouchArea(string name, float width, float height) =>
            parent.Child<TouchCatcher>(name).Sized(width, height).Add<Button>().With(button => button.transition = ControlTransition.None);

        /// <summary>Darkens a tab below one of its layers.</summary>
        public void Veil()
        {
            Sheet(PanelHeight).OnlyIfUpright(false);
            Sheet(UprightHeight).OnlyIfUpright(true);

            Image Sheet(float height) =>
                parent.Picture(Art.Panel(), PanelWidth - 22, height - 26).At(0, 3).Tinted(Color.Hex("0a1030d8")).With(veil => veil.HitTarget = true);
        }

        /// <summary>A number in a line, which counts as a step, or the vault that the last step is.</summary>
        public VisibleToggle LevelLook(float size, out Text number)
        {
            Text? level = null;
            VisibleToggle look = parent.Choice<MissionPassLevelType>((box, type) =>
            {
                if (type == MissionPassLevelType.LevelText)
                    level = box.Label("100", size * 0.5f).At(0, size * 0.04f, size * 0.72f, size * 0.6f);
                else
                    box.Picture(RewardArt.Chest(type == MissionPassLevelType.SuperVault, false, 200), size * 0.8f, size * 0.8f);
            });
            number = level!;
            return look;
        }

        /// <summary>Shows the parts of a list that lie within it, and scrolls to the others.</summary>
        public RectTransform RewardShelf(float width, float height) =>
            parent.Scroll(width, height).At(0, -14).content!.Grid(128, 150, (int)(width / 138), 10).RectTransform;
    }

    /// <summary>A tab in a world of its own, with its name on the upper edge.</summary>
    public static T Tab<T>(this Component window, string name, Scenery place, float shade) where T : BaseMissionPassContentPanel, new()
    {
        T panel = window.Child<T>(name).Sized(PanelWidth, PanelHeight).At(PanelX, 0).Hidden();
        panel.Picture(RewardArt.Scene(place, PanelWidth, PanelHeight, shade), "world").OnlyIfUpright(false).HitTarget = true;
        const float Detail = 0.6f;
        panel.Picture(RewardArt.Scene(place, PanelWidth * Detail, UprightHeight * Detail, shade), PanelWidth, UprightHeight)
            .Named("upright world").OnlyIfUpright(true).HitTarget = true;
        panel.Bubbles(PanelWidth - 80, PanelHeight - 160, 2).At(0, -PanelHeight / 2 + 30);
        return panel;
    }

    /// <summary>Gives a part another place, and perhaps another size, on upright screens. Animations must leave both alone.</summary>
    public static T MovedIfUpright<T>(this T part, float x, float y, float scale = 1) where T : Component
    {
        ScreenOrienationTransform fitted = part.Fitted();
        fitted.anchoredPosP = new(x, y);
        fitted.localScaleP = new(scale, scale, 1);
        return part;
    }

    /// <summary>Gives a part another width and height there, by anchors that lie apart, or across each other. Its parent needs a size.</summary>
    public static T SizedIfUpright<T>(this T part, float width, float height) where T : Component
    {
        RectTransform rect = part.RectTransform, parent = (RectTransform)rect.Parent!;
        Vector2 more = (new Vector2(width, height) - rect.Size) / parent.Size / 2;
        ScreenOrienationTransform fitted = part.Fitted();
        fitted.anchorMinP = fitted.anchorMinL - more;
        fitted.anchorMaxP = fitted.anchorMaxL + more;
        return part;
    }

    /// <summary>Shows a part on upright screens alone, or on all others.</summary>
    public static T OnlyIfUpright<T>(this T part, bool isUpright) where T : Component
    {
        ScreenOrienationTransform fitted = part.Fitted();
        if (isUpright)
            fitted.localScaleL = Vector3.Zero;
        else
            fitted.localScaleP = Vector3.Zero;
        return part;
    }

    /// <summary>Starts with the part's own place and size for both.</summary>
    static ScreenOrienationTransform Fitted(this Component part)
    {
        if (part.GetComponent<ScreenOrienationTransform>() is { } known)
            return known;
        RectTransform rect = part.RectTransform;
        ScreenOrienationTransform fitted = part.Add<ScreenOrienationTransform>();
        fitted.isUI = true;
        fitted.anchorMinL = fitted.anchorMinP = rect.AnchorMin;
        fitted.anchorMaxL = fitted.anchorMaxP = rect.AnchorMax;
        fitted.pivotL = fitted.pivotP = rect.Pivot;
        fitted.anchoredPosL = fitted.anchoredPosP = rect.AnchoredPosition;
        fitted.localScaleL = fitted.localScaleP = rect.LocalScale;
        return fitted;
    }

    public static Button Cross(this Component panel, Action close) =>
        panel.RoundButton("close", Tone.Red, 64).At(PanelWidth / 2 - 26, PanelHeight / 2 - 22).MovedIfUpright(PanelWidth / 2 - 34, UprightHeight / 2 - 28, 1.3f).Click(close);

    public static Button Help(this Component panel, Action open) =>
        panel.RoundButton("info", Tone.Blue, 56).At(PanelWidth / 2 - 92, PanelHeight / 2 - 22).MovedIfUpright(PanelWidth / 2 - 124, UprightHeight / 2 - 28, 1.3f).Click(open);

    public static Text Caption(this Button button) => button.GetComponentInChildren<Text>()!;

    public static CanvasGroup Group(this RectTransform box) => box.GetComponent<CanvasGroup>()!;

    /// <summary>Shows those named of a set of parts, and hides the others.</summary>
    public static Clip Only(this Clip clip, Component[] all, params Component[] shown)
    {
        foreach (Component part in all)
            _ = shown.Contains(part) ? clip.Show(part) : clip.Hide(part);
        return clip;
    }

    public static Clip Holds(this Clip clip, Component part, float alpha = 1) => clip.Fade(part, alpha, alpha).Scale(part, 1, 1);

    public static Clip PopsIn(this Clip clip, Component part, float start = 0, float seconds = 0.4f) =>
        clip.Scale(part, 0.4f, 1, Ease.OutBack, start, start + seconds).Fade(part, 0, 1, Ease.Linear, start, start + 0.15f);

    public static Clip PopsOut(this Clip clip, Component part, float start = 0) =>
        clip.Scale(part, 1, 0.7f, Ease.InBack, start, start + 0.25f).Fade(part, 1, 0, Ease.Linear, start + 0.1f, start + 0.25f);

    public static Clip Shakes(this Clip clip, Component part, float degrees, float start = 0) =>
        clip.Along(part, AnimatedProperty.RotationZ, (start, 0), (start + 0.08f, degrees), (start + 0.2f, -degrees), (start + 0.32f, degrees / 2), (start + 0.44f, 0));

    /// <summary>A window in a scenery that opens and closes.</summary>
    public static Image Stage(this PopupBehaviour popup, string title, Scenery place, float width, float height, Action? close = null)
    {
        RectTransform content = popup.Box("content").At(0, -14);
        Image window = content.Scenic(title, place, width, height);
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 14).Click(close ?? popup.Close);
        popup.Opening(content);
        return window;
    }

    public static Image Scenic(this Component parent, string title, Scenery place, float width, float height)
    {
        Image window = parent.Picture(RewardArt.Scene(place, width, height), "window").LargerIfUpright(MathF.Min(1.75f, 1200 / width));
        window.HitTarget = true;
        window.Sparkles(width - 80, height - 80, 5);
        if (title.Length > 0)
            window.Ribbon(title, 560);
        return window;
    }
}

/*
 * Fades speech bubbles in and out and remembers in currentInfo the one that was shown last, so
 * that showing another sends it away. Fades outlast the calls that start them, which is why each
 * bubble also carries an enabled flag for what was last asked of it. Waking and disabling reset
 * all bubbles without a fade.
 */
namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>A set of speech bubbles, of which one shows at a time.</summary>
public class SpeechBubble : Component
{
    public BubbleInfo[] bubbles = [];

    BubbleInfo? currentInfo;

    public void Show(int index = 0, Sprite? sprite = null, string title = "", string message = "")
    {
        // An unknown index changes nothing; the bubble on show stays.
        if (bubbles.ElementAtOrDefault(index) is not { } bubble)
            return;
        if (bubble.image is { } image)
        {
            image.Sprite = sprite;
            image.PreserveAspect = bubble.imagePreserveAspect;
            if (bubble.imageNativeSize)
                image.SetNativeSize();
        }
        bubble.title?.Content = title;
        bubble.message?.Content = message;
        Tweens.Kill(bubble.Group, complete: true);
        bubble.root.SetActive(true);
        // Only a change of bubble starts from transparent. A new line in the same bubble keeps its
        // present alpha and so doesn't flicker.
        if (currentInfo is not null && currentInfo != bubble)
        {
            Hide(currentInfo);
            bubble.Group.alpha = 0;
        }
        bubble.Group.TweenFade(1, bubble.showDuration);
        bubble.enabled = true;
        currentInfo = bubble;
    }

    public void Hide()
    {
        if (currentInfo is not null)
            Hide(currentInfo);
        currentInfo = null;
    }

    public void Hide(BubbleInfo bubble)
    {
        // A second call during the fade-out must not start the fade again.
        if (bubble.enabled)
        {
            Tweens.Kill(bubble.Group);
            bubble.Group.TweenFade(0, bubble.hideDuration).OnComplete(() =>
            {
                // A new line may have been put into it meanwhile.
                if (!bubble.enabled && bubble.Group.alpha == 0)
                    bubble.Clear();
            });
        }
        bubble.enabled = false;
    }

    /// <summary>
    /// Leaves currentInfo set; a later Hide of that bubble finds enabled false and does nothing
    /// more.
    /// </summary>
    public void HideAll() => Array.ForEach(bubbles, Hide);

    public void Reset()
    {
        currentInfo = null;
        foreach (BubbleInfo bubble in bubbles)
        {
            // Stopped without completing, so that the fade is simply dropped and Clear alone sets
            // the final state.
            Tweens.Kill(bubble.Group);
            bubble.Clear();
        }
    }

    protected override void Awake() => Reset();

    protected override void OnDisable() => Reset();

    [AuthoredRecord]
    public class BubbleInfo
    {
        public SceneObject root;
        public float showDuration = 0.2f;
        public float hideDuration = 0.2f;
        public Image? image;
        public bool imageNativeSize;
        public bool imagePreserveAspect = true;
        public Text? title;
        public Text? message;

        internal bool enabled;

        /// <summary>
        /// Adds the group when the root has none, so it need not be authored.
        /// </summary>
        internal CanvasGroup Group => root.GetOrAddComponent<CanvasGroup>();

        internal void Clear()
        {
            root.SetActive(false);
            Group.alpha = 0;
            image?.Sprite = null;
        }
    }
}

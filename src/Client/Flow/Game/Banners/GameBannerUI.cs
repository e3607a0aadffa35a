/*
 * Slides the column of banners in and out and keeps the banners stacked without gaps. Initialize
 * hands each banner what it needs and listens for banners that come or go. Such a change only
 * switches the layout group off and sets a flag; the next Update then moves the active banners to
 * their places, and the group takes over again once they have arrived. Group and tweens both set
 * positions, so they must not work at the same time. BannerStarted is called when the column has
 * come in, or after the PlaySlot chapter when that ends later.
 */
namespace Keltro.Game;

using System.Numerics;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The column of banners beside the machine. The banners that are left close up when one goes.</summary>
public class GameBannerUI : Component, IGameUiElement
{
    const float SlideDuration = 0.5f;

    public RectTransform root;

    /// <summary>Where the hidden column lies.</summary>
    public float hidePosX = -250;

    /// <summary>From top to bottom.</summary>
    public List<BaseGameBanner> banners = [];
    public VerticalLayout layoutGroup;
    public float bannerAlignDuration = 0.5f;
    public Ease bannerAlignEase = Ease.InCubic;

    /// <summary>Seconds by which each banner follows the one above.</summary>
    public float bannerAlignInterval = 0.1f;

    bool bannerChanged;
    Sequence? aligning;

    public void Initialize(GameUI gameUI, TopUI topUI)
    {
        SlotMachine? slot = SceneObject.FindFirst<SlotMachine>();
        foreach (BaseGameBanner banner in banners)
        {
            banner.Initialize(slot, gameUI, topUI);
            banner.OnActiveChanged += OnActiveChanged;
        }
    }

    public void Show(bool animation)
    {
        // A slide the other way may still be running and would pull against this one.
        Tweens.Kill(root);
        if (animation)
        {
            root.TweenLocalMoveX(0, SlideDuration).SetEase(Ease.OutQuint).OnComplete(StartBanners);
            return;
        }
        root.LocalPosition = Vector3.Zero;
        StartBanners();
    }

    public void Hide(bool animation)
    {
        Tweens.Kill(root);
        if (animation)
            root.TweenLocalMoveX(hidePosX, SlideDuration).SetEase(Ease.OutQuint);
        else
            root.LocalPosition = root.LocalPosition with { X = hidePosX };
    }

    /// <summary>Newcomers see no banners until they have learned to play.</summary>
    protected override void Start()
    {
        if (MyInfo.Tutorial.IsComplete(TutorialChapter.PlaySlot))
            return;
        foreach (BaseGameBanner banner in banners)
            banner.Hide(false);
        TutorialSystem.Instance.onComplete += OnChapterComplete;
    }

    protected override void Update()
    {
        if (!bannerChanged)
            return;
        // One flag serves all changes since the last frame, so several banners that go together
        // cost one alignment.
        bannerChanged = false;
        Align();
    }

    protected override void OnDestroy()
    {
        // The tutorial system may be gone already. Removing a handler that was never added, as
        // after the early return in Start, does nothing.
        if (TutorialSystem.InstanceOrNull is { } tutorial)
            tutorial.onComplete -= OnChapterComplete;
        foreach (BaseGameBanner banner in banners)
            banner.OnActiveChanged -= OnActiveChanged;
    }

    void StartBanners()
    {
        foreach (BaseGameBanner banner in banners)
            banner.BannerStarted();
    }

    void OnChapterComplete(TutorialChapter chapter)
    {
        if (chapter != TutorialChapter.PlaySlot)
            return;
        TutorialSystem.Instance.onComplete -= OnChapterComplete;
        foreach (BaseGameBanner banner in banners)
            banner.Show(true, banner.BannerStarted);
    }

    /// <summary>The group would put the banners to their places at once.</summary>
    void OnActiveChanged(BaseGameBanner banner)
    {
        layoutGroup.Enabled = false;
        bannerChanged = true;
    }

    void Align()
    {
        List<BaseGameBanner> active = banners.FindAll(banner => banner.IsActiveBanner);
        layoutGroup.SceneObject.SetActive(active.Count > 0);
        aligning?.Kill();
        if (active.Count == 0)
            return;
        aligning = new Sequence();
        // Y falls from the top edge, and each banner is placed by its middle. With a padding of
        // 10, a spacing of 5 and heights of 100 and 60, the targets are -60 and -145, and the
        // second banner starts 0.1 seconds later.
        float y = -layoutGroup.padding.W, delay = 0;
        foreach (BaseGameBanner banner in active)
        {
            RectTransform place = banner.RectTransform;
            float half = place.Size.Y / 2;
            Tweens.Kill(place);
            aligning.Insert(0, place.TweenAnchoredY(y - half, bannerAlignDuration).SetEase(bannerAlignEase).SetDelay(delay));
            y -= half * 2 + layoutGroup.spacing;
            delay += bannerAlignInterval;
        }
        aligning.OnComplete(() => layoutGroup.Enabled = true);
    }
}

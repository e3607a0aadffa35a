namespace Keltro.Game;

using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The pot at the side of the machine that won fish go into. It is there for as long as some are on their way.</summary>
public class FishPot : Component
{
    const float BumpScale = 1.5f;
    const float BumpDuration = 0.3f;

    /// <summary>The part that slides in and out.</summary>
    public Transform content;
    public Transform icon;

    /// <summary>Where the opening is, seen from the pot's place; in the world.</summary>
    public Vector2 collectOffset;
    public SceneObject badgeObject;
    public Text badgeText;
    public SoundPlayer collectSFX;

    /// <summary>How far to the side the hidden pot lies.</summary>
    public float moveDistance = 2.5f;
    public float showDuration = 0.3f;
    public Curve showEase = Curve.EaseInOut();
    public float hideDelay = 0.5f;
    public float hideDuration = 0.3f;
    public Curve hideEase = Curve.EaseInOut();

    /// <summary>How many flights the pot waits for.</summary>
    int showCount;
    int addedItemCount;
    float defaultContentLocalPosX;

    public void Show(float delay)
    {
        UpdateBadge();
        if (showCount++ > 0)
            return;
        Tweens.Kill(content);
        content.SceneObject.SetActive(true);
        content.TweenLocalMoveX(defaultContentLocalPosX, showDuration).SetEase(showEase).SetDelay(delay);
    }

    public void Hide()
    {
        showCount = Math.Max(0, showCount - 1);
        if (showCount > 0)
            return;
        Tweens.Kill(content);
        content.TweenLocalMoveX(defaultContentLocalPosX + moveDistance, hideDuration).SetEase(hideEase).SetDelay(hideDelay)
            .OnComplete(() => content.SceneObject.SetActive(false));
    }

    /// <summary>A fish has arrived.</summary>
    public void Collect()
    {
        addedItemCount++;
        if (IsDestroyed)
            return;
        UpdateBadge();
        Tweens.Kill(icon, complete: true);
        icon.TweenScale(icon.LocalScale * new Vector3(BumpScale, BumpScale, 1), BumpDuration).SetEase(Ease.OutBack).From();
        collectSFX.Play();
    }

    /// <summary>Where in the world a flying fish has to go.</summary>
    public Vector2 GetCollectPosition() => new Vector2(Transform.Position.X, Transform.Position.Y) + collectOffset;

    protected override void Start()
    {
        defaultContentLocalPosX = content.LocalPosition.X;
        content.LocalPosition = content.LocalPosition with { X = defaultContentLocalPosX + moveDistance, Z = 0 };
        content.SceneObject.SetActive(false);
        addedItemCount = 0;
    }

    /// <summary>The fish of this visit, and those that wait in the sea's story already.</summary>
    void UpdateBadge()
    {
        long count = addedItemCount + (MyInfo.Ocean.CurrentSeaStory.GetCollection()?.totalItemCount ?? 0);
        badgeObject.SetActive(count > 0);
        badgeText.Content = count.ToSingleUnit();
    }
}

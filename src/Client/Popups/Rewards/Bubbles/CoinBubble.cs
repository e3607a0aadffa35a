/*
 * Moves and bursts the bubbles that carry shares of a reward, and describes the kinds they are
 * copied from. The popup calls Setup to place a bubble below the lower edge, then Move once a
 * frame until a click or the popup calls Burst. Burst reports the position and value through
 * onClick, and State keeps it from doing so twice.
 */
namespace Keltro.Popup;

using System.Numerics;
using Keltro.Lobby;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

public enum CoinBubbleState
{
    None = 0,
    Spawned = 1,
    Bursted = 2,
}

/// <summary>A share of a reward that wobbles upwards until it bursts.</summary>
public class CoinBubble : Component
{
    /// <summary>Speeds are given in units per step.</summary>
    const float StepsPerSecond = 60;

    /// <summary>Of its rectangle; the rest is glow.</summary>
    const float SolidShare = 0.9f;

    public ValueText valueText;
    [Plays("Click")] public Animator animator;
    public Button button;
    public Graphic touchArea;

    long coinValue;
    float xLimit;
    float xMoveable;
    float yVelocity;
    float yAccel;
    float timeBegin;
    float timeOffset;
    Action<Vector2, long>? onClick;
    SoundPlayer? popSound;

    public CoinBubbleState State { get; private set; }

    /// <summary>Its share of the reward.</summary>
    public float Weight { get; set; }

    public float HalfHeight { get; private set; }

    public void Setup(long coinValue, float x, float xLimit, float xMoveable, float yVelocity, float yAccel, Action<Vector2, long> onClick, SoundPlayer popSound)
    {
        valueText.UpdateValue(coinValue);
        State = CoinBubbleState.Spawned;
        this.coinValue = coinValue;
        this.xLimit = xLimit;
        this.xMoveable = xMoveable;
        this.yVelocity = yVelocity;
        this.yAccel = yAccel;
        this.onClick = onClick;
        this.popSound = popSound;
        timeOffset = Chance.Range(0f, 2f);
        // A height of 200 at scale 0.5 gives 200 * 0.5 * 0.5 * 0.9 = 45. Place uses it, so it is
        // worked out first.
        HalfHeight = RectTransform.Size.Y * Transform.LocalScale.Y * 0.5f * SolidShare;
        Place(x, -HalfHeight);
        // Removing the handler before adding it leaves a single one when Setup runs again.
        button.clicked.Remove(OnClick);
        button.clicked.Add(OnClick);
        button.Interactable = true;
        touchArea.HitTarget = true;
        timeBegin = Clock.Now;
        SceneObject.SetActive(true);
    }

    public void Move()
    {
        // One step at 60 frames a second, two at 30, so the speed doesn't depend on the frame
        // rate.
        float steps = Clock.Delta * StepsPerSecond;
        // The extra speed starts at yAccel and is gone after one second; OutBack overshoots, so it
        // dips below zero shortly before that.
        float boost = yAccel * (1 - Easing.Evaluate(Ease.OutBack, MathF.Min(Clock.Now - timeBegin, 1)));
        Vector2 place = RectTransform.AnchoredPosition;
        // timeOffset differs from bubble to bubble, so they don't sway in step.
        Place(place.X + steps * xMoveable * MathF.Sin(Clock.Now + timeOffset), place.Y + steps * (boost + yVelocity));
    }

    public void OnClick() => Burst();

    public void Burst()
    {
        if (State != CoinBubbleState.Spawned)
            return;
        animator.SetTrigger("Click");
        // The state changes before onClick is called, so a call back into Burst ends at the check
        // above.
        State = CoinBubbleState.Bursted;
        button.Interactable = false;
        touchArea.HitTarget = false;
        onClick?.Invoke(Transform.FlatPosition(), coinValue);
        popSound?.Play();
    }

    void Place(float x, float y)
    {
        // With xLimit 400 and HalfHeight 45 the centre stays within 355 of the middle. The 0
        // guards Clamp, which throws when its minimum exceeds its maximum.
        float reach = MathF.Max(0, xLimit - HalfHeight);
        RectTransform.AnchoredPosition = new Vector2(Math.Clamp(x, -reach, reach), y);
    }
}

/// <summary>One kind of bubble: how many of it a game may have, and how large.</summary>
[AuthoredRecord]
public class CoinBubbleRef
{
    public CoinBubble refObject;
    public RangeValue maxCountRange = new(1, 1);
    public RangeValue sizeRange = new(1, 1);

    public int MaxCount { get; private set; }

    /// <summary>
    /// MaxCount is 0 until this has run, and is drawn anew by each call. The added 1 lets the upper
    /// end of the range be drawn too.
    /// </summary>
    public void Setup() => MaxCount = Chance.Range((int)maxCountRange.min, (int)maxCountRange.max + 1);
}

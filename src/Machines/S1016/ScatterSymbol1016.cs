/*
 * Makes one scatter tappable and plays its part in the pick. Ready opens it for a tap, which is
 * passed on through onClick; Hit or Lose then shows a count and closes it again.
 */
namespace SlotGame.Machine.S1016;

using Pelmora.Engine;

/// <summary>What can be tapped of a scatter in the pick for extra spins.</summary>
public sealed class ScatterSymbol1016 : Component, IPointerClick
{
    /// <summary>
    /// The hit scatter lies one order above those that stay at the ready order.
    /// </summary>
    const int ReadyOrder = 5, HitOrder = 6;

    public SkeletonAnimation skeletonAnimation;
    public string readyAnimation = "";
    public TapArea clickCollider;

    /// <summary>The orders of the pick count from this one.</summary>
    public int baseSortingOrder;

    long retriggerCount;

    public event Action<ScatterSymbol1016>? onClick;

    /// <summary>
    /// A count of 3 gives "pick3_hit", so the skeleton needs an animation for each count in the
    /// pick.
    /// </summary>
    public static string HIT(long count) => $"pick{count}_hit";

    public static string LOSE(long count) => $"pick{count}_lose";

    public string GetHitAnimationNamae() => HIT(retriggerCount);

    public string GetLoseAnimationNamae() => LOSE(retriggerCount);

    public void EnableMouseEvent(bool isOn) => clickCollider.Enabled = isOn;

    public void Ready()
    {
        EnableMouseEvent(true);
        skeletonAnimation.sortingOrder = baseSortingOrder + ReadyOrder;
        skeletonAnimation.SetAnimation(0, readyAnimation, false);
    }

    public void Hit(long value)
    {
        retriggerCount = value;
        skeletonAnimation.sortingOrder = baseSortingOrder + HitOrder;
        skeletonAnimation.SetAnimation(0, GetHitAnimationNamae(), false);
        Clear();
    }

    public void Lose(long value)
    {
        retriggerCount = value;
        skeletonAnimation.SetAnimation(0, GetLoseAnimationNamae(), false);
        Clear();
    }

    public void Clear()
    {
        EnableMouseEvent(false);
        // Drops all listeners, so whoever starts a pick must subscribe anew.
        onClick = null;
    }

    public void OnPointerClick(PointerEvent e) => onClick?.Invoke(this);

    /// <summary>
    /// Nothing can be tapped before Ready, nor after the object is disabled.
    /// </summary>
    protected override void Awake() => Clear();

    protected override void OnDisable() => Clear();
}

namespace Keltro.UI;

using Pelmora.Engine;
using SlotGame;

/// <summary>A display that tells how much of one thing is waiting for the player.</summary>
public abstract class BadgeFeatureDisplay : BaseMetaFeatureDisplay
{
    [Plays("Idle", "IdleBounce")] public Animator animator;
    public SceneObject badgeObject;
    public Text badgeText;

    protected abstract long Count { get; }

    public override void Reset() => SetAnimState(MetaFeatureDisplayAnimState.Idle);

    public override void Hide() => Reset();

    public override void Show(bool isProgressive, Action? onComplete = null)
    {
        UpdateAnimState();
        UpdateContent();
    }

    public void UpdateAnimState() => SetAnimState(StateFor(Count));

    /// <summary>Reward popups call this with everything that lands here.</summary>
    public void UpdateContent()
    {
        long count = Count;
        badgeObject.SetActive(count > 0);
        badgeText.Content = count.ToSingleUnit();
        UpdateAnimator(animator);
    }
}

namespace Keltro.UI;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The way to chests and free coins, with how many are waiting.</summary>
public class RewardsCenterDisplay : BaseMetaFeatureDisplay
{
    [Plays("Idle", "IdleBounce")] public Animator animator;
    public SceneObject badgeObject;
    public Text badgeText;

    MyRewardsCenter? rewardsCenter;

    public override void Reset() => SetAnimState(MetaFeatureDisplayAnimState.Idle);

    public override void Hide() => Reset();

    public override void Show(bool isProgressive, Action? onComplete = null)
    {
        UpdateAnimState();
        UpdateContent();
    }

    public void UpdateAnimState() => SetAnimState(StateFor(MyInfo.RewardsCenter.TotalCount));

    /// <summary>Reward popups call this with every chest that lands here.</summary>
    public void UpdateContent()
    {
        long count = MyInfo.RewardsCenter.TotalCount;
        badgeObject.SetActive(count > 0);
        badgeText.Content = count.ToSingleUnit();
        UpdateAnimator(animator);
    }

    protected override void OnEnable()
    {
        rewardsCenter = MyInfo.RewardsCenter;
        rewardsCenter.onTotalCountChanged += OnTotalCountChanged;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Unsubscribe();
    }

    protected override void OnDestroy() => Unsubscribe();

    void OnTotalCountChanged() => Show(false);

    void Unsubscribe()
    {
        if (rewardsCenter is not null)
            rewardsCenter.onTotalCountChanged -= OnTotalCountChanged;
        rewardsCenter = null;
    }
}

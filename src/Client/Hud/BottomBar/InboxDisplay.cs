namespace Keltro.UI;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The way to the messages, with how many are unread.</summary>
public class InboxDisplay : BaseMetaFeatureDisplay
{
    [Plays("Idle", "IdleBounce")] public Animator animator;
    public SceneObject badgeObject;
    public Text badgeText;

    MyAlarms? alarms;

    public override void Reset() => SetAnimState(MetaFeatureDisplayAnimState.Idle);

    public override void Hide() => Reset();

    public override void Show(bool isProgressive, Action? onComplete = null)
    {
        long count = MyInfo.Alarms.InboxCount;
        UpdateAnimState(count);
        UpdateContent(count);
    }

    public void UpdateAnimState(long count) => SetAnimState(StateFor(count));

    public void UpdateContent(long count)
    {
        badgeObject.SetActive(count > 0);
        badgeText.Content = count.ToSingleUnit();
        UpdateAnimator(animator);
    }

    protected override void OnEnable()
    {
        alarms = MyInfo.Alarms;
        alarms.onInboxChanged += OnInboxChanged;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Unsubscribe();
    }

    protected override void OnDestroy() => Unsubscribe();

    void OnInboxChanged() => Show(false);

    void Unsubscribe()
    {
        if (alarms is not null)
            alarms.onInboxChanged -= OnInboxChanged;
        alarms = null;
    }
}

/*
 * Shows the sea feature as locked, idle or bouncing, with a badge for the items collected in the
 * current story. Show reads the lock and the count and passes them to UpdateAnimState and
 * UpdateContent, which can also be called with values of the caller's choice. While enabled, a
 * change of the story's collection calls Show again.
 */
namespace Keltro.UI;

using System.Globalization;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The way to the sea, with what its story has brought.</summary>
public class AqualiumDisplay : BaseMetaFeatureDisplay
{
    [Plays("Lock", "Idle", "IdleBounce")] public Animator animator;
    public SceneObject badgeObject;
    public Text badgeText;
    public SlantedText unlockLevelText;

    MySeaStory? seaStory;

    static long BadgeCount => MyInfo.Ocean.CurrentSeaStory?.GetCollection()?.totalItemCount ?? 0;

    public override bool IsInLock() => !MyInfo.Ocean.IsSeaUnlocked;

    public override void Reset() => SetAnimState(MetaFeatureDisplayAnimState.Idle);

    public override void Hide() => Reset();

    public override void Show(bool isProgressive, Action? onComplete = null)
    {
        bool isInLock = IsInLock();
        long count = BadgeCount;
        // The state has to be set first, because UpdateContent ends by sending a pending change to
        // the animator.
        UpdateAnimState(isInLock, count);
        UpdateContent(isInLock, MyInfo.Ocean.SeaUnlockLevel, count);
    }

    public void UpdateAnimState(bool isInLock, long badgeCount) =>
        SetAnimState(isInLock ? MetaFeatureDisplayAnimState.Lock : StateFor(badgeCount));

    public void UpdateContent(bool isInLock, int unlockLevel, long badgeCount)
    {
        badgeObject.SetActive(!isInLock && badgeCount > 0);
        badgeText.Content = badgeCount.ToSingleUnit();
        unlockLevelText.text = string.Create(CultureInfo.InvariantCulture, $"LV.{unlockLevel}");
        // Lock is a bool that holds until it is cleared, and UpdateAnimator only ever sets it to
        // true.
        if (!isInLock)
            animator.SetBool(nameof(MetaFeatureDisplayAnimState.Lock), false);
        UpdateAnimator(animator);
    }

    protected override void OnEnable()
    {
        // The story is kept so that Unsubscribe reaches the same object even when the current
        // story has changed.
        seaStory = MyInfo.Ocean.CurrentSeaStory;
        if (seaStory is not null)
            seaStory.onChangedCollectionCount += OnCollectionCount;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Unsubscribe();
    }

    protected override void OnDestroy() => Unsubscribe();

    void OnCollectionCount(int count) => Show(false);

    void Unsubscribe()
    {
        if (seaStory is not null)
            seaStory.onChangedCollectionCount -= OnCollectionCount;
        seaStory = null;
    }
}

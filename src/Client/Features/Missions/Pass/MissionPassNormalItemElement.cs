/*
 * Shows one reward in the look that fits its status and passes its clicks on. Set turns the
 * previous and current status into a trigger name through ViewName, and fires it on all the
 * animators.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>One reward of a step: locked, ahead, ready or collected.</summary>
public class MissionPassNormalItemElement : Component
{
    public SimpleRewardItem rewardItem;
    public List<Animator> animators = [];
    public Button button;
    public SoundPlayer? unlockSound;

    public Action? OnClick { get; set; }
    public RectTransform CachedTransform => RectTransform;

    /// <summary>
    /// The name must match an animator trigger. Lock to Reward gives "LockToReward" when changes
    /// are animated, otherwise "Reward". A pair not listed, such as Lock to Complete, gives just
    /// the current status.
    /// </summary>
    public static string ViewName(MyMissionPass.ItemInfo info, bool hasAnimChange) => (info.prevStatus, info.status) switch
    {
        (MyMissionPass.Status.Reward, MyMissionPass.Status.Complete)
            or (MyMissionPass.Status.Idle or MyMissionPass.Status.Lock, MyMissionPass.Status.Reward)
            or (MyMissionPass.Status.Lock, MyMissionPass.Status.Idle) when hasAnimChange => $"{info.prevStatus}To{info.status}",
        _ => info.status.ToString(),
    };

    public void Set(MyMissionPass.ItemInfo info, VipClassType vipClassType, bool hasAnimChange)
    {
        // A locked reward stays clickable because a click on a locked bonus can lead to the
        // purchase popup.
        button.Interactable = info.status is MyMissionPass.Status.Reward or MyMissionPass.Status.Lock;
        string view = ViewName(info, hasAnimChange);
        foreach (Animator animator in animators)
        {
            // The list may give the item several steps within one frame.
            animator.ResetAllTriggers();
            animator.SetTrigger(view);
        }
        // Going by the view name keeps the sound to unlocks that are really animated.
        if (view.StartsWith("LockTo", StringComparison.Ordinal))
            unlockSound.OrNull()?.Play();
        rewardItem.UpdateContent(info.type, info.value, 0, SimpleRewardItemValueType.Simple, vipClassType);
    }

    public void OnClickHandler() => OnClick?.Invoke();
}

namespace Keltro.Popup;

using Keltro.UI;
using Pelmora.Engine;
using SlotGame;

/// <summary>One card of the rewards center. While its button changes its look, the popup takes no touches and stays open.</summary>
public abstract class BaseRewardsCenterContentPanel : BaseContentPanel
{
    public Button openButton;
    public AnimatorParser idleAnimation;
    public AnimatorParser collectableAnimation;

    float prevButtonAnimSpeed = 1;

    public bool RunAsFake { get; set; }

    public Action<bool>? OnInteractable { get; set; }

    [field: NotAuthored]
    public ChestOpener? ChestOpener { get; set; }

    protected abstract RewardsCenterButton CollectButton { get; }

    protected bool CanOpenChest => CanBack() && ChestOpener is { IsInReward: false };

    public override void Init()
    {
        CollectButton.Init();
        CollectButton.WaitForUpdate.onKeepWaiting = isArmed => OnInteractable?.Invoke(!isArmed);
    }

    public override void Reset()
    {
    }

    public override bool Close() => true;

    public override bool CanBack() => !CollectButton.WaitForUpdate.KeepWaiting;

    /// <summary>What happens to the button behind the reward view is seen once that has gone.</summary>
    protected void OnRewardPopupOpen(bool isOpened)
    {
        if (isOpened)
            prevButtonAnimSpeed = CollectButton.animator.speed;
        CollectButton.animator.speed = isOpened ? 0 : prevButtonAnimSpeed;
    }
}

namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>The tab of the mission pass.</summary>
public class MissionPassPanel : Component
{
    [Authored] MissionPassUnlockButton unlockButton = null!;

    public MissionPassUnlockButton UnlockButton => unlockButton;

    /// <summary>Keeps the panel open when the season ends.</summary>
    public bool HoldBeforeClose { get; set; }

    public RectTransform? GetLevelRoot() => null;

    public RectTransform? GetActiveRewardItem(int index) => null;

    public void JumpToFirst()
    {
    }

    public void OpenPurchasePopup(Action? onPurchaseCompleteBegin, Action? onClose) => onClose?.Invoke();
}

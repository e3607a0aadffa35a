namespace SlotGame.Machine.S1051;

using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The diamond of a mini slot swells, and bursts into its jackpot.</summary>
public sealed class DiamondJackpotPopup1051 : JackpotPopup
{
    /// <summary>By mini slot: before the burst, and after it.</summary>
    public SceneObject[] diamondList = [], diamondTrailList = [];

    int currentMiniSlotIndex;

    public void Open(int miniSlotIndex, long coins, bool enableAutoClose, Action? onShare, bool vibrate, WinSoundInfo? winSoundInfo)
    {
        ResetDiamond();
        currentMiniSlotIndex = miniSlotIndex;
        UpdateDiamond();
        Initialize(coins, enableAutoClose, onShare, vibrate, winSoundInfo);
    }

    public void ResetDiamond() => Array.ForEach([.. diamondList, .. diamondTrailList], part => part.SetActive(false));

    public void UpdateDiamond() => diamondList.ElementAtOrDefault(currentMiniSlotIndex)?.SetActive(true);

    /// <summary>Called by the opening animation.</summary>
    public void UpdateDiamondTrail()
    {
        ResetDiamond();
        diamondTrailList.ElementAtOrDefault(currentMiniSlotIndex)?.SetActive(true);
    }

    protected override void Awake() => ResetDiamond();
}

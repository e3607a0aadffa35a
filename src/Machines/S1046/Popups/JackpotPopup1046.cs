/*
 * Shows the visuals of the won grade and hides the others, then leaves the coins and the closing
 * to the base popup.
 */
namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>One popup for all grades.</summary>
public sealed class JackpotPopup1046 : JackpotPopup
{
    public List<GradeVisual> jackpotGrade = [];

    public void Initialize(int jackpotIndex, long coins, bool enableAutoClose, Action? onShare, bool vibrate, WinSoundInfo? winSoundInfo)
    {
        // The list position is the grade; an index outside the list hides all visuals.
        foreach ((int grade, GradeVisual look) in jackpotGrade.Index())
            foreach (SceneObject visual in look.visuals)
                visual.SetActive(grade == jackpotIndex);
        Initialize(coins, enableAutoClose, onShare, vibrate, winSoundInfo);
    }

    [AuthoredRecord]
    public sealed class GradeVisual
    {
        public List<SceneObject> visuals = [];
    }
}

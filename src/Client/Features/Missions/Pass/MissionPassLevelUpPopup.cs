namespace Keltro.Popup;

using Keltro.User;
using SlotGame;

/// <summary>Tells of the level of the pass that was reached.</summary>
public class MissionPassLevelUpPopup : InstantOpenAnimationPopup
{
    public VisibleToggle levelVisibleToggle;

    public void Open(int nextLevel)
    {
        Open($"{nextLevel}", null);
        levelVisibleToggle.TurnOnByNameInMultiple(MyInfo.MissionPass.GetLevelType(nextLevel).ToString());
    }
}

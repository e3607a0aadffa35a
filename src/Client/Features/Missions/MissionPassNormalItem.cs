namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>One step of the mission pass, with a free reward and one for those who have bought the pass.</summary>
public class MissionPassNormalItem : Component
{
    [Authored] MissionPassNormalItemElement bonusElement = null!;

    public MissionPassNormalItemElement BonusElement => bonusElement;
}

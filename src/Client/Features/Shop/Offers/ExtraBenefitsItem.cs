namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;

/// <summary>Stands for one kind of benefit.</summary>
public class ExtraBenefitsItem : Component
{
    public RewardType rewardType;

    public RewardType RewardType => rewardType;
}

/*
 * Shows one benefit's amount in the form that suits its kind: a duration for boosters, a plain
 * number for VIP points, a shortened number for the rest.
 */
namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame;

/// <summary>One thing that comes with an offer.</summary>
public class OfferBenefitItem : Component
{
    public VisibleToggle? classVisibleToggle;
    public Text valueText;

    /// <param name="additionalInfo">For VIP points the player's class.</param>
    public void SetValue(string rwd, long value, string additionalInfo)
    {
        // The toggle picks the look by name, so the class name must match one of its entries.
        if (rwd == RewardData.VIP_POINT)
            classVisibleToggle.OrNull()?.TurnOnByNameInMultiple(additionalInfo);
        valueText.Content = rwd switch
        {
            RewardData.FISH => "1",
            RewardData.PEARL_TICKET_BOOSTER or RewardData.XP_BOOSTER => value.ToBoosterRewardHM(),
            RewardData.VIP_POINT => $"{value}",
            _ => value.ToKMB(0, false, 1, true),
        };
    }
}

/*
 * Shows the player's VIP points in one of two layouts: points alone for Single, or both classes
 * with a progress bar for Double. Callers normally pass PlayersType.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>
/// The member names double as the names by which the toggle picks a layout, so renaming one breaks
/// that.
/// </summary>
public enum VipPointGaugeType
{
    Single = 0,
    Double = 1,
}

/// <summary>The way from the player's class to the next; in the highest class, his points alone.</summary>
public class VipPointGauge : Component
{
    public VisibleToggle xpStatusVisibleToggle;
    public Text pointText;
    public VisibleToggle currVipClassToggle;
    public VisibleToggle nextVipClassToggle;
    public Slider xpGauge;
    public Text xpText;

    public static VipPointGaugeType PlayersType => MyInfo.VipClass.Type == VipClassType.black_diamond ? VipPointGaugeType.Single : VipPointGaugeType.Double;

    public void Reset() => xpStatusVisibleToggle.TurnOff();

    public void UpdateContent(VipPointGaugeType gaugeType)
    {
        MyVipClass vip = MyInfo.VipClass;
        xpStatusVisibleToggle.TurnOnByNameInMultiple(gaugeType.ToString());
        if (gaugeType == VipPointGaugeType.Single)
        {
            pointText.Content = $"(+{vip.Xp.ToComma()})";
            return;
        }
        currVipClassToggle.TurnOnByNameInMultiple(vip.Type.ToString());
        // The type after the last one isn't defined and has no toggle.
        if (Enum.IsDefined(vip.Type + 1))
            nextVipClassToggle.TurnOnByNameInMultiple((vip.Type + 1).ToString());
        // 250 of 1000 points give 0.25 and "25%"; the cast cuts fractions, so 999 of 1000 read
        // 99%. Without a next threshold it is 0.
        float ratio = vip.NextXp > 0 ? (float)vip.Xp / vip.NextXp : 0;
        xpGauge.Value = ratio;
        xpText.Content = $"{(int)(ratio * 100)}% ({vip.Xp.ToComma()}/{vip.NextXp.ToComma()})";
    }
}

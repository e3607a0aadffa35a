/*
 * Lists the points that each reset rule carried over from last year, and their sum. Open blanks
 * the lines, reads the rules from MyInfo.VipClass and fills a line for each.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The VIP points that the player has carried into the new year.</summary>
public class VipResetDetailPopup : PopupBackable
{
    const int RuleCount = 2;

    public Text yearText;
    public VipPointGauge vipPointGauge;

    /// <summary>One for each rule, and their sum.</summary>
    public List<VipResetDetailItem> vipResetDetailItems = [];

    public static DateTimeInfo? FakeNow { get; set; }

    public static DateTime ReadNow() => DateTimeInfo.OrNow(FakeNow);

    public void Open()
    {
        vipResetDetailItems.ForEach(item => item.Reset());
        int year = ReadNow().Year;
        yearText.Content = $"{year}";
        vipPointGauge.UpdateContent(VipPointGauge.PlayersType);
        // OfType drops the rules that the player's data lacks.
        VipResetInfo[] rules = [.. Enumerable.Range(0, RuleCount).Select(MyInfo.VipClass.GetVipResetInfo).OfType<VipResetInfo>()];
        foreach ((VipResetDetailItem item, VipResetInfo rule) in vipResetDetailItems.Zip(rules))
            item.UpdateContent([$"{rule.Percent}", $"{year - 1}"], rule.point);
        // The sum appears only when both rules are there: 300 and 200 points give 500 in the third
        // line.
        if (rules.Length == RuleCount)
            vipResetDetailItems[RuleCount].UpdateContent([$"{year}"], rules.Sum(rule => rule.point));
    }

    public void GoToCheck() => Close();
}

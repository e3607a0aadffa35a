namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>What one class brings.</summary>
public class VipBenefitPopupColumn : Component
{
    public const string YES = "yes", NO = "no";

    /// <summary>One for each <see cref="VipBenefitTableItemType"/>.</summary>
    public List<Text> infoTexts = [];

    /// <summary>Whether the support is there, as a sign for <see cref="YES"/> and one for <see cref="NO"/>.</summary>
    public VisibleToggle supportToggle;

    public void Reset()
    {
        infoTexts.ForEach(text => text.Content = "");
        supportToggle.TurnOff();
    }

    public void UpdateContent(VipBenefitTableInfo row)
    {
        foreach ((Text text, VipBenefitTableItemType kind) in infoTexts.Zip(Enum.GetValues<VipBenefitTableItemType>()))
            text.Content = row.GetItemInfo(kind).ToString();
        supportToggle.TurnOnByNameInMultiple(row.vipSupport ? YES : NO);
    }
}

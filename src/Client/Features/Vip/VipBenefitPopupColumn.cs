namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;

/// <summary>What one class brings.</summary>
public class VipBenefitPopupColumn : Component
{
    /// <summary>One for each <see cref="VipBenefitTableItemType"/>, and a last one for the support.</summary>
    public List<Text> infoTexts = [];

    public void Reset() => infoTexts.ForEach(text => text.Content = "");

    public void UpdateContent(VipBenefitTableInfo row)
    {
        string[] cells = [.. Enum.GetValues<VipBenefitTableItemType>().Select(kind => row.GetItemInfo(kind).ToString()), row.vipSupport ? "O" : "X"];
        foreach ((Text text, string cell) in infoTexts.Zip(cells))
            text.Content = cell;
    }
}

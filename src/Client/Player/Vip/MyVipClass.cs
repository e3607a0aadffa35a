namespace Keltro.User;

/// <summary>The player's VIP class and what it brings.</summary>
public class MyVipClass : IDisposable
{
    public void Update(int vipClass)
    {
    }

    public void Update(int vipClass, long vipPoint)
    {
    }

    public void Update(VipData? data, VipResetData[]? resets)
    {
    }

    public void Update(VipData? data, VipResetData[]? resets, VipBenefitTableData[]? benefits)
    {
    }

    public void Update(VipBenefitTableItemType tableItem, VipBenefitTableItemData? data, VipBenefitTableItemDisplayType displayType)
    {
    }

    public VipBenefitTableItemInfo GetVipBenefitTableItemInfo(VipBenefitTableItemType itemType) => default;

    public void UpdateResetTimeStamp(long value)
    {
    }

    public void UpdateIsReseted(bool value)
    {
    }

    public void Dispose()
    {
    }
}

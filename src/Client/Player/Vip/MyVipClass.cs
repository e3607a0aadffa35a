namespace Keltro.User;

using System.Globalization;
using Nibo;

/// <summary>The player's VIP class, what it brings, and how it may be lost again.</summary>
public class MyVipClass : IDisposable
{
    readonly List<VipBenefitTableInfo> vipBenefitTableInfos = [];
    readonly List<VipResetInfo> vipResetInfos = [];
    bool isLevelUp;
    bool isReseted;

    /// <summary>The class's row in the benefit table; -1 while there is no class.</summary>
    public int Index => (int)Type - 1;

    public VipClassType Type { get; private set; }

    /// <summary>The class before the last rise; after anything else the class itself.</summary>
    public VipClassType TypeBefore { get; private set; }

    public string Name { get; private set; } = "";

    /// <summary>The VIP points.</summary>
    public long Xp { get; private set; }

    /// <summary>The points of the next class.</summary>
    public long NextXp { get; private set; }

    public long ResetTimeStamp { get; private set; }

    public int VipBenefitTableInfoCount => vipBenefitTableInfos.Count;

    /// <summary>The server's time in the game's own zone, by whose months the resets go.</summary>
    public DateTime Now => AppService.NowDate(GlobalTime.Instance.GetTimeStamp());

    public void Update(int vipClass)
    {
        if (vipClass < 1)
            return;
        VipClassType before = Type;
        Type = (VipClassType)vipClass;
        TypeBefore = before == VipClassType.none || Type < before ? Type : before;
        isLevelUp |= TypeBefore < Type;
        Name = string.Join(' ', Type.ToString().Split('_').Select(CultureInfo.InvariantCulture.TextInfo.ToTitleCase));
    }

    public void Update(int vipClass, long vipPoint)
    {
        Update(vipClass);
        Xp = vipPoint;
    }

    /// <param name="vipClass">What they have led to, or 0 where that isn't told.</param>
    public void Gain(long points, int vipClass = 0) => Update(vipClass, Xp + points);

    /// <summary>Without rules in the reply the old ones stay.</summary>
    public void Update(VipData? data, VipResetData[]? resets)
    {
        if (data is not null)
        {
            Update(data.vip_class, data.xp);
            NextXp = data.next_xp;
        }
        if (resets is not { Length: > 0 })
            return;
        vipResetInfos.Clear();
        vipResetInfos.AddRange(resets.Select(reset => new VipResetInfo(reset)));
    }

    public void Update(VipData? data, VipResetData[]? resets, VipBenefitTableData[]? benefits)
    {
        Update(data, resets);
        vipBenefitTableInfos.Clear();
        foreach (VipBenefitTableData benefit in benefits ?? [])
        {
            VipBenefitTableInfo info = new();
            info.Update(benefit);
            vipBenefitTableInfos.Add(info);
        }
    }

    /// <summary>Changes one benefit of the player's own class.</summary>
    public void Update(VipBenefitTableItemType tableItem, VipBenefitTableItemData? data, VipBenefitTableItemDisplayType displayType)
    {
        if (data is not null)
            GetVipBenefitTableInfo(Index)?.SetItemInfo(tableItem, new VipBenefitTableItemInfo(data.bonus_rate, displayType));
    }

    public void UpdateResetTimeStamp(long value) => ResetTimeStamp = value;

    public void UpdateIsReseted(bool value) => isReseted = value;

    /// <summary>Tells once that the classes have been reset.</summary>
    public bool ConsumeIsReseted()
    {
        bool consumed = isReseted;
        isReseted = false;
        return consumed;
    }

    /// <summary>Tells once that the class has risen.</summary>
    public bool ConsumeLevelUp()
    {
        bool consumed = isLevelUp;
        isLevelUp = false;
        return consumed;
    }

    public VipBenefitTableInfo? GetVipBenefitTableInfo(int index) => vipBenefitTableInfos.ElementAtOrDefault(index);

    /// <summary>What the player's own class brings; nothing while that isn't known.</summary>
    public VipBenefitTableItemInfo GetVipBenefitTableItemInfo(VipBenefitTableItemType itemType) =>
        GetVipBenefitTableInfo(Index)?.GetItemInfo(itemType) ?? default;

    public VipResetInfo? GetVipResetInfo(int index) => vipResetInfos.ElementAtOrDefault(index);

    public void Dispose()
    {
    }
}

namespace Keltro.User;

/// <summary>The boosters of the shop.</summary>
public class MyShopBooster : IDisposable
{
    readonly List<ShopBoosterItemInfo> itemInfoList = [];

    public int ItemCount => itemInfoList.Count;

    /// <summary>Without a list in the reply the old boosters stay.</summary>
    public void Update(ShopBoosterItemData[]? datas)
    {
        if (datas is null)
            return;
        itemInfoList.Clear();
        itemInfoList.AddRange(datas.Select((data, index) => new ShopBoosterItemInfo(index, data)));
    }

    public ShopBoosterItemInfo? GetItemInfo(int index) => itemInfoList.ElementAtOrDefault(index);

    public void Dispose()
    {
    }
}

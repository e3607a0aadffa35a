/*
 * Holds the coin packs in the order of the reply, to be found by place or by id and place
 * together. Each Update rebuilds the list and the dictionary as a pair, so infos fetched earlier
 * are no longer the ones held here.
 */
namespace Keltro.User;

using System.Globalization;

/// <summary>The coin packs of the shop.</summary>
public class MyShopCoin : IDisposable
{
    readonly List<ShopCoinItemInfo> itemInfoList = [];
    readonly Dictionary<string, ShopCoinItemInfo> itemInfoDict = [];

    public int ItemCount => itemInfoList.Count;

    public void Update(ShopCoinItemData[]? datas, int bestIndex, int mostIndex)
    {
        itemInfoList.Clear();
        itemInfoDict.Clear();
        // With null the comparison is false, so the shop is left without packs.
        for (int i = 0; i < datas?.Length; i++)
        {
            // When both indexes name the same pack, BestValue wins.
            ShopProductNameTag nameTag =
                i == bestIndex ? ShopProductNameTag.BestValue
                : i == mostIndex ? ShopProductNameTag.MostPopular
                : ShopProductNameTag.None;
            ShopCoinItemInfo info = new(i, datas[i], nameTag);
            itemInfoList.Add(info);
            // The place is part of the key, as in "abc_0" and "abc_2", so one id can stand in
            // several places.
            itemInfoDict[MakeKey(info.itemID, i)] = info;
        }
    }

    public ShopCoinItemInfo? GetItemInfo(int index) => itemInfoList.ElementAtOrDefault(index);

    public ShopCoinItemInfo? GetItemInfo(string itemID, int itemIndex) => itemInfoDict.GetValueOrDefault(MakeKey(itemID, itemIndex));

    public void Dispose()
    {
    }

    static string MakeKey(string itemID, int itemIndex) => string.Create(CultureInfo.InvariantCulture, $"{itemID}_{itemIndex}");
}

/*
 * Holds the limited offers in the order of the reply and counts down their time. Update replaces
 * the list and refreshes the seconds at once, so new offers don't wait for the next tick.
 */
namespace Keltro.User;

using Nibo;

/// <summary>The limited offers of the shop.</summary>
public class MyShopOffer : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;
    readonly List<ShopOfferItemInfo> itemInfoList = [];

    public event Action? onOfferRemainingSec;

    public int ItemCount => itemInfoList.Count;

    /// <summary>Without a list in the reply the old offers stay.</summary>
    public void Update(ShopOfferItemData[]? datas)
    {
        if (datas is null)
            return;
        itemInfoList.Clear();
        itemInfoList.AddRange(datas.Select((data, index) => new ShopOfferItemInfo(index, data)));
        UpdateRemainingSec();
    }

    public ShopOfferItemInfo? GetItemInfo(int index) => itemInfoList.ElementAtOrDefault(index);

    /// <summary>
    /// Writes the seconds into all infos before telling listeners once. Offers that have run out
    /// stay in the list until a new one arrives.
    /// </summary>
    public void UpdateRemainingSec()
    {
        foreach (ShopOfferItemInfo info in itemInfoList)
            info.endRemainingSec = globalTime.SecondDiff(info.endTs);
        onOfferRemainingSec.Tell(listener => listener());
    }

    public void Dispose() => onOfferRemainingSec = null;
}

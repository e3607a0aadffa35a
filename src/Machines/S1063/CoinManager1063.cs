/*
 * Keeps the pay of each coin id as sent with the direct pays, and writes it on the symbols.
 * SetDirectPays has to come first, because both writers go by the ids in its list.
 */
namespace SlotGame.Machine.S1063;

using System.Globalization;

/// <summary>Writes on every coin what it pays, in line bets.</summary>
public sealed class CoinManager1063(ReelGroup reelGroup)
{
    readonly Dictionary<string, long> valueList = [];

    public void SetDirectPays(DirectPayData? data)
    {
        // Cleared even when data is null, after which no id counts as a coin.
        valueList.Clear();
        foreach (int id in data?.syms ?? [])
            valueList[id.ToString(CultureInfo.InvariantCulture)] = data!.GetPay(id);
    }

    public string GetStringCoinValue(string symbolID) => valueList.TryGetValue(symbolID, out long pay) ? pay.ToString(CultureInfo.InvariantCulture) : "";

    public void SetReelstripCoinValue()
    {
        foreach (string id in valueList.Keys)
            CoinTexts.Dress(reelGroup, id, () => GetStringCoinValue(id));
    }

    public void SetReelGroupCoinValue()
    {
        // Covers all symbols of a reel, not only those in the window.
        foreach (BaseReel reel in reelGroup.reelInfoList.Select(info => info.reel))
            foreach (Symbol coin in Enumerable.Range(0, reel.AllSymbolsLength).Select(index => reel.GetSymbol(index)).Where(symbol => valueList.ContainsKey(symbol.id)))
                coin.Value = GetStringCoinValue(coin.id);
    }
}

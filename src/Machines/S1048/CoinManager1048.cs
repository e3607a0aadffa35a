/*
 * Looks up the pay of a symbol, has it converted to coins at the current bet, and writes it as
 * text onto strips and symbols. The pays are static and so shared by all instances; SetDirectPays
 * has to run before anything is written.
 */
namespace SlotGame.Machine.S1048;

using System.Globalization;
using Pelmora.Contract;

/// <summary>Writes onto the bubbles of a reel group what they are worth at the bet.</summary>
public sealed class CoinManager1048(SlotMachine machine, ReelGroup reelGroup)
{
    static readonly Dictionary<string, double> ValueBySymbol = [];

    /// <summary>
    /// Replaces all earlier pays. Null data leaves none, and ids without a matching pay are
    /// dropped.
    /// </summary>
    public static void SetDirectPays(DirectPayData? data)
    {
        ValueBySymbol.Clear();
        foreach ((int id, long pay) in (data?.syms ?? []).Zip(data?.pays ?? []))
            ValueBySymbol[$"{id}"] = pay;
    }

    public long GetLongCoinValue(string id) => Sheet1048.CoinsOf(ValueBySymbol.GetValueOrDefault(id), machine.Info.CurrentTotalBet);

    /// <summary>
    /// An unknown symbol gets a blank, whereas GetLongCoinValue would look it up as a pay of 0.
    /// </summary>
    public string GetStringCoinValue(string id) => ValueBySymbol.ContainsKey(id) ? GetLongCoinValue(id).ToString(CultureInfo.InvariantCulture) : "";

    public void SetReelstripCoinValue()
    {
        foreach (ReelStrip strip in reelGroup.reelInfoList.Select(info => info.reel.reelStrip))
            for (int i = 0; i < strip.Length; i++)
                strip.SetValue(i, GetStringCoinValue(strip.GetID(i)));
    }

    public void SetReelGroupCoinValue()
    {
        foreach (BaseReel reel in reelGroup.reelInfoList.Select(info => info.reel))
            for (int i = 0; i < reel.AllSymbolsLength; i++)
                reel.GetSymbol(i).Value = GetStringCoinValue(reel.GetSymbol(i).id);
    }
}

/*
 * Looks up symbol ids in the coin values of ExtraDataManager1054 and writes the amounts as text
 * onto a reel group's strips and the symbols already on its reels. UpdateDPCoins has to run after
 * the strips are fed and the extras are read, since it works on what is there at that moment.
 */
namespace SlotGame.Machine.S1054;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Writes what coins are worth onto strips and symbols.</summary>
public sealed class CoinManager1054 : Component
{
    public ExtraDataManager1054 extraDataManager;

    /// <summary>0 for a jackpot, -1 for what is no coin.</summary>
    public long GetDPCoin(string symbolId) =>
        int.TryParse(symbolId, out int id) && Sheet1054.IsCoin(id) ? extraDataManager.dpCoinsBySymbol.ElementAtOrDefault(id - Sheet1054.Coin) : -1;

    public void UpdateDPCoins(ReelGroup group)
    {
        foreach (ReelGroup.ReelInfo info in group.reelInfoList)
        {
            SetReelstripCoinValue(info.reel.reelStrip);
            SetReelGroupCoinValue(info.reel);
        }
    }

    void SetReelstripCoinValue(ReelStrip strip)
    {
        // A jackpot's 0 is written as well; only -1, for no coin, leaves the value alone.
        for (int i = 0; i < strip.Length; i++)
            if (GetDPCoin(strip.GetID(i)) is >= 0 and long coins)
                strip.SetValue(i, $"{coins}");
    }

    void SetReelGroupCoinValue(BaseReel reel)
    {
        for (int i = 0; i < reel.AllSymbolsLength; i++)
            if (GetDPCoin(reel.GetSymbol(i).id) is >= 0 and long coins)
                reel.GetSymbol(i).Value = $"{coins}";
    }
}

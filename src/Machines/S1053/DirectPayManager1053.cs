/*
 * Turns pay multiples into coins at the current line bet and hands the table to the reels.
 * SetDirectPayData only stores ids and multiples; UpdateDirectPayInfo must follow it, and every
 * change of bet, before amounts are read or passed on.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

/// <summary>What bombs and coins pay at the bet in force.</summary>
public sealed class DirectPayManager1053 : Component
{
    public const int BigCoinsInBets = 10;

    public GoldSymbol1053[] goldSymbolArr = [];
    public MiniGameSymbol1053[] miniGameSymbolArr = [];
    public WheelSymbol1053 wheelSymbol;

    readonly Dictionary<string, long> directPayInfo = [];
    string[] syms = [];
    long[] payMultiple = [];

    public long LineBet { get; private set; }

    public void SetDirectPayData(DirectPayData? dpData)
    {
        // Null data leaves both lists empty, so each symbol then pays -1.
        syms = [.. (dpData?.syms ?? []).Select(id => $"{id}")];
        payMultiple = [.. dpData?.pays ?? []];
    }

    public void UpdateDirectPayInfo(long lineBet, long totalBet)
    {
        SetupStandardBigCoins(totalBet);
        directPayInfo.Clear();
        LineBet = lineBet;
        // LineBet must be set by now, as GetDirectPay multiplies by it. Zip stops at the shorter
        // list, and a repeated id keeps its last multiple.
        foreach ((string id, long multiple) in syms.Zip(payMultiple))
            directPayInfo[id] = GetDirectPay(multiple);
    }

    /// <summary>-1 for a symbol that pays nothing by itself.</summary>
    public long GetDirectPay(string symbolId) => directPayInfo.GetValueOrDefault(symbolId, -1);

    public long GetDirectPay(long multiple) => LineBet * multiple;

    public void UpdateDirectPay(ReelGroup reelGroup)
    {
        reelGroup.SetReelstripCoinValue(directPayInfo);
        reelGroup.SetReelGroupCoinValue(directPayInfo);
    }

    void SetupStandardBigCoins(long totalBet)
    {
        // At a total bet of 100, amounts from 1000 on count as big.
        foreach (BingoSymbol1053 symbol in (BingoSymbol1053[])[.. goldSymbolArr, .. miniGameSymbolArr, wheelSymbol])
            symbol.StandardBigCoins = BigCoinsInBets * totalBet;
    }
}

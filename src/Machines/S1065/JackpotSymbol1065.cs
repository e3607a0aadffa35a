namespace SlotGame.Machine.S1065;

using Pelmora.Engine;

/// <summary>Tells how many jackpot symbols have landed with this one.</summary>
public sealed class JackpotSymbol1065 : Component
{
    const int MAX_JACKPOT_NUM = 9;
    const string OVER_JACKPOT_ADD_STRING = "9+";

    public WorldText[] jackpotNumText = [];

    /// <summary>Counts on over a reel's jackpot symbols from the top, and tells whether there were any.</summary>
    public static bool Number(BaseReel reel, ref int count)
    {
        int before = count;
        for (int row = reel.mainSymbolsLength - 1; row >= 0; row--)
            if (reel.GetMainSymbol(row) is { isJackpot: true } symbol)
                symbol.GetComponent<JackpotSymbol1065>()!.SetJackpotNum(++count);
        return count > before;
    }

    public void SetJackpotNum(int num) => Write(num > MAX_JACKPOT_NUM ? OVER_JACKPOT_ADD_STRING : $"{num}");

    protected override void OnDisable() => Write("");

    void Write(string words)
    {
        foreach (WorldText text in jackpotNumText)
            text.Content = words;
    }
}

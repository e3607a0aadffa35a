namespace Keltro;

using Pelmora.Engine;

/// <summary>What the cards of the lobby need to know about machines beside their posters.</summary>
public class GamePosterOptions : DataAsset
{
    public List<JackpotRollingInfo> jackpotRollingInfoList = [];

    Dictionary<string, JackpotRollingInfo>? jackpotRollingInfoDict;

    public JackpotRollingInfo? GetJackpotRollingInfo(string slotID)
    {
        if (jackpotRollingInfoDict is null)
        {
            jackpotRollingInfoDict = [];
            foreach (JackpotRollingInfo info in jackpotRollingInfoList)
                jackpotRollingInfoDict.TryAdd(info.slotID, info);
        }
        return jackpotRollingInfoDict.GetValueOrDefault(slotID);
    }

    /// <summary>Takes over a table, for content tools.</summary>
    public void UpdateJackpotRollingInfo(RawJackpotRollingTable table)
    {
        jackpotRollingInfoList = [.. table.Items.Select(item => item.ToInfo()).Order()];
        jackpotRollingInfoDict = null;
    }
}

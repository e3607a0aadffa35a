namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Finds the place on a strip where a result can be seen.</summary>
public sealed partial class ReelStripHelper
{
    readonly List<int> stopIndexList = [];

    /// <summary>What was written on the symbols of the last strip that was searched.</summary>
    readonly Dictionary<string, List<string>> symbolValuesById = [];

    readonly Dictionary<string, string> convertReplaceIds = [];

    /// <summary>
    /// A strip index from which the ids follow each other upwards, any one of them where there are several. A strip that
    /// doesn't have them gets them at its end.
    /// </summary>
    /// <param name="symbolIdList">One column of the result, the top row first.</param>
    public int FindStopIndexOnReelStrip(ReelStrip strip, List<string> symbolIdList)
    {
        stopIndexList.Clear();
        foreach (List<string> values in symbolValuesById.Values)
            values.Clear();
        if (symbolIdList.Count == 0)
            return strip.Length;
        if (strip.Length > 0)
            FindAll(strip, symbolIdList);
        return stopIndexList.Count > 0 ? Chance.Pick(stopIndexList) : Append(strip, symbolIdList);
    }

    /// <summary>One of the texts found on symbols of the id, or an empty one.</summary>
    public string GetSymbolValues(string symbolID) =>
        symbolValuesById.TryGetValue(symbolID, out List<string>? values) && values.Count > 0 ? Chance.Pick(values) : "";

    /// <summary>A result's id is found on the strip under the other one as well.</summary>
    public void AddConvertReplaceID(string id, string replaceId) => convertReplaceIds.TryAdd(id, replaceId);

    public void ClearConvertReplacetID() => convertReplaceIds.Clear();

    void FindAll(ReelStrip strip, List<string> symbolIdList)
    {
        int bottom = symbolIdList.Count - 1, wanted = bottom, start = 0;
        for (int i = 0; i < strip.Length + symbolIdList.Count; i++)
        {
            ReelStrip.Info entry = strip.GetInfo(i);
            NoteValue(entry);
            if (Matches(entry.id, symbolIdList[wanted]))
            {
                if (wanted == bottom)
                    start = i;
                if (wanted > 0)
                {
                    wanted--;
                    continue;
                }
                stopIndexList.Add(start);
            }
            else if (wanted < bottom)
            {
                i = start;
            }
            wanted = bottom;
        }
    }

    bool Matches(string stripId, string id) =>
        stripId == id || convertReplaceIds.TryGetValue(id, out string? replaceId) && stripId == replaceId;

    void NoteValue(ReelStrip.Info entry)
    {
        if (string.IsNullOrEmpty(entry.value))
            return;
        if (!symbolValuesById.TryGetValue(entry.id, out List<string>? values))
            symbolValuesById[entry.id] = values = [];
        values.Add(entry.value);
    }

    int Append(ReelStrip strip, List<string> symbolIdList)
    {
        int end = strip.Length;
        foreach (string id in symbolIdList)
            strip.InsertID(end, id, GetSymbolValues(id));
        return end;
    }
}

/*
 * Draws the next region for a school by weighted chance, from rows of four candidates each. Setup
 * must run first, as it turns the rows into the dictionary that the lookups read; two rows with
 * the same index make it throw.
 */
namespace Keltro.Ocean;

using Pelmora.Engine;

/// <summary>Where an idle school heads next, by the region that it comes from.</summary>
public sealed class FishTargetTable : DataAsset
{
    const int FullSea = 50;

    public FishTargetPreset[] values = [];

    Dictionary<int, List<FishTargetChanceInfo>> targetChancesDict = [];

    public void Setup() => targetChancesDict = values.ToDictionary(row => row.index, row => (List<FishTargetChanceInfo>)
    [
        new(row.target1, row.chance1, row.offset1),
        new(row.target2, row.chance2, row.offset2),
        new(row.target3, row.chance3, row.offset3),
        new(row.target4, row.chance4, row.offset4),
    ]);

    /// <summary>
    /// Throws for an unknown index, unlike GetTargetFromIndex.
    /// </summary>
    public List<FishTargetChanceInfo> GetTargetChances(int index) => targetChancesDict[index];

    /// <summary>-1 when the table has no such row.</summary>
    public int GetTargetFromIndex(int index) => GetTargetFromIndex(index, FullSea);

    /// <summary>The fewer fish, the more the offsets count.</summary>
    public int GetTargetFromIndex(int index, int fishCount)
    {
        if (!targetChancesDict.TryGetValue(index, out List<FishTargetChanceInfo>? chances))
            return -1;
        float drawn = Chance.Value, sum = 0;
        foreach (FishTargetChanceInfo entry in chances)
        {
            // The sum runs along the candidates: with chances 0.5, 0.3 and 0.2 and no offsets, a
            // draw of 0.6 passes the first and takes the second.
            sum += entry.chance + ReadOffsetMultiplier(fishCount) * entry.offset;
            if (drawn < sum)
                return entry.target;
        }
        // Reached when the weights add up to no more than the draw.
        return chances[^1].target;
    }

    /// <summary>
    /// 20 fish give 3; from 50 fish on it is 0, and the offsets drop out.
    /// </summary>
    public static float ReadOffsetMultiplier(int fishCount) => MathF.Max((FullSea - fishCount) / 10f, 0);
}

public record struct FishTargetPreset(
    int index, int target1, float chance1, float offset1, int target2, float chance2, float offset2,
    int target3, float chance3, float offset3, int target4, float chance4, float offset4);

public readonly record struct FishTargetChanceInfo(int target, float chance, float offset);

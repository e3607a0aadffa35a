/*
 * Checks how a strip of symbol ids is indexed and changed, and how ReelStripHelper finds the stop
 * at which a wanted column shows. Columns are written from top to bottom while the strip counts
 * upwards, so a column is matched in reverse. If it is nowhere to be found, the helper appends it
 * to the strip, which means that a search can change the strip it is given.
 */
namespace Pelmora.Tests;

using SlotGame.Machine;

public class ReelStripTests : GameTest
{
    readonly ReelStrip strip = new();
    readonly ReelStripHelper helper = new();

    /// <summary>
    /// In "1,2,3,4,5" the column "4,3" is found at stop 2, where 3 is followed by 4. "2,1,5" starts
    /// at 4 and runs over the end, and a single "7" may even repeat itself. "3,1,4" has no 3
    /// followed by 4, so both are appended and the stop is the old length, 3.
    /// </summary>
    [Theory]
    [InlineData("1,2,3,4,5", "4,3", 2, "1, 2, 3, 4, 5")]
    [InlineData("1,2,3,4,5", "5,4,3", 2, "1, 2, 3, 4, 5")]
    [InlineData("1,2,3,4,5", "2,1,5", 4, "1, 2, 3, 4, 5")]
    [InlineData("3,1,4", "4,3", 3, "3, 1, 4, 3, 4")]
    [InlineData("4,1,3", "4,3", 2, "4, 1, 3")]
    [InlineData("3,3,4", "4,3,3", 0, "3, 3, 4")]
    [InlineData("3,3,3,4", "4,3,3", 1, "3, 3, 3, 4")]
    [InlineData("7", "7,7,7", 0, "7")]
    [InlineData("1,2", "9", 2, "1, 2, 9")]
    public void FindsWhereAResultCanBeSeen(string ids, string column, int stop, string after)
    {
        strip.Setup(ids.Split(','));
        int found = helper.FindStopIndexOnReelStrip(strip, [.. column.Split(',')]);
        // The helper may return an index from another turn of the strip; on a mismatch the raw
        // index is compared, so that the failure shows it.
        Assert.Equal(stop, strip.GetValidIndex(found) == stop ? stop : found);
        Assert.Equal(after, strip.GetStripString());
        string[] shown = [.. column.Split(',').Select((_, i) => strip.GetID(found + i)).Reverse()];
        Assert.Equal(column, string.Join(',', shown));
    }

    /// <summary>
    /// A 1 followed by a 2 stands at 0, 3 and 6. The choice varies, so a hundred searches are made
    /// to meet all three.
    /// </summary>
    [Fact]
    public void ChoosesAmongSeveralPlaces()
    {
        strip.Setup("1,2,9,1,2,9,1,2".Split(','));
        HashSet<int> found = [.. Enumerable.Range(0, 100).Select(_ => strip.GetValidIndex(helper.FindStopIndexOnReelStrip(strip, ["2", "1"])))];
        Assert.Equal([0, 3, 6], found.Order());
    }

    /// <summary>
    /// Both replacements of "9" stay valid side by side. Here "3" is the one followed by "4", at
    /// index 1; once they are cleared, the column is appended at 4.
    /// </summary>
    [Fact]
    public void AnIdIsFoundUnderItsReplacement()
    {
        strip.Setup("1,3,4,5".Split(','));
        helper.AddConvertReplaceID("9", "3");
        helper.AddConvertReplaceID("9", "5");
        Assert.Equal(1, helper.FindStopIndexOnReelStrip(strip, ["4", "9"]));
        helper.ClearConvertReplacetID();
        Assert.Equal(4, helper.FindStopIndexOnReelStrip(strip, ["4", "9"]));
    }

    /// <summary>
    /// Both appended "2"s take over the "500" of the existing one.
    /// </summary>
    [Fact]
    public void AppendedSymbolsTakeTextsOfTheirKind()
    {
        strip.Setup("1,2,3".Split(','));
        strip.SetValue(1, "500");
        int stop = helper.FindStopIndexOnReelStrip(strip, ["2", "2", "1"]);
        Assert.Equal(3, stop);
        Assert.Equal(["", "500", "500"], Enumerable.Range(3, 3).Select(strip.GetValue));
    }

    [Theory]
    [InlineData(-1, 4)]
    [InlineData(-5, 0)]
    [InlineData(-11, 4)]
    [InlineData(7, 2)]
    public void IndexesGoRound(int index, int valid)
    {
        strip.Setup("1,2,3,4,5".Split(','));
        Assert.Equal(valid, strip.GetValidIndex(index));
        strip.Jump(index);
        Assert.Equal(valid, strip.CurrentIndex);
    }

    /// <summary>
    /// Reset brings back the first ids and drops the tag, but keeps the waiting ids. These take
    /// over once: the second call finds none left and isn't counted.
    /// </summary>
    [Fact]
    public void WaitingIdsTakeOverWhenAsked()
    {
        strip.Setup(["1", "", "2"]);
        strip.SetTag(0, "first");
        strip.SetID("first", "8");
        strip.SetNextData(["5", "6"]);
        Assert.Equal("8, 2", strip.ToString());
        strip.Reset();
        Assert.Equal("1, 2", strip.ToString());
        Assert.Null(strip.GetTag(0));
        strip.ConsumeNextData();
        strip.ConsumeNextData();
        Assert.Equal("5, 6", strip.ToString());
        Assert.Equal((1, false), (strip.ChangedCount, strip.HasNextData));
    }
}

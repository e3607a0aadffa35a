namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Reels with weight: they draw back, run up to speed, and come down a little too far before they rest.</summary>
public static class ReelParts
{
    /// <summary>The first reel turns at least this long, however quick the answer was.</summary>
    const float ShortestSpin = 0.75f;
    const float StopInterval = 0.17f;
    const float SpinSpeed = 26;
    const float LandingTime = 0.42f;

    /// <summary>The reels of a set around one point, with the strips that they begin with.</summary>
    public static ReelGroup MakeReels(this Component parent, ReelSetSheet set, SymbolPool symbols, Vector2 cell)
    {
        ReelGroup group = parent.Child<ReelGroup>(set.Name);
        group.mainSymbolsLength = set.SingleCells ? 1 : set.Rows;
        group.reelInfoList = [.. Enumerable.Range(0, set.SingleCells ? set.Columns * set.Rows : set.Columns).Select(i => MakeReel(group, i, set, symbols, cell))];
        ReelStripFeed feed = group.Add<ReelStripFeed>();
        feed.fallbackReelStrip = set.Strips[0];
        feed.Presets.Add(new ReelStripPreset { symbolChunks = [.. group.reelInfoList.Select((_, i) => Upwards(set.Strips[i % set.Strips.Length]))] });
        return group;
    }

    static ReelGroup.ReelInfo MakeReel(ReelGroup group, int index, ReelSetSheet set, SymbolPool symbols, Vector2 cell)
    {
        (int column, int row) = set.SingleCells ? (index % set.Columns, index / set.Columns) : (index, 0);
        float rise = set.SingleCells ? (set.Rows - 1) / 2f - row : 0;
        VerticalReel reel = group.Child<VerticalReel>($"reel {index}").At((column - (set.Columns - 1) / 2f) * cell.X, rise * cell.Y);
        (reel.symbolPool, reel.symbolSize, reel.mainSymbolsLength) = (symbols, cell * Placing.Unit, group.mainSymbolsLength);
        Weigh(reel);
        float interval = index == 0 ? ShortestSpin : set.SingleCells ? StopInterval / 2 : StopInterval;
        return new() { reel = reel, stopIntervalDefault = interval };
    }

    /// <summary>How the reel moves. The landing takes over the speed of the spin, so that nothing jerks.</summary>
    static void Weigh(VerticalReel reel)
    {
        (reel.windRelativeY, reel.windDuration, reel.windAnimationCurve) = (reel.symbolSize.Y * 0.16f, 0.13f, Curves.Ease(Ease.OutQuad));
        (reel.spinSpeed, reel.accelerationTime, reel.accelerationAnimationCurve) = (SpinSpeed, 0.2f, Curves.Ease(Ease.InOutSine));
        reel.slowdownRelativeY = -reel.symbolSize.Y * 0.17f;
        float way = reel.symbolSize.Y * reel.AllSymbolsLength - reel.slowdownRelativeY;
        (reel.slowdownDuration, reel.slowdownAnimationCurve) = (LandingTime, new Curve(new CurveKey(0, 0, 0, SpinSpeed * LandingTime / way), new CurveKey(1, 1, 0.3f)));
        (reel.bounceDuration, reel.bounceAnimationCurve) = (0.24f, Curves.Ease(Ease.OutQuad));
    }

    /// <summary>Sheets list strips from the top, reels from the bottom.</summary>
    static string Upwards(string strip) => string.Join(',', strip.Split(',').Reverse());
}

namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Reels with weight: they draw back, run up to speed, and come down a little too far before they rest.</summary>
public static class ReelParts
{
    /// <summary>The first reel turns at least this long, however quick the answer was.</summary>
    const float ShortestSpin = 0.7f;
    const float StopInterval = 0.17f;
    const float SpinSpeed = 26;
    const float LandingTime = 0.36f;

    /// <summary>What winning symbols may stand out below the frame.</summary>
    const float Margin = 20;

    /// <summary>The reels of a set around one point, with the strips that they begin with.</summary>
    public static ReelGroup MakeReels(this Component parent, ReelSetSheet set, SymbolPool symbols, Vector2 cell, ReelMaker? make = null)
    {
        make ??= (holder, name) => holder.Child<VerticalReel>(name);
        ReelGroup group = (set.SingleCells ? parent : Window(parent, default, cell * new Vector2(set.Columns, set.Rows), Margin)).Child<ReelGroup>(set.Name);
        group.mainSymbolsLength = set.SingleCells ? 1 : set.Rows;
        group.reelInfoList = [.. Enumerable.Range(0, set.SingleCells ? set.Columns * set.Rows : set.Columns).Select(i => MakeReel(group, i, set, symbols, cell, make))];
        ReelStripFeed feed = group.Add<ReelStripFeed>();
        feed.fallbackReelStrip = set.Strips[0];
        feed.Presets.Add(new ReelStripPreset { symbolChunks = [.. group.reelInfoList.Select((_, i) => Upwards(set.StripOf(i)))] });
        return group;
    }

    static ReelGroup.ReelInfo MakeReel(ReelGroup group, int index, ReelSetSheet set, SymbolPool symbols, Vector2 cell, ReelMaker make)
    {
        (int column, int row) = set.SingleCells ? (index % set.Columns, index / set.Columns) : (index, 0);
        float rise = set.SingleCells ? (set.Rows - 1) / 2f - row : 0;
        Vector2 place = new((column - (set.Columns - 1) / 2f) * cell.X, rise * cell.Y);
        VerticalReel reel = set.SingleCells ? make(Window(group, place, cell), $"reel {index}") : make(group, $"reel {index}").At(place.X, place.Y);
        (reel.symbolPool, reel.symbolSize, reel.mainSymbolsLength) = (symbols, cell * Placing.Unit, group.mainSymbolsLength);
        Weigh(reel);
        float interval = index == 0 ? ShortestSpin : set.SingleCells ? StopInterval / 2 : StopInterval;
        return new() { reel = reel, stopIntervalDefault = interval };
    }

    /// <summary>Only so much can be seen of what is put into it.</summary>
    internal static Transform Window(Component parent, Vector2 place, Vector2 size, float margin = 0)
    {
        SceneObject window = new(Placing.FreeName(parent, "window"), parent.Transform, true);
        ((RectTransform)window.Transform).SizeDelta = (size + new Vector2(2 * margin)) * Placing.Unit;
        window.Transform.LocalPosition = new Vector3(place * Placing.Unit, 0);
        window.AddComponent<ClipRect>();
        return new SceneObject("inside", window.Transform).Transform;
    }

    /// <summary>How the reel moves. The landing takes over the speed of the spin, keeps most of it to the end, and knocks against it.</summary>
    static void Weigh(VerticalReel reel)
    {
        (reel.windRelativeY, reel.windDuration, reel.windAnimationCurve) = (reel.symbolSize.Y * 0.16f, 0.13f, Curves.Ease(Ease.OutQuad));
        (reel.spinSpeed, reel.accelerationTime, reel.accelerationAnimationCurve) = (SpinSpeed, 0.2f, Curves.Ease(Ease.InOutSine));
        reel.slowdownRelativeY = -reel.symbolSize.Y * 0.15f;
        float way = reel.symbolSize.Y * reel.AllSymbolsLength - reel.slowdownRelativeY;

        // On average it has spun on by half a symbol, which the landing makes up for.
        float time = LandingTime - reel.symbolSize.Y / 2 / SpinSpeed;
        (reel.slowdownDuration, reel.slowdownAnimationCurve) = (LandingTime, new Curve(new CurveKey(0, 0, 0, SpinSpeed * time / way), new CurveKey(0.8f, 0.92f, 0.95f, 0.95f), new CurveKey(1, 1)));
        (reel.bounceDuration, reel.bounceAnimationCurve) = (0.26f, Curves.Through((0, 0), (0.55f, 1.14f), (1, 1)));
    }

    /// <summary>Sheets list strips from the top, reels from the bottom.</summary>
    static string Upwards(string strip) => string.Join(',', strip.Split(',').Reverse());
}

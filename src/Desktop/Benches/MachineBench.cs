namespace Pelmora.Desktop;

/// <summary>
/// All scenarios of a machine, wins and popups included. They last many minutes, so only short stretches are drawn: one while the
/// reels first turn, and one at each moment of which a tour would keep a picture.
/// </summary>
sealed class MachineBench(DesktopHost window) : JourneyBench(window)
{
    const string UsualMachine = "1012";
    const int MeasuredFrames = 3, MostStretches = 14, FramesUntilReelsTurn = 40;

    /// <summary>Drawn before the very first measured frame, since the code that draws has not run yet.</summary>
    const int WarmUpFrames = 30;

    readonly Dictionary<string, List<double>> frameTimes = [];
    List<double>? chapter;
    int chapterFrame, stretches, framesLeft;

    public static IEnumerable<(string, double)> Run(DesktopHost window, CommandLine line)
    {
        MachineBench bench = new(window);
        IEnumerable<(string, double)> results = bench.Measure(line, line.Slot ?? UsualMachine);
        (string name, double time) = bench.frameTimes.Where(pair => pair.Value.Count > 0)
            .Select(pair => (pair.Key, Time: FrameMeter.At(pair.Value, 0.5))).MaxBy(scenario => scenario.Time);
        return [.. results, ("frames", bench.frameTimes.Values.Sum(times => times.Count)), ($"slowest_frame_ms:{name.Replace(' ', '_')}", time)];
    }

    public override void BeginChapter(string name)
    {
        chapter = frameTimes[name] = [];
        chapterFrame = stretches = framesLeft = 0;
    }

    public override void Look(string label) => BeginStretch();

    public override void Step()
    {
        if (++chapterFrame == FramesUntilReelsTurn)
            BeginStretch();
        if (framesLeft == 0)
        {
            Window.StepUndrawn();
        }
        else if (framesLeft-- > MeasuredFrames)
        {
            // The first frame drawn uploads every picture that has appeared since the last stretch; play spreads that out.
            Window.Step();
        }
        else
        {
            Meter.Measure(1);
            chapter!.Add(Meter.LastFrameTime);
        }
    }

    void BeginStretch()
    {
        if (chapter is not null && framesLeft == 0 && stretches++ < MostStretches)
            framesLeft = MeasuredFrames + (frameTimes.Count == 1 && stretches == 1 ? WarmUpFrames : 1);
    }
}

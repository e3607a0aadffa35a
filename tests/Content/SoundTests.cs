/*
 * Puts sounds through a bundle, loads them back as clips and measures them. Check holds one clip
 * to limits for its peak, loudness, length and ends, and music has limits of its own. Loudness
 * comes from Listen, which feeds a clip to a `Loudness` meter at the meter's own rate; the test of
 * the win grades uses it too, so both judge by the same measure.
 */
namespace Pelmora.Content.Tests;

using Pelmora.Engine;

public sealed class SoundTests : ContentTest
{
    /// <summary>
    /// Not music, yet Check measures their seam against their own first sample, as it does for
    /// music.
    /// </summary>
    static readonly string[] loops = ["count-up", "reel-run"];

    [Fact]
    public void Every_sound_is_loud_enough_never_cut_off_and_ends_without_a_click()
    {
        BundleFile bundle = Build(build =>
        {
            foreach (string name in Sounds.Names)
                build.Add(name, Sounds.Get(name));
        });
        Assert.True(Sounds.Names.Count > 50);
        Assert.Multiple([.. Sounds.Names.Select(name => (Action)(() => Check(name, bundle.Load<SoundClip>(name)!)))]);
    }

    [Fact]
    public void Larger_wins_sound_larger()
    {
        WinGrade[] grades = [WinGrade.Normal, WinGrade.Big, WinGrade.Huge, WinGrade.Mega, WinGrade.Epic];
        BundleFile bundle = Build(build =>
        {
            foreach (WinGrade grade in grades)
                build.Add($"{grade}", Sounds.Win(grade));
        });
        double[] loudness = [.. grades.Select(grade => Listen(bundle.Load<SoundClip>($"{grade}")!).Moments.Max())];
        for (int i = 1; i < grades.Length; i++)
            Assert.True(loudness[i] >= loudness[i - 1] + 2, $"{grades[i]} is heard at {loudness[i]:0.0} LUFS, {grades[i - 1]} at {loudness[i - 1]:0.0}");
    }

    /// <summary>In the rhythm of a sound card, with silence after it.</summary>
    static Loudness Listen(SoundClip clip)
    {
        Loudness loudness = new();
        short[] samples = clip.Samples;
        double step = clip.Rate / (double)Loudness.Rate;
        // `at` counts frames of the clip, not seconds: a clip at half the meter's rate moves on by
        // 0.5 a turn. A mono clip gives channel 0 to both sides.
        for (double at = 0; at < samples.Length / clip.Channels + clip.Rate / 2; at += step)
            loudness.Hear(SampleAt(at, 0), SampleAt(at, clip.Channels - 1));
        return loudness;

        double SampleAt(double at, int channel)
        {
            // In stereo, place 2.5 of channel 1 lies halfway between samples 5 and 7. The last
            // frame has no next one to lead to and counts as silence.
            int place = (int)at * clip.Channels + channel, next = place + clip.Channels;
            return next < samples.Length ? (samples[place] + (samples[next] - samples[place]) * (at % 1)) / 32768 : 0;
        }
    }

    static void Check(string name, SoundClip clip)
    {
        bool isMusic = name.StartsWith("music-");
        short[] samples = clip.Samples;
        // MathF.Abs works on a float, so a sample of -32768 is no overflow, as it would be for a
        // short.
        float peak = samples.Max(s => MathF.Abs(s)) / short.MaxValue;
        Loudness heard = Listen(clip);
        double loudness = isMusic ? heard.Average : heard.Moments.Max();
        Assert.True(peak is > 0.08f and < 0.95f, $"{name} peaks at {peak}");
        Assert.True(isMusic ? loudness is > -22 and < -17 : loudness is > -27 and < -8, $"{name} is heard at {loudness:0.0} LUFS");
        Assert.True(isMusic ? clip.Length is > 20 and < 110 : clip.Length < 18, $"{name} lasts {clip.Length} s");
        int seam = 0, step = 0;
        for (int channel = 0; channel < clip.Channels; channel++)
        {
            // From the last sample a loop goes on to the first; anything else goes on to silence.
            int next = isMusic || loops.Contains(name) ? samples[channel] : 0;
            seam = Math.Max(seam, Math.Abs(next - samples[^(clip.Channels - channel)]));
        }
        for (int i = clip.Channels; i < samples.Length; i++)
            step = Math.Max(step, Math.Abs(samples[i] - samples[i - clip.Channels]));
        // A largest step of 800 allows a seam of 100. Below 320 the floor of 40 takes over, so
        // that a very smooth clip is not failed for a tiny seam.
        Assert.True(seam <= Math.Max(40, step / 8), $"{name} jumps by {seam} at its seam, elsewhere by {step} at most");
    }
}

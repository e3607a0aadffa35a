namespace Pelmora.Content.Tests;

using Pelmora.Engine;

public sealed class SoundTests : ContentTest
{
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

    static void Check(string name, SoundClip clip)
    {
        bool isMusic = name.StartsWith("music-");
        short[] samples = clip.Samples;
        float peak = samples.Max(s => MathF.Abs(s)) / short.MaxValue;
        double power = Math.Sqrt(samples.Average(s => (double)s * s)) / short.MaxValue;
        Assert.True(peak is > 0.12f and < 0.95f, $"{name} peaks at {peak}");
        Assert.True(power is > 0.04 and < 0.2, $"{name} has a power of {power}");
        Assert.True(isMusic ? clip.Length is > 20 and < 60 : clip.Length < 16, $"{name} lasts {clip.Length} s");
        int seam = 0, step = 0;
        for (int channel = 0; channel < clip.Channels; channel++)
        {
            // From the last sample a loop goes on to the first; anything else goes on to silence.
            int next = isMusic || loops.Contains(name) ? samples[channel] : 0;
            seam = Math.Max(seam, Math.Abs(next - samples[^(clip.Channels - channel)]));
        }
        for (int i = clip.Channels; i < samples.Length; i++)
            step = Math.Max(step, Math.Abs(samples[i] - samples[i - clip.Channels]));
        Assert.True(seam <= Math.Max(40, step / 8), $"{name} jumps by {seam} at its seam, elsewhere by {step} at most");
    }
}

/*
 * Tests sound from the source in a scene down to the blended samples. Some tests play SoundSource
 * objects and step the Host, with a Recorder as output where the voices matter. Others write clips
 * with BundleWriter or SoundFormat and compare what is read back, or fill a buffer straight from a
 * VoiceBlender without a scene. The clips are computed, so lengths and levels can be worked out by
 * hand.
 */
namespace Pelmora.Engine.Tests;

public class SoundTests : EngineTest
{
    /// <summary>
    /// Samples are interleaved: i / channels is the frame, and i % channels shifts the phase, so
    /// two channels differ and a mix-up would show. The peak of 20000 is about 0.61 of full scale.
    /// </summary>
    static SoundClip Tone(float seconds, int channels = 1, int rate = 8000)
    {
        short[] samples = new short[(int)(seconds * rate) * channels];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = (short)(20000 * MathF.Sin(i / channels * 0.3f + i % channels));
        return new SoundClip(samples, channels, rate);
    }

    static SoundSource NewSource(float seconds)
    {
        SoundSource source = new SceneObject("source").AddComponent<SoundSource>();
        source.Clip = Tone(seconds);
        return source;
    }

    /// <summary>
    /// The frames are seconds / pitch * 60, so a pitch of 2 halves them. The loop does not end and
    /// runs into the limit of 200.
    /// </summary>
    [Theory]
    [InlineData(1, 1, false, 60)]
    [InlineData(1, 2, false, 30)]
    [InlineData(1, 0.5f, false, 120)]
    [InlineData(0.25f, 1, false, 15)]
    [InlineData(0.25f, 1, true, 200)]
    public void A_sound_ends_by_the_steady_clock_even_while_game_time_stands(float seconds, float pitch, bool loop, int frames)
    {
        Clock.Scale = 0;
        SoundSource source = NewSource(seconds);
        source.Pitch = pitch;
        source.Loop = loop;
        source.Play();
        int passed = 0;
        while (source.IsPlaying && passed < 200)
        {
            Host.Step();
            passed++;
        }
        Assert.InRange(passed, frames, frames + 1);
    }

    [Fact]
    public void Pausing_keeps_the_place_and_stopping_forgets_it()
    {
        SoundSource source = NewSource(2);
        source.Play();
        Host.Run(0.5);
        source.Pause();
        Host.Run(1);
        Assert.Equal(0.5f, source.Time, 0.04f);
        source.Resume();
        Host.Run(0.5);
        Assert.Equal(1, source.Time, 0.04f);
        source.Play();
        Assert.Equal(0, source.Time);
        source.Stop();
        // Resume goes on from a pause; after a stop it does nothing.
        source.Resume();
        Assert.False(source.IsPlaying);

        source.Play();
        source.SceneObject.SetActive(false);
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void The_output_hears_only_of_changes()
    {
        Recorder output = new();
        Host.World.SoundOutput = output;
        SoundSource source = NewSource(0.5f), other = NewSource(5);
        source.Play();
        Host.Step(5);
        Assert.Equal("start0@0", TakeStory());
        source.Volume = 0.5f;
        // A time set before the start is where Play begins, whereas Play on a running sound goes
        // back to 0.
        other.Time = 3;
        other.Play();
        Host.Step(5);
        Assert.Equal("change0 start1@3", TakeStory());
        other.Stop();
        // The half-second sound runs out by itself in these frames and sends no stop, unlike the
        // one that was cut off.
        Host.Step(40);
        Assert.Equal("stop1", TakeStory());
        // This start gets voice 2 although voice 0 has run out. The jump in time then starts the
        // same voice anew.
        source.Play();
        Host.Step();
        source.Time = 0.25f;
        Host.Step();
        Assert.Equal("start2@0 start2@0.25", TakeStory());
    }

    [Fact]
    public void Beyond_the_last_voice_the_quietest_sound_gives_way()
    {
        Recorder output = new();
        Host.World.SoundOutput = output;
        for (int i = 0; i < SoundMixer.VoiceCount; i++)
        {
            SoundSource source = NewSource(9);
            // Makes voice 40 the weakest. The later sound at 0.05 is weaker still and gets no
            // voice, while the loud one takes over voice 40 without a stop before it.
            source.Volume = i == 40 ? 0.1f : 0.5f;
            source.Play();
        }
        Host.Step();
        TakeStory();
        SoundSource quiet = NewSource(9), loud = NewSource(9);
        quiet.Volume = 0.05f;
        quiet.Play();
        loud.Play();
        Host.Step();
        Assert.Equal("start40@0", TakeStory());
    }

    /// <summary>
    /// Names that differ in the number after the dash form a group, of which the highest number is
    /// heard when they begin in the same frame. Of four coins 2 frames apart two are heard. At 8
    /// frames apart all four are, although they overlap, since a clip lasts 36 frames.
    /// </summary>
    [Theory]
    [InlineData("coin coin coin", 0, "coin")]
    [InlineData("bell-1 bell-3 bell-2 reel-2 reel-1", 0, "bell-3 reel-2")]
    [InlineData("bell-1 bell-2 bell-3", 1, "bell-1 bell-2 bell-3")]
    [InlineData("coin coin coin coin", 2, "coin coin")]
    [InlineData("coin coin coin coin", 8, "coin coin coin coin")]
    public void Copies_that_begin_together_are_heard_as_one_or_two(string names, int framesBetween, string heard)
    {
        const float Seconds = 0.6f;
        Recorder output = new();
        Host.World.SoundOutput = output;
        Dictionary<string, SoundClip> clips = names.Split(' ').Distinct().ToDictionary(name => name, name => new SoundClip(Tone(Seconds).Samples, 1, 8000) { Name = name });
        foreach (string name in names.Split(' '))
        {
            SoundSource source = new SceneObject("source").AddComponent<SoundSource>();
            source.Clip = clips[name];
            source.Play();
            Host.Step(framesBetween);
        }
        Host.Step(20);
        Assert.Equal(heard, string.Join(' ', output.Clips));
    }

    [Fact]
    public void Quiet_copies_silence_no_loud_one()
    {
        Recorder output = new();
        Host.World.SoundOutput = output;
        SoundClip clip = Tone(3);
        // Each pair is a volume and the frames that pass after it. The loud copy is heard in spite
        // of two quiet ones just before it, and the 0.3 that begins in the same frame is dropped.
        foreach ((float volume, int frames) in (ReadOnlySpan<(float, int)>)[(0.2f, 1), (0.2f, 1), (1, 0), (0.3f, 1)])
        {
            SoundSource source = new SceneObject("source").AddComponent<SoundSource>();
            (source.Clip, source.Volume) = (clip, volume);
            source.Play();
            Host.Step(frames);
        }
        Assert.Equal([0.2f, 0.2f, 1], output.Volumes);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(2, 0)]
    public void Bundles_hold_sounds_without_loss(int channels, float seconds)
    {
        SoundClip clip = Tone(seconds, channels, 22050);
        if (seconds > 0)
            (clip.Samples[5], clip.Samples[6]) = (short.MinValue, short.MaxValue);
        BundleWriter writer = new("sounds", new ContentHash(1, 2));
        writer.Add("Sounds/Win.wav", clip);
        byte[] data = writer.ToArray();
        SoundClip read = BundleFile.Open(data)!.Load<SoundClip>("sounds/win.wav")!;
        Assert.Equal(clip.Samples, read.Samples);
        Assert.Equal((channels, 22050, "win"), (read.Channels, read.Rate, read.Name));
        // Raw samples take 2 bytes each, so 1.5 demands real packing. The 500 leaves room for the
        // bundle itself, which is what remains with an empty clip.
        Assert.True(data.Length < clip.Samples.Length * 1.5 + 500);
    }

    [Fact]
    public void A_tune_goes_over_a_ground_that_goes_round_and_round()
    {
        // The ground is 800 stereo frames, 0.1 seconds, and the tune 1200 mono samples at half the
        // rate, 0.3 seconds, so the ground goes round three times.
        SoundClip ground = new([.. Enumerable.Repeat((short[])[1000, -1000, 2000, -2000], 400).SelectMany(frames => frames)], 2, 8000);
        SoundClip tune = new([.. Enumerable.Range(0, 1200).Select(i => (short)(i < 600 ? 0 : 500))], 1, 4000), both = new(ground, tune);
        Assert.Equal(0.3f, both.Length, 0.0001f);
        SoundClip read = SoundFormat.Read(SoundFormat.Write(both), "both");
        Assert.Equal((2, 8000, both.Length), (read.Channels, read.Rate, read.Length));
        Assert.Equal(both.Samples, read.Samples);
        Assert.Equal([1000, -1000, 2000, -2000], read.Samples[800..804]);
        // Sample 4000 is frame 2000, at 0.25 seconds. The tune has risen to 500 there and is added
        // to both channels: 1000 + 500 and -1000 + 500.
        Assert.Equal([1500, -500, 2500, -1500], read.Samples[4000..4004]);
    }

    [Theory]
    [InlineData(1, 8)]
    [InlineData(2, 128)]
    public void Packed_sounds_are_smaller_and_stay_within_half_a_step(int channels, int step)
    {
        SoundClip clip = Tone(1, channels, 22050);
        byte[] packed = SoundFormat.Write(clip, step);
        SoundClip read = SoundFormat.Read(packed, "tone");
        Assert.Equal(clip.Samples.Length, read.Samples.Length);
        // The lower bound of 1 proves that the step did round something.
        Assert.InRange(clip.Samples.Zip(read.Samples, (a, b) => Math.Abs(a - b)).Max(), 1, step / 2);
        Assert.True(packed.Length < clip.Samples.Length * 1.2);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(30)]
    public void A_sound_of_a_bundle_is_heard_as_soon_as_it_is_unpacked(float seconds)
    {
        BundleWriter writer = new("sounds", default);
        writer.Add("tune", Tone(seconds));
        SoundClip clip = BundleFile.Open(writer.ToArray())!.Load<SoundClip>("tune")!;
        Assert.Equal(seconds, clip.Length, 0.001f);
        // The second round plays the same clip after a garbage collection and must hear it again.
        for (int time = 0; time < 2; time++)
        {
            VoiceBlender blender = new(8000);
            blender.Start(0, clip, 0, new VoiceSettings(1, 1, false));
            float[] stream = new float[100];
            // Keeps filling until the tone is loud, as the samples may arrive late. The voice must
            // not run on in silence meanwhile: 80 fills of 50 frames would use up the half-second
            // clip.
            Assert.True(SpinWait.SpinUntil(
                () =>
                {
                    blender.Fill(stream);
                    return stream.Max() > 0.5f;
                }, 10_000));
            GC.Collect();
        }
    }

    [Fact]
    public void A_damaged_sound_is_silent_and_reported()
    {
        byte[] packed = SoundFormat.Write(Tone(1));
        // Half the data still gives a clip, all zeros, instead of an exception, and the one error
        // names it.
        Assert.All(SoundFormat.Read(packed.AsMemory(0, packed.Length / 2), "half").Samples, sample => Assert.Equal(0, sample));
        Assert.Contains("half", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Blended_voices_start_change_and_stop_without_a_click()
    {
        // 16384 is half of full scale, so the output settles at half the volume: 0.5, then 0.1,
        // then 0.3.
        SoundClip level = new([.. Enumerable.Repeat((short)16384, 8000)], 1, 8000);
        VoiceBlender blender = new(8000);
        blender.Start(3, level, 0.1f, new VoiceSettings(1, 1, false));
        float[] stream = new float[16000];
        Span<float> rest = stream;
        blender.Fill(rest[..2000]);
        Assert.Equal(0.5f, stream[1999], 0.001f);
        blender.Change(3, new VoiceSettings(0.2f, 1, false));
        blender.Fill(rest[2000..4000]);
        Assert.Equal(0.1f, stream[3999], 0.001f);
        blender.Start(3, level, 0, new VoiceSettings(0.6f, 1, true));
        blender.Fill(rest[4000..6000]);
        Assert.Equal(0.3f, stream[5999], 0.001f);
        blender.Stop(3);
        blender.Fill(rest[6000..]);
        Assert.Equal(0, stream[^1]);
        // Two floats make a frame, so i - 2 is the previous sample of the same channel. The fills
        // share one buffer, which puts their seams under the check too. A bare switch from silence
        // to 0.5 would far exceed 0.04.
        for (int i = 2; i < stream.Length; i++)
            Assert.InRange(MathF.Abs(stream[i] - stream[i - 2]), 0, 0.04f);
    }

    [Fact]
    public void Many_loud_voices_stay_within_what_a_device_can_play()
    {
        VoiceBlender blender = new(8000);
        // The voices run in step, so their peaks of 0.61 would add up to about 12 if nothing held
        // them back.
        for (int i = 0; i < 20; i++)
            blender.Start(i, Tone(1), 0, new VoiceSettings(1, 1, true));
        float[] stream = new float[20000];
        blender.Fill(stream);
        Assert.All(stream, sample => Assert.InRange(sample, -1, 1));
    }

    class Recorder : ISoundOutput
    {
        public List<string> Clips { get; } = [];

        public List<float> Volumes { get; } = [];

        /// <summary>
        /// Clips and Volumes grow on starts alone, so they list what was heard, in order.
        /// </summary>
        public void Start(int voice, SoundClip clip, float position, VoiceSettings settings)
        {
            Clips.Add(clip.Name);
            Volumes.Add(settings.Volume);
            Story.Add($"start{voice}@{position:0.##}");
        }

        public void Change(int voice, VoiceSettings settings) => Story.Add($"change{voice}");

        public void Stop(int voice) => Story.Add($"stop{voice}");
    }
}

/*
 * Checks how SoundSystem starts, stops, fades, mutes and pauses sounds, and then the components
 * that play through it: SoundPlayer, SuspensePlayer, AfterglowPlayer and Soundproof. The tests
 * start sounds with Play and Loop, move time with Host.Run, and look sounds up again by key. A
 * stopped key is forgotten at once while its source may still be fading, so IsInPlay and Busy are
 * checked side by side. The sounds share one silent clip of 2 s, except where a test needs another
 * length, and many of the expected times follow from that length.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Sound;

public class SoundSystemTests : GameTest
{
    const SoundProofDepthType Both = SoundProofDepthType.Bgm | SoundProofDepthType.Sfx;

    /// <summary>
    /// 2000 samples on one channel at 1000 per second last 2 s.
    /// </summary>
    static readonly SoundClip clip = new(new short[2000], 1, 1000) { Name = "clip" };

    static SoundSystem Sounds => SoundSystem.Instance;

    /// <summary>
    /// Gives SoundSystem.Play defaults, so that a test names just what it is about. The bare
    /// numbers in the call are settings these tests keep fixed.
    /// </summary>
    static void Play(
        string key, SoundPlayType type = SoundPlayType.Once, float delay = 0, int repeat = 1, float fadeIn = 0, float duration = 0,
        int depth = 0, bool bgm = false, float volume = 1, float freezing = 0) =>
        Sounds.Play(key, clip, type, delay, repeat, fadeIn, 0, duration, depth, bgm, volume, 1, freezing, 0);

    static void Loop(string key, int depth = 0, bool bgm = false, float volume = 1, float fadeIn = 0) =>
        Play(key, SoundPlayType.Loop, depth: depth, bgm: bgm, volume: volume, fadeIn: fadeIn);

    /// <summary>
    /// Rounded to one decimal so that volumes in mid-calculation compare equal to plain literals.
    /// The key must be in play, since GetAudioSource gives null for a stopped one.
    /// </summary>
    static float Volume(string key) => MathF.Round(Sounds.GetAudioSource(key)!.Volume, 1);

    /// <summary>Sources that somebody holds, fading ones included.</summary>
    static int Busy => Sounds.GetComponentsInChildren<SoundSource>().Count(s => s.Transform.Parent!.Name == "InPlaying");

    /// <summary>
    /// Three repeats of the 2 s clip take 6 s, a duration of 3 cuts them short, and no repeats end
    /// at once. A loop has no end of its own, so its duration of 5 decides.
    /// </summary>
    [Theory]
    [InlineData(SoundPlayType.Once, 1, 0, 2)]
    [InlineData(SoundPlayType.Once, 3, 0, 6)]
    [InlineData(SoundPlayType.Once, 3, 1, 3)]
    [InlineData(SoundPlayType.Once, 0, 0, 0)]
    [InlineData(SoundPlayType.Loop, 1, 5, 5)]
    public void A_sound_lasts_as_long_as_it_should(SoundPlayType type, int repeat, float duration, float expected)
    {
        Play("a", type, repeat: repeat, duration: duration);
        double begin = Clock.RealNow;
        Assert.True(Host.RunUntil(() => !Sounds.IsInPlay("a")));
        Assert.InRange(Clock.RealNow - begin, expected, expected + 0.1);
        Assert.Equal(0, Busy);
    }

    [Fact]
    public void A_loop_plays_until_it_is_stopped()
    {
        Loop("a");
        // Nine seconds are more than four rounds of the clip.
        Host.Run(9);
        Assert.True(Sounds.GetAudioSource("a")!.IsPlaying);
        // A fade of 0 releases the source inside the call, without a step of the host.
        Sounds.Stop("a", 0);
        Assert.Equal((false, null, 0), (Sounds.IsInPlay("a"), Sounds.GetAudioSource("a"), Busy));
    }

    [Fact]
    public void A_key_starts_once_at_a_time()
    {
        Play("a");
        // A second start of the same key in the same frame is dropped. After a step the key may
        // start again, which adds a second source beside the first.
        Play("a");
        Assert.Equal(1, Busy);
        Host.Step();
        Play("a");
        Play("b", freezing: 1);
        Host.Run(0.5);
        // The freezing time of 1 s is still running after 0.5 s, so this start is refused; the one
        // after 1.1 s is accepted.
        Play("b", freezing: 1);
        Assert.Equal(3, Busy);
        Host.Run(0.6);
        Play("b", freezing: 1);
        Assert.Equal(4, Busy);
        // Stop takes both sources of the key. They count as busy until the fade of 0.5 s is over,
        // and then the two of "b" remain.
        Sounds.Stop("a", 0.5f);
        Assert.Equal((false, 4), (Sounds.IsInPlay("a"), Busy));
        Host.Run(0.6);
        Assert.Equal(2, Busy);
    }

    [Fact]
    public void A_sound_that_ends_while_it_fades_out_is_released_once()
    {
        Play("a");
        Host.Run(1.8);
        // The clip ends at 2 s, in the middle of a fade that would last until 2.8 s, and must free
        // the source there.
        Sounds.Stop("a", 1);
        Host.Run(0.4);
        Assert.Equal(0, Busy);
        // A source released twice could be handed to both of these loops. Running on for 1 s also
        // passes the moment when the fade would have ended, so a late release would silence one of
        // them.
        Loop("b");
        Loop("c");
        Host.Run(1);
        Assert.NotSame(Sounds.GetAudioSource("b"), Sounds.GetAudioSource("c"));
        Assert.Equal((2, true, true), (Busy, Sounds.GetAudioSource("b")!.IsPlaying, Sounds.GetAudioSource("c")!.IsPlaying));
    }

    [Fact]
    public void A_delayed_sound_that_is_stopped_is_never_heard()
    {
        Play("a", delay: 0.2f);
        // A delayed sound holds a source from the start, though it is not playing. Stopping it
        // frees the source at once, despite the fade of 1 s, as there is nothing to fade.
        Assert.False(Sounds.GetAudioSource("a")!.IsPlaying);
        Sounds.Stop("a", 1);
        Assert.Equal(0, Busy);
    }

    [Fact]
    public void Music_takes_the_place_of_music()
    {
        Loop("one", bgm: true);
        Loop("effect");
        // New music ends the old and leaves the effect alone, so two sources stay busy.
        Loop("two", bgm: true);
        Assert.Equal((false, true, 2), (Sounds.IsInPlay("one"), Sounds.IsInPlay("two"), Busy));
        Sounds.StopBGM(0);
        Assert.Equal((true, 1), (Sounds.IsInPlay("effect"), Busy));
    }

    [Fact]
    public void When_all_sounds_stop_marked_ones_fade_away()
    {
        Loop("a");
        Loop("b");
        Sounds.FadeOutWhenDestroyed("a");
        Sounds.StopAll();
        // Both keys are gone at once, but the marked sound keeps its source for a fade that ends
        // between 0.3 s and 0.5 s.
        Assert.Equal((false, false, 1), (Sounds.IsInPlay("a"), Sounds.IsInPlay("b"), Busy));
        Host.Run(0.3);
        Assert.Equal(1, Busy);
        Host.Run(0.2);
        Assert.Equal(0, Busy);
    }

    [Fact]
    public void Volumes_follow_the_settings()
    {
        Loop("effect", volume: 0.5f);
        Loop("music", bgm: true);
        Assert.Equal((0.5f, 1), (Volume("effect"), Volume("music")));
        Sounds.SfxVolumeLimit = 0.8f;
        Assert.Equal((0.4f, 1), (Volume("effect"), Volume("music")));
        // Full volume does not lift the limit of 0.8: the effect stays at 0.5 × 0.8 = 0.4.
        Sounds.SfxVolume = 1;
        Assert.Equal(0.4f, Volume("effect"));
        Sounds.SfxVolume = 0.2f;
        Sounds.BgmVolumeLimit = 0.7f;
        Assert.Equal((0.1f, 0.7f), (Volume("effect"), Volume("music")));
        // This replaces the sound's own volume of 0.5, so it now matches a sound started at full
        // volume.
        Sounds.ChangeVolume("effect", 1);
        Loop("late");
        Assert.Equal((0.2f, 0.2f), (Volume("effect"), Volume("late")));
    }

    [Fact]
    public void Sounds_fade_in_to_the_volume_of_the_moment()
    {
        Sounds.BgmVolumeLimit = 1;
        Loop("music", bgm: true, fadeIn: 1);
        Assert.Equal(0, Volume("music"));
        Host.Run(0.5);
        Assert.Equal(0.5f, Volume("music"));
        // The goal changes in mid-fade. The fade must end at 0.4 and not at the volume that held
        // when it began.
        Sounds.BgmVolume = 0.4f;
        Host.Run(0.6);
        Assert.Equal(0.4f, Volume("music"));
        // Fetched before Stop, since the key finds nothing afterwards. Half of the fade from 0.4
        // leaves 0.2.
        SoundSource source = Sounds.GetAudioSource("music")!;
        Sounds.Stop("music", 1);
        Host.Run(0.5);
        Assert.Equal(0.2f, source.Volume, 0.02f);
    }

    [Fact]
    public void Sounds_below_a_depth_are_turned_down()
    {
        Loop("low");
        Loop("quiet", volume: 0.1f);
        Loop("high", depth: 2);
        Loop("music", bgm: true);
        // Depth 1 covers the sounds at depth 0 and spares "high" at depth 2. The level of 0.2 is a
        // ceiling and not a factor: "quiet" stays at 0.1 and is neither raised nor scaled down.
        Sounds.TurnDownWholeVolume(1, 0.1f, 0.2f, Both);
        Host.Run(0.05);
        Assert.InRange(Volume("low"), 0.3f, 0.9f);
        Host.Run(0.1);
        Assert.Equal((0.2f, 0.1f, 1, 0.2f), (Volume("low"), Volume("quiet"), Volume("high"), Volume("music")));

        Loop("late");
        // A sound that starts below the depth during the turn-down begins at 0, not at the 0.2 of
        // those already playing.
        Assert.Equal(0, Volume("late"));

        // The second turn-down reaches "high" as well, as 2 is below 3, but leaves music at 0.2
        // because it names effects only.
        Sounds.TurnDownWholeVolume(3, 0.1f, 0, SoundProofDepthType.Sfx);
        Host.Run(0.2);
        Assert.Equal((0, 0, 0.2f), (Volume("low"), Volume("high"), Volume("music")));
        // The restore waits 0.2 s and then rises for 0.1 s, so nothing has changed at 0.15 s.
        // "low" is still held by the turn-down at depth 1 and stays at 0 until that one is
        // restored too.
        Sounds.RestoreWholeVolume(3, 0.1f, 0.2f, SoundProofDepthType.Sfx);
        Host.Run(0.15);
        Assert.Equal((0, 0), (Volume("low"), Volume("high")));
        Host.Run(0.25);
        Assert.Equal((0, 1), (Volume("low"), Volume("high")));
        Sounds.RestoreWholeVolume(1, 0.1f, 0, Both);
        Host.Run(0.2);
        Assert.Equal((1, 0.1f, 1, 1), (Volume("low"), Volume("quiet"), Volume("high"), Volume("music")));
    }

    [Fact]
    public void Turning_effects_down_leaves_music_on_its_way_back()
    {
        Loop("music", bgm: true);
        Loop("effect");
        Sounds.TurnDownWholeVolume(1, 0, 0, SoundProofDepthType.Bgm);
        // Music needs 1 s to come back. The turn-down of effects half way through must not cut
        // that rise short, so music is full at 1.1 s.
        Sounds.RestoreWholeVolume(1, 1, 0, SoundProofDepthType.Bgm);
        Host.Run(0.5);
        Sounds.TurnDownWholeVolume(1, 0.1f, 0, SoundProofDepthType.Sfx);
        Host.Run(0.6);
        Assert.Equal((1, 0), (Volume("music"), Volume("effect")));
    }

    [Fact]
    public void All_sounds_pause_and_go_on()
    {
        Loop("a");
        Play("later", delay: 5);
        Sounds.PauseAll();
        Host.Run(0.5);
        Assert.False(Sounds.GetAudioSource("a")!.IsPlaying);
        Sounds.ResumeAll();
        // Resuming must not start a sound whose delay of 5 s has not run out.
        Assert.Equal((true, false), (Sounds.GetAudioSource("a")!.IsPlaying, Sounds.GetAudioSource("later")!.IsPlaying));
        // The pitch glides from 1 to 2 in 1 s, so it stands at 1.5 half way.
        Sounds.ChangePitch("a", 2, 1);
        Host.Run(0.5);
        Assert.Equal(1.5f, Sounds.GetAudioSource("a")!.Pitch, 0.05f);
    }

    [Fact]
    public void A_player_plays_by_its_triggers()
    {
        SoundPlayer player = New<SoundPlayer>("door");
        Assert.Equal($"sound_door{player.InstanceId}", player.Key);
        player.audioItems[0].value = clip;
        player.audioItems.Add(new AudioItem { key = "other", value = new SoundClip(new short[100], 1, 1000) { Name = "other" } });
        player.triggerType = AudioTriggerType.OnEnable;
        player.stopWhenDisabled = true;
        // The trigger fires on the change to enabled, and the component is already enabled when
        // made, so it has to go off first.
        player.Enabled = false;
        player.Enabled = true;
        Assert.True(player.IsInPlay());
        player.Enabled = false;
        Assert.False(player.IsInPlay());

        player.triggerType = AudioTriggerType.MouseDown;
        player.OnPointerDown(null!);
        Assert.True(player.IsInPlay());
        player.overlap = false;
        Host.Run(0.5);
        // Without overlap a start during play is ignored. The position of 0.5 s, checked after
        // pausing and resuming, shows that none of these calls began the clip anew.
        player.Play();
        Assert.Equal(1, Busy);
        player.Pause();
        player.Resume();
        Assert.Equal(0.5f, Sounds.GetAudioSource(player.Key)!.Time, 0.05f);
        // An unknown audio key leaves the current sound as it is, while a known one takes its
        // place.
        player.PlayWithAudioKey("none");
        Assert.Equal("clip", Sounds.GetAudioSource(player.Key)!.Name);
        player.PlayWithAudioKey("other");
        Assert.Equal("other", Sounds.GetAudioSource(player.Key)!.Name);
        // A duration of 0 means stop.
        player.PlayWithDuration(0);
        Assert.False(player.IsInPlay());
        player.PlayWithDuration(0.3f);
        Host.Run(0.4);
        Assert.False(player.IsInPlay());

        SceneObject button = new("button", null, rect: true);
        // A button that cannot be used also keeps the player on the same object silent.
        button.AddComponent<Button>().Interactable = false;
        SoundPlayer silent = button.AddComponent<SoundPlayer>();
        silent.audioItems[0].value = clip;
        silent.triggerType = AudioTriggerType.MouseDown;
        silent.OnPointerDown(null!);
        Assert.False(silent.IsInPlay());
    }

    [Fact]
    public void Players_that_overwrite_share_a_key()
    {
        SoundPlayer Make()
        {
            SceneObject door = SceneObject.Blueprint("door");
            SoundPlayer player = door.AddComponent<SoundPlayer>();
            player.overwrite = true;
            player.fadeOut = 0.5f;
            player.audioItems[0].value = clip;
            return player.CopyObject();
        }
        SoundPlayer one = Make(), two = Make();
        // With overwrite the key leaves out the instance id, so copies of equal name share it.
        // Otherwise, as in the test above, the id keeps them apart.
        Assert.Equal((one.Key, "sound_door(Clone)"), (two.Key, one.Key));
        one.Play();
        // Needed because a key starts just once in a frame; without the step the second player
        // would be ignored.
        Host.Step();
        SoundSource first = Sounds.GetAudioSource(one.Key)!;
        two.Play();
        Assert.NotSame(first, Sounds.GetAudioSource(one.Key));
        // The first source is fading for 0.5 s beside its successor, hence two, and one after 0.6
        // s.
        Assert.Equal(2, Busy);
        Host.Run(0.6);
        Assert.Equal(1, Busy);
    }

    [Fact]
    public void Suspense_is_at_its_top_when_it_ends_and_higher_when_it_goes_on()
    {
        const float Top = 3;
        SuspensePlayer suspense = New<SuspensePlayer>("suspense");
        suspense.audioItems[0].value = new(new short[4000], 1, 1000) { Name = "rise" };
        suspense.top = Top;
        List<float> heights = [];
        // Each pair is a play time and the pause after it, to which 0.1 s is added. Whatever the
        // play time, the clip must stand at its top, 3 s, when the time is up: at pitch 1 a run of
        // 2 s has to begin 1 s into the clip.
        foreach ((float seconds, float pause) in (ReadOnlySpan<(float, float)>)[(2, 0), (0.8f, 0.3f), (1.5f, 4), (2, 0)])
        {
            suspense.PlayWithDuration(seconds);
            Host.Run(seconds);
            SoundSource source = Sounds.GetAudioSource(suspense.Key)!;
            Assert.Equal(Top, source.Time, 0.05f);
            heights.Add(source.Pitch);
            suspense.PlayWithDuration(0);
            Assert.False(suspense.IsInPlay());
            Host.Run(pause + 0.1);
        }
        // Pauses of 0.1 s and 0.4 s count as going on, so the pitch climbs twice. After 4.1 s it
        // is back to 1.
        Assert.True(heights is [1, > 1, _, 1] && heights[2] > heights[1], string.Join(' ', heights));
    }

    [Theory]
    [InlineData(0, 3, 2.5)]
    [InlineData(1, 6, 6.5)]
    [InlineData(0, 0, 5)]
    public void Soft_music_comes_in_as_the_fanfare_fades_away(float delay, int fanfare, double expected)
    {
        // The music comes in its fade time of 0.5 s before the fanfare ends: 3 − 0.5 = 2.5, and
        // with a delay 1 + 6 − 0.5 = 6.5. That second case is beyond longestWait, so the limit of
        // 5 does not cut off a known fanfare; it decides when none is played.
        SceneObject popup = SceneObject.Blueprint("popup");
        AfterglowPlayer glow = new SceneObject("glow", popup.Transform).AddComponent<AfterglowPlayer>();
        (glow.playType, glow.fadeIn, glow.longestWait, glow.stopWhenDisabled) = (SoundPlayType.Loop, 0.5f, 5, true);
        glow.audioItems[0].value = clip;
        foreach (int seconds in (ReadOnlySpan<int>)[3, 6])
            new SceneObject($"{seconds}", popup.Transform).AddComponent<SoundPlayer>().audioItems[0].value = new(new short[seconds * 1000], 1, 1000) { Name = "fanfare" };
        popup = popup.Copy(null);
        glow = popup.GetComponentInChildren<AfterglowPlayer>()!;
        // The second round shows that switching the popup off and on makes the player wait anew.
        for (int round = 0; round < 2; round++)
        {
            // No child is named "0", so for that case the whole chain is skipped and no fanfare
            // plays. The start comes before any step of the host, in the same frame as the popup's
            // activation.
            popup.Transform.FindChild($"{fanfare}")?.GetComponent<SoundPlayer>()!.PlayWithDelay(delay);
            double begin = Clock.RealNow;
            Assert.True(Host.RunUntil(glow.IsInPlay));
            Assert.Equal(expected, Clock.RealNow - begin, 0.1);
            popup.SetActive(false);
            Host.Run(7);
            Assert.False(glow.IsInPlay());
            popup.SetActive(true);
        }
    }

    [Fact]
    public void A_soundproof_restores_once()
    {
        Loop("music", bgm: true);
        // A Soundproof without a target sound leaves the volumes alone.
        New<Soundproof>("alone");
        Host.Run(0.2);
        Assert.Equal(1, Volume("music"));

        SoundPlayer jingle = New<SoundPlayer>("jingle");
        jingle.audioItems[0].value = clip;
        SceneObject template = SceneObject.Blueprint("popup");
        template.AddComponent<Soundproof>().targetSound = jingle;
        SceneObject popup = template.Copy(new SceneObject("parent").Transform);
        Host.Run(0.2);
        Assert.Equal(0, Volume("music"));
        popup.SetActive(false);
        Host.Run(1);
        Assert.Equal(1, Volume("music"));
        popup.SetActive(true);
        // Music stays down for about the 2 s of the target's clip: silent at 1.8 s, back at 2.8 s.
        Host.Run(1.8);
        Assert.Equal(0, Volume("music"));
        Host.Run(1);
        Assert.Equal(1, Volume("music"));
        // By now the popup has restored the volumes itself. If switching it off restored them
        // again, it would undo this turn-down, which belongs to somebody else.
        Sounds.TurnDownWholeVolume(1, 0, 0, Both);
        popup.SetActive(false);
        Host.Run(1);
        Assert.Equal(0, Volume("music"));
    }
}

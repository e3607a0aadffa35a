/*
 * Checks which jingle a win gets, how the music fades under it and returns, and which sounds
 * landing symbols make. Create builds a machine with the jingles from AddJingles and starts a
 * looping clip as the music. Win then picks a jingle by name and tells the machine of coins, and
 * MusicVolume and IsPlaying read the result from the sound system. The sound system is a shared
 * instance, so Create sets its volume limits again for each test that uses it.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>The jingles of wins, what they do to the music, and the sounds of landing symbols.</summary>
public class WinSoundTests : MachineTest
{
    /// <summary>
    /// 60000 samples at a rate of 1000 last a minute, longer than any wait here, so a sound that is
    /// silent was stopped and didn't just run out.
    /// </summary>
    static readonly SoundClip clip = new(new short[60000], 1, 1000) { Name = "clip" };

    WinSoundPlayer player;
    SlotMachine machine;

    /// <summary>
    /// The jingles begin at 0, 2 and 5 times the bet. 190 on a bet of 100 is 1.9 and still small,
    /// 499 is 4.99 and still middle. A bet of 0 gives the largest jingle and must not fail.
    /// </summary>
    [Theory]
    [InlineData(0, 100, "small")]
    [InlineData(190, 100, "small")]
    [InlineData(200, 100, "middle")]
    [InlineData(499, 100, "middle")]
    [InlineData(5000, 100, "large")]
    [InlineData(5, 0, "large")]
    public void LargerWinsHaveOtherJingles(long win, long bet, string jingle)
    {
        Create();
        Assert.Equal(jingle, player.GetInfo(win, bet)!.name);
    }

    [Fact]
    public void FreeGamesHaveJinglesOfTheirOwn()
    {
        Create();
        // With one argument the number is a place in the list, not a win: 1 is the second jingle,
        // and 9 falls back to the last.
        Assert.Equal(("middle", "large"), (player.GetInfo(1)!.name, player.GetInfo(9)!.name));
        // There are three jukeboxes, so 7 selects the last one, the one for free games. Jukebox 1
        // has no jingles and therefore yields null.
        player.SelectJukeBox(7);
        Assert.Equal("free", player.GetInfo(9)!.name);
        player.SelectJukeBox(1);
        Assert.Null(player.GetInfo(100, 100));
        Assert.Null(player.GetInfo(0));
    }

    [Fact]
    public void TheMusicStepsBackWhileAJinglePlays()
    {
        Create();
        Win("small", 2);
        // The jingle lasts two seconds. Half a second in, the music is down to the fade volume of
        // 0.2; after 2.2 seconds it is back and the stop sound has taken over.
        Host.Run(0.5);
        Assert.Equal((0.2f, true, false), (MusicVolume, IsPlaying("small"), IsPlaying("end")));
        Host.Run(1.7);
        Assert.Equal((1, false, true), (MusicVolume, IsPlaying("small"), IsPlaying("end")));
    }

    [Fact]
    public void AWinThatIsCutShortEndsItsJingle()
    {
        Create();
        Win("small", 2);
        Host.Run(0.5);
        // A second report with no duration stands for a win that is skipped to its end.
        Win("small", 0);
        Host.Step(2);
        Assert.Equal((1, false, true), (MusicVolume, IsPlaying("small"), IsPlaying("end")));
    }

    [Fact]
    public void TheMusicComesBackOnceWhateverHappensInBetween()
    {
        Create();
        Win("small", 2);
        Host.Run(1);
        // Begins a new jingle one second into the first, so the end moves from 2 to 3 seconds. At
        // 2.5 the music must still be low, and at 3.2 it is back.
        Win("small", 2);
        Host.Run(1.5);
        Assert.Equal(0.2f, MusicVolume);
        Host.Run(0.7);
        Assert.Equal(1, MusicVolume);
        Win("small", 2);
        Host.Run(0.5);
        // The machine goes while its jingle plays, and nothing of it is left to bring the music
        // back later, so that must happen on the way out.
        machine.SceneObject.Destroy();
        Host.Step(3);
        Assert.Equal(1, MusicVolume);
    }

    /// <summary>Features tell of every coin that they collect, long after the win that began them.</summary>
    [Fact]
    public void AJingleIsOverWithItsWin()
    {
        machine = Open<SlotMachine>(author: AddJingles);
        player = machine.winSoundPlayer!;
        PlayOn();
        // A win of 300 is three bets, which selects the middle jingle.
        Table.Answers.Enqueue(Win(300));
        machine.StartSpin();
        Assert.True(Host.RunUntil(() => IsPlaying("middle"), 20));
        PlayOn();
        Host.Run(1);
        // More coins are reported after the win is over, as a collecting feature does. They must
        // not start its jingle again.
        machine.DispatchWinCoins(100, 0.5f, WinGrade.Normal, true);
        Host.Step(2);
        Assert.False(IsPlaying("middle"));
    }

    /// <summary>
    /// Reels 0 and 2 land symbols 2 and 3, and reel 4 lands symbol 3. Played once by reel, the
    /// first match is heard: a, a, b. By count, each reel adds one when played once, so reel 2
    /// makes the second; otherwise reel 0 alone reaches two with its pair. Counts above two have no
    /// sound.
    /// </summary>
    [Theory]
    [InlineData(ReelSoundPlayer.SoundTriggerType.None, true, "")]
    [InlineData(ReelSoundPlayer.SoundTriggerType.Symbol, true, "0:a 2:a 4:b")]
    [InlineData(ReelSoundPlayer.SoundTriggerType.Symbol, false, "0:a 0:b 2:a 2:b 4:b")]
    [InlineData(ReelSoundPlayer.SoundTriggerType.SymbolCount, true, "0:a 2:b")]
    [InlineData(ReelSoundPlayer.SoundTriggerType.SymbolCount, false, "0:a 0:b")]
    [InlineData(ReelSoundPlayer.SoundTriggerType.ReelIndex, false, "2:a")]
    public void LandingSymbolsAreHeard(ReelSoundPlayer.SoundTriggerType type, bool once, string heard)
    {
        ReelGroup reels = TestMachine.CreateReels(r =>
        {
            ReelSoundPlayer sounds = r.Transform.Parent!.SceneObject.AddComponent<ReelSoundPlayer>();
            SoundPlayer a = AddSound(sounds, "a"), b = AddSound(sounds, "b");
            (sounds.soundTriggerType, sounds.playOnceByReel, sounds.exceptionSymbols, sounds.symbolID) = (type, once, ["12"], ["2", "3"]);
            sounds.soundBySymbols = [new() { SymbolID = "2", AppearedSound = a }, new() { SymbolID = "3", AppearedSound = b }];
            sounds.soundBySymbolCount = [new() { SymbolAppearCount = 1, AppearedSound = a }, new() { SymbolAppearCount = 2, AppearedSound = b }];
            sounds.soundByReelIndexes = [new() { SymbolAppearReelIndex = 2, AppearedSound = a }];
        });
        Host.Step(2);
        int landed = 0;
        Dictionary<string, bool> playing = [];
        reels.OnStateEnd.Add(e =>
        {
            landed = e.reelIndex;
            // The end of the slowdown is when the reel has landed.
            if (e.state != ReelState.Slowdown)
                return;
            foreach (SoundPlayer sound in reels.Transform.Parent!.GetComponentsInChildren<SoundPlayer>())
                if (sound.IsInPlay())
                {
                    Story.Add($"{landed}:{sound.Name}");
                    // Silenced as soon as it is noted, so that the next reel doesn't find it still
                    // playing.
                    sound.Stop();
                }
        });
        reels.StartSpin();
        Host.Run(0.5);
        // The top row shows the symbol one above the stop number: 1 brings 2, 3 and 4 into view,
        // and 4 brings 5, 6 and 7, which have no sound.
        int[] stops = [1, 4, 1, 11, 2];
        reels.StopSpin([.. stops.Select((stop, i) => new ReelStopInfo(0, i, stop, 0))]);
        Assert.True(Host.RunUntil(() => !reels.IsBusy));
        Assert.Equal(heard, Story.Take());
    }

    void Create()
    {
        machine = TestMachine.Create<SlotMachine>(AddJingles);
        player = machine.GetComponentInChildren<WinSoundPlayer>()!;
        SoundSystem.Instance.BgmVolumeLimit = SoundSystem.Instance.SfxVolumeLimit = 1;
        SoundSystem.Instance.Play("music", clip, SoundPlayType.Loop, 0, 1, 0, 0, 0, 0, true, 1, 1, 0, 0);
        Host.Step(2);
    }

    static void AddJingles(SlotMachine template)
    {
        WinSoundPlayer made = new SceneObject("Jingles", template.Transform).AddComponent<WinSoundPlayer>();
        SoundPlayer end = AddSound(made, "end");
        // The order matters to the tests, which select by index: regular wins first, then an empty
        // jukebox, then free games.
        made.jukeboxes =
        [
            new() { infos = [Jingle("small", 0), Jingle("middle", 2), Jingle("large", 5)] },
            new(),
            new() { infos = [Jingle("free", 0)] },
        ];

        WinSoundInfo Jingle(string name, float multiple) =>
            new() { multiple = multiple, duration = 2, useFadeOut = true, fadeOutVol = 0.2f, sound = AddSound(made, name), stopSound = end };
    }

    void Win(string jingle, float duration)
    {
        // Sets the jingle directly, whatever the size of the win, and must come before the coins
        // are reported. The name has to be in the selected jukebox, or First throws.
        machine.winSoundInfo = player.GetCurrentJukeBox().infos.First(info => info.name == jingle);
        machine.DispatchWinCoins(100, duration, WinGrade.Normal, true);
    }

    /// <summary>
    /// Rounded, so that a fade that has ended compares equal to its target. It needs the music that
    /// Create starts.
    /// </summary>
    static float MusicVolume => MathF.Round(SoundSystem.Instance.GetAudioSource("music")!.Volume, 2);

    /// <summary>
    /// Asks the sound system by the player's key, so a sound that has no source there counts as
    /// silent.
    /// </summary>
    bool IsPlaying(string sound) => player.Transform.FindChild(sound)!.GetComponent<SoundPlayer>() is { } found
        && SoundSystem.Instance.GetAudioSource(found.Key) is { IsPlaying: true };

    static SoundPlayer AddSound(Component parent, string name)
    {
        SoundPlayer sound = new SceneObject(name, parent.Transform).AddComponent<SoundPlayer>();
        sound.audioItems[0].value = clip;
        return sound;
    }
}

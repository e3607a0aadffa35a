/*
 * Spins a test machine of five reels to chosen stops and compares the teases with an expected
 * story. Create builds the effect with one preset and hooks its appear event to the story, Begin
 * starts a spin and hands over the stops, and Spin also waits until the reels are at rest. In a
 * pattern such as "xx..." an x is a reel that lands the scatter. The story then holds the teased
 * reels in order, and Story.Take compares what was gathered since the take before. Lamp and
 * Witness add what effect parts and symbol triggers are told.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>Which reels tease the player, for how long, and what hears of it.</summary>
public class ReelEffectTests : GameTest
{
    /// <summary>Symbol 9 is the scatter; a reel that stops here shows it in its middle row, and symbols 8 and 10 around it.</summary>
    const int Scatter = 7;
    /// <summary>
    /// A stop that brings no symbol 9 into view, which the patterns rely on for their dots.
    /// </summary>
    const int Nothing = 0;

    ReelEffect effect;

    ReelGroup Reels => effect.ReelGroup;

    /// <summary>
    /// Three scatters are needed, so a tease begins once two have landed. In "x.x.." that is after
    /// reel 2, which leaves reels 3 and 4. In "x...x" the second scatter lands on the last reel,
    /// with no reel left to tease. "xxx.." shows that a third scatter doesn't end the teasing by
    /// itself.
    /// </summary>
    [Theory]
    [InlineData("xx...", "2 3 4")]
    [InlineData("xxx..", "2 3 4")]
    [InlineData("x.x..", "3 4")]
    [InlineData("..xx.", "4")]
    [InlineData("x...x", "")]
    [InlineData(".....", "")]
    public void TeasesWhileOneSymbolIsMissingAndCanStillCome(string reels, string teased)
    {
        Create();
        Spin(reels);
        Assert.Equal(teased, Story.Take());
        // The same spin again must tell the same story, so no count may be carried over from the
        // first.
        Spin(reels);
        Assert.Equal(teased, Story.Take());
        Assert.DoesNotContain(effect.GetComponentsInChildren<Lamp>(true), lamp => lamp.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// Reels 0 and 1 have the scatter, so reel 2 is teased. It lands without one and breaks the
    /// row, so the scatter on reel 3 no longer helps.
    /// </summary>
    [Fact]
    public void SymbolsInARowEndWithTheFirstReelWithout()
    {
        Create(preset => preset.appearInaRow = true);
        Spin("xx.x.");
        Assert.Equal("2", Story.Take());
    }

    /// <summary>
    /// The third scatter lands on reel 3 and reaches the enough count, so reel 4 isn't teased
    /// although it is still to come.
    /// </summary>
    [Fact]
    public void NothingIsHopedForWhenMoreWouldAddNothing()
    {
        Create(preset => preset.enoughCount = 3);
        Spin("xx.x.");
        Assert.Equal("2 3", Story.Take());
    }

    /// <summary>
    /// Two sticky scatters lack just one more, so reel 0 is teased from the start. When it lands
    /// without a scatter, a line from the first reel can't begin any more and the other reels stay
    /// quiet.
    /// </summary>
    [Fact]
    public void StickySymbolsAloneTeaseNoLineThatCantBegin()
    {
        Create(preset => preset.overPaylineOnly = true, e => e.includeStickySymbols = true);
        Reels.GetReel(1)!.AddStickyMainSymbol(0, "9");
        Reels.GetReel(3)!.AddStickyMainSymbol(2, "9");
        Spin(".....");
        Assert.Equal("0", Story.Take());
    }

    /// <summary>
    /// One scatter is enough to begin here, but three must still be possible. Before reel 3 there
    /// is one scatter and two reels to come, which can make three. Before reel 4 the most is two,
    /// so the tease ends there.
    /// </summary>
    [Fact]
    public void CanTeaseFromFewerSymbolsOn()
    {
        Create(preset => (preset.useMinCount, preset.minCount) = (true, 1));
        Spin("x....");
        Assert.Equal("1 2 3", Story.Take());
    }

    [Fact]
    public void ReelsAndPresetsCanBeLeftOut()
    {
        Create();
        // Takes reel 2 out of preset 0. What is left out stays out over later spins until it is
        // enabled again, so each step below undoes its own change before the next.
        effect.DisableColumn(0, [2]);
        Spin("xx...");
        Assert.Equal("3 4", Story.Take());
        effect.EnableColumn(0);
        // Finds the preset by its trigger symbol rather than by its index, and takes the last two
        // reels out.
        effect.DisableColumnBySimbolID("9", [3, 4]);
        Spin("xx...");
        Assert.Equal("2", Story.Take());
        effect.EnableColumnBySymbolID("9");
        effect.Disable(0);
        Spin("xx...");
        Assert.Equal("", Story.Take());
        effect.Enable(0);
        Spin("xx...");
        Assert.Equal("2 3 4", Story.Take());
    }

    /// <summary>The scatters lie in the middle row, so only the first payline has them.</summary>
    [Theory]
    [InlineData(1, "2")]
    [InlineData(0, "")]
    public void SymbolsCanBeAskedToLieOnOnePayline(int row, string teased)
    {
        Create(preset => (preset.overPaylineOnly, preset.appearInaRow) = (true, true));
        // The first line passes through the given row of reel 0 and then the middle. With row 1 it
        // holds both scatters and reel 2 is teased. With row 0 it misses the first scatter, and
        // the second line, along row 2, has none. As the symbols must lie in a row, the tease ends
        // with reel 2.
        effect.SetPaylinesData(false, [[row, 1, 1, 1, 1], [2, 2, 2, 2, 2]]);
        Spin("xx...");
        Assert.Equal(teased, Story.Take());
    }

    /// <summary>
    /// Reels 1 and 3 hold sticky scatters before anything lands, so two of three are there at once
    /// and even reel 0 is teased.
    /// </summary>
    [Fact]
    public void StickySymbolsCountFromTheStart()
    {
        Create(author: e => e.includeStickySymbols = true);
        Reels.GetReel(1)!.AddStickyMainSymbol(0, "9");
        Reels.GetReel(3)!.AddStickyMainSymbol(2, "9");
        Spin("x....");
        Assert.Equal("0 1 2 3 4", Story.Take());
    }

    /// <summary>
    /// No scatter lands in this spin, so what is teased comes from the type alone.
    /// </summary>
    [Theory]
    [InlineData(ReelEffectType.ALWAYS, "0 1 2 3 4")]
    [InlineData(ReelEffectType.LAST, "4")]
    [InlineData(ReelEffectType.NONE, "")]
    public void CanTeaseWithoutCounting(ReelEffectType type, string teased)
    {
        Create(author: e => e.type = type);
        Spin(".....");
        Assert.Equal(teased, Story.Take());
    }

    /// <summary>
    /// The gaps are those before reels 2, 3 and 4. The step list has two entries and the reel list
    /// ends at reel 3, so the last entry is used again: 0.7 0.9 0.9 and 0.8 0.4 0.4. The reel list
    /// is read by reel index, which is why its first two entries, 9 and 9, never show up.
    /// </summary>
    [Theory]
    [InlineData(ReelEffectDurationType.Default, "1.5 1.5 1.5")]
    [InlineData(ReelEffectDurationType.Level, "0.6 1 1.2")]
    [InlineData(ReelEffectDurationType.Step, "0.7 0.9 0.9")]
    [InlineData(ReelEffectDurationType.Reel, "0.8 0.4 0.4")]
    public void TheTeasedReelRunsAsLongAsItsEffect(ReelEffectDurationType type, string gaps)
    {
        Create(preset =>
        {
            (preset.durationType, preset.duration) = (type, 1.5f);
            (preset.levelDuration, preset.stepDuration, preset.reelDuration) = ([0.6f, 1, 1.2f], [0.7f, 0.9f], [9, 9, 0.8f, 0.4f]);
        });
        double[] slowed = new double[TestMachine.Columns];
        // Keeps the moment at which each reel begins to slow down; other states write the old
        // value back.
        Reels.OnStateStart.Add(e => slowed[e.reelIndex] = e.state == ReelState.Slowdown ? Clock.RealNow : slowed[e.reelIndex]);
        Spin("xxxx.");
        Assert.Equal("2 3 4", Story.Take());
        string[] expected = gaps.Split(' ');
        for (int i = 0; i < expected.Length; i++)
            Assert.Equal(double.Parse(expected[i]), slowed[i + 2] - slowed[i + 1], 0.07);
        // Reel 1 isn't teased, so it follows reel 0 after the plain interval between stops.
        Assert.Equal(0.25, slowed[1] - slowed[0], 0.07);
    }

    /// <summary>
    /// With a hide delay the story also has the end of each effect: the reel with a minus from the
    /// event, then the lamp's word on success. Reel 3 lands the scatter and is the one that tells
    /// True.
    /// </summary>
    [Fact]
    public void EffectsVanishInTheirOwnTimeAndKnowWhetherTheHopeCameTrue()
    {
        Create(preset => preset.hideDelay = 0.3f);
        effect.onReelEffecDisappearDetail.Add(e => Story.Add($"-{e.reelIndex}"));
        Spin("xx.x.");
        // Longer than the hide delay of 0.3, so the end of the last effect is in the story too.
        Host.Run(0.5);
        Assert.Equal("2 -2 False 3 -3 True 4 -4 False", Story.Take());
        Assert.DoesNotContain(effect.GetComponentsInChildren<Lamp>(true), lamp => lamp.SceneObject.ActiveSelf);
        // From here on the given function decides. It says yes for reel 2, although no scatter
        // lands there in the next spin.
        effect.SetExternalJudgeEffectSuccess(shown => shown.ReelIndex == 2);
        Spin("xx...");
        Host.Run(0.5);
        Assert.Equal("2 -2 True 3 -3 False 4 -4 False", Story.Take());
    }

    [Fact]
    public void OfOneTemplateOneEffectShowsAtATime()
    {
        // Adds a second preset with the same template and trigger. Both report reel 2, hence "2
        // 2", but they share one visible lamp.
        Create(author: e => e.presets.Add(CreatePreset(e.presets[0].template)));
        Begin("xx...");
        Assert.True(Host.RunUntil(() => effect.GetComponentsInChildren<Lamp>().Count > 0));
        Host.Step(5);
        Assert.Single(effect.GetComponentsInChildren<Lamp>());
        Assert.Equal("2 2", Story.Take());
    }

    [Fact]
    public void AForcedStopEndsTheTease()
    {
        Create();
        Begin("xx...");
        // Take empties the story while it waits, so the empty story at the end proves that no reel
        // was teased after the forced stop.
        Assert.True(Host.RunUntil(() => Story.Take() == "2"));
        // Without intervals the remaining reels needn't wait for one another, so they come to rest
        // within the short limit below.
        Reels.ignoreInterval = true;
        effect.GetComponentInParent<SlotMachine>()!.DisaptchForceStop();
        Assert.Empty(effect.GetComponentsInChildren<Lamp>());
        Assert.True(Host.RunUntil(() => !Reels.IsBusy, 2));
        Assert.Equal("", Story.Take());
    }

    [Fact]
    public void TheMachineCanGoAwayInTheMiddle()
    {
        // The long delay keeps the effect of reel 2 waiting to vanish while reel 3 already slows
        // down, so the machine is switched off with effects in both stages.
        Create(preset => preset.hideDelay = 5);
        Begin("xx...");
        Assert.True(Host.RunUntil(() => Reels.GetReel(3)!.CurrentState == ReelState.Slowdown));
        SlotMachine machine = effect.GetComponentInParent<SlotMachine>()!;
        machine.SceneObject.SetActive(false);
        machine.SceneObject.SetActive(true);
        Assert.Empty(effect.GetComponentsInChildren<Lamp>());
        machine.SceneObject.Destroy();
        // A few frames after the end give anything still pending the chance to run without its
        // machine.
        Host.Step(3);
    }

    [Fact]
    public void TellsWhichSymbolsCountedAndWhichCountNoMore()
    {
        Create(author: e =>
        {
            // The listeners are bound by method name while the effect is being built. The story is
            // handed over later, to the witness on the effect that Create finds in the scene.
            ReelEffectSymbolTrigger trigger = e.SceneObject.AddComponent<ReelEffectSymbolTrigger>();
            trigger.onSymbolAppeared.BindValue(trigger.SceneObject.AddComponent<Witness>(), nameof(Witness.Appeared));
            trigger.onSymbolCanceled.BindValue(trigger.GetComponent<Witness>()!, nameof(Witness.Canceled));
        });
        effect.GetComponent<Witness>()!.story = Story;
        Spin("x.x..");
        // A symbol reads id@column:row, a bare number is a teased reel, and brackets hold the
        // symbols that count no more. The third scatter never comes, so the last brackets give up
        // both that had counted.
        Assert.Equal("9@0:1 3 [] 9@2:1 4 [] [9@0:1,9@2:1]", Story.Take());
    }

    [Fact]
    public void SoundsLastAsLongAsTheirEffect()
    {
        Create(preset => preset.duration = 1, e =>
        {
            ReelEffectSoundPlayer player = e.SceneObject.AddComponent<ReelEffectSoundPlayer>();
            player.soundPlayer = e.SceneObject.AddComponent<SoundPlayer>();
            // 5000 samples at a rate of 1000 last five seconds, well beyond the effect's one
            // second, so a sound that ends on time was cut by the duration.
            player.soundPlayer.audioItems[0].value = new SoundClip(new short[5000], 1, 1000);
            player.useDuration = true;
        });
        SoundPlayer sound = effect.GetComponent<SoundPlayer>()!;
        Begin("xx...");
        Assert.True(Host.RunUntil(sound.IsInPlay));
        double begin = Clock.RealNow;
        // Disabling the preset keeps reels 3 and 4 from starting the sound again, while the one
        // already playing runs its full second.
        effect.Disable(0);
        Assert.True(Host.RunUntil(() => !sound.IsInPlay()));
        Assert.Equal(1, Clock.RealNow - begin, 0.05);

        effect.Enable(0);
        Begin("xx...");
        Assert.True(Host.RunUntil(sound.IsInPlay));
        effect.StopAll();
        Host.Step();
        Assert.False(sound.IsInPlay());
    }

    [Fact]
    public void LandedSymbolsLoopWhileThereIsHope()
    {
        Create(author: e => e.SceneObject.AddComponent<ReelEffectSymbolLoop>().items =
        [
            new()
            {
                targetSymbolID = "9", waitAnimType = ReelEffectSymbolLoop.AnimationType.None, loopVisualType = SymbolVisualType.Hit, loopAnimCycle = 0.1f,
                loopStopCondition = ReelEffectSymbolLoop.LoopStopCondition.ReelGroupNotBusy,
            },
        ]);
        Begin("xx.x.");
        // Reel 3 has landed and reel 4 is still to come, so three scatters lie there while the
        // group is busy. The 0.15 seconds after it cover one loop cycle of 0.1.
        Assert.True(Host.RunUntil(() => Reels.GetReel(3)!.CurrentState == ReelState.Idle));
        Host.Run(0.15);
        Assert.Equal("Hit Hit Hit", Looks());
        Assert.True(Host.RunUntil(() => !Reels.IsBusy));
        Host.Run(0.15);
        Assert.Equal("Idle Idle Idle", Looks());

        // Looks at the middle row of the three reels that have an x in the pattern.
        string Looks() => string.Join(' ', new[] { 0, 1, 3 }.Select(i => Reels.GetReel(i)!.GetMainSymbol(1).currentVisual.visualType));
    }

    /// <summary>An effect that needs three scatters anywhere.</summary>
    void Create(Action<ReelEffectPreset>? change = null, Action<ReelEffect>? author = null)
    {
        // Both callbacks run while the machine is being built: change gets the first preset,
        // author the whole effect. The appear event is hooked up afterwards, on the effect that is
        // found in the scene.
        TestMachine.CreateReels(reels =>
        {
            ReelEffect made = new SceneObject("Effect", reels.Transform.Parent).AddComponent<ReelEffect>();
            SceneObject template = new("Light", made.Transform);
            template.AddComponent<Lamp>();
            template.SetActive(false);
            made.presets.Add(CreatePreset(template));
            change?.Invoke(made.presets[0]);
            author?.Invoke(made);
        });
        Host.Step(2);
        effect = SceneObject.FindFirst<ReelEffect>()!;
        effect.onReelEffecAppear.Add(e => Story.Add(e.reelIndex));
        Lamp.Story = Story;
    }

    static ReelEffectPreset CreatePreset(SceneObject template) => new()
    {
        template = template,
        startCount = 3,
        duration = 0.5f,
        overPaylineOnly = false,
        triggerSymbols = [new() { id = "9" }],
        enabledColumns = [true, true, true, true, true],
        enabledRows = [true, true, true],
    };

    void Spin(string reels)
    {
        Begin(reels);
        // The generous limit leaves room for long teases, and the two frames after it for events
        // that come late.
        Assert.True(Host.RunUntil(() => !Reels.IsBusy, 30));
        Host.Step(2);
    }

    void Begin(string reels)
    {
        // Drops stop delays left from the spin before, which would otherwise shift the timing of
        // this one.
        Reels.ClearExtraStopDelayTimes();
        Reels.StartSpin();
        Host.Run(0.5);
        // The place of a character in the pattern is the reel index, so a pattern needs five of
        // them.
        Reels.StopSpin([.. reels.Select((c, i) => new ReelStopInfo(0, i, c == 'x' ? Scatter : Nothing, 0))]);
    }

    /// <summary>An effect's own part, which tells how it ended.</summary>
    public sealed class Lamp : Component, IReelEffectElement
    {
        /// <summary>
        /// Static, so that lamps made from the template reach the story of the running test without
        /// being handed it.
        /// </summary>
        internal static Story? Story;

        public void OnShowEffect(SceneObject target, int presetIndex, int reelIndex) => Assert.Equal(SceneObject, target);

        public void OnHideEffect(SceneObject target, float duration, bool isSuccess) => Story!.Add(isSuccess);
    }

    public sealed class Witness : Component
    {
        internal Story? story;

        public void Appeared(ReelEffect.TriggeredInfo info) => story!.Add(Tell(info));

        public void Canceled(ReelEffect.TriggeredInfo[] infos) => story!.Add($"[{string.Join(',', infos.Select(Tell))}]");

        static string Tell(ReelEffect.TriggeredInfo info) => $"{info.symbolInfo.id}@{info.symbolInfo.column}:{info.symbolInfo.row}";
    }
}

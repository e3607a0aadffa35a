/*
 * Builds the tall clock and fills in the fields of its GoldenClock1010: works with dial, hand and
 * pendulum, the owl on top, the gauge below and the flash for added time. AnimateModes gives works
 * and gauge the same set of states, steered by the parameters mode and isActive, while the owl
 * follows isActive and isGolden. State names are put together from the mode's name, so the clips
 * and the transitions between them must spell them alike.
 */
namespace Pelmora.Content.S1010;

using Pelmora.Engine;
using SlotGame.Machine.S1010;
using SlotGame.Sound;
using static Pelmora.Content.S1010.Art1010;

/// <summary>A tall clock beside the reels. The owl on top of it sleeps while it rests.</summary>
static class Clock1010
{
    public const float X = 362;
    const float DialY = 44, Width = 206;

    /// <summary>
    /// The position in this array serves as an index: 0, 1 and 2 pick the caption in the gauge, and
    /// 1 and 2, less one, the aura in the works.
    /// </summary>
    static readonly GoldenMode[] modes = [GoldenMode.Normal, GoldenMode.Golden, GoldenMode.Super];

    public static GoldenClock1010 Add(Cabinet<SlotMachine1010> cabinet)
    {
        RectTransform root = cabinet.Canvas.Box("clock").At(X, DialY), works = root.Box("works");
        GoldenClock1010 clock = root.Add<GoldenClock1010>();
        clock.time = cabinet.Machine.goldenTime;
        Image[] auras = [.. new[] { Gold, Rose }.Select(color => works.Rays(color, 380).Hidden())];

        // Its foot stands on the pavement, which only a high window shows.
        works.Picture(ThemeArt.Plaque(cabinet.Theme), Width - 10, 120).At(0, -366);
        works.Picture(ThemeArt.Plaque(cabinet.Theme), Width - 50, 330).At(0, -170);
        Image pendulum = works.Picture(Pendulum()).At(0, -164);
        RectTransform face = works.Box("face");
        face.Picture(Dial());
        clock.minuteHand = face.Picture(Hand()).RectTransform;
        // Normal shows no aura, Golden the first and Super the second. The pendulum is keyed at
        // rest too, with 0 throughout, so that it hangs straight there instead of keeping its last
        // angle. Running, it swings to 20 and -20 degrees and ends at 0, where the loop starts
        // again without a jump.
        Clip Works(string name, int mode, bool runs) => new Clip(name, 2).Loops().ShowOnly(auras, mode == 0 ? [] : [auras[mode - 1]]).Scale(face, 1, 1)
            .Along(pendulum, AnimatedProperty.RotationZ, (0, 0), (0.5f, runs ? 20 : 0), (1.5f, runs ? -20 : 0), (2, 0));
        // After its pulse, "move" goes to "choose", from where the parameters lead back to the
        // state that fits the mode.
        clock.clockAnim = AnimateModes(works, Works, new Clip("move", 0.4f).Pulse(face, 1.1f).Then("choose"));

        AddCover(clock, root.Box("cover"));
        AddGauge(cabinet, clock, root.Box("gauge").At(0, -150));

        clock.scatterFXRoot = root.Box("flashes");
        RectTransform flash = root.Box("flash").Hidden();
        Image light = flash.Glow(Gold, 320);
        Text minute = flash.Title("+1 MIN", 44).At(0, 40);
        flash.Animate(new Clip("Flash", clock.scatterEffectDuration).Fade(light, 1, 0).Move(minute, default, new(0, 70)).Scale(minute, 0.4f, 1, Ease.OutBack, 0, 0.25f));
        clock.scatterFXTemplate = flash.SceneObject;
        clock.coverResumeSFX = clock.Sound(Sounds.Toggle);
        clock.tickingTimeSFX = clock.Sound(Sounds.CountUp).With(sound => sound.playType = SoundPlayType.Loop);
        return clock;
    }

    static void AddCover(GoldenClock1010 clock, RectTransform cover)
    {
        const float Perch = 142;
        Image awake = cover.Picture(Art.Icon("owl", 104)).At(0, Perch).Swaying(3), golden = cover.Picture(Art.Icon("owl:gold", 112)).At(0, Perch + 4).Breathing(0.08f, 0.8f);
        RectTransform asleep = cover.Box("asleep");
        asleep.Picture(Art.Icon("owl", 104)).At(0, Perch).Tinted(Color.Hex("8080b0"));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            asleep.Picture(Lid()).At(side * 10.4f, Perch + 16).Tinted(Color.Hex("8080b0"));
        asleep.Picture(Art.Icon("zzz", 48)).At(58, Perch + 34).Floating(8, 2);
        asleep.Picture(Art.Plate(Tone.Purple), 104, 34).At(0, 98).Label("PAUSED", 19).At(0, 1);
        Component[] all = [awake, golden, asleep];
        // Loss of isActive sends either waking state to sleep. There is no direct way from asleep
        // to golden: with isGolden set the owl passes through awake first.
        clock.coverAnim = cover.Animate(new Clip("asleep").ShowOnly(all, asleep), new Clip("awake").ShowOnly(all, awake), new Clip("golden").ShowOnly(all, golden))
            .Leads("asleep", "awake", "isActive", true).Leads("awake", "asleep", "isActive", false).Leads("golden", "asleep", "isActive", false)
            .Leads("awake", "golden", "isGolden", true).Leads("golden", "awake", "isGolden", false);
    }

    static void AddGauge(Cabinet<SlotMachine1010> cabinet, GoldenClock1010 clock, RectTransform gauge)
    {
        gauge.Board(cabinet.Theme, Width, 100);
        clock.timeText = gauge.Number("00:00", 42).At(0, 17);
        // The captions share one place, so a clip has to show exactly one of them. The first has
        // only text, the other two a bar beneath it.
        RectTransform[] captions = [.. modes.Select(mode => gauge.Box($"{mode}").At(0, -22))];
        captions[0].Label("GOLDEN AT 40:00", 20).Sized(Width - 36, 26);
        clock.gaugeGolden = captions[1].GaugeBar(Width - 30, 30);
        captions[1].Label("GOLDEN TIME", 18);
        clock.gaugeSuperGolden = captions[2].GaugeBar(Width - 30, 30, Tone.Pink);
        captions[2].Label("SUPER GOLDEN", 18);
        // Only a running golden or super mode pulses, to 1.05; the others get a pulse to 1, which
        // leaves the size alone.
        clock.gaugeAnim = AnimateModes(gauge, (name, mode, runs) =>
            new Clip(name, 1).ShowOnly(captions, captions[mode]).Pulse(captions[mode], runs && mode > 0 ? 1.05f : 1).Loops());
    }

    /// <summary>A state for each mode, at rest and running.</summary>
    static Animator AnimateModes(Component root, Func<string, int, bool, Clip> make, params Clip[] more)
    {
        // Three modes make six states, from "Normal rests" to "Super runs", beside "choose" and
        // whatever the caller adds.
        Animator animator = root.Animate([new Clip("choose", 0.01f), .. modes.SelectMany((mode, i) => new[] { make($"{mode} rests", i, false), make($"{mode} runs", i, true) }), .. more]);
        foreach (GoldenMode mode in modes)
        {
            // Five sources lead to each resting state: both states of the two other modes, and
            // "choose". The mode's own states are left out, or it would keep returning to rest
            // while it runs. A new mode is thus entered at rest, and isActive then takes it to its
            // running state.
            foreach (string from in modes.Where(other => other != mode).SelectMany(other => new[] { $"{other} rests", $"{other} runs" }).Append("choose"))
                animator.Leads(from, $"{mode} rests", "mode", (int)mode, (int)GoldenMode.Normal);
            animator.Leads($"{mode} rests", $"{mode} runs", "isActive", true).Leads($"{mode} runs", $"{mode} rests", "isActive", false);
        }
        return animator;
    }
}

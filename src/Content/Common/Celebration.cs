namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The stage of a win or a feature: light behind, words and a number in the middle, treasures over it all.</summary>
sealed class Celebration
{
    public const float LightingTime = 0.2f;

    /// <summary>What has no upright form of its own.</summary>
    const float UprightScale = 1.28f;

    /// <summary>Tells a number that counts that nobody waits for its end.</summary>
    const string Collect = "Collect";

    readonly PopupBehaviour popup;
    readonly bool upright;
    RectTransform? buttons;
    Animator? number;

    public Celebration(PopupBehaviour popup, bool upright)
    {
        (this.popup, this.upright) = (popup, upright);
        popup.orientation = upright ? PopupOrientationType.PortraitOnly : PopupOrientationType.Universal;
        Stage = popup.Box("stage", Width, Height);
        Back = Stage.Box("back", Width, Height);
        Wave = Stage.Wave(Color.Hex("fff0b0"));
        Front = Stage.Box("front", Width, Height);
        Appearing = Stage;
        Flash = popup.Flash();
        Animator = popup.Add<Animator>();
        if (!upright)
            Stage.LargerIfUpright(UprightScale);
    }

    /// <summary>Of the widest screen, so that light and rain reach every edge.</summary>
    public float Width => upright ? 960 : 1560;

    /// <summary>Of the highest screen.</summary>
    public float Height => upright ? 1560 : 960;

    public RectTransform Stage { get; }

    public RectTransform Back { get; }

    public RectTransform Front { get; }

    public Image Wave { get; }

    public Image Flash { get; }

    public Animator Animator { get; }

    /// <summary>What fades in and out: everything, or only what stands before something that moves by itself.</summary>
    public RectTransform Appearing { get; set; }

    /// <summary>Plays first, while the lights come on.</summary>
    public Clip Lighting { get; } = new("Open", LightingTime);

    public float TitleY => upright ? 190 : 104;

    public float NumberY => upright ? -130 : -100;

    public float ButtonY => upright ? -330 : -262;

    public void AddLight(Component scene, Color color, Color night)
    {
        scene.Night(Color.Lerp(night, color, 0.3f));
        AddLight(scene, color);
    }

    /// <summary>On a ground that is there already.</summary>
    public void AddLight(Component scene, Color color)
    {
        scene.Rays(color.WithAlpha(0.8f), 1400).At(0, TitleY - 40);
        scene.Glow(color, 560).At(0, TitleY - 40).Twinkling(0.55f, 1.1f);
        scene.Sparkles(Width * 0.9f, Height * 0.7f, 9).At(0, 40);
    }

    /// <summary>On an upright screen two words get a line each.</summary>
    public RectTransform AddTitle(string words, Color rim, float height)
    {
        RectTransform title = Front.Box(words, Width, height * 2).At(0, TitleY);
        string[] lines = upright && words.Split(' ') is { Length: 2 } two ? two : [words];
        for (int i = 0; i < lines.Length; i++)
            title.Word(lines[i], rim, height, upright ? 660 : 1100).At(0, ((lines.Length - 1) / 2f - i) * height * 1.16f);
        return title;
    }

    public Text AddCaption() => Front.Label("", 38).At(0, ButtonY + (upright ? 96 : 82), 660, 46);

    /// <summary>A number that grows with what it shows, and lands with a blow.</summary>
    /// <param name="seconds">Of the count.</param>
    /// <param name="hidden">How many of them have passed when the number is shown.</param>
    public (RectTransform Place, Text Number) AddNumber(Theme theme, float seconds, float hidden = 0)
    {
        RectTransform place = Front.Box("coins", 760, 150).At(0, NumberY);
        Image glow = place.Glow(Color.Hex("ffcf4a"), 300).Sized(upright ? 700 : 900, 200);
        place.Picture(ThemeArt.Plaque(theme), upright ? 580 : 780, 136);
        Text number = place.Number("1,000,000,000", 92).At(0, 4, upright ? 490 : 660, 108);
        RectTransform end = place.Box("end").Hidden();
        end.SetAsFirstSibling();
        end.Burst(46, 1000);

        SoundPlayer ticking = place.Add<SoundPlayer>();
        ticking.audioItems[0].value = Sounds.CountUp;
        (ticking.playType, ticking.triggerType, ticking.stopWhenDisabled, ticking.volume) = (SoundPlayType.Loop, AudioTriggerType.OnEnable, true, 0.5f);
        float left = seconds - hidden;
        SoundPlayer blow = place.Sound(Sounds.CountEnd).Hidden();
        (blow.triggerType, blow.stopWhenDisabled) = (AudioTriggerType.OnEnable, false);
        this.number = place.Animate(
            new Clip("Count", left).Scale(place, 0.72f, 1.06f, Ease.InOutSine).Fade(glow, 0.2f, 0.8f).Call(left, ticking.Stop).Then("Land"),
            Landing("Land"),
            Landing("Collected").Call(0, ticking.Stop).Show(blow),
            new Clip("Rest", 1.4f).Along(place, AnimatedProperty.Scale, (0, 1.1f), (0.7f, 1.14f), (1.4f, 1.1f)).Loops()).OnTrigger(Collect, "Count", "Collected");
        return (place, number);

        Clip Landing(string name) => new Clip(name, 0.6f)
            .Along(place, AnimatedProperty.Scale, (0, 1.06f), (0.12f, upright ? 1.2f : 1.34f), (0.34f, 1.04f), (0.6f, 1.1f)).Show(end).Fade(glow, 1, 0.8f).Then("Rest");
    }

    /// <summary>The button that ends it all. It comes when there has been something to see.</summary>
    public Button AddMainButton(string words, Tone tone = Tone.Green) => Buttons.Button(words, tone, 270).Breathing();

    public Button AddShareButton() => Buttons.RoundButton("share", Tone.Blue).At(200, 0);

    /// <summary>Lets it all come and go. Music steps back meanwhile, but not what belongs to the popup.</summary>
    /// <param name="climb">What happens once the lights are on.</param>
    /// <param name="start">When the buttons come, in seconds.</param>
    public void Play(Clip climb, Clip close, float start, params ReadOnlySpan<Clip> more)
    {
        // The machine isn't to blink as it is uncovered.
        close.Call(0, popup.Undim);
        PopupAnimator coming = popup.Add<PopupAnimator>();
        coming.animator = Animator;
        Animator.Controller = Animating.MakeController(popup,
        [
            Lighting.Fade(Appearing, 0, 1).Fade(Buttons, 0, 0).Then("Climb"),
            climb.Call(0, popup.EndHandover).Fade(Buttons, 0, 1, Ease.Linear, start, start + 0.3f),
            close.Fade(Appearing, 1, 0, Ease.InQuad, 0.28f).Along(Front, AnimatedProperty.Scale, (0, 1), (0.1f, 1.08f), (0.26f, 1), (0.5f, 1.2f)),
            .. more,
        ]);
        Soundproof quiet = popup.Add<Soundproof>();
        coming.onCloseState.Bind(quiet, nameof(quiet.Restore));
        if (number is not null)
            coming.onCloseState.Bind(number, nameof(Animator.SetTrigger), Collect);
    }

    RectTransform Buttons => buttons ??= Front.Box("buttons").At(0, ButtonY);
}

static class Moments
{
    public const float Never = float.MaxValue;

    /// <summary>The part is there between two times of the clip, and at no other.</summary>
    public static Clip During(this Clip clip, Component part, float from, float until = Never)
    {
        const float Instant = 0.001f;
        List<(float, float)> points = from == 0 ? [(0, 1)] : from == Never ? [(0, 0)] : [(from - Instant, 0), (from, 1)];
        if (from != Never && until != Never)
            points.AddRange([(until - Instant, 1), (until, 0)]);
        return clip.Along(part, AnimatedProperty.Active, [.. points]);
    }
}

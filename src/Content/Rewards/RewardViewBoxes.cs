/*
 * Builds the props of the reward view's stage and the animator that moves them. The constructor
 * lays out light, wave, box, burst and flash, fills looks with a closed and an open picture for
 * each kind, and gives the popup its sounds and durations. Animate then turns the keys of looks
 * into clips and transitions, with Drop and Shake moving the shared box and light. A kind
 * therefore has to be in looks before Animate runs.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The box and the chests of the reward view: they drop, shake and burst.</summary>
sealed class RewardViewBoxes
{
    /// <summary>The view counts on a second less for a chest that stands there already.</summary>
    const float DropSeconds = 1;
    /// <summary>
    /// Seconds into the drop at which the box is lowest, at -14, and squashes; the boom is shown at
    /// the same moment.
    /// </summary>
    const float LandsAt = 0.4f;
    /// <summary>
    /// Seconds until the closed picture gives way to the open one; the clip itself runs 0.7 longer,
    /// 1.5 in all.
    /// </summary>
    const float ShakeSeconds = 0.8f;
    const float Size = 320;

    readonly RewardViewPopup popup;
    readonly RectTransform light;
    readonly RectTransform box;
    readonly RectTransform burst;
    readonly Image wave;
    readonly Image flash;
    /// <summary>
    /// The key is trigger, clip name and prefix of the other clip names at once: "Gold" gives
    /// "GoldShake", "GoldAgain" and "GoldWaiting".
    /// </summary>
    readonly Dictionary<string, (Image Closed, Image Open)> looks = [];

    public RewardViewBoxes(RewardViewPopup popup, RectTransform stage)
    {
        this.popup = popup;
        light = stage.Box("light").At(0, 40);
        light.Rays(Color.Hex("ffe9a0b0"), 900);
        light.Sparkles(900, 520, 10);
        wave = stage.Wave(Color.Hex("fff0b0"));
        box = stage.Box("box", Size, Size);
        box.Glow(RewardParts.WarmLight, 620).Twinkling(0.5f, 1.2f);
        Add("Mystery", RewardArt.Icon(RewardType.rand, Size), Art.Icon("confetti-ball", Size));
        Add("Gold", RewardArt.Chest(false, false, Size), RewardArt.Chest(false, true, Size));
        Add("Obsidian", RewardArt.Chest(true, false, Size), RewardArt.Chest(true, true, Size));
        burst = stage.Box("burst").At(0, 20).Hidden();
        burst.Burst(36, 1100);
        burst.Burst(14, 1000, Art.Gem(Tone.Teal), Art.Gem(Tone.Pink), Art.Star());
        flash = stage.Flash();
        // The sounds stay hidden until a clip shows them: Drop the first, Shake the other two.
        popup.boxDropSFX = stage.Sound(Sounds.Boom).Hidden();
        popup.boxShakeSFX = stage.Sound(Sounds.Unlock).Hidden();
        popup.boxOpenSFX = stage.Sound(Sounds.ChestOpen).Hidden();
        // 1 + 0.8 + 0.2 makes 2 seconds for each kind. The lid opens at 1.8, so the time is up 0.2
        // later, while the box is still fading.
        popup.mysteryDuration = popup.goldDuration = popup.obsidianDuration = DropSeconds + ShakeSeconds + 0.2f;
    }

    public Animator Animate()
    {
        List<Clip> clips =
        [
            new Clip("Wait", 0.1f).Fade(light, 0, 0).Fade(box, 0, 0),
            new Clip("Open", 0.6f).Fade(light, 0, 1).Scale(light, 0.3f, 1).Show(burst).Blows(flash, wave, box, 6, 0.01f),
            new Clip("Collect", 0.8f).Fade(light, 1, 0).Fade(box, 0, 0),
        ];
        foreach (string kind in looks.Keys)
        {
            // A first drop runs straight on into the shake; one named "Again" ends in a waiting
            // loop that only the trigger leaves for the shake.
            clips.Add(Drop(kind, kind).Then(kind + "Shake"));
            clips.Add(Shake(kind));
            clips.Add(Drop(kind + "Again", kind).Then(kind + "Waiting"));
            clips.Add(new Clip(kind + "Waiting", 1.8f).Pulse(box, 1.07f, 0, 0.5f)
                .Along(box, AnimatedProperty.RotationZ, (0, 0), (0.1f, 4), (0.25f, -4), (0.4f, 2), (0.5f, 0)).Loops());
        }
        Animator animator = popup.Animate([.. clips]);
        // A chest that is dropping again or waiting goes straight to its shake on the trigger;
        // from elsewhere the same trigger starts with the drop. The general transition matches a
        // waiting chest too, so the named ones are added ahead of it.
        foreach (string kind in looks.Keys)
        {
            Lead(animator, kind, kind + "Again", kind + "Shake");
            Lead(animator, kind, kind + "Waiting", kind + "Shake");
            Lead(animator, kind, "", kind);
        }
        return animator;
    }

    /// <summary>Where a trigger leads from one state; from any without a name.</summary>
    static void Lead(Animator animator, string trigger, string from, string to) => animator.Controller!.transitions.Add(
        new AnimatorTransition { from = from, to = to, conditions = [new() { parameter = trigger, mode = ConditionMode.If }] });

    void Add(string kind, Sprite closed, Sprite open) => looks[kind] = (box.Picture(closed, kind).Hidden(), box.Picture(open, kind + " open").Hidden());

    Clip Drop(string name, string kind)
    {
        Clip clip = new Clip(name, DropSeconds).Fade(box, 0, 1, end: 0.1f).Fade(light, 0, 0).Hide(burst).Show(popup.boxDropSFX, LandsAt)
            .Along(box, AnimatedProperty.AnchoredY, (0, 560), (LandsAt, -14), (0.56f, 46), (0.72f, 0), (0.8f, 10), (0.9f, 0))
            .Along(box, AnimatedProperty.ScaleX, (0, 0.85f), (0.34f, 0.9f), (0.44f, 1.18f), (0.58f, 0.96f), (0.74f, 1.05f), (0.9f, 1))
            .Along(box, AnimatedProperty.ScaleY, (0, 1.15f), (0.34f, 1.1f), (0.44f, 0.8f), (0.58f, 1.04f), (0.74f, 0.95f), (0.9f, 1));
        // The kinds share one box, so each drop also hides the closed pictures of the others and
        // all open ones, which an earlier shake may have left showing.
        foreach ((string other, (Image closed, Image open)) in looks)
            clip.During(closed, other == kind ? 0 : Moments.Never).Hide(open);
        return clip;
    }

    /// <summary>Ever harder, until the lid flies open.</summary>
    Clip Shake(string kind)
    {
        const int Beats = 14;
        // The turns swing to alternate sides and grow by 0.8 each: 0, -0.8, 1.6 and so on to -10.4
        // at about 0.74 seconds, then back to 0 as the lid opens.
        const float End = ShakeSeconds + 0.7f;
        (float, float)[] turns =
            [.. Enumerable.Range(0, Beats).Select(i => (ShakeSeconds * i / Beats, (i % 2 == 0 ? 1 : -1) * i * 0.8f)), (ShakeSeconds, 0)];
        return new Clip(kind + "Shake", End).Show(popup.boxShakeSFX, 0.05f).Show(popup.boxOpenSFX, ShakeSeconds).Show(burst, ShakeSeconds)
            .Hide(looks[kind].Closed, ShakeSeconds).Show(looks[kind].Open, ShakeSeconds)
            .Along(box, AnimatedProperty.RotationZ, turns)
            .Along(box, AnimatedProperty.Scale, (0, 1), (ShakeSeconds - 0.1f, 1.14f), (ShakeSeconds, 0.94f), (ShakeSeconds + 0.12f, 1.25f), (End, 0.8f))
            .Along(box, AnimatedProperty.AnchoredY, (0, 0), (ShakeSeconds + 0.15f, 0), (End, -220))
            .Along(box, AnimatedProperty.Alpha, (0, 1), (ShakeSeconds + 0.3f, 1), (End - 0.1f, 0))
            .Along(light, AnimatedProperty.Alpha, (0, 0), (ShakeSeconds, 0.3f), (ShakeSeconds + 0.2f, 1))
            .Blows(flash, wave, box, 12, ShakeSeconds);
    }
}

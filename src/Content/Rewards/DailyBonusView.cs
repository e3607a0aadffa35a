/*
 * Builds the daily bonus popup, which leads the player through four steps: gift, streak, fish and
 * total. Each step is a hidden box made by its own method, and the bundle's function collects them
 * in the order in which they play. Animate then makes one clip for the arrival, one for each step
 * and one for the end, and links each to the next by the same trigger. Showing a step is enough to
 * start its sound and most of its counters, since these wait for their object to be enabled. The
 * buttons have to exist before Animate runs, as its clips show and hide them.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The bonus of the day at a lagoon: a gift, the days in a row, the fish, and their sum.</summary>
public static class DailyBonusView
{
    const float Width = 1020;
    const float Height = 550;
    /// <summary>
    /// Both buttons use this height. The window's lower edge is at -275, so they sit across it.
    /// </summary>
    const float ButtonY = -262;
    const float TurnTime = 0.45f;
    const string Widest = "999,999";

    public static readonly ContentBundle Bundle = new("popup_dailybonus", bundle =>
    {
        DailyBonusPopup popup = Template.Ui<DailyBonusPopup>();
        RectTransform content = popup.Box("content").At(0, -34);
        Image window = content.Picture(RewardArt.Scene(Scenery.Lagoon, Width, Height), "window").LargerIfUpright(1.17f);
        window.Bubbles(Width - 80, Height - 160, 2).At(0, -Height / 2 + 30);
        window.Ribbon("DAILY BONUS", 480);
        Image box = window.Picture(RewardArt.Icon(RewardType.rand, 260), "box");
        // The places in this array are used as numbers in Animate: 0 gift, 1 streak, 2 fish, 3
        // total. The entries are made from left to right, and the last also hands out the lines of
        // the sum.
        RectTransform[] steps = [Gift(popup, window), Streak(popup, window), Fish(popup, window), Total(popup, window, out RectTransform[] lines)];
        popup.nextButton = window.Button("NEXT", Tone.Blue, 240).At(0, ButtonY).Hidden();
        popup.collectButton = window.Button("COLLECT", Tone.Green, 280).At(0, ButtonY);
        popup.collectButtonShowAnimation = popup.collectButton.Appearing();
        popup.pickaxSound = popup.Sound(Sounds.ChestOpen);
        popup.Opening(content);
        popup.animator = Animate(popup, box, steps, lines);
        bundle.Add(popup);
    });

    static Animator Animate(DailyBonusPopup popup, Image box, RectTransform[] steps, RectTransform[] lines)
    {
        // The next button goes as the total comes, because the collect button stands on the same
        // spot. The badge waits until 2.6, when the last line has long settled.
        Clip total = Turn("Total", 3, 2.8f).Hide(popup.nextButton).Call(0, popup.TotalAnimBegin).Call(2.6f, popup.ShowVipBonusBadge);
        foreach ((int index, RectTransform line) in lines.Index())
        {
            // The lines come at 0.5, 1.15 and 1.8, and each calls AddReward 0.2 later, so the last
            // call falls at 2.0. A further line would come at 2.45 and call at 2.65, after the
            // badge.
            float time = 0.5f + index * 0.65f;
            // The calls change the clip itself, so their result need not be kept. Move counts from
            // where the line was laid out, so zero is its resting place and it slides in from 70
            // to the left.
            total.Show(line, time).Move(line, new(-70, 0), Vector2.Zero, Ease.OutBack, time, time + 0.3f).Call(time + 0.2f, popup.AddReward);
        }
        // The order here is the order of play, since the loop below links neighbours.
        Clip[] clips =
        [
            new Clip("Arrive", 1.2f).Along(box, AnimatedProperty.RotationZ, (0, 0), (0.4f, 0), (0.5f, 7), (0.62f, -9), (0.74f, 11), (0.86f, -13), (0.98f, 14), (1.1f, 0))
                .Scale(box, 0.9f, 1.2f, Ease.InQuad).Call(1.15f, popup.OnOpenAnimationEnd),
            new Clip("Gift", TurnTime).Hide(box).Show(steps[0]).Scale(steps[0], 0.4f, 1, Ease.OutBack).Show(popup.nextButton, 0.4f),
            Turn("Streak", 1, TurnTime),
            Turn("Fish", 2, TurnTime),
            total,
            new Clip("Collected", 0.4f).Pulse(steps[3], 1.04f).Scale(popup.collectButton, 1, 0, Ease.InBack),
        ];
        Animator animator = popup.Animate(clips);
        // The links below name this trigger, so the controller has to know it.
        animator.Controller!.parameters.Add(new AnimatorParameter { name = DailyBonusPopup.ANIM_NEXT, kind = ParameterKind.Trigger });
        // Six clips give five links, from Arrive to Gift up to Total to Collected. Starting at 1
        // keeps the look back at i - 1 inside the array.
        for (int i = 1; i < clips.Length; i++)
            RewardViewBoxes.Lead(animator, DailyBonusPopup.ANIM_NEXT, clips[i - 1].Name, clips[i].Name);
        return animator;

        // Needs a step of 1 or more, as it also takes the one before. The old step fades until
        // 0.15 and is then hidden; the new one fades in from 0.1 to 0.3 while it slides in from
        // 130 to the right. The slide ends at TurnTime, so a clip may last longer, as the total
        // does, but not less.
        Clip Turn(string name, int step, float seconds) => new Clip(name, seconds)
            .Fade(steps[step - 1], 1, 0, end: 0.15f).Hide(steps[step - 1], 0.15f)
            .Show(steps[step]).Fade(steps[step], 0, 1, start: 0.1f, end: 0.3f).Move(steps[step], new(130, 0), Vector2.Zero, Ease.OutBack, 0.1f, TurnTime);
    }

    /// <summary>
    /// The step starts hidden and its sound plays on enabling, so the clip that shows the step also
    /// sets off the sound. Nothing has to play it by hand.
    /// </summary>
    static RectTransform Step(Image window, string title, SoundClip sound)
    {
        RectTransform step = window.Box(title).Hidden();
        step.Title(title, 42).At(0, 186, 700, 54);
        step.Sound(sound).triggerType = AudioTriggerType.OnEnable;
        return step;
    }

    /// <summary>
    /// Counts up when its object is enabled, so the number runs just as the step or line around it
    /// comes into view.
    /// </summary>
    static SetNumberPlayerTM Revealed(this Component parent, string widest, float size, float width) =>
        parent.Counter(widest, size, width).With(counter => counter.playType = SetNumberPlayerTM.PlayType.WhenEnabled);

    static RectTransform Gift(DailyBonusPopup popup, Image window)
    {
        RectTransform step = Step(window, "TODAY'S GIFT", Sounds.CoinShower);
        step.Rays(Color.Hex("ffe9a0c0"), 480).At(0, 10);
        step.Picture(RewardArt.Hoard(260), 260, 260).At(0, 44).Breathing();
        step.Burst(24, 900);
        popup.dailyGiftRewardText = step.Picture(Art.Plate(), 400, 100).At(0, -136).Revealed(Widest, 58, 330).At(0, 3);
        popup.dailyGiftAdditionalRewardToggle = Extra(step, 130, out popup.dailyGiftAdditionalRewardText).At(310, 20).Floating();
        return step;
    }

    /// <summary>What comes with the coins.</summary>
    static VisibleToggle Extra(Component parent, float size, out SetNumberPlayerTM count)
    {
        VisibleToggle extra = parent.Choice<RewardType>((box, kind) => box.Picture(RewardArt.Icon(kind), size, size));
        // The count grows with the picture but not below 22: a size of 130 gives 41.6, while 56
        // would give 17.9 and gets 22. It belongs to the choice and not to one kind, so the same
        // count serves whichever reward is shown.
        count = extra.Revealed("x99", MathF.Max(22, size * 0.32f), size * 1.2f).At(0, -size * 0.5f);
        return extra;
    }

    static RectTransform Streak(DailyBonusPopup popup, Image window)
    {
        RectTransform step = Step(window, "STREAK BONUS", Sounds.Whoosh);
        step.Rays(Color.Hex("ffe9a0a0"), 500).At(0, -10);
        // Yesterday, today, tomorrow, in that order in the array. Today's card is the largest and
        // stands in the middle.
        popup.streakItems = [Card(step, "YESTERDAY", Tone.Teal, -290, 0.82f), Card(step, "TODAY", Tone.Coral, 0, 1.04f), Card(step, "TOMORROW", Tone.Purple, 290, 0.82f)];
        step.Label("Come back every day, and it grows!", 24).At(0, -196);
        return step;
    }

    static DailyBonusPopup.StreakItem Card(RectTransform step, string when, Tone tone, float x, float scale)
    {
        Image card = step.Picture(Art.Panel(tone), 240, 300).Named(when).At(x, -10).Scaled(scale);
        card.Label(when, 28).At(0, 116);
        Image sheet = card.Picture(Art.Balloon(), 170, 140).At(0, 18);
        sheet.Label("DAY", 26).At(0, 42);
        Image check = card.Picture(Art.Check(true), 62, 62).At(80, -34);
        Image max = card.Picture(Art.Pill(Tone.Red), 92, 42).At(-78, 78).Turned(14);
        max.Label("MAX", 24);
        Image plate = card.Picture(Art.Pill(), 200, 54).At(0, -102);
        plate.Picture(Art.Coin(), 54, 54).At(-82, 1);
        // The check and the MAX sign are handed over as objects of their own, so each can be
        // switched without touching the card.
        return new()
        {
            go = card.SceneObject,
            streakDayText = sheet.Number("10+", 76).At(0, -14, 150, 90),
            rewardText = plate.Styled("999.9K", 34, Fonts.Title, Fonts.Gold).At(20, 1, 136, 42),
            check = check.SceneObject,
            max = max.SceneObject,
        };
    }

    static RectTransform Fish(DailyBonusPopup popup, Image window)
    {
        // The step holds two views, one for players with fish and one for those without, and only
        // the first starts visible. The clips move the box around both, so they need not know
        // which is shown.
        RectTransform view = Step(window, "FISH BONUS", Sounds.Bubbles), step = view.Box("coins for fish"), none = view.Box("no fish").Hidden();
        (popup.fishBonus, popup.noFish) = (step.SceneObject, none.SceneObject);
        AddFish(none, 0);
        none.Label("FISH IN YOUR SEAS BRING COINS HERE EVERY DAY", 28).At(0, -136);
        step.Glow(RewardParts.WarmLight, 380).At(-240, 30);
        step.Picture(RewardArt.Icon(RewardType.coin, 200), 190, 190).At(-240, 40).Floating();
        step.Title("x", 90).At(0, 20);
        AddFish(step, 240);
        popup.fishStartingText = step.Picture(Art.Plate(), 300, 80).At(-240, -116).Revealed(Widest, 42, 240).At(0, 3);
        Image plate = step.Picture(Art.Plate(Tone.Teal), 300, 80).At(240, -116);
        popup.fishTotalCountText = plate.Revealed("999", 42, 100);
        // The count ends 14 to the left of the slash at -22 and the maximum begins 14 to its
        // right, so both numbers grow away from it and never run over it.
        popup.fishTotalCountText.text!.Right().At(-36, 3);
        plate.Label("/", 40).At(-22, 3);
        popup.fishMaxCountText = plate.Revealed("1,000", 42, 130);
        popup.fishMaxCountText.text!.Left().At(-8, 3);
        Image max = step.Picture(Art.Pill(Tone.Red), 92, 42).At(380, -80).Turned(-12);
        max.Label("MAX", 24);
        popup.fishMaxIndicator = max.SceneObject;
        step.Label("COINS FOR EACH", 24).At(-240, -176);
        step.Label("FISH IN YOUR SEAS", 24).At(240, -176);
        return view;
    }

    static void AddFish(Component step, float x)
    {
        // The two fish float at different paces, 2.2 and 2.9, so that they do not move as one.
        Image bowl = step.Picture(Art.Bubble(260), 236, 236).At(x, 36).Breathing();
        bowl.Picture(Art.Icon("tropical-fish", 128), 116, 116).At(-26, 30).Floating(7, 2.2f);
        bowl.Picture(Art.Icon("blowfish", 96), 76, 76).At(46, -42).Floating(6, 2.9f);
    }

    static RectTransform Total(DailyBonusPopup popup, Image window, out RectTransform[] lines)
    {
        RectTransform step = Step(window, "ALL TOGETHER", Sounds.Whoosh);
        // The clip for the total shows these in the order of the array, and the extra reward below
        // goes on the first, the gift.
        lines =
        [
            Line(step, 0, "wrapped-gift", "GIFT", out popup.totalDaily),
            Line(step, 1, "spiral-calendar", "STREAK", out popup.totalStreak),
            Line(step, 2, "tropical-fish", "FISH", out popup.totalFish),
        ];
        popup.totalDailyAdditionalRewardToggle = Extra(lines[0], 56, out popup.totalDailyAdditionalRewardText).At(-6, 8);
        step.Rays(Color.Hex("ffe9a0c0"), 420).At(240, 20);
        step.Picture(RewardArt.Hoard(260), 230, 230).At(240, 46).Breathing();
        // A plain Counter and not a Revealed one, so that the sum does not count by itself as the
        // step appears.
        popup.totalBonus = step.Picture(Art.Plate(), 400, 100).At(240, -122).Counter(Widest, 56, 330).At(0, 3);
        popup.totalBonusAdditionalRewardToggle = Extra(step, 90, out popup.totalBonusAdditionalRewardText).At(90, 60);
        // Extra makes a counter that starts when enabled; here that is undone, so that this count
        // waits as the sum does.
        popup.totalBonusAdditionalRewardText.playType = SetNumberPlayerTM.PlayType.Manual;
        popup.vipBonusBadgePosition = step.Box("badge").At(392, 30);
        return step;
    }

    /// <summary>
    /// Hidden until the total clip shows it, which sets off both its coin sound and its count. The
    /// lines stand at 86, -18 and -122, and at 88 high they are 16 apart.
    /// </summary>
    static RectTransform Line(RectTransform step, int index, string icon, string name, out SetNumberPlayerTM coins)
    {
        Image line = step.Picture(RewardArt.Glass(), 440, 88).Named(name).At(-228, 86 - index * 104).Hidden();
        line.Picture(Art.Icon(icon, 72), 66, 66).At(-174, 2);
        line.Label(name, 26).Left().At(-130, 0);
        line.Sound(Sounds.Coin).triggerType = AudioTriggerType.OnEnable;
        coins = line.Revealed(Widest, 38, 170).At(118, 1);
        return line.RectTransform;
    }
}

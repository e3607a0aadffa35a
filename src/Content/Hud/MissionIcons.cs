/*
 * Builds four mission icons for a MissionIconManager: daily, point event, pass and clam harvest.
 * Each Add method makes an icon with a display inside it, lets a Look create the shared parts and
 * wire the icon's button, switch animation and word bubbles, and then builds the display's
 * animator from the Look's clips. Clips and animations find each other by name, so a name has to
 * match wherever it is used. The clips also share the lock, light, time and picture, so each must
 * set whatever an earlier one may have left changed.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.UI;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;

/// <summary>The icons of the missions, one over the other, of which a bar shows one at a time.</summary>
public static class MissionIcons
{
    const float Size = 92;

    /// <summary>Fills a group, as it lies in the bar of a lobby and beside a machine.</summary>
    /// <param name="isPlaying">Icons take turns, and deal with the end of their time.</param>
    /// <param name="board">Where their words appear when there is no room for them at the icons.</param>
    public static void Fill(MissionIconManager group, bool isPlaying, Component? board = null)
    {
        group.RectTransform.SizeDelta = new Vector2(Size + 8, Size + 12);
        group.checkTimeout = isPlaying;
        // The pass carries its name only outside play, hence the negation.
        group.missionIcons = [AddDaily(group, board), AddBlitz(group, board), AddPass(group, isNamed: !isPlaying, board), AddClams(group, board)];
        // Both lists give a normal turn 6, but once the event's mission is reached the daily icon
        // drops to 4 and the event rises to 8, so the event is favoured.
        group.dailyMissionDurations = Stays(6, 4);
        group.tidorBlitzDurations = Stays(6, 8);
    }

    /// <param name="full">While the event's mission is reached.</param>
    static List<MissionIconSpinDuration> Stays(float normal, float full) =>
    [
        new() { state = MissionIconManagerState.Normal, duration = normal },
        new() { state = MissionIconManagerState.FullOfTidorBlitz, duration = full },
    ];

    internal static DailyMissionIcon AddDaily(Component group, Component? board = null)
    {
        DailyMissionIcon icon = group.Child<DailyMissionIcon>("daily mission");
        DailyMissionDisplay display = icon.display = icon.Child<DailyMissionDisplay>("display");
        Look look = new(icon, display, "bullseye", Tone.Coral, board);
        display.radialGauges = [look.AddRing(Tone.Gold)];
        // Has to come before the Playing calls and Finish, which look up these clips in the
        // animator by name.
        display.animator = display.Animate(look.Idle(), look.Locked(), look.Unlock(), look.Complete(), look.Full(), look.Respawn(), look.Attention());
        (display.attentionDelay, display.attentionAnimation) = (0.3f, display.animator.Playing("Attention"));
        (display.fullAnimation, display.respawnAnimation) = (display.animator.Playing("Full"), display.animator.Playing("Respawn"));
        (display.fullSound, display.respawnSound) = (display.Sound(Sounds.CountEnd), display.Sound(Sounds.Pop));
        Finish(display, display.animator, look);
        return icon;
    }

    /// <summary>
    /// Has no Locked or Unlock clip and so does not go through Finish. Its full animation and sound
    /// belong to the icon, where the daily mission keeps them on the display.
    /// </summary>
    static TidorBlitzIcon AddBlitz(Component group, Component? board)
    {
        TidorBlitzIcon icon = group.Child<TidorBlitzIcon>("point event");
        TidorBlitzDisplay display = icon.display = icon.Child<TidorBlitzDisplay>("display");
        Look look = new(icon, display, "high-voltage", Tone.Purple, board);
        display.radialGauges = [look.AddRing(Tone.Teal)];
        Animator animator = display.Animate(look.Idle(), look.Full());
        icon.fullAnimation = animator.Playing("Full");
        icon.fullSound = icon.Sound(Sounds.CountEnd);
        display.nextTimeText = look.Time;
        return icon;
    }

    /// <param name="isNamed">It says what it is, where there is room for it.</param>
    static MissionPassIcon AddPass(Component group, bool isNamed, Component? board)
    {
        MissionPassIcon icon = group.Child<MissionPassIcon>("mission pass");
        MissionPassDisplay display = icon.display = icon.Child<MissionPassDisplay>("display");
        Look look = new(icon, display, "sports-medal", Tone.Blue, board);
        if (isNamed)
            look.AddName("MISSIONS");
        // Locked and Unlock must both be here, since Finish relies on them.
        display.animator = display.Animate(look.Idle(), look.Bounce(), look.Locked(), look.Unlock());
        Finish(display, display.animator, look);
        return icon;
    }

    /// <summary>
    /// Call it after the animator is built with the Locked and Unlock clips. It hands the Look's
    /// texts and badge to the display, along with the unlock animation and sound.
    /// </summary>
    static void Finish(OpeningMissionDisplay display, Animator animator, Look look)
    {
        (display.unlockAnimation, display.unlockSound) = (animator.Playing("Unlock"), display.Sound(Sounds.Unlock));
        // Leaving Locked now leads through Unlock, so the padlock is seen to spring off, and
        // Unlock itself goes on to Idle. First throws if the animator has no transition from
        // Locked.
        animator.Controller!.transitions.First(way => way.from == "Locked").to = "Unlock";
        (display.badgeText, display.nextTimeText, display.unlockLevelText, display.badgeObject) = (look.Count, look.Time, look.Level, look.Badge);
    }

    static ClamHarvestIcon AddClams(Component group, Component? board)
    {
        ClamHarvestIcon icon = group.Child<ClamHarvestIcon>("clam harvest");
        ClamHarvestDisplay display = icon.display = icon.Child<ClamHarvestDisplay>("display");
        Look look = new(icon, display, "oyster", Tone.Teal, board);
        // The resting clip is called Wait here instead of Idle. There is no Unlock clip, so Finish
        // cannot be used and the texts are assigned below.
        display.animator = display.Animate(look.Idle("Wait"), look.Open(), look.Locked());
        (display.badgeText, display.nextTimeText, display.unlockLevelText) = (look.Count, look.Time, look.Level);
        display.badgeObject = look.Badge;
        return icon;
    }

    /// <summary>What all of them look like: a picture on a round ground, a time below, a lock, and words beside it.</summary>
    sealed class Look
    {
        readonly Component display;
        readonly Image picture;
        readonly RectTransform locked;
        readonly Image light;
        readonly Image ground;
        readonly Image time;

        public Look(BaseMissionIcon icon, BaseMetaFeatureDisplay display, string name, Tone tone, Component? board)
        {
            this.display = display;
            icon.Add<CanvasGroup>();
            icon.RectTransform.SizeDelta = display.RectTransform.SizeDelta = new Vector2(Size);
            // Parts made later lie over earlier ones: light, ground, picture, time, badge, and the
            // lock on top of them. AddRing is the exception and moves its gauge down.
            light = display.Glow(Color.Hex("ffe28a"), Size * 1.7f).At(0, 6);
            ground = display.Picture(Art.RoundButton(tone, "", Size), Size, Size).Named("ground").At(0, 6);
            // The ground takes the touches for the whole icon, as the button sits on it.
            ground.HitTarget = true;
            Button button = ground.Add<Button>();
            button.transition = ControlTransition.Color;
            picture = display.Picture(Art.Icon(name, 60), 58, 58).Named("picture").At(0, 9);
            time = display.Picture(Art.Plate(Tone.Deep), Size + 8, 28).Named("time").At(0, -Size / 2 + 8);
            Time = time.Small("12d 23h", 17).At(0, 1, Size - 8, 22);
            Count = display.CountBadge(Size * 0.4f, Size * 0.42f);
            // The badge is the parent of the number, so switching it off hides the plate together
            // with the count. It starts switched off.
            Badge = Count.Transform.Parent!.SceneObject;
            Badge.SetActive(false);

            locked = display.Box("lock", Size, Size);
            locked.Picture(Art.RoundButton(Tone.Grey, "", Size), Size, Size).At(0, 6).Tinted(Color.Hex("ffffffd8"));
            locked.Picture(Art.Icon("locked", 48), 44, 44).At(0, 16);
            Level = locked.Steps(7, 21).At(0, -18);

            icon.button = button.Locking(display);
            // The switch scales the display and not the icon, so bubbles hung on the icon keep
            // their size. It grows from 0.2 past full size to 1.14, then settles at 1.
            icon.switchAnimation = icon.Animate(
                new Clip("Wait", 0.1f).Scale(display, 1, 1),
                new Clip("Switch", 0.5f).Along(display, AnimatedProperty.Scale, (0, 0.2f), (0.28f, 1.14f), (0.5f, 1))).Playing("Switch");
            icon.nextMissionSound = icon.Sound(Sounds.Whoosh);
            (icon.nextMissionTextRight, icon.nextAnimationRight, icon.missionTextObjectsRight) = AddWords(icon, "words to the right", new Vector2(44, 120), board);
            (icon.nextMissionTextLeft, icon.nextAnimationLeft, icon.missionTextObjectsLeft) = AddWords(icon, "words to the left", new Vector2(-44, 120), board);
        }

        public Text Time { get; }

        public Text Count { get; }

        public SceneObject Badge { get; }

        public SlantedText Level { get; }

        /// <summary>The time makes room for it.</summary>
        public void AddName(string name)
        {
            // The name takes the spot of the time plate, as -Size / 2 + 8 is also -38. The plate
            // moves up to -14 and narrows to 80, and the picture shrinks from 58 to 46 and rises
            // to stay clear of it.
            display.Label(name, 18).At(0, -38, Size + 24, 24);
            time.Sized(Size - 12, 24).At(0, -14);
            picture.Sized(46, 46).At(0, 20);
        }

        /// <summary>
        /// Makes a dark ring with a coloured one over it that starts empty and is filled as the
        /// gauge rises. Gold gives yellow; any other tone gives the same teal.
        /// </summary>
        public RadialGauge AddRing(Tone tone)
        {
            RadialGauge gauge = display.Child<RadialGauge>("progress").At(0, 9);
            // Puts the ring right above the ground and below the picture, although it is created
            // after both.
            gauge.Transform.SiblingIndex = ground.Transform.SiblingIndex + 1;
            gauge.Picture(HudParts.Ring(Size, 9)).Tinted(Color.Hex("06184acc"));
            gauge.gaugeImage = gauge.Picture(HudParts.Ring(Size, 9), "filling").Tinted(tone == Tone.Gold ? Color.Hex("ffd23c") : Color.Hex("5cf0d2"));
            (gauge.gaugeImage.Type, gauge.gaugeImage.FillMethod, gauge.gaugeImage.FillOrigin, gauge.gaugeImage.FillAmount) = (ImageType.Filled, FillMethod.Radial360, 2, 0);
            gauge.gaugeDuration = 0.6f;
            return gauge;
        }

        /// <summary>
        /// Besides breathing, it clears what other clips leave behind: the lock goes, the time
        /// returns and the light goes out. That is why several clips end by leading here.
        /// </summary>
        public Clip Idle(string name = "Idle") =>
            new Clip(name, 3).Hide(locked).Show(time).Fade(light, 0, 0).Along(picture, AnimatedProperty.Scale, (0, 1), (1.5f, 1.05f), (3, 1)).Loops();

        /// <summary>Something is waiting.</summary>
        public Clip Bounce() => Hop("IdleBounce").Show(time);

        /// <summary>It runs, and tells no time.</summary>
        public Clip Open() => Hop("Open").Hide(time);

        /// <summary>
        /// The picture rocks and swells for 0.52 seconds and then rests until 1.6. Light, angle and
        /// scale end on the values they began with, so the loop shows no jump.
        /// </summary>
        Clip Hop(string name) => new Clip(name, 1.6f).Hide(locked)
            .Along(light, AnimatedProperty.Alpha, (0, 0.25f), (0.8f, 0.8f), (1.6f, 0.25f))
            .Along(picture, AnimatedProperty.RotationZ, (0, 0), (0.12f, -12), (0.26f, 12), (0.4f, -8), (0.52f, 0), (1.6f, 0))
            .Along(picture, AnimatedProperty.Scale, (0, 1), (0.2f, 1.16f), (0.52f, 1), (1.6f, 1)).Loops();

        /// <summary>
        /// Alpha and scale of the lock are set back to 1 because Unlock leaves it faded out and 1.5
        /// times as large. Without that, an icon locked again would show no padlock.
        /// </summary>
        public Clip Locked() => new Clip("Locked", 0.2f).Show(locked).Hide(time).Fade(light, 0, 0).Fade(locked, 1, 1).Scale(locked, 1, 1).While("Lock");

        /// <summary>The padlock springs off, and leaves a light.</summary>
        public Clip Unlock() => new Clip("Unlock", 0.6f).Scale(locked, 1, 1.5f, Ease.OutBack).Fade(locked, 1, 0, start: 0.2f, end: 0.45f)
            .Along(light, AnimatedProperty.Alpha, (0, 0), (0.3f, 1), (0.6f, 0)).Pulse(picture, 1.3f).Then("Idle");

        /// <summary>
        /// Neither loops nor names a clip to follow. It leaves the time as the clip before it had
        /// it.
        /// </summary>
        public Clip Complete() => new Clip("Complete", 0.3f).Hide(locked).Fade(light, 0.6f, 0.6f);

        /// <summary>
        /// The light is full after 0.3 seconds and stays so, until Idle puts it out.
        /// </summary>
        public Clip Full() => new Clip("Full", 1.1f).Fade(light, 0, 1, end: 0.3f)
            .Along(picture, AnimatedProperty.Scale, (0, 1), (0.25f, 1.45f), (0.5f, 1.1f), (0.75f, 1.25f), (1.1f, 1)).Pulse(ground, 1.1f).Then("Idle");

        public Clip Respawn() => new Clip("Respawn", 0.6f).Scale(picture, 0, 1, Ease.OutBack).Then("Idle");

        /// <summary>The last spin has brought it on.</summary>
        public Clip Attention() => new Clip("Attention", 0.6f).Fade(light, 0.7f, 0).Pulse(picture, 1.25f).Then("Idle");

        /// <summary>A bubble that tells the next mission, or that there are new ones. It is no wider than what reels leave free beside them.</summary>
        static (Text, AnimatorParser, List<MissionTextObject>) AddWords(Component icon, string name, Vector2 place, Component? board)
        {
            // A board takes the bubbles of both sides at its own centre. Without one, they hang on
            // the icon at the given place.
            RectTransform bubble = (board ?? icon).Box(name, 172, 118);
            // The beak is shifted back by the bubble's own offset: for the right one, 44 - 44 = 0,
            // so it stays above the middle of the icon. It comes before the balloon, which covers
            // its upper end.
            if (board is null)
                bubble.At(place.X, place.Y).Picture(Art.Beak(), 30, 24).At(-place.X, -65);
            bubble.Picture(Art.Balloon(), 172, 118);
            // Two sets of words share the same spot, and the list returned below tells which
            // object belongs to which state.
            RectTransform next = bubble.Box("next", 162, 112), reset = bubble.Box("reset", 162, 112);
            next.Small("NEXT MISSION", 15).At(0, 40, 150, 20).Tinted(Color.Hex("e8503a"));
            Text mission = next.Words("Win 1,000,000\ncoins in one spin\n10 times.", 150, 70, 17).At(0, -7).Tinted(Color.Hex("123a7a"));
            reset.Label("NEW", 25).At(0, 16, 150, 34);
            reset.Label("MISSIONS!", 25).At(0, -16, 150, 34);
            // Wait keeps the bubble at alpha 0. Next brings it in within 0.1 seconds, holds it
            // until 3.15, fades it by 3.4 and returns to Wait, so nothing else has to hide it.
            Animator popping = bubble.Animate(
                new Clip("Wait", 0.1f).Fade(bubble, 0, 0),
                new Clip("Next", 3.4f).Along(bubble, AnimatedProperty.Alpha, (0, 0), (0.1f, 1), (3.15f, 1), (3.4f, 0))
                    .Along(bubble, AnimatedProperty.Scale, (0, 0.3f), (0.25f, 1.06f), (0.35f, 1), (3.15f, 1), (3.4f, 0.6f)).Then("Wait"));
            return (mission, popping.Playing("Next"),
            [
                new() { state = MissionTextState.Next, gameObject = next.SceneObject },
                new() { state = MissionTextState.Reset, gameObject = reset.SceneObject },
            ]);
        }
    }
}

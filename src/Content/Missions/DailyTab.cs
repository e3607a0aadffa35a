/*
 * Builds the daily tab of the mission hub: five mission rows along a vertical line, the weekly
 * gauge beside them and a tooltip that explains both. Add creates the panel and stores the parts
 * in its fields, with AddLine, Row, Gauge and Tooltip making one section apiece. State is shown
 * through named clips: some hold a state and others play the change into it, so a clip's name must
 * match the one given to Playing. Parts that are placed anew on upright screens sit in a seat, and
 * the scaling clips work on a box inside it.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The day's missions: five stations down a line in the lagoon, beside the week's crown.</summary>
static class DailyTab
{
    /// <summary>
    /// With the step and the top below, the rows are centred at 158, 56, -46, -148 and -250.
    /// </summary>
    const int Rows = 5;
    const float RowStep = 102;
    const float TopRow = 158;
    /// <summary>
    /// The rows span -501 to 189 in the panel, which leaves 25 free before the weekly gauge, whose
    /// left edge is at 214.
    /// </summary>
    const float RowX = -156;
    const float RowWidth = 690;

    public static DailyMissionPanel Add(Component window, MissionPassPopup hub)
    {
        DailyMissionPanel panel = window.Tab<DailyMissionPanel>("daily", Scenery.Lagoon, 0.2f);
        panel.Box("title").At(-290, 266).MovedIfUpright(-30, MissionParts.UprightHeadY, 1.6f).Headline("DAILY MISSIONS", "ffe27a", "e8503a", 440, 90);
        RectTransform clock = panel.Box("clock").At(80, 268).MovedIfUpright(0, 510, 1.5f);
        clock.Label("NEW MISSIONS IN", 18).At(0, 18);
        clock.Countdown(out panel.missionEndRemainingText, "00:00:00", 24).At(0, -18);

        RectTransform rows = panel.Box("stations").At(RowX, 0).MovedIfUpright(0, 156, 1.44f).Box("rows");
        // Added before the rows, so that their knobs cover the line.
        AddLine(panel, rows);
        panel.missionItems = [.. Enumerable.Range(0, Rows).Select(index => Row(rows, index))];
        // The rows are gone by 0.5 s, stay invisible until 0.85 s and are back at 1.2 s.
        panel.refreshAnimation = rows.Animate(
            new Clip("Idle", 0.1f).Fade(rows, 1, 1),
            new Clip("Refresh", 1.2f).Along(rows, AnimatedProperty.Alpha, (0, 1), (0.5f, 0), (0.85f, 0), (1.2f, 1))).Playing("Refresh");
        panel.toCompleteZoomInSound = panel.Sound(Sounds.Whoosh);
        panel.toCompleteZoomOutSound = panel.Sound(Sounds.CountEnd).With(sound => sound.delay = 0.5f);
        panel.toProgressZoomOutSound = panel.Sound(Sounds.Unlock).With(sound => sound.delay = 0.3f);

        panel.pointGauge = Gauge(panel.Box("week seat").At(362, -46).MovedIfUpright(0, -466));
        panel.Countdown(out panel.pointEndRemainingText, "7DAYS LEFT", 22).At(362, -256).MovedIfUpright(0, -646, 1.4f);
        panel.infoTooltip = Tooltip(panel);
        panel.Help(panel.infoTooltip.Open);
        panel.Cross(hub.OnCloseButtonClicked);
        // The tooltip has to exist before Help, which takes its Open method, but would then lie
        // below the two buttons made after it. Moving it to the end puts it and its touch area on
        // top.
        panel.infoTooltip.Transform.SetAsLastSibling();
        return panel;
    }

    static void AddLine(DailyMissionPanel panel, Component rows)
    {
        // The same x as Left in Row, so the line runs through the middle of the knobs, starting at
        // the first.
        RectTransform line = rows.Box("line").At(-RowWidth / 2 + 46, TopRow);
        Stroke(MissionParts.Ink);
        Image reached = Stroke(Color.Hex("ffd23c"));
        // Step clips hold a height and To clips grow into the next one. To2 goes from 102 to 204,
        // which is what Step3 holds. There is one To clip fewer than there are rows, and
        // lineAnimations[0] plays To1.
        panel.lineAnimator = line.Animate([
            .. Enumerable.Range(0, Rows).Select(i => new Clip($"Step{i + 1}", 0.1f).Along(reached, AnimatedProperty.Height, (0, i * RowStep), (0.1f, i * RowStep))),
            .. Enumerable.Range(1, Rows - 1).Select(i => new Clip($"To{i}", 0.4f).Along(reached, AnimatedProperty.Height, (0, (i - 1) * RowStep), (0.4f, i * RowStep)))]);
        panel.lineAnimations = [.. Enumerable.Range(1, Rows - 1).Select(i => panel.lineAnimator.Playing($"To{i}"))];

        // The pivot on the upper edge makes a change of height move the lower end alone, so the
        // gold stroke grows downwards over the dark one. At full height, 408, it reaches the last
        // row.
        Image Stroke(Color color) => line.Picture(Art.White(), 14, (Rows - 1) * RowStep).Tinted(color).With(stroke => stroke.RectTransform.Pivot = new(0.5f, 1)).At(0, 0);
    }

    static DailyMissionItem Row(Component rows, int index)
    {
        const float Height = 90;
        const float Left = -RowWidth / 2 + 46;
        DailyMissionItem row = rows.Child<DailyMissionItem>($"mission {index + 1}").Sized(RowWidth, Height).At(0, TopRow - index * RowStep);
        // The three faces lie on the same spot, and the row's clips decide which one shows. Only
        // the locked and the open face carry a reward.
        RectTransform locked = Face("locked", Tone.Deep, Tone.Grey);
        locked.Icon("locked", 42).At(Left, 3);
        locked.Label($"MISSION {index + 1}", 30).Left().At(Left + 72, 2).Tinted(Color.Hex("a5c8e6"));
        row.rewardVisibleToggle_lock = Reward(locked, out row.rewardText_lock);

        RectTransform done = Face("done", Tone.Teal, Tone.Green);
        Image tick = done.Picture(Art.Sign("check", 48), 48, 48).At(Left, 3);
        done.Label($"MISSION {index + 1}", 30).Left().At(Left + 72, 2);
        done.Title("COMPLETE!", 34).At(220, 2);

        RectTransform open = Face("open", Tone.Coral, Tone.Gold);
        row.iconVisibleToggle_inProgress = open.Choice<MissionFormatType>((box, kind) => box.Icon(IconOf(kind), 48)).At(Left, 3);
        row.missionText_inProgress = open.Label("Win 1,000,000 coins in one spin 10 times.", 24).At(-10, 20, 440, 30);
        row.progressSlider_inProgress = open.Gauge(440, Tone.Gold, 32).At(-10, -16);
        row.progressText_inProgress = open.Label("100.5M/100.5M", 20).At(-10, -15);
        row.rewardVisibleToggle_inProgress = Reward(open, out row.rewardText_inProgress);

        Component[] faces = [locked, done, open];
        // Lock, Complete and InProgress hold a state, while ToComplete and ToInProgress play the
        // change into one. ToInProgress hands over to the looping InProgress, and ToComplete ends
        // on the face that Complete shows. Its tick shrinks from three times its size between 0.3
        // and 0.8 s.
        row.animator = row.Animate(
            new Clip("Lock", 0.1f).Only(faces, locked),
            new Clip("Complete", 0.1f).Only(faces, done),
            new Clip("InProgress", 2.4f).Only(faces, open).Pulse(open, 1.015f).Loops(),
            new Clip("ToComplete", 1.1f).Only(faces, done).Pulse(done, 1.1f, 0, 0.6f).Scale(tick, 3, 1, Ease.OutBack, 0.3f, 0.8f),
            new Clip("ToInProgress", 1.6f).Only(faces, open).PopsIn(open).Then("InProgress"),
            new Clip("Refresh", 0.4f).Pulse(row, 1.05f));
        row.toCompleteAnimation = row.animator.Playing("ToComplete");
        row.toInProgressAnimation = row.animator.Playing("ToInProgress");
        row.refreshAnimation = row.animator.Playing("Refresh");
        return row;

        RectTransform Face(string name, Tone tone, Tone knob)
        {
            // The panel is 600 wide and shifted by 45, so it ends with the row at 345 and leaves
            // the left end to the knob.
            RectTransform face = row.Box(name);
            face.Picture(Art.Panel(tone), RowWidth - 90, Height).At(45, 0);
            face.Picture(Art.RoundButton(knob, "", 76), 76, 76).At(Left, 0);
            return face;
        }
    }

    static VisibleToggle Reward(Component face, out Text amount)
    {
        // The choices are named after the enum members, and the lambda parses the name back to
        // find the icon, so a name that isn't a RewardType would throw here.
        VisibleToggle kinds = face.Choice([$"{RewardType.mp_point}", $"{RewardType.mp_point_boost}"], (box, kind) => box.Icon(Enum.Parse<RewardType>(kind), 54)).At(278, 13);
        amount = face.Number("1,000", 24).At(278, -22);
        return kinds;
    }

    /// <summary>
    /// Kinds that aren't listed fall through to the trophy, so a new one still gets an icon.
    /// </summary>
    static string IconOf(MissionFormatType kind) => kind switch
    {
        MissionFormatType.spin => "slot-machine",
        MissionFormatType.time => "stopwatch",
        MissionFormatType.bettotal or MissionFormatType.paybet => "game-die",
        MissionFormatType.wintotal or MissionFormatType.paywin => "money-bag",
        MissionFormatType.lvup => "rocket",
        MissionFormatType.free or MissionFormatType.golden => "wrapped-gift",
        MissionFormatType.fish => "tropical-fish",
        _ => "trophy",
    };

    static DailyMissionPointGauge Gauge(Component panel)
    {
        // The box needs this size of its own, as SizedIfUpright on the picture inside divides by
        // the size of the parent.
        RectTransform box = panel.Box("week", 296, 500);
        DailyMissionPointGauge gauge = box.Add<DailyMissionPointGauge>();
        gauge.canvasGroup = box.Group();
        box.Picture(Art.Panel(Tone.Purple), 296, 500).SizedIfUpright(994, 330);
        box.Title("WEEKLY PRIZE", 34).At(0, 208).MovedIfUpright(150, 104, 1.5f);
        // The seat takes the upright place and scale. Pulse and Shakes work on the inner prize, as
        // they would otherwise fight over the scale with the seat's 1.35.
        RectTransform prize = box.Box("prize seat").At(0, 76).MovedIfUpright(-340, 0, 1.35f).Box("prize");
        prize.Rays(MissionParts.Warm, 280);
        Image shut = prize.Picture(RewardArt.Chest(true, false, 200), 190, 190).Floating(5);
        Image opened = prize.Picture(RewardArt.Chest(true, true, 200), 190, 190).Hidden();
        RectTransform bar = box.Box("bar").At(0, -70).MovedIfUpright(150, 10, 1.9f);
        gauge.progressSlider = bar.Gauge(226, Tone.Gold, 38).At(16, 0);
        gauge.progressText = bar.Label("400/400", 23).At(22, 1);
        gauge.crownIcon = bar.Icon(RewardType.weekly_point, 68).At(-106, 4).RectTransform;
        RectTransform caption = box.Box("caption").At(0, -138).MovedIfUpright(150, -88, 1.4f);
        Text words = caption.Centred("Every mission brings stars. Fill the gauge!", 256, 64, 21);
        Text taken = caption.Title("COLLECTED", 36).Hidden();

        Component[] parts = [shut, opened, words, taken];
        // The chest stays shut through Grow and Full and opens only in ToComplete, which ends with
        // the parts that Complete holds.
        Animator animator = box.Animate(
            new Clip("Idle", 0.1f).Only(parts, shut, words),
            new Clip("Complete", 0.1f).Only(parts, opened, taken),
            new Clip("Grow", 0.5f).Only(parts, shut, words).Pulse(gauge.crownIcon, 1.5f),
            new Clip("Full", 1.2f).Only(parts, shut, words).Pulse(prize, 1.35f).Shakes(prize, 10, 0.3f),
            new Clip("ToComplete", 0.8f).Only(parts, opened, taken).Pulse(prize, 1.25f).Scale(taken, 2, 1, Ease.OutBack));
        gauge.completeAnimation = animator.Playing("Complete");
        gauge.growAnimation = animator.Playing("Grow");
        gauge.fullAnimation = animator.Playing("Full");
        gauge.toCompleteAnimation = animator.Playing("ToComplete");
        gauge.fullSound = box.Sound(Sounds.ChestOpen);
        return gauge;
    }

    static DailyMissionInfoTooltip Tooltip(Component panel)
    {
        DailyMissionInfoTooltip tooltip = panel.Child<DailyMissionInfoTooltip>("tooltip").Hidden();
        RectTransform balloon = tooltip.Box("seat").At(290, 170).MovedIfUpright(212, 500, 1.3f).Box("balloon");
        // The beak's centre is at x 448 in the panel, 290 + 158, right below the info button that
        // Help puts there. Moving either one means moving the other.
        balloon.Picture(Art.Beak(), 30, 24).At(158, 100).Turned(180);
        balloon.Picture(Art.Balloon(), 440, 190);
        Text running = balloon.Centred("Finish the missions one by one. Their stars fill the gauge of the weekly prize.", 400, 100, 23).At(0, 28).Tinted(MissionParts.Ink);
        Text taken = balloon.Centred("You already have this week's prize. A new one is on its way.", 400, 100, 23).At(0, 28).Tinted(MissionParts.Ink);
        balloon.Countdown(out tooltip.remainingTimeText, "00d 00h 00m", 22).At(0, -52);
        // Invisible and larger than the whole panel, so a touch well outside the balloon closes it
        // too.
        tooltip.closeButton = tooltip.TouchArea("closer", 1800, 2400).Click(tooltip.OnAnimationEvent, "close");
        Component[] texts = [running, taken];
        // Opening and closing come in pairs, one per text, because a closing clip also sets the
        // text and must keep the one that was open.
        Animator animator = tooltip.Animate(
            new Clip("Open", 0.4f).Only(texts, running).PopsIn(balloon), new Clip("OpenTaken", 0.4f).Only(texts, taken).PopsIn(balloon),
            new Clip("Close", 0.25f).Only(texts, running).PopsOut(balloon), new Clip("CloseTaken", 0.25f).Only(texts, taken).PopsOut(balloon));
        tooltip.openAnimation_InProgress = animator.Playing("Open");
        tooltip.closeAnimation_InProgress = animator.Playing("Close");
        tooltip.openAnimation_Complete = animator.Playing("OpenTaken");
        tooltip.closeAnimation_Complete = animator.Playing("CloseTaken");
        return tooltip;
    }
}

/*
 * Builds a column with two banners, the spin quest above the clam quest. Add makes the column and
 * its list, and AddSpinQuest and AddClam each call Make first for the parts that both kinds share:
 * panel, button, gauge, texts, sounds and tooltip. They then add their own faces to the content
 * that Make has set, and give the banner an animator whose clips switch between these faces.
 */
namespace Pelmora.Content;

using Keltro.Game;
using Keltro.Transition;
using Pelmora.Engine;

/// <summary>The column of quests at the left edge. Without a quest its banner leaves by itself.</summary>
static class GameBanners
{
    /// <summary>
    /// Size of one banner. The column, panels, gauges and tooltip are measured from it, while icons
    /// and texts have fixed places that must be checked when it changes.
    /// </summary>
    const float Width = 168;
    const float Height = 104;

    public static void Add(GameUI ui, Component place)
    {
        // The centre is at 84 + 4 = 88, so the column keeps 4 from the left.
        GameBannerUI column = place.Child<GameBannerUI>("banners").At(Width / 2 + 4, -200, Width, 400);
        column.root = column.Box("column", Width, 400);
        VerticalLayout list = column.layoutGroup = column.root.Box("list", Width, 400).Add<VerticalLayout>();
        (list.spacing, list.childAlign) = (8, TextAlign.UpperCenter);
        // The same banner is reachable in two ways, through the GameUI and as the first of the
        // column's banners.
        ui.spinQuestBanner = AddSpinQuest(list);
        column.banners = [ui.spinQuestBanner, AddClam(list)];
    }

    static QuestClamBanner AddClam(Component list)
    {
        QuestClamBanner banner = Make<QuestClamBanner>(list, "quest clam", Tone.Purple);
        RectTransform content = banner.content!;
        banner.spinStatus = content.Picture(Art.Icon("oyster", 62), 62, 62).At(0, 17).SceneObject;
        banner.fullStatus = AddFull(content, Art.Pearl(72));
        Image call = banner.fullStatus.Transform.Picture(Art.Plate(), Width - 20, 36).At(0, -48).Named("call");
        call.Label("COLLECT!", 22).At(0, 1);
        // A grey panel as large as the ground. It is added after the other faces in order to cover
        // them, so it has to stay behind them in this order.
        RectTransform locked = content.Box("locked", Width, Height);
        locked.Picture(Art.Panel(Tone.Grey), Width - 4, Height);
        locked.Picture(Art.Icon("oyster", 62), 62, 62).At(-38, 4).Tinted(Color.Hex("8fa3c4"));
        locked.Picture(Art.Sign("lock"), 34, 34).At(-20, -16);
        banner.unlockLevelText = locked.Steps(8, 30).At(36, 0);
        // Idle and Full take the cover away, and Locked puts it on for as long as "Lock" holds. A
        // further lasting state would need to hide it as well.
        banner.animator = content.Animate(
            new Clip("Idle", 0.1f).Hide(locked), Full(content, banner.fullStatus).Hide(locked), new Clip("Open", 0.3f).Pulse(content), new Clip("Close", 0.3f).Pulse(content),
            new Clip("Locked", 0.1f).Show(locked).While("Lock"));
        Image alarm = content.Glow(Color.Hex("ffe27a"), 220);
        // Flares twice, at 0.3 and 0.9 seconds, and fades to 0 by the end, which is the alpha that
        // Idle holds, so the return isn't seen.
        banner.completeAlarm = alarm.Animate(new Clip("Idle", 0.1f).Fade(alarm, 0, 0), new Clip("On", 2).Along(alarm, AnimatedProperty.Alpha, (0, 0), (0.3f, 1), (0.6f, 0.2f), (0.9f, 1), (2, 0)).Then("Idle"));
        return banner;
    }

    static SpinQuestBanner AddSpinQuest(Component list)
    {
        SpinQuestBanner banner = Make<SpinQuestBanner>(list, "spin quest", Tone.Blue);
        RectTransform content = banner.content!;
        RectTransform face = content.Box("reward", Width, 50).At(0, 8);
        Image coin = face.Picture(Art.Coin(), 44, 44).At(-46, 0);
        banner.missionRewardText = face.Number("999.9K", 27).At(22, -7, 96, 32);
        face.Label("PRIZE", 14).At(22, 14, 96, 16);
        banner.spinStatus = face.SceneObject;
        banner.fullStatus = AddFull(content, Art.Chest(true, size: 80));
        // The coin itself marks where the reward starts from, so moving the coin moves that point
        // too.
        banner.rewardStartPos = coin.RectTransform;
        // Centred 43 above the middle, so the plates, 28 high, stick out 5 over the banner's top
        // edge. That fits into the list's spacing of 8.
        RectTransform steps = content.Box("steps", Width, 20).At(0, Height / 2 - 9);
        // All five plates lie on the same spot, so they are readable only if one is shown at a
        // time.
        banner.stepObjects = [.. Enumerable.Range(0, 5).Select(step => AddStep(steps, step))];
        banner.animator = content.Animate(
            new Clip("Idle", 0.1f), Full(content, banner.fullStatus), new Clip("Open", 0.5f).Pulse(content, 1.2f), new Clip("Close", 0.3f).Pulse(content));
        return banner;
    }

    /// <summary>
    /// Has to run before anything is added to a banner, since it sets the content that the callers
    /// then use without a null check.
    /// </summary>
    static T Make<T>(Component list, string name, Tone tone) where T : QuestBanner, new()
    {
        T banner = list.Child<T>(name).Sized(Width, Height);
        RectTransform content = banner.content = banner.Box("content", Width, Height);
        Image ground = content.Picture(Art.Panel(tone), Width - 4, Height).Named("ground");
        // The button sits on the panel, which catches the touches, so the whole face of the banner
        // can be pressed.
        ground.HitTarget = true;
        Button touch = ground.Add<Button>().Click(banner.OnClickHandler);
        (touch.transition, touch.targetGraphic) = (ControlTransition.Color, ground);
        banner.gauge = content.Gauge(Width - 24, Tone.Gold, 32).At(0, -30);
        // This text and the progress below it have the same place on the gauge and would cover
        // each other if both were shown.
        banner.missionText = content.Label("FREE SPINS", 20).At(0, -29, Width - 40, 26);
        banner.missionProgressText = content.Label("999.9M/999.9M", 20).At(0, -29, Width - 40, 26);
        banner.shaker = banner.Add<TransformShaker>();
        (banner.normalSFX, banner.lockSFX) = (banner.Sound(Sounds.Click), banner.Sound(Sounds.Error));
        (banner.fullSound, banner.revealSound) = (banner.Sound(Sounds.Collect), banner.Sound(Sounds.Pop));
        AddTooltip(banner, content);
        return banner;
    }

    static void AddTooltip(QuestBanner banner, Component content)
    {
        // The centre is at 84 + 140 = 224 and the width 250, so the balloon begins at 99, 15 to
        // the right of the banner's edge.
        RectTransform tip = content.Box("tooltip", 250, 96).At(Width / 2 + 140, 0);
        tip.Picture(Art.Balloon(Tone.Deep), 250, 96);
        banner.tooltipText = tip.Words("Spin <color=#ffff00>100</color> times\nduring Free Spin\n& get rewards.", 226, 80, 20);
        // Pops up in a quarter of a second, stays opaque until 2.75 and is gone at 3. Idle then
        // holds it at alpha 0, without which it could stay or flicker.
        Clip shown = new Clip("Open", 3).Scale(tip, 0.3f, 1, Ease.OutBack, 0, 0.25f).Along(tip, AnimatedProperty.Alpha, (0, 0), (0.1f, 1), (2.75f, 1), (3, 0));
        Clip unlocked = new Clip("Unlock", 3).Scale(tip, 0.3f, 1, Ease.OutBack, 0, 0.25f).Along(tip, AnimatedProperty.Alpha, (0, 0), (0.1f, 1), (2.75f, 1), (3, 0));
        banner.tooltipAnimator = tip.Animate(new Clip("Idle", 0.1f).Fade(tip, 0, 0), shown.Then("Idle"), unlocked.Then("Idle"));
    }

    /// <summary>
    /// The caller must keep the returned object as fullStatus and pass it to Full, whose clip shows
    /// it.
    /// </summary>
    static SceneObject AddFull(Component content, Sprite prize)
    {
        RectTransform face = content.Box("full", Width, 70).At(0, 18);
        face.Rays(Color.Hex("ffe9a0"), 120);
        face.Picture(prize, 70, 70).Breathing(0.06f, 0.9f);
        return face.SceneObject;
    }

    static Clip Full(RectTransform content, SceneObject face) => new Clip("Full", 0.5f).Pulse(content, 1.15f).Show(face.Transform);

    /// <summary>
    /// Counts from 0, but name and label from 1: step 0 reads "STEP 1".
    /// </summary>
    static SceneObject AddStep(Component steps, int step)
    {
        Image plate = steps.Picture(Art.Plate(Tone.Teal), 84, 28).Named($"step {step + 1}");
        plate.Label($"STEP {step + 1}", 17).At(0, 1, 72, 20);
        return plate.SceneObject;
    }
}

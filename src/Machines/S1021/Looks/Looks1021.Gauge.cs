/*
 * Builds the gauge, the announcement and the effects, and hands them to the fields of
 * GoldenCollect1021 and SlotMachine1021 that play them. AddGauge leaves the circles and the panels
 * to two helpers, which make clips for resting and for changing and link them by the numbers that
 * the gauge sets on its animators. Clip names are built from the same constants as the gauge's
 * triggers, so a name changed on one side alone breaks the link. Several clips take their length
 * from the machine or the gauge, to keep in step with the waits there.
 */
namespace Pelmora.Content.S1021;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1021;
using static SlotGame.Machine.S1021.GoldenCollect1021;

/// <summary>The gauge of golden buffalos, and what is seen when it fills.</summary>
partial class Looks1021
{
    /// <summary>
    /// The order counts: an animal's index gives its panel, the number on it and its announcement.
    /// The loops over MAX_COUNT need an entry for each panel.
    /// </summary>
    static readonly (string Icon, string Plural)[] animals = [("eagle", "EAGLES"), ("bear", "BEARS"), ("wolf", "WOLVES"), ("deer:bust", "DEER")];

    static void AddGauge(Cabinet<SlotMachine1021> cabinet)
    {
        GoldenCollect1021 gauge = cabinet.Machine.goldenCollect = cabinet.Canvas.Box("gauge").At(368, -36).Add<GoldenCollect1021>().Hidden();
        RectTransform totem = gauge.Box("totem"), head = totem.SignBox(cabinet.Theme, 196, 100).At(0, -172);
        RectTransform task = head.Box("task");
        // Covers only the title and the circles, so the gauge can fade these out and leave the
        // panels in view.
        gauge.holeCanvasGroup = task.Add<CanvasGroup>();
        task.Title("COLLECT 4", 21).At(0, 25, 160, 28);
        AddCircles(gauge, task.Box("circles").At(0, -13));
        AddPanels(gauge, totem.Box("panels"), cabinet.Theme);
        totem.SignBox(cabinet.Theme, 196, 40).At(0, 174).Label("BECOME BUFFALOS AT", 17).At(0, 1, 172, 24);
        // The totem slides in from 460 to the side and leaves the same way.
        Vector2 away = new(460, 0);
        gauge.Animate(
            new Clip("In", cabinet.Machine.freeUIIntroTime).Move(totem, away, Vector2.Zero, Ease.OutBack),
            new Clip(SlotMachine1021.SIDE_OUT_TRIGGER, cabinet.Machine.freeUIOutroTime).Move(totem, Vector2.Zero, away, Ease.InBack));
        gauge.free_gauge_sound = gauge.Sound(Sounds.Unlock);
        gauge.free_gauge_buffalo_sound = gauge.Sound(Sounds.Boom);
    }

    static void AddCircles(GoldenCollect1021 gauge, RectTransform row)
    {
        // Centres the row on its parent: four holes lie at -61.5, -20.5, 20.5 and 61.5.
        gauge.circleHole = [.. Enumerable.Range(0, MAX_COUNT).Select(i => row.Box("hole").At((i - 1.5f) * 41, 0))];
        // Each hole keeps a tinted coin in view; the bright one on top starts hidden and is what
        // the clips show.
        Component[] coins = [.. gauge.circleHole.Select(hole =>
        {
            hole.Picture(Art.Coin(40)).Tinted(Color.Hex("a07858"));
            Image coin = hole.Picture(Art.Coin(40)).Named("filled");
            coin.Picture(Art.Icon(Bull, 28));
            return coin.Hidden();
        })];
        List<Clip> clips = [];
        // On0 to On3 rest with that many coins filled, and fill0 to fill3 pop in one more. fill1,
        // for example, shows two coins and goes on to On2. fill3 has nothing to go on to, as there
        // is no On4.
        for (int full = 0; full < MAX_COUNT; full++)
        {
            clips.Add(new Clip($"{CIRCLE_TRIGGER}{full}").ShowOnly(coins, coins[..full]));
            Clip filling = new Clip($"fill{full}", 0.3f).ShowOnly(coins, coins[..(full + 1)]).Scale(coins[full], 2.2f, 1, Ease.OutBack);
            clips.Add(full + 1 < MAX_COUNT ? filling.Then($"{CIRCLE_TRIGGER}{full + 1}") : filling);
        }
        // The full row holds until the gauge sets the number back to 0, and only then returns to
        // On0.
        gauge.circleAnimator = row.AnimateFromRest([.. clips]).Leads($"fill{MAX_COUNT - 1}", $"{CIRCLE_TRIGGER}0", CIRCLE_TRIGGER, 0);
        // From On2, the number 3 starts fill2: the gauge sends the new count, and the clip is
        // named after the old one.
        for (int full = 0; full < MAX_COUNT; full++)
            gauge.circleAnimator.Leads($"{CIRCLE_TRIGGER}{full}", $"fill{full}", CIRCLE_TRIGGER, full + 1);
    }

    static void AddPanels(GoldenCollect1021 gauge, RectTransform column, Theme theme)
    {
        // The panels go downwards from the first animal, at 118, 50, -18 and -86.
        RectTransform[] panels = [.. animals.Select((_, i) => column.SignBox(theme, 196, 70).At(0, 118 - 68 * i))];
        Component[] lit = [.. panels.Select((panel, i) =>
        {
            panel.Picture(Art.Icon(animals[i].Icon, 52)).At(-52, 0).Tinted(Color.Hex("d0c0b0"));
            panel.Label($"{(i + 1) * Sheet1021.PerPanel}", 34).At(14, 0, 54, 42);
            panel.Picture(Art.Icon(GoldenBull, 40)).At(58, 0);
            // Lies over the closed panel and hides it when shown, so opening a panel needs no
            // change to what is below.
            RectTransform open = panel.Box("open").Hidden();
            open.Picture(Art.Plate(Tone.Gold), 188, 66);
            Turning(open, i, 54, 54);
            return open;
        })];
        // It takes the place of the circles, which fade away with the last panel.
        Text whole = column.Title("HERD\nCOMPLETE!", 28).At(0, -172, 170, 76).Hidden();
        // One more clip than there are panels, as Open0 shows none lit and Open4 all.
        // RestoreCollect jumps straight to one of them.
        List<Clip> clips = [.. Enumerable.Range(0, MAX_COUNT + 1).Select(open => new Clip($"{PANNEL_TRIGGER_OPEN}{open}").ShowOnly(lit, lit[..open]))];
        // Only the last clip shows the text, which stands where the circles were.
        clips[MAX_COUNT].Show(whole).Scale(whole, 0, 1, Ease.OutBack, end: 0.4f);
        // Lasts as long as Collecting_Open waits. The panels opened before stay lit while the new
        // one unfolds in height within 0.45 s.
        for (int i = 0; i < MAX_COUNT; i++)
            clips.Add(new Clip($"opening{i}", gauge.pannelOnTime).ShowOnly(lit, lit[..(i + 1)]).Along(lit[i], AnimatedProperty.ScaleY, (0, 0), (0.45f, 1)).Pulse(panels[i], 1.2f));
        gauge.pannelAnimator = column.AnimateFromRest([.. clips]);
        // Opening takes two signals. With i = 0, Open set to 1 leads from Open0 to opening0, and
        // only Change set to 1 leads on to Open1. The new panel is thus held until IsCollected is
        // set.
        for (int i = 0; i < MAX_COUNT; i++)
            gauge.pannelAnimator
                .Leads($"{PANNEL_TRIGGER_OPEN}{i}", $"opening{i}", PANNEL_TRIGGER_OPEN, i + 1)
                .Leads($"opening{i}", $"{PANNEL_TRIGGER_OPEN}{i + 1}", PANNEL_TRIGGER_CHANGE, i + 1);
    }

    /// <summary>The animal, and the buffalo that it counts as.</summary>
    static (Image Animal, Image Buffalo) Turning(Component parent, int animal, float size, float apart)
    {
        // Both pictures lie equally far from the sign between them; the panels and the
        // announcement share this layout at different sizes.
        Image before = parent.Picture(Art.Icon(animals[animal].Icon, size)).At(-apart, 0);
        parent.Label("=", size * 0.7f).Sized(size, size);
        return (before, parent.Picture(Art.Icon(Bull, size)).At(apart, 0));
    }

    static void AddAnnouncement(Cabinet<SlotMachine1021> cabinet)
    {
        SlotMachine1021 machine = cabinet.Machine;
        RectTransform popup = cabinet.Canvas.Box("announcement").At(machine.freeReelPosX / Placing.Unit, -44).Hidden(), sign = popup.SignBox(cabinet.Theme, 580, 260);
        sign.Glow(cabinet.Theme.Accent, 260).At(140, 30);
        Component[] pages = [.. animals.Select((animal, i) =>
        {
            RectTransform page = sign.Box("page").At(0, 30);
            (Image before, Image buffalo) = Turning(page, i, 150, 140);
            before.Swaying(6, 0.9f);
            buffalo.Breathing(0.12f, 0.9f);
            page.Title($"{animal.Plural} BECOME BUFFALOS", 36).At(0, -112, 520, 48);
            return page;
        })];
        float end = machine.featureShowingTime;
        // The trigger's number is the animal's index plus one, so the eagle has 1. The sign
        // overshoots to 1.08, rests at 1 from 0.35 s and shrinks in the last 0.25 s, so
        // featureShowingTime has to be above 0.6 s to keep the keys in order.
        machine.collectFeaturePopup = popup.Animate([new Clip("Closed").Scale(sign, 0, 0), .. pages.Select((page, i) => new Clip($"{SlotMachine1021.FEATURE_TRIGGER}{i + 1}", end)
            .ShowOnly(pages, page).Along(sign, AnimatedProperty.Scale, (0, 0), (0.2f, 1.08f), (0.35f, 1), (end - 0.25f, 1), (end, 0)))]).SceneObject;
    }

    static void AddEffects(Cabinet<SlotMachine1021> cabinet)
    {
        SlotMachine1021 machine = cabinet.Machine;
        Transform trail = machine.Child<Transform>("trail").Hidden();
        SpriteRenderer bull = trail.Sprite(Art.Icon(GoldenBull, 90), SortingOrders.Effect + 1);
        // In world space the sparks stay where they were given off, which draws a trail behind the
        // moving bull.
        trail.Sparkles(50, 50, 70).With(sparks => sparks.useWorldSpace = true).SortingOrder = SortingOrders.Effect;
        machine.lineTrail = trail.Animate(new Clip("Fly", 0.55f).Along(bull, AnimatedProperty.Scale, (0, 1), (0.15f, 1.3f), (0.45f, 0.5f), (0.55f, 0))).SceneObject;

        Transform spell = machine.Child<Transform>("enchantment").Hidden();
        SpriteRenderer rays = spell.Light(Art.Rays(), cabinet.Theme.Accent, 210, SortingOrders.Frame + 2), flash = spell.Light(Art.Glow(), Color.White, 210, SortingOrders.Frame + 3);
        // Rays and flash are strongest at enchantTime and gone buffaloTranceTime later, so the
        // effect follows the machine's own times if these are changed.
        float turn = machine.enchantTime, end = turn + machine.buffaloTranceTime;
        machine.enchantEffectReference = spell.Animate(new Clip("Enchant", end).Turn(rays, 0, 200, Ease.Linear)
            .Along(rays, AnimatedProperty.Scale, (0, 0), (turn, 1), (end, 0)).Along(flash, AnimatedProperty.Alpha, (0, 0), (turn, 1), (end, 0)));
        machine.enchantEffectPool = machine.Child<Transform>("enchantments").SceneObject;
    }
}

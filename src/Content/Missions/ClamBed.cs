/*
 * Builds the picking layer of the harvest: seven clams to strike, a pickaxe counter, and the prize
 * scene with its rewards, total and button. Add makes the stage and one Picker for each entry in
 * places, then AddPrize puts the prize scene on the same stage. Both fill the fields of the
 * ClamHarvestPanelPickingLayer, which decides when the animations run. Strike ties the picture of
 * the blow to its sounds. The layer and the prize start hidden.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The seven small clams, and the big one that the prize comes out of.</summary>
static class ClamBed
{
    const float ClamSize = 200;
    /// <summary>
    /// The second at which the pickaxe lands. The clips swap the shells at this moment and the
    /// sounds take their delays from it, so changing it moves them together.
    /// </summary>
    const float Strike = 0.35f;

    /// <summary>
    /// The rows hold three and four clams on a wide screen, and two, three and two on an upright
    /// one. The order is that of layer.clamPickers.
    /// </summary>
    static readonly (Vector2 Usual, Vector2 Upright)[] places =
    [
        (new(-240, 96), new(-190, 270)), (new(0, 112), new(190, 270)), (new(240, 96), new(0, -56)),
        (new(-372, -130), new(-350, -76)), (new(-124, -156), new(-190, -390)), (new(124, -156), new(190, -390)), (new(372, -130), new(350, -76)),
    ];

    public static ClamHarvestPanelPickingLayer Add(Component panel, RectTransform screen)
    {
        ClamHarvestPanelPickingLayer layer = panel.Child<ClamHarvestPanelPickingLayer>("picking").Hidden();
        RectTransform stage = layer.Box("stage");
        RectTransform title = stage.Box("title").At(-20, 266).MovedIfUpright(-80, MissionParts.UprightHeadY, 1.4f);
        title.Glass(520, 68);
        layer.titleVisibleToggle = title.Choice<ClamHarvestClamType>((box, type) => box.Title($"FIND THE {type} PRIZE".ToUpperInvariant(), 44));
        stage.Countdown(out layer.endRemainingTimeText, "00d 00h 00m", 20).At(370, 262).MovedIfUpright(240, 506, 1.5f);
        layer.pickaxBoard = stage.Child<ClamHarvestPanelPickaxBoard>("pickaxes").At(-420, 260).MovedIfUpright(-240, 506, 1.5f);
        // AddCounter runs for each clam type, so each has its own pickaxe, number and animator
        // with the same three clip names.
        layer.pickaxBoard.visibleToggle = layer.pickaxBoard.Choice<ClamHarvestClamType>(AddCounter);

        // A clam with the prize leaves its place, so it is the place that differs on upright screens.
        layer.clamPickers =
        [
            .. places.Select(place => Picker(stage.Box("place").At(place.Usual.X, place.Usual.Y).MovedIfUpright(place.Upright.X, place.Upright.Y, 1.5f))),
        ];
        // The layer is hidden by now, so the search has to include inactive objects. Asking the
        // first clam is enough to get the handles, as Picker gives each clam the same clips.
        Animator small = layer.clamPickers[0].GetComponentInChildren<Animator>(true)!;
        layer.smallClamOpenAnimation = small.Playing("Open");
        layer.smallClamPrizeAnimation = small.Playing("Prize");
        // Close to where the big clam will appear. Upright, that is 30 + 92 * 1.08, or about 129,
        // next to the 130 given here; if the find box or the big clam moves, this has to follow.
        layer.movingTarget = stage.Box("middle").At(0, 100).MovedIfUpright(0, 130);
        layer.needPickaxSound = layer.Sound(Sounds.Error);
        // Starts at 0.30, a little ahead of the blow, while the bubbles of an empty clam follow at
        // 0.45.
        layer.swingPickaxSound = layer.Sound(Sounds.Slam).With(sound => sound.delay = Strike - 0.05f);
        layer.openClamEmptySound = layer.Sound(Sounds.Bubbles).With(sound => sound.delay = Strike + 0.1f);
        layer.moveClamSound = layer.Sound(Sounds.Whoosh);
        layer.openClamPrizeSound = layer.Sound(Sounds.Jackpot);
        layer.addCoinSound = layer.Sound(Sounds.Coin);
        AddPrize(layer, stage, screen);
        return layer;
    }

    static void AddCounter(RectTransform face, ClamHarvestClamType type)
    {
        face.Picture(Art.Pill(), 150, 58).At(10, 0);
        face.Icon(ClamArt.PickaxeOf(type), 84).At(-52, 4);
        face.Counter("00", 40, 80, 0.5f).At(30, 1);
        face.Animate(new Clip("Idle", 0.1f), new Clip("Use", 0.4f).Pulse(face, 1.25f), new Clip("Empty", 0.6f).Pulse(face, 1.3f).Shakes(face, 12));
    }

    static ClamHarvestPanelClamPicker Picker(Component stage)
    {
        ClamHarvestPanelClamPicker picker = stage.Child<ClamHarvestPanelClamPicker>("clam").Sized(ClamSize, ClamSize);
        picker.visibleToggle = picker.Choice<ClamHarvestClamType>((look, type) =>
        {
            Image light = look.Rays(MissionParts.Warm, 340);
            Image shut = look.Clam(type, ClamSize);
            // The dull tint sets an empty clam apart from the full one, which keeps its colours
            // and shows a pearl.
            Image empty = look.Clam(type, ClamSize, isOpen: true).Tinted(Color.Hex("9fb4c8"));
            Image full = look.Clam(type, ClamSize, isOpen: true, hasPearl: true);
            Image pickaxe = look.Icon(ClamArt.PickaxeOf(type), 128).At(70, 60);
            // The five pictures lie on one spot, so each clip has to say which of them are seen.
            Component[] parts = [light, shut, empty, full, pickaxe];
            look.Animate(
                new Clip("Closed", 0.1f).Only(parts, shut).Holds(look),
                new Clip("Idle", 0.5f).Only(parts, shut).Shakes(shut, 7).Pulse(shut, 1.08f),
                new Clip("Opened", 0.1f).Only(parts, empty),
                Struck("Open", 0.9f, empty).Hide(full).Hide(light),
                Struck("Prize", 1.3f, full).Hide(empty).Show(light, Strike),
                new Clip("Fade", 0.4f).Hide(pickaxe).Hide(light).Hide(full).Fade(look, 1, 0));

            // The shared blow: the pickaxe draws back to -55 degrees at 0.23, lands at 50 degrees
            // at 0.35 and is gone at 0.43. At the landing the shut clam gives way to the inside,
            // which grows from 0.7 to full size by 0.70. Open and Prize differ only in length, in
            // the inside shown and in the rays.
            Clip Struck(string name, float seconds, Image inside) => new Clip(name, seconds)
                .Along(pickaxe, AnimatedProperty.RotationZ, (0, 0), (Strike - 0.12f, -55), (Strike, 50)).Hide(pickaxe, Strike + 0.08f)
                .Hide(shut, Strike).Show(inside, Strike).Scale(inside, 0.7f, 1, Ease.OutBack, Strike, Strike + 0.35f);
        });
        // Belongs to the picker and not to a face, so the same area serves whichever clam type is
        // shown.
        picker.TouchArea("touch", ClamSize, ClamSize * 0.8f).Click(picker.Pick);
        return picker;
    }

    static void AddPrize(ClamHarvestPanelPickingLayer layer, RectTransform stage, RectTransform screen)
    {
        ClamHarvestPanelClamGotcha gotcha = layer.clamGotcha = stage.Box("find").MovedIfUpright(0, 30, 1.08f).Child<ClamHarvestPanelClamGotcha>("prize").Hidden();
        RectTransform big = gotcha.Box("big clam").At(0, 92);
        big.Rays(MissionParts.Warm, 560);
        gotcha.visibleToggle = big.Choice<ClamHarvestClamType>((box, type) => box.Clam(type, 290, isOpen: true, hasPearl: true));
        big.Sparkles(520, 260, 24);
        layer.bigClamOpenAnimation = big.Animate(new Clip("Open", 0.5f).Scale(big, 0.7f, 1, Ease.OutBack)).Playing("Open");

        RectTransform shelf = gotcha.Box("shelf").At(0, -104);
        shelf.Glass(960, 176);
        layer.horizontalLayoutGroup = shelf.Row();
        // The value falls from 50 to 2 as the count rises from 4 to 7, so a longer row is packed
        // closer. Seven items of 104 with 2 between them take 740 of the shelf's 960.
        layer.rewardItemSpaces = [new() { count = 4, value = 50 }, new() { count = 6, value = 18 }, new() { count = 7, value = 2 }];
        // Wait keeps the shelf unseen until Open plays; the result below and the reward items use
        // the same pair.
        layer.rewardOpenAnimation = shelf.Animate(new Clip("Wait", 0.1f).Fade(shelf, 0, 0), new Clip("Open", 0.4f).PopsIn(shelf)).Playing("Open");
        SimpleRewardItem item = gotcha.RewardItem(104, opens: false);
        // The clips act on the item's first child, so the row is free to place the item itself.
        // This relies on RewardItem putting its body first.
        Transform body = item.Transform.GetChild(0);
        item.animator = item.Animate(
            new Clip("Wait", 0.1f).Fade(body, 0, 0), new Clip("Open", 0.6f).PopsIn(body).Shakes(body, 10, 0.15f),
            new Clip("Scale", 0.4f).PopsIn(body), new Clip("Collect", 0.5f).PopsOut(body, 0.2f));
        // Made on the screen rather than on the stage, which the Close clip fades out.
        layer.itemCollector = screen.Collector(layer.horizontalLayoutGroup, item);

        RectTransform result = gotcha.Box("result").At(-190, -250);
        result.Picture(Art.Pill(), 520, 72).Picture(Art.Coin(), 76, 76).At(-232, 0);
        layer.totalWin = result.Counter("9,999,999,999", 46, 420).At(24, 1);
        // Beats only the number, apart from the Open clip that brings in the whole result bar.
        layer.totalWinAddAnimation = layer.totalWin.Animate(new Clip("Idle", 0.1f), new Clip("Add", 0.5f).Pulse(layer.totalWin, 1.2f)).Playing("Add");
        layer.resultOpenAnimation = result.Animate(new Clip("Wait", 0.1f).Fade(result, 0, 0), new Clip("Open", 0.4f).PopsIn(result)).Playing("Open");
        layer.resultOpenDelay = 0.5f;
        layer.itemOpenDelay = 0.3f;

        // The clips hide, show and scale this holder, leaving the button inside to itself.
        RectTransform holder = gotcha.Box("button").At(290, -250);
        layer.collectButtonGroup = holder.Group();
        layer.collectButton = holder.Button("COLLECT", Tone.Green, 300).Click(layer.Collect);
        // Three stages in order: Open brings in the stage without the button, Button brings that
        // in, and Close removes it at once but keeps the stage for a second before fading it by
        // 1.4. At 0.3 seconds Button calls OnAnimationEvent with "reward"; the animator sits on
        // the layer because that method is the layer's.
        Animator animator = layer.Animate(
            new Clip("Open", 0.3f).Fade(stage, 0, 1).Hide(holder),
            new Clip("Button", 0.4f).Show(holder).Scale(holder, 0.2f, 1, Ease.OutBack).Call(0.3f, nameof(layer.OnAnimationEvent), "reward"),
            new Clip("Close", 1.4f).Hide(holder).Fade(stage, 1, 0, start: 1));
        layer.buttonOpenAnimation = animator.Playing("Button");
        layer.closeAnimation = animator.Playing("Close");
    }
}

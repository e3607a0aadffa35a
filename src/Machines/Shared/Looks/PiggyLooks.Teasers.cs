/*
 * Sets up what builds suspense: the light over a reel during a long spin, the dimmed window, the
 * flash on collecting, the good signal's banner and the two piggies at the frame. Build calls
 * AddAnticipation before AddGoodSignal, and neither needs the other. Both hand their parts to
 * fields of the machine and leave the timing to it. The piggies come from AddFramePig, run once
 * per side, with motions from Hop and Wobble.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.Piggy;

/// <summary>What makes the player hope while the reels turn.</summary>
partial class PiggyLooks<T>
{
    /// <summary>The piggy that lives behind the frame, looking to the left.</summary>
    protected abstract string FramePig { get; }

    /// <summary>Where the right one comes to, where it sets out from there, and what it is drawn over. The left one mirrors it.</summary>
    protected abstract (Vector2 Place, Vector2 From, int Order) FramePigWay { get; }

    /// <summary>The two forms of the good signal: their words, and what rains meanwhile.</summary>
    protected abstract (string Words, string Icon)[] Promises { get; }

    void AddAnticipation()
    {
        const int HopefulPiggies = 4;
        ReelEffect effect = Machine.reelEffect = cabinet.Item.Child<ReelEffect>("anticipation");
        effect.reelGroup = Machine.reelGroup;
        // Two stages of the same light, one cell wide and as tall as the window: 1.5 seconds in
        // the theme's accent, then a red one of 3 seconds. Preset reads the effect, so the effect
        // has to be assigned first.
        effect.presets = [Preset(Theme, 1.5f), Preset(Theme with { Accent = Color.Hex("ff4a3a") }, 3)];

        DimPanel dim = Machine.dimLinkPanel = cabinet.Item.Child<DimPanel>("long spin dim");
        dim.targetList = [dim.Sprite(Art.White(), SortingOrders.Dim).Sized(Window.X, Window.Y).Tinted(Theme.Dark.WithAlpha(0.25f))];

        // Hidden, so neither the flash nor its spray is seen until the machine's code brings it
        // out. Unlike the trails of the link, the spray is set to play on awake and needs no call
        // to start.
        Transform flash = Machine.collectEffectReference = cabinet.Item.Child<Transform>("collect flash").Hidden();
        SpriteRenderer light = Light(flash, Theme.Accent, 1, SortingOrders.Effect);
        flash.Animate(new Clip("Flash", 0.7f).Scale(light, 1, 3.4f).Fade(light, 1, 0));
        flash.Spray(14, 620).playOnAwake = true;
        Machine.collectEffectPoolContainer = cabinet.Item.Child<Transform>("collect flashes").SceneObject;

        // Without symbols to count, since the machine's code says when it shows.
        ReelEffectPreset Preset(Theme theme, float seconds) => new()
        {
            template = effect.AnticipationLight(theme, Window with { X = Cell.X }, Window.X),
            levelDuration = [seconds],
            hideDelay = AnticipationParts.FarewellTime,
            startCount = HopefulPiggies,
            overPaylineOnly = false,
            enabledColumns = [.. Enumerable.Repeat(false, cabinet.Sheet.MainSet.Columns)],
            enabledRows = [.. Enumerable.Repeat(true, cabinet.Sheet.MainSet.Rows)],
        };
    }

    void AddGoodSignal()
    {
        Machine.leftFramePiggy = AddFramePig(-1);
        Machine.rightFramePiggy = AddFramePig(1);
        // The whole cabinet item is what shakes, not just the reels.
        Machine.shakeTransform = cabinet.Item.Transform;
        Machine.goodSignalReelSpeedCurveF = Curves.Ease(Ease.InQuad);

        GoodSignalBanner signal = Machine.goodSignal = AddOwn<GoodSignalBanner>(Canvas.Box("good signal"));
        // The banner inside is hidden, not the box that holds the component.
        RectTransform banner = signal.Box("banner").At(cabinet.Layout.Center.X, cabinet.Layout.Center.Y).Hidden();
        // Rest comes first and shows nothing. The looks answer to the numbers from 1 up, so
        // Promises[0] plays at 1 and Promises[1] at 2, while 0 matches none of them. Reordering
        // Promises therefore changes what a number means.
        signal.goodSignalAnim = banner.Animate([new Clip("Rest"), .. Promises.Select((promise, i) =>
        {
            // Each promise has its own hidden box with rays, rain and words, which its clip shows
            // and fades in as one.
            RectTransform look = banner.Box($"look {i}").Hidden();
            look.Rays(Theme.Accent.WithAlpha(0.7f), 760);
            look.Rain(Window.X, Window.Y, 22, Art.TurningCoin(1), Art.Icon(promise.Icon, 64));
            look.Word(promise.Words, Theme.Bright, 96, Window.X - 60);
            return new Clip($"Look {i}").Show(look).Fade(look, 0, 1).When(GoodSignalBanner.ANIM_TYPE, i + 1);
        })]);
    }

    /// <summary>
    /// The side is -1 for left and 1 for right. It is multiplied into the place but not into the
    /// way in, because that is mirrored along with the figure by scaleX below.
    /// </summary>
    PlayFramePiggy AddFramePig(int side)
    {
        (Vector2 place, Vector2 from, int order) = FramePigWay;
        PlayFramePiggy piggy = AddOwn<PlayFramePiggy>(Machine.Child<Transform>("frame piggy").At(side * place.X, place.Y));
        Transform parts = SceneObject.Blueprint("frame pig").Transform;
        SpriteRenderer pig = parts.Sprite(Art.Icon(FramePig, 170), 0, "pig");
        // Away comes first and has scale 0, so the piggy is out of sight until it appears.
        // Appearing runs from the starting point to the figure's own middle, and disappearing runs
        // the same way back. Loop 4 turns the pig around by taking ScaleX to -1 and holding it
        // there before turning back.
        piggy.piggy = (SkeletonAnimation)new Figure("frame pig", parts).Moves(
            new Clip("Away").Scale(pig, 0, 0),
            new Clip(PlayFramePiggy.ANIM_APPEAR, 0.4f).Move(pig, from, default, Ease.OutBack).Scale(pig, 0.2f, 1, Ease.OutBack),
            new Clip(PlayFramePiggy.ANIM_DISAPPEAR, 0.3f).Move(pig, default, from, Ease.InBack).Scale(pig, 1, 0, Ease.InBack),
            Hop(PlayFramePiggy.ANIM_WIN, 0.7f, pig, 50, 1.15f).Turn(pig, 0, 360, Ease.InOutQuad, 0, 0.5f),
            Wobble(Loop(1), 0.9f, pig, 14),
            Hop(Loop(2), 0.7f, pig, 26, 1.05f),
            Wobble(Loop(3), 0.5f, pig, 6, 1.18f),
            new Clip(Loop(4), 1).Along(pig, AnimatedProperty.ScaleX, (0, 1), (0.2f, -1), (0.8f, -1), (1, 1)),
            new Clip(Loop(5), 1).Along(pig, AnimatedProperty.RotationZ, (0, 0), (0.3f, 24), (0.7f, 24), (1, 0))).PutInto(piggy, order);
        // The picture looks to the left, which suits the right side as it is; -1 flips the left
        // one so that it faces the other way.
        piggy.piggy.scaleX = side;
        piggy.ptcGoodSignal = piggy.Spray(24, 800, Art.Star(), Art.TurningCoin(1));
        return piggy;

        // The loops are told apart by a number after PiggyUI's counterpart for frame piggies, the
        // prefix in PlayFramePiggy, so a name made here has to keep that form.
        static string Loop(int number) => $"{PlayFramePiggy.ANIM_PREFIX}{number}";
    }
}

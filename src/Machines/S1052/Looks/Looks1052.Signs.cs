/*
 * Builds the signs that share one place at SignY: the super bonus gauge, the free spin sign, the
 * link's counter and its sum, of which the last three start hidden. The methods make the pictures,
 * hand them to the component that drives them, and give that component its clips, whose names have
 * to match the triggers it sets. AddWheel builds the two-ring prize wheel with a dark shade behind
 * it. Pattern draws the wild layouts in small for the gauge, its tooltip and the wheel.
 */
namespace Pelmora.Content.S1052;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1052;
using SlotGame.UI;
using FeatureKind = SlotGame.Machine.S1052.SlotMachine1052.FeatureKind;

/// <summary>The gauge, the wheel that it leads to, and the signs that take its place.</summary>
partial class Looks1052
{
    const float SignHeight = 58;

    /// <summary>
    /// The two hints lie in the same place, the second one hidden, and go out to the caller so that
    /// it can swap them.
    /// </summary>
    static SceneObject AddGauge(Cabinet<SlotMachine1052> cabinet, out SceneObject hint, out SceneObject superHint)
    {
        SlotMachine1052 machine = cabinet.Machine;
        SuperBonusHUD1052 hud = machine.superBonusHUD = machine.Child<SuperBonusHUD1052>("super bonus");
        // These lengths have to be set before the clips are made, as the clips below read them.
        hud.reelAnimTime = 0.8f;
        hud.superAnimTime = 2.7f;
        machine.superFreeStartWildDelayTime = 0.1f;
        RectTransform root = cabinet.Canvas.Box("gauge").At(0, SignY);
        Image board = root.Board(cabinet.Theme, window.X, SignHeight), flare = root.Glow(sunlight.WithAlpha(0), 300).Sized(900, 170);
        board.PictureButton(Art.Well()).Sized(540, 38).Aside().Click(hud.OnClickedBtn);
        hud.gaugeBar = board.GaugeBar(540, 34).AsSlider();
        hint = board.Label("WILDS FILL THE SUPER BONUS", 21).At(0, 1, 440, 26).SceneObject;
        superHint = board.Label("WILDS STAY, MEDALS GROW WITH EVERY SPIN", 21).At(0, 1, 500, 26).Hidden().SceneObject;
        Image eagle = board.Picture(Disc(Tone.Teal, 68)).At(-314, 0).Picture(Art.Icon(Eagle, 58)).At(0, 2);
        hud.bonusIcon = eagle.Transform;
        RectTransform prize = board.Box("prize").At(314, 0), icon = prize.Box("icon");
        Image wheel = icon.Picture(Wheel(), 66, 66);
        hud.wheelIconObject = wheel.SceneObject;
        hud.superIconAnim = icon.Animate(new Clip("Wait", 1.4f).Pulse(wheel, 1.12f).Loops());
        hud.superWedges = AddPatterns(prize, 70);
        hud.anim = root.AnimateFromRest(
            new Clip("Rest"),
            new Clip("get", 0.4f).Pulse(eagle, 1.3f).Fade(flare, 0.4f, 0).Then("Rest"),
            Flash("wheel", hud.wheelAnimTime, "THE GAUGE IS FULL!", 0.9f),
            new Clip("reel", hud.reelAnimTime).Pulse(prize, 1.7f).Then("Rest"),
            Flash("super", hud.superAnimTime, "SUPER BONUS!", 0.1f));

        GaugeLock cover = new(board, 560, 44, "SUPER BONUS AT A BET OF");
        cover.Button.Click(hud.OnClickedBtn);
        hud.lockBetText = cover.Bet;
        hud.lockViewAnim = cover.Root.AnimateFromRest(cover.Locking("Lock"), cover.Unlocking("UnLock"));

        // It lies over the machine's name, where it covers nothing that counts.
        RectTransform tooltip = root.Box("tooltip").At(0, 112);
        tooltip.Picture(Art.Balloon(Tone.Gold), 620, 54);
        tooltip.Label("A FULL GAUGE SPINS THE WHEEL FOR SUPER FREE SPINS", 20).At(0, 2, 480, 30);
        hud.tooltipWedges = AddPatterns(tooltip.Box("wilds").At(-274, 0), 48);
        // Hidden at first; entry i belongs to Sheet1052.SuperSpins[i], so an index picks the
        // number to show.
        hud.tooltipCounts = [.. Sheet1052.SuperSpins.Select(spins => tooltip.Title($"{spins}", 34).At(274, 2).Hidden().SceneObject)];
        hud.tooltip1 = tooltip.Hidden().SceneObject;

        machine.wildMovableEffectRoot = machine.Child<Transform>("wild trails");
        machine.commonPoolRoot = machine.Child<Transform>("pool").SceneObject;
        machine.wildMovableEffectRef = machine.Flight(Art.Icon("feather:gold", 64), sunlight, 64).Hidden();
        machine.wheelResultTrailEffect = machine.Flight(Art.Star(), violet, 110, 0.7f).Named("wheel trail").Hidden();
        return root.SceneObject;

        Clip Flash(string name, float seconds, string words, float start)
        {
            // The root stands at SignY, so taking that off again puts the banner at the centre of
            // the layout: with SignY 300 and a centre of -20, its own position is -320.
            Image banner = root.Board(cabinet.Theme, 620, 130).At(0, -SignY + cabinet.Layout.Center.Y).Hidden();
            banner.Title(words, 62).Sized(540, 80).Breathing(0.05f, 0.7f);
            banner.Sparkles(620, 130, 30);
            // For 2.7 seconds and a start of 0.1, the banner grows to 1.1 at 0.3, settles at 1 by
            // 0.45, holds until 2.5 and is gone at 2.7. The clip has to be longer than start +
            // 0.55, or the keys are out of order. The flare gets eleven keys that alternate
            // between 0 and 0.9, which makes five flashes.
            return new Clip(name, seconds).Show(banner).Along(banner, AnimatedProperty.Scale, (0, 0), (start, 0), (start + 0.2f, 1.1f), (start + 0.35f, 1), (seconds - 0.2f, 1), (seconds, 0))
                .Along(flare, AnimatedProperty.Alpha, [.. Enumerable.Range(0, 11).Select(i => (seconds * i / 10, i % 2 * 0.9f))]).Pulse(prize, 1.4f).Then("Rest");
        }
    }

    /// <summary>
    /// The pictures lie on one another, all hidden, in the order of Sheet1052.Patterns, so showing
    /// entry i shows pattern i.
    /// </summary>
    static SceneObject[] AddPatterns(Component parent, float width) =>
        [.. Sheet1052.Patterns.Select((_, i) => parent.Picture(Pattern(i), width, width * 0.8f).Hidden().SceneObject)];

    /// <summary>The four rows in small, with the wild cells in gold.</summary>
    static Sprite Pattern(int index) => Art.Draw(new Picture($"summit-pattern-{index}", 160, 130, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        c.Box(new SKRect(0, 0, 160, 130), 12, Ink.Fill(Ink.Night));
        // Cells are 26 wide in steps of 30, so reel 0 starts at x 7 and reel 4 at 127. Row 0 is
        // the lowest, at y 97, and row 3 lies at 7, since y grows downwards in the picture.
        for (int reel = 0; reel < Sheet1052.Columns; reel++)
            for (int row = 0; row < Sheet1052.SuperRows; row++)
                c.Box(SKRect.Create(7 + reel * 30, 97 - row * 30, 26, 26), 5, Ink.Fill(Sheet1052.Patterns[index].Contains((reel, row)) ? gold.Light : Ink.Rgb("34508c")));
    }));

    static SceneObject AddFreeSign(Cabinet<SlotMachine1052> cabinet)
    {
        Image board = cabinet.Canvas.Board(cabinet.Theme, window.X, SignHeight).At(0, SignY).Hidden();
        board.Label("MEDALS STAY AND GROW: 6 START THE LINK", 27).At(0, 1, 620, 34);
        return board.SceneObject;
    }

    static LinkHUD1052 AddCounter(Cabinet<SlotMachine1052> cabinet)
    {
        LinkHUD1052 hud = cabinet.Canvas.Box("link counter").At(0, SignY).Hidden().Add<LinkHUD1052>();
        Image board = hud.Board(cabinet.Theme, 420, SignHeight + 6), flare = board.Glow(Color.Hex("ff5a3a").WithAlpha(0), 200).Sized(560, 130);
        board.Picture(Art.Icon("high-voltage", 48)).At(-160, 0);
        hud.count = board.Number("10", 48).At(-94, 1, 70, 54);
        board.Label("SPIN", 32).At(-12, 1, 74, 38);
        hud.plurar = board.Label("S", 32).At(31, 1, 20, 38).SceneObject;
        board.Label("LEFT", 32).At(92, 1, 80, 38);
        // Open calls OnOpen at 0.3 seconds, which plays a sound if the count is full. Last loops
        // until another trigger comes, such as Retrigger or Close.
        hud.anim = hud.AnimateFromRest(
            new Clip("Open", 0.4f).Scale(board, 0.4f, 1, Ease.OutBack).Call(0.3f, hud.OnOpen),
            new Clip("Last", 0.6f).Along(flare, AnimatedProperty.Alpha, (0, 0.2f), (0.3f, 0.8f), (0.6f, 0.2f)).Loops(),
            new Clip("Retrigger", 0.5f).Pulse(hud.count, 1.6f).Pulse(board, 1.06f),
            new Clip("Close", 0.2f).Scale(board, 1, 0));
        return hud;
    }

    static void AddSum(Cabinet<SlotMachine1052> cabinet)
    {
        LinkBottomUI1052 sum = cabinet.Machine.linkBottomUI = cabinet.Canvas.Box("link sum").At(0, SignY).Hidden().Add<LinkBottomUI1052>();
        Image board = sum.Board(cabinet.Theme, 600, SignHeight + 6);
        board.Label("LINK WIN", 28).At(-195, 1, 140, 34);
        sum.coinText = board.Number("100,000,000", 46).At(76, 1, 380, 52);
        sum.anim = sum.Animate(new Clip("Open", 0.4f).Scale(board, 0.4f, 1, Ease.OutBack), new Clip("Collect", 0.25f).Pulse(board, 1.06f));
    }

    static void AddWheel(Cabinet<SlotMachine1052> cabinet)
    {
        const float Size = 510;
        // Base of the layers: the shade lies at Order - 2, the rays at Order - 1, the wheel at
        // Order, and the canvas with the button at Order + 1.
        const int Order = SortingOrders.Display + 6;
        Tone[] tones = [Tone.Blue, Tone.Purple, Tone.Teal, Tone.Red];
        WheelBonus1052 bonus = cabinet.Machine.wheelBonus = cabinet.Machine.Child<WheelBonus1052>("wheel bonus").Hidden();
        SpriteRenderer shade = bonus.Sprite(Art.White(), Order - 2, "shade").Sized(1800, 1200).Tinted(Color.Hex("0a0a30").WithAlpha(0.85f));
        Transform stand = bonus.Child<Transform>("stand").At(0, -2);
        stand.Light(Art.Rays(), violet, 1200, Order - 1).Turning(16);
        // The wedges follow the sheet's order, so a wedge's index is also that of its pattern or
        // spin count. The outer tones repeat after four.
        PrizeWheel wheel = new(stand, Size, [.. Sheet1052.Patterns.Select((_, i) => new Wedge("", tones[i % tones.Length]))], Eagle,
            [.. Sheet1052.SuperSpins.Select((_, i) => new Wedge("", i % 2 == 0 ? Tone.Coral : Tone.Green))], Order);
        foreach ((int i, SpriteRenderer wedge) in wheel.Outer.Wedges.Index())
            wedge.Sprite(Pattern(i), wedge.SortingOrder + 1).At(0, Size * 0.365f).Scaled(0.53f);
        // Inner is not null here, because a list of inner wedges was passed above. The numbers
        // stand at 0.18 of the size, about 92 from the centre, inside the patterns at about 186.
        foreach ((int i, SpriteRenderer wedge) in wheel.Inner!.Wedges.Index())
            wedge.Letters($"{Sheet1052.SuperSpins[i]}", 46, wedge.SortingOrder + 1, Fonts.White).At(0, Size * 0.18f, 60, 52);
        bonus.wheelOuter = new() { wheel = wheel.Outer.Wheel, duration = 2.6f };
        bonus.wheelInner = new() { wheel = wheel.Inner.Wheel, duration = 1.2f };
        bonus.ringStopSound = bonus.Sound(Sounds.WildLand);

        Canvas canvas = cabinet.AddCanvas(bonus, Order + 1);
        RectTransform sides = canvas.Box("sides");
        Image legend = sides.Board(cabinet.Theme, 190, 210).At(-374, -20);
        legend.Title("OUTER RING", 24).At(0, 62, 150, 30);
        legend.Label("FIXED WILDS", 22).At(0, 32, 150, 28);
        legend.Title("INNER RING", 24).At(0, -26, 150, 30);
        legend.Label("FREE SPINS", 22).At(0, -56, 150, 28);
        // A box of its own, so that the spin and stop clips can hide the button and leave the
        // legend, while close hides both.
        RectTransform press = sides.Box("press").At(374, -20);
        bonus.spinButton = press.Button("SPIN", Tone.Green, 180);
        // Open calls OnReadyToSpin shortly before its end, and close calls OnResultTrailEffect
        // while the stand is still shrinking.
        bonus.anim = bonus.AnimateFromRest(
            new Clip("Open", 1).Scale(stand, 0.6f, 1, Ease.OutBack).Call(0.9f, bonus.OnReadyToSpin),
            new Clip("spin").Hide(press),
            new Clip("stop", 0.6f).Hide(press).Pulse(stand, 1.05f),
            new Clip("close", bonus.endDelayTime).Hide(sides).Scale(stand, 1, 0, Ease.InBack, end: 0.5f).Fade(shade, 0.85f, 0).Call(0.3f, bonus.OnResultTrailEffect));
        bonus.wedgeAnim = wheel.Root.AnimateFromRest(
            new Clip("Rest"), new Clip("lower", 0.4f).Pulse(wheel.Emblem, 1.4f), new Clip("upper", 0.4f).Show(wheel.Frame).Pulse(wheel.Emblem, 1.4f), wheel.Result("stop"));
    }
}

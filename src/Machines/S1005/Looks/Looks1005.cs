/*
 * Gives the fairground machine its look and fits its own parts: the points display, the icons that
 * fly to the pot, the small carousel of wheels and, from the other half of the class, the big
 * wheel. The setup in Bundle calls one Add method for each of these, and they store what they
 * build on the machine. The display and the carousel share the column at LeftX beside the reels.
 * Metals and wedge tones are picked by grade, so small and big wheels match.
 */
namespace Pelmora.Content.S1005;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1005;

/// <summary>Carousel Sevens: a fairground booth at dusk, with a pot of sevens and three little wheels that go round like a carousel.</summary>
public static partial class Looks1005
{
    const float LeftX = -372;
    /// <summary>
    /// One entry for each grade, as in wedgeTones. Another grade needs an entry in both, or the
    /// drawing code would reach past their ends. Static fields are set in the order they are
    /// written, so both stand above Bundle, whose setup reads them.
    /// </summary>
    static readonly Shades[] metals = [Shades.Of(Ink.Rgb("d07a34")), Shades.Of(Ink.Rgb("b4c4dc")), Shades.Of(Tone.Gold)];

    /// <summary>The wedges' colours in turn, by grade.</summary>
    static readonly Tone[][] wedgeTones = [[Tone.Coral, Tone.Teal], [Tone.Blue, Tone.Deep], [Tone.Gold, Tone.Purple]];

    /// <summary>
    /// The layout at the end moves the reels 112 to the right, which makes room for the column at
    /// LeftX.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1005>(Sheet1005.Sheet, new Theme("Carousel Sevens")
    {
        Scenery = Scenery.Fairground,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Awning,
        Frame = FrameStyle.Gold,
        Ground = ReelGround.Pastel,
        Typeface = Typeface.Script,
        Wild = Badge.Burst,
        Mood = Mood.Bright,
        Main = Color.Hex("c2284a"),
        Accent = Color.Hex("ffd86a"),
        Seed = 5,
        Hero = "carousel-horse",
        InFeature = new Theme("Carousel Sevens at night") { Scenery = Scenery.Fairground, OwnScenery = Midway1005.Paint },
        Stones = new() { ["Ferris Wheel"] = Tone.Purple },
        Icons = new() { ["Triple Seven"] = "seven:gold + seven@14,66,52,10 + seven@86,66,52,-10" },
    }, cabinet =>
    {
        SlotMachine1005 machine = cabinet.Machine;
        cabinet.AddAnticipation(SymbolKinds.Scatter, 3).enoughCount = 3;
        machine.anticipation = machine.GetComponentInChildren<ReelEffect>(true)!;
        AddHud(cabinet);
        AddIcons(cabinet);
        AddCarousel(machine);
        AddWheel(cabinet);

        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        // Above the reels it would cover the jackpot, and in the middle below them the win that has just been added.
        cabinet.Canvas.Transform.FindChild("free spin sign")!.At(cabinet.Layout.Center.X - window.X / 2 + 100, cabinet.Layout.Center.Y - window.Y / 2 - 6).Scaled(0.8f);
        Transform garland = cabinet.Item.Child<Transform>("garland");
        // Nine bulbs run up each side, 16 outside the reels. i / 8 - 0.5 goes from -0.5 to 0.5, so
        // the outermost bulbs end 10 short of the top and bottom edges.
        SpriteRenderer[] bulbs = garland.Bulbs(
            from side in new[] { -1, 1 } from i in Enumerable.Range(0, 9) select new Vector2(side * (window.X / 2 + 16), (i / 8f - 0.5f) * (window.Y - 20)),
            cabinet.Theme.Accent, SortingOrders.Frame + 3);
        // A round of lights takes 1.8 seconds normally and a quarter of that in the free clip.
        machine.bgAnimator = garland.Animate(new Clip("Normal", 1.8f).Chasing(bulbs), new Clip("Free", 0.45f).Chasing(bulbs));
    }, layout => layout with { Cell = new(124, 118), Center = new(112, -58) });

    static void AddHud(Cabinet<SlotMachine1005> cabinet)
    {
        SlotMachine1005 machine = cabinet.Machine;
        // The display lies above the wheel's stage, because its feature group is shown beside the
        // wheel.
        GameHud1005 hud = machine.gameHud = cabinet.AddCanvas(machine, FrontOrder + 5).Box("points").Add<GameHud1005>();
        hud.slotMachine = machine;

        RectTransform normal = hud.Box("normal").At(LeftX, 0);
        hud.normal = normal.GetComponent<CanvasGroup>()!;
        hud.normalSevenPotText = AddPot(normal.Box("pot").At(0, 150), out hud.normalSevenPotPos);
        Image next = normal.Board(cabinet.Theme, 214, 76).At(0, -214);
        cabinet.AddPedestal(LeftX, -244, 110);
        RectTransform upgrade = next.Box("upgrade");
        upgrade.Label("NEXT WHEEL AT", 17).At(0, 15);
        hud.normalUpgradePotText = upgrade.Number("20,000,000", 28).At(0, -10, 170, 32);
        // Both of these sit on one board, and SetUpgradePotText shows one of them by the sign of
        // the points: the number from 0 up, BEST WHEEL! below 0.
        hud.normalUpgradeRoot = upgrade.SceneObject;
        hud.normalUpgradeMaxRoot = next.Title("BEST WHEEL!", 30).At(0, 1, 170, 40).Breathing(0.06f, 1).Hidden().SceneObject;

        RectTransform feature = hud.Box("feature").At(SideX, 25).Scaled(SideScale).Hidden();
        hud.feature = feature.GetComponent<CanvasGroup>()!;
        // GameHud1005 fades a group in from the alpha it finds, so this one has to begin at 0.
        hud.feature.alpha = 0;
        hud.featureSevenPotText = AddPot(feature, out hud.featureSevenPotPos);

        // Builds the same pot for either group. The mouth is handed back as the point that
        // GetSevenPotPos reports for icons to fly to.
        Text AddPot(Component place, out Transform mouth)
        {
            place.Glow(cabinet.Theme.Accent.WithAlpha(0.5f), 260).At(0, 30).Twinkling();
            // The golden seven in the middle comes last so that it covers the outer two, and the
            // cauldron after it covers the feet of all three. Their floating differs (1.7, 2.3 and
            // 2), so they don't bob in step.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1, 0])
                place.Picture(Art.Icon(side == 0 ? "seven:gold" : "seven", 72)).At(side * 44, side == 0 ? 82 : 68).Turned(-side * 16).Floating(4, 2 + side * 0.3f);
            place.Picture(PotArt.Cauldron(cabinet.Theme.Main, "carousel-horse"), 192, 160);
            mouth = place.Box("mouth").At(0, 60);
            Image board = place.Board(cabinet.Theme, 214, 76).At(0, -96);
            board.Label("SEVEN POINTS", 17).At(0, 15);
            return board.Number("20,000,000", 30).At(0, -10, 170, 34);
        }
    }

    static void AddIcons(Cabinet<SlotMachine1005> cabinet)
    {
        const int Order = FrontOrder + 8;
        SlotMachine1005 machine = cabinet.Machine;
        machine.sevenSymbolID = $"{Sheet1005.Seven}";
        machine.tripleSevenSymbolID = $"{Sheet1005.TripleSeven}";
        // Three places, low left, raised middle and low right, like the three sevens in the Triple
        // Seven picture of the theme. Change both together.
        machine.tripleSymbolOffet0 = new(-0.36f, -0.15f, 0);
        machine.tripleSymbolOffet1 = new(0, 0.1f, 0);
        machine.tripleSymbolOffet2 = new(0.36f, -0.15f, 0);
        cabinet.AddLook(Sheet1005.Seven, SymbolVisualType.Etc2, Pose.Glow);
        cabinet.AddLook(Sheet1005.TripleSeven, SymbolVisualType.Etc2, Pose.Glow);
        machine.pointIconPool = machine.Child<Transform>("resting icons").SceneObject;
        machine.pointIconRoot = machine.Child<Transform>("flying icons").SceneObject;

        // The icon is hidden because it serves as the pattern the machine gets in
        // pointIconReference.
        CurveMovement icon = machine.Child<CurveMovement>("point icon").Hidden();
        machine.pointIconReference = icon.SceneObject;
        icon.animationCurve = Curve.EaseInOut();
        icon.Sparkles(50, 50, 24).SortingOrder = Order - 1;
        Transform parts = SceneObject.Blueprint("token").Transform;
        SpriteRenderer flash = parts.Light(Art.Glow(), cabinet.Theme.Accent.WithAlpha(0), 200, 0), token = parts.Sprite(Art.Pearl(56, Tone.Gold), 1, "token");
        token.Sprite(Art.Icon("seven", 38), 2);
        // The clips join without a jump: entry ends at full size, move keeps it and makes one
        // whole turn, and arrival starts there. The token is gone after 0.3 seconds of arrival,
        // while its flash fades on until 0.5.
        new Figure("token", parts).Moves(
            new Clip("entry", 0.4f).Scale(token, 0, 1, Ease.OutBack).Turn(token, 0, 0).Fade(flash, 1, 0),
            new Clip("move", 1.2f).Scale(token, 1, 1).Turn(token, 0, 360, Ease.InOutSine).Fade(flash, 0.3f, 0.3f),
            new Clip("arrival", 0.5f).Scale(token, 1, 0, Ease.InBack, end: 0.3f).Fade(flash, 1, 0)).PutInto(icon, Order);
    }

    static void AddCarousel(SlotMachine1005 machine)
    {
        WheelView1005 view = machine.wheelView = machine.Child<WheelView1005>("carousel").At(LeftX, -82);
        view.animationCurve = Curves.Ease(Ease.OutBack);

        // The names of the outer two stay readable above the middle one.
        view.centerPos = view.Child<Transform>("centre").At(0, -38);
        // The three wheels share one sorting order, so depth decides which is in front. One unit
        // off Z brings the middle place forward.
        view.centerPos.LocalPosition -= Vector3.UnitZ;
        view.rightPos = view.Child<Transform>("right").At(54, 43);
        view.leftPos = view.Child<Transform>("left").At(-54, 43);
        (view.bronze, view.silver, view.gold) = (Wheel(0), Wheel(1), Wheel(2));

        SpriteRenderer Wheel(int grade) => view.Sprite(SmallWheel(grade), SortingOrders.Display).Scaled(0.86f);
    }

    /// <summary>
    /// Used by the carousel and by the grade buttons. Its twelve sectors of 30 degrees are fixed
    /// and don't follow the number of wedges on the big wheel. The ring is drawn over their outer
    /// edge, and the band with the name over both.
    /// </summary>
    static Sprite SmallWheel(int grade) => Art.Draw(new Picture($"grade-wheel-{grade}", 132, 132, c =>
    {
        Shades metal = metals[grade];
        for (int i = 0; i < 12; i++)
        {
            Shades s = Shades.Of(wedgeTones[grade][i % 2]);
            using SKPaint paint = Ink.Round(66, 66, 56, s.Dark, s.Main, s.Light);
            c.DrawArc(new SKRect(10, 10, 122, 122), i * 30, 30, true, paint);
        }
        DrawRing(c, metal, 66, 57, 11, 12);
        SKRect band = new(12, 52, 120, 82);
        c.Box(band, 9, Ink.Fill(metal.Edge));
        c.Box(band.Grown(-2), 7, Ink.Down(band.Top, band.Bottom, metal.Shine, metal.Main, metal.Dark));
        using SKPath name = Lettering.Fit(Sheet1005.Grades[grade], band.Grown(-7));
        // The outline goes first; the white fill then covers its inner half and keeps the letters
        // at full weight.
        c.Draw(name, Ink.Around(metal.Edge, 5));
        c.Draw(name, Ink.Fill(SKColors.White));
    }));

    /// <summary>
    /// Expects a square picture with sides of twice the middle. The dark line is 4 wider than the
    /// metal, which leaves an edge of 2 on both sides.
    /// </summary>
    static void DrawRing(SKCanvas c, Shades metal, float middle, float radius, float width, int studs)
    {
        c.Disc(middle, middle, radius, Ink.Line(metal.Edge, width + 4));
        c.Disc(middle, middle, radius, Ink.Line(Ink.Across(0, 0, middle, 2 * middle, metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Main), width));
        for (int i = 0; i < studs; i++)
        {
            (float sine, float cosine) = MathF.SinCos((i + 0.5f) * MathF.Tau / studs);
            // The half step puts the first of 12 studs at 15 degrees, then one every 30, so on a
            // small wheel each stud sits at the middle of a sector. The white disc is smaller than
            // the dark one below it and leaves a dark rim.
            c.Disc(middle + cosine * radius, middle + sine * radius, width * 0.28f, Ink.Fill(metal.Edge));
            c.Disc(middle + cosine * radius, middle + sine * radius, width * 0.2f, Ink.Fill(SKColors.White));
        }
    }
}

/*
 * Builds the look of the Lucky Tree machine and connects it to SlotMachine1036. Bundle holds the
 * theme and a callback that fills the machine's fields by calling the Add methods. They draw
 * lamps, tree, posts and lights, and hand over hidden objects to be shown or animators whose clips
 * depend on named flags. These flag names and the order of each lamp array are what the look and
 * the machine must agree on.
 */
namespace Pelmora.Content.S1036;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1036;
using static Pelmora.Contract.Sheet1036;

/// <summary>Lucky Tree: red lacquer, three panels of lamps, and a tree hung with gold.</summary>
public static class Looks1036
{
    /// <summary>
    /// Middles of the left and the right column. Boards, posts, jackpot and tree take their places
    /// from them, so they move together.
    /// </summary>
    const float LeftX = -350, RightX = 410;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1036>(Sheet, new Theme("Lucky Tree")
    {
        Scenery = Scenery.Bamboo,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Drums,
        Frame = FrameStyle.Lacquer,
        OwnScenery = Garden1036.Paint,
        Mood = Mood.Eastern,
        Typeface = Typeface.Brush,
        Plate = PlateShape.None,
        Wild = Badge.Medallion,
        Stones = new() { ["Lucky Pot"] = Tone.Green },
        Main = Color.Hex("b8281c"),
        Accent = Color.Hex("ffe05a"),
        Hero = "deciduous-tree + ingot@left + red-envelope@right",
        Icons = new() { ["Lucky Pot"] = "pot-of-gold:gold" },
        Drawings = new() { ["Tangerine"] = DrawTangerine },
    }, cabinet =>
    {
        SlotMachine1036 machine = cabinet.Machine;
        // In the same order as payInfoEachObject, which AddPayLamps also makes from Lamps, so one
        // index means the same symbol in both.
        machine.lineBetSymbolIDs = [.. Lamps.Select(id => $"{id}")];
        (machine.luckyPotSymbolID, machine.high1SymbolID, machine.high2SymbolID, machine.blankSymbolID) = ($"{LuckyPot}", $"{RedSeven}", $"{GoldSeven}", $"{Blank}");
        machine.AccSound = [machine.Sound(Sounds.Magic), machine.Sound(Sounds.Alarm)];

        // The lamps and the tree tell of a jackpot before its popup covers them.
        (machine.jackpotDelayTime, machine.jackpotHitDelayTime) = (0.3f, 2);
        cabinet.MoveJackpot(LeftX, 196);
        cabinet.Title.At(0, 192);
        AddLineLamps(cabinet);
        AddPayLamps(cabinet);
        AddPotLamps(cabinet);
        AddTree(machine);
        AddPosts(machine);
        AddFrameLights(cabinet);
        AddAnticipation(cabinet);
    }, layout => layout with { Cell = new(124, 110), Center = new(0, -72) });

    /// <summary>
    /// Adds a glow at the head of a panel and returns the animator that makes it beat while the
    /// flag is on. The glow is made the first child, so the panel's labels are drawn over it.
    /// </summary>
    static Animator Head(Image panel, string flag, float y, float width)
    {
        Image light = panel.Glow(Color.Hex("ffd24a").WithAlpha(0), 1).At(0, y, width, 80);
        light.Transform.SetAsFirstSibling();
        return panel.Animate(new Clip("Off").Fade(light, 0, 0), new Clip("On", 0.8f).Beating(light).Loops().While(flag));
    }

    static void AddLineLamps(Cabinet<SlotMachine1036> cabinet)
    {
        Image rail = cabinet.Canvas.Picture(Art.Pill(Tone.Red), 400, 42).At(0, 128);
        rail.Label("LINE", 18).At(-166, 0, 50, 24);
        cabinet.Machine.payNumberEachObject = [.. Sheet.Lines.Select((_, line) =>
        {
            Image socket = rail.Picture(Art.Pearl(32, Tone.Red)).At(line * 36 - 116, 0);
            // The golden pearl is a child of the hidden glow, so showing the one object lights
            // both. The number belongs to the socket and can be read either way.
            Image lamp = socket.Glow(cabinet.Theme.Accent, 84).Hidden();
            lamp.Picture(Art.Pearl(38, Tone.Gold));
            socket.Label($"{line + 1}", 21);
            return lamp.SceneObject;
        })];
        cabinet.Machine.payNumberHeadAnimator = Head(rail, "pay_number_onoff", 0, 520);
    }

    static void AddPayLamps(Cabinet<SlotMachine1036> cabinet)
    {
        Image panel = cabinet.Canvas.GlassPanel(cabinet.Theme, "LINE PAYS", 224, 396).At(LeftX, -42);
        // Rows go upward from the bottom, 57 apart: the first symbol of Lamps at -116, the second
        // at -59.
        cabinet.Machine.payInfoEachObject = [.. Lamps.Select((id, place) =>
        {
            Image row = panel.Picture(Art.Well(Tone.Red), 186, 54).At(0, place * 57 - 116);
            SceneObject lamp = row.PanelLamp(190, 56);
            for (int i = 0; i < 3; i++)
                cabinet.SymbolPicture(row, id, 0.37f).At(i * 38 - 64, 0);
            // The three pictures stand for three of a kind, so the number is the pay for 3. An id
            // in Lamps that the sheet lacks would fail here.
            row.Label($"{Sheet.FindSymbol(id)!.PayFor(3)}", 30).At(62, 0, 52, 36);
            return lamp;
        })];
        panel.Label("TIMES THE LINE BET", 17).At(0, -162, 180, 22);
        cabinet.Machine.payInfoHeadAnimator = Head(panel, "pay_info_onoff", 162, 280);
    }

    static void AddPotLamps(Cabinet<SlotMachine1036> cabinet)
    {
        // Ordered by the number of pots: index 0 is one pot, index 2 is three. The loop below
        // draws index + 1 pots beside the prize.
        string[] prizes = ["X3", "X9", "GRAND"];
        Image panel = cabinet.Canvas.GlassPanel(cabinet.Theme, "LUCKY POTS", 228, 220).At(RightX, -104);
        // Glow and title share one hidden parent, so the machine can show or hide the whole hint
        // through luckyPotReelEffectInfo.
        RectTransform hope = panel.Box("hope").Hidden();
        hope.Glow(cabinet.Theme.Accent, 1).At(0, 26, 330, 130).Twinkling(0.2f, 0.3f);
        hope.Title("ONE MORE POT!", 34).At(0, 128, 240, 44).Breathing(0.1f, 0.4f);
        cabinet.Machine.luckyPotReelEffectInfo = hope.SceneObject;
        cabinet.Machine.luckyPotEachObject = [.. prizes.Select((prize, place) =>
        {
            Image row = panel.Picture(Art.Well(Tone.Red), 190, 46).At(0, place * 48 - 66);
            SceneObject lamp = row.PanelLamp(194, 48);
            for (int i = 0; i <= place; i++)
                row.Picture(Art.Icon("pot-of-gold:gold", 38)).At(i * 32 - 70, 0);
            row.Label(prize, 26).At(52, 0, 74, 32);
            return lamp;
        })];
        cabinet.Machine.luckyPotHeadAnimator = Head(panel, "pot_info_onoff", 74, 280);
    }

    /// <summary>The boards beside the cabinet stand on the ground, however far down a window shows it.</summary>
    static void AddPosts(SlotMachine1036 machine)
    {
        // Half of Height is taken off again where the posts are placed, so their tops stay at -190
        // and a greater Height lengthens them downward. With 310 they end at -500.
        const float Width = 22, Height = 310;
        Sprite post = Art.Draw(new Picture("lucky-post", Width, Height, c =>
        {
            Shades lacquer = Shades.Of(Tone.Red), gold = Shades.Of(Tone.Gold);
            c.Box(new SKRect(0, 0, Width, Height), 3, Ink.Fill(lacquer.Edge));
            c.Box(new SKRect(2, 0, Width - 2, Height), 2, Ink.Shade(Ink.Across(2, 0, Width - 2, 0, lacquer.Dark, lacquer.Light, lacquer.Main, lacquer.Dark)));
            c.Box(new SKRect(0, 46, Width, 54), 2, Ink.Fill(gold.Main));
        }));
        // Two posts for each board, 72 to either side of its middle: -422 and -278 on the left,
        // 338 and 482 on the right.
        foreach (float x in (ReadOnlySpan<float>)[LeftX, RightX])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                machine.Sprite(post, SortingOrders.Background + 9, "post").At(x + side * 72, -190 - Height / 2);
    }

    static void AddTree(SlotMachine1036 machine)
    {
        const int Order = SortingOrders.Background + 10;
        // Sprites are placed by their middle. Half the height lifts the tree onto its origin, and
        // the 10 sinks its foot a little below, so the crown pulses and sways from near the
        // ground.
        const float TreeMiddle = Tree1036.Height / 2 - 10;
        // What hangs in the crown moves with it. Rays and coins are children of the tree instead
        // and don't sway.
        Transform tree = machine.Child<Transform>("tree").At(RightX - 36, -14).Scaled(0.86f), crown = tree.Child<Transform>("crown");
        SpriteRenderer rays = tree.Light(Art.Rays(), Color.Hex("ffd24a"), 460, Order).At(0, 150).Turning(8).Hidden();
        crown.Sprite(TreePicture("green", Shades.Of(Ink.Rgb("3cb432"))), Order + 1).At(0, TreeMiddle);
        // The golden tree lies exactly over the green one and starts fully transparent, so gilding
        // needs just a change of its alpha.
        SpriteRenderer gilded = crown.Sprite(TreePicture("gilded", Shades.Of(Tone.Gold)), Order + 2, "gilded").At(0, TreeMiddle).Tinted(Color.White.WithAlpha(0));
        Vector2[] twigs = [new(-66, 116), new(-54, 188), new(0, 252), new(58, 196), new(70, 122), new(0, 166)];
        // Even places get an ingot, odd ones an envelope. The last number of Swaying grows by 0.2
        // from twig to twig, so that they don't swing in step.
        foreach ((int i, Vector2 twig) in twigs.Index())
            crown.Sprite(Art.Icon(i % 2 == 0 ? "ingot" : "red-envelope", 46), Order + 3).At(twig.X, twig.Y).Swaying(12, 2 + i * 0.2f);
        Particles coins = tree.CoinFountain(26, 420).At(0, 170).Hidden();
        coins.SortingOrder = Order + 4;
        machine.treeAnimator = tree.AnimateFromRest(new Clip("Rest", 4).Pulse(crown, 1.02f).Loops(),
            new Clip("Gold", 0.7f).Show(rays).Show(coins).Fade(gilded, 1, 1).Along(crown, AnimatedProperty.RotationZ, (0, -3), (0.35f, 3), (0.7f, -3)).Loops().While("tree_onoff"));
        // The Gold clip holds the golden leaves at full alpha, so this blend of 0.4 seconds is
        // what lets the gold come and go softly.
        foreach (AnimatorTransition change in machine.treeAnimator.Controller!.transitions)
            change.duration = 0.4f;
    }

    static Sprite TreePicture(string name, Shades leaf) =>
        Art.Draw(new Picture($"lucky-tree-{name}", Tree1036.Width, Tree1036.Height, c => Tree1036.Draw(c, leaf, Shades.Of(Ink.Rgb("8a5230")))));

    /// <summary>
    /// The picture is drawn 5 beyond 0 and 100 on all sides, which makes the fruit a little larger
    /// in its place.
    /// </summary>
    static void DrawTangerine(SKCanvas c) =>
        new Relief { Edge = 2.6f, EdgeColor = Ink.Rgb("6a2804"), Light = 2.2f, Shade = 5, Shadow = 4 }.Draw(c, k => Things.Picture(k, "tangerine", new SKRect(-5, -5, 105, 105)));

    static void AddFrameLights(Cabinet<SlotMachine1036> cabinet)
    {
        Transform frame = cabinet.Item.Child<Transform>("bulbs");
        SpriteRenderer[] bulbs = cabinet.BulbsAround(frame, cabinet.Theme.Accent);
        // Stop has Unless, so that with both flags on the spin lights win and the bulbs don't
        // flash while the reels turn.
        cabinet.Machine.reelAnimator = frame.Animate(new Clip("Rest", 2.1f).Chasing(bulbs), new Clip("Spin", 0.3f).Chasing(bulbs).While("reel_spin_onoff"),
            new Clip("Stop", 0.5f).Flashing(bulbs).While("reel_stop_onoff").Unless("reel_spin_onoff"));
        cabinet.Machine.LightEffect = cabinet.Item.HeldLight(cabinet.Theme, cabinet.Layout.SizeOf(Sheet.MainSet)).Hidden().SceneObject;
    }

    static void AddAnticipation(Cabinet<SlotMachine1036> cabinet)
    {
        SlotMachine1036 machine = cabinet.Machine;
        // Just the effect for pots alone is kept and bound to the machine's handlers. The two
        // below, for sevens with pots, run without calling them.
        ReelEffect effect = cabinet.AddLineAnticipation(2.4f, LuckyPot);
        cabinet.AddLineAnticipation(1.2f, GoldSeven, LuckyPot);
        cabinet.AddLineAnticipation(1.2f, RedSeven, LuckyPot);
        effect.onReelEffecAppear.BindValue(machine, nameof(machine.OnReelEffectAppear));
        effect.onReelEffecDisappear.Bind(machine, nameof(machine.OnReelEffectDisappear));

        // Hung one cell to the right of the middle. The lanterns are 64 to either side, just past
        // the edges of a cell 124 wide.
        Transform lanterns = cabinet.Item.Child<Transform>("lanterns").At(cabinet.Layout.Cell.X, 150).Hidden();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            lanterns.Sprite(Art.Icon("red-paper-lantern", 56), SortingOrders.Frame + 6).At(side * 64, 0).Swaying(16, 0.5f);
        machine.reelEffectObj = lanterns.SceneObject;

        Transform dusk = machine.Child<Transform>("dusk");
        // Lies one order below the posts and two below the tree, so both stay bright when the
        // background darkens.
        SpriteRenderer shade = dusk.Sprite(Art.White(), SortingOrders.Background + 8).Sized(1600, 1000).Tinted(Color.Hex("1a0408")).Hidden();
        // Off keeps the shade visible for the 0.3 seconds in which it fades from 0.6 to 0; hiding
        // it at once would cut the fade short.
        machine.dimmAnimator = dusk.Animate(new Clip("Off", 0.3f).During(shade, 0, 0.3f).Fade(shade, 0.6f, 0), new Clip("On").Show(shade).Fade(shade, 0, 0.6f).While("dimd_onoff"));
    }
}

/*
 * Builds the wheel that chooses a feature: a reel with one cell, seen through an opening in a
 * drawn fountain. Add lays out the cover, drum, stone and lever by sorting order, then AddReel
 * fills the drum and AddButton adds the title, the pull button and the counter. The prizes table
 * feeds the pictures, the reel symbols and the result clips, so its order and its kinds bind them
 * together. The fountain's parts hang under one body, which the entry and exit clips move as a
 * whole while the cover stays in place.
 */
namespace Pelmora.Content.S1024;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1024;

/// <summary>The fountain that rises before the reels, with the wheel in its pillar and a lever at its side.</summary>
static class Fountain1024
{
    /// <summary>
    /// Base of the wheel's layers, from the cover at 0 up to the button canvas at 7. A new layer
    /// has to fit between these steps.
    /// </summary>
    public const int Order = SortingOrders.Effect + 10;

    /// <summary>
    /// WindowY must agree with the opening in DrawFountain, or the drum no longer lies behind the
    /// hole. Sunk is the height from which the fountain rises and to which it returns.
    /// </summary>
    const float WindowY = 50, Sunk = -760;

    static readonly Vector2 tile = new(340, 170);

    /// <summary>
    /// The index links a row to its picture and its result clip. The kind, as text, is the symbol
    /// id that the reel strip refers to, so a new row also needs an entry in the strip.
    /// </summary>
    static readonly (FeatureKind Kind, string Top, string Bottom, string Icon, Tone Tone)[] prizes =
    [
        (FeatureKind.Free, "FREE", "SPINS", Looks1024.Notes, Tone.Purple),
        (FeatureKind.Link, "BINGO", "LINK", Looks1024.Cheese, Tone.Red),
        (FeatureKind.Wild, "WILD", "SPLASH", Looks1024.Fountain, Tone.Blue),
    ];

    public static void Add(Cabinet<SlotMachine1024> cabinet)
    {
        PiperBonus1024 wheel = cabinet.Machine.piperBonus = cabinet.Machine.Child<PiperBonus1024>("wheel").Hidden();
        wheel.mouseSkeleton = cabinet.Machine.mouseSkeleton;
        // An 8 by 8 picture with a border of 2 is stretched over the scene; at an opacity of 0.72
        // the game stays visible behind it.
        wheel.caverMultiply = wheel.Sprite(Art.Draw(new Picture("piper-cover", 8, 8, c => c.Clear(Ink.Rgb("04182e", 0.72f))) { Border = new Vector4(2) }), Order, "cover").Sized(1800, 1100);
        wheel.fountainUpSound = wheel.Sound(Sounds.Splash);
        wheel.fountainPullSound = wheel.Sound(Sounds.Anticipation);
        wheel.fountainDownSound = wheel.Sound(Sounds.Bubbles);

        Transform body = wheel.Child<Transform>("fountain"), window = body.Child<Transform>("drum").At(0, WindowY), lever = body.Child<Transform>("lever").At(214, WindowY - 40);
        // The backing is 20 larger than the opening on each side, so its edges stay hidden behind
        // the stone, which is two layers higher.
        window.Sprite(Art.White(), Order + 2).Sized(tile.X + 40, tile.Y + 40).Tinted(Color.Hex("10284a"));
        body.Sprite(Art.Draw(new Picture("piper-fountain", 620, 620, DrawFountain)), Order + 4, "stone").At(0, -20);
        // The rod and the knob lie below the stone's layer, so the pillar covers the near end of
        // the rod. The scale of 0.4 thins the rod from 48 to about 19.
        lever.Sprite(Art.Pill(Tone.Gold), Order + 1, "rod").Sized(130, 48).At(60, 0).Transform.LocalScale = new Vector3(1, 0.4f, 1);
        lever.Sprite(Art.Knob(Tone.Red), Order + 2, "knob").At(124, 0).Scaled(1.3f);
        wheel.wheelParticle = Looks1024.Rising(body, Art.Icon("droplet", 40), 20, 60, 30, 380, 1.5f, Order + 1).At(0, 230);
        // A wide spread and a downward pull turn the shared rising effect into drops that fly up
        // and fall back.
        wheel.wheelParticle.spread = 70;
        wheel.wheelParticle.gravity = new Vector3(0, -700, 0);
        AddReel(wheel, window);
        AddButton(cabinet, wheel, body);
        // The lever is held at 55 degrees on the way in because the pull starts there, swings 90
        // degrees to -35 and comes back to 55; another resting angle would make it jump.
        wheel.Animate(
            new Clip("In", wheel.animationTimeIn).Move(body, new(0, Sunk), new(0, 0), Ease.OutBack).Turn(lever, 55, 55),
            new Clip(PiperBonus1024.WHEEL_STATE_PULL, 0.8f).Along(lever, AnimatedProperty.RotationZ, (0, 55), (0.3f, -35), (0.8f, 55)),
            new Clip(PiperBonus1024.WHEEL_STATE_OUT, wheel.animationTimeWheelOut).Move(body, new(0, 0), new(0, Sunk), Ease.InBack));
    }

    static void AddReel(PiperBonus1024 wheel, Transform window)
    {
        // Drawn once and used twice, for the reel symbols and for the result figure, so the prize
        // that is shown looks the same as the one that stopped.
        Sprite[] pictures = [.. Enumerable.Range(0, prizes.Length).Select(i => Art.Draw(new Picture($"piper-prize-{i}", tile.X, tile.Y, c => DrawPrize(c, i))))];
        SymbolPool pool = wheel.Child<SymbolPool>("prizes");
        Transform templates = pool.Child<Transform>("templates").Hidden();
        pool.symbolPoolInfoList = [.. prizes.Select((prize, i) =>
        {
            Symbol symbol = templates.Child<Symbol>($"{prize.Kind}");
            symbol.id = $"{prize.Kind}";
            SpriteRenderer picture = symbol.Sprite(pictures[i], Order + 3);
            // Idle and Spin share one picture, so nothing changes visibly when the reel stops.
            return new SymbolPoolInfo { id = symbol.id, referenceObject = symbol.Look(SymbolVisualType.Idle, picture).Look(SymbolVisualType.Spin, picture) };
        })];
        // The strip holds two of each prize, under ids that must equal the text of the kinds in
        // the prizes table.
        wheel.reelGroup = window.MakeReels(new ReelSetSheet { Name = "wheel reel", Columns = 1, Rows = 1, Strips = ["Free,Link,Wild,Free,Link,Wild"] }, pool, tile);
        ReelGroup.ReelInfo info = wheel.reelGroup.reelInfoList[0];
        info.stopIntervalDefault = 1.6f;
        var reel = (VerticalReel)info.reel;
        // Stops the reel from setting itself up, so it has to be initialized by a call before it
        // can spin.
        reel.autoInitialize = BaseReel.InitializeType.None;
        reel.spinSpeed = 14;
        reel.slowdownDuration = 1.1f;
        reel.slowdownAnimationCurve = Curves.Ease(Ease.OutCubic);

        Transform parts = SceneObject.Blueprint("result").Transform;
        SpriteRenderer rays = parts.Light(Art.Rays(), Color.Hex("ffe27a"), 800, 0);
        // Within the figure the prizes are one step above the rays. The figure as a whole goes
        // over the stone and under the button canvas.
        SpriteRenderer[] shown = [.. pictures.Select((picture, i) => parts.Sprite(picture, 1, $"prize {i}"))];
        float seconds = wheel.animationTimeWheelSymbol;
        // The clips are named after the kind in lower case, such as "link", and a caller has to
        // use that form. Their points run to 1 second before the last one, so
        // animationTimeWheelSymbol must be longer than that.
        wheel.wheelSymbolAnimation = (SkeletonAnimation)new Figure("result", parts).Moves(
        [
            new Clip("rest").ShowOnly(shown).Fade(rays, 0, 0),
            .. prizes.Select((prize, i) => new Clip($"{prize.Kind}".ToLowerInvariant(), seconds).ShowOnly(shown, shown[i]).Turn(rays, 0, 50, Ease.Linear)
                .Along(rays, AnimatedProperty.Alpha, (0, 0), (0.3f, 0.9f), (seconds, 0)).Along(shown[i], AnimatedProperty.Scale, (0, 1), (0.25f, 1.4f), (0.6f, 1.2f), (1, 1.35f), (seconds, 1))),
        ]).PutInto(window, Order + 5);
    }

    static void AddButton(Cabinet<SlotMachine1024> cabinet, PiperBonus1024 wheel, Transform body)
    {
        // The canvas hangs under the body, so the title and the button rise and sink with the
        // fountain.
        Canvas front = cabinet.AddFrontCanvas(body);
        front.sortingOrder = Order + 7;
        front.Title("THE PIPER'S WHEEL", 36).At(0, -96, 380, 42);
        wheel.pullButton = front.Box("pull").At(0, -232).Breathing(0.05f, 1.2f).Button("PULL", Tone.Green, 230).Click(cabinet.Machine.OnClickBtn_Pull);
        Image count = front.Picture(Art.Coin(68)).At(170, -232);
        // The badge is kept apart from its number, so the counter can be shown or hidden without
        // touching the button.
        wheel.autoCount = count.SceneObject;
        wheel.autoCountText = count.Label("3", 40);
    }

    static void DrawPrize(SKCanvas c, int index)
    {
        (_, string top, string bottom, string icon, Tone tone) = prizes[index];
        Shades ground = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        // The inset of 4 leaves room for the outer half of the 6 wide border, which would
        // otherwise be cut at the picture's edge.
        SKRect box = new(4, 4, tile.X - 4, tile.Y - 4);
        c.Box(box, 22, Ink.Down(0, tile.Y, ground.Light, ground.Main, ground.Dark));
        c.Box(box, 22, Ink.Line(gold.Light, 6));
        Things.Picture(c, icon, SKRect.Create(16, 26, 118, 118));
        // The words start at 142, right of the icon that ends at 134. Their boxes of 52 at 26 and
        // 92 leave a gap of 14.
        foreach ((string words, float y) in (ReadOnlySpan<(string, float)>)[(top, 26), (bottom, 92)])
        {
            using SKPath word = Lettering.Fit(words, SKRect.Create(142, y, 178, 52));
            c.Draw(word, Ink.Around(ground.Edge, 10));
            c.Draw(word, Ink.Down(y, y + 52, SKColors.White, gold.Shine, gold.Light));
        }
    }

    static void DrawFountain(SKCanvas c)
    {
        Shades gold = Shades.Of(Tone.Gold);
        // The opening has the size of one tile and is centred at (310, 240). That is 70 above the
        // middle of the 620 high picture; the stone sprite sits at -20, so the hole lands at 50,
        // which is WindowY.
        SKRect opening = SKRect.Create(310 - tile.X / 2, 240 - tile.Y / 2, tile.X, tile.Y);
        c.Save();
        // Until Restore, nothing is painted inside the opening. The pillar is drawn straight
        // across it, and the hole that remains lets the drum show.
        c.ClipRoundRect(new SKRoundRect(opening, 20), SKClipOperation.Difference, true);
        c.Oval(310, 452, 296, 44, Ink.Fill(Ink.Rgb("8a7c68")));
        c.Oval(310, 454, 278, 34, Ink.Down(420, 490, Ink.Rgb("1c8ad8"), Ink.Rgb("9ff0ff")));
        Stone("M130 340 H490 L470 456 Q310 486 150 456Z");
        Stone("M290 40 H330 L340 124 H280Z");
        Stone("M190 62 H430 Q410 108 310 108 Q210 108 190 62Z");
        c.Oval(310, 62, 118, 13, Ink.Down(50, 76, Ink.Rgb("1c8ad8"), Ink.Rgb("9ff0ff")));
        Things.Picture(c, "mouse-face:gold", SKRect.Create(276, 0, 68, 68));
        Stone("M130 120 H490 Q520 120 520 150 V330 Q520 360 490 360 H130 Q100 360 100 330 V150 Q100 120 130 120Z");
        // The line is 18 wide around a box grown by 6, so it would reach 3 into the opening; the
        // clip trims that part.
        c.Box(opening.Grown(6), 24, Ink.Line(gold.Edge, 18));
        c.Box(opening.Grown(6), 24, Ink.Line(gold.Light, 11));
        c.Restore();
        // The sign mirrors the jet: -1 leads from x 198 to 58, and 1 from 422 to 562. Both are
        // drawn after the clip is lifted and lie over the pillar.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using SKPath jet = Shapes.Traced($"M{310 + side * 112} 62 Q{310 + side * 250} 30 {310 + side * 252} 456");
            c.Draw(jet, Ink.Line(Ink.Rgb("5ac8ff", 0.65f), 14));
            c.Draw(jet, Ink.Line(Ink.Rgb("e8fcff", 0.9f), 4));
        }
        Stone("M14 452 Q30 496 310 498 Q590 496 606 452 L586 560 Q540 612 310 614 Q80 612 34 560Z");
        foreach (float x in (ReadOnlySpan<float>)[56, 494])
            Things.Picture(c, "tulip", SKRect.Create(x, 506, 70, 70));

        // Paints an outline, a shading from the top to the bottom of the shape's own bounds, and
        // then bricks kept within the shape.
        void Stone(string outline)
        {
            using SKPath path = Shapes.Svg(outline);
            c.Draw(path, Ink.Around(Ink.Rgb("4a3c30"), 7));
            c.Draw(path, Ink.Down(path.Bounds.Top, path.Bounds.Bottom, Ink.Rgb("f8ecd4"), Ink.Rgb("d4c2a0"), Ink.Rgb("9a8868")));
            c.Within(path, () =>
            {
                // Odd rows move 40 to the left, half a brick. Sixteen rows reach 640 down and nine
                // columns at least 680 across, enough for the whole 620 picture.
                for (int row = 0; row < 16; row++)
                    for (int column = 0; column < 9; column++)
                        c.Box(SKRect.Create(column * 80 - row % 2 * 40, row * 40, 80, 40), 6, Ink.Line(Ink.Rgb("6a5840", 0.22f), 2));
            });
        }
    }
}

/*
 * Builds the machine's symbols and draws the pictures they wear. AddSymbols is the way in: it
 * lists the medals for the link manager, makes one pool of wheel prizes, and sends each medal
 * through AddMedal, which adds a badge and then, by kind, a prize reel, a jackpot name or a coin
 * sum. AddWild gives the wild an animated figure for its held state. Both make their clips with
 * Swell and bind them to looks through Playing. The Draw methods only put shapes on a canvas, so
 * sprites and the theme's own drawings can share them.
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

/// <summary>Medals lie on tiles as large as a cell, which hide the reel that turns below a held one.</summary>
partial class Looks1052
{
    /// <summary>
    /// Indexed by a medal's Jackpot: grade 0 is red, grade 4 is teal. A sheet with more grades
    /// needs more tones here, since ToneOf and the wheel prizes both index it without a check.
    /// </summary>
    static readonly Tone[] gradeTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal];

    /// <summary>
    /// Needs linkSymbolManager to be set already, and must run before AddAnticipation, which takes
    /// the medals' ids from the list filled here.
    /// </summary>
    static void AddSymbols(Cabinet<SlotMachine1052> cabinet)
    {
        // A medal with Worth is a DP with jackpotType 0. The others count as Jackpot, and their
        // grade is turned into a negative number that starts at -1, so that grade 0 does not clash
        // with the coin's 0: grade 0 gives -1 and grade 4 gives -5. A wheel has no grade and takes
        // WheelPay instead.
        cabinet.Machine.linkSymbolManager.linkSymbolInfoList = [.. medals.Select(medal => new LinkSymbolManager1052.LinkSymbolInfo
        {
            id = medal.Key,
            isSticky = Sheet1052.HasBadge(medal.Id),
            type = medal.Worth > 0 ? LinkSymbolManager1052.LinkSymbolType.DP : LinkSymbolManager1052.LinkSymbolType.Jackpot,
            jackpotType = medal.Worth > 0 ? 0 : medal.Jackpot >= 0 ? -1 - medal.Jackpot : Sheet1052.WheelPay,
        })];
        // Medals with a badge and the plain wheel are left out of the pool, so a wheel cannot land
        // on either. All wheel medals share this one pool, which is why it is made before the
        // loop. Jackpots keep the tone of their grade, and the rest are coral like the coins.
        SymbolPool prizes = cabinet.Machine.MakeWheelPrizes(medals.Where(medal => !Sheet1052.HasBadge(medal.Id) && medal.Id != Sheet1052.PlainWheel), medal => medal.Jackpot >= 0 ? gradeTones[medal.Jackpot] : Tone.Coral);
        foreach (SymbolSheet medal in medals)
            AddMedal(cabinet.Symbol(medal.Id), medal, prizes);
        // Ids start at 1 and the wild's own id is included.
        for (int id = 1; id <= Sheet1052.Wild; id++)
            cabinet.Symbol(id).Add<DimmedSymbol1052>();
        cabinet.AddLook(Sheet1052.Scatter, SlotMachine1052.appearVisual, Pose.Appear);
        cabinet.AddLook(Sheet1052.Scatter, SymbolVisualType.Etc2, Pose.Glow);
        AddWild(cabinet);
    }

    /// <summary>
    /// Expects the wild to have its stock looks already, as it takes over the plain Idle picture
    /// and adds to it.
    /// </summary>
    static void AddWild(Cabinet<SlotMachine1052> cabinet)
    {
        Symbol wild = cabinet.Symbol(Sheet1052.Wild);
        cabinet.AddLook(Sheet1052.Wild, SymbolVisualType.Etc1, Pose.Appear);
        Transform parts = SceneObject.Blueprint("fixed").Transform;
        // The tile is wider than a cell to make up for the scale of held symbols on a board of
        // four rows: 140 / 0.75 is about 186.7, and scaled by 0.75 it is 140 wide again, the full
        // width of the column.
        SpriteRenderer tile = parts.Sprite(Tile(Tone.Purple, cell.X / FourRows), 0, "tile");
        SpriteRenderer light = parts.Light(Art.Glow(), sunlight.WithAlpha(0), 220, 1), eagle = parts.Sprite(Art.Symbol(cabinet.Theme, cabinet.Sheet.FindSymbol(Sheet1052.Wild)!, cell).Idle, 2, "eagle");
        // On landing, the eagle drops from 2.4 times its size to its own while the tile fades in
        // and the light dies down. Merge swells to 0.7, so there the eagle shrinks and comes back.
        var figure = (SkeletonAnimation)new Figure("fixed", parts).Moves(
            Swell("Held", 1.6f, eagle, light, 1.03f, 0.2f),
            new Clip("Land", 0.5f).Scale(eagle, 2.4f, 1, Ease.OutBack).Fade(tile, 0, 1).Fade(light, 1, 0),
            Swell("Win", 0.7f, eagle, light, 1.2f, 1),
            Swell("Merge", 0.4f, eagle, light, 0.7f, 1)).PutInto(wild, 2);
        // Has to be read before the next statement drops the Idle group that holds it.
        SymbolVisualElement plain = Array.Find(wild.visualGroups, group => group.visualType == SymbolVisualType.Idle)!.elements[0];
        wild.visualGroups = [.. wild.visualGroups.Where(group => group.visualType != SymbolVisualType.Idle)];
        // Idle is built anew with two elements, and their order counts: the plain picture stays at
        // index 0 and the held figure comes at index 1. Etc9 gets a child with nothing to draw, so
        // that look leaves the cell's own symbol blank.
        wild.Look(SymbolVisualType.Idle, plain, Playing(figure, "Held", true)).Look(SymbolVisualType.Etc3, Playing(figure, "Land", false))
            .Look(SymbolVisualType.Etc4, Playing(figure, "Win", true)).Look(SymbolVisualType.Etc6, Playing(figure, "Merge", true))
            .Look(SymbolVisualType.Etc9, wild.Child<Transform>("unseen"));
    }

    /// <summary>
    /// Turns a stock symbol into a medal. The sheet's Worth and Jackpot decide between three kinds,
    /// wheel, jackpot and coin, and exactly one of the branches at the end fits the medal out for
    /// its kind.
    /// </summary>
    static void AddMedal(Symbol symbol, SymbolSheet sheet, SymbolPool prizes)
    {
        bool isWheel = IsWheel(sheet);
        // Drops every stock look first, so that the Look calls below start from nothing.
        foreach (SymbolVisualGroup group in symbol.visualGroups)
            symbol.WithoutLook(group.visualType);
        // The component's type is what tells a wheel from the rest further down, so this choice
        // and the type test there belong together.
        LinkSymbol1052 link = isWheel ? symbol.Add<LinkReelSymbol1052>() : symbol.Add<LinkSymbol1052>();
        link.sortingGroup = symbol.Add<SortingGroup>();
        link.idleOrder = SortingOrders.Symbol + 1;
        link.hitOrder = SortingOrders.WinningSymbol + 1;
        symbol.Sprite(Tile(Tone.Blue, cell.X), 0, "tile");
        // The animator sits on the root but scales the body, so the tile, which hangs on the
        // symbol itself, keeps its size and goes on covering the cell while the medal swells. Down
        // starts at 1.08, where Up ends.
        Transform root = symbol.Child<Transform>("medal"), body = root.Child<Transform>("body");
        link.rootAnim = root.Animate(
            new Clip("Rest").Scale(body, 1, 1),
            new Clip("Up", 0.25f).Scale(body, 1, 1.08f, Ease.OutBack).When("state", 1),
            new Clip("Down", 0.25f).Scale(body, 1.08f, 1).When("state", 2));
        link.scaleUpSound = link.Sound(Sounds.Coin);
        link.scaleDownSound = link.Sound(Sounds.Toggle);
        link.scaleDownSound.volume = 0.15f;
        SkeletonAnimation figure = link.skeletonAnimation = (SkeletonAnimation)MakeMedal(ToneOf(sheet)).PutInto(body, 1);
        figure.initialSkin = LinkSymbolManager1052.SKIN_NORMAL;
        // Each name passed to Look becomes an element of its own, so Hit has three and Etc1 has
        // two, all playing on the one figure. The order is kept: WildHit is the element at index 2
        // of Hit.
        Look(SymbolVisualType.Idle, true, "Idle");
        Look(SymbolVisualType.Spin, true, "Idle");
        Look(SymbolVisualType.Disable, true, "Idle");
        Look(SymbolVisualType.Hit, true, "Hit", "Hit", "WildHit");
        Look(SymbolVisualType.Etc1, true, "Loop", "Loop");
        Look(SymbolVisualType.Etc2, false, "Result");
        Look(SymbolVisualType.Etc3, false, "Grow");
        Look(SymbolVisualType.Etc4, true, "WildHit");
        Look(SymbolVisualType.Etc5, false, "Appear");
        Look(SymbolVisualType.Etc6, true, "WildHit");
        AddBadge(link, body);
        if (link is LinkReelSymbol1052 wheel)
        {
            Look(SymbolVisualType.Etc7, false, "Appear");
            Look(SymbolVisualType.Etc8, true, "Hit");
            Look(SymbolVisualType.Etc9, true, "Loop");
            AddPrizeReel(wheel, body, prizes);
        }
        else if (sheet.Jackpot >= 0)
        {
            // One object fills all five grade fields. A medal has a single grade, so whichever
            // field is shown or hidden, it is this text.
            SceneObject name = body.Letters(sheet.Text, 32, 12).Sized(104, 38).Hidden().SceneObject;
            link.grand = link.mega = link.major = link.minor = link.mini = name;
        }
        else
        {
            link.coinTextType = CoinVisual.CoinTextType.Multiple;
            // Two texts for one sum: a smaller white one that starts out as coinText, and a larger
            // one that starts hidden.
            link.multipleCoinText.items = [body.Letters("9.99M", 34, 12, Fonts.White).Sized(92, 40), body.Letters("9.99M", 40, 12).Sized(108, 46).Hidden()];
            link.coinText = link.multipleCoinText.items[0];
        }

        void Look(SymbolVisualType type, bool loops, params string[] animations) => symbol.Look(type, [.. animations.Select(name => Playing(figure, name, loops))]);
    }

    /// <summary>
    /// Both discs and the number start hidden, on medals with and without a badge alike. Orders 20
    /// and 21 keep them above the wheel, which is drawn at 12. The place holds the corner position
    /// while the shield inside it is scaled, so the clips do not move the badge.
    /// </summary>
    static void AddBadge(LinkSymbol1052 link, Component body)
    {
        Transform place = body.Child<Transform>("badge").At(45, 35), shield = place.Child<Transform>("shield");
        link.badge = shield.Sprite(Disc(Tone.Green, 42), 20, "active").Hidden().SceneObject;
        link.badge_idle = shield.Sprite(Disc(Tone.Teal, 42), 20, "idle").Hidden().SceneObject;
        link.badgeText = shield.Letters("3", 27, 21, Fonts.White).Sized(30, 32).Hidden();
        link.badgeAnim = place.Animate(new Clip("Rest").Scale(shield, 1, 1), new Clip("ScaleUp", 0.5f).Scale(shield, 2, 1, Ease.OutBack), new Clip("ScaleDown", 0.35f).Pulse(shield, 0.6f));
    }

    /// <summary>
    /// The emblem shows that the medal holds a wheel; the reel itself waits hidden above it until
    /// it is to spin. The sorting group at 12 keeps the reel's symbols together, over the emblem at
    /// 10 and under the badge.
    /// </summary>
    static void AddPrizeReel(LinkReelSymbol1052 link, Component body, SymbolPool prizes)
    {
        body.Sprite(Wheel(), 10, "emblem").Scaled(0.84f);
        Transform wheel = body.Child<Transform>("wheel").Hidden(), glass = wheel.Child<Transform>("glass");
        wheel.Add<SortingGroup>().sortingOrder = 12;
        link.reel = glass.AddPrizeReel<VerticalReel1052>(prizes);
        link.wheel = wheel.SceneObject;
        link.reelStrip = "14,45,15,41,13,44,16,43,12,42,11";

        // Every prize rests for a moment, to be read.
        link.slowdownAnimationCurve = Curves.Ease(Ease.InOutCubic, start: 0.6f);
        link.wheelSpinSound = link.Sound(Sounds.Toggle);
        link.resultSpinSound = link.Sound(Sounds.Anticipation);
        // Start and end last as long as the link's own times, so picture and logic stay in step.
        // The clips join without a jump because each begins at the scale 1.3 where the one before
        // ends. WheelEnd has keys at 0.7 and 0.9 seconds, so stopIntervalTime must stay above 0.9
        // to keep them in order.
        link.wheelAnimator = wheel.Animate(
            new Clip("Rest").Scale(glass, 1, 1),
            new Clip("WheelStart", link.wheelStartTime).Scale(glass, 1, 1.3f, Ease.OutBack),
            new Clip("WheelLoop", 0.4f).Along(glass, AnimatedProperty.Scale, (0, 1.3f), (0.2f, 1.35f), (0.4f, 1.3f)).Loops(),
            new Clip("WheelEnd", link.stopIntervalTime).Along(glass, AnimatedProperty.Scale, (0, 1.3f), (0.7f, 1.3f), (0.9f, 1.5f), (link.stopIntervalTime, 1)));
    }

    /// <summary>
    /// Skins only switch the extras: normal wears neither, wild wears ribbon and eagle, wildLink
    /// the eagle alone. Both hang beside the face and not in it, so they keep their size while the
    /// face pulses. Result ends at 0.8 and leaves the face smaller than it began.
    /// </summary>
    static Figure MakeMedal(Tone tone)
    {
        Transform parts = SceneObject.Blueprint("medal").Transform;
        SpriteRenderer light = parts.Light(Art.Glow(), sunlight.WithAlpha(0), 210, 0);
        Transform medal = parts.Child<Transform>("face");
        medal.Sprite(Disc(tone, 104), 1, "disc");
        medal.Sprite(Art.Icon("laurel", 112), 2, "laurel").At(0, -3);
        SpriteRenderer wild = parts.Sprite(WildRibbon(), 3, "wild").At(0, -40), wings = parts.Sprite(Art.Icon(Eagle, 46), 3, "eagle").At(-46, 32);
        return new Figure("medal", parts).Wears(LinkSymbolManager1052.SKIN_NORMAL).Wears("wild", wild, wings).Wears("wildLink", wings).Moves(
            Swell("Idle", 1, medal, light, 1, 0),
            Swell("Loop", 1.6f, medal, light, 1.03f, 0.4f),
            Swell("Hit", 0.5f, medal, light, 1.18f, 1),
            Swell("WildHit", 0.7f, medal, light, 1.2f, 1),
            Swell("Appear", 0.43f, medal, light, 1.3f, 1),
            Swell("Grow", 0.5f, medal, light, 1.2f, 0.9f),
            new Clip("Result", 0.5f).Along(medal, AnimatedProperty.Scale, (0, 1), (0.15f, 1.3f), (0.5f, 0.8f)).Fade(light, 1, 0));
    }

    /// <summary>
    /// The light rises from nothing to its full glow at half time and returns to nothing, so a
    /// looping clip has no jump in it. Hit lasts 0.5 seconds and is brightest at 0.25. With scale 1
    /// and glow 0, as in Idle, the figure rests.
    /// </summary>
    static Clip Swell(string name, float seconds, Component part, Component light, float scale, float glow) =>
        new Clip(name, seconds).Pulse(part, scale).Along(light, AnimatedProperty.Alpha, (0, 0), (seconds / 2, glow), (seconds, 0));

    static SymbolVisualElement Playing(SkeletonAnimation figure, string animation, bool loops) =>
        new() { currentType = SymbolVisualElementType.Skeleton, skeletonAnimation = figure, skeletonAnimationName = animation, skeletonLoop = loops };

    /// <summary>
    /// Tone and rounded width are part of the picture's name, which keeps the blue tile of 140 and
    /// the purple one of 187 apart. Two widths that round to the same number would get the same
    /// name.
    /// </summary>
    static Sprite Tile(Tone tone, float width) => Art.Draw(new Picture($"summit-tile-{tone}-{width:0}", width, cell.Y, c =>
    {
        Shades ground = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        SKRect box = new(0, 0, width, cell.Y);
        c.Box(box, 6, Ink.Round(width / 2, cell.Y / 2, width * 0.6f, ground.Light, ground.Main, ground.Edge));
        c.Box(box.Grown(-3), 8, Ink.Line(gold.Main, 3));
    }));

    /// <summary>
    /// A wheel is a medal that is neither coin nor jackpot: no worth, and a grade below zero.
    /// </summary>
    static bool IsWheel(SymbolSheet medal) => medal is { Worth: 0, Jackpot: < 0 };

    static Tone ToneOf(SymbolSheet medal) => IsWheel(medal) ? Tone.Pink : medal.Jackpot >= 0 ? gradeTones[medal.Jackpot] : Tone.Coral;

    /// <summary>On the pay table's square, as the reels show it. A coin stands for the sum, which goes with the bet.</summary>
    static void DrawMedal(SKCanvas c, SymbolSheet medal)
    {
        const float Side = 100;
        DrawDisc(c, ToneOf(medal), Side);
        Things.Picture(c, "laurel", new SKRect(-4, -1, Side + 4, Side + 7));
        if (IsWheel(medal))
            DrawWheel(c, Side / 2, Side * 0.34f);
        // The else branch serves jackpots and wheels alike, so a wheel has its text written over
        // the wedges.
        if (medal.Worth > 0)
            c.Inset(23, 21, 54, coin => Treasures.Coin(coin));
        else
            Write(medal.Text, new SKRect(6, 34, Side - 6, Side - 34));
        if (!Sheet1052.HasBadge(medal.Id))
            return;
        // Moves the origin to the upper right corner, where a badge of 40 reaches 8 past the side
        // and 6 past the top. The shift is not undone here, so the badge has to be drawn last.
        c.Translate(Side - 32, -6);
        DrawDisc(c, Tone.Green, 40);
        Write($"{Sheet1052.BadgeCount}", new SKRect(8, 9, 32, 31));

        void Write(string text, SKRect room)
        {
            using SKPath words = Lettering.Fit(text, room);
            // The outline goes first, or its inner half would cover the white letters.
            c.Draw(words, Ink.Around(Ink.Night, 6));
            c.Draw(words, Ink.Fill(SKColors.White));
        }
    }

    static Sprite Disc(Tone tone, float size) => Art.Draw(new Picture($"summit-disc-{tone}-{size}", size, size, c => DrawDisc(c, tone, size)));

    /// <summary>Enamel in a ring of gold.</summary>
    static void DrawDisc(SKCanvas c, Tone tone, float size)
    {
        Shades enamel = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        float middle = size / 2;
        // Three discs, each covering the middle of the last. At size 100 the radii are 49 for the
        // dark edge, 47.5 for the gold and 40 for the enamel, which leaves a gold ring 7.5 wide.
        c.Disc(middle, middle, middle - 1, Ink.Fill(gold.Edge));
        c.Disc(middle, middle, middle - 2.5f, Ink.Down(0, size, gold.Shine, gold.Main, gold.Dark));
        c.Disc(middle, middle, middle * 0.8f, Ink.Round(middle, middle * 0.7f, middle, enamel.Main, enamel.Dark, enamel.Edge));
    }

    /// <summary>The wheel that a gauge leads to, and that a medal can hold.</summary>
    static Sprite Wheel() => Art.Draw(new Picture("summit-wheel", 80, 80, c => DrawWheel(c, 40, 38)));

    static void DrawWheel(SKCanvas c, float middle, float radius)
    {
        const int Wedges = 8;
        Shades gold = Shades.Of(Tone.Gold);
        c.Disc(middle, middle, radius, Ink.Fill(gold.Edge));
        c.Disc(middle, middle, radius - 1.5f, Ink.Down(middle - radius, middle + radius, gold.Shine, gold.Main, gold.Dark));
        float rim = radius * 0.8f;
        for (int i = 0; i < Wedges; i++)
        {
            // Even wedges are red and the odd ones take turns in blue and green: red, blue, red,
            // green, and again. The pattern closes without two equal neighbours only if Wedges is
            // a multiple of four.
            Shades paint = Shades.Of(i % 2 == 0 ? Tone.Red : i % 4 == 1 ? Tone.Blue : Tone.Green);
            using SKPaint wedge = Ink.Round(middle, middle, rim, paint.Main, paint.Light);
            c.DrawArc(new SKRect(middle - rim, middle - rim, middle + rim, middle + rim), i * 360f / Wedges, 360f / Wedges, true, wedge);
            (float sine, float cosine) = MathF.SinCos(i * MathF.Tau / Wedges);
            // A white stud at the start of each wedge. At 0.89 of the radius it lies on the gold
            // ring, which begins at 0.8.
            c.Disc(middle + cosine * radius * 0.89f, middle + sine * radius * 0.89f, radius * 0.06f, Ink.Fill(SKColors.White));
        }

        // The hub goes on last, to cover the point where the wedges meet.
        c.Disc(middle, middle, radius * 0.3f, Ink.Fill(gold.Edge));
        c.Disc(middle, middle, radius * 0.25f, Ink.Down(middle - radius * 0.3f, middle + radius * 0.3f, gold.Shine, gold.Main));
    }

    /// <summary>Mountains behind mountains. They end at the same height on both sides, so that they run on through all reels.</summary>
    static void PaintRidges(SKCanvas c, SKRect reel)
    {
        (float Left, float Peak, float Saddle, float Second)[] ridges = [(0.36f, 0.1f, 0.27f, 0.2f), (0.5f, 0.34f, 0.45f, 0.3f), (0.7f, 0.56f, 0.66f, 0.5f), (0.88f, 0.74f, 0.86f, 0.78f)];
        SKColor far = Ink.Rgb("2f7fd6"), near = Ink.Rgb("0a2c6e");
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("0e3c8c"), Ink.Rgb("2a78d0"), Ink.Rgb("2a78d0")));
        // Heights are shares of the reel measured from its top, so a smaller number is a higher
        // peak. The ridges are listed from back to front, and each is painted over the one before.
        foreach ((int i, (float left, float peak, float saddle, float second)) in ridges.Index())
        {
            float At(float height) => reel.Top + height * reel.Height;
            // Even ridges peak at 0.3 and 0.76 of the width, odd ones at 0.22 and 0.68, so that
            // the peaks do not stand in line. The saddle lies 0.22 to the right of the first peak.
            float x = i % 2 == 0 ? 0.3f : 0.22f, mirrored = x + 0.46f;
            using SKPath ridge = Treasures.Polygon(
                [new(reel.Left, At(left)), new(reel.Left + x * reel.Width, At(peak)), new(reel.Left + (x + 0.22f) * reel.Width, At(saddle)),
                 new(reel.Left + mirrored * reel.Width, At(second)), new(reel.Right, At(left)), new(reel.Right, reel.Bottom), new(reel.Left, reel.Bottom)]);
            // With four ridges the shares are 0.25, 0.5, 0.75 and 1, so the nearest one has the
            // near colour in full.
            SKColor rock = Ink.Mix(far, near, (i + 1f) / ridges.Length);
            c.Draw(ridge, Ink.Down(At(Math.Min(peak, second)), At(left) + 60, rock.Lighter(0.14f), rock.Darker(0.1f)));
        }
    }

    /// <summary>Thick enough to hide the reels, and soft at its rim.</summary>
    static Sprite Cloud() => Art.Draw(new Picture("summit-cloud", 360, 210, c =>
    {
        (float X, float Y, float Radius)[] puffs = [(70, 130, 52), (290, 132, 52), (120, 92, 60), (236, 88, 64), (180, 74, 66), (180, 138, 62), (128, 146, 50), (238, 146, 50)];
        // All shadows are drawn before any white puff; in a single loop, the shadow of one puff
        // would darken its neighbour.
        foreach ((float x, float y, float radius) in puffs)
            c.Disc(x, y + 6, radius, Ink.Fill(Ink.Rgb("8ea4e0")).Soft(5));
        foreach ((float x, float y, float radius) in puffs)
            c.Disc(x, y, radius - 4, Ink.Down(y - radius, y + radius, SKColors.White, Ink.Rgb("f4f8ff"), Ink.Rgb("c2d0f6")).Soft(4));
    }));

    static Sprite WildRibbon() => Art.Draw(new Picture("summit-wild-ribbon", 104, 34, c =>
    {
        SKRect box = new(2, 2, 102, 32);
        c.Box(box, 12, Ink.Fill(Shades.Of(Tone.Purple).Dark));
        c.Box(box, 12, Ink.Line(Shades.Of(Tone.Gold).Main, 3));
        using SKPath word = Lettering.Fit("WILD", box.Grown(-5));
        c.Draw(word, Ink.Fill(SKColors.White));
    }));
}

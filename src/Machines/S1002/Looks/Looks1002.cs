/*
 * Builds the look of the Dragon Scrolls machine: its theme, the dragon beside the reels, the coin
 * shower of big wins, the win popups and the choice of three scrolls. The bundle's callback wires
 * these parts to the components that run them, DragonBurpInCoinShower, DragonStage1002 and
 * ChoicePopup1002. Much of that wiring goes by name or position: clip names, the order of the
 * choices and the order of the animator's clips must match what those components ask for.
 */
namespace Pelmora.Content.S1002;

using System.Numerics;
using Keltro;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Machine.S1002;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Dragon Scrolls: the temple's dragon spits coins when much is won, and keeps three scrolls.</summary>
public static class Looks1002
{
    /// <summary>
    /// Shared by the boxes, the click fields and the drawing. Much of DrawScroll uses fixed
    /// coordinates within 280 by 400, so a new size needs a new drawing.
    /// </summary>
    const float ScrollWidth = 280, ScrollHeight = 400;

    /// <summary>The dragon's coins fly over the popup of the win.</summary>
    const int AbovePopups = 100;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1002>(Sheet1002.Sheet, new Theme("Dragon Scrolls")
    {
        Scenery = Scenery.DragonTemple,
        Frame = FrameStyle.Lacquer,
        Plate = PlateShape.Disc,
        Wild = Badge.Medallion,
        Scatter = Badge.Diamond,
        Mood = Mood.Eastern,
        HasLargeSymbols = true,
        Main = Color.Hex("0e7a5f"),
        Accent = Color.Hex("ff8a2a"),
        Light = Color.Hex("ff3c8c"),
        Hero = "Dragon",
        Icons = new()
        {
            ["Tiger"] = "tiger-face",
            ["Koi Fish"] = "fish:gold",
            ["Lantern"] = "red-paper-lantern",
            ["Paper Fan"] = "folding-hand-fan",
            ["Coin"] = "ingot",
            ["Dragon"] = "dragon-face",
        },
    }, cabinet =>
    {
        AddDragon(cabinet.Machine);
        AddWins(cabinet);
        cabinet.AddMascot("tiger", isRight: true, 170, pedestal: 140);
        // Without a current build the ?. skips the argument as well, so the popup isn't even made.
        BundleBuild.Current?.Add(MakeChoice());
    });

    static void AddDragon(SlotMachine1002 machine)
    {
        Transform holder = machine.Child<Transform>("dragon").At(-518, -110);
        SpriteRenderer dragon = holder.Sprite(Art.Icon("dragon", 250), SortingOrders.Frame + 2, "body");
        dragon.FlipX = true;
        // Both tracks end on the values they start with, -3 degrees and scale 1, so the loop has
        // no jump.
        holder.Animate(new Clip("Rest", 3.2f).Along(dragon, AnimatedProperty.RotationZ, (0, -3), (1.6f, 3), (3.2f, -3)).Along(dragon, AnimatedProperty.Scale, (0, 1), (1.6f, 1.03f), (3.2f, 1)).Loops());

        // The burst's length equals that of the Burp clip below. With these pauses one cycle takes
        // between 1.3 and 1.7 seconds.
        DragonBurpInCoinShower shower = machine.Child<DragonBurpInCoinShower>("coin shower").At(-660, -210);
        (shower.duration, shower.delay) = (1.2f, new Vector2(0.1f, 0.5f));
        // Head and coins hang on a stage of their own, so Come and Go can scale both while Burp
        // moves and scales the head alone.
        Transform stage = shower.Child<Transform>("stage");
        SpriteRenderer head = stage.Sprite(Art.Icon("dragon-face", 330), AbovePopups + 1, "head");
        // The coins neither start by themselves nor loop, so each burst event plays them once.
        // Their delay of 0.3 seconds lets the head arrive first, as its move in Burp ends at 0.3.
        Particles coins = stage.CoinFountain(110, 1250).At(220, -50).Turned(-76);
        (coins.playOnAwake, coins.loop, coins.duration, coins.startDelay, coins.SortingOrder) = (false, false, 0.6f, 0.3f, AbovePopups);

        // They sweep along below the sum, and leave the title free.
        coins.spread = 9;

        // Its pull would turn with them.
        coins.useWorldSpace = true;
        coins.gravity *= Placing.Unit;
        // Coins leave from 0.3 to 0.9 seconds after the event and live up to 1.3, so the last can
        // be seen until 2.2, beyond the burst's 1.2. The last fifth of each life fades out.
        coins.startLifetime = new FloatRange(1, 1.3f);
        coins.colorOverLife = new([new ColorKey(Color.White, 0)], [new AlphaKey(1, 0), new AlphaKey(1, 0.8f), new AlphaKey(0, 1)]);
        // Come has to put the stage back to full size, since Go has shrunk it to nothing at the
        // end of the win before.
        Animator moves = shower.Animate(
            new Clip("Hidden", 1).Along(head, AnimatedProperty.Alpha, (0, 0)),
            new Clip("Burp", 1.2f).Along(head, AnimatedProperty.Alpha, (0, 1)).Move(head, new(-260, -160), new(160, -40), Ease.OutBack, 0, 0.3f)
                .Along(head, AnimatedProperty.RotationZ, (0, 20), (0.3f, 8), (0.42f, -24), (0.9f, -14), (1.2f, 20))
                .Along(head, AnimatedProperty.Scale, (0, 0.8f), (0.3f, 0.9f), (0.42f, 1.1f), (0.9f, 1.05f), (1.2f, 0)).Then("Hidden"),
            new Clip("Come", 0.1f).Scale(stage, 1, 1).Along(head, AnimatedProperty.Alpha, (0, 0)).Then("Hidden"),
            new Clip("Go", 0.2f).Scale(stage, 1, 0, Ease.InQuad));

        // A burst may outlast the popup, but isn't seen without it.
        machine.onBigWinPopupOpened.Bind(moves, nameof(Animator.SetTrigger), "Come");
        machine.onBigWinPopupClosed.Bind(moves, nameof(Animator.SetTrigger), "Go");
        // Sorting order only decides within a layer, so both join the popups' layer. There the
        // head, at 101, covers the coins at 100.
        head.SortingLayer = coins.SortingLayer = DrawingLayers.Popup;
        shower.OnLayer(DrawingLayers.Popup);
        // One event drives coins, head, sound and shaking, so they stay together whatever pause
        // was drawn.
        shower.onBurp.Bind(coins, nameof(Particles.Play));
        shower.onBurp.Bind(moves, nameof(Animator.SetTrigger), "Burp");
        shower.onBurp.Bind(machine.Sound(Sounds.CoinShower), nameof(SoundPlayer.Play));
        shower.onBurp.Bind(machine, nameof(machine.Shake));
        machine.bgObjectlist = [holder];
    }

    /// <summary>The dragon spits its coins where a symbol would cheer on the left.</summary>
    static void AddWins(Cabinet<SlotMachine1002> cabinet)
    {
        foreach (PopupBehaviour win in new Cards(cabinet.Theme, false, cabinet.Sheet).ListWins())
        {
            // The search passes true to take in inactive parts too, and yields null for a win
            // without a guest. Such a popup gets no DragonStage1002, while a guest without
            // children would make First throw.
            RectTransform? guest = win.GetComponentsInChildren<RectTransform>(true).FirstOrDefault(part => part.SceneObject.Name == "guest");
            if (guest is not null)
                win.Add<DragonStage1002>().figure = guest.Children.First().SceneObject;
            cabinet.AddPopup(win.CameUnasked());
        }
    }

    /// <summary>
    /// Relies on exactly three choices, in the order 10, 08, 05: a fourth would run past the
    /// colors, a missing one would fail at figures[2]. Their names become clip names that
    /// ChoicePopup1002 asks for by fixed text.
    /// </summary>
    static ChoicePopup MakeChoice()
    {
        const float Dark = 0.72f;
        ChoicePopup popup = Template.Ui<ChoicePopup>("ChoicePopup");
        popup.popupAutoCloser = popup.Add<PopupAutoCloser>();
        (popup.popupAutoCloser.type, popup.popupAutoCloser.duration) = (PopupClosingType.External, 15);
        // Dark is both the tint's alpha and the end of the fade in Begin, so the background
        // settles at the same darkness.
        Image night = popup.Picture(Art.White()).Named("night").Tinted(Color.Hex("2a0508").WithAlpha(Dark)).Filling(-400);
        Image light = popup.Rays(Color.Hex("ffb24a").WithAlpha(0.5f), 1100);
        popup.Sparkles(1100, 600, 16);
        Image title = popup.Headline("CHOOSE YOUR SCROLL", "ffd35a", "b3201a", 820, 110).At(0, 276);

        SkeletonAnimSetter1002 scrolls = popup.Add<SkeletonAnimSetter1002>();
        FreeSpinChoice[] choices = Sheet1002.Sheet.FreeSpins!.Choices;
        string[] colors = ["2c8f5a", "2f62c8", "c42a2a"];
        // The middle scroll is the origin: the places are x = -350, 0 and 350, which leaves 70
        // between boxes 280 wide.
        RectTransform[] places = [.. choices.Select((choice, i) => popup.Box("scroll " + choice.Name, ScrollWidth, ScrollHeight).At((i - 1) * 350, -40))];
        SkeletonGraphic[] figures = [.. choices.Select((choice, i) => MakeScroll(places[i], choice, colors[i]))];
        (scrolls.scroll_10, scrolls.scroll_8, scrolls.scroll_5) = (figures[0], figures[1], figures[2]);
        // Each scroll gets a click field over its whole box, in the order of the choices, so a
        // button's index names its choice. An alpha of 0.004 is about one step of 255, too faint
        // to see.
        popup.choices = [.. places.Select(place =>
        {
            Image field = place.Picture(Art.White(), ScrollWidth, ScrollHeight).Tinted(Color.White.WithAlpha(0.004f));
            field.HitTarget = true;
            return field.Add<Button>();
        })];

        // The scrolls drop in one after another, a quarter of a second apart. The last moves from
        // 0.75 to 1.35 seconds, which still fits into the clip's 1.45.
        Clip begin = new Clip("Begin", 1.45f).Fade(night, 0, Dark, end: 0.2f).Scale(title, 0.3f, 1, Ease.OutBack, 0, 0.4f).Scale(light, 0, 1, Ease.OutCubic, 0, 0.8f);
        for (int i = 0; i < places.Length; i++)
            begin.Move(places[i], new(0, 620), new(0, 0), Ease.OutBack, 0.25f + i * 0.25f, 0.85f + i * 0.25f);
        // Moves are offsets from a scroll's own place, so (1 - i) * 350 cancels (i - 1) * 350: the
        // left one goes 350 to the right, the middle one stays, and the picked scroll always ends
        // in the centre. The others are gone after 0.3 seconds.
        Clip[] picks = [.. choices.Select((choice, picked) =>
        {
            Clip pick = new Clip(choice.Name + "_over", 1.3f).Fade(title, 1, 0, Ease.Linear, 0, 0.2f);
            for (int i = 0; i < places.Length; i++)
                if (i == picked)
                    pick.Move(places[i], new(0, 0), new((1 - i) * 350, 20), Ease.InOutCubic, 0.1f, 0.55f).Along(places[i], AnimatedProperty.Scale, (0, 1), (0.15f, 0.92f), (0.6f, 1.28f), (1.3f, 1.22f));
                else
                    pick.Fade(places[i], 1, 0, Ease.OutQuad, 0, 0.3f).Scale(places[i], 1, 0.7f, Ease.InQuad, 0, 0.3f);
            return pick;
        })];

        // The machine changes its look behind it meanwhile.
        Animator animator = popup.Animate([begin, .. picks, new Clip("Close", 0.35f).Fade(popup, 1, 0)]);
        // Takes the name from the clip itself; ChoicePopup1002 sends "Begin" as fixed text, so a
        // renamed clip has to be changed there too.
        popup.Add<PopupAnimator>().With(coming => (coming.animator, coming.openAnimation) = (animator, begin.Name));
        ChoicePopup1002 dressing = popup.Add<ChoicePopup1002>();
        dressing.pickSound = popup.Sound(Sounds.Magic);
        // The clips were handed over as Begin, the picks, then Close, so state 1 is the first
        // pick. Its 1.3 seconds stand for every pick, as all three have the same length; giving
        // them different lengths would close the popup at the wrong time.
        dressing.endAnimParser = popup.Add<AnimatorParser>();
        (dressing.endAnimParser.animator, dressing.endAnimParser.animation) = (animator, animator.Controller!.states[1].clip);
        return popup;
    }

    /// <summary>
    /// Makes a figure of two layers, a glow at order 0 and the paper at 1 in front of it. Its clips
    /// are called after the choice, such as "10_idle" and "10_over", the names ChoicePopup1002
    /// passes on when a scroll rolls out.
    /// </summary>
    static SkeletonGraphic MakeScroll(Component place, FreeSpinChoice choice, string color)
    {
        Transform parts = SceneObject.Blueprint("scroll " + choice.Name).Transform;
        SpriteRenderer glow = parts.Sprite(Art.Glow(), 0, "glow").Tinted(Color.Hex("ffc04a")).Scaled(4.4f);
        glow.SharedMaterial = LightParts.Shining();
        SpriteRenderer paper = parts.Sprite(Art.Draw(new Picture($"scroll-{choice.Name}-{choice.Multiplier}-{color}", ScrollWidth, ScrollHeight, c => DrawScroll(c, choice, Ink.Rgb(color)))), 1, "paper");
        // The glow is held at alpha 0 here, so only the scroll that plays the other clip shines.
        Clip idle = new Clip(choice.Name + "_idle", 3).Along(paper, AnimatedProperty.RotationZ, (0, -1), (1.5f, 1), (3, -1)).Along(glow, AnimatedProperty.Alpha, (0, 0), (3, 0)).Loops();
        Clip over = new Clip(choice.Name + "_over", 1.2f).Along(paper, AnimatedProperty.Scale, (0, 1), (0.6f, 1.06f), (1.2f, 1)).Along(glow, AnimatedProperty.Alpha, (0, 0.35f), (0.6f, 0.9f), (1.2f, 0.35f)).Loops();
        return (SkeletonGraphic)new Figure("scroll", parts).Moves(idle, over).PutInto(place);
    }

    /// <summary>
    /// Paints from back to front, as later shapes cover earlier ones: shadow, paper, the pale
    /// dragon, corners, shades, rollers, then the writing and the sign.
    /// </summary>
    static void DrawScroll(SKCanvas c, FreeSpinChoice choice, SKColor color)
    {
        const float Roll = 17;
        Shades gold = Shades.Of(Tone.Gold);
        SKColor ink = color.Darker(0.55f);
        SKRect paper = new(26, 30, ScrollWidth - 26, ScrollHeight - 30), face = paper.Grown(-13);
        c.Box(paper.Moved(0, 6), 6, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(6));
        c.Box(paper, 4, Ink.Shade(Ink.Across(paper.Left, 0, paper.Right, 0, color.Darker(0.4f), color, color.Darker(0.1f), color, color.Darker(0.4f))));
        c.Box(paper.Grown(-9), 3, Ink.Down(paper.Top, paper.Bottom, gold.Light, gold.Main, gold.Dark));
        c.Box(face, 2, Ink.Down(face.Top, face.Bottom, Ink.Rgb("fff8dc"), Ink.Rgb("fbe7b2"), Ink.Rgb("eecb86")));

        // A dragon in pale ink, below the writing.
        using (SKPaint faint = new() { Color = SKColors.White.Fade(0.2f), ColorFilter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn) })
        {
            // The layer's paint acts on the finished picture when it is restored. SrcIn keeps the
            // picture's shape but swaps its colors for the scroll's, and the alpha of 0.2 applies
            // once to the whole, so overlapping parts don't add up.
            c.SaveLayer(faint);
            Things.Picture(c, "dragon", SKRect.Create(ScrollWidth / 2 - 88, 50, 176, 176));
            c.Restore();
        }
        using SKPath corner = Shapes.Svg("M46 84V54H76M54 74V62H66");
        // One corner serves for all four by mirroring about the centre at (140, 200): the point
        // (46, 84) lands on (234, 84) for i = 1 and on (46, 316) for i = 2. Save and Restore keep
        // one mirroring from adding to the next.
        for (int i = 0; i < 4; i++)
        {
            c.Save();
            c.Scale(i % 2 == 0 ? 1 : -1, i < 2 ? 1 : -1, ScrollWidth / 2, ScrollHeight / 2);
            c.Draw(corner, Ink.Line(color.Fade(0.75f), 3));
            c.Restore();
        }
        // The ink fades away from both ends towards the middle, like a shadow the rollers cast on
        // the paper.
        c.Box(new SKRect(face.Left, face.Top, face.Right, face.Top + 26), 0, Ink.Down(face.Top, face.Top + 26, ink.Fade(0.45f), ink.Fade(0)));
        c.Box(new SKRect(face.Left, face.Bottom - 26, face.Right, face.Bottom), 0, Ink.Down(face.Bottom - 26, face.Bottom, ink.Fade(0), ink.Fade(0.35f)));

        // The rollers sit at y = 26 and 374 and come after the paper, so they hide its ends at 30
        // and 370. Each dark box reaches 1.5 further than the one painted over it, which leaves an
        // outline.
        foreach (float y in (ReadOnlySpan<float>)[26, ScrollHeight - 26])
        {
            c.Box(new SKRect(4, y - 10, ScrollWidth - 4, y + 10), 9, Ink.Fill(gold.Edge));
            c.Box(new SKRect(5.5f, y - 8.5f, ScrollWidth - 5.5f, y + 8.5f), 8, Ink.Down(y - 9, y + 9, gold.Shine, gold.Light, gold.Main, gold.Dark));
            c.Box(new SKRect(19, y - Roll - 1.5f, ScrollWidth - 19, y + Roll + 1.5f), 12, Ink.Fill(ink));
            c.Box(new SKRect(20.5f, y - Roll, ScrollWidth - 20.5f, y + Roll), 11, Ink.Down(y - Roll, y + Roll, color.Lighter(0.2f), color.Lighter(0.45f), color, color.Darker(0.5f)));
            // The bands cover 32 to 42 and 238 to 248, the same distance from either side of the
            // 280.
            foreach (float band in (ReadOnlySpan<float>)[32, ScrollWidth - 42])
                c.Box(new SKRect(band, y - Roll, band + 10, y + Roll), 2, Ink.Down(y - Roll, y + Roll, gold.Light, gold.Shine, gold.Main, gold.Dark));
        }
        Write(c, $"{choice.Spins}", new SKRect(66, 66, ScrollWidth - 66, 176), 9, Ink.Rgb("fffbe8"), color.Lighter(0.3f), color, color.Darker(0.45f));
        Write(c, "FREE SPINS", new SKRect(54, 190, ScrollWidth - 54, 220), 0, Ink.Rgb("6a3a10"), Ink.Rgb("6a3a10"));
        // Three boxes, each smaller than the one before, leave a dark rim and a golden frame
        // around the colored field.
        SKRect sign = new(54, 238, ScrollWidth - 54, 340);
        c.Box(sign, 18, Ink.Fill(ink));
        c.Box(sign.Grown(-2), 16, Ink.Down(sign.Top, sign.Bottom, gold.Shine, gold.Light, gold.Main, gold.Dark));
        c.Box(sign.Grown(-6), 12, Ink.Down(sign.Top, sign.Bottom, color.Lighter(0.25f), color, color.Darker(0.45f)));
        Write(c, $"X{choice.Multiplier}", new SKRect(70, 250, ScrollWidth - 70, 305), 6, ink, SKColors.White, Ink.Rgb("ffe870"), Ink.Rgb("ffb02a"));
        Write(c, "ALL WINS", new SKRect(80, 311, ScrollWidth - 80, 328), 0, ink, SKColors.White);
    }

    /// <param name="edge">How far the letters' edge reaches around them.</param>
    static void Write(SKCanvas c, string words, SKRect box, float edge, SKColor around, params SKColor[] colors)
    {
        using SKPath path = Lettering.Fit(words, box);
        // The edge comes first, so the letters lie on top of it. With an edge of 0 the surrounding
        // color has no effect.
        if (edge > 0)
            c.Draw(path, Ink.Around(around, edge));
        // A single color fills evenly. Several run down the bounds of the letters and not of the
        // box, so the whole range shows even where the fitted words are lower than their box.
        c.Draw(path, colors.Length == 1 ? Ink.Fill(colors[0]) : Ink.Down(path.Bounds.Top, path.Bounds.Bottom, colors));
    }
}

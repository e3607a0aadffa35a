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
        Main = Color.Hex("0e7a5f"),
        Accent = Color.Hex("ff8a2a"),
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
        BundleBuild.Current?.Add(MakeChoice());
    });

    static void AddDragon(SlotMachine1002 machine)
    {
        Transform holder = machine.Child<Transform>("dragon").At(-518, -110);
        SpriteRenderer dragon = holder.Sprite(Art.Icon("dragon", 250), SortingOrders.Frame + 2, "body");
        dragon.FlipX = true;
        holder.Animate(new Clip("Rest", 3.2f).Along(dragon, AnimatedProperty.RotationZ, (0, -3), (1.6f, 3), (3.2f, -3)).Along(dragon, AnimatedProperty.Scale, (0, 1), (1.6f, 1.03f), (3.2f, 1)).Loops());

        DragonBurpInCoinShower shower = machine.Child<DragonBurpInCoinShower>("coin shower").At(-660, -210);
        (shower.duration, shower.delay) = (1.2f, new Vector2(0.1f, 0.5f));
        SpriteRenderer head = shower.Sprite(Art.Icon("dragon-face", 330), AbovePopups + 1, "head");
        Particles coins = shower.CoinFountain(110, 1250).At(150, 60).Turned(-38);
        (coins.playOnAwake, coins.loop, coins.duration, coins.startDelay, coins.SortingOrder) = (false, false, 0.6f, 0.3f, AbovePopups);
        Animator moves = shower.Animate(
            new Clip("Hidden", 1).Along(head, AnimatedProperty.Alpha, (0, 0)),
            new Clip("Burp", 1.2f).Along(head, AnimatedProperty.Alpha, (0, 1)).Move(head, new(-260, -160), new(130, 40), Ease.OutBack, 0, 0.3f)
                .Along(head, AnimatedProperty.RotationZ, (0, 20), (0.3f, 8), (0.42f, -24), (0.9f, -14), (1.2f, 20))
                .Along(head, AnimatedProperty.Scale, (0, 0.8f), (0.3f, 0.9f), (0.42f, 1.2f), (0.9f, 1.1f), (1.2f, 0)).Then("Hidden"));
        head.SortingLayer = coins.SortingLayer = DrawingLayers.Popup;
        shower.OnLayer(DrawingLayers.Popup);
        shower.onBurp.Bind(coins, nameof(Particles.Play));
        shower.onBurp.Bind(moves, nameof(Animator.SetTrigger), "Burp");
        shower.onBurp.Bind(machine.Sound(Sounds.CoinShower), nameof(SoundPlayer.Play));
        shower.onBurp.Bind(machine, nameof(machine.Shake));
        machine.bgObjectlist = [holder];
    }

    static ChoicePopup MakeChoice()
    {
        ChoicePopup popup = Template.Ui<ChoicePopup>("ChoicePopup");
        popup.popupAutoCloser = popup.Add<PopupAutoCloser>();
        (popup.popupAutoCloser.type, popup.popupAutoCloser.duration) = (PopupClosingType.External, 15);
        popup.Picture(Art.White()).Tinted(Color.Hex("2a0508").WithAlpha(0.72f)).Filling(-400);
        Image light = popup.Rays(Color.Hex("ffb24a").WithAlpha(0.5f), 1100);
        popup.Sparkles(1100, 600, 16);
        Image title = popup.Headline("CHOOSE YOUR SCROLL", "ffd35a", "b3201a", 820, 110).At(0, 276);

        SkeletonAnimSetter1002 scrolls = popup.Add<SkeletonAnimSetter1002>();
        FreeSpinChoice[] choices = Sheet1002.Sheet.FreeSpins!.Choices;
        string[] colors = ["2c8f5a", "2f62c8", "c42a2a"];
        RectTransform[] places = [.. choices.Select((choice, i) => popup.Box("scroll " + choice.Name, ScrollWidth, ScrollHeight).At((i - 1) * 350, -40))];
        SkeletonGraphic[] figures = [.. choices.Select((choice, i) => MakeScroll(places[i], choice, colors[i]))];
        (scrolls.scroll_10, scrolls.scroll_8, scrolls.scroll_5) = (figures[0], figures[1], figures[2]);
        popup.choices = [.. places.Select(place =>
        {
            Image field = place.Picture(Art.White(), ScrollWidth, ScrollHeight).Tinted(Color.White.WithAlpha(0.004f));
            field.HitTarget = true;
            return field.Add<Button>();
        })];

        Clip begin = new Clip("Begin", 1.45f).Scale(title, 0.3f, 1, Ease.OutBack, 0, 0.4f).Scale(light, 0, 1, Ease.OutCubic, 0, 0.8f);
        for (int i = 0; i < places.Length; i++)
            begin.Move(places[i], new(0, 620), new(0, 0), Ease.OutBack, 0.25f + i * 0.25f, 0.85f + i * 0.25f);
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
        Animator animator = popup.Animate([begin, .. picks]);
        ChoicePopup1002 dressing = popup.Add<ChoicePopup1002>();
        dressing.pickSound = popup.Sound(Sounds.Magic);
        dressing.endAnimParser = popup.Add<AnimatorParser>();
        (dressing.endAnimParser.animator, dressing.endAnimParser.animation) = (animator, animator.Controller!.states[1].clip);
        return popup;
    }

    static SkeletonGraphic MakeScroll(Component place, FreeSpinChoice choice, string color)
    {
        Transform parts = SceneObject.Blueprint("scroll " + choice.Name).Transform;
        SpriteRenderer glow = parts.Sprite(Art.Glow(), 0, "glow").Tinted(Color.Hex("ffc04a")).Scaled(4.4f);
        glow.SharedMaterial = LightParts.Shining();
        SpriteRenderer paper = parts.Sprite(Art.Draw(new Picture($"scroll-{choice.Name}-{choice.Multiplier}-{color}", ScrollWidth, ScrollHeight, c => DrawScroll(c, choice, Ink.Rgb(color)))), 1, "paper");
        Clip idle = new Clip(choice.Name + "_idle", 3).Along(paper, AnimatedProperty.RotationZ, (0, -1), (1.5f, 1), (3, -1)).Along(glow, AnimatedProperty.Alpha, (0, 0), (3, 0)).Loops();
        Clip over = new Clip(choice.Name + "_over", 1.2f).Along(paper, AnimatedProperty.Scale, (0, 1), (0.6f, 1.06f), (1.2f, 1)).Along(glow, AnimatedProperty.Alpha, (0, 0.35f), (0.6f, 0.9f), (1.2f, 0.35f)).Loops();
        return (SkeletonGraphic)new Figure("scroll", parts).Moves(idle, over).PutInto(place);
    }

    static void DrawScroll(SKCanvas c, FreeSpinChoice choice, SKColor color)
    {
        Shades gold = Shades.Of(Tone.Gold);
        SKRect paper = new(26, 30, ScrollWidth - 26, ScrollHeight - 30);
        c.Box(paper.Moved(0, 6), 6, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(6));
        c.Box(paper, 4, Ink.Fill(color.Darker(0.2f)));
        c.Box(paper.Grown(-9), 3, Ink.Fill(gold.Main));
        c.Box(paper.Grown(-12), 3, Ink.Down(40, 360, Ink.Rgb("fff3cf"), Ink.Rgb("f7dda0"), Ink.Rgb("e8c27a")));
        foreach (float y in (ReadOnlySpan<float>)[26, ScrollHeight - 26])
        {
            c.Box(new SKRect(4, y - 9, ScrollWidth - 4, y + 9), 8, Ink.Down(y - 9, y + 9, gold.Shine, gold.Main, gold.Dark));
            c.Box(new SKRect(20, y - 17, ScrollWidth - 20, y + 17), 12, Ink.Down(y - 17, y + 17, color.Lighter(0.4f), color, color.Darker(0.5f)));
        }
        Write(c, $"{choice.Spins}", new SKRect(70, 66, ScrollWidth - 70, 176), color.Darker(0.15f));
        Write(c, "FREE SPINS", new SKRect(54, 188, ScrollWidth - 54, 220), Ink.Rgb("6a3a10"));
        c.Box(new SKRect(56, 238, ScrollWidth - 56, 338), 18, Ink.Down(238, 338, color.Lighter(0.2f), color, color.Darker(0.35f)));
        Write(c, $"X{choice.Multiplier}", new SKRect(70, 246, ScrollWidth - 70, 306), SKColors.White);
        Write(c, "ALL WINS", new SKRect(80, 311, ScrollWidth - 80, 330), Ink.Rgb("ffe9a8"));
    }

    static void Write(SKCanvas c, string words, SKRect box, SKColor color)
    {
        using SKPath path = Lettering.Fit(words, box);
        c.Draw(path, Ink.Fill(color));
    }
}

/*
 * Builds the scene of the jackpot pick bonus and hands its parts to PickBonus1013. AddPick puts it
 * under a hidden root: water and sea life first, then a canvas with four jackpot labels, the board
 * of bubbles and the result view; a popup with its own clip comes last. The four jackpots are
 * known by a kind from 0 to 3, which picks name, colour, place and result ground alike, so these
 * orders must agree.
 */
namespace Pelmora.Content.S1013;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1013;
using SlotGame.Popup;
using static SlotGame.Machine.S1013.PickBonus1013;

/// <summary>The bubbles, high above the sea bed.</summary>
partial class Looks1013
{
    /// <summary>
    /// In the order of Sheet1013.Prizes, as AddPick uses it: grand, major, minor, mini.
    /// </summary>
    static Tone[] KindTones => [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green];

    static void AddPick(Cabinet<SlotMachine1013> cabinet)
    {
        SlotMachine1013 machine = cabinet.Machine;
        PickBonus1013 pick = machine.pickBonus = machine.Child<PickBonus1013>("pick").At(0, machine.pickBonusPosY / Placing.Unit);
        Transform root = pick.Child<Transform>("root").Hidden();
        pick.root = root.SceneObject;
        machine.pickBG1 = root.Sprite(Art1013.Shallows(), SortingOrders.Background + 2).At(0, -270);
        // The picture is only 16 by 256, because its colours change just from top to bottom; the
        // stretch makes it 1920 by 1536.
        machine.pickBG1.Transform.LocalScale = new(120, 6, 1);
        machine.pickBG2 = root.Sprite(Art.Rays(), SortingOrders.Background + 3).At(0, 560).Scaled(2.6f).Swaying(6, 7);
        root.Sprite(Art1013.DistantReef(), SortingOrders.Background + 3, "reef").At(0, -290);
        AddDeep(root);
        Canvas stage = cabinet.AddCanvas(root, SortingOrders.Display);
        stage.Bubbles(1300, 900, 8);
        // The side mirrors the place, to -566 and 566. It also makes the last argument 5 or 7, so
        // that the two curtains don't sway alike.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            stage.Picture(Art1013.KelpCurtain()).At(side * 566, 290 - Art1013.KelpHeight / 2).Swaying(1, 6 + side);
        // Puts the fish at (-430, -140) and the turtle at (430, 0).
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            stage.Picture(Art.Icon(side < 0 ? "tropical-fish:flip" : "turtle", 130)).At(side * 430, side * 70 - 70).Floating(14);
        pick.poolRoot = stage.Box("pool").SceneObject;
        pick.grandPickInfo = AddKind(stage, 0);
        pick.majorPickInfo = AddKind(stage, 1);
        pick.minorPickInfo = AddKind(stage, 2);
        pick.miniPickInfo = AddKind(stage, 3);
        pick.topPick = stage.Title("MATCH 3 SHELLS TO WIN", 36).At(0, 136).SceneObject;
        pick.topResult = stage.Title("JACKPOT WON!", 44).At(0, 134).SceneObject;

        RectTransform field = stage.Box("field").At(0, -76);
        // Gives enough bubbles for each kind to be hidden Needed times.
        pick.bubbleButtonList = field.PickBoard(Kinds * Needed, Columns, 172, 122, Art.Bubble(8));
        pick.symbolRoot = field.Box("symbols");
        Figure bubble = MakeBubble();
        foreach (Button button in pick.bubbleButtonList)
            bubble.PutInto(button).initialLoop = false;
        pick.bubbleSelectSFX = pick.Sound(Sounds.Pop);
        pick.bubbleAppearedSFX1 = pick.Sound(Sounds.Bubbles).With(sound => sound.volume = 0.3f);
        pick.bubbleAppearedSFX2 = pick.Sound(Sounds.Pop).With(sound => sound.pitch = 1.4f);
        pick.hitSFX = pick.Sound(Sounds.Alarm);
        pick.resultSFX = pick.Sound(Sounds.Jackpot).With(sound => sound.depth = SlotMachine1013.SoundDepth + 1);
        AddResult(cabinet.Theme, pick, stage);
        // The result view was added after this title and would cover it, so the title goes to the
        // end, to be drawn last.
        pick.topResult.Transform.SetAsLastSibling();

        PopupBehaviour popup = Template.Ui<PopupBehaviour>(SlotMachine1013.POPUP_PICK_BONUS);
        RectTransform card = popup.Box("card").At(0, -40);
        card.Rays(Color.Hex("8af0ff"), 900);
        card.Burst(60, 900, Art.Bubble());
        card.Board(cabinet.Theme, 860, 190);
        card.Word("BUBBLE JACKPOT", cabinet.Theme.Bright, 92, 760);
        popup.Sound(Sounds.FreeSpinsStart).triggerType = SlotGame.Sound.AudioTriggerType.OnEnable;
        // Grows for 0.4 seconds, fades from 1.7 to 2, and closes at 2.05, when nothing is left to
        // see and the clip of 2.1 is still running.
        popup.Animate(new Clip("Show", 2.1f).Scale(card, 0.2f, 1, Ease.OutBack, 0, 0.4f).Fade(card, 1, 0, start: 1.7f, end: 2).Call(2.05f, popup.Close));
        cabinet.AddPopup(popup);
    }

    /// <summary>Whom the camera meets on its way up.</summary>
    static void AddDeep(Transform root)
    {
        foreach ((string icon, float size, float x, float y) in (ReadOnlySpan<(string, float, float, float)>)
            [("whale", 300, 110, -532), ("fish", 62, -330, -440), ("fish", 50, -270, -480), ("fish", 56, -390, -495), ("fish", 44, -320, -530), ("jellyfish", 90, 410, -600), ("jellyfish", 64, 340, -655)])
            root.Sprite(Art.Icon(icon, size), SortingOrders.Background + 4).At(x, y).Tinted(Color.Hex("6cc4e8"));
    }

    static Figure MakeBubble()
    {
        Transform parts = SceneObject.Blueprint("bubble").Transform, body = parts.Child<Transform>("body");
        body.Sprite(Art.Pearl(104, Tone.Teal)).Tinted(Color.White.WithAlpha(0.6f));
        body.Sprite(Art.Bubble(118), 1);
        body.Sprite(Art.Icon("white-question-mark", 52), 2);
        // Height gives way as width grows, so that the bubble's area hardly changes: 1.12 x 0.9 is
        // about 1.01, and 0.93 x 1.08 about 1. The moves act on body, which leaves the transform
        // of parts free for placing.
        return new Figure("bubble", parts).Moves(
            new Clip("appear", 0.4f).Scale(body, 0, 1, Ease.OutBack),
            new Clip(BubbleMove, 0.7f).Along(body, AnimatedProperty.ScaleX, (0, 1), (0.2f, 1.12f), (0.45f, 0.93f), (0.7f, 1))
                .Along(body, AnimatedProperty.ScaleY, (0, 1), (0.2f, 0.9f), (0.45f, 1.08f), (0.7f, 1)));
    }

    /// <summary>One figure serves as the jackpot's label and as what its bubbles hold.</summary>
    static PickInfo AddKind(Component stage, int kind)
    {
        string name = Sheet1013.Prizes[kind].Name;
        Transform parts = SceneObject.Blueprint(name).Transform;
        SpriteRenderer light = parts.Sprite(Art.Glow(220)).Tinted(Gold), shell = parts.Sprite(Scallop(kind), 1);

        // In the place of the amount, which goes when it is won.
        SpriteRenderer won = parts.Sprite(Art1013.Won(), 2, "won").At(0, -71).Hidden();
        // Clip names begin with the kind's name, which PickInfo.name carries too. Idle hides the
        // WON! picture and both hit moves show it, so a return to Idle clears it.
        Figure figure = new Figure(name, parts).Moves(
            Move(Idle, 1.6f, 0.3f).Pulse(shell, 1.05f).Hide(won),
            Move(Found, 0.5f, 1).Pulse(shell, 1.3f),
            Move(Picked, 0.4f, 1).Scale(shell, 0.2f, 1, Ease.OutBack),
            Move(Collected, 2, 0).Along(shell, AnimatedProperty.RotationZ, (0, 0), (0.5f, 4), (1.5f, -4), (2, 0)),
            Move(Hit, 0.6f, 1).Pulse(shell, 1.5f).Show(won),
            Move(HitIdle, 0.6f, 1).Pulse(shell, 1.18f).Show(won));
        // Centres the four labels, at -339, -113, 113 and 339.
        RectTransform label = stage.Box(name).At((kind - 1.5f) * 226, 206);
        label.Picture(Art.Panel(KindTones[kind]), 214, 50).At(0, -16);
        return new()
        {
            name = name,
            jackpotSkel = (SkeletonGraphic)figure.PutInto(label.Box("shell").At(0, 38).Scaled(0.8f)),
            jackpotText = label.Number("100,000,000", 30).At(0, -18, 190, 34),
            symbolTemplate = (SkeletonGraphic)figure.PutInto(stage).Hidden(),
        };

        // The glow peaks halfway and ends as it began, so a move can repeat without a jump: Idle
        // goes from 0.15 to 0.3 at 0.8 seconds and back. A glow of 0, as in Collected, keeps the
        // light dark.
        Clip Move(string suffix, float seconds, float glow) => new Clip(name + suffix, seconds).Along(light, AnimatedProperty.Alpha, (0, glow / 2), (seconds / 2, glow), (seconds, glow / 2));
    }

    static Sprite Scallop(int kind) => Art1013.Scallop(Sheet1013.Prizes[kind].Name.ToUpperInvariant(), KindTones[kind]);

    static void AddResult(Theme theme, PickBonus1013 pick, Component stage)
    {
        RectTransform result = stage.Box("result").At(0, -76).Hidden();
        // Follows KindTones, so that the index in grounds is the kind. The grounds are made before
        // the amount and the button, which therefore lie on top.
        SceneObject[] grounds = [.. KindTones.Select((tone, kind) =>
        {
            RectTransform ground = result.Box("ground");
            ground.Rays(Shades.Of(tone).Light.ToColor(), 700);
            ground.Burst(50, 1000, Art.TurningCoin(1), Art.Gem(tone));
            ground.Picture(Scallop(kind), 204, 168).At(0, 100).Breathing(0.05f, 1);
            return ground.SceneObject;
        })];
        pick.resultGrandBG = grounds[0];
        pick.resultMajorBG = grounds[1];
        pick.resultMinorBG = grounds[2];
        pick.resultMiniBG = grounds[3];
        pick.resultCoinText = result.Board(theme, 560, 116).At(0, -36).Number("100,000,000", 70).Sized(480, 80).ShowsTotal();
        pick.collectButton = result.Button("COLLECT", width: 240).At(0, -140).Click(pick.Collect);
        result.Animate(new Clip("Show", 0.4f).Scale(result, 0.3f, 1, Ease.OutBack));
        pick.resultRoot = result.SceneObject;
    }
}

/*
 * Builds the four mini games and the panel that shows their wins. AddMiniGames makes the hidden
 * feature, one win panel that all the games share, and then the games through AddRed, AddPurple,
 * AddBlue and AddGreen. Each of these calls AddGame for the booth and the reels, then AddDisplay
 * for the animated box on the left, and fills that box with its own pictures. A game's number
 * counts from 1, and the tables of tones, icons, titles and rules are read at that number less
 * one, so they must keep the same order.
 */
namespace Pelmora.Content.S1053;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1053;

using static Pelmora.Contract.Sheet1053;

/// <summary>Each mini game is a booth in the window: reels in the middle, its own display on the left, the win on the right.</summary>
partial class Looks1053
{
    /// <summary>
    /// Wing is how far the display and the win panel stand to the left and right of the middle.
    /// BoothY is the height of the reels' centre, used for the well, its outline and the game
    /// itself so that they stay aligned.
    /// </summary>
    const float Wing = 330, BoothY = -22;
    const int Booth = SortingOrders.Symbol - 8, BoothFront = SortingOrders.Frame - 2;

    static readonly Vector2 miniCell = cell * MiniScale;

    static readonly string[] gameRules =
        ["5 SPINS: THE WHEEL MULTIPLIES EVERY WIN", "COINS STAY: FILL ALL NINE TO DOUBLE THEM", "3 SPINS, AND MORE WHILE NEW ONES STICK", "5 RESPINS, AND MORE WHILE THEY WIN"];

    /// <summary>
    /// The clips scale the body and not the display. Close has shrunk it to nothing at 0.22, so
    /// Unactive at 0.24 switches off something that can no longer be seen, and the call still falls
    /// inside the clip of 0.3. SkipIntro sets the full size at once.
    /// </summary>
    static Animator Opening(MiniGameUI1053 ui, Component body, params Clip[] more) => ui.animator = ui.Animate([
        new Clip("Open", 0.5f).Scale(body, 0, 1, Ease.OutBack), new Clip("SkipIntro").Scale(body, 1, 1),
        new Clip("Close", 0.3f).Scale(body, 1, 0, Ease.InBack, 0, 0.22f).Call(0.24f, ui.Unactive), .. more]);

    void AddMiniGames()
    {
        MiniGameFeature1053 feature = Machine.miniGameFeature = Machine.Child<MiniGameFeature1053>("mini games").At(middle.X, middle.Y).Hidden();
        MiniGameWinPanel1053 panel = cabinet.AddCanvas(feature, BoothFront).Child<MiniGameWinPanel1053>("win").At(Wing, -120).Hidden();
        RectTransform body = panel.Box("body");
        panel.backgrounds = [.. Art1053.GameTones.Select(tone => body.Picture(Art.Panel(tone), 236, 116).SceneObject)];
        body.Label("GAME WIN", 24).At(0, 26);
        panel.coinsText = body.Number("100,000,000", 42).At(0, -14, 200, 48);
        panel.target = body;
        panel.winSoundPlayer = Machine.GetComponentInChildren<WinSoundPlayer>(true)!;
        Opening(panel, body, new Clip("Result", 0.4f).Pulse(body));
        feature.miniGames = [AddRed(feature), AddPurple(feature), AddBlue(feature), AddGreen(feature)];
        foreach (MiniGame1053 game in feature.miniGames)
            game.winPanel = panel;
    }

    T AddGame<T>(Component feature, int colour, bool hasWild) where T : MiniGame1053, new()
    {
        Tone tone = Art1053.GameTones[colour - 1];
        // Booth and game are siblings, not parent and child, so the booth can open and close by
        // scaling its body without scaling the reels.
        Transform booth = feature.Child<Transform>($"{tone} booth").Hidden(), body = booth.Child<Transform>("body");
        body.Sprite(Art1053.Booth(tone, window), Booth);
        body.Sprite(Art.White(), Booth + 1, "well").At(0, BoothY, 3 * miniCell.X + 8, 3 * miniCell.Y + 8).Tinted(Shades.Of(tone).Edge.ToColor());
        body.Sprite(Art1053.Outline(Tone.Gold, 3 * miniCell.X + 10, 3 * miniCell.Y + 10), BoothFront).At(0, BoothY);

        // The sign also covers the gauge.
        body.Sprite(Art1053.Tile(tone, window.X, 50), SortingOrders.Display + 4, "sign").At(0, StripY - middle.Y + 2);
        // The booth hangs from the feature, which sits at middle, so a height in the machine has
        // middle.Y taken off: 143 + 33 + 2 puts the sign at 178 here.
        body.Letters(gameRules[colour - 1], 28, SortingOrders.Display + 5, Fonts.White).At(0, StripY - middle.Y + 2, 860, 36);
        body.Light(Art.Glow(), Art1053.ColorOf(tone), 280, Booth + 1).At(Wing, 70);
        body.Sprite(Art.Icon(Art1053.GameIcons[colour - 1], 140), Booth + 2, "emblem").At(Wing, 72).Swaying(7, 2);
        body.Letters(GameTitles[colour - 1], 34, Booth + 3).At(Wing, -28, 236, 42);

        T game = feature.Child<T>($"{tone} game").At(0, BoothY).Hidden();
        game.machine = booth.SceneObject;
        game.machineAnimator = booth.Animate(new Clip("Open", 0.4f).Scale(body, 0.1f, 1), new Clip("SkipIntro").Scale(body, 1, 1), new Clip("Close", 0.35f).Scale(body, 1, 0, Ease.InQuad));
        // Purple spins the third reel set, and the other games share the second.
        game.reelGroup = cabinet.AddReels(game, Sheet.Sets[colour == Purple ? 2 : 1]);
        game.reelGroup.useIntervalForSpinningReelOnly = true;
        game.isWildReel = hasWild;
        game.wildSymbolID = $"{MiniWild}";
        return game;
    }

    (T UI, RectTransform Body) AddDisplay<T>(MiniGame1053 game) where T : MiniGameUI1053, new()
    {
        // The display hangs from the game and moves with it. Callers must draw in the returned
        // body, as the shared clips scale nothing else.
        T ui = cabinet.AddCanvas(game, BoothFront).Child<T>("display").At(-Wing, 0).Hidden();
        RectTransform body = ui.Box("body");
        Opening(ui, body);
        return (ui, body);
    }

    /// <summary>
    /// Both captions lie in the same spot and are handed over separately, so that the one that fits
    /// the number can be shown. The clips scale only the number, which leaves callers free to scale
    /// the returned counter.
    /// </summary>
    static RectTransform AddCounter(MiniGameCounterUI1053 ui, Component body, Tone tone, string one, string many)
    {
        RectTransform counter = body.Box("counter");
        counter.Picture(Art1053.Ball(tone, 170));
        ui.countText = counter.Number("88", 84).At(0, 18, 110, 92);
        ui.singularCount = counter.Label(one, 24).At(0, -40, 140, 28).SceneObject;
        ui.pluralCount = counter.Label(many, 24).At(0, -40, 140, 28).SceneObject;
        ui.spinCountAnimator = counter.Animate(new Clip("Count", 0.35f).Scale(ui.countText, 1.6f, 1, Ease.OutBack), new Clip("Recharge", 0.5f).Scale(ui.countText, 2.4f, 1, Ease.OutBack));
        return counter;
    }

    MiniGameRed1053 AddRed(Component feature)
    {
        MiniGameRed1053 game = AddGame<MiniGameRed1053>(feature, Red, false);
        (MiniGameRedUI1053 ui, RectTransform body) = AddDisplay<MiniGameRedUI1053>(game);
        game.ui = ui;
        AddCounter(ui, body, Tone.Coral, "SPIN LEFT", "SPINS LEFT").At(0, 122).Scaled(0.66f);
        // The rows are put in an array at once: the three lists below each walk over them, and a
        // lazy query would draw every row anew each time. Rows are 42 high and 45 apart, so they
        // lie at 38, -7, -52 and so on.
        Image[] rows = [.. Enumerable.Range(0, RedSpins).Select(row => body.Picture(Art.Well(Tone.Red), 232, 42).At(0, 38 - row * 45))];
        ui.payListWinArr = [.. rows.Select(row => row.Number("10,000,000", 27).At(24, 0, 156, 32))];
        ui.payListMultipleArr = [.. rows.Select(row => row.Label("X5", 28).At(-84, 0, 46, 32))];
        ui.payItemAnimatorArr = [.. rows.Select((row, i) => row.Animate(
            new Clip("Rest"), new Clip("Appear").Scale(ui.payListMultipleArr[i], 2.4f, 1, Ease.OutBack), new Clip("Pay", 0.5f).Pulse(row, 1.15f)))];

        Transform wheel = game.Child<Transform>("multiplier");
        // The group sorts the wheel as one piece, so the small orders inside it, from -1 for the
        // tile to 3 for the frame, count only against each other.
        wheel.Add<SortingGroup>().sortingOrder = SortingOrders.WinningSymbol + 12;
        wheel.Sprite(Art1053.Tile(Tone.Gold, miniCell.X, miniCell.Y), -1);
        game.wheelReelGroup = AddDrum(wheel, MiniGameRed1053.WHEEL_REEL_STRIP, miniCell, (_, look, multiple) =>
        {
            // Tones are counted from the end: X1 takes the last and X2 the one before it.
            // AddPurple does the same, so a multiple has one colour in both games. A multiple of 0
            // would be out of range.
            look.Sprite(Art1053.Ball(Art1053.JackpotTones[^multiple], 98));
            look.Letters($"X{multiple}", 46, 1, Fonts.White).At(0, 8);
            look.Letters("WILD", 20, 1).At(0, -26);
        });
        game.wheelReel = game.wheelReelGroup.GetReel(0)!;
        SpriteRenderer frame = wheel.Sprite(Art1053.Outline(Tone.Gold, miniCell.X, miniCell.Y), 3);
        ui.wheelFrameAnimator = wheel.AnimateFromRest(new Clip("Idle"), new Clip("Spin", 0.2f).Fade(frame, 0.3f, 1).Loops(), new Clip("Hit", 0.6f).Pulse(wheel, 1.25f));
        return game;
    }

    MiniGamePurple1053 AddPurple(Component feature)
    {
        MiniGamePurple1053 game = AddGame<MiniGamePurple1053>(feature, Purple, false);
        (game.ui, RectTransform body) = AddDisplay<MiniGamePurpleUI1053>(game);
        AddCounter(game.ui, body, Tone.Pink, "RESPIN", "RESPINS").At(0, 50);
        body.Label("EVERY NEW COIN", 23).At(0, -72);
        body.Label("REFILLS TO 3", 23).At(0, -102);
        Transform pool = game.Child<Transform>("frame pool");
        game.multipleFramePoolRoot = pool.SceneObject;
        MultipleFrame1053 frame = game.multipleFrame = game.Child<MultipleFrame1053>("frame").Hidden();
        // Gives 2, 3, 4 and 5, so the frame for X2 is at index 0 and a multiple is found at its
        // value less two.
        frame.frames = [.. Enumerable.Range(2, 4).Select(multiple =>
        {
            Tone tone = Art1053.JackpotTones[^multiple];
            SpriteRenderer outline = frame.Sprite(Art1053.Outline(tone, miniCell.X - 8, miniCell.Y - 8), BoothFront - 3);
            outline.Sprite(Art1053.Ball(tone, 44), BoothFront - 2).At(44, 32).Letters($"X{multiple}", 25, BoothFront - 1, Fonts.White);
            return outline.SceneObject;
        })];
        frame.Animate(new Clip("Open", 0.4f).Scale(frame, 2, 1, Ease.OutBack), new Clip("Result", 0.4f).Pulse(frame));
        return game;
    }

    MiniGameBlue1053 AddBlue(Component feature)
    {
        MiniGameBlue1053 game = AddGame<MiniGameBlue1053>(feature, Blue, true);
        (game.ui, RectTransform body) = AddDisplay<MiniGameBlueUI1053>(game);
        body.Picture(Art.Panel(Tone.Blue), 226, 316);
        body.Label("THESE STICK", 26).At(0, 122);
        for (int i = 0; i < 3; i++)
        {
            // From the top these are FirstHigh + 2, FirstHigh + 1 and FirstHigh, at heights 58,
            // -22 and -102. They are gold because AddSymbols puts the same ids on gold tiles for
            // the blue game.
            Image tile = body.Picture(Art1053.Tile(Tone.Gold, cell.X - 2, cell.Y - 2)).At(0, 58 - i * 80).Breathing(0.06f, 1.4f + i * 0.2f);
            tile.Picture(Art.Symbol(Theme, Sheet.FindSymbol(FirstHigh + 2 - i)!, cell).Idle);
        }

        return game;
    }

    MiniGameGreen1053 AddGreen(Component feature)
    {
        MiniGameGreen1053 game = AddGame<MiniGameGreen1053>(feature, Green, true);
        (game.ui, RectTransform body) = AddDisplay<MiniGameGreenUI1053>(game);
        body.Picture(Art.Icon("horseshoe", 230)).At(0, 40).Swaying();
        AddCounter(game.ui, body, Tone.Green, "RESPIN", "RESPINS").At(0, 46).Scaled(0.8f);
        body.Label("KEEP WINNING,", 23).At(0, -100);
        body.Label("KEEP SPINNING!", 23).At(0, -130);
        return game;
    }
}

/*
 * Builds the scene objects of the four small games and fills the fields their logic works with.
 * AddGame lays the common ground: panel, reels, strips and the sign with the spins left. AddBoard
 * puts a grid of wells on top of that, and AddDropGame adds the doubling show, the root for
 * flights and the tease light. Each public method starts from the layer it needs, adds its own
 * parts and returns the game still hidden. The game's number selects its reel set, tone, icon and
 * title throughout.
 */
namespace Pelmora.Content.S1062;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1062;

/// <summary>The four small games, each in the machine's window on a cloth of its own colour, under its own sign.</summary>
sealed class Games1062(Cabinet<SlotMachine1062> cabinet)
{
    const int Order = SortingOrders.Frame + 4;

    readonly Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet), cell = cabinet.Layout.Cell;

    /// <summary>The middle of what is left beside a board.</summary>
    float Side => 2 * cell.X;

    public SpinMatch1062 AddSpinMatch()
    {
        SpinMatch1062 game = AddGame<SpinMatch1062, MiniGameFrame1062>(0);
        for (int pair = -1; pair <= 1; pair++)
            game.Sprite(Art.Well(Tone.Blue), SortingOrders.ReelGround + 2).At(pair * window.X / 3, 0, window.X / 3 - 6, window.Y - 4);
        game.dimmedPanel = game.Sprite(Art.White(), SortingOrders.Dim + 1, "dim").Sized(window.X, window.Y).Tinted(Color.Hex("08103000"));
        return game;
    }

    public CollectWin1062 AddCollectWin()
    {
        CollectWin1062 game = AddDropGame<CollectWin1062, CollectWinFrame1062>(1, "A JAR IS\nWORTH\nALL DROPS", (frame, clips) =>
        {
            Transform jar = frame.nextWinEffectRoot = frame.Child<Transform>("next jar").At(-Side, 10);
            SpriteRenderer light = jar.Light(Art.Glow(), Color.Hex("ffd86a40"), 240, Order);
            jar.Sprite(Art.Icon("honey-pot", 118), Order + 1).At(0, 24);
            jar.Letters("NEXT JAR", 24, Order + 2, Fonts.White).At(0, 104);
            jar.Sprite(Art.Pill(Tone.Coral), Order + 1).At(0, -62, 128, 48);
            frame.nextWinText = jar.Letters("0", 32, Order + 2).At(0, -62, 112, 38);
            clips.Add(new Clip("Up", 0.3f).Pulse(jar, 1.15f).Then("Rest"));
            clips.Add(new Clip("Collect", 0.5f).Pulse(jar, 0.85f).Fade(light, 1, 0.25f).Then("Rest"));
        });
        // The flights take their time from the game's own delay fields, so a new default there
        // retimes picture and logic together.
        game.nextWinEffect = game.Flight(Art1062.Drop(Tone.Pink), Color.Hex("ffb0d8"), 50, game.collectWinEffectDelay).Hidden();
        game.setNextWinEffect = game.Flight(Art.Coin(), Color.Hex("ffd86a"), 64, game.setNextWinEffectDelay).Hidden();
        return game;
    }

    public UpgradeWin1062 AddUpgradeWin()
    {
        UpgradeWin1062 game = AddDropGame<UpgradeWin1062, UpgradeWinFrame1062>(2, "FILL THE\nBOARD TO\nWIN DOUBLE", (frame, _) => AddHint(frame, -Side, "red-heart", "A HEART\nRAISES\nALL DROPS"));
        game.upgradeWinEffect = game.Flight(Art.Icon("red-heart", 64), Color.Hex("ff6a8a"), 54, game.upgradeSymbolDelay).Hidden();
        return game;
    }

    public MajorWin1062 AddMajorWin()
    {
        MajorWin1062 game = AddBoard<MajorWin1062, MiniGameFrame1062>(3);
        // The index also picks the pay, so these icons must stand in the order of
        // Sheet1062.HighPays. The rows lie 90 apart, at y = 100, 10 and -80.
        foreach ((int i, string icon) in ((string[])["crown", "gem-stone:ruby", "ring"]).Index())
        {
            game.Sprite(Art.Icon(icon, 64), Order).At(-Side - 28, 100 - i * 90);
            game.Letters($"X{Sheet1062.HighPays[i]}", 30, Order).At(-Side + 34, 100 - i * 90, 60, 36);
        }
        game.Letters($"MIXED X{Sheet1062.MixedLine}", 22, Order, Fonts.White).At(-Side, -152);
        AddHint(game, Side, "crown", "3 JEWELS\nIN ANY\nLINE PAY");
        // Holds one amount per line in the order of BoardLines, so an index into one serves for
        // the other.
        game.lineAmounts = [.. Sheet1062.BoardLines.Select(cells =>
        {
            // With cells of 136 by 126, the top row 0-1-2 runs from (-136, 126) to (136, 126) and
            // its amount lands at (180, 126). The diagonal 0-4-8 has a way of (272, -252); neither
            // part is 0, so the amount goes 44 above cell 0, to (-136, 170).
            Vector2 from = PlaceOf(cells[0]), to = PlaceOf(cells[^1]), way = to - from;

            // Rows and columns name their amounts behind their last cells, diagonals over their upper ones, so that none covers another.
            Vector2 end = way.X * way.Y == 0 ? to + Vector2.Normalize(way) * 44 : PlaceOf(cells.Min()) + 44 * Vector2.UnitY;
            Transform line = game.Child<Transform>("line").Hidden();
            // The bar is centred between the end cells and reaches 55 past the middle of each. For
            // the diagonal 0-4-8 that gives a length of about 481, turned by about -43 degrees.
            line.Sprite(Art.Fill(Tone.Gold), SortingOrders.Symbol - 1).At((from.X + to.X) / 2, (from.Y + to.Y) / 2, way.Length() + 110, 26).Turned(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
            line.Sprite(Art.Pill(Tone.Purple), Order + 1).At(end.X, end.Y, 92, 46).Scaled(0.8f);
            return line.Letters("0", 24, Order + 2).At(end.X, end.Y, 64, 28);
        })];
        return game;
    }

    static void AddHint(Component parent, float x, string icon, string words)
    {
        parent.Sprite(Art.Icon(icon, 96), Order).At(x, 70).Breathing(0.05f, 1.4f);
        parent.Letters(words, 24, Order, Fonts.White).At(x, -50, 124, 110);
    }

    /// <summary>
    /// Counts cells from left to right and top to bottom, with y pointing up: index 0 is (-1, 1), 4
    /// is the middle and 5 is (1, 0), each times the cell size.
    /// </summary>
    Vector2 PlaceOf(int index) => new Vector2(index % 3 - 1, 1 - index / 3) * cell;

    T AddDropGame<T, TFrame>(int number, string hint, Action<TFrame, List<Clip>> more) where T : DropGame1062, new() where TFrame : DoublingFrame1062, new()
    {
        T game = AddBoard<T, TFrame>(number);
        // The cast holds because AddGame has just created this frame as a TFrame.
        TFrame frame = (TFrame)game.frame;
        AddHint(game, Side, number == 1 ? "honey-pot" : "party-popper", hint);
        WorldText twice = frame.Letters("X2", 220, SortingOrders.Effect).Hidden();
        List<Clip> clips = [new Clip("Rest"), new Clip("2x", 1).During(twice, 0, 0.95f).Along(twice, AnimatedProperty.Scale, (0, 0), (0.2f, 1.2f), (0.7f, 1), (1, 0)).Then("Rest")];
        // The caller must add its clips here: the next line copies the list into the animator, and
        // a clip added afterwards would be missing from it.
        more(frame, clips);
        frame.animator = frame.AnimateFromRest([.. clips]);
        frame.twiceParticle = frame.Sparkles(3 * cell.X, window.Y, 50).Hidden();
        frame.twiceParticle.SortingOrder = SortingOrders.Effect;
        game.effectRoot = game.Child<Transform>("flights").SceneObject;
        ReelEffect tease = game.reelEffect = game.Child<ReelEffect>("tease");
        Transform light = tease.Child<Transform>("light").Hidden();
        light.Halo(Order).Sized(cell.X + 56, cell.Y + 56).Tinted(Color.Hex("ffe27a")).Twinkling(0.4f, 0.3f);
        tease.reelGroup = game.reelGroup;
        tease.type = ReelEffectType.NONE;
        // One column flag per board cell and a single row, because each cell of the board counts
        // as a reel of its own here. The light is only a template and stays hidden itself.
        tease.presets = [new() { template = light.SceneObject, duration = 1.8f, controlPositionY = true, enabledColumns = [.. Enumerable.Repeat(true, Sheet1062.BoardCells)], enabledRows = [true] }];
        tease.AddSound(0);
        return game;
    }

    T AddBoard<T, TFrame>(int number) where T : BoardGame1062, new() where TFrame : MiniGameFrame1062, new()
    {
        T game = AddGame<T, TFrame>(number);
        for (int i = 0; i < Sheet1062.BoardCells; i++)
            game.Sprite(Art.Well(Symbols1062.Games[number].Tone), SortingOrders.ReelGround + 2).At(PlaceOf(i).X, PlaceOf(i).Y, cell.X - 6, cell.Y - 6);
        // The three roots share a name, so only the fields tell them apart; a search by name would
        // not.
        game.stickyRoot1 = game.Child<Transform>("held");
        game.stickyRoot2 = game.Child<Transform>("held");
        game.stickyRoot3 = game.Child<Transform>("held");
        return game;
    }

    T AddGame<T, TFrame>(int number) where T : MiniGame1062, new() where TFrame : MiniGameFrame1062, new()
    {
        (_, string icon, Tone tone) = Symbols1062.Games[number];
        // The small games' sets must follow each other from index 3 on, in the same order as
        // Symbols1062.Games and Titles.
        ReelSetSheet set = cabinet.Sheet.Sets[3 + number];
        T game = cabinet.Item.Child<T>(set.Name).Hidden();
        game.Sprite(Art.Panel(tone), SortingOrders.ReelGround).Sized(window.X + 20, window.Y + 20);
        game.reelGroup = cabinet.AddReels(game, set);
        // The reel group has to come with a feed: the event binding below uses it at once and
        // would fail on null.
        game.feed = game.reelGroup.GetComponent<ReelStripFeed>()!;
        game.defaultStrip = set.StripOf(0);
        game.defaultStrip2 = set.StripOf(1);
        cabinet.Events.OnReelStripChanged.Bind(game.feed, nameof(game.feed.OnReelStripChanged));
        cabinet.AddLandingSounds(game.reelGroup, 0.5f);

        TFrame frame = game.Child<TFrame>("frame");
        Transform sign = frame.Child<Transform>("sign").At(0, window.Y / 2 + 58);
        sign.Sprite(Art.Plate(tone), Order).At(-90, 0, 440, 84);
        sign.Sprite(Art.Icon(icon, 84), Order + 1).At(-270, 4).Breathing(0.05f, 1.5f);
        sign.Letters(Symbols1062.Titles[number], 50, Order + 1, Fonts.White).At(-62, 2, 330, 60);
        sign.Sprite(Art.Plate(Tone.Deep), Order).At(228, 0, 180, 84);
        frame.leftSpinText = sign.Letters("3", 60, Order + 1).At(182, 2);
        // Singular and plural lie on the same spot, so just one may be active. The plural starts
        // visible, to suit the 3 beside it.
        frame.spinText = sign.Letters("SPIN\nLEFT", 24, Order + 1, Fonts.White).At(256, 2).Hidden().SceneObject;
        frame.spinsText = sign.Letters("SPINS\nLEFT", 24, Order + 1, Fonts.White).At(256, 2).SceneObject;
        game.frame = frame;
        return game;
    }
}

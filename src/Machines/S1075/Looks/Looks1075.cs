/*
 * Describes the machine as a content bundle: the sheet, a theme, and a callback that fits out the
 * cabinet. The callback gives each symbol that can be chosen its page looks, then adds the
 * scatter's effects, the expanding pay, the open book and the popups. These meet through fields of
 * the machine and through look types: AddPageLooks files the turning and winning pages under Etc4
 * and Etc3, and AddExpandPay tells ExpandPay1075 to use just those. Choices decides which symbols
 * take part, and PictureOf gives them the same picture everywhere.
 */
namespace Pelmora.Content.S1075;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1075;

/// <summary>The Sphinx's Book: the chosen symbol stands on a page of papyrus, and such pages fill its reels.</summary>
public static partial class Looks1075
{
    const string Tremor = "tremor";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1075>(Sheet1075.Sheet, new Theme("The Sphinx's Book")
    {
        Scenery = Scenery.Tomb,
        OwnScenery = Chamber1075.Paint,
        OwnGround = Chamber1075.PaintWall,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Temple,
        Frame = FrameStyle.Stone,
        Ground = ReelGround.Slate,
        Letters = LetterSet.Jewels,
        Typeface = Typeface.Regal,
        Scatter = Badge.Aura,
        Wild = Badge.Medallion,
        Mood = Mood.Mysterious,
        Main = Color.Hex("0b6a78"),
        Accent = Color.Hex("ffd04a"),
        FeatureTint = Color.Hex("5a12a880"),
        Hero = "sphinx + sphinx-book@50,84,56",
        Without = Unasked.ScatterSounds,
        Icons = new()
        {
            ["Book"] = "sphinx-book",
            ["Pharaoh"] = "pharaoh",
            ["Falcon"] = "eagle:gold",
            ["Cat"] = "cat:ice",
            ["Eye"] = "nazar-amulet",
        },
        Stones = new() { ["Book"] = Tone.Red, ["Eye"] = Tone.Teal },
    }, cabinet =>
    {
        SlotMachine1075 machine = cabinet.Machine;

        // Who leaves while reels are expanding comes back to them full.
        machine.MayLack(Proofs.SamePicture);
        machine.AddFreeJingles();
        machine.sfxChangeBonusSymbolArray = Scale(machine);
        machine.sfxAppearBonusSymbol = machine.Sound(Sounds.WildLand);
        foreach (SymbolSheet symbol in Choices)
            AddPageLooks(cabinet, symbol);
        AddScatter(cabinet);
        AddExpandPay(cabinet);
        // Must follow AddExpandPay, because the book takes over machine.expandPay, which is set
        // there.
        AddBook(cabinet);
        AddPopups(cabinet);
        cabinet.AddSpinPanel();
    });

    /// <summary>
    /// Rests on the chosen symbols having the lowest ids, up to and including Sheet1075.Choices;
    /// the page looks, the picker and the book's pictures all go by it.
    /// </summary>
    static IEnumerable<SymbolSheet> Choices => Sheet1075.Sheet.Symbols.Where(symbol => symbol.Id <= Sheet1075.Choices);

    static Sprite PictureOf(Cabinet<SlotMachine1075> cabinet, SymbolSheet symbol) => Art.PiecesOf(cabinet.Theme, symbol, cabinet.Layout.Cell).Picture;

    /// <summary>A sound for every cell, each a semitone higher.</summary>
    static SlotGame.Sound.SoundPlayer[] Scale(Component owner) =>
        [.. Enumerable.Range(0, 15).Select(step => owner.Sound(Sounds.Flip).With(sound => sound.pitch = MathF.Pow(2, step / 12f)))];

    /// <summary>
    /// Adds four looks to one symbol: the page at rest, a dim one, one that turns over and one that
    /// pulses on a win. The local Page builds them all, so a change to it reaches each look.
    /// </summary>
    static void AddPageLooks(Cabinet<SlotMachine1075> cabinet, SymbolSheet sheet)
    {
        // Without a look for stopping, a symbol keeps the idle one, in whose place the page is shown.
        Symbol symbol = cabinet.Symbol(sheet.Id).WithoutLook(SymbolVisualType.Stop);
        SymbolVisualGroup idle = Array.Find(symbol.visualGroups, group => group.visualType == SymbolVisualType.Idle)!;
        // Keeps just the first element of the idle look, before the page is added under the same
        // type. The group and one element must be there already.
        idle.elements = idle.elements[..1];
        symbol.Look(SymbolVisualType.Idle, Page("page", SortingOrders.Symbol + 1, Color.White).Look);
        symbol.Look(SymbolVisualType.Disable, Page("dim page", SortingOrders.Symbol + 1, Color.Hex("80808c")).Look);

        (Transform turning, SpriteRenderer page, SpriteRenderer picture) = Page("turning page", SortingOrders.WinningSymbol, Color.White);
        SpriteRenderer flash = turning.Light(Art.Glow(), cabinet.Theme.Accent, 280, SortingOrders.WinningSymbol + 2);
        symbol.Look(SymbolVisualType.Etc4, turning.Animate(new Clip("Turn", 0.5f)
            .Along(page, AnimatedProperty.ScaleX, (0, 0), (0.18f, 1)).Along(picture, AnimatedProperty.Scale, (0.1f, 1), (0.26f, 1.3f), (0.5f, 1)).Fade(flash, 1, 0)));

        (Transform winning, _, picture) = Page("winning page", SortingOrders.WinningSymbol, Color.White);
        // AddExpandPay names Etc3 as the look for a hit, and the pulse repeats for as long as it
        // is shown.
        symbol.Look(SymbolVisualType.Etc3, winning.Animate(new Clip("Win", 0.6f).Pulse(picture, 1.18f).Loops()));

        (Transform Look, SpriteRenderer Page, SpriteRenderer Picture) Page(string name, int order, Color tint)
        {
            // The picture lies one order above its paper, so a page takes up two orders; the flash
            // of the turning page therefore starts at + 2. Both show only inside a mask.
            Transform look = symbol.Child<Transform>(name);
            SpriteRenderer paper = look.Sprite(Art1075.Page(cabinet.Layout.Cell), order).Tinted(tint), shown = paper.Sprite(PictureOf(cabinet, sheet), order + 1).Tinted(tint).Scaled(0.92f);
            paper.MaskInteraction = shown.MaskInteraction = MaskInteraction.VisibleInside;
            return (look, paper, shown);
        }
    }

    static void AddScatter(Cabinet<SlotMachine1075> cabinet)
    {
        SlotMachine1075 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        // The appear pose is taken off Appear and filed under Etc4 below, so it shows only when
        // that type is asked for.
        Symbol book = cabinet.Symbol(Sheet1075.Book).WithoutLook(SymbolVisualType.Appear);
        book.Add<ScatterSymbol1075>().symbol = book;
        cabinet.AddLook(Sheet1075.Book, SymbolVisualType.Etc4, Pose.Appear);
        cabinet.AddLook(Sheet1075.Book, SymbolVisualType.Etc1, Pose.Glow, seconds: 0.4f);
        Transform blazing = book.Child<Transform>("blazing");
        blazing.Light(Art.Rays(), Color.Hex("ffd86a"), 300, SortingOrders.WinningSymbol).Turning(4);
        blazing.Sprite(Art.Symbol(cabinet.Theme, cabinet.Sheet.FindSymbol(Sheet1075.Book)!, cabinet.Layout.Cell).Idle, SortingOrders.WinningSymbol + 1).Breathing(0.25f, 0.7f);
        book.Look(SymbolVisualType.Hit, blazing);
        machine.scatterDimmedPanel = cabinet.Item.Sprite(Art.White(), SortingOrders.Dim + 1, "darkness").Sized(window.X, window.Y).Tinted(Color.Hex("08041070")).Hidden().SceneObject;

        // The machine plays the sound and moves the books itself.
        ReelEffect anticipation = machine.GetComponentInChildren<ReelEffect>()!;
        anticipation.GetComponent<ReelEffectSymbolLoop>()!.items = [];
        anticipation.WithoutSound();
        anticipation.onReelEffecAppear.BindValue(machine, nameof(machine.OnReelEffectAppear));

        machine.Child<ShakeHelper>("tremors").shakeInfoList = [new() { id = Tremor, target = cabinet.Item.Transform, duration = 9, strength = 0.035f, vibrato = 26 }];
        // Hidden because showing it is what sets it off: the trigger shakes on being enabled, and
        // the sand hangs on the same object. The machine gets that object below.
        ShakeTrigger tremor = machine.Child<ShakeTrigger>(Tremor).At(0, 300).Hidden();
        tremor.shakeID = Tremor;
        tremor.shakeOnEnable = true;
        Particles sand = tremor.Sparkles(window.X + 200, 10, 50);
        sand.startColor = sand.otherStartColor = Color.Hex("ffc860");
        sand.gravity = new Vector3(0, -700, 0);
        sand.SortingOrder = SortingOrders.Effect;
        machine.shakeTrigger = tremor.SceneObject;
    }

    static void AddExpandPay(Cabinet<SlotMachine1075> cabinet)
    {
        SlotMachine1075 machine = cabinet.Machine;
        Vector2 reel = cabinet.Layout.Cell * new Vector2(1, cabinet.Sheet.MainSet.Rows);
        ExpandPay1075 pay = machine.expandPay = cabinet.Item.Child<ExpandPay1075>("expansion");
        pay.reelGroup = machine.reelGroup;
        // These three must name types that AddPageLooks fills; a change there has to be made here
        // too.
        pay.expandSymbolAppearVisual = SymbolVisualType.Etc4;
        pay.expandSymbolHitVisual = SymbolVisualType.Etc3;
        pay.expandSymbolDisableVisual = SymbolVisualType.Disable;
        pay.fillExpandSymbolDelayTime = 0.25f;
        pay.sfxExpandReelEffect = pay.Sound(Sounds.Magic);
        pay.sfxChangeBonusSymbolArray = Scale(pay);
        pay.expandReelEffectRoot = pay.Child<Transform>("spare lights").SceneObject;
        ExpandReelEffect1075 effect = pay.expandReelEffect = pay.Child<ExpandReelEffect1075>("reel light").Hidden();
        Transform light = effect.HeldLight(cabinet.Theme, reel);
        SpriteRenderer beam = effect.Sprite(Art.White(), SortingOrders.ReelGround + 4).Sized(reel.X, reel.Y).Tinted(cabinet.Theme.Accent);
        effect.Animate(new Clip("Open", 0.6f).Along(light, AnimatedProperty.ScaleY, (0, 0.33f), (0.4f, 1)).Fade(beam, 1, 0.4f));

        // Shorter than a big win's popup, so that the reels are cleared before they turn again.
        ExpandPaylines1075 lines = pay.expandPaylines = pay.Child<ExpandPaylines1075>("all lines");
        // Half the default, and it counts once for each line: GetDrawTime gives 2.5 s for 10
        // lines.
        lines.payDelayTime = 0.25f;
        lines.expandPaylineArray = [.. cabinet.Sheet.Lines.Select((rows, index) => Drawing(cabinet, lines, rows, index))];
    }

    /// <summary>
    /// Builds one line from its string of rows, with one digit for each reel, counted from 0 at the
    /// top. The picture on each reel is chosen by the rows of its neighbours, so that the stretches
    /// join at the cell edges.
    /// </summary>
    static ExpandPayline1075 Drawing(Cabinet<SlotMachine1075> cabinet, Component parent, string rows, int index)
    {
        const int Order = SortingOrders.Frame + 5;
        Vector2 cell = cabinet.Layout.Cell;
        Color color = Color.Hex(((string[])["ff4a3a", "3ae070", "ff5ad0", "ff9a1a", "b070ff"])[index % 5]);
        ExpandPayline1075 drawing = parent.Child<ExpandPayline1075>("line").Hidden();
        // ExpandPayline1075 compares the index in this array with the reel's index, so the items
        // must stay in reel order.
        drawing.expandPayItemArray = [.. rows.Select((row, reel) =>
        {
            // Measured from the middle of five reels and three rows: digit 0 on reel 0 lies two
            // cells left and one up.
            ExpandPaylineItem1075 item = drawing.Child<ExpandPaylineItem1075>("reel").At((reel - 2) * cell.X, ('1' - row) * cell.Y);
            item.cube = item.Sprite(Art1075.Cube(cell), Order + 1).Tinted(color).SceneObject;
            // Step gives the rows down to a neighbour. In 01210, reel 2 gets -1 on both sides, so
            // its line comes from above and goes back up. At the ends the clamp makes a reel its
            // own neighbour, giving 0 and a level end.
            item.line = item.Sprite(Art1075.Stretch(cell, Step(reel - 1), Step(reel + 1)), Order).Tinted(color).SceneObject;
            return item;

            int Step(int other) => rows[Math.Clamp(other, 0, rows.Length - 1)] - row;
        })];
        Transform tag = drawing.Child<Transform>("tag").At(0, 1.5f * cell.Y + 18);
        tag.Sprite(ThemeArt.Plaque(cabinet.Theme), Order + 2).Sized(560, 112).Scaled(0.42f);
        tag.Letters($"LINE {index + 1} OF {cabinet.Sheet.Lines.Length} PAYS", 24, Order + 3).Sized(210, 34);
        return drawing;
    }

    /// <summary>For the free spins the book comes down from the crest, and stays open beside the reels.</summary>
    static void AddBook(Cabinet<SlotMachine1075> cabinet)
    {
        const int Order = SortingOrders.Effect;
        SlotMachine1075 machine = cabinet.Machine;
        Transform root = machine.Child<Transform>("book");
        ChosenPage1075 book = root.Child<ChosenPage1075>("open book").At(-516, -130).Hidden();
        book.expandPay = machine.expandPay;
        book.Sprite(Art1075.Book(236), Order);
        book.Letters("FILLS\nITS\nREELS", 23, Order + 1).At(54, 4, 78, 100);
        book.Sparkles(230, 160, 6).SortingOrder = Order + 2;
        book.pictures = [.. Choices.Select(symbol => book.Sprite(PictureOf(cabinet, symbol), Order + 1, $"{symbol.Id}").At(-54, 4).Scaled(0.74f).SceneObject)];
        SpriteRenderer stand = root.Sprite(ThemeArt.Pedestal(cabinet.Theme, 170), Order - 1, "stand").At(-516, -303).Hidden();
        // Read once while building, so a later change of the delay doesn't reach the clip. It must
        // be longer than 1.5 s, since the book travels from 1.3 s to end - 0.2.
        float end = machine.freespinIntroDelay;
        // Moves are offsets from the resting place. The book starts at -516 + 516 = 0 and -130 +
        // 330 = 200, high in the middle, and ends at its own place beside the reels.
        machine.rootAnimator = root.Animate(
            new Clip("Base").Hide(book).Hide(stand),
            new Clip("Free", end).Show(stand).Move(stand, new Vector2(0, -200), Vector2.Zero, Ease.OutBack, 0.9f, 1.5f).Show(book).Move(book, new Vector2(516, 330), Vector2.Zero, Ease.InOutCubic, 1.3f, end - 0.2f)
                .Along(book, AnimatedProperty.Scale, (0, 0), (0.4f, 1.25f), (1.3f, 1.15f), (end - 0.2f, 1)));
        cabinet.AddMascot("sphinx", isRight: true, 170);
    }
}

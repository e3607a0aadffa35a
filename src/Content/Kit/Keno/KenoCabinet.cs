/*
 * Builds the window of a keno machine and connects it to the machine's code. Bundle is the way in:
 * it has the shared cabinet made, moves its reels out of sight, adds what stands around the
 * window, and then passes a new KenoCabinet to the callback, where each machine adds its own
 * parts. The constructor makes the window and the board, so the callback can rely on
 * machine.kenoManager and its kenoBlock, which the methods for looks read. Everything that changes
 * places in a mirrored style is multiplied by the side, 1 or -1.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;
using Look = SlotGame.Machine.KenoBlockVisualType;

/// <summary>A keno machine's window: panels on the left, the board around its message line, and a column on the right for the machine's own.</summary>
public sealed partial class KenoCabinet
{
    public const float Width = 890, Height = 410, BoardWidth = 10 * KenoArt.TileWidth, SideWidth = 150;

    /// <summary>
    /// Each half of the board is four rows of ten tiles, so the two together hold 80 numbers.
    /// </summary>
    const float WindowY = -34, MessageHeight = 46, HalfHeight = 4 * KenoArt.TileHeight, ParadeSize = 88;

    readonly KenoGame machine;
    readonly Theme theme;
    readonly KenoStyle style;

    /// <summary>1 when the machine's own column is on the right, -1 when it is on the left.</summary>
    readonly int side;

    KenoCabinet(KenoGame machine, Theme theme, KenoStyle style, Canvas canvas)
    {
        this.machine = machine;
        this.theme = theme;
        this.style = style;
        // Has to come before BoardX is read, as that is worked out from the side and would still
        // be 0.
        side = SideOf(style);
        // The board's left edge, counted from the window's left edge. The ground gets 2 more at
        // each end, hence the 4 added to the width below.
        float boardLeft = (Width - BoardWidth) / 2 + BoardX - 2;
        Window = canvas.Box("keno", Width, Height).At(0, WindowY).Aside();
        Window.Picture(KenoArt.Window(style, Width, Height, boardLeft, boardLeft + BoardWidth + 4));
        machine.userInputStartIndex = KenoSheet.Marks.Index;
        machine.userInputCount = KenoSheet.Marks.Length;
        machine.hitAnimationTime = 1.4f;
        machine.scatterHitAnimationTime = 1.6f;
        machine.jackpotHitDelayTime = 1.5f;
        AddBoard(canvas);
    }

    public RectTransform Window { get; }

    /// <summary>The middles of the board and of the machine's own column.</summary>
    public float BoardX => side * 22;

    /// <summary>
    /// On the right this is (890 - 150) / 2 = 370, so the column's outer edge, 75 further, meets
    /// the window's at 445.
    /// </summary>
    public float SideX => side * (Width - SideWidth) / 2;

    /// <summary>
    /// On top, the line's middle is at HalfHeight. AddBoard lowers the numbers by half of
    /// MessageHeight, so their upper edge meets the line's lower one. Change the two together.
    /// </summary>
    float MessageY => style.HasMessageOnTop ? HalfHeight : 0;

    /// <summary>The bundle of a keno machine.</summary>
    internal static ContentBundle Bundle<T>(MachineSheet sheet, Theme theme, KenoStyle style, Action<Cabinet<T>, KenoCabinet> more) where T : KenoGame, new()
    {
        const float OutOfSight = -3000;
        const Unasked OfReels = Unasked.ReelSounds | Unasked.ScatterSounds | Unasked.Anticipation | Unasked.Signal | Unasked.LineAmounts;
        // The theme's own exclusions are kept and those for reels and music are added. Music is
        // left out here because AddMusic makes the machine's own.
        return Cabinet.Bundle<T>(sheet, theme with { Shape = style.Shape, Without = theme.Without | OfReels | Unasked.Music }, cabinet =>
        {
            // The cabinet still has its reel cell, so it is moved far below the view instead of
            // being removed.
            cabinet.Item.At(0, OutOfSight);
            PutLogoBesideJackpots(cabinet, SideOf(style));
            cabinet.AddBody(cabinet.Machine, new Vector2(Width, Height)).At(0, WindowY);
            if (style.Shape == CabinetShape.Plain)
                foreach (int end in (ReadOnlySpan<int>)[-1, 1])
                    cabinet.AddPedestal(end * (Width / 2 - 130), WindowY - Height / 2 - 8, 150);
            cabinet.AddPopup(new Cards(cabinet.Theme, false, sheet).KenoWin().CameUnasked());
            // The search includes inactive objects. The jingles for free spins are copied from the
            // first jukebox and appended, with a pitch of 1.26, which is four semitones up (2 to
            // the power of 4/12).
            if (sheet.FreeSpins is not null)
                AddFreeJingles(cabinet.Machine.GetComponentInChildren<WinSoundPlayer>(true)!);
            cabinet.AddMascot(style.Mascot ?? cabinet.Theme.HeroIcon, true, 168, Width / 2 + 26, style.Pedestal, style.Leap);
            // Comes last, so the callback finds the logo, popups and mascot in place. The window
            // and board are built while the argument is evaluated, before the callback runs.
            more(cabinet, new KenoCabinet(cabinet.Machine, cabinet.Theme, style, cabinet.Canvas));
        },
        // The title and the jackpots stand above the one unseen cell, so its top is put at the window's.
        layout => layout with { Center = new Vector2(0, WindowY + (Height - layout.Cell.Y) / 2) });
    }

    /// <summary>The machine's tune, with its arrangement for free spins if it has them.</summary>
    public MachineMusic AddMusic(bool hasFreeSpins)
    {
        MachineMusic music = machine.Child<MachineMusic>("music");
        music.regular = music.MachineMusic(Sounds.Music(theme));
        // Stays null for a machine without free spins.
        music.free = hasFreeSpins ? music.MachineMusic(Sounds.Music(theme, Arrangement.Feature)) : null;
        return music;
    }

    /// <summary>A look of the board's numbers that pops up when it comes.</summary>
    /// <param name="icon">Sits in a corner, clear of the digits.</param>
    /// <param name="throbs">It goes on moving, as a part of a win.</param>
    public void AddLook(Look look, Tone tone, string? icon = null, bool throbs = false)
    {
        // The look is added to the one block that serves as the board's model, so AddBoard must
        // have set it.
        KenoBlock block = machine.kenoManager.kenoBlock;
        Image tile = block.Picture(KenoArt.Tile(style, tone), $"{look}").Hidden();
        // A new child would cover the digits and the dimming picture, which may be there already;
        // as the first one it lies behind them.
        tile.Transform.SetAsFirstSibling();
        if (icon is not null)
            tile.Picture(Art.Icon(icon, 24)).At(19, 14);
        Image flash = tile.Glow(Color.Hex("fff2c0"), 104);
        Clip pop = new Clip("Pop", 0.35f).Along(tile, AnimatedProperty.Scale, (0, 1), (0.08f, 1.35f), (0.2f, 0.95f), (0.35f, 1)).Fade(flash, 0.9f, 0);
        // Both clips are called Pop, so the same trigger starts whichever is chosen. This one
        // loops, while the other swells to 1.35, dips to 0.95 and rests at 1 after 0.35 seconds.
        Clip throb = new Clip("Pop", 0.6f).Pulse(tile, 1.16f).Along(flash, AnimatedProperty.Alpha, (0, 0.1f), (0.2f, 0.7f), (0.6f, 0.1f)).Loops();
        AddLook(look, new() { currentType = KenoBlockVisualElementType.Animator, animator = tile.Animate(throbs ? throb : pop), animatorTrigger = "Pop" });
    }

    /// <summary>The line between the halves of the board, or above them.</summary>
    /// <param name="alarm">The trigger on which it calls for attention.</param>
    /// <param name="row">Takes further pictures beside the words.</param>
    public T AddMessage<T>(string alarm, out Component row) where T : RollingMessage, new()
    {
        T message = Window.Child<T>("message").At(BoardX, MessageY, BoardWidth, MessageHeight);
        message.Picture(KenoArt.Banner(style), BoardWidth - 2, MessageHeight - 2);
        Image light = message.Glow(theme.Accent.WithAlpha(0)).Sized(BoardWidth, 90);
        row = message.Row(8);
        message.commonMsg = row.Label("MARK 4-10 SPOTS AND PRESS PLAY!", 25);
        message.redStyle = Fonts.White;
        message.redStyle.outline = Color.Hex("fff2d0");
        // The text takes the size of its words, so that the row can set pictures right beside
        // them, however long the message is.
        ContentFitter fitter = message.commonMsg.Add<ContentFitter>();
        fitter.horizontal = fitter.vertical = FitMode.Preferred;
        message.jackpotObj = row.JackpotNames(120, 34);
        // Idle comes first and puts light and size back to rest. The alarm flashes and swells
        // twice, at 0.2 and 0.8 seconds, ends at the resting values and goes on to Idle.
        message.anim = message.Animate(
            new Clip("Idle", 0.1f).Fade(light, 0, 0).Scale(row, 1, 1),
            new Clip(alarm, 1.2f).Along(light, AnimatedProperty.Alpha, (0, 0), (0.2f, 0.9f), (0.5f, 0.2f), (0.8f, 0.9f), (1.2f, 0))
                .Along(row, AnimatedProperty.Scale, (0, 1), (0.2f, 1.12f), (0.5f, 1), (0.8f, 1.12f), (1.2f, 1)).Then("Idle"));
        machine.rollingMsg = message;
        return message;
    }

    /// <summary>The same with a picture for each multiplier.</summary>
    public T AddMessage<T>(IEnumerable<int> multipliers, out Component row) where T : BallRollingMessage, new()
    {
        T message = AddMessage<T>(BallRollingMessage.TRIGGER_NOT_ENOUGH_PICK, out row);
        // A lambda can't capture an out parameter, so the row is copied to a local first.
        Component line = row;
        // All start hidden and keep the order of the multipliers given, so an index in one is an
        // index in the other.
        message.multiObj = [.. multipliers.Select(multiplier => line.Picture(KenoArt.Sign($"{multiplier}X", Tone.Gold, 64, 36)).Hidden())];
        return message;
    }

    /// <summary>The ball that the win popup parades.</summary>
    public T AddPopupBall<T>() where T : ParadeBall, new()
    {
        RectTransform unseen = Window.Box("popup balls");
        // The balls' root is made transparent, not inactive, so what is put under it stays active
        // without being seen.
        unseen.GetComponent<CanvasGroup>()!.alpha = 0;
        T ball = Window.Item<T>("popup ball", ParadeSize, ParadeSize);
        Text[] numbers = new Text[2];
        ball.hitBall = AddParadeLook(ball, Tone.Gold, out numbers[0]).SceneObject;
        ball.freeHitBall = AddParadeLook(ball, Tone.Red, out numbers[1]).SceneObject;
        // The numbers are in the order of the looks: 0 belongs to hitBall, 1 to freeHitBall. Both
        // out arguments must have been filled by now.
        ball.numbers = numbers;
        machine.popupBallRoots = unseen.SceneObject;
        machine.popupBallRef = ball;
        return ball;
    }

    /// <summary>
    /// The look falls 120 onto its place with a bounce, while it unwinds from 200 degrees and grows
    /// from 0.3 to full size. Rest gives it a still state until the trigger comes.
    /// </summary>
    public static Animator AddParadeLook(ParadeBall ball, Tone tone, out Text number)
    {
        Image look = ball.Picture(KenoArt.Ball(tone, ParadeSize));
        number = look.BallNumber(ParadeSize);
        return look.Animate(
            new Clip("Rest", 0.1f).Scale(look, 1, 1),
            new Clip(ParadeBall.TRIGGER_PLAY, 0.5f).Move(look, new Vector2(0, 120), Vector2.Zero, Ease.OutBounce).Turn(look, 200, 0).Scale(look, 0.3f, 1, Ease.OutBack));
    }

    /// <summary>The board is higher than reels are, and leaves room for only one row below the top bar. Its right end belongs to the globe.</summary>
    static void PutLogoBesideJackpots<T>(Cabinet<T> cabinet, int side) where T : KenoGame, new()
    {
        const float LogoWidth = 236, LogoHeight = 94, PlateWidth = 170;
        cabinet.Logo.Sprite = Art.Logo(cabinet.Theme, LogoWidth, LogoHeight);
        // It floats around the height that it was given, so a holder moves it.
        cabinet.Logo.Sized(LogoWidth, LogoHeight).Transform.SetParent(cabinet.Canvas.Box("logo").At(side * ((LogoWidth - Width) / 2 - 8), -28), false);
        JackpotHUD jackpots = cabinet.JackpotPlates[0].Transform.Parent!.GetComponent<JackpotHUD>()!;
        // Unmirrored, the logo spans -453 to -217 and the plates, with their middle at 40, -215 to
        // 295. That leaves 150, the width of the machine's column, up to the window's edge at 445.
        jackpots.At(side * (LogoWidth + (3 * PlateWidth - Width) / 2 - 6), cabinet.Top - 26);
        for (int grade = 0; grade < cabinet.JackpotPlates.Length; grade++)
        {
            Image plate = cabinet.JackpotPlates[grade];
            // The middle plate, grade 1, stands at 0 and its neighbours 170 to either side, which
            // counts on three jackpots. The order from left to right stays the same in a mirrored
            // style.
            plate.At((grade - 1) * PlateWidth, 0, PlateWidth, plate.RectTransform.Size.Y);
            jackpots.jackpotItemList[grade].text.Sized(PlateWidth - 30, 29);
        }
    }

    /// <summary>
    /// Static, because Bundle needs the side for the logo before there is a KenoCabinet.
    /// </summary>
    static int SideOf(KenoStyle style) => style.IsMirrored ? -1 : 1;

    /// <summary>The same jingles, a third higher.</summary>
    static void AddFreeJingles(WinSoundPlayer jingles) => jingles.jukeboxes.Add(new WinSoundJukebox
    {
        infos = [.. jingles.jukeboxes[0].infos.Select(info => new WinSoundInfo
        {
            multiple = info.multiple,
            duration = info.duration,
            useFadeOut = info.useFadeOut,
            fadeOutVol = info.fadeOutVol,
            sound = jingles.Jingle(info.sound!.audioItems[0].value!).With(sound => sound.pitch = 1.26f),
        })],
    });

    /// <summary>
    /// Replaces the array by one that is longer by a group. Nothing is looked up first, so a look
    /// that is added twice has two groups.
    /// </summary>
    void AddLook(Look look, KenoBlockVisualElement element)
    {
        KenoBlock block = machine.kenoManager.kenoBlock;
        block.visualGroups = [.. block.visualGroups, new KenoBlockVisualGroup { visualType = look, elements = [element] }];
    }

    void AddBoard(Canvas canvas)
    {
        // Between the halves, the gap of 46 is centred on 0. With the message on top there is no
        // gap, and the middle sinks to -23 to make room above.
        float gap = style.HasMessageOnTop ? 0 : MessageHeight;
        float middle = (gap - MessageHeight) / 2;
        KenoManager board = machine.kenoManager = Window.Child<KenoManager>("board").At(BoardX, 0);
        board.graphicRaycaster = canvas.GetComponent<HitTester>()!;
        // The upper half comes first, so kenoBoards[0] is the top four rows.
        board.kenoBoards = [.. ((int[])[1, -1]).Select(half =>
            board.Grid(KenoArt.TileWidth, KenoArt.TileHeight, 10, 0).At(0, middle + half * (HalfHeight + gap) / 2).RectTransform)];
        // Must be set before the first AddLook, which reaches the block through the machine.
        KenoBlock block = board.kenoBlock = board.Item<KenoBlock>("block", KenoArt.TileWidth, KenoArt.TileHeight);
        block.Add<TouchCatcher>();
        AddLook(Look.Idle, new KenoBlockVisualElement { sceneObject = block.Picture(KenoArt.Tile(style), "Idle").SceneObject });
        AddLook(Look.UserPick, new KenoBlockVisualElement { sceneObject = block.Picture(KenoArt.Tile(style, style.Marked), "UserPick").Hidden().SceneObject });
        AddLook(Look.KenoPick, style.Drawn);
        AddLook(Look.Match, Tone.Gold, "star");
        AddLook(Look.Hit, Tone.Gold, "star", true);
        KenoBlockNumber digits = block.Child<KenoBlockNumber>("number");
        digits.space = -4.5f;
        digits.spriteNum0 = KenoArt.Digit(style, 0);
        digits.spriteNum1 = KenoArt.Digit(style, 1);
        digits.spriteNum2 = KenoArt.Digit(style, 2);
        digits.spriteNum3 = KenoArt.Digit(style, 3);
        digits.spriteNum4 = KenoArt.Digit(style, 4);
        digits.spriteNum5 = KenoArt.Digit(style, 5);
        digits.spriteNum6 = KenoArt.Digit(style, 6);
        digits.spriteNum7 = KenoArt.Digit(style, 7);
        digits.spriteNum8 = KenoArt.Digit(style, 8);
        digits.spriteNum9 = KenoArt.Digit(style, 9);
        // Made after the tiles and digits so that it darkens both. Looks added later go to the
        // back and leave it on top.
        block.dimdObject = block.Picture(KenoArt.Tile(style), "dim").Tinted(style.Shade).Hidden().SceneObject;
        // The machine's events are tied to the board's methods by name; nameof keeps that right
        // when a method is renamed.
        machine.OnErase.Bind(board, nameof(board.OnErase));
        machine.OnQuickPick.Bind(board, nameof(board.OnQuickPick));
    }
}

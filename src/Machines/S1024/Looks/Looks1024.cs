/*
 * Describes the game's theme and puts its scene together. The bundle joins the sheet and the theme
 * with a callback that receives the cabinet, sets the machine's timings and lets the builders for
 * the piper, mouse, fountain, bingo and splash add their parts in turn. The builders share the
 * machine, on which they leave references for one another and for the game. AddSign and Rising are
 * the common pieces they use for win signs and for streams of coins, drops and bubbles.
 */
namespace Pelmora.Content.S1024;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1024;

/// <summary>The Merry Piper: a village square with a fountain, and a mouse that follows the tune.</summary>
public static class Looks1024
{
    public const string Cheese = "cheese-wedge", Fountain = "fountain", Notes = "musical-notes:gold";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1024>(Sheet1024.Sheet, new Theme("The Merry Piper")
    {
        Scenery = Scenery.Village,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Scroll,
        Frame = FrameStyle.Wood,
        Letters = LetterSet.Jewels,
        Mood = Mood.Sweet,
        Main = Color.Hex("2c7a4c"),
        Accent = Color.Hex("ffc85a"),
        Hero = "mouse-face + flute:gold@right",
        Without = Unasked.Anticipation | Unasked.ScatterSounds,
        Icons = new() { ["Mayor"] = "prince-medium-light-skin-tone", ["Cat"] = "cat-face", ["Drum"] = "drum", ["Pretzel"] = "pretzel", ["Fountain"] = Fountain },
        Drawings = new() { ["Piper"] = Piper1024.DrawOnSquare, ["Coin"] = Bingo1024.DrawCoin },
    }, cabinet =>
    {
        SlotMachine1024 machine = cabinet.Machine;
        machine.saveSymbolsBeforeFreespins = false;
        machine.scatterHitAnimationTime = 0.9f;
        machine.winCoinDuration = 1.3f;
        machine.title = cabinet.Title.SceneObject;
        Piper1024.Add(cabinet);
        // Has to run before the fountain and the bingo, since both copy machine.mouseSkeleton into
        // their own objects and would otherwise copy an unset field.
        Mouse1024.Add(cabinet);
        Fountain1024.Add(cabinet);
        Bingo1024.Add(cabinet);
        AddSplash(cabinet);
        cabinet.AddStartPopup<SlotGame.Popup.FreeSpinPopup>(SlotMachine.POPUP_NAME_FREE, "FREE SPINS", card => card.Caption.Content = "MORE WILDS, MORE PIPERS", Sheet1024.Wild);
    });

    /// <summary>A hidden sign in the place of the machine's name.</summary>
    internal static SceneObject AddSign(Cabinet<SlotMachine1024> cabinet, string caption, string icon, out Text sum)
    {
        // The outer box holds the position and is what callers switch on; the clip scales only the
        // inner body. The caption also serves as the box's name.
        RectTransform sign = cabinet.Canvas.Box(caption).At(0, cabinet.Top - 6).Hidden(), body = sign.Box("body");
        sum = cabinet.AddSumPanel(body, caption, 420).Number;
        // The sign puts one icon on either side at 246 and lets the two sway in opposite
        // directions.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            body.Picture(Art.Icon(icon, 92)).At(side * 246, 0).Swaying(6 * side);
        body.Animate(new Clip("Show", 0.4f).Scale(body, 0.2f, 1, Ease.OutBack));
        return sign.SceneObject;
    }

    /// <summary>Things that rise from a strip of that width.</summary>
    internal static Particles Rising(Component parent, Sprite picture, float width, float rate, float size, float speed, float seconds, int order) =>
        parent.Bubbles(width, 0, rate).With(things =>
        {
            // The shared bubble effect is changed to a single picture, white in both colours so
            // that it keeps its own. Without prewarm the stream starts empty and builds up.
            things.sprites = [picture];
            things.prewarm = false;
            things.startColor = things.otherStartColor = Color.White;
            // Size and speed are upper limits: a size of 34 gives things from 20.4 to 34, and a
            // speed of 330 gives 231 to 330. The lifetime is the same for the whole stream.
            things.startSize = new FloatRange(size * 0.6f, size);
            things.startSpeed = new FloatRange(speed * 0.7f, speed);
            things.startLifetime = new FloatRange(seconds);
            things.SortingOrder = order;
        });

    static void AddSplash(Cabinet<SlotMachine1024> cabinet)
    {
        SlotMachine1024 machine = cabinet.Machine;
        System.Numerics.Vector2 cell = cabinet.Layout.Cell;
        // Half a cell to the left and PiperReel cells wide, the panel leaves the piper's column
        // uncovered. With five columns and the piper at index 4, it spans the four columns before
        // it.
        Transform dim = cabinet.Item.Child<Transform>("splash dim").At(-cell.X / 2, 0).Hidden();
        dim.Sprite(Art.White(), SortingOrders.Dim).Sized(cell.X * Sheet1024.PiperReel, cell.Y * Sheet1024.Rows).Tinted(Color.Hex("04305c90"));
        // Starts two cells below the centre, the lower edge of a board with four rows, and stays a
        // little narrower than the panel. The bubbles lie one layer above the dimming.
        Rising(dim, Art.Bubble(), cell.X * 3.6f, 14, 34, 330, 1.1f, SortingOrders.Dim + 1).At(0, -cell.Y * 2);
        machine.wildDimdPanel = dim.SceneObject;
        machine.splashSign = AddSign(cabinet, "WILD SPLASH", Fountain, out machine.splashWinText);
        machine.wildPeekSound = machine.Sound(Sounds.Pop);
        machine.wildAppearSound = machine.Sound(Sounds.Splash);
        cabinet.AddLooks(Sheet1024.Wild, SymbolVisualType.Etc1, Pose.Appear);

        Symbol wild = cabinet.Symbol(Sheet1024.Wild);
        Transform peek = wild.Child<Transform>("peek");
        // The sheet must contain the wild symbol, as the lookup is taken to succeed.
        SpriteRenderer picture = peek.Sprite(Art.Symbol(cabinet.Theme, cabinet.Sheet.FindSymbol(Sheet1024.Wild)!, cell).Idle, SortingOrders.WinningSymbol, "picture");
        SpriteRenderer ripple = peek.Sprite(Art.Bubble(120), SortingOrders.WinningSymbol + 1, "ripple");
        // The picture grows to only 0.78 of its size, while the ripple spreads past its own size
        // and has faded out when the clip ends.
        peek.Animate(new Clip("Peek", 0.45f).Scale(picture, 0, 0.78f, Ease.OutBack).Move(picture, new(0, -36), new(0, 0)).Scale(ripple, 0.2f, 1.3f).Fade(ripple, 1, 0, Ease.InQuad));
        // Etc2 shows this peek, apart from the full appearance that was registered as Etc1 above.
        wild.Look(SymbolVisualType.Etc2, peek);
    }
}

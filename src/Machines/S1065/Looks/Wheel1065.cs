/*
 * Builds the wheel that decides before the free spins which reels stay wild, and a board that
 * reveals them. The wheel, the board and the button sit on a stage that the root's clips scale,
 * while the sky behind only fades. Wedge i shows the pattern WildReels[i], and the server draws a
 * number from the same table, so the order of the wedges is part of the contract. The durations
 * tie the clips to the times that FreeWheel1065 holds.
 */
namespace Pelmora.Content.S1065;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1065;
using static Pelmora.Content.S1065.Art1065;

/// <summary>A wheel of small reels, and beside it a window in which the won reels turn wild.</summary>
static class Wheel1065
{
    const int Order = SortingOrders.Effect + 10;
    const float BoardX = 318, Cell = 84;

    public static void Add(Cabinet<SlotMachine1065> cabinet)
    {
        FreeWheel1065 free = cabinet.Machine.freeWheel = cabinet.Machine.Child<FreeWheel1065>("free wheel");
        Transform root = free.Child<Transform>("screen").Hidden(), stage = root.Child<Transform>("stage");
        free.root = root.SceneObject;
        SpriteRenderer sky = root.Sprite(Art.Background(cabinet.Theme.InFeature, cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y), Order, "sky");
        sky.Add<Backdrop>();

        // One tone for each wedge, and their number sets the number of wedges. It must not exceed
        // the entries in WildReels; the server draws wedges 0 to 7.
        Tone[] tones = [Tone.Blue, Tone.Teal, Tone.Pink, Tone.Red, Tone.Coral, Tone.Purple, Tone.Green, Tone.Purple];
        PrizeWheel wheel = new(stage, 590, [.. tones.Select(tone => new Wedge("", tone))], "diya-lamp:gold", order: Order + 1);
        wheel.Root.At(-250, -16);
        for (int i = 0; i < tones.Length; i++)
            wheel.Outer.Wedges[i].Sprite(Pattern(Sheet1065.WildReels[i]), PrizeWheel.WedgeOrder + 1).At(0, 208);
        free.wheel = wheel.Outer.Wheel;
        // The braking values are worked out from the machine's wheelSpinSpeed, so a change of
        // speed changes them too.
        WheelVariation turns = PrizeWheel.Variation(cabinet.Machine.wheelSpinSpeed, 2);
        free.wheel.decelerateSpinCount = turns.decelerateSpinCount;
        free.wheel.decelerateTime = turns.decelerateTime;

        // The wilds have a parent of their own, so the result can show and scale them without
        // touching the board.
        Transform board = stage.Child<Transform>("board").At(BoardX, 40), wilds = board.Child<Transform>("wilds").Hidden();
        board.Sprite(ThemeArt.Plaque(cabinet.Theme), Order + 1).Sized(480, 372);
        board.Letters("WILD REELS", 54, Order + 2).At(0, 130, 420, 60);
        WorldText question = board.Letters("?", 170, Order + 3).At(0, -30).Breathing(0.1f, 1.2f);
        Sprite wild = Art.Symbol(cabinet.Theme, cabinet.Sheet.FindSymbol(Sheet1065.Wild)!, cabinet.Layout.Cell).Idle;
        // Columns -2 to 2 give five reels at x -168 to 168, from left to right. The dark strip
        // goes on the board and is visible from the start; the wilds are grouped into one object
        // per reel, so a reel can be switched on as a whole. Scaled by 84 / 126, a cell of 120
        // becomes 80 high, which is the distance between rows.
        free.wheelWildList = [new() { wildObjectList = [.. Enumerable.Range(-2, 5).Select(column =>
        {
            board.Sprite(Art.White(), Order + 2, "reel").At(column * Cell, -30, Cell - 6, 3 * Cell - 12).Tinted(Color.Hex("3c2c80"));
            Transform reel = wilds.Child<Transform>("reel").At(column * Cell, -30);
            for (int row = -1; row <= 1; row++)
                reel.Sprite(wild, Order + 4).At(0, row * (Cell - 4)).Scaled(Cell / cabinet.Layout.Cell.X);
            return reel.SceneObject;
        })] }];
        WorldText promise = board.Letters("THEY STAY FOR ALL FREE SPINS", 30, Order + 2, Fonts.White).At(0, -230, 470, 38).Hidden();
        // The button has its own canvas above the wheel and the board. "Spin" hides this place and
        // the button with it.
        RectTransform place = cabinet.AddCanvas(stage, Order + 6).Box("place").At(BoardX, -214);
        free.spinButton = place.Breathing(0.05f, 1.2f).Button("SPIN", width: 260);

        // Equal to the length of the "Open" clip below; change both together.
        free.wheelOpenDuration = 0.6f;
        // The stage shrinks in the last 0.4 seconds before this end and the sky fades in the last
        // 0.3. The frame blinks until second 2, so a shorter result would cut into that.
        float end = free.wheelResultDuration;
        free.ani = root.Animate(
            new Clip("Open", 0.6f).Scale(stage, 0.4f, 1, Ease.OutBack),
            new Clip("Spin", 0.2f).Hide(place),
            new Clip("Result", end).Hide(question).Show(wilds).Show(promise).Show(wheel.Frame).Scale(wilds, 1.5f, 1, Ease.OutBack, 0, 0.4f)
                .Along(wheel.Frame, AnimatedProperty.Alpha, [.. Enumerable.Range(0, 9).Select(i => (i * 0.25f, i % 2 == 0 ? 1 : 0.3f))])
                .Scale(stage, 1, 0, Ease.InBack, end - 0.4f).Fade(sky, 1, 0, start: end - 0.3f));
    }
}

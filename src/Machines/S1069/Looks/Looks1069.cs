/*
 * Dresses the machine as a farm, in two parts. The bundle joins the sheet with a theme, then has
 * Barnyard build the cabinet and gives the link set its own reel type. Barnyard fills in the hooks
 * of PiggyLooks: some return pictures drawn in code, others place boards, signs and counters. The
 * boards share the measures at its top, so that the basket, the eggs and the sum fit over one
 * another.
 */
namespace Pelmora.Content.S1069;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1069;

/// <summary>Barnyard Bank: pigs in the hay, jackpots on a signpost, a basket for the points and eggs for the spins.</summary>
public static class Looks1069
{
    /// <summary>
    /// The layout takes the link set by its position, Sets[1], so a set put before it in the sheet
    /// would receive the link reels in its place.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1069>(Sheet1069.Sheet, new Theme("Barnyard Bank")
    {
        Scenery = Scenery.Farm,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Posts,
        Frame = FrameStyle.Wood,
        Ground = ReelGround.Paper,
        HasLargeSymbols = true,
        Typeface = Typeface.Comic,
        Plate = PlateShape.Tile,
        Wild = Badge.Burst,
        Mood = Mood.Sweet,
        Main = Color.Hex("b83424"),
        Accent = Color.Hex("ffe05a"),
        Hero = "pig + coin@56,14,36 + sunflower@right",
        Without = Barnyard.OwnParts,
        // Crops stand on green and animals on hay, which leaves the other colors to the piggies.
        Stones = new()
        {
            ["Apple"] = Tone.Green,
            ["Carrot"] = Tone.Green,
            ["Corn"] = Tone.Green,
            ["Sunflower"] = Tone.Green,
            ["Duck"] = Tone.Gold,
            ["Sheep"] = Tone.Gold,
            ["Cow"] = Tone.Gold,
        },
        Icons = Barnyard.Icons(Sheet1069.Sheet, "pig", "cowboy-hat@30,24,52,14", new()
        {
            ["Cow"] = "cow-face",
            ["Sheep"] = "ewe",
            ["Corn"] = "ear-of-corn",
            ["Apple"] = "red-apple",
            ["Wild"] = "horseshoe",
            ["Collect"] = "tractor",
        }),
        // Its word lies low, and would swing behind the frame on the last row.
        Motions = new() { ["Collect"] = WinMotion.Pulse },
    }, cabinet => new Barnyard(cabinet).Build(), layout => layout.WithReels<PiggyLinkReel1069>(Sheet1069.Sheet.Sets[1]));

    /// <summary>
    /// Build comes from PiggyLooks, and the overrides here supply the parts that differ on the
    /// farm.
    /// </summary>
    sealed class Barnyard(Cabinet<SlotMachine1069> cabinet) : PiggyLooks<SlotMachine1069>(cabinet)
    {
        /// <summary>
        /// Beside is how far the jackpots and signs stand from the middle, to the left and right.
        /// The board measures are shared by the basket, the eggs and the sum.
        /// </summary>
        const float Beside = 530, BoardWidth = 300, BoardHeight = 96;

        /// <summary>
        /// Kept as shades because the drawings take their edges, lights and darks from them, which
        /// keeps the stalls, posts and wheel in one wood and one hay.
        /// </summary>
        static readonly Shades wood = Shades.Of(Ink.Rgb("b8783c")), hay = Shades.Of(Ink.Rgb("f0c040"));

        protected override string LinkName => "Barn Bonus";
        /// <summary>
        /// Wide enough for both boards at the top: they are 310 wide around -146 and 146, so they
        /// reach from -301 to 301, and 620 covers that with 9 to spare on either side.
        /// </summary>
        protected override (Vector2, Vector2) SumBoard => (new(0, Cabinet.Top), new(2 * BoardWidth + 20, BoardHeight + 8));
        protected override string FramePig => "pig + cowboy-hat@30,24,52,14";
        protected override (Vector2, Vector2, int) FramePigWay => (new(350, Cabinet.Top - 6), new(0, -70), SortingOrders.Frame + 2);
        protected override (string, string)[] Promises => [("HARVEST TIME!", "ear-of-corn"), ("OINK OINK!", "red-apple")];

        /// <summary>Red boards with a white cross.</summary>
        protected override Sprite Door => Art.Draw(new Picture("barn-door", DoorWidth, DoorHeight, c =>
        {
            const float Plank = 65;
            // Planks go on until the width is covered, so the last one may run past the edge when
            // the width is no multiple of 65.
            for (int i = 0; i * Plank < DoorWidth; i++)
            {
                // Neighboring planks differ in a fixed pattern: i * 7 % 4 gives 0, 3, 2, 1 and
                // then repeats, which darkens them by 0, 0.15, 0.1 and 0.05.
                SKColor red = Ink.Rgb("c03a28").Darker(i * 7 % 4 * 0.05f);
                c.Box(SKRect.Create(i * Plank, 0, Plank, DoorHeight), 0, Ink.Down(0, DoorHeight, red, red.Darker(0.35f)));
                // A dark strip of 4 along the left of a plank makes the gap to the one before.
                c.Box(SKRect.Create(i * Plank, 0, 4, DoorHeight), 0, Ink.Fill(Ink.Rgb("4a0e08")));
            }
            using SKPath beams = Shapes.Svg("M170 150 H750 V810 H170 Z M170 150 L750 810 M750 150 L170 810");
            // The same beams are drawn three times, ever narrower: a soft shadow of 62, an edge of
            // 52, and the face of 42, which leaves 5 of the edge on either side. In another order
            // the wide lines would cover the narrow ones.
            c.Draw(beams, Ink.Line(Ink.Night.Fade(0.5f), 62).Soft(7));
            c.Draw(beams, Ink.Line(Ink.Rgb("c8b498"), 52));
            c.Draw(beams, Ink.Line(Ink.Rgb("fff4e0"), 42));
            // Bolts sit on the corners of the beams and where the diagonals cross, halfway between
            // the corners at (460, 480). They have to move with the path above.
            foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(170, 150), (750, 150), (170, 810), (750, 810), (460, 480)])
                c.Disc(x, y, 11, Ink.Round(x - 3, y - 3, 14, Ink.Rgb("b0b0b8"), Ink.Rgb("303038")));
        })
        { Density = 1 });

        /// <summary>A wreath of sunflower petals.</summary>
        protected override Sprite DoorWheel => Art.Draw(new Picture("sunflower-wheel", 400, 400, c =>
        {
            // Two rings of 18 petals, 20 degrees apart. The ring turned by 10 degrees comes first,
            // so that its petals show through the gaps of the one in front.
            foreach (float turn in (ReadOnlySpan<float>)[10, 0])
                for (int i = 0; i < 18; i++)
                {
                    // Without saving and restoring, the turns would add up from petal to petal.
                    c.Save();
                    c.RotateDegrees(i * 20 + turn, 200, 200);
                    // The oval beneath is 3 larger all round and remains as a rim.
                    c.Oval(200, 62, 25, 56, Ink.Fill(hay.Edge));
                    c.Oval(200, 62, 22, 53, Ink.Down(8, 116, turn == 0 ? hay.Shine : hay.Main, hay.Main, hay.Dark));
                    c.Restore();
                }
            // Drawn last to hide the inner ends of the petals: they reach down to 118, and the
            // disc begins at 78.
            c.Disc(200, 200, 122, Ink.Round(200, 190, 130, wood.Dark, wood.Edge));
        }));

        /// <summary>A painted stall with straw on its floor.</summary>
        protected override Sprite Nest(Tone tone) => Art.Draw(new Picture($"barn-stall-{tone}", 144, 128, c =>
        {
            Shades paint = Shades.Of(tone);
            SKRect box = new(3, 3, 141, 125);
            // Three boxes inside one another: a wooden edge, a band of hay, and the painted back
            // in the tone asked for. The straws come last and lie over them.
            c.Box(box, 14, Ink.Fill(wood.Edge));
            c.Box(box.Grown(-2), 12, Ink.Down(3, 125, hay.Shine, hay.Main));
            c.Box(box.Grown(-7), 8, Ink.Round(72, 56, 84, paint.Light, paint.Main, paint.Dark));
            for (int i = 0; i < 46; i++)
            {
                // Remainders scatter the straws without chance, so the picture comes out the same
                // every time. The second straw has i = 1, which gives x = 51 and a lean of 3. As
                // 37 and 116 share no factor, no two of the 46 straws start at the same x.
                float x = 14 + i * 37 % 116, lean = i * 13 % 21 - 10;
                // The straw rises from the floor at 117 to a tip between 84 and 101, and the three
                // shades of hay take turns.
                c.DrawLine(x, 117, x + lean * 0.7f, 84 + i * 11 % 18, Ink.Line(i % 3 == 0 ? hay.Dark : i % 3 == 1 ? hay.Main : hay.Shine, 3));
            }
        }));

        protected override void ArrangeJackpots()
        {
            const float Step = 58, First = 28;
            // The plates are moved by way of the parent of the first one, so there has to be at
            // least one plate, and the others are expected beside it.
            RectTransform row = (RectTransform)Cabinet.JackpotPlates[0].Transform.Parent!;
            row.At(-Beside, First);
            // The post is added after the plates, so it is made the first sibling to lie behind
            // them. With a step of 58 it is 330 high.
            Post(row, 5 * Step + 40).At(0, -2 * Step - 20).Transform.SetAsFirstSibling();
            // The grade is the position in the list: grade 0 hangs at the top of the row, and
            // grade 2 at -116.
            foreach ((int grade, Image plate) in Cabinet.JackpotPlates.Index())
                plate.At(0, -grade * Step);
            Cabinet.Title.Hidden();

            // The basket would leave half of the name to be seen once the eggs have gone.
            Cabinet.Machine.ShowByMode(Canvas.Picture(Art.Crest(Theme, 500, 92)).At(0, Cabinet.Top).Swaying(1), false);
        }

        protected override RectTransform AddSign(int index)
        {
            // The signs share one post. It comes with the first of them and before its board, so
            // that the boards cover it.
            if (index == 0)
                Post(Canvas, 280).At(Beside, -110);
            // Signs are 76 apart, the first at -20 and the second at -96, and lean to opposite
            // sides.
            return Canvas.Box("sign").At(Beside, -20 - index * 76).Turned(index == 0 ? 4 : -3).With(sign => Board(sign, 194, 68));
        }

        /// <summary>
        /// Returns the board together with its number, so that the caller can move the one and
        /// write to the other. The digits given here only fill the label until then.
        /// </summary>
        protected override (RectTransform, Text) AddBank(RectTransform parent)
        {
            // The basket and the board of the eggs stand 146 to either side of the middle. Being
            // 310 wide, they overlap by 18 and leave no gap.
            RectTransform bank = parent.Box("basket").At(-BoardWidth / 2 + 4, Cabinet.Top);
            Board(bank, BoardWidth + 10, BoardHeight);
            bank.Picture(Art.Icon("basket + coin@50,34,44", 84)).At(-96, 2);
            bank.Label("BASKET POINTS", 18).At(40, 24, 170, 24);
            return (bank, bank.Number("9,999", 44).At(40, -10, 170, 48));
        }

        protected override (RectTransform, RectTransform[]) AddSpinCounter(RectTransform parent, int most)
        {
            // Once the eggs have gone, this board is seen beside the basket.
            RectTransform end = parent.Box("link name").At(BoardWidth / 2 - 4, Cabinet.Top);
            Board(end, BoardWidth + 10, BoardHeight);
            end.Title(LinkName.ToUpperInvariant(), 40);

            // Lies exactly over the board with the name and is made after it, so the name comes
            // into view only when the tray is hidden. Only the tray is returned.
            RectTransform tray = parent.Box("eggs").At(BoardWidth / 2 - 4, Cabinet.Top);
            Board(tray, BoardWidth + 10, BoardHeight);
            // One box for every count from none to the most, so the position in the array is the
            // number of spins left: a most of 3 gives four boxes, 0 to 3.
            return (tray, [.. Enumerable.Range(0, most + 1).Select(count => tray.Box($"{count} spins").With(box =>
            {
                box.Title($"{count}", 48).At(-92, 10);
                box.Label(count == 1 ? "SPIN" : "SPINS", 18).At(-92, -24);
                // Spent eggs are darkened rather than left out, which keeps the row in place. With
                // 2 of 3 left, the eggs at -20 and 40 are bright and the one at 100 is dark.
                for (int egg = 0; egg < most; egg++)
                    box.Picture(Art.Icon("egg:gold", 62)).At(egg * 60 - 20, 0).Tinted(egg < count ? Color.White : new Color(0, 0, 0, 0.45f));
            }))]);
        }

        /// <summary>
        /// The height is part of the picture's name, because the posts of the jackpots and of the
        /// signs differ in it.
        /// </summary>
        static Image Post(Component parent, float height) => parent.Picture(Art.Draw(new Picture($"signpost-{height}", 34, height, c =>
        {
            c.Box(new SKRect(2, 2, 32, height - 2), 8, Ink.Fill(wood.Edge));
            c.Box(new SKRect(5, 5, 29, height - 5), 6, Ink.Shade(Ink.Across(5, 0, 29, 0, wood.Light, wood.Main, wood.Dark)));
        })));
    }
}

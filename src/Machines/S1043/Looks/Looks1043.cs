/*
 * Describes how Piggy Mansion looks and builds the parts that differ from the shared piggy look.
 * Bundle joins the sheet, a theme and two callbacks: one makes a Mansion for the cabinet and calls
 * Build, the other picks the reel type for the second reel set. Mansion overrides the pictures,
 * positions and small displays that PiggyLooks leaves to it. The pictures are drawn in code, and
 * the vault wheel serves a second time as the rim of the spin counter.
 */
namespace Pelmora.Content.S1043;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1043;

/// <summary>Piggy Mansion: a rich pig's strongroom, with a safe for the points and a dial for the spins.</summary>
public static class Looks1043
{
    /// <summary>
    /// The keys in Motions, Stones and Icons are symbol names. Those such as "Diamond Ring",
    /// "Banknotes" and "Key" must be spelled as in Sheet1043, or the entry no longer belongs to its
    /// symbol.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1043>(Sheet1043.Sheet, new Theme("Piggy Mansion")
    {
        Scenery = Scenery.Vault,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Porthole,
        Frame = FrameStyle.Gold,
        Ground = ReelGround.Velvet,
        HasLargeSymbols = true,
        Mood = Mood.Funky,
        Main = Color.Hex("c83a7a"),
        Accent = Color.Hex("ffd84a"),
        Hero = "pig-face + top-hat@hat",
        Without = Mansion.OwnParts,
        Motions = new() { ["Seven"] = WinMotion.Swing, ["Collect"] = WinMotion.Pulse },
        Stones = new() { ["Banknotes"] = Tone.Purple, ["Key"] = Tone.Teal },
        Icons = Mansion.Icons(Sheet1043.Sheet, "pig-face", "crown@hat", new()
        {
            ["Diamond Ring"] = "ring",
            ["Banknotes"] = "dollar-banknote",
            ["Key"] = "key",
            ["Wild"] = "top-hat + gem-stone@right",
            ["Collect"] = "hammer:gold",
        }),
    }, cabinet => new Mansion(cabinet).Build(), layout => layout.WithReels<PiggyLinkReel1043>(Sheet1043.Sheet.Sets[1]));

    sealed class Mansion(Cabinet<SlotMachine1043> cabinet) : PiggyLooks<SlotMachine1043>(cabinet)
    {
        /// <summary>
        /// Distance from the middle to the safe on the left and the dial on the right, and the
        /// starting place of the frame's pig.
        /// </summary>
        const float Beside = 522;
        const int DoorSeams = 14;

        static readonly Shades gold = Shades.Of(Tone.Gold), steel = Shades.Of(Ink.Rgb("8c9cc0"));

        protected override string LinkName => "Piggy Link";
        protected override (Vector2, Vector2) SumBoard => (new(0, Cabinet.Top + 24), new(464, 72));
        protected override string FramePig => "pig-face + top-hat@hat + money-bag@right";
        protected override (Vector2, Vector2, int) FramePigWay => (new(Beside, -90), new(-110, -20), SortingOrders.Frame + 2);
        protected override (string, string)[] Promises => [("CASH IS COMING!", "dollar-banknote"), ("FEELING RICH!", "gem-stone")];

        /// <summary>Half of a round vault door in its wall.</summary>
        protected override Sprite Door => Art.Draw(new Picture("vault-door", DoorWidth, DoorHeight, c =>
        {
            // The centre lies on the right edge, so just the left half of each circle falls inside
            // the picture. It is 40 above the middle, as y grows downwards.
            const float X = DoorWidth, Y = DoorHeight / 2 - 40;
            c.Box(new SKRect(0, 0, DoorWidth, DoorHeight), 0, Ink.Round(X, Y, 900, Ink.Rgb("c83a7a"), Ink.Rgb("3a0c34")));
            // Each start on the left edge sends one line up and one down at 45 degrees, which
            // cross into diamonds 130 high. Negative starts are needed too: their falling lines
            // fill the upper right corner.
            for (int i = -DoorSeams; i < DoorSeams; i++)
                foreach (int slope in (ReadOnlySpan<int>)[-1, 1])
                    c.DrawLine(0, i * 130, DoorWidth, i * 130 + slope * DoorWidth, Ink.Line(gold.Main.Fade(0.3f), 3));
            c.Disc(X, Y + 10, 500, Ink.Fill(Ink.Night.Fade(0.6f)).Soft(14));
            c.Disc(X, Y, 490, Ink.Down(0, DoorHeight, gold.Shine, gold.Main, gold.Dark));
            c.Disc(X, Y, 440, Ink.Fill(gold.Edge));
            c.Disc(X, Y, 432, Ink.Down(0, DoorHeight, steel.Light, steel.Main, steel.Dark, steel.Edge));
            c.Disc(X, Y, 330, Ink.Line(steel.Edge.Fade(0.6f), 8));
            // The half step keeps bolts off the cut. With i alone, bolt 7 of 28 would stand at
            // exactly 90 degrees and be sliced in two; now the nearest inner bolt is about 43
            // away, more than its radius of 17. The outer bolts at 465 run along the middle of the
            // gold ring, which reaches from 440 to 490.
            for (int i = 0; i < 28; i++)
            {
                (float sine, float cosine) = MathF.SinCos((i + 0.5f) * MathF.Tau / 28);
                c.Disc(X + cosine * 465, Y + sine * 465, 12, Ink.Fill(gold.Edge));
                c.Disc(X + cosine * 385, Y + sine * 385, 17, Ink.Round(X + cosine * 385 - 5, Y + sine * 385 - 5, 24, gold.Shine, gold.Main, gold.Edge));
            }
            // A dark strip along the cut marks the gap where the door parts.
            c.Box(new SKRect(X - 5, 0, X, DoorHeight), 0, Ink.Fill(Ink.Night.Fade(0.7f)));
        })
        { Density = 1 });

        protected override Sprite DoorWheel => Art.Draw(new Picture("vault-wheel", 400, 400, c =>
        {
            // The whole wheel is drawn three times, each time thinner and brighter, so the dark
            // first pass remains as an outline. Its knobs reach 178 + 30 * 0.65 = 197.5 from the
            // centre, just inside the picture's 200.
            foreach ((SKColor color, float width) in (ReadOnlySpan<(SKColor, float)>)[(gold.Edge, 30), (gold.Main, 22), (gold.Shine, 7)])
            {
                c.Disc(200, 200, 145, Ink.Line(color, width));
                for (int i = 0; i < 8; i++)
                {
                    (float sine, float cosine) = MathF.SinCos(i * MathF.Tau / 8);
                    c.DrawLine(200, 200, 200 + cosine * 178, 200 + sine * 178, Ink.Line(color, width * 0.8f));
                    c.Disc(200 + cosine * 178, 200 + sine * 178, width * 0.65f, Ink.Fill(color));
                }
            }
        }));

        /// <summary>A great coin with a face of enamel.</summary>
        protected override Sprite Nest(Tone tone) => Art.Draw(new Picture($"mansion-coin-{tone}", 130, 130, c =>
        {
            Shades enamel = Shades.Of(tone);
            // Radii of 62, 60 and 54 leave a dark rim of 2 and a gold ring of 6 around the enamel.
            c.Disc(65, 65, 62, Ink.Fill(gold.Edge));
            c.Disc(65, 65, 60, Ink.Down(5, 125, gold.Shine, gold.Light, gold.Main, gold.Dark));
            c.Disc(65, 65, 54, Ink.Round(65, 55, 62, enamel.Light, enamel.Main, enamel.Edge));
        }));

        /// <summary>Narrower than usual, so that the news at the side covers none of the five.</summary>
        protected override void ArrangeJackpots()
        {
            const float Width = 166;
            // Grade 2 is the middle, so grades 0 to 4 stand at -332, -166, 0, 166 and 332, and the
            // row is 830 wide.
            foreach ((int grade, Image plate) in Cabinet.JackpotPlates.Index())
            {
                plate.At((grade - 2) * Width, 0, Width, plate.RectTransform.Size.Y);
                // Resizes the last text found in the plate, so a text added after it would be
                // resized instead.
                plate.GetComponentsInChildren<Text>()[^1].Sized(Width - 30, 29);
            }
        }

        protected override RectTransform AddSign(int index) =>
            Canvas.Box("sign").At(index == 0 ? -322 : 322, Cabinet.Top + 25).With(sign => Board(sign, 180, 64));

        protected override (RectTransform, Text) AddBank(RectTransform parent)
        {
            RectTransform bank = parent.Box("safe").At(-Beside, -90);
            bank.Picture(Art.Icon("safe", 170)).At(0, 50);
            Board(bank, 210, 96).At(0, -66);
            bank.Label("VAULT POINTS", 19).At(0, -42, 170, 24);
            return (bank, bank.Number("9,999", 44).At(0, -77, 170, 48));
        }

        protected override (RectTransform, RectTransform[]) AddSpinCounter(RectTransform parent, int most)
        {
            RectTransform dial = parent.Box("dial").At(Beside, -70);
            // Only the wheel turns. The medal covers its middle, but the knobs, about 91 from the
            // centre at this size, show beyond the medal's 78.
            dial.Picture(DoorWheel, 204, 204).Turning(14);
            dial.Picture(ThemeArt.Medal(Theme), 156, 156);
            // The box at index n reads n spins, 0 included, so a most of 3 gives four boxes. They
            // share one place, so they are legible only when shown one at a time.
            return (dial, [.. Enumerable.Range(0, most + 1).Select(count => dial.Box($"{count} spins").At(0, 14).With(box =>
            {
                box.Title($"{count}", 76);
                box.Label(count == 1 ? "SPIN" : "SPINS", 21).At(0, -50);
            }))]);
        }
    }
}

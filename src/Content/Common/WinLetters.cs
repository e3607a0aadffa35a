/*
 * Turns a text into a row of separate letters on a slight arc and animates them. Both forms of
 * Word end in Write, which measures each character with WidthOf, places a tinted rim and a
 * coloured face for it, and hands the letters to Move for their clips. All measures are shares of
 * the letter height, so the same pictures serve at any size. Stock draws the golden set ahead of
 * use.
 */
namespace Pelmora.Content;

using System.Collections.Concurrent;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Words of raised metal whose letters move one by one.</summary>
static class WinLetters
{
    /// <summary>Room around a letter for its edge and shadow, as a share of its height.</summary>
    const float Margin = 0.2f;

    /// <summary>How closely letters follow each other, as a share of their height.</summary>
    const float Gap = 0.075f;

    /// <summary>
    /// Seconds: from one letter's start to the next, for one letter's landing, and for one round of
    /// the wave.
    /// </summary>
    const float Stagger = 0.055f;
    const float Slam = 0.32f;
    const float WaveTime = 1.8f;

    /// <summary>Letters are drawn once, this high, and scaled.</summary>
    const float DrawnHeight = 140;

    /// <summary>
    /// Widths by character, as shares of the height. The shape depends on nothing but the
    /// character, so it is measured once; if two threads do so at once, they get the same result.
    /// </summary>
    static readonly ConcurrentDictionary<char, float> widths = new();

    extension(Component parent)
    {
        /// <summary>Letters that slam in one after another each time the word is shown, and then never stand quite still.</summary>
        /// <param name="height">Of a letter.</param>
        /// <param name="radius">Of the circle on which they stand.</param>
        public RectTransform Word(string text, Tone face, Tone rim, float height, float radius = 3200) =>
            Write(parent, text, face, Color.Lerp(Shades.Of(rim).Main.ToColor(), Shades.Of(rim).Light.ToColor(), 0.5f), height, radius);

        /// <summary>The same in gold, in a rim of any colour, and lower if it would be wider than given.</summary>
        public RectTransform Word(string text, Color rim, float height, float widest) =>
            Write(parent, text, Tone.Gold, Color.Lerp(rim, Color.White, 0.15f), MathF.Min(height, widest / WidthOf(text)), 3000);
    }

    /// <summary>The golden letters that every machine's popups share.</summary>
    public static void Stock()
    {
        // Rims need one picture per letter, since their colour is a tint. Faces have their colour
        // painted in, so this covers gold and no other tone.
        foreach (char letter in "ABCDEFGHIJKLMNOPQRSTUVWXYZ!")
            _ = (Rim(letter), Face(letter, Tone.Gold));
    }

    /// <summary>As a share of the height.</summary>
    static float WidthOf(string text) => text.Sum(letter => WidthOf(letter) + Gap) - Gap;

    /// <summary>
    /// A space has no outline to measure, so it gets a fixed width and never reaches ShapeOf.
    /// </summary>
    static float WidthOf(char letter) => letter == ' ' ? 0.3f : widths.GetOrAdd(letter, static letter =>
    {
        using SKPath shape = ShapeOf(letter, new SKRect(0, 0, 4 * DrawnHeight, DrawnHeight));
        // The box above is four times as wide as high, to let the height decide the size of the
        // letter.
        return shape.TightBounds.Width / DrawnHeight;
    });

    /// <summary>A letter fills the line's height; a mark only its own band of it.</summary>
    static SKPath ShapeOf(char letter, SKRect line)
    {
        (float from, float to) = letter switch
        {
            '\'' => (0f, 0.4f),
            '-' => (0.42f, 0.66f),
            '.' or ',' => (0.7f, 1f),
            _ => (0f, 1f),
        };
        return Lettering.Fit($"{letter}", new SKRect(line.Left, line.Top + from * line.Height, line.Right, line.Top + to * line.Height));
    }

    /// <summary>
    /// Needs a text that isn't empty, because the width leaves out the gap after the last
    /// character.
    /// </summary>
    static RectTransform Write(Component parent, string text, Tone face, Color rim, float height, float radius)
    {
        // The pen starts half the width left of the centre, so the word is centred on its box.
        float pen = -WidthOf(text) * height / 2;
        RectTransform word = parent.Box(text, -2 * pen, height);
        List<RectTransform> letters = [];
        foreach (char character in text)
        {
            // The margin counts both sides, 0.4 of the height, as in the picture that Draw makes.
            // It widens the picture but not the pen's step, so the edges of neighbours may
            // overlap.
            float width = WidthOf(character) * height, x = pen + width / 2, margin = 2 * Margin * height;
            pen += width + Gap * height;
            if (character == ' ')
                continue;
            // A parabola stands in for the circle. With radius 3200, a letter at x = 320 sinks by
            // 16 and turns by -0.1 radians, about -5.7 degrees.
            RectTransform letter = word.Box("letter").At(x, -x * x / (2 * radius)).Turned(-x / radius * 180 / MathF.PI);
            letter.Picture(Rim(character), width + margin, height + margin).Tinted(rim);
            letter.Picture(Face(character, face), width + margin, height + margin);
            letters.Add(letter);
        }
        Move(word, letters, height);
        return word;
    }

    /// <summary>
    /// Expects letters already at their places, as it reads each one's height on the arc as its
    /// home.
    /// </summary>
    static void Move(RectTransform word, List<RectTransform> letters, float height)
    {
        // Seven letters give 0.705 seconds. The last starts at 0.33 and lands at 0.65, before the
        // wave takes over.
        Clip come = new Clip("In", Slam + Stagger * letters.Count).Then("Wave"), wave = new Clip("Wave", WaveTime).Loops();
        for (int i = 0; i < letters.Count; i++)
        {
            RectTransform letter = letters[i];
            float start = i * Stagger, home = letter.RectTransform.AnchoredPosition.Y, phase = i / (float)letters.Count;
            come.Scale(letter, 2.6f, 1, Ease.OutBack, start, start + Slam).Fade(letter, 0, 1, Ease.Linear, start, start + 0.1f);
            // Holds the letter at home while it slams in, where the wave will pick it up.
            come.Along(letter, AnimatedProperty.AnchoredY, (0, home));
            // The second sine cancels the first at steps 0 and 8, so each letter begins and ends a
            // round at home, and neither the change of clip nor the loop makes it jump. At height
            // 150 and phase 0.25 it moves between 0 and 10.5 above home.
            wave.Along(letter, AnimatedProperty.AnchoredY, [.. Enumerable.Range(0, 9).Select(step =>
                (step / 8f * WaveTime, home + height * 0.035f * (MathF.Sin((step / 8f - phase) * MathF.Tau) + MathF.Sin(phase * MathF.Tau))))]);
        }
        word.Animate(come, wave);
    }

    /// <summary>Grey, to be tinted.</summary>
    static Sprite Rim(char letter) => Draw("rim", letter, DrawRim);

    /// <summary>
    /// The tone belongs to the name because its colours are in the picture.
    /// </summary>
    static Sprite Face(char letter, Tone tone) => Draw($"face-{tone}", letter, (canvas, shape, box) => DrawFace(canvas, shape, box, Shades.Of(tone)));

    static Sprite Draw(string layer, char letter, Action<SKCanvas, SKPath, SKRect> draw)
    {
        // Leaves the margin on all sides: 28 units around a letter 140 high, so the picture is 196
        // high.
        SKRect box = SKRect.Create(Margin * DrawnHeight, Margin * DrawnHeight, WidthOf(letter) * DrawnHeight, DrawnHeight);
        return Art.Draw(new Picture($"{layer}-of-letter-{(int)letter}", box.Right + box.Left, box.Bottom + box.Top, canvas =>
        {
            using SKPath shape = ShapeOf(letter, box);
            draw(canvas, shape, box);
        })
        { Density = 1.3f });
    }

    /// <summary>
    /// Strokes from wide to narrow, each covering the middle of the one before, so that a dark, a
    /// bright and a dark band remain. The shadow goes first, shifted down inside its own Save and
    /// Restore.
    /// </summary>
    static void DrawRim(SKCanvas canvas, SKPath shape, SKRect box)
    {
        float unit = box.Height / 100;
        SKColor edge = Ink.Rgb("484858");
        canvas.Save();
        canvas.Translate(0, 7 * unit);
        canvas.Draw(shape, Ink.Around(Ink.Rgb("020418", 0.55f), 18 * unit).Soft(3.5f * unit));
        canvas.Restore();
        canvas.Draw(shape, Ink.Around(edge, 21 * unit));
        canvas.Draw(shape, Around(SKColors.White, 15 * unit, SKColors.White, Ink.Rgb("c4c4d0"), box));
        canvas.Draw(shape, Ink.Around(edge, 10.5f * unit));
    }

    static void DrawFace(SKCanvas canvas, SKPath shape, SKRect box, Shades face)
    {
        float unit = box.Height / 100;
        canvas.Save();
        // Seven layers, each 0.9 units above the last, make the letter's thick side. The shift
        // stays until the final Restore, so the face and its lights lie 6.3 units up, on top of
        // the stack.
        for (int i = 0; i < 7; i++)
        {
            canvas.Draw(shape, Ink.Around(i < 5 ? face.Edge : face.Dark, 6 * unit));
            canvas.Translate(0, -0.9f * unit);
        }
        canvas.Draw(shape, Ink.Shade(SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom),
            [face.Shine, face.Light, face.Main, face.Dark, face.Light], [0, 0.3f, 0.55f, 0.72f, 1], SKShaderTileMode.Clamp)));
        // Clipped to the letter, so the lines light just its inner edge and the oval doesn't spill
        // over.
        canvas.Within(shape, () =>
        {
            canvas.Draw(shape, Ink.Line(SKColors.White.Fade(0.8f), 4.5f * unit));
            canvas.Draw(shape, Ink.Line(face.Main.Fade(0.5f), 1.6f * unit));
            canvas.Oval(box.MidX, box.Top + 8 * unit, box.Width * 0.75f, 30 * unit, Ink.Fill(SKColors.White.Fade(0.38f)).Soft(4 * unit));
        });
        canvas.Restore();
    }

    /// <summary>
    /// The shader replaces the plain colour of the paint, of which only the alpha still counts.
    /// </summary>
    static SKPaint Around(SKColor middle, float width, SKColor top, SKColor bottom, SKRect box)
    {
        SKPaint paint = Ink.Around(middle, width);
        paint.Shader = Ink.Across(0, box.Top, 0, box.Bottom, top, middle, bottom);
        return paint;
    }
}

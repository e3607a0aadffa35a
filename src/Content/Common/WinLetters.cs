namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>Words of raised metal whose letters move one by one.</summary>
static class WinLetters
{
    /// <summary>Room around a letter for its edge and shadow, as a share of its height.</summary>
    const float Margin = 0.2f;

    /// <summary>How closely letters follow each other, as a share of their height.</summary>
    const float Gap = 0.075f;

    const float Stagger = 0.055f;
    const float Slam = 0.32f;
    const float WaveTime = 1.8f;

    extension(Component parent)
    {
        /// <summary>Letters that slam in one after another each time the word is shown, and then never stand quite still.</summary>
        /// <param name="height">Of a letter.</param>
        /// <param name="radius">Of the circle on which they stand.</param>
        public RectTransform Word(string text, Tone face, Tone rim, float height, float radius = 3200)
        {
            (Sprite Picture, float Width)[] shapes = [.. text.Select(letter => letter == ' ' ? (null!, height * 0.3f) : Letter(letter, face, rim, height))];
            float width = shapes.Sum(s => s.Width + Gap * height) - Gap * height, pen = -width / 2;
            RectTransform word = parent.Box(text, width, height);
            List<Image> letters = [];
            foreach ((Sprite picture, float room) in shapes)
            {
                if (picture is not null)
                {
                    float x = pen + room / 2;
                    letters.Add(word.Picture(picture, "letter").At(x, -x * x / (2 * radius)).Turned(-x / radius * 180 / MathF.PI));
                }
                pen += room + Gap * height;
            }
            Move(word, letters, height);
            return word;
        }
    }

    static void Move(RectTransform word, List<Image> letters, float height)
    {
        Clip come = new Clip("In", Slam + Stagger * letters.Count).Then("Wave"), wave = new Clip("Wave", WaveTime).Loops();
        for (int i = 0; i < letters.Count; i++)
        {
            Image letter = letters[i];
            float start = i * Stagger, home = letter.RectTransform.AnchoredPosition.Y, phase = i / (float)letters.Count;
            come.Scale(letter, 2.6f, 1, Ease.OutBack, start, start + Slam).Fade(letter, 0, 1, Ease.Linear, start, start + 0.1f);
            come.Along(letter, AnimatedProperty.AnchoredY, (0, home));
            wave.Along(letter, AnimatedProperty.AnchoredY, [.. Enumerable.Range(0, 9).Select(step =>
                (step / 8f * WaveTime, home + height * 0.035f * (MathF.Sin((step / 8f - phase) * MathF.Tau) + MathF.Sin(phase * MathF.Tau))))]);
        }
        word.Animate(come, wave);
    }

    static (Sprite Picture, float Width) Letter(char letter, Tone face, Tone rim, float height)
    {
        float margin = Margin * height;
        using SKPath shape = Lettering.Fit($"{letter}", new SKRect(0, 0, 4 * height, height), height);
        float width = shape.TightBounds.Width;
        return (Art.Draw(new Picture($"winletter-{letter}-{face}-{rim}-{height}", width + margin * 2, height + margin * 2, canvas =>
            Draw(canvas, letter, Shades.Of(face), Shades.Of(rim), new SKRect(margin, margin, margin + width, margin + height)))), width);
    }

    static void Draw(SKCanvas canvas, char letter, Shades face, Shades rim, SKRect box)
    {
        float unit = box.Height / 100;
        using SKPath shape = Lettering.Fit($"{letter}", box);
        canvas.Save();
        canvas.Translate(0, 7 * unit);
        canvas.Draw(shape, Around(Ink.Rgb("020418", 0.55f), 18 * unit).Soft(3.5f * unit));
        canvas.Restore();
        canvas.Draw(shape, Around(rim.Edge, 21 * unit));
        canvas.Draw(shape, Around(rim.Light, 15 * unit, rim.Shine, rim.Main, box));
        canvas.Draw(shape, Around(rim.Edge, 10.5f * unit));
        canvas.Save();
        for (int i = 0; i < 7; i++)
        {
            canvas.Draw(shape, Around(i < 5 ? face.Edge : face.Dark, 6 * unit));
            canvas.Translate(0, -0.9f * unit);
        }
        canvas.Draw(shape, Ink.Shade(SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom),
            [face.Shine, face.Light, face.Main, face.Dark, face.Light], [0, 0.3f, 0.55f, 0.72f, 1], SKShaderTileMode.Clamp)));
        canvas.Within(shape, () =>
        {
            canvas.Draw(shape, Ink.Line(SKColors.White.Fade(0.8f), 4.5f * unit));
            canvas.Draw(shape, Ink.Line(face.Main.Fade(0.5f), 1.6f * unit));
            canvas.Oval(box.MidX, box.Top + 8 * unit, box.Width * 0.75f, 30 * unit, Ink.Fill(SKColors.White.Fade(0.38f)).Soft(4 * unit));
        });
        canvas.Restore();
    }

    static SKPaint Around(SKColor color, float width)
    {
        SKPaint paint = Ink.Line(color, width);
        paint.Style = SKPaintStyle.StrokeAndFill;
        return paint;
    }

    static SKPaint Around(SKColor middle, float width, SKColor top, SKColor bottom, SKRect box)
    {
        SKPaint paint = Around(middle, width);
        paint.Shader = Ink.Across(0, box.Top, 0, box.Bottom, top, middle, bottom);
        return paint;
    }
}

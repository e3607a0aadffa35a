namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>A lamp of a gauge, as two objects of which code shows one.</summary>
public sealed record GaugeLamp(SceneObject On, SceneObject Off);

/// <summary>Gauges on a machine's canvas: lamps that light one by one, or a bar that fills.</summary>
public static class GaugeParts
{
    extension(Component parent)
    {
        /// <summary>A board in the machine's metal, at any height.</summary>
        public Image Board(Theme theme, float width, float height)
        {
            Image board = parent.Picture(ThemeArt.Plaque(theme), width, height).Named(Placing.FreeName(parent, "board"));
            board.PixelsPerUnitMultiplier = MathF.Max(1, 120 / height);
            return board;
        }

        /// <summary>Lamps side by side on a rail, all dark. One that is lit springs up.</summary>
        /// <param name="icon">A picture's recipe.</param>
        /// <param name="width">From the first lamp's middle to the last one's.</param>
        public GaugeLamp[] GaugeLamps(int count, string icon, Color light, float width, float size = 44)
        {
            parent.Picture(Art.Track(), width + 16, 12).PixelsPerUnitMultiplier = 3;
            return [.. Enumerable.Range(0, count).Select(i =>
            {
                RectTransform lamp = parent.Box("lamp", size, size).At(count == 1 ? 0 : (i / (count - 1f) - 0.5f) * width, 0);
                lamp.Picture(Art.Knob(Tone.Deep), size * 1.2f, size * 1.24f);
                Image off = lamp.Picture(Art.Icon(icon, size), "off").Tinted(Color.Hex("6c78a4")).Scaled(0.8f);
                RectTransform on = lamp.Box("on", size, size);
                on.Glow(light, size * 2.4f).Twinkling(0.55f, 1.2f);
                on.Picture(Art.Icon(icon, size));
                on.Animate(new Clip("Lit", 0.4f).Scale(on, 2, 1, Ease.OutBack));
                return new GaugeLamp(on.Hidden().SceneObject, off.SceneObject);
            })];
        }

        /// <summary>An empty bar in a hollow. Code sets the answer's <c>FillAmount</c>, or the value of its <see cref="AsSlider"/>.</summary>
        public Image GaugeBar(float width, float height, Tone tone = Tone.Gold)
        {
            const float Rim = 8;
            Image track = parent.Picture(Art.Track(), width, height);
            track.PixelsPerUnitMultiplier = 34 / height;
            float wide = width - Rim, high = height - Rim;
            Image fill = track.Box("room", wide, high).Picture(Art.Draw(new Picture($"gauge-{tone}-{wide}x{high}", wide, high, c => Controls.Filling(c, new(0, 0, wide, high), tone))), "fill");
            fill.Type = ImageType.Filled;
            fill.FillMethod = FillMethod.Horizontal;
            fill.FillAmount = 0;
            return fill;
        }
    }

    /// <summary>For code that wants its bar as a slider, which nobody can drag.</summary>
    public static Slider AsSlider(this Image fill)
    {
        Slider slider = fill.Transform.Parent!.Add<Slider>();
        slider.fill = fill.Filling().RectTransform;
        slider.Interactable = false;
        return slider;
    }
}

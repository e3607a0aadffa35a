namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>How a control looks at the moment.</summary>
public enum Press
{
    Normal,
    Pressed,
    Disabled,
}

public static partial class Art
{
    /// <summary>A glossy push button, to be sliced: any width from 60 on, height about 72.</summary>
    public static Sprite Button(Tone tone, Press press = Press.Normal) =>
        Draw($"button-{tone}-{press}", 96, 76, c => Controls.Button(c, new SKRect(4, 3, 92, 69), 24, tone, press), 34);

    /// <summary>A round button with a <see cref="Sign"/> on it, or nothing.</summary>
    public static Sprite RoundButton(Tone tone, string sign = "", float size = 72, Press press = Press.Normal) =>
        Draw($"round-{tone}-{sign}-{size}-{press}", size, size, c =>
        {
            c.Scale(size / 76);
            Controls.Button(c, new SKRect(4, 3, 72, 69), 33, tone, press);
            if (sign != "")
                Controls.Sign(c, sign, new SKRect(21, 17, 55, 51).Moved(0, press == Press.Pressed ? 4 : 0), Shades.Of(tone, press).Edge);
        });

    /// <summary>All names that <see cref="Sign"/> knows.</summary>
    public static IReadOnlyCollection<string> SignNames => Signs.Names;

    /// <summary>
    /// A white sign without any ground, to be tinted: close, back, next, up, down, plus, minus, menu, settings, info, help, play, stop,
    /// check, lock, sound, mute, music, home, mail, people, search, refresh, star, heart, bolt, list, grid, camera, share.
    /// </summary>
    public static Sprite Sign(string name, float size = 48) =>
        Draw($"sign-{name}-{size}", size, size, c => Signs.Draw(c, name, new SKRect(0, 0, size, size).Grown(-size * 0.06f), Ink.Fill(SKColors.White)));

    /// <summary>The ground of a popup, to be sliced: a deep panel in a bright frame.</summary>
    public static Sprite Popup(Tone tone = Tone.Deep) => Draw($"popup-{tone}", 200, 200, c => Controls.Popup(c, new SKRect(10, 6, 190, 186), tone), 84);

    /// <summary>A plain rounded panel, to be sliced.</summary>
    public static Sprite Panel(Tone tone = Tone.Deep) => Draw($"panel-{tone}", 88, 88, c => Controls.Panel(c, new SKRect(5, 4, 83, 80), 20, tone), 34);

    /// <summary>A dark hollow for numbers and lists, to be sliced.</summary>
    public static Sprite Well(Tone tone = Tone.Deep) => Draw($"well-{tone}", 64, 64, c => Controls.Well(c, new SKRect(2, 2, 62, 62), 16, tone), 24);

    /// <summary>The same with round ends, for one line of about 44 units.</summary>
    public static Sprite Pill(Tone tone = Tone.Deep) => Draw($"pill-{tone}", 72, 48, c => Controls.Well(c, new SKRect(2, 2, 70, 46), 22, tone), 23);

    /// <summary>The banner that carries a popup's title, to be sliced sideways.</summary>
    public static Sprite Ribbon(Tone tone = Tone.Coral) =>
        Recipe(new Picture($"ribbon-{tone}", 320, 104, c => Controls.Ribbon(c, tone)) { Border = new(120, 0, 120, 0) });

    /// <summary>A plate for a short title or a number, to be sliced.</summary>
    public static Sprite Plate(Tone tone = Tone.Gold) => Draw($"plate-{tone}", 96, 60, c => Controls.Plate(c, new SKRect(4, 3, 92, 54), tone), 29);

    /// <summary>What a gauge or slider runs in, to be sliced.</summary>
    public static Sprite Track(Tone tone = Tone.Deep) => Draw($"track-{tone}", 64, 34, c => Controls.Well(c, new SKRect(1, 1, 63, 33), 16, tone), 16.5f);

    /// <summary>What fills a gauge or slider, to be sliced; 4 units lower than the track on each side.</summary>
    public static Sprite Fill(Tone tone = Tone.Gold) => Draw($"fill-{tone}", 52, 26, c => Controls.Filling(c, new SKRect(0, 0, 52, 26), tone), 12.5f);

    /// <summary>The handle of a slider or switch.</summary>
    public static Sprite Knob(Tone tone = Tone.White) => Draw($"knob-{tone}", 48, 50, c => Controls.Knob(c, 24, 23, 20, tone));

    /// <summary>A dot for what is new, to be sliced; a number fits onto it.</summary>
    public static Sprite Badge(Tone tone = Tone.Red) => Draw($"badge-{tone}", 42, 42, c => Controls.Badge(c, new SKRect(4, 3, 38, 37), tone), 20);

    /// <summary>A switch without its knob.</summary>
    public static Sprite Switch(bool on) => Draw($"switch-{on}", 92, 48, c => Controls.Switch(c, new SKRect(3, 3, 89, 45), on));

    /// <summary>An empty or ticked box.</summary>
    public static Sprite Check(bool on) => Draw($"check-{on}", 48, 48, c => Controls.Check(c, new SKRect(4, 4, 44, 44), on));

    /// <summary>A tab on top of a panel, to be sliced.</summary>
    public static Sprite Tab(bool chosen) => Draw($"tab-{chosen}", 96, 64, c => Controls.Tab(c, chosen), 30);

    /// <summary>A speech bubble's body, to be sliced; <see cref="Beak"/> goes under it.</summary>
    public static Sprite Balloon(Tone tone = Tone.White) => Draw($"balloon-{tone}", 80, 80, c => Controls.Balloon(c, new SKRect(4, 4, 76, 74), tone), 32);

    public static Sprite Beak(Tone tone = Tone.White) => Draw($"beak-{tone}", 36, 28, c => Controls.Beak(c, tone));
}

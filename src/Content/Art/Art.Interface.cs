namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>How a control looks at the moment.</summary>
public enum Press
{
    Normal,
    Pressed,
    Disabled,
}

public static partial class Art
{
    /// <summary>A glossy push button, to be sliced: any width from 60 on, height about 64.</summary>
    public static Sprite Button(Tone tone, Press press = Press.Normal) => Draw($"button-{tone}-{press}", 96, 72, _ => { }, 30);

    /// <summary>A round button with one of the <see cref="Sign"/>s or nothing on it.</summary>
    public static Sprite RoundButton(Tone tone, string sign = "", float size = 72, Press press = Press.Normal) =>
        Draw($"round-{tone}-{sign}-{size}-{press}", size, size, _ => { });

    /// <summary>A white sign without any ground, to be tinted: close, back, next, plus, minus, menu, settings, info, play, stop, check, lock, sound, music ...</summary>
    public static Sprite Sign(string name, float size = 48) => Draw($"sign-{name}-{size}", size, size, _ => { });

    /// <summary>The ground of a popup, to be sliced: a deep panel in a bright frame.</summary>
    public static Sprite Popup(Tone tone = Tone.Deep) => Draw($"popup-{tone}", 160, 160, _ => { }, 64);

    /// <summary>A plain rounded panel, to be sliced.</summary>
    public static Sprite Panel(Tone tone = Tone.Deep) => Draw($"panel-{tone}", 80, 80, _ => { }, 30);

    /// <summary>A dark hollow for numbers and lists, to be sliced.</summary>
    public static Sprite Well(Tone tone = Tone.Deep) => Draw($"well-{tone}", 64, 64, _ => { }, 24);

    /// <summary>The banner that carries a popup's title, to be sliced.</summary>
    public static Sprite Ribbon(Tone tone = Tone.Coral) => Draw($"ribbon-{tone}", 280, 96, _ => { }, 96);

    /// <summary>A plate for a short title or a number, to be sliced.</summary>
    public static Sprite Plate(Tone tone = Tone.Gold) => Draw($"plate-{tone}", 96, 56, _ => { }, 28);

    /// <summary>What a gauge or slider runs in, to be sliced.</summary>
    public static Sprite Track(Tone tone = Tone.Deep) => Draw($"track-{tone}", 64, 32, _ => { }, 15);

    /// <summary>What fills a gauge or slider, to be sliced.</summary>
    public static Sprite Fill(Tone tone = Tone.Gold) => Draw($"fill-{tone}", 64, 24, _ => { }, 11);

    /// <summary>The handle of a slider or switch.</summary>
    public static Sprite Knob(Tone tone = Tone.White) => Draw($"knob-{tone}", 44, 44, _ => { });

    /// <summary>A red dot for what is new; a number fits onto it.</summary>
    public static Sprite Badge(Tone tone = Tone.Red) => Draw($"badge-{tone}", 36, 36, _ => { }, 16);
}

namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>The game's type, and how its letters are dressed.</summary>
public static class Fonts
{
    const string TextName = "Nunito_700Bold";

    /// <summary>Headings, buttons, and all numbers that are won.</summary>
    public static Font Title => Get("LilitaOne_400Regular");

    /// <summary>Everything that is read rather than seen.</summary>
    public static Font Text => Get(TextName);

    /// <summary>The same for those who write on pictures outside the game.</summary>
    public static byte[] TextFile => new FontFile(TextName).Read();

    /// <summary>Small numbers and short labels.</summary>
    public static Font Strong => Get("Nunito_900Black");

    /// <summary>Gold with a dark edge: wins, prizes, titles.</summary>
    public static TextStyle Gold => new()
    {
        top = Color.Hex("fff6b8"),
        bottom = Color.Hex("ffab1f"),
        outline = Color.Hex("6b2600"),
        outlineWidth = 3,
        shadow = Color.Hex("00000080"),
        shadowOffset = new(0, -3),
        shadowBlur = 3,
        evenDigits = true,
    };

    /// <summary>White with a deep blue edge: buttons and labels on pictures.</summary>
    public static TextStyle White => new()
    {
        top = Color.White,
        bottom = Color.Hex("d7f3ff"),
        outline = Color.Hex("0a2a66"),
        outlineWidth = 2.5f,
        shadow = Color.Hex("00000066"),
        shadowOffset = new(0, -2),
        shadowBlur = 2,
        evenDigits = true,
    };

    /// <summary>Without any edge, for longer texts on calm ground.</summary>
    public static TextStyle Plain => new() { evenDigits = true };

    static Font Get(string file)
    {
        FontFile font = new(file);
        return BundleBuild.Current?.Take(font) ?? font.Promise();
    }
}

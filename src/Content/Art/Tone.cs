namespace Pelmora.Content;

/// <summary>The colours that controls, panels and treasures come in.</summary>
public enum Tone
{
    Gold,
    Coral,
    Teal,
    Blue,
    Purple,
    Green,
    Red,
    Pink,
    White,

    /// <summary>For what can't be used at the moment.</summary>
    Grey,

    /// <summary>The deep blue of the house's panels.</summary>
    Deep,
}

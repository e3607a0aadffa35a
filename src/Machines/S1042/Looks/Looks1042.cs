/*
 * Declares the theme of machine S1042 and hands it to Cabinet.Bundle with the machine's sheet and
 * two functions. The first builds the machine through Parade1042, the second adapts the layout.
 * Parade1042 reads the theme back through its cabinet, for colours and the hero picture among
 * others.
 */
namespace Pelmora.Content.S1042;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1042;

/// <summary>Piñata Parade: a street party on a Mexican square, with paper fringes, candy and paper donkeys.</summary>
public static class Looks1042
{
    /// <summary>
    /// The cell size in the last argument, 136 by 122, is the measure from which Parade1042 works
    /// out blocks, windows and flights.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1042>(Sheet1042.Sheet, new Theme("Piñata Parade")
    {
        Scenery = Scenery.West,
        OwnScenery = Plaza1042.Paint,
        Time = TimeOfDay.Day,
        Weather = Weather.Confetti,
        Shape = CabinetShape.Arch,
        Frame = FrameStyle.Candy,
        Entrance = Entrance.Curtain,
        Mood = Mood.Bright,
        Ground = ReelGround.Velvet,
        Letters = LetterSet.Candy,
        Typeface = Typeface.Comic,
        Main = Color.Hex("d8247e"),
        Accent = Color.Hex("5af0c8"),
        Hero = "paper-donkey + sombrero@38,14,50,8",
        Without = Unasked.Wipe,
        Icons = new()
        {
            ["Dancer"] = "woman-dancing-medium-skin-tone",
            ["Wild"] = "hot-pepper + sombrero@hat",
            ["Scatter"] = "party-popper",
            ["Jackpot"] = "glowing-star",
            ["Pinata"] = "paper-donkey",
        },
    }, cabinet => new Parade1042(cabinet).Build(), layout => layout with { Cell = new Vector2(136, 122), Center = new Vector2(0, -44) });
}

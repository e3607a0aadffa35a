/*
 * Joins the sheet of one slot machine with its theme, a builder for its scene and a change to its
 * layout, and offers the result as a single ContentBundle. The two lambdas are handed to
 * Cabinet.Bundle, so a Grotto1048 is built only once a cabinet is passed in.
 */
namespace Pelmora.Content.S1048;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1048;

/// <summary>Bubble Magic: a wizard's grotto in the deep sea, under a glass pot of glowing brew.</summary>
public static class Looks1048
{
    /// <summary>
    /// Hero and the Wild icon use the same string, so change both together to keep the wizard alike
    /// in both places.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1048>(Sheet1048.Sheet, new Theme("Bubble Magic")
    {
        Scenery = Scenery.Trench,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Porthole,
        Frame = FrameStyle.Coral,
        Mood = Mood.Mysterious,
        Main = Color.Hex("4a28a8"),
        Accent = Color.Hex("6affe0"),
        Hero = "octopus:amethyst + wizard-hat@hat",
        Wipe = WipeStyle.Flood,
        Banners = new() { ["Magic"] = "MAGIC" },
        Without = Unasked.Wipe | Unasked.Signal | Unasked.SecondLook | Unasked.ScatterSounds | Unasked.RisingAnticipation,
        Icons = new()
        {
            ["Mermaid"] = "mermaid-medium-dark-skin-tone",
            ["Wild"] = "octopus:amethyst + wizard-hat@hat",
            ["Jackpot"] = "glowing-star",
            ["Magic"] = "magic-wand",
            ["Coin Bubble"] = "glass-bubble",
            ["Empty Bubble"] = "glass-bubble:ice",
            ["Riddle Bubble"] = "glass-bubble:gold",
            ["Jackpot Bubble"] = "glass-bubble:ruby",
        },
    }, cabinet => new Grotto1048(cabinet).Build(), layout => layout with { Cell = new Vector2(136, 118), Center = new Vector2(0, -50) });
}

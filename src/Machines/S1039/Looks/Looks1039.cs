/*
 * Describes the machine's appearance as data and ties it to its sheet and to the code that builds
 * it. The bundle joins the sheet, a theme and two functions: one hands the cabinet to Castle1039
 * and calls Build, the other adjusts the layout. Symbols are looked up by name throughout.
 */
namespace Pelmora.Content.S1039;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1039;

/// <summary>Pumpkin Bonanza: a haunted castle at night, with crypt doors in its window and carved pumpkins for coins.</summary>
public static class Looks1039
{
    /// <summary>
    /// The keys in the tables are symbol names and must match those of the sheet. The colors of the
    /// four best symbols repeat gradeTones in Castle1039, so change both together. The theme goes
    /// without the usual anticipation because Castle1039 adds its own. The layout function sets two
    /// cell sizes: 164 by 130 in general, and for the sheet's set at index 2 a width of 104 and a
    /// height of 130 times BonanzaScale.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1039>(Sheet1039.Sheet, new Theme("Pumpkin Bonanza")
    {
        Scenery = Scenery.Haunted,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Towers,
        Frame = FrameStyle.Obsidian,
        Ground = ReelGround.Velvet,
        HasLargeSymbols = true,
        Mood = Mood.Mysterious,
        Main = Color.Hex("54208a"),
        Accent = Color.Hex("ff8a1a"),
        Hero = "jack-o-lantern + wizard-hat@hat",
        Without = Unasked.Wipe | Unasked.Anticipation | Unasked.ScatterSounds,
        Icons = new()
        {
            ["Witch"] = "woman-mage-light-skin-tone",
            ["Vampire"] = "man-vampire-light-skin-tone",
            ["Pumpkin"] = "jack-o-lantern",
            ["Ghost Pumpkin"] = "jack-o-lantern:ice",
            ["Unlock"] = "old-key:gold",
            ["+1 Spin"] = "bat",
            ["Grand Pumpkin"] = "jack-o-lantern:ruby + crown@hat",
            ["Major Pumpkin"] = "jack-o-lantern:amethyst + crown@hat",
            ["Minor Pumpkin"] = "jack-o-lantern:sapphire + crown@hat",
            ["Mini Pumpkin"] = "jack-o-lantern:jade + crown@hat",
        },

        // Turning over would mirror the jackpots' names.
        Motions = new() { ["Witch"] = WinMotion.Pulse, ["Vampire"] = WinMotion.Shine, ["Ghost"] = WinMotion.Swing, ["Black Cat"] = WinMotion.Pulse },
        Drawings = new() { ["Mystery"] = Castle1039.DrawDoor },

        // The four best have the colors of their jackpots.
        Stones = new()
        {
            ["Witch"] = Tone.Red,
            ["Vampire"] = Tone.Purple,
            ["Ghost"] = Tone.Blue,
            ["Black Cat"] = Tone.Green,
            ["Crystal Ball"] = Tone.Gold,
            ["Broom"] = Tone.Coral,
            ["Candle"] = Tone.Pink,
            ["Candy"] = Tone.Teal,
            ["Unlock"] = Tone.Blue,
            ["+1 Spin"] = Tone.Green,
        },
    }, cabinet => new Castle1039(cabinet).Build(),
        layout => layout.WithCell(Sheet1039.Sheet.Sets[2], 104, 130 * LinkFeatureItem1039.BonanzaScale) with { Cell = new Vector2(164, 130) });
}

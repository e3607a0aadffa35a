/*
 * Builds the content bundle of machine 1012, joining its SlotMachine1012 class and its sheet to a
 * theme of scenery, frame, mood, two colours and one named icon.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1012;

/// <summary>Coral Fortune: a dragon guards the reef.</summary>
public static class Machine1012
{
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1012>(Sheet1012.Sheet, new Theme("Coral Fortune")
    {
        Scenery = Scenery.Reef,
        Frame = FrameStyle.Coral,
        Mood = Mood.Bright,
        Main = Color.Hex("1b7fd6"),
        Accent = Color.Hex("ffc83a"),
        Icons = new Dictionary<string, string> { ["Pearl"] = "oyster" },
    });
}

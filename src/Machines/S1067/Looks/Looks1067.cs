/*
 * Joins the theme of the machine with the stage parts of Concert1067. The theme takes its two
 * painters from there, and the callback makes the held reels first, since AddCall needs them to
 * tie the sign, the sound and the dancers together.
 */
namespace Pelmora.Content.S1067;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1067;

/// <summary>Encore Nights: a stage in neon light, whose stars are called back again and again.</summary>
public static class Looks1067
{
    /// <summary>
    /// Stones and Icons are keyed by the symbol names of Sheet1067, so a name changed there must be
    /// changed here too.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1067>(Sheet1067.Sheet, new Theme("Encore Nights")
    {
        Scenery = Scenery.Stage,
        Frame = FrameStyle.Neon,
        OwnGround = Concert1067.PaintScreen,
        OwnScenery = Concert1067.Paint,
        HasLargeSymbols = true,
        Plate = PlateShape.Tile,
        Wild = Badge.Panel,
        Stones = new() { ["Guitar"] = Tone.Blue, ["Drum"] = Tone.Green, ["Saxophone"] = Tone.Red, ["Microphone"] = Tone.Teal, ["Headphone"] = Tone.Purple, ["Maracas"] = Tone.Pink, ["Ticket"] = Tone.Coral },
        Mood = Mood.Funky,
        Main = Color.Hex("5a1a9e"),
        Accent = Color.Hex("ff4fc8"),
        Hero = "Guitar",
        Icons = new() { ["Guitar"] = "guitar + wing:gold@wings", ["Microphone"] = "studio-microphone:gold", ["Headphone"] = "headphone:gold", ["Ticket"] = "admission-tickets:gold", ["Star"] = "mirror-ball" },
    }, cabinet =>
    {
        HeldReels encore = cabinet.AddHeldReels("ENCORE!");
        // The lights hang on the background, whose painted towers they have to cover.
        Concert1067.AddBeat(cabinet.Background);
        // Both mascots are created as arguments, so they exist before the call is bound to their
        // animators.
        Concert1067.AddCall(
            encore,
            cabinet.AddMascot("woman-dancing-medium-skin-tone", false, 230, pedestal: 150),
            cabinet.AddMascot("man-dancing-dark-skin-tone", true, 230, pedestal: 150));
    });
}

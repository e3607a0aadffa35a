namespace Pelmora.Content.S1067;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1067;

/// <summary>Encore Nights: a stage in neon light, whose stars are called back again and again.</summary>
public static class Looks1067
{
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1067>(Sheet1067.Sheet, new Theme("Encore Nights")
    {
        Scenery = Scenery.Stage,
        Frame = FrameStyle.Neon,
        Plate = PlateShape.Disc,
        Wild = Badge.Burst,
        Mood = Mood.Funky,
        Main = Color.Hex("5a1a9e"),
        Accent = Color.Hex("ff4fc8"),
        Hero = "Guitar",
        Icons = new() { ["Guitar"] = "guitar + wing:gold@wings", ["Microphone"] = "studio-microphone:gold", ["Ticket"] = "admission-tickets", ["Star"] = "mirror-ball" },
    }, cabinet =>
    {
        cabinet.AddHeldReels("ENCORE!");
        cabinet.AddMascot("woman-dancing-medium-skin-tone", false, 250);
        cabinet.AddMascot("man-dancing-dark-skin-tone", true, 250);
    });
}

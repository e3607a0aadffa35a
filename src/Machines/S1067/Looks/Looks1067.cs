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
        Frame = FrameStyle.Gold,
        Plate = PlateShape.Disc,
        Mood = Mood.Funky,
        Main = Color.Hex("5a1a9e"),
        Accent = Color.Hex("ff4fc8"),
        Hero = "Guitar",
        Icons = new() { ["Microphone"] = "studio-microphone", ["Star"] = "mirror-ball" },
    }, cabinet =>
    {
        cabinet.AddHeldReels("ENCORE!");
        cabinet.AddMascot("woman-dancing", false, 250);
        cabinet.AddMascot("man-dancing", true, 270);
    });
}

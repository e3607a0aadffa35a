namespace Pelmora.Content.S1068;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1068;

/// <summary>Captain's Hold: a sunken ship with its hold full of coins.</summary>
public static class Looks1068
{
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1068>(Sheet1068.Sheet, new Theme("Captain's Hold")
    {
        Scenery = Scenery.Wreck,
        Frame = FrameStyle.Wood,
        Plate = PlateShape.Tile,
        Setting = LogoSetting.Arched,
        Mood = Mood.Mysterious,
        Main = Color.Hex("0d5b52"),
        Accent = Color.Hex("ffd34a"),
        Hero = "Parrot",
        Icons = new() { ["Parrot"] = "parrot:bust + tricorn@44,6,66,-8", ["Swords"] = "crossed-swords", ["Flag"] = "pirate-flag" },
        InFeature = new Theme("Captain's Hold by lantern light") { Scenery = Scenery.Wreck, OwnScenery = Hold1068.Paint },

        // Beside the ruby, another red would hide how much more the best coin is worth.
        Stones = new() { ["Ruby Coin"] = Tone.Red, ["Crown Coin"] = Tone.Gold },
    }, cabinet =>
    {
        cabinet.AddLink();
        cabinet.AddMascot("octopus + tricorn@hat", false, 200);
    });
}

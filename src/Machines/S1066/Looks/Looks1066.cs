namespace Pelmora.Content.S1066;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1066;

/// <summary>Rex Eruption: the last days of the dinosaurs, below a volcano full of jackpots.</summary>
public static class Looks1066
{
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1066>(Sheet1066.Sheet, new Theme("Rex Eruption")
    {
        Scenery = Scenery.Volcano,
        Frame = FrameStyle.Stone,
        Plate = PlateShape.Arch,
        Mood = Mood.Heroic,
        Main = Color.Hex("7a1d10"),
        Accent = Color.Hex("ffa21f"),
        Light = Color.Hex("ff9a3a"),
        Hero = "T-Rex",
        Icons = new() { ["Nest"] = "nest-with-eggs", ["Jackpot"] = "volcano" },
    }, cabinet =>
    {
        cabinet.AddShop("volcano");
        cabinet.AddMascot("t-rex", true, 240);
    });
}

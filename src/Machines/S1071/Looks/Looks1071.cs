namespace Pelmora.Content.S1071;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1071;

/// <summary>Moon Rocket: straight up, past aliens and planets.</summary>
public static class Looks1071
{
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1071>(Sheet1071.Sheet, new Theme("Moon Rocket")
    {
        Scenery = Scenery.Space,
        Shape = CabinetShape.Porthole,
        Frame = FrameStyle.Silver,
        Plate = PlateShape.None,
        Wild = Badge.Aura,
        Scatter = Badge.Diamond,
        Mood = Mood.Calm,
        Main = Color.Hex("23306e"),
        Accent = Color.Hex("7df0ff"),
        Hero = "Rocket",
        Icons = new() { ["Moon"] = "full-moon:ice", ["Orbit"] = "satellite", ["Deep Space"] = "ringed-planet" },
    }, cabinet => cabinet.AddChoice());
}

/*
 * Puts together the machine's theme and the parts its cabinet gets beyond the common ones. The
 * theme names painters of Eruption1066 for the ground and for the scenery of free spins, and the
 * callback then adds shop, jackpot counts, mascot, ledge and meteors.
 */
namespace Pelmora.Content.S1066;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1066;

/// <summary>Rex Eruption: the last days of the dinosaurs, below a volcano full of jackpots.</summary>
public static class Looks1066
{
    /// <summary>
    /// The keys of Icons are symbol names, so they must match those in Sheet1066 letter for letter.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1066>(Sheet1066.Sheet, new Theme("Rex Eruption")
    {
        Scenery = Scenery.Volcano,
        Frame = FrameStyle.Obsidian,
        OwnGround = Eruption1066.PaintBasalt,
        Letters = LetterSet.Jewels,
        HasLargeSymbols = true,
        Plate = PlateShape.Arch,
        Wild = Badge.Burst,
        Scatter = Badge.Aura,
        Mood = Mood.Heroic,
        Main = Color.Hex("7a1d10"),
        Accent = Color.Hex("ffa21f"),
        FeatureTint = Color.Hex("8a0a6ca0"),
        Hero = "T-Rex",
        Icons = new() { ["T-Rex"] = "t-rex:bust", ["Nest"] = "nest-with-eggs", ["Jackpot"] = "volcano" },
        InFeature = new Theme("Rex Eruption in free spins") { Scenery = Scenery.Volcano, OwnScenery = Eruption1066.Paint },
    }, cabinet =>
    {
        cabinet.AddShop("volcano");
        cabinet.AddJackpotCounts("volcano", 66);
        (cabinet.Machine.jackpotDelayTime, cabinet.Machine.jackpotHitDelayTime) = (0.1f, 2);
        cabinet.AddMascot("t-rex", isRight: true, 184);
        // Has to follow AddMascot, because the ledge is hung on the child named "mascot".
        Eruption1066.AddLedge(cabinet);
        Eruption1066.AddMeteors(cabinet);
    });
}

/*
 * Puts the game's theme, board style and parts together into one content bundle. The callback
 * given to KenoCabinet.Bundle fits the cabinet out and fills the public fields that
 * SlotMachine1058, its pot, its message and its multiplier block read during play. Clip names,
 * face order and durations set here have to agree with what those components trigger, index and
 * wait for.
 */
namespace Pelmora.Content.S1058;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1058;

/// <summary>Mega Ball Keno: a draw on a show's stage, with a crowned last ball.</summary>
public static class Looks1058
{
    const string Hero = "lucky-ball + crown@hat";

    public static readonly ContentBundle Bundle = KenoCabinet.Bundle<SlotMachine1058>(Sheet1058.Sheet, new Theme("Mega Ball Keno")
    {
        Scenery = Scenery.Stage,
        Time = TimeOfDay.Dusk,
        Frame = FrameStyle.Neon,
        Typeface = Typeface.Brush,
        Mood = Mood.Funky,
        Main = Color.Hex("1c34a8"),
        Accent = Color.Hex("ffb82a"),
        Hero = "Mega Ball",
        Icons = new() { ["Mega Ball"] = Hero, ["Spots"] = "bullseye" },
    }, Board1058.Style, (cabinet, keno) =>
    {
        SlotMachine1058 machine = cabinet.Machine;
        machine.bgmBase = keno.AddMusic(false).regular;
        keno.AddPanels<KenoUI1058, PayTable1058, HotCold1058>();
        keno.AddPopupBall<KenoWinPopupBall1058>();
        // The jackpot names share the message's row, and SetMessage picks one by its grade, so
        // their order has to be that of the grades.
        keno.AddMessage<RollingMessage1058>(Multipliers, out Component row).jackpotChanceObj = row.JackpotNames(120, 34);
        machine.multiBlock = AddMultiBlock(keno.Window);
        KenoBallPot1058 pot = keno.AddPot<KenoBallPot1058, KenoBall1058>("MEGA BALL", "crown");
        // Lies 40 below the cabinet's lower edge, so a falling ball goes on past that edge before
        // the pot takes it back.
        pot.fallingTransformTraget = pot.Box("gone").At(0, -KenoCabinet.Height / 2 - 40);
        // A starting place only: OpenMultiplierPopup moves it to the bar's win if there is a bar.
        machine.bottomTarget = keno.Window.Box("bar").At(90, -280).SceneObject;
        cabinet.AddPopup(MakeMultiplePopup());
    });

    /// <summary>
    /// Range takes a count, not an end: 9 - 2 + 1 = 8 values, from 2 to 9.
    /// </summary>
    static IEnumerable<int> Multipliers => Enumerable.Range(Sheet1058.LowestMultiplier, Sheet1058.HighestMultiplier - Sheet1058.LowestMultiplier + 1);

    /// <summary>
    /// Face 0 is 2X and face 7 is 9X; the block and the popup both subtract the lowest multiplier
    /// to find theirs.
    /// </summary>
    static SceneObject[] AddFaces(Component parent, float size) =>
        [.. Multipliers.Select(multiplier => parent.Multiplier($"{multiplier}X", size, out _).Hidden().SceneObject)];

    static MultiBlock1058 AddMultiBlock(Component window)
    {
        MultiBlock1058 block = window.Item<MultiBlock1058>("multiplier", KenoArt.TileWidth, KenoArt.TileHeight);
        RectTransform faces = block.Box("faces");
        Image rays = faces.Rays(Color.Hex("ffd24a"), 190);
        block.multiObjs = AddFaces(faces, 58);
        block.jackpotObjs = faces.JackpotNames(130, 40);
        // Each clip bears the name of the trigger that starts it. The idle clip lasts as long as
        // OnStop waits, so the faces have shrunk to nothing when the block is switched off.
        block.anim = block.Animate(
            new Clip(MultiBlock1058.ANIM_HASH_MULTI_HIT, 0.5f).Along(faces, AnimatedProperty.Scale, (0, 0.2f), (0.2f, 2), (0.5f, 1)).Scale(rays, 2, 1),
            new Clip(MultiBlock1058.ANIM_HASH_JACKPOT_HIT, 0.9f).Along(faces, AnimatedProperty.Scale, (0, 0.2f), (0.2f, 2.6f), (0.6f, 2.2f), (0.9f, 1)).Scale(rays, 3, 1.4f),
            new Clip(MultiBlock1058.ANIM_HASH_IDLE, block.idleTransitionTime).Scale(faces, 1, 0, Ease.InBack));
        return block;
    }

    static KenoMultiplePopup1058 MakeMultiplePopup()
    {
        const float Flight = 1.1f, End = Flight + 0.3f;
        KenoMultiplePopup1058 popup = Template.Ui<KenoMultiplePopup1058>(SlotMachine1058.POPUP_MULTIPLE);
        CurveMovement comet = popup.curve = popup.Comet(Flight);
        RectTransform faces = comet.Box("faces"), burst = comet.Box("arrival").Hidden();
        burst.Burst(24, 700);
        popup.rectTransform = comet.RectTransform;
        popup.mul = AddFaces(faces, 130);
        // The faces shrink to 0.7 by the landing at 1.1 s, when the burst shows, swell to 1.1 at
        // 1.2 s and are gone at 1.4 s, when the popup closes itself.
        popup.Animate(new Clip("Fly", End).Along(faces, AnimatedProperty.Scale, (0, 0.45f), (0.3f, 1.3f), (Flight, 0.7f), (Flight + 0.1f, 1.1f), (End, 0))
            .Show(burst, Flight).Call(End, popup.Close));
        return popup;
    }
}

/*
 * Dresses SlotMachine1055 and its sheet as a playable cabinet. Bundle holds the theme, a setup
 * callback that runs on the built cabinet, and a layout callback that sets the cell size and the
 * centre of the reels. The setup adds the fourth reel, then the board, then the looks, popup and
 * sounds that the machine asks for by constant or field. AddExtraReel also builds the lights,
 * whose clips the machine later starts by trigger name.
 */
namespace Pelmora.Content.S1055;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1055;

/// <summary>Top Offer: a game show's stage, with a board of banknotes beside the reels that takes the stage when the briefcase comes.</summary>
public static partial class Looks1055
{
    const string Briefcase = "briefcase:gold", CardIcon = "joker", WheelIcon = "ferris-wheel";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1055>(Sheet1055.Sheet, new Theme("Top Offer")
    {
        Scenery = Scenery.Stage,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Drums,
        Frame = FrameStyle.Gold,
        Ground = ReelGround.Paper,
        Typeface = Typeface.Brush,
        Plate = PlateShape.None,
        Wild = Badge.Burst,
        Mood = Mood.Funky,
        Main = Color.Hex("0e6a58"),
        Accent = Color.Hex("ffe07a"),
        Seed = 55,
        Hero = "briefcase:gold + money-with-wings@right",
        Without = Unasked.ScatterSounds,
        Icons = new() { ["Dollar"] = "heavy-dollar-sign:jade", ["Briefcase"] = Briefcase, ["Jackpot"] = "trophy" },
    }, cabinet =>
    {
        SlotMachine1055 machine = cabinet.Machine;
        cabinet.Logo.Hidden();
        cabinet.Canvas.Picture(Art.Crest(cabinet.Theme, 470, 104)).At(178, 208).Floating(3);
        AddExtraReel(cabinet);
        AddBoard(cabinet);
        foreach (SymbolSheet symbol in cabinet.Sheet.Symbols.Where(symbol => !symbol.Is(SymbolKinds.Blank)))
        {
            // Ids above Blank belong to the fourth reel (multipliers and the briefcase), the lower
            // ones to the first three. Each side gets the extra visual that the machine sets on
            // it: winning symbols glow while the fourth reel still turns, and the fourth reel's
            // middle symbol appears when it lands.
            bool isExtra = symbol.Id > Sheet1055.Blank;
            cabinet.AddLook(symbol.Id, isExtra ? SlotMachine1055.VISUAL_TYPE_APPEAR : SlotMachine1055.VISUAL_TYPE_WAIT, isExtra ? Pose.Appear : Pose.Glow, seconds: 0.5f);
        }
        cabinet.AddJackpotPopup<SlotGame.Popup.JackpotPopup>(SlotMachine1055.CUSTOM_POPUP_JACKPOT, card =>
        {
            // The sheet has a single jackpot, so the first grade is switched on for good and the
            // component that handles the grades is removed.
            card.Grades.targets[0].SetActive(true);
            card.Grades.DestroyComponentNow();
        });
        machine.extraHitSound_25 = machine.Sound(Sounds.LevelUp);
        machine.extraHitSound_50 = machine.Sound(Sounds.Boom);
        // The machine picks one of these at random each time the board opens.
        machine.bonusIntroSound = [machine.Sound(Sounds.FreeSpinsStart), machine.Sound(Sounds.Transition)];
    }, layout => layout with { Cell = new(124, 118), Center = new(108, -56) });

    static void AddExtraReel(Cabinet<SlotMachine1055> cabinet)
    {
        SlotMachine1055 machine = cabinet.Machine;
        machine.extraReelGroup = cabinet.AddFollower(Sheet1055.Extra, out Transform place);
        // The machine chooses among these three waits for each spin: the default when nothing was
        // won, Extra1 for the long wait on a multiplier, and Extra2 for the other wins.
        ReelGroup.ReelInfo timing = machine.extraReelGroup.reelInfoList[0];
        timing.stopIntervalDefault = 0.2f;
        timing.stopIntervalExtra1 = 2.4f;
        timing.stopIntervalExtra2 = 1;

        Vector2 reel = cabinet.Layout.SizeOf(Sheet1055.Extra), center = cabinet.Layout.Center;
        // The lights span all four reels: left is one and a half reel widths from the centre of
        // the first three, right is the outer edge of the fourth. This holds only while the fourth
        // reel is as wide as the others.
        float x = place.LocalPosition.X / Placing.Unit, left = center.X - 1.5f * reel.X, right = x + reel.X / 2;
        Color gold = Color.Hex("ffb82a");
        Transform lights = machine.Child<Transform>("lights").At(0, center.Y);
        // Edge, column and wash start fully transparent and show only in clips that beat them,
        // while the row behind the middle symbol starts visible.
        SpriteRenderer edge = lights.Halo(SortingOrders.Frame + 1).At((left + right) / 2, 0, right - left + 84, reel.Y + 84).Tinted(gold.WithAlpha(0));
        SpriteRenderer column = lights.Halo(SortingOrders.Frame + 2).Named("column").At(x, 0, reel.X + 60, reel.Y + 60).Tinted(gold.WithAlpha(0));
        SpriteRenderer wash = lights.Sprite(Art.White(), SortingOrders.ReelGround + 2, "wash").At(x, 0, reel.X, reel.Y).Tinted(Color.Hex("18c890").WithAlpha(0));
        SpriteRenderer row = lights.Sprite(Art.White(), SortingOrders.ReelGround + 3, "row").At(x, 0, reel.X, reel.Y / 3).Tinted(gold.WithAlpha(0.4f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            lights.Sprite(Art.RoundButton(Tone.Gold, side < 0 ? "next" : "back", 32), SortingOrders.Frame + 4).At(x + side * (reel.X / 2 + 6), 0);
        // Dividing by 14 puts the first of the 15 bulbs exactly at left and the last exactly at
        // right.
        SpriteRenderer[] bulbs = lights.Bulbs(Enumerable.Range(0, 15).Select(i => new Vector2(float.Lerp(left, right, i / 14f), reel.Y / 2 + 16)), gold, SortingOrders.Frame + 3);

        // The clip names must equal the TRIGGER constants of SlotMachine1055, which starts them by
        // name. Run gives each of them the chasing bulbs, so a clip adds only its own beats.
        machine.machineAnim = lights.AnimateFromRest(
            Run("Idle", 1.8f), Run("Spin", 0.6f), Run("Bonus", 1.8f), Run("Hit", 0.5f).Beating(edge, 0.8f), Run("Jackpot", 0.24f).Beating(edge).Beating(column),
            Run("LongSpin_Extra", 0.3f).Beating(column).Beating(wash, 0.6f), Run("Scatter", 0.3f).Beating(column).Beating(row),
            Run("BonusResult", 0.4f).Beating(edge), Run("SlotIntro", 0.4f).Beating(edge));

        Clip Run(string name, float seconds) => new Clip(name, seconds).Chasing(bulbs);
    }
}

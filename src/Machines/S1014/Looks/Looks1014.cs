/*
 * Describes the look of the kitchen machine as one bundle: a theme with its icons and tones, and a
 * builder that fills the fields of SlotMachine1014 with figures, effects, sounds and the intro
 * board. The builder calls one Add method for each larger piece and finishes with the sounds.
 * Several times set here have to agree with clip lengths, and in the popup with the wait in
 * FreespinPopup1014.
 */
namespace Pelmora.Content.S1014;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1014;
using static SlotGame.Machine.S1014.SlotMachine1014;

/// <summary>Chef Bruno's Feast: a shelf of ingredients and a pot under the awning, and Bruno beside it with his pan.</summary>
public static partial class Looks1014
{
    const string Bruno = "bear + chef-hat@hat", Stew = "pot-of-food";

    /// <summary>
    /// The order sets the places on the shelf, the flights into the pot and the row on the intro
    /// board, whose spacing is laid out for four. Static fields are set in textual order, so
    /// standing above Bundle means that the builder finds this one filled.
    /// </summary>
    static readonly string[] ingredients = ["tomato", "cheese-wedge", "broccoli", "eggplant"];

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1014>(Sheet1014.Sheet, new Theme("Chef Bruno's Feast")
    {
        Scenery = Scenery.Village,
        OwnScenery = Market1014.Paint,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Awning,
        Frame = FrameStyle.Wood,
        Ground = ReelGround.Paper,
        HasLargeSymbols = true,
        Typeface = Typeface.Script,
        Mood = Mood.Bright,
        Main = Color.Hex("c8401e"),
        Accent = Color.Hex("ffe08a"),
        Hero = "Bruno",
        Icons = new()
        {
            ["Bruno"] = Bruno,
            ["Cake"] = "shortcake",
            ["Cheese"] = "cheese-wedge",
            ["Eggplant"] = "eggplant",
            ["Pan"] = "cooking",
            ["Stew"] = Stew,
            ["Bell"] = "bellhop-bell",
        },
        Stones = new()
        {
            ["Cake"] = Tone.Pink,
            ["Pizza"] = Tone.Purple,
            ["Spaghetti"] = Tone.Coral,
            ["Tomato"] = Tone.Green,
            ["Cheese"] = Tone.Blue,
            ["Broccoli"] = Tone.Red,
            ["Eggplant"] = Tone.Gold,
            ["Pan"] = Tone.Teal,
            ["Stew"] = Tone.Red,
            ["Bell"] = Tone.Purple,
        },
    }, cabinet =>
    {
        SlotMachine1014 machine = cabinet.Machine;
        // Matches the 1.8 s of the chef's CHEF_ANIM_WALKING_WLD motion, so the two should change
        // together.
        machine.walkingWildEntranceDelay = 1.8f;
        cabinet.Title.Hidden();
        machine.Sprite(Art.Crest(cabinet.Theme, 470, 84), SortingOrders.Frame + 6, "name").At(0, 250).Floating(2);
        machine.chef = Chef().PutInto(machine, SortingOrders.Frame + 4).At(-505, -120);
        AddShelf(cabinet);
        AddBonusPanels(cabinet);
        AddWalkingWild(cabinet);
        AddIntro(cabinet);
        AddPopup(cabinet);
        machine.freeSFX = machine.Sound(Sounds.LevelUp);
        machine.cookSFX = machine.Sound(Sounds.Bubbles);
        machine.collectSFX = machine.Sound(Sounds.Collect);
        machine.wlkNewStartSFX = machine.Sound(Sounds.Magic);
        machine.wlkNewEndSFX = machine.Sound(Sounds.Splash);
        machine.wlkNewEndSFX2 = machine.Sound(Sounds.WildLand);
        machine.wlkMoveSFX = machine.Sound(Sounds.Whoosh);
        machine.wlkWinSFX = machine.Sound(Sounds.Pop);
    }, layout => layout with { Cell = new(142, 116), Center = new(0, -80) });

    static void AddWalkingWild(Cabinet<SlotMachine1014> cabinet)
    {
        cabinet.AddLook(Sheet1014.WalkingWild, SymbolVisualType.Etc1, Pose.Appear);
        cabinet.AddLook(Sheet1014.WalkingWild, SymbolVisualType.Etc2, Pose.Shake);
        cabinet.AddStickyGround(Sheet1014.WalkingWild, Color.Hex("ffb030"));

        Transform steam = cabinet.Machine.Child<Transform>("steam").At(0, cabinet.Layout.Center.Y).Hidden();
        // The light is one column wide and as high as all the rows: with a cell of 142 by 116,
        // three rows would give 142 by 348.
        steam.HeldLight(cabinet.Theme, cabinet.Layout.Cell * new Vector2(1, cabinet.Sheet.MainSet.Rows));
        steam.Burst(18, 600, [.. ingredients.Select(icon => Art.Icon(icon, 48))]).SortingOrder = SortingOrders.Effect;
        cabinet.Machine.walkingWildEffect = steam.SceneObject;
    }

    static void AddIntro(Cabinet<SlotMachine1014> cabinet)
    {
        RectTransform board = cabinet.Canvas.SignBox(cabinet.Theme, 730, 364).At(0, cabinet.Layout.Center.Y).Hidden();
        cabinet.Machine.intro = board.Add<CanvasGroup>();
        board.Title("WIN ALL FOUR INGREDIENTS", 42).At(0, 122, 650, 54);
        // Steps of 102 put the icons at -266, -164, -62 and 40, which leaves 135 and 245 for the
        // equals sign and the pot. The second value of Floating differs from icon to icon, so that
        // they don't move as one.
        foreach ((int place, string icon) in ingredients.Index())
            board.Picture(Art.Icon(icon, 92)).At(place * 102 - 266, 32).Floating(6, 1 + 0.15f * place);
        board.Label("=", 70).At(135, 32, 70, 84);
        board.Picture(Art.Icon(Stew, 130)).At(245, 32).Breathing(0.06f, 1);
        board.Label("EACH MEAL ADDS 1 FREE SPIN", 32).At(0, -66, 640, 42);
        board.Label("IN FREE SPINS IT BRINGS A WALKING WILD", 28).At(0, -116, 640, 38);
    }

    static void AddPopup(Cabinet<SlotMachine1014> cabinet) => cabinet.AddStartPopup<FreespinPopup1014>(POPUP_FREESPIN, "FREE SPINS", card =>
    {
        FreespinPopup1014 popup = card.Popup;
        card.Caption.Content = "EVERY MEAL BRINGS A WALKING WILD";

        // What was cooked hangs on the rim of the count, and is added into it.
        Vector2 table = new(158, 84);
        // Both start at the same place; the pot later moves by -table, which takes it to the
        // origin of the card's front.
        RectTransform tray = card.Front.Box("tray").At(table.X, table.Y), pot = card.Front.Box("serving").At(table.X, table.Y);
        tray.Picture(Art.Plate(Tone.Green), 170, 74);
        tray.Picture(Art.Icon(Stew, 70)).At(-46, 2);
        tray.Label("+", 44).At(4, 3, 30, 50);
        popup.bonusText = tray.Number("100", 46).At(42, 1, 58, 50);
        pot.Picture(Art.Icon(Stew, 120));
        // AddBonus starts 0.1 s into the bonus clip, so the count begins to rise at 0.1 + 1 = 1.1
        // s, just as the pot's move ends.
        popup.bonusInterval = 1;
        popup.animator = card.Animator;
        // OnPopupOpen runs at 1.95 s, well after the tray has grown to full size at 0.9 s. The
        // trigger it sets has to be the name of one of the two states added below.
        card.Open.Show(tray.Hidden()).Show(pot.Hidden()).Scale(tray, 0, 1, Ease.OutBack, 0.5f, 0.9f).Scale(pot, 0, 0).Call(1.95f, popup.OnPopupOpen);
        card.States.Add(new Clip(popup.playBonusTrigger, 1.4f).Call(0.1f, popup.StartBonusAnimation)
            .Move(pot, Vector2.Zero, -table, Ease.InOutCubic, 0.2f, 1.1f).Along(pot, AnimatedProperty.Scale, (0, 0), (0.3f, 1.2f), (1, 1.2f), (1.15f, 0)).Scale(tray, 1, 0, Ease.InBack, 1, 1.4f));
        // Without a bonus the tray just shrinks away; the pot stays at scale 0, and
        // StartBonusAnimation isn't called.
        card.States.Add(new Clip(popup.skipBonusTrigger).Scale(tray, 1, 0, Ease.InBack));
        popup.bonusSFX = popup.Sound(Sounds.Fly);
        popup.countSFX = popup.Sound(Sounds.Collect);
    });
}

/*
 * Declares the machine's theme and builds its cabinet. Bundle passes the sheet, the theme, a build
 * callback and a layout change to Cabinet.Bundle; the callback runs AddCells, AddChests, AddSea,
 * AddHud and then AddPick on one shared cabinet. AddCells gives each reel its own ground and
 * frames and gathers the cabinet under a front node that can slide aside to bring the sea to the
 * middle. AddChests gives the chest symbol its closed, open and multiplier looks, and sets up the
 * teasing lights, the respin banner and the sounds.
 */
namespace Pelmora.Content.S1013;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1013;

/// <summary>Kelp Garden: a brass porthole beside a sand bank, on which the player's sea grows.</summary>
public static partial class Looks1013
{
    /// <summary>
    /// Centres of the reels and of the sea across the stage. SeaX places the water, fish, sign and
    /// board, and also sets how far the view slides in AddCells, so moving the sea here keeps them
    /// all in line.
    /// </summary>
    const float ReelsX = 196, ReelsY = -54, SeaX = -286;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1013>(Sheet1013.Sheet, new Theme("Kelp Garden")
    {
        Scenery = Scenery.Kelp,
        Time = TimeOfDay.Day,
        Weather = Weather.Bubbles,
        Shape = CabinetShape.Porthole,
        Frame = FrameStyle.Brass,
        Ground = ReelGround.Dark,
        Mood = Mood.Calm,
        Main = Color.Hex("0c8a78"),
        Accent = Color.Hex("ff9a5a"),
        Hero = "tropical-fish + coral@behind",
        Icons = new()
        {
            ["Red Coral"] = Corals[0],
            ["Violet Coral"] = Corals[1],
            ["Golden Coral"] = Corals[2],
            ["Shell"] = "spiral-shell",
            ["Puffer"] = "blowfish",
            ["Angelfish"] = "tropical-fish",
            ["Chest"] = "coin",
            ["Pearl"] = "pearl",
        },
        Drawings = new() { ["Chest"] = c => Treasures.Chest(c, false, Tone.Gold) },
        Without = Unasked.Anticipation,
    }, cabinet =>
    {
        // The chests are added up on the bar itself.
        cabinet.Machine.MayLack(Proofs.Total);
        // AddCells comes first because it reparents the cabinet's body, canvas and window place
        // and removes the common ground that the cells replace.
        AddCells(cabinet);
        AddChests(cabinet);
        AddSea(cabinet);
        AddHud(cabinet);
        AddPick(cabinet);
    }, layout => layout with { Cell = new(134, 126), Center = new(ReelsX, ReelsY) });

    /// <summary>
    /// A property, so Bundle's initializer can read it wherever it stands in the class; a static
    /// field declared below Bundle would still be null at that moment. The order red, violet, gold
    /// is shared by the icons, counters and flights.
    /// </summary>
    static string[] Corals => ["coral:ruby", "coral:amethyst", "coral:gold"];

    static Color Gold => Color.Hex("ffd24a");

    /// <summary>Each cell carries its own ground, frames and opening, and slides away with them.</summary>
    static void AddCells(Cabinet<SlotMachine1013> cabinet)
    {
        SlotMachine1013 machine = cabinet.Machine;
        Vector2 size = cabinet.Layout.Cell;
        Sprite ground = Art.ReelGround(cabinet.Theme with { Main = Color.Hex("1c4fae"), Ground = ReelGround.Scales }, size);
        machine.frontBg = machine.Child<Transform>("front");
        cabinet.Body.SetParent(machine.frontBg, true);
        // The single ground behind all reels goes, since each cell draws its own below. The
        // null-forgiving mark means a missing child fails here at once.
        cabinet.Item.Transform.FindChild("ground")!.SceneObject.DestroyNow();
        cabinet.WindowPlace = cabinet.Item.Child<Transform>("window place");
        cabinet.WindowPlace.SetParent(machine.frontBg, true);
        cabinet.Canvas.Transform.SetParent(machine.frontBg, false);
        cabinet.BoxTitle(cabinet.Canvas).At(26, 36).Scaled(0.76f);
        SceneObject opening = cabinet.Item.Transform.FindChild("opening")!.SceneObject;
        // The common opening is cut to a third in width and height, and the mask of each cell
        // copies that scale in the loop.
        opening.Transform.LocalScale /= new Vector3(3, 3, 1);
        machine.reelGroup.useIntervalForSpinningReelOnly = true;
        // The spread builds the list at once. That matters because the loop still reads the
        // opening's scale, and the opening is destroyed right after it.
        machine.reelFrameInfoList = [.. machine.reelGroup.reelInfoList.Select(info =>
        {
            // The reel's parent takes the ground, mask and frames, and the parent of that is what
            // gets recorded as the cell, so all of them travel with it. The bonus frame starts
            // hidden.
            Transform inside = info.reel.Transform.Parent!, held = inside.Child<Transform>("bonus frame").Hidden();
            SpriteMask mask = inside.Child<SpriteMask>("opening");
            mask.sprite = Art.White();
            mask.Transform.LocalScale = opening.Transform.LocalScale;
            inside.Sprite(ground, SortingOrders.ReelGround);
            held.Sprite(Art.Glow(), SortingOrders.ReelGround + 2).Scaled(1.7f).Tinted(Gold).Twinkling(0.6f, 1);
            held.Sprite(Art1013.CellFrame(size, true), SortingOrders.Frame - 1);
            return new SlotMachine1013.ReelFrameInfo
            {
                cell = inside.Parent!,
                normal = inside.Sprite(Art1013.CellFrame(size, false), SortingOrders.Dim + 1).SceneObject,
                bonus = held.SceneObject,
            };
        })];
        opening.DestroyNow();
        // The sea's centre lies at -286, so a shift of 286 to the right, turned into world units,
        // brings it to the middle.
        machine.seaViewPosX = -SeaX * Placing.Unit;
        machine.seaViewMoveCurve = machine.frontBgCurve = machine.pickBonusMoveInCurve = machine.pickBonusMoveOutCurve = Curves.Ease(Ease.InOutSine);
        // The cells stay in the cabinet's frame while both slide.
        machine.seaViewReelMoveInCurve = machine.seaViewReelMoveOutCurve = machine.frontBgCurve;
        // Taking the time from frontBgMoveTime and leaving no interval keeps cells and cabinet in
        // step; any difference would let them drift apart during the slide.
        machine.seaViewReelMoveInTime = machine.seaViewReelMoveOutTime = machine.frontBgMoveTime;
        machine.seaViewReelMoveInInterval = machine.seaViewReelMoveOutInterval = 0;
    }

    static void AddChests(Cabinet<SlotMachine1013> cabinet)
    {
        // Layers of a held chest: ground at -2, glow at -1, chest at 0, words at +2 and the coin
        // fountain at +3, all relative to this.
        const int Order = SortingOrders.WinningSymbol;
        SlotMachine1013 machine = cabinet.Machine;
        Symbol chest = cabinet.Symbol(Sheet1013.Chest);
        chest.Wears(Art.Chest(false, Tone.Gold, 112));
        chest.Transform.FindChild("Hit/bits")!.SceneObject.DestroyNow();
        chest.CoinFountain(30, 420).Hidden().SortingOrder = Order + 3;
        // Etc2 gets two closed looks, Etc1 an open one without words, and Etc3 an open one for
        // each multiplier. The Etc3 looks follow the order of Sheet1013.Multipliers, so a
        // multiplier's index there finds its look.
        chest.Look(SymbolVisualType.Etc2, Look(false, ""), Look(false, "")).Look(SymbolVisualType.Etc1, Look(true, ""))
            .Look(SymbolVisualType.Etc3, [.. Sheet1013.Multipliers.Select(value => Look(true, $"X{value}"))]);

        // Two alike presets that differ in the light they show: the first keeps the theme's
        // accent, the second is gold.
        ReelEffectPreset[] presets = [Tease(), Tease()];
        ReelEffect effect = machine.GetComponentInChildren<ReelEffect>(true)!;
        presets[0].template.DestroyNow();
        presets[0].template = effect.HeldLight(cabinet.Theme, cabinet.Layout.Cell).Hidden().SceneObject;
        presets[1].template = effect.HeldLight(cabinet.Theme with { Accent = Gold }, cabinet.Layout.Cell).Hidden().SceneObject;
        effect.Add<ReelEffectSymbolTrigger>().onSymbolAppeared.BindValue(machine, nameof(machine.OnReelEffecSymbolAppeared));
        machine.reelGroup.OnStateEnd.BindValue(machine, nameof(machine.OnReelStateEvent));

        RectTransform banner = cabinet.Stages.Box("respin").At(ReelsX, cabinet.Top).Hidden();
        Image board = banner.Board(cabinet.Theme, 500, 120);
        board.Title("RESPIN!", 60).At(0, 14, 420, 66);
        board.Label("EVERY NEW CHEST BRINGS ANOTHER", 21).At(0, -30, 420, 26);
        // The clip scales the board inside the banner, leaving the banner box itself at its size
        // and place.
        banner.Animate(new Clip("Show", 0.35f).Scale(board, 0.2f, 1, Ease.OutBack));
        machine.startBonusView = banner.SceneObject;
        machine.chestFlights = cabinet.AddCoinFlights(0.3f);
        machine.claimBonusNormalSFX = machine.Sound(Sounds.ChestOpen);
        machine.claimBonusBigSFX = machine.Sound(Sounds.CoinShower);
        machine.respinSFX = machine.Sound(Sounds.Alarm);

        // The ground hides the chest that has landed below the sticky one.
        Transform Look(bool isOpen, string words)
        {
            // Ground and glow hang on the look and the chest on its body, and the clip scales the
            // body alone. The ground thus covers the whole cell from the first frame, while an
            // open chest swells from 0.5 and a closed one settles from 1.35.
            Transform look = chest.Child<Transform>("held"), body = look.Child<Transform>("body");
            look.Sprite(Art.White(), Order - 2).Sized(cabinet.Layout.Cell.X, cabinet.Layout.Cell.Y).Tinted(Color.Hex("7a4210"));
            look.Sprite(Art.Glow(), Order - 1).Scaled(1.5f).Tinted(Gold);
            body.Sprite(Art.Chest(isOpen, Tone.Gold, 112), Order);
            if (words != "")
                body.Letters(words, 52, Order + 2, Fonts.White).At(0, -22, 116, 58);
            look.Animate(new Clip("Show", 0.4f).Scale(body, isOpen ? 0.5f : 1.35f, 1, Ease.OutBack));
            return look;
        }

        ReelEffectPreset Tease()
        {
            ReelEffectPreset preset = cabinet.AddAnticipation(SymbolKinds.Bonus, Sheet1013.ChestsNeeded);
            // A cell counts as a reel with a single row, hence one column flag per cell but one
            // row flag. The light has to follow the height of the cell as well, which
            // controlPositionY turns on.
            preset.enabledColumns = [.. Enumerable.Repeat(true, Sheet1013.Cells)];
            preset.enabledRows = [true];
            preset.controlPositionY = true;
            preset.enoughCount = Sheet1013.ChestsNeeded;
            preset.duration = 0.9f;
            preset.hideDelay = 0;
            return preset;
        }
    }
}

/*
 * Declares the Three Vaults cabinet: a theme, a setup step and a change to the layout, all passed
 * to Cabinet.Bundle. The setup step calls the Add methods one after another, and each builds scene
 * parts and stores them in fields of the same machine. Their order matters, since AddSides sets
 * machine.jackpotHUD and AddJackpotWords later reads from it. Here too are the backgrounds, the
 * side panels, the six-row reels with their flat symbols, the sounds and the raccoon figure. The
 * tone lists are matched by index with the vaults, the jackpots and the chapters, so they must
 * keep the order of the sheet.
 */
namespace Pelmora.Content.S1049;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1049;
using SlotGame.UI;

/// <summary>Three Vaults: a raccoon cracks the safes of a city.</summary>
public static partial class Looks1049
{
    /// <summary>The middle of the columns beside the reels, and of the row of vaults above them.</summary>
    const float SideX = 393, VaultY = 226;

    /// <summary>
    /// Shared by the jackpot plates on the left and the banner on the right, so that both columns
    /// stay equally wide.
    /// </summary>
    const float PlateWidth = 160;

    /// <summary>
    /// The tone lists read in here are properties that build a new array on each call. Their place
    /// in the class therefore does not matter, whereas a static field declared further down would
    /// still be null at this point.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1049>(Sheet1049.Sheet, new Theme("Three Vaults")
    {
        Scenery = Scenery.Vault,
        OwnScenery = Rooftop1049.Paint,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Towers,
        Frame = FrameStyle.Brass,
        Ground = ReelGround.Slate,
        Letters = LetterSet.Gilded,
        Plate = PlateShape.Disc,
        Typeface = Typeface.Comic,
        Mood = Mood.Funky,
        Wipe = WipeStyle.Doors,
        Main = Color.Hex("5a2a8a"),
        Accent = Color.Hex("7dff8a"),
        Hero = "raccoon + money-bag@right",
        Icons = new()
        {
            ["Torch"] = "flashlight",
            ["Key"] = "old-key:gold",
            ["Dynamite"] = "firecracker",
            ["Ring"] = "ring",
            ["Banknotes"] = "dollar-banknote",
            ["Gold Bars"] = "gold-bars",
            ["Red Vault"] = "safe:ruby",
            ["Green Vault"] = "safe:jade",
            ["Purple Vault"] = "safe:amethyst",
            ["Golden Vault"] = "safe:gold",
            ["Raccoon"] = "raccoon-face",
        },
        Stones = new() { ["Red Vault"] = Tone.Red, ["Green Vault"] = Tone.Green, ["Purple Vault"] = Tone.Purple, ["Golden Vault"] = Tone.Gold },
        Drawings = VaultTones.Index().ToDictionary(vault => Sheet1049.Sheet.FindSymbol(Sheet1049.RedVault + vault.Index)!.Name, vault => Art1049.DrawingOfShut(vault.Item)),
        Without = Unasked.ScatterSounds,
    }, cabinet =>
    {
        SlotMachine1049 machine = cabinet.Machine;
        machine.jackpotWinType = JackpotWinType.Feature;
        machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1 | SlotMachine.PaylineIgnoreType.Feature2 | SlotMachine.PaylineIgnoreType.Feature3;

        // The machine does both itself, behind its own doors.
        machine.saveSymbolsBeforeFreespins = machine.showTotalFreeSpinBigwin = false;

        // Whether free spins are announced is for the server to say.
        var surge = machine.GetComponentInChildren<SignalEffect>(true)!.spinList[0];
        // Drops the free game condition from the first spin effect and keeps the others. The
        // effect must exist and have at least one entry in its spinList.
        surge.conditions = [.. surge.conditions.Where(one => one.condition != SignalEffect.SpinCondition.FreeGame)];
        AddWorlds(cabinet);
        AddSides(cabinet);
        AddExpandedReels(cabinet);
        AddVaultSymbols(cabinet);
        AddVaults(cabinet);
        AddTrails(machine);
        AddJackpotWords(cabinet);
        AddVaultIntro(cabinet);
        AddGauge(cabinet);
        AddMap(cabinet);
        AddTower(cabinet);
        AddPopups(cabinet);
        AddSounds(cabinet);
    }, layout => layout with { Cell = new(120, 90), Center = new(0, -62) });

    /// <summary>In the order of the sheet's vault symbols.</summary>
    static Tone[] VaultTones => [Tone.Red, Tone.Green, Tone.Purple, Tone.Gold];

    /// <summary>
    /// In the order of Sheet1049.Words, which is grand, major, minor, mini; the plates, words and
    /// trails all look up their tone by grade.
    /// </summary>
    static Tone[] JackpotTones => [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green];

    /// <summary>
    /// One tone for each chapter of the mega bonus. The length of this list decides how many sets
    /// of frames AddTower builds.
    /// </summary>
    static Tone[] ChapterTones => [Tone.Teal, Tone.Blue, Tone.Pink, Tone.Coral, Tone.Gold];

    static Color ColorOf(Tone tone) => Shades.Of(tone).Main.ToColor();

    /// <summary>
    /// Fills a normal and a free pair of background and frame. The free pair starts hidden, and the
    /// machine holds all four in its fields.
    /// </summary>
    static void AddWorlds(Cabinet<SlotMachine1049> cabinet)
    {
        SlotMachine1049 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet), screen = cabinet.Layout.Screen;
        // The with expression copies the theme, so only this picture turns to night and the
        // cabinet keeps its dusk.
        SpriteRenderer night = machine.Sprite(Art.Background(cabinet.Theme with { Time = TimeOfDay.Night }, screen.X, screen.Y), SortingOrders.Background, "night").Hidden();
        night.Add<Backdrop>();
        machine.normalBG = cabinet.Background.SceneObject;
        machine.freeBG = night.SceneObject;
        machine.normalFrame = cabinet.AddRim(cabinet.Item, window).SceneObject;
        Transform lit = cabinet.Item.Child<Transform>("lit frame").Hidden();
        // The halo is 84 units larger than the window, so it reaches 42 beyond it on every side.
        lit.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(Color.Hex("ffd24a")).Twinkling(0.45f, 1.4f);
        machine.freeFrame = lit.SceneObject;
    }

    /// <summary>The jackpots stand left of the reels, the signs right of them.</summary>
    static void AddSides(Cabinet<SlotMachine1049> cabinet)
    {
        SlotMachine1049 machine = cabinet.Machine;
        machine.jackpotHUD = machine.GetComponentInChildren<JackpotHUD>(true)!.At(-SideX, -40, PlateWidth, 300);
        // The plates stand 72 apart from the top down, at 108, 36, -36 and -108 for four grades.
        // At 62 high, that leaves 10 units between them. The list of jackpot items must be as long
        // as the list of plates.
        foreach ((int grade, Image plate) in cabinet.JackpotPlates.Index())
        {
            plate.At(0, 108 - grade * 72, PlateWidth, 62);
            machine.jackpotHUD.jackpotItemList[grade].text.Sized(PlateWidth - 30, 29);
        }
        machine.jackpotHUD.AddLocks();
        Image rule = machine.jackpotHUD.Board(cabinet.Theme, PlateWidth, 62).At(0, -181);
        rule.Picture(Art1049.Shut(Tone.Red, 38)).At(-50, 0);
        rule.Label("WON IN THE", 17).At(20, 10, 92, 20);
        rule.Label("RED VAULT", 17).At(20, -10, 92, 20);
        cabinet.Title.Hidden();
        RectTransform side = cabinet.Canvas.Box("signs").At(SideX, 0);
        side.Picture(Art.Icon(cabinet.Theme.HeroIcon, 170)).At(0, -102).Swaying(2);
        // Both signs stand on the same spot and the second starts hidden. Their numbers are
        // counted from the sheet, so they follow any change to its lines.
        machine.line50 = AddLineSign(cabinet.Sheet.Lines.Length, Tone.Deep).SceneObject;
        machine.line100 = AddLineSign(cabinet.Sheet.SecondLines.Length, Tone.Purple).Hidden().SceneObject;
        RectTransform banner = side.Box("all wins").At(0, 18).Hidden();
        banner.Picture(Art.Panel(Tone.Green), PlateWidth, 150);
        banner.Label("ALL LINE WINS", 21).At(0, 44, PlateWidth - 24, 26);
        banner.Number($"X{Sheet1049.GreenMultiplier}", 88).At(0, -14).Breathing(0.08f, 1.2f);
        banner.Sparkles(PlateWidth, 150, 5);
        // The start at -SideX cancels the place of the signs box, so the banner appears over the
        // middle of the reels. It grows to 2.2 times its size, eases to 2, and from 0.5 s travels
        // to its place in the right column while shrinking to 1.
        banner.Animate(new Clip("Show", 0.8f).Along(banner, AnimatedProperty.Scale, (0, 0), (0.25f, 2.2f), (0.55f, 2), (0.8f, 1)).Move(banner, new(-SideX, -78), default, Ease.InOutQuad, 0.5f));
        machine.allWinsX3 = banner.SceneObject;

        Image AddLineSign(int lines, Tone tone) => side.Picture(Art.Pill(tone), 146, 44).At(0, -186).With(sign => sign.Label($"{lines} LINES", 25));
    }

    static void AddExpandedReels(Cabinet<SlotMachine1049> cabinet)
    {
        SlotMachine1049 machine = cabinet.Machine;
        // The main set's rival for the same window: the sheet must have a second set, which is the
        // one with six rows.
        ReelSetSheet set = cabinet.Sheet.Sets[1];
        // Six rows share the window of the main set, so the cells get flatter rather than the
        // window taller. A window 360 high gives cells of 60 instead of 90, close to the FlatScale
        // of the vault symbols.
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet), cell = window / new Vector2(set.Columns, set.Rows);
        machine.symbolPool = cabinet.Symbols;
        machine.paylines = cabinet.Item.GetComponentInChildren<Paylines>(true)!;
        machine.expandedReelGroup = cabinet.Item.MakeReels(set, cabinet.Symbols, cell).Hidden();
        // The cast is direct, so a reel of any other kind would stop the setup with an exception.
        foreach (VerticalReel reel in machine.expandedReelGroup.reelInfoList.Select(info => (VerticalReel)info.reel))
        {
            reel.autoInitialize = BaseReel.InitializeType.None;
            // Picks the second element of each look, the flat form. Every look these reels show
            // therefore needs two elements, which AddFlatLooks and AddVaultSymbols see to.
            reel.defaultVisualIndex = 1;
            reel.nudgeMovingAtOnce = true;
            reel.nudgeInterval = 0.15f;
            reel.nudgeDuration = 0.45f;
            reel.nudgeCurve = Curves.Ease(Ease.InOutQuad);
        }
        cabinet.AddLandingSounds(machine.expandedReelGroup);
        // Passes the cell worked out above, so that the second pictures fit the reels just made.
        AddFlatLooks(cabinet, cell);

        // Draws stripes behind the rows, with one view for each set of reels: index 0 for the main
        // set and index 1 for the six rows.
        PaylineObject1049 ground = cabinet.Item.Child<PaylineObject1049>("line ground");
        ground.viewList = [.. new[] { cabinet.Sheet.MainSet, set }.Select(reels =>
        {
            Transform view = ground.Child<Transform>(reels.Name);
            // Only every other row gets a stripe. In a window 360 high with six rows, rows 0, 2
            // and 4 are centred at -150, -30 and 90.
            for (int row = 0; row < reels.Rows; row += 2)
                view.Sprite(Art.White(), SortingOrders.ReelGround + 1).At(0, window.Y * ((row + 0.5f) / reels.Rows - 0.5f), window.X, window.Y / reels.Rows)
                    .Tinted(Color.Hex(reels == set ? "b060ff38" : "ffffff08"));
            return view.SceneObject;
        })];

        machine.nudgeEffectRoot = machine.Child<Transform>("nudges").SceneObject;
        // A hidden template, one column wide and as high as the window. The root in the line above
        // is a separate node that stays visible.
        Transform nudge = machine.nudgeEffectRef = machine.Child<Transform>("nudge").Hidden();
        SpriteRenderer light = nudge.Halo(SortingOrders.WinningSymbol + 6).Sized(cell.X + 70, window.Y + 60).Tinted(Color.Hex("e0a0ff"));
        nudge.Sparkles(cell.X, window.Y, 60).SortingOrder = SortingOrders.WinningSymbol + 7;
        // The light is full from 0.1 s to 0.45 s and gone at 0.6 s. The length of the clip comes
        // from the machine's nudgeEffectDuration, so a new value there calls for a look at these
        // keys.
        nudge.Animate(new Clip("Nudge", machine.nudgeEffectDuration).Along(light, AnimatedProperty.Alpha, (0, 0), (0.1f, 1), (0.45f, 1), (0.6f, 0)));
    }

    /// <summary>Each look of a symbol gets a second form for the flat cells of six rows. No look is kept for stopping, which has no second form.</summary>
    static void AddFlatLooks(Cabinet<SlotMachine1049> cabinet, Vector2 cell)
    {
        // Builds a whole second pool from the same sheet at the flat cell size, only to take its
        // pictures over into the real symbols.
        SymbolPool flat = SceneObject.Blueprint("flat").Transform.MakeSymbols(cabinet.Sheet, cabinet.Theme, cell);
        // Zip pairs the symbols by position, which holds because both pools come from the same
        // sheet. Bonus symbols are left out, and so is the Disable look, which keeps just its own
        // elements.
        foreach ((SymbolPoolInfo own, SymbolPoolInfo other) in cabinet.Symbols.symbolPoolInfoList.Zip(flat.symbolPoolInfoList).Where(pair => !pair.First.referenceObject.isBonus))
            foreach (SymbolVisualGroup group in own.referenceObject.WithoutLook(SymbolVisualType.Stop).visualGroups.Where(group => group.visualType != SymbolVisualType.Disable))
            {
                // The flat symbol must have the same look with at least one element; otherwise
                // this line throws.
                SymbolVisualElement second = Array.Find(other.referenceObject.visualGroups, one => one.visualType == group.visualType)!.elements[0];
                // An element shows either a scene object or a sprite, so the one that is set gives
                // the part to move.
                SceneObject look = second.sceneObject ?? second.spriteRenderer!.SceneObject;
                look.Name = $"{look.Name} flat";
                // With false the part keeps its local place and scale under the new parent, so it
                // sits in the symbol as it sat in its own.
                look.Transform.SetParent(own.referenceObject.Transform, false);
                // Exactly two elements are left, the own form at index 0 and the flat one at index
                // 1, as defaultVisualIndex expects.
                group.elements = [group.elements[0], second];
            }
    }

    static void AddSounds(Cabinet<SlotMachine1049> cabinet)
    {
        SlotMachine1049 machine = cabinet.Machine;
        // The landing sounds take the numbers 1 to 4 in the order of VaultTones, so each colour is
        // heard apart.
        machine.redVaultSymbolAppearSFX = machine.Sound(Sounds.ScatterLand(1));
        machine.greenVaultSymbolAppearSFX = machine.Sound(Sounds.ScatterLand(2));
        machine.purpleVaultSymbolAppearSFX = machine.Sound(Sounds.ScatterLand(3));
        machine.goldenVaultSymbolAppearSFX = machine.Sound(Sounds.ScatterLand(4));
        machine.vaultSymbolOpenSFX = machine.Sound(Sounds.Unlock);
        machine.vaultSymbolFullOpenSFX = machine.Sound(Sounds.ChestOpen);
        machine.vaultSymbolTriggerSFX = machine.Sound(Sounds.Boom);
        machine.mapSymbolTrailSFX = machine.Sound(Sounds.Fly).With(sound => sound.volume = 0.3f);
        machine.mapSymbolTrailEndSFX = machine.Sound(Sounds.Coin).With(sound => sound.volume = 0.4f);
        machine.AddFreeJingles();
    }

    /// <summary>The hero as a figure that breathes, hops, dances and starts, under the names that its owner plays.</summary>
    static SkeletonGraphic AddRaccoon(Component parent, float size, string idle, string hop, string? dance = null, string? fright = null)
    {
        Transform parts = SceneObject.Blueprint("raccoon").Transform;
        SpriteRenderer body = parts.Sprite(Art.Icon("raccoon", size));
        // All his ways lead to the right.
        body.FlipX = true;
        // The bag is a child of the body, so it hops and tilts with him.
        body.Sprite(Art.Icon("money-bag", size * 0.46f), 1, "loot").At(-size * 0.27f, -size * 0.2f);
        // A rise of 1 in the moves below means a fifth of the figure's size, turned into scene
        // units, so a larger raccoon also jumps higher.
        float height = size * Placing.Unit * 0.2f;
        // Idle and hop are always made; dance and fright only when the caller gives a name, so
        // their names must not be played on a figure built without them.
        Figure figure = new Figure("raccoon", parts).Moves(Move(idle, 2, 0.1f, 3), Move(hop, 0.5f, 1, 12));
        if (dance is not null)
            figure.Moves(Move(dance, 0.45f, 1, 16));
        // The negative rise makes him duck by 0.8 of a hop, with a wide tilt of 35 degrees.
        if (fright is not null)
            figure.Moves(Move(fright, 1.2f, -0.8f, 35));
        // Put into a canvas part the figure is expected as a SkeletonGraphic, while the vault
        // door, put into a symbol, is cast to SkeletonAnimation.
        return (SkeletonGraphic)figure.PutInto(parent);

        // Every move ends where it began, in height and in tilt, so it can repeat without a jolt.
        // The hop of 0.5 s is highest at 0.25 s, and leans 12 degrees one way at 0.125 s and the
        // other way at 0.375 s.
        Clip Move(string name, float seconds, float rise, float tilt) => new Clip(name, seconds)
            .Along(body, AnimatedProperty.PositionY, (0, 0), (seconds / 2, rise * height), (seconds, 0))
            .Along(body, AnimatedProperty.RotationZ, (0, 0), (seconds / 4, tilt), (seconds * 3 / 4, -tilt), (seconds, 0));
    }

    /// <summary>Springs up whenever it is shown.</summary>
    static T Springing<T>(this T part) where T : Component => part.With(_ => part.Animate(new Clip("Show", 0.3f).Scale(part, 0.2f, 1, Ease.OutBack)));
}

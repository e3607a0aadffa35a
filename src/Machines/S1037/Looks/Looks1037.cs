/*
 * Puts the whole look of the machine together: a theme as data, a build step that fills the
 * machine's fields, and a layout of the reels. The build step dresses the symbols and reels, then
 * adds the cabinet, the side signs, the sounds and two free spin popups. Its helpers share the
 * cabinet and write their results straight into the machine, which later plays them. Symbols get a
 * set of looks for each note, and each reel gets its own light and stop intervals.
 */
namespace Pelmora.Content.S1037;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1037;
using SlotGame.Sound;

/// <summary>Diamond Digits: a money press in a vault, whose reels carry banknotes with the digits.</summary>
public static partial class Looks1037
{
    /// <summary>
    /// The theme's diamond icon and the left side sign both use this name, so they show the same
    /// picture.
    /// </summary>
    const string Gem = "gem-stone";
    /// <summary>
    /// These stand above Bundle because static fields are set from top to bottom, and the build
    /// step needs the colours.
    /// </summary>
    static readonly Color green = Color.Hex("2af08a"), red = Color.Hex("ff2a2a"), gold = Color.Hex("ffc02a");

    /// <summary>
    /// The symbols without digits are left out of the banknote drawings by the test for an empty
    /// text. The diamond is passed by its name instead.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1037>(Sheet1037.Sheet, new Theme("Diamond Digits")
    {
        Scenery = Scenery.Vault,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Drums,
        Frame = FrameStyle.Gold,
        Ground = ReelGround.Paper,
        OwnGround = Treasury1037.PaintPaper,
        OwnScenery = Treasury1037.Paint,
        HasLargeSymbols = true,
        Typeface = Typeface.Regal,
        Plate = PlateShape.None,
        Mood = Mood.Funky,
        Main = Color.Hex("127a44"),
        Accent = Color.Hex("a4f4ff"),
        FeatureTint = Color.Hex("ffc02a30"),
        Seed = 37,
        Hero = "dollar-banknote + gem-stone@right",
        Without = Unasked.ReelSounds | Unasked.ScatterSounds | Unasked.Anticipation | Unasked.LineAmounts,
        Drawings = Notes1037.Drawings(Sheet1037.Sheet.Symbols.Select(symbol => Sheet1037.DigitsOf(symbol.Id)).Where(digits => digits != ""), Sheet1037.Sheet.FindSymbol(Sheet1037.Diamond)!.Name),
        Icons = new() { ["Diamond"] = Gem, ["Five Spins"] = "money-bag", ["Ten Spins"] = "money-bag:gold" },
    }, cabinet =>
    {
        // The builders below set further fields of this same machine object, so it is complete
        // only when they have all run.
        SlotMachine1037 machine = cabinet.Machine;
        machine.enableScatterOnRow = true;
        machine.scatterRowIndex = 1;
        machine.bigwinDelayTime = 1.2f;
        AddSymbols(cabinet);
        AddReels(cabinet);
        AddCabinetLooks(cabinet);
        AddSides(cabinet);
        AddSounds(machine, cabinet.Theme);
        cabinet.AddStartPopup<FreeSpinPopup1037>(SlotMachine1037.POPUP_NAME_FREESPIN, "FREE SPINS", Announce);
        cabinet.AddPopup(new Cards(cabinet.Theme.InFeature, false, cabinet.Sheet).Start<FreeSpinPopup1037>(SlotMachine1037.POPUP_NAME_EXTRASPIN, "MORE SPINS", null, Announce));
    }, layout => layout.WithReels<VerticalReel1037>(Sheet1037.Sheet.MainSet) with { Cell = new(196, 112), Center = new(0, -74) });

    /// <summary>Shows the bag of the scatters without the number that each of them bears.</summary>
    static void Announce(Card<FreeSpinPopup1037> card)
    {
        // Both popups, the one that starts free spins and the one that adds more, pass through
        // here and so carry the same words and bag.
        card.Caption.Content = "EVERY WIN RAISES THE MULTIPLIER";
        Transform left = card.Front.FindChild("left")!;
        left.GetChild(0).Hidden();
        left.Picture(Art.Icon("money-bag", 210)).Breathing();
    }

    /// <summary>Digits have each look in green and in red; the others have one for both.</summary>
    static void AddSymbols(Cabinet<SlotMachine1037> cabinet)
    {
        foreach (SymbolSheet sheet in cabinet.Sheet.Symbols.Where(symbol => !symbol.Is(SymbolKinds.Blank)))
        {
            Symbol symbol = cabinet.Symbol(sheet.Id);
            // Scatters keep the looks they came with, so they leave the loop before the clearing
            // below.
            if (sheet.Is(SymbolKinds.Scatter))
            {
                SymbolVisualGroup idle = Array.Find(symbol.visualGroups, group => group.visualType == SymbolVisualType.Idle)!;
                // Keeps only the first element of the idle look and drops whatever was laid over
                // it.
                idle.elements = idle.elements[..1];
                // The other symbols get these two looks from AddNote with a flash; the scatter
                // gets them too, but standing still.
                cabinet.AddLook(sheet.Id, SymbolVisualType.Etc1, Pose.Still);
                cabinet.AddLook(sheet.Id, SymbolVisualType.Etc2, Pose.Still);
                continue;
            }
            // Empties the list and the objects together, so that no group is left pointing at a
            // destroyed picture.
            symbol.visualGroups = [];
            // Only direct children are picked, as each takes its own children with it. The symbol
            // itself has another parent and stays.
            symbol.GetComponentsInChildren<Transform>(true).FindAll(part => part.Parent == symbol.Transform).ForEach(part => part.SceneObject.DestroyNow());
            // The diamond has one note and a digit symbol two. The green looks are added before
            // the red ones, so each type of look comes in that order.
            Sprite[] notes = sheet.Id == Sheet1037.Diamond ? [Notes1037.Diamond()] : [Notes1037.Digits(Tone.Green, sheet.Name), Notes1037.Digits(Tone.Red, sheet.Name)];
            Array.ForEach(notes, note => AddNote(symbol, note));
        }
    }

    /// <summary>
    /// Gives a symbol a full set of looks made from one picture. A digit symbol passes through
    /// twice and ends up with two looks of every type.
    /// </summary>
    static void AddNote(Symbol symbol, Sprite note)
    {
        // One sprite serves for both idle and stop, so nothing changes when a reel comes to rest.
        SpriteRenderer rest = Masked("rest"), blur = Masked("blur").Tinted(Color.White.WithAlpha(0.6f));
        // Stretching the pale copy to 1.5 times its height, and narrowing it slightly, makes it
        // read as a note in motion.
        blur.Transform.LocalScale = new Vector3(0.96f, 1.5f, 1);
        // Only the hit look loops and rises to the winning order; held and released play once at
        // the usual order, one swelling to 1.06 and the other shrinking to 0.9.
        symbol.Look(SymbolVisualType.Idle, rest).Look(SymbolVisualType.Stop, rest).Look(SymbolVisualType.Spin, blur)
            .Look(SymbolVisualType.Disable, Masked("dim").Tinted(Color.Hex("606070")))
            .Look(SymbolVisualType.Hit, Flashing("hit", SortingOrders.WinningSymbol, 1.1f, true))
            .Look(SymbolVisualType.Etc1, Flashing("held", SortingOrders.Symbol, 1.06f, false))
            .Look(SymbolVisualType.Etc2, Flashing("released", SortingOrders.Symbol, 0.9f, false));

        // Masking keeps a note inside the reel window while it moves past the edge.
        SpriteRenderer Masked(string name, int order = SortingOrders.Symbol) => symbol.Sprite(note, order, name).With(sprite => sprite.MaskInteraction = MaskInteraction.VisibleInside);

        // Lays a shining copy of the note one order above it and fades that from 0.8 to nothing
        // while the note pulses. The copy hangs on the note, so it swells along with it.
        SpriteRenderer Flashing(string name, int order, float swell, bool loops)
        {
            SpriteRenderer look = Masked(name, order), flash = look.Sprite(note, order + 1, "flash");
            flash.SharedMaterial = LightParts.Shining();
            flash.MaskInteraction = MaskInteraction.VisibleInside;
            Clip clip = new Clip(name, 0.6f).Pulse(look, swell).Fade(flash, 0.8f, 0);
            look.Animate(loops ? clip.Loops() : clip);
            return look;
        }
    }

    static void AddReels(Cabinet<SlotMachine1037> cabinet)
    {
        // Whichever reel is named as the first waits 1.1 seconds, the others 0.45, so the suspense
        // lies before the first stop.
        const float FirstStop = 1.1f, NextStop = 0.45f;
        SlotMachine1037 machine = cabinet.Machine;
        Vector2 cell = cabinet.Layout.Cell;
        machine.reelGroup.useIntervalForSpinningReelOnly = true;
        machine.reelGroup.Add<SlotGame.Machine.s1037.ReelStripShift1037>();
        // The digits that are there already are what the suspense is about, so nothing darkens them.
        cabinet.AddAnticipation(SymbolKinds.None, int.MaxValue).template.GetComponentsInChildren<SpriteRenderer>(true)
            .FindAll(part => part.Name.StartsWith("curtain", StringComparison.Ordinal)).ForEach(curtain => curtain.Hidden());
        cabinet.Item.GetComponentInChildren<ReelEffect>(true)!.WithoutSound();
        foreach ((int i, ReelGroup.ReelInfo info) in machine.reelGroup.reelInfoList.Index())
        {
            // The cast holds because the bundle's layout asks for reels of this very type.
            VerticalReel1037 reel = (VerticalReel1037)info.reel;
            reel.symbolsShiftingOffset = 0.16f;
            // Adds a faster spin at 1.45 times the reel's own speed, taken from that speed as it
            // is now; a later change to it wouldn't carry over.
            reel.Add<VerticalReelSpinTranstion>().settings = [new(reel, true) { spinSpeed = reel.spinSpeed * 1.45f }];
            // Red respins go by their first held reel, zero respins by their first turning one, from the right.
            info.stopIntervalExtra1 = i == 1 ? FirstStop : NextStop;
            // In these three intervals the left reel waits longest: 1.1, 0.45, 0.45 from left to
            // right.
            info.stopIntervalExtra2 = info.stopIntervalExtra3 = info.stopIntervalExtra4 = i == 0 ? FirstStop : NextStop;
            // The middle reel leads here, as in the first interval: 0.45, 1.1, 0.45. The sixth
            // below gives the long wait to the right reel.
            info.stopIntervalExtra5 = i == 1 ? FirstStop : NextStop;
            info.stopIntervalExtra6 = i == 2 ? FirstStop : NextStop;

            // Counts from the middle reel: with cells 196 wide, the three lights stand at -196, 0
            // and 196.
            Transform light = cabinet.Item.Child<Transform>($"light {i}").At((i - 1) * cell.X, 0);
            SpriteRenderer wash = light.Sprite(Art.White(), SortingOrders.ReelGround + 4).Sized(cell.X, cell.Y).Tinted(Color.Hex("fff0a0").WithAlpha(0));
            SpriteRenderer halo = light.Halo(SortingOrders.Frame + 2).Sized(cell.X + 52, cell.Y + 56).Tinted(gold.WithAlpha(0));
            // Lights are added in the order of the reels, so an animator's index is its reel's
            // index. Wash and halo start fully clear, and the empty "idle" state keeps them so
            // until "on" is played.
            machine.reelAnimators.Add(light.AnimateFromRest(new Clip("idle"), new Clip("on").Fade(wash, 1, 0.7f).Fade(halo, 1, 1).Scale(halo, 1.25f, 1, Ease.OutBack)));
        }
        // A faint gold band, three cells wide and one high, marks the row on which the digits are
        // read.
        cabinet.Item.Sprite(Art.White(), SortingOrders.ReelGround + 3, "middle row").Sized(3 * cell.X, cell.Y).Tinted(gold.WithAlpha(0.3f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            cabinet.Item.Sprite(Art.RoundButton(Tone.Gold, side < 0 ? "next" : "back", 44), SortingOrders.Frame + 4).At(side * (1.5f * cell.X + 18), 0);
    }

    /// <summary>
    /// Gives each sound field of the machine its player; the two spinning sounds loop, so the
    /// machine has to stop them itself.
    /// </summary>
    static void AddSounds(SlotMachine1037 machine, Theme theme)
    {
        machine.sfxReelSpin = Running(1);
        // The same running sound at a higher pitch sets this respin apart from an ordinary spin.
        machine.sfxRespin2Spin = Running(1.25f);
        machine.sfxGreenLight = machine.Sound(Sounds.Land(theme));
        machine.sfxBonus = machine.Sound(Sounds.ScatterLand(3));
        machine.sfxZeros = [machine.Sound(Sounds.Pop), machine.Sound(Sounds.Bubbles)];
        machine.sfxRespin1Zero = machine.Sound(Sounds.Magic);
        machine.sfxRespin1Red1 = machine.Sound(Sounds.Alarm);
        machine.sfxRespin1Red2 = machine.Sound(Sounds.Slam);
        machine.sfxRespin3 = machine.Sound(Sounds.Whoosh);
        machine.sfxBonus3SpinCount = machine.Sound(Sounds.LevelUp);
        machine.sfxBonus4Close = machine.Sound(Sounds.Transition);
        machine.sfxBonusPopup = machine.Sound(Sounds.PopupOpen);
        machine.AddFreeJingles();

        // Every call makes a player of its own, so setting the pitch of one leaves the other as it
        // is.
        SoundPlayer Running(float pitch) => machine.Sound(Sounds.ReelRun(theme)).With(run =>
        {
            run.playType = SoundPlayType.Loop;
            run.volume = 0.4f;
            run.pitch = pitch;
        });
    }
}

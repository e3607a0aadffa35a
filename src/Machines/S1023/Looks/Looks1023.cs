/*
 * Dresses the cabinet for this machine. The bundle joins the sheet and the theme with a callback
 * that adds the big reel, the claw marks, the jackpot frames, the link and the mascot to the built
 * cabinet. The methods hand their objects over through the machine's public fields. AddBigReel
 * also extends the symbol pool that the cabinet's reels share.
 */
namespace Pelmora.Content.S1023;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1023;
using SlotGame.UI;

/// <summary>Gorilla Grande: a jungle ruin, in whose free spins everything grows to three times its size.</summary>
public static class Looks1023
{
    /// <summary>Big symbols are drawn at twice the size of a cell, and shown at three times.</summary>
    public const float BigDrawing = 2;

    /// <summary>
    /// One drawing serves as the theme's hero, the Gorilla symbol's icon and the mascot, so a
    /// change here shows in all three.
    /// </summary>
    const string Gorilla = "gorilla:bust + crown@40,4,50,-8";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1023>(Sheet1023.Sheet, new Theme("Gorilla Grande")
    {
        Scenery = Scenery.Jungle,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Boulders,
        Frame = FrameStyle.Jade,
        Ground = ReelGround.Planks,
        Letters = LetterSet.Jewels,
        Mood = Mood.Heroic,
        Main = Color.Hex("1f7a2c"),
        Accent = Color.Hex("ffd23a"),
        Light = Color.Hex("58a018"),
        Hero = Gorilla,
        Icons = new() { ["Gorilla"] = Gorilla, ["Tiger"] = "tiger-face", ["Jungle Coin"] = "coin", ["Idol"] = "moai:gold" },
    }, cabinet =>
    {
        SlotMachine1023 machine = cabinet.Machine;
        machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        machine.scatter_scratch_sound = machine.Sound(Sounds.Whoosh);
        cabinet.Symbol(Sheet1023.Coin).AddCoinLabels<CoinVisual>();
        AddBigReel(cabinet);
        AddClaws(cabinet);
        AddFrames(cabinet);
        Link1023.Add(cabinet);
        cabinet.AddMascot(Gorilla, isRight: true, 200, pedestal: 140);
    });

    static void AddBigReel(Cabinet<SlotMachine1023> cabinet)
    {
        SlotMachine1023 machine = cabinet.Machine;
        Vector2 cell = cabinet.Layout.Cell * BigDrawing;
        // A copy of the sheet with just the symbols that have a big form, so that no others are
        // drawn at double size.
        MachineSheet bigOnes = cabinet.Sheet with { Symbols = [.. Sheet1023.BigSymbols.Select(big => cabinet.Sheet.FindSymbol(big.Id)!)] };
        SymbolPool drawn = cabinet.Symbols.MakeSymbols(bigOnes, cabinet.Theme, cell).Hidden();
        foreach (SymbolPoolInfo big in drawn.symbolPoolInfoList)
        {
            // Assigns from right to left: the pool entry's id gets the ending first, and the
            // reference object then takes the same id. The coin has to end up as
            // CoinManager1023.bigCoinSymbolID, or its texts won't be written.
            big.referenceObject.id = big.id += SlotMachine1023.BigEnding;
            if (big.referenceObject.isLink)
                big.referenceObject.AddCoinLabels<CoinVisual>(BigDrawing);
        }
        // The big symbols join the shared pool before the reel is made from it below.
        cabinet.Symbols.symbolPoolInfoList = [.. cabinet.Symbols.symbolPoolInfoList, .. drawn.symbolPoolInfoList];

        // Only the reel of this group is used: it is started and stopped by the main reels.
        machine.bigReelStripDefalut = string.Join(',', Sheet1023.BigSymbols.Select(big => big.Id));
        // Three rows divided by a drawing size of 2 give a scale of 1.5, so a symbol drawn two
        // cells high is shown three cells high.
        Transform holder = machine.reelGroup.Child<Transform>("big").Scaled(cabinet.Sheet.MainSet.Rows / BigDrawing);
        ReelSetSheet single = new() { Name = "big", Columns = 1, Rows = 1, SingleCells = true, Strips = [machine.bigReelStripDefalut] };
        ReelGroup group = holder.MakeReels(single, cabinet.Symbols, cell);
        machine.bigReel = (VerticalReel)group.reelInfoList[0].reel.Hidden();
        machine.bigReel.autoInitialize = BaseReel.InitializeType.None;
        machine.bigReel.slowdownDuration = 0.7f;
        cabinet.Item.GetComponentInChildren<Paylines>(true)!.bigReel = machine.bigReel;
        machine.bigReelSpinData.spinSpeed = 17;
        // The regular data takes the speed that the reel was built with, while the big reel's own
        // data gets 17 above.
        machine.regularReelSpinData.spinSpeed = machine.bigReel.spinSpeed;
        // Can be emptied only now, because the reel was taken from this list above.
        group.reelInfoList = [];
    }

    static void AddClaws(Cabinet<SlotMachine1023> cabinet)
    {
        // Drawn once and shared by the claws of all reels.
        Sprite marks = Art.Draw(new Picture("claw-marks", 150, 380, c =>
        {
            // Three marks, 38 apart. Each reaches from x - 40 to x + 14, so together they span 10
            // to 140 and keep a margin of 10 in the picture's width of 150.
            foreach (int x in (ReadOnlySpan<int>)[50, 88, 126])
            {
                using SKPath mark = Shapes.Traced($"M{x + 14} 14 Q{x - 2} 190 {x - 40} 366 Q{x - 28} 180 {x + 14} 14 Z");
                // The soft orange outline goes first, so that the pale fill lies on top of it.
                c.Draw(mark, Ink.Around(Ink.Rgb("ff8a1a"), 10).Soft(5));
                c.Draw(mark, Ink.Fill(Ink.Rgb("fff4c0")));
            }
        }));
        foreach (ReelGroup.ReelInfo info in cabinet.Machine.reelGroup.reelInfoList)
        {
            // A reel's own origin is its hidden lowest row.
            Transform claws = info.reel.Child<Transform>("claws").At(0, 2 * cabinet.Layout.Cell.Y);
            SpriteRenderer scratch = claws.Sprite(marks, SortingOrders.Frame - 2).Hidden();
            // The marks are hidden at rest. A win shows them, slides them into place within 0.15
            // seconds, fades them out and ends in Disappear, ready for the next win.
            claws.Animate(
                new Clip("Disappear").Hide(scratch),
                new Clip("Win", 0.7f).Show(scratch).Move(scratch, new(40, 200), default, Ease.OutCubic, 0, 0.15f).Fade(scratch, 1, 0, Ease.InQuad).Then("Disappear"));
        }
    }

    static void AddFrames(Cabinet<SlotMachine1023> cabinet)
    {
        SlotMachine1023 machine = cabinet.Machine;
        JackpotHUD jackpots = machine.GetComponentInChildren<JackpotHUD>(true)!;
        machine.bindLeftHUD = jackpots.Box("left");
        machine.bindRightHUD = jackpots.Box("right");
        // Plates left of the centre go into the left box; one at exactly 0 would go to the right.
        foreach (Image plate in cabinet.JackpotPlates)
            plate.Transform.SetParent(plate.RectTransform.AnchoredPosition.X < 0 ? machine.bindLeftHUD : machine.bindRightHUD, false);
    }
}

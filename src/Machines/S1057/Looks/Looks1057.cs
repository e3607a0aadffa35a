/*
 * Builds the machine's cabinet from a theme and a callback that adds the clouds, the orb, the link
 * feature, the panels, the popups and the weather, then sets timings of the machine. It wires by
 * assignment: objects are created here and stored in the public fields of the machine, the link
 * feature, the panels and the popups, which work with them at play time. Names of clips, triggers
 * and parameters are the contract with those classes, so a rename has to be made on both sides.
 */
namespace Pelmora.Content.S1057;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1057;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Thunder Ram: a storm over the mountain of the gods, with orbs full of lightning.</summary>
public static class Looks1057
{
    const string Ram = "thunder-ram";

    /// <summary>
    /// Seconds by jackpot grade, from grand at index 0 to mini at 3. Machine and popup share this
    /// array.
    /// </summary>
    static readonly float[] countingTimes = [5, 4, 3, 2];

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1057>(Sheet1057.Sheet, new Theme("Thunder Ram")
    {
        Scenery = Scenery.Olympus,
        Time = TimeOfDay.Night,
        OwnScenery = Art1057.StormSky,
        Shape = CabinetShape.Plain,
        Frame = FrameStyle.Gold,
        Mood = Mood.Heroic,
        Main = Color.Hex("0c7ca4"),
        Accent = Color.Hex("7de8ff"),
        Hero = Ram,
        Ground = ReelGround.Velvet,
        Wipe = WipeStyle.Iris,
        Without = Unasked.Signal | Unasked.SecondLook | Unasked.FreeSpinSign,
        Icons = new() { ["Ram"] = Ram, ["Trident"] = "trident-emblem", ["Temple"] = "classical-building:gold" },
    }, cabinet =>
    {
        SlotMachine1057 machine = cabinet.Machine;
        AddCloud(cabinet);
        AddSymbols(cabinet);
        AddLink(cabinet);
        AddDisplay(cabinet);
        AddPopups(cabinet);
        Storm1057.Add(cabinet);
        // Looks among inactive children too, and relies on the cabinet having a reel effect by
        // now; the next line uses it at once.
        machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        machine.reelEffect.Add<ReelEffectSymbolTrigger>().onSymbolAppeared.BindValue(machine, nameof(machine.OnReelEffectSymbolTriggerAppeared));
        machine.reelGroup.reelInfoList[0].stopIntervalExtra1 = 1.4f;
        machine.wildSymbolID = $"{Sheet1057.Wild}";
        machine.waitAnimationTime = 0.6f;
        machine.jackpotCoinDurations = countingTimes;
        machine.AddFreeJingles(4 / 3f);
    });

    /// <summary>The reels ride on a thundercloud, between the horns of the ram.</summary>
    static void AddCloud(Cabinet<SlotMachine1057> cabinet)
    {
        const float CrestHeight = 108, FrameTop = 24;
        Vector2 half = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet) / 2;
        // y points up here, and half a height turns a centre into an edge: the crest's lower edge
        // lies 24 above the window, the bank's upper edge 6 above the window's foot.
        cabinet.Body.Sprite(Art1057.Crest(half.X * 2 + 176, CrestHeight), SortingOrders.Frame - 1).At(0, half.Y + FrameTop + CrestHeight / 2);
        cabinet.Body.Sprite(Art1057.Bank(half.X * 2 + 200), SortingOrders.Frame - 1).At(0, 6 - half.Y - Art1057.BankHeight / 2);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Only the right horn is drawn; its mirror image serves on the left.
            cabinet.Body.Sprite(Art1057.Horn(), SortingOrders.Frame + 1).At(side * (half.X + 56), half.Y - 64).FlipX = side < 0;
            // The upper edge is 63 above the window's foot. The left heap stands 54 further out
            // than the right one, on the side where the mascot goes.
            cabinet.Body.Sprite(Art1057.Foot(), SortingOrders.Frame + 1).At(side < 0 ? -half.X - 154 : half.X + 100, 63 - half.Y - Art1057.FootHeight / 2)
                .With(foot => foot.Add<BottomAnchor>()).FlipX = side < 0;
        }
        cabinet.AddMascot(Ram, isRight: false, 176);
    }

    static void AddSymbols(Cabinet<SlotMachine1057> cabinet)
    {
        const int Id = Sheet1057.Coin;
        Symbol orb = cabinet.Symbol(Id);
        CoinVisual1057 labels = orb.AddCoinLabels<CoinVisual1057>();
        labels.coinTextHigh = orb.AddCoinAmount(Fonts.Gold, 1.04f);
        orb.Add<LosingCoin>();
        CoinSymbol1057 coin = orb.Add<CoinSymbol1057>();
        // The symbol gets the very objects that the labels show, so what it does to them appears
        // on the orb's own amount and grade.
        coin.dpTextLow = labels.coinText!;
        coin.dpTextHigh = labels.coinTextHigh;
        coin.major = labels.major!.GetComponent<SpriteRenderer>()!;
        coin.minor = labels.minor!.GetComponent<SpriteRenderer>()!;
        coin.mini = labels.mini!.GetComponent<SpriteRenderer>()!;
        coin.collectValueColor = cabinet.Theme.Accent;
        coin.collectEndColor = Color.Hex("8a90b8");

        // Both appear animations belong to Etc1, under the names that SpinEnd of the link feature
        // asks for.
        cabinet.AddLook(Id, SymbolVisualType.Etc1, Pose.Appear, SlotMachine1057.ANIMATION_APPEAR, 0.5f);
        cabinet.AddLook(Id, SymbolVisualType.Etc1, Pose.Shake, SlotMachine1057.ANIMATION_APPEAR_JACKPOT);
        SpriteRenderer charge = orb.Sprite(Art.Rays(), SortingOrders.WinningSymbol - 1, "charge").Tinted(cabinet.Theme.Accent).Scaled(0.42f).Turning(5);
        charge.SharedMaterial = LightParts.Shining();
        orb.Look(SymbolVisualType.Etc2, charge, charge);
        cabinet.AddLook(Id, SymbolVisualType.Etc2, Pose.Appear, SlotMachine1057.ANIMATION_APPEAR, 0.5f);
        orb.Look(SymbolVisualType.Etc2, orb.Sprite(Art.Symbol(cabinet.Theme, cabinet.Sheet.FindSymbol(Id)!, cabinet.Layout.Cell).Dim, SortingOrders.WinningSymbol + 5, "spent"));
        cabinet.AddLook(Id, SymbolVisualType.Etc4, Pose.Win);
        cabinet.AddLook(Id, SymbolVisualType.Etc4, Pose.Win, "jackpot", 0.35f);
        // Has to follow the looks above, as it goes through the groups that exist by now. Etc2 and
        // Etc4 are set to overlap and the others are set not to.
        foreach (SymbolVisualGroup group in orb.visualGroups)
            group.overlap = group.visualType is SymbolVisualType.Etc2 or SymbolVisualType.Etc4;

        cabinet.AddLooks(Sheet1057.Scatter, SymbolVisualType.Etc1, Pose.Glow);
        cabinet.AddLooks(Sheet1057.Scatter, SymbolVisualType.Etc2, Pose.Shake);
    }

    static void AddLink(Cabinet<SlotMachine1057> cabinet)
    {
        SlotMachine1057 machine = cabinet.Machine;
        LinkFeature1057 link = machine.linkFeature = cabinet.Item.Child<LinkFeature1057>("link").Hidden();
        link.mainReelGroup = machine.reelGroup;
        link.linkReelGroup = cabinet.AddReplayCells(link, cabinet.Sheet.Sets[1]);
        // One holder for each row, because the link feature picks it by cell number divided by
        // columns.
        link.stickyContainers = [.. Enumerable.Range(0, machine.reelGroup.Row).Select(_ => link.Child<Transform>("row"))];
        link.stopInterval = 0.2f;
        link.resultIntervalNormal = 0.65f;
        link.resultDelay = link.resultHitAllLinkDuration = 0.6f;
        link.resultJacpotHitDelay = 0.8f;
        machine.linkFeatureEndDelay = 0.5f;
        link.forceStopReelTimeRate = 1.5f;
        link.coinResultSFX = link.jackpotCoinResultSFX = link.Sound(Sounds.Lightning);
        link.coinAppearSFX2 = link.Sound(Sounds.LevelUp);
        link.preResultSFX = link.Sound(Sounds.Alarm);
        machine.thunderEffectRoot = machine.Child<Transform>("bolts").SceneObject;
        // Reads the interval set above, so the bolt is given the same 0.65 seconds that the
        // collection waits for it; setting the interval later would part the two.
        machine.thunderEffectObject = machine.Lightning<ThunderEffect1057>(Color.Hex("3aa8ff"), link.resultIntervalNormal);

        // One length for both ways to the grand jackpot, as the sign is built with a single
        // duration.
        machine.grandEffectBaseDuration = machine.grandEffectLinkDuration = 2.4f;
        RectTransform grand = cabinet.AddGrandSign("15 ORBS", machine.grandEffectLinkDuration);
        machine.grandEffectAnim = grand.Animate(new Clip("Reels", 0.6f).Pulse(grand, 1.2f), new Clip("Link", 0.6f).Pulse(grand, 1.06f).Loops().While("IsLink"));
    }

    static void AddDisplay(Cabinet<SlotMachine1057> cabinet)
    {
        SlotUI1057 ui = cabinet.Machine.ui = cabinet.Canvas.Box("panels").Add<SlotUI1057>();
        ui.jackpotHUD = cabinet.Machine.GetComponentInChildren<JackpotHUD>(true)!;
        // Scales the plates back to 1, so a pulse cut off halfway leaves none enlarged.
        Clip calm = cabinet.JackpotPlates.Aggregate(new Clip("None").When("Grade", -1), (clip, plate) => clip.Scale(plate, 1, 1));
        // The plate's place in the list serves as its grade.
        ui.jackpotAnim = ui.jackpotHUD.Animate([calm, .. cabinet.JackpotPlates.Select((plate, grade) =>
            new Clip($"Won {grade}", 0.5f).Pulse(plate, 1.14f).Loops().When("Grade", grade))]);
        // 0 is the grade of the first plate, which would pulse from the start; -1 selects the calm
        // clip.
        ui.jackpotAnim.Controller!.parameters.Find(parameter => parameter.name == "Grade")!.initial = -1;

        RectTransform sign = ui.Box("free spins").At(0, cabinet.Layout.Center.Y - cabinet.Layout.SizeOf(cabinet.Sheet.MainSet).Y / 2 - 16);
        Image plate = sign.Picture(Art.Plate(Tone.Gold), 300, 44).Hidden();
        plate.Label($"LINE WINS X{cabinet.Sheet.FreeSpins!.Multiplier}", 27).At(0, 1, 260, 36);
        ui.baseUI = sign.Animate(new Clip("Off").Hide(plate), new Clip("On", 1.4f).Show(plate).Pulse(plate, 1.05f).Loops().While("In"));

        NumberBoard counter = cabinet.AddRespinCounter(ui), sum = cabinet.AddSumPanel(ui, "LINK WIN").Hinting("high-voltage");
        // Counter and sum panel are put in the same place, so both begin hidden.
        counter.Root.At(0, cabinet.Top - 16).Hidden();
        ui.linkUI = counter.CountingDown(LinkFeature1057.DEFAULT_SPIN_COUNT, "Down", "Recovery", new Clip("End").Fade(counter.Flare, 1, 0));
        sum.Root.At(0, cabinet.Top - 16).Hidden();
        ui.bottomUI = sum.Root.Animate(sum.Flashing(new Clip("Hit", 0.4f)), new Clip("End", 0.8f).Pulse(sum.Root, 1.25f));
        ui.bottomUIText = sum.Number;
        ui.coinEndTarget = sum.Root.Box("target").At(0, -44);
    }

    static void AddPopups(Cabinet<SlotMachine1057> cabinet)
    {
        cabinet.AddStartPopup<FreeSpinPopup>(SlotMachine1057.CUSTOM_POPUP_FREESPIN, "FREE SPINS", card =>
        {
            card.IsBeforeWipe = true;
            card.Caption.Content = $"LINE WINS X{cabinet.Sheet.FreeSpins!.Multiplier}";
        });
        cabinet.AddStartPopup<LinkStartPopup1057>(SlotMachine1057.CUSTOM_POPUP_LINK, "THUNDER RESPINS", card =>
        {
            card.IsBeforeWipe = true;
            card.Caption.Content = "EVERY NEW ORB BRINGS THEM BACK";
            card.Front.FindChild("left")!.Picture(Art.Icon("high-voltage", 96)).Breathing(0.12f, 0.7f);
        }, Sheet1057.Coin);
        // A full grid has shown its jackpots one by one, and ends with all that it has won.
        cabinet.AddResultPopup<JackpotPopup>(SlotMachine.GetPopupNameForGrade(SlotMachine.POPUP_NAME_JACKPOT, CoinRecord.Grand), "TOTAL WIN", card => card.Popup.partsText = card.Caption);
        cabinet.AddJackpotPopup<JackpotPopup1057>(SlotMachine1057.CUSTOM_POPUP_JACKPOT, card =>
        {
            JackpotPopup1057 popup = card.Popup;
            // The popup fires MIni while the state is called Mini, so this trigger needs a
            // transition of its own.
            popup.anim = card.Grades.Switching().OnTrigger("MIni", "", "Mini");
            popup.jackpotCoinText = card.Number;
            popup.jackpotCoinDurations = countingTimes;
            popup.grandSFX = card.Fanfare;
            popup.majorSFX = popup.Sound(Sounds.Win(Content.WinGrade.Huge));
            popup.minorSFX = popup.Sound(Sounds.Win(Content.WinGrade.Big));
            popup.miniSFX = popup.Sound(Sounds.LevelUp);
            card.Button.Click(popup.Close);
            // The longest count is 5 seconds, so the popup stays for 6.5 and no grade's count is
            // cut off.
            card.AutoCloser.duration = countingTimes.Max() + 1.5f;
        });
    }
}

/*
 * Describes Scarab Gate as a theme and a function that builds the machine's own parts onto the
 * cabinet. The function makes the root and moves the cabinet under it, places the jackpots, and
 * then adds the coins, the link with its panel, the gate, the scarabs and the card of the free
 * spins. The root has to come first, because the scarabs are hung under it. The steps hand their
 * parts over by filling public fields of SlotMachine1020 and LinkFeature.
 */
namespace Pelmora.Content.S1020;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1020;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Scarab Gate: a tomb whose stone gate closes on six sun coins.</summary>
public static class Looks1020
{
    /// <summary>
    /// One recipe for the hero, the symbol's icon, the gate's seal and the link's panel, so a
    /// change here shows in all of them.
    /// </summary>
    public const string Scarab = "beetle:gold + wing:sapphire@wings";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1020>(Sheet1020.Sheet, new Theme("Scarab Gate")
    {
        Scenery = Scenery.Tomb,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Wings,
        Frame = FrameStyle.Gold,
        Ground = ReelGround.Dark,
        Letters = LetterSet.Gilded,
        Mood = Mood.Desert,
        Main = Color.Hex("1848a8"),
        Accent = Color.Hex("ffd04a"),
        OwnScenery = Tomb1020.Paint,
        FeatureTint = Color.Hex("6a14b8a0"),
        Hero = Scarab,
        Icons = new() { ["Cat"] = "black-cat:gold", ["Cobra"] = "snake:jade", ["Scarab"] = Scarab, ["Sun Coin"] = "sun", ["Eye"] = "nazar-amulet" },
    }, cabinet =>
    {
        SlotMachine1020 machine = cabinet.Machine;
        AddRoot(cabinet);
        StackJackpots(cabinet);
        AddCoins(cabinet);
        AddLink(cabinet);
        Gate1020.Add(cabinet);
        Beetles1020.Add(cabinet);
        // The number follows the sheet, but the caption has the 3 and 5 of FewestForBeetles and
        // MostForBeetles as plain text, which has to be changed along with them.
        cabinet.AddStartPopup<FeaturePopup>(SlotMachine1020.FreeSpinPopupName, "FREE SPINS", card =>
        {
            card.Number.Content = $"{Sheet1020.FreeSpinCount}";
            card.Caption.Content = "3 TO 5 COINS CALL THE SCARABS";
            card.Button.Click(card.Popup.Close);
        });
        machine.freeSpinSfx = machine.Sound(Sounds.Whoosh);
    });

    static void AddRoot(Cabinet<SlotMachine1020> cabinet)
    {
        SlotMachine1020 machine = cabinet.Machine;
        machine.root = machine.Child<Transform>("root");
        // With false, the parts keep their local place and size under the new parent. Item and
        // canvas share one root so that they shrink and move together.
        cabinet.Item.Transform.SetParent(machine.root, false);
        cabinet.Canvas.Transform.SetParent(machine.root, false);
        machine.rootMainScale = 1;
        machine.rootMainY = 0;
        machine.rootFeatureScale = 0.85f;
        machine.rootFeatureY = 0.36f;

        // As long as the gate takes to open.
        machine.rootFeatureMoveDuration = 1.2f;
        machine.rootMainMoveDuration = 1.4f;
    }

    /// <summary>Two on each wing, which leaves room for large figures.</summary>
    static void StackJackpots(Cabinet<SlotMachine1020> cabinet)
    {
        foreach ((int grade, Image plate) in cabinet.JackpotPlates.Index())
        {
            // Grades 0 and 1 go to the left and 2 and 3 to the right, the even one above: grade 3
            // gives 286 and -18.
            plate.At(grade < 2 ? -286 : 286, grade % 2 == 0 ? 33 : -18, 316, 58);
            List<Text> words = plate.GetComponentsInChildren<Text>(true);
            // Relies on at least two texts in each plate, and on their order.
            words[0].At(-104, 3, 76, 26).FontSize = 21;
            words[1].At(34, 3, 190, 42).FontSize = 36;
        }
    }

    static void AddCoins(Cabinet<SlotMachine1020> cabinet)
    {
        cabinet.Symbol(Sheet1020.Coin).AddCoinLabels<CoinVisual>().Add<LosingCoin>();
        // The order of the poses counts: LinkFeature uses look 0 for a coin that stops and look 1
        // for the coins that are held.
        cabinet.AddLooks(Sheet1020.Coin, SymbolVisualType.Etc1, Pose.Appear, Pose.Glow);
        LinkSheet link = cabinet.Sheet.Link!;
        // The sheet gives five worths and three jackpots, whose weights come to 955 + 42 = 997. A
        // coin of 1 has 520 of these, about 52 percent.
        cabinet.Machine.coinWeightInfoList =
        [
            .. link.Values.Select(coin => new SlotMachine1020.CoinWeightInfo { value = $"{coin.Worth}", weight = coin.Weight }),
            .. link.Jackpots.Select(coin => new SlotMachine1020.CoinWeightInfo { value = CoinTexts.Jackpot(coin.Grade), weight = coin.Weight }),
        ];
    }

    static void AddLink(Cabinet<SlotMachine1020> cabinet)
    {
        SlotMachine1020 machine = cabinet.Machine;
        LinkFeature link = machine.linkFeature = cabinet.Item.Child<LinkFeature>("link").Hidden();
        // Sets[1] is the sheet's "link" set with its single cells, so the order of the sets in
        // Sheet1020 matters.
        link.reelGroup = cabinet.AddReplayCells(link, cabinet.Sheet.Sets[1]);
        // The roots are numbered from the bottom up, while LinkFeature counts its cells from the
        // top down.
        link.sitcySymbolsRoot2 = link.Child<Transform>("top row");
        link.sitcySymbolsRoot1 = link.Child<Transform>("middle row");
        link.sitcySymbolsRoot0 = link.Child<Transform>("bottom row");
        link.grandJackpotObject = cabinet.AddGrandSign("ALL 15 COINS", LinkFeature.GrandShowTime + LinkFeature.GrandCountTime).SceneObject;
        link.jackpotHUD = machine.GetComponentInChildren<JackpotHUD>(true)!;
        // Machine and link get the same panel, and below it the same music, so that a call from
        // either acts on the one object.
        link.linkFeatureHUD = machine.linkFeatureHUD = AddPanel(cabinet);
        link.bonusBgm = machine.bonusBgm = machine.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Bonus));
        link.thunderEffectManager = machine.Child<ThunderEffectManager>("thunder");
        link.thunderEffectManager.thunderEffectObject = link.thunderEffectManager.Lightning<ThunderEffect>(Color.Hex("ffc83a"));
        link.thunderEffectManager.sfxList = Sounds.Sparks;
    }

    /// <summary>Lies where the reels were before the cabinet stepped back.</summary>
    static LinkFeatureHUD AddPanel(Cabinet<SlotMachine1020> cabinet)
    {
        LinkFeatureHUD hud = cabinet.Canvas.Box("link panel").At(0, -288).Add<LinkFeatureHUD>();
        RectTransform body = hud.Box("body").Hidden();
        NumberBoard counter = cabinet.AddRespinCounter(body, 300), sum = cabinet.AddSumPanel(body, "LINK WIN", 480);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            body.Picture(Art.Icon(Scarab, 130)).At(side * 300, 0).Swaying(5 * side);
        hud.countText = counter.Number;
        hud.winCoinText = sum.Number;
        // "On" falls back to "Rest" by itself, so the next trigger can flash the counter again.
        hud.countEffectAnimator = counter.Root.Animate(new Clip("Rest"), counter.Flashing(new Clip("On", 0.5f)).Then("Rest"));
        // "Show" and "ChangeWin" each set both the counter and the sum, so nothing of the last
        // link's win stays in view when the panel comes back. The names have to match the triggers
        // in LinkFeatureHUD.
        hud.hudAnimator = hud.Animate(
            new Clip("Hide").Hide(body),
            new Clip("Show", 0.9f).Show(body).Show(counter.Root).Hide(sum.Root).Scale(body, 0, 1, Ease.OutBack, 0.3f),
            sum.Flashing(new Clip("ChangeWin", 0.5f)).Show(body).Show(sum.Root).Hide(counter.Root));

        // A figure's parts are measured as in the world, or this would light up the whole screen.
        RectTransform parts = Template.Ui<CanvasGroup>(0, 0, "panel light").RectTransform;
        Image gleam = parts.Box("light").Scaled(Placing.Unit).Glow(Color.Hex("fff0b0").WithAlpha(0), 170);
        // Alpha is 0 at both ends, which hides the gleam between sweeps. At 0.9 seconds a sweep is
        // over long before the panel's default delay of 4.6 brings the next.
        Clip sweep = new Clip("idle", 0.9f).Move(gleam, new(-140, 0), new(140, 0), Ease.InOutSine).Along(gleam, AnimatedProperty.Alpha, (0, 0), (0.45f, 0.7f), (0.9f, 0));
        hud.lightSkeleton = new Figure("panel light", parts).Moves(sweep).PutInto(body);
        hud.lightSkeleton.initialLoop = false;
        return hud;
    }
}

/*
 * Dresses the machine as a savanna at dusk. The bundle joins the sheet with a theme, and its build
 * step fills in the fields that SlotMachine1070 plays with: its display, sounds, preset symbols
 * and mascot. MultiplierStage adds the pot, the lights and the free spins, while the methods below
 * place the basket, its lock, the torches and the elephant. The display has to exist before the
 * lock and the free spins are added, as both use it.
 */
namespace Pelmora.Content.S1070;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1070;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Safari Stacks: evening on the savanna, between torches, with a basket of gold on one side and an elephant on the other.</summary>
public static class Looks1070
{
    /// <summary>
    /// Middle is the axis of the logo, the jackpot and the torches, set off to the right. BasketX
    /// is shared by the basket, its sign and its pedestal, so that they move together.
    /// </summary>
    const float Middle = 50, BasketX = -436;

    /// <summary>
    /// The lengths are the same constants from which Outcomes1070 draws its awards, so a length
    /// added there needs a title here.
    /// </summary>
    static readonly FreeTitle[] titles =
    [
        new("SAFARI SPINS", Sheet1070.PlainSpins, Color.Hex("3c9a2c"), "EVERY WIN IS MULTIPLIED"),
        new("HERD SPINS", MultiplierReel.MegaSpins, Color.Hex("e07a14"), "X2 LEAVES THE REEL"),
        new("STAMPEDE SPINS", MultiplierReel.EpicSpins, Color.Hex("d8281c"), "X2 AND X3 LEAVE THE REEL"),
    ];

    /// <summary>
    /// The icons start with gold bars for every multiplier symbol of the sheet, and the named ones
    /// are added to them. A multiplier added to the sheet thus gets its icon without a change here.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1070>(Sheet1070.Sheet, new Theme("Safari Stacks")
    {
        Scenery = Scenery.Savanna,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Drums,
        Frame = FrameStyle.Wood,
        Ground = ReelGround.Paper,
        HasLargeSymbols = true,
        Wild = Badge.Medallion,
        Mood = Mood.Desert,
        Main = Color.Hex("b85a14"),
        Accent = Color.Hex("ffe07a"),
        Hero = "elephant:bust + gold-bars@right",
        Without = Unasked.Anticipation,
        Stones = new() { ["Zebra"] = Tone.Green, ["Drum"] = Tone.Coral },
        Icons = new(Sheet1070.Sheet.Symbols.Where(symbol => symbol.Is(SymbolKinds.Multiplier)).ToDictionary(symbol => symbol.Name, _ => "gold-bars"))
        {
            ["Elephant"] = "elephant",
            ["Drum"] = "long-drum",
            ["Sun"] = "sun",
            ["Diamond"] = "gem-stone",
        },
    }, cabinet =>
    {
        SlotMachine1070 machine = cabinet.Machine;
        MultiplierStage<SlotMachine1070> stage = new(cabinet, SymbolKinds.Jackpot);
        machine.slotUI = machine.Child<SlotUI1070>("slot display");
        // One sound for each count from 1 to 3, as the machine picks by the number of diamonds so
        // far less one.
        machine.jackpotSFX = [.. Enumerable.Range(1, 3).Select(count => machine.Sound(Sounds.ScatterLand(count)))];
        // Five ids for a reel of three rows, so the outer two are hidden. The visible rows show
        // elephants on the outer reels, a diamond between suns in the middle, and 16 between
        // blanks on the extra reel. The hidden places are drawn from the random lists.
        machine.freeSymbolsPreset = new() { reel1 = "r,1,1,1,r", reel2 = "r,7,8,7,r", reel3 = "r,1,1,1,r", extraReel = "r,9,16,9,r", randomSymbols = "2,3,4", extraRandomSymbols = "12,13,14,15" };
        cabinet.AddLook(Sheet1070.Diamond, SymbolVisualType.Etc9, Pose.Appear);
        cabinet.AddResultPopup<ResultWinPopup>(SlotMachine1070.POPUP_RESULT_WIN_1070, "SAFARI WIN");
        cabinet.Logo.Hidden();
        machine.GetComponentInChildren<JackpotHUD>(true)!.At(Middle, 160).Scaled(1.2f);

        // Gathers what belongs to ordinary play, the logo and the lock, so that it can be handed
        // to the free spins as one.
        RectTransform top = cabinet.Canvas.Box("top");
        top.Picture(Art.Logo(cabinet.Theme, 480, 88)).At(Middle, 242).Floating(3);
        AddLock(cabinet, top);
        AddBasket(machine, stage);
        AddTorches(machine, stage);
        AddElephant(machine);
        cabinet.AddPedestal(BasketX, -194, 200);
        cabinet.AddPedestal(514, -160, 180);
        stage.AddFreeSpins(machine.slotUI, titles, [top], 240, new(BasketX + 50, 150), 0, "RAISE YOUR BET FOR UP TO 20 SPINS");
    }, layout => layout.WithReels<VerticalReel1070>(MultiplierReel.Set) with { Cell = new(132, 120), Center = new(Middle - 74, -62) });

    static void AddBasket(SlotMachine1070 machine, MultiplierStage<SlotMachine1070> stage)
    {
        Transform frame = machine.Child<Transform>("basket frame").At(BasketX, -96);
        // The pot is built on the frame, which is also given to the stage, so the place of the
        // basket is set once.
        PotLook basket = new(frame, PotArt.Basket(Color.Hex("b8281c"), "paw-prints:gold"), Color.Hex("ffb03a"), "gold-bars");
        basket.Root.Scaled(1.12f);
        stage.AddPot<PotAnimationCtrl1070>(frame, basket, Art.Icon("gold-bars", 60));
    }

    /// <summary>Below the basket: what it can bring, or the bet that this takes.</summary>
    static void AddLock(Cabinet<SlotMachine1070> cabinet, Component top)
    {
        Image sign = top.Board(cabinet.Theme, 300, 54).At(BasketX, -228);
        sign.Label("10, 12 OR 20 FREE SPINS", 24).At(0, 1, 260, 32);
        // The cover lies on the sign and is nearly as large, so the sign's own text is read only
        // when the cover is gone.
        GaugeLock cover = new(sign, 300, 50, "UP TO 20 SPINS AT");
        cover.Button.Click(cabinet.Machine.slotUI.OnUnlockButtonClicked);
        UnlockBetLabel label = cabinet.Machine.slotUI.Add<UnlockBetLabel>();
        label.extraIndex = MultiplierReel.UnlockIndex.Index;
        // The label writes the bet into the cover and drives the cover's animator, so the lock
        // follows the label alone.
        label.text = cover.Bet;
        label.animator = cover.Animate();

        // An animator that is hidden during free spins would forget the lock.
        label.animator.keepsState = true;
    }

    static void AddTorches(SlotMachine1070 machine, MultiplierStage<SlotMachine1070> stage)
    {
        Transform root = machine.Child<Transform>("torches");
        // One torch on either side of the middle, at -172 and 272. Only the flames are collected,
        // because the holders stay still.
        Transform[] flames = [.. new[] { -222, 222 }.Select(x =>
        {
            Transform torch = root.Child<Transform>("torch").At(Middle + x, 148), flame = torch.Child<Transform>("flame");
            // Sorted from back to front as glow, fire and holder, so that the flame seems to rise
            // out of the bowl.
            flame.Light(Art.Glow(), Color.Hex("ff8a1a"), 190, SortingOrders.Frame + 4).At(0, 24);
            flame.Sprite(Art.Icon("fire", 62), SortingOrders.Frame + 5).At(0, 24);
            torch.Sprite(PotArt.Basket(Color.Hex("1c6a5a"), "sun"), SortingOrders.Frame + 6).At(0, -12).Scaled(0.24f);
            return flame;
        })];
        // The torches flicker gently in a loop at rest, and the same movement is made larger for
        // the clips that the stage passes in.
        stage.AddMachineLights(root, Flicker(new Clip("rest", 1.2f), 0.9f, 1).Loops(), clip => Flicker(clip, 1.1f, 1.5f));

        // Adds both flames to one clip, with times taken from its length: in the 1.2 seconds of
        // rest, the scale peaks at 0.6 and the lean at 0.36. Scale and angle end where they began,
        // so a loop shows no jump.
        Clip Flicker(Clip clip, float low, float high) => flames.Aggregate(clip, (all, flame) => all
            .Along(flame, AnimatedProperty.Scale, (0, low), (clip.Seconds / 2, high), (clip.Seconds, low))
            .Along(flame, AnimatedProperty.RotationZ, (0, -4), (clip.Seconds * 0.3f, 5), (clip.Seconds, -4)));
    }

    static void AddElephant(SlotMachine1070 machine)
    {
        Transform place = machine.Child<Transform>("elephant").At(514, -96);
        SpriteRenderer body = place.Sprite(Art.Icon("elephant", 216), SortingOrders.Frame + 2, "body");
        // Hidden until the cheering clip shows it, and sorted between the frame and the body so
        // that the coins come from behind the elephant.
        Particles spray = place.CoinFountain(22, 620).At(10, 40).Hidden();
        spray.SortingOrder = SortingOrders.Frame + 1;
        // The name "Multiple" has to match TodTrigger in SlotMachine1070. The body rears twice, at
        // 0.25 and 0.75 seconds, and is back in place at 1.3, so the resting clip takes over
        // smoothly.
        machine.todAnimator = place.AnimateFromRest(
            new Clip("Multiple", 1.3f).Show(spray).Along(body, AnimatedProperty.RotationZ, (0, 0), (0.25f, -22), (0.5f, -14), (0.75f, -22), (1.3f, 0))
                .Along(body, AnimatedProperty.PositionY, (0, 0), (0.25f, 0.3f), (0.75f, 0.3f), (1.3f, 0)).Then("rest"),
            new Clip("rest", 3).Pulse(body, 1.03f).Loops());
    }
}

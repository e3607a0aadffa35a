/*
 * Builds the whole control bar of a machine in its constructor and leaves it in Bar, ready for
 * use. The constructor makes Bar and Root first, then the Add methods hang bet, wins, spin buttons
 * and auto-spin menu under Root and store each part in the field of Bar that works with it. All of
 * them read upright and tone, which are therefore set before anything else. Parts made later lie
 * over earlier ones, so the order of these calls decides what covers what. Presses go to Bar's own
 * handlers; this class only builds and keeps no state of the game.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The control bars under machines, for flat and upright screens. Kinds of machines differ in their colour.</summary>
/// <typeparam name="T">Machines may have a bar that does more.</typeparam>
sealed class MachineBar<T> where T : BottomUI, new()
{
    /// <summary>
    /// Shared by the buttons, the sprites that Look swaps in and the shade, which have to match in
    /// size.
    /// </summary>
    const float Spin = 138;

    /// <summary>What the win gives up for the buttons that mark and erase.</summary>
    const float KenoRoom = 130;

    /// <summary>Counts of the auto-spin menu; -1 goes on until it is stopped.</summary>
    static readonly int[] autoSpins = [10, 25, 50, 100, -1];

    readonly bool upright;
    readonly Tone tone;

    /// <param name="layout">One kind of machine can have several.</param>
    public MachineBar(MachineUiType kind, bool upright, Tone tone, int layout = 0)
    {
        (this.upright, this.tone) = (upright, tone);
        // The name carries screen, kind and layout, for example MachineUI_Portrait_Keno_0.
        Bar = Template.Ui<T>($"MachineUI_{(upright ? SlotOrientationType.Portrait : SlotOrientationType.Landscape)}_{kind}_{layout}");
        Bar.RectTransform.Pivot = new Vector2(0.5f, 0);
        // Root hangs at the lower middle, and the places below count from there. Its hiding place
        // lies further down than the ground is tall: 420 against 262 on upright screens, 250
        // against 122 on flat ones.
        Root = Bar.Box("root").Pinned(Side.Bottom);
        (Bar.root, Bar.hidePosY) = (Root, upright ? -420 : -250);
        Bar.autoSpinInterval = 0.7f;
        Image ground = Root.Picture(BarArt.Ground(tone), upright ? 900 : 2400, upright ? 262 : 122);
        ground.Pinned(Side.Bottom, 0, -8).HitTarget = true;
        AddBet(kind == MachineUiType.Keno ? "FREE GAMES" : "FREE SPINS");
        AddWins(kind == MachineUiType.Keno ? KenoRoom : 0);

        // The mission icon takes this button's place, and its balloon reaches over the wins.
        Bar.paytableButton.Transform.SetAsLastSibling();
        AddSpin();
        AddAutoSpinMenu();
    }

    public T Bar { get; }

    /// <summary>What slides; its lower middle is that of the screen.</summary>
    public RectTransform Root { get; }

    /// <param name="free">What the machine calls its free rounds.</param>
    void AddBet(string free)
    {
        // On flat screens the well shrinks from 296 to 200 during free spins. It then ends at -382
        // + 100 = -282, just short of the free-spins plate, which starts at -178 - 98 = -276; at
        // full width it would reach -234 and run into the plate. On upright screens the plate lies
        // below the well, so the width stays 224.
        Vector2 place = upright ? new(-232, 128) : new(-382, 44);
        Image well = Root.Picture(Art.Pill(tone), upright ? 224 : 296, 66).At(place.X, place.Y);
        Bar.betRoot = well.RectTransform;
        (Bar.betNormalWidth, Bar.betFeatureWidth) = upright ? (224, 224) : (296, 200);
        Bar.betNormalTextWidth = Bar.betFeatureTextWidth = 176;
        well.Label("TOTAL BET", 16).At(6, 18);
        Bar.totalBetText = well.Number("10,000,000", 29).At(0, -9, 176, 34);
        Bar.totalBetImage = well.Picture(Art.Coin(24)).At(-54, 19);
        // Lies over the bet, at 72 a little taller than the well's 66, and starts hidden.
        Image average = well.Picture(Art.Plate(Tone.Purple), upright ? 224 : 196, 72);
        average.Label("AVERAGE BET", 17).At(0, 18);
        Bar.averageBetText = average.Number("10,000,000", 29).At(0, -9, 166, 34);
        Bar.averageBetImage = average.Hidden();

        RectTransform buttons = Root.Box("bet buttons");
        Bar.betButtonsRoot = buttons;
        Bar.betDownButton = buttons.RoundButton("minus", Tone.Teal, 62).Click(Bar.OnBetDownButtonClick);
        Bar.betUpButton = buttons.RoundButton("plus", Tone.Teal, 62).Click(Bar.OnBetUpButtonClick);
        Bar.maxBetButton = buttons.Button("MAX BET", Tone.Coral, 128).Click(Bar.OnBetMaxButtonClick);
        // Hangs on Root and not on the bet buttons' box, so it doesn't vanish with them. The
        // constructor needs it to exist when it moves it to the front.
        Bar.paytableButton = Root.RoundButton("info", Tone.Blue, 62).Click(Bar.OnPaytableButtonClick);
        Put(Bar.betDownButton, new(-520, 46), new(-290, 56));
        Put(Bar.betUpButton, new(-244, 46), new(-174, 56));
        Put(Bar.maxBetButton, new(-146, 46), new(152, 90));
        Put(Bar.paytableButton, new(-594, 46), new(282, 88));

        // This takes the place of some bet buttons: of minus and plus on upright screens, of plus
        // and MAX BET on flat ones. The two groups have roots of their own so that Bar can show
        // one without the other.
        RectTransform freeSpins = Root.Box("free spins", 200, 70).At(upright ? -232 : -178, upright ? 54 : 45);
        Bar.freespinRoot = freeSpins.SceneObject;
        freeSpins.Picture(Art.Plate(Tone.Purple), 196, 72);
        freeSpins.Label(free, 17).At(0, 18);
        Bar.FreeSpinText = freeSpins.Number("100/100", 32).At(0, -9, 166, 38);
    }

    /// <summary>
    /// Flat screens use the first place, upright ones the second.
    /// </summary>
    void Put(Component part, Vector2 flat, Vector2 tall) => part.At(upright ? tall.X : flat.X, upright ? tall.Y : flat.Y);

    /// <param name="spared">Left free on its right.</param>
    void AddWins(float spared)
    {
        // The spared room comes off the right end, and the middle moves left by half of it. For
        // Keno the width is 456 - 130 = 326 around 156 - 65 = 91, so the left end stays at -72
        // while the right one goes from 384 to 254. Upright screens ignore it.
        float width = upright ? 660 : 456 - spared;
        RectTransform place = Root.Box("wins", width, 78).At(upright ? 0 : 156 - spared / 2, upright ? 212 : 47);
        Bar.winCoinShowerBgEffect = place.Glow(Color.Hex("ffb52a"), 300).Sized(width * 1.5f, 260).Twinkling(0.45f, 0.6f).Hidden().SceneObject;
        Bar.winCoinShowerEffect = place.CoinFountain(42, 960).Hidden().SceneObject;
        // The f matters: 62 / 78 in whole numbers would be 0.
        place.Picture(Art.JackpotPlate(new Theme("bar") { Frame = FrameStyle.Gold }, 2), width, 78).PixelsPerUnitMultiplier = 62 / 78f;

        // Total and summary share one spot. Each needs the CanvasGroup that its box brings along,
        // because Bar gets these groups as the handles to the two.
        RectTransform total = place.Box("total win", width - 70, 60), summary = place.Box("summary", width - 70, 60);
        Bar.winCoinsRoot = total.GetComponent<CanvasGroup>()!;
        Text win = total.Number("1,000,000,000", 44).At(0, -2, width - 80, 52);
        Bar.totalWinCoins = win;
        // In and the landing clip both lead back to Rest, which loops. The landing clip takes its
        // name from CountLanding's constant, so the name can't drift apart from the component
        // added below.
        win.Animate(
            new Clip("In", 0.4f).Along(win, AnimatedProperty.Scale, (0, 0.4f), (0.18f, 1.25f), (0.4f, 1)).Then("Rest"),
            new Clip("Rest", 0.7f).Along(win, AnimatedProperty.Scale, (0, 1), (0.35f, 1.06f), (0.7f, 1)).Loops(),
            new Clip(CountLanding.Landed, 0.35f).Along(win, AnimatedProperty.Scale, (0, 1), (0.1f, 1.3f), (0.35f, 1)).Then("Rest"));
        win.Add<CountLanding>();
        Bar.summaryRoot = summary.GetComponent<CanvasGroup>()!;
        Bar.summaryText = summary.Label("good luck", 31).At(0, 0, width - 80, 42);
        Bar.summaryAnimator = summary.Animate(
            new Clip("Default", 3).Along(summary, AnimatedProperty.Scale, (0, 1), (1.5f, 1.03f), (3, 1)).Loops(),
            new Clip("Blink", 0.9f).Along(summary, AnimatedProperty.Scale, (0, 1), (0.45f, 1.1f), (0.9f, 1)).Loops(),
            new Clip("Transition", 0.5f).Along(summary, AnimatedProperty.Scale, (0, 1), (0.2f, 0.1f), (0.4f, 1.15f), (0.5f, 1)),
            new Clip("Highlight1", 0.6f).Pulse(summary, 1.25f), new Clip("Highlight2", 0.6f).Pulse(summary, 1.35f), new Clip("Highlight3", 0.6f).Pulse(summary, 1.45f));

        Bar.totalWinImage = place.Picture(Art.Plate(Tone.Coral), 92, 36).At(0, 40);
        Bar.totalWinImage.Label("WIN", 20).At(0, 2);
        Bar.currentWinCoins = place.Label("+ 100,000,000", 32).At(0, 45, 300, 38);
        Bar.winCoinEffect = place.Burst(26, 720).Hidden().SceneObject;
        // The sound loops, so it goes on until something stops it, and then fades for 0.2 seconds.
        Bar.coinShowerSFX = place.Sound(Sounds.CoinShower).With(sound => (sound.playType, sound.fadeOut) = (SoundPlayType.Loop, 0.2f));
    }

    void AddSpin()
    {
        RectTransform place = Root.Box("spin", Spin, Spin);
        // Spin, stop and auto-spin buttons all fill this one place, the later ones on top. Which
        // of them shows is up to Bar.
        Put(place, new(538, 78), new(0, 88));
        place.Glow(Color.Hex("7dff8a"), 250).Twinkling(0.2f, 2);
        place.Picture(BarArt.Socket(Spin + 34));
        Bar.spinButton = place.RoundButton("", Tone.Green, Spin).Named("spin button");
        Bar.spinButton.Picture(BarArt.Arrows(84)).At(0, 13).Turning(7);
        Bar.autoSpinHint = Bar.spinButton.Label("HOLD FOR AUTO", 13).At(0, -41, 92, 16).SceneObject;

        // One more reel, or a small show before the wins, is over by then.
        AddShade(Bar.spinButton, 5.5f);
        Bar.stopButton = place.RoundButton("stop", Tone.Red, Spin).Named("stop button").Click(Bar.OnSpinButtonClick);

        // A link is ready for the next respin by then, unless its coins do more than lie there.
        AddShade(Bar.stopButton, 0.7f);
        Bar.autoSpinButton = place.RoundButton("", Tone.Gold, Spin).Named("auto-spin button").Click(Bar.OnAutoSpinButtonClick);
        Bar.autoSpinCountText = Bar.autoSpinButton.Label("100", 48).At(0, 12, 96, 56);
        Bar.autoSpinButton.Label("STOP", 20).At(0, -28);

        // Normal and feature spins differ in colour, while the stop button looks the same in both.
        Bar.normalSpinButtonSpriteInfo = Look(Bar.spinButton, "", Tone.Green);
        Bar.featureSpinButtonSpriteInfo = Look(Bar.spinButton, "", Tone.Purple);
        Bar.normalStopButtonSpriteInfo = Bar.featureStopButtonSpriteInfo = Look(Bar.stopButton, "stop", Tone.Red);
        // The spin button has no Click, unlike the stop button: down, up and exit go to Bar one by
        // one, which lets it tell a short press from a held one.
        PointerTrigger pointer = Bar.spinButton.Add<PointerTrigger>();
        pointer.onDown.Bind(Bar, nameof(Bar.OnSpinButtonDown));
        pointer.onUp.Bind(Bar, nameof(Bar.OnSpinButtonUp));
        pointer.onExit.Bind(Bar, nameof(Bar.OnSpinButtonExit));

        Image light = place.Picture(Art.Sparkle(), 130, 130).At(-36, 38).Hidden();
        // The light reaches full size at 0.35 and starts to fade at 0.3, so it is never at rest in
        // full view.
        Bar.spinButtonLightAnim = light.Animate(new Clip("start", 0.8f).Scale(light, 0, 1, Ease.OutQuad, 0, 0.35f).Turn(light, 0, 90).Fade(light, 1, 0, Ease.InQuad, 0.3f));
    }

    /// <summary>
    /// The shade starts with alpha 0 and can't be seen until LockShade, which gets the button and
    /// its patience in seconds, changes it.
    /// </summary>
    static void AddShade(Button button, float patience)
    {
        LockShade shade = button.Add<LockShade>();
        (shade.button, shade.patience) = (button, patience);
        shade.shade = button.Picture(BarArt.Shade(Spin)).Named("shade").Tinted(Color.White.WithAlpha(0));
    }

    /// <summary>
    /// The button's target graphic has to be an Image, or the cast throws. Disabled uses the
    /// pressed picture.
    /// </summary>
    static BottomUI.ButtonSpriteInfo Look(Button button, string sign, Tone tone) => new()
    {
        image = (Image)button.targetGraphic!,
        highlighted = Art.RoundButton(tone, sign, Spin),
        pressed = Art.RoundButton(tone, sign, Spin, Press.Pressed),
        disabled = Art.RoundButton(tone, sign, Spin, Press.Pressed),
    };

    void AddAutoSpinMenu()
    {
        // Root has no size that fills the screen, so the block brings its own. Made after the
        // other controls and before the menu, it covers the former and leaves the latter free: a
        // press beside the menu closes it, as the back key does.
        TouchCatcher block = Root.Child<TouchCatcher>("block").Sized(2400, 2600).OnBackKey(Bar.CloseSetting);
        block.Add<Button>().Click(Bar.CloseSetting).transition = ControlTransition.None;
        Bar.settingBlock = block.SceneObject;

        RectTransform menu = Root.Box("auto-spin menu", 214, 430).At(upright ? 0 : 528, upright ? 190 : 172);
        // With the pivot on the lower edge the menu grows upwards from above the spin button when
        // Open scales it.
        menu.Pivot = new Vector2(0.5f, 0);
        menu.Picture(Art.Popup(), 214, 430);
        menu.Label("AUTO SPIN", 24).At(0, 170);
        // Rows lie 66 apart, from 112 down to -152. The count itself goes to the handler, so NO
        // LIMIT sends -1.
        for (int i = 0; i < autoSpins.Length; i++)
            menu.Button(autoSpins[i] < 0 ? "NO LIMIT" : $"{autoSpins[i]}", autoSpins[i] < 0 ? Tone.Coral : Tone.Blue, 190).At(0, 112 - i * 66).Scaled(0.84f).Click(Bar.OnAutoCountButtonClick, autoSpins[i]);
        Bar.settingRoot = menu.SceneObject;
        Bar.settingAnimator = menu.Animate(
            new Clip("Open", 0.25f).Scale(menu, 0.3f, 1, Ease.OutBack).Fade(menu, 0, 1, end: 0.1f),
            new Clip("Close", 0.18f).Scale(menu, 1, 0.5f, Ease.InQuad).Fade(menu, 1, 0));
    }
}

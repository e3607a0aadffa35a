/*
 * Builds the general control bar for flat screens. Landscape makes the BottomUI and a root that
 * fills the screen, then passes both to the Add methods, which pin their parts to the root's lower
 * edge or corner and store them in the bar's fields. The methods keep nothing between calls; the
 * bar is what they share. The menu comes last, because its block has to lie over all other
 * controls.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The control bars under machines.</summary>
public static class MachineBars
{
    /// <summary>
    /// What can be seen of the ground: it is drawn 20 taller and pinned 20 below the edge.
    /// </summary>
    const float Height = 92;

    /// <summary>Counts of the auto-spin menu; -1 goes on until it is stopped.</summary>
    static readonly int[] autoSpins = [10, 25, 50, 100, -1];

    public static BottomUI Landscape()
    {
        BottomUI bar = Template.Ui<BottomUI>("MachineUI_Landscape_General_0");
        RectTransform root = bar.Box("root").Filling();
        bar.root = root;
        Image ground = root.Picture(Art.Panel(), 1320, Height + 20).Pinned(Side.Bottom, 0, -20);
        // Makes the ground itself a target for touches, so that a press between the buttons ends
        // there.
        ground.HitTarget = true;

        bar.paytableButton = root.RoundButton("info", Tone.Blue, 66).Pinned(Side.Bottom, -588, 12).Click(bar.OnPaytableButtonClick);
        AddBet(bar, root);
        AddWins(bar, root);
        AddSpin(bar, root);
        AddAutoSpinMenu(bar, root);
        return bar;
    }

    static void AddBet(BottomUI bar, Component root)
    {
        // Around -385 the well spans -535 to -235. During free spins it is 230 wide and ends at
        // -270, which leaves 5 before the free-spins plate that starts at -265. Whoever changes
        // one of these widths has to check the other.
        Image well = root.Picture(Art.Pill(), 300, 62).Pinned(Side.Bottom, -385, 14);
        bar.betRoot = well.RectTransform;
        (bar.betNormalWidth, bar.betFeatureWidth, bar.betNormalTextWidth, bar.betFeatureTextWidth) = (300, 230, 180, 180);
        // Clear and tiny: it gives the bar's field an image without showing anything.
        bar.totalBetImage = well.Picture(Art.White(), 10, 10).Tinted(Color.Clear).At(0, 18);
        well.Label("TOTAL BET", 15).At(0, 17);
        bar.totalBetText = well.Number("10,000,000", 27).At(0, -8, 180, 32);

        // The buttons count from the middle of this box, so plus at 92 is at -345 + 92 = -253 on
        // the bar. There it lies under the free-spins plate, as MAX BET does, and the two roots
        // let the bar hide either group.
        RectTransform buttons = root.Box("bet buttons", 460, 70).Pinned(Side.Bottom, -345, 12);
        bar.betButtonsRoot = buttons;
        bar.betDownButton = buttons.RoundButton("minus", Tone.Teal, 62).At(-172, 1).Click(bar.OnBetDownButtonClick);
        bar.betUpButton = buttons.RoundButton("plus", Tone.Teal, 62).At(92, 1).Click(bar.OnBetUpButtonClick);
        bar.maxBetButton = buttons.Button("MAX BET", Tone.Purple, 112).At(185, 0).Scaled(0.84f).Click(bar.OnBetMaxButtonClick);

        RectTransform freeSpins = root.Box("free spins", 200, 66).Pinned(Side.Bottom, -170, 12);
        bar.freespinRoot = freeSpins.SceneObject;
        freeSpins.Picture(Art.Plate(Tone.Purple), 190, 66);
        freeSpins.Label("FREE SPINS", 17).At(0, 16);
        bar.FreeSpinText = freeSpins.Number("100/100", 30).At(0, -8, 170, 36);
    }

    static void AddWins(BottomUI bar, Component root)
    {
        Image well = root.Picture(Art.Well(), 430, 72).Pinned(Side.Bottom, 135, 10);
        // Total win and summary lie on the same spot in the well, each with a CanvasGroup for the
        // bar to work with.
        RectTransform total = well.Box("total win", 400, 60);
        bar.winCoinsRoot = total.GetComponent<CanvasGroup>()!;
        bar.totalWinCoins = total.Number("1,000,000,000", 40).At(0, -8, 390, 46);
        RectTransform summary = well.Box("summary", 400, 60);
        bar.summaryRoot = summary.GetComponent<CanvasGroup>()!;
        bar.summaryText = summary.Label("good luck", 30).At(0, 0, 390, 40);
        bar.totalWinImage = well.Picture(Art.Plate(Tone.Coral), 84, 30).At(0, 36);
        bar.totalWinImage.Label("WIN", 19).At(0, 2);
        bar.currentWinCoins = well.Number("+ 100,000,000", 26).At(0, 38, 260, 32);

        // With 0 there is no steady stream. The coins come in two bursts, 18 at once and 10 more
        // after 0.15 seconds, and since the loop is off, they come once for each showing.
        bar.winCoinEffect = well.CoinFountain(0, 620).With(burst =>
        {
            burst.bursts = [new ParticleBurst(0, 18), new ParticleBurst(0.15f, 10)];
            (burst.loop, burst.duration) = (false, 1);
        }).Hidden().SceneObject;
        // This glow and the fountain below start hidden, and the looping sound belongs to the same
        // shower; it needs something to end it.
        bar.winCoinShowerBgEffect = well.Glow(Color.Hex("ffc23a"), 460).At(0, 20).Twinkling(0.5f, 0.7f).Hidden().SceneObject;
        bar.winCoinShowerEffect = well.CoinFountain(30, 900).Hidden().SceneObject;
        bar.coinShowerSFX = well.Sound(Sounds.CoinShower).With(sound => sound.playType = SlotGame.Sound.SoundPlayType.Loop);
    }

    static void AddSpin(BottomUI bar, Component root)
    {
        const float Size = 138;
        // Pinned to the corner and not to the middle like the rest, so it keeps its distance from
        // the screen's right edge at any width.
        RectTransform place = root.Box("spin", Size, Size).Pinned(Side.BottomRight, -22, 8);
        place.Glow(Color.Hex("6dff9a"), 210).Twinkling(0.25f, 2.2f);
        // Three buttons of one size on one spot. The spin button gets its presses through Holding,
        // the other two through Click.
        bar.spinButton = place.RoundButton("refresh", Tone.Green, Size).Named("spin button");
        bar.stopButton = place.RoundButton("stop", Tone.Red, Size).Named("stop button");
        bar.autoSpinButton = place.RoundButton("", Tone.Gold, Size).Named("auto-spin button").Click(bar.OnAutoSpinButtonClick);
        bar.autoSpinCountText = bar.autoSpinButton.Label("100", 46).At(0, 10, 96, 54);
        bar.autoSpinButton.Label("STOP", 19).At(0, -26);

        // Look draws with the same size as the buttons, or they would change their sharpness or
        // shape with a press.
        bar.normalSpinButtonSpriteInfo = Look(bar.spinButton, "refresh", Tone.Green, Size);
        bar.featureSpinButtonSpriteInfo = Look(bar.spinButton, "refresh", Tone.Purple, Size);
        bar.normalStopButtonSpriteInfo = bar.featureStopButtonSpriteInfo = Look(bar.stopButton, "stop", Tone.Red, Size);
        Holding(bar.spinButton, bar);
        bar.stopButton.Click(bar.OnSpinButtonClick);

        Image light = place.Picture(Art.Sparkle(), 110, 110).At(-34, 34).Hidden();
        bar.spinButtonLightAnim = light.Animate(new Clip("start", 0.7f).Scale(light, 0, 1, Ease.OutQuad, 0, 0.35f).Turn(light, 0, 90).Fade(light, 1, 0, Ease.InQuad, 0.3f));
    }

    /// <summary>
    /// Disabled has a picture of its own here. The target graphic has to be an Image for the cast
    /// to work.
    /// </summary>
    static BottomUI.ButtonSpriteInfo Look(Button button, string sign, Tone tone, float size) => new()
    {
        image = (Image)button.targetGraphic!, highlighted = Art.RoundButton(tone, sign, size), pressed = Art.RoundButton(tone, sign, size, Press.Pressed),
        disabled = Art.RoundButton(tone, sign, size, Press.Disabled),
    };

    /// <summary>A short press spins, a long one opens the menu.</summary>
    static void Holding(Button button, BottomUI bar)
    {
        // All three events are needed: up ends a press on the button, exit one that slides off it.
        // The handlers are bound by name, and nameof lets the compiler check these names.
        PointerTrigger pointer = button.Add<PointerTrigger>();
        pointer.onDown.Bind(bar, nameof(bar.OnSpinButtonDown));
        pointer.onUp.Bind(bar, nameof(bar.OnSpinButtonUp));
        pointer.onExit.Bind(bar, nameof(bar.OnSpinButtonExit));
    }

    static void AddAutoSpinMenu(BottomUI bar, Component root)
    {
        // Fills the root and so the screen. It catches presses beside the menu, which is made
        // after it and lies on top; without a transition the block doesn't change its look when
        // pressed.
        TouchCatcher block = root.Child<TouchCatcher>("block").Filling();
        block.Add<Button>().Click(bar.CloseSetting).transition = ControlTransition.None;
        bar.settingBlock = block.SceneObject;

        RectTransform menu = root.Box("auto-spin menu", 190, 400).Pinned(Side.BottomRight, -10, 156);
        // Open and Close scale around this point on the lower edge, 0.7 of the way to the right,
        // so the menu seems to come out of the corner with the spin button.
        menu.Pivot = new Vector2(0.7f, 0);
        menu.Picture(Art.Popup(), 190, 400);
        menu.Label("AUTO SPIN", 22).At(0, 160);
        // Five rows 62 apart, from 110 down to -138, inside a menu that reaches 200 both ways. The
        // endless count shows as a star but passes -1 on.
        for (int i = 0; i < autoSpins.Length; i++)
            menu.Button(autoSpins[i] < 0 ? "*" : $"{autoSpins[i]}", Tone.Blue, 150).At(0, 110 - i * 62).Scaled(0.8f).Click(bar.OnAutoCountButtonClick, autoSpins[i]);
        bar.settingRoot = menu.SceneObject;
        bar.settingAnimator = menu.Animate(
            new Clip("Open", 0.25f).Scale(menu, 0.3f, 1, Ease.OutBack).Fade(menu, 0, 1, end: 0.1f),
            new Clip("Close", 0.18f).Scale(menu, 1, 0.5f, Ease.InQuad).Fade(menu, 1, 0));
    }
}

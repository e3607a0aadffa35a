/*
 * Builds the prize wheel and the feature popups out of scene parts and hands those parts, with
 * their clips, sounds and timings, to the fields of the machine's own components. AddWheel makes
 * the wheel and then passes its component to AddBadge, which reads the spin sprites that AddWheel
 * has just stored. AddPopups sends its feature cards through Wire for the fields they share, and
 * each card then adds what is particular to it. Nothing is played here: the clips carry the
 * timing, and two of the wheel's clips call back into its component.
 */
namespace Pelmora.Content.S1047;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1047;
using static SlotGame.Machine.S1047.SlotMachine1047;

/// <summary>The wheel in front of the map, and the popups.</summary>
partial class Looks1047
{
    static void AddWheel(Cabinet<SlotMachine1047> cabinet)
    {
        // The shade lies one step under Order and the front canvas two steps over it, so the wheel
        // covers the dimmed screen and the signs cover the wheel.
        const int Order = SortingOrders.Effect + 24, MostSpins = 8;
        const float Size = 540, WheelY = 44;
        Wheel1047 bonus = cabinet.Machine.wheel = cabinet.Machine.Child<Wheel1047>("wheel bonus").Hidden();
        // The last two hex digits are the alpha: 99 is 153 of 255, or 0.6, the same value that the
        // Appear clip fades up to and the closing clip fades down from. Change the three together,
        // or the shade jumps.
        SpriteRenderer shade = bonus.Sprite(Art.White(), Order - 1).Sized(WindowWidth, WindowHeight).At(0, MapY).Tinted(Color.Hex("03102e99"));
        PrizeWheel wheel = new(bonus, Size, Ring(Tone.Blue, Tone.Purple, Tone.Teal, Tone.Pink), "gem-stone", Ring(Tone.Red, Tone.Green), Order);
        wheel.Root.At(0, WheelY);
        bonus.outerWheel = wheel.Outer.Wheel;
        bonus.innerWheel = wheel.Inner!.Wheel;
        // Entry i names the wedge for item i. Both value arrays below are built through it, so
        // imgInnerValues[i] and txtOuterValues[i] belong to the same item even where the wedges
        // are drawn in another order.
        int[] items = [.. Enumerable.Range(0, Sheet1047.Wedges).Select(Wheel1047.GetRingItem)];
        // A count of spins is its own index: MostSpins + 1 makes nine sprites, from "+0" at 0 to
        // "+8" at 8. The golden set below keeps the same indexes.
        bonus.extraSpinSprites = [.. Enumerable.Range(0, MostSpins + 1).Select(spins => Art1047.Spins($"+{spins}", Tone.White))];
        bonus.extraSpinMultiSprites = [.. Enumerable.Range(0, MostSpins + 1).Select(spins => Art1047.Spins($"+{spins}", Tone.Gold))];
        bonus.extraSpinFalbackSprite = Art1047.Spins("MORE", Tone.Gold);
        // Values hang on their wedges, so they turn with the ring, and one sorting step up keeps
        // them readable on it. With a Size of 540 the spins sit about 93 from the wedge's origin
        // and the amounts about 202.
        bonus.imgInnerValues = [.. items.Select(i => wheel.Inner.Wedges[i]).Select(wedge => wedge.Sprite(bonus.extraSpinSprites[1], wedge.SortingOrder + 1).At(0, Size * 0.172f).Scaled(0.8f))];
        bonus.txtOuterValues = [.. items.Select(i => wheel.Outer.Wedges[i]).Select(wedge => wedge.Letters("100K", 42, wedge.SortingOrder + 1, Fonts.White).At(0, Size * 0.375f, 126, 50))];
        bonus.outerHitAnims = [.. bonus.txtOuterValues.Select(amount => amount.AnimateFromRest(new Clip("Rest"), new Clip(Wheel1047.ANIM_WIN, 0.6f).Pulse(amount, 1.3f).Then("Rest")))];
        bonus.outerHitEffect = wheel.Frame.Twinkling(0.3f, 0.5f).SceneObject;
        bonus.innerHitEffect = wheel.Root.Light(Art.Glow(), Gold.WithAlpha(0.6f), 150, 27).At(0, Size * 0.19f).Twinkling(0.3f, 0.5f).Hidden().SceneObject;
        bonus.outerVariations = [PrizeWheel.Variation(0.7f, 1), PrizeWheel.Variation(0.8f, 1, 3)];
        bonus.innerVariations = [PrizeWheel.Variation(0.9f, 2), PrizeWheel.Variation(1, 2, 3)];
        bonus.startDelay = 0.6f;
        bonus.spinDuration = 1.3f;
        bonus.hitDelay = 0.3f;
        bonus.hitDuration = 1.8f;

        Canvas front = cabinet.AddCanvas(bonus, Order + 2);
        RectTransform signs = front.Box("signs");
        bonus.txtMultiplier = signs.Number("X2", 120).At(350, 130);
        NumberBoard sum = cabinet.AddSumPanel(signs, "WHEEL WIN", 380);
        sum.Root.At(0, -150).Hidden();
        bonus.txtWin = sum.Number;
        AddBadge(bonus, front);
        // Appear calls ReadyToSpin at 0.79 of its 0.8 seconds, when the wheel has all but grown to
        // full size. Multiply is reached from the result once ANIM_MULTI is true: the multiplier
        // flies from 0.6 to 1.2, and at 1.2 it is hidden and ApplyMultiplier is called, so the sum
        // changes just as it is struck and then swells to 1.3. Keep those three times equal. The
        // closing clip holds the signs at zero alpha from its start while the wheel still shrinks.
        bonus.anim = bonus.AnimateFromRest(
            new Clip("Appear", 0.8f).Scale(wheel.Root, 0, 1, Ease.OutBack).Turn(wheel.Root, 120, 0).Fade(shade, 0, 0.6f).Fade(signs, 0, 1).Call(0.79f, bonus.ReadyToSpin),
            new Clip(Wheel1047.ANIM_SPIN, 0.5f).Pulse(wheel.Emblem, 1.15f).Loops(),
            new Clip(Wheel1047.ANIM_RESULT, 0.4f).Show(sum.Root).Scale(sum.Root, 0, 1, Ease.OutBack),
            new Clip("Multiply", 1.7f).Show(sum.Root).Along(sum.Root, AnimatedProperty.Scale, (0, 0), (0.3f, 1), (1.2f, 1), (1.35f, 1.3f), (1.7f, 1))
                .Move(bonus.txtMultiplier, default, new(-350, -270), Ease.InBack, 0.6f, 1.2f).Hide(bonus.txtMultiplier, 1.2f).Call(1.2f, bonus.ApplyMultiplier),
            new Clip(ANIM_CLOSE, 0.5f).Scale(wheel.Root, 1, 0, Ease.InBack).Fade(shade, 0.6f, 0).Fade(signs, 0, 0))
            .Leads(Wheel1047.ANIM_RESULT, "Multiply", Wheel1047.ANIM_MULTI, true);
        bonus.sfxWheelAppear = bonus.Sound(Sounds.Whoosh);
        bonus.sfxWheel2x = bonus.Sound(Sounds.Boom);

        // Tones repeat around the ring: with four of them wedge 5 takes tones[1]. If the wedge
        // count were one more than a multiple of the tones, the first and last wedge would meet in
        // the same tone.
        static Wedge[] Ring(params Tone[] tones) => [.. Enumerable.Range(0, Sheet1047.Wedges).Select(i => new Wedge("", tones[i % tones.Length]))];
    }

    /// <summary>The extra spins rise out of the wheel, and melt into the count of their stage.</summary>
    static void AddBadge(Wheel1047 bonus, Component front)
    {
        bonus.addExtraCountDuration = 1.5f;
        // Only the inner body is scaled by the clip below. The outer badge is what the component
        // gets as its container, so moving it and scaling the body do not disturb each other.
        RectTransform badge = bonus.extraSpinContainer = front.Box("extra spins").At(0, MapY + CountY).Hidden(), body = badge.Box("body");
        bonus.addExtraParticle = badge.Sparkles(90, 90, 30);
        bonus.addExtraCompleteParticle = badge.Burst(24, 520, Art.Sparkle(), Art.Gem(Tone.Teal)).Hidden();
        body.Picture(Art.Knob(Tone.Green), 140, 140);
        // Reads entry 1, so AddWheel has to fill extraSpinSprites before it calls this method.
        bonus.extraSpinImage = body.Picture(bonus.extraSpinSprites[1], 96, 96).At(0, 4);
        bonus.extraSpinAddImage = body.Picture(bonus.extraSpinSprites[1], 96, 96).At(0, 4).Twinkling(0, 0.5f);
        bonus.extraSpinAddImage.Material = LightParts.Shining();
        bonus.extraSpinContainerCurve = Curves.Ease(Ease.InOutQuad);
        // The length comes from the component, so the clip ends when its duration does. The key at
        // arrival - 0.3 must not fall before the one at 0.6, so the duration has to be at least
        // 0.9.
        float arrival = bonus.extraSpinDuration;
        badge.Animate(new Clip("Fly", arrival).Along(body, AnimatedProperty.Scale, (0, 0), (0.4f, 1.2f), (0.6f, 1), (arrival - 0.3f, 1), (arrival, 0)));
    }

    static void AddPopups(Cabinet<SlotMachine1047> cabinet)
    {
        const string Rule = "GOLDEN SCATTERS TURN INTO STICKY WILDS";
        // A copy of the theme at dusk, the same light that AddFreeSpins gives the mine, for cards
        // that use it instead of the cabinet's night theme. The cabinet's own theme is left as it
        // is.
        Cards litMine = new(cabinet.Theme with { Time = TimeOfDay.Dusk }, false, cabinet.Sheet);
        cabinet.AddStartPopup<FeaturePopup1047>(CUSTOM_POPUP_FREESPIN, "FREE SPINS", card =>
        {
            Wire(card, 2, Rule).start = card.Button;
            card.IsBeforeWipe = true;
        }, Sheet1047.GoldScatter);
        // No button is wired here, so start stays unset and the card relies on its 2.4 seconds.
        cabinet.AddPopup(litMine.Start<FeaturePopup1047>(CUSTOM_POPUP_EXTRA, "EXTRA SPINS", litMine.SymbolOf(SymbolKinds.Scatter), card => Wire(card, 2.4f, Rule)));
        cabinet.AddStartPopup<FeaturePopup1047>(CUSTOM_POPUP_WHEEL_START, "DIAMOND WHEEL", card =>
        {
            Wire(card, 4, "").start = card.Button;
            // Wire has already moved the number into freeSpinRect. The small wheel takes its place
            // in that box, so this must come after Wire.
            card.Number.Hidden();
            card.Popup.freeSpinRect.Picture(Art1047.SmallWheel(false), 220, 220).Turning(5);
            AddTitles(card, kind => $"WIN COINS AND {kind} SPINS");
        }, Sheet1047.Diamond);
        cabinet.AddStartPopup<FeaturePopup1047>(CUSTOM_POPUP_FREE_START, "FREE SPINS", card =>
        {
            Wire(card, 4, "").start = card.Button;
            card.IsBeforeWipe = true;
            // Relies on the card having a child called "left" with at least one child of its own,
            // which gives way to the picture of the stage.
            Transform left = card.Front.FindChild("left")!;
            left.GetChild(0).Hidden();
            card.Popup.stageImages = Patterns;
            card.Popup.currentStageImage = left.Picture(card.Popup.stageImages[0]).Breathing();
            AddTitles(card, kind => $"{kind} SPINS WITH STICKY WILDS");
        });
        cabinet.AddPopup(litMine.Result<ResultWinPopup1047>(CUSTOM_POPUP_FREESPIN_RESULT, "YOUR HAUL", card =>
        {
            Image plate = card.Front.Picture(Art.Pill(), 330, 46).At(0, -194);
            plate.Label("IN", 25).At(-116, 0);
            plate.Label("FREE SPINS", 25).At(52, 0);
            card.Popup.txtFreeSpinTotal = plate.Number("100", 32).At(-62, 0, 62, 36);
        }));

        static void AddTitles(Card<FeaturePopup1047> card, Func<string, string> words)
        {
            // Both titles lie on the same spot, so showing the two at once would print one over
            // the other. For the wheel card the first reads "WIN COINS AND MEGA SPINS".
            card.Popup.titleMega = card.Front.Title(words("MEGA"), 44).At(0, -180).SceneObject;
            card.Popup.titleEpick = card.Front.Title(words("EPIC"), 44).At(0, -180).SceneObject;
        }
    }

    /// <summary>
    /// Fills the fields that the feature cards share and returns the popup, so that a caller can
    /// set start on the result in the same statement.
    /// </summary>
    static FeaturePopup1047 Wire(Card<FeaturePopup1047> card, float seconds, string caption)
    {
        FeaturePopup1047 popup = card.Popup;
        popup.autoCloseTime = seconds;
        popup.beginSound = card.Fanfare;
        popup.freeSpinCount = card.Number;
        // The order matters: the glow is added before the count box and so lies behind it, and the
        // number's parent has to be read before SetParent, after which it is the box itself.
        Image flash = card.Number.Transform.Parent!.Glow(Color.White.WithAlpha(0), 420);
        popup.freeSpinRect = card.Number.Transform.Parent!.Box("count");
        card.Number.Transform.SetParent(popup.freeSpinRect, false);
        // Rest holds the glow transparent. The weak pop starts it at half strength and the strong
        // one at full, and both fade to nothing.
        popup.freeSpinAnimator = flash.Animate(new Clip("Rest").Fade(flash, 0, 0),
            new Clip(FeaturePopup1047.ANIM_POP_WEAK).Fade(flash, 0.5f, 0), new Clip(FeaturePopup1047.ANIM_POP_STRONG, 0.7f).Fade(flash, 1, 0));
        popup.popTextScale = 1.15f;
        popup.popTextScaleW = 1.08f;
        popup.popTextScaleDuration = popup.popTextScaleDurationW = 0.4f;
        popup.potTextCurve = popup.potTextCurveW = Curves.Through((0, 0), (0.35f, 3), (1, 1));
        popup.sfxFreeSpin = popup.Sound(Sounds.Magic);
        popup.sfxFreeSpinCount = popup.Sound(Sounds.CountUp);
        popup.sfxFreeSpinCount.playType = SlotGame.Sound.SoundPlayType.Loop;
        popup.sfxFreeSpinCountStop = popup.Sound(Sounds.CountEnd);
        card.Caption.Content = caption;
        card.Caption.Sized(900, 46);
        // These fields are filled by some callers only, and after this method has returned. The
        // extra spins card sets none of them.
        return popup.LeaveOut(nameof(popup.start), nameof(popup.currentStageImage), nameof(popup.stageImages), nameof(popup.titleMega), nameof(popup.titleEpick));
    }
}

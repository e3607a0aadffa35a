/*
 * Builds the piggy bank popup, with the pig on the left, the price on the right and a help sheet
 * over both. Bundle makes the window and has AddPig, AddPrice and Help fill it and the popup's
 * fields. What the pig does lies in the clips of AddPig: the popup's triggers name most of them,
 * Then leads from one to the next, and some call back into the popup for a sound or to finish the
 * purchase. Pig draws the china pig for both the stage and the help sheet.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The piggy bank: it dozes, shakes when it is full, and bursts under the hammer.</summary>
public static class PiggyBankScreen
{
    /// <summary>
    /// The middles of the two halves. The glass is 390 wide, so it begins at 218 - 195 = 23, just
    /// right of the window's middle.
    /// </summary>
    const float PigX = -196, WordsX = 218;

    /// <summary>When the hammer strikes.</summary>
    const float Blow = 0.55f;

    public static readonly ContentBundle Bundle = new("popup_piggybank", bundle =>
    {
        PiggyBankPopup popup = Template.Ui<PiggyBankPopup>();
        RectTransform root = popup.Box("root").Filling(), content = root.Box("content");
        Image window = content.Picture(RewardArt.Scene(Scenery.Vault, 920, 540), "window").At(0, -20).LargerIfUpright(1.3f);
        window.HitTarget = true;
        window.Ribbon("PIGGY BANK", 480, Tone.Pink);
        AddPig(popup, window);
        AddPrice(popup, window.Picture(RewardArt.Glass(), 390, 380).At(WordsX, -16));
        popup.closeButton = window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 12).Click(popup.Close);
        window.RoundButton("info", Tone.Blue, 64).Pinned(Side.TopLeft, -14, 12).Click(popup.OpenInfoView);
        // Made before the help sheet, so that the sheet lies over it. It stands where the pig
        // does, and the collector below is given this row for the rewards.
        HorizontalLayout coins = window.Row(0, "reward").At(PigX, 0);
        popup.piggyBankInfoView = Help(window);
        popup.normalSFX = popup.Sound(Sounds.Coin);
        popup.maxSFX = popup.Sound(Sounds.Unlock);
        popup.saleSFX = popup.Sound(Sounds.Magic);
        popup.collectSFX = popup.Sound(Sounds.ChestOpen);
        popup.OpensAfterLoading(root, content);
        popup.rewardCollector = popup.Collector(coins, popup.RewardItem(150, 340, opens: false));
        bundle.Add(popup);
    });

    /// <summary>
    /// The parts are added from back to front: rays, heap, pig, the FULL! plate, hammer and burst.
    /// The heap waits behind the pig and is seen once the pig is gone.
    /// </summary>
    static void AddPig(PiggyBankPopup popup, Component window)
    {
        RectTransform stage = window.Box("stage").At(PigX, -24);
        Image rays = stage.Rays(Color.Hex("ffe08acc"), 500);
        Image heap = stage.Picture(ShopArt.Pack(0, 300)).At(0, -30);
        RectTransform pig = stage.Box("pig");
        // Inside the pig's box, so it moves and vanishes with the pig, and added before the pig's
        // picture, so it sinks behind the body when Idle moves it down.
        Image coin = pig.Picture(Art.Coin(), 68, 68).At(-6, 160);
        pig.Picture(Pig());
        Image full = stage.Picture(Art.Plate(Tone.Red), 200, 64).At(0, -176).Breathing(0.06f, 0.8f);
        full.Title("FULL!", 38).At(0, 2);
        Image hammer = stage.Picture(Art.Icon("hammer", 200)).At(130, 130);
        RectTransform burst = stage.Box("burst").Hidden();
        burst.Burst(40, 900);
        burst.Glow(Color.White, 700).Twinkling(0.2f, 0.5f);

        // Idle and Bursting loop. The normal trigger leads back to Idle and the max trigger on to
        // Bursting. In the collect clip the hammer swings back until 0.38 and lands at Blow, 0.55,
        // when the pig goes and the heap, rays, burst and sound come; those times all hang on
        // Blow. ConsumeAndReset is called at 1.4, shortly before the clip ends at 1.5. The reset
        // clip grows the pig from nothing and goes on to Idle.
        popup.animator = popup.Animate(
            Whole("Idle", 2.4f, false).Pulse(pig, 1.035f).Move(coin, new(0, 50), new(0, -90), Ease.InQuad, 0, 0.7f).Fade(coin, 0, 1, end: 0.2f).Loops(),
            Whole(PiggyBankPopup.ANIM_TRIGGER_NORMAL, 0.4f, false).Pulse(pig).Fade(coin, 0, 0).Call(0.05f, popup.PlayAutoOpenSound).Then("Idle"),
            Whole(PiggyBankPopup.ANIM_TRIGGER_MAX, 0.4f, true).Pulse(pig, 1.2f).Call(0.05f, popup.PlayAutoOpenSound).Then("Bursting"),
            Whole("Bursting", 1.3f, true).Pulse(pig, 1.07f)
                .Along(pig, AnimatedProperty.RotationZ, (0, 0), (0.1f, -4), (0.2f, 4), (0.3f, -4), (0.4f, 3), (0.55f, 0), (1.3f, 0)).Loops(),
            new Clip(PiggyBankPopup.ANIM_TRIGGER_COLLECT, 1.5f).Hide(full).Hide(coin).Show(rays, Blow).Hide(hammer, Blow + 0.15f).Hide(pig, Blow).Show(heap, Blow).Show(burst, Blow)
                .Along(hammer, AnimatedProperty.RotationZ, (0, 0), (0.38f, -50), (Blow, 60), (1.5f, 60))
                .Scale(heap, 0.4f, 1.15f, Ease.OutBack, Blow, 1).Call(Blow, popup.PlayCollectSound).Call(1.4f, popup.ConsumeAndReset),
            Whole(PiggyBankPopup.ANIM_TRIGGER_RESET, 0.5f, false).Scale(pig, 0, 1, Ease.OutBack).Fade(coin, 0, 0).Then("Idle"));

        // Sets what is shown from the clip's start, so that a clip can follow any other and
        // nothing of the last one lingers. A pig that isn't full is also turned upright, since
        // Bursting may have left it tilted. The collect clip doesn't use this, because its parts
        // change midway.
        Clip Whole(string name, float seconds, bool isFull)
        {
            Clip clip = new Clip(name, seconds).Show(pig).Hide(heap).Hide(hammer).Hide(burst);
            return isFull ? clip.Show(full).Show(rays).Hide(coin) : clip.Hide(full).Hide(rays).Show(coin).Turn(pig, 0, 0);
        }
    }

    static void AddPrice(PiggyBankPopup popup, Component glass)
    {
        glass.Label("SAVED FOR YOU", 30).At(0, 144);
        glass.Amount(Art.Coin(), "999,999,999", out popup.coinText, 42).At(6, 78);
        glass.Words("Every spin drops coins in.\nBreak the bank and they are yours!", 350, 64, 21).At(0, 0).Align = TextAlign.MiddleCenter;
        popup.salePriceText = glass.Struck("$99.99", 26, 90).At(0, -62);
        // The dollar sign is part of the format, so the price has to come without one: 4.99 gives
        // "BREAK FOR $4.99".
        popup.priceFormat = "BREAK FOR ${0}";
        popup.purchaseButton = glass.PriceButton(Tone.Green, 330, 32, out popup.priceText).At(0, -124).Click(popup.Purchase);
        Image sale = glass.Picture(ShopArt.Seal(Tone.Red, 96), "sale").At(160, -68).Swaying(8, 1.6f);
        sale.Label("SALE", 26);
        // The seal and the struck price belong together, so they share one list and can be
        // switched as one. Both have to exist by now.
        popup.saleDiplayObjectList = [sale.SceneObject, popup.salePriceText.SceneObject];
    }

    /// <summary>
    /// The box that carries the view starts hidden, and the clips move only the sheet inside it.
    /// The back key and GOT IT both go through view.Close.
    /// </summary>
    static PiggyBankInfoView Help(Component window)
    {
        PiggyBankInfoView view = window.Box("help").Hidden().Add<PiggyBankInfoView>();
        view.OnBackKey(view.Close);
        RectTransform sheet = view.Box("sheet");
        Image panel = sheet.Picture(Art.Popup(), 860, 460).At(0, -14);
        panel.HitTarget = true;
        (Sprite Picture, string Name, string Words)[] steps =
        [
            (Art.Icon("slot-machine", 150), "SPIN", "With every bet, extra coins drop into the bank."),
            (Pig(), "FILL", "The higher your level, the more it holds."),
            (Art.Icon("hammer", 150), "BREAK", "Break it whenever you like. A full one goes on sale!"),
        ];
        foreach ((int i, (Sprite picture, string name, string words)) in steps.Index())
        {
            // The steps, numbered from 0, stand at -256, 0 and 256. Words 226 wide leave 30
            // between neighbours.
            RectTransform step = panel.Box(name).At((i - 1) * 256, 0);
            // Each picture floats at its own pace, 2.6, 2.9 and 3.2, so the three don't move in
            // step.
            step.Picture(picture, 150, 150).At(0, 112).Floating(6, 2.6f + i * 0.3f);
            step.Title(name, 36).At(0, 10);
            step.Words(words, 226, 90, 21).At(0, -60).Align = TextAlign.UpperCenter;
        }
        panel.Button("GOT IT", Tone.Green, 220).At(0, -156).Click(view.Close);
        // Opening grows the sheet over 0.3 and is done fading by 0.12; closing only fades, in
        // 0.15. The closing clip is the one named for closeAnimatorParser.
        view.closeAnimatorParser = view.Animate(
            new Clip("Open", 0.3f).Scale(sheet, 0.7f, 1, Ease.OutBack).Fade(sheet, 0, 1, end: 0.12f),
            new Clip(PiggyBankInfoView.ANIM_TRIGGER_CLOSE, 0.15f).Fade(sheet, 1, 0)).Playing(PiggyBankInfoView.ANIM_TRIGGER_CLOSE);
        return view;
    }

    /// <summary>Of pink china, seen from the front, with a slit on top.</summary>
    static Sprite Pig() => Art.Draw(new Picture("piggy", 360, 360, c =>
    {
        // 360 / 3.6 = 100, so everything below is drawn on a field of 100 by 100 with its middle
        // at 50.
        c.Scale(3.6f);
        Shades pink = Shades.Of(Tone.Pink);
        c.Oval(50, 90, 38, 5, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(2));
        // Feet and ears come before the body, which covers their inner ends, so they seem to grow
        // out of it.
        new Relief { Edge = 1.6f, EdgeColor = pink.Edge }.Draw(c, k =>
        {
            foreach (float x in (ReadOnlySpan<float>)[24, 60])
                k.Box(new SKRect(x, 72, x + 16, 90), 5, Ink.Down(72, 90, pink.Main, pink.Dark));
            using SKPath ears = Shapes.Svg("M16 38 Q8 20 16 11 Q30 12 38 24 Z M84 38 Q92 20 84 11 Q70 12 62 24 Z");
            k.Draw(ears, Ink.Down(10, 36, pink.Light, pink.Dark));
            k.Oval(50, 51, 43, 33, Ink.Round(40, 34, 62, pink.Shine, pink.Light, pink.Main, pink.Dark));
        });
        // The slit. The body's top is at 51 - 33 = 18, so at 21.5 it lies just inside the body.
        c.Box(new SKRect(38, 21.5f, 62, 25.5f), 2, Ink.Fill(pink.Edge));
        // Mirrors cheek and eye about the middle: the eyes are at 32 and 68. The glint counts from
        // 48.6 and not 50, so it sits to the left in both eyes, as if from one light.
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            c.Oval(50 + side * 29, 58, 7, 5, Ink.Fill(pink.Dark.Fade(0.4f)).Soft(2));
            c.Oval(50 + side * 18, 43, 4.6f, 6, Ink.Fill(Ink.Rgb("2a0624")));
            c.Disc(48.6f + side * 18, 40.6f, 1.8f, Ink.Fill(SKColors.White));
        }
        // One unit larger and one lower than the snout drawn over it, so a dark rim shows at the
        // sides and below but not at the top, where both begin at 47.5.
        c.Oval(50, 59, 16, 11.5f, Ink.Fill(pink.Dark));
        c.Oval(50, 58, 15, 10.5f, Ink.Down(48, 68, pink.Shine, pink.Light, pink.Main));
        c.Oval(44.5f, 58, 2.4f, 3.8f, Ink.Fill(pink.Edge));
        c.Oval(55.5f, 58, 2.4f, 3.8f, Ink.Fill(pink.Edge));
        using SKPath smile = Shapes.Svg("M41 73 Q50 79 59 73");
        c.Draw(smile, Ink.Line(pink.Edge, 1.6f));
        Treasures.Twinkle(c, 27, 31, 6);
    }));
}

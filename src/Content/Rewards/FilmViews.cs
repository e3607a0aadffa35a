/*
 * Builds three bundles: the film that plays in place of an ad, the popup with the wheel, and a log
 * of ads. The film's length and the wheel's spin are both read from the popups, so each popup has
 * to be made before its clips. The wheel popup has two animators, one that opens and closes the
 * whole and one from AddWheel that moves only the wheel. AddButtons fills the three sets of
 * buttons that the wheel popup chooses from by name.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro;
using Keltro.Popup;
using Nibo.Popup;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The film that stands in for an ad, and the wheel that it turns.</summary>
public static class FilmViews
{
    const float WheelSize = 420;
    const int Wedges = 8;

    public static readonly ContentBundle Film = new("popup_film", bundle =>
    {
        FilmPopup popup = Template.Ui<FilmPopup>();
        RectTransform content = popup.Box("content").At(0, 10);
        Image window = content.Picture(RewardArt.Scene(Scenery.Kelp, 1000, 560, 0.2f), "window").LargerIfUpright(1.2f);
        RectTransform water = window.Box("water", 960, 520).At(0, 3);
        // Swimmers start or end beyond the edge of the water, so they have to be cut off there.
        water.Add<ClipRect>();
        water.Bubbles(900, 500, 5).At(0, -260);
        // Half a second longer than the film, so that the swimmers are still moving when it ends.
        Clip swim = new("Swim", popup.duration + 0.5f);
        foreach ((string kind, float size, float y, float x, float way) in (ReadOnlySpan<(string, float, float, float, float)>)
            [("whale", 280, 60, 330, 620), ("tropical-fish", 110, -70, 200, 900), ("fish", 90, -30, 480, 1000), ("turtle", 150, -120, -60, 340), ("blowfish", 90, 130, 620, 950)])
        {
            // The box does the long swim and the picture inside it the floating, so the two
            // movements do not overwrite each other. Larger animals bob more slowly: 280 / 60
            // gives the whale about 4.7, the fish 1.5.
            RectTransform swimmer = water.Box(kind).At(x, y);
            swimmer.Picture(Art.Icon(kind, size)).Floating(10, size / 60);
            // The swim is measured from where the animal was placed: the whale starts at 330, goes
            // 620 to the left and ends at -290.
            swim.Move(swimmer, Vector2.Zero, new(-way, 0), Ease.Linear);
        }
        water.Animate(swim);
        window.Title("A MOMENT UNDER THE SEA", 40).At(0, 222);
        Image bar = window.Picture(RewardArt.Glass(), 920, 92).At(0, -206);
        bar.Centred("This video stands in for an ad. Watch it to the end for your reward.", 760, 32, 22).At(30, 20);
        popup.progress = bar.Gauge(760, Tone.Gold, 24).At(30, -18);
        popup.secondsText = bar.Number("5", 56).At(-404, 2);
        window.Button("SKIP", Tone.Blue, 170).At(410, -306).Scaled(0.85f).Click(popup.Close);
        popup.Opening(content);
        bundle.Add(popup);
    });

    public static readonly ContentBundle Wheel = new("popup_adsreward", bundle =>
    {
        AdsRewardPopup popup = Template.Ui<AdsRewardPopup>();
        RectTransform all = popup.Box("all").Filling();
        all.Shade();
        RectTransform content = all.Box("content").At(0, -26);
        Image window = content.Picture(RewardArt.Scene(Scenery.Palace, 1060, 560), "window").LargerIfUpright(1.13f);
        window.Ribbon("VIDEO BONUS", 480);
        popup.closeButton = window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 14).Click(popup.Close).SceneObject;
        window.Picture(Art.Icon("clapper-board", 160), 150, 150).At(256, 130).Swaying(5);
        window.Label("Every video spins the wheel!", 28).At(256, 26);
        popup.titleValueText = window.Picture(Art.Plate(), 420, 100).At(256, -56).Styled("0", 56, Fonts.Title, Fonts.Gold).At(0, 3, 350, 70);
        // AddButtons compares these names letter by letter, and one it does not know gets the last
        // button, ALL FOR TODAY. A change here has to be made there too.
        popup.buttonVisibleToggle = window.Choice(["Collect", "Repeat", "BackToHome"], (box, name) => AddButtons(popup, box, name)).At(256, -176);
        popup.cameraDisabler = popup.Add<CameraDisabler>().With(disabler => disabler.onType = CameraDisabler.OnType.None);
        popup.coinSFX = popup.Sound(Sounds.CoinShower);
        popup.rootAnimator = AddWheel(popup, window.Box("wheel").At(-244, -16));
        popup.noAdsPanel = window.NoFilmSign(-272);
        // Sits on the outer box, apart from the wheel's animator, so the popup can open or close
        // whatever the wheel is doing. The shade only fades, while the content also changes size.
        Animator opener = all.Animate(
            new Clip("Open", 0.4f).Scale(content, 0.6f, 1, Ease.OutBack).Fade(all, 0, 1, end: 0.15f),
            new Clip("Close", 0.2f).Scale(content, 1, 0.7f, Ease.InBack).Fade(all, 1, 0));
        popup.openAnimation = opener.Playing("Open");
        popup.closeAnimation = opener.Playing("Close");
        bundle.Add(popup);
    });

    public static readonly ContentBundle Log = new("ads_log", bundle =>
    {
        AdsLog log = Template.Ui<AdsLog>();
        log.root = log.Column(4, "rows").Pinned(Side.TopLeft, 12, -12).SceneObject;
        // One row, kept as the reference for the others. Its two texts are 150 wide around -80 and
        // 80, which leaves 10 between them.
        log.adsLogItemRef = log.Item<AdsLogItem>("row", 340, 40);
        log.adsLogItemRef.Picture(Art.Pill(), 340, 40);
        log.adsLogItemRef.placementText = log.adsLogItemRef.Label("RewardKey", 20).At(-80, 0, 150, 28);
        log.adsLogItemRef.stateText = log.adsLogItemRef.Label("FailedToShow", 20).At(80, 0, 150, 28);
        bundle.Add(log);
    })
    { IsBuiltIn = true };

    static void AddButtons(AdsRewardPopup popup, RectTransform box, string name)
    {
        if (name == "Collect")
        {
            popup.collectButton = box.Button("COLLECT", Tone.Green, 300).Click(popup.Collect);
        }
        else if (name == "Repeat")
        {
            popup.repeatButton = box.Button("WATCH ANOTHER", Tone.Purple, 340).Click(popup.Repeat);
            // The grey button lies on the same spot as the purple one and still takes clicks, but
            // leads to NoAds instead of another film.
            popup.repeatDisabledButton = box.Button("WATCH ANOTHER", Tone.Grey, 340).Click(popup.NoAds).Hidden().SceneObject;
        }
        else
        {
            box.Button("ALL FOR TODAY", Tone.Blue, 340).Click(popup.Close);
        }
    }

    /// <summary>Its wedges show treasures, and its hub what they are worth. It runs, slows down and ticks within the popup's spin.</summary>
    static Animator AddWheel(AdsRewardPopup popup, RectTransform stand)
    {
        // Eight wedges make a step of 45 degrees, and five turns carry 40 wedges past the pointer.
        const float Step = 360f / Wedges, Turns = 5;
        stand.Rays(Color.Hex("ffe9a090"), 540);
        Image disc = stand.Picture(WheelParts.Disc(WheelSize, [Tone.Coral, Tone.Teal, Tone.Purple, Tone.Blue], Wedges), "disc");
        // Turning the box and not the picture carries the picture around the hub at a distance of
        // 142: wedge 2 is turned by -90 and so sits a quarter of the way round. Treasure and coin
        // take turns.
        for (int i = 0; i < Wedges; i++)
            disc.Box($"wedge {i}").Turned(-i * Step).Picture(i % 2 == 0 ? RewardArt.Hoard(160) : RewardArt.Icon(Keltro.User.RewardType.coin), 76, 76).At(0, 142);
        stand.Picture(WheelParts.Rim(WheelSize), "rim");
        stand.Picture(WheelParts.LampRing(WheelSize, 0), "lamps").Twinkling(0.2f, 0.8f);
        Image pointer = stand.Picture(WheelParts.Arrow(WheelSize), "pointer").At(0, WheelSize * 0.5f);
        Image hub = stand.Picture(Art.RoundButton(Tone.Deep, "", 170), "hub");
        Text unknown = hub.Title("?", 90).At(0, 4);
        // Shares its place with the question mark, so the clips always show one and hide the
        // other.
        popup.machineValueText = hub.Number("999K", 50).At(0, 4, 130, 62).Hidden();
        RectTransform burst = stand.Box("burst").Hidden();
        burst.Burst(26, 900);
        // The spin clip calls Play by its name, so the player sits on the same object as the
        // wheel's animator.
        stand.Add<SoundPlayer>().audioItems[0].value = Sounds.WheelTick;

        float seconds = popup.spinDuration;
        // Five whole turns end at -1800, which looks the same as 0, so the clips that follow can
        // start without a jump.
        Clip spin = new Clip("Start", seconds).Turn(disc, 0, -360 * Turns, Ease.OutQuad).Show(unknown).Hide(popup.machineValueText).Hide(burst);
        List<(float, float)> flicks = [(0, 0)];
        // The turn eases as 1 - (1 - t)², so the time for a share p of it is 1 - √(1 - p). Pin 1
        // has p = 1.5 / 40 and comes at 0.019 of the spin, pin 39 has p = 39.5 / 40 and comes at
        // 0.888. Taking every second pin gives 20 ticks, close together at first and slower
        // towards the end. The share stays below 1, so the root is never taken of a negative
        // number.
        for (int pin = 1; pin < Wedges * Turns; pin += 2)
        {
            // When the eased turn gets to this pin.
            float time = seconds * (1 - MathF.Sqrt(1 - (pin + 0.5f) / (Wedges * Turns)));
            spin.Call(time, nameof(SoundPlayer.Play));
            // The pointer jumps to 18 at the tick and is back 0.04 later. Neighbouring ticks have
            // to lie more than 0.06 apart for the keys to stay in order. The first two are the
            // closest, at 0.026 of the spin, so it has to last longer than about 2.3 seconds.
            flicks.AddRange((time - 0.02f, 0), (time, 18), (time + 0.04f, 0));
        }
        // Button is the idle sway. Stop swaps the question mark for the prize, and NoAds puts the
        // question mark back and returns to the sway.
        return stand.Animate(
            new Clip("Button", 3).Along(disc, AnimatedProperty.RotationZ, (0, 0), (0.75f, 4), (2.25f, -4), (3, 0)).Loops(),
            spin.Along(pointer, AnimatedProperty.RotationZ, [.. flicks]),
            new Clip("Stop", 0.5f).Hide(unknown).Show(popup.machineValueText).Show(burst).Pulse(hub, 1.3f),
            new Clip("NoAds", 0.2f).Show(unknown).Hide(popup.machineValueText).Then("Button"));
    }
}

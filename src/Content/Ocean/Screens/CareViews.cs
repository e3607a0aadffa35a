/*
 * Builds the two views with which a player looks after the sea, and draws the two pictures they
 * need. Feeding adds its view to the lobby itself and spreads the parts over two places: button,
 * gauge and notices go under place, the shower of coins under front. Glass puts everything under
 * one full-size touch catcher. Both only make parts, hand them to the fields of the view and leave
 * the switching to it, so whatever appears later starts out hidden.
 */
namespace Pelmora.Content;

using Keltro.Lobby;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;

/// <summary>Feeding the fish and wiping the glass.</summary>
static class CareViews
{
    static Sprite FoodTin => Art.Draw(new Picture("sea-food-tin", 96, 96, c =>
    {
        Shades tin = Shades.Of(Tone.Coral), lid = Shades.Of(Tone.Gold);
        // Turns the canvas about the middle of the picture, so that all that follows can be drawn
        // as if the tin stood upright. It has to come before the first shape.
        c.RotateDegrees(-16, 48, 48);
        SKRect body = new(24, 28, 72, 88), cap = new(20, 16, 76, 32);
        // A shape grown by 2 and drawn first leaves a dark rim around the one drawn over it; the
        // lid does the same.
        c.Box(body.Grown(2), 11, Ink.Fill(tin.Edge));
        c.Box(body, 9, Ink.Shade(Ink.Across(24, 0, 72, 0, tin.Main, tin.Light, tin.Main, tin.Dark)));
        c.Box(new SKRect(24, 44, 72, 76), 0, Ink.Fill(Ink.Rgb("fff6e0")));
        using SKPath fish = Shapes.Svg("M32 60 Q44 46 57 58 L65 52 L65 68 L57 62 Q44 74 32 60Z");
        c.Draw(fish, Ink.Fill(Ink.Rgb("1e8df2")));
        c.Disc(39, 58, 1.8f, Ink.Fill(SKColors.White));
        c.Box(cap.Grown(2), 8, Ink.Fill(lid.Edge));
        c.Box(cap, 6, Ink.Down(16, 32, lid.Shine, lid.Main, lid.Dark));
        for (int i = 0; i < 4; i++)
            c.Disc(32 + i * 11, 9 - i % 2 * 4, 3, Ink.Fill(lid.Light));
    }));

    static Sprite Algae => Art.Draw(new Picture("sea-algae", 1280, 720, c =>
    {
        c.Box(SKRect.Create(1280, 720), 0, Ink.Round(640, 360, 760, Ink.Rgb("6a9a48", 0.66f), Ink.Rgb("4a7c30", 0.8f), Ink.Rgb("1f4a1c", 0.96f)));
        // The divisor makes the stains shrink: with a hash of 1 the radius is 115.5 at i = 0 and
        // about 4 at i = 899. The 8 avoids a division by zero and limits the first stain. Each
        // property takes its own second number for Hash, else place, size and colour would vary
        // together.
        for (int i = 0; i < 900; i++)
        {
            // Some broad stains first, then ever finer specks.
            float radius = 3 + 900f / (i + 8) * Shading.Hash(i, 3);
            SKColor green = Ink.Mix(Ink.Rgb("21501a"), Ink.Rgb("b4c858"), Shading.Hash(i, 4)).Fade(0.45f);
            c.Disc(Shading.Hash(i, 1) * 1280, Shading.Hash(i, 2) * 720, radius, Ink.Fill(green).Soft(radius * 0.25f));
        }
    })
    { Density = 0.75f });

    public static FeedView Feeding(OceanLobby lobby, RectTransform place, RectTransform front)
    {
        FeedView view = lobby.Add<FeedView>();
        view.canvas = lobby.canvas;
        view.fullEffect = place.Glow(SeaParts.Sunlight, 210).Twinkling().SceneObject;
        view.feedButton = place.OrbButton(FoodTin, "FEED").Click(lobby.DoFeed);
        // Lies in the same place as the feed button and answers a tap with the time of the next
        // meal instead of feeding.
        view.feedDisabledButton = place.TouchArea("not hungry").Sized(112, 112).Click(lobby.ShowFeedTime);
        view.feedSlider = place.Gauge(72, Tone.Green, 18).At(0, -22);
        view.notiEffect = place.Sparkles(110, 110).Hidden().SceneObject;

        RectTransform notices = place.Box("notices").At(0, 112);
        RectTransform full = notices.Speech("hungry", 190, 84), time = notices.Speech("fed", 190, 84), fish = notices.Speech("empty", 220, 84);
        full.Said("Feeding time!", 19).At(0, 19, 160, 28);
        full.Picture(Art.Coin(), 30, 30).At(-42, -11);
        view.feedValueText = full.Number("", 26).At(18, -11, 90, 32);
        time.Said("Next meal in", 19).At(0, 19, 160, 28);
        view.feedRemainingTimeText = time.Said("00:00:00", 26).At(0, -11, 160, 34);
        fish.Said("Nobody to feed yet. Get some fish!", 19);
        view.feedNotiVisibleToggle = notices.Add<VisibleToggle>();
        view.feedNotiVisibleToggle.type = VisibleToggleType.Multiple;
        // Collects the bubbles as children of the box, so it must run after all three are made.
        // Their order, hungry, fed, empty, is the order of the targets; a bubble added between
        // them would shift those behind it.
        view.feedNotiVisibleToggle.targets = [.. notices.Children.Select(notice => notice.Hidden().SceneObject)];
        // Speech returns the inner part that takes the words; the animator sits on its parent.
        view.feedNotiNeedTimeAnim = time.Parent!.GetComponent<Animator>()!.Playing("Hide");
        view.feedNotiNeedFishAnim = fish.Parent!.GetComponent<Animator>()!.Playing("Hide");

        view.itemGainTransform = front.Box("feeding's coins", 340, 300).Hidden();
        RectTransform label = view.itemGainTransform.Box("label");
        label.Glow(SeaParts.Sunlight, 360);
        // Below the coins, whose light would drown it.
        view.itemGainText = label.Number("8,888,888", 58).At(0, -112);
        view.itemGainTransform.Animate(new Clip("Show", 0.45f).Scale(label, 0.2f, 1, Ease.OutBack));
        view.coinSfx = view.Sound(Sounds.CoinShower);
        view.feedSfx = view.Sound(Sounds.Splash);
        return view;
    }

    public static CleanBonusView Glass(RectTransform front, Camera camera)
    {
        // The catcher fills the whole view and is the object that gets hidden, so the lobby
        // beneath takes no touches while the glass is being wiped.
        CleanBonusView view = front.Child<TouchCatcher>("dirty glass").Filling().Hidden().Add<CleanBonusView>();
        view.targetCamera = camera;
        RectTransform dirt = view.Box("dirt").Filling();
        // Algae, hint and sponge are all children of the dirt, so this one group can fade them
        // together. The gleam and the prize are its siblings and stay visible when it goes.
        view.scratchRoot = dirt.GetComponent<CanvasGroup>()!;
        view.scratchSurface = dirt.Child<ScratchSurface>("algae").Filling();
        view.scratchSurface.covering = Algae;
        // Lets touches through to the catcher behind, which would otherwise get none beneath the
        // algae.
        view.scratchSurface.HitTarget = false;
        RectTransform hint = dirt.Box("hint").At(0, 190);
        hint.Title("WIPE THE GLASS!", 68).Breathing();
        hint.Label("There are coins under all that green.", 28).At(0, -62);
        view.startText = hint.SceneObject;
        view.eraser = dirt.Box("sponge");
        view.eraser.Picture(Art.Icon("sponge", 170));
        view.eraser.Bubbles(150, 500, 14);
        // Three players of one sound at different pitches, so that repeated strokes needn't sound
        // alike.
        view.scratchSfxPlayers = [.. ((float[])[1, 1.2f, 0.85f]).Select(pitch => view.Sound(Sounds.Whoosh).With(sound => sound.pitch = pitch))];

        RectTransform gleam = view.Box("gleam").Hidden();
        gleam.Sparkles(1200, 680, 50);
        view.blockPanel = gleam.SceneObject;
        RectTransform clear = view.Box("clean").Hidden(), prize = clear.Box("prize");
        prize.Rays(SeaParts.Sunlight.WithAlpha(0.6f), 640);
        prize.Headline("SPARKLING!", "ffe052", "1e8df2", 560, 130).At(0, 150);
        view.coinEffectPos = prize.Picture(RewardArt.Hoard(200)).SceneObject;
        view.coinText = prize.Number("88,888,888", 66).At(0, -130);
        clear.Animate(new Clip("Show", 0.45f).Scale(prize, 0.2f, 1, Ease.OutBack));
        view.clearRoot = clear.SceneObject;
        view.coinSFX = view.Sound(Sounds.CoinShower);
        return view;
    }
}

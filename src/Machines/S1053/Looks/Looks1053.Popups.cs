/*
 * Makes the popups of the machine and hands them to the cabinet. AddPopups is the way in:
 * AddBanner builds bands that sweep past and close by themselves, AddCountPopup and
 * AddJackpotPopup adapt ready-made cards, and AddBoardSignal and AddWheelStart build two popups of
 * their own shape. The three kinds of free spins are described in freeKinds, whose order of
 * normal, mega and super is also the order of the tunes, scenery and signs made elsewhere in the
 * class. Clips do the timing, and several of them call the popup's closing methods.
 */
namespace Pelmora.Content.S1053;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1053;
using SlotGame.Popup;

using static Pelmora.Contract.Sheet1053;

partial class Looks1053
{
    /// <summary>
    /// The moment at which the band has left. The clip runs 0.1 longer, so that the closing call at
    /// this moment still lies inside it.
    /// </summary>
    const float BannerTime = 2.2f;

    const string ExtraSpins = "EXTRA SPINS";

    static readonly FreeKind[] freeKinds =
    [
        new("FREE SPINS", "MORE BOMBS ON THE REELS", Tone.Pink, "bomb + party-popper@right",
            Color.White, theme => theme with { Time = TimeOfDay.Dusk, Weather = Weather.Confetti }),
        new("MEGA FREE SPINS", "BOMBS SPREAD TO 4 NEIGHBORS", Tone.Purple, "bomb + high-voltage@right",
            Color.Hex("e0b0ff"), theme => theme with { Time = TimeOfDay.Night, Weather = Weather.Searchlights, Light = Color.Hex("b04cff"), Mood = Mood.Funky }),
        new("SUPER FREE SPINS", "BOMBS SPREAD TO 8 NEIGHBORS", Tone.Red, "bomb + collision@behind + crown@hat",
            Color.Hex("ff9a48"), theme => theme with { Time = TimeOfDay.Dusk, Weather = Weather.Embers, Light = Color.Hex("ff3000"), Mood = Mood.Heroic }),
    ];

    /// <param name="Sky">Tints the fair.</param>
    /// <param name="World">The fair at their hour, with a tune of their own.</param>
    sealed record FreeKind(string Title, string Rule, Tone Tone, string Hero, Color Sky, Func<Theme, Theme> World);

    static RectTransform AddWords(Component band, Tone tone, string icon, string title, string caption)
    {
        RectTransform words = band.Box("words");
        words.Picture(Art.Panel(tone), 940, 200);
        words.Title(title, 84).At(0, 24, 600, 96);
        words.Label(caption, 28).At(0, -50, 600, 36);
        // The icons reach in to 305 from the middle and the words out to 300, so wider words would
        // run into them. The factor also makes the two sway in opposite directions.
        foreach (int side in (int[])[-1, 1])
            words.Picture(Art.Icon(icon, 170)).At(side * 390, 6).Swaying(8 * side, 0.9f);
        words.Sparkles(900, 200, 30);
        return words;
    }

    /// <summary>A band that sweeps across the machine and closes by itself.</summary>
    void AddBanner<T>(Action<T, RectTransform, Clip> fill, string? name = null) where T : FeaturePopup, new()
    {
        // A name is passed where several banners share one popup type, as those of the mini games
        // do.
        T popup = Template.Ui<T>(name);
        RectTransform band = popup.Box("band").At(0, middle.Y);
        // The band comes in from the left to 20 within 0.3, drifts back to -20 until 1.85, and is
        // off to the right at 2.2.
        Clip pass = new Clip("Pass", BannerTime + 0.1f).Along(band, AnimatedProperty.AnchoredX, (0, -1400), (0.3f, 20), (BannerTime - 0.35f, -20), (BannerTime, 1400))
            .Call(BannerTime, nameof(popup.Close));
        // Signals get CloseAsync at 2.0, ahead of Close at 2.2, while the band is already on its
        // way out. Call changes the clip in place, so its result can be dropped.
        if (popup is SignalPopup1053 signal)
            pass.Call(BannerTime - 0.2f, signal.CloseAsync);
        popup.popupAutoCloser = popup.Add<PopupAutoCloser>();
        // Runs before Animate, because the callback may still add moves to the clip, as the BINGO
        // banner does.
        fill(popup, band, pass);
        popup.Animate(pass);
        cabinet.AddPopup(popup);
    }

    void AddPopups()
    {
        AddBanner<BingoMatchPopup1053>((popup, band, pass) =>
        {
            band.Rays(Theme.Accent, 900);
            popup.sfxPopupSoundArray = [popup.Sound(Sounds.FreeSpinsStart), popup.Sound(Sounds.LevelUp)];
            foreach ((int i, char letter) in "BINGO".Index())
            {
                Image ball = band.Picture(Art1053.Ball(Art1053.JackpotTones[i], 180)).At((i - 2) * 184, 0);
                ball.Label($"{letter}", 110);
                // The balls pulse one after another, B from 0.35 to 0.85 and O from 0.99 to 1.49,
                // so the last is done before the band starts to leave at 1.85.
                pass.Pulse(ball, 1.35f, 0.35f + i * 0.16f, 0.85f + i * 0.16f);
            }
        });
        // The place of a name in the manager's list picks the tone, icon, title and rule, so that
        // list must follow the order of the games.
        foreach ((int i, string name) in PopupManager1053.miniGamePopupNameArr.Index())
            AddBanner<FeaturePopup>((_, band, _) => AddWords(band, Art1053.GameTones[i], Art1053.GameIcons[i], GameTitles[i], gameRules[i]), name);
        AddBanner<SignalNormalFreespinPopup1053>((popup, band, _) => popup.words =
        [
            AddWords(band, Tone.Pink, "bomb", "BOMBS AWAY!", "MORE BOMBS FOR YOUR CARD").SceneObject,
            AddWords(band, Tone.Deep, "circus-tent", "BACK TO THE FAIR", "YOUR CARD KEEPS ITS MARKS").SceneObject,
        ]);
        AddBanner<SignalSpecialFreespinPopup1053>((popup, band, _) => popup.words =
        [
            AddWords(band, Tone.Purple, "bomb", "MEGA BLAST!", "A FRESH CARD: BOMBS SPREAD TO 4 NEIGHBORS").SceneObject,
            AddWords(band, Tone.Red, "collision", "SUPER BLAST!", "A FRESH CARD: BOMBS SPREAD TO 8 NEIGHBORS").SceneObject,
            AddWords(band, Tone.Deep, "circus-tent", "BACK TO THE FAIR", "YOUR OWN CARD RETURNS").SceneObject,
        ]);
        AddBoardSignal();
        AddWheelStart();
        AddCountPopup<FreespinNormalPopup1053>(0);
        AddCountPopup<FreespinMegaPopup1053>(1);
        AddCountPopup<FreespinSuperPopup1053>(2);
        cabinet.AddStartPopup<FreespinExtraPopup1053>(nameof(FreespinExtraPopup1053), ExtraSpins, card => card.Caption.Content = "ADDED TO YOUR FREE SPINS");
        cabinet.AddResultPopup<SlotGame.Popup.ResultWinPopup>(PopupManager1053.POPUP_FREESPIN_EXTRA_RESULT, "YOU WON");
        cabinet.AddResultPopup<FreespinResultPopup1053>(nameof(FreespinResultPopup1053), "YOU WON", card =>
        {
            // Extra spins are part of ordinary ones.
            FreeKind[] kinds = [.. freeKinds, freeKinds[0] with { Title = ExtraSpins, Tone = Tone.Green }];
            // This array and the two below are parallel: normal, mega, super and extra spins. The
            // last is a copy of the first with another title and tone, so it shows the normal
            // world, but its sound gets a pitch of 1.3.
            card.Popup.bgArray = [.. kinds.Select(kind =>
            {
                Image world = card.Show.Back.Picture(Art.Background(kind.World(Theme)), card.Show.Height * 16 / 9, card.Show.Height).Tinted(Color.Lerp(kind.Sky, Color.Black, 0.25f));
                world.Transform.SiblingIndex = 1;
                return world.SceneObject;
            })];
            card.Popup.wordsArray = [.. kinds.Select(kind =>
            {
                Image sign = card.Front.Picture(Art.Plate(kind.Tone), 420, 56).At(0, 138);
                sign.Label(kind.Title, 34).At(0, 1, 370, 42);
                return sign.SceneObject;
            })];
            card.Popup.popupSoundArray = [.. kinds.Select((_, i) => card.Popup.Sound(Sounds.CoinShower).With(sound => sound.pitch = 1 + i * 0.1f))];
        });
        AddJackpotPopup<JackpotGrandPopup1053>(0);
        AddJackpotPopup<JackpotMegaPopup1053>(1);
        AddJackpotPopup<JackpotMajorPopup1053>(2);
        AddJackpotPopup<JackpotMinorPopup1053>(3);
        AddJackpotPopup<JackpotMiniPopup1053>(4);
    }

    void AddCountPopup<T>(int type) where T : FreespinCountPopup1053, new()
    {
        FreeKind kind = freeKinds[type];
        // The cards are drawn in the theme of the free spins they announce, with the hero of that
        // kind, and not in the theme of the base game.
        Cards cards = new(kind.World(Theme) with { Hero = kind.Hero }, false, Sheet);
        cabinet.AddPopup(cards.Start<T>(typeof(T).Name, kind.Title, Sheet.FindSymbol(Scatter), card =>
        {
            card.Caption.Content = kind.Rule;
            card.Close.Call(0.5f, card.Popup.CloseAsync);
        }));
    }

    void AddJackpotPopup<T>(int grade) where T : PopupBehaviour, new() => cabinet.AddJackpotPopup<T>(typeof(T).Name, card =>
    {
        // Each jackpot has a popup type of its own, so its grade is fixed here once, from 0 for
        // grand to 4 for mini.
        card.Grades.Enabled = false;
        card.Grades.targets.ToArray().ShowOnly(grade);
    });

    /// <summary>The cannon rises over the reels, and fires as the symbols leave it for the card.</summary>
    void AddBoardSignal()
    {
        const float Shot = 1.5f, End = 2.6f;
        BingoBoardSignalPopup1053 popup = Template.Ui<BingoBoardSignalPopup1053>();
        RectTransform body = popup.Box("body").At(-Aside, GridY).Hidden();
        body.Glow(Theme.Accent, 460);
        // The clips turn and scale this box, so the picture inside keeps its own turn and
        // mirroring.
        RectTransform cannon = body.Box("cannon").At(0, 10);

        // Turned over, or its red streamer reads as a 6.
        cannon.Picture(Art.Icon("party-popper", 260)).Turned(-90).Transform.LocalScale = new(-1, 1, 1);
        body.Picture(Art.Plate(Tone.Pink), 350, 64).At(0, -124);
        Text[] words = [body.Label("LUCKY DROP!", 40).At(0, -123, 310, 46), body.Label("NEW CARD!", 40).At(0, -123, 310, 46)];
        popup.animator = popup.Animate(new Clip("Wait").Hide(body), Fire("Random", 0), Fire("Refresh", 1));
        cabinet.AddPopup(popup);

        // Both clips move alike and differ in the words they show. The cannon shrinks to 0.7 at
        // 1.4 and leans to -35 until the shot at 1.5, then jerks up to 1.3 at 1.55. Close comes at
        // 2.6, when the body has shrunk to nothing.
        Clip Fire(string name, int shown) => new Clip(name, End + 0.1f).Show(body).ShowOnly(words, words[shown])
            .Along(body, AnimatedProperty.Scale, (0, 0), (0.3f, 1.1f), (0.45f, 1), (End - 0.3f, 1), (End, 0))
            .Along(cannon, AnimatedProperty.Scale, (0.5f, 1), (Shot - 0.1f, 0.7f), (Shot + 0.05f, 1.3f), (Shot + 0.4f, 1))
            .Along(cannon, AnimatedProperty.RotationZ, (0, 0), (Shot, -35), (End, -20)).Call(End, nameof(popup.Close));
    }

    void AddWheelStart()
    {
        WheelSpinStartPopup1053 popup = Template.Ui<WheelSpinStartPopup1053>();
        RectTransform body = popup.Box("body").At(Aside, GridY);
        body.Picture(ThemeArt.Plaque(Theme), 400, 230);
        body.Title("BINGO WHEEL", 50).At(0, 46, 330, 60);
        popup.button = body.Button("SPIN", Tone.Green, 240).At(0, -36).Click(popup.Click);
        popup.popupAutoCloser = popup.Add<PopupAutoCloser>();
        popup.animator = popup.Animate(new Clip("Open", 0.4f).Scale(body, 0.2f, 1, Ease.OutBack), new Clip("Click", 0.35f).Scale(body, 1, 0, Ease.InBack));
        cabinet.AddPopup(popup);
    }
}

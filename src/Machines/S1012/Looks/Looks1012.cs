/*
 * Builds the theme of Coral Fortune and the popup in which the player picks a kind of free spins.
 * MakeChoice stacks the scene from back to front, with one clam button from FillShell and one
 * hidden rising pearl from AddTaken for each choice on the sheet. Open brings the scene in. A
 * click shows the matching pearl and triggers Pick, which clears the clams and closes the popup
 * near its end, and Close fades what is left.
 */
namespace Pelmora.Content.S1012;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1012;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Coral Fortune: a mermaid guards the reef, and its pearls.</summary>
public static class Looks1012
{
    /// <summary>
    /// Open ends on this value and Close starts from it, so the dark ground does not jump between
    /// the clips.
    /// </summary>
    const float NightAlpha = 0.88f;
    /// <summary>
    /// A step of 296 leaves 16 between shells 280 wide, and four of them span 1168 of the stage's
    /// 1280. The hoard is wider than the stage, so its ends lie beyond it.
    /// </summary>
    const float ShellWidth = 280, ShellHeight = 330, ShellStep = 296, HoardWidth = 1500, HoardHeight = 520;
    /// <summary>How much of the hoard shows only in a higher window.</summary>
    const float HoardBelow = 120;

    const string Mermaid = "mermaid-medium-light-skin-tone";

    /// <summary>
    /// Matched to the choices by index, so the sheet can have at most as many choices as there are
    /// tones here.
    /// </summary>
    static readonly Tone[] pearls = [Tone.Blue, Tone.Pink, Tone.Teal, Tone.Gold];

    /// <summary>
    /// The callback does not use the cabinet: it adds the popup to the bundle build under way. With
    /// no build under way, MakeChoice is not even called.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1012>(Sheet1012.Sheet, new Theme("Coral Fortune")
    {
        Scenery = Scenery.Reef,
        Frame = FrameStyle.Coral,
        Wild = Badge.Aura,
        Setting = LogoSetting.Arched,
        Mood = Mood.Bright,
        Main = Color.Hex("1b7fd6"),
        Accent = Color.Hex("ffc83a"),
        FeatureTint = Color.Hex("4a10b0a0"),
        Hero = "Mermaid",
        Icons = new() { ["Mermaid"] = Mermaid },
        Motions = new() { ["Compass"] = WinMotion.Spin },
    }, _ => BundleBuild.Current?.Add(MakeChoice()));

    /// <summary>The mermaid sits on her hoard; each clam before her opens on a pearl, and with it on a kind of free spins.</summary>
    static ChoicePopup MakeChoice()
    {
        ChoicePopup popup = Template.Ui<ChoicePopup>("ChoicePopup");
        popup.popupAutoCloser = popup.Add<PopupAutoCloser>();
        (popup.popupAutoCloser.type, popup.popupAutoCloser.duration) = (PopupClosingType.External, 15);
        Image night = popup.Picture(Art.White()).Tinted(Color.Hex("021c3c")).Filling(-400);
        RectTransform stage = popup.Box("stage", 1280, 720);
        stage.Rays(Color.Hex("5ce8ff").WithAlpha(0.35f), 1300).At(0, 130);
        stage.Glow(Color.Hex("ffc85a"), 760).At(0, 110).Twinkling(0.6f, 2.2f);
        RectTransform mermaid = stage.Box("mermaid", 360, 360).At(0, 108);
        mermaid.Picture(Art.Icon(Mermaid, 350)).Swaying(2.5f, 4);
        // The stage's lower edge is at -360. The centre comes to -360 - 120 + 260 = -220, which
        // puts the foot of the hoard at -480, 120 below that edge.
        stage.Picture(Hoard()).At(0, -360 - HoardBelow + HoardHeight / 2);
        stage.Bubbles(1200, 700, 5).At(0, -350);
        stage.Sparkles(1100, 300, 9).At(0, -210);
        RectTransform title = stage.Word("PICK A PEARL!", Tone.Gold, Tone.Coral, 74, 2600).At(0, 304);

        // Titles and shells share one box so that Pick can fade them with a single track.
        RectTransform row = stage.Box("shells", 1280, 720);
        row.Title("MORE SPINS", 46).At(-420, 128).Breathing();
        row.Title("BIGGER WINS", 46).At(420, 128).Breathing(0.06f);
        FreeSpinChoice[] choices = Sheet1012.Sheet.FreeSpins!.Choices;
        RectTransform[] shells = [.. choices.Select((choice, i) =>
        {
            // Centres the row on 0: four choices get -1.5, -0.5, 0.5 and 1.5. The square then
            // bends the row, so the outer shells sit at -145 and the inner ones at -121.
            float x = i - (choices.Length - 1) / 2f;
            return row.Box(choice.Name, ShellWidth, ShellHeight).At(x * ShellStep, -118 - x * x * 12);
        })];
        // Button i stands for choice i of the sheet, so the order must be kept.
        popup.choices = [.. choices.Select((choice, i) => FillShell(shells[i], choice, pearls[i]))];
        // An invisible sheet over the shells that takes clicks. It stays hidden until Pick shows
        // it, and from then on a second clam cannot be picked.
        Image shield = stage.Picture(Art.White()).Tinted(Color.White.WithAlpha(0)).Filling(-400).Named("shield");
        shield.HitTarget = true;
        shield.Hidden();
        // Each button switches on only its own pearl; what the choices have in common is bound to
        // onChoiceClicked further down.
        for (int i = 0; i < choices.Length; i++)
            popup.choices[i].clicked.Bind(AddTaken(stage, choices[i], pearls[i], shells[i].AnchoredPosition).SceneObject, nameof(SceneObject.SetActive), true);

        Clip open = new Clip("Open", 1.3f).Fade(night, 0, NightAlpha, Ease.Linear, 0, 0.2f).Fade(stage, 0, 1, Ease.Linear, 0, 0.2f)
            .Move(mermaid, new(0, -260), new(0, 0), Ease.OutBack, 0, 0.7f).Scale(title, 0.2f, 1, Ease.OutBack, 0.1f, 0.5f);
        // The shells follow each other by 0.16 seconds. With four, the last is full size at 0.75 +
        // 0.48 = 1.23, inside the clip's 1.3; more shells would need a longer clip.
        for (int i = 0; i < shells.Length; i++)
            open.Show(shells[i], 0.35f + i * 0.16f).Scale(shells[i], 0.4f, 1, Ease.OutBack, 0.35f + i * 0.16f, 0.75f + i * 0.16f);
        // Pick closes the popup at 1.85 seconds, the time at which the taken pearl starts to fade
        // in AddTaken. Keep the two equal, or the pearl goes before the popup does or lingers
        // after it.
        Animator animator = popup.Animate(open,
            new Clip("Pick", 1.9f).Show(shield).Fade(title, 1, 0, Ease.Linear, 0, 0.2f).Fade(row, 1, 0, Ease.OutQuad, 0.1f, 0.45f)
                .Along(mermaid, AnimatedProperty.Scale, (0, 1), (0.2f, 0.92f), (0.45f, 1.12f), (1.9f, 1.04f)).Call(1.85f, popup.Close),
            new Clip("Close", 0.35f).Fade(stage, 1, 0).Fade(night, NightAlpha, 0));
        popup.Add<PopupAnimator>().animator = animator;
        // The trigger's name must equal that of the Pick clip.
        popup.onChoiceClicked.Bind(animator, nameof(Animator.SetTrigger), "Pick");
        popup.onChoiceClicked.Bind(popup.Sound(Sounds.Magic), nameof(SoundPlayer.Play));
        return popup;
    }

    static Button FillShell(RectTransform shell, FreeSpinChoice choice, Tone tone)
    {
        // The button covers the whole shell so that a click anywhere on it counts. The clam and
        // the labels are its children.
        Button button = shell.PictureButton(Art.White()).Sized(ShellWidth, ShellHeight);
        button.transition = ControlTransition.None;
        // An alpha of 0.004 is about one step of 255, so the button's own white picture cannot be
        // seen. With no transition set, it does not change colour under the pointer either.
        button.GetComponent<Image>()!.Tinted(Color.White.WithAlpha(0.004f));
        (_, RectTransform pearl) = button.Box("clam").At(0, 20).Scaled(0.52f).AddClam();
        // The clam brings a pearl picture of its own, which is resized and given the choice's
        // tone.
        pearl.GetComponentInChildren<Image>(true)!.Sized(272, 272).Sprite = Art.Pearl(240, tone);
        pearl.Label($"{choice.Spins}", 160).At(0, 26);
        button.Label("FREE SPINS", 32).At(0, -46);
        AddWorth(button, choice).At(0, -118);
        return button;
    }

    /// <summary>The pearl that was taken rises from its clam. It vanishes by itself: the popup is kept for the next choice.</summary>
    static RectTransform AddTaken(RectTransform stage, FreeSpinChoice choice, Tone tone, Vector2 from)
    {
        // The fade runs from 1.85 to 2.08 and the hiding comes at 2.09, just inside the clip's
        // 2.1, so the pearl is off again before the clip ends.
        const float Leave = 1.85f, End = 2.1f;
        RectTransform taken = stage.Box("taken " + choice.Name, 400, 400).At(0, -20);
        taken.Rays(Color.Hex("fff0b0"), 900);
        RectTransform burst = taken.Box("burst");
        burst.Burst(60, 1100);
        RectTransform pearl = taken.Box("pearl", 320, 320);
        pearl.Picture(Art.Pearl(320, tone));
        pearl.Label($"{choice.Spins}", 170).At(0, 26);
        pearl.Label("FREE SPINS", 44).At(0, -72);
        AddWorth(pearl, choice).At(0, -176).Scaled(1.3f);
        // The pearl starts at the place of its shell and grows from 0.4 past full size while it
        // moves to the middle, and the burst is timed for its largest point at 0.45.
        taken.Animate(new Clip("Rise", End).Move(pearl, from, new(0, 0), Ease.OutCubic, 0, 0.5f)
            .Along(pearl, AnimatedProperty.Scale, (0, 0.4f), (0.45f, 1.16f), (0.65f, 1), (Leave, 1.06f)).Show(burst, 0.45f)
            .Fade(taken, 1, 0, Ease.Linear, Leave, End - 0.02f).Hide(taken, End - 0.01f));
        // Hidden from the start; the click on its clam switches it on.
        return taken.Hidden();
    }

    /// <summary>
    /// Used for the clam and for the taken pearl, so both show the multiplier alike.
    /// </summary>
    static Image AddWorth(Component parent, FreeSpinChoice choice)
    {
        Image plate = parent.Picture(Art.Plate(), 212, 72);
        plate.Label($"WINS X{choice.Multiplier}", 42).At(0, 2, 180, 50);
        return plate;
    }

    /// <summary>A hill of gold between corals.</summary>
    static Sprite Hoard() => Art.Draw(new Picture("reef-hoard", HoardWidth, HoardHeight, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        // The fixed seed gives the same hoard each time. The corals draw from it before the coins,
        // so a change to the coral list also moves the coins.
        Random random = new(12);
        foreach ((float x, float size, Tone tone) in (ReadOnlySpan<(float, float, Tone)>)
            [(150, 2.6f, Tone.Coral), (1350, 2.6f, Tone.Pink), (290, 1.9f, Tone.Purple), (1215, 2, Tone.Teal), (60, 1.8f, Tone.Teal), (1440, 1.8f, Tone.Coral)])
        {
            c.Save();
            // Puts the coral's foot at 520 - 120 - 20 = 380. The hill is painted afterwards and
            // covers whatever reaches into it.
            c.Translate(x, HoardHeight - HoardBelow - 20);
            c.Scale(size);
            Flora.Branches(c, Shades.Of(tone), random);
            c.Restore();
        }
        using SKPath hill = Shapes.Svg("M0 400 Q337 300 540 140 Q750 -80 960 140 Q1162 300 1500 400 V520 H0 Z");
        c.Draw(hill, Ink.Down(0, HoardHeight - HoardBelow, gold.Main, gold.Dark, gold.Edge));
        // Rows go from top to bottom, 23 apart, so lower coins lie over the higher ones like
        // scales. The random start, gaps of 26 to 43 and a shift of up to 6 in height break up the
        // grid.
        for (int row = 0; row < 22; row++)
            for (float x = random.Next(0, 40); x < HoardWidth; x += random.Next(26, 44))
            {
                float y = 40 + row * 23 + random.Next(-6, 6);
                // Only the coin's centre is tested, so coins at the rim stick out and give the
                // hill a rough edge.
                if (!hill.Contains(x, y))
                    continue;
                c.Save();
                // Moves the origin by half a coin's 48, so that the coin is centred on the tested
                // point and the turn about 24, 24 goes around its middle.
                c.Translate(x - 24, y - 24);
                c.RotateDegrees(random.Next(-40, 40), 24, 24);
                c.Scale(0.48f);
                Treasures.Coin(c, random.Next(0, 70) / 100f);
                c.Restore();
            }
    }));
}

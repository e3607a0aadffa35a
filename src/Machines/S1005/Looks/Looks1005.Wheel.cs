/*
 * Builds the stage for the bonus wheel and hands its parts to the machine and to the WheelFeature
 * that runs it. AddWheel makes the wheel first, then has AddGrade add a set of wedges, a ring and
 * a button for each grade, and AddSpinButton and AddFlashes add the rest. The scenes in
 * wheelAnimator bring the stage in and take it away. Grades are numbered from 0 in the order of
 * Sheet1005.Grades, and that number also picks metals and tones and multiplies the prizes.
 */
namespace Pelmora.Content.S1005;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1005;

/// <summary>The great wheel, with the grades on its left and the spin button on its right.</summary>
partial class Looks1005
{
    /// <summary>
    /// Layers count from here: ground -10, rays -8, wheel -5, its face 0, the buttons at the sides
    /// +2. The points follow at +5 and the flying icons at +8, so icons can cross the wheel and
    /// reach the pot.
    /// </summary>
    const int FrontOrder = SortingOrders.Effect + 30;
    const float WheelSize = 480, WheelY = -6, SideX = 440;

    /// <summary>The pot and the button beside the wheel leave the corner above them to the news.</summary>
    const float SideScale = 0.85f;

    /// <summary>
    /// Prizes grow with the grade: a wedge of 5 reads 5X, 10X and 15X on the three wheels. Jackpot
    /// and free spin wedges are told by their marks before any multiplying, and the other wedges
    /// take the two tones of the grade by turns.
    /// </summary>
    static Wedge[] WedgesOf(int grade) => [.. Sheet1005.Wedges.Select((wedge, i) => wedge.Prize switch
    {
        Sheet1005.JackpotWedge => new Wedge("JACKPOT", Tone.Red),
        Sheet1005.FreeWedge => new Wedge("FREE", Tone.Green, "admission-tickets"),
        _ => new Wedge($"{wedge.Prize * (grade + 1)}X", wedgeTones[grade][i % 2]),
    })];

    static void AddWheel(Cabinet<SlotMachine1005> cabinet)
    {
        SlotMachine1005 machine = cabinet.Machine;
        Theme theme = cabinet.Theme;
        Transform stage = machine.Child<Transform>("wheel stage");
        WheelFeature picker = machine.wheelFeature = stage.Child<WheelFeature>("picker").Hidden();
        RectTransform ground = cabinet.AddStageGround(cabinet.AddCanvas(picker, FrontOrder - 10), theme.InFeature, "ffffff");
        Transform lift = picker.Child<Transform>("lift").At(0, WheelY);
        SpriteRenderer rays = lift.Light(Art.Rays(), theme.Accent, 900, FrontOrder - 8).Turning(10).Hidden();
        PrizeWheel wheel = new(lift, WheelSize, WedgesOf(0), theme.Hero, order: FrontOrder - 5);
        // The wheel is made with the wedges of grade 0, but AddGrade puts each grade's own set on
        // it, so these are removed and only the turning wheel is kept.
        Array.ForEach(wheel.Outer.Wedges, wedge => wedge.SceneObject.DestroyNow());
        picker.wheel = wheel.Outer.Wheel;
        // The last two turns take over the speed of the spin.
        picker.spinSpeed = 0.6f;
        // This count and the 2 passed to Variation below must agree, as the slowing time is worked
        // out for that many turns at spinSpeed.
        picker.wheel.decelerateSpinCount = 2;
        picker.wheel.decelerateTime = PrizeWheel.Variation(picker.spinSpeed, 2).decelerateTime;

        Canvas face = cabinet.AddCanvas(lift, FrontOrder);
        // The cover is 446.4 wide, twice the outer radius of the wedges (0.465 of WheelSize), so
        // it hides the wedges and leaves the rim free. It starts out clear.
        picker.wheelDim = face.Picture(Art.Draw(new Picture("locked-wheel", WheelSize * 0.93f, WheelSize * 0.93f, DrawLock))).Tinted(Color.White.WithAlpha(0));
        picker.wheelDimAlpha = 0.9f;
        RectTransform frames = face.Box("frames");
        picker.frameGradeCanvasGroup = frames.GetComponent<CanvasGroup>()!;
        picker.gradeText = face.Picture(Art.Ribbon(Tone.Red), 400, 76).At(0, -236).Title("BRONZE WHEEL", 38).At(0, 5, 290, 46);
        AddFlashes(picker, face, theme);

        RectTransform sides = cabinet.AddCanvas(picker, FrontOrder + 2).Box("sides");
        // Needs picker.wheel and frames, which are set above. The place in the list must equal the
        // grade, since the buttons pass their grade to SelectGrade.
        picker.GradeItemList = [.. Sheet1005.Grades.Select((_, grade) => AddGrade(picker, sides, frames, theme, grade))];
        AddSpinButton(picker, sides, theme);
        // The lowest grade costs nothing, so its item has no text for points; this declares the
        // gap.
        picker.LeaveOut("GradeItemList[0].pointText");
        picker.correctSFX = picker.Sound(Sounds.Unlock);
        picker.incorrectSFX = picker.Sound(Sounds.Error);
        picker.spinSFX = picker.Sound(Sounds.Anticipation);
        machine.wheelEndDelayTime = 0.6f;
        machine.wheelIntro = machine.Sound(Sounds.FreeSpinsStart);
        machine.wheelOutro = machine.Sound(Sounds.Transition);
        machine.seventPotAppearSoundPlayer = machine.Sound(Sounds.Pop);
        machine.seventPotArrivalSoundPlayer = machine.Sound(Sounds.Coin);

        Image headline = sides.Parent!.Picture(Art.Logo(theme with { Name = "Wheel Bonus" }, 640, 190)).Hidden();
        Vector2 below = new(0, -720);
        // In ShowWheel the ground is in by 0.4 seconds, the headline shrinks away from 1.6 to 1.9,
        // and the wheel rises from 1.6 to 2.6 while the sides fade in. These times are fixed
        // although the clip's length comes from wheelOpeningDelay. The picker is built hidden, so
        // Spin and Hit show it themselves. ShowReel hides it at 0.85, once wheel, sides and ground
        // are gone.
        machine.wheelAnimator = stage.AnimateFromRest(
            new Clip("Rest"),
            new Clip("ShowWheel", machine.wheelOpeningDelay).Show(picker).Fade(ground, 0, 1, end: 0.4f).Fade(sides, 0, 1, start: 1.8f, end: 2.3f)
                .During(headline, 0.1f, 1.9f).Along(headline, AnimatedProperty.Scale, (0.1f, 0), (0.4f, 1.1f), (0.55f, 1), (1.6f, 1), (1.9f, 0))
                .Move(lift, below, default, Ease.OutBack, 1.6f, 2.6f),
            new Clip("Spin").Show(picker),
            wheel.Result("Hit").Show(picker).Show(rays),
            new Clip("ShowReel", 0.9f).Hide(picker, 0.85f).Move(lift, default, below, Ease.InBack, end: 0.6f).Fade(sides, 1, 0, end: 0.3f).Fade(ground, 1, 0, start: 0.4f, end: 0.85f));
    }

    /// <summary>Over a wheel that the points don't reach.</summary>
    static void DrawLock(SKCanvas c)
    {
        // Middle is half the picture's side, so the disc fills it. The icon is scaled by 74 / 50 =
        // 1.48 and starts 74 left of and above the middle, which centres a 100 unit drawing.
        const float Middle = WheelSize * 0.465f, Half = 74;
        c.Disc(Middle, Middle, Middle, Ink.Fill(Ink.Rgb("0a0420", 0.72f)));
        c.Translate(Middle - Half, Middle - Half);
        c.Scale(Half / 50);
        Things.Icon(c, "locked");
    }

    static WheelFeature.GradeItem AddGrade(WheelFeature picker, Component sides, Component frames, Theme theme, int grade)
    {
        // The wedges hang below the turning wheel in a group of their own, so a grade can be shown
        // or hidden as a whole and still turns with it.
        Transform wedges = picker.wheel.Child<Transform>(Sheet1005.Grades[grade]);
        foreach ((int i, Wedge wedge) in WedgesOf(grade).Index())
            wedges.Sprite(WedgeArt.Of(wedge, WheelSize * 0.1f, WheelSize * 0.465f, Sheet1005.Wedges.Length), PrizeWheel.WedgeOrder).Turned(-i * 360f / Sheet1005.Wedges.Length);
        // The ring's edge reaches 262 + 14 = 276 from the middle, just inside the picture's half
        // side of 280.
        Image frame = frames.Picture(Art.Draw(new Picture($"grade-ring-{grade}", 560, 560, c => DrawRing(c, metals[grade], 280, 262, 24, 24))));

        // Grades 0, 1 and 2 stand at -160, -10 and 140, the best on top.
        RectTransform place = sides.Box($"grade {grade}").At(-SideX, (grade - 1) * 150 - 10);
        Image glow = place.Glow(theme.Accent.WithAlpha(0), 1).Sized(460, 260);
        Button button = place.PictureButton(ThemeArt.Plaque(theme)).Sized(300, 136).Click(picker.SelectGrade, grade);
        button.Picture(SmallWheel(grade), 116, 116).At(-84, 0);
        button.Title($"{Sheet1005.FreeSpinCount * (grade + 1)} FREE SPINS", 21).At(54, 34, 150, 26);
        // The highest prize is sought among all wedges, so the marks for jackpot and free spins
        // must stay below the real prizes.
        button.Title($"{Sheet1005.Wedges.Max(wedge => wedge.Prize) * (grade + 1)}X OR JACKPOT", 21).At(54, 10, 140, 26);
        button.Label(grade == 0 ? "COSTS" : "COSTS POINTS", 15).At(54, -15);
        // For grade 0 this text is not handed on, so it goes on reading NOTHING.
        Text points = button.Label("NOTHING", 26).At(54, -37, 150, 30);
        // The lock is a child of the veil, so showing the veil in IncorrectChoice brings both.
        Image veil = button.Picture(ThemeArt.Plaque(theme), 300, 136).Tinted(Color.Hex("000000").WithAlpha(0.5f)).Hidden();
        veil.Picture(Art.Icon("locked", 60)).At(-84, 0);
        return new()
        {
            name = $"{Sheet1005.Grades[grade]} WHEEL",
            pointText = grade == 0 ? null : points,
            wheel = wedges.SceneObject,
            frame = frame.SceneObject,
            startIndex = grade * 4,
            buttonAnim = place.AnimateFromRest(
                new Clip("Ready"), new Clip("CorrectChoice", 1).Beating(glow).Scale(place, 1.08f, 1.08f).Loops(), new Clip("IncorrectChoice").Show(veil)),
        };
    }

    static void AddSpinButton(WheelFeature picker, Component sides, Theme theme)
    {
        Image bet = sides.Board(theme, 214, 76).At(SideX, -126).Scaled(SideScale);
        bet.Label("TOTAL BET", 17).At(0, 15);
        picker.totalBetText = bet.Number("10,000,000", 30).At(0, -10, 170, 34);

        RectTransform spin = sides.Box("spin").At(SideX, -242);
        Button button = spin.RoundButton("", Tone.Green, 160).Click(picker.StartSpin);
        button.Label("SPIN", 50).At(0, 4);
        // Relies on Box giving its object a CanvasGroup, as do the frames of the wheel and the
        // groups of the points.
        picker.spinButton = spin.GetComponent<CanvasGroup>()!;
        picker.spinButtonImage = button.GetComponent<Image>()!;
        picker.spinButtonAnimCurve = Curves.Ease(Ease.OutBack);
        Image clock = spin.Picture(Art.Badge(), 60, 52).At(70, -56);
        picker.countDownRoot = clock.SceneObject;
        picker.countDownText = clock.Label("30", 30).At(0, 2);

        // Starts fully clear instead of hidden, over the middle of the wheel.
        picker.needMorePointsTooltip = sides.Picture(Art.Draw(new Picture("more-points", 440, 100, c =>
        {
            ThemeArt.DrawPlaque(c, theme, new SKRect(4, 4, 436, 94));
            using SKPath words = Lettering.Fit("YOU NEED MORE POINTS", new SKRect(34, 30, 406, 68));
            c.Draw(words, Ink.Fill(SKColors.White));
        }))).At(0, WheelY).Tinted(Color.White.WithAlpha(0));
    }

    static void AddFlashes(WheelFeature picker, Component face, Theme theme)
    {
        // The first flash bursts from the middle of the wheel, growing from 0.5 to 1.5. The second
        // grows from 0.1 to 0.9 and sits 172.8 higher, over the wedge at the top.
        picker.gradeSkel = Flash("grade flash", 0.5f, 0.5f, 1.5f);
        picker.hitSkel = Flash("hit flash", 0.9f, 0.1f, 0.9f).At(0, WheelSize * 0.36f);

        SkeletonGraphic Flash(string name, float seconds, float from, float to)
        {
            Transform parts = SceneObject.Blueprint(name).Transform;
            SpriteRenderer light = parts.Sprite(Art.Rays()).Sized(520, 520).Tinted(theme.Accent).Hidden();
            light.SharedMaterial = LightParts.Shining();
            // The light is shown until just before the clip ends, so it doesn't stay on after a
            // hit.
            return (SkeletonGraphic)new Figure(name, parts).Moves(
                new Clip("idle").Hide(light), new Clip("hit", seconds).During(light, 0, seconds - 0.01f).Scale(light, from, to).Fade(light, 1, 0)).PutInto(face);
        }
    }
}

/*
 * Lays three things over the cabinet's canvas: locks on the jackpot plates, lights behind a won
 * jackpot, and a popup for each kind of jackpot. Each of the three Add methods builds its parts,
 * gives them one animator and stores that in the machine's slot UI, which must exist before. The
 * UI then drives them through the parameter and trigger names of PiggyUI. OverPlate puts locks and
 * lights on the plates, while ShowOnly, Declare and Lead help to build the clips and transitions.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.Piggy;
using SlotGame.UI;

/// <summary>Locks on the jackpots that the bet hasn't opened, and the show of one that a piggy has won.</summary>
partial class PiggyLooks<T>
{
    /// <summary>
    /// Both the length of the popup's clips and the durations given to the UI, so the two can't
    /// drift apart.
    /// </summary>
    const float PopupTime = 2.6f;

    PiggyUI UI => Machine.slotUI;

    static AnimatorCondition When(string parameter, ConditionMode mode = ConditionMode.If, int value = 0) => new() { parameter = parameter, mode = mode, value = value };

    /// <summary>
    /// Lead only adds a transition, so the parameters in its conditions have to be declared here.
    /// The animator must already have its controller.
    /// </summary>
    static void Declare(Animator animator, ParameterKind kind, float initial, params string[] names) =>
        animator.Controller!.parameters.AddRange(names.Select(name => new AnimatorParameter { name = name, kind = kind, initial = initial }));

    static void Lead(Animator animator, string from, string to, params List<AnimatorCondition> conditions) =>
        animator.Controller!.transitions.Add(new AnimatorTransition { from = from, to = to, conditions = conditions });

    /// <summary>
    /// Names each part in each clip, shown or hidden, so nothing stays over from the state before.
    /// An index of -1 hides them all.
    /// </summary>
    static Clip ShowOnly(Clip clip, RectTransform[] parts, int shown) =>
        parts.Index().Aggregate(clip, (made, part) => part.Index == shown ? made.Show(part.Item) : made.Hide(part.Item));

    RectTransform OverPlate(Component parent, int jackpot)
    {
        RectTransform plate = cabinet.JackpotPlates[jackpot].RectTransform;
        // Adds the offsets of the plate and its direct parent, no more levels than that, and reads
        // them once: a plate that moves later leaves its box behind.
        Vector2 place = plate.AnchoredPosition + ((RectTransform)plate.Parent!).AnchoredPosition;
        return parent.Box($"jackpot {jackpot}", plate.Size.X, plate.Size.Y).At(place.X, place.Y);
    }

    void AddLocks()
    {
        const string Unset = "Unset";
        int count = cabinet.Sheet.BenefitRanges.Length;
        RectTransform root = Canvas.Box("locks");
        // Counts down from Mini: if Mini is 4 and there are three ranges, the locks lie on
        // jackpots 3, 2 and 1. The lock at index i belongs to grade i + 1, which its button passes
        // on when clicked.
        RectTransform[] locks = [.. Enumerable.Range(1, count).Select(grade => OverPlate(root, PiggyRules.Mini - grade))];
        UI.jackpotHUD = Machine.GetComponentInChildren<JackpotHUD>(true)!;
        UI.unlockBetPrefix = "BET ";
        UI.unlockBetTexts = [.. locks.Select((box, i) =>
        {
            float width = box.SizeDelta.X - 22;
            Button button = box.PictureButton(Art.Pill()).At(0, -9, width, 30).Click(UI.OnJackpotButtonClicked, i + 1).Aside();
            button.Picture(Art.Icon("locked", 34)).At(-width / 2 + 12, 4);
            return button.Label("BET 100,000", 19).At(12, 0, width - 44, 24);
        })];

        List<Clip> clips = [new(Unset)];
        // With three locks, grade 2 leaves only the lock at index 2 in place. "Opened 2" lets the
        // one at index 1 fly off, and "Shut 2" slams the one at index 2 in. A grade that rises by
        // several steps moves just the last lock; the others vanish at once.
        for (int grade = 0; grade <= count; grade++)
            clips.AddRange(Showing($"Still {grade}", grade, -1), Showing($"Opened {grade}", grade, grade - 1), Showing($"Shut {grade}", grade, grade));
        Animator animator = UI.jackpotAnimator = root.Animate([.. clips]);
        // Begins at NoGrade, which has to lie outside 0 to count, so that "Unset" waits for a real
        // grade.
        Declare(animator, ParameterKind.Int, PiggyUI.NoGrade, PiggyUI.ANIM_GRADE);
        Declare(animator, ParameterKind.Bool, 0, PiggyUI.ANIM_UP, PiggyUI.ANIM_DOWN);
        Declare(animator, ParameterKind.Trigger, 0, PiggyUI.ANIM_CHANGED, PiggyUI.ANIM_WIN);
        // The first grade leads from "Unset" to a still picture. Later changes need the trigger, a
        // direction and the grade together.
        for (int grade = 0; grade <= count; grade++)
        {
            Lead(animator, "", $"Opened {grade}", When(PiggyUI.ANIM_CHANGED), When(PiggyUI.ANIM_UP), Is(grade));
            Lead(animator, "", $"Shut {grade}", When(PiggyUI.ANIM_CHANGED), When(PiggyUI.ANIM_DOWN), Is(grade));
            Lead(animator, Unset, $"Still {grade}", Is(grade));
        }

        static AnimatorCondition Is(int grade) => When(PiggyUI.ANIM_GRADE, ConditionMode.Equals, grade);

        // The locks below the grade are off; the one that moves flies off or slams in.
        Clip Showing(string name, int grade, int moving)
        {
            Clip clip = new(name, 0.5f);
            // A lock that flew off was left faded and enlarged, so showing it sets its opacity and
            // scale anew.
            foreach ((int i, RectTransform box) in locks.Index())
                if (i >= grade)
                    clip.Show(box).Fade(box, 1, 1).Scale(box, i == moving ? 1.5f : 1, 1, Ease.OutBack);
                else if (i == moving)
                    clip.During(box, 0, 0.48f).Fade(box, 1, 0).Scale(box, 1, 1.7f);
                else
                    clip.Hide(box);
            return clip;
        }
    }

    void AddWonLights()
    {
        RectTransform root = Canvas.Box("won jackpots");
        RectTransform[] lights = [.. Enumerable.Range(1, PiggyRules.Mini).Select(grade => OverPlate(root, grade).Hidden().With(light =>
        {
            light.Glow(Color.Hex("ffd870").WithAlpha(0.6f)).Sized(300, 130).Twinkling(0.1f, 0.4f);
            light.Sparkles(180, 60, 10);
        }))];
        // All states hang on one number: a win grade of 2 shows the light at index 1, and NoGrade
        // puts all of them out.
        UI.jackpotEffectAnimator = root.Animate([
            ShowOnly(new Clip("None"), lights, -1).When(PiggyUI.ANIM_WINGRADE, PiggyUI.NoGrade),
            .. lights.Select((_, i) => ShowOnly(new Clip($"Won {i + 1}"), lights, i).When(PiggyUI.ANIM_WINGRADE, i + 1))]);
    }

    void AddJackpotPopup()
    {
        const string Rest = "Rest";
        RectTransform root = Canvas.Box("jackpot popup");
        List<Text> amounts = [];
        // The order of PopupTriggers decides the grade, and with it the colour, the symbol and the
        // place of the amount in the list. The list is filled while these clips are made, so it
        // can be handed over only afterwards.
        UI.jackpotPopupAnimator = root.Animate([new Clip(Rest), .. PiggyUI.PopupTriggers.Select((trigger, i) =>
        {
            int grade = i + 1;
            Color color = Shades.Of(gradeTones[grade]).Main.ToColor();
            RectTransform show = root.Box(trigger).Hidden();
            AddShutDoors(show, Color.Lerp(Color.Hex("a49ca8"), color, 0.12f));
            RectTransform card = show.Box("card").At(0, -10);
            card.Rays(color, 820);
            card.Burst(50, 1200, Art.TurningCoin(1), Art.Gem(gradeTones[grade]));
            card.Picture(Art.Icon(Theme.IconOf(cabinet.Sheet.FindSymbol(PiggyRules.JackpotPiggy + grade)!), 200)).At(0, 150).Swaying(8, 0.7f);
            card.Word($"{trigger.ToUpperInvariant()} JACKPOT", color, 92, 780).At(0, 0);
            Board(card, 500, 110).At(0, -130);
            amounts.Add(card.Number("100,000,000", 64).At(0, -129, 430, 76));
            // The popup has faded out at 2.55 seconds and is switched off at 2.56, both before the
            // clip ends at 2.6.
            return new Clip(trigger, PopupTime).During(show, 0, PopupTime - 0.04f).Scale(card, 0.4f, 1, Ease.OutBack, 0, 0.35f)
                .Along(show, AnimatedProperty.Alpha, (0, 0), (0.15f, 1), (PopupTime - 0.25f, 1), (PopupTime - 0.05f, 0)).Then(Rest);
        })]);
        UI.jackpotPopupCoinTexts = [.. amounts];
        // As long as the card takes to spring up.
        UI.jackpotPopupDelay = 0.35f;
        UI.jackpotPopupMiniDuration = UI.jackpotPopupMinorDuration = UI.jackpotPopupMajorDuration = UI.jackpotPopupMegaDuration = PopupTime;
    }
    /// <summary>The machine's own doors, in dim light.</summary>
    void AddShutDoors(RectTransform show, Color light)
    {
        // The right door is the left one mirrored. Each reaches 1 past the middle, so no gap shows
        // between them.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            show.Picture(Door, DoorWidth, DoorHeight).At(side * (DoorWidth / 2 - 1), 0).Tinted(light).Transform.LocalScale = new Vector3(-side, 1, 1);
    }
}

/*
 * Builds the free spin visuals of the cabinet and wires them to the machine's components. Each Add
 * method creates objects, gives them clips and stores them in the fields that the game code uses.
 * The two sides meet in names: clips are called after the constants or strings that the components
 * play, so a name changed on one side breaks the animation. The drawing helpers at the end make
 * the pictures for the methods above.
 */
namespace Pelmora.Content.S1016;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1016;
using SlotGame.Popup;

/// <summary>The choice of a spell, its flag, the mirror, and the pick for extra spins.</summary>
partial class Looks1016
{
    /// <summary>
    /// Indexed by the position of the card, so the order and number must match the Choices of the
    /// sheet.
    /// </summary>
    static readonly string[] choiceWords = ["MIRROR + FEW LETTERS", "3 MATCHING REELS", "NO LETTERS"];

    static void AddChoice(Cabinet<SlotMachine1016> cabinet)
    {
        const float PickTime = 0.9f;
        ChoicePopup popup = new Cards(cabinet.Theme, false, cabinet.Sheet).Choice(cabinet.Sheet.FreeSpins!.Choices);
        // A fresh event drops listeners that Choice may have added. ChoicePopup1016 subscribes in
        // its Awake and closes the popup from the pick clip instead.
        popup.onChoiceClicked = new();
        ChoicePopup1016 own = popup.Add<ChoicePopup1016>();
        own.pickSound = own.Sound(Sounds.Magic).With(sound => sound.depth = 1);
        own.openSound = own.Sound(Sounds.FreeSpinsStart).With(sound => sound.depth = 1);
        List<Clip> picks = [];
        foreach ((int index, Button card) in popup.choices.Index())
        {
            Text words = card.GetComponentsInChildren<Text>(true)[^1].Sized(226, 36);
            words.Content = choiceWords[index];
            words.Transform.Parent!.Sized(256, 66);
            RectTransform place = card.Transform.Parent!.RectTransform;
            // The close is called at 0.85 of 0.9 seconds, just inside the clip. The move is an
            // offset that brings the card to the middle: a card at X = 300 gets -300.
            Clip pick = new Clip(ChoicePopup1016.PickTrigger(index), PickTime).Call(PickTime - 0.05f, own.OnAnimationCloseComplete)
                .Move(place, default, new(-place.AnchoredPosition.X, 0), Ease.InOutCubic, 0.1f, 0.45f);
            // The chosen card grows to 1.12 while the others shrink to nothing.
            foreach (Button other in popup.choices)
                pick.Scale(other.Transform.Parent!, 1, other == card ? 1.12f : 0, other == card ? Ease.OutBack : Ease.InBack, 0, 0.35f);
            picks.Add(pick);
        }
        // The popup keeps its own controller, and the states and parameters of the picks are
        // copied into it. Its existing animations stay available beside the new ones, and
        // SetTrigger finds the Pick triggers.
        AnimatorController controller = popup.GetComponent<Animator>()!.Controller!, more = Animating.MakeController(popup, [.. picks]);
        controller.states.AddRange(more.states);
        controller.parameters.AddRange(more.parameters);
        cabinet.AddPopup(popup);
    }

    static void AddFlags(Cabinet<SlotMachine1016> cabinet, Vector2 window)
    {
        float y = window.Y / 2 + 16;
        FreeModeFlag flags = cabinet.Machine.freeModeFlag = cabinet.Item.Child<FreeModeFlag>("flags").At(0, y);
        // The numbers are indices into Choices and follow the order of choiceWords: mirror with
        // few letters, matching reels, no letters.
        flags.both = Flag(0, Tone.Pink);
        flags.clone = Flag(1, Tone.Blue);
        flags.high = Flag(2, Tone.Coral);

        // It is wider than the flags, and in their size it would cover the lower ends of the logo.
        SpriteRenderer rule = cabinet.Item.Sprite(Pennant($"PICTURE WINS IN A RING PAY X{Sheet1016.EnchantedFactor}", Tone.Green, 520), SortingOrders.Display + 1, "rule")
            .At(0, y - 4).Scaled(0.82f);
        cabinet.Machine.ShowByMode(rule, false);

        SkeletonAnimation Flag(int choice, Tone tone)
        {
            Transform parts = SceneObject.Blueprint("flag").Transform;
            SpriteRenderer cloth = parts.Sprite(Pennant(cabinet.Sheet.FreeSpins!.Choices[choice].Name.ToUpperInvariant(), tone));
            // Halt hides the cloth, so the entry has to show it again before it scales up.
            // HideFlag queues halt behind the exit, which leaves the flag hidden.
            return (SkeletonAnimation)new Figure("flag", parts).Moves(
                new Clip(FreeModeFlag.ANIM_HALT).Hide(cloth),
                new Clip(FreeModeFlag.ANIM_IN, 0.5f).Show(cloth).Scale(cloth, 0, 1, Ease.OutBack),
                new Clip(FreeModeFlag.ANIM_IDLE, 1.6f).Show(cloth).Pulse(cloth, 1.04f).Loops(),
                new Clip(FreeModeFlag.ANIM_OUT).Scale(cloth, 1, 0, Ease.InBack)).PutInto(flags, SortingOrders.Display + 2);
        }
    }

    static void AddMirror(Cabinet<SlotMachine1016> cabinet, Vector2 window)
    {
        SlotMachine1016 machine = cabinet.Machine;
        // The glass spans the mirrored reels: three cells of 200 would make it 600 wide.
        float width = Sheet1016.MirroredReels.Length * cabinet.Layout.Cell.X;
        ClonedReelEffect1016 mirror = machine.clonedReelMask = cabinet.Item.Child<ClonedReelEffect1016>("mirror").Hidden();
        SpriteRenderer glass = mirror.Sprite(Mirror(width, window.Y), SortingOrders.Frame - 2);
        mirror.animator = mirror.Animate(
            new Clip(ClonedReelEffect1016.ResumeTrigger).Show(glass).Fade(glass, 0, 1),
            new Clip(ClonedReelEffect1016.CloseTrigger, 0.45f).Fade(glass, 1, 0, Ease.InQuad).Hide(glass, 0.44f));
        machine.clonedEffectSound = machine.Sound(Sounds.Anticipation);
        // Reels 0 and 4 come first and the mirrored reels last.
        machine.reelStopOrderInCloned = [0, 4, .. Sheet1016.MirroredReels];
        machine.unClonedReelsOverrideData.spinSpeed = 26;
        machine.clonedReelsOverrideData.spinSpeed = 14;
        machine.clonedReelSlowDownTrigger = Trigger(ReelState.Slowdown, Sounds.Slam);
        // Shares the condition that Trigger has just filled, so the shake comes with the slam.
        machine.clonedReelSlowDownTrigger.conditions[0].OnFit.Bind(machine, nameof(machine.Shake));
        machine.clonedReelWindTrigger = Trigger(ReelState.Wind, Sounds.Whoosh);

        ReelStateConditionTrigger Trigger(ReelState state, SoundClip sound)
        {
            ReelStateConditionTrigger trigger = machine.Child<ReelStateConditionTrigger>($"mirror {state}");
            trigger.slotMachine = machine;
            trigger.reelGroup = machine.reelGroup;
            trigger.targetReelState = state;
            // Names just the first of the mirrored reels, so that one reel's change of state
            // stands for the group and the sound isn't repeated for each.
            trigger.conditions = [new() { reelIndex = Sheet1016.MirroredReels[0] }];
            trigger.conditions[0].OnFit.Bind(trigger.Sound(sound), nameof(SlotGame.Sound.SoundPlayer.Play));
            return trigger;
        }
    }

    static void AddPick(Cabinet<SlotMachine1016> cabinet, Vector2 window)
    {
        // The reveal outlasts RevealTime by 0.3 seconds. Its orb starts to shrink 0.2 before the
        // end, which is 0.1 after RevealTime.
        const float Shown = RetriggerSelector.RevealTime + 0.3f;
        RetriggerSelector selector = cabinet.Machine.retriggerSelector = cabinet.Item.Child<RetriggerSelector>("pick");
        selector.selectSound = selector.Sound(Sounds.Unlock);
        selector.prompt = selector.Sprite(Pennant("PICK A FAIRY!", Tone.Green), SortingOrders.Display + 8).At(0, window.Y / 2 + 12).Scaled(1.1f).Breathing(0.05f, 0.9f).Hidden().SceneObject;

        Transform parts = SceneObject.Blueprint("pick").Transform;
        // The question is shown while the player may pick. Each extra spin count then gets two
        // orbs, a gold one for a hit and a smaller grey one for a miss.
        SpriteRenderer question = parts.Sprite(Orb("?", Tone.Purple));
        (string Name, SpriteRenderer Orb, float Scale)[] reveals = [.. Sheet1016.ExtraSpinCounts.SelectMany(count => new[]
        {
            (ScatterSymbol1016.HIT(count), parts.Sprite(Orb($"+{count}", Tone.Gold)), 1.06f),
            (ScatterSymbol1016.LOSE(count), parts.Sprite(Orb($"+{count}", Tone.Grey)), 0.8f),
        })];
        // The full set goes to ShowOnly in each clip, so that an orb from the clip before doesn't
        // stay visible.
        Component[] orbs = [question, .. reveals.Select(reveal => reveal.Orb)];
        // One second longer than the selector waits, so the ready clip doesn't run out before the
        // automatic close.
        float patience = selector.autoCloseDuration + 1;
        // The ready clip pulses with three keys a second: the question grows from 0 to 0.76 at i =
        // 1, then goes to 0.66 at i = 2, and so on. A patience of 6 gives 18 such keys.
        Figure figure = new Figure("pick", parts).Moves(
        [
            new Clip("rest").ShowOnly(orbs),
            new Clip("ready", patience).ShowOnly(orbs, question)
                .Along(question, AnimatedProperty.Scale, [(0, 0), .. Enumerable.Range(1, (int)(patience * 3)).Select(i => (i / 3f, 0.66f + i % 2 * 0.1f))]),
            .. reveals.Select(reveal => new Clip(reveal.Name, Shown).ShowOnly(orbs, reveal.Orb)
                .Along(reveal.Orb, AnimatedProperty.Scale, (0, 0.4f), (0.2f, reveal.Scale * 1.15f), (0.35f, reveal.Scale), (Shown - 0.2f, reveal.Scale), (Shown, 0))),
        ]);
        ScatterSymbol1016 scatter = cabinet.Symbol(Sheet1016.Scatter).Add<ScatterSymbol1016>();
        scatter.baseSortingOrder = SortingOrders.Frame;
        scatter.skeletonAnimation = ((SkeletonAnimation)figure.PutInto(scatter, scatter.baseSortingOrder)).At(0, 16);
        // Has to equal the name of the ready clip above.
        scatter.readyAnimation = "ready";
        scatter.clickCollider = scatter.Add<TapArea>();
        scatter.clickCollider.size = cabinet.Layout.Cell * Placing.Unit;
    }

    /// <summary>
    /// The picture's name holds words and tone, which keeps the gold and the grey orb of the same
    /// count apart.
    /// </summary>
    static Sprite Orb(string words, Tone tone) => Art.Draw(new Picture($"fairyorb-{words}-{tone}", 124, 124, c =>
    {
        Shades glass = Shades.Of(tone);
        c.Disc(62, 62, 55, Ink.Line(SKColors.White, 7).Soft(3));
        c.Disc(62, 62, 54, Ink.Round(50, 42, 76, glass.Light, glass.Main, glass.Dark));
        c.Oval(62, 28, 30, 14, Ink.Fill(SKColors.White.Fade(0.35f)));
        Write(c, words, new SKRect(24, 34, 100, 90), glass.Edge);
    }));

    /// <summary>
    /// Both ends are notched: at a width of 300 the notches reach in to 22 and 278. The words keep
    /// to 36 through 264, clear of them.
    /// </summary>
    static Sprite Pennant(string words, Tone tone, float width = 300) => Art.Draw(new Picture($"pennant-{words}", width, 46, c =>
    {
        Shades cloth = Shades.Of(tone);
        using SKPath shape = Shapes.Traced($"M4 4 H{width - 4} L{width - 22} 23 L{width - 4} 42 H4 L22 23 Z");
        c.Draw(shape, Ink.Around(Shades.Of(Tone.Gold).Light, 5));
        c.Draw(shape, Ink.Down(4, 42, cloth.Main, cloth.Dark));
        Write(c, words, new SKRect(36, 11, width - 36, 35), cloth.Edge);
    }));

    static void Write(SKCanvas c, string words, SKRect box, SKColor edge)
    {
        using SKPath letters = Lettering.Fit(words, box);
        // The edge goes first, so that the white fill covers the part of it that runs into the
        // letters.
        c.Draw(letters, Ink.Around(edge, 6));
        c.Draw(letters, Ink.Fill(SKColors.White));
    }

    static Sprite Mirror(float width, float height) => Art.Draw(new Picture("fairymirror", width + 16, height + 16, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        // The margin of 8 leaves room for the frame, whose line of 14 reaches 7 beyond the glass.
        SKRect glass = SKRect.Create(8, 8, width, height);
        SKColor pale = Ink.Rgb("bfe8ff", 0.16f), gleam = SKColors.White.Fade(0.26f);
        c.Box(glass, 22, Ink.Shade(Ink.Across(0, 0, width, height, pale, gleam, pale, pale, pale, gleam, pale)));
        c.Box(glass, 22, Ink.Line(gold.Edge, 14));
        // Narrower than the dark line below it, so 2 of that line stay visible on either side of
        // the gold.
        c.Box(glass, 22, Ink.Line(Ink.Across(0, 0, width, height, gold.Shine, gold.Main, gold.Light, gold.Dark, gold.Light), 10));
    }));
}

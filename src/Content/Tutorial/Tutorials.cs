/*
 * Builds one template for each tutorial chapter and puts them into a content bundle, with a table
 * that ties each to its TutorialChapter. Each method makes its chapter with Template.Ui, fills it
 * with the helpers of LessonParts and hands it the objects and texts it has to work with. Step
 * also appends its panel to stepList, so the order of the Step calls is the order of that list.
 * Buttons and touch areas call back into the chapter, for example OnNextStep.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Tutorial;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame.Sound;
using Target = Keltro.Tutorial.TutorialSpot.Target;

/// <summary>The chapters of the tutorial, as Captain Inkwell tells them.</summary>
public static class Tutorials
{
    public static readonly ContentBundle Bundle = new("tutorial", bundle =>
    {
        (TutorialChapter Chapter, BaseTutorial Template)[] chapters =
        [
            (TutorialChapter.Welcome, Welcome()), (TutorialChapter.PlaySlot, PlaySlot()), (TutorialChapter.UnlockSea, UnlockSea()),
            (TutorialChapter.NewSea, NewSea()), (TutorialChapter.FirstVisitToSea, FirstVisit()), (TutorialChapter.MissionPass, MissionPass()),
        ];
        // The list is filled once, and both the bundle and the table draw from it. Calling a
        // method again for the table would make a second template that is not in the bundle, and a
        // chapter left out of the list is in neither.
        foreach ((_, BaseTutorial template) in chapters)
            bundle.Add(template.OnLayer(Keltro.DrawingLayers.Tutorial));
        bundle.Add(TutorialSystem.INFO_NAME, new TutorialInfo
        {
            items = [.. chapters.Select(row => new TutorialInfo.Item { chapter = row.Chapter, tutorial = row.Template.SceneObject })],
        });
    });

    static WelcomeTutorial Welcome()
    {
        WelcomeTutorial chapter = Template.Ui<WelcomeTutorial>();
        // The greeting takes longer to read.
        chapter.introAutoSkipTime = 7;
        chapter.Dark().Filling();

        RectTransform greeting = chapter.Step("greeting");
        greeting.Bubbles(1200, 800, 8).Pinned(Side.Bottom);
        greeting.Headline("WELCOME ABOARD!", "ffd04a", "1b5fd6", 820, 130).At(0, 262).Breathing();
        RectTransform scene = greeting.Box("scene").At(0, -40).Scaled(1.15f);
        scene.Says("CAPTAIN INKWELL", "Ahoy, sailor! This is Pelmora, where every reel hides a treasure. Stay close: I have an arm to spare.", -220, -115, motion: GuideFigure.Talk);
        greeting.Button("AYE AYE!", Tone.Green, 280).At(110, -180).Click(chapter.SkipIntro);

        // All that belongs to the chest goes into gift, so that the clips below scale it as one;
        // the captain stands outside it in his own box.
        RectTransform bonus = chapter.Step("bonus"), gift = bonus.Box("gift").At(270, 20);
        gift.Rays(SeaParts.Sunlight.WithAlpha(0.55f), 620).At(0, 30);
        gift.CoinFountain(9, 760).At(0, 40);
        gift.Picture(Art.Chest(true, Tone.Gold, 300)).At(0, 50).Breathing();
        gift.Sparkles(420, 320, 16).At(0, 40);
        gift.Title("START BONUS", 58).At(0, 255);
        gift.Amount(Art.Coin(128), "8,888,888", out chapter.bonusText, 60).At(10, -135);
        gift.Sound(Sounds.ChestOpen).triggerType = AudioTriggerType.OnEnable;
        Button collect = gift.Button("COLLECT", Tone.Green, 300).At(0, -245).Click(chapter.Collect);
        bonus.Box("scene").At(-95, -40).Scaled(0.9f)
            .Says("FOR YOU", "Nobody sails with empty pockets! These are from my own chest, so don't tell the crab.", -430, -110);
        chapter.bonusAnimator = gift.Animate(
            new Clip("Open", 0.45f).Scale(gift, 0.4f, 1, Ease.OutBack), new Clip(chapter.bonusTrigger, 0.5f).Pulse(gift, 1.08f).Hide(collect));
        return chapter;
    }

    static PlaySlotTutorial PlaySlot()
    {
        PlaySlotTutorial chapter = Template.Ui<PlaySlotTutorial>();
        RectTransform card = chapter.Step("card");
        card.PointAt(Target.SlotCard, SlotCards.Width + 30, SlotCards.Height + 50, 20, chapter.OnNextStep);
        card.Says("PICK A MACHINE", "A fine one to begin with! Give it a tap, and in we go!", 460, -170, facesLeft: true);

        AddSpin("first spin", "YOUR FIRST SPIN", "Tap the green button! Matching symbols pay, from left to right.");
        AddSpin("second spin", "ONCE MORE!", "Every spin fills the bar up top. New levels open new machines, and soon a sea of your own.");
        return chapter;

        // Both spins need the same spot, hand and touch area and differ only in their words. The
        // captain stands at -150, -170, which puts his balloon at 100, 35.
        void AddSpin(string name, string heading, string words)
        {
            RectTransform panel = chapter.Step(name);
            panel.PointAt(Target.SpinButton, 156, 156, 205, chapter.OnNextStep);
            panel.Says(heading, words, -150, -170);
        }
    }

    static UnlockSeaTutorial UnlockSea()
    {
        UnlockSeaTutorial chapter = Template.Ui<UnlockSeaTutorial>();
        // The prologue and the story are no steps: they are handed over as prologueObject and
        // introObject and stay out of stepList, which begins with the store.
        RectTransform prologue = chapter.Box("prologue").Filling();
        prologue.Says("YOUR OWN SEA", "All yours, from sand to surface! A little quiet, I grant you. Shall I tell you who lives here?", -260, -150, motion: GuideFigure.Talk);
        prologue.Button("TELL ME", Tone.Green, 230).At(10, -110).Click(chapter.OnIntroPlay);
        prologue.Button("SKIP", Tone.Blue, 160).At(215, -110).Click(chapter.OnIntroSkip);
        chapter.prologueObject = prologue.SceneObject;
        chapter.introObject = Story(chapter, out chapter.introText);

        RectTransform menu = chapter.Step("store");
        menu.PointAt(Target.FishStoreButton, 132, 140, 200, chapter.OnNextStep);
        menu.Says("FIRST, A FISH", "A sea without fish is only wet. Off to the STORE: the first one is on me.", 150, -110, facesLeft: true);

        RectTransform fish = chapter.Step("fish");
        // PointAt returns nothing, and the chapter has to hold both the spot and the touch area.
        // The two are siblings in the panel, so moving one leaves the other behind, and their
        // sizes have to be changed together.
        chapter.growFishArrow = fish.Spot(236, 256);
        chapter.growFishArrow.Hand(60, 70);
        chapter.growFishButton = fish.Tap(236, 256, chapter.OnNextStep).RectTransform;
        fish.Says("THAT ONE!", "A rare beauty, and free for you. Tap the card for a closer look.", 460, -170, facesLeft: true);

        RectTransform buy = chapter.Step("buy");
        buy.PointAt(Target.BuyButton, 310, 128, 15, chapter.OnNextStep);
        // SaysBelow puts him at -490, -205 and the balloon at 260 + 125 - 490 = -105, -230, which
        // leaves the middle to the button.
        buy.SaysBelow("TAKE HER HOME", "Every fish brings hearts. Hearts move the sea's story on, and the story pays in coins.");

        RectTransform exit = chapter.Step("exit");
        exit.PointAt(Target.FishStoreCross, 128, 128, -35, chapter.OnNextStep);
        // The gauge that her hearts fly to stays in view.
        exit.Says("A FINE CATCH", "She can't wait to see her new home. Close the store, and watch her dive in!", 460, -170, facesLeft: true);

        RectTransform back = chapter.Step("back");
        back.PointAt(Target.WayOutOfSea, 136, 176, 135, chapter.OnNextStep);
        back.Says("BACK TO THE REELS", "Spins win the pearls that buy more fish. Look in now and then: feeding time pays!", 330, -110, facesLeft: true);
        return chapter;
    }

    static NewSeaTutorial NewSea()
    {
        NewSeaTutorial chapter = Template.Ui<NewSeaTutorial>();
        // The hand and the touch area are children of the spot here, so they go along when
        // selectPointRoot is moved.
        RectTransform panel = chapter.Step("sea"), spot = panel.Spot(400, 350);
        chapter.selectPointRoot = spot;
        chapter.selectPoint = spot.Hand(30, 0);
        chapter.selectPointOffset = new Vector2(60, -50);
        spot.Tap(400, 350, chapter.OnSelectSea);
        // The scale works on places too: the captain ends up at -150 - 0.8 * 450 = -510, his
        // balloon at -310.
        panel.Box("scene").At(-150, 40).Scaled(0.8f).Says("NEW WATERS!", "Not even I have been there. Well, not this week. Tap it, and we set sail!", -450, -20);
        return chapter;
    }

    static FirstVisitToSeaChapter FirstVisit()
    {
        FirstVisitToSeaChapter chapter = Template.Ui<FirstVisitToSeaChapter>();
        chapter.introObject = Story(chapter, out chapter.introText);
        return chapter;
    }

    /// <summary>In a corner, to leave the sea in view.</summary>
    static SceneObject Story(Component chapter, out Text words)
    {
        // The caller gets the whole panel and, through out, the text inside it. An out argument
        // has to be a variable, so introText must stay a field in both chapters that use this.
        RectTransform panel = chapter.Box("story").Pinned(Side.BottomLeft);
        words = panel.Says("THE STORY", "", 175, 165, motion: GuideFigure.Talk);
        return panel.SceneObject;
    }

    static MissionPassChapter MissionPass()
    {
        const float X = -440, Y = -190;
        MissionPassChapter chapter = Template.Ui<MissionPassChapter>();
        chapter.Dark().Filling();
        chapter.highlightPanel = chapter.Box("lifted").Filling().Add<HighlightPanel>();
        RectTransform steps = chapter.Box("steps").Filling();

        RectTransform intro = chapter.Step("intro", steps);
        intro.Captain(GuideFigure.Talk, enters: false).At(X, Y);
        // Balloon reckons from the captain's place, so it gets the same X and Y and lands at -190,
        // 15. The next step repeats them without a captain, which keeps its balloon in the same
        // place.
        intro.Balloon("THE MISSION PASS", "Orders from the bridge! There are new missions every day, and each one earns you pass points.", X, Y);

        chapter.Step("level", steps).Balloon("POINTS FILL THE BAR", "Each time it is full, your pass goes up a level. You have until the season ends.", X, Y);

        chapter.Step("reward", steps)
            .SaysBelow("A PRIZE EVERY LEVEL", "The lower lane is free for all hands. The upper one, like this, comes with the pass.", facesLeft: true);

        // A plain box instead of Spot, so this step adds no ring and no dark of its own; the
        // chapter already has one dark layer behind it all.
        RectTransform unlock = chapter.Step("unlock", steps), spot = unlock.Box("spot");
        spot.Add<TutorialSpot>().target = Target.PassUnlockButton;
        spot.Hand(200, 26);
        spot.Tap(400, 100, chapter.OnNextStep);
        unlock.Says("HAVE A LOOK", "This shows what the pass holds. Looking costs nothing, and the free lane is yours anyway.", -X, -90, facesLeft: true);

        RectTransform skip = chapter.Box("skip").Filling();
        // Filling stretches the touch area over its parent, so the size of 0 doesn't matter. The
        // panel is kept out of the steps and handed over as skipPanel, so that it can be switched
        // apart from them.
        skip.Tap(0, 0, chapter.OnNextStep).Filling();
        skip.Label("TAP TO CONTINUE", 28).Pinned(Side.Bottom, 0, 18).Twinkling();
        chapter.skipPanel = skip.SceneObject;
        return chapter;
    }
}

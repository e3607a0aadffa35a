/*
 * Puts the talking octopus on the lobby's front canvas and gives him his lines, sounds, icons and
 * two routes. The small talk route enters from the right, stops in the middle and above the store,
 * and leaves on the left; the news route comes from the left, stops above the store and goes back.
 * Add fills in the manager and the character, while Start, Swim and Stay make the steps and
 * Bubbles and Highlight make what accompanies them. The menus must exist first, because the
 * highlights are hung on their buttons.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Lobby;
using Keltro.Lobby.NPC;
using Pelmora.Engine;

/// <summary>What Captain Inkwell says, and the ways he swims.</summary>
static class Guide
{
    static readonly string[] smallTalk =
    [
        "Eight arms, and not one of them can find my spectacles.", "I once arm-wrestled a kraken. Best of eight. It took all week.",
        "Tap a fish, and it comes to say hello. Dreadfully nosy lot.", "Three hearts I have, and this sea has won every one.",
        "Never play cards with a shark. Or with me: so many sleeves!", "Forty years a captain, and I never needed a ship.",
        "The crab owes me nine pearls. He keeps sidestepping the matter.", "That cloud of ink? Not mine. I was never startled in my life.",
        "A fed fish is a generous fish. Once an hour, mind!", "Smile! I hear they vote for pictures of seas like this.",
    ];

    /// <summary>
    /// Reads the Store, Stock and Map buttons, so OceanMenus has to have finished its constructor
    /// before this is called.
    /// </summary>
    public static LobbyNpcManager Add(RectTransform screen, OceanMenus menus)
    {
        LobbyNpcManager manager = screen.Box("guide").Filling().Add<LobbyNpcManager>();
        ChatterboxNPC guide = manager.chatterboxNPC = manager.Box("captain inkwell").Filling().Hidden().Add<ChatterboxNPC>();
        RectTransform body = guide.Box("body");
        body.Bubbles(60, 500, 2).At(-50, 20);
        guide.npc = body.SceneObject;
        // The clip names used in the steps below must be ones that GuideFigure gives this figure,
        // which is why they are taken from its constants.
        guide.skeletonAnimation = GuideFigure.PutInto(body);
        guide.speechBubble = Bubbles(guide);
        guide.speechBubbleOffset = new Vector2(0.09f, 0.19f);
        guide.moveSFX = manager.Sound(Sounds.Bubbles);
        guide.messageSFX = manager.Sound(Sounds.Pop);
        guide.iconList = [SeaParts.Heart, Art.Icon("musical-notes", 64), Art.Icon("anchor", 64), Art.Icon("teacup-without-handle", 64), Art.Pearl()];
        guide.smallTalkList = smallTalk;
        guide.infoInventoryMessage = "Full to the gills! The newcomers are waiting in MY FISH.";
        guide.infoNewFishMessage = "Ahoy! New faces in the STORE. I have inspected them personally.";
        guide.infoBuyFishMessage = "Splendid! More fish, more story. To the STORE, sailor!";
        guide.infoOceanStoryMessage = "This tale is told, sailor. The MAP shows where the next one begins.";
        guide.infoFishShopEffect = Highlight(menus.Store);
        guide.infoInventoryEffect = Highlight(menus.Stock);
        guide.infoOceanStoryEffect = Highlight(menus.Map);

        // The wings lie 200 outside the left and right edges, so he can appear and vanish out of
        // sight.
        RectTransform port = manager.Box("left wing").Pinned(Side.Left, -200), starboard = manager.Box("right wing").Pinned(Side.Right, 200);
        RectTransform middle = manager.Box("middle").At(60, -20), shop = manager.Box("above the store").Pinned(Side.Bottom, -400, 270);
        guide.smalltalkReady = Start(starboard, 0.6f);
        // The figure is drawn facing right, so steps that go left are flipped. This one runs from
        // the right wing to the middle and he grows from 0.6 to 0.95 on the way, as if coming
        // nearer.
        guide.smalltalkMoveToCenter = Swim(middle, 3.5f, 0.95f, flip: true);
        guide.smalltalkStayAtCenter = Stay(GuideFigure.Talk, 6);
        guide.smalltalkMoveToShop = Swim(shop, 2.5f, 0.85f, flip: true);
        guide.smalltalkStayAtShop = Stay(GuideFigure.Idle, 3);
        guide.smalltalkMoveExit = Swim(port, 1.8f, 0.6f, flip: true);
        guide.infoReady = Start(port, 0.7f);
        // The only swim that isn't flipped, because it goes from the left wing rightwards to the
        // store.
        guide.infoMoveToShop = Swim(shop, 1.4f, 0.9f, flip: false);
        guide.infoStayAtShop = Stay(GuideFigure.Point, 5);
        guide.infoMoveExit = Swim(port, 1.5f, 0.6f, flip: true);
        return manager;
    }

    /// <summary>
    /// Sets the place and size from which a route begins. It has no duration or animation of its
    /// own, and it resets the speech bubble at its end.
    /// </summary>
    static LobbyNPC.MoveTask Start(Transform place, float size) =>
        new() { positionTarget = place, scale = new Vector2(size), resetSpeechBubble = LobbyNPC.Task.ResetSpeechBubbleType.End };

    /// <summary>
    /// A swim to a place within the given seconds. The height follows an ease that dips back before
    /// it starts and overshoots before it settles.
    /// </summary>
    static LobbyNPC.MoveTask Swim(Transform place, float seconds, float size, bool flip) => new()
    {
        positionTarget = place,
        duration = seconds,
        scale = new Vector2(size),
        flip = flip,
        animCurveY = Curves.Ease(Ease.InOutBack),
        taskAnimations = [new() { animationName = GuideFigure.Swim }],
    };

    /// <summary>
    /// Keeps him in place for the given seconds with a slight drift of 0.14, so that he doesn't
    /// freeze in the water.
    /// </summary>
    static LobbyNPC.StayTask Stay(string animation, float seconds) =>
        new() { duration = seconds, moveDistance = 0.14f, moveDuration = 1.2f, taskAnimations = [new() { animationName = animation }] };

    /// <summary>
    /// Makes two balloons, a small one for an icon and a wide one for a sentence. Speech returns
    /// the inner balloon, whose parent is the animated root, so placing and hiding go through
    /// Parent and the contents go into the balloon itself.
    /// </summary>
    static SpeechBubble Bubbles(Component guide)
    {
        SpeechBubble speech = guide.Box("speech").Add<SpeechBubble>();
        RectTransform thought = speech.Speech("thought", 130, 104, -30), line = speech.Speech("line", 380, 124, -130);
        line.Parent!.At(80, 0);
        thought.Parent!.At(-20, -14);
        line.Picture(Art.Plate(Tone.Coral), 210, 38).At(-66, 66).Label("CAPTAIN INKWELL", 19).At(0, 2);
        speech.bubbles = [new() { root = thought.Parent!.Hidden().SceneObject, image = thought.Picture(SeaParts.Heart, 92, 70).At(0, 3) },
    new() { root = line.Parent!.Hidden().SceneObject, message = line.Said("", 22).At(0, -2) }];
        return speech;
    }

    /// <summary>
    /// The mark is a child of the button, so it moves along with its menu. It starts hidden and is
    /// returned for the guide to show.
    /// </summary>
    static SceneObject Highlight(Button button)
    {
        RectTransform mark = button.Box("look here").Hidden();
        mark.Picture(HudParts.Ring(124, 6)).Tinted(SeaParts.Sunlight).Breathing(0.08f, 0.8f);
        mark.Sparkles(120, 120, 14);
        return mark.SceneObject;
    }
}

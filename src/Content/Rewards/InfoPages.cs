/*
 * Builds four help popups that differ only in their names, scenery and pages. Each field passes
 * its data to Make, which creates an InfoPagePopup, frames it with SceneWindow and turns every
 * Page record into a hidden box through AddPage. AddPage in turn uses Way to set out the pictures
 * with arrows between them. The popup receives the page boxes, the list, both arrows and a dot to
 * copy, and does the paging itself. All sizes derive from the constants at the top, while most
 * offsets inside a page are fixed numbers that suit them.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Help in pictures: each page is a way from one thing to the next, in front of the place that it is about.</summary>
public static class InfoPages
{
    const float Width = 1040;
    const float Height = 580;
    const float PageWidth = Width - 36;
    const float PictureSize = 160;

    public static readonly ContentBundle FishStore = Make("popup_fishstoreinfo", "FishStoreInfoPopup", "FISH STORE", Scenery.Reef, () =>
    [
        new("PLAY FOR PEARLS", "Spinning brings pearls and tickets.\nThe higher you bet, the more you find.",
            (Icon("slot-machine"), "SPIN"), (Reward(RewardType.pearl), "PEARLS"), (Reward(RewardType.ticket), "TICKETS")),
        new("BUY FISH", "Fish cost coins and pearls.\nNew kinds arrive as your level rises.",
            (Reward(RewardType.pearl), "PAY"), (Icon("tropical-fish"), "A NEW FISH"), (Icon("red-heart"), "POINTS")),
        new("ONE OF A KIND", "Swimmers cost tickets and pearls, and bring the most points.\nA sea has room for one of each.",
            (Reward(RewardType.ticket), "PAY"), (Icon("dolphin"), "A SWIMMER"), (Icon("red-heart"), "MANY POINTS")),
    ]);

    /// <summary>
    /// The words are fixed text. Rules they state, such as the three chapters here or the seven
    /// clams in ClamHarvest, are not read from the game and must be changed by hand when the game
    /// changes.
    /// </summary>
    public static readonly ContentBundle SeaStory = Make("popup_seastoryinfo", "SeaStoryInfoPopup", "SEA STORY", Scenery.Lagoon, () =>
    [
        new("FILL YOUR SEA", "Every fish that you buy or win adds its points to the story.",
            (Icon("tropical-fish"), "GET FISH"), (Icon("red-heart"), "POINTS"), (Icon("open-book"), "THE STORY")),
        new("WIN AT EVERY STEP", "Each step pays coins, and the end of a chapter pays most.",
            (Icon("red-heart"), "A STEP"), (Art.Chest(false, Tone.Gold, PictureSize), "A CHEST"), (Reward(RewardType.coin), "COINS")),
        new("DIVE ON", "The next sea opens when you finish all three chapters\nand reach its level.",
            (Art.Star(Tone.Gold, PictureSize), "THREE STARS"), (Icon("world-map"), "THE MAP"), (Icon("spouting-whale"), "A NEW SEA")),
    ]);

    public static readonly ContentBundle ClamHarvest = Make("popup_clamharvestinfo", "ClamHarvestInfoPopup", "CLAM HARVEST", Scenery.Kelp, () =>
    [
        new("GATHER PICKAXES", "Missions and the daily bonus bring pickaxes, and the clam\nbeds sell more. Unused ones are kept for the next harvest.",
            (Icon("bullseye"), "MISSIONS"), (Reward(RewardType.s_pickaxe), "PICKAXES")),
        new("CRACK A CLAM", "One pickaxe opens one clam.\nOne of the seven hides the prize.",
            (Reward(RewardType.s_pickaxe), "STRIKE"), (Icon("oyster"), "A CLAM"), (Reward(RewardType.coin), "A REWARD")),
        new("GO FOR GOLD", "Golden pickaxes open the golden clams,\nwhere the greatest prizes are.",
            (Reward(RewardType.g_pickaxe), "GOLD PICKAXE"), (Icon("spiral-shell"), "GOLDEN CLAM"), (RewardArt.Hoard(PictureSize), "GRAND PRIZE")),
    ]);

    public static readonly ContentBundle MissionPass = Make("popup_missionpassinfo", "MissionPassInfoPopup", "MISSION PASS", Scenery.Palace, () =>
    [
        new("EARN POINTS", "Complete missions for pass points.\nThey count until the season ends.",
            (Icon("slot-machine"), "PLAY"), (Icon("bullseye"), "MISSIONS"), (Reward(RewardType.mp_point), "POINTS")),
        new("CLIMB THE STEPS", "A full gauge takes you up one step,\nand every step has a reward to collect.",
            (Reward(RewardType.mp_point), "POINTS"), (Icon("ladder"), "NEXT STEP"), (Reward(RewardType.rand), "REWARDS")),
        new("UNLOCK MORE", "The pass opens a second row of rewards,\neven for the steps you have already taken.",
            (Icon("admission-tickets"), "THE PASS"), (Icon("unlocked"), "SECOND ROW"), (Reward(RewardType.obsidian), "RICHER PRIZES")),
    ]);

    /// <summary>A painted window with a title and a cross.</summary>
    internal static Image SceneWindow(this Component content, PopupBehaviour popup, string title, Scenery place, float width, float height)
    {
        // Upright screens enlarge the window until it is 1200 wide, but by no more than 1.75. A
        // width of 1040 gives about 1.15, and the cap takes over below about 686.
        Image window = content.Picture(RewardArt.Scene(place, width, height), "window").LargerIfUpright(MathF.Min(1.75f, 1200 / width));
        window.Bubbles(width - 80, height - 160, 2).At(0, -height / 2 + 30);
        // An empty title means no ribbon, as WelcomeBack uses it. Null is not allowed, since the
        // length is read.
        if (title.Length > 0)
            window.Ribbon(title, 520);
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 14).Click(popup.Close);
        return window;
    }

    /// <summary>Pictures with their names, and arrows from each to the next.</summary>
    internal static void Way(this Component page, float gap, params (Sprite Picture, string Name)[] steps)
    {
        for (int i = 0; i < steps.Length; i++)
        {
            // Centres the steps around zero. With a gap of 290, three steps stand at -290, 0 and
            // 290, and two at -145 and 145. Dividing by 2f matters: whole-number division would
            // push an even number of steps off centre.
            float x = (i - (steps.Length - 1) / 2f) * gap;
            page.Glow(RewardParts.WarmLight.WithAlpha(0.7f), 290).At(x, 40);
            page.Picture(steps[i].Picture, PictureSize, PictureSize).At(x, 36).Floating(8, 2.6f + i * 0.4f);
            // The label is 20 narrower than the gap, which keeps neighbouring names apart.
            page.Label(steps[i].Name, 28).At(x, -66, gap - 20, 36);
            // Each arrow belongs to the step on its right and stands half a gap before it, so the
            // first step has none and a single step shows no arrow.
            if (i > 0)
                page.Picture(Art.RoundButton(Tone.Gold, "next", 56), 50, 50).At(x - gap / 2, 36).Breathing(0.1f, 1.4f);
        }
    }

    /// <summary>
    /// Drawn at the size at which Way shows it, so the picture needs no scaling there. Sprites
    /// passed to a page directly should use PictureSize too.
    /// </summary>
    static Sprite Icon(string name) => Art.Icon(name, PictureSize);

    static Sprite Reward(RewardType kind) => RewardArt.Icon(kind, PictureSize);

    /// <summary>
    /// The pages come as a function so that their sprites are requested inside the builder, and not
    /// already when the static fields are set.
    /// </summary>
    static ContentBundle Make(string bundleName, string view, string title, Scenery place, Func<Page[]> pages) => new(bundleName, bundle =>
    {
        InfoPagePopup popup = Template.Ui<InfoPagePopup>(view);
        RectTransform content = popup.Box("content", Width, Height).At(0, -16);
        Image window = content.SceneWindow(popup, title, place, Width, Height);
        popup.listView = window.Pages<ListView>(PageWidth, Height - 130).At(0, -4);
        // The boxes are children of the window and start hidden. Their order in the array is the
        // order in which the field lists them.
        popup.pages = [.. pages().Select(page => AddPage(window, page))];
        popup.leftArrow = AddArrow(window.RoundButton("back").Pinned(Side.Left, -30, 0)).Click(popup.Prev);
        popup.rightArrow = AddArrow(window.RoundButton("next").Pinned(Side.Right, 30, 0)).Click(popup.Next);
        popup.leftArrowImage = popup.leftArrow.GetComponent<Image>()!;
        popup.rightArrowImage = popup.rightArrow.GetComponent<Image>()!;
        // The dots sit at -290 + 48 = -242, just under the pages, whose lower edge is at -4 - 225
        // = -229.
        popup.indicatorRoot = window.Row(14, "dots").At(0, -Height / 2 + 48).RectTransform;
        popup.indicatorReference = window.PageDot();
        popup.Opening(content);
        bundle.Add(popup);
    });

    /// <summary>The popup fades an arrow that leads nowhere, so it needs no other look.</summary>
    static Button AddArrow(Button arrow) => arrow.With(_ => arrow.transition = ControlTransition.None);

    static RectTransform AddPage(Component window, Page page)
    {
        RectTransform box = window.Box("page", PageWidth, Height - 130).Hidden();
        box.Title(page.Title, 46).At(0, 176, 800, 58);
        box.Way(290, page.Steps);
        // The glass reaches from -204 to -108 and so stays below the names, which end at -84. At
        // size 26 its text box of 76 has room for two lines, and no page breaks its words more
        // than once.
        box.Picture(RewardArt.Glass(), 840, 96).At(0, -156).Centred(page.Words, 780, 76, 26);
        return box;
    }

    sealed record Page(string Title, string Words, params (Sprite Picture, string Name)[] Steps);
}

/*
 * Builds the play field of the free spins: four small machine items in a square, and locks over
 * the last three. The windows and the locks share one parent, which the machine shows as freeReel.
 * The locks follow the number of open windows: the display's animator either rests at that number
 * or first plays the opening of the newest window and then rests. PlaceOf serves both windows and
 * locks, which keeps a shutter exactly over its reels.
 */
namespace Pelmora.Content.S1065;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1065;
using static Pelmora.Content.S1065.Art1065;

/// <summary>The four windows of free spins, two by two, and the shutters before three of them.</summary>
static class Windows1065
{
    /// <summary>
    /// Shutters, badges and news use this order up to five above it, which stays below the frame.
    /// </summary>
    const int Order = SortingOrders.Frame - 8;

    /// <summary>
    /// The parts of one lock that the clips address. Badge and News are separate children of Root,
    /// so the news can grow while the badge shrinks to nothing.
    /// </summary>
    sealed record Lock(Transform Root, SpriteRenderer Shutter, Transform Badge, WorldText Count, Transform News);

    public static void Add(Cabinet<SlotMachine1065> cabinet)
    {
        SlotMachine1065 machine = cabinet.Machine;
        // The second set of the sheet, with the small cells that the layout gave it.
        ReelSetSheet set = cabinet.Sheet.Sets[1];
        Vector2 window = cabinet.Layout.SizeOf(set);
        MultiReelFeature1065 feature = machine.multiReel = machine.Child<MultiReelFeature1065>("free game");
        Transform windows = feature.Child<Transform>("windows");
        // The locks become children of this object too, so reels and shutters appear and vanish
        // together.
        machine.freeReel = windows.SceneObject;
        feature.multiReelItemList = [.. Enumerable.Range(0, Sheet1065.Windows).Select(i => AddWindow(cabinet, windows, set, i))];
        feature.multiReelUI = AddLocks(cabinet.Theme, windows, window);

        feature.trailEffectRoot = feature.Child<Transform>("trails").SceneObject;
        feature.trailEffect = feature.Trail(Art.Icon(Sapphire, 64), 52, 0.4f);
        feature.spinTrailEffect = feature.Trail(Art.Star(Tone.Gold, 96), 90, 0.9f);
        // The number is added to the effect inside the trail's first preset, so it travels with
        // the star.
        feature.spinTrailEffect.presets[0].movableEffect!.Letters($"+{Sheet1065.SpinsPerWindow}", 40, SortingOrders.Effect + 2, Fonts.White);
        feature.rootAddValue = new Vector3(-3, 0.3f, 0);

        Transform slow = feature.Child<Transform>("long spin").Hidden();
        // The halo frames a single reel: one column wide and as high as the window, with 38 to
        // spare on each side.
        slow.Halo(SortingOrders.Frame + 2).Sized(window.X / set.Columns + 76, window.Y + 76).Tinted(Magic).Twinkling(0.5f, 0.4f);
        slow.Sparkles(window.X / set.Columns, window.Y, 30).SortingOrder = SortingOrders.Frame + 3;
        feature.longSpinObject = slow.SceneObject;
    }

    /// <summary>
    /// Even windows stand left and odd ones right, the first two above: 0 at -226, 107 and 3 at
    /// 226, -131.
    /// </summary>
    static Vector2 PlaceOf(int window) => new(window % 2 == 0 ? -226 : 226, window < 2 ? 107 : -131);

    static MultiReelFeatureItem1065 AddWindow(Cabinet<SlotMachine1065> cabinet, Transform windows, ReelSetSheet set, int index)
    {
        const float QuickStop = 0.06f, ThinLines = 0.5f;
        MachineItem item = cabinet.AddItem(set, PlaceOf(index).X, PlaceOf(index).Y).Named($"window {index + 1}");
        // With false the item keeps its local position, so the place given in AddItem now counts
        // from the common parent.
        item.Transform.SetParent(windows, false);
        MultiReelFeatureItem1065 window = item.Add<MultiReelFeatureItem1065>();
        window.machineItem = item;
        window.reelGroup = item.baseReelGroup!;
        window.reelGroup.useIntervalForSpinningReelOnly = true;
        window.feed = window.reelGroup.GetComponent<ReelStripFeed>()!;

        // The base reels sleep meanwhile, and the server's strips begin with the first window's.
        window.feed.relatvieMachineItemIndex = index;
        // The first window keeps its stop intervals, while the other three stop their reels only
        // 0.06 seconds apart; otherwise the player would wait for four full sequences.
        foreach (ReelGroup.ReelInfo info in window.reelGroup.reelInfoList)
        {
            info.reel.autoInitialize = BaseReel.InitializeType.None;
            info.stopIntervalDefault = index == 0 ? info.stopIntervalDefault : QuickStop;
        }
        // The lines are halved to suit the small cells; true includes those that are still
        // inactive.
        foreach (LineRenderer line in item.GetComponentsInChildren<LineRenderer>(true))
            line.width *= ThinLines;

        // With held wilds many lines lie on each other, and their light would add up to white.
        LineLight light = item.GetComponentInChildren<LineLight>(true)!;
        // Needs a LineLight with a spark and at least one coat that has a picture; without them
        // the build fails here.
        light.spark!.Sized(22, 22);
        light.coats.First(coat => coat.picture is not null).opacity = 0.12f;
        cabinet.AddLandingSounds(window.reelGroup, 0.5f);
        return window;
    }

    /// <summary>
    /// Lock i belongs to window i + 1, since the first window is open from the start. That shift
    /// explains the i + 2 in the clip names, where windows are counted from one.
    /// </summary>
    static MultiReelFeatureUI1065 AddLocks(Theme theme, Transform windows, Vector2 window)
    {
        MultiReelFeatureUI1065 display = windows.Child<MultiReelFeatureUI1065>("locks");
        Lock[] locks = [.. Enumerable.Range(1, Sheet1065.Windows - 1).Select(i => AddLock(theme, display, window, PlaceOf(i)))];
        // In the order of the windows, as are the server's SapphiresNeeded.
        display.unlockNeedNumtext = [.. locks.Select(closed => closed.Count)];
        display.trailPosList = [.. locks.Select(closed => closed.Badge.SceneObject)];

        // Hidden is the number of locks already gone, counted from the front. "rest 1" skips none
        // and shows all three; "rest 4" skips three and shows none.
        Clip Showing(string name, int hidden, float seconds = 0.3f) => new Clip(name, seconds).ShowOnly(locks.Select(closed => closed.Root), [.. locks.Skip(hidden).Select(closed => closed.Root)]);
        // While "open 2" plays, its lock still has to be visible, so it skips 0 and not 1; "rest
        // 2" then removes it. If two windows open at once, from 1 to 3, only "open 3" plays and
        // the first lock is gone from its start.
        display.ani = display.AnimateFromRest(
        [
            Showing("Normal", locks.Length), Showing("Free", 0), new Clip("Idle", 0.01f), new Clip("Open", 0.01f),
            .. Enumerable.Range(1, Sheet1065.Windows).Select(open => Showing($"rest {open}", open - 1)),
            .. locks.Select((closed, i) => Showing($"open {i + 2}", i, 1.4f).Fade(closed.Shutter, 1, 0, start: 0.15f, end: 0.6f)
                .Along(closed.Badge, AnimatedProperty.Scale, (0, 1), (0.12f, 1.3f), (0.3f, 0), (1.4f, 0)).Show(closed.News)
                .Along(closed.News, AnimatedProperty.Scale, (0, 0), (0.2f, 0), (0.4f, 1.15f), (0.5f, 1), (1.2f, 1), (1.4f, 0)).Then($"rest {i + 2}")),
        ]);
        // "Idle" goes to the rest without any show, "Open" plays the opening first. Window 1 has
        // no lock and so no opening.
        for (int open = 1; open <= Sheet1065.Windows; open++)
        {
            display.ani.Leads("Idle", $"rest {open}", "Step", open);
            if (open > 1)
                display.ani.Leads("Open", $"open {open}", "Step", open);
        }
        return display;
    }

    static Lock AddLock(Theme theme, Component parent, Vector2 window, Vector2 place)
    {
        // The news starts hidden and is shown by its opening clip alone.
        Transform root = parent.Child<Transform>("lock").At(place.X, place.Y), badge = root.Child<Transform>("badge"), news = root.Child<Transform>("news").Hidden();
        badge.Sprite(ThemeArt.Plaque(theme), Order + 1).Sized(236, 124);
        badge.Sprite(Art.Icon(Sapphire, 58), Order + 2).At(-44, 14).Breathing(0.08f, 1.4f);
        badge.Letters("MORE TO OPEN", 22, Order + 2, Fonts.White).At(0, -30, 190, 26);
        news.Sprite(Art.Plate(Tone.Green), Order + 3).Sized(330, 72);
        news.Letters($"+{Sheet1065.SpinsPerWindow} FREE SPINS", 42, Order + 4, Fonts.White).At(0, 2, 296, 50);
        news.Sparkles(window.X, window.Y, 60).SortingOrder = Order + 5;
        // The shutter takes the lowest order of the lock, so the badge and the news stay readable
        // before it.
        return new Lock(root, root.Sprite(Shutter(window.X, window.Y), Order, "shutter"), badge, badge.Letters("15", 60, Order + 2).At(32, 14, 84, 64), news);
    }
}

/*
 * Builds the racks, the flying bar, the gold of a wild reel and the badge meter, and stores them
 * in the fields the machine plays them from. A rack is made of Lamp slots and a Counter, and the
 * meter uses Lamp again for its badges. Clip names are the link to the game code: they have to
 * equal the triggers that the views send, such as those of CollectionView1041. Sorting orders are
 * offsets from shared bases and decide what covers what.
 */
namespace Pelmora.Content.S1041;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1041;

/// <summary>The racks of bars, the gold of a wild reel, and the board of badges.</summary>
partial class Looks1041
{
    /// <summary>
    /// The board lies at this order, a bar's dark, lit and flash layers at +1 to +3, the counter's
    /// tag at +4 and its words at +5.
    /// </summary>
    const int RackOrder = SortingOrders.Frame + 10;

    static Color Shine => Color.Hex("ffe27a");

    static void AddCollections(Cabinet<SlotMachine1041> cabinet)
    {
        CollectionHUD1041 hud = cabinet.Machine.collectionHUD = cabinet.Machine.reelGroup.Child<CollectionHUD1041>("collections").At(0, 228);
        Transform racks = hud.Child<Transform>("racks");
        hud.normalCollectionViewList = Racks(Sheet1041.FullBars, "8a2418");
        // The super racks stand in the same places as the normal ones, so one set has to start
        // hidden.
        hud.superCollectionViewList = [.. Racks(Sheet1041.SuperBars, "7a1ca8").Select(view => view.Hidden())];
        hud.rootAnim = hud.AnimateFromRest(new Clip("Normal"), Flip("Super"), Flip("Back"));

        // Subtracting 2 centres the row on reel 2: reel 0 stands two cells to the left and reel 4
        // two to the right.
        CollectionView1041[] Racks(int slots, string wood) =>
            [.. Enumerable.Range(0, Sheet1041.Reels).Select(reel => Rack(racks, slots, wood).At((reel - 2) * cabinet.Layout.Cell.X, 0))];

        // The racks are edge on when the other set takes over.
        Clip Flip(string name) => new Clip(name, 1).Along(racks, AnimatedProperty.ScaleY, (0, 1), (0.2f, 1.2f), (0.5f, 0), (0.8f, 1.2f), (1, 1));
    }

    static CollectionView1041 Rack(Component parent, int slots, string wood)
    {
        CollectionView1041 view = parent.Child<CollectionView1041>("rack");
        view.Sprite(Art1041.Board(134, 56, wood), RackOrder);
        // The slots share 120 of the board's 134. Three are 40 wide, at -40, 0 and 40; two are 60
        // wide, at -30 and 30.
        float width = 120f / slots;
        Animator[] bars = [.. Enumerable.Range(0, slots).Select(slot => BarSlot(view, width).At((slot - (slots - 1) / 2f) * width, 2))];
        view.goldbar1 = bars[0];
        view.goldbar2 = bars[1];
        // Null on a rack of two slots, which CollectionView1041 accepts.
        view.goldbar3 = bars.ElementAtOrDefault(2);
        view.counter = Counter(view).At(0, -38);
        return slots < Sheet1041.FullBars ? view.LeaveOut(nameof(view.goldbar3)) : view;
    }

    /// <summary>
    /// Lamp takes the names by position, in the order dark, lit, being lit, going out. They are the
    /// triggers of SetGoldbarActive.
    /// </summary>
    static Animator BarSlot(Component rack, float width) =>
        Lamp(rack, Art1041.Bar(width, false), Art1041.Bar(width, true), RackOrder + 1, ["offIdle", "idle", "on", "off"]).With(slot => slot.keepsState = true);

    /// <param name="states">Dark, lit, being lit, going out.</param>
    static Animator Lamp(Component parent, Sprite dark, Sprite lit, int order, string[] states)
    {
        Transform lamp = parent.Child<Transform>("lamp");
        lamp.Sprite(dark, order, "dark");
        SpriteRenderer gold = lamp.Sprite(lit, order + 1, "lit").Hidden(), flash = lamp.Light(Art.Glow(), Shine, 150, order + 2).Hidden();
        // The first clip is empty and stands for the rest pose, with gold and flash hidden. The
        // dark picture stays on throughout: the gold covers it when lit and uncovers it by
        // shrinking to 0. The flash stops at 0.49, just before its clip ends at 0.5, so it is not
        // left standing.
        return lamp.AnimateFromRest(
            new Clip(states[0]),
            new Clip(states[1]).Show(gold),
            new Clip(states[2], 0.5f).Show(gold).Scale(gold, 2.4f, 1, Ease.OutBack).During(flash, 0, 0.49f).Fade(flash, 1, 0),
            new Clip(states[3]).Show(gold).Scale(gold, 1, 0, Ease.InBack));
    }

    /// <summary>A tag under the rack with the golden spins that are left.</summary>
    static Animator Counter(Component rack)
    {
        const int Off = Sheet1041.NotGolden;
        const float LastSpinTime = 3;
        Transform counter = rack.Child<Transform>("counter");
        SpriteRenderer tag = counter.Sprite(Art1041.Board(112, 34, "c8281c"), RackOrder + 4, "tag");
        // The index is the count, so words[0] belongs to the spin after which none is left.
        Component[] words = [.. ((string[])["LAST SPIN", "1 SPIN", "2 SPINS", "3 SPINS"]).Select(text => tag.Letters(text, 20, RackOrder + 5, Fonts.White).Sized(92, 26))];
        // Pairs a clip with the count it shows, from which the transitions below are worked out.
        List<(int Count, Clip Clip)> states = [(Off, new Clip("off").Hide(tag))];

        // The last spin is named while it runs. At rest it is over.
        states.Add((0, new Clip("idle0").Hide(tag)));
        // Shown for most of three seconds, then hidden at 2.95, so that the clip ends looking like
        // idle0.
        states.Add((0, new Clip("to0", LastSpinTime).Show(tag).ShowOnly(words, words[0]).Scale(tag, 1.6f, 1, Ease.OutBack, 0, 0.4f).Hide(tag, LastSpinTime - 0.05f)));
        for (int count = 1; count < words.Length; count++)
        {
            states.Add((count, new Clip($"idle{count}").Show(tag).ShowOnly(words, words[count]).Scale(tag, 1, 1)));
            states.Add((count, new Clip($"to{count}", 0.4f).Show(tag).ShowOnly(words, words[count]).Scale(tag, 1.6f, 1, Ease.OutBack)));
        }
        Animator animator = counter.Animate([.. states.Select(state => state.Clip)]);
        // Links a clip to the entry clip of every other count, so SetCounter(2, true) leads from
        // to3 to to2. Clips of the same count are left out, or idle2 would run on into to2 by
        // itself. The range starts at Off and holds five values, so it covers off and 0 to 3 only
        // if NotGolden is -1.
        foreach ((int shown, Clip clip) in states)
            foreach (int count in Enumerable.Range(Off, words.Length + 1).Where(count => count != shown))
                animator.Leads(clip.Name, count == Off ? "off" : $"to{count}", "count", count, Off);
        return animator;
    }

    static void AddGoldbarEffect(SlotMachine1041 machine)
    {
        GoldbarEffect1041 effect = machine.goldbarEffectTemplate = machine.Child<GoldbarEffect1041>("flying bar").Hidden();
        Transform flight = effect.Child<Transform>("flight");
        SpriteRenderer bar = flight.Sprite(Art1041.Bar(88, true), SortingOrders.Effect + 1);
        // In world space the sparks stay where they arose and form a trail behind the moving bar.
        flight.Sparkles(50, 30, 60).With(trail => trail.useWorldSpace = true).SortingOrder = SortingOrders.Effect;
        // The bar has shrunk to nothing at 0.42, when the arrival can take over.
        flight.Animate(new Clip("Fly", 0.42f).Along(bar, AnimatedProperty.Scale, (0, 1), (0.12f, 1.3f), (0.3f, 0.7f), (0.42f, 0)));
        effect.startObject = flight.SceneObject;
        // Entry 0 is for the first bar, as GoldbarEffect1041.Stop expects. Arrivals grow with the
        // bars: the light goes from 160 for the first to 300 for the third, the sparks from 6 to
        // 18.
        effect.endObjectList = [.. Enumerable.Range(1, Sheet1041.FullBars).Select(bars =>
        {
            Transform arrival = effect.Child<Transform>("arrival").At(0, 30);
            SpriteRenderer flash = arrival.Light(Art.Glow(), Shine, 90 + 70 * bars, SortingOrders.Effect);
            arrival.Burst(6 * bars, 180 + 80 * bars, [Art.Sparkle()]).SortingOrder = SortingOrders.Effect;
            return arrival.Animate(new Clip("Flash", 0.5f).Scale(flash, 0.4f, 1.2f).Fade(flash, 1, 0)).SceneObject;
        })];
    }

    static void AddGoldenWild(Cabinet<SlotMachine1041> cabinet)
    {
        SlotMachine1041 machine = cabinet.Machine;
        // The ground covers a whole reel, one cell wide and all rows high, while the frame covers
        // a single cell.
        Vector2 cell = cabinet.Layout.Cell, reel = cell * new Vector2(1, cabinet.Sheet.MainSet.Rows);
        // GoldenWild1041 switches its parts off after its hide duration, so the off clips must not
        // take longer than that.
        float fading = machine.goldenWildHideDuration;
        Transform back = machine.Child<Transform>("gold ground").Hidden(), front = machine.Child<Transform>("gold frame").Hidden();
        SpriteRenderer gold = back.Sprite(Art1041.GoldGround(reel), SortingOrders.ReelGround + 4);
        back.Sparkles(reel.X, reel.Y, 8).SortingOrder = SortingOrders.Frame - 1;
        // GoldenWild1041 has triggers for idle and off only. Its Show just restarts the object,
        // which has to bring up the first clip, so "on" stays in front.
        machine.goldenWildBackTemplate = back.AnimateFromRest(
            new Clip("on").Along(gold, AnimatedProperty.ScaleX, (0, 0), (0.3f, 1)), new Clip("idle"), new Clip("off", fading).Fade(gold, 1, 0));
        SpriteRenderer frame = front.Sprite(Art1041.GoldFrame(cell), SortingOrders.Frame - 2), flash = front.Light(Art.Glow(), Shine, 240, SortingOrders.Frame - 1).Hidden();
        machine.goldenWildFrontTemplate = front.AnimateFromRest(
            new Clip("on", 0.4f).Scale(frame, 1.4f, 1, Ease.OutBack).During(flash, 0, 0.39f).Fade(flash, 1, 0), new Clip("idle"), new Clip("off", fading).Fade(frame, 1, 0));
    }

    static void AddMeter(SlotMachine1041 machine)
    {
        const float Step = 51;
        SuperBonusHUD1041 meter = machine.superBonusHUD = machine.reelGroupRoot.Child<SuperBonusHUD1041>("meter").At(-386, 0);
        SortingGroup stars = meter.starSortingOrder = meter.Child<SortingGroup>("stars").At(0, -32);
        stars.Sprite(Art1041.Board(128, 280, "b838e0"));
        Transform shadow = stars.Child<Transform>("shadow");
        SpriteRenderer shade = shadow.Sprite(Art1041.Board(128, 280, "1c5a8a"), 1);
        Particles glitter = shadow.Sparkles(130, 280, 16).With(sparks => sparks.SortingOrder = 6);
        // The shade lies over the board but under the badges, so these stay visible while it is
        // on. When it fades, the glitter comes out above them.
        meter.shadow = shadow.Animate(new Clip("on").Fade(shade, 1, 1).Hide(glitter), new Clip("off", 0.5f).Fade(shade, 1, 0).Show(glitter));
        // Badges fill two columns from the bottom up: number 0 is at (-27, -102), number 5 at (27,
        // 0) and number 9 at (27, 102).
        meter.starList = [.. Enumerable.Range(0, Sheet1041.SuperStars).Select(i =>
            Lamp(stars, Art1041.Badge(50, false), Art1041.Badge(50, true), 2, ["OffIdle", "OnIdle", "On", "Off"]).At(i % 2 * 54 - 27, (i / 2 - 2) * Step))];

        SortingGroup title = meter.titleSortingGroup = meter.Child<SortingGroup>("title").At(0, 136);
        SpriteRenderer sign = title.Sprite(Art1041.Board(144, 72, "a8241c"));
        sign.Letters("SUPER", 32, 2).At(0, 11, 110, 36);
        sign.Letters("FREE SPINS", 19, 2, Fonts.White).At(0, -16, 112, 24);
        Component[] holes = [.. ((Vector2[])[new(-58, 16), new(58, 4), new(48, 25)]).Select(place => sign.Sprite(Art1041.BulletHole(), 1).At(place.X, place.Y))];
        // Shot n leaves the first n holes and shakes the sign harder: the first pulses to 1.07 and
        // turns by 6 degrees, the third to 1.21 and 18.
        meter.title = title.AnimateFromRest([new Clip("empty").ShowOnly(holes), .. Enumerable.Range(1, holes.Length).Select(shots =>
            new Clip($"shot{shots}", 0.7f).ShowOnly(holes, holes[..shots]).Pulse(sign, 1 + 0.07f * shots).Turn(sign, 6 * shots, 0, Ease.OutElastic))]);

        // Folded, it hides behind the reels' ground.
        SlotMachine1041.SuperBonusTransitionInfo move = machine.superBonusTransitionInfo;
        // The title keeps one order above the stars, both expanded and folded, so that it covers
        // their upper edge.
        move.expandStarOrder = RackOrder;
        move.expandTitleOrder = RackOrder + 1;
        move.foldStarOrder = SortingOrders.ReelGround - 3;
        move.flodTitleOrder = SortingOrders.ReelGround - 2;
        move.fold.scale = new Vector2(0.9f);
    }
}

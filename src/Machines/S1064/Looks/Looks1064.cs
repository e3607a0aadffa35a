/*
 * Builds the machine's cabinet from a theme and a builder that runs through the Add methods below.
 * They add objects and hand animators or components to the fields of SlotMachine1064. The sky, the
 * jackpots and the pot's stage share the clip names Idle, Free and Pick, so that the arrangements
 * of the machine can change all three alike. The pot has a second animator of its own for its
 * level. ExtraInfo1064 and the arrangements are set up first, the popups last.
 */
namespace Pelmora.Content.S1064;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1064;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Toad of Plenty: a jade pot between two toads on the palace roof. In free spins the reels grow up to where it stood.</summary>
public static class Looks1064
{
    const string Toad = "toad";
    const float PotY = 190, JackpotY = 358;

    /// <summary>
    /// Stays above Bundle: static fields are set in the order of the text, and the theme there
    /// reads this colour for its accent.
    /// </summary>
    static readonly Color gold = Color.Hex("ffd84a");

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1064>(Sheet1064.Sheet, new Theme("Toad of Plenty")
    {
        Scenery = Scenery.Palace,
        OwnScenery = Scenery1064.Paint,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Pagoda,
        Frame = FrameStyle.Gold,
        Ground = ReelGround.Scales,
        Typeface = Typeface.Brush,
        Letters = LetterSet.Gilded,
        Weather = Weather.Petals,
        Mood = Mood.Eastern,
        Main = Color.Hex("0c7a7a"),
        Accent = gold,
        Seed = 64,
        Hero = Toad,
        Without = Unasked.SecondLook,
        Stones = new() { ["Key"] = Tone.Purple },
        Banners = new() { ["Key"] = "KEY" },
        Icons = new()
        {
            ["Dragon"] = "dragon-face:gold",
            ["Turtle"] = "turtle",
            ["Carp"] = "fish:ruby",
            ["Ingot"] = "ingot",
            ["Lotus"] = "lotus",
            ["Toad"] = Toad,
            ["Lantern"] = "red-paper-lantern",
            ["Key"] = "old-key:gold",
        },
    }, cabinet =>
    {
        SlotMachine1064 machine = cabinet.Machine;
        // ExtraInfo1064 finds its SlotMachine with GetComponent, so it has to sit on the machine's
        // own object.
        machine.Add<ExtraInfo1064>();
        machine.saveSymbolsBeforeFreespins = false;
        machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1;
        machine.featureObject = [AddBaseGame(cabinet), Rows1064.Add(cabinet), Pick1064.Add(cabinet)];
        AddSkies(cabinet);
        AddJackpots(cabinet);
        AddPot(cabinet);
        AddSignals(cabinet);
        cabinet.Machine.spinPanel = cabinet.AddSpinPanel().SceneObject;
        AddPopups(cabinet);
    }, layout => layout.WithCell(Sheet1064.Sheet.Sets[1], 126, 82) with { Cell = new(126, 118), Center = new(0, -168) });

    static Feature1064 AddBaseGame(Cabinet<SlotMachine1064> cabinet)
    {
        Feature1064 game = cabinet.Item.Child<Feature1064>("base game");
        // These parts exist already and are moved under the base game, so that showing or hiding
        // it takes them along.
        foreach (Component part in (Component[])[cabinet.Body, cabinet.Item.Transform.FindChild("ground")!, cabinet.Item.dimPanel!.targetList[0]])
            part.Transform.SetParent(game.Transform, false);
        return game;
    }

    static void AddSkies(Cabinet<SlotMachine1064> cabinet)
    {
        Transform skies = cabinet.Machine.Child<Transform>("skies");
        SpriteRenderer Sky(TimeOfDay time) => skies.Sprite(Art.Background(cabinet.Theme with { Time = time }, cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y), SortingOrders.Background + 1, $"{time}")
            .With(sky => sky.Add<Backdrop>()).Hidden();
        SpriteRenderer dusk = Sky(TimeOfDay.Dusk), night = Sky(TimeOfDay.Night);
        // Day needs no clip, since the theme's own background lies beneath and Idle leaves both
        // other skies hidden. Night fades in over the half second of Pick.
        cabinet.Machine.bgAnim = skies.AnimateFromRest(new Clip("Idle"), new Clip("Free").Show(dusk), new Clip("Pick", 0.5f).Show(night).Fade(night, 0, 1));
    }

    static void AddJackpots(Cabinet<SlotMachine1064> cabinet)
    {
        JackpotHUD plates = cabinet.Machine.GetComponentInChildren<JackpotHUD>(true)!.At(0, JackpotY);
        RectTransform top = cabinet.Canvas.Box("top");
        // The title's own height is taken off, so that it ends up 84 above JackpotY, at 442,
        // wherever the theme had put it.
        RectTransform name = cabinet.BoxTitle(top).At(0, JackpotY + 84 - cabinet.Title.RectTransform.AnchoredPosition.Y);
        cabinet.Title.Scaled(0.8f);
        Image light = top.Glow(gold, 100).At(0, JackpotY, 900, 220).Hidden();
        top.SetAsFirstSibling();
        JackpotHUD1064 display = plates.Add<JackpotHUD1064>();
        // One animator serves both the machine and JackpotHUD1064, whose triggers carry the names
        // of these clips. The light ends at the alpha of 0.4 that it began with, so the loop shows
        // no jump.
        display.animator = cabinet.Machine.jackpotAnim = top.AnimateFromRest(
            new Clip("Idle"), new Clip("Free").Hide(name), new Clip("Pick", 1.2f).Show(light).Along(light, AnimatedProperty.Alpha, (0, 0.4f), (0.6f, 1), (1.2f, 0.4f)).Loops());
    }

    static void AddPot(Cabinet<SlotMachine1064> cabinet)
    {
        SlotMachine1064 machine = cabinet.Machine;
        Transform stage = machine.Child<Transform>("pot stage"), place = stage.Child<Transform>("place").At(0, PotY);
        PotLook pot = new(place, PotArt.Cauldron(Color.Hex("18a878"), "frog:gold"), gold);
        pot.Root.Scaled(1);
        Transform toads = stage.Child<Transform>("toads");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            toads.Sprite(Art.Icon(side < 0 ? Toad : "toad:gold", 150), SortingOrders.Display - 22).At(side * 232, PotY - 14).Breathing(0.04f, 2 + side * 0.3f);

        // In free spins it stands in the name's place, above the jackpots.
        machine.machineAnim = stage.AnimateFromRest(
            new Clip("Idle"), new Clip("Free", 0.1f).Hide(toads).Scale(place, 0.42f, 0.42f).Move(place, new(0, 250), new(0, 250)), new Clip("Pick", 0.6f).Pulse(place, 1.15f));

        PotTrail1064 trail = machine.potTrail = pot.Root.Add<PotTrail1064>();
        trail.potTr = pot.Mouth;
        trail.movableEffectRoot = machine.Child<Transform>("trails");
        trail.commonPoolRoot = machine.Child<Transform>("idle trails").SceneObject;
        trail.effectRef = machine.Flight(Art1064.Cash(), gold, 56, 0.55f).Hidden();
        int[] levels = [.. Enumerable.Range(0, Sheet1064.Pot.TopLevel + 1)];
        // The clips level and grow are mere junctions of 0.01 seconds, from which Init chooses the
        // way. Save and Reset go through level to the rest of the current level; Upgrade goes
        // through grow to a rise, which fills the pot from the level below and then rests.
        trail.anim = pot.Root.Animate(
        [
            new Clip("level", 0.01f),
            .. levels.Select(level => pot.Holding(pot.Rest($"rest {level}"), Height(level), Height(level))),
            pot.Catch("Save").Heard(pot.Root, Sounds.Coin).Then("level"),
            pot.Catch("Upgrade").Heard(pot.Root, Sounds.LevelUp).Then("grow"),
            new Clip("grow", 0.01f),
            .. levels.Select(level => pot.Holding(new Clip($"rise {level}", 0.4f).Pulse(pot.Body, 1.15f), Height(level - 1), Height(level)).Then($"rest {level}")),
            pot.Holding(pot.Burst("Pick", trail.pickTime), 1, 1).Heard(pot.Root, Sounds.CoinShower).Call(trail.pickTime - 0.05f, trail.OnBurstEnd),
            pot.Holding(pot.Catch("Reset"), 1, 0).Hide(pot.Fountain).Then("level"),
        ]);
        // With Init at 2, level leads to rest 2 and grow to rise 2, so Init has to be set before a
        // clip reaches either junction.
        foreach (int level in levels)
            trail.anim.Leads("level", $"rest {level}", "Init", level, -1).Leads("grow", $"rise {level}", "Init", level, -1);

        // A share of the full pot: were TopLevel 4, level 0 would stand at 0.2 and level 4 at 1.
        // Level -1 gives 0, from which rise 0 starts.
        static float Height(int level) => (level + 1f) / (Sheet1064.Pot.TopLevel + 1);
    }

    /// <summary>Plays a sound as the clip begins.</summary>
    internal static Clip Heard(this Clip clip, Component root, SoundClip sound)
    {
        SoundPlayer player = root.Sound(sound).Hidden();
        // Being enabled starts the sound, and the clip enables the player for just 0.08 seconds,
        // so the sound must be allowed to outlast that.
        player.triggerType = AudioTriggerType.OnEnable;
        player.stopWhenDisabled = false;
        return clip.During(player, 0, 0.08f);
    }

    /// <summary>A rain of the toad's coins promises the pot.</summary>
    static void AddSignals(Cabinet<SlotMachine1064> cabinet)
    {
        const float Seconds = 2;
        SignalEffect signals = cabinet.Machine.GetComponentInChildren<SignalEffect>(true)!;
        foreach ((string id, float y) in new[] { (SlotMachine1064.SIGNAL_BASE, cabinet.Layout.Center.Y), (SlotMachine1064.SIGNAL_FREE, 20) })
        {
            // The clip scales only the body, so the sign keeps its place and can be switched on
            // and off as the target.
            Transform sign = signals.Child<Transform>(id).At(0, y).Hidden(), body = sign.Child<Transform>("body");
            body.Light(Art.Rays(), gold, 760, SortingOrders.Effect).Turning(0.3f);
            body.Sprite(Art.Icon("toad:gold", 300), SortingOrders.Effect + 2);
            Particles coins = body.CoinFountain(34, 1000);
            coins.sprites = [Art1064.Cash()];
            coins.SortingOrder = SortingOrders.Effect + 1;
            // Grows past full size at 0.25, settles at 0.4, swells slowly until 1.75 and shrinks
            // to nothing at 2 seconds.
            sign.Animate(new Clip("Leap", Seconds).Along(body, AnimatedProperty.Scale, (0, 0), (0.25f, 1.15f), (0.4f, 1), (Seconds - 0.25f, 1.05f), (Seconds, 0)));
            signals.spinList.Add(new() { id = id, duration = Seconds, lifeTime = Seconds - 0.3f, target = sign.SceneObject, sound = signals.Sound(Sounds.Magic), conditions = [new()] });
        }
    }

    static void AddPopups(Cabinet<SlotMachine1064> cabinet)
    {
        Cards cards = new(cabinet.Theme, true, cabinet.Sheet);
        cabinet.AddStartPopup<FreeSpinPopup>(SlotMachine1064.FREE_START_POPUP, "FREE SPINS", card => card.Caption.Content = "KEYS OPEN FIVE MORE ROWS");
        cabinet.AddResultPopup<ResultWinPopup>(SlotMachine1064.FREE_RESULT_POPUP, "TOTAL WIN");
        cabinet.AddPopup(cards.ExtraSpins(SlotMachine1064.RETRIGGER_POPUP));
        cabinet.AddJackpotPopup<JackpotPopup1064>(SlotMachine1064.JACKPOT_POPUP, card =>
        {
            JackpotPopup1064 popup = card.Popup;
            // Open picks the plate by grade as an index, so the targets have to stand in the order
            // of the grades.
            popup.jackpotObjects = [.. card.Grades.targets];
            popup.jackpotCoin = card.Number.ShowsTotal();
            Image board = card.Front.Picture(Art.Plate(Tone.Green), 300, 60).At(0, -215).Breathing();
            board.Label("UPGRADED!", 36).At(0, 2);
            popup.upgradeBoard = board.SceneObject;
            card.Button.Click(popup.Close);
            // The count begins 0.05 seconds into the opening, by when Open has stored its
            // duration.
            card.Open.Call(0.05f, nameof(popup.SetCoinCounting));
        });
    }
}

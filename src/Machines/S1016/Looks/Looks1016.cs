/*
 * Builds the look of this machine as a content bundle: a theme with its colours and an icon for
 * each symbol name, and a callback that dresses the cabinet. The callback calls the helpers in
 * turn, and they hang scene objects on the cabinet and store them in fields of the one
 * SlotMachine1016, whose own states drive them later. Night and dawn are two skies that the reel
 * mode swaps, and the strips of the free spin choices are handed to the reel feed under the names
 * of their sets. Sizes come from the window of the main reel set and from the cabinet's layout.
 */
namespace Pelmora.Content.S1016;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1016;

/// <summary>Fairy Ring: a wood at night, where rings of toadstools turn frogs into princes.</summary>
public static partial class Looks1016
{
    /// <summary>
    /// Shared by the hero, the scatter's icon and the right mascot, so that all three show the same
    /// figure.
    /// </summary>
    const string Fairy = "woman-fairy-light-skin-tone";

    /// <summary>
    /// The keys of the icons repeat the names in Sheet1016, those of the symbols as well as those
    /// of the free spin choices, so a name changed there has to be changed here too.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1016>(Sheet1016.Sheet, new Theme("Fairy Ring")
    {
        Scenery = Scenery.Enchanted,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Arch,
        Frame = FrameStyle.Jade,
        Ground = ReelGround.Stars,
        Letters = LetterSet.Gilded,
        Plate = PlateShape.Arch,
        Typeface = Typeface.Regal,
        Setting = LogoSetting.Arched,
        Mood = Mood.Mysterious,
        Main = Color.Hex("7a34b8"),
        Accent = Color.Hex("9dffc8"),
        Hero = Fairy,
        Without = Unasked.Wipe | Unasked.SecondLook | Unasked.FreeSpinSign,
        Icons = new()
        {
            ["Sprout"] = "seedling",
            ["Pebble"] = "rock",
            ["Caterpillar"] = "bug",
            ["Chick"] = "hatching-chick",
            ["Frog"] = "frog",
            ["Pony"] = "horse-face",
            ["Rose"] = "rose + sparkles@right",
            ["Jewel"] = "gem-stone + sparkles@right",
            ["Butterfly"] = "butterfly + sparkles@right",
            ["Swan"] = "swan + sparkles@right",
            ["Prince"] = "prince-light-skin-tone + sparkles@right",
            ["Unicorn"] = "unicorn + sparkles@right",
            ["Fairy"] = Fairy,
            ["Toadstool"] = "mushroom",
            ["Both Spells"] = "unicorn + mirror@left",
            ["Mirror Reels"] = "mirror",
            ["High Magic"] = "unicorn",
        },
        Stones = new() { ["Fairy"] = Tone.Pink, ["Toadstool"] = Tone.Green },
    }, cabinet =>
    {
        SlotMachine1016 machine = cabinet.Machine;
        // The choice sets have the same 5 columns and 3 rows as the main set, so covers of this
        // size fit the reels in free spins as well.
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        machine.symbolPool = cabinet.Symbols;

        // The last free spin stays, and its symbols are seen to turn back.
        machine.saveSymbolsBeforeFreespins = false;
        // The title gets 0.3 less than the intro's own duration. Its dark sheet covers the window
        // and becomes the first sibling, so that the words are drawn over it.
        machine.introAnimator = cabinet.AddOpeningTitle("RINGS ENCHANT YOUR WINS", machine.introDuration - 0.3f, (title, _) =>
            title.Picture(Art.White(), window.X, window.Y).Tinted(Color.Hex("10042a").WithAlpha(0.88f)).RectTransform.SetAsFirstSibling());
        // It starts hidden and with an alpha of 0, so showing the object is not enough: the alpha
        // must be raised too.
        machine.reelsDimPanel = cabinet.Item.Sprite(Art.White(), SortingOrders.Dim + 1, "spell dim").Sized(window.X, window.Y).Tinted(Color.Hex("10042a").WithAlpha(0)).Hidden();
        machine.enchantSFX = machine.Sound(Sounds.Magic);
        // Pictures 5 to 10 give the enchanted ids 12 to 17; letters, scatter and wild get no such
        // look.
        for (int id = Sheet1016.FirstPicture; id <= Sheet1016.LastPicture; id++)
            AddEnchantedLook(cabinet, Sheet1016.Enchanted(id));
        AddStrips(cabinet);
        AddWorlds(cabinet, window);
        AddScatterLoop(cabinet);
        AddRings(cabinet, window);
        LiftWord(cabinet, Sheet1016.Scatter);
        LiftWord(cabinet, Sheet1016.Wild);
        AddChoice(cabinet);
        AddFlags(cabinet, window);
        AddMirror(cabinet, window);
        AddPick(cabinet, window);
        cabinet.AddMascot("mushroom + butterfly@hat", isRight: false, 150, pedestal: 130);
        cabinet.AddMascot(Fairy, isRight: true, 160);
    });

    /// <summary>An enchanted symbol stands in a golden light, and is told with its factor when a ring has brought it.</summary>
    static void AddEnchantedLook(Cabinet<SlotMachine1016> cabinet, int id)
    {
        // The text is built from the sheet's factor, so it reads X3 as long as that is 3.
        cabinet.AddLook(id, SymbolVisualType.Extra, Pose.Appear).Letters($"X{Sheet1016.EnchantedFactor}", 40, SortingOrders.Frame + 3).At(40, -36);
        // The light hangs on the idle pose, which must exist by now. It lies one order behind the
        // symbol, is a quarter wider than a cell, and is drawn only inside the mask.
        Transform idle = cabinet.Symbol(id).Transform.FindChild("Idle")!;
        idle.Light(Art.Glow(), Color.Hex("ffc040"), cabinet.Layout.Cell.X * 1.25f, SortingOrders.Symbol - 1).MaskInteraction = MaskInteraction.VisibleInside;
    }

    /// <summary>
    /// Gives the feed one preset for each set but the first, the main one. The key is the set's
    /// name, by which OnChoiceSelected asks for it, and each strip becomes one chunk in reverse:
    /// "13,11,12" is stored as "12,11,13".
    /// </summary>
    static void AddStrips(Cabinet<SlotMachine1016> cabinet)
    {
        SlotMachine1016 machine = cabinet.Machine;
        // Both fields hold the same component, so presets added through one are found through the
        // other.
        machine.feed = machine.reelStripFeed = machine.reelGroup.GetComponent<ReelStripFeed>()!;

        // Sheets list strips from the top, reels from the bottom.
        machine.feed.Presets.AddRange(cabinet.Sheet.Sets.Skip(1).Select(set => new ReelStripPreset
        {
            feedType = ReelStripFeed.FeedType.Key,
            key = set.Name,
            symbolChunks = [.. set.Strips.Select(strip => string.Join(',', strip.Split(',').Reverse()))],
        }));
        // A change of reel mode thus reaches the method that picks between a choice's strips and
        // those of the mode.
        cabinet.Events.OnChangeReelMode.BindValue(machine, nameof(machine.OnChangeReelModeStrip));
    }

    /// <summary>In free spins the day dawns, and the cabinet is in bloom.</summary>
    static void AddWorlds(Cabinet<SlotMachine1016> cabinet, Vector2 window)
    {
        // Counted for one side of the window; the loop makes twice as many.
        const int Blossoms = 6;
        const string InBloom = "in bloom";
        SlotMachine1016 machine = cabinet.Machine;
        Theme morning = cabinet.Theme with { Time = TimeOfDay.Day, Light = Color.Hex("ff9ad8") };
        // One order above the night's background, so that it covers the night once it is opaque.
        SpriteRenderer dawn = machine.Sprite(Art.Background(morning, cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y), SortingOrders.Background + 1, "dawn");
        dawn.Add<Backdrop>();
        cabinet.AddPopup(new Cards(morning, false, cabinet.Sheet).Result<SlotGame.Popup.ResultWinPopup>(SlotMachine.POPUP_NAME_RESULT_WIN, "TOTAL WIN").CameUnasked());
        Transform bloom = cabinet.Item.Child<Transform>("bloom");
        SpriteRenderer halo = bloom.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(Color.Hex("ff9ae0")).Twinkling(0.45f, 1.4f);
        // The loop below adds each blossom to these clips. The last pair, step 5, grows from 0.7
        // to 1.1 and shrinks from 0.3 to 0.6, so both fit into the lengths of 1.2 and 0.7; more
        // blossoms or longer steps would need longer clips.
        Clip bare = new Clip("Bare").Hide(halo), grow = new Clip("Grow", 1.2f).Show(halo), fall = new Clip("Fall", 0.7f).Hide(halo, 0.1f).Then("Bare");
        for (int i = 0; i < 2 * Blossoms; i++)
        {
            // Two neighbours share a step, so 0 and 1 are the first pair, one on each side.
            int step = i / 2;
            // An even i gives -1 and the left side, an odd one the right. Odd steps stand 18
            // further out, and the heights run from -5/12 to 5/12 of the window.
            Vector2 place = new((i % 2 * 2 - 1) * (window.X / 2 + 34 + step % 2 * 18), window.Y * ((step + 0.5f) / Blossoms - 0.5f));
            SpriteRenderer blossom = bloom.Sprite(Art.Icon(step % 2 == 0 ? "cherry-blossom" : "hibiscus", 62), SortingOrders.Frame + 2).At(place.X, place.Y);
            bare.Scale(blossom, 0, 0);
            grow.Scale(blossom, 0, 1, Ease.OutBack, step * 0.14f, step * 0.14f + 0.4f);
            fall.Scale(blossom, 1, 0, Ease.InBack, step * 0.06f, step * 0.06f + 0.3f);
        }
        machine.normalBG = AddSky(machine, cabinet.Background, false);
        machine.freeBG = AddSky(machine, dawn, true);
        DisplayToggle display = machine.cabinetDisplay = machine.ShowByMode(bloom, true);
        // The toggle sets an animator's bool instead of switching the object, so the object has to
        // be active for its animator to run.
        bloom.SceneObject.SetActive(true);
        display.displayType = DisplayToggle.DisplayType.AnimatorBool;
        display.AnimatorBoolItem.boolParameter = InBloom;
        // Setting the bool leads from Bare to Grow, clearing it from Grow to Fall; Fall then goes
        // on to Bare by itself, ready for the next free spins.
        display.AnimatorBoolItem.targetObject = bloom.Animate(bare, grow, fall).Leads("Bare", "Grow", InBloom, true).Leads("Grow", "Fall", InBloom, false);
    }

    /// <summary>The dawn fades in and out over the night, which is only gone while that hides it.</summary>
    static DisplayToggle AddSky(SlotMachine1016 machine, SpriteRenderer sky, bool isDawn)
    {
        const float Seconds = 0.8f;
        DisplayToggle toggle = machine.ShowByMode(sky, isDawn);
        // The sky is shown and hidden by its colour alone, so the object itself stays active.
        sky.SceneObject.SetActive(true);
        toggle.displayType = DisplayToggle.DisplayType.SpriteColor;
        SpriteColorToggleItem fading = toggle.SpriteColorToggleItem;
        fading.targetObject = sky;
        fading.offColor = Color.White.WithAlpha(0);
        // The dawn takes 0.8 seconds each way. The night changes at once, but waits 0.8 seconds
        // before it goes, by when the dawn is opaque. On the way back the night is there
        // immediately, beneath the fading dawn.
        fading.onDuration = fading.offDuration = isDawn ? Seconds : 0;
        fading.offDelay = isDawn ? 0 : Seconds;
        return toggle;
    }

    static void AddScatterLoop(Cabinet<SlotMachine1016> cabinet)
    {
        SlotMachine1016 machine = cabinet.Machine;
        cabinet.AddLook(Sheet1016.Scatter, SymbolVisualType.Extra, Pose.Glow);
        cabinet.AddLook(Sheet1016.Scatter, SymbolVisualType.Etc2, Pose.Win);
        // The search includes inactive children, so the effect is found even while it is switched
        // off.
        machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        machine.reelEffect.onReelEffecAppear.BindValue(machine, nameof(machine.ReelEffectStarted));
        machine.reelEffect.onReelEffecDisappear.Bind(machine, nameof(machine.ReelEffectStopped));
    }
}

/*
 * Assembles the looks of the machine around the cabinet that it is given. Build is the entry: it
 * moves the reels under a common parent with the pot, then calls the Add methods one after
 * another, and each stores what it makes in the machine's fields for the game's classes to drive.
 * Later steps read what earlier ones have stored, so their order matters. The grade colours, sizes
 * and rows declared here are shared by the whole class. Passing, AddVeil and Notice make things
 * that are built hidden, and those of Passing and AddVeil hide themselves again.
 */
namespace Pelmora.Content.S1048;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1048;
using SlotGame.Popup;
using SlotGame.Sound;
using SkiaSharp;

/// <summary>Builds the machine: here its scenes, signals, notices and transitions.</summary>
sealed partial class Grotto1048(Cabinet<SlotMachine1048> cabinet)
{
    /// <summary>As on the jackpots' plates. Bubbles keep the colour of their jackpot too, whatever place they take in the pot.</summary>
    static readonly Tone[] gradeTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal, Tone.Pink];

    static readonly Color gold = Color.Hex("ffd24a");

    SlotMachine1048 Machine => cabinet.Machine;

    Theme Theme => cabinet.Theme;

    MachineSheet Sheet => cabinet.Sheet;

    /// <summary>
    /// This and the sizes below are read from the layout on each use, so the pieces follow the
    /// cabinet's measures and hold no copy of them.
    /// </summary>
    Vector2 Cell => cabinet.Layout.Cell;

    Vector2 Window => cabinet.Layout.SizeOf(Sheet.MainSet);

    float Middle => cabinet.Layout.Center.Y;

    /// <summary>The heights of the jackpots' row, and of the pot's above it.</summary>
    float PlateRow => cabinet.Top - 34;

    float PotRow => cabinet.Top + 40;

    /// <summary>The grades that stars, link and pick can win.</summary>
    static IEnumerable<int> StarGrades => Enumerable.Range(1, gradeTones.Length - 1);

    /// <summary>
    /// The order of the calls is part of the work: AddPick takes its bubbles from AddPot, and
    /// ChooseSounds reads the pick and link features and so comes last. A new step belongs after
    /// those whose fields it reads.
    /// </summary>
    public void Build()
    {
        Machine.feed = Machine.reelGroup.GetComponent<ReelStripFeed>()!;
        Machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature2 | SlotMachine.PaylineIgnoreType.Feature3;
        Machine.jackpotDelayTime = 0.5f;

        // The link shows fillers of the client's own choice.
        Machine.MayLack(Proofs.SamePicture);
        Transform normal = cabinet.Item.Child<Transform>("reels and pot");
        // The reels' grandparent is moved, with false so that its local place is kept. Reels and
        // pot then hang from one object, which the machine holds as normalFeature.
        Machine.reelGroup.Transform.Parent!.Parent!.SetParent(normal, false);
        Machine.normalFeature = normal.SceneObject;
        Machine.reelEffect = cabinet.Item.GetComponentInChildren<ReelEffect>(true)!;
        cabinet.AddAnticipation(SymbolKinds.Bonus, 3).enoughCount = Sheet.MainSet.Columns;
        // This counts on the wanted preset being the last in the list, so no other preset may be
        // added between the anticipation and these two lines.
        Machine.reelEffect.presets[^1].useMinCount = true;
        Machine.reelEffect.presets[^1].minCount = 3;
        cabinet.AddMascot(Theme.Hero, true, 170);
        AddSymbols();
        AddJackpots();
        AddPot(normal);
        AddCountSigns();
        AddScenes();
        AddSignals();
        AddTransitions();
        AddLink();
        AddPick();
        AddPopups();
        ChooseSounds();
    }

    /// <summary>The ground of the wand's symbol, for a count.</summary>
    static Sprite WandBadge => Art.Draw(new Picture("wand-badge", 46, 46, c => Plates.Draw(c, PlateShape.Diamond, new SKRect(3, 3, 43, 43), Shades.Of(Tone.Gold), Shades.Of(Tone.Teal))));

    /// <summary>What is shown by code, plays once, and hides itself.</summary>
    static SceneObject Passing(Component root, Clip clip)
    {
        // Hide is called 0.01 seconds before the end, so that the call still falls within the
        // clip. The clip therefore has to be longer than that.
        root.Hidden().Animate(clip.Call(clip.Seconds - 0.01f, root.Add<Transition1048>().Hide));
        return root.SceneObject;
    }

    static Animator AddPlateLight(Component plate)
    {
        // The animator sits on this holder and hides only the light inside it, so it isn't
        // switched off by its own clip.
        RectTransform holder = plate.Box("light");
        Image light = holder.Glow(gold, 200).Sized(240, 120).Hidden();
        // On flares until it is told otherwise, while idle flares once, more weakly, and goes back
        // to off by itself.
        return holder.Animate(new Clip(JackpotUI1048.TRIGGER_OFF).Hide(light), new Clip(JackpotUI1048.TRIGGER_ON, 0.35f).Show(light).Flaring(light).Loops(),
            new Clip(JackpotUI1048.TRIGGER_IDLE, 0.6f).Show(light).Flaring(light, 0.3f).Then(JackpotUI1048.TRIGGER_OFF));
    }

    /// <summary>Darkens the reels' window until it is told to go.</summary>
    Animator AddVeil(Component canvas)
    {
        // Each call makes a veil of its own; the pick and the normal game have one each. It starts
        // hidden, and the Show clip darkens it up to 0.6.
        Image veil = canvas.Picture(Art.White(), Window.X, Window.Y).Named("veil").At(0, Middle).Tinted(Color.Hex("03102e")).Hidden();
        // Turning it off fades from the same 0.6 that Show ends with, then hides the object, so no
        // clear picture is left over the window.
        return veil.Animate(new Clip("Show").Fade(veil, 0, 0.6f), new Clip(SlotMachine1048.TRIGGER_OFF).Fade(veil, 0.6f, 0).Call(0.29f, veil.Add<Transition1048>().Hide));
    }

    /// <summary>
    /// The grade is the index into the sheet's jackpots. Upper case without regard to the player's
    /// language keeps the drawn words the same everywhere.
    /// </summary>
    string NameOfJackpot(int grade) => Sheet.Jackpots[grade].Name.ToUpperInvariant();

    void AddJackpots()
    {
        cabinet.AddJackpotCounts("glowing-star");
        // Plate 0 belongs to the magic jackpot, which is won with wands, so it gets the wand's
        // badge and the number of wands needed.
        cabinet.JackpotPlates[0].Picture(WandBadge).At(-52, 22).Label($"{Sheet1048.WandsForMagic}", 27).At(0, 2);
        cabinet.Title.Hidden();
        // The logo stands at the left of the pot's row in place of the hidden title.
        cabinet.Canvas.Picture(Art.Logo(Theme, 168, 84)).At(-386, PotRow).Floating(3);
        Transform plates = cabinet.JackpotPlates[0].Transform.Parent!;
        Machine.normalProgressHUD = plates.SceneObject;
        Machine.normalJackpotUI = plates.Add<JackpotUI1048>();
        // One light for each plate in the plates' order, so a plate's index finds its light.
        Machine.normalJackpotUI.jackpotHitAnim = [.. cabinet.JackpotPlates.Select(AddPlateLight)];
        Machine.dimdPanel = AddVeil(cabinet.Canvas);
    }

    /// <summary>Each above the jackpots that more of its symbols would win.</summary>
    void AddCountSigns()
    {
        Canvas canvas = cabinet.AddCanvas(Machine, SortingOrders.Display + 1);
        Add(Sheet1048.QuickPay, "{0} STARS PAY", 384);
        // The wands' sign stands left and the stars' sign right, equally far from the middle,
        // which leaves the space between them to the pot.
        Add(Sheet1048.MagicPay, "{0} WANDS PAY", -384);

        void Add(int feature, string caption, float x)
        {
            CountSign1048 sign = canvas.Child<CountSign1048>("count sign").At(x, PotRow);
            // Only the board is hidden; the sign that owns it stays active and can bring it back,
            // and the Show clip then pops it up.
            RectTransform board = sign.Box("board").Hidden();
            board.Board(Theme, 164, 88);
            board.Animate(new Clip("Show", 0.35f).Scale(board, 0.3f, 1, Ease.OutBack));
            sign.feature = feature;
            // The caption keeps its {0} as a pattern for a count, unlike the finished sample text
            // in the label below.
            sign.caption = caption;
            sign.board = board.SceneObject;
            sign.captionText = board.Label("4 WANDS PAY", 19).At(0, 16, 136, 23);
            sign.coinText = board.Number("1,000,000", 30).At(0, -13, 140, 34).ShowsTotal();
        }
    }

    /// <summary>The link plays among the kelp and the pick on the reef, each with a light of its own around the window.</summary>
    void AddScenes()
    {
        // Scene, ground and halo are matched by index: normal, link, pick. A new scene needs an
        // entry in all three lists, or the lookups below run out of range.
        string[] scenes = [SlotMachine1048.NORMAL_TRIGGER, SlotMachine1048.LINK_TRIGGER, SlotMachine1048.PICK_TRIGGER];
        Transform worlds = Machine.Child<Transform>("worlds"), lights = cabinet.Item.Child<Transform>("lights");
        cabinet.Background.Transform.SetParent(worlds, false);
        Component[] grounds = [cabinet.Background, World(Scenery.Kelp, TimeOfDay.Night), World(Scenery.Reef, TimeOfDay.Night)];
        // The normal game gets an empty object in place of a light, so that its index exists but
        // shows nothing. The two real lights are 30 larger than the window in both directions.
        Component[] halos = [lights.Child<Transform>("none"), .. ((Color[])[Theme.Accent, Color.Hex("ff7ad8")]).Select(color => lights.PulsingFrame(color, Window + new Vector2(30), SortingOrders.Frame + 1))];
        // Each state shows its own ground and hides the others, so the scenes can follow each
        // other in any order.
        Machine.bgAnimator = worlds.Animate([.. scenes.Select((scene, i) => new Clip(scene).ShowOnly(grounds, grounds[i]))]);
        Machine.machineAnimator = lights.Animate([.. scenes.Select((scene, i) => new Clip(scene).ShowOnly(halos, halos[i]))]);

        SpriteRenderer World(Scenery scenery, TimeOfDay time) =>
            worlds.Sprite(Art.Background(Theme with { Scenery = scenery, Time = time }), SortingOrders.Background, $"{scenery}").Hidden().With(ground => ground.Add<Backdrop>());
    }

    void AddSignals()
    {
        const string Rest = "Rest";
        // The animator goes on the outer object and the wizard is a child, so hiding him in Rest
        // leaves the animator running.
        Transform signal = cabinet.Item.Child<Transform>("signal"), wizard = signal.Child<Transform>("wizard").Hidden();
        wizard.Light(Art.Rays(), Theme.Accent, 520, SortingOrders.Effect - 3).Turning(4);
        wizard.Sprite(Art.Icon(Theme.Hero + " + magic-wand@right", 300), SortingOrders.Effect - 2).At(0, 30).Swaying(7, 0.6f);
        wizard.Sprite(LinkEffects.Words("ABRACADABRA!", 520, 96, Tone.Teal), SortingOrders.Effect - 1).At(0, -128);
        // On leaves the wizard standing until off shrinks him away; off then passes to Rest, which
        // hides him for the next call.
        Machine.signal = signal.Animate(new Clip(Rest).Hide(wizard), new Clip(SlotMachine1048.TRIGGER_ON, 0.4f).Show(wizard).Scale(wizard, 0, 1, Ease.OutBack),
            new Clip(SlotMachine1048.TRIGGER_OFF).Scale(wizard, 1, 0, Ease.InBack).Then(Rest));

        Transform fizz = cabinet.Item.Child<Transform>("fizz");
        // The burst needs no call of its own: it starts when the hidden parent is shown.
        fizz.Spray(60, 1200, Art.Bubble(), Art.Star(), Art.Sparkle()).With(spray => spray.shapeSize = new Vector3(280)).playOnAwake = true;
        Machine.bigWinSignal = Passing(fizz, new Clip("Fizz", 1.2f).Flaring(fizz.Halo(SortingOrders.Frame + 2).Tinted(gold).Sized(Window.X + 84, Window.Y + 84)));
        Machine.introPopup = Notice("WILDS STIR THE POT", "Its bubbles are the jackpots you can pick", 2.4f);
        // The duration is set before the notice is made, because the notice takes its length from
        // this field and has to last as long as the machine waits.
        Machine.resetPopupDuration = 2;
        Machine.resetPopup = Notice("THE POT IS FULL AGAIN", "All five bubbles come back", Machine.resetPopupDuration);

        // The outer box is what Passing hides and shows, while the inner board does the popping,
        // so the place on the screen and the movement don't disturb each other.
        SceneObject Notice(string title, string words, float seconds)
        {
            RectTransform notice = cabinet.Canvas.Box("notice").At(0, Middle), board = notice.Box("board");
            board.Board(Theme, 620, 150);
            board.Title(title, 50).At(0, 22, 560, 58);
            board.Label(words, 27).At(0, -30, 560, 34);
            return Passing(notice, new Clip("Show", seconds).Popping(board));
        }
    }

    void AddTransitions()
    {
        // A moment after the wipe has shut, when a change of scene behind it can't be seen.
        const float Covered = Wipe.Shut + 0.03f;
        Wipe link = cabinet.AddWipe("link transition");
        // This component turns three moments of the clip into calls: the sound at the start,
        // LinkInOutSetting once the window is covered, and hiding at the end. Moving the middle
        // call earlier would show the change to the player.
        Transition1048 moments = link.Root.Hidden().Add<Transition1048>();
        moments.onStart.Bind(moments.Sound(Sounds.Bubbles), nameof(SoundPlayer.Play));
        moments.onPlay.Bind(Machine, nameof(Machine.LinkInOutSetting));
        moments.onEnd.Bind(moments, nameof(moments.Hide));
        Clip pass = link.Pass("Pass");
        link.Root.Animate(pass.Call(0.01f, moments.OnStart).Call(Covered, moments.OnPlay).Call(pass.Seconds - 0.01f, moments.OnEnd), link.Rest());
        Machine.linkTransition = link.Root.SceneObject;

        Wipe pick = cabinet.AddWipe("pick transition");
        Clip toPick = pick.Pass("Pass", 1, "BUBBLE PICK");
        pick.Root.Hidden().Animate(toPick, pick.Rest());
        PopupAutoCloser closer = pick.Root.Add<PopupAutoCloser>();
        closer.type = PopupClosingType.External;
        // The closer waits exactly as long as the clip lasts, so a longer or shorter pass needs no
        // second change.
        closer.duration = toPick.Seconds;
        Machine.pickTransition = pick.Root.SceneObject;

        Wipe finish = cabinet.AddWipe("finish transition");
        Machine.finishTransition = finish.Animate(finish.Pass(SlotMachine1048.TRIGGER_ON, 0.4f));
        // The machine gets the covered moment as a number here, since the finishing clip makes no
        // call at that time.
        Machine.pickEndTransitionTime = Covered;
    }

    /// <summary>Those that their names would choose badly.</summary>
    void ChooseSounds()
    {
        // The feature has to exist by now, as the sounds below become its own.
        LinkFeature1048 link = Machine.linkFeature;
        Machine.pickBGM = Machine.MachineMusic(Sounds.Music(Theme, Arrangement.Feature));
        Machine.wildTrailPotSound = Machine.Sound(Sounds.Bubbles);
        Machine.wildChangeSound = Machine.Sound(Sounds.WildLand);
        Machine.signalVoiceSound = Machine.Sound(Sounds.LevelUp);
        Machine.bigwinSignalSound = Machine.Sound(Sounds.Splash);
        Machine.quickHitJackpotSound = Machine.Sound(Sounds.PopupOpen);
        Machine.bubbleJackpotSound = Machine.Sound(Sounds.Splash);
        Machine.magicJackpotSound = Machine.Sound(Sounds.Lightning);
        Machine.magicHitSound = Machine.Sound(Sounds.Magic);
        Machine.linkIntroPopupSound = Machine.Sound(Sounds.Bubbles);
        Machine.pickStartSound = Machine.Sound(Sounds.Alarm);
        Machine.pickFeature.bubbleMatchSound = Machine.Sound(Sounds.Alarm);
        link.dropSound = link.Sound(Sounds.Bubbles);
        // The same bubbles as for the drop, played lower so that the two can be told apart.
        link.afterDropSound = link.Sound(Sounds.Bubbles).With(lower => lower.pitch = 0.85f);
        link.dropEndSound = link.Sound(Sounds.Pop);
        link.frameOpenSound = link.Sound(Sounds.Unlock);
        link.multiPopupSound = link.Sound(Sounds.LevelUp);
        link.reelStopSound = link.Sound(Sounds.ReelStop(Theme, 0)).With(stop => stop.volume = 0.4f);
        // The search includes inactive objects, and the player has to be there: without one the
        // next line throws.
        WinSoundPlayer jingles = Machine.GetComponentInChildren<WinSoundPlayer>(true)!;
        // The jukebox is appended, so those already in the list keep their index.
        jingles.jukeboxes.Add(new() { infos = [new() { duration = 1, useFadeOut = true, fadeOutVol = 0.25f, sound = jingles.Sound(Sounds.CoinShower) }] });
    }
}

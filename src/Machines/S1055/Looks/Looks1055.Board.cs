/*
 * Builds the offer board and hands its parts to the fields of the feature that plays with them.
 * AddBoard is the entry: it makes the feature, the tiles, the panel, the buttons, the overlays and
 * the sounds, and then the animator that moves them. The order matters, because AddPanel reaches
 * the feature through the machine, AddResult reads the finished tiles, and the clips need every
 * part they move. The tile and panel methods build animators of their own.
 */
namespace Pelmora.Content.S1055;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1055;
using SlotGame.UI;
using SlotGame.Sound;

/// <summary>The board, as it stands on the stage. Between features it waits beside the reels, smaller.</summary>
partial class Looks1055
{
    /// <summary>
    /// Small is the board's resting scale. On the stage the clips multiply it by 1 / Small, which
    /// gives full size again.
    /// </summary>
    const float TileWidth = 152, TileHeight = 86, SideX = 372, Small = 0.66f;
    static readonly Vector2 beside = new(-312, -62);
    static readonly Tone[] rowTones = [Tone.Gold, Tone.Coral, Tone.Teal, Tone.Green];

    /// <summary>
    /// Fills rows of three from the top left. Kind 0 lands at (-154, 74), and kind 4, in column 1
    /// of row 1, at (0, -14).
    /// </summary>
    static Vector2 PlaceOf(TopDollar1055.Kind kind) => new(((int)kind % 3 - 1) * (TileWidth + 2), 74 - (int)kind / 3 * (TileHeight + 2));

    /// <summary>
    /// The two special kinds are matched first; the others take the tone of their row, so a dollar
    /// kind numbered 5 is in row 1 and gets Coral. A fifth row would need a fifth tone.
    /// </summary>
    static Tone ToneOf(TopDollar1055.Kind kind) =>
        kind switch { TopDollar1055.Kind.CardPick => Tone.Purple, TopDollar1055.Kind.Wheel => Tone.Blue, _ => rowTones[(int)kind / 3] };

    static void AddBoard(Cabinet<SlotMachine1055> cabinet)
    {
        Theme theme = cabinet.Theme;
        // Also stored on the machine, where AddPanel and AddJackpotSign's neighbours expect to
        // find the same feature.
        TopDollarFeature1055 feature = cabinet.Machine.topDollarFeature = cabinet.Stages.Box("offers").Add<TopDollarFeature1055>();
        RectTransform stage = cabinet.AddStageGround(feature, new Theme("Top Offer's studio") { Scenery = Scenery.Stage, OwnScenery = Studio1055.Paint }, "a8a8bc").Hidden();
        RectTransform board = feature.Box("board").At(beside.X, beside.Y).Scaled(Small);
        Image light = board.Glow(theme.Accent.WithAlpha(0), 1).Sized(760, 760).Hidden(), alarm = board.Glow(Color.Hex("ff3a2a"), 1).Sized(760, 760).Hidden();
        board.Picture(ThemeArt.Plaque(theme), 510, 524).At(0, 4);
        List<Image> shades = [];
        // The spread runs AddTile for each kind right away, so shades is complete before the clips
        // below copy it. Tiles are in enum order.
        feature.topDollarObjects = [.. Enum.GetValues<TopDollar1055.Kind>().Select(kind => AddTile(board, kind, shades))];
        RectTransform sides = feature.Box("sides").Hidden();
        // The offer and the promise share one place on the panel, and the clips decide which of
        // them shows.
        RectTransform offer = AddPanel(cabinet, board, sides, out RectTransform promise);
        feature.tryButton = AddButton(sides, "TRY AGAIN", Tone.Coral, -SideX, out feature.bestPlayTryAgain);
        feature.takeButton = AddButton(sides, "TAKE OFFER", Tone.Green, SideX, out feature.bestPlayTakeOffer);
        Image tooltip = sides.Picture(Art.Balloon(Tone.Deep), 420, 70).At(0, -226).Hidden();
        tooltip.Label("THE BOARD WAITS FOR YOUR CHOICE", 24).At(0, 2, 380, 34);
        feature.palqoTooltip = tooltip.Animate(new Clip("Open").Scale(tooltip, 0, 1, Ease.OutBack), new Clip("Close").Scale(tooltip, 1, 0));
        AddJackpotSign(cabinet, feature);
        AddCards(cabinet, feature);
        AddWheel(cabinet, feature);
        AddResult(cabinet, feature);
        AddSounds(feature);

        string[] picks = [.. Enumerable.Range(1, Sheet1055.Picks.Length).Select(count => $"Pick {count}")], shuffles = ["Shuffle", "Shuffle_Last"];
        // Moves and scales are relative to the resting place. BonusIntro carries the board by
        // -beside to the centre and up to full size, the clips made with OnStage hold it there so
        // that it doesn't jump between them, and BonusOutro runs the same way back.
        feature.anim = feature.AnimateFromRest(
        [
            new Clip("Rest"),
            new Clip("SlotIntro", 0.3f).Call(0.05f, feature.OnIntro).Then("Rest"),
            Lit(new Clip("BonusIntro", 0.8f)).Fade(stage, 0, 1, end: 0.4f).Move(board, default, -beside, Ease.InOutSine).Scale(board, 1, 1 / Small, Ease.OutBack).Fade(sides, 0, 1, start: 0.5f).Then("Open"),
            OnStage(new Clip("Open")),
            OnStage(new Clip("Shuffle", 0.4f)).Show(light).Beating(light, 0.6f).Loops(),
            OnStage(new Clip("Shuffle_Last", 0.3f)).Show(alarm).Beating(alarm).Loops(),
            .. picks.Select(name => OnStage(new Clip(name, 0.4f)).Pulse(offer, 1.25f)),
            new Clip("BonusOutro", 0.7f).Show(stage).Fade(stage, 1, 0).Move(board, -beside, default, Ease.InOutSine).Scale(board, 1 / Small, 1, Ease.InOutSine).Then("Rest"),
        ]);
        // A shuffle that is asked for with the intro waits for its end.
        foreach (string shuffle in shuffles)
        {
            // Either shuffle can start from any pick, from Open, or from a running shuffle, itself
            // included. BonusIntro is left out on purpose of the order: it has to reach Open
            // first.
            foreach (string from in picks.Concat(shuffles).Append("Open"))
                feature.anim.OnTrigger(shuffle, from, shuffle);
            feature.anim.Leads(shuffle, picks[0], "Pick", 1);
        }
        // Links each pick clip to the next one: count 1 leads from Pick 1 to Pick 2 at the value
        // 2. With the link from the shuffles to Pick 1 this forms one chain.
        for (int count = 1; count < picks.Length; count++)
            feature.anim.Leads(picks[count - 1], picks[count], "Pick", count + 1);

        // The first list names the parts under control and the second those that stay visible, so
        // the promise is the one that gets hidden.
        Clip Lit(Clip clip) => clip.ShowOnly([stage, sides, offer, promise, .. shades], [stage, sides, offer, .. shades]);
        Clip OnStage(Clip clip) => Lit(clip).Move(board, -beside, -beside).Scale(board, 1 / Small, 1 / Small);
    }

    /// <param name="shades">Get what darkens the tile on the stage, until it lights up.</param>
    static TopDollar1055 AddTile(Component board, TopDollar1055.Kind kind, List<Image> shades)
    {
        Vector2 place = PlaceOf(kind);
        TopDollar1055 tile = board.Box($"{kind}").At(place.X, place.Y).Add<TopDollar1055>();
        tile.kind = kind;
        Image glow = tile.Glow(Color.Hex("ffd24a").WithAlpha(0), 1).Sized(TileWidth * 1.7f, TileHeight * 2);
        Sprite paper = ClassicParts.Banknote(ToneOf(kind), TileWidth, TileHeight);
        Image note = tile.Picture(paper);
        // The sheet's value is multiplied by DP_LINE_VALUE, so a change of that constant changes
        // what the tiles read.
        Text value = tile.valueText = note.Number($"{Sheet1055.TileValues[(int)kind].Value * TopDollarFeature1055.DP_LINE_VALUE}", 48).At(0, 2, 112, 56);
        RectTransform sign = note.Box("sign");
        // A wheel or card tile has no amount at first. It shows its sign until one of the Won
        // clips hides that and brings up the value.
        if (!tile.IsDollar)
        {
            value.Hidden();
            sign.Picture(Art.Icon(kind == TopDollar1055.Kind.Wheel ? WheelIcon : CardIcon, 62)).At(0, 8);
            sign.Label(kind == TopDollar1055.Kind.Wheel ? "WHEEL" : "CARD", 24).At(0, -20);
        }
        Image shade = note.Picture(paper, "shade").Tinted(Color.Hex("021018").WithAlpha(0.62f)).Hidden();
        shades.Add(shade);
        Image flash = note.Picture(paper, "flash").Tinted(Color.White.WithAlpha(0));
        flash.Material = LightParts.Shining();
        tile.takeFX = tile.Box("take").With(box => box.Burst(16, 520)).Hidden().SceneObject;
        // Select runs on into the looping Selected, while Flash and FlashIntro fall back to Idle.
        // Take calls OnReset at 1.75 of its 1.8 seconds, when its show is practically over.
        tile.anim = tile.AnimateFromRest(
            new Clip("Idle"), Blink("Flash", 0.3f), Blink("FlashIntro", 0.22f),
            On(new Clip("Select", 0.45f)).Pulse(note, 1.25f).Fade(flash, 1, 0).Then("Selected"),
            On(new Clip("Selected", 0.9f)).Pulse(note, 1.04f).Loops(),
            Won(new Clip("Result", 0.5f)), Won(new Clip("Upgrade", 0.6f)), Won(new Clip("Take", 1.8f)).Call(1.75f, tile.OnReset).Then("Idle"));
        return tile;

        // Starts with the shade gone and the flash bright, then darkens to 0.62, the alpha that
        // the shade has at rest.
        Clip Blink(string name, float seconds) => new Clip(name, seconds).Fade(shade, 0, 0.62f, Ease.InQuad).Fade(flash, 0.7f, 0).Fade(glow, 0.8f, 0).Then("Idle");
        Clip On(Clip clip) => clip.Fade(shade, 0, 0).Fade(glow, 0.9f, 0.9f);
        Clip Won(Clip clip) => On(clip).Show(value).Hide(sign).Pulse(note, 1.3f, 0, 0.5f).Fade(flash, 1, 0, end: 0.5f);
    }

    /// <returns>What shows the offer's sum.</returns>
    static RectTransform AddPanel(Cabinet<SlotMachine1055> cabinet, Component board, Component sides, out RectTransform promise)
    {
        Theme theme = cabinet.Theme;
        TopDollarInfoUI1055 info = cabinet.Machine.topDollarFeature.infoUI = board.Box("panel").At(0, 180).Add<TopDollarInfoUI1055>();
        // The order must match TopDollarInfoUI1055.State, because the sprites are looked up by the
        // number of the state.
        string[] stages = ["GET READY", "FIRST OFFER", "SECOND OFFER", "THIRD OFFER", "FOURTH OFFER", "FINAL OFFER", "IT'S A DEAL", "OFFER BOARD", "BONUS!"];
        info.textSprite = [.. stages.Select(words => Art.Logo(theme with { Name = words }, 440, 66))];
        info.Picture(Art.Pill(), 456, 70).At(0, -24);
        info.infoImage = info.Picture(info.textSprite[(int)TopDollarInfoUI1055.State.Idle], "stage").At(0, 46);
        promise = info.Box("promise").At(0, -24);
        promise.Picture(Art.Icon(Briefcase, 62)).At(-186, 1);
        promise.Label("ON REEL 4 OPENS IT", 38).At(34, 1, 350, 50);

        OfferSigns1055 signs = info.Box("offer").At(0, -24).Hidden().Add<OfferSigns1055>();
        signs.slotMachine = cabinet.Machine;
        // Tinted with alpha 0, so this text stays unseen: it is both the feature's current offer
        // and the source for the visible signs.
        signs.source = info.currentOffer = signs.Number("", 10).Tinted(Color.White.WithAlpha(0));
        signs.digits = signs.Number("1000", 60).At(-96, 1, 150, 64);
        signs.lineBet = signs.Label("X 1,000", 30).At(126, 14, 180, 34);
        signs.coins = signs.Label("LINE BET", 25).At(126, -15, 186, 29);
        signs.card = signs.Picture(Art.Icon(CardIcon, 58)).At(-120, 0).Hidden().SceneObject;
        signs.wheel = signs.Picture(Art.Icon(WheelIcon, 58)).At(-60, 0).Hidden().SceneObject;
        signs.arrow = signs.Picture(Art.RoundButton(Tone.Green, "next", 46)).At(2, 0).Turned(90).Hidden().SceneObject;

        Image left = sides.Picture(ThemeArt.Medal(theme), 200, 200).At(-SideX, 70), right = sides.Picture(ThemeArt.Medal(theme), 200, 200).At(SideX, 70);
        info.leftOffer = left.Number("4", 88).At(0, 16);
        left.Label("OFFERS LEFT", 20).At(0, -42);
        right.Picture(Art.Icon(theme.Hero, 140)).Swaying();
        Image deal = info.Picture(Art.Pill(), 456, 70).At(0, -24).Hidden();
        info.dealText = deal.Number("100,000,000", 54).At(0, 1, 400, 62);
        // BonusOutro keeps the deal on show for 6.9 seconds and then sets the state back to Idle,
        // shortly before the clip ends.
        info.anim = info.AnimateFromRest(
            new Clip("Rest"), Pop("BonusIntro"), Pop("Shuffle"),
            Pop("BonusOutro", 7).During(deal, 0, 6.9f).Call(6.9f, nameof(info.SetState), (int)TopDollarInfoUI1055.State.Idle));
        return signs.RectTransform;

        // The pop always ends at 0.4 seconds, so the long outro doesn't stretch it.
        Clip Pop(string name, float seconds = 0.4f) => new Clip(name, seconds).Scale(info.infoImage, 1.6f, 1, Ease.OutBack, end: 0.4f);
    }

    /// <summary>
    /// The words serve as both name and label. The best play mark starts hidden and is handed out
    /// for the feature to switch.
    /// </summary>
    static Button AddButton(Component sides, string words, Tone tone, float x, out SceneObject bestPlay)
    {
        Button button = sides.Box(words).At(x, -120).Scaled(1.08f).Button(words, tone, 210);
        Image glow = button.Glow(Color.White.WithAlpha(0), 1).Sized(260, 110);
        button.AnimateFromRest(new Clip("Off"), new Clip("On", 1).Beating(glow, 0.35f).Loops().While("Select"));
        Image mark = sides.Picture(Art.Plate(Tone.Gold), 170, 50).At(x, -56).Floating(6, 0.8f).Hidden();
        mark.Label("BEST PLAY", 26).At(0, 2);
        bestPlay = mark.SceneObject;
        return button;
    }

    static void AddJackpotSign(Cabinet<SlotMachine1055> cabinet, TopDollarFeature1055 feature)
    {
        RectTransform sign = cabinet.Canvas.Box("jackpot sign").At(beside.X, 170);
        Image rays = sign.Rays(cabinet.Theme.Accent, 460).Hidden();
        // Takes over the machine's existing HUD, found even while inactive, rather than making
        // one. The machine must therefore have it before the board is built.
        cabinet.Machine.GetComponentInChildren<JackpotHUD>(true)!.With(hud => hud.Transform.SetParent(sign, false)).At(0, -6).Scaled(1.45f);
        for (int i = -1; i <= 1; i++)
            sign.Picture(Art.Icon("trophy", 54)).At(i * 56, 62);
        // The sign stands on the canvas, not on the board, so it needs its own fades to make way
        // for the feature and return.
        feature.jackpotAnim = sign.AnimateFromRest(
            new Clip("Rest"), new Clip("BonusIntro").Fade(sign, 1, 0), new Clip("BonusOutro", 0.7f).Fade(sign, 0, 1).Then("Rest"),
            new Clip("Won", 0.4f).Show(rays).Pulse(sign, 1.08f).Loops().While("Jackpot"));
    }

    static void AddSounds(TopDollarFeature1055 feature)
    {
        // Ten steps of rising pitch, from 0.9 for the first to 1.26 for the last.
        feature.offerSounds = [.. Enumerable.Range(0, 10).Select(i => feature.Sound(Sounds.Anticipation).With(sound => sound.pitch = 0.9f + 0.04f * i))];
        feature.waitSounds = [feature.Sound(Sounds.Pop), feature.Sound(Sounds.Toggle)];
        feature.bestPlayOfferSounds = [feature.Sound(Sounds.LevelUp), feature.Sound(Sounds.Magic)];
        feature.suffleResultSound = feature.Sound(Sounds.Collect);
        feature.takeOfferSound = feature.Sound(Sounds.CoinShower);
        feature.wheelResultSound = feature.Sound(Sounds.Fly);
        feature.OnResetAllTrigger.Bind(feature.Sound(Sounds.Whoosh), nameof(SoundPlayer.Play));
    }
}

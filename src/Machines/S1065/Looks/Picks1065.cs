/*
 * Builds the two pick games that follow when the genie is freed: the first board reveals a wish,
 * the second plays for jackpots under that wish. Both rest on AddBoard for the jackpot row and on
 * AddTiles for the carpets, while Open and Close supply the clips that bring a board in and take
 * it away. Faces, state names and grades are matched by position alone, so their lists must keep
 * the same order. Tiles have to exist before Open is called, because it gives each one a flight of
 * its own.
 */
namespace Pelmora.Content.S1065;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1065;
using static Pelmora.Content.S1065.Art1065;

/// <summary>Two boards of flying carpets: twelve with wishes, then fifteen with jackpots.</summary>
static class Picks1065
{
    /// <summary>
    /// Opening must outlast the flight of the last tile. With fifteen tiles that one lands at 0.75
    /// seconds, so 0.8 is enough.
    /// </summary>
    const float PlateWidth = 232, Opening = 0.8f, Closing = 0.35f;

    /// <summary>
    /// The order is a contract: AddWishes pairs entry i with KindTriggers[i], and the legend lists
    /// the wishes in this same order.
    /// </summary>
    static readonly (Tone Tone, string Icon, string Word, string Meaning)[] wishes =
    [
        (Tone.Teal, "magic-wand", "NO MINI", "Win a jackpot above the Mini"),
        (Tone.Green, "money-bag", "ALL X2", "Every jackpot is doubled"),
        (Tone.Red, "crown + crown@right", "WIN TWO", "Win two jackpots"),
        (Tone.Blue, "crown", "WIN ONE", "Win one jackpot"),
    ];

    public static void Add(Cabinet<SlotMachine1065> cabinet)
    {
        SlotMachine1065 machine = cabinet.Machine;
        // One root holds the backdrop and both boards, so the machine can show or hide the whole
        // bonus through pickGameRoot.
        Transform root = machine.Child<Transform>("picks");
        machine.pickGameRoot = root.SceneObject;
        SpriteRenderer sky = root.Sprite(Art.Background(cabinet.Theme with { Scenery = Scenery.Cave }, cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y), SortingOrders.Effect + 10, "cave");
        sky.Add<Backdrop>();
        // The ground fades out over the machine's own endPickAniDuration, so a change of that time
        // carries over to the clip.
        machine.pickGround = sky.Animate(new Clip("Open", 0.3f).Fade(sky, 0, 1), new Clip("Close", machine.endPickAniDuration).Fade(sky, 1, 0, Ease.InQuad));
        // The canvas lies ten sorting orders above the cave, which keeps the boards in front of
        // it.
        Canvas stage = cabinet.AddCanvas(root, SortingOrders.Effect + 20);
        machine.superPick = AddWishes(cabinet, stage);
        machine.jackpotPick = AddJackpots(cabinet, stage);
        root.Hidden();
    }

    static SuperPick1065 AddWishes(Cabinet<SlotMachine1065> cabinet, Canvas stage)
    {
        SuperPick1065 pick = stage.Child<SuperPick1065>("wishes");
        RectTransform body = AddBoard(cabinet, pick);
        body.Title("MATCH 3 TO MAKE A WISH", 48).At(0, 216);

        // Other players' cheers rise at the left edge, which stays free for them.
        Image legend = body.Picture(ThemeArt.Plaque(cabinet.Theme), 330, 460).At(-304, -70);
        // Rows are 102 apart and start at 153, giving 153, 51, -51 and -153: four wishes stand
        // evenly about the middle of the plaque. A fifth would need a new start and a smaller
        // step.
        for (int i = 0; i < wishes.Length; i++)
        {
            legend.Picture(Carpet(wishes[i].Tone, wishes[i].Icon, wishes[i].Word)).At(-84, 153 - i * 102).Scaled(0.58f);
            legend.Words(wishes[i].Meaning, 160, 80, 22).At(50, 153 - i * 102);
        }
        Sprite[] faces = [.. wishes.Select(wish => Carpet(wish.Tone, wish.Icon, wish.Word))];
        // Four columns in three rows make twelve tiles, three for each of the four wishes.
        pick.pickSymbolList = AddTiles<SuperPickSymbol1065>(body.Box("tiles").At(230, -70), 4, Tone.Purple, faces, SuperPickSymbol1065.KindTriggers);
        // The clips are built after the tiles, since Open reads pickSymbolList. "Wait" keeps the
        // board invisible until "Super" brings it in.
        pick.ani = pick.root.Transform.Animate(new Clip("Wait").Fade(body, 0, 0), Open("Super", pick, body), Close("Next", body));
        return pick;
    }

    /// <summary>
    /// Like the wishes, but with five faces on fifteen tiles and a second entrance, "Next", for the
    /// wish that grants two jackpots.
    /// </summary>
    static JackpotPick1065 AddJackpots(Cabinet<SlotMachine1065> cabinet, Canvas stage)
    {
        JackpotPick1065 pick = stage.Child<JackpotPick1065>("jackpots");
        RectTransform body = AddBoard(cabinet, pick);
        SceneObject Caption(string words) => body.Title(words, 48).At(0, 216).SceneObject;
        // The three captions share one place, so just one of them may be visible at a time.
        pick.normalPickTextObject = Caption("MATCH 3 TO WIN THAT JACKPOT");
        pick.doublePickTextObject1 = Caption("MATCH 3 FOR YOUR FIRST JACKPOT");
        pick.doublePickTextObject2 = Caption("NOW MATCH 3 FOR THE SECOND");
        body.Picture(Art.Icon(Genie, 190)).At(540, -20).Floating(12, 2.4f);
        body.Picture(Lamp()).At(-540, -200).Scaled(0.7f).Swaying();

        string[] icons = ["crown", "ring", "money-bag", "amphora:gold", "coin"];
        // Grade 0 is the top jackpot. Tones, icons and the sheet's jackpots are read at the same
        // index, so another jackpot needs an entry in each.
        Sprite[] faces = [.. cabinet.Sheet.Jackpots.Select((jackpot, grade) => Carpet(JackpotTones[grade], icons[grade], jackpot.Name.ToUpperInvariant()))];
        string[] states = [.. cabinet.Sheet.Jackpots.Select(jackpot => jackpot.Name)];
        pick.pickSymbolList = AddTiles<JackpotPickSymbol1065>(body.Box("tiles").At(0, -70), 5, Tone.Coral, faces, states);
        // The tile's integer counts sapphires, not grades: with the top at 9, grade 0 is reached
        // by 9 and grade 4 by 5. The server's Prize starts with the same number. Leaving from
        // "PickMe" as well lets a tile turn at once when it is picked in the middle of its nudge.
        foreach (PickSymbol1065 tile in pick.pickSymbolList)
            for (int grade = 0; grade < states.Length; grade++)
                foreach (string from in (string[])["Closed", "PickMe"])
                    tile.ani.Leads(from, states[grade], JackpotPickSymbol1065.JACKPOT_GRADE_INT_NAME, Sheet1065.TopJackpot - grade);
        pick.ani = pick.root.Transform.Animate(new Clip("Wait").Fade(body, 0, 0), Open("Jackpot", pick, body), Open("Next", pick, body), Close("Close", body));
        pick.root.SetActive(false);
        pick.sfxRemoveJackpot = pick.Sound(Sounds.Magic);
        pick.sfxUpgradeJackpot = pick.Sound(Sounds.LevelUp);
        return pick;
    }

    /// <summary>
    /// Makes what both boards share: the root, the row of jackpots and the panel's animator. It
    /// returns the body, to which the callers add their own parts and which their clips fade.
    /// </summary>
    static RectTransform AddBoard(Cabinet<SlotMachine1065> cabinet, Pick1065 pick)
    {
        RectTransform root = pick.Box("board"), body = root.Box("body"), row = body.Box("jackpots").At(0, 298);
        pick.root = root.SceneObject;
        PickJackpotHUD1065 panel = pick.jackpotHUD = row.Add<PickJackpotHUD1065>();
        // Places are 236 apart around the middle: -472, -236, 0, 236 and 472. The 2 is the middle
        // grade of five.
        RectTransform[] places = [.. cabinet.Sheet.Jackpots.Select((_, grade) => row.Box("place").At((grade - 2) * (PlateWidth + 4), 0))];
        panel.jackpotUIList = [.. places.Select((place, grade) => AddPlate(cabinet, place, grade))];
        // The cross lies over the last place, the lowest jackpot, which is the one the wish "NO
        // MINI" takes away.
        Image cross = row.Picture(Art.Icon("cross-mark", 70)).At(2 * (PlateWidth + 4), 0).Hidden();
        Clip upgrade = new("Upgrade", panel.jackpotTextDuration);
        // Each place adds its own tracks to the one Upgrade clip, so a single state doubles the
        // whole row. The badges start hidden and shrink from three times their size onto the
        // plates.
        foreach (RectTransform place in places)
        {
            Image badge = place.Picture(Art.Plate(Tone.Green), 60, 40).At(84, 28).Hidden();
            badge.Label($"X{Sheet1065.UpgradeFactor}", 26).At(0, 1);
            upgrade.Show(badge).Scale(badge, 3, 1, Ease.OutBack, 0, 0.4f).Pulse(place, 1.1f).Fade(row, 1, 1);
        }
        // Only the last place dims in "Removed". Both "Upgrade" and "Removed" hold the row at full
        // alpha, because "Wait" has it at zero.
        panel.jackpotHUDAni = row.Animate(
            new Clip("Wait").Fade(row, 0, 0), new Clip("Idle", 0.15f).Fade(row, 0, 1), upgrade,
            new Clip("Removed", 0.7f).Fade(row, 1, 1).Show(cross).Scale(cross, 3, 1, Ease.OutBack, 0, 0.4f).Fade(places[^1], 1, 0.35f));
        return body;
    }

    static PickJackpotUI1065 AddPlate(Cabinet<SlotMachine1065> cabinet, RectTransform place, int grade)
    {
        // The plate is a child of its place, and the two are moved by different animators: the
        // panel pulses and dims the place, the plate's own animator pulses and dims this body. On
        // one object they would overwrite each other.
        RectTransform body = place.Box("plate");
        Image light = body.Glow(Gold).Sized(340, 170).Hidden();
        body.Picture(Art.JackpotPlate(cabinet.Theme, grade), PlateWidth, 78);
        body.Label(cabinet.Sheet.Jackpots[grade].Name.ToUpperInvariant(), 20).At(0, 17);
        PickJackpotUI1065 plate = body.Add<PickJackpotUI1065>();
        plate.jackpotText = body.Number("100,000,000", 31).At(0, -10, PlateWidth - 40, 36);
        Image padlock = body.Picture(Art.Icon("locked", 56)).At(-PlateWidth / 2 + 12, 16).Hidden();
        plate.jackpotAni = body.AnimateFromRest(new Clip("Idle"), new Clip("Hit", 0.5f).Show(light).Pulse(body, 1.12f).Loops(), new Clip("Lock").Show(padlock).Fade(body, 0.6f, 0.6f));
        return plate;
    }

    /// <param name="states">For each face the state that lays it on top.</param>
    static PickSymbol1065[] AddTiles<T>(RectTransform board, int columns, Tone back, Sprite[] faces, string[] states) where T : PickSymbol1065, new() =>
        [.. board.PickBoard(columns * 3, columns, TileWidth + 10, TileHeight + 16, Carpet(back)).Select(button =>
        {
            T tile = button.Add<T>();
            tile.button = button;
            tile.root = button.SceneObject;
            // The cover is taken as the button's first child, so it relies on PickBoard putting
            // the back picture there. Parts added below come after it.
            Transform cover = button.Transform.GetChild(0);
            Image light = button.Glow(Gold).Sized(290, 250).Hidden();
            RectTransform front = button.Box("front");
            // Every tile carries all the faces, hidden. Which one it shows is decided only when it
            // is picked, by the state that has the same index as the picture.
            Image[] pictures = [.. faces.Select(face => front.Picture(face).Hidden())];
            // A face state chooses the picture, "Set" removes the cover, and "Open" widens the
            // front from nothing past its full width, as if the carpet turned over. "PickMe" moves
            // the cover alone and the later states move the front. "Dim" and "Hit" set the tilt to
            // zero, as they may cut "Almost" short.
            tile.ani = button.Animate(
            [
                new Clip("Closed"),
                new Clip("PickMe", 0.6f).Pulse(cover, 1.16f).Then("Closed"),
                .. states.Select((state, i) => new Clip(state).ShowOnly(pictures, pictures[i])),
                new Clip("Set").Hide(cover),
                new Clip("Open", 0.35f).Along(front, AnimatedProperty.ScaleX, (0, 0), (0.22f, 1.15f), (0.35f, 1)),
                new Clip("Almost", 0.7f).Scale(front, 1, 1).Along(front, AnimatedProperty.RotationZ, (0, 0), (0.15f, 7), (0.35f, -7), (0.55f, 4), (0.7f, 0)),
                new Clip("Dim", 0.3f).Fade(front, 0.6f, 0.6f).Scale(front, 1, 0.86f).Turn(front, 0, 0),
                new Clip("Hit", 0.5f).Show(light).Pulse(front, 1.12f).Turn(front, 0, 0).Loops(),
            ]);
            return tile;
        })];

    static Clip Open(string name, Pick1065 pick, RectTransform body)
    {
        // Tiles fly in from 900 to the right and 200 up, each starting 0.025 seconds after the one
        // before and taking 0.4. Tile 14 starts at 0.35 and lands at 0.75. Beyond seventeen tiles
        // the last would land after Opening.
        Clip clip = new Clip(name, Opening).Fade(body, 0, 1, end: 0.2f);
        for (int i = 0; i < pick.pickSymbolList.Length; i++)
            clip.Move(pick.pickSymbolList[i], new(900, 200), default, Ease.OutCubic, i * 0.025f, 0.4f + i * 0.025f);
        return clip;
    }

    /// <summary>
    /// The board grows a little while it fades, so it seems to come towards the player as it
    /// leaves.
    /// </summary>
    static Clip Close(string name, RectTransform body) => new Clip(name, Closing).Fade(body, 1, 0).Scale(body, 1, 1.15f, Ease.InQuad);
}

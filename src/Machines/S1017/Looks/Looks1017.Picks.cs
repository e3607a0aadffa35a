/*
 * Builds the two bonus screens of the map popup: a row of shields with a prize under each, and a
 * field of ice with chests of four kinds. The builders create the widgets, wire the clicks and
 * leave the finished parts in fields of the popup and its pick components, which drive them later.
 * Trigger names and several clip lengths come from those components, so both sides stay in step.
 * Whatever is listed by kind shares one order with BoxTones.
 */
namespace Pelmora.Content.S1017;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1017;

/// <summary>What waits on the islands: three shields, or chests in the ice.</summary>
partial class Looks1017
{
    /// <summary>
    /// Seconds handed to TimesUpAfter: the first for the shields, the second for the chest result.
    /// </summary>
    const float ResultTime = 7, TreasureTime = 4;

    /// <summary>By kind of money box.</summary>
    static Tone[] BoxTones => [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green];

    static void AddShieldPick(Cabinet<SlotMachine1017> cabinet, MapFeaturePopup1017 popup)
    {
        RectTransform root = popup.Box("shields").Hidden();
        PickBonusNormal1017 pick = popup.normalResultPopup = root.Add<PickBonusNormal1017>();
        pick.scenery = GroupOf(cabinet.AddStageGround(root, cabinet.Theme));
        RectTransform board = root.Box("board");
        board.Board(cabinet.Theme, 940, 330).At(0, -40);
        board.Word("PICK A SHIELD", cabinet.Theme.Bright, 84, 760).At(0, 200);
        pick.pickButton = board.Box("row").At(0, -40).PickBoard(PickBonusNormal1017.NORMAL_TRIGGER_PICK.Length, 3, 295, 280, Art1017.Shield(Tone.Red, 250));
        // Each prize goes into its button after the cover, so GetChild(0) below still finds the
        // shield.
        RectTransform[] prizes = [.. pick.pickButton.Select(button => button.Box("prize").Hidden())];
        Image[] lights = [.. prizes.Select(prize => prize.Rays(cabinet.Theme.Accent, 460))];
        pick.pickButtonText = [.. prizes.Select(prize =>
        {
            prize.Picture(Art.Icon("money-bag", 190)).At(0, 30);
            return prize.Number("999M", 76).At(0, -80, 250, 86);
        })];
        PickNotice result = root.PickResult(cabinet.Theme, "PLUNDER", PickBonusNormal1017.CountTime);
        popup.normalResultCoinText = pick.resultText = result.Line;
        result.Button.Click(pick.PickEnd);
        root.TimesUpAfter(ResultTime).Enabled = false;
        // The constant fade from 1 to 1 brings the root back to full, since the closing clip
        // leaves it at 0.
        List<Clip> clips = [new Clip("open", 0.9f).Fade(root, 1, 1).Scale(board, 0.7f, 1, Ease.OutBack, 0.3f)];
        for (int picked = 0; picked < prizes.Length; picked++)
        {
            Transform cover = pick.pickButton[picked].Click(pick.OnClickedPickBtn, picked).Transform.GetChild(0);
            // With three shields, picked * 2 % 3 gives 0, 2, 1, so they are red, blue and purple.
            cover.GetComponent<Image>()!.Sprite = Art1017.Shield(BoxTones[picked * 2 % 3], 250);
            // One clip for each possible choice, named by the trigger of the same index, as each
            // choice opens the shields in a different order.
            Clip clip = new(PickBonusNormal1017.NORMAL_TRIGGER_PICK[picked], pick.pickTime);
            for (int i = 0; i < prizes.Length; i++)
            {
                // The chosen shield turns at once, the others 1.1 seconds later and dimmed. Each
                // narrows to nothing in 0.2 seconds, and its prize then grows until start + 0.55.
                // The last movement thus ends at 1.65 seconds, and pickTime has to cover that.
                float start = i == picked ? 0 : 1.1f, bright = i == picked ? 1 : 0.45f;
                Transform shield = pick.pickButton[i].Transform.GetChild(0);
                clip.Along(shield, AnimatedProperty.ScaleX, (start, 1), (start + 0.2f, 0)).Show(prizes[i], start + 0.2f)
                    .Scale(prizes[i], 0.2f, i == picked ? 1.1f : 0.8f, Ease.OutBack, start + 0.2f, start + 0.55f)
                    .Fade(prizes[i], bright, bright).During(lights[i], i == picked ? 0 : Moments.Never);
            }
            clips.Add(clip);
        }
        // The closing clip shows the result and holds the board at 0 again, so that the board
        // stays away while the root fades.
        root.Animate([.. clips, new Clip(PickBonusNormal1017.NORMAL_TRIGGER_TRANSITION).Show(result.Root).Fade(board, 1, 0),
            new Clip(PickBonusNormal1017.NORMAL_TRIGGER_OUT, pick.endTime).Show(result.Root).Fade(board, 0, 0).Fade(root, 1, 0)]);
        pick.pickSound = pick.Sound(Sounds.ChestOpen);
        pick.closeSound = pick.Sound(Sounds.CountEnd);
    }

    static void AddChestPick(Cabinet<SlotMachine1017> cabinet, MapFeaturePopup1017 popup)
    {
        PickBonus1017 pick = popup.pickBonus = popup.Child<PickBonus1017>("chests");
        // OwnScenery is cleared because the theme brings its own painter; the final ground keeps
        // it.
        pick.regularBG = GroupOf(cabinet.AddStageGround(pick, cabinet.Theme with { Scenery = Scenery.Cave, Time = TimeOfDay.Night, OwnScenery = null }, "ffffff"));
        pick.finalBG = GroupOf(cabinet.AddStageGround(pick, cabinet.Theme with { Time = TimeOfDay.Night }, "ffffff"));
        PickNotice intro = pick.PickStart(cabinet.Theme, "TREASURE ISLAND", "BREAK THE ICE UNTIL 3 CHESTS MATCH");
        pick.introStep = GroupOf(intro.Root);
        pick.startBtn = intro.Button.Click(pick.OnClickedBtn_Intro);

        RectTransform field = pick.Box("field").Hidden();
        pick.pickStep = GroupOf(field);
        Text[] texts = new Text[BoxTones.Length];
        // The spread runs the lambda at once, so texts is filled before the lines below read it.
        // The meters stand at x = -309, -103, 103 and 309.
        pick.moneyBoxAnimator = [.. BoxTones.Select((tone, kind) =>
            field.PickMeter(Sheet1017.MoneyBoxes[kind].Name, tone, Art.Chest(false, tone, 96), PickBonus1017.MoneyBoxSteps, out texts[kind]).At((kind - 1.5f) * 206, 216).Scaled(0.86f))];
        pick.grandMoneyBoxText = texts[0];
        pick.megaMoneyBoxText = texts[1];
        pick.majorMoneyBoxText = texts[2];
        pick.minorMoneyBoxText = texts[3];
        field.Board(cabinet.Theme, 940, 350).At(0, -72);
        field.Title("MATCH 3 CHESTS TO WIN", 36).At(0, 126);
        pick.pickSield = field.Box("ice").At(0, -72);
        pick.pickSield.PickBoard(12, 6, 150, 150, Art1017.Ice());
        pick.raycastBlockObject = AddBlocker(field).SceneObject;
        pick.poolRoot = pick.Box("spare chests").SceneObject;
        // Must stay in the order of BoxTones, as kind picks both the slot and the look of its
        // chest.
        PickBonus1017.PickObject[] finds = [pick.grandPick, pick.megaPick, pick.majorPick, pick.minorPick];
        for (int kind = 0; kind < finds.Length; kind++)
            finds[kind].template = MakeChest(pick, kind);
        pick.pickSound = pick.Sound(Sounds.ChestOpen);
        pick.bgmSound = pick.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Bonus));

        PickNotice result = popup.PickResult(cabinet.Theme, "TREASURE", 0.6f);
        popup.pickResultPopup = result.Root.SceneObject;
        popup.pickResultCoinText = result.Line.At(0, -24);
        popup.pickResultKindText = result.Body.Label("3 GRAND CHESTS", 30).At(0, -77, 600, 34);
        // The countdown and the button both end in CollectButtonClick_Pick, which turns away calls
        // while a collect is running.
        popup.pickBonusCloser = result.Root.TimesUpAfter(TreasureTime);
        result.Button.Click(popup.CollectButtonClick_Pick);
        // Out lasts ResultCloseTime, the time that the popup waits before it switches the result
        // off.
        result.Root.Animate(new Clip("In").Fade(result.Root, 0, 1), new Clip("Out", MapFeaturePopup1017.ResultCloseTime).Fade(result.Root, 1, 0, Ease.OutQuad));
    }

    /// <summary>Bursts out of the ice, with splinters flying.</summary>
    static Transform MakeChest(Component holder, int kind)
    {
        const int Splinters = 6;
        RectTransform find = holder.Box("chest").Hidden();
        Transform parts = SceneObject.Blueprint("chest").Transform, body = parts.Child<Transform>("body");
        body.Sprite(Art.Chest(true, BoxTones[kind], 124)).At(0, 12);
        body.Sprite(Art1017.Sign(Sheet1017.MoneyBoxes[kind].Name, 130, 42, BoxTones[kind]), 1).At(0, -48);
        Clip burst = new Clip("burst", 0.6f).Scale(body, 0.3f, 1, Ease.OutBack, 0, 0.35f);
        for (int i = 0; i < Splinters; i++)
        {
            // Splinter i flies at i sixths of a turn plus 0.4 radians, 120 from the centre: the
            // first one ends near (111, 47).
            SpriteRenderer splinter = parts.Sprite(Art.Gem(Tone.White, 40), 2);
            (float sine, float cosine) = MathF.SinCos(i * MathF.Tau / Splinters + 0.4f);
            burst.Move(splinter, default, new(120 * cosine, 120 * sine)).Fade(splinter, 1, 0, Ease.InQuad);
        }
        new Figure("chest", parts).Moves(burst).PutInto(find).initialLoop = false;
        return find;
    }

    static CanvasGroup GroupOf(Component box) => box.GetComponent<CanvasGroup>()!;
}

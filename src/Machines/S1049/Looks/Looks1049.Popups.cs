/*
 * Builds the machine's popups: the start and result of the free spins, the jackpot, and the start
 * and results of the map's prizes. AddPopups registers them all and leaves the wiring of the
 * jackpot and the map result to methods of their own. Where a popup has one look per vault
 * combination, jackpot or chapter, its list is built in the order of the source it comes from, so
 * an index means the same in both.
 */
namespace Pelmora.Content.S1049;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1049;
using SlotGame.Popup;
using static SlotGame.Machine.S1049.SlotMachine1049;

partial class Looks1049
{
    static void AddPopups(Cabinet<SlotMachine1049> cabinet)
    {
        cabinet.AddStartPopup<FreeSpinPopup1049>(POPUP_FREEGAME_1049, "FREE SPINS", card =>
        {
            card.IsBeforeWipe = true;
            RectTransform emblem = ClearEmblem(card.Front);
            // One title, vault group and sound for each combination. The sound rises with the
            // number of vaults: one vault asks for ScatterLand(3), three for ScatterLand(5).
            card.Popup.displayInfos = [.. VaultCombinations1049.All.Select(ListVaults).Select(vaults => new FreeSpinPopup1049.DisplayInfo
            {
                title = card.Front.Label(string.Join("  +  ", vaults.Select(vault => Promises[vault])), 36).At(0, -180, 1000, 46).SceneObject,
                bg = AddVaultGroup(emblem, vaults, 210).SceneObject,
                sfx = card.Popup.Sound(Sounds.ScatterLand(vaults.Length + 2)),
            })];
        });
        // The loot popup gets its own set of cards, since it is shown in a night version of the
        // theme.
        Cards night = new(cabinet.Theme with { Time = TimeOfDay.Night }, false, cabinet.Sheet);
        cabinet.AddPopup(night.Result<ResultWinPopup1049>(POPUP_RESULT_WIN_1049, "THE LOOT", card => card.Popup.displayList =
            [.. VaultCombinations1049.All.Select(ListVaults).Select(vaults => card.Front.Box("vaults").With(both =>
            {
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    AddVaultGroup(both, vaults, 140).At(side * 330, 196);
            }).SceneObject)]));
        cabinet.AddJackpotPopup<JackpotPopup1049>(POPUP_JACKPOT_1049, WireJackpot);
        cabinet.AddResultPopup<MapResultWinPopup1049>(POPUP_MAP_RESULT_1049, "SAFE CRACKED", WireMapResult);
        // The popup must already have a SingleCount, as the result isn't checked for null.
        cabinet.AddResultPopup<ResultWinPopup>(POPUP_MAP_MEGA_RESULT_1049, "MEGA BONUS", card => card.Popup.GetComponent<SingleCount>()!.wasCounted = true);
        cabinet.AddStartPopup<MegaBonusGameStartPopup1049>(POPUP_MAP_MEGA_START_1049, "MEGA BONUS", card =>
        {
            card.IsBeforeWipe = true;
            ClearEmblem(card.Front).Picture(Art1049.Tower(Tone.Blue, 300)).Breathing();
            card.Number.Content = $"{Sheet1049.FloorSizes.Length}";
            card.Caption.Content = "FLOORS: PICK A SAFE ON EACH";
            card.Button.Click(card.Popup.Close);
            card.Popup.introSfxList = [card.Popup.Sound(Sounds.ChestOpen), card.Popup.Sound(Sounds.Magic), card.Popup.Sound(Sounds.Unlock)];
        });
    }

    /// <summary>
    /// Gives the places of the vaults that are on, with red 0, green 1 and purple 2. Red and purple
    /// together give 0 and 2, which serve as indexes into Promises and VaultTones.
    /// </summary>
    static int[] ListVaults((bool Red, bool Green, bool Purple) vaults) => [.. Enumerable.Range(0, 3).Where(i => new[] { vaults.Red, vaults.Green, vaults.Purple }[i])];

    /// <summary>The place of the symbol on a start card, without that symbol.</summary>
    static RectTransform ClearEmblem(Transform front) => ((RectTransform)front.FindChild("left")!).With(left => left.GetChild(0).Hidden());

    static RectTransform AddVaultGroup(Component parent, int[] vaults, float size)
    {
        RectTransform group = parent.Box("vaults");
        // A lone vault has the full size; several are smaller, so that the group stays compact.
        float each = vaults.Length == 1 ? size : size * 0.72f;
        // The group is centred and its vaults overlap, being 0.62 of their width apart. Three at
        // size 210 are 151 wide and stand at about -94, 0 and 94, the middle one raised by 24.
        foreach ((int i, int vault) in vaults.Index())
            group.Picture(Art1049.Shut(VaultTones[vault], 210), each, each).At((i - (vaults.Length - 1) / 2f) * each * 0.62f, i % 2 * each * 0.16f).Swaying(4, 2 + i * 0.3f);
        return group;
    }

    static void WireJackpot(Card<JackpotPopup1049> card)
    {
        card.Popup.jackpotCoinText = card.Number;
        // The grade is the place of the word in Words, and it also picks the tone and the target.
        // Lower grades stay longer: 9 seconds for grade 0, 7.8 for grade 1.
        card.Popup.infoList = [.. Sheet1049.Words.Select((word, grade) =>
        {
            RectTransform tiles = card.Front.Box(word).At(0, -240);
            // Tiles of 84 stand 88 apart around the middle, so five letters go from -176 to 176.
            for (int i = 0; i < word.Length; i++)
                tiles.Picture(Art1049.Letter(word[i], JackpotTones[grade], 84)).At((i - (word.Length - 1) / 2f) * 88, 0).Swaying(6, 1 + i * 0.1f);
            return new JackpotPopup1049.Info
            {
                coinDuration = 4,
                closeTime = 9 - grade * 1.2f,
                target = card.Grades.targets[grade],
                frame = tiles.SceneObject,
                sfx = grade < 2 ? card.Fanfare : card.Popup.Sound(Sounds.LevelUp),
            };
        })];
    }

    static void WireMapResult(Card<MapResultWinPopup1049> card)
    {
        MapResultWinPopup1049 popup = card.Popup;
        card.HasAfterglow = false;

        // The number leaves the card, which fades while it flies.
        RectTransform flier = popup.Box("flier").At(0, -96), body = flier.Box("body");
        // The clips scale only the body, so the flier around it can be moved without disturbing
        // them.
        card.Number.Transform.SetParent(body, false);
        popup.coinTextObject = flier;
        popup.coinTextAnim = flier.Animate(new Clip("Show", 0.5f).Scale(body, 0, 0.9f, Ease.OutBack, 0.2f), new Clip(MapResultWinPopup1049.COIN_ANIM_TRIGGER_HIT, 0.5f).Scale(body, 1.2f, 0.4f));
        popup.coinTextMoveDuration = 0.5f;
        popup.coinTextMoveAnimCurve = Curves.Ease(Ease.InQuad);
        popup.coinTextEndEffect = popup.Glow(Color.Hex("ffd24a"), 320).Hidden().SceneObject;
        // Each chapter has its own safe and door, on opposite sides of the card, as if the door
        // had come off.
        popup.vaultViewList = [.. ChapterTones.Select(tone => new MapResultWinPopup1049.VaultView
        {
            body = card.Front.Picture(Art1049.Body(tone, 170)).At(-300, 206).With(safe => safe.Picture(Art.Icon("gold-bars", 110)).Breathing(0.08f, 1)).SceneObject,
            door = card.Front.Picture(Art1049.Door(tone, 170)).At(300, 196).Swaying(10, 2).With(door => door.Picture(Art1049.Handle(170)).Turning(3)).SceneObject,
        })];
        card.AutoCloser.duration = 4.5f;
        // Called right at the start of the closing clip, so that the number sets off while the
        // card is still fading.
        card.Close.Call(0.01f, popup.MoveCoinToBottom);
    }
}

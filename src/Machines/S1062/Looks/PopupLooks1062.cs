/*
 * Sets up the machine's popups under the names that SlotMachine1062 defines for them. Add
 * registers each with the cabinet and passes a callback that fills the card: texts, picture,
 * closing time and the fields of the popup's own class. The small games' start cards go through
 * AddGame, while the free spins' end and the jackpot share AddCount and Skip, so that a running
 * count can be cut short.
 */
namespace Pelmora.Content.S1062;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1062;
using SlotGame.Popup;
using SlotGame.UI;
using static SlotGame.Machine.S1062.SlotMachine1062;

static class PopupLooks1062
{
    public static void Add(Cabinet<SlotMachine1062> cabinet)
    {
        cabinet.AddStartPopup<FreeStart1062>(POPUP_FREE_START, "FREE SPINS", card =>
        {
            card.Caption.Content = "MORE CANDIES, MORE WILDS";
            card.Open.Call(0.05f, nameof(FreeStart1062.StartBackgroundSetting));
        }, Sheet1062.Wild);
        cabinet.AddStartPopup<FreeRetrigger1062>(POPUP_RETRIGGER, "MORE FREE SPINS", card =>
        {
            card.Popup.freeNumText = card.Number;
            card.AutoCloser.duration = 2.4f;
        }, Sheet1062.Wild);
        cabinet.AddStartPopup<PopupBehaviour>(POPUP_DOUBLE_UP, "FULL BOARD", card =>
        {
            ShowOnLeft(card, Art1062.Drop(Tone.Gold, "party-popper", "DOUBLE"));
            card.Number.Content = "X2";
            card.AutoCloser.duration = 2.4f;
        }, Sheet1062.Wild);
        // The numbers are indexes into Symbols1062.Games and Titles, so each must agree with the
        // popup name and spin count beside it.
        AddGame<SpinMatchStartPopup1062>(cabinet, 0, POPUP_MINIGAME_SPIN_MATCH, Sheet1062.MatchSpins, "SPINS TO MATCH THE HALVES");
        AddGame<MiniGameStartPopup1062>(cabinet, 1, POPUP_MINIGAME_COLLECT_WIN, Sheet1062.CollectSpins, "SPINS, RESET BY EVERY DROP");
        AddGame<MiniGameStartPopup1062>(cabinet, 2, POPUP_MINIGAME_UPGRADE_WIN, Sheet1062.UpgradeSpins, "SPINS: HEARTS RAISE THE DROPS");
        AddGame<MiniGameStartPopup1062>(cabinet, 3, POPUP_MINIGAME_MAJOR_WIN, Sheet1062.MajorSpins, "SPINS TO LINE UP JEWELS");
        cabinet.AddResultPopup<MiniGameEndPopup1062>(POPUP_MINIGAME_END, "SWEET WIN", card =>
        {
            // The plate above the bar has counted already, so the sum lands at once.
            card.Counting = 0.2f;
            card.Popup.totalWin = card.Number;
            card.Button.Click(card.Popup.Close);
            card.AutoCloser.duration = 5;
        });
        cabinet.AddResultPopup<FreeEnd1062>(POPUP_FREE_END, "TOTAL WIN", card =>
        {
            RectTransform skip = card.Front.Box("skip");
            card.Popup.totalWinText = AddCount(card);
            // The skip clip gets a box of its own, so its animator stays apart from the card's.
            card.Popup.ani = skip.Animate(new Clip("Rest"), Skip(skip));
        });
        cabinet.AddJackpotPopup<JackpotPopup1062>(POPUP_JACKPOT, card =>
        {
            Transform[] grades = [.. card.Grades.targets.Select(grade => grade.Transform)];
            card.Popup.jackpotCoinText = AddCount(card);
            // Each grade's clip bears the name of its object and shows that one alone, so renaming
            // an object also renames its clip.
            card.Popup.animator = card.Grades.Animate([.. grades.Select(grade => new Clip(grade.Name).ShowOnly(grades, grade)), Skip(card.Grades)]);
            // The same fanfare once per grade, so that a grade's index always finds a sound.
            card.Popup.jackpotSound = [.. grades.Select(_ => card.Fanfare)];
        });
    }

    /// <summary>
    /// Firing the skip trigger plays a clip of 0.1 s that calls ClosePopup after 0.01 s. The
    /// component called is added to the animated object here, so call this once per object.
    /// </summary>
    static Clip Skip(Component animated) => new Clip(CountingPopup1062.SKIP_TRIGGER_NAME, 0.1f).Call(0.01f, animated.Add<PopupSkip1062>().ClosePopup);

    /// <summary>
    /// Wires what both counting popups need, closing after 7 s included, and returns a player that
    /// counts in the card's own number.
    /// </summary>
    static SetNumberPlayer AddCount<T>(Card<T> card) where T : CountingPopup1062, new()
    {
        card.Popup.closeButton = card.Button;
        card.AutoCloser.duration = 7;
        return card.Number.Add<SetNumberPlayer>().With(player => player.text = card.Number);
    }

    /// <summary>
    /// Expects a child "left" with an image somewhere inside it, active or not, and fails on null
    /// otherwise.
    /// </summary>
    static void ShowOnLeft<T>(Card<T> card, Sprite picture) where T : PopupBehaviour, new() =>
        card.Front.Transform.FindChild("left")!.GetComponentInChildren<Image>(true)!.Sprite = picture;

    /// <summary>
    /// Word, icon and tone come from the game's entry in Symbols1062.Games, so the card shows the
    /// same icon as the sign over that game's reels.
    /// </summary>
    static void AddGame<T>(Cabinet<SlotMachine1062> cabinet, int number, string name, int spins, string words) where T : MiniGameStartPopup1062, new() =>
        cabinet.AddStartPopup<T>(name, Symbols1062.Titles[number], card =>
        {
            (string word, string icon, Tone tone) = Symbols1062.Games[number];
            ShowOnLeft(card, Art1062.Drop(tone, icon, word));
            card.Number.Content = $"{spins}";
            card.Caption.Content = words;
            card.Popup.closeButton = card.Button;
            card.AutoCloser.duration = 5;
        }, Sheet1062.Wild);
}

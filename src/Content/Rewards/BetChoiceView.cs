/*
 * Builds the popup in which a bet is chosen for a machine. The bundle's function sets a place for
 * the machine's card on the left and, on the right, two tabs over a panel with a grid of bets and
 * a gate that can cover it. Bet gives each cell four looks in one place, open or locked for
 * rookies and for high rollers, and Look makes each of them. The popup and the cells switch these
 * parts through the fields filled here.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;

/// <summary>A machine's card beside the bets that it can be entered with.</summary>
public static class BetChoiceView
{
    const int Bets = 12;
    const float BetWidth = 270;

    public static readonly ContentBundle Bundle = new("popup_gamebet", bundle =>
    {
        GameBetPopup popup = Template.Ui<GameBetPopup>();
        RectTransform content = popup.Box("content").At(0, -24);
        Image window = content.SceneWindow(popup, "YOUR BET", Scenery.CasinoNight, 1040, 590);
        window.Rays(Color.Hex("ffe9a090"), 400).At(-320, -10);
        popup.slotCardRoot = window.Box("card").At(-320, -10);
        // The tabs are 276 wide and 280 apart, so together they reach from -100 to 456, nearly the
        // same as the panel below, which runs from -102 to 458.
        popup.rookieMenu = Tab(popup, window, "ROOKIE", GameBetPopup.MenuType.Rookie).At(38, 202);
        popup.highRollerMenu = Tab(popup, window, "HIGH ROLLER", GameBetPopup.MenuType.HighRoller).At(318, 202);
        popup.betPanel = window.Picture(RewardArt.Glass(), 560, 436).At(178, -40).RectTransform;
        RectTransform list = popup.betPanel.Box("bets");
        // Taken from the list and not from the panel, so that dimming the bets leaves the gate
        // over them as it is.
        popup.betListCanvas = list.GetComponent<CanvasGroup>()!;
        // Six rows of 78 need 468, more than the panel's 436, so the grid is scaled down; at 0.84
        // the rows take about 393.
        GridLayout grid = list.Grid(BetWidth, 78, 2, 6).Scaled(0.84f);
        popup.betItems = [.. Enumerable.Range(0, Bets).Select(index => Bet(grid, index))];
        // As large as the panel and added after the list, so that it covers the bets when shown.
        Image gate = popup.betPanel.Picture(RewardArt.Glass(), 560, 436).Named("gate").Hidden();
        gate.Picture(Art.Icon("locked", 128), 128, 128).At(0, 50).Swaying();
        popup.highRollerLockText = gate.Title("Lv.100", 60).At(0, -60);
        popup.highRollerLock = gate.SceneObject;
        popup.Opening(content);
        bundle.Add(popup);
    });

    static VisibleToggle Tab(GameBetPopup popup, Image window, string words, GameBetPopup.MenuType menu)
    {
        // The menu type travels with the click, so one handler serves both tabs.
        Button tab = window.PictureButton(Art.Tab(false)).Sized(276, 64).Click(popup.OnMenuClick, menu);
        VisibleToggle look = tab.Add<VisibleToggle>();
        look.onTarget = tab.Picture(Art.Tab(true), 276, 64).Hidden().SceneObject;
        tab.Label(words, 30);
        return look;
    }

    static GameBetPopupItem Bet(GridLayout grid, int index)
    {
        GameBetPopupItem item = grid.Child<GameBetPopupItem>($"bet {index}").Sized(BetWidth, 78);
        item.rookie = Look(item, Tone.Green, null);
        item.rookieLock = Look(item, Tone.Grey, "LEVEL");
        item.highRoller = Look(item, Tone.Purple, null);
        item.highRollerLock = Look(item, Tone.Grey, "COINS");
        // Look leaves its button hidden, so one has to be switched on afterwards, or the cell
        // would be blank.
        item.rookie.content.SetActive(true);
        item.lockAnimStrength = 8;
        item.lockIconAnimCurve = Curves.Ease(Ease.OutElastic);
        return item;
    }

    static GameBetPopupItem.Look Look(GameBetPopupItem item, Tone tone, string? needed)
    {
        Button button = item.Button("999,999,999", tone, BetWidth).Click(item.OnClick).Hidden();
        // The button is already hidden, so the search has to include inactive objects. It runs
        // before the tag adds texts of its own, when the amount is the only one.
        GameBetPopupItem.Look look = new() { content = button.SceneObject, coinText = button.GetComponentInChildren<Text>(true)!.At(24, 4, 180, 44) };
        Image icon = button.Picture(needed is null ? Art.Coin() : Art.Icon("locked", 48), 48, 48).At(-98, 4);
        // An open look ends here, with lockIcon and lockText left unset; only the locked looks
        // have them.
        if (needed is null)
            return look;
        Image tag = button.Picture(Art.Pill(Tone.Red), 130, 30).At(70, 34);
        tag.Small(needed, 14).At(-30, 0, 52, 22);
        look.lockIcon = icon.Transform;
        look.lockText = tag.Small("999K", 18).At(26, 0, 56, 26);
        return look;
    }
}

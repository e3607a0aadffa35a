/*
 * Defines the bundles of popups that can appear over any machine: pay table, growth at a new
 * level, shop offer, completed goal and the way back to the lobby. Each bundle builds its popup
 * from a template, fills a window with pictures and texts, and stores in the popup's fields those
 * that it has to change later. The pay table and the growth popup come in a flat and an upright
 * version from one method with different sizes. Buttons call the popup's own methods.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;
using SkiaSharp;
using ChallengeType = Keltro.User.MyChallenge.ChallengeType;

/// <summary>Popups over a machine that aren't the machine's own.</summary>
public static class GamePopups
{
    /// <summary>The amounts that grow with the player's level.</summary>
    const int Growing = 6;

    public static readonly ContentBundle PayTable = new("popup_paytable", bundle =>
    {
        // The window is larger than the page it frames, whose size comes from PayTablePages, where
        // the pages are drawn. If a page grows there, the window sizes here have to follow.
        bundle.Add(MakePayTable("PaytablePopup", 1080, 610, PayTablePages.Flat));
        bundle.Add(MakePayTable("PaytablePopupPortrait", 660, 930, PayTablePages.Upright).Upright());
    });

    public static readonly ContentBundle TotalGrowth = new("popup_totalgrowth", bundle =>
    {
        // Columns have to divide the six amounts evenly: 3 give two rows here, 2 give three rows
        // in the upright version.
        bundle.Add(MakeTotalGrowth("TotalGrowthPopup", 880, 560, 3));
        bundle.Add(MakeTotalGrowth("TotalGrowthPopupPortrait", 660, 780, 2).Upright());
    });

    public static readonly ContentBundle ShopGrowth = new("popup_shopgrowth", bundle =>
    {
        ShopGrowthPopup popup = Template.Ui<ShopGrowthPopup>();
        Image window = popup.Window("MORE COINS!", 720, 500);
        window.Rays(Color.Hex("ffe9a0"), 420).At(0, 40);
        window.Picture(Art.Chest(true), 190, 190).At(-150, 40).Floating();
        popup.bigText = window.Number("999%", 110).At(130, 60, 300, 130);
        window.Label("MORE FOR THE SAME PRICE", 26).At(0, -86);
        window.Button("TO THE SHOP", Tone.Green, 280).At(0, -170).Breathing().Click(popup.Action);
        bundle.Add(popup);
    });

    public static readonly ContentBundle ChallengeComplete = new("popup_challenge_complete", bundle =>
    {
        GameChallengeCompletePopup popup = Template.Ui<GameChallengeCompletePopup>();
        // Built without a way to close the window itself; the COLLECT button calls Close instead.
        Image window = popup.Window("WELL DONE!", 720, 520, canClose: false);
        window.Rays(Color.Hex("ffe9a0"), 480).At(0, 60);
        // Both goals are laid on the same spot and carry their type, by which the popup can pick
        // the one to show.
        popup.challengeList = [MakeGoal(window, ChallengeType.Broadcast, "trophy", "BIG WIN NEWS IS OPEN"), MakeGoal(window, ChallengeType.Sea, "water-wave", "A NEW SEA IS OPEN")];
        Image plate = window.Picture(Art.Plate(), 340, 78).At(0, -86);
        plate.Picture(Art.Coin(), 62, 62).At(-130, 2);
        popup.challengeRewardText = plate.Number("999.9M", 44).At(26, 2, 220, 56);
        window.Button("COLLECT", Tone.Green, 260).At(0, -182).Breathing().Click(popup.Close);
        bundle.Add(popup);
    });

    public static readonly ContentBundle BackToLobby = new("popup_backtolobby", bundle =>
    {
        BackToLobbyPopup popup = Template.Ui<BackToLobbyPopup>();
        // Has neither a close button nor another one, so the player can't end it from here.
        Image window = popup.Window("", 560, 300, canClose: false);
        popup.infoText = window.Words("Diving to your new sea ...", 460, 80, 28).At(0, 70).With(text => text.Align = TextAlign.MiddleCenter);
        popup.loadingIndicatorRoot = window.Box("waiting", 120, 120).At(0, -50);
        bundle.Add(popup);
    });

    static PaytablePopup MakePayTable(string name, float width, float height, SKSize page)
    {
        PaytablePopup popup = Template.Ui<PaytablePopup>(name);
        Image window = popup.Window(" ", width, height);
        // The window's close button and ribbon are found by name. If Window names them
        // differently, the lookup gives null and building the popup fails here.
        popup.closeButton = window.Transform.FindChild("close")!.SceneObject;
        Image ribbon = window.Transform.FindChild("ribbon")!.GetComponent<Image>()!;
        popup.titleText = ribbon.GetComponentInChildren<Text>(true)!.At(0, 3);
        popup.boards = [window, ribbon];
        popup.content = window.Box("content", page.Width, page.Height).At(0, -16);
        // Cuts the pages off at the frame, so that neighbours don't show beside it when the page
        // root inside is moved.
        popup.content.Add<ClipRect>();
        popup.pageRoot = popup.content.Box("pages", page.Width, page.Height);

        // An upright screen has no room beside the pages, but some below them.
        float arrowsAt = page == PayTablePages.Upright ? -height / 2 + 56 : 0;
        // On flat screens the arrows stand at half height; on the upright one, 930 high, they
        // stand at -409.
        popup.prevButton = window.RoundButton("back").Pinned(Side.Left, -26, arrowsAt).Click(popup.Prev).SceneObject;
        popup.nextButton = window.RoundButton("next").Pinned(Side.Right, 26, arrowsAt).Click(popup.Next).SceneObject;
        // Swiping calls the same two methods as the arrows, so both ways turn the pages alike.
        window.Swiped(popup.Prev, popup.Next);
        return popup;
    }

    static TotalGrowthPopup MakeTotalGrowth(string name, float width, float height, int columns)
    {
        TotalGrowthPopup popup = Template.Ui<TotalGrowthPopup>(name);
        Image window = popup.Window("EVERYTHING GROWS!", width, height, canClose: false);
        // The row of rays, star, coin and amount hangs 130 below the window's top edge: at 150 in
        // the flat version, at 260 in the upright one.
        window.Rays(Color.Hex("ffe9a0"), 300).At(0, height / 2 - 130);
        Image star = window.Picture(Art.Star(), 130, 130).At(-120, height / 2 - 130);
        popup.levelText = star.Number("9999", 44).At(0, -6, 88, 54);
        popup.bonusCoinStartPos = window.Picture(Art.Coin(), 64, 64).At(0, height / 2 - 130).RectTransform;
        popup.bonusCoinText = window.Number("999.9M", 46).At(120, height / 2 - 130, 170, 60);
        // The order of the words decides which field gets which text in the two assignments below,
        // so a new or moved word has to be matched there and in Growing.
        Text[] percents = [.. new[] { "SHOP", "DAILY BONUS", "FREE COINS", "FISH FOOD", "CHESTS", "APPLAUSE" }.Select((words, i) => MakeGrowth(window, words, i, columns))];
        (popup.shopText, popup.dailyText, popup.freeText) = (percents[0], percents[1], percents[2]);
        (popup.feedText, popup.chestText, popup.congratText) = (percents[3], percents[4], percents[5]);
        window.Button("COLLECT", Tone.Green, 260).Pinned(Side.Bottom, 0, 42).Breathing().Click(popup.Close);
        return popup;
    }

    static Text MakeGrowth(Component window, string words, int index, int columns)
    {
        // Size of a cell, and the height around which the rows are centred. The well is 14
        // narrower and 10 lower than its cell, which leaves the gaps.
        const float Width = 260, Height = 100, Middle = -45;
        // The grid is centred on its columns and rows. With 3 columns, index 0 stands at (-260, 5)
        // and index 5 at (260, -95); with 2 columns the rows are at 55, -45 and -145. Index /
        // columns is a whole-number division and gives the row.
        int rows = Growing / columns;
        Image well = window.Picture(Art.Well(), Width - 14, Height - 10).Named(words)
            .At((index % columns - (columns - 1) / 2f) * Width, Middle + ((rows - 1) / 2f - index / columns) * Height);
        well.Label(words, 23).At(0, 21);
        return well.Number("+999%", 38).At(0, -16, 180, 46);
    }

    static GameChallengeCompletePopup.ChallengeInfo MakeGoal(Component window, ChallengeType kind, string icon, string words)
    {
        RectTransform view = window.Box($"{kind}", 600, 220).At(0, 60);
        view.Picture(Art.Icon(icon, 150), 150, 150).At(0, 26).Floating();
        view.Label(words, 26).At(0, -70);
        // The type goes with the view's scene object, so the whole goal, icon and words, can be
        // switched at once.
        return new() { challengeType = kind, view = view.SceneObject };
    }
}

/*
 * Plays three rounds of free spins and notes, for each board with the total, what sum it showed on
 * opening and how long it stayed. The popups come from a wired bundle, and the board carries a
 * closer and a SingleCount with a shorter stay. A total that leads to a big win must stand there
 * complete and leave early, while smaller totals count up and stay for the closer's full time.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>The board at the end of free spins, and the big win that may follow it.</summary>
public class SingleCountTests : MachineTest
{
    [Fact]
    public void ASumThatABigWinCountsIsOnlyShownBefore()
    {
        const float Count = 1.2f, Stay = 4.5f, ShortStay = 2;
        Layers.Define(5, "S_Popup");
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        SlotGameAsset.commonAsset = Wired.Bundle(Wired.Template<BigWinPopup>("CommonBigWinPopup"), Wired.Template<ResultWinPopup>("CommonResultWinPopup", board =>
        {
            board.countingDuration = Count;
            board.popupAutoCloser = board.SceneObject.AddComponent<PopupAutoCloser>();
            board.popupAutoCloser.duration = Stay;
            board.SceneObject.AddComponent<SingleCount>().stay = ShortStay;
        }));
        Open<SlotMachine>();
        PlayOn();
        List<(string Sum, float Stay)> boards = [];
        PopupSystem.Instance.onPopupOpen += popup =>
        {
            // Stay first holds the moment of opening; closing replaces it with the time in
            // between.
            if (popup is ResultWinPopup board)
                boards.Add((board.coinsText.Content, Clock.Now));
        };
        PopupSystem.Instance.onPopupClose += popup =>
        {
            if (popup is ResultWinPopup)
                boards[^1] = (boards[^1].Sum, Clock.Now - boards[^1].Stay);
        };

        // Six bets are too few for a big win and twenty are enough. The last round repeats the
        // first, to show that the short stay doesn't stick.
        foreach (int bets in (int[])[6, 20, 6])
            Spin(Free(0, 1, 1, true), Free(bets * Bet, 0, 1));
        Assert.Equal(3, boards.Count);
        Assert.Equal("2,000", boards[1].Sum);
        // The sum is read on opening, when counting up has not yet reached 600.
        Assert.All([boards[0], boards[2]], board => Assert.NotEqual("600", board.Sum));
        // Doubling, rounding and halving gives the nearest half second, so a few frames more or
        // less don't matter.
        Assert.Equal([Stay, ShortStay, Stay], boards.Select(board => MathF.Round(board.Stay * 2) / 2));
    }
}

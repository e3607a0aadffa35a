/*
 * Plays two rounds of free spins, a small one and one with a big win, and writes down what is seen
 * at each popup and at the return to regular reels. Note adds whether the total's board is still
 * active at that moment and whether its sound player is still enabled. The order of these entries
 * is the whole check.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>What is seen between the board at the end of free spins and the big win that may follow it.</summary>
public class StageHandoverTests : MachineTest
{
    [Fact]
    public void Only_a_big_win_finds_the_scenery_of_the_board_still_standing()
    {
        Layers.Define(5, "S_Popup");
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        SlotGameAsset.commonAsset = Wired.Bundle(Wired.Template<BigWinPopup>("CommonBigWinPopup"), Wired.Template<ResultWinPopup>("CommonResultWinPopup", board =>
        {
            board.popupAutoCloser = board.SceneObject.AddComponent<PopupAutoCloser>();
            board.SceneObject.AddComponent<StageHandover>().scenery = board.SceneObject.AddComponent<CanvasGroup>();
            board.SceneObject.AddComponent<SoundPlayer>();
        }));
        SlotMachine machine = Open<SlotMachine>();
        PlayOn();
        List<string> seen = [];
        PopupSystem.Instance.onPopupOpen += popup => Note(true, popup is BigWinPopup ? "big win" : "total");
        // The change into free spins passes through here too and is dropped by the first argument.
        machine.OnChangeReelMode.Add(mode => Note(mode == ReelMode.Regular, "machine"));

        // The second spin is a big win by itself as well.
        foreach (int bets in (int[])[6, 20])
            Spin(Free(0, 1, 1, true), Free(bets * Bet, 0, 1));
        // After the small total the board is gone when the machine returns. In the second round
        // the spin's own big win comes first, without a board; the one after the total finds the
        // board standing with its sound player off.
        Assert.Equal(["total, board, music", "machine", "big win", "total, board, music", "big win, board", "machine"], seen);

        void Note(bool isWanted, string what)
        {
            if (!isWanted)
                return;
            ResultWinPopup? board = SceneObject.FindFirst<ResultWinPopup>();
            string sound = board?.GetComponent<SoundPlayer>() is { Enabled: true } ? ", music" : "";
            seen.Add(board is { SceneObject.ActiveInHierarchy: true } ? $"{what}, board{sound}" : what);
        }
    }
}

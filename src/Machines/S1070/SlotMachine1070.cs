/*
 * Adds to MultiplierReelMachine the sounds of the diamonds, the mascot's cheer, and the start and
 * end of free spins. As a spin starts, the count of diamonds is cleared, and it grows as the reels
 * slow down. When free spins begin, the reels are filled from FreeSymbolsPreset. When they end, a
 * win gets a result, a look without one is reset, and then the machine returns to normal.
 */
namespace SlotGame.Machine.S1070;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>A jackpot on the middle row, and free spins that begin on reels laid out for them.</summary>
public sealed partial class SlotMachine1070 : MultiplierReelMachine
{
    public const string POPUP_RESULT_WIN_1070 = "ResultWinPopup1070";
    const string SYMBOL_ID_BLANK = "9", POT_FREESPIN_IDLE = "freespinIdle", TodTrigger = "Multiple";
    /// <summary>
    /// The extra reel isn't part of the reel group. An index of -1 can't be one of the group's, so
    /// one method can serve both.
    /// </summary>
    const int MiddleRow = 1, MultiplierReel = -1;

    public SlotUI1070 slotUI;
    public FreeSymbolsPreset freeSymbolsPreset = new();

    /// <summary>The mascot, who begins by cheering whenever it is shown anew.</summary>
    [Plays(TodTrigger)] public Animator todAnimator;
    public float resulwWinPopupDimmed = 0.7f;

    /// <summary>Before free spins end without a win, or after the player has stopped their last one.</summary>
    public float freeGameOverDelay = 0.5f;

    /// <summary>For the first, second and third jackpot symbol.</summary>
    [Authored(Min = 3)] public SoundPlayer[] jackpotSFX = [];

    /// <summary>
    /// Diamonds seen on the middle row in this spin, which also picks the sound.
    /// </summary>
    int jackpotSymbolAppearCount;

    protected override FreeRespinDisplay Display => slotUI;

    /// <summary>
    /// The same index as Sheet1070.PotLevel, where the server writes the level of the pot.
    /// </summary>
    protected override int EXTRA_INDEX_POT_STATE => 3;

    protected override IEnumerable<string> OwnPopups => [POPUP_RESULT_WIN_1070];

    protected override void SetupPotState()
    {
        // During free spins the pot is put into its idle state before the base sets up the rest.
        if (Info.IsFreespin)
        {
            potAnimator.SetTrigger(POT_FREESPIN_IDLE);
            potAnimator.SetBool(POT_FREESPIN, true);
        }
        base.SetupPotState();
    }

    protected override object WaitForPotCoin() => Wait.Seconds(potCoinTime);

    protected override IEnumerator SpinStartState()
    {
        // Without this, the count would go on from the last spin and run past the three sounds.
        jackpotSymbolAppearCount = 0;

        // The last win's multiplier would stand beside a reel that shows another.
        flexibleAnimator.SetBool(FREE_MULTI_TRIGGER, false);
        yield return base.SpinStartState();
    }

    protected override void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Slowdown && change.reel.GetMainSymbol(MiddleRow) is { isJackpot: true } symbol)
        {
            jackpotSymbolAppearCount++;
            // A diamond is announced if the spin wins the jackpot, if every reel so far has shown
            // one, or if a win passes through it. With diamonds on the first and third reels only,
            // the third has a count of 2 where 3 is needed, so it stays quiet unless a win uses
            // it.
            if (Info.SpinResult.IsJackpot() || jackpotSymbolAppearCount == change.reelIndex + 1 || Info.SpinResult.Wins.Any(win => win.hitSymbolPositions[change.reelIndex].Contains(MiddleRow)))
            {
                jackpotSFX[jackpotSymbolAppearCount - 1].Play();
                symbol.SetVisual(SymbolVisualType.Etc9, 0);
            }
        }
        base.OnReelStateEnd(change);
    }

    protected override void OnExtraReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        base.OnExtraReelStateEnd(change);
        // Only a reel that is stopping, shows a multiplier and has a line win to multiply goes on
        // to be dimmed around its middle symbol.
        if (change.state is not (ReelState.Slowdown or ReelState.Nudge) || !ShowsMultiplier || !HasLineWin)
            return;
        for (int i = 0; i < extraReel.AllSymbolsLength; i++)
            if (extraReel.GetSymbol(i) != MiddleSymbol)
                extraReel.GetSymbol(i).SetVisual(SymbolVisualType.Disable, 0);
    }

    protected override IEnumerator AnnounceFreeWin()
    {
        flexibleAnimator.SetBool(FREE_MULTI_TRIGGER, false);
        // Gives the animator a frame to take in the change.
        yield return null;
        // A trigger still waiting would make the mascot cheer a second time.
        todAnimator.ResetTrigger(TodTrigger);
        // Switching it off and on starts its animator over, which begins with the cheer. Setting
        // an active object active would do nothing.
        todAnimator.SceneObject.SetActive(false);
        todAnimator.SceneObject.SetActive(true);
    }

    protected override IEnumerator ScatterState()
    {
        yield return base.ScatterState();
        // Comes after the base, so that no symbol is left in the look of its scatter.
        SetAllSymbolVisualIdle();
    }

    protected override void PrepareFreeReels()
    {
        HideDimPanel();
        // Goes through the reels of the group first, then the extra reel by its special index.
        for (int reel = 0; reel < reelGroup.Column; reel++)
            ChangeSymbolsWithFreePreset(reel);
        ChangeSymbolsWithFreePreset(MultiplierReel);
    }

    protected override IEnumerator FreespinEndState()
    {
        // Settled before the steps below, so that both checks go by the same answer.
        bool hasWon = Info.TotalWinCoins > 0;
        if (!hasWon || IsForceStop)
            yield return Wait.Seconds(freeGameOverDelay);
        if (hasWon)
        {
            ShowFreeResult();
            yield return Wait.Seconds(freeToResultTime);
        }
        else
        {
            ResetFreeLook();
        }
        // The result stays up while the base ends the free spins and the coins are reset, and is
        // taken down last.
        yield return base.FreespinEndState();
        yield return ReturnToNormal();
        yield return PlayResetCoins();
        slotUI.OffFreeResult();
    }

    protected override IEnumerator OpenResultWinPopup() =>
        WaitForClose(OpenOwnPopup<ResultWinPopup>(POPUP_RESULT_WIN_1070, popup =>
            popup.Initialize(Info.TotalWinCoins, true, ShareAction), resulwWinPopupDimmed, fullSizeResultWinPopup));

    void ChangeSymbolsWithFreePreset(int reelIndex)
    {
        bool isExtra = reelIndex == MultiplierReel;
        BaseReel reel = isExtra ? extraReel : reelGroup.GetReel(reelIndex)!;
        // Moves the strip to a blank. The loop doesn't stop at the first, so the last blank
        // decides. The sheet's main strips hold no 9, which leaves this to the extra reel.
        for (int i = 0; i < reel.reelStrip.Length; i++)
            if (reel.reelStrip.GetID(i) == SYMBOL_ID_BLANK)
                reel.reelStrip.Jump(i);
        // The preset needs at least as many ids as the reel has symbols, hidden ones included, or
        // the loop below runs past the end.
        string[] ids = isExtra ? freeSymbolsPreset.GetExtraReel() : freeSymbolsPreset.GetReel(reelIndex)!;
        Func<string> drawID = isExtra ? freeSymbolsPreset.GetExtraRandomSymbolID : freeSymbolsPreset.GetRandomSymbolID;
        // The key is drawn anew for every place, so two random places on one reel can differ.
        for (int i = 0; i < reel.AllSymbolsLength; i++)
            reel.ChangeSymbol(i, ids[i] == freeSymbolsPreset.randomSymbolKey ? drawID() : ids[i]);
    }
}

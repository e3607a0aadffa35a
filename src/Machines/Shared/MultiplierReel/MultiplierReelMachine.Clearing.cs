/*
 * Turns the multiplier reel step by step, takes out the lowest multipliers as they reach the
 * middle, and swaps those still on the reel for higher ones. FreespinStartState waits for
 * EventReelControl, which leaves the movement to ClearingReel and keeps its own list of what is
 * left.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Longer free spins begin by taking the lowest multipliers off their reel, one by one.</summary>
partial class MultiplierReelMachine
{
    const int FewestSpinsForClearing = 9, LowestKeptID = 12, HighestID = 16;
    const string rowSymbolID_1 = "10", rowSymbolID_2 = "11", Cleared = "0";

    public float deleteSymbolWaitingTime = 0.1f;
    public float deleteEventEndTime = 0.3f;
    public SoundPlayer freeExtraDelSound;

    /// <summary>For developers.</summary>
    public void TestBtnEventRrel() => StartRoutine(EventReelControl());

    /// <summary>The reel sets off again: at first, and after each removal.</summary>
    protected virtual void OnClearingMoves()
    {
    }

    /// <summary>
    /// Of 20 spins both 10 and 11 are removed, of 12 only 10.
    /// </summary>
    bool IsValidEventReelSymbol(string symbolID) => Info.FreespinTotalCount switch
    {
        20 => symbolID is rowSymbolID_1 or rowSymbolID_2,
        12 => symbolID == rowSymbolID_1,
        _ => false,
    };

    bool IsContinueEventMoveReel(List<string> reelStrips) => reelStrips.Exists(IsValidEventReelSymbol);

    IEnumerator EventReelControl()
    {
        ClearingReel reel = (ClearingReel)extraReel;
        ReelStrip strip = reel.reelStrip;
        List<string> left = [.. Enumerable.Range(0, strip.Length).Select(strip.GetID)];
        int goal = left.Count(IsValidEventReelSymbol), removed = 0;
        bool stands = true;
        while (removed < goal && IsContinueEventMoveReel(left))
        {
            // Read before MoveSymbolsAt, which moves the reel on.
            int middle = strip.GetValidIndex(strip.CurrentIndex + 1);
            if (IsValidEventReelSymbol(MiddleSymbol.id))
            {
                freeExtraDelSound.Play();
                yield return reel.MoveSymbolsAt(EXTRA_REEL_MAINSYMBOL_INEX);
                yield return WaitForSeconds(deleteSymbolWaitingTime);
                // Marked in the copied list only, so that the loop can tell when nothing is left
                // to remove.
                left[middle] = Cleared;
                removed++;
                stands = true;
                continue;
            }
            // True only at the start and after a removal, so several steps in a row call
            // OnClearingMoves once.
            if (stands)
                OnClearingMoves();
            stands = false;
            yield return reel.ReelNext();
        }
        yield return WaitForSeconds(deleteEventEndTime);
        ChangeExistDeleteSymbol();
    }

    void ChangeExistDeleteSymbol()
    {
        // The upper bound of the draw is exclusive, so the added 1 lets 16 come up too.
        for (int i = 0; i < extraReel.AllSymbolsLength; i++)
            if (IsValidEventReelSymbol(extraReel.GetSymbol(i).id))
                extraReel.ChangeSymbol(i, $"{Chance.Range(LowestKeptID, HighestID + 1)}");
    }
}

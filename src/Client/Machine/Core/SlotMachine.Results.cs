/*
 * Takes a spin from resting reels to IDLE. ResultStartState sends a win to HIT and everything else
 * on to the state that GetStateBeforeEnd picks from the flags in Info. Feature states ask again
 * when they are done, until RESULT_END is left, where the winnings are credited and the next
 * strips may be taken over.
 */
namespace SlotGame.Machine;

using System.Collections;

/// <summary>What follows when the reels are at rest, and the end of every spin.</summary>
partial class SlotMachine
{
    /// <summary>Where a result leads once its win was shown, by what the server has told about features.</summary>
    protected virtual string GetStateBeforeEnd(
        bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        GetStateBeforeEnd(
            isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart,
            Info.IsLinkRespin, Info.IsLinkRespinStart, Info.IsLinkRespinEnd, Info.IsRespinStart, Info.IsRespinEnd);

    /// <summary>
    /// The order of the checks is the order in which features of one result are played. With
    /// isRespinEnd and isFreespinEnd both set, RESPIN_END comes first; FindStateAfterRespin then
    /// asks without the respin flags and, if nothing else is pending, gets FREESPIN_END.
    /// </summary>
    protected virtual string GetStateBeforeEnd(
        bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart,
        bool isLinkRespin, bool isLinkRespinStart, bool isLinkRespinEnd, bool isRespinStart, bool isRespinEnd)
    {
        if (isRespinStart)
            return SlotMachineState.RESPIN_START;
        if (isRespinEnd)
            return SlotMachineState.RESPIN_END;
        if (isLinkRespinStart)
            return SlotMachineState.LINK_RESPIN_SCATTER;
        if (isLinkRespinEnd)
            return SlotMachineState.LINK_RESPIN_END;
        if (isFreeChoiceStart || isExtraSpin || isFreespinStart)
            return SlotMachineState.SCATTER;
        // The end of the free spins waits while a respin or link respin is still going on.
        return isFreespinEnd && !isRespin && !isLinkRespin ? SlotMachineState.FREESPIN_END : SlotMachineState.RESULT_END;
    }

    protected virtual IEnumerator ResultStartState()
    {
        yield return null;
        if (Info.SpinResult.WinGrade != WinGrade.None)
        {
            StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
            NextState(SlotMachineState.HIT);
        }
        else
        {
            NextState(FindStateBeforeEnd());
        }
    }

    protected virtual IEnumerator ResultEndState()
    {
        // A stacked total isn't credited at this point, but the pause and the strip update below
        // still follow.
        if (!Info.IsStackedTotalWin)
        {
            EarnCoins(Info.TotalWinCoins);
            EarnPearls(Info.TotalWinPearls);
            EarnTickets(Info.TotalWinTickets);
        }
        yield return WaitForSeconds(GetResultEndDelay());
        if (updateNextReelType == UpdateNextReelType.ResultEnd)
            Info.UpdateNextReels();
        if (Info.IsReelChanged)
            DispatchReelStripChanged();
        yield return null;
        NextState(SlotMachineState.IDLE);
    }

    /// <summary>The pause before the next spin starts by itself.</summary>
    protected virtual float GetResultEndDelay()
    {
        // Free spins keep their own interval even while auto spin is on.
        if (Info.IsFreespin)
            return FreeSpinInterval;
        return autoSpin ? AutoSpinInterval : 0;
    }

    /// <summary>
    /// Goes through the overload with five flags, so a machine's override of it is heard.
    /// FindStateAfterFeature calls the one with ten and passes such an override by, which keeps a
    /// feature from being entered twice.
    /// </summary>
    protected string FindStateBeforeEnd() => GetStateBeforeEnd(
        Info.IsExtraSpin, Info.IsFreespinStart, Info.IsFreespinEnd, Info.IsRespin, Info.IsFreeChoiceStart);

    /// <summary>Where the spin goes on after a feature that the machine's own GetStateBeforeEnd has led into.</summary>
    protected string FindStateAfterFeature() => GetStateBeforeEnd(
        Info.IsExtraSpin, Info.IsFreespinStart, Info.IsFreespinEnd, Info.IsRespin, Info.IsFreeChoiceStart,
        Info.IsLinkRespin, Info.IsLinkRespinStart, Info.IsLinkRespinEnd, Info.IsRespinStart, Info.IsRespinEnd);
}

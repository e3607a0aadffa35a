/*
 * Runs respins and link respins as state coroutines, each of which ends by naming the next state.
 * After a feature, GetStateBeforeEnd is asked again with that feature's start and end flags set to
 * false, so the same result can't lead back into it. A link goes from its scatter state through
 * its start state to RESULT_END; its end state puts the reel mode back.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>Respins, and link respins, which hold the symbols that have come.</summary>
partial class SlotMachine
{
    protected virtual IEnumerator RespinStartState()
    {
        yield return null;
        NextState(FindStateAfterRespin());
    }

    protected virtual IEnumerator RespinEndState()
    {
        // Only this result type has its total shown here, and only when it counts as a big win;
        // otherwise a single frame passes.
        if (Info.CurrentRespinResultType == SlotMachineInfo.RespinResultType.AllSpins)
        {
            yield return Wait.Seconds(respinResultDelayForAllSpins);
            long total = Info.TotalWinCoins;
            if (IsBigWin(total))
                yield return HitBigwin(GetWinGrade(total), total, total, false, false);
        }
        else
        {
            yield return null;
        }
        NextState(FindStateAfterRespin());
    }

    protected virtual IEnumerator LinkRespinScatterState()
    {
        ClearWins();
        yield return WaitForSeconds(linkHitDelayTime, true);
        ShowDimPanel();
        HitLinkSymbols();
        yield return WaitForSeconds(linkHitAnimationTime, true);
        NextState(SlotMachineState.LINK_RESPIN_START);
    }

    protected virtual void HitLinkSymbols() => machineGroup.ForEachGroupHelper(helper => helper.HitLinkSymbols(0, true));

    protected virtual IEnumerator LinkRespinStartState()
    {
        DispatchWinCoins(0, 0, WinGrade.None, true);
        SetReelMode(ReelMode.LinkRespin);
        DispatchChangeLinkRespins(Info.LinkRespinCurrentCount, Info.LinkRespinRemainCount);
        NextState(SlotMachineState.RESULT_END);
        yield break;
    }

    protected virtual IEnumerator LinkRespinEndState()
    {
        yield return SetReelModeUnseen(CalculateReelMode(Info.IsFreespin, Info.IsLinkRespin, Info.IsRespin));
        // IsLinkRespinEnd passed on as true would lead straight back here. The respin flags stay
        // live, so a respin that starts or ends with the same result still gets its turn.
        NextState(GetStateBeforeEnd(
            Info.IsExtraSpin, Info.IsFreespinStart, Info.IsFreespinEnd, Info.IsRespin, Info.IsFreeChoiceStart,
            false, false, false, Info.IsRespinStart, Info.IsRespinEnd));
    }

    protected string FindStateAfterRespin() => GetStateBeforeEnd(
        Info.IsExtraSpin, Info.IsFreespinStart, Info.IsFreespinEnd, Info.IsRespin, Info.IsFreeChoiceStart,
        Info.IsLinkRespin, Info.IsLinkRespinStart, Info.IsLinkRespinEnd, false, false);
}

namespace Pelmora.DevTools;

using Keltro.Scene;
using Pelmora.Content;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Whoever leaves in the middle finds the same picture and as many coins, and the feature goes on.</summary>
partial class MachineVisit
{
    static bool IsInSeries => Machine.Info is { IsFreespin: true } or { IsRespin: true } or { IsLinkRespin: true };

    /// <summary>Row by row from the top left. What has landed in a link may lie on cells that cover the machine's own reels.</summary>
    static string Picture
    {
        get
        {
            ReelGroup reels = Machine.MainMachine.reelGroup;
            return string.Join(' ', from row in Enumerable.Range(0, reels.Row).Reverse() from info in reels.reelInfoList select info.reel.GetMainSymbol(row)?.id);
        }
    }

    /// <param name="way">How the scenario went when it was played through.</param>
    void LeaveDuring(ScenarioSheet scenario, List<string> way)
    {
        Doing = $"after leaving \"{scenario.Name}\"";
        bool hasSeries = way.Count(IsResult) > scenario.PaidSpins;
        if (!PlayToTheMiddle(scenario, hasSeries))
            return;
        Machine.Pause();
        (string picture, ReelMode mode, bool goesOn) = (Picture, Machine.CurrentReelMode, hasSeries && IsInSeries);

        // A link that the last spin has just brought looks different once it has begun.
        goesOn &= mode != ReelMode.Free || !Machine.Info.IsLinkRespin;
        Unwatch();
        SceneSystem.LoadLobby();
        AwaitLobby();
        CheckCoins();
        BeginToEnter(sheet.Id);
        Player.Await("the machine is there again", () => SceneObject.FindFirst<SlotMachine>() is { Info: not null, CurrentState: SlotMachineState.ENTER }, 30);
        coverage.Follow(Machine);
        if (goesOn)
        {
            AwaitAsPlayer("the series goes on", () => Machine.CurrentState == SlotMachineState.SPIN_START, 60);
            Player.Check("the reels' mode", mode, Machine.CurrentReelMode);
            if (picture != Picture && !MeantMisses.Covers(Machine, Proofs.SamePicture))
                Report($"the reels showed {picture}, and now {Picture}: mend that, or declare MayLack(Proofs.SamePicture)");
        }
        AwaitEnd("the feature goes on to its end");
        CheckCoins();
        Watch();
        Doing = "";
    }

    /// <summary>To the result of the first spin of a series; without one, to the moment when the player is asked for something.</summary>
    /// <returns>False when chance has brought no such moment this time.</returns>
    bool PlayToTheMiddle(ScenarioSheet scenario, bool hasSeries)
    {
        bool isAsked = false;
        Hand.Touching += NoteTouch;
        bool isThere = false;
        for (int spin = 0; spin < scenario.PaidSpins && !isThere; spin++)
        {
            List<string> states = PressSpin(spin == 0 ? scenario.Id : -1);
            AwaitAsPlayer("its middle comes", () => (isThere = hasSeries ? states.Count(IsResult) > 1 : isAsked) || CanSpin, LongestSpin);
        }
        Hand.Touching -= NoteTouch;
        return isThere;

        void NoteTouch(Component _) => isAsked = true;
    }

    static bool IsResult(string state) => state == SlotMachineState.RESULT_START;
}

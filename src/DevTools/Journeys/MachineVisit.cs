namespace Pelmora.DevTools;

using Keltro.Game;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>
/// Plays a machine: everything that it is known for, then whatever comes. Leaves in the middle of a series, finds it again, and
/// goes on to another machine.
/// </summary>
sealed class MachineVisit(Traveller player, MachineSheet sheet) : Journey(player)
{
    const int Spins = 100;

    /// <summary>Where a spin has to pass when that is what the server was asked for.</summary>
    static readonly Dictionary<string, string[]> landmarks = new()
    {
        ["free spins"] = [SlotMachineState.FREESPIN_START, SlotMachineState.CHOICE_START],
        ["respins"] = [SlotMachineState.RESPIN_START],
        ["link"] = [SlotMachineState.LINK_RESPIN_START],
        ["jackpot"] = [SlotMachineState.HIT_JACKPOT],
        ["big win"] = [SlotMachineState.HIT_BIGWIN],
        ["huge win"] = [SlotMachineState.HIT_BIGWIN],
        ["mega win"] = [SlotMachineState.HIT_BIGWIN],
        ["epic win"] = [SlotMachineState.HIT_BIGWIN],
    };

    static readonly string[] beginning =
    [
        SlotMachineState.SPIN_START, SlotMachineState.SPIN_UPDATE, SlotMachineState.SPIN_PRESTOP, SlotMachineState.SPIN_STOP, SlotMachineState.SPIN_END,
        SlotMachineState.RESULT_START,
    ];

    static readonly string[] series = ["free spins", "respins", "link"];

    public override void Run()
    {
        LogInAsGuest();
        Enter(sheet.Id);
        CheckCoins();
        foreach (ScenarioSheet scenario in sheet.Scenarios)
        {
            CheckWay(scenario.Name, Spin(scenario.Id));
            CheckCoins();
        }
        for (int i = 0; i < Spins; i++)
            CheckWay("a spin", Spin());
        CheckCoins();
        CollectQuest();
        if (Array.Find(sheet.Scenarios, scenario => series.Contains(scenario.Name)) is { } lasting)
            LeaveDuring(lasting);
        GoHome();
        Enter(int.Parse(Slots.FirstOrDefault(slot => slot != $"{sheet.Id}") ?? $"{sheet.Id}"));
        Spin();
        CheckCoins();
    }

    /// <summary>So many spins have met the goal of the clam beside the reels.</summary>
    void CollectQuest()
    {
        Player.Press("the quest clam", SceneObject.FindFirst<QuestClamBanner>()!.content!, 5);
        Player.Await("the quest is paid", () => SceneObject.FindFirst<QuestClamPopup>() is { claimButton.Interactable: true }, 10);
        Player.Press("the quest's reward", SceneObject.FindFirst<QuestClamPopup>()!.claimButton, 5);
        AwaitEnd("the quest clam closes");
        CheckCoins();
    }

    void CheckWay(string what, List<string> states)
    {
        string way = string.Join(' ', states);
        Player.Check($"the way of {what} begins right: {way}", true, states.Take(beginning.Length).SequenceEqual(beginning));
        Player.Check($"the way of {what} leads back: {way}", SlotMachineState.IDLE, states[^1]);
        if (landmarks.TryGetValue(what, out string[]? marks))
            Player.Check($"{what} can be seen: {way}", true, marks.Any(states.Contains));
    }

    /// <summary>Whoever comes back finds the same picture and as many coins, and the series goes on.</summary>
    void LeaveDuring(ScenarioSheet scenario)
    {
        List<string> states = PressSpin(scenario.Id);
        AwaitAsPlayer($"the second spin of the {scenario.Name} is over", () => states.Count(state => state == SlotMachineState.RESULT_START) > 1, 120);
        Machine.Pause();
        (string picture, ReelMode mode, bool goesOn) = (Picture, Machine.CurrentReelMode, Machine.Info is { IsFreespin: true } or { IsRespin: true } or { IsLinkRespin: true });
        SceneSystem.LoadLobby();
        AwaitLobby();
        CheckCoins();
        BeginToEnter(sheet.Id);
        Player.Await("the machine is there again", () => SceneObject.FindFirst<SlotMachine>() is { Info: not null, CurrentState: SlotMachineState.ENTER }, 30);
        Player.Check("the picture", picture, Picture);
        if (goesOn)
        {
            Player.Await("the series goes on", () => Machine.CurrentState == SlotMachineState.SPIN_START, 30);
            Player.Check("the reels' mode", mode, Machine.CurrentReelMode);
        }
        AwaitEnd($"the {scenario.Name} go on to their end");
        CheckCoins();
    }

    /// <summary>Row by row from the top left. In a link, what has landed lies on cells that cover the machine's own reels.</summary>
    static string Picture
    {
        get
        {
            ReelGroup reels = Machine.reelGroup;
            IEnumerable<Symbol> symbols = from row in Enumerable.Range(0, reels.Row).Reverse() from info in reels.reelInfoList select info.reel.GetMainSymbol(row);
            ReelGroup.ReelInfo[] cells = Machine.GetComponentInChildren<LinkStage>() is { } link && link.cells.SceneObject.ActiveInHierarchy ? link.cells.reelInfoList : [];
            return string.Join(' ', symbols.Select((symbol, i) => i < cells.Length && cells[i].reel.GetMainSymbol(0) is { isLink: true } landed ? landed.id : symbol.id));
        }
    }
}

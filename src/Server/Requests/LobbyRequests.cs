namespace Pelmora.Server.Requests;

using Keltro;
using Keltro.Lobby;
using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;

/// <summary>The machines of the lobby.</summary>
static class LobbyRequests
{
    /// <summary>No client is older.</summary>
    const string LowestClient = "0.1";

    public static SlotListResponse SlotList(Call call)
    {
        Player player = call.Player;
        IEnumerable<SheetMachine> machines = call.Server.Machines.All;
        machines = call.Body.Text("sort", "default") switch
        {
            "video" => machines.OrderBy(machine => machine.Sheet.Bar == MachineBar.Classic),
            "classic" => machines.OrderBy(machine => machine.Sheet.Bar != MachineBar.Classic),
            "popular" => machines.OrderByDescending(machine => player.Machines.Look(machine).SpinCount),
            "latest" => machines.OrderByDescending(machine => machine.Sheet.Id),
            "recent" => machines.OrderBy(machine => player.RecentMachines.IndexOf(machine.Sheet.Id) is >= 0 and int place ? place : int.MaxValue),
            _ => machines.OrderBy(machine => machine.Sheet.UnlockLevel),
        };
        return new SlotListResponse
        {
            data = new SlotListData
            {
                // Without a version it only marks the machine; with one the lobby would list it twice.
                last = player.RecentMachines is [int last, ..] ? new SlotData(last.ToString()) : null,
                list = [.. machines.Select(machine => Describe(machine, player))],
            },
        };
    }

    /// <summary>The machine that newcomers are taught on.</summary>
    public static TutorialSlotResponse TutorialSlot(Call call) =>
        new() { data = new TutorialSlotData { slotid = call.Server.Machines.All.First().Sheet.Id.ToString() } };

    static SlotData Describe(SheetMachine machine, Player player) => new(machine.Sheet.Id.ToString())
    {
        mark = "normal",
        ver = LowestClient,
        unlock_level = machine.Sheet.UnlockLevel,
        progs = machine.JackpotsAt(player.Machines.Look(machine), BetTable.HighestAt(player.Level)),
    };
}

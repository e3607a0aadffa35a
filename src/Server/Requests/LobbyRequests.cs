/*
 * Answers slot_list and tutorial_slot, which tell the client what machines there are and which one
 * to teach on. SlotList orders the machines by the wish of the client, lets ChooseSpecial pick up
 * to two to be marked, and has Describe turn each into an entry. Both requests stand in
 * RequestTable.Reading, so a change made to the player here would not be saved.
 */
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
        string sort = call.Body.Text("sort", "default");
        Dictionary<SheetMachine, string> marks = sort is "default" or "video" or "classic" ? ChooseSpecial(call) : [];
        // False sorts before true, so "video" puts the classic machines last and "classic" puts
        // them first. A machine that wasn't played recently has index -1 and is sent to the end by
        // int.MaxValue. Unknown words sort by unlock level. The later sort by marks is stable: it
        // only lifts marked machines to the front and keeps this order otherwise.
        machines = sort switch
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
                list = [.. machines.OrderBy(machine => !marks.ContainsKey(machine)).Select(machine => Describe(machine, player, marks.GetValueOrDefault(machine, "normal")))],
            },
        };
    }

    /// <summary>The machine that newcomers are taught on.</summary>
    public static TutorialSlotResponse TutorialSlot(Call call)
    {
        SheetMachine machine = call.Server.Machines.Find(Welcome.Machine) ?? call.Server.Machines.All.First();
        return new() { data = new TutorialSlotData { slotid = machine.Sheet.Id.ToString(), back_to_slot_after_swimmer_tuto = 1 } };
    }

    /// <summary>The newest machine and one that changes every day, of those that the player has reached.</summary>
    static Dictionary<SheetMachine, string> ChooseSpecial(Call call)
    {
        const int SecondsOfDay = 86_400, Fewest = 4;
        SheetMachine[] open = [.. call.Server.Machines.All.Where(machine => machine.Sheet.UnlockLevel <= call.Player.Level).OrderBy(machine => machine.Sheet.Id)];
        // The day's number picks among all but the last, so one machine can't be both new and
        // featured. With 5 open machines and Now at 172,800, the day is 2 and 2 % 4 = 2: the third
        // is featured, the fifth is new.
        return open.Length < Fewest ? [] : new() { [open[^1]] = "new", [open[call.Server.Now / SecondsOfDay % (open.Length - 1)]] = "featured" };
    }

    static SlotData Describe(SheetMachine machine, Player player, string mark) => new(machine.Sheet.Id.ToString())
    {
        mark = mark,
        ver = LowestClient,
        unlock_level = machine.Sheet.UnlockLevel,
        progs = machine.JackpotsAt(player.Machines.Look(machine), BetTable.HighestAt(player.Level)),
    };
}

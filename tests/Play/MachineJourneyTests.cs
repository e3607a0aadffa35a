namespace Pelmora.Play.Tests;

using Pelmora.Content;

/// <summary>Each machine in the whole game, against its own server.</summary>
public sealed class MachineJourneyTests
{
    const string Slot = "slot_";

    static readonly Lazy<Dictionary<string, Task<string>>> journeys = new(() => GameProcess.TravelAll(Machines.Select(row => row.Data)));

    /// <summary>Those that have content.</summary>
    public static TheoryData<string> Machines => [.. ContentCheck.Bundles.Select(bundle => bundle.Name).Where(name => name.StartsWith(Slot) && int.TryParse(name[Slot.Length..], out int id) && Checkout.Tests(id)).Select(name => name[Slot.Length..])];

    [Theory, MemberData(nameof(Machines))]
    public Task A_machine_can_be_played_from_the_lobby_and_left_again(string id) => journeys.Value[id];
}

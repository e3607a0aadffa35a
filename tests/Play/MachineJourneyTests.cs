namespace Pelmora.Play.Tests;

using Pelmora.Content;

/// <summary>Each machine in the whole game, against its own server.</summary>
public sealed class MachineJourneyTests
{
    const string Slot = "slot_";

    static readonly string root = Path.Combine(Path.GetTempPath(), "pelmora-tests", Guid.NewGuid().ToString("N"));

    /// <summary>Several go at a time, so each test finds its own on the way or done.</summary>
    static readonly SemaphoreSlim seats = new(Math.Clamp(Environment.ProcessorCount - 2, 1, 6));
    static readonly Lazy<Dictionary<string, Task>> journeys = new(() => Machines.Select(row => row.Data).ToDictionary(id => id, Travel));

    /// <summary>Those that have content.</summary>
    public static TheoryData<string> Machines => [.. ContentCheck.Bundles.Select(bundle => bundle.Name).Where(name => name.StartsWith(Slot) && int.TryParse(name[Slot.Length..], out int id) && Checkout.Tests(id)).Select(name => name[Slot.Length..])];

    [Theory, MemberData(nameof(Machines))]
    public Task A_machine_can_be_played_from_the_lobby_and_left_again(string id) => journeys.Value[id];

    static async Task Travel(string id)
    {
        await Task.Yield();
        await seats.WaitAsync();
        string folder = Path.Combine(root, id);
        try { await GameProcess.Travel(id, folder, "--headless"); }
        finally
        {
            seats.Release();
            Directory.Delete(folder, true);
        }
    }
}

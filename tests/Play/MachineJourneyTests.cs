namespace Pelmora.Play.Tests;

using System.Globalization;
using Pelmora.Content;

/// <summary>Each machine in the whole game, against its own server.</summary>
public sealed class MachineJourneyTests
{
    const string Slot = "slot_";

    /// <summary>A plain machine, a link, grids side by side, and a card collection.</summary>
    static readonly string[] usuallyHeard = ["1012", "1020", "1039", "1053"];

    static readonly Lazy<Dictionary<string, Task<string>>> journeys = new(() => GameProcess.TravelAll(Ids, id => HeardIds.Contains(id) ? ["--record", RecordingOf(id)] : []));

    /// <summary>Recordings are large, so each goes as soon as its journey is over.</summary>
    static readonly Lazy<Dictionary<string, Task<string>>> faults = new(() => HeardIds.ToDictionary(id => id, Listen));

    /// <summary>Those that have content.</summary>
    public static TheoryData<string> Machines => [.. Ids];

    /// <summary>A few, since it takes time; <c>./test 1012</c> and <c>./test --long</c> listen to all that they play.</summary>
    public static TheoryData<string> HeardMachines => [.. HeardIds];

    static IEnumerable<string> Ids => ContentCheck.Bundles.Select(bundle => bundle.Name).Where(name => name.StartsWith(Slot) && int.TryParse(name[Slot.Length..], out int id) && Checkout.Tests(id)).Select(name => name[Slot.Length..]);

    static IEnumerable<string> HeardIds => Environment.GetEnvironmentVariable("PELMORA_MACHINES") is { Length: > 0 } || Environment.GetEnvironmentVariable("PELMORA_LONG_TESTS") == "1"
        ? Ids : Ids.Intersect(usuallyHeard);

    [Theory, MemberData(nameof(Machines))]
    public Task A_machine_can_be_played_from_the_lobby_and_left_again(string id)
    {
        _ = faults.Value;
        return journeys.Value[id];
    }

    [Theory, MemberData(nameof(HeardMachines))]
    public async Task A_machine_is_never_too_loud_never_falls_silent_and_holds_no_reel_without_a_sound(string id) => Assert.Equal("", await faults.Value[id]);

    static async Task<string> Listen(string id)
    {
        string file = RecordingOf(id);
        try
        {
            await journeys.Value[id];
            return string.Join('\n', FindFaults(new Recording(file)));
        }
        finally
        {
            File.Delete(file);
            File.Delete(Path.ChangeExtension(file, ".tsv"));
        }
    }

    static IEnumerable<string> FindFaults(Recording heard)
    {
        if (heard.Loudest is var (loudest, when) && loudest > -6)
            yield return Words($"0.4 seconds at {loudest:0.0} LUFS, {when:0.0} s after the start");
        if (heard.Average is < -24 or > -14)
            yield return Words($"{heard.Average:0.0} LUFS on the whole");
        if (heard.MostBent > 0.2)
            yield return Words($"{heard.MostBent:P0} of a tenth of a second is too loud to stay as it is");
        if (heard.LongestSilence is var (seconds, celebration, end) && seconds > 1)
            yield return Words($"{seconds:0.0} s of silence in {celebration}, until {end:0.0} s");
        // Two, and a third where they rise in pitch and so are over sooner.
        if (heard.MostCopies is var (count, clip, at) && count > 3)
            yield return Words($"{count} times {clip} at {at:0.0} s");
        if (heard.SilentHolds is { Count: > 0 } holds)
            yield return Words($"reels held in silence at {string.Join(", ", holds)} s");

        static string Words(FormattableString words) => words.ToString(CultureInfo.InvariantCulture);
    }

    static string RecordingOf(string id) => Path.Combine(Path.GetTempPath(), $"pelmora-heard-{Environment.ProcessId}-{id}.wav");
}

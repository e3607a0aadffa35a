/*
 * Runs the chosen machines' journeys with recording on, then measures each recording through
 * Recording and holds the figures against fixed limits. GameProcess.TravelAll starts the journeys
 * together when the first test asks for one, and each test awaits its own before it reads the
 * file. Both recording files are deleted at the end of the test, whatever its result.
 */
namespace Pelmora.Play.Tests;

using System.Globalization;

/// <summary>What players hear in machines, from the lobby to the last scenario: <c>./test 1012</c> listens to one, <c>./test --long</c> to all.</summary>
public sealed class RecordingTests
{
    /// <summary>A link with suspense, grids side by side, a card collection, and a plain machine.</summary>
    static readonly string[] usual = ["1012", "1020", "1039", "1053"];

    static readonly Lazy<Dictionary<string, Task<string>>> journeys = new(() => GameProcess.TravelAll(Machines.Select(row => row.Data), machine => ["--record", FileOf(machine)]));

    /// <summary>
    /// An empty PELMORA_MACHINES counts as unset, and then the four usual machines are heard unless
    /// PELMORA_LONG_TESTS is 1.
    /// </summary>
    public static TheoryData<string> Machines => Environment.GetEnvironmentVariable("PELMORA_MACHINES") is { Length: > 0 } || Environment.GetEnvironmentVariable("PELMORA_LONG_TESTS") == "1"
        ? MachineJourneyTests.Machines : [.. usual];

    [Theory, MemberData(nameof(Machines))]
    public async Task A_machine_is_never_too_loud_never_falls_silent_and_holds_no_reel_without_a_sound(string machine)
    {
        string file = FileOf(machine);
        try
        {
            // The recording is complete only when the program has ended. A failed journey throws
            // here, so nothing is measured, but the files still go.
            await journeys.Value[machine];
            Recording heard = new(file);
            // Faults are gathered and asserted once, so that one run tells them all.
            List<string> faults = [];
            Check(heard.Loudest.Loudness < -6, $"0.4 seconds at {heard.Loudest.Loudness:0.0} LUFS, {heard.Loudest.At:0.0} s after the start");
            Check(heard.Average is > -26 and < -16, $"{heard.Average:0.0} LUFS on the whole");
            Check(heard.MostBent < 0.1, $"{heard.MostBent:P0} of a tenth of a second too loud to stay as it is");
            Check(heard.LongestSilence.Seconds <= 1, $"{heard.LongestSilence.Seconds:0.0} s of silence in {heard.LongestSilence.Celebration}, until {heard.LongestSilence.At:0.0} s");
            Check(heard.MostCopies.Count <= 2, $"{heard.MostCopies.Count} times {heard.MostCopies.Clip} at {heard.MostCopies.At:0.0} s");
            Check(heard.SilentHolds.Count == 0, $"reels held in silence at {string.Join(", ", heard.SilentHolds)} s");
            Assert.True(faults.Count == 0, string.Join('\n', faults));

            // As a FormattableString the text isn't formatted until here, so its numbers get a
            // decimal point in every locale.
            void Check(bool isFine, FormattableString fault)
            {
                if (!isFine)
                    faults.Add(fault.ToString(CultureInfo.InvariantCulture));
            }
        }
        finally
        {
            File.Delete(file);
            File.Delete(Path.ChangeExtension(file, ".tsv"));
        }
    }

    static string FileOf(string machine) => Path.Combine(Path.GetTempPath(), $"pelmora-heard-{Environment.ProcessId}-{machine}.wav");
}

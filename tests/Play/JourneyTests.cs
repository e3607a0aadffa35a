namespace Pelmora.Play.Tests;

using Pelmora.DevTools;

/// <summary>Every journey beside those of the machines, or the ones that <c>./test journey:NAME</c> asks for.</summary>
public sealed class JourneyTests
{
    static readonly Lazy<Dictionary<string, Task<string>>> journeys = new(() => GameProcess.TravelAll(Chosen));

    public static TheoryData<string> Names => [.. Chosen];

    /// <summary>The longest go first, so that nobody waits for them alone.</summary>
    static IEnumerable<string> Chosen => Environment.GetEnvironmentVariable("PELMORA_JOURNEYS") is { } names
        ? names.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        : Journeys.Names.Where(name => !Journeys.IsLong(name) || Environment.GetEnvironmentVariable("PELMORA_LONG_JOURNEYS") == "1").OrderByDescending(Journeys.IsLong);

    [Theory, MemberData(nameof(Names))]
    public Task Arrives(string name) => journeys.Value[name];
}

namespace Pelmora.Play.Tests;

/// <summary>Whoever has a bad line gets everything once, and sees it in his purse at once.</summary>
public sealed class BadLineTests
{
    static readonly string[] names = ["new-player", "aquarium", "missions", "rewards", "shop", "first-visit", "notices", "accounts"];

    static readonly Lazy<Dictionary<string, Task<string>>> journeys = new(() => GameProcess.TravelAll(names, _ => ["--bad-line"]));

    public static TheoryData<string> Names => [.. names];

    [Theory, MemberData(nameof(Names))]
    public async Task Arrives_although_one_answer_in_ten_is_lost(string name) => Assert.Contains("Loses the answer", await journeys.Value[name]);
}

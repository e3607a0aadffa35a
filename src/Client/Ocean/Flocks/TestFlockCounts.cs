namespace Keltro.Ocean;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>A stock of fish for developers, apart from what any player owns.</summary>
public sealed class TestFlockCounts : DataAsset
{
    public bool activated;
    public List<TestFlockCount> values = [];

    public bool Activated => activated;

    public List<TestFlockCount> Values => values;
}

public record struct TestFlockCount(SeaItemType type, int id, int count, FlockState state);

public sealed class TestFlockCountsManager : SceneSingleton<TestFlockCountsManager>
{
    TestFlockCounts? counts;

    /// <summary>Null when the program comes without.</summary>
    public TestFlockCounts? Get() => counts ??= BuiltIn.Load<TestFlockCounts>(nameof(TestFlockCounts));

    public List<FishFlockCount> ReadFlockCounts() => [.. (counts?.Values ?? []).Select(value => new FishFlockCount(value.type, value.id, value.count, state: value.state))];
}

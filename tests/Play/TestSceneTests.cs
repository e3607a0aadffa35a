namespace Pelmora.Play.Tests;

using Pelmora.DevTools;

/// <summary>Opens every test scene and presses all its buttons; <c>./test journey:TestShopPopup</c> does so for one.</summary>
public sealed class TestSceneTests
{
    static readonly Lazy<Dictionary<string, Task<string>>> visits = new(() => GameProcess.TravelAll(TestScenes.Names));

    public static TheoryData<string> Names => [.. TestScenes.Names];

    [Theory, MemberData(nameof(Names))]
    public Task EveryButtonWorks(string name) => visits.Value[name];
}

namespace Pelmora.Content.Tests;

/// <summary>Every template of every bundle has what its code asks for.</summary>
public sealed class BundleTests
{
    public static TheoryData<string> Bundles => [.. ContentCheck.Bundles.Select(bundle => bundle.Name)];

    [Theory, MemberData(nameof(Bundles))]
    public void Holds_what_code_asks_for(string name) => Assert.Empty(ContentCheck.ProblemsOf(ContentCheck.Bundles.First(bundle => bundle.Name == name)));
}

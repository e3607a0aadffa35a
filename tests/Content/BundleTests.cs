namespace Pelmora.Content.Tests;

/// <summary>Every template of every bundle has what its code asks for.</summary>
public sealed class BundleTests
{
    public static TheoryData<string> Bundles => [.. ContentCheck.Bundles];

    [Theory, MemberData(nameof(Bundles))]
    public void Holds_what_code_asks_for(string bundle) => Assert.Empty(ContentCheck.ProblemsOf(bundle));
}

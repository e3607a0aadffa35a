namespace Pelmora.Content.Tests;

using Pelmora.DevTools;

/// <summary>Every template of every bundle has what its code asks for. The machines have theirs in <see cref="MachineTests"/>.</summary>
public sealed class BundleTests
{
    public static TheoryData<string> Bundles => [.. Showroom.Bundles.Where(bundle => bundle.Machine is null).Select(bundle => bundle.Name)];

    [Theory, MemberData(nameof(Bundles))]
    public void Holds_what_code_asks_for(string name) => Check(Showroom.Bundles.First(bundle => bundle.Name == name));

    /// <summary>Fails with a line for each problem.</summary>
    internal static void Check(ContentBundle bundle)
    {
        IReadOnlyList<string> problems = ContentCheck.ProblemsOf(bundle);
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }
}

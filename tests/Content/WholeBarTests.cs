namespace Pelmora.Content.Tests;

/// <summary>The bars as they will be once every popup exists, which the bundles of today don't hold yet.</summary>
public sealed class WholeBarTests
{
    public static TheoryData<ContentBundle> Bars => [TopBars.Bundle, BottomBars.Bundle];

    [Theory, MemberData(nameof(Bars))]
    public void Holds_what_code_asks_for(ContentBundle bars)
    {
        HudParts.ShowsAll = true;
        try { Assert.Empty(ContentCheck.ProblemsOf(bars)); }
        finally { HudParts.ShowsAll = false; }
    }
}

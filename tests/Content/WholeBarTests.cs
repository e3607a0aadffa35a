namespace Pelmora.Content.Tests;

/// <summary>The bars as they will be once every popup exists, which the bundles of today don't hold yet.</summary>
public sealed class WholeBarTests
{
    [Theory]
    [InlineData("top_ui")]
    [InlineData("game_bottom_ui")]
    public void Holds_what_code_asks_for(string bundle)
    {
        HudParts.ShowsAll = true;
        try { Assert.Empty(ContentCheck.ProblemsOf(bundle)); }
        finally { HudParts.ShowsAll = false; }
    }
}

namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1062;

public sealed class Machine1062Tests() : LinkReturnTest(Sheet1062.Sheet)
{
    [Theory, InlineData(Scenario.Link), InlineData("upgrade win"), InlineData("major win")]
    public void Coming_back_shows_the_same_held_cells_and_values(string scenario) => Assert.Contains(LeaveAfterEveryRespin(scenario), picture => picture != "");

    protected override string Shown() => string.Join(' ', Machine.GetComponentsInChildren<BoardGame1062>()
        .SelectMany(game => game.reelGroup.SceneObject.ActiveInHierarchy ? new[] { game.stickyRoot1, game.stickyRoot2, game.stickyRoot3 } : [])
        .SelectMany(root => root.GetComponentsInChildren<Symbol>())
        .Select(held => $"{held.Transform.LocalPosition.X:0}/{held.Transform.LocalPosition.Y:0}={held.id}:{held.GetComponent<CandySymbol1062>()?.numText.Content}").Order());
}

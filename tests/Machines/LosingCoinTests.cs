/*
 * Puts a copy of a losing coin through four looks in a row and notes after each whether its texts
 * have left white, so going dark and coming back are both seen twice.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

public sealed class LosingCoinTests : GamePlayTest
{
    [Theory, InlineData("1020"), InlineData("1028"), InlineData("1057")]
    public void What_is_written_on_a_coin_darkens_only_while_others_win(string slot)
    {
        EnterAndWait(slot);
        Symbol coin = Machine.GetComponentsInChildren<LosingCoin>(true).First().GetComponent<Symbol>()!.CopyObject();
        coin.SceneObject.SetActive(true);
        List<bool> areDark = [];
        foreach (SymbolVisualType look in new[] { SymbolVisualType.Disable, SymbolVisualType.Idle, SymbolVisualType.Disable, SymbolVisualType.Spin })
        {
            coin.SetVisual(look, 0);
            // All is true for no texts at all, so a coin without any would count as dark; the two
            // expected false entries rule that out.
            areDark.Add(coin.GetComponentsInChildren<WorldText>(true).All(text => text.Color != Color.White));
        }
        Assert.Equal([true, false, true, false], areDark);
    }
}

/*
 * Checks that a choice popup which opens for a second time holds no part whose name starts with
 * "taken", as might be left from the choice before.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

public sealed class Machine1012Tests : GamePlayTest
{
    const int FreeSpins = 1;

    [Fact]
    public void The_pearl_of_the_last_choice_is_gone_when_the_shells_come_again()
    {
        EnterAndWait();
        // This round comes first so that the popup has already been used when the next press
        // brings it up.
        Spin(FreeSpins, 900);
        PressSpin(FreeSpins);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<ChoicePopup>() is not null, 60));
        Host.Step();
        Assert.DoesNotContain(SceneObject.FindFirst<ChoicePopup>()!.GetComponentsInChildren<RectTransform>(), part => part.Name.StartsWith("taken", StringComparison.Ordinal));
    }
}

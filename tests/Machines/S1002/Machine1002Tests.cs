/*
 * Starts the presentation of big wins directly, without a spin, and watches the scene while the
 * host runs. The first test looks at who stands beside the win in each reel mode, the second at
 * the dragon's burst, its size and its leaving. Each presentation has to be over before the next
 * one starts, or the objects of two would be mixed up.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1002;

public sealed class Machine1002Tests : GamePlayTest
{
    [Fact]
    public void Beside_a_big_win_stands_either_the_dragon_or_a_symbol()
    {
        EnterAndWait("1002");
        List<bool> dragons = [];
        foreach (ReelMode mode in new[] { ReelMode.Free, ReelMode.Regular, ReelMode.Free })
        {
            Machine.SetReelMode(mode);
            Routine win = Machine.StartRoutine(Machine.HitBigwin(WinGrade.Big, 1000, 1000, false, false));
            Assert.True(Host.RunUntil(() => SceneObject.FindFirst<DragonStage1002>() is not null, 20));
            bool isDragonThere = SceneObject.FindFirst<DragonBurpInCoinShower>() is not null;
            // Exactly one of the two may be there: the figure on the stage is active just when no
            // dragon is found.
            Assert.Equal(!isDragonThere, SceneObject.FindFirst<DragonStage1002>()!.figure.ActiveSelf);
            dragons.Add(isDragonThere);
            // The end of the routine isn't enough. A stage that is still there would be found by
            // the next round's search and judged in place of its own.
            Assert.True(Host.RunUntil(() => win.IsDone && SceneObject.FindFirst<DragonStage1002>() is null, 60));
            Host.Run(3);
        }
        // Free gives the dragon in the first round and the symbol in the third, so the mode alone
        // doesn't settle it.
        Assert.Equal([true, true, false], dragons);
    }

    [Fact]
    public void The_dragon_comes_and_goes_with_each_big_win()
    {
        EnterAndWait("1002");
        DragonBurpInCoinShower dragon = Machine.GetComponentsInChildren<DragonBurpInCoinShower>(true).First();
        Transform stage = dragon.Transform.FindChild("stage")!;
        int bursts = 0;
        dragon.onBurp.Add(() => bursts++);
        for (int i = 0; i < 2; i++)
        {
            bursts = 0;
            Routine win = Machine.StartRoutine(Machine.HitBigwin(WinGrade.Big, 1000, 1000, false, false));
            Assert.True(Host.RunUntil(() => bursts > 0, 20));
            Host.Run(0.2);
            Assert.Equal(1, stage.LocalScale.X);
            Assert.True(Host.RunUntil(() => win.IsDone, 60));
            Host.Run(0.3);
            // The dragon counts as gone in either of two ways, switched off or with its stage
            // shrunk to nothing.
            Assert.True(!dragon.SceneObject.ActiveSelf || stage.LocalScale.X == 0);
        }

        // A burst that hasn't begun by then is left out.
        dragon.delay = new(60, 60);
        Routine last = Machine.StartRoutine(Machine.HitBigwin(WinGrade.Big, 1000, 1000, false, false));
        bursts = 0;
        // The win has to be over within 50 seconds, before a delay of 60 could run out. The wait
        // that follows is long enough to reach beyond the delay, should the dragon stay that long.
        Assert.True(Host.RunUntil(() => last.IsDone, 50));
        Assert.True(Host.RunUntil(() => !dragon.SceneObject.ActiveSelf, 70));
        Assert.Equal(0, bursts);
    }
}

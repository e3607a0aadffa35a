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
            Assert.Equal(!isDragonThere, SceneObject.FindFirst<DragonStage1002>()!.figure.ActiveSelf);
            dragons.Add(isDragonThere);
            Assert.True(Host.RunUntil(() => win.IsDone && SceneObject.FindFirst<DragonStage1002>() is null, 60));
            Host.Run(3);
        }
        Assert.Equal([true, true, false], dragons);
    }
}

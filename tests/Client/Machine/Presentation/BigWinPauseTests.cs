/*
 * Measures the time from the last state change to the opening of the big win popup, for a plain
 * win, free spins and a link.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>How long a big win is seen before its popup comes.</summary>
public class BigWinPauseTests : MachineTest
{
    [Fact]
    public void OnlyWhatTheReelsHaveWonIsSeenBeforeItsPopup()
    {
        const float Seconds = 1.2f;
        Open<SlotMachine>(author: template => new SceneObject("pause", template.Transform).AddComponent<BigWinPause>().bigWin = Seconds);
        PlayOn();
        float started = 0;
        List<float> pauses = [];
        // Each state restarts the measure, so a pause counts only from the state that opens the
        // popup.
        Machine.OnStateChange.Add(_ => started = Clock.Now);
        Machine.OnBigWinOpened.Add(_ => pauses.Add(Clock.Now - started));
        Spin(Win(20 * Bet));
        Spin(Free(0, 2, 2, true), Free(6 * Bet, 1, 2), Free(9 * Bet, 0, 2));
        Spin(Link(0, 0, 1), Link(20 * Bet, 1, 0));
        Assert.Equal(3, pauses.Count);
        // BigWinPause lengthens only the plain win's wait; the two features keep the machine's own
        // delays.
        Assert.Equal(Machine.bigwinDelayTime + Seconds, pauses[0], 0.1f);
        Assert.Equal(Machine.freespinResultDelay, pauses[1], 0.1f);
        Assert.Equal(Machine.bigwinDelayTime, pauses[2], 0.1f);
    }
}

/*
 * Plays many random spins in simulated time and checks the coins, the speed and the memory. Draw
 * invents the answers to one paid spin, PlaySpins queues them and steps the host, and
 * expectedCoins is kept alongside as an independent account. It must match Table.Coins at the end,
 * whatever features came up.
 */
namespace Pelmora.Tests;

using System.Diagnostics;
using Pelmora.Engine;
using SlotGame.Machine;

public class MachineSpeedTests : MachineTest
{
    const int Spins = 1000;

    long expectedCoins = 10_000_000;

    /// <summary>Everything that can come in a row, by chance, while somebody plays with the spin button.</summary>
    [Fact]
    public void AThousandSpinsAreFarFasterThanReal()
    {
        Open<SlotMachine>();
        Table.Coins = expectedCoins;
        // These spins go unmeasured, so that what is made once at the start doesn't count as
        // growth.
        PlaySpins(100);
        long memory = GC.GetTotalMemory(true), allocated = GC.GetAllocatedBytesForCurrentThread(), frames = Clock.Frame;
        float from = Clock.Now;
        Stopwatch watch = Stopwatch.StartNew();
        PlaySpins(Spins);
        double real = watch.Elapsed.TotalSeconds, speed = (Clock.Now - from) / real;
        frames = Clock.Frame - frames;
        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / frames;
        memory = GC.GetTotalMemory(true) - memory;
        TestContext.Current.TestOutputHelper?.WriteLine(
            $"{Spins} spins, {frames} frames in {real:F2} s: {speed:F0} times real time, {allocated} bytes a frame, memory {memory / 1024:+#;-#;0} KB");
        Assert.Equal(expectedCoins, Table.Coins);
        Assert.True(speed > 50, $"only {speed:F0} times faster than real time");
        Assert.True(memory < 500_000, $"{memory} bytes more than before");
    }

    void PlaySpins(int count)
    {
        // Free spins and respins count as grids too. The loop runs past the end until the queue is
        // empty and the machine waits, so no win is left uncredited.
        int end = Table.ShownGrids + count;
        while (Table.ShownGrids < end || Table.Answers.Count > 0 || !IsWaiting)
        {
            if (IsWaiting)
            {
                foreach (SpinData answer in Draw())
                    Table.Answers.Enqueue(answer);
                // The wins of the whole series count, but only its first spin is paid for, so the
                // bet is taken off once.
                expectedCoins += Table.Answers.Sum(answer => answer.pays!.Sum(pay => pay.pay)) - Bet;
                Machine.StartSpin();
            }
            else if (Machine.CurrentState != SlotMachineState.IDLE && Chance.Value < 0.003f)
            {
                // A press while the machine is busy, at a random moment, must not change the
                // account.
                Machine.StartSpin();
            }
            Host.Step();
            // The story is emptied at each step, or it would grow and spoil the memory check.
            Story.Take();
        }
    }

    /// <summary>The answers to a paid spin and to those that follow it by themselves.</summary>
    static IEnumerable<SpinData> Draw()
    {
        int count = Chance.Range(1, 6);
        switch (Chance.Range(0, 20))
        {
            case 0:
                // With a count of 3 this gives four answers: the paid spin with 3 left, then free
                // spins with 2, 1 and 0 left.
                yield return Dress(Free(Coins(), count, count, true));
                for (int left = count - 1; left >= 0; left--)
                    yield return Dress(Free(Coins(), left, count));
                break;
            case 1:
                int kind = Chance.Range(1, 3);
                // The last answer has kind 0, which ends the series.
                for (int i = 0; i <= count; i++)
                    yield return Dress(Respin(Coins(), i == count ? 0 : kind, i == 0));
                break;
            case 2:
                for (int i = 0; i <= count; i++)
                    yield return Dress(Link(Coins(), i, count - i));
                break;
            case 3:
                SpinData jackpot = Dress(Win(5000));
                (jackpot.pays![0].jp, jackpot.progs) = (1, [1000, 2000, 3000]);
                yield return jackpot;
                break;
            default:
                yield return Dress(Win(Coins()));
                break;
        }
    }

    /// <summary>
    /// Seven in ten win nothing; the others get from 10 to about 15,800 coins, with small wins as
    /// likely as large ones on a scale of powers.
    /// </summary>
    static long Coins() => Chance.Value < 0.7f ? 0 : (long)MathF.Pow(10, Chance.Range(1f, 4.2f));

    static SpinData Dress(SpinData spin)
    {
        // The grid is random and unrelated to the win, which is read from pays.
        spin.syms = RandomGrid();
        return spin;
    }
}

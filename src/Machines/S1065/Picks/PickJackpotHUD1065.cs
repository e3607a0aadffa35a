/*
 * Passes worths and animations on to the jackpots above a board. Callers name a single jackpot by
 * its number, 5 to 9, or pass whole arrays, which must run from the top jackpot down like
 * jackpotUIList.
 */
namespace SlotGame.Machine.S1065;

using Pelmora.Engine;

/// <summary>The jackpots above a board.</summary>
public sealed class PickJackpotHUD1065 : Component
{
    const string IDLE_TRIGGER_NAME = "Idle", UPGRADE_TRIGGER_NAME = "Upgrade", REMOVED_TRIGGER_NAME = "Removed";
    /// <summary>
    /// Less a jackpot's number, this gives its place in jackpotUIList: 9 is at 0, 5 at 4.
    /// </summary>
    const int MAX_JACKPOT = 9;

    [Plays(IDLE_TRIGGER_NAME, UPGRADE_TRIGGER_NAME, REMOVED_TRIGGER_NAME)] public Animator jackpotHUDAni;

    /// <summary>From the top jackpot down.</summary>
    public PickJackpotUI1065[] jackpotUIList = [];

    public float jackpotTextDuration = 1.4f;

    /// <param name="locks">A jackpot beyond them is open at any bet.</param>
    public void SetJackpot(long[] coins, bool[] locks)
    {
        for (int i = 0; i < jackpotUIList.Length; i++)
            jackpotUIList[i].Set(coins.ElementAtOrDefault(i), locks.ElementAtOrDefault(i));
        jackpotHUDAni.SetTrigger(IDLE_TRIGGER_NAME);
    }

    public void SetJackpot(int jackpotIndex, long coin) => jackpotUIList[MAX_JACKPOT - jackpotIndex].Set(coin);

    public void HitJackpot(int jackpotIndex) => jackpotUIList[MAX_JACKPOT - jackpotIndex].HitJackpot();

    public void RemoveJackpot() => jackpotHUDAni.SetTrigger(REMOVED_TRIGGER_NAME);

    public void UpgradeJackpot(long[] coins)
    {
        // SetJackpot fills up a short array with zeros, but here coins needs an entry for each
        // place.
        for (int i = 0; i < jackpotUIList.Length; i++)
            jackpotUIList[i].Set(coins[i], jackpotTextDuration);
        jackpotHUDAni.SetTrigger(UPGRADE_TRIGGER_NAME);
    }
}

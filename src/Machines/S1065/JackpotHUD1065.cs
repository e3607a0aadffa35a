namespace SlotGame.Machine.S1065;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The jackpots above the reels, called by the number of symbols that wins each.</summary>
public sealed class JackpotHUD1065 : Component
{
    const string HIT_TRIGGER_NAME = "Hit", IDLE_TRIGGER_NAME = "Idle";
    const int MIN_JACKPOT = 5, MAX_JACKPOT = 9;

    public CanvasGroup canvasGroup;
    public JackpotHUD jackpotHud;

    /// <summary>From the least jackpot up.</summary>
    [Plays(HIT_TRIGGER_NAME, IDLE_TRIGGER_NAME)] public Animator[] jackpotAni = [];

    /// <summary>A jackpot's place in lists of coins, which begin with the top one.</summary>
    public static int EntryOf(int jackpot) => MAX_JACKPOT - Math.Min(jackpot, MAX_JACKPOT);

    public void SetActive(bool show) => canvasGroup.alpha = show ? 1 : 0;

    public void WinJackpot(int jackpot) => AnimatorOf(jackpot).SetTrigger(HIT_TRIGGER_NAME);

    public void SetIdle(int jackpot) => AnimatorOf(jackpot).SetTrigger(IDLE_TRIGGER_NAME);

    public void SetJackpotCoin(int jackpot, List<long> coins) => SetJackpotCoin(jackpot, coins[EntryOf(jackpot)]);

    public void SetJackpotCoin(int jackpot, long coin) => jackpotHud.SetCoins(EntryOf(jackpot), coin, true);

    Animator AnimatorOf(int jackpot) => jackpotAni[Math.Min(jackpot, MAX_JACKPOT) - MIN_JACKPOT];
}

/*
 * Base for the symbols on a card cell: holds type, state and coins in one Info and drives the
 * animator and the two sets of coin texts. UpdateSymbol plays the entrance first, then merges the
 * new type and coins into Info and redraws the texts. Red texts show amounts from StandardBigCoins
 * on, white ones those below, so that limit has to be set before coins are shown.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

/// <summary>What a cell of the card can show.</summary>
public abstract class BingoSymbol1053 : Component
{
    [Plays("Idle", "Show", "StrongShow", "Bingo", "Reward", "Intro", "Outro", "DPPlus")]
    public Animator animator;

    public WorldText[] whiteTexts = [], redTexts = [];
    public float setTextDurationTime = 0.3f;

    /// <summary>
    /// GetInfo hands out this same object, so a caller that wants to keep the values must copy
    /// them, as Cell1053 does when it saves.
    /// </summary>
    protected readonly Info info = new();

    public long StandardBigCoins { get; set; }

    /// <summary>-1 for anything but a jackpot.</summary>
    public int GetJackpotGrade() => BingoFeature1053.IsJackpotSymbol((long)info.type) ? info.type - BingoSymbolType.Grand : -1;

    public Info GetInfo() => info;

    public long GetCoins() => info.coins;

    public void ShowCoins(long coins)
    {
        // Replaces the coins and leaves type and state alone, unlike UpdateSymbol, which can add.
        info.coins = coins;
        UpdateCoins(coins >= StandardBigCoins);
    }

    public virtual void UpdateSymbol(CreateType createType, UpdateInfo updateInfo, bool isExtra)
    {
        Show(createType, isExtra);
        if (updateInfo.type != BingoSymbolType.None || updateInfo.isForceDirectPay)
            info.type = updateInfo.isForceDirectPay ? BingoSymbolType.None : updateInfo.type;
        // With 200 coins held, addCoins of 300 gives 500, while targetCoins of 300 gives 300 and
        // addCoins is ignored.
        info.coins = updateInfo.targetCoins >= 1 ? updateInfo.targetCoins : info.coins + updateInfo.addCoins;
        UpdateCoins(info.coins >= StandardBigCoins);
    }

    public void Show(CreateType createType, bool isExtra)
    {
        SceneObject.SetActive(true);
        // Without an entrance, the animation follows the current state, so a lit cell stays lit.
        // The state must therefore be read before it is reset below; an extra update keeps it.
        animator.Fire(isExtra || createType == CreateType.Strong ? "StrongShow"
            : createType == CreateType.Normal ? "Show"
            : info.bingoSymbolState == BingoSymbolState.Bingo ? "Bingo" : "Idle");
        if (!isExtra)
            info.bingoSymbolState = BingoSymbolState.Idle;
    }

    public virtual void Remove()
    {
        info.Clear();
        whiteTexts.CountTo(0, 0);
        redTexts.CountTo(0, 0);
        whiteTexts.SetActive(false);
        redTexts.SetActive(false);
    }

    public void Idle() => Enter(BingoSymbolState.Idle);

    public void Bingo() => Enter(BingoSymbolState.Bingo);

    public void Reward() => animator.Fire("Reward");

    public void IntroFeature() => animator.Fire("Intro");

    public void OutroFeature() => animator.Fire("Outro");

    public void PlusCoins() => animator.Fire("DPPlus");

    protected void UpdateCoins(bool isBig)
    {
        whiteTexts.SetActive(info.coins > 0 && !isBig);
        redTexts.SetActive(info.coins > 0 && isBig);
        float duration = SceneObject.ActiveInHierarchy ? setTextDurationTime : 0;
        // Both sets get the value, but only the visible one counts up. The hidden set jumps to it,
        // and so do both on an inactive object.
        whiteTexts.CountTo(info.coins, isBig ? 0 : duration);
        redTexts.CountTo(info.coins, isBig ? duration : 0);
    }

    void Enter(BingoSymbolState state)
    {
        info.bingoSymbolState = state;
        // The name of the enum member is the trigger name, so renaming Idle or Bingo there breaks
        // the animation.
        animator.Fire($"{state}");
    }

    /// <param name="type">None keeps the symbol's own.</param>
    /// <param name="targetCoins">From 1 on it replaces the symbol's coins.</param>
    public readonly record struct UpdateInfo(BingoSymbolType type, long addCoins = 0, long targetCoins = 0, bool isForceDirectPay = false);

    public sealed class Info
    {
        public BingoSymbolType type = BingoSymbolType.None;
        public BingoSymbolState bingoSymbolState = BingoSymbolState.None;
        public long coins;

        public void Clear()
        {
            type = BingoSymbolType.None;
            bingoSymbolState = BingoSymbolState.None;
            coins = 0;
        }
    }
}

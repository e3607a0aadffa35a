/*
 * Collects coin symbols that stick to their reels and pays them all at the end. Amounts come from
 * directPayManager, which is updated before coins are stuck on, while the extras tell which reels
 * still spin and which carry a multiplier frame. A landing coin sets a flag during the spin, and
 * the end of the spin reads it to refill the counter. FinalReward doubles the coins first if the
 * grid is full, then pays them one by one.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Coins stay and refill three respins; frames multiply them, and a full grid doubles all.</summary>
public sealed class MiniGamePurple1053 : MiniGame1053
{
    const int MULTIPLE_FRAME_MAX_COUNT = 9, FULL_DP_MULTIPLE_VALUE = 2, Held = -1;
    const float DoublingTime = 0.5f, CountingTime = 0.3f;

    public float trailDelayTime = 0.8f, multipleFrameDuration = 0.8f, applyMultipleReelDuration = 1;
    public float finalPayBeforeDuration = 0.5f, finalPayDuration = 2, spinEndAfterDelayTime = 0.5f;
    public MiniGamePurpleUI1053 ui;
    public DirectPayManager1053 directPayManager;
    public TrailManager1053 trailManager;
    public MultipleFrame1053 multipleFrame;
    public SceneObject multipleFramePoolRoot;
    public SoundPlayer sfxFrame, sfxAppearDP, sfxDoubleDP, sfxRechargeCount;

    /// <summary>
    /// Keyed by reel index and holding only reels with a frame. The frames are on loan from the
    /// pool until Outro returns them.
    /// </summary>
    readonly Dictionary<int, (int Multiple, MultipleFrame1053 Frame)> multipleReelInfo = [];
    SceneObjectPool<MultipleFrame1053>? multipleFramePool;
    /// <summary>
    /// Cleared at spin start and set by OnLanding; several coins in one spin still give a single
    /// recharge.
    /// </summary>
    bool appearedDPSymbol;

    protected override MiniGameUI1053 UI => ui;

    public override IEnumerator Intro(MiniGameType type, long startCoins, bool isEnter)
    {
        // The amounts are needed first, because SetupStickSymbol reads them for the coins it
        // restores.
        directPayManager.UpdateDirectPay(reelGroup);
        ui.Count(slotMachine.Info.LinkRespinRemainCount);
        if (isEnter)
        {
            SetupStickSymbol();
            yield return CreateMultipleFrame(true);
        }

        yield return base.Intro(type, startCoins, isEnter);
        // At a fresh start the frames appear one after another once the reels are visible; with
        // isEnter they were all placed before the intro, without pauses.
        if (!isEnter)
            yield return CreateMultipleFrame(false);
        SetupSpinReel();
    }

    public override IEnumerator Outro()
    {
        // This is no iterator, so the frames go back as soon as Outro is called, before the
        // closing animation starts to run.
        foreach ((_, MultipleFrame1053 frame) in multipleReelInfo.Values)
            multipleFramePool!.Return(frame);
        multipleReelInfo.Clear();
        return base.Outro();
    }

    public override void Counting() => ui.CountTo(ui.GetCount() - 1);

    public override void MiniGameSpinStart() => appearedDPSymbol = false;

    public override void MiniGamePreStop() => directPayManager.UpdateDirectPay(reelGroup);

    public override IEnumerator MiniGameSpinEndBefore()
    {
        if (!appearedDPSymbol)
            yield break;
        sfxRechargeCount.Play();
        ui.Recharge();
        yield return Wait.Seconds(spinEndAfterDelayTime);
    }

    public override void MiniGameSpinEnd()
    {
        SetupSpinReel();
        SetupStickSymbol();
    }

    /// <summary>
    /// Pays nothing during the spins; the coins are paid together in FinalReward.
    /// </summary>
    public override IEnumerator MiniGameHit(float winDuration, long winCoins, WinGrade winGrade, string popupName, WinSoundInfo? winSoundInfo)
    {
        yield return null;
    }

    protected override IEnumerator FinalReward()
    {
        // Doubling must precede the loop, which reads each coin's amount as it pays it.
        if (SPIN_ORDERS.All(index => CoinAt(index) is not null))
            yield return FullDPMultiple();
        yield return Wait.Seconds(finalPayBeforeDuration);
        foreach (int index in SPIN_ORDERS)
        {
            if (CoinAt(index) is not { } coin)
                continue;
            (int multiple, MultipleFrame1053? frame) = multipleReelInfo.GetValueOrDefault(index);
            // A frame repeats the payment instead of multiplying the amount: a coin of 100 under a
            // frame of 3 sends three trails of 100 each, or of 200 each after a full grid. Without
            // a frame the lookup gives 0 and null, and the coin pays once.
            for (int i = 0; i < Math.Max(1, multiple); i++)
            {
                frame?.Hit();
                coin.symbol.SetVisual(SymbolVisualType.Etc1, 0);
                StartRoutine(trailManager.PurpleRewardTrail(coin.GetTrailPosition(), winPanel.GetTargetPosition()));
                yield return Wait.Seconds(trailDelayTime);
                winPanel.AddCoins(coin.GetDirectPay(), CountingTime, false);
            }

            yield return Wait.Seconds(finalPayBeforeDuration);
        }

        yield return Wait.Seconds(finalPayDuration);
    }

    /// <summary>
    /// Here the middle reel is an ordinary one, so it gets a random symbol like the rest.
    /// </summary>
    protected override string FirstSymbolOf(int reelIndex) => Chance.Pick(NORMAL_SYMBOL_ID);

    protected override void OnLanding(int reelIndex, Symbol symbol)
    {
        if (symbol.GetComponent<DirectPaySymbol1053>() is not { } coin)
            return;
        appearedDPSymbol = true;
        sfxAppearDP.Play();
        ChangeDirectPayColor(coin);
    }

    DirectPaySymbol1053? CoinAt(int index) => ReelAt(index).GetMainSymbol(0, true).GetComponent<DirectPaySymbol1053>();

    void ChangeDirectPayColor(DirectPaySymbol1053 coin) => coin.ChooseTextColor(slotMachine.Info.CurrentTotalBet);

    /// <summary>
    /// Covers all the grid's reels, the middle included. It goes by the extras, not by sticky
    /// symbols; when miniGameNext is 1 every reel spins, even one marked as held.
    /// </summary>
    void SetupSpinReel() =>
        slotMachine.SetSpinReelIndex(Enumerable.Range(0, reelGroup.Column).Where(index => Extra.miniGameNext == 1 || Extra.purpleAppearedLinkSymbolReels[index] != Held));

    void SetupStickSymbol()
    {
        foreach (int index in SPIN_ORDERS)
        {
            if (ReelAt(index).IsStickyMainSymbol(0) || CoinAt(index) is not { } landed)
                continue;
            Symbol sticky = AddStickySymbol(ReelAt(index), landed.symbol.id);
            long coins = directPayManager.GetDirectPay(sticky.id);
            sticky.Value = $"{coins}";
            // The coin is looked up again, since landed still refers to the symbol that
            // AddStickySymbol has hidden.
            CoinAt(index)!.SetDirectPayText(coins, 0);
            ChangeDirectPayColor(CoinAt(index)!);
        }
    }

    IEnumerator CreateMultipleFrame(bool isEnter)
    {
        multipleFramePool ??= multipleFrame.PoolOfCopies(multipleFramePoolRoot, MULTIPLE_FRAME_MAX_COUNT);
        // A multiple below 2 would change nothing and gets no frame. The pool is made once and
        // holds one copy for each of the nine reels.
        foreach (int index in SPIN_ORDERS.Where(index => Extra.purpleReelMultiples[index] >= 2))
        {
            MultipleFrame1053 frame = multipleFramePool.Get();
            frame.Transform.Position = ReelAt(index).Transform.Position;
            frame.ActiveFrame(Extra.purpleReelMultiples[index]);
            multipleReelInfo[index] = (Extra.purpleReelMultiples[index], frame);
            sfxFrame.Play();
            if (!isEnter)
                yield return Wait.Seconds(multipleFrameDuration);
        }
    }

    IEnumerator FullDPMultiple()
    {
        yield return Wait.Seconds(applyMultipleReelDuration);
        // The caller has checked that every reel holds a coin, so none of these lookups is null.
        foreach (DirectPaySymbol1053 coin in SPIN_ORDERS.Select(index => CoinAt(index)!))
        {
            coin.MutipleDirectPay(FULL_DP_MULTIPLE_VALUE, DoublingTime);
            coin.symbol.SetVisual(SymbolVisualType.Etc2, 0);
            ChangeDirectPayColor(coin);
        }

        sfxDoubleDP.Play();
        yield return Wait.Seconds(applyMultipleReelDuration);
    }
}

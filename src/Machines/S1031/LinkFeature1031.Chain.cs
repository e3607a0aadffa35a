/*
 * Animates the coins before and between the respins. CoinSymbolMove slides the starting coins into
 * place, then calls LockOn with no new cells, which draws the first chain and turns the jackpot
 * coins below the grand one into amounts. CoinLock looks up which cells the current respin has
 * joined to the chain, and LockOn then extends the chain and raises the locked coins. Both work on
 * coinLockPosList, the cells locked so far, and DimLooseCoins darkens the coins that aren't on it.
 */
namespace SlotGame.Machine.S1031;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using static CoinManager1031;

/// <summary>Coins slide together, are locked, and are raised. Jackpots leave their coins for the skull.</summary>
partial class LinkFeature1031
{
    public const string PROGRESS_TRIGGER_ON = "on", PROGRESS_TRIGGER_IDLE = "idle";

    const float AfterMoveTime = 0.5f, AfterLockTime = 0.3f, NoLockTime = 0.5f;

    public Ease coinMoveEase = Ease.InOutCubic;
    public float coinMoveStartDelayTime = 0.4f, coinSymbolMoveTime = 0.7f;
    public float coinScaleInTime = 0.2f, coinScaleOutTime = 0.2f, coinScaleValue = 1.3f, coinScaleInterval = 0.3f;
    public float coinHitTimeBeforeLocking = 0.4f;
    public Transform jackpotMoveTarget;
    /// <summary>By grade, like the labels.</summary>
    public Animator[] jackpotProgress = [];
    public SceneObject[] jackpotText = [];
    public float jackpotCoinChangeTime = 0.35f, jackpotTextStartDelayTime = 0.5f, jackpotTextMoveTime = 0.6f, jackpotTextEndDelayTime = 0.15f;
    public SoundPlayer jackpotParticle, coinMoveSound, lockingAppearSound, lockingLightningSound;

    readonly CoinTints looseCoins = new();

    public IEnumerator CoinSymbolMove()
    {
        yield return Wait.Seconds(coinMoveStartDelayTime);
        if (moveTargets.Count > 0)
        {
            coinMoveSound.Play();
            // The key is the cell where the coin ends and the value the cell where it stands now.
            foreach ((int destination, int source) in moveTargets)
                CoinMoveChange(destination, cells[source].GetMainSymbol(MAIN_SYMBOL_INDEX));
            yield return Wait.Seconds(coinSymbolMoveTime);
            foreach (int destination in moveTargets.Keys)
            {
                // What stood there would show around the coin.
                cells[destination].ChangeMainSymbol(MAIN_SYMBOL_INDEX, coinSymbolID).HideBelowCopy(SymbolVisualType.Etc2);
                cells.SymbolIn(destination).SetVisual(SymbolVisualType.Etc7, 0);
            }
            yield return Wait.Seconds(AfterMoveTime);
        }
        // No cell is new here: the list already holds the starting chain, which only has to be
        // drawn and hit.
        yield return LockOn([], false);
    }

    void CoinMoveChange(int destination, Symbol source)
    {
        Symbol coin = cells[destination].AddStickyMainSymbol(MAIN_SYMBOL_INDEX, coinSymbolID, source.Transform.Position);
        coin.Transform.SetParent(stickyRoots[destination / ROW_COUNT], true);
        coin.Value = source.Value;
        coin.SetVisual(SymbolVisualType.Etc3, 0);
        // Only X is moved, so the coin keeps the height of its source, and both cells must be in
        // the same row.
        coin.Transform.TweenMoveX(cells[destination].Transform.Position.X, coinSymbolMoveTime).SetEase(coinMoveEase);
        // Growing for 0.2, holding for 0.3 and shrinking for 0.2 fills the 0.7 seconds of the
        // slide. Change these times together, or the coin lands at the wrong size.
        coin.Transform.TweenScale(coinScaleValue, coinScaleInTime).OnComplete(() => coin.Transform.TweenScale(1, coinScaleOutTime).SetDelay(coinScaleInterval));
        source.HideBelowCopy(SymbolVisualType.Etc2);
    }

    IEnumerator CoinLock()
    {
        // A coin can lock several cells, and several coins can name the same one. Except drops the
        // cells locked earlier and the duplicates, so a cell is added to the list once.
        List<int> lockingCoins = [.. coinManager.GetCoinInfoList(currentRespinCount).SelectMany(coin => CellsOf(coin.CoinLockPos)).Except(coinLockPosList)];
        yield return lockingCoins.Count > 0 ? LockOn(lockingCoins, true) : Wait.Seconds(NoLockTime);
        yield return UpdateRespinCount(true);
    }

    IEnumerator LockOn(List<int> lockingCoins, bool prizeUp)
    {
        foreach (int cell in lockingCoins)
        {
            // The list must grow before DimLooseCoins and DrawLine read it, or the new coins would
            // be dimmed and left outside the chain.
            coinLockPosList.Add(cell);
            cells.SymbolIn(cell).SetVisual(SymbolVisualType.Etc6, 0);
            lockingAppearSound.Play();
        }
        DimLooseCoins();
        if (lockingCoins.Count > 0)
            yield return Wait.Seconds(coinHitTimeBeforeLocking);
        yield return chainController.DrawLine(coinLockPosList);
        if (!prizeUp)
            yield return ChangeJackpotSymbol();
        lockingLightningSound.Play();
        // This runs over the whole chain, not just the new cells, so older coins are raised again
        // with each extension.
        foreach (int cell in coinLockPosList)
        {
            cells.SymbolIn(cell).SetVisual(SymbolVisualType.Hit, 0);
            if (prizeUp)
                PrizeUp(cell);
        }
        yield return Wait.Seconds(AfterLockTime);
    }

    /// <summary>Coins that the chain hasn't reached pay nothing, and neither they nor their amounts shine.</summary>
    void DimLooseCoins()
    {
        // The old tints come off first, because a coin that was loose last time may be locked by
        // now.
        looseCoins.Reset();
        foreach (int cell in ReplayCells.SPIN_ORDERS.Except(coinLockPosList).Where(cell => cells[cell].IsStickyMainSymbol(MAIN_SYMBOL_INDEX)))
        {
            cells.SymbolIn(cell).SetVisual(SymbolVisualType.Etc4, 0);
            looseCoins.Tint(cells.SymbolIn(cell), dimdTextColor);
        }
    }

    void PrizeUp(int cell) => cells.SymbolIn(cell).Value = coinManager.UpdateCoinValuePerTotalBet(cell);

    IEnumerator ChangeJackpotSymbol()
    {
        // The grand jackpot is left out here. Its progress is lit in PayJackpot instead. The
        // others follow one another, at 1.95 seconds each with the default times.
        foreach (CoinInfo jackpot in coinManager.GetJackpotCoinInfoList().Where(coin => coin.JackpotKind != CoinRecord.Grand))
        {
            Symbol coin = cells.SymbolIn(jackpot.CoinPos);
            yield return JackpotTextMove(coin, jackpotText[jackpot.JackpotKind]);
            jackpotProgress[jackpot.JackpotKind].SetTrigger(PROGRESS_TRIGGER_ON);
            coin.SetVisual(SymbolVisualType.Etc1, 0);
            yield return Wait.Seconds(jackpotCoinChangeTime);
            // JackpotTextMove has emptied the coin's value. The amount comes in halfway through
            // the change, between two equal waits.
            PrizeUp(jackpot.CoinPos);
            yield return Wait.Seconds(jackpotCoinChangeTime);
        }
    }

    IEnumerator JackpotTextMove(Symbol coin, SceneObject label)
    {
        coin.Value = "";
        label.Transform.Position = coin.Transform.Position;
        label.SetActive(true);
        yield return Wait.Seconds(jackpotTextStartDelayTime);
        jackpotParticle.Play();
        CurveMovement flight = label.GetComponentInChildren<CurveMovement>()!;
        flight.Move(jackpotMoveTarget.Position);
        yield return Wait.Seconds(jackpotTextMoveTime);
        skullSkeleton.SetAnimation(0, skullSkeleton_collect, false);
        yield return Wait.Seconds(jackpotTextEndDelayTime);
        label.SetActive(false);
        // The flight moved a child of the label, not the label itself. Without this reset, the
        // next use would start from the skull instead of the coin.
        flight.Transform.LocalScale = Vector3.One;
        flight.Transform.LocalPosition = Vector3.Zero;
    }
}

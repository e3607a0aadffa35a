/*
 * Pays the large blocks that SetResultMerge has put into resultMergeReelInfos. For each one,
 * OnResultMergePress copies the matching reel, waits for its start and lets OnResultMergeReelSpin
 * show the stops. Prizes fly as pooled texts to the bottom UI while TotalWinCoin sums them; at the
 * end the sum flies back to the reel and onDispatchGetCoin reports it. The blocks are paid
 * strictly one after the other, since they share that sum and the bottom UI.
 */
namespace SlotGame.Machine.S1042;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The large blocks open one after the other, each on a reel of prizes.</summary>
partial class LinkMerge1042
{
    const int PreparedTexts = 5;

    public LinkResultReel1042[] linkResultReels = [];
    public Transform resultReelRoots;
    public Transform resultMoveTarget;
    public float resultDelayTime = 0.3f;
    public float jackpotDelayTime = 0.5f;
    public float coinMoveDuration = 0.7f;
    public float mergeResultDelayTime = 0.9f;
    public float intervalY = 0.6f;
    public float coinScaleValue = 0.55f;
    public Ease coinScaleEase = Ease.InCubic;
    public Ease coinMoveEase = Ease.InCubic;
    public float coinTextPosY = 0.05f;
    public Transform coinRoot;
    public WorldText coinTextReference;
    public WorldText coinText5xReference;
    public BottomUI1042 bottomUI;
    public SoundPlayer bigReelSpin;
    public SoundPlayer bigMergeSound;
    public SoundPlayer reverseMoveSound;
    public SoundPlayer resultCoinSound;
    public SoundPlayer showBottomUISound;
    public SoundPlayer availableJackptEndSound;
    public SoundPlayer pressPlaySound;

    SceneObjectPool<WorldText> coinTextOP, coinText5xOP;

    public static int GetAvailableJackpot(int count) => PinataBlocks.AvailableJackpot(count);

    public IEnumerator OnResultMergePress()
    {
        // Blocks with visual index 0 open before the golden one with 1, then small before large,
        // then by cell. The cells are listed in rising order, so the first is the top left one.
        foreach (ResultMergeReelInfo block in resultMergeReelInfos.OrderBy(block => block.visualIndex).ThenBy(block => block.pos.Count).ThenBy(block => block.pos[0]))
        {
            Symbol symbol = AnchorOf(block.pos);
            pressPlaySound.Play();
            symbol.SetVisual(changeVisual, block.visualIndex);
            yield return Wait.Seconds(changeTime);
            symbol.SetVisual(bgVisual, 0);
            // The copy stays over its block after the payout, until OnEnd destroys the children of
            // resultReelRoots.
            LinkResultReel1042 reel = GetLinkResultReel(block.mergeInfo.name).SceneObject.Copy(resultReelRoots).GetComponent<LinkResultReel1042>()!;
            // Returns once the player has touched the block. The automatic start is left out while
            // the hold type is On.
            yield return reel.OnStart(block.symbolList, symbol.Transform.Position with { Z = -1 }, block.visualIndex, slotMachine.holdType != SlotMachine.HoldType.On);

            if (!bottomUI.SceneObject.ActiveSelf)
            {
                bottomUI.SceneObject.SetActive(true);
                showBottomUISound.Play();
            }

            availableJackptEndSound.Play();
            bottomUI.SetNum(GetAvailableJackpot(block.pos.Count));
            // Must be cleared before the spin, or the last block's sum would be paid again with
            // this one.
            TotalWinCoin = 0;
            yield return OnResultMergeReelSpin(reel, block.symbolList, block.visualIndex);
        }
    }

    protected override void Awake()
    {
        coinTextOP = coinTextReference.PoolOfCopies(coinRoot.SceneObject, PreparedTexts);
        coinText5xOP = coinText5xReference.PoolOfCopies(coinRoot.SceneObject, PreparedTexts);
    }

    /// <summary>
    /// The name comes from the block's kind, so linkResultReels needs a reel for each kind that can
    /// carry one; without a match the result is null.
    /// </summary>
    LinkResultReel1042 GetLinkResultReel(string name) => Array.Find(linkResultReels, reel => reel.reelName == name)!;

    IEnumerator OnResultMergeReelSpin(LinkResultReel1042 resultReel, List<SymbolInfo> stops, int visualIndex)
    {
        bigReelSpin.Play();
        yield return resultReel.MoveSubtitle();
        foreach ((string id, long value) in stops)
        {
            // The coin's flight is started and not awaited, so the reel moves on to the next stop
            // while the text is still in the air.
            yield return resultReel.ShowNextStop(id, value, symbol => StartRoutine(OnResultGetCoin(symbol, visualIndex, value)));
            if (!resultReel.IsJackpot(id))
                continue;
            bigReelSpin.Pause();
            yield return resultReel.OnJackpotHit();
            yield return slotMachine.OnJackpotPopup(LinkResultReel1042.GetJackpotGrade(id), value);
            // A jackpot has no flying text; its value is added here, after the popup.
            OnResultBottomUI(value);
            yield return Wait.Seconds(jackpotDelayTime);
            bigReelSpin.Resume();
            resultReel.EndJackpot();
        }

        yield return resultReel.MoveLast();
        bigReelSpin.Stop();
        // The sum is read right after this wait. A coin adds its value when it lands, so MoveLast
        // and this delay together must outlast coinMoveDuration for the last coin to count.
        yield return Wait.Seconds(resultDelayTime);

        WorldText goal = resultReel.MainSymbol.GetComponent<CoinVisual>()!.GetCoinText()!;
        // Runs the bottom number down to 0, while the sum itself is kept in TotalWinCoin for the
        // flight and the payout.
        bottomUI.OnHit(0, slotMachine.OnDispatchPlayWinSound());
        yield return OnMoveCoinText(TotalWinCoin, resultMoveTarget.Position, goal.Transform.Position, goal.CharacterSize, visualIndex, true);
        resultReel.SetCoinValue(TotalWinCoin);
        resultReel.MainSymbol.SetVisual(coinHitVisual, 0);
        resultCoinSound.Play();
        bigMergeSound.Play();
        StartRoutine(OutBottomUI());
        yield return Wait.Seconds(mergeResultDelayTime);
        onDispatchGetCoin.Invoke(TotalWinCoin);
    }

    IEnumerator OnResultGetCoin(Symbol symbol, int visualIndex, long value)
    {
        bigMergeSound.Play();
        symbol.SetVisual(SymbolVisualType.Hit, visualIndex);
        // Without a text or a coin there is nothing to fly, and nothing is added to the sum.
        if (symbol.Value == "" || symbol.GetComponent<CoinVisual>() is not { } coin)
            yield break;
        // Takes the amount off the symbol so that it isn't seen twice. The flight uses the value
        // passed in, which is the full one even where a golden reel showed less.
        symbol.Value = "";
        yield return OnMoveCoinText(value, coin.SortingGroup!.Transform.Position, resultMoveTarget.Position, coin.GetCoinText()!.CharacterSize, visualIndex, false);
        OnResultBottomUI(value);
    }

    void OnResultBottomUI(long coinValue)
    {
        TotalWinCoin += coinValue;
        bottomUI.OnHit(TotalWinCoin, slotMachine.OnDispatchPlayWinSound());
    }

    IEnumerator OnMoveCoinText(long coinValue, Vector3 start, Vector3 end, float fontSize, int visualIndex, bool reverse)
    {
        // The second text style is for prizes that leave a golden reel; the sum on its way back
        // uses the plain one.
        SceneObjectPool<WorldText> pool = !reverse && visualIndex == 1 ? coinText5xOP : coinTextOP;
        WorldText text = pool.Get();
        Transform flying = text.Transform;
        text.CharacterSize = fontSize;
        text.Content = CoinTexts.Amount(coinValue);
        flying.SetParent(coinRoot, true);
        flying.Position = reverse ? start : start + Vector3.UnitY * coinTextPosY;
        flying.LocalScale = Vector3.One;
        if (reverse)
        {
            reverseMoveSound.Play();
            flying.TweenMove(end, coinMoveDuration);
        }
        else
        {
            flying.TweenPath(GetCoinMoveWayPoints(flying.Position, end), coinMoveDuration).SetEase(coinMoveEase);
            flying.TweenScale(coinScaleValue, coinMoveDuration).SetEase(coinScaleEase);
        }

        yield return Wait.Seconds(coinMoveDuration);
        // Ends the tween before the text returns to the pool, or it could still move the text
        // after its next use has begun.
        Tweens.Kill(flying);
        pool.Return(text);
    }

    /// <summary>
    /// The path bends at half the start's X and intervalY above its Y: from (4, 1) with 0.6 it
    /// passes (2, 1.6).
    /// </summary>
    Vector3[] GetCoinMoveWayPoints(Vector3 symbolPos, Vector3 targetPos) => [symbolPos, new(symbolPos.X / 2, symbolPos.Y + intervalY, symbolPos.Z), targetPos];

    IEnumerator OutBottomUI()
    {
        // Runs beside the payout, so it should be done before the next block checks whether the
        // bottom UI is active.
        yield return bottomUI.Out();
        bottomUI.SceneObject.SetActive(false);
    }
}

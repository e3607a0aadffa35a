/*
 * Runs a bubble game that pays out a reward already known. OnEnable makes the bubbles and notes
 * the player's coins; Open stores the amounts and enters the first state. SetState starts the
 * routine named after the state, and the routines hand over from Start through StartImmediately
 * and BubbleEffect to Result, which closes the popup. Coins are added to MyInfo.Coin as they
 * arrive, then set to exact sums counted from myCoinCache.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Effect;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>
/// Each member except None needs a method of its name followed by Routine, because SetState builds
/// the method's name from it.
/// </summary>
public enum CoinBubblePopupState
{
    None = 0,
    Start = 1,
    StartImmediately = 2,
    BubbleEffect = 3,
    Result = 4,
}

/// <summary>A reward that the server has granted, divided among bubbles for the player to pop.</summary>
public class CoinBubblePopup : PopupBehaviour
{
    const int StartScene = 0, BubbleScene = 1, ResultScene = 2;

    /// <summary>Of the top bar's ground; its ends are round.</summary>
    const float BarShare = 0.9f;
    const float ResultDelay = 0.5f;
    const int BonusCoins = 20;

    public AnimatorParser startAnimation;
    public AnimatorParser startCloseAnimation;
    public AnimatorParser resultAnimation;
    public AnimatorParser resultCloseAnimation;
    public float offsetDuration = 2;
    public VisibleToggle visibleToggle;
    public StyledText resultText;

    /// <summary>Its origin lies on the lower edge.</summary>
    public RectTransform bubbleRoot;
    public RectTransform poolRoot;
    public RectTransform vipBonusBadgePosition;
    public CoinBubbleRef[] bubbleRefs = [];
    public int count = 20;
    public RangeValue intervalRange = new(0.15f, 0.45f);
    public RangeValue yVelocityRange = new(2.2f, 3.6f);
    public RangeValue yAccel = new(6, 12);
    public RangeValue xLimitRange = new(0.4f, 1.4f);
    public SoundPlayer tadaSound;
    public SoundPlayer pokSound;
    public SoundPlayer popSound;
    public SoundPlayer coinSound;

    readonly List<CoinBubble> bubbles = [];
    TopUI? topUI;
    VipBonusBadge? vipBonusBadge;
    /// <summary>
    /// Counts the bubbles whose coin effects have completed; BubbleEffectRoutine waits for it to
    /// reach the number of bubbles.
    /// </summary>
    int effectCount;
    /// <summary>
    /// The player's coins before the first share arrives, the base for the exact sums set later.
    /// </summary>
    long myCoinCache;
    CoinBubblePopupState state;
    long reward;
    long vipBonus;
    VipBenefitTableItemInfo tableItemInfo;

    public void Open(long reward, long vipBonus, VipBenefitTableItemInfo tableItemInfo, CoinBubblePopupState initialState)
    {
        this.reward = reward;
        this.vipBonus = vipBonus;
        this.tableItemInfo = tableItemInfo;
        SetState(initialState);
    }

    public void SetState(CoinBubblePopupState state)
    {
        this.state = state;
        if (state == CoinBubblePopupState.None)
            return;
        // This also stops the routine that called SetState, so in the routines the call comes
        // last.
        StopAllRoutines();
        StartRoutine($"{state}Routine");
    }

    public void StartImmediately()
    {
        // Skips the rest of the intro. In later states the call does nothing, so a late tap can't
        // start the game over.
        if (state == CoinBubblePopupState.Start)
            SetState(CoinBubblePopupState.StartImmediately);
    }

    public override void Close()
    {
        // The parts are given back before the base class closes the popup.
        BorrowedParts.Return(ref topUI);
        BorrowedParts.Return(ref vipBonusBadge);
        base.Close();
    }

    /// <summary>When every kind is used up, the game has fewer bubbles.</summary>
    public void ResetBubbles(int count)
    {
        bubbles.ForEach(bubble => bubble.SceneObject.Destroy());
        bubbles.Clear();
        Dictionary<CoinBubbleRef, int> made = [];
        List<CoinBubbleRef> allowed = [.. bubbleRefs];
        foreach (CoinBubbleRef kind in bubbleRefs)
        {
            // The limit of a kind has to be drawn before the loop below compares against it.
            kind.Setup();
            kind.refObject.SceneObject.SetActive(false);
        }
        // Two kinds with limits 1 and 3 give 4 bubbles even if count is 20, as a kind leaves the
        // choice once its limit is reached.
        while (bubbles.Count < count && allowed.Count > 0)
        {
            CoinBubbleRef kind = Chance.Pick(allowed);
            CoinBubble bubble = kind.refObject.CopyObject(poolRoot);
            bubble.Transform.LocalScale = new Vector3(kind.sizeRange.Random);
            bubbles.Add(bubble);
            made[kind] = made.GetValueOrDefault(kind) + 1;
            if (made[kind] >= kind.MaxCount)
                allowed.Remove(kind);
        }
        // Larger bubbles carry more: scales of 1, 1 and 2 give weights of 0.25, 0.25 and 0.5.
        float sum = bubbles.Sum(bubble => bubble.Transform.LocalScale.X);
        foreach (CoinBubble bubble in bubbles)
            bubble.Weight = bubble.Transform.LocalScale.X / sum;
    }

    protected override void OnEnable()
    {
        ResetBubbles(count);
        effectCount = 0;
        myCoinCache = MyInfo.Coin;
        topUI ??= TopUISetup.CoinBonusStyle(Transform);
        topUI.Show(true);
        vipBonusBadge ??= VipBonusBadgeSystem.Instance.Get(vipBonusBadgePosition);
    }

    void OnClick(Vector2 position, long value)
    {
        // A coin for each hundredth of the reward.
        int pieces = reward == 0 ? 0 : (int)((float)value / reward * 100);
        // Runs for a burst by the player and for one at the ceiling alike. The value is added when
        // the first coin lands, and the bubble counts as finished when its effect completes. The
        // bar may have been given back by the time a coin arrives, hence the check in onArrived.
        EffectSystem.Instance.Coin(
            pieces, position, topUI!.GetCoinIconPosition(), topUI.GetCoinIcon(),
            onComplete: _ => effectCount++,
            onFirstArrived: () => MyInfo.Coin += value,
            onArrived: () => topUI.OrNull()?.CoinIconAnimation());
    }

    void Spawn(CoinBubble bubble, float halfWidth)
    {
        // The bubble moves under bubbleRoot before Setup, which places it relative to its parent's
        // lower edge.
        bubble.Transform.SetParent(bubbleRoot, false);
        // The cast drops the fraction, so a third of 1000 becomes 333; BubbleEffectRoutine makes
        // up the rest at the end.
        bubble.Setup(
            (long)(bubble.Weight * reward), Chance.Range(-halfWidth, halfWidth), halfWidth, xLimitRange.Random, yVelocityRange.Random, yAccel.Random,
            OnClick, Chance.Value < 0.5f ? popSound : pokSound);
    }

    void Raise(CoinBubble bubble, float height)
    {
        Vector2 place = bubble.RectTransform.AnchoredPosition;
        // HalfHeight serves as the radius sideways too. With a half width of 300 the bar counts as
        // 270, so a bubble at 320 with radius 45 reaches in to 275 and passes beside it.
        bool isBesideBar = MathF.Abs(place.X) - bubble.HalfHeight >= BarShare * topUI!.BgHalfWidth;
        // Beside the bar a bubble may rise to the top edge; otherwise it bursts at the lower edge
        // of the bar.
        float ceiling = isBesideBar ? height : height - (topUI.BgTransform?.Size.Y ?? 0);
        if (place.Y + bubble.HalfHeight > ceiling)
            bubble.Burst();
        else
            bubble.Move();
    }

    IEnumerator StartRoutine()
    {
        yield return null;
        visibleToggle.TurnOnByIndexInMultiple(StartScene);
        yield return startAnimation.WaitForDuration(offsetDuration);
        SetState(CoinBubblePopupState.StartImmediately);
    }

    IEnumerator StartImmediatelyRoutine()
    {
        startCloseAnimation.SetTrigger();
        yield return startCloseAnimation.WaitForDuration(0);
        SetState(CoinBubblePopupState.BubbleEffect);
    }

    IEnumerator BubbleEffectRoutine()
    {
        visibleToggle.TurnOnByIndexInMultiple(BubbleScene);
        tadaSound.Play();
        Vector2 size = CachedRect.Size;
        float nextSpawn = Clock.Now + intervalRange.Random;
        // Bubbles not yet spawned have the state None, so the loop can't end before the last has
        // been released and burst. With no bubbles it is skipped.
        for (int spawned = 0; !bubbles.TrueForAll(bubble => bubble.State == CoinBubbleState.Bursted);)
        {
            if (spawned < bubbles.Count && Clock.Now >= nextSpawn)
            {
                // One bubble at most is released in a frame, and the next interval counts from
                // this moment.
                Spawn(bubbles[spawned++], size.X / 2);
                nextSpawn = Clock.Now + intervalRange.Random;
            }
            foreach (CoinBubble bubble in bubbles)
                if (bubble.State == CoinBubbleState.Spawned)
                    Raise(bubble, size.Y);
            yield return null;
        }
        // A share that landed after the exact sum is set would be added on top of it. Three shares
        // of 333 bring 999, and the assignment then makes it 1000.
        yield return Wait.Until(() => effectCount >= bubbles.Count);

        // The shares were rounded.
        MyInfo.Coin = myCoinCache + reward;
        yield return Wait.Seconds(ResultDelay);
        SetState(CoinBubblePopupState.Result);
    }

    IEnumerator ResultRoutine()
    {
        coinSound.Play();
        visibleToggle.TurnOnByIndexInMultiple(ResultScene);
        resultText.CountUp(reward);
        yield return resultAnimation.WaitForDuration(offsetDuration);
        yield return vipBonusBadge!.AddTo(resultText, reward, vipBonus, tableItemInfo);
        vipBonusBadge!.Hide();
        resultCloseAnimation.SetTrigger();
        if (vipBonusBadge.CanOpen)
        {
            // The closing animation plays while the bonus coins fly, so this branch waits for the
            // flight instead. The sum is set from myCoinCache rather than added to the current
            // coins.
            RewardFlight bonus = RewardThrow.Coins(topUI!, vipBonus, BonusCoins) with { OnFirstArrived = () => MyInfo.Coin = myCoinCache + reward + vipBonus };
            yield return bonus.InvokeEffect(resultText.Transform.FlatPosition());
        }
        else
        {
            yield return resultCloseAnimation.WaitForDuration(0);
        }
        // Close gives back the top bar, to which the bonus coins fly, so it has to wait for them.
        Close();
    }
}

/*
 * Shows how the reward comes about and lets the player collect it. Open starts ResultRoutine,
 * which sends base value, offer and VIP rate to their texts one after another, counts up the
 * reward and then enables collecting. Collect runs the reward collector and calls Close, whose
 * routine reports to the caller through onClose. The total is info.RewardValue as it was handed
 * in; nothing is multiplied here.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Multiplies base value, offer and VIP rate before the player's eyes, and pays.</summary>
public class TopDollarBonusRewardView : Component
{
    public Button collectButton;
    public SceneObject[] normalDisplayList = [];
    public SceneObject[] deluxeDisplayList = [];
    public AnimatorParser openAnimatorParser;
    public AnimatorParser collectReadyAnimatorParser;
    public AnimatorParser closeAnimatorParser;
    /// <summary>
    /// Seconds of pause after each of the three values. With the defaults, pauses and counting take
    /// 3 x 1 + 2 = 5 seconds, besides the flights and animations.
    /// </summary>
    public float resultTextEffectEndDelay = 1;
    public float resultRewardTextIncreaseDuration = 2;
    public Text baseValueText;
    public Text topDollarText;
    public Text vipText;
    public StyledText rewardText;
    public MovableEffect baseValueEffect;
    public MovableEffect topDollarEffect;
    public MovableEffect vipEffect;
    public SimpleRewardItemCollector rewardItemCollector;
    public SoundPlayer sfxResult;

    Action? onClose;
    /// <summary>
    /// The collector's Init runs once for this view, its Reset at each opening.
    /// </summary>
    bool isInit;
    /// <summary>
    /// True from the end of ResultRoutine until the first Collect.
    /// </summary>
    bool isReadyToCollect;
    bool isClosing;

    public void Open(TopDollarBonusInfo info, TopDollarBonusInfoUI ui, Action onClose)
    {
        this.onClose = onClose;
        // Clears what an earlier showing left; a true isClosing would block both Collect and
        // Close.
        isReadyToCollect = isClosing = false;
        bool isDeluxe = info.Mode == TopDollarBonusMode.Deluxe;
        Array.ForEach(normalDisplayList, part => part.SetActive(!isDeluxe));
        Array.ForEach(deluxeDisplayList, part => part.SetActive(isDeluxe));
        SceneObject.SetActive(true);
        StartRoutine(ResultRoutine(info, ui));
    }

    public void Collect()
    {
        if (!isReadyToCollect || isClosing)
            return;
        // Lowered before the routine starts, so a second press doesn't collect again.
        isReadyToCollect = false;
        StartRoutine(CollectRoutine());
    }

    /// <summary>
    /// Only the first call after Open counts, so onClose isn't called twice for one showing.
    /// </summary>
    public void Close()
    {
        if (isClosing)
            return;
        isClosing = true;
        StartRoutine(CloseRoutine());
    }

    IEnumerator ResultRoutine(TopDollarBonusInfo info, TopDollarBonusInfoUI ui)
    {
        sfxResult.Play();
        if (!isInit)
            rewardItemCollector.Init();
        isInit = true;
        rewardItemCollector.Reset();
        rewardItemCollector.Setup([RewardInfo.New(RewardType.coin, info.RewardValue)], SimpleRewardItemValueType.Verbose, false);
        // Hidden until their turn: each effect appears in PlayResultEffect, the button after the
        // counting.
        foreach (Component part in (Component[])[baseValueEffect, topDollarEffect, vipEffect, collectButton])
            part.SceneObject.SetActive(false);
        baseValueText.Content = topDollarText.Content = vipText.Content = "";
        rewardText.SetNumber(0, true);
        openAnimatorParser.SetTrigger();
        yield return openAnimatorParser.WaitForDuration(0);

        yield return PlayResultEffect(baseValueEffect, ui.GetBaseValuePosition(), baseValueText, info.BaseValue.ToComma());
        yield return PlayResultEffect(topDollarEffect, ui.GetTopDollarPosition(), topDollarText, info.OfferValue.ToComma());
        yield return PlayResultEffect(vipEffect, ui.GetVipPosition(), vipText, info.VipPoint.ToString(CultureInfo.InvariantCulture));
        rewardText.SetNumber(info.RewardValue, true, resultRewardTextIncreaseDuration, EasingFunction.Ease.Linear);
        // SetNumber doesn't hold up this routine, so it waits as long as the counting lasts before
        // it offers the button.
        yield return Wait.Seconds(resultRewardTextIncreaseDuration);

        collectButton.SceneObject.SetActive(true);
        collectReadyAnimatorParser.SetTrigger();
        yield return collectReadyAnimatorParser.WaitForDuration(0);
        isReadyToCollect = true;
    }

    /// <summary>
    /// Flies an effect from the info panel to its text and writes the words only on arrival, so
    /// that the value seems to be carried there.
    /// </summary>
    IEnumerator PlayResultEffect(MovableEffect effect, Vector2 from, Text target, string words)
    {
        bool hasArrived = false;
        effect.SceneObject.SetActive(true);
        // The callback can report other states as well; with |= a later one can't undo the
        // arrival.
        effect.Play(new Vector3(from, 0), target.Transform.Position, null, state => hasArrived |= state == MovableEffect.State.EndEffect);
        yield return Wait.Until(() => hasArrived);
        target.Content = words;
        yield return Wait.Seconds(resultTextEffectEndDelay);
    }

    IEnumerator CollectRoutine()
    {
        collectButton.SceneObject.SetActive(false);
        yield return rewardItemCollector.CollectRoutine();
        Close();
    }

    IEnumerator CloseRoutine()
    {
        closeAnimatorParser.SetTrigger();
        yield return closeAnimatorParser.WaitForDuration(0);
        // Ends the wait in the popup's ShowResult.
        onClose?.Invoke();
        SceneObject.SetActive(false);
    }
}

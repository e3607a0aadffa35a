/*
 * Shows a list of free rewards and a list of bonus rewards, and claims when the player collects.
 * Open lays out both lists and starts OpenRoutine, which enables the buttons once both containers
 * have opened. CollectAll starts CollectRoutine, which sends the claim, replaces the preview with
 * what was paid through TakeOver, plays the collection and ends in Close. While it runs,
 * isCollecting and the disabled buttons hold off a second claim and a close. The popup takes over
 * both lists it is given, and Close releases them.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Collects the free rewards of a player without a pass, beside those that a pass would add.</summary>
public class MissionPassFreeRewardPopup : PopupBackable
{
    public const int REWARD_FREE_COUNT = 7;
    public const int REWARD_BONUS_COUNT = 7;

    public Button collectButton;
    public Button unlockButton;
    public AnimatorParser collectFreeAnimation;
    public SimpleRewardItemCollector freeRewardItemContainer;
    public SimpleRewardItemCollector bonusRewardItemContainer;
    public Button freeBenefitButton;
    public Button bonusBenefitButton;
    public AnimatorParser openAnimation;
    public SoundPlayer commonSound;

    List<RewardInfo> freeRewardInfos = [];
    List<RewardInfo> bonusRewardInfos = [];
    MissionPassPanel? missionPassPanel;
    bool isInit;
    bool isCollecting;
    bool debugMode;

    public bool RunAsFake
    {
        // Reading one container is enough, because the setter writes the same value to both.
        get => freeRewardItemContainer.RunAsFake;
        set => freeRewardItemContainer.RunAsFake = bonusRewardItemContainer.RunAsFake = value;
    }

    bool Interactable { set => collectButton.Interactable = unlockButton.Interactable = value; }

    public void Open(List<RewardInfo> freeRewardInfos, List<RewardInfo> bonusRewardInfos, MissionPassPanel missionPassPanel, bool debugMode)
    {
        this.freeRewardInfos = freeRewardInfos;
        this.bonusRewardInfos = bonusRewardInfos;
        this.missionPassPanel = missionPassPanel;
        this.debugMode = debugMode;
        // Open may run again on the same popup, but the containers are initialised once; the
        // layout below is redone each time.
        if (!isInit)
        {
            freeRewardItemContainer.Init();
            bonusRewardItemContainer.Init();
        }
        isInit = true;
        freeRewardItemContainer.RegisterAllStartPosition(Vector2.Zero);
        freeRewardItemContainer.LayOut(freeRewardInfos, SimpleRewardItemValueType.Simple, REWARD_FREE_COUNT, freeBenefitButton);
        bonusRewardItemContainer.LayOut(bonusRewardInfos, SimpleRewardItemValueType.Simple, REWARD_BONUS_COUNT, bonusBenefitButton);
        StartRoutine(OpenRoutine());
    }

    public void CollectAll()
    {
        if (!isCollecting)
            StartRoutine(CollectRoutine());
    }

    /// <summary>
    /// Close is handed over as the callback for the start of a completed purchase, so this popup
    /// stays open if the player backs out of buying.
    /// </summary>
    public void OpenPurchasePopup() => missionPassPanel?.OpenPurchasePopup(Close, null);

    public void OpenFreeSeeMorePopup() => SeeMore(freeRewardInfos, MissionPassSeeMorePopup.TitleType.FreePass);

    public void OpenBonusSeeMorePopup() => SeeMore(bonusRewardInfos, MissionPassSeeMorePopup.TitleType.MissionPassBenefit);

    /// <summary>
    /// The collect button's state doubles as the busy flag: it is off during opening and
    /// collecting, so back is refused then even if allowBackButton is already true.
    /// </summary>
    public override bool CanBack() => !Popups.IsLoading() && collectButton.Interactable && allowBackButton;

    public override void Close()
    {
        // Closing now would stop CollectRoutine halfway and release rewards it is still showing.
        if (isCollecting)
            return;
        StopAllRoutines();
        Interactable = false;
        freeRewardItemContainer.Release();
        bonusRewardItemContainer.Release();
        freeRewardInfos.ReleaseAll();
        bonusRewardInfos.ReleaseAll();
        base.Close();
    }

    void SeeMore(List<RewardInfo> rewards, MissionPassSeeMorePopup.TitleType title)
    {
        if (rewards.Count > 0 && !isCollecting)
            Popups.MissionPassSeeMore(rewards, title).Async();
    }

    IEnumerator OpenRoutine()
    {
        float opened = Clock.Now + openAnimation.Duration;
        Interactable = allowBackButton = false;
        // The bonus container opens in its own routine so that both open side by side; waiting for
        // each in turn then lasts as long as the slower one.
        Routine bonus = StartRoutine(bonusRewardItemContainer.OpenRoutine());
        yield return freeRewardItemContainer.OpenRoutine();
        yield return bonus;
        Interactable = true;
        // The buttons may work before the opening animation is over, but the back button waits for
        // its full duration, counted from the start of this routine.
        yield return Wait.Until(() => Clock.Now >= opened);
        allowBackButton = true;
    }

    IEnumerator CollectRoutine()
    {
        Interactable = false;
        isCollecting = true;
        // In debug mode no claim is sent, and the rewards given to Open are collected as they are.
        bool isPaid = debugMode;
        if (!debugMode)
        {
            IRequest<MissionPassClaimAllResponse> request =
                RunAsFake ? FakeHttpRequester.Instance.MissionPassClaimAll() : NetworkSystem.HTTPRequester.MissionPassClaimAll();
            yield return request.WaitBehindIndicator();
            // A failed request gives an empty array, and a missing track counts as empty. With
            // nothing paid, the popup skips the collection and just closes.
            MissionPassClaimData[] paid = request.isSuccess ? [.. request.data!.free ?? [], .. request.data.buy ?? []] : [];
            isPaid = paid.Length > 0;
            if (isPaid)
            {
                TakeOver(paid);
                commonSound.Play();
                collectFreeAnimation.SetTrigger();
                yield return collectFreeAnimation.WaitForDuration(0);
            }
        }
        if (isPaid)
            yield return freeRewardItemContainer.CollectRoutine();
        // Must be cleared before Close, which returns at once while it is set.
        isCollecting = false;
        Close();
    }

    /// <summary>
    /// What was paid can differ from the preview: the season may have ended, or a VIP class been reached on the way. Who has bought the
    /// pass, and has missed the news of it on a bad line, gets the bonus rewards as well.
    /// </summary>
    void TakeOver(MissionPassClaimData[] paid)
    {
        // The preview rewards are released before the paid ones take their place in the same list,
        // so Close later releases the paid ones. Both tracks were joined by the caller, so bonus
        // rewards that were paid also land in the free container, with the free skin.
        freeRewardInfos.ReleaseAll();
        freeRewardInfos.AddRange(MissionPassPanel.RewardsOf(paid, MissionPassPanel.ITEM_SKIN_INDEX_FREE));
        freeRewardItemContainer.LayOut(freeRewardInfos, SimpleRewardItemValueType.Simple, REWARD_FREE_COUNT, freeBenefitButton);
        StartRoutine(freeRewardItemContainer.OpenRoutine(_ => 0));
    }
}

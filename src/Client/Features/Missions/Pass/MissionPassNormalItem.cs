/*
 * Draws one step from its number, the player's progress and its two rewards. Set fills both reward
 * elements, then picks badge and gauge from one of three cases: start, locked or reached. Purchase
 * flags decide whether changes are animated or just shown. Clicks on either element leave through
 * OnClick with a flag that tells bonus from free.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>A step of the pass: its number on the way, the bonus reward above and the free one below.</summary>
public class MissionPassNormalItem : MissionPassBaseItem
{
    const int LastOrdinaryStep = 100;

    public MissionPassNormalItemElement bonusElement;
    public MissionPassNormalItemElement freeElement;
    public SceneObject gaugeStartBg;
    public Text badgeStepText;
    public SceneObject badgeStartIcon;
    public SceneObject badgeLockBg;
    public SceneObject badgeUnlockBg;
    public VisibleToggle badgeLockVisibleToggle;
    public AnimatorParser unlockSuperPassAnimation;
    public AnimatorParser buyLevelAnimation;
    public AnimatorParser unlockItemAnimation;
    public SoundPlayer buyLevelSound;

    /// <summary>Told true for the bonus reward.</summary>
    public Action<bool>? OnClick { get; set; }

    public MissionPassNormalItemElement BonusElement => bonusElement;

    public void Set(
        int step, int progressStep, MyMissionPass.ItemInfo bonusInfo, MyMissionPass.ItemInfo freeInfo, VipClassType vipClassType,
        bool isInReactive, MissionPassProductType latestPurchasedPass, bool isReachLevelPurchased)
    {
        // FreePass stands here for no recent purchase. Without a purchase or a refresh of the
        // list, the elements go straight to their resting look, so scrolling replays no
        // transitions.
        bool hasElementAnimChange = latestPurchasedPass != MissionPassProductType.FreePass || isInReactive || isReachLevelPurchased;
        bonusElement.Set(bonusInfo, vipClassType, hasElementAnimChange);
        freeElement.Set(freeInfo, vipClassType, hasElementAnimChange);
        bonusElement.OnClick = () => DispatchClick(true);
        freeElement.OnClick = () => DispatchClick(false);

        bool isStart = step == 0;
        // Step 0 is never locked. With progress 4, step 4 is reached and step 5 is locked.
        bool isLocked = !isStart && step > progressStep;
        badgeStepText.SceneObject.SetActive(!isStart);
        badgeStepText.Content = $"{step}";
        badgeStartIcon.SetActive(isStart);
        gaugeStartBg.SetActive(isStart);
        badgeLockBg.SetActive(isLocked);
        badgeUnlockBg.SetActive(!isLocked);
        gaugeLockBg.SetActive(isLocked);
        // The start has its own gauge, so at step 0 both the locked and the unlocked gauge are
        // off.
        gaugeUnlockBg.SetActive(!isLocked && !isStart);
        if (isLocked)
        {
            // Step 100 still gets the FreePass lock, while step 101 gets the SuperPass one.
            badgeLockVisibleToggle.TurnOnByNameInMultiple(step > LastOrdinaryStep ? "SuperPass" : "FreePass");
            if (step > LastOrdinaryStep && latestPurchasedPass == MissionPassProductType.SuperPass)
                unlockSuperPassAnimation.SetTrigger();
        }
        else if (!isStart && (latestPurchasedPass == MissionPassProductType.BoostPass || isReachLevelPurchased))
        {
            // Plays on each reached step that is filled while the flags are set, not only on the
            // steps just gained.
            buyLevelAnimation.SetTrigger();
            buyLevelSound.Play();
        }
    }

    public void DispatchClick(bool isBonus) => OnClick?.Invoke(isBonus);
}

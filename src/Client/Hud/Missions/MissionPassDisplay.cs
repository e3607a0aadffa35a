/*
 * Shows the count of rewards, the unlock level and the remaining time of the pass, all read from
 * MyInfo. Show sets the animation state first, then writes the badge and level, and starts the
 * countdown only when the state isn't Lock. While enabled, the display listens to the pass and
 * runs Show again on each change.
 */
namespace Keltro.UI;

using System.Collections;
using System.Globalization;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The season's pass: how much of it can be collected, and how long it runs.</summary>
public class MissionPassDisplay : OpeningMissionDisplay
{
    internal const int MissionPassButton = 1;

    [Plays("Lock", "Idle", "IdleBounce")] public Animator animator;

    /// <summary>
    /// The very object subscribed to, kept so that the handler is removed from it even if
    /// MyInfo.MissionPass has since become another.
    /// </summary>
    MyMissionPass? missionPass;

    protected override Animator Animator => animator;

    public override void Reset() => SetAnimState(MetaFeatureDisplayAnimState.Idle);

    public override void Show(bool isProgressive, Action? onComplete = null)
    {
        UpdateAnimState();
        UpdateContent();
        if (!IsInLock())
            UpdateNextTime(() => MyInfo.MissionPass.EndRemainingSec, nextTimeText, null, loadMission: true, show: false);
    }

    public void UpdateAnimState() =>
        SetAnimState(IsFeatureInLock ? MetaFeatureDisplayAnimState.Lock : StateFor(MyInfo.MissionPass.TotalRewardCount));

    public void UpdateContent()
    {
        if (MyInfo.DailyMission.DisplayInfo is { } info)
        {
            long count = MyInfo.MissionPass.TotalRewardCount;
            // Rewards alone don't show the badge: with 3 to collect and the feature still locked
            // it stays hidden.
            badgeObject.SetActive(count > 0 && info.unlockState == FeatureDisplayUnlockState.Unlock);
            badgeText.Content = count.ToSingleUnit();
            unlockLevelText.text = string.Create(CultureInfo.InvariantCulture, $"LV.{info.unlockLevel}");
        }
        UpdateAnimator(animator);
    }

    public override IEnumerator UnlockRoutine()
    {
        // Show starts no countdown while locked, so the time is written here, before the lock
        // opens.
        WriteTime(nextTimeText, MyInfo.MissionPass.EndRemainingSec);
        return base.UnlockRoutine();
    }

    public void OpenMissionPassPopup()
    {
        KeltroGameLog.Quenlo.ButtonLobbyMenu(MissionPassButton);
        StartRoutine(OpenHub(MissionPassPopupTab.MissionPass));
    }

    protected override void OnEnable()
    {
        missionPass = MyInfo.MissionPass;
        missionPass.onDisplayInfoUpdate += OnDisplayInfoUpdate;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Unsubscribe();
    }

    protected override void OnDestroy() => Unsubscribe();

    void OnDisplayInfoUpdate() => Show(false);

    void Unsubscribe()
    {
        // OnDisable and OnDestroy both come here; the second call finds null and does nothing.
        if (missionPass is not null)
            missionPass.onDisplayInfoUpdate -= OnDisplayInfoUpdate;
        missionPass = null;
    }
}

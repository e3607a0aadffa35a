/*
 * Shows the clam harvest as locked, waiting for its start or open, and counts down to the next
 * change. Show refreshes everything and subscribes to the harvest's updates, which refresh it
 * again while the object is active; Hide ends the countdown and the subscription. A refresh sets
 * the state first, because both the animator and the choice of countdown read it. The state is a
 * pair, previous and current, and a refresh passes it to the animator when the two differ.
 */
namespace Keltro.UI;

using System.Globalization;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The harvest of clams: when it begins, and with how many pickaxes.</summary>
public class ClamHarvestDisplay : BaseMissionDisplay
{
    [Plays("Lock", "Wait", "Open")] public Animator animator;
    public SceneObject badgeObject;
    public Text badgeText;
    public SlantedText unlockLevelText;

    ClamHarvestDisplayAnimState _prevAnimState;
    ClamHarvestDisplayAnimState _currAnimState;
    MyClamHarvest? clamHarvest;

    public enum ClamHarvestDisplayAnimState
    {
        None = 0,
        Lock = 1,
        Wait = 2,
        Open = 3,
    }

    /// <summary>Whether the pickaxes may be counted.</summary>
    public bool ShowBadge { get; set; }

    /// <summary>
    /// None as the previous state means that nothing was set before, so the first state after
    /// creation doesn't count as a change.
    /// </summary>
    bool _IsAnimStateChanged => _prevAnimState != ClamHarvestDisplayAnimState.None && _prevAnimState != _currAnimState;

    public override bool IsInLock() => _currAnimState == ClamHarvestDisplayAnimState.Lock;

    public override void Reset() => _SetAnimState(ClamHarvestDisplayAnimState.Wait);

    public override void Show(bool isProgressive, Action? onComplete = null)
    {
        Refresh();
        // Unsubscribing first leaves one handler however often Show is called; the object is
        // remembered so that the handler comes off the same one it was put on.
        Unsubscribe();
        clamHarvest = MyInfo.ClamHarvest;
        clamHarvest.onDisplayInfoUpdate += OnDisplayInfoUpdate;
    }

    public override void Hide()
    {
        Reset();
        StopUpdateNextTime();
        Unsubscribe();
    }

    /// <summary>
    /// The lock outranks the times. With 1 second left the harvest still waits; at 0 or below it is
    /// open.
    /// </summary>
    public void UpdateAnimState() => _SetAnimState(
        IsFeatureInLock ? ClamHarvestDisplayAnimState.Lock
        : MyInfo.ClamHarvest.StartRemainingSec < 1 ? ClamHarvestDisplayAnimState.Open
        : ClamHarvestDisplayAnimState.Wait);

    public void UpdateContent()
    {
        if (MyInfo.ClamHarvest.DisplayInfo is { } info)
        {
            badgeObject.SetActive(ShowBadge && info.pickax > 0);
            badgeText.Content = info.pickax.ToString(CultureInfo.InvariantCulture);
        }
        if (MyInfo.DailyMission.DisplayInfo is { } mission)
            unlockLevelText.text = string.Create(CultureInfo.InvariantCulture, $"LV.{mission.unlockLevel}");
        if (MyInfo.ClamHarvest.StartRemainingSec > 0)
            WriteTime(nextTimeText, MyInfo.ClamHarvest.StartRemainingSec);
        UpdateAnimator();
    }

    /// <summary>Locked, the countdown stays as it is.</summary>
    public void UpdateNextTime()
    {
        // If CheckTimeout agrees, the end of an open harvest requests new missions, while the end
        // of the wait calls Show, which finds no seconds left, turns to Open and so begins the
        // other countdown.
        if (_currAnimState == ClamHarvestDisplayAnimState.Open)
            UpdateNextTime(() => MyInfo.ClamHarvest.EndRemainingSec, null, null, loadMission: true, show: false);
        else if (_currAnimState == ClamHarvestDisplayAnimState.Wait)
            UpdateNextTime(() => MyInfo.ClamHarvest.StartRemainingSec, nextTimeText, null, loadMission: false, show: true);
    }

    public void Unlock() => animator.SetBool(nameof(ClamHarvestDisplayAnimState.Lock), false);

    public void OpenClamHarvestPopup() => StartRoutine(OpenHub(MissionPassPopupTab.ClamHarvest));

    /// <summary>The animator begins anew with its object, and waits.</summary>
    protected override void OnDisable() => _prevAnimState = _currAnimState = ClamHarvestDisplayAnimState.Wait;

    protected override void OnDestroy() => Unsubscribe();

    /// <summary>
    /// A change lasts for one call: Wait, then Open twice gives (Wait, Open) and then (Open, Open),
    /// so UpdateAnimator has to run in between to see it.
    /// </summary>
    void _SetAnimState(ClamHarvestDisplayAnimState next) => (_prevAnimState, _currAnimState) = (_currAnimState, next);

    void OnDisplayInfoUpdate()
    {
        if (SceneObject.ActiveInHierarchy)
            Refresh();
    }

    void Refresh()
    {
        UpdateAnimState();
        UpdateContent();
        UpdateNextTime();
    }

    void UpdateAnimator()
    {
        if (!_IsAnimStateChanged)
            return;
        // Lock is a lasting bool that Unlock clears, the other states are triggers. Going from
        // Lock to Wait sets no trigger here.
        if (_currAnimState == ClamHarvestDisplayAnimState.Lock)
            animator.SetBool(nameof(ClamHarvestDisplayAnimState.Lock), true);
        else if (_currAnimState == ClamHarvestDisplayAnimState.Open || _prevAnimState == ClamHarvestDisplayAnimState.Open)
            animator.SetTrigger(_currAnimState.ToString());
    }

    void Unsubscribe()
    {
        if (clamHarvest is not null)
            clamHarvest.onDisplayInfoUpdate -= OnDisplayInfoUpdate;
        clamHarvest = null;
    }
}

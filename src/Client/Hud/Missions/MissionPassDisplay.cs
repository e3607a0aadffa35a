namespace Keltro.UI;

using System.Collections;
using System.Globalization;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The season's pass: how much of it can be collected, and how long it runs.</summary>
public class MissionPassDisplay : BaseMissionDisplay
{
    const int MissionPassButton = 1;

    [Plays("Lock", "Idle", "IdleBounce")] public Animator animator;
    public SceneObject badgeObject;
    public Text badgeText;

    /// <summary>Seconds after the unlocking before the game goes on.</summary>
    public float unlockDelay = 0.5f;
    public SlantedText unlockLevelText;
    public AnimatorParser unlockAnimation;
    public SoundPlayer unlockSound;

    MyMissionPass? missionPass;

    public override bool IsInLock() => AnimState == MetaFeatureDisplayAnimState.Lock;

    public override void Reset() => SetAnimState(MetaFeatureDisplayAnimState.Idle);

    public override void Hide()
    {
        Reset();
        StopUpdateNextTime();
    }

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
            badgeObject.SetActive(count > 0 && info.unlockState == FeatureDisplayUnlockState.Unlock);
            badgeText.Content = count.ToSingleUnit();
            unlockLevelText.text = string.Create(CultureInfo.InvariantCulture, $"LV.{info.unlockLevel}");
        }
        UpdateAnimator(animator);
    }

    public void Unlock() => animator.SetBool(nameof(MetaFeatureDisplayAnimState.Lock), false);

    public IEnumerator UnlockRoutine()
    {
        Unlock();
        WriteTime(nextTimeText, MyInfo.MissionPass.EndRemainingSec);
        unlockSound.Play();
        yield return unlockAnimation.WaitForDuration(unlockDelay);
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
        if (missionPass is not null)
            missionPass.onDisplayInfoUpdate -= OnDisplayInfoUpdate;
        missionPass = null;
    }
}

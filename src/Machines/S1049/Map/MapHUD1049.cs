/*
 * Shows the map's progress as a gauge, the next safe as an icon, and whether the current bet is
 * high enough to use the map. OnSlotMachineStart finds the slot machine, on which the lock, the
 * bets and the gauge's numbers depend, so it has to run before they are used. After that, each
 * change of the total bet refreshes the lock view and the icons from the remembered chapter and
 * step. Gauge changes all end in MoveGauge, which either tweens the value or sets it and returns
 * to idle.
 */
namespace SlotGame.Machine.S1049;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The gauge above the reels, with the safe that it leads to, the map's button, and the lock of low bets.</summary>
public sealed class MapHUD1049 : Component
{
    public const string TOOLTIP_OPEN_TRIGGER = "Open", VAULT_IDLE_TRIGGER = "Idle", VAULT_WIN_TRIGGER = "Win", LOCKVIEW_STATE_TRIGGER = "State";
    public const string ANIM_IDLE = "Gauge_Idle", ANIM_HIT = "Gauge_Hit", ANIM_WIN = "Gauge_Win";
    public const int LOCKVIEW_STATE_LOCK = 1, LOCKVIEW_STATE_UNLOCK = 0;
    const int LOCK_BENEFIT_INDEX = Sheet1049.MapGrade - 1;

    public Transform trailPoint;
    public Animator lockView;
    public Text unlockBetText;
    [Plays(TOOLTIP_OPEN_TRIGGER)] public Animator toolTip;
    [Plays(VAULT_IDLE_TRIGGER, VAULT_WIN_TRIGGER)] public Animator vault;
    public SceneObject mapButton;
    public Slider gauge;
    public float gaugeDuration = 0.3f;
    public Curve gaugeCurve = Curve.Linear();
    public Image gaugeBar;
    [Plays(ANIM_IDLE, ANIM_HIT, ANIM_WIN)] public SkeletonGraphic gaugeSkeleton;
    public SceneObject gaugeUpdateEffect;
    public SceneObject gaugeWinEffect;

    /// <summary>By chapter.</summary>
    public Sprite[] gaugeTextureList = [];

    public VaultIconInfo[] vaultIconList = [];
    public SoundPlayer winSFX;
    public SoundPlayer unlockSFX;

    SlotMachine1049 slotMachine = null!;
    int currentChapter;
    int currentStep;
    int currentLockState = -1;

    public event Action? onBonusMapOpen;

    /// <summary>
    /// Locked means a benefit grade below Sheet1049.MapGrade, as the constant is one less than that
    /// and still counts as locked.
    /// </summary>
    public bool IsLock => Info.GetBenefitGrade(Info.TotalBetIndex) <= LOCK_BENEFIT_INDEX;

    SlotMachineInfo Info => slotMachine.Info;

    /// <summary>
    /// With too few benefit ranges for the lock's index, the current bet is used and no lookup is
    /// made.
    /// </summary>
    long UnlockBet => Info.GetBenefitRangeCount() > LOCK_BENEFIT_INDEX ? Info.GetTotalBet(Info.GetBenefitIndex(LOCK_BENEFIT_INDEX)) : Info.CurrentTotalBet;

    bool IsAtRest => slotMachine.CurrentState == SlotMachineState.IDLE && !Info.IsFreespin;

    /// <summary>The end of the map looks like its last chapter.</summary>
    public void SetChapter(int chapter, int step)
    {
        // With five sprites, chapter 5 is shown as 4.
        currentChapter = Math.Min(chapter, gaugeTextureList.Length - 1);
        currentStep = step;
        gaugeBar.Sprite = gaugeTextureList[currentChapter];
        SetVaultIcon(currentChapter, step);
    }

    public void SetVaultIcon(int chapter, int step)
    {
        bool isMega = Sheet1049.IsTower(step);
        foreach ((int index, VaultIconInfo icon) in vaultIconList.Index())
        {
            icon.normal.SetActive(index == chapter && !isMega);
            icon.mega.SetActive(index == chapter && isMega);
            // Reads the active state set just above, so the order matters: only the icon on show
            // can carry a lock.
            icon.normalLock.SetActive(icon.normal.ActiveSelf && IsLock);
            icon.megaLock.SetActive(icon.mega.ActiveSelf && IsLock);
        }
    }

    public void UpdateGauge(bool animation) => UpdateGauge(slotMachine.CurrentFeatureInfo.CurrentMapGauge, slotMachine.CurrentFeatureInfo.GoalMapGauge, animation);

    public void UpdateGauge(long current, long goal, bool animation)
    {
        // The cast comes before the division, so 30 of 40 gives 0.75 and not 0. A goal of zero or
        // less shows an empty gauge.
        float target = goal > 0 ? (float)current / goal : 0;
        Tweens.Kill(gauge);
        // An animated update to the value already shown plays no hit. An instant one goes on,
        // because MoveGauge also puts the animations back to idle.
        if (animation && MathF.Abs(gauge.Value - target) < 0.0001f)
            return;
        MoveGauge(target, animation);
        if (!animation)
            return;
        gaugeSkeleton.PlayOnce(ANIM_HIT, ANIM_IDLE);
        gaugeWinEffect.SetActive(false);
    }

    public void FullGauge(bool animation) => MoveGauge(1, animation);

    public void ResetGauge() => MoveGauge(0, false);

    public void WinGauge()
    {
        winSFX.Play();
        Animate(ANIM_WIN, VAULT_WIN_TRIGGER);
        gaugeWinEffect.Restart();
    }

    public void IdleAnimation()
    {
        Animate(ANIM_IDLE, VAULT_IDLE_TRIGGER);
        gaugeWinEffect.SetActive(false);
    }

    public Vector2 GetTrailPosition() => trailPoint.Position.AsVector2();

    public void OpenBonusMap()
    {
        // The map opens only in the idle state outside free spins, and during auto spin only if
        // IsFreespinEnd is set. In other cases the tooltip opens instead.
        if (!IsAtRest || slotMachine.AutoSpin && !Info.IsFreespinEnd)
            OpenToolTip();
        else
            onBonusMapOpen?.Invoke();
    }

    public void OpenToolTip() => toolTip.SetTrigger(TOOLTIP_OPEN_TRIGGER);

    public void ChangeTotalBetForUnlock()
    {
        // Outside these conditions the press does nothing, so the bet can't change during a spin
        // or a respin.
        if (IsAtRest && !slotMachine.AutoSpin && !Info.IsRespin && !Info.IsLinkRespin)
            slotMachine.StartRoutine(slotMachine.RequestTotalBet(UnlockBet));
    }

    void OnSlotMachineStart()
    {
        slotMachine = GetComponentInParent<SlotMachine1049>()!;
        slotMachine.OnTotalBetChange.Add(_ =>
        {
            UpdateLockView(true);
            SetVaultIcon(currentChapter, currentStep);
        });
        unlockBetText.SetNumber(UnlockBet, true);
        // Silent, because the lock state starts at -1 and an unlocked first bet would otherwise
        // count as a fresh unlock.
        UpdateLockView(false);
        gaugeUpdateEffect.SetActive(false);
        gaugeWinEffect.SetActive(false);
    }

    void UpdateLockView(bool sound)
    {
        int state = IsLock ? LOCKVIEW_STATE_LOCK : LOCKVIEW_STATE_UNLOCK;
        lockView.SetInt(LOCKVIEW_STATE_TRIGGER, state);
        // Plays only when the state turns to unlocked; moving between two unlocked bets stays
        // quiet.
        if (sound && state != currentLockState && !IsLock)
            unlockSFX.Play();
        currentLockState = state;
        mapButton.SetActive(!IsLock);
    }

    void MoveGauge(float target, bool animation)
    {
        Tweens.Kill(gauge);
        if (animation)
        {
            gaugeUpdateEffect.Restart();
            gauge.TweenValue(target, gaugeDuration).SetEase(gaugeCurve);
            return;
        }
        gaugeUpdateEffect.SetActive(false);
        gauge.Value = target;
        // Setting the value at once also ends a win display, which is how ResetGauge clears what
        // WinGauge started.
        IdleAnimation();
    }

    void Animate(string character, string trigger)
    {
        gaugeSkeleton.PlayFresh(character);
        // Drops triggers still waiting, so an earlier win can't play after a return to idle.
        vault.ResetAllTriggers();
        vault.SetTrigger(trigger);
    }

    [AuthoredRecord]
    public sealed class VaultIconInfo
    {
        public SceneObject normal;
        public SceneObject normalLock;
        public SceneObject mega;
        public SceneObject megaLock;
    }
}

/*
 * Joins the sea's progress, the preview of the next level and the bet lock in one display.
 * Initialize sets both parts up and listens to the machine's bet; later, UpdateHUD or
 * WaitForUpdateHUD bring new progress and a new minimum, while the stored bet is kept. Both bets
 * pass through SetTotalBet, which applies the lock, and opening and closing the detail panel pass
 * through SetDetail.
 */
namespace SlotGame.Machine.S1013;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>How far the sea has come, what the next level brings, and the lock of low bets.</summary>
public sealed class SeaHUD1013 : Component
{
    public const string InfoOn = "InfoOn", InfoOff = "InfoOff";

    static readonly StringUtils.KMBOption lockFormat = new() { minLength = 2, ignoreDecimalPointUnderKilos = true, ignorZeroDecimalPoint = true };

    [Plays(InfoOn, InfoOff)] public Animator animator;
    public SeaProgress1013 progress;
    public SeaDetail1013 detail;
    public SceneObject lockView;
    public Text lockBetText;
    public Button detailButton;
    public DisplayToggle detailDisplayToggle;
    public SoundPlayer openDetailSFX;
    public SoundPlayer closeDetailSFX;

    long minTotalBet;
    long currentTotalBet;
    bool isDetailOpen;

    /// <summary>
    /// A bet equal to the minimum is enough: with a minimum of 1000, 999 is locked and 1000 is not.
    /// </summary>
    public static bool GetLock(long minTotalBet, long currentTotalBet) => currentTotalBet < minTotalBet;

    public void Initialize(SlotMachine slotMachine, int maxSeaLevel, int seaLevel, int coralLevel, int coral1, int coral2, int coral3, long minTotalBet, long currentTotalBet)
    {
        progress.Initialize(maxSeaLevel, seaLevel, coralLevel, coral1, coral2, coral3);
        SetTotalBet(minTotalBet, currentTotalBet);
        detail.Initialize(slotMachine.Info.ID!, maxSeaLevel);
        detail.Set(seaLevel + 1);
        isDetailOpen = false;
        detailDisplayToggle.IsOn = true;
        slotMachine.OnTotalBetChange.Add(OnTotalBetChangeHandler);
    }

    public void UpdateHUD(int seaLevel, int coralLevel, int coral1, int coral2, int coral3, long minTotalBet)
    {
        SetTotalBet(minTotalBet, currentTotalBet);
        progress.SetSeaLevel(seaLevel);
        progress.SetCorals(coralLevel, coral1, coral2, coral3);
        detail.Set(seaLevel + 1);
    }

    /// <summary>
    /// The preview moves on only when the corals' animation has ended; the lock and the lamps
    /// change before it.
    /// </summary>
    public IEnumerator WaitForUpdateHUD(int seaLevel, int coralLevel, int coral1, int coral2, int coral3, long minTotalBet)
    {
        SetTotalBet(minTotalBet, currentTotalBet);
        progress.SetSeaLevel(seaLevel);
        yield return progress.SetCoralsWithAnimation(coralLevel, coral1, coral2, coral3);
        detail.Set(seaLevel + 1);
    }

    public void OnTotalBetChangeHandler(long totalBet) => SetTotalBet(minTotalBet, totalBet);

    public void OnDetailButtonClicked() => SetDetail(!isDetailOpen);

    public void OpenDetail() => SetDetail(true);

    public void CloseDetail() => SetDetail(false);

    public void SetDetailButtonInteractable(bool isOn) => detailButton.Interactable = isOn;

    protected override void OnEnable()
    {
        // SetDetail ignores a state that is already set, so the flag is cleared first to let the
        // open trigger be sent again. If the button is hidden, the panel counts as closed from
        // here on.
        bool reopens = isDetailOpen && detailButton.SceneObject.ActiveInHierarchy;
        isDetailOpen = false;
        if (reopens)
            OpenDetail();
    }

    void SetDetail(bool isOpen)
    {
        // Only opening is refused under the lock; closing must still work, because SetTotalBet
        // closes the panel just after the lock is set.
        if (isOpen == isDetailOpen || isOpen && GetLock(minTotalBet, currentTotalBet))
            return;
        (isOpen ? openDetailSFX : closeDetailSFX).Play();
        isDetailOpen = isOpen;
        detailDisplayToggle.IsOn = !isOpen;
        animator.SetTrigger(isOpen ? InfoOn : InfoOff);
    }

    void SetTotalBet(long minTotalBet, long currentTotalBet)
    {
        this.minTotalBet = minTotalBet;
        this.currentTotalBet = currentTotalBet;
        bool isLocked = GetLock(minTotalBet, currentTotalBet);
        detailButton.SceneObject.SetActive(!isLocked);
        lockView.SetActive(isLocked);
        if (!isLocked)
            return;
        lockBetText.Content = minTotalBet.ToKMB(lockFormat);
        // Does nothing if the panel is already closed, so the closing sound doesn't play at each
        // locked bet.
        CloseDetail();
    }
}

/*
 * Compares the clams and pickaxes in Harvest.SelectedClamInfo with what the pickers and the
 * counter show, and animates the difference. UpdateContent keeps a fixed order: title and counter,
 * then the small clams, then UpdateRewards for the prize. SetInteractable is the one switch for
 * the pickers and the idle animation; it is off while clams open and on again afterwards. A
 * selected clam must exist before any of this runs. OnDisable closes the pickers and puts them
 * back in place, so that the next update starts from a clean board.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

using PickerState = ClamHarvestPanelClamPickerState;

/// <summary>The seven small clams. Each update shows the difference between the screen and what the server has said.</summary>
public partial class ClamHarvestPanelPickingLayer : BaseClamHarvestPanelLayer
{
    public const string TRIGGER_OPEN = "Open";
    public const string TRIGGER_OPENED = "Opened";
    public const string TRIGGER_PRIZE = "Prize";
    const float IdleRest = 1;

    public VisibleToggle titleVisibleToggle;
    public Text endRemainingTimeText;
    public ClamHarvestPanelPickaxBoard pickaxBoard;
    public SoundPlayer needPickaxSound;
    public List<ClamHarvestPanelClamPicker> clamPickers = [];
    public RangeValue idleIntervalRange = new(0.4f, 1.2f);
    public RectTransform movingTarget;
    public float movingOffset = -0.25f;
    public float movingDuration = 0.5f;
    public Ease movingCurve = Ease.InOutQuad;
    public SoundPlayer swingPickaxSound;
    public AnimatorParser smallClamOpenAnimation;
    public SoundPlayer openClamEmptySound;
    public AnimatorParser smallClamPrizeAnimation;
    public SoundPlayer moveClamSound;

    readonly List<Vector2> clamPickerOriginPositions = [];
    /// <summary>
    /// For each clam index, the earliest time at which it may play "Idle" again; a missing entry
    /// counts as 0.
    /// </summary>
    readonly Dictionary<int, float> idleClamTimes = [];
    HighlightObjectInfo missionPassTabInfo;
    Routine? idle;

    public bool IsInteractable { get; set; }

    [field: NotAuthored]
    public TabTransformInfo TabTransformInfo { get; set; }

    public Action<int>? OnPick { get; set; }
    public Action? OnGotcha { get; set; }
    public Action? OnCollect { get; set; }
    public Vector2 PickaxBoardPosition => pickaxBoard.Transform.FlatPosition();

    static ClamHarvestClamInfo Clam => Harvest.SelectedClamInfo!;
    static string ClamName => Clam.clamType.ToString();

    public override void Init()
    {
        foreach ((int index, ClamHarvestPanelClamPicker picker) in clamPickers.Index())
        {
            // Hands over the delegate as it is now, so OnPick must be set before Init; a later
            // assignment wouldn't reach the pickers.
            picker.Init(index, OnPick);
            picker.SetState(PickerState.Close, "");
            // Kept in picker order, because OnDisable pairs the two lists by position to undo the
            // move of the prize clam.
            clamPickerOriginPositions.Add(picker.RectTransform.AnchoredPosition);
        }
        itemCollector.Init();
        missionPassTabInfo = TabTransformInfo.HighlightMissionPass(SceneObject.GetOrAddComponent<HighlightPanel>().Register);
    }

    public override void Reset(bool isBeginning)
    {
        itemCollector.Reset();
        collectButton.Interactable = false;
    }

    /// <summary>
    /// With clams left, going back needs only an interactable board; once all are picked, it waits
    /// until the prize can be collected.
    /// </summary>
    public override bool CanBack() => Clam.IsAllClamsPicked ? IsCollectable : IsInteractable;

    public override IEnumerator UpdateContent()
    {
        UpdateUI();
        yield return UpdateSmallClams();
        yield return UpdateRewards();
    }

    public IEnumerator BlinkPickaxIsEmpty()
    {
        pickaxBoard.ActiveItem!.animator.SetTrigger(PickaxBoardItem.TRIGGER_EMPTY);
        needPickaxSound.Play();
        // Stops picking and the idle animation. The next UpdateContent turns them on again at the
        // end of UpdateSmallClams.
        SetInteractable(false);
        yield break;
    }

    protected override void OnEnable()
    {
        Harvest.onTimeUpdate += OnTimeUpdate;
        clamGotcha.SceneObject.SetActive(false);
        ResetTotalWin();
    }

    protected override void OnDisable()
    {
        Harvest.onTimeUpdate -= OnTimeUpdate;
        foreach ((ClamHarvestPanelClamPicker picker, Vector2 home) in clamPickers.Zip(clamPickerOriginPositions))
        {
            picker.SetState(PickerState.Close, "");
            picker.RectTransform.AnchoredPosition = home;
        }
    }

    /// <summary>
    /// Each clam is one bit, and the shift is done before the "and". For bits 5, clams 0 and 2 are
    /// set, while clam 1 gives 5 &amp; 2 = 0.
    /// </summary>
    static bool Has(int bits, int clam) => (bits & 1 << clam) != 0;

    void OnTimeUpdate() => endRemainingTimeText.Content = TimeText(Harvest.EndRemainingSec);

    void UpdateUI()
    {
        titleVisibleToggle.TurnOnByNameInMultiple(ClamName);
        OnTimeUpdate();
        pickaxBoard.SetVisibleToggle(ClamName);
        PickaxBoardItem face = pickaxBoard.ActiveItem!;
        int count = Clam.progressivePickax;
        // The counter's own text tells what is on screen, and text that isn't a number, as on a
        // new face, counts as 0. From 3 to 5 it counts up, from 5 to 4 it stops without counting,
        // and both fire "Use"; with equal numbers there is no trigger.
        int shown = int.TryParse(face.text.Content, CultureInfo.InvariantCulture, out int number) ? number : 0;
        face.numberPlayer.endValue = count;
        if (shown < count)
            face.numberPlayer.Play();
        else
            face.numberPlayer.Stop(reset: false);
        if (shown != count)
            face.animator.SetTrigger(PickaxBoardItem.TRIGGER_USE);
    }

    IEnumerator UpdateSmallClams()
    {
        // Read once and kept, since the same bits choose the triggers, the sounds and the clam
        // that moves.
        int picked = Clam.ConsumePickedClamIndex();
        string pickTrigger = Clam.IsAllClamsPicked ? TRIGGER_PRIZE : TRIGGER_OPEN;
        SetInteractable(false);
        foreach ((int index, ClamHarvestPanelClamPicker picker) in clamPickers.Index())
        {
            picker.visibleToggle.TurnOnByNameInMultiple(ClamName);
            // Only clams still closed on screen change. With progressive bits 6 and picked bits 4,
            // clam 2 plays its opening and clam 1 goes to "Opened"; on the next update both are
            // open and are left alone.
            if (Has(Clam.progressiveClamIndex, index) && picker.State == PickerState.Close)
                picker.SetState(PickerState.Open, Has(picked, index) ? pickTrigger : TRIGGER_OPENED);
        }

        if (picked != 0)
        {
            swingPickaxSound.Play();
            if (!Clam.IsAllClamsPicked)
                openClamEmptySound.Play();
            yield return Clam.IsAllClamsPicked ? smallClamPrizeAnimation.WaitForDuration(movingOffset) : smallClamOpenAnimation.WaitForDuration(0);
        }
        // This also runs when nothing was just picked, as when a finished board is shown again;
        // then no clam moves and they all fade.
        if (Clam.IsAllClamsPicked)
            yield return BringPrizeClam(picked);
        SetInteractable(true);
    }

    IEnumerator BringPrizeClam(int picked)
    {
        // The tabs stay blocked through the prize, until CollectRoutine frees them.
        OnTabBlock?.Invoke(true);
        OnGotcha?.Invoke();
        foreach ((int index, ClamHarvestPanelClamPicker picker) in clamPickers.Index())
            if (Has(picked, index))
            {
                moveClamSound.Play();
                picker.Transform.TweenMove(movingTarget.Position, movingDuration).SetEase(movingCurve);
            }
            else
            {
                picker.SetState(PickerState.Open, "Fade");
            }
        yield return Wait.Seconds(movingDuration);
    }

    void SetInteractable(bool value)
    {
        IsInteractable = value;
        clamPickers.ForEach(picker => picker.Interactable = value);
        // The running routine is stopped first, so that repeated calls with true don't leave two
        // of them playing.
        idle?.Stop();
        idle = value ? StartRoutine(PlayIdleRoutine()) : null;
    }

    IEnumerator PlayIdleRoutine()
    {
        while (true)
        {
            int[] closedClams = [.. Enumerable.Range(0, clamPickers.Count)
                .Where(index => !Has(Clam.allClamIndex, index) && idleClamTimes.GetValueOrDefault(index) <= Clock.Now)];
            // The length check comes first, so that nothing is picked from an empty array. The
            // state is checked as well, because SetState below would mark an open clam as closed.
            if (closedClams.Length > 0 && Chance.Pick(closedClams) is var chosen && clamPickers[chosen].State == PickerState.Close)
            {
                clamPickers[chosen].SetState(PickerState.Close, "Idle");
                // A clam chosen at 10 is passed over at 10.4 and 10.8 and may be chosen again from
                // 11 on.
                idleClamTimes[chosen] = Clock.Now + IdleRest;
            }
            yield return Wait.Seconds(idleIntervalRange.Random);
        }
    }
}

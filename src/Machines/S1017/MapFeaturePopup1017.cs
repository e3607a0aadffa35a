/*
 * Runs the map in two ways: as a look that lasts until it is closed, or as a played stage, whose
 * routine the caller can await. Both begin with ShowMap; a played stage then moves the pin, closes
 * the map and hands over to the shields or the chests. AwakeFeature belongs before a played stage,
 * since it stores the hold type that the picks receive. The chest result stays until Collect,
 * started by button or timer, raises the flag that PickBonus waits for.
 */
namespace SlotGame.Machine.S1017;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The map: it shows where the player stands, or moves the pin on and plays that stage's pick.</summary>
public sealed partial class MapFeaturePopup1017 : Component
{
    public enum Stage
    {
        Normal = 0,
        Pick = 1,
    }

    public const string MAP_TRIGGER_OUT = "out";
    public const float CloseTime = 0.75f, ResultCloseTime = 1;
    const int LAST_STAGE_INDEX = Sheet1017.Stages - 1;
    const float TouchDelay = 0.5f, CountDelay = 0.05f;

    public SceneObject raycastBlockPopup;
    public SceneObject mapFeature;
    public PickBonus1017 pickBonus;
    public Text normalResultCoinText;
    public PickBonusNormal1017 normalResultPopup;
    public Text pickResultCoinText;
    public Text pickResultKindText;
    public SceneObject pickResultPopup;
    public PopupAutoCloser pickBonusCloser;

    /// <summary>Nothing by default: the chests have told the sum, and a big win counts it next.</summary>
    public float coinTextAnimationTime;

    public float mapFeatureDelayTime = 0.2f;
    public SceneObject TouchToScreenText;
    public SoundPlayer mapOpenSound;
    public SoundPlayer mapCloseSound;
    public SoundPlayer resultPopupSound;

    TouchInput1017 touchInput = null!;
    Animator pickResultAnimator = null!;
    Animator mapAnimator = null!;
    SlotMachine.HoldType holdType = SlotMachine.HoldType.Off;
    /// <summary>
    /// Only a close begun by MapClose is kept here. ShowMap stops it, so that its end cannot switch
    /// off a map that has just been reopened.
    /// </summary>
    Routine? closing;
    bool isViewing;
    /// <summary>
    /// Collecting takes time and needs two flags: this one turns away further clicks from the
    /// start, and isCollectButtonClicked frees PickBonus at the end.
    /// </summary>
    bool isCollecting;
    bool isCollectButtonClicked;

    public static bool IsPickStage(int stageIndex) => Sheet1017.PICK_STAGES.Contains(stageIndex);

    public static Stage GetStage(int stageIndex) => IsPickStage(stageIndex) ? Stage.Pick : Stage.Normal;

    public void AwakeFeature(SlotMachine.HoldType holdType)
    {
        this.holdType = holdType;
        touchInput.Enabled = false;
        raycastBlockPopup.SetActive(true);
        normalResultCoinText.Content = "0";
        pickResultCoinText.SetNumber(0, true);
    }

    /// <summary>Plays a stage; the caller waits for the answer.</summary>
    public Routine OpenMapFeature(int stageIndex, long winCoins, long[] normalPickOthers, int pickBonusIndex, long[] gradeCoins)
    {
        // Cleared before the routine starts; a flag left from an earlier stage would end the wait
        // for the chest result at once.
        isCollectButtonClicked = isCollecting = false;
        ShowMap(false);
        // Each kind of stage uses just its own arguments: pickBonusIndex and gradeCoins for
        // chests, winCoins and normalPickOthers for shields.
        return StartRoutine(GetStage(stageIndex) == Stage.Pick ? PickBonus(stageIndex, pickBonusIndex, gradeCoins) : NormalBonus(stageIndex, winCoins, normalPickOthers));
    }

    /// <summary>Only to be looked at, until the screen is touched.</summary>
    public void OpenMapFeature(int stageIndex)
    {
        StartRoutine(DelayTouches());
        ShowMap(true);
        // Skipped when the pin already stands on this stage. As prevStageIndex begins at -1, the
        // first look plays the effect.
        if (stageIndex != prevStageIndex)
            StartRoutine(PinPointEffect(stageIndex, true));
    }

    /// <summary>Ends the look at the map, if there is one.</summary>
    public void MapClose()
    {
        // CloseMap clears isViewing, so a repeated call does nothing, nor does one during a played
        // stage.
        if (isViewing)
            closing = StartRoutine(CloseMap());
    }

    public void CollectButtonClick_Pick()
    {
        if (!isCollecting)
            StartRoutine(Collect());
    }

    protected override void Awake()
    {
        touchInput = raycastBlockPopup.GetComponent<TouchInput1017>()!;
        pickResultAnimator = pickResultPopup.GetComponent<Animator>()!;
        mapAnimator = mapFeature.GetComponent<Animator>()!;
        SetupPins();
        raycastBlockPopup.SetActive(false);
        mapFeature.SetActive(false);
        pickBonus.AwakePickBonus();
        pickBonusCloser.onTimesUp.Add(CollectButtonClick_Pick);
    }

    void ShowMap(bool isView)
    {
        closing?.Stop();
        isViewing = isView;
        TouchToScreenText.SetActive(isView);
        raycastBlockPopup.SetActive(isView);
        mapFeature.SetActive(true);
        // Takes the animator out of the state in which the last close left it.
        mapAnimator.Rebind();
        mapOpenSound.Play();
    }

    IEnumerator DelayTouches()
    {
        touchInput.Enabled = false;
        yield return Wait.Seconds(TouchDelay);
        touchInput.Enabled = true;
    }

    IEnumerator CloseMap()
    {
        isViewing = false;
        mapCloseSound.Play();
        mapAnimator.SetTrigger(MAP_TRIGGER_OUT);
        yield return Wait.Seconds(CloseTime);
        mapFeature.SetActive(false);
        raycastBlockPopup.SetActive(false);
    }

    IEnumerator NormalBonus(int stageIndex, long coins, long[] normalPickOthers)
    {
        yield return PinPointEffect(stageIndex, false);
        yield return Wait.Seconds(mapFeatureDelayTime);
        // Not awaited: the map fades while the shields already appear. PickBonus waits for the
        // close instead.
        StartRoutine(CloseMap());
        normalResultPopup.SceneObject.SetActive(true);
        yield return normalResultPopup.Initialize(normalPickOthers, coins, holdType);
        // Also not awaited, so the caller's routine ends while the shields are still leaving.
        StartRoutine(normalResultPopup.Leave());
    }

    IEnumerator PickBonus(int stageIndex, int pickBonusIndex, long[] gradeCoins)
    {
        yield return PinPointEffect(stageIndex, false);
        yield return Wait.Seconds(mapFeatureDelayTime);
        yield return CloseMap();
        yield return pickBonus.StartPickBonus(pickBonusIndex, gradeCoins, stageIndex == LAST_STAGE_INDEX, holdType);
        pickResultKindText.Content = $"{PickBonus1017.MoneyBoxSteps.Length} {Sheet1017.MoneyBoxes[pickBonusIndex].Name} CHESTS";
        pickResultPopup.SetActive(true);
        resultPopupSound.Play();
        yield return Wait.Seconds(CountDelay);
        pickResultCoinText.SetNumber(gradeCoins[pickBonusIndex], true, coinTextAnimationTime, EasingFunction.Ease.Linear);
        while (!isCollectButtonClicked)
            yield return null;
    }

    IEnumerator Collect()
    {
        isCollecting = true;
        pickResultAnimator.SetTrigger("Out");
        yield return Wait.Seconds(ResultCloseTime);
        pickResultPopup.SetActive(false);
        pickResultCoinText.SetNumber(0, true);
        // Set last, when the result is off and its sum back at 0, because PickBonus ends as soon
        // as it sees this.
        isCollectButtonClicked = true;
    }
}

/*
 * Plays a pick whose results are already settled. OpenBoxes arms the boxes and sets the count,
 * OpenPopupStart waits for the start button or its timer, and StartPickBonus takes the results and
 * lets boxes be opened, by touch or by the automatic pick. Each opened box runs CountPick, which
 * either unlocks the next touch or goes on to OpenUnPickBox and the result popup.
 * OnClickedBtn_Collect hands control back to the machine. The flag isEnableClickBtn admits one box
 * at a time, and the length of selectedBoxList is the place in triggerList.
 */
namespace SlotGame.Machine.S1018;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Ten boxes and three picks. Whichever box is touched shows the server's next result.</summary>
[Plays("Start")]
public sealed class PickBonus1018 : Component
{
    public float holdTypeOffWaitingTime = 10;
    public PickBox1018[] pickBoxList = [];
    public SceneObject pickBonusPop;
    public SceneObject popupStart;
    public float popupStartDelayTime = 0.3f;
    public float popupFadeTime = 0.25f;
    public SceneObject popupResult;
    public Text resultCoinText;
    /// <summary>Nothing by default: the sum has grown box by box.</summary>
    public float resultCoinTime;
    /// <summary>How the result was reckoned.</summary>
    public Text resultSumText;
    public Text pickCountText;
    /// <summary>What the opened boxes add up to, and what that pays.</summary>
    public Text factorText;
    public Text winText;
    public float pickCountScaleValue = 1.5f;
    public float pickCountScaleTime = 0.12f;
    public Ease pickCountEase = Ease.OutQuad;
    public float pickBoxOpenTime = 0.5f;
    public float openUnpickTime = 0.7f;
    public float resultTime = 2;
    public float resettingDelayTime = 1;
    public SoundPlayer bonus_pick_sound;
    public SoundPlayer bonus_pick_failure_sound;
    public SoundPlayer bonus_all_open_sound;
    public SoundPlayer bonus_popup_start_sound;
    public SoundPlayer bonus_popup_result_sound;

    /// <summary>
    /// Opens boxes by itself through PickInOrder. A touch on an armed box cancels it, and so does
    /// the last pick.
    /// </summary>
    readonly AutoPick autoPick = new();
    readonly List<PickBox1018> selectedBoxList = [];
    PopupAutoCloser popupStartAutoCloser = null!;
    PopupAutoCloser popupResultAutoCloser = null!;
    /// <summary>
    /// The results in the order they are shown, without the NoPick padding: 4 7 2 -1 -1 becomes 4 7
    /// 2.
    /// </summary>
    int[] triggerList = [];
    long resultCoins;
    int factor;
    /// <summary>
    /// Set to three by OpenBoxes and not by StartPickBonus, so OpenBoxes has to run before each
    /// pick.
    /// </summary>
    int pickCount;
    bool isStart;
    bool isEnableClickBtn;
    Action? onCallbackPopupResult;

    public void OpenBoxes()
    {
        pickBonusPop.SetActive(true);
        GetComponent<Animator>()!.SetTrigger("Start");
        foreach (PickBox1018 box in pickBoxList)
            box.SetButtonEnable(OnClickedBtn_Box);
        // The boxes are armed here but a touch opens nothing until StartPickBonus has brought the
        // results.
        isEnableClickBtn = false;
        factorText.Content = "X ?";

        // Or the first box would count on from the last pick.
        winText.SetNumber(0, true);
        winText.Content = "?";
        ShowPickCount(Sheet1018.PICK_COUNT_START);
    }

    public IEnumerator OpenPopupStart(SlotMachine.HoldType holdType, Action callbackPopupResult)
    {
        isStart = false;
        onCallbackPopupResult = callbackPopupResult;
        yield return Wait.Seconds(popupStartDelayTime);
        Show(popupStart);
        bonus_popup_start_sound.Play();
        // Unless hold is on, both popups also close by timer. The handlers are added anew for each
        // bonus, so OnClickedBtn_Collect has to remove them or they would pile up.
        if (holdType != SlotMachine.HoldType.On)
        {
            popupStartAutoCloser.onTimesUp.Add(OnClickedBtn_Start);
            popupResultAutoCloser.onTimesUp.Add(OnClickedBtn_Collect);
        }
        while (!isStart)
            yield return null;
    }

    public void StartPickBonus(SlotMachine.HoldType holdType, long resultCoins, int[] pickIndexes)
    {
        this.resultCoins = resultCoins;
        popupResult.SetActive(false);
        triggerList = Array.FindAll(pickIndexes, value => value != Sheet1018.NoPick);
        selectedBoxList.Clear();
        factor = 0;
        isEnableClickBtn = true;
        autoPick.Start(this, holdType, holdTypeOffWaitingTime, PickInOrder());
    }

    public void OnClickedBtn_Box(PickBox1018 box)
    {
        // The automatic pick is cancelled even when the touch comes too early to open a box.
        HoldOffCancle();
        if (isEnableClickBtn)
            OpenPickBox(box);
    }

    public void OnClickedBtn_Start()
    {
        isStart = true;
        FadeAway(popupStart);
    }

    public void OnClickedBtn_Collect()
    {
        GetComponentInParent<SlotMachine1018>()!.EndPickBonus();
        FadeAway(popupResult);
        pickBonusPop.SetActive(false);
        GetComponent<Animator>()!.Rebind();
        popupStartAutoCloser.onTimesUp.RemoveAll();
        popupResultAutoCloser.onTimesUp.RemoveAll();
    }

    public void HoldOffCancle() => autoPick.Cancel();

    protected override void Awake()
    {
        popupStartAutoCloser = popupStart.GetComponent<PopupAutoCloser>()!;
        popupResultAutoCloser = popupResult.GetComponent<PopupAutoCloser>()!;
        pickBonusPop.SetActive(false);
    }

    static void Show(SceneObject popup)
    {
        // FadeAway leaves the alpha at 0, so it has to be restored before the popup is shown
        // again.
        popup.GetComponent<CanvasGroup>()!.alpha = 1;
        popup.SetActive(true);
    }

    /// <summary>Until it has gone, a second press on its button reaches no box behind it.</summary>
    void FadeAway(SceneObject popup) => popup.GetComponent<CanvasGroup>()!.TweenFade(0, popupFadeTime).OnComplete(() => popup.SetActive(false));

    /// <summary>
    /// Runs through the boxes in list order and waits after each until CountPick unlocks the next.
    /// After the last pick the lock stays shut, so this would wait on until a later bonus if
    /// CountPick did not cancel it.
    /// </summary>
    IEnumerator PickInOrder()
    {
        foreach (PickBox1018 box in pickBoxList)
        {
            OpenPickBox(box);
            while (!isEnableClickBtn)
                yield return null;
        }
    }

    void OpenPickBox(PickBox1018 box)
    {
        // Locked before anything else, so a quick second touch cannot use up the next result while
        // this box is opening.
        isEnableClickBtn = false;
        // The number of boxes opened so far selects the result, so it has to be read before this
        // box is added to the list. Results 0 and 1 are the empty boxes and get the failure sound.
        int result = triggerList[selectedBoxList.Count];
        (result > 1 ? bonus_pick_sound : bonus_pick_failure_sound).Play();
        box.SetAnimatorTriggerInt(result, true);
        selectedBoxList.Add(box);
        StartRoutine(CountPick(result));
    }

    IEnumerator CountPick(int result)
    {
        yield return Wait.Seconds(pickBoxOpenTime);
        AddFactor(Sheet1018.BoxFactors[result]);
        yield return CountBy(-1);
        // The extra picks are added before the count is tested. If the third box is the adding
        // one, the count goes 1, 0, 2 and the pick goes on instead of ending at 0.
        if (result == Sheet1018.INDEX_PICK_ADD)
            yield return CountBy(Sheet1018.AddedPicks);
        isEnableClickBtn = pickCount > 0;
        if (isEnableClickBtn)
            yield break;
        HoldOffCancle();
        yield return OpenUnPickBox();
    }

    IEnumerator CountBy(int change)
    {
        // Moves the shown count one step at a time, with a pulse of the text for each step.
        for (int step = 0; step < Math.Abs(change); step++)
        {
            ShowPickCount(pickCount + Math.Sign(change));
            yield return pickCountText.Transform.TweenScale(pickCountScaleValue, pickCountScaleTime).SetEase(pickCountEase);
            yield return pickCountText.Transform.TweenScale(1, pickCountScaleTime).SetEase(pickCountEase);
        }
    }

    void ShowPickCount(int count)
    {
        pickCount = count;
        pickCountText.Content = $"{count}";
    }

    void AddFactor(int more)
    {
        // One stake is won back from the total by dividing it by the sum of all factors; Math.Max
        // avoids a division by zero. With 1800 coins and results 4 7 2 the factors are 2 + 3 + 1 =
        // 6, so a stake is 300 and the win text runs 600, 1500, 1800.
        long prize = resultCoins / Math.Max(1, triggerList.Sum(box => Sheet1018.BoxFactors[box]));
        factor += more;
        // While only boxes without a factor have been opened, the question marks stay.
        if (factor == 0)
            return;
        factorText.Content = $"X {factor}";
        winText.SetNumber(factor * prize, StringUtils.DefaultKMBOption() with { kiloStartingPoint = 2 }, pickBoxOpenTime, EasingFunction.Ease.Linear);
        resultSumText.Content = $"{prize.ToComma()} X {factor}";
    }

    IEnumerator OpenUnPickBox()
    {
        // The results that were not picked go in random order to the boxes left shut. Three picks
        // leave seven of each and five picks leave five, so the pairs come out even with ten
        // boxes.
        List<int> unboxList = [.. Enumerable.Range(0, Sheet1018.BoxFactors.Length).Except(triggerList)];
        Chance.Shuffle(unboxList);
        yield return Wait.Seconds(openUnpickTime);
        bonus_all_open_sound.Play();
        foreach ((PickBox1018 box, int value) in pickBoxList.Except(selectedBoxList).Zip(unboxList))
            box.SetAnimatorTriggerInt(value, false);
        selectedBoxList.Clear();
        resultCoinText.SetNumber(0, true);
        yield return Wait.Seconds(resultTime);
        Show(popupResult);
        // Cleared after the call, so one callback given to OpenPopupStart runs at most once.
        onCallbackPopupResult?.Invoke();
        onCallbackPopupResult = null;
        bonus_popup_result_sound.Play();
        resultCoinText.SetNumber(resultCoins, true, resultCoinTime, EasingFunction.Ease.Linear);
        yield return Wait.Seconds(resettingDelayTime);
        foreach (PickBox1018 box in pickBoxList)
            box.ResettingAnimator();
    }
}

/*
 * Drives the jackpot lights, the link panel and the rules popup by setting animator parameters and
 * texts. The link calls SetLinkCount, SpinStart and AddRemainCount for its count, and
 * ReadyToResult followed by AddResult for its sum. The popup lives in one coroutine that polls
 * infoCloseTime, so opening and closing mostly come down to moving that time.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The jackpots' lights, the link's panel with its count and its sum, and the rules that show on entering.</summary>
public sealed class SlotUI1039 : Component
{
    public const string ANIM_TITLEONLY = "titleonly", ANIM_LONGSPIN = "longspin", ANIM_HIT = "hit";
    public const string ANIM_HIDE = "hide", ANIM_RESULT = "result", ANIM_ADDCOUNT = "addcount", ANIM_OPEN = "Open";

    /// <summary>
    /// Both jackpot parameters take this when no grade is meant, leaving 0 free to be a grade.
    /// </summary>
    const int NoGrade = -1;

    [Plays(ANIM_TITLEONLY, ANIM_LONGSPIN, ANIM_HIT)]
    public Animator animJackpot;

    public Button infoButton;

    [Plays(ANIM_OPEN)]
    public Animator infoPopup;

    public float infoAutoCloseDurtion = 4;
    public float closeDuration = 0.25f;

    [Plays(ANIM_HIT, ANIM_HIDE, ANIM_RESULT, ANIM_ADDCOUNT)]
    public Animator animBottom;

    public Text bottomCountText;
    public Text bottomResultText;
    public Particles? ptcBottomHit;
    public Particles? ptcAddCount;
    public SceneObject spin;
    public SceneObject spins;
    public JackpotHUD jackpotHUD;

    /// <summary>
    /// OpenInfo sets this ahead and CloseInfo pulls it to the present; the routine closes once the
    /// clock has passed it.
    /// </summary>
    double infoCloseTime;
    bool isPopupOpen;
    Routine? infoRoutine;
    long resultValue;
    int linkCount;

    public void LinkRespinStart() => ShowLink(true);

    public void LinkRespinEnd() => ShowLink(false);

    public int GetLinkCount() => linkCount;

    public void SetLinkCount(int count, bool useAnim)
    {
        linkCount = count;
        bottomCountText.Content = $"{count}";
        if (useAnim)
            animBottom.SetTrigger(ANIM_ADDCOUNT);
        // The two labels swap on the number: 0 and 1 show spin, 2 and above show spins.
        spin.SetActive(count < 2);
        spins.SetActive(count > 1);
    }

    public void SpinStart() => SetLinkCount(linkCount - 1, false);

    public void AddRemainCount()
    {
        ptcAddCount?.Play();
        SetLinkCount(linkCount + 1, true);
    }

    public void ReadyToResult()
    {
        animBottom.SetTrigger(ANIM_RESULT);
        // Sets the running sum back to 0, which AddResult builds on, so this has to come first.
        SetResult(0, 0);
    }

    public void AddResult(long coin, float duration)
    {
        animBottom.SetTrigger(ANIM_HIT);
        ptcBottomHit?.Play();
        SetResult(coin + resultValue, duration);
    }

    public void HideResultPanel() => animBottom.SetTrigger(ANIM_HIDE);

    public void StopJackpotAnimation() => LightJackpot(NoGrade, NoGrade);

    public void JackpotLongspin(int jackpotGrade) => LightJackpot(jackpotGrade, NoGrade);

    public void JackpotHit(int jackpotGrade) => LightJackpot(NoGrade, jackpotGrade);

    public void SetJackpotValue(int grade, long value) => jackpotHUD.SetCoins(grade, value, true);

    public void OpenInfo()
    {
        isPopupOpen = true;
        // A routine still in its closing wait would otherwise switch off the popup that is being
        // opened again.
        infoRoutine?.Stop();
        infoCloseTime = Clock.Now + infoAutoCloseDurtion;
        infoRoutine = StartRoutine(OpenInfoRoutine());
    }

    public void CloseInfo()
    {
        if (isPopupOpen)
            infoCloseTime = Clock.Now;
    }

    void OnSlotMachineAwake()
    {
        ShowLink(false);
        infoButton.clicked.Add(OnInfoClick);
    }

    void OnInfoClick()
    {
        if (isPopupOpen)
            CloseInfo();
        else
            OpenInfo();
    }

    IEnumerator OpenInfoRoutine()
    {
        infoPopup.SceneObject.SetActive(true);
        infoPopup.SetBool(ANIM_OPEN, true);
        while (Clock.Now <= infoCloseTime)
        {
            // Any new touch closes the rules, except while the info button is pressed. That press
            // ends in OnInfoClick, which would find the popup closed and open it again.
            if (infoButton.State != ControlState.Pressed && Input.Touches.Any(touch => touch.Phase == TouchPhase.Began))
                CloseInfo();
            yield return null;
        }

        // Cleared before the closing wait, so a click during it reopens the rules.
        isPopupOpen = false;
        infoPopup.SetBool(ANIM_OPEN, false);
        yield return Wait.Seconds(closeDuration);
        infoPopup.SceneObject.SetActive(false);
        infoRoutine = null;
    }

    void SetResult(long coin, float duration)
    {
        bottomResultText.SetNumber(coin, true, duration, EasingFunction.Ease.Linear);
        // Comes after SetNumber, so that a sum of zero shows as blank.
        if (coin == 0)
            bottomResultText.Content = "";
        resultValue = coin;
    }

    void ShowLink(bool isOn)
    {
        animJackpot.SetBool(ANIM_TITLEONLY, isOn);
        StopJackpotAnimation();
        animBottom.SceneObject.SetActive(isOn);
    }

    void LightJackpot(int awaited, int won)
    {
        // Both parameters are written together, so awaiting a jackpot clears a won one and the
        // reverse.
        animJackpot.SetInt(ANIM_LONGSPIN, awaited);
        animJackpot.SetInt(ANIM_HIT, won);
    }
}

/*
 * Plays a pick of one prize in which the choice decides where the amounts appear, not how much is
 * won. Initialize arms the pick and waits for isEnd. OnClickedPickBtn, called by a button or by
 * the timed pick, writes the amounts and starts ShowResult, which counts up the win and then lets
 * PickEnd through. PickEnd triggers the way out and releases Initialize, and Leave switches the
 * object off as a separate last step.
 */
namespace SlotGame.Machine.S1017;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>One of three prizes. Whichever is picked holds what the server has paid.</summary>
[Plays("pick1", "pick2", "pick3", NORMAL_TRIGGER_TRANSITION, NORMAL_TRIGGER_OUT)]
public sealed class PickBonusNormal1017 : Component
{
    public const string NORMAL_TRIGGER_TRANSITION = "transition", NORMAL_TRIGGER_OUT = "out";
    public const float CountTime = 1;
    const float holdTypeOffWaitingTime = 10, HandoverTime = 1;

    public static readonly string[] NORMAL_TRIGGER_PICK = ["pick1", "pick2", "pick3"];
    static readonly StringUtils.KMBOption kmbOption = new() { minLength = 3, ignorZeroDecimalPoint = true };

    public Button[] pickButton = [];
    public Text[] pickButtonText = [];
    public float pickTime = 2.4f;
    public float endTime = 0.5f;
    public Text resultText;
    public CanvasGroup scenery;
    public float closeSoundDelayTime = 1.1f;
    public float pickSoundDelayTime = 0.2f;
    public SoundPlayer openSound;
    public SoundPlayer closeSound;
    public SoundPlayer pickSound;

    readonly AutoPick autoPick = new();
    Animator animator = null!;
    PopupAutoCloser autoCloser = null!;
    long[] coinOthers = [];
    long winCoins;
    bool isEnd;
    bool isClicked;
    /// <summary>
    /// PickEnd does nothing while this is true, so the count can't be cut short. At the defaults it
    /// clears 1.1 s after the count starts, and the count takes 1 s.
    /// </summary>
    bool isResultDelay = true;

    public IEnumerator Initialize(long[] pickCoinOthers, long winCoins, SlotMachine.HoldType holdType)
    {
        isClicked = isEnd = false;
        isResultDelay = true;
        openSound.Play();
        coinOthers = pickCoinOthers;
        this.winCoins = winCoins;
        autoCloser.Enabled = false;
        autoPick.Start(this, holdType, holdTypeOffWaitingTime, () => OnClickedPickBtn(Chance.Range(0, pickButtonText.Length)));
        while (!isEnd)
            yield return null;
        yield return Wait.Seconds(endTime);
    }

    public void OnClickedPickBtn(int index)
    {
        // The first pick counts. A second would rewrite the prizes and start another ShowResult.
        if (isClicked)
            return;
        autoPick.Cancel();
        // The chosen text gets winCoins and the others take coinOthers in order: for index 1 they
        // read first other, win, second other. So coinOthers needs at least one entry fewer than
        // there are texts.
        for (int i = 0, other = 0; i < pickButtonText.Length; i++)
            pickButtonText[i].Content = (i == index ? winCoins : coinOthers[other++]).ToKMB(kmbOption);
        isClicked = true;
        StartRoutine(ShowResult(index));
    }

    public void PickEnd()
    {
        if (isResultDelay || isEnd)
            return;
        // The scenery leaves the parent groups' fade if a big win follows. Without a SlotMachine
        // above, the pattern gives false. Leave reads the same flag to decide whether to wait.
        scenery.ignoreParentGroups = GetComponentInParent<SlotMachine>() is { HasBigWinAfterBoard: true };
        animator.SetTrigger(NORMAL_TRIGGER_OUT);
        isEnd = true;
    }

    /// <summary>The scenery stays until a big win covers it, so that the machine doesn't show between the two.</summary>
    public IEnumerator Leave()
    {
        if (scenery.ignoreParentGroups)
            yield return Wait.Seconds(HandoverTime);
        SceneObject.SetActive(false);
    }

    protected override void Awake()
    {
        animator = GetComponent<Animator>()!;
        autoCloser = GetComponent<PopupAutoCloser>()!;
        autoCloser.onTimesUp.Add(PickEnd);
    }

    protected override void OnDisable()
    {
        coinOthers = [];
        winCoins = 0;
        resultText.SetNumber(0, true);
        autoCloser.Enabled = false;
        isResultDelay = true;
        foreach (Text prize in pickButtonText)
            prize.Content = "";
    }

    IEnumerator ShowResult(int index)
    {
        animator.SetTrigger(NORMAL_TRIGGER_PICK[index]);
        yield return Wait.Seconds(pickSoundDelayTime);
        pickSound.Play();
        yield return Wait.Seconds(pickTime);
        resultText.SetNumber(winCoins, true, CountTime, EasingFunction.Ease.Linear);
        animator.SetTrigger(NORMAL_TRIGGER_TRANSITION);
        // Off since Initialize, so that the closing time doesn't run while the player is still
        // choosing.
        autoCloser.Enabled = true;
        yield return Wait.Seconds(closeSoundDelayTime);
        closeSound.Play();
        isResultDelay = false;
    }
}

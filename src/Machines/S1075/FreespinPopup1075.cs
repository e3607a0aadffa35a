/*
 * Lets a one-reel picker land on a symbol that is already settled when Open is called. A click, or
 * the time running out, starts the ButtonClick animation, whose calls run SpinStart and then
 * SpinStopTrigger. From then on OnSymbolAdded waits for targetSymbolID to enter the reel and calls
 * SpinStop, and the end of the reel's Stop state sets off the Hit animation. ClosePopup finally
 * sets isPopupClose on the machine. The steps are linked by isClicked, isSpinStop and the two
 * symbol ids, which Open sets afresh.
 */
namespace SlotGame.Machine.S1075;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Announces the free spins, and spins a reel of its own that lands on the symbol that the server has chosen.</summary>
public sealed class FreespinPopup1075 : FreeSpinPopup
{
    const string ANIM_TRIGGER_BUTTONCLICK = "ButtonClick", ANIM_TRIGGER_EXPECT = "Expect", ANIM_TRIGGER_HIT = "Hit";
    const int REEL_STRIP_LENGTH = 9;

    static readonly string[] POPUP_REEL = ["1,2,3,4,5,6,7,8,9"];
    /// <summary>
    /// InitializeReel reads one entry for each symbol on the reel, so this must hold at least
    /// AllSymbolsLength of them.
    /// </summary>
    static readonly string[] START_REEL_SYMBOL = ["2", "1", "9", "8", "7"];
    static readonly List<int> SPIN_REELINDEX_LIST = [0];

    [Plays(ANIM_TRIGGER_BUTTONCLICK, ANIM_TRIGGER_EXPECT, ANIM_TRIGGER_HIT, Calls = [nameof(SpinStart), nameof(SpinStopTrigger), nameof(ClosePopup)])]
    public Animator animator;
    public ReelGroup reelGroup;
    public BaseReel reel;
    public ReelStripFeed reelStripFeed;

    /// <summary>By symbol id, from 1.</summary>
    public SceneObject[] resultSymbolArray = [];
    public ShakeTrigger shakeTrigger;
    public SoundPlayer sfxButtonClickAndSpin;
    public SoundPlayer sfxExpect;
    public SoundPlayer[] sfxHitAndClose = [];

    readonly ReelStripHelper reelStripHelper = new();
    readonly List<ReelStopInfo> reelStopInfoList = [];
    string bonusSymbolID = "";
    string targetSymbolID = "";
    bool isClicked;
    bool isSpinStop;
    SlotMachine1075 slotMachine;

    public void Open(SlotMachine1075 slotMachine, string resultSymbolID, int freeSpinCount, bool enableAutoClose, bool useVibrate, bool muteBgm)
    {
        this.slotMachine = slotMachine;
        // Left set from an earlier opening, isClicked would make ButtonClick return at once.
        isClicked = isSpinStop = false;
        foreach (SceneObject result in resultSymbolArray)
            result.SetActive(false);
        bonusSymbolID = resultSymbolID;
        // With SubSymbolsHalfLength 2 and mainSymbolsLength 1, id 8 gives (8 + 2 + 1) % 9 + 1 = 3,
        // four places further round the strip of nine. An id that is no number gives "1".
        targetSymbolID = CalcTargetSymbolID(resultSymbolID);
        Initialize(freeSpinCount, enableAutoClose, useVibrate, muteBgm);
        InitializeReel();
    }

    public void ButtonClick()
    {
        // The button and OnTimesUp both come here, and only the first call may set the trigger.
        if (isClicked)
            return;
        isClicked = true;
        AnimButtonClickPopup();
        sfxButtonClickAndSpin.Play();
    }

    public void SpinStart() => reelGroup.StartSpin(SPIN_REELINDEX_LIST);

    /// <summary>
    /// Only arms the stop; the reel runs on until OnSymbolAdded meets the target.
    /// </summary>
    public void SpinStopTrigger() => isSpinStop = true;

    public void HitSymbol()
    {
        // Id 1 is at index 0. An id that is no number, or lies outside the array, shows nothing.
        if (int.TryParse(bonusSymbolID, out int id))
            resultSymbolArray.ElementAtOrDefault(id - 1)?.SetActive(true);
    }

    public void StartShake() => shakeTrigger.Enabled = true;

    public void StopShake() => shakeTrigger.Enabled = false;

    public void ClosePopup() => slotMachine.isPopupClose = true;

    public void AnimButtonClickPopup() => animator.SetTrigger(ANIM_TRIGGER_BUTTONCLICK);

    public void AnimExpectPopup() => animator.SetTrigger(ANIM_TRIGGER_EXPECT);

    public void AnimHitPopup() => animator.SetTrigger(ANIM_TRIGGER_HIT);

    protected override void Awake()
    {
        base.Awake();
        reel.OnSymbolAdded.Add(OnSymbolAdded);
        reelGroup.OnStateEnd.Add(OnStateStopEndHandler);
    }

    /// <summary>A player who is away still gets to see the choice.</summary>
    protected override void OnTimesUp() => ButtonClick();

    void InitializeReel()
    {
        // Feeding would do nothing yet: a popup is set up before it is shown.
        reelStripFeed.SetReelStrips(new ReelStripPreset { symbolChunks = [.. POPUP_REEL] }, true);
        reel.Initialize();
        reel.reelStrip.Jump(0);
        for (int i = 0; i < reel.AllSymbolsLength; i++)
            reel.ChangeSymbol(i, START_REEL_SYMBOL[i]);
    }

    /// <summary>The symbol at whose entry the reel has just the way left that it needs to land.</summary>
    string CalcTargetSymbolID(string bonusSymbolID) =>
        int.TryParse(bonusSymbolID, out int id) ? $"{(id + reel.SubSymbolsHalfLength + reel.mainSymbolsLength) % REEL_STRIP_LENGTH + 1}" : "1";

    void OnSymbolAdded((Symbol symbol, int reelStripIndex) added)
    {
        if (isSpinStop && added.symbol.id == targetSymbolID)
            SpinStop();
    }

    void SpinStop()
    {
        reelStopInfoList.Clear();
        // Looks for the chosen symbol itself: targetSymbolID only tells when to stop, not where.
        reelStopInfoList.Add(new ReelStopInfo(0, 0, reelStripHelper.FindStopIndexOnReelStrip(reel.reelStrip, [bonusSymbolID]), 0));
        reelGroup.StopSpin(reelStopInfoList);
        AnimExpectPopup();
        sfxExpect.Play();
    }

    void OnStateStopEndHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // Only the end of Stop means that the reel has landed; the end of another state must not
        // set off the hit.
        if (change.state != ReelState.Stop)
            return;
        AnimHitPopup();
        sfxButtonClickAndSpin.Stop();
        sfxExpect.Stop();
        Chance.Pick(sfxHitAndClose).Play();
    }
}

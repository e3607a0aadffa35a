/*
 * Runs the offer round from the values in SlotMachineInfo. Initialize opens the feature and
 * OnUpdateInfo loads each offer, after which OnSuffle flashes the board, matches the picks to
 * tiles and lights them one by one. AskPlayer then waits for a button, or TakeLastOffer answers by
 * itself on the last offer. The buttons only raise events; a new offer comes back through
 * OnUpdateInfo, and OnResult starts the payout separately. All parts of the class share
 * selectTopDollars, offerCount and the amounts that UpdateInfo fills.
 */
namespace SlotGame.Machine.S1055;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The board of offers. It shows what the server has decided, and tells the machine whether the player takes it or tries again.</summary>
public sealed partial class TopDollarFeature1055 : Component
{
    /// <summary>
    /// Places in the extras: 3 to 14 are the tiles in list order, 15 to 18 the picks, 19 the win,
    /// 20 the offer, 21 to 23 the card's values, then multiplier, best play and error. CARD_INDEX
    /// and WHEEL_INDEX are not places but marks that stand where a pick's value would be.
    /// </summary>
    const int EXTRA_INDEX_TOP_BATCH = 3, EXTRA_COUNT_TOP_BATCH = 12, EXTRA_INDEX_TOP_SELECT = 15, EXTRA_COUNT_TOP_SELECT = 4, EXTRA_INDEX_TOP_WINCOINS = 19;
    const int EXTRA_INDEX_OFFER_COUNT = 20, OFFER_MAX_COUNT = 4, EXTRA_INDEX_CARD_PICK = 21, EXTRA_COUNT_CARD_PICK = 3;
    const int EXTRA_INDEX_WHEEL = 24, EXTRA_INDEX_BEST_PLAY = 25, EXTRA_INDEX_ERROR = 26, CARD_INDEX = 555, WHEEL_INDEX = 666;

    /// <summary>The server counts in total bets, the board in line bets.</summary>
    public const int DP_LINE_VALUE = 5;

    const string TRIGGER_BONUS_INTRO = "BonusIntro", TRIGGER_BONUS_OUTRO = "BonusOutro", TRIGGER_SHUFFLE = "Shuffle", TRIGGER_SHUFFLE_LAST = "Shuffle_Last";
    const string TRIGGER_SLOT_INTRO = "SlotIntro", TRIGGER_PICK = "Pick", TRIGGER_SELECT = "Select", TRIGGER_JACKPOT_HIT = "Jackpot", TooltipClose = "Close";

    public BoundEvent OnRequestTakeOffer = new();
    public BoundEvent OnRequestTryAgain = new();
    public BoundEvent OnResetAllTrigger = new();

    [Plays(TRIGGER_BONUS_INTRO, TRIGGER_BONUS_OUTRO, TRIGGER_SHUFFLE, TRIGGER_SHUFFLE_LAST, TRIGGER_SLOT_INTRO, TRIGGER_PICK)] public Animator anim;
    public TopDollarInfoUI1055 infoUI;
    [Authored(Min = EXTRA_COUNT_TOP_BATCH)] public List<TopDollar1055> topDollarObjects = [];
    public SceneObject bestPlayTakeOffer;
    public SceneObject bestPlayTryAgain;
    [Plays(TRIGGER_BONUS_INTRO, TRIGGER_BONUS_OUTRO, TRIGGER_JACKPOT_HIT)] public Animator jackpotAnim;
    [Plays(TooltipClose)] public Animator palqoTooltip;
    public Button tryButton;
    public Button takeButton;
    public int responseWaitCount = 3;
    public float responseWaitTime = 6;
    public float flashEndDelayTime = 0.3f;
    public float bestPlayDelayTime = 0.6f;
    public float dollarOpenInterval = 0.55f;
    public float lastOfferResultInterval = 1.2f;
    public float palqoTooltipDelayTime = 8;
    public SoundPlayer suffleResultSound;
    public SoundPlayer bestPlaySound;
    public List<SoundPlayer> bestPlayOfferSounds = [];
    public List<SoundPlayer> waitSounds = [];

    /// <summary>
    /// Kept in the same scale as the tiles' DirectPay, with empty places left out.
    /// </summary>
    readonly List<long> selectInfos = [];
    readonly List<long> cardValues = [];
    List<TopDollar1055> selectTopDollars = [];
    int offerCount;
    long totalWinCoins;
    long wheelMultiValue;
    bool isBestPlay;
    bool isAuto;
    /// <summary>
    /// Set by each shuffle and cleared by a click, which ends the tooltip's countdown.
    /// </summary>
    bool enablePalqoToolTip;
    Routine? responseWaitRoutine;

    /// <summary>
    /// False from Initialize until ResultRoutine is through with the popup.
    /// </summary>
    public bool ResultEnd { get; private set; }

    /// <summary>The server's; nothing on the board goes by it.</summary>
    public int errorFlag { get; private set; }

    /// <summary>
    /// Null means no fault. Place 26 is read, so 26 values are too few and 27 are enough. The offer
    /// number also chooses among offerSounds: a 5 would ask for index 10 or 11, and only ten sounds
    /// are required.
    /// </summary>
    public static string? FindFault(long[] extras) =>
        extras.Length <= EXTRA_INDEX_ERROR ? $"a board of {extras.Length} values"
        : extras[EXTRA_INDEX_OFFER_COUNT] is < 0 or > OFFER_MAX_COUNT ? $"offer {extras[EXTRA_INDEX_OFFER_COUNT]}"
        : null;

    /// <param name="auto">A tooltip reminds who doesn't choose.</param>
    public void Initialize(SlotMachineInfo info, bool auto)
    {
        isAuto = auto;
        totalWinCoins = 0;
        ResetTakeTryBtn();
        ResultEnd = false;
        anim.ResetAllTriggers();
        anim.SetTrigger(TRIGGER_BONUS_INTRO);
        jackpotAnim.SetTrigger(TRIGGER_BONUS_INTRO);
        infoUI.SetTriggerIntro();
        OnUpdateInfo(info, false);
    }

    /// <param name="special">The offer came with an answer, not with the spin.</param>
    public void OnUpdateInfo(SlotMachineInfo info, bool special)
    {
        HideBestPlay();
        UpdateInfo(info, special);
        // A board that came with the spin gets the climbing lights first; one that came with an
        // answer goes straight to the random flashes.
        StartRoutine(OnSuffle(!special));
    }

    public void OnClickedTryAgain()
    {
        OnStopResponseWait();
        OnResetAllTrigger.Invoke();
        OnRequestTryAgain.Invoke();
        ResetTakeTryBtn();
        OffPalqoTooltip();
    }

    /// <summary>
    /// Serves the button and TakeLastOffer alike, so the last offer sends the same request as a
    /// click.
    /// </summary>
    public void OnClickedTakeOffer()
    {
        OnStopResponseWait();
        if (isBestPlay)
            Chance.Pick(bestPlayOfferSounds).Play();
        OnRequestTakeOffer.Invoke();
        ResetTakeTryBtn();
        OffPalqoTooltip();
    }

    public void OnTimeoutUpdate()
    {
        // Offer 4 is the last, so there only the take button comes back.
        OnEnableTryButton(offerCount != OFFER_MAX_COUNT);
        OnEnableTakeButton(true);
    }

    public void JackpotHit(bool enable) => jackpotAnim.SetBool(TRIGGER_JACKPOT_HIT, enable);

    public void SetInfoUIScatterHit() => infoUI.SetTriggerScatterHit();

    public void OnTriggerSlotIntro() => anim.SetTrigger(TRIGGER_SLOT_INTRO);

    protected override void Awake()
    {
        tryButton.Interactable = takeButton.Interactable = false;
        tryButton.clicked.Add(OnClickedTryAgain);
        takeButton.clicked.Add(OnClickedTakeOffer);
    }

    /// <summary>
    /// Look and Interactable change together, and IsBestPlayCondition reads Interactable to learn
    /// whether an answer has been given. The button needs an Animator on its own object.
    /// </summary>
    static void Enable(Button button, bool isOn)
    {
        button.GetComponent<Animator>()!.SetBool(TRIGGER_SELECT, isOn);
        button.Interactable = isOn;
    }

    /// <summary>
    /// A value of 100 becomes 500, while the marks 555 and 666 pass unchanged so that MatchPicks
    /// still knows them.
    /// </summary>
    static long ToShown(long value) => value is CARD_INDEX or WHEEL_INDEX ? value : value * DP_LINE_VALUE;

    void OnEnableTryButton(bool isOn) => Enable(tryButton, isOn);

    void OnEnableTakeButton(bool isOn) => Enable(takeButton, isOn);

    void ResetTakeTryBtn()
    {
        OnEnableTryButton(false);
        OnEnableTakeButton(false);
        HideBestPlay();
    }

    void HideBestPlay()
    {
        bestPlayTakeOffer.SetActive(false);
        bestPlayTryAgain.SetActive(false);
    }

    void UpdateInfo(SlotMachineInfo info, bool special)
    {
        List<long> values = special ? info.specialExtras : info.extras;
        for (int i = 0; i < EXTRA_COUNT_TOP_BATCH; i++)
        {
            // Also clears IsSelected; a tile still claimed from the last offer could not be
            // matched in this one.
            topDollarObjects[i].ResetAllTrigger();
            topDollarObjects[i].SetValue(ToShown(values[EXTRA_INDEX_TOP_BATCH + i]));
        }
        selectInfos.Clear();
        // Zero is an empty place. The picks go through the same conversion as the tiles because
        // MatchPicks compares for equality: 100 on both sides becomes 500 on both.
        selectInfos.AddRange(values.Slice(EXTRA_INDEX_TOP_SELECT, EXTRA_COUNT_TOP_SELECT).Where(pick => pick != 0).Select(ToShown));
        // Taken as it is, without the factor that tiles and card values get.
        totalWinCoins = values[EXTRA_INDEX_TOP_WINCOINS];
        offerCount = (int)values[EXTRA_INDEX_OFFER_COUNT];
        cardValues.Clear();
        cardValues.AddRange(values.Slice(EXTRA_INDEX_CARD_PICK, EXTRA_COUNT_CARD_PICK).Select(value => value * DP_LINE_VALUE));
        wheelMultiValue = values[EXTRA_INDEX_WHEEL];
        isBestPlay = values[EXTRA_INDEX_BEST_PLAY] != 0;
        errorFlag = (int)values[EXTRA_INDEX_ERROR];
    }

    IEnumerator OnSuffle(bool init)
    {
        enablePalqoToolTip = true;
        anim.SetInt(TRIGGER_PICK, 0);
        // Sets the panel's sum to zero, so it must come before the tiles are added below.
        infoUI.SetTriggerOffer(offerCount);
        anim.SetTrigger(offerCount < OFFER_MAX_COUNT ? TRIGGER_SHUFFLE : TRIGGER_SHUFFLE_LAST);
        if (init)
            yield return OnFlashFeatureIntro();
        yield return OnFlash();
        yield return Wait.Seconds(flashEndDelayTime);
        MatchPicks();
        // The tiles light up in rising order of pay. The animator gets 1 for the first, as 0 was
        // set above for none.
        foreach ((int place, TopDollar1055 tile) in selectTopDollars.Index())
        {
            suffleResultSound.Play();
            tile.OnSelected();
            infoUI.SetCurrentOffer(tile.DirectPay, tile.TopDollarKind);
            anim.SetInt(TRIGGER_PICK, place + 1);
            yield return Wait.Seconds(dollarOpenInterval);
        }
        yield return offerCount == OFFER_MAX_COUNT ? TakeLastOffer() : AskPlayer();
    }

    /// <summary>
    /// Gives each pick one random tile among the free ones that fit it. The claim is made inside
    /// the loop, so two picks of 500 light two different tiles. A pick that finds no free tile is
    /// passed over, and the offer then shows fewer tiles.
    /// </summary>
    void MatchPicks()
    {
        List<TopDollar1055> matched = [];
        foreach (long pick in selectInfos)
        {
            List<TopDollar1055> free = topDollarObjects.FindAll(tile => !tile.IsSelected && pick switch
            {
                CARD_INDEX => tile.TopDollarKind == TopDollar1055.Kind.CardPick,
                WHEEL_INDEX => tile.TopDollarKind == TopDollar1055.Kind.Wheel,
                _ => tile.CollectValue(pick),
            });
            if (free.Count == 0)
                continue;
            matched.Add(Chance.Pick(free));
            matched[^1].OnSelectedReady();
        }
        selectTopDollars = [.. matched.OrderBy(tile => tile.DirectPay)];
    }

    IEnumerator TakeLastOffer()
    {
        yield return Wait.Seconds(lastOfferResultInterval);
        OnClickedTakeOffer();
    }

    IEnumerator AskPlayer()
    {
        OnEnableTryButton(true);
        OnEnableTakeButton(true);
        // Must come before the handle is replaced, or an earlier wait would go on with nothing
        // left to stop it by.
        OnStopResponseWait();
        responseWaitRoutine = StartRoutine(OnWaitResponseUserInput());
        yield return Wait.Seconds(bestPlayDelayTime);
        // The player may have answered during the delay; the buttons are then off and no advice
        // appears.
        if (IsBestPlayCondition())
        {
            (isBestPlay ? bestPlayTakeOffer : bestPlayTryAgain).SetActive(true);
            if (isBestPlay)
                bestPlaySound.Play();
        }
        if (isAuto)
            StartRoutine(OnPalqoTooltip());
    }

    /// <summary>No advice is given on what is still hidden.</summary>
    bool IsBestPlayCondition() =>
        !selectInfos.Contains(CARD_INDEX) && !selectInfos.Contains(WHEEL_INDEX) && offerCount != OFFER_MAX_COUNT && takeButton.Interactable && tryButton.Interactable;

    /// <summary>
    /// With three rounds of 6 s, a sound comes after about 6, 12 and 18 s, and then no more.
    /// </summary>
    IEnumerator OnWaitResponseUserInput()
    {
        yield return null;
        for (int i = 0; i < responseWaitCount; i++)
        {
            yield return Wait.Seconds(responseWaitTime);
            Chance.Pick(waitSounds).Play();
        }
    }

    /// <summary>
    /// Can be called with no wait running. It also cuts off a sound that has already begun.
    /// </summary>
    void OnStopResponseWait()
    {
        responseWaitRoutine?.Stop();
        responseWaitRoutine = null;
        waitSounds.ForEach(sound => sound.Stop());
    }

    IEnumerator OnPalqoTooltip()
    {
        // Counts frame by frame instead of in one long wait, so that a click ends it early.
        for (float time = 0; enablePalqoToolTip && time <= palqoTooltipDelayTime; time += Clock.Delta)
            yield return null;
        if (!enablePalqoToolTip)
            yield break;
        palqoTooltip.SceneObject.SetActive(false);
        palqoTooltip.SceneObject.SetActive(true);
    }

    void OffPalqoTooltip()
    {
        // Same condition as in AskPlayer: without isAuto the tooltip was not started, so there is
        // nothing to close.
        if (!isAuto)
            return;
        enablePalqoToolTip = false;
        palqoTooltip.SetTrigger(TooltipClose);
    }
}

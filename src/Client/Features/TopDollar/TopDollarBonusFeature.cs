/*
 * Keeps the state of one game of offers and links the board to the display and to whoever sends
 * the requests. Initialize reads the server's numbers through UpdateInfo, then starts the intro
 * or, when offers were already made, a shuffle. Button presses come back through infoUI and leave
 * by OnRequestTakeOffer or OnRequestTryAgain. OnResult plays the card pick and the wheel if they
 * were among the chosen cards, and ends with the outro.
 */
namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The board: it shuffles, reveals the cards that the server has chosen, and plays out the offer that is taken.</summary>
public partial class TopDollarBonusFeature : Component
{
    /// <summary>
    /// These constants are places in the server's extras. The places from 0 up hold the values of
    /// the cards, in the order of topDollarObjects.
    /// </summary>
    const int EXTRA_INDEX_TOP_SELECT = 12;
    const int EXTRA_COUNT_TOP_SELECT = 4;
    const int EXTRA_INDEX_OFFER_COUNT = 17;
    const int EXTRA_INDEX_CARD_PICK = 18;
    const int EXTRA_COUNT_CARD_PICK = 3;
    const int EXTRA_INDEX_WHEEL = 21;
    const int EXTRA_INDEX_BEST_PLAY = 22;
    /// <summary>
    /// Counted from 0, so 4 is the fifth and last offer.
    /// </summary>
    const int OFFER_MAX_COUNT = 4;
    /// <summary>
    /// This mark and the next stand in the list of chosen values for a kind of card, not for an
    /// amount.
    /// </summary>
    const long CARD_INDEX = 555;
    const long WHEEL_INDEX = 666;

    [Plays("BonusIntro", "BonusOutro", "Shuffle", "Shuffle_Last", "Pick")] public Animator anim;
    public TopDollarBonusInfoUI infoUI;
    public List<TopDollarBonusItem> topDollarObjects = [];
    public TopDollarBonusCardPick cardPickPopup;
    public TopDollarBonusWheelView wheelPopup;
    public float cardPickResultTime = 0.9f;
    public float wheelResultTime = 0.6f;
    public float upgradeTime = 1;
    public float takeTime = 1.2f;
    public float dollarRestoreTime = 1;
    public float itemValueDuration = 1;
    public EasingFunction.Ease itemValueEase = EasingFunction.Ease.EaseOutQuad;
    public SoundPlayer takeOfferSound;
    public SoundPlayer wheelResultSound;
    public SoundPlayer[] bestPlayOfferSounds = [];

    List<long> selectInfos = [];
    /// <summary>
    /// Filled by SelectCards and kept after the reveal, because the result and RestoreCreditValue
    /// work on the same cards.
    /// </summary>
    List<TopDollarBonusItem> selectTopDollars = [];
    List<long> cardValues = [];
    int offerCount;
    long wheelMultiValue;
    bool isBestPlay;

    public Action? OnRequestTakeOffer { get; set; }
    public Action? OnRequestTryAgain { get; set; }
    public TopDollarBonusInfo? Info { get; private set; }
    public bool IsFirstPlay { get; private set; }
    public bool ResultEnd { get; private set; }

    public void Initialize(TopDollarBonusInfo info, int forceShuffleType, bool useValueAnimation)
    {
        Info = info;
        ResultEnd = false;
        anim.ResetAllTriggers();
        anim.SetTrigger("BonusIntro");
        // Must come before IsFirstPlay, which depends on the offer count read here.
        UpdateInfo(info, useValueAnimation);
        IsFirstPlay = offerCount == 0;
        int ownType = IsFirstPlay ? TopDollarBonusInfoUI.TRIGGER_SHUFFLE_TYPE_INTRO : TopDollarBonusInfoUI.TRIGGER_SHUFFLE_TYPE_PLAY;
        // A negative forced type means that the board picks its own. The type is set before
        // SetTriggerIntro, which reads it back to decide whether the play button shows.
        infoUI.SetTriggerShuffleType(forceShuffleType >= 0 ? forceShuffleType : ownType);
        infoUI.SetTriggerIntro();
        if (IsFirstPlay)
            Intro();
        else
            Suffle(true);
        infoUI.SetInteractableAllButtons(false);
        infoUI.SetInteractablePlaybutton(IsFirstPlay);
        // Assigned and not added, so a second Initialize does not make one press count twice.
        infoUI.OnPlay = OnPlay;
        infoUI.OnTakeOffer = OnTakeOffer;
        infoUI.OnTryAgain = OnTryAgain;
    }

    public void UpdateInfo(TopDollarBonusInfo info, bool useValueAnimation)
    {
        foreach ((int place, TopDollarBonusItem card) in topDollarObjects.Index())
        {
            card.ResetAllTrigger();
            card.SetValue(info.GetExtrasValue(place), useValueAnimation ? itemValueDuration : 0, itemValueEase);
        }
        // Zeros are empty places: 100, 555, 0, 0 leaves 100 and 555.
        selectInfos = [.. Enumerable.Range(EXTRA_INDEX_TOP_SELECT, EXTRA_COUNT_TOP_SELECT).Select(info.GetExtrasValue).Where(value => value != 0)];
        // Zeros stay here, because place matters: the first value is the one won.
        cardValues = [.. Enumerable.Range(EXTRA_INDEX_CARD_PICK, EXTRA_COUNT_CARD_PICK).Select(info.GetExtrasValue)];
        // The limits keep the count within the offer sounds and the offer pictures, which are both
        // looked up by it.
        offerCount = (int)Math.Clamp(info.GetExtrasValue(EXTRA_INDEX_OFFER_COUNT), 0, OFFER_MAX_COUNT);
        wheelMultiValue = info.GetExtrasValue(EXTRA_INDEX_WHEEL);
        isBestPlay = info.GetExtrasValue(EXTRA_INDEX_BEST_PLAY) != 0;
    }

    public void OnPlay()
    {
        infoUI.SetActivePlaybutton(false);
        infoUI.SetTriggerShuffleType(TopDollarBonusInfoUI.TRIGGER_SHUFFLE_TYPE_PLAY);
        // The rows have already flashed in the intro, so this shuffle goes without them.
        Suffle(false);
    }

    public void OnTakeOffer()
    {
        if (isBestPlay)
            Chance.Pick(bestPlayOfferSounds).Play();
        Answer(OnRequestTakeOffer);
    }

    public void OnTryAgain() => Answer(OnRequestTryAgain);

    public void OnResult(Action onComplete) => Run(ResultRoutine(onComplete));

    public void RestoreCreditValue() => selectTopDollars.ForEach(card => card.RestoreValue(dollarRestoreTime));

    /// <summary>
    /// The buttons go off before the request leaves, so a second press cannot send another. That
    /// also makes IsBestPlayCondition false for a hint that is still waiting.
    /// </summary>
    void Answer(Action? request)
    {
        OnStopResponseWait();
        infoUI.SetInteractableAllButtons(false);
        infoUI.SetActiveBestPlayToolTips(false);
        request?.Invoke();
    }

    TopDollarBonusItem? Selected(TopDollarBonusItem.Kind kind) => selectTopDollars.Find(card => card.kind == kind);

    /// <summary>
    /// The wheel card is left out because its number multiplies and is not money.
    /// </summary>
    void ShowSum() => infoUI.SetResult(selectTopDollars.Where(card => card.kind != TopDollarBonusItem.Kind.Wheel).Sum(card => card.DirectPay));

    /// <summary>
    /// The pick comes before the wheel because the wheel multiplies what each card is worth by
    /// then. With a card of 100, a pick of 50 and a wheel of 3, the sum shows 150 first and 450
    /// once both cards are upgraded.
    /// </summary>
    IEnumerator ResultRoutine(Action onComplete)
    {
        if (Selected(TopDollarBonusItem.Kind.CardPick) is { } pick)
        {
            cardPickPopup.SceneObject.SetActive(true);
            yield return cardPickPopup.OnPlay(cardValues);
            // The same value that the popup wrote on the touched card.
            pick.OnCardResult(cardValues[0]);
            ShowSum();
            yield return Wait.Seconds(cardPickResultTime);
        }
        if (Selected(TopDollarBonusItem.Kind.Wheel) is { } wheel)
        {
            wheelPopup.SceneObject.SetActive(true);
            yield return wheelPopup.OnPlay(wheelMultiValue);
            wheel.OnWheelResult(wheelMultiValue);
            yield return Wait.Seconds(wheelResultTime);
            wheelResultSound.Play();
            yield return wheelPopup.OnResult(selectTopDollars, wheelMultiValue, card => card.OnUpgrade(wheelMultiValue));
            ShowSum();
            yield return Wait.Seconds(upgradeTime);
        }
        takeOfferSound.Play();
        selectTopDollars.ForEach(card => card.OnTake());
        yield return Wait.Seconds(takeTime);
        // Set before onComplete, so that the callback already finds the result ended.
        ResultEnd = true;
        anim.SetTrigger("BonusOutro");
        infoUI.SetTriggerOutro();
        onComplete();
    }
}

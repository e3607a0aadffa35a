/*
 * Shows the offer as it grows and passes button presses on to the board. The board calls
 * SetTriggerOffer at the start of each shuffle, which clears the total and the marks, then
 * SetCurrentOffer once for each revealed card. SetResult replaces that with the final sum. The
 * buttons hold no rules of their own: the board switches them on and off and supplies the
 * callbacks.
 */
namespace Keltro.Popup;

using System.Globalization;
using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The display beside the board: the offer, how many are left, and the buttons.</summary>
public class TopDollarBonusInfoUI : Component
{
    public const int TRIGGER_SHUFFLE_TYPE_INTRO = 0;
    public const int TRIGGER_SHUFFLE_TYPE_PLAY = 1;
    /// <summary>
    /// The number of offers, one more than the board's highest offer count, which starts from 0.
    /// </summary>
    public const int MAX_OFFER_COUNT = 5;
    const string TRIGGER_SHUFFLE_TYPE = "ShuffleType";
    /// <summary>
    /// This and the next two are names looked up in markView, so its pictures must carry the same
    /// names.
    /// </summary>
    const string TEXT_CARD = "C";
    const string TEXT_CARD_WHEEL = "W";
    const string TEXT_ARRAOW = "U";
    const float FadeDuration = 0.3f;

    public CanvasGroup infoCanvasGroup;
    public StyledText currentOffer;
    public Text leftOffer;
    [Plays("BonusIntro", "Shuffle", TRIGGER_SHUFFLE_TYPE)] public Animator anim;
    public Image infoImage;
    public Sprite[] textSprite = [];
    public float textAnimTime = 0.5f;
    public RectTransform baseValuePos;
    public RectTransform topDollarPos;
    public RectTransform vipPos;
    public Text baseValueText;
    public VisibleToggle vipIconView;
    public Text vipNormalPointText;
    public Text vipDeluxePointText;
    public Button playButton;
    public Button tryButton;
    public Button takeButton;
    public SceneObject bestPlayTakeOffer;
    public SceneObject bestPlayTryAgain;

    /// <summary>Pictures named after the marks for "more to come", which the typeface has no signs for.</summary>
    public VisibleToggle markView;

    /// <summary>
    /// Sum of the dollar cards revealed in the present offer; the pick and wheel cards stay out of
    /// it.
    /// </summary>
    long totalWinCoins;
    bool cardSelected;
    bool wheelSelected;

    /// <summary>
    /// The numbers are places in textSprite, so the pictures must stand in this order. The five
    /// offers must also follow one another, because SetTriggerOffer adds the offer count to the
    /// first.
    /// </summary>
    public enum State
    {
        Intro = 0,
        Offer_1 = 1,
        Offer_2 = 2,
        Offer_3 = 3,
        Offer_4 = 4,
        Offer_5 = 5,
        Outro = 6,
        Idle = 7,
        Scatter = 8,
    }

    public Action? OnPlay { get; set; }
    public Action? OnTakeOffer { get; set; }
    public Action? OnTryAgain { get; set; }

    public void SetState(State state) => infoImage.Sprite = textSprite[(int)state];

    /// <summary>
    /// The shuffle type has to be set beforehand, since the animator's number decides whether the
    /// play button appears.
    /// </summary>
    public void SetTriggerIntro()
    {
        SetState(State.Intro);
        anim.SetTrigger("BonusIntro");
        currentOffer.Content = leftOffer.Content = "";
        SetActivePlaybutton(anim.GetInt(TRIGGER_SHUFFLE_TYPE) == TRIGGER_SHUFFLE_TYPE_INTRO);
    }

    public void SetTriggerShuffleType(int type) => anim.SetInt(TRIGGER_SHUFFLE_TYPE, type);

    /// <summary>
    /// With an offer count of 3 the picture is Offer_4 and one offer is left, 5 - 3 - 1. At 4 none
    /// is left.
    /// </summary>
    public void SetTriggerOffer(int offerCount)
    {
        totalWinCoins = 0;
        SetState(State.Offer_1 + offerCount);
        anim.SetTrigger("Shuffle");
        currentOffer.SetNumber(0, false);
        leftOffer.Content = $"{MAX_OFFER_COUNT - offerCount - 1}";
        cardSelected = wheelSelected = false;
        markView.TurnOff();
    }

    public void SetCurrentOffer(long value, TopDollarBonusItem.Kind kind)
    {
        // Both flags hold until the next SetTriggerOffer, so the marks come out right whether a
        // special card is revealed before or after the dollars.
        cardSelected |= kind == TopDollarBonusItem.Kind.CardPick;
        wheelSelected |= kind == TopDollarBonusItem.Kind.Wheel;
        if (kind is not (TopDollarBonusItem.Kind.CardPick or TopDollarBonusItem.Kind.Wheel))
            totalWinCoins += value;

        // Dollars of 100 alone count up to 100. Once a special card joins them, the total appears
        // without counting and gets the mark for more to come.
        bool isMarked = cardSelected || wheelSelected;
        if (totalWinCoins != 0)
        {
            currentOffer.SetNumber(totalWinCoins, false, isMarked ? 0 : textAnimTime, EasingFunction.Ease.Linear);
            if (isMarked)
                markView.TurnOnByNameInMultiple(TEXT_ARRAOW);
        }
        else if (cardSelected)
        {
            // There is no amount to show yet, so a mark stands in place of the number; which one
            // depends on whether the wheel is there too.
            currentOffer.Content = "";
            markView.TurnOnByNameInMultiple(wheelSelected ? TEXT_CARD_WHEEL : TEXT_CARD);
        }
    }

    /// <summary>What the offer has come to since its special cards were played.</summary>
    public void SetResult(long value)
    {
        // The special cards are played by now, so the sum is final and needs no mark.
        markView.TurnOff();
        currentOffer.SetNumber(value, false, textAnimTime, EasingFunction.Ease.Linear);
    }

    public void SetTriggerOutro() => SetState(State.Outro);

    public void SetInteractableTryButton(bool on) => Offer(tryButton, on);

    public void SetInteractableTakeButton(bool on) => Offer(takeButton, on);

    public void SetInteractablePlaybutton(bool on) => playButton.Interactable = on;

    public void SetInteractableAllButtons(bool on)
    {
        SetInteractableTakeButton(on);
        SetInteractableTryButton(on);
        SetInteractablePlaybutton(on);
    }

    /// <summary>
    /// The info fades out when the button shows and in when it goes. A fade still running is ended
    /// first, or the two would pull the same group in opposite directions.
    /// </summary>
    public void SetActivePlaybutton(bool on)
    {
        playButton.SceneObject.SetActive(on);
        Tweens.Kill(infoCanvasGroup);
        infoCanvasGroup.TweenFade(on ? 0 : 1, FadeDuration);
    }

    /// <summary>
    /// Acts on both hints together, which suits hiding them; the board turns on a single one
    /// itself.
    /// </summary>
    public void SetActiveBestPlayToolTips(bool on)
    {
        bestPlayTakeOffer.SetActive(on);
        bestPlayTryAgain.SetActive(on);
    }

    public void SetBaseValue(long value) => baseValueText.Content = value.ToComma();

    public void SetVipIcon(string type) => vipIconView.TurnOnByNameInMultiple(type);

    /// <summary>
    /// The invariant culture writes 1.5 as x1.5 even where the player's language uses a decimal
    /// comma.
    /// </summary>
    public void SetVipPoint(float value) => vipNormalPointText.Content = vipDeluxePointText.Content = string.Create(CultureInfo.InvariantCulture, $"x{value}");

    public Vector2 GetBaseValuePosition() => baseValuePos.FlatPosition();

    public Vector2 GetTopDollarPosition() => topDollarPos.FlatPosition();

    public Vector2 GetVipPosition() => vipPos.FlatPosition();

    public void OnClickedPlay() => OnPlay?.Invoke();

    public void OnClickedTryAgain() => OnTryAgain?.Invoke();

    /// <summary>
    /// The board also calls this itself on the last offer, so the automatic taking follows the
    /// player's path.
    /// </summary>
    public void OnClickedTakeOffer() => OnTakeOffer?.Invoke();

    static void Offer(Button button, bool on)
    {
        // The animator above the button shows the same state that the button itself is given.
        button.GetComponentInParent<Animator>()?.SetBool("Select", on);
        button.Interactable = on;
    }
}

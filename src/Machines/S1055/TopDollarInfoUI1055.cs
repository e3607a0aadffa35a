namespace SlotGame.Machine.S1055;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The panel above the board: which offer it is, what it comes to, and how many are left.</summary>
public sealed class TopDollarInfoUI1055 : Component
{
    public enum State
    {
        Intro, Offer_1, Offer_2, Offer_3, Offer_4, Offer_5, Outro, Idle, Scatter,
    }

    /// <summary>Drawn as signs by <see cref="OfferSigns1055"/>: a card, card and wheel, and an arrow for "and more".</summary>
    public const string TEXT_CARD = "C", TEXT_CARD_WHEEL = "W", TEXT_ARRAOW = "U";

    const string TRIGGER_INTRO = "BonusIntro", TRIGGER_OUTRO = "BonusOutro", TRIGGER_SHUFFLE = "Shuffle";
    const int MAX_OFFER_COUNT = 5;

    public Text currentOffer;
    public Text leftOffer;
    [Plays(TRIGGER_INTRO, TRIGGER_OUTRO, TRIGGER_SHUFFLE)] public Animator anim;
    public Image infoImage;
    [Authored(Min = (int)State.Scatter + 1)] public Sprite[] textSprite = [];
    public float textAnimTime = 0.5f;

    /// <summary>The coins of an offer that was taken, once the board is back in its place.</summary>
    public Text dealText;

    long totalWinCoins;
    bool cardSelected;
    bool wheelSelected;

    public State InfoState
    {
        get;
        set => infoImage.Sprite = textSprite[(int)(field = value)];
    } = State.Idle;

    public void SetState(int index) => InfoState = (State)index;

    public void SetTriggerIntro()
    {
        InfoState = State.Intro;
        anim.SetTrigger(TRIGGER_INTRO);
        currentOffer.Content = leftOffer.Content = "";
    }

    public void SetTriggerOffer(int offerCount)
    {
        totalWinCoins = 0;
        SetState(offerCount + 1);
        anim.SetTrigger(TRIGGER_SHUFFLE);
        currentOffer.SetNumber(0, false);
        leftOffer.Content = $"{MAX_OFFER_COUNT - offerCount - 1}";
        cardSelected = wheelSelected = false;
    }

    /// <summary>Adds a tile that has just lit up.</summary>
    public void SetCurrentOffer(long winCoins, TopDollar1055.Kind kind)
    {
        if (kind == TopDollar1055.Kind.CardPick)
            cardSelected = true;
        else if (kind == TopDollar1055.Kind.Wheel)
            wheelSelected = true;
        else
            totalWinCoins += winCoins;

        if (totalWinCoins != 0 && (cardSelected || wheelSelected))
            currentOffer.SetNumber(totalWinCoins, false, null, TEXT_ARRAOW);
        else if (totalWinCoins != 0)
            currentOffer.SetNumber(totalWinCoins, false, textAnimTime, EasingFunction.Ease.Linear);
        else if (cardSelected)
            currentOffer.Content = wheelSelected ? TEXT_CARD_WHEEL : TEXT_CARD;
    }

    public void SetDeal(long coins) => dealText.SetNumber(coins, true);

    public void SetTriggerOutro()
    {
        InfoState = State.Outro;
        anim.SetTrigger(TRIGGER_OUTRO);
    }

    public void SetTriggerScatterHit() => InfoState = State.Scatter;
}

/*
 * Plays a taken offer to its end in one routine: the card, the wheel, the take animation, then the
 * popup with the total. ResultCard and ResultWheel finish at once when the offer has no such tile.
 * The amounts were stored by UpdateInfo, and totalWinCoins is shown as received, not added up from
 * the tiles.
 */
namespace SlotGame.Machine.S1055;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What follows when an offer was taken: its card, its wheel, and its sum.</summary>
partial class TopDollarFeature1055
{
    public CardPick1055 cardPickPopup;
    public Wheel1055 wheelPopup;
    public TopDollarResultPopup1055 resultPopup;
    public float cardPickResultTime = 1;
    public float wheelResultTime = 0.4f;
    public float upgradeTime = 1.2f;
    public float takeTime = 1.2f;
    public float dollarRestoreTime = 1;
    public SoundPlayer takeOfferSound;
    public SoundPlayer wheelResultSound;
    public SoundPlayer resultPopupSound;

    public void OnResult() => StartRoutine(ResultRoutine());

    /// <summary>
    /// Undoes the wheel's upgrade on dollar tiles; RestoreValue leaves card and wheel as they are.
    /// </summary>
    public void RestoreCreditValue() => selectTopDollars.ForEach(tile => tile.RestoreValue(dollarRestoreTime));

    IEnumerator ResultRoutine()
    {
        // The card has to be settled before the wheel multiplies it: 500 under a 3 becomes 1500.
        // The other way round, OnCardResult would overwrite the product.
        yield return ResultCard();
        yield return ResultWheel();
        takeOfferSound.Play();
        selectTopDollars.ForEach(tile => tile.OnTake());
        yield return Wait.Seconds(takeTime);
        // Activating runs the popup's OnEnable, which hides its lines, so it must come before
        // OnPlay shows the new ones.
        resultPopup.SceneObject.SetActive(true);
        resultPopupSound.Play();
        yield return resultPopup.OnPlay(selectTopDollars, totalWinCoins);
        // OnPlay returns as the popup starts to close, so the outro runs alongside.
        ResultEnd = true;
        anim.SetTrigger(TRIGGER_BONUS_OUTRO);
        jackpotAnim.SetTrigger(TRIGGER_BONUS_OUTRO);
        infoUI.SetDeal(totalWinCoins);
        infoUI.SetTriggerOutro();
    }

    IEnumerator ResultCard()
    {
        if (FindSelected(TopDollar1055.Kind.CardPick) is not { } tile)
            yield break;
        cardPickPopup.SceneObject.SetActive(true);
        yield return cardPickPopup.OnPlay(cardValues);
        tile.OnCardResult(cardValues[0]);
        yield return Wait.Seconds(cardPickResultTime);
    }

    IEnumerator ResultWheel()
    {
        if (FindSelected(TopDollar1055.Kind.Wheel) is not { } tile)
            yield break;
        wheelPopup.SceneObject.SetActive(true);
        yield return wheelPopup.OnPlay((int)wheelMultiValue);
        tile.OnWheelResult(wheelMultiValue);
        yield return Wait.Seconds(wheelResultTime);
        wheelResultSound.Play();
        // The upgrade is handed over as a callback, so that the numbers change after the trails
        // have had their time.
        yield return wheelPopup.OnResult(selectTopDollars, (int)wheelMultiValue, target => target.OnUpgrade(wheelMultiValue));
        yield return Wait.Seconds(upgradeTime);
    }

    TopDollar1055? FindSelected(TopDollar1055.Kind kind) => selectTopDollars.Find(tile => tile.TopDollarKind == kind);
}

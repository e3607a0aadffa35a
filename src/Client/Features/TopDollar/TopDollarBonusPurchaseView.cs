/*
 * Shows the price and the highest win of the deluxe game and runs the purchase. The popup calls
 * Open with its callbacks and then waits on WaitForClose. In between, currestState goes from Open
 * to Idle, where the player can buy or close, and a purchase passes through Purchase back to Idle.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Offers the deluxe game for money.</summary>
public class TopDollarBonusPurchaseView : Component
{
    public string priceFormat = "";
    public Text? priceText;
    public Text? maxWinText;
    public AnimatorParser openAnimatorParser;
    public AnimatorParser closeAnimatorParser;
    public SoundPlayer openSFX;

    Action? onClose;
    Action? onPurchase;
    State currestState;
    string itemID = "";

    public enum State
    {
        Open = 0,
        Idle = 1,
        Purchase = 2,
        Close = 3,
    }

    public void Open(TopDollarBonusInfo info, Action? onPurchase, Action? onClose)
    {
        this.onPurchase = onPurchase;
        this.onClose = onClose;
        itemID = info.DeluxeItemID;
        // An empty priceFormat shows the bare price.
        priceText.OrNull()?.Content = string.Format(CultureInfo.InvariantCulture, priceFormat.Length > 0 ? priceFormat : "{0}", info.DeluxeItemPrice);
        // A highest feature value of 20 on a base value of 1000 promises 20000.
        maxWinText.OrNull()?.Content = (info.DeluxeMaxFeatureValue * info.BaseValue).ToComma();
        SceneObject.SetActive(true);
        StartRoutine(OpenRoutine());
        openSFX.Play();
    }

    /// <summary>
    /// Ignored while the view is opening, buying or closing.
    /// </summary>
    public void Purchase()
    {
        if (currestState == State.Idle)
            StartRoutine(PurchaseRoutine());
    }

    public void Close()
    {
        if (currestState == State.Idle)
            StartRoutine(CloseRoutine());
    }

    /// <summary>
    /// Ends when closing begins, not when its animation is over, and also when the object is no
    /// longer active.
    /// </summary>
    public IEnumerator WaitForClose()
    {
        while (currestState != State.Close && SceneObject.ActiveInHierarchy)
            yield return null;
    }

    IEnumerator OpenRoutine()
    {
        // Replaces the Close of an earlier showing, which would end WaitForClose at once.
        currestState = State.Open;
        openAnimatorParser.SetTrigger();
        yield return openAnimatorParser.WaitForDuration(0);
        currestState = State.Idle;
    }

    IEnumerator PurchaseRoutine()
    {
        currestState = State.Purchase;
        yield return PurchaseSystem.Instance.Purchase(itemID, null, null, -1, "", null, showReward: false);
        // Back to Idle in both cases: after a failure the player can try again, and after a
        // success Close would otherwise do nothing.
        currestState = State.Idle;
        if (PurchaseSystem.Instance.IsFailed)
            yield break;
        // Comes before Close, so the popup knows of the purchase when WaitForClose ends.
        onPurchase?.Invoke();
        Close();
    }

    IEnumerator CloseRoutine()
    {
        currestState = State.Close;
        closeAnimatorParser.SetTrigger();
        yield return closeAnimatorParser.WaitForDuration(0);
        onClose?.Invoke();
        SceneObject.SetActive(false);
    }
}

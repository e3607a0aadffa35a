/*
 * Gives the selling popups one purchase routine, run against a fake request or the real purchase
 * system, and locks the popup through allowBackButton meanwhile. Subclasses check the same flag
 * before they call Buy.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using SlotGame.Popup;

/// <summary>A popup that sells something of the pass, and can't be left in mid-purchase.</summary>
public abstract class MissionPassSellingPopup : PopupBackable
{
    public bool RunAsFake { get; set; }

    public override bool CanBack() => !Popups.IsLoading() && allowBackButton;

    public override void Close()
    {
        if (allowBackButton)
            base.Close();
    }

    internal static string PriceText(float price) => string.Create(CultureInfo.InvariantCulture, $"$ {price}");

    protected IEnumerator Buy(string itemID, string passType, Func<IRequest> buyAsFake, Action? onBought)
    {
        allowBackButton = false;
        IRequest? fake = RunAsFake ? buyAsFake() : null;
        if (fake is not null)
        {
            yield return fake.WaitBehindIndicator();
            if (fake.isSuccess && fake.data is PurchaseResponse bought)
                MyInfo.VipClass.Gain(bought.vip_point, bought.vip_class);
        }
        else
        {
            yield return PurchaseSystem.Instance.Purchase(itemID, null, null, -1, passType, null, showReward: false);
        }

        // The lock must be lifted before Close, which does nothing while it is set. A failed
        // purchase stops below with the popup still open, so the player can try again; the
        // callback runs only after a success.
        allowBackButton = true;
        if (fake is null ? PurchaseSystem.Instance.IsFailed : !fake.isSuccess)
            yield break;
        onBought?.Invoke();
        Close();
    }
}

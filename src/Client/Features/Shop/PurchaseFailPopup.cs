/*
 * Shows the user and transaction IDs of a failed purchase. Init builds the text once and keeps it
 * for the two buttons, so it has to run before them. Copy takes both IDs, whereas Email passes on
 * the transaction line alone.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Tells that a purchase has failed, with what the support needs to know.</summary>
public class PurchaseFailPopup : PopupBackable
{
    public Text purchaseInfoText;
    public Text messageText;
    public string defaultMessage = "";

    string msgTransactionID = "";
    string msgTotal = "";

    public void Init(string transactionID)
    {
        msgTransactionID = "TRANSACTION ID: " + transactionID;
        msgTotal = $"USER ID: {MyInfo.ID}\n{msgTransactionID}";
        purchaseInfoText.Content = msgTotal;
        messageText.Content = defaultMessage;
    }

    public void Copy() => msgTotal.CopyToClipboard();

    public void Email() => AppService.SendEmailToSupport(msgTransactionID);
}

/*
 * Takes milestone calls and sends nothing, since the bodies of its reporting methods are empty.
 * Callers reach it through KeltroGameLog.Analytics, next to the attribution log, and only
 * GetUidParam gives anything back.
 */
namespace Keltro;

using Keltro.User;

/// <summary>The same milestones as <see cref="AttributionLog"/>, for a service that nobody has connected.</summary>
public class AnalyticsLog
{
    /// <summary>Off on devices that lack what the service needs.</summary>
    public static bool enabled = true;

    string? uidParam;

    /// <summary>
    /// Reads the player's ID at the first call and keeps it, so a later change of MyInfo.ID doesn't
    /// show here.
    /// </summary>
    public string GetUidParam() => uidParam ??= MyInfo.ID;

    /// <summary>
    /// Takes no value, unlike AttributionLog.Send, which wants a number with the key.
    /// </summary>
    public void Send(string key)
    {
    }

    public void SendPurchase(string key, double price, string currencyCode)
    {
    }

    public void AdsStart()
    {
    }

    public void AdsFinish()
    {
    }

    public void LobbyFirst()
    {
    }

    public void SlotFirst()
    {
    }

    public void GameFirst()
    {
    }

    public void CompleteTutorial()
    {
    }

    public void TutorialStart()
    {
    }

    public void HomeFirst()
    {
    }

    public void OpenShop()
    {
    }

    public void OpenDeal()
    {
    }

    public void D0Spin400()
    {
    }

    public void Lv75()
    {
    }

    public void Lv100()
    {
    }

    public void D1login()
    {
    }

    public void D2login()
    {
    }

    public void D7Spin600()
    {
    }

    public void FirstAllin()
    {
    }

    public void PurchaseFirst(double price, string currencyCode)
    {
    }
}

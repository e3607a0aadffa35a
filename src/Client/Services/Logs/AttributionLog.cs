/*
 * Reports milestones through the Quenlo log under one log ID, so the player's uid comes along as
 * the first item. The named methods pass fixed keys to Send or SendPurchase. Nothing here
 * remembers what was sent: a second call makes a second report, so it is up to the caller whether
 * a milestone counts once.
 */
namespace Keltro;

/// <summary>Tells the service that finds out where players come from how far they get.</summary>
public class AttributionLog
{
    const string Tag = "attribution";

    public GameLog.Log CommonLog(string logID, string detailID) => KeltroGameLog.Quenlo.CommonLog(logID, detailID);

    /// <summary>
    /// The key serves twice, as detail ID and as the name of the value: Lv75() sends the detail
    /// "Lv75" with the uid and then Lv75 = 1.
    /// </summary>
    public void Send(string key, int value) => CommonLog(Tag, key).Append(key, value).Send();

    /// <summary>
    /// The key with the value 1 comes first here too, so a purchase reads like any other milestone
    /// with two items more.
    /// </summary>
    public void SendPurchase(string key, double price, string currencyCode) =>
        CommonLog(Tag, key).Append(key, 1).Append("amount", price).Append("currency", currencyCode).Send();

    public void AdsStart() => Send("Ads_start", 1);

    public void AdsFinish() => Send("Ads_finish", 1);

    public void LobbyFirst() => Send("Lobby_First", 1);

    public void SlotFirst() => Send("slot_first", 1);

    public void GameFirst() => Send("Game_First", 1);

    public void CompleteTutorial() => Send("Complete_Tutorial", 1);

    public void TutorialStart() => Send("Tutorial_Start", 1);

    public void HomeFirst() => Send("Home_First", 1);

    public void OpenShop() => Send("open_shop", 1);

    public void OpenDeal() => Send("open_deal", 1);

    public void D0Spin400() => Send("D0_spin400", 1);

    public void Lv75() => Send("Lv75", 1);

    public void Lv100() => Send("Lv100", 1);

    public void D1login() => Send("D1_login", 1);

    public void D2login() => Send("D2_login", 1);

    public void D7Spin600() => Send("D7_spin600", 1);

    public void FirstAllin() => Send("first_allin", 1);

    public void PurchaseFirst(double price, string currencyCode) => SendPurchase("purchase_first", price, currencyCode);
}

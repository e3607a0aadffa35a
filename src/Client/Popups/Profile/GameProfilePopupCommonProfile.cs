/*
 * Fills the header with the player's name, picture, Facebook name and money, and opens the edit
 * view and the shop from it. UpdateContent reads it all from what is already held on the client,
 * and the money also follows the events of MyInfo while the layer is enabled. The popup sets
 * OnShopClosed and OnEditSaved, through which this layer asks for a refresh or a save.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Platform;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Who the player is and what he owns, beside the profile and the records.</summary>
public class GameProfilePopupCommonProfile : BaseGameProfilePopupLayer
{
    public Text nickText;
    public Text fbNameText;
    public GameProfilePopupEdit edit;
    public StyledText coinText;
    public StyledText pearlText;
    public StyledText ticketText;
    public ProfileImage profileImage;

    /// <summary>
    /// It is renewed at each UpdateContent and handed to the edit view, which therefore sees the
    /// state of the last update.
    /// </summary>
    FacebookStateInfo facebookStateInfo = new();

    public GameProfilePopupEdit EditView => edit;

    public Action? OnShopClosed { get; set; }

    public Action? OnEditSaved { get; set; }

    public override void ResetOnce()
    {
        nickText.Content = "";
        fbNameText.Content = "";
        profileImage.ResetOnce();
    }

    public override void Reset()
    {
        // Name and picture are left alone here; only ResetOnce clears them, once for each load.
        coinText.Content = pearlText.Content = ticketText.Content = "";
        edit.Close();
    }

    public override IEnumerator UpdateContent()
    {
        facebookStateInfo = PlatformLoginSystem.Instance.FacebookStateInfo;
        profileImage.UpdateImage();
        UpdateNick();
        UpdateFacebookInfo();
        UpdateMoney();
        yield break;
    }

    public void UpdateNick() => nickText.Content = MyInfo.Profile.Nick;

    public void UpdateFacebookInfo()
    {
        if (facebookStateInfo.isLoggedIn)
            fbNameText.Content = facebookStateInfo.fbUser?.name ?? "";
    }

    public void UpdateMoney()
    {
        coinText.SetNumber(MyInfo.Coin, true);
        pearlText.SetNumber(MyInfo.Pearl, true);
        ticketText.SetNumber(MyInfo.Ticket, true);
    }

    protected override void OnEnable()
    {
        // Each of these has its counterpart in OnDisable. Without it a disabled layer would still
        // be called, and twice for one change after the next enabling.
        MyInfo.OnCoinsChanged += OnMoneyChanged;
        MyInfo.OnPearlsChanged += OnMoneyChanged;
        MyInfo.OnTicketsChanged += OnMoneyChanged;
    }

    protected override void OnDisable()
    {
        MyInfo.OnCoinsChanged -= OnMoneyChanged;
        MyInfo.OnPearlsChanged -= OnMoneyChanged;
        MyInfo.OnTicketsChanged -= OnMoneyChanged;
    }

    /// <summary>
    /// The new value isn't used, because one handler serves three events and reads all the amounts
    /// again.
    /// </summary>
    void OnMoneyChanged(long value) => UpdateMoney();

    public void Shop() => Popups.Shop(ShopProductItemType.Coin).Async().Cache().OnClose(OnShopClosed);

    public void Edit()
    {
        KeltroGameLog.Quenlo.AccountProfileEdit();
        // Saving is left to the popup through OnEditSaved; the last argument brings name and
        // picture up to date here.
        edit.Open(facebookStateInfo, OnEditSaved, () =>
        {
            UpdateNick();
            profileImage.UpdateImage();
        });
    }
}

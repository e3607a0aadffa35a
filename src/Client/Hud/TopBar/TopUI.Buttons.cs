/*
 * Handles clicks on the home, profile, shop, deal and piggy bank buttons, each of which does
 * nothing while the bar isn't Interactable. Home only raises an event and the profile opens
 * directly; the other three start a routine that pauses the machine, if the scene has one, opens a
 * popup and resumes the machine afterwards. Any new way out of those routines must resume it too,
 * or the game stays paused.
 */
namespace Keltro.UI;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Where the bar's buttons lead. A machine that is being played rests meanwhile.</summary>
partial class TopUI
{
    /// <summary>
    /// Each number goes to its own log call, so 8 can stand for both the slot and the lobby.
    /// </summary>
    const int ShopFromSlot = 8;
    const int ShopFromSea = 12;
    const int ShopFromLobby = 8;

    public RectTransform homeButtonRoot;
    public Button homeButtonBasic;
    public Button? profileButton;
    public Button? piggyBankButton;

    public event Action? OnHomeButtonClicked;

    /// <summary>For test scenes: the deal is a made-up one.</summary>
    public bool RunAsFake { get; set; }

    public bool InteratableHomeButton { get => homeButtonBasic.Interactable; set => homeButtonBasic.Interactable = value; }

    public bool InteratableProfileButton { set => SetInteractable(profileButton, value); }

    public bool InteratablePiggyBankButton { set => SetInteractable(piggyBankButton, value); }

    public void OnHomeClick()
    {
        if (Interactable)
            OnHomeButtonClicked?.Invoke();
    }

    public void OnProfileClick()
    {
        if (Interactable)
            Popups.GameProfile(0).Async().Cache();
    }

    public void OnShopClick()
    {
        if (!Interactable)
            return;
        KeltroGameLog.Attribution.OpenShop();
        KeltroGameLog.Analytics.OpenShop();
        StartRoutine(OpenShop());
    }

    public void OnDealClick()
    {
        if (!Interactable)
            return;
        KeltroGameLog.Attribution.OpenDeal();
        KeltroGameLog.Analytics.OpenDeal();
        StartRoutine(OpenDeal());
    }

    public void OnPiggyBankClick()
    {
        if (Interactable)
            StartRoutine(OpenPiggyBank());
    }

    IEnumerator OpenShop()
    {
        SlotMachine? machine = PauseMachine();
        // The paused machine also tells where the player is: if there is one, the click is logged
        // as coming from a slot, and the scene isn't looked at.
        if (machine is not null)
            KeltroGameLog.Quenlo.ButtonSlot(ShopFromSlot);
        else if (SceneSystem.ActiveScene == SceneSystem.OceanScene)
            KeltroGameLog.Quenlo.ButtonSeaMenu(ShopFromSea);
        else if (SceneSystem.ActiveScene == SceneSystem.LobbyScene)
            KeltroGameLog.Quenlo.ButtonLobbyMenu(ShopFromLobby);
        yield return Popups.Shop(ShopProductItemType.Coin).Async().Cache().WaitForClose();
        // The offer that follows the shop is waited for as well, so the machine rests until both
        // are done.
        yield return OfferSystem.Instance.OpenShop(null);
        // The machine may have gone while the popups were open, hence the check before it is
        // resumed.
        machine.OrNull()?.Resume();
    }

    /// <summary>Without an answer the player keeps the deal that he has seen.</summary>
    IEnumerator OpenDeal()
    {
        SlotMachine? machine = PauseMachine();
        Popups.ShowLoading(true);
        IRequest<DealResponse> request = RunAsFake ? FakeHttpRequester.Instance.Deal() : NetworkSystem.HTTPRequester.Deal();
        yield return request.WaitForResponse();
        Popups.HideLoading();
        if (!request.isSuccess)
        {
            // The routine ends here without waiting; the popup is handed Resume to let the machine
            // go on.
            Popups.Error(request.data?.error ?? "", ErrorPopup.ActionType.None, Resume);
            yield break;
        }
        MyInfo.Deal.Update(request.data!.deal);
        if (MyInfo.Deal.CurrentInfo is { } deal)
            Popups.Offer(deal).Async().Cache().OnClose(Resume);
        else
            Resume();

        // Reached from three ends: the error popup, the closing of the offer, and an answer that
        // leaves no current deal.
        void Resume() => machine.OrNull()?.Resume();
    }

    IEnumerator OpenPiggyBank()
    {
        SlotMachine? machine = PauseMachine();
        yield return Popups.PiggyBank().Async().Cache().WaitForClose();
        machine.OrNull()?.Resume();
    }

    static SlotMachine? PauseMachine()
    {
        // Null in a scene without a machine, which callers must allow for.
        SlotMachine? machine = SceneObject.FindFirst<SlotMachine>();
        machine?.Pause();
        return machine;
    }

    static void SetInteractable(Button? button, bool value)
    {
        // Bars may lack this button, and setting its state is then ignored.
        if (button.Exists())
            button.Interactable = value;
    }
}

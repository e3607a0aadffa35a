namespace Keltro.Popup;

using System.Collections;
using Keltro.Lobby;
using Pelmora.Engine;
using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<VipBenefitPopup> VipBenefit(Action? onOpen = null) =>
        Open<VipBenefitPopup>("popup_vip_benefit", "VipBenefitPopup", popup =>
        {
            onOpen?.Invoke();
            popup.Open();
        });

    public static PopupObject<VipLevelUpPopup> VipLevelUp(Action? onCheckTheBenefit, Action? onOpen = null) =>
        Open<VipLevelUpPopup>("popup_vip_levelup", "VipLevelUpPopup", popup =>
        {
            onOpen?.Invoke();
            popup.Open(onCheckTheBenefit);
        });

    public static PopupObject<VipOpenPopup> VipOpen(Action? onGoToCheck) =>
        Open<VipOpenPopup>("popup_vip_open", "VipOpenPopup", popup => popup.Open(onGoToCheck));

    public static PopupObject<VipResetNoticePopup> VipResetNotice(Action? onGoToCheck) =>
        Open<VipResetNoticePopup>("popup_vip_reset_notice", "VipResetNoticePopup", popup => popup.Open(onGoToCheck));

    public static PopupObject<VipResetDetailPopup> VipResetDetail() =>
        Open<VipResetDetailPopup>("popup_vip_reset_detail", "VipResetDetailPopup", popup => popup.Open());

    public static PopupObject<VipResetKickOffPopup> VipResetKickOff() =>
        Open<VipResetKickOffPopup>("popup_vip_reset_kickoff", "VipResetKickOffPopup", popup => popup.Open());

    /// <summary>Celebrates the new class, and shows its benefits when the player asks for them.</summary>
    public static IEnumerator VipLevelUpRoutine(bool runAsFake, bool gameBottomUiVipIcon)
    {
        bool isAsked = false;
        yield return VipLevelUp(() => isAsked = true).Async().Cache().WaitForClose();
        if (gameBottomUiVipIcon && SceneObject.FindFirst<LobbyManager>() is { } lobby)
        {
            lobby.Interactable = false;
            yield return lobby.GameLobby.BottomUI.VipIcon.ToVipClass();
            lobby.Interactable = true;
        }
        if (isAsked)
            yield return VipBenefitRoutine(runAsFake);
    }

    /// <summary>Shows the benefits until they are closed.</summary>
    public static IEnumerator VipBenefitRoutine(bool runAsFake)
    {

        PopupObject<VipBenefitPopup>? benefit = null;
        benefit = VipBenefit(() => benefit!.GetPopup()!.RunAsFake = runAsFake).Async().Cache();
        yield return benefit.WaitForClose();
    }

    /// <summary>Announces the VIP classes, and shows their benefits when the player asks for them.</summary>
    public static IEnumerator VipOpenRoutine()
    {
        bool isAsked = false;
        yield return VipOpen(() => isAsked = true).Async().WaitForClose();
        if (isAsked)
            yield return VipBenefit().Async().Cache().WaitForClose();
    }

    /// <summary>Tells of the reset, and what it means when the player asks for that.</summary>
    /// <param name="onDropped">A change of scene has taken the popup away, and the routine will never end.</param>
    public static IEnumerator VipResetNoticeRoutine(Action? onDropped = null)
    {
        bool isAsked = false;
        yield return VipResetNotice(() => isAsked = true).Async().OnDropped(onDropped).WaitForClose();
        if (isAsked)
            yield return VipResetDetail().Async().Cache().OnDropped(onDropped).WaitForClose();
    }
}

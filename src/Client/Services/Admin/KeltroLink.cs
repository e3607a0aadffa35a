/*
 * Carries out a target in two steps that take the same target1, target2 and link. EstimateAction
 * comes first: it handles a web address or a machine on the spot, and its answer tells the caller
 * how to go on. Only after Wait does the caller run the routine from DoAction, which opens a
 * screen and ends once that has closed; NoticeSequence keeps to this order. Routines that depend
 * on the ocean look its manager up when they run, and end without opening anything if it isn't
 * ready.
 */
namespace Keltro;

using System.Collections;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Turns the target of a notice or banner into what the game does.</summary>
public static class KeltroLink
{
    const int InboxTab = 2;

    public enum KeltroLinkActionType
    {
        None = 0,

        /// <summary>A screen opens by <see cref="DoAction"/>, and the caller waits for it.</summary>
        Wait = 1,

        /// <summary>The game is leaving the screen, so nothing more may be shown.</summary>
        Exit = 2,
    }

    /// <summary>Whether a shop that is opened from here does without the server.</summary>
    public static bool RunAsFake { get; set; }

    /// <summary>
    /// The pattern is false for null too, so this covers a scene without the manager as well as one
    /// whose manager is in another state.
    /// </summary>
    public static bool IsValidOcean => Ocean is { CurrentState: OceanManager.State.Execute };

    public static bool IsValidLobby => Lobby is { CurrentState: LobbyManager.State.Execute };

    static OceanManager? Ocean => SceneObject.FindFirst<OceanManager>();

    static LobbyManager? Lobby => SceneObject.FindFirst<LobbyManager>();

    /// <summary>Pages and machines are opened at once.</summary>
    public static KeltroLinkActionType EstimateAction(int target1, int target2, string? link)
    {
        switch ((TargetToMove)target1)
        {
            case TargetToMove.Url:
                OpenUrl(link ?? "");
                return KeltroLinkActionType.None;
            case TargetToMove.Slot:
                PlaySlot($"{target2}");
                return KeltroLinkActionType.Exit;
            case var target:
                // Numbers that the enum doesn't define must not be waited for: 12 is Inbox and
                // gives Wait, while 0 and 99 give None.
                return target != TargetToMove.None && Enum.IsDefined(target) ? KeltroLinkActionType.Wait : KeltroLinkActionType.None;
        }
    }

    /// <summary>Ends when the screen has closed, and at once when it can't be opened from here.</summary>
    public static IEnumerator DoAction(int target1, int target2, string? link) => (TargetToMove)target1 switch
    {
        TargetToMove.Shop => OpenShop(),
        TargetToMove.Grow => OpenGrow(target2),
        TargetToMove.Inbox => OpenInbox(),
        TargetToMove.PiggyBank => OpenPiggyBank(),
        TargetToMove.MissionPass => OpenMissionPass(MissionPassPopupTab.MissionPass),
        TargetToMove.DailyMission => OpenMissionPass(MissionPassPopupTab.DailyMission),
        TargetToMove.ClamHarvest => OpenMissionPass(MissionPassPopupTab.ClamHarvest),
        TargetToMove.TidorBlitz => OpenMissionPass(MissionPassPopupTab.TidorBlitz),
        TargetToMove.VipBenefit => VipBenefit(),
        TargetToMove.RewardsCenter => RewardsCenter(),
        TargetToMove.OceanStory => OpenStoryMap(target2),
        _ => Array.Empty<object>().GetEnumerator(),
    };

    public static void PlaySlot(string slotID)
    {
        // The check also guards the Lobby! below, which looks the manager up again. Without a slot
        // list in the scene the call does nothing.
        if (IsValidLobby && SceneObject.FindFirst<SlotListView>() is not null)
            Lobby!.PlayGame(slotID);
    }

    public static void OpenUrl(string url) => AppService.OpenUrl(url);

    public static IEnumerator OpenShop()
    {
        PopupObject<ShopPopup>? shop = null;
        // The callback needs the popup object that this very call returns, hence the variable
        // declared beforehand. RunAsFake is read when the callback runs, not when the shop is
        // asked for.
        shop = Popups.Shop(ShopProductItemType.Coin, () => shop?.GetPopup()?.RunAsFake = RunAsFake);
        yield return shop.Async().Cache().WaitForClose();
    }

    /// <param name="tab">Counts from 1.</param>
    public static IEnumerator OpenGrow(int tab)
    {
        // Tab 3 becomes index 2, while 0 and all negative tabs become -1. Raising them to 0 first
        // keeps the subtraction from wrapping round at the lowest int. The index is then used only
        // if the enum defines it.
        FishStorePopupTabIndex index = (FishStorePopupTabIndex)(Math.Max(tab, 0) - 1);
        if (IsValidOcean && Enum.IsDefined(index))
            yield return Popups.FishStore(index, isTutorial: false).Async().Cache().WaitForClose();
    }

    public static IEnumerator OpenInbox()
    {
        yield return Popups.GameProfile(InboxTab).Async().Cache().WaitForClose();
    }

    public static IEnumerator OpenPiggyBank()
    {
        yield return Popups.PiggyBank().Async().Cache().WaitForClose();
    }

    public static IEnumerator OpenMissionPass(MissionPassPopupTab tab)
    {
        // Four targets of DoAction come through here, so one lock holds for all of them. Missing
        // display info counts as locked, and the routine then ends at once.
        if (MyInfo.DailyMission.DisplayInfo?.unlockState == FeatureDisplayUnlockState.Unlock)
            yield return Popups.MissionPass(tab, syncData: true, interactable: true).Async().Cache().WaitForClose();
    }

    public static IEnumerator VipBenefit()
    {
        yield return Popups.VipBenefit().Async().Cache().WaitForClose();
    }

    public static IEnumerator RewardsCenter()
    {
        yield return Popups.RewardsCenter().Async().Cache().WaitForClose();
    }

    /// <param name="page">Counts from 1.</param>
    public static IEnumerator OpenStoryMap(int page)
    {
        // Page 1 is handed on as 0.
        if (IsValidOcean)
            yield return Ocean!.OceanLobby.OpenOcean(page - 1).WaitForClose();
    }
}

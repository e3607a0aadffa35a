/*
 * Offers the bets a slot machine can be entered with, in a rookie and a high roller menu, and
 * tells the caller the outcome. Initialize takes over the slot card and finds the bet data, either
 * kept in MyInfo.SlotGame or requested from the server. Both ways lead to ShowBets, which picks
 * the opening menu and has ChangeMenu fill the items. A click on an item comes back through Play,
 * which reports the bet, while Close reports a cancel. Both use Report, which forgets the listener
 * before calling it, so a later Close tells the caller nothing more.
 */
namespace Keltro.Popup;

using System.Numerics;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Asks with which bet a machine is to be entered. The caller hears once: of a choice, or of a cancel.</summary>
public class GameBetPopup : PopupBackable
{
    const float ListFadeTime = 0.3f;

    public RectTransform slotCardRoot;
    public float slotPosterFadeOutDuration = 0.3f;
    public SceneObject highRollerLock;
    public Text highRollerLockText;
    public RectTransform betPanel;
    public CanvasGroup betListCanvas;
    public VisibleToggle rookieMenu;
    public VisibleToggle highRollerMenu;
    public List<GameBetPopupItem> betItems = [];

    Action<Result>? onChooseBet;
    SlotCardSkin? slotCard;
    SkeletonGraphic? posterSkel;
    /// <summary>
    /// Null until bets are shown, which makes OnMenuClick and PlayWithIndex do nothing while
    /// loading.
    /// </summary>
    CheckBetData? currentData;
    MenuType currentMenuType;
    LoadingIndicator? loadingIndicator;

    public enum MenuType
    {
        Rookie = 0,
        HighRoller = 1,
    }

    /// <summary>
    /// True from the moment bets are shown until an outcome is reported; Play ignores calls outside
    /// that span.
    /// </summary>
    public bool IsReady { get; private set; }

    public void Initialize(string slotID, SlotCardSkin? slotCard, Action<Result>? onChooseBet)
    {
        this.onChooseBet = onChooseBet;
        IsReady = false;
        highRollerLock.SetActive(false);
        // Has to be there before SetupBetList, which uses it without a null check. A repeated
        // Initialize keeps the one it has.
        loadingIndicator ??= LoadingIndicator.Get(betPanel, autoReturn: false);
        ShowSlotCard(slotCard);
        SetupBetList(slotID);
    }

    public void OnMenuClick(MenuType menuType)
    {
        if (currentData is not null && menuType != currentMenuType)
            ChangeMenu(menuType, currentData);
    }

    public void Play(long coin)
    {
        if (!IsReady)
            return;
        // No real bet counts as a cancel: Play(0) ends in Close, which reports isCancel with a bet
        // of 0.
        if (coin < 1)
        {
            Close();
            return;
        }
        Report(new Result(false, coin, currentMenuType == MenuType.HighRoller, slotCard.OrNull()?.Transform.Position ?? Vector3.Zero));
        PopupSystem.Instance.Close(this);
    }

    /// <summary>
    /// Counts in the rookie bets and clamps the index: of three bets, 7 plays the third and -1 the
    /// first. Without data or rookie bets nothing happens.
    /// </summary>
    public void PlayWithIndex(int index)
    {
        if (currentData?.rookies is { Length: > 0 } bets)
            Play(bets[Math.Clamp(index, 0, bets.Length - 1)]);
    }

    public override void Close()
    {
        Report(new Result(true, 0, false, Vector3.Zero));
        posterSkel.OrNull()?.TweenFade(0, slotPosterFadeOutDuration).SetEase(Ease.Linear);
        base.Close();
    }

    /// <summary>
    /// Clears the state before the listener runs, so a listener that closes this popup in turn
    /// isn't called a second time.
    /// </summary>
    void Report(Result result)
    {
        IsReady = false;
        LoadingIndicator.Return(ref loadingIndicator);
        Action<Result>? listener = onChooseBet;
        onChooseBet = null;
        listener?.Invoke(result);
    }

    void ShowSlotCard(SlotCardSkin? card)
    {
        // The popup owns the card it was given: one left from an earlier Initialize is destroyed
        // before the new one takes its place.
        slotCard.OrNull()?.SceneObject.Destroy();
        slotCard = card;
        posterSkel = card?.GetComponentInChildren<SkeletonGraphic>(true);
        if (card is null)
            return;
        card.JackpotPanel?.StopRolling();
        card.Interactable = false;
        card.Transform.SetParent(slotCardRoot, false);
        card.Transform.LocalPosition = Vector3.Zero;
        card.Transform.LocalScale = Vector3.One;
        card.Transform.LocalRotation = Quaternion.Identity;
        card.Visual?.LocalRotation = Quaternion.Identity;
        // Keeps the poster out of the fades of the groups above it; Close fades it with a tween of
        // its own.
        posterSkel?.SceneObject.GetOrAddComponent<CanvasGroup>().ignoreParentGroups = true;
    }

    void SetupBetList(string slotID)
    {
        // A fade still running from an earlier opening would raise the alpha again while the list
        // has to stay hidden.
        Tweens.Kill(betListCanvas);
        betListCanvas.alpha = 0;
        currentData = null;
        if (MyInfo.SlotGame.GetCheckBet(slotID) is { } kept)
        {
            ShowBets(kept);
            return;
        }
        loadingIndicator!.Show(false);
        betItems.ForEach(item => item.SceneObject.SetActive(false));
        NetworkSystem.HTTPRequester.CheckBet(slotID, response => OnCheckBet(slotID, response));
    }

    void OnCheckBet(string slotID, CheckBetResponse response)
    {
        // An answer counts only with isSuccess and a ret of 0; anything else ends as a cancel.
        CheckBetData? data = response is { isSuccess: true, ret: 0 } ? response.data : null;
        if (data is not null)
            MyInfo.SlotGame.SetCheckBet(slotID, data);
        // The answer may come when the popup is destroyed, inactive or without its indicator. The
        // data has been kept by then, so the next opening can do without a request.
        if (!this.Exists() || !SceneObject.ActiveInHierarchy || loadingIndicator is null)
            return;
        if (data is null)
            Close();
        else
            ShowBets(data);
    }

    void ShowBets(CheckBetData data)
    {
        loadingIndicator!.Hide();
        IsReady = true;
        currentData = data;
        // Opens the high roller menu if the level is reached and the coins cover at least one
        // entry of min_coin. With an unlock level of 20 and min_coin of 1000 and 5000, a player of
        // level 25 with 1200 coins starts there, one with 900 coins in the rookie menu.
        bool isHighRoller = MyInfo.Level >= data.high_unlock_level && (data.min_coin ?? []).Any(needed => MyInfo.Coin >= needed);
        ChangeMenu(isHighRoller ? MenuType.HighRoller : MenuType.Rookie, data);
        betListCanvas.TweenFade(1, ListFadeTime);
    }

    void ChangeMenu(MenuType menuType, CheckBetData data)
    {
        currentMenuType = menuType;
        bool isHigh = menuType == MenuType.HighRoller;
        // The high roller menu can be looked at below its unlock level, but its items then get no
        // callback and the lock lies over it.
        bool isLocked = isHigh && MyInfo.Level < data.high_unlock_level;
        rookieMenu.IsOn = !isHigh;
        highRollerMenu.IsOn = isHigh;
        long[] bets = (isHigh ? data.high_roller : data.rookies) ?? [];
        for (int i = 0; i < betItems.Count; i++)
        {
            betItems[i].SceneObject.SetActive(i < bets.Length);
            // The cast relies on MenuType and ItemType having the same numbers, so change both
            // enums together.
            if (i < bets.Length)
                betItems[i].Set((GameBetPopupItem.ItemType)menuType, bets[i], LockText(i), isLocked ? null : Play);
        }
        highRollerLock.SetActive(isLocked);
        highRollerLockText.Content = $"Lv.{data.high_unlock_level}";

        // Gives what is still missing, or an empty string for a bet that can be had: coins in the
        // high roller menu, a level in the rookie menu. A rookie bet that needs level 15 gives
        // "15" at level 10 and "" at 15. A missing or too short list counts as a need of 0.
        string LockText(int index)
        {
            long needed = (isHigh ? data.min_coin : data.min_levels)?.ElementAtOrDefault(index) ?? 0;
            if (isHigh)
                return MyInfo.Coin < needed ? needed.ToKMB(0, false, 2, true) : "";
            return MyInfo.Level < needed ? $"{needed}" : "";
        }
    }

    public readonly record struct Result(bool isCancel, long bet, bool isHighRoller, Vector3 slotCardPos);
}

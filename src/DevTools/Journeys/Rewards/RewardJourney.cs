/*
 * Gives the reward journeys their common steps, each of which waits for the screen to be ready
 * before it touches anything and for the result before it returns. AwaitPopup, Press and
 * AwaitClosed are the base from which PressCross, DismissError, OpenRewards, OpenInbox and
 * CollectDailyBonus are built. The steps that open something expect the lobby's buttons to be
 * within reach. DismissError also clears the server's faults, so a journey has to plant further
 * ones after it.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The steps that journeys through the rewards share.</summary>
abstract class RewardJourney(Traveller player) : Journey(player)
{
    /// <summary>
    /// Seconds that a single wait may last.
    /// </summary>
    protected const double Patience = 20;

    protected T AwaitPopup<T>() where T : PopupBehaviour
    {
        Player.Await(typeof(T).Name, () => SceneObject.FindFirst<T>() is not null, Patience);
        return SceneObject.FindFirst<T>()!;
    }

    /// <summary>
    /// It waits until no popup of this type can be found, so a second one of the same type keeps it
    /// waiting.
    /// </summary>
    protected void AwaitClosed<T>() where T : PopupBehaviour => Player.Await($"{typeof(T).Name} closes", () => SceneObject.FindFirst<T>() is null, Patience);

    /// <summary>Once it has come to rest and takes presses.</summary>
    protected void Press(Button button)
    {
        Player.Await($"{button} can be pressed", () => button.IsInteractable && Traveller.CanTouch(button), Patience);
        Player.Pass(0.5);
        Player.Press($"{button}", button, Patience);
    }

    protected void Press(string words)
    {
        Player.Await(words, () => Player.CanPress(words), Patience);
        Player.Pass(0.5);
        Player.Press(words, Patience);
    }

    /// <summary>
    /// Returns only when the popup is gone. Where the cross is pressed while an answer is still on
    /// its way, CrossOf is used with Player.Press instead.
    /// </summary>
    protected void PressCross<T>() where T : PopupBehaviour
    {
        Player.Pass(0.7);
        Press(CrossOf(AwaitPopup<T>()));
        AwaitClosed<T>();
    }

    protected void DismissError(string look)
    {
        ErrorPopup error = AwaitPopup<ErrorPopup>();
        Player.Look(look, 0.6);
        // The back key must not dismiss an error: the number of open popups has to be the same
        // before and after it. Only the last button of the popup closes it.
        int open = PopupSystem.Instance.Count;
        Player.PressBackKey();
        Player.Pass(0.5);
        Player.Check("the popups after the back key", open, PopupSystem.Instance.Count);
        Press(error.GetComponentsInChildren<Button>()[^1]);
        AwaitClosed<ErrorPopup>();
        // A fault that can strike more than once would otherwise spoil the next try.
        Server.Faults.Clear();
    }

    protected RewardsCenterPopup OpenRewards()
    {
        Press(SceneObject.FindFirst<Keltro.UI.RewardsCenterDisplay>()!.GetComponentInChildren<Button>()!);
        RewardsCenterPopup center = AwaitPopup<RewardsCenterPopup>();
        // The popup is there before its contents; that it allows going back is taken as the sign
        // that loading is over.
        Player.Await("the rewards are loaded", center.CanBack, Patience);
        return center;
    }

    protected GameProfilePopupInbox OpenInbox()
    {
        Press(SceneObject.FindFirst<Keltro.UI.InboxDisplay>()!.GetComponentInChildren<Button>()!);
        GameProfilePopupInbox inbox = AwaitPopup<GameProfilePopup>().inbox;
        // A list without items may be empty or merely not loaded yet, so either the sign of
        // emptiness or a first item has to show.
        Player.Await("the inbox is loaded", () => inbox.inboxIsEmpty.ActiveInHierarchy || !inbox.IsItemEmpty(), Patience);
        return inbox;
    }

    /// <summary>
    /// Letters whose collect button is hidden are passed over even if the reward matches. With no
    /// match First throws, so the inbox must be loaded before.
    /// </summary>
    protected static InboxPopupItem Letter(string reward) => SceneObject.FindAll<InboxPopupItem>().First(letter => letter.Data?.rwd == reward && letter.collectButton.SceneObject.ActiveSelf);

    /// <summary>As after an answer that was lost.</summary>
    protected static void ReadBalances() => PopupSystem.Instance.StartRoutine(Balances.CatchUp());

    protected static Button CrossOf(PopupBehaviour popup) =>
        popup.GetComponentsInChildren<Button>().FirstOrDefault(button => button.Name == "close") ?? throw new JourneyException($"{popup.Name} has no cross");

    /// <summary>From the second day on, notices, events and offers follow the bonus.</summary>
    void CloseNews()
    {
        // Each round leaves two seconds for the next popup to come, and the first such pause that
        // ends without one ends the loop. A popup without a cross stops the journey.
        for (Player.Pass(2); SceneObject.FindFirst<PopupBehaviour>() is { } news; Player.Pass(2))
            Press(CrossOf(news));
    }

    /// <param name="looks">Keeps a picture of each step.</param>
    protected void CollectDailyBonus(string day, bool looks)
    {
        DailyBonusPopup bonus = AwaitPopup<DailyBonusPopup>();
        foreach (string step in (string[])["Gift", "Streak", "Fish"])
        {
            // The steps must come in this order, and the next button is pressed only once the
            // animator has reached the step.
            Player.Await(step, () => bonus.animator.State == step, Patience);
            if (looks || step == "Streak")
                Player.Look($"daily-{day}-{step}", 0.9);
            Press(bonus.nextButton);
        }
        Player.Await("the total", () => bonus.collectButton.Interactable, Patience);
        // Today's card is the second in the row, at index 1.
        Player.Check("today's card", day, bonus.streakItems[1].streakDayText.Content);
        Player.Look($"daily-{day}-total", 0.5);
        Press(bonus.collectButton);
        // A second claim right after the press; the wallet and key checks below would show if it
        // were paid as well.
        bonus.Collect();
        AwaitClosed<DailyBonusPopup>();
        // The news has to be closed before the lobby is awaited, since it would lie over it.
        CloseNews();
        AwaitLobby();
        CheckWallet();
        Player.Check("the keys of gold chests", ReadOnServer(player => (long)player.Bonuses.GoldKeys), MyInfo.RewardsCenter.GoldChestKey);
    }
}

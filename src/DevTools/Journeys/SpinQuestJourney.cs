/*
 * Plays a fixed number of spins at one machine, then claims the quest's reward through the clam
 * banner. Coins are checked before and after the claim, so a wrong spin payout shows up apart from
 * a wrong reward.
 */
namespace Pelmora.DevTools;

using Keltro.Game;
using Keltro.Popup;
using Pelmora.Engine;

/// <summary>Spins until the goal of the clam beside the reels is met, and collects its reward.</summary>
sealed class SpinQuestJourney(Traveller player) : Journey(player)
{
    /// <summary>
    /// Spins must suffice for the goal: no more follow, and the claim button gets only ten seconds
    /// to become usable.
    /// </summary>
    const int Machine1012 = 1012, Spins = 110;

    public override void Run()
    {
        Hand.ClosesOffers = true;
        LogInAsGuest();
        Enter(Machine1012);
        for (int i = 0; i < Spins; i++)
            Spin();
        CheckCoins();
        Player.Press("the quest clam", SceneObject.FindFirst<QuestClamBanner>()!.content!, 5);
        Player.Await("the quest is paid", () => SceneObject.FindFirst<QuestClamPopup>() is { claimButton.Interactable: true }, 10);
        Player.Look("the quest is met", 1);
        Player.Press("the quest's reward", SceneObject.FindFirst<QuestClamPopup>()!.claimButton, 5);
        AwaitEnd("the quest clam closes");
        CheckCoins();
    }
}

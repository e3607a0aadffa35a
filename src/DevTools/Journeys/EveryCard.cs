/*
 * Tests that a tap on a machine's card reaches that very card, even right after the list has
 * rushed there from its start. Wrong hits are reported and the loop goes on, so one run covers all
 * the slots.
 */
namespace Pelmora.DevTools;

using Keltro.Lobby;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;

/// <summary>Rushes from the start of the lobby to each card, and taps it the moment that the list rests.</summary>
sealed class EveryCard(Traveller player) : Journey(player)
{
    /// <summary>
    /// The highest unlock level of all machines, so that no card is locked.
    /// </summary>
    public override void Prepare(Player newcomer) => Progress.Raise(newcomer, MachineSheets.All.Max(sheet => sheet.UnlockLevel));

    public override void Run()
    {
        Hand.ClosesOffers = true;
        LogInAsGuest();
        SlotListView cards = SceneObject.FindFirst<SlotListView>()!;
        foreach (string slot in Slots.ToArray())
        {
            cards.listView.GoToFirst();
            SlotCardSkin card = FindCard(int.Parse(slot));
            string? tapped = null;
            // The list's own handler is taken off during the tap, so that no machine is entered,
            // and put back afterwards.
            card.OnClick -= cards.OnSlotCardClickHandler;
            card.OnClick += Note;
            Player.Press($"the card of {slot}", card, 5);
            card.OnClick -= Note;
            card.OnClick += cards.OnSlotCardClickHandler;
            if (tapped != slot)
                Report($"a tap on the card of {slot} reached {tapped ?? "no card"}");

            void Note(string id, SlotCardSkin _) => tapped = id;
        }
    }
}

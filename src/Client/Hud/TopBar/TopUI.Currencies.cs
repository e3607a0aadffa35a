/*
 * Follow serves both currencies: it runs the number to the new value and, on a gain, plays the
 * sound and effect that the bar has.
 */
namespace Keltro.UI;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Pearls and tickets, which not every bar has.</summary>
partial class TopUI
{
    const string CollectTrigger = "Collect";

    public RectTransform? secondaryCurrenciesGroup;
    public SoundPlayer? secondaryCurrencieSFX;
    public Text? myPearlText;
    public RectTransform? pearlIcon;
    [Plays(CollectTrigger)] public Animator? pearlEffectAnim;
    public Text? myTicketText;
    public RectTransform? ticketIcon;
    [Plays(CollectTrigger)] public Animator? ticketEffectAnim;

    void OnPearlsChanged(long pearls) => Follow(pearls, ref myPearl, myPearlText, pearlEffectAnim);

    void OnTicketsChanged(long tickets) => Follow(tickets, ref myTicket, myTicketText, ticketEffectAnim);

    void Follow(long value, ref long shown, Text? text, Animator? effect)
    {
        text.SetNumber(value, secondaryCurrencyForm, NUMBER_DURATION, EasingFunction.Ease.Linear);
        // Going from 10 to 15 is celebrated; going from 15 to 12 only changes the number.
        if (value > shown)
        {
            secondaryCurrencieSFX.OrNull()?.Play();
            effect.OrNull()?.SetTrigger(CollectTrigger);
        }
        // Stored after the comparison, through the ref, so the next change is measured against
        // this value.
        shown = value;
    }
}

/*
 * Pairs a kind of benefit with an amount, for made-up offers.
 */
namespace Pelmora.DevTools;

using Pelmora.Engine;

public partial class TestOfferPopup
{
    /// <summary>
    /// The numbers are written out, so that a new kind in between does not shift the others.
    /// </summary>
    public enum OfferBenefitType
    {
        pearl = 0,
        ticket = 1,
        golden = 2,
        obsidian = 3,
        xp_booster = 4,
        pearl_ticket_booster = 5,
        lounge_point = 6,
    }

    /// <summary>Something that comes with every made-up offer.</summary>
    [AuthoredRecord]
    public sealed class OfferBenefitInfo(OfferBenefitType type, long value)
    {
        public OfferBenefitType type = type;
        public long value = value;

        /// <summary>
        /// Without arguments it is a pearl benefit of 0.
        /// </summary>
        public OfferBenefitInfo() : this(OfferBenefitType.pearl, 0)
        {
        }
    }
}

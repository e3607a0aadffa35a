namespace Pelmora.Server.Features.Store;

/// <summary>One time that something is offered to a player.</summary>
public sealed class OfferRun
{
    public int Id { get; set; }

    public long Ends { get; set; }

    public bool IsBought { get; set; }

    public bool IsOpen(long time) => !IsBought && time < Ends;
}

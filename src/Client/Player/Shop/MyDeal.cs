namespace Keltro.User;

using Nibo;

/// <summary>The one deal that is offered to the player beside the shop.</summary>
public class MyDeal : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;

    public MyDeal() => globalTime.onUpdate += OnServerTimeUpdate;

    public event Action? onRemainingSec;

    public OfferInfo? CurrentInfo { get; private set; }

    public long RemainingSec { get; private set; }

    public bool HasDeal => CurrentInfo is not null && RemainingSec > 0;

    /// <summary>No deal in the reply means that there is none any more.</summary>
    public void Update(OfferData? data)
    {
        CurrentInfo = data is { offer_id: not 0 } ? new OfferInfo(data) : null;
        OnServerTimeUpdate(globalTime.GetTimeStamp());
    }

    public void Dispose()
    {
        globalTime.onUpdate -= OnServerTimeUpdate;
        onRemainingSec = null;
    }

    void OnServerTimeUpdate(long serverTs)
    {
        RemainingSec = CurrentInfo is { EndTs: > 0 } deal ? globalTime.SecondDiff(deal.EndTs) : 0;
        onRemainingSec.Tell(listener => listener());
    }
}

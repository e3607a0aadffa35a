namespace SlotGame.Machine.S1052;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Tells of new extras, and knows a link that the client starts and ends by itself because no cell is left to turn.</summary>
public sealed class SlotMachineInfo1052(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType)
    : SlotMachineInfo(reelColumn, reelRow, slotOrientationType, jackpotWinType)
{
    public readonly BoundEvent OnExtraSetting = new();

    public bool IsFixedLink { get; private set; }

    public override void SetData(SpinData spinData, int machineCount, int reelColumn, int reelRow, bool includeFeatureToLineWin)
    {
        IsFixedLink = false;
        base.SetData(spinData, machineCount, reelColumn, reelRow, includeFeatureToLineWin);
    }

    /// <summary>At the end of a link the displays keep what is about to be won.</summary>
    public override void SetJackpotCoins(long[]? jackpotList, long[]? averageJackpotList, SpinResult? spinResult)
    {
        // A bet that is changed after the link brings its own jackpots.
        bool keepsShown = IsLinkRespinEnd && spinResult is not null;
        SetJackpotCoins(false, jackpotList, keepsShown ? [] : jackpotCoins, finalJackpotCoins, null);
        SetJackpotCoins(false, averageJackpotList, keepsShown ? [] : averageJackpotCoins, averageFinalJackpotCoins, null);
    }

    public override void SetLinkRespin(int respinCount, int respinRemainCount)
    {
        if (!IsFixedLink)
            base.SetLinkRespin(respinCount, respinRemainCount);
    }

    public override void SetExtras(long[]? data)
    {
        base.SetExtras(data);
        OnExtraSetting.Invoke();
    }

    public void OnStartFixedLink()
    {
        IsFixedLink = IsLinkRespinStart = true;
        IsLinkRespinEnd = false;
    }

    public void OnEndFixedLink()
    {
        IsLinkRespinStart = false;
        IsLinkRespinEnd = true;
    }

    public void OnInitFixedLink() => IsLinkRespinStart = IsLinkRespinEnd = IsFixedLink = false;

    public void SetFreeAndLinkState() => IsStackedTotalWin = true;
}

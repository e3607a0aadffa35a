/*
 * Turns symbol ids into amounts at the current bet and hands them to the link symbols as the reels
 * add them. Initialize subscribes to the reels of both groups; from then on OnSymbolAdded looks up
 * the value, shows it and sets the symbol's drawing slot. TotalBetChangeUpdateInfo recomputes the
 * amounts in linkSymbolInfoList that the lookups read, so it has to run before they can answer for
 * a new bet. The cached currentReelgroup chooses between main-reel and link handling, and follows
 * the pot feature only when UpdateReelGroup is called.
 */
namespace SlotGame.Machine.S1061;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Knows the kinds of link symbols and their worth at the bet, and labels each one that a reel adds.</summary>
public sealed class LinkSymbolManager1061 : Component
{
    const int NORMAL_REEL_INDEX = 0, LINK_REEL_INDEX = 1;
    const string normalLinkSymbolKeyID = "23";

    public enum LinkSymbolType
    {
        DP = 0,
        Jackpot = 1,
        Unlock = 2,
        Upgrade = 3,
    }

    public LinkSymbolInfo[] linkSymbolInfoList = [];

    /// <summary>The main reels, and the cells of the link.</summary>
    public ReelGroup[] featureReelGroups = [];

    DirectPayData? directPayData;
    ExtraInfo1061 extraInfo;
    ReelGroup currentReelgroup;
    int linkWheelSymbolShowingCount;

    public static LinkSymbol1061? GetLinkSymbol(Symbol symbol) => symbol.isLink ? symbol.GetComponent<LinkSymbol1061>() : null;

    /// <summary>What a pot's coin is in the link.</summary>
    public static string ParseNormalLinkSymbolID(string id) => normalLinkSymbolKeyID[(id[0] - '0') % 2] + id[1..];

    /// <summary>
    /// The group list must already hold both groups, and extraInfo is stored first because
    /// UpdateReelGroup reads the pot feature from it. Each call adds another handler to the reels.
    /// </summary>
    public void Initialize(DirectPayData? directPayData, ExtraInfo1061 extraInfo)
    {
        this.directPayData = directPayData;
        this.extraInfo = extraInfo;
        // Index() runs inside each group, so reel indices start again at 0 in the second group.
        foreach ((int reelIndex, ReelGroup.ReelInfo info) in featureReelGroups.SelectMany(group => group.reelInfoList.Index()))
            info.reel.OnSymbolAdded.Add(added => OnSymbolAdded(reelIndex, info.reel, added.symbol));
        UpdateReelGroup();
    }

    public void UpdateReelGroup() => currentReelgroup = featureReelGroups[extraInfo.CurrentPotFeature == PotFeatureType.None ? NORMAL_REEL_INDEX : LINK_REEL_INDEX];

    public void TotalBetChangeUpdateInfo(long totalBet) => Array.ForEach(linkSymbolInfoList, info => info.SetDirectPay(directPayData, totalBet));

    public LinkSymbolInfo? GetLinkSymbolInfo(string id)
    {
        foreach (LinkSymbolInfo info in linkSymbolInfoList)
            if (info.id == id)
                return info;
        return null;
    }

    /// <summary>
    /// Values below 1 are matched as jackpot types, others as coin amounts. If two entries pay the
    /// same, the first in the list wins.
    /// </summary>
    public LinkSymbolInfo? GetLinkSymbolInfo(long resultValue) =>
        Array.Find(linkSymbolInfoList, info => resultValue < 1 ? (long)info.jackpotType == resultValue : info.GetDirectPay(resultValue));

    /// <summary>Its coins, or its jackpot type.</summary>
    public long GetValue(string id) => GetLinkSymbolInfo(id)?.DP ?? 0;

    /// <summary>A key shows any amount while it passes by, and its cell's when it lands.</summary>
    public void OnSymbolAdded(int reelIndex, BaseReel reel, Symbol symbol)
    {
        if (GetLinkSymbol(symbol) is not { } link)
            return;
        // Only a key on a slowing reel takes the respin record; without a positive PayValue there,
        // the value of the symbol's id is shown.
        bool useRespinInfo = reel.CurrentState == ReelState.Slowdown && link.IsUnlock;
        link.Show(useRespinInfo && extraInfo.GetRespinInfo(reelIndex) is { PayValue: > 0 } record ? record.PayValue : GetValue(symbol.id));
        if (currentReelgroup == featureReelGroups[LINK_REEL_INDEX])
            UpdateShowingWheelSymbol_Link(link, reelIndex);
        else if (link is LinkWheelSymbol1061)
            UpdateShowingWheelSymbol_Normal(link);
    }

    /// <summary>
    /// Cells are numbered row by row: with 5 columns, index 12 is in row 2. The reel's target mask
    /// must be set beforehand, because backOrder is read from it.
    /// </summary>
    public void UpdateShowingWheelSymbol_Link(LinkSymbol1061 linkSymbol, int reelIndex) =>
        linkSymbol.OnSymbolAddedLink(reelIndex / Sheet1061.Columns, ((VerticalReel1061)featureReelGroups[LINK_REEL_INDEX].GetReel(reelIndex)!).GetTargetMask()!.backOrder);

    void UpdateShowingWheelSymbol_Normal(LinkSymbol1061 linkSymbol)
    {
        // The slot goes round: with 4 rows, successive wheels get 0, 1, 2, 3 and then 0 again.
        linkSymbol.OnSymbolAdded(linkWheelSymbolShowingCount);
        linkWheelSymbolShowingCount = (linkWheelSymbolShowingCount + 1) % currentReelgroup.Row;
    }

    [AuthoredRecord]
    public sealed class LinkSymbolInfo
    {
        /// <summary>Pays count in hundredths of the bet.</summary>
        const long PayUnits = 100;

        public string id = "";
        public LinkSymbolType type;
        public PotFeatureType potType;
        public LinkSymbol1061.JackpotValueType jackpotType;

        public long DP { get; private set; }

        public bool IsDirectPayType => type == LinkSymbolType.DP;

        public bool IsjackpotType => type == LinkSymbolType.Jackpot;

        public bool IsUnlock => type == LinkSymbolType.Unlock;

        public bool IsUpgrade => type == LinkSymbolType.Upgrade;

        public bool IsWheelType => IsjackpotType && jackpotType == LinkSymbol1061.JackpotValueType.Wheel;

        public bool GetDirectPay(long value) => value == DP;

        /// <summary>
        /// Multiplies before it divides: a pay of 250 at a bet of 2,000 gives 250 * 2,000 / 100 =
        /// 5,000, with any fraction cut off. Without a matching symbol or pay, DP keeps its
        /// previous value.
        /// </summary>
        public void SetDirectPay(DirectPayData? data, long totalBet)
        {
            // A key borrows the pay of a coin drawn at random, so its amount can differ from one
            // call to the next.
            string wanted = IsUnlock ? $"{Sheet1061.Coin + Chance.Range(0, Sheet1061.Worths.Length)}" : id;
            int index = Array.FindIndex(data?.syms ?? [], symbol => $"{symbol}" == wanted);
            if (IsjackpotType)
                DP = (long)jackpotType;
            else if (index >= 0 && index < data!.pays?.Length)
                DP = data.pays[index] * totalBet / PayUnits;
        }

        public override string ToString() => $"ID {id}, DP {DP}";
    }
}

/*
 * Ties symbol ids to what they are worth and labels link symbols as the reels add them. Initialize
 * hooks the reels of the feature groups, OnChangeFeatureState tells whether a link is on, and
 * TotalBetChangeUpdateInfo fills in the coin ladders for a bet. Until that has run, coin kinds are
 * worth 0. OnSymbolAdded then joins the kind's own value with the server's record for the cells
 * that land.
 */
namespace SlotGame.Machine.S1052;

using Pelmora.Contract;
using Pelmora.Engine;
using FeatureKind = SlotMachine1052.FeatureKind;

/// <summary>Knows the kinds of link symbols, and labels each one that a reel adds.</summary>
public sealed class LinkSymbolManager1052 : Component
{
    public const string NORMAL_WHEEL_SYMBOL_ID = "34", WHEEL_SYMBOL_ID = "33", SKIN_NORMAL = "normal";

    public enum LinkSymbolType
    {
        DP = 0,
        Jackpot = 1,
    }

    /// <summary>
    /// The order counts: where several kinds match, GetLinkSymbolInfo takes the first, and the
    /// search for a held jackpot takes the last.
    /// </summary>
    public LinkSymbolInfo[] linkSymbolInfoList = [];

    /// <summary>By feature kind.</summary>
    public ReelGroup[] featureReelGroups = [];

    DirectPayData? directPayData;
    ExtraInfo1052 extraInfo;
    FeatureKind currentFeature;

    bool IsLink => currentFeature is FeatureKind.Link or FeatureKind.SuperLink;

    public static LinkSymbol1052? GetLinkSymbol(Symbol symbol) => symbol.isLink ? symbol.GetComponent<LinkSymbol1052>() : null;

    public void Initialize(DirectPayData? directPayData, ExtraInfo1052 extraInfo)
    {
        this.directPayData = directPayData;
        this.extraInfo = extraInfo;
        // Feature kinds can share a group; without Distinct its reels would get the handler twice.
        foreach (ReelGroup group in featureReelGroups.Distinct())
            foreach ((int reelIndex, ReelGroup.ReelInfo info) in group.reelInfoList.Index())
                info.reel.OnSymbolAdded.Add(added => OnSymbolAdded(reelIndex, info.reel, added.symbol, added.reelStripIndex));
    }

    public void OnChangeFeatureState(FeatureKind kind) => currentFeature = kind;

    public void TotalBetChangeUpdateInfo(long totalBet)
    {
        foreach (LinkSymbolInfo info in linkSymbolInfoList)
            info.SetDirectPay(directPayData, totalBet);
    }

    public LinkSymbolInfo? GetLinkSymbolInfo(string id) => Array.Find(linkSymbolInfoList, info => info.id == id);

    /// <summary>
    /// So -5 finds the first Mini kind that is not sticky, and 5000 the first kind whose ladder
    /// starts at 5000; later steps are not matched.
    /// </summary>
    public LinkSymbolInfo? GetLinkSymbolInfo(long resultValue) =>
        Array.Find(linkSymbolInfoList, info => resultValue < 1 ? !info.isSticky && info.jackpotType == resultValue : info.GetDirectPay(resultValue));

    /// <summary>The kind that a held symbol of this value is shown as.</summary>
    public LinkSymbolInfo? GetLinkStickySymbolInfo(long resultValue, bool isSticky) => resultValue switch
    {
        > 0 => Array.Find(linkSymbolInfoList, info => info.isSticky && info.GetDirectPay(resultValue)) ?? Array.Find(linkSymbolInfoList, info => info.isSticky),
        Sheet1052.WheelPay => GetLinkSymbolInfo(isSticky ? WHEEL_SYMBOL_ID : NORMAL_WHEEL_SYMBOL_ID),
        _ => Array.FindLast(linkSymbolInfoList, info => info.isSticky && info.IsjackpotType && info.jackpotType == resultValue),
    };

    public long GetValue(string id) => GetLinkSymbolInfo(id)?.DP ?? 0;

    public int GetCount(string id) => GetLinkSymbolInfo(id) is { isSticky: true } ? Sheet1052.BadgeCount : 0;

    /// <summary>What lands shows the server's value and badge; what only passes by shows those of its kind.</summary>
    void OnSymbolAdded(int reelIndex, BaseReel reel, Symbol symbol, int reelStripIndex)
    {
        if (GetLinkSymbol(symbol) is not { } link || GetLinkSymbolInfo(symbol.id) is not { } kind)
            return;
        // Distance from the stop: with a stop at 10, strip index 12 is row 2, which is seen if the
        // reel shows three rows or more.
        int row = reel.reelStrip.GetValidIndex(reelStripIndex - reel.StopIndexOnReelStrip);
        // In a link, or before the reel slows down, the symbol counts as passing by and no record
        // is read.
        bool lands = !IsLink && reel.CurrentState == ReelState.Slowdown && row < reel.mainSymbolsLength;
        ExtraInfo1052.RespinInfo? cell = lands ? extraInfo.GetRespinInfo(reelIndex, row) : null;
        link.Show(cell is { PayValue: > 0 } && kind.IsDirectPayType ? cell.PayValue : kind.DP);
        // In a link the count is 0. Elsewhere the server's count wins, even when it is 0, and the
        // kind's own is used if there is no record.
        link.SetBadgeCount(IsLink ? 0 : cell?.BedgeCount ?? GetCount(symbol.id), !IsLink && kind.isSticky, !IsLink);
        link.SetSkin(SKIN_NORMAL);
    }

    [AuthoredRecord]
    public sealed class LinkSymbolInfo
    {
        public string id = "";
        public bool isSticky;
        public LinkSymbolType type;

        /// <summary>One of <see cref="LinkSymbol1052.JackpotValueType"/>; 0 for coins.</summary>
        public int jackpotType;

        readonly List<long> dpList = [];

        /// <summary>The first step of its ladder, or its jackpot type.</summary>
        public long DP => IsjackpotType ? jackpotType : dpList.FirstOrDefault();

        public bool IsjackpotType => type == LinkSymbolType.Jackpot;
        public bool IsDirectPayType => type == LinkSymbolType.DP;
        public bool IsWheelType => jackpotType == (int)LinkSymbol1052.JackpotValueType.Wheel;

        public bool GetDirectPay(long value) => dpList.Count > 0 && value == DP;

        /// <summary>
        /// With steps 100, 200 and 300, the value 100 gives 200 and 300 stays 300; an unknown value
        /// gives 200, as IndexOf returns -1. Needs two steps or more, or Math.Clamp throws.
        /// </summary>
        public long GetNextDP(long value) => dpList[Math.Clamp(dpList.IndexOf(value) + 1, 1, dpList.Count - 1)];

        public void SetDirectPay(DirectPayData? directPayData, long totalBet)
        {
            int index = Array.FindIndex(directPayData?.syms ?? [], symbol => $"{symbol}" == id);
            // An id without pay data keeps the list it had. An index of 0 or more also proves that
            // directPayData is not null.
            if (IsjackpotType || index < 0 || index >= directPayData!.pays!.Length)
                return;
            dpList.Clear();
            dpList.AddRange(Enumerable.Range(0, Sheet1052.LadderSteps).Select(step => Sheet1052.Ladder(directPayData.pays[index], step, totalBet)));
        }
    }
}

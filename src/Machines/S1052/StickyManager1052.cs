/*
 * Lays copies of link symbols over their cells as the server's records demand, and lists them in
 * stickySymbolList, at most one for each cell. OnChangeFeature picks the reel group and roots
 * through currentInfo and then rebuilds or relabels the links. OnSticky decides for one cell
 * whether its symbol is held or left loose. UpdateStickySymbolBefore counts the badges down and
 * releases spent symbols, while UpdateStickySymbol refreshes those still held. Initialize has to
 * run before these, since they read the records through extraInfo.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using FeatureKind = SlotMachine1052.FeatureKind;

/// <summary>Keeps link symbols on the board across spins, as copies laid over the cells. The server's records say which ones.</summary>
public sealed partial class StickyManager1052 : Component
{
    const string EMPTY_SYMBOL_ID = "0", SKIN_WILD_LINK = "wildLink", SKIN_WILD = "wild";
    const SymbolVisualType loopVisual = SlotMachine1052.loopVisual, STICKY_SYMBOL_VISUAL_EFFECT = SymbolVisualType.Etc3;

    public StickyFeatureInfo[] stickyFeatureInfos = [];

    readonly List<StickyLinkSymbol> stickySymbolList = [];

    /// <summary>The board before the bet was changed, without its link symbols.</summary>
    readonly Dictionary<(int Reel, int Row), string> saveSymsList = [];

    /// <summary>
    /// Null until a feature with an entry in stickyFeatureInfos begins; Kind is None till then, and
    /// Group can't be read.
    /// </summary>
    StickyFeatureInfo? currentInfo;
    ExtraInfo1052 extraInfo;
    LinkSymbolManager1052 linkSymbolManager;

    public int CellCount => Group.Column * Group.Row;

    FeatureKind Kind => currentInfo?.featureKind ?? FeatureKind.None;
    ReelGroup Group => currentInfo!.reelGroup;
    bool IsLink => Kind is FeatureKind.Link or FeatureKind.SuperLink;
    bool IsFree => Kind is FeatureKind.Free or FeatureKind.SuperFree;
    bool IsSuper => Kind is FeatureKind.SuperLink or FeatureKind.SuperFree;

    public void Initialize(LinkSymbolManager1052 linkManager, ExtraInfo1052 extraInfo)
    {
        linkSymbolManager = linkManager;
        this.extraInfo = extraInfo;
    }

    public IReadOnlyList<StickyLinkSymbol> GetStickySymbols() => stickySymbolList;

    public void OnChangeFeature(FeatureKind next)
    {
        FeatureKind last = Kind;
        if (next == last)
            return;
        bool isPrevLink = IsLink;
        // Runs while currentInfo still names the old feature, because the copies lie on that
        // feature's reels. Going back to Normal from Free or Wheel leaves the reel symbols as they
        // are.
        RemoveStickySymbol(true, next == FeatureKind.Normal && last is FeatureKind.Free or FeatureKind.Wheel);
        saveSymsList.Clear();
        // A feature without an entry keeps the old info, so Kind goes on reporting the feature
        // before it.
        currentInfo = Array.Find(stickyFeatureInfos, info => info.featureKind == next) ?? currentInfo;
        // Coming from a link, free spins only relabel the links on their board. Coming from
        // elsewhere with IsLinkNextFree set, they lay nothing.
        if (IsFree && isPrevLink)
            RelabelAfterLink();
        else if (!IsFree || !extraInfo.IsLinkNextFree)
            SetSticky();
    }

    /// <param name="init">The cell hasn't just landed: it is laid from its record.</param>
    public IEnumerator OnSticky(BaseReel reel, int reelIndex, int mainSymbolIndex, bool init)
    {
        while (reel.IsBusy)
            yield return null;
        Symbol shown = reel.GetMainSymbol(mainSymbolIndex, true);
        if (extraInfo.GetRespinInfo(reelIndex, mainSymbolIndex) is not { } record)
            yield break;
        // A cell laid from a record with a value, or one that lands in a link feature, takes its
        // kind from that value. Otherwise the id of the symbol shown decides.
        LinkSymbolManager1052.LinkSymbolInfo? kind = (init ? record.PayValue != 0 : IsLink)
            ? linkSymbolManager.GetLinkStickySymbolInfo(record.PayValue, record.BedgeCount > 0)
            : linkSymbolManager.GetLinkSymbolInfo(shown.id);
        if (kind is null)
            yield break;
        ReelCell cell = new(reel, reelIndex, mainSymbolIndex);
        // A copy already lies here, so only its badge and value change; Hold would lay another
        // one.
        if (!init && cell.IsSticky)
            SetLinkSymbol(shown, record);
        else if (IsStickyEnable(record))
            Hold(cell, kind, record);
        else
            LeaveLoose(cell, init);
    }

    /// <summary>A new badge sets all of them back.</summary>
    public void OnUpdateAppearSymbol(Symbol symbol)
    {
        LinkSymbol1052 link = LinkSymbolManager1052.GetLinkSymbol(symbol)!;
        link.OnAppear();
        if (link.GetBadgeCount() < 1)
            return;
        link.UpgradeBadgeCount();
        SyncStickySymbolCount(true);
    }

    public void UpdateStickySymbolBefore()
    {
        // With the saved board gone, the next bet change takes a new one.
        saveSymsList.Clear();
        foreach (StickyLinkSymbol held in stickySymbolList)
            held.symbol.DecreaseBadgeCount();
        // Gives all held symbols the highest count left, so they are released together: 2 and 1
        // after the decrease become 2 and 2, and the removal takes them only once the highest is
        // below 1.
        SyncStickySymbolCount(false);
        RemoveStickySymbol(false, false);
    }

    public void UpdateStickySymbol()
    {
        foreach (StickyLinkSymbol held in stickySymbolList)
        {
            if (extraInfo.GetRespinInfo(held.ReelIndex, held.MainSymbolIndex) is { } record)
                held.UpdateInfo(record.PayValue, IsFree);
            held.symbol.ScaleUp(held == stickySymbolList[0]);
            held.symbol.Symbol.SetVisual(STICKY_SYMBOL_VISUAL_EFFECT, 0);
            held.symbol.SetAnimation("Loop", true);
        }
    }

    public void ScaleUp() => stickySymbolList.ForEach(held => held.symbol.ScaleUp(false));

    public void ScaleDown() => stickySymbolList.ForEach(held => held.ScaleDown());

    /// <summary>Every bet has held symbols of its own.</summary>
    public void OnTotalBetChanged()
    {
        if (currentInfo is null)
            return;
        // Saved once, so trying several bets in a row keeps the first board. Links are saved as
        // ordinary symbols, which LeaveLoose puts back where the new bet holds nothing.
        if (saveSymsList.Count == 0)
            foreach (ReelCell cell in ReelCell.AllOf(Group))
                saveSymsList[(cell.Column, cell.Row)] = cell.Landed.isLink ? SlotMachine1052.DrawOrdinaryID() : cell.Landed.id;
        RemoveStickySymbol(true, true);
        SetSticky();
    }

    /// <summary>
    /// Normal goes by the badges, link and free features by the value, and other kinds hold
    /// nothing.
    /// </summary>
    bool IsStickyEnable(ExtraInfo1052.RespinInfo record) => Kind == FeatureKind.Normal ? record.BedgeCount > 0 : (IsLink || IsFree) && record.PayValue != 0;

    void SetSticky()
    {
        if (!IsLink)
            foreach (ReelCell cell in ReelCell.AllOf(Group))
                StartRoutine(OnSticky(cell.Reel, cell.Column, cell.Row, true));
    }

    /// <summary>
    /// Links held before the link feature were written onto these reels when it began, so no copies
    /// are laid here and stickySymbolList stays empty.
    /// </summary>
    void RelabelAfterLink()
    {
        foreach (ReelCell cell in ReelCell.AllOf(Group).Where(cell => cell.Shown.isLink))
            if (extraInfo.GetRespinInfo(cell.Column, cell.Row) is { } record)
            {
                SetLinkSymbol(cell.Shown, record);
                cell.Shown.SetVisual(loopVisual, 0);
            }
    }

    void Hold(ReelCell cell, LinkSymbolManager1052.LinkSymbolInfo kind, ExtraInfo1052.RespinInfo record)
    {
        Symbol held = CreateStickySymbol(cell, kind, 0);
        SetLinkSymbol(held, record);
        SetStickyInfo(held, cell);
        StartWheelSymbol(cell, held);
        // Comes last because StartWheelSymbol still reads the landed wheel. The empty symbol keeps
        // the reel's own link from lying under its copy.
        if (IsLink)
            cell.Reel.ChangeMainSymbol(cell.Row, EMPTY_SYMBOL_ID);
    }

    /// <summary>
    /// Only a bet change fills saveSymsList, so after a feature change a loose link stays, with the
    /// normal skin, no badge and the value that belongs to its id.
    /// </summary>
    void LeaveLoose(ReelCell cell, bool init)
    {
        if (init && cell.Landed.isLink && saveSymsList.TryGetValue((cell.Column, cell.Row), out string? saved))
            cell.Reel.ChangeMainSymbol(cell.Row, saved);
        if (LinkSymbolManager1052.GetLinkSymbol(cell.Landed) is not { } link)
            return;
        link.SetSkin(LinkSymbolManager1052.SKIN_NORMAL);
        link.SetBadgeCount(0, false, false);
        link.Show(linkSymbolManager.GetValue(cell.Landed.id));
        cell.Landed.SetVisual(loopVisual, 0);

        // It turns until the next spin stops it.
        (link as LinkReelSymbol1052)?.OnWheelStart();
    }

    /// <summary>
    /// Index 0 serves a plain held link and 1 a link merged with a wild. The landed wheel is
    /// stopped, so that only the copy turns.
    /// </summary>
    Symbol CreateStickySymbol(ReelCell cell, LinkSymbolManager1052.LinkSymbolInfo kind, int visualIndex)
    {
        Symbol held = Lay(cell, kind.id, kind.IsWheelType);
        held.AddSubstituteVisual(SymbolVisualType.Idle, visualIndex, loopVisual, visualIndex);
        held.SetVisual(loopVisual, visualIndex);
        (LinkSymbolManager1052.GetLinkSymbol(cell.Landed) as LinkReelSymbol1052)?.StopWheelReel(false);
        return held;
    }

    /// <summary>Held symbols lie outside of the reels' window, row by row.</summary>
    Symbol Lay(ReelCell cell, string id, bool isWheel)
    {
        // In a link feature each reel is one cell, numbered row by row: with five columns, reel 7
        // lies in row 7 / 5 = 1. Elsewhere Row counts from the bottom but the roots from the top:
        // of four rows, Row 3 gives 4 - 1 - 3 = 0.
        int row = IsLink ? cell.Column / Sheet1052.Columns : cell.Reel.mainSymbolsLength - 1 - cell.Row;
        Symbol held = cell.Hold(id);
        held.Transform.SetParent((isWheel ? currentInfo!.stickyWheelRoots : currentInfo!.stickyRoots)[row], false);
        held.Transform.SetAsFirstSibling();
        held.Transform.Position = cell.Reel.GetMainSymbolWoldPosition(cell.Row) with { Z = -1 };
        return held;
    }

    void SetLinkSymbol(Symbol symbol, ExtraInfo1052.RespinInfo record)
    {
        LinkSymbol1052? link = LinkSymbolManager1052.GetLinkSymbol(symbol);
        link?.SetBadgeCount(record.BedgeCount, Kind == FeatureKind.Normal, false);
        link?.Show(record.PayValue);
    }

    void SetStickyInfo(Symbol symbol, ReelCell cell)
    {
        bool isWildCombine = IsSuper && extraInfo.IsLinkSymbolCombineWild(cell.Column, cell.Row);
        StickyLinkSymbol held = new(LinkSymbolManager1052.GetLinkSymbol(symbol)!, cell.Column, cell.Row, isWildCombine);
        held.symbol.SetSkin(GetSkinName(isWildCombine));
        stickySymbolList.RemoveAll(other => other.ReelIndex == cell.Column && other.MainSymbolIndex == cell.Row);
        stickySymbolList.Add(held);
    }

    string GetSkinName(bool isWildCombine) => !isWildCombine ? LinkSymbolManager1052.SKIN_NORMAL : IsLink ? SKIN_WILD_LINK : SKIN_WILD;

    static void StartWheelSymbol(ReelCell cell, Symbol held)
    {
        if (LinkSymbolManager1052.GetLinkSymbol(held) is not LinkReelSymbol1052 wheel)
            return;
        wheel.OnWheelStart();
        // The copy goes on from the landed wheel's strip index, so the turning doesn't jump when
        // it takes over.
        if (LinkSymbolManager1052.GetLinkSymbol(cell.Landed) is LinkReelSymbol1052 landed)
            wheel.SetReelStripIndex(landed.GetReelStripIndex());
    }

    void SyncStickySymbolCount(bool isReset)
    {
        // DefaultIfEmpty gives 0 for an empty list, on which Max would throw.
        int count = isReset ? Sheet1052.BadgeCount : stickySymbolList.Select(held => held.symbol.GetBadgeCount()).DefaultIfEmpty().Max();
        foreach (StickyLinkSymbol held in stickySymbolList)
        {
            held.symbol.SetBadgeCount(count, true, false);
            if (count == Sheet1052.BadgeCount)
                held.symbol.UpgradeBadgeCount();
        }
    }

    /// <param name="keepsCells">Otherwise a released symbol stays to be seen on its reel.</param>
    void RemoveStickySymbol(bool allClear, bool keepsCells)
    {
        // FindAll returns a new list, so entries can be removed during the loop.
        foreach (StickyLinkSymbol held in stickySymbolList.FindAll(held => allClear || held.symbol.GetBadgeCount() < 1))
        {
            BaseReel reel = Group.GetReel(held.ReelIndex)!;
            long value = held.symbol.GetValue();
            // In a link feature the cell below was emptied, so an ordinary symbol fills it.
            // Elsewhere the held id goes onto the reel, and the symbol keeps its value without a
            // badge.
            if (!keepsCells && LinkSymbolManager1052.GetLinkSymbol(reel.ChangeMainSymbol(held.MainSymbolIndex, IsLink ? SlotMachine1052.DrawOrdinaryID() : held.symbol.Symbol.id)) is { } left)
            {
                left.SetSkin(LinkSymbolManager1052.SKIN_NORMAL);
                left.SetBadgeCount(0, false, true);
                left.Show(value);
            }
            reel.RemoveStickyMainSymbol(held.MainSymbolIndex, true);
            stickySymbolList.Remove(held);
        }
    }

    [AuthoredRecord]
    public sealed class StickyFeatureInfo
    {
        public FeatureKind featureKind;
        public ReelGroup reelGroup;

        /// <summary>One for each row, from the top.</summary>
        public Transform[] stickyRoots = [], stickyWheelRoots = [];
    }

    public sealed record StickyLinkSymbol(LinkSymbol1052 symbol, int ReelIndex, int MainSymbolIndex, bool IsWildCombine)
    {
        /// <summary>
        /// True until the first UpdateInfo, so a symbol that was only just held isn't scaled down.
        /// </summary>
        bool isFirstShow = true;

        public void UpdateInfo(long value, bool isFree)
        {
            isFirstShow = false;
            if (isFree || symbol.GetBadgeCount() > 0)
                symbol.Show(value);
        }

        public void ScaleDown()
        {
            if (!IsWildCombine && !isFirstShow)
                symbol.ScaleDown();
        }
    }
}

/*
 * Builds the popup that sets the benefits of the classes side by side. The bundle's callback makes
 * the popup, lays the player's standing on the left and a paged table on the right, and fills the
 * popup's fields on the way. Names, stripes, numbers and support signs have different parents and
 * line up only because all of them take their place from RowY and ColumnX. PointGauge and Classes
 * also serve the popups in VipNotices.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>The table of what each class brings, beside the player's way to the next.</summary>
public static class VipBenefitScreen
{
    const float ColumnWidth = 150, RowHeight = 32, HeadHeight = 104, NameWidth = 210;

    /// <summary>In the order of <see cref="VipBenefitPopupColumn.infoTexts"/>, and the support.</summary>
    static readonly string[] rows =
    [
        "COIN PACKAGES", "VIP POINTS", "DAILY BONUS", "SHOP BONUS", "DAILY MISSION", "MISSION PASS", "TIDOR BLITZ", "CLAM HARVEST",
        "CAPTAIN'S OFFER", "FREE COINS", "GOLDEN CHEST", "OBSIDIAN CHEST", "SEA", "FAN PAGE GIFT", "VIP SUPPORT",
    ];

    public static readonly ContentBundle Bundle = new("popup_vip_benefit", bundle =>
    {
        VipBenefitPopup popup = Template.Ui<VipBenefitPopup>();
        popup.orientation = PopupOrientationType.LandscapeOnly;
        RectTransform root = popup.Box("root").Filling(), content = root.Box("content");
        Image window = content.Picture(Art.Popup(Tone.Purple), 1250, 676).At(0, -18);
        window.HitTarget = true;
        AddStanding(popup, window.Box("standing").At(-438, 0));
        AddTable(popup, window.Box("table").At(256, -2));
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 8, 22).Click(popup.Close);
        popup.OpensAfterLoading(root, content);
        bundle.Add(popup);
    });

    /// <summary>
    /// Enum.GetValues sorts by number, so columns and emblems follow the ascending value of the
    /// class. Each call builds a new array.
    /// </summary>
    internal static VipClassType[] Classes => [.. Enum.GetValues<VipClassType>().Where(kind => kind != VipClassType.none)];

    /// <summary>
    /// With 15 rows this is 104 + 15 * 32 = 584, the head included.
    /// </summary>
    static float TableHeight => HeadHeight + rows.Length * RowHeight;

    /// <summary>The player's emblem, large, over the gauge to the next class.</summary>
    internal static VipPointGauge PointGauge(this Component parent)
    {
        const float Emblem = 170;
        VipPointGauge gauge = parent.Child<VipPointGauge>("points");
        gauge.Rays(Color.Hex("ffd98a90"), 300).At(0, 60);
        // Single sets pointText and leaves; any other value goes on to the emblem toggles, xpGauge
        // and xpText. A further gauge type would therefore overwrite those fields with its own
        // parts.
        gauge.xpStatusVisibleToggle = gauge.Choice<VipPointGaugeType>((box, type) =>
        {
            if (type == VipPointGaugeType.Single)
            {
                box.Picture(Art.Vip((int)VipClassType.black_diamond, Emblem)).At(0, 60).Breathing();
                box.Label("THE HIGHEST CLASS", 22).At(0, -44);
                gauge.pointText = box.Number("(+9,999,999)", 32).At(0, -82);
                return;
            }
            gauge.currVipClassToggle = box.VipEmblems(Emblem).At(0, 60).Breathing();
            box.Label("TO THE NEXT CLASS", 18).At(0, -42).Tinted(ShopParts.Pale);
            gauge.xpGauge = box.Gauge(232, Tone.Gold, 32).At(-18, -74);
            gauge.nextVipClassToggle = box.VipEmblems(60).At(112, -72);
            gauge.xpText = box.Label("99% (199,999/200,000)", 21).At(0, -112, 270, 28);
        });
        return gauge;
    }

    static void AddStanding(VipBenefitPopup popup, Component side)
    {
        side.Headline("VIP CLUB", "ffd23a", "6422b8", 280, 90).At(0, 252);
        popup.vipPointGauge = side.PointGauge().At(0, 56);
        side.Words("Earn VIP points by leveling up and with every purchase.", 270, 54, 18).At(0, -108).Align = TextAlign.MiddleCenter;
        Image top = side.Picture(Art.Well(Tone.Purple), 284, 84).At(0, -182);
        top.Picture(Art.Vip((int)VipClassType.black_diamond, 60)).At(-104, 0);
        top.Words("BLACK DIAMOND must be earned again every year.", 196, 70, 17).At(32, 0);
        popup.blackDiamondInfoPanel = top.SceneObject;
        Button ahead = popup.vipResetKickOffButton = side.Button("", Tone.Coral, 280).At(0, -264).Click(popup.VipResetKickOffPopup);
        ahead.Label("GET AHEAD IN", 23).At(-34, 4);
        popup.yearText = ahead.Number("2000", 26).At(78, 4);
    }

    static void AddTable(VipBenefitPopup popup, Component table)
    {
        const float PageWidth = VipBenefitPopup.ClassesPerPage * ColumnWidth;
        Image ground = table.Picture(Art.Well(Tone.Purple), PageWidth + NameWidth + 50, TableHeight + 14).At(-NameWidth / 2 + 6, 0);
        foreach ((int row, string name) in rows.Index())
        {
            if (row % 2 == 0)
                table.Picture(Art.White(), PageWidth + NameWidth + 30, RowHeight).At(-NameWidth / 2 + 6, RowY(row)).Tinted(Color.Hex("ffffff16"));
            table.Label(name, 20).Left().At(-PageWidth / 2 - NameWidth + 6, RowY(row));
        }
        // The middle of the head: (584 - 104) / 2 = 240, which is 52 below the top edge at 292.
        table.Title("BENEFITS", 32).Left().At(-PageWidth / 2 - NameWidth + 6, (TableHeight - HeadHeight) / 2);

        PageView pages = table.Child<PageView>("pages").Sized(PageWidth, TableHeight);
        pages.Add<ClipRect>();
        pages.moveTime = 0.4f;
        // The strip is as wide as all classes together, while the view and its clip are one page
        // wide. Pinned to the left, it starts with the first classes in sight.
        RectTransform strip = pages.content = pages.Box("classes", Classes.Length * ColumnWidth, TableHeight).Pinned(Side.Left);
        // The choice is keyed by the enum's names, so each name is parsed back to find the column
        // it lies on.
        popup.highlightVisibleToggle = strip.Choice(Classes.Select(kind => $"{kind}"), (box, name) =>
            box.Picture(Art.Panel(Tone.Gold), ColumnWidth, TableHeight + 6).At(ColumnX(Enum.Parse<VipClassType>(name)), -1).Tinted(Color.Hex("ffffff80")));
        foreach (VipClassType kind in Classes)
        {
            VipBenefitPopupColumn column = strip.Child<VipBenefitPopupColumn>($"{kind}").At(ColumnX(kind), 0);
            column.Picture(Art.Vip((int)kind, 72)).At(0, TableHeight / 2 - 42);
            column.Label($"{kind}".Replace('_', ' ').ToUpperInvariant(), 18).At(0, TableHeight / 2 - 90, ColumnWidth - 14, 24);
            column.infoTexts = [.. rows.SkipLast(1).Select((_, row) => column.Number("+400%", 22).At(0, RowY(row), ColumnWidth - 30, RowHeight - 2))];
            column.supportToggle = column.Choice([VipBenefitPopupColumn.YES, VipBenefitPopupColumn.NO], (box, name) =>
                box.Picture(Art.Sign(name == VipBenefitPopupColumn.YES ? "check" : "minus"), 22, 22)).At(0, RowY(rows.Length - 1));
            popup.vipBenefitPopupColumns.Add(column);
        }
        float headY = (TableHeight - HeadHeight) / 2;
        pages.prevButton = table.RoundButton("back", Tone.Green, 56).At(-PageWidth / 2 - 12, headY);
        pages.nextButton = table.RoundButton("next", Tone.Green, 56).At(PageWidth / 2 + 14, headY - 10);
        ground.Swiped(pages.OnPrevButtonClick, pages.OnNextButtonClick);
        popup.pageViews = [pages];
    }

    /// <summary>
    /// Goes down from the top edge, past the head, to the middle of the row: row 0 gives 292 - 104
    /// - 16 = 172, row 14 gives -276.
    /// </summary>
    static float RowY(int row) => TableHeight / 2 - HeadHeight - (row + 0.5f) * RowHeight;

    /// <summary>
    /// Relies on classes numbered from 1 without gaps. Taking off half of count + 1 centres the
    /// columns on 0: with seven classes the first would stand at (1 - 4) * 150 = -450 and the
    /// fourth at 0. The division is in floats, so an even count keeps its half.
    /// </summary>
    static float ColumnX(VipClassType kind) => ((int)kind - (Classes.Length + 1) / 2f) * ColumnWidth;
}

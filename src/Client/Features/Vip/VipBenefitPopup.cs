/*
 * Shows the VIP classes in columns over several pages, with the player's own progress. Open starts
 * the loading, and OnLoading asks for the profile. OnLoadComplete then blanks the popup and fills
 * it from MyInfo.VipClass. The highlight is set apart from that, by the move event of the first
 * page view.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Nibo.Popup;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;

/// <summary>What each VIP class brings.</summary>
public class VipBenefitPopup : PreLoadingPopup
{
    public const int ClassesPerPage = 4;
    const int December = 12;

    public VipPointGauge vipPointGauge;
    public Button vipResetKickOffButton;
    public Text yearText;

    /// <summary>They turn together; the highlight follows the first.</summary>
    public List<PageView> pageViews = [];

    public SceneObject? blackDiamondInfoPanel;
    public List<VipBenefitPopupColumn> vipBenefitPopupColumns = [];
    public VisibleToggle highlightVisibleToggle;

    public static DateTimeInfo? FakeNow { get; set; }

    /// <summary>Set by test scenes.</summary>
    public bool RunAsFake { get; set; }

    /// <summary>
    /// Class index 5 lies on page 5 / 4 = 1; a negative index counts as 0.
    /// </summary>
    static int PlayersPage => Math.Max(0, MyInfo.VipClass.Index) / ClassesPerPage;

    public static DateTime ReadNow() => DateTimeInfo.OrNow(FakeNow);

    public void Open() => StartLoading();

    public void VipResetKickOffPopup() => Popups.VipResetKickOff().Async();

    /// <summary>
    /// Closing the error closes this popup too, since it has nothing to show.
    /// </summary>
    public void OpenErrorPopup(string message) => Popups.Error(message, ErrorPopup.ActionType.None).OnClose(Close);

    /// <summary>The profile holds the class, the table and the rules of the reset.</summary>
    protected override IEnumerator OnLoading(Action<Result> onResult)
    {
        IRequest<ProfileResponse> request = RunAsFake ? FakeHttpRequester.Instance.Profile() : NetworkSystem.HTTPRequester.Profile();
        // A good answer goes to the common handler, a failure to OpenErrorPopup.
        yield return request.Take(NetworkSystem.HTTPHandler.Do, OpenErrorPopup);
    }

    protected override void OnLoadComplete(Result? result)
    {
        Reset();
        UpdateContent();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // Paired with the removal in OnDisable, so that reopening doesn't add the handler twice.
        // The list needs at least one view.
        pageViews[0].onMove.Add(UpdateHighlightVisible);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        pageViews[0].onMove.Remove(UpdateHighlightVisible);
    }

    void Reset()
    {
        vipPointGauge.Reset();
        DateTime now = ReadNow();
        vipResetKickOffButton.SceneObject.SetActive(now.Month == December);
        // The year in which the next reset falls: in 2030 it reads 2031.
        yearText.Content = $"{now.Year + 1}";
        vipBenefitPopupColumns.ForEach(column => column.Reset());
        highlightVisibleToggle.TurnOff();
    }

    void UpdateContent()
    {
        VipPointGaugeType gaugeType = VipPointGauge.PlayersType;
        vipPointGauge.UpdateContent(gaugeType);
        blackDiamondInfoPanel.OrNull()?.SetActive(gaugeType == VipPointGaugeType.Double);
        foreach ((int index, VipBenefitPopupColumn column) in vipBenefitPopupColumns.Index())
        {
            // A column without a row in the table stays blank from Reset.
            if (MyInfo.VipClass.GetVipBenefitTableInfo(index) is { } row)
                column.UpdateContent(row);
        }
        pageViews.ForEach(view => view.GoTo(PlayersPage));
    }

    /// <summary>
    /// On pages other than the player's it passes -1, which is no class's index.
    /// </summary>
    void UpdateHighlightVisible() => highlightVisibleToggle.TurnOnByIndexInMultiple(pageViews[0].PageIndex == PlayersPage ? MyInfo.VipClass.Index : -1);
}

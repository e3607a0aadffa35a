/*
 * Fills the popup from one AdminEventData, which Open stores and UpdateContent and SendLog read
 * back. The grade, the progress and the slot's picture come from WinEventView.
 */
namespace Keltro.Popup;

using System.Globalization;
using Pelmora.Engine;
using SlotGame;

/// <summary>An event of the operator, with a number of wins to reach.</summary>
public class AdminEventPopup : LoggedAdminPopup
{
    /// <summary>Both have a target for each <see cref="BigwinType"/>.</summary>
    public VisibleToggle challengeTypeVisibleToggle;
    public VisibleToggle winTypeVisibleToggle;
    public Text winCountText;
    public Text currText;
    public Slider winCountSlider;
    public Text rewardText;
    public Text rewardShadowText;

    readonly WinEventView view = new();
    AdminEventData adminEventData = new();

    public void Open(AdminEventData data, Action<bool>? onExecute, Action<bool>? onComplete)
    {
        // Stored before the base opens, since UpdateContent takes what it shows from this field.
        adminEventData = data;
        Open(data.ver, data.btn, null, timeRemainingVisible: true, data.end_ts, onExecute, onComplete);
        // A slot below 1000, or the one already shown, leaves the picture as it is; another is
        // fetched and faded in.
        view.ShowSlot(data.pos, imageLoader!);
    }

    public override void UpdateContent()
    {
        base.UpdateContent();
        // A win type that is null or no name in BigwinType becomes "none".
        string grade = WinEventView.GradeOf(adminEventData);
        challengeTypeVisibleToggle.TurnOnByNameInMultiple(grade);
        winTypeVisibleToggle.TurnOnByNameInMultiple(grade);
        winCountText.Content = $"{adminEventData.win_count}";
        // Progress stops at the target: 7 wins of 5 show as "5 / 5" with a full bar.
        WinEventView.ShowProgress(adminEventData, currText, winCountSlider);
        rewardText.Content = rewardShadowText.Content = "WIN " + adminEventData.reward.ToString("#,##0", CultureInfo.InvariantCulture);
    }

    protected override void SendLog(int buttonType) => KeltroGameLog.Quenlo.EventButton(
        buttonType, adminEventData.id, adminEventData.target1, adminEventData.target2, adminEventData.win_type ?? "", adminEventData.win_count);
}

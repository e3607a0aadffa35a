/*
 * Shows a running event with its grade, progress and slot, all written once in Initialize from the
 * data given. The data is kept, because OnClick passes it on and IsValid asks AdminEventSystem
 * about it.
 */
namespace Keltro.Lobby;

using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;

public sealed class LobbyRollingBannerEventItem : LobbyRollingBannerBaseItem
{
    public Image slotIcon;

    /// <summary>Has a target for each <see cref="BigwinType"/>.</summary>
    public VisibleToggle challengeTypeVisibleToggle;
    public Slider winCountSlider;
    public Text winCountText;

    readonly WinEventView view = new();
    AdminEventData data = new();

    public void Initialize(AdminEventData data)
    {
        this.data = data;
        // No address is given, so the page keeps its template's picture.
        Initialize(null, data.btn);
        challengeTypeVisibleToggle.TurnOnByNameInMultiple(WinEventView.GradeOf(data));
        WinEventView.ShowProgress(data, winCountText, winCountSlider);
        view.ShowSlot(data.pos, slotIcon);
    }

    public override void OnClick()
    {
        base.OnClick();
        AdminEventSystem.Instance.ShowSingle(data);
    }

    public override bool IsValid() => AdminEventSystem.Instance.IsValidData(data);
}

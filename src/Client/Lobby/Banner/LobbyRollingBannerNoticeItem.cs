/*
 * Makes a page of a notice, with picture and button words from its rolling_banner fields. The data
 * is kept because OnClick and IsValid read it later; the banner drops the page once
 * AdminNoticeSystem no longer finds it valid.
 */
namespace Keltro.Lobby;

public sealed class LobbyRollingBannerNoticeItem : LobbyRollingBannerBaseItem
{
    AdminNoticeData data = new();

    public void Initialize(AdminNoticeData data)
    {
        this.data = data;
        Initialize(data.rolling_banner_img, data.rolling_banner_btn);
    }

    /// <summary>A notice without a picture has no popup, and leads to its target at once.</summary>
    public override void OnClick()
    {
        base.OnClick();
        if (!string.IsNullOrEmpty(data.img))
            AdminNoticeSystem.Instance.ShowSingleNotice(data);
        else if (KeltroLink.EstimateAction(data.target1, data.target2, data.link) == KeltroLink.KeltroLinkActionType.Wait)
            StartRoutine(KeltroLink.DoAction(data.target1, data.target2, data.link));
    }

    public override bool IsValid() => AdminNoticeSystem.Instance.IsValidData(data);
}

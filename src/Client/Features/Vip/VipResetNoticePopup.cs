namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>Tells that the VIP points have been reset.</summary>
public class VipResetNoticePopup : VipNewsPopup
{
    public const string KEY_IS_VIP_RESET_NOTICE_OPENED = "k_vr_notice";

    public List<Text> yearTexts = [];

    public static DateTimeInfo? FakeNow { get; set; }

    /// <summary>Whether the player has seen it this year.</summary>
    public static bool IsOpened { get => WasSeen(Key); set => SetSeen(Key, value); }

    static string Key => $"{KEY_IS_VIP_RESET_NOTICE_OPENED}_{ReadNow().Year}";

    public static DateTime ReadNow() => DateTimeInfo.OrNow(FakeNow);

    public override void Open(Action? onGoToCheck)
    {
        base.Open(onGoToCheck);
        IsOpened = true;
        yearTexts.ForEach(text => text.Content = $"{ReadNow().Year}");
    }
}

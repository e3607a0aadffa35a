namespace Keltro.Popup;

/// <summary>Announces the VIP classes.</summary>
public class VipOpenPopup : VipNewsPopup
{
    public const string KEY_IS_VIP_OPENED = "k_is_vip_opened";

    /// <summary>Whether the player has seen it.</summary>
    public static bool IsOpened { get => WasSeen(KEY_IS_VIP_OPENED); set => SetSeen(KEY_IS_VIP_OPENED, value); }

    public override void Open(Action? onGoToCheck)
    {
        base.Open(onGoToCheck);
        IsOpened = true;
    }
}

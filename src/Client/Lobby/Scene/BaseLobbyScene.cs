namespace Keltro.Lobby;

using Keltro.Scene;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>What both lobbies, that of the slots and that under water, have in common: their music steps back behind popups.</summary>
public class BaseLobbyScene : BaseScene
{
    public const float BGM_VOLUME_NORMAL = 1;
    public const float BGM_VOLUME_DOWN = 0.3f;
    const int FrameRate = 60;

    /// <summary>The volume is set in one of them, and the other has music of its own.</summary>
    static readonly string[] loudPopups = ["GameSettingPopup", "TopDollarBonusPopup"];

    protected override void Start()
    {
        ScreenSystem.Instance.SetFrameRate(FrameRate);
        PopupSystem.Instance.onCountChanged += UpdateMusicVolume;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (SoundSystem.InstanceOrNull is { } sounds)
            sounds.BgmVolume = BGM_VOLUME_NORMAL;
        if (PopupSystem.InstanceOrNull is { } popups)
            popups.onCountChanged -= UpdateMusicVolume;
    }

    static void UpdateMusicVolume(int count) =>
        SoundSystem.Instance.BgmVolume = count == 0 || Array.Exists(loudPopups, PopupSystem.Instance.IsOpen) ? BGM_VOLUME_NORMAL : BGM_VOLUME_DOWN;
}

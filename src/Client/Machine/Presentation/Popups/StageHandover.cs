namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>
/// Belongs to the board that tells what a feature has won. If a big win follows at once, the scenery behind the board stays until that
/// covers it, so that the machine doesn't show between the two.
/// </summary>
public sealed class StageHandover : Component
{
    public CanvasGroup scenery;

    PopupBehaviour board;

    protected override void Awake() => board = GetComponent<PopupBehaviour>()!;

    protected override void OnEnable()
    {
        scenery.ignoreParentGroups = false;
        PopupSystem.Instance.onPopupStartClosing += OnPopupStartClosing;
        PopupSystem.Instance.onPopupClose += OnPopupClose;
    }

    protected override void OnDisable()
    {
        PopupSystem.InstanceOrNull?.onPopupStartClosing -= OnPopupStartClosing;
        PopupSystem.InstanceOrNull?.onPopupClose -= OnPopupClose;
        EnableSounds(true);
    }

    void OnPopupStartClosing(PopupBehaviour popup)
    {
        if (popup != board || SceneObject.FindFirst<SlotMachine>() is not { HasBigWinAfterBoard: true })
            return;
        scenery.ignoreParentGroups = true;
        board.HandOver();
    }

    /// <summary>It may still be seen, but the big win has its own music.</summary>
    void OnPopupClose(PopupBehaviour popup)
    {
        if (popup == board)
            EnableSounds(false);
    }

    void EnableSounds(bool areEnabled)
    {
        foreach (SoundPlayer sound in GetComponentsInChildren<SoundPlayer>(true))
            sound.Enabled = areEnabled;
    }
}

/*
 * Turns presses on the left buttons into hide requests or a popup. The view toggle and the share
 * button push a LeftUiState and later release the same one, through callbacks that LeftUI sets in
 * its Start; until then the calls are skipped. The story button pushes no state and only opens its
 * popup.
 */
namespace Keltro.Lobby;

using Keltro.Popup;
using Keltro.Transition;
using Keltro.Util;
using Pelmora.Engine;

/// <summary>One of the small buttons on the aquarium's left.</summary>
public abstract class LeftUiItem : Component
{
    internal Action<LeftUiState, TargetSide, bool, bool>? onStatePushed;
    internal Action<LeftUiState>? onStateReleased;

    protected void Bounce() => GetComponent<ScaleBounce>()?.Do();
}

public enum LeftViewToggleState
{
    On = 0,
    Off = 1,
}

/// <summary>Leaves the player alone with the sea.</summary>
public class LeftViewToggle : LeftUiItem
{
    LeftViewToggleState state = LeftViewToggleState.Off;

    public void Toggle(bool value)
    {
        if (value)
            OceanLobby.LogButton(OceanLobby.MenuButton.View);
        Bounce();
        // The kept state decides between push and release; value only decides whether the press is
        // logged.
        state = state == LeftViewToggleState.Off ? LeftViewToggleState.On : LeftViewToggleState.Off;
        if (state == LeftViewToggleState.On)
            onStatePushed?.Invoke(LeftUiState.View, TargetSide.Bottom | TargetSide.Banner, true, true);
        else
            onStateReleased?.Invoke(LeftUiState.View);
    }

    protected override void Start() => GetComponent<Toggle>()!.changed.Add(Toggle);
}

public class LeftShareButton : LeftUiItem
{
    public void Click()
    {
        OceanLobby.LogButton(OceanLobby.MenuButton.Share);
        Bounce();
        // Hidden without animation, the menus are gone at once instead of sliding through the
        // picture. Left is included because these buttons would be in it too.
        ScreenshotSystem.Instance.TakeAndShare(
            () => onStatePushed?.Invoke(LeftUiState.Share, TargetSide.Bottom | TargetSide.Left | TargetSide.Banner, false, false),
            () => onStateReleased?.Invoke(LeftUiState.Share),
            ScreenshotLogoAlign.RightBottom);
    }

    protected override void Awake() => GetComponent<Button>()!.clicked.Add(Click);
}

public class LeftSeaStoryInfoButton : LeftUiItem
{
    public void Click()
    {
        Bounce();
        OceanLobby.LogButton(OceanLobby.MenuButton.StoryInfo);
        Popups.SeaStoryInfo().Async();
    }

    protected override void Awake() => GetComponent<Button>()!.clicked.Add(Click);
}

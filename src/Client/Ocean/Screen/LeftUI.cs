/*
 * Collects the hide requests that the left buttons push, and applies them to the top bar, the
 * lobby's menus and the zoom. Start wires each item's two callbacks to OnStatePushed and
 * OnStateReleased. A release first shows what its request had hidden, then lets the oldest request
 * still in the list hide its sides again.
 */
namespace Keltro.Lobby;

using Pelmora.Engine;

public enum LeftUiState
{
    View = 0,
    Share = 1,
}

[Flags]
public enum TargetSide
{
    Bottom = 1,
    Left = 2,
    Banner = 4,
}

public sealed record LeftUiStateInfo(LeftUiState state, TargetSide targetSides, bool animation, bool zoomOut);

/// <summary>Lets the small buttons on the left clear the view, and brings back what none of them wants hidden any more.</summary>
public class LeftUI : Component
{
    public List<LeftUiItem> items = [];

    /// <summary>
    /// In order of arrival: OnStateReleased takes the first entry for the oldest.
    /// </summary>
    readonly List<LeftUiStateInfo> stateInfos = [];
    OceanManager manager;

    public void OnStatePushed(LeftUiState state, TargetSide sides, bool animation, bool zoomOut)
    {
        stateInfos.Add(new LeftUiStateInfo(state, sides, animation, zoomOut));
        ApplyHideState(sides, animation, zoomOut);
    }

    public void OnStateReleased(LeftUiState state)
    {
        if (stateInfos.Find(info => info.state == state) is not { } released)
            return;
        stateInfos.Remove(released);
        // If View (Bottom, Banner) was pushed before Share (Bottom, Left, Banner), releasing Share
        // shows all three sides and then hides Bottom and Banner again for View. While a request
        // remains there is no animation, or menus would start to slide in only to vanish at once.
        ApplyShowState(released.targetSides, released.animation && stateInfos.Count == 0, released.zoomOut);
        if (stateInfos is [var oldest, ..])
            ApplyHideState(oldest.targetSides, false, oldest.zoomOut);
    }

    public void ApplyHideState(TargetSide sides, bool animation, bool zoomOut)
    {
        manager.TopUI?.Hide(animation);
        if (sides.HasFlag(TargetSide.Bottom))
            manager.OceanLobby.HideBottomUI(animation);
        if (sides.HasFlag(TargetSide.Left))
            manager.OceanLobby.HideLeftUI(animation);
        if (sides.HasFlag(TargetSide.Banner))
            manager.OceanLobby.HideBannerUI(animation);
        if (zoomOut)
            manager.OceanView.ZoomOut(OceanLobby.ZoomTime);
    }

    public void ApplyShowState(TargetSide sides, bool animation, bool zoomOut)
    {
        manager.TopUI?.Show(animation);
        if (sides.HasFlag(TargetSide.Bottom))
            manager.OceanLobby.ShowBottomUI(animation);
        if (sides.HasFlag(TargetSide.Left))
            manager.OceanLobby.ShowLeftUI(animation);
        if (sides.HasFlag(TargetSide.Banner))
            manager.OceanLobby.ShowBannerUI(animation);
        if (zoomOut)
            manager.OceanView.ZoomDefault(OceanLobby.ZoomTime);
    }

    protected override void Start()
    {
        foreach (LeftUiItem item in items)
        {
            item.onStatePushed = OnStatePushed;
            item.onStateReleased = OnStateReleased;
        }
        manager = SceneObject.FindFirst<OceanManager>()!;
    }
}

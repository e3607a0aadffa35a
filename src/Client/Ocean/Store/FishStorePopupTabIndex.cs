namespace Keltro.Popup;

/// <summary>The tabs of the fish store; none keeps the tab as it is.</summary>
public enum FishStorePopupTabIndex
{
    None = -1,
    Fish = 0,
    UniqueSwimmer = 1,
}

namespace Keltro.Popup;

using System.Numerics;
using Keltro.UI;
using Pelmora.Engine;

/// <summary>Where the hub's tabs are, for rewards that fly to them.</summary>
public class TabTransformInfo(Dictionary<int, RectTransform> tabTransforms)
{
    public Dictionary<int, RectTransform> tabTransforms { get; } = tabTransforms;

    public RectTransform TabTransform(MissionPassPopupTab tab) => tabTransforms[(int)tab];

    public Vector2 TabPosition(MissionPassPopupTab tab) => TabTransform(tab).FlatPosition();

    /// <summary>Has a hidden copy of the pass's tab made, which looks chosen.</summary>
    public HighlightObjectInfo HighlightMissionPass(Action<HighlightObjectInfo> register)
    {
        HighlightObjectInfo info = new(TabTransform(MissionPassPopupTab.MissionPass), HighlightVisibleType.Alpha, false);
        register(info);
        info.clonedTransform!.GetComponent<Toggle>()!.SetWithoutEvent(true);
        return info;
    }
}

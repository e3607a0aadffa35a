/*
 * Supplies the defaults of a hub tab, which the tab overrides where it differs, and the callbacks
 * through which it asks the hub to go to a slot or to block input.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.UI;
using Pelmora.Engine;

/// <summary>A tab of the mission hub.</summary>
public abstract class BaseMissionPassContentPanel : BaseContentPanel
{
    public bool RunAsFake { get; set; }

    [field: NotAuthored]
    public virtual TabTransformInfo TabTransformInfo { get; set; }

    public virtual Vector2 PointGaugePosition => Vector2.Zero;
    public virtual RectTransform? PointGaugeTransform => null;
    public Action<string, MissionPassPopupTab>? OnGoToSlot { get; set; }
    public Action<bool>? OnInteractable { get; set; }
    public Action<bool>? TabBlock { get; set; }

    /// <summary>
    /// Ends at once, so a tab without progressive content need not override it.
    /// </summary>
    public virtual IEnumerator UpdateProgressiveContent(UpdateSpecificContentType contentType)
    {
        yield break;
    }
}

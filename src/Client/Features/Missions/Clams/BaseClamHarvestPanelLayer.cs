/*
 * Gives the layers of the clam harvest empty defaults to override, and access to the shared
 * harvest data.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>One of the layers that the clam harvest's tab stacks over one another.</summary>
public abstract class BaseClamHarvestPanelLayer : Component
{
    public float layerOpenDelay;

    public float LayerOpenDelay => layerOpenDelay;
    public Action<bool>? OnTabBlock { get; set; }

    protected static MyClamHarvest Harvest => MyInfo.ClamHarvest;

    public virtual bool CanBack() => true;

    public virtual void Init()
    {
    }

    /// <summary>
    /// The panel passes true when the whole tab is reset, and false just before each UpdateContent
    /// of a visible layer.
    /// </summary>
    public virtual void Reset(bool isBeginning)
    {
    }

    public virtual IEnumerator UpdateContent()
    {
        yield break;
    }

    protected static string TimeText(long seconds) => seconds < 1 ? "TIME'S UP" : seconds.ToSummaryDHMS("");
}

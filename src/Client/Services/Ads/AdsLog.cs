/*
 * Keeps one row of text for each ad placement and rewrites it when the state changes. UpdateValue
 * prepares the pool itself, takes a row for a placement it meets for the first time, and finds
 * that row again in the dictionary afterwards.
 */
namespace Keltro;

using Pelmora.Engine;
using SlotGame;

/// <summary>Shows developers the state of each ad placement.</summary>
public class AdsLog : Component
{
    const int RowsAtFirst = 5;

    public SceneObject root;
    public AdsLogItem adsLogItemRef;

    readonly Dictionary<AdsPlacement, AdsLogItem> adsLogItems = [];
    SceneObjectPool<AdsLogItem>? adsLogItemPool;

    public void Initialize()
    {
        adsLogItemRef.SceneObject.SetActive(false);
        adsLogItemPool ??= new(root, RowsAtFirst, () => adsLogItemRef.CopyObject(root.Transform), autoPooling: true, autoActivating: true);
    }

    public void UpdateValue(AdsPlacement placement, AdsState state)
    {
        // Harmless to repeat: the template is merely hidden again, and ??= keeps the pool that the
        // rows came from.
        Initialize();
        if (!adsLogItems.TryGetValue(placement, out AdsLogItem? row))
            adsLogItems[placement] = row = adsLogItemPool!.Get();
        row.SceneObject.SetActive(true);
        row.UpdateValue(placement, state);
    }

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);
}

public class AdsLogItem : Component
{
    public Text placementText;
    public Text stateText;

    public void UpdateValue(AdsPlacement placement, AdsState state)
    {
        placementText.Content = placement.ToString();
        stateText.Content = state.ToString();
    }
}

/*
 * Feeds a recycling list with one row per chapter sprite. Initialize hands over the sprites and
 * connects the list, which then asks for rows and has them filled by index; Show scrolls to an
 * index.
 */
namespace Keltro.Popup;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The strip of chapter titles, which follows the pages at its own pace.</summary>
public class StoryMapPopupTitle : Component, IRecyclingItemProvider
{
    const float Height = 100;

    public RecyclerListView listView;

    List<Sprite> spriteList = [];

    public void Initialize(List<Sprite> spriteList)
    {
        this.spriteList = spriteList;
        // Going through null makes the next assignment a real change even if this strip was the
        // provider already.
        listView.ItemProvider = null;
        listView.ItemProvider = this;
    }

    public void Show(int index, float time) => listView.GoTo(index, time);

    public int GetItemsCount() => spriteList.Count;

    public RectTransform CreateItem()
    {
        SceneObject item = new("Item", rect: true) { Layer = SceneObject.Layer };
        // The image sits in a child, so SetNativeSize can fit it to its sprite without changing
        // the size of the row.
        new SceneObject("Image", item.Transform, rect: true) { Layer = item.Layer }.AddComponent<Image>();
        RectTransform rect = (RectTransform)item.Transform;
        rect.SizeDelta = new Vector2(listView.RectTransform.Size.X, Height);
        return rect;
    }

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

    public void OnItemEnable(int index, RectTransform item)
    {
        Image image = item.GetComponentInChildren<Image>(true)!;
        image.Sprite = spriteList[index];
        image.SetNativeSize();
    }

    public void OnItemDisable(int index, RectTransform item) { }

    /// <summary>
    /// The list is the caller's own, not a copy, so the sprite disappears there as well.
    /// </summary>
    public void RemoveItem(int index) => spriteList.RemoveAt(index);
}

/*
 * Provides the rows of a recycled list in which each row is one point reward, except the last
 * reward, which has a fixed item of its own. Enabling the object fills the list and scrolls to the
 * current step. The tail is filled and shown when the row before it is enabled, follows that row
 * on each list update, and is hidden with it.
 */
namespace Keltro.Popup;

using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The list of the point event's rewards; the last one follows the list as a tail of its own.</summary>
public class TidorBlitzPointRewardTooltip : Component, IRecyclingItemProvider
{
    public RecyclerListView listView;
    public Text levelText;
    public TidorBlitzPointRewardItem refRewardItem;
    public TidorBlitzPointRewardItem refRewardItemTail;

    /// <summary>
    /// The row that now stands before the tail, or null while that row is out of view.
    /// </summary>
    RectTransform? lastItem;

    static MyTidorBlitz Blitz => MyInfo.TidorBlitz;

    /// <summary>
    /// True for the last row of the list, not the last reward. With 10 rewards the rows run from 0
    /// to 8 and the tail is index 9, so index 8 qualifies.
    /// </summary>
    public static bool IsLastIndex(int index) => Blitz.PointRewardInfoCount == index + 2;

    public void Init()
    {
        refRewardItem.SceneObject.SetActive(false);
        refRewardItemTail.SceneObject.SetActive(false);
    }

    public void Close() => SceneObject.SetActive(false);

    public void UpdateContent()
    {
        if (!listView.IsInitialize)
            listView.Initialize();
        levelText.Content = Blitz.Step < Blitz.PointRewardInfoCount ? $"LEVEL {Blitz.Step}" : "MAX";
        listView.ItemProvider = this;
        listView.ReactivateAllItems();
        // Without rows the upper bound would be -1, and Math.Clamp throws when it lies below the
        // lower one.
        if (GetItemsCount() > 0)
            listView.GoTo(Math.Clamp(Blitz.StepIndex, 0, GetItemsCount() - 1));
    }

    public int GetItemsCount() => Math.Max(0, Blitz.PointRewardInfoCount - 1);

    public RectTransform CreateItem() => refRewardItem.CopyObject().RectTransform;

    public void RemoveItem(int index)
    {
    }

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

    public void OnItemEnable(int index, RectTransform item)
    {
        Fill(item.GetComponent<TidorBlitzPointRewardItem>()!, index);
        if (!IsLastIndex(index))
            return;
        lastItem = item;
        refRewardItemTail.SceneObject.SetActive(true);
        Fill(refRewardItemTail, index + 1);
    }

    public void OnItemDisable(int index, RectTransform item)
    {
        // Other rows are recycled while scrolling too, and only the one before the tail may hide
        // it.
        if (item != lastItem)
            return;
        lastItem = null;
        refRewardItemTail.SceneObject.SetActive(false);
    }

    protected override void OnEnable()
    {
        listView.onUpdate += PlaceTail;
        UpdateContent();
    }

    protected override void OnDisable() => listView.onUpdate -= PlaceTail;

    /// <summary>
    /// With StepIndex 3, indexes 0 to 2 get a full gauge, 3 gets the current points and later ones
    /// get zero. The step shown is index + 1.
    /// </summary>
    static void Fill(TidorBlitzPointRewardItem item, int index) =>
        item.Setup(Blitz.GetPointRewardInfo(index), index + 1, index < Blitz.StepIndex ? Blitz.All : index == Blitz.StepIndex ? Blitz.Curr : 0, Blitz.All);

    void PlaceTail()
    {
        // The point lies one row width along the row's own X axis, so the tail keeps its place
        // under any scaling.
        if (lastItem.Exists())
            refRewardItemTail.Transform.Position = lastItem.TransformPoint(new Vector3(lastItem.Size.X, 0, 0));
    }
}

/*
 * Builds one grid per reel group and scales them together to fit reelGroupView. Initialize
 * collects the pictures, creates the reel views in the order of reelGroups and then places them.
 * Subclasses fill the grids through ShowCells and are told of changed cells through
 * OnSymbolChangedCallback.
 */
namespace SlotGame.DeveloperTools;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Shows a set of reel groups as grids, placed as they are in the machine.</summary>
public abstract partial class SymbolsContentsBaseView : Component
{
    public SceneObject root;

    /// <summary>Holds the grids, and is made smaller when they need more than its size.</summary>
    public RectTransform reelGroupView;
    public SymbolsContentReelView reelViewReference;

    /// <summary>
    /// Entry i belongs to reelGroups[i]; placing and filling both rely on this order.
    /// </summary>
    protected readonly List<SymbolsContentReelView> contentReelViewList = [];
    protected SlotMachine slotMachine;
    protected ReelGroup[] reelGroups = [];
    protected SymbolSpriteFactory symbolSpriteFactory;
    protected string id = "";

    public bool IsOn { get; private set; }

    public virtual void Initialize(string id, SlotMachine slotMachine, ReelGroup[] reelGroups)
    {
        this.id = id;
        this.slotMachine = slotMachine;
        this.reelGroups = reelGroups;
        // The pictures come from the first group and are shared by all grids, so the array must
        // not be empty.
        symbolSpriteFactory = new SymbolSpriteFactory(reelGroups[0]);
        foreach (ReelGroup group in reelGroups)
        {
            SymbolsContentReelView view = reelViewReference.CopyObject(reelGroupView);
            view.Initialize(group, symbolSpriteFactory, OnSymbolChangedCallback);
            contentReelViewList.Add(view);
        }
        UpdateReelViewPosition();
    }

    public virtual void SetActive(bool isOn)
    {
        IsOn = isOn;
        root.SetActive(isOn);
    }

    public void UpdateReelViewPosition()
    {
        // If the first group is gone or has no reel there is nothing to measure by, and the grids
        // stay where they are.
        if (reelGroups[0].OrNull()?.GetReel(0) is not { } reel)
            return;
        Mirroring.Place(contentReelViewList, index => reelGroups[index].Transform, reel, contentReelViewList[0].SymbolSize);
        // Finds, for each axis, the farthest extent from the centre: a view's distance plus its
        // own Reach. Starting from One keeps the division below away from zero.
        Vector2 reach = contentReelViewList.Aggregate(Vector2.One, (most, view) => Vector2.Max(most, Vector2.Abs(view.RectTransform.AnchoredPosition) + view.Reach));
        Vector2 room = reelGroupView.Size / 2 / reach;
        // The tighter axis decides, and grids are never enlarged. A size of 800 x 600 with a reach
        // of 500 x 200 leaves room for 0.8 and 1.5, so the scale is 0.8.
        reelGroupView.LocalScale = new Vector3(new Vector2(Math.Min(1, Math.Min(room.X, room.Y))), 1);
    }

    protected abstract void OnSymbolChangedCallback(SymbolsContentReelView reelView, int column, int row, string? id);

    /// <param name="cells">Of each reel group.</param>
    protected void ShowCells(List<string[]> cells)
    {
        // cells needs an entry for each reel view, in the same order; a shorter list throws.
        for (int i = 0; i < contentReelViewList.Count; i++)
            contentReelViewList[i].SetReelsByPreset(cells[i]);
    }
}

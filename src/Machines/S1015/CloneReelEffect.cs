/*
 * Shows a frame over each cloned reel and an effect at the two outer sides of the group. Show
 * needs at least one index and replaces what was shown before, and Hide does nothing unless
 * something is shown.
 */
namespace SlotGame.Machine.S1015;

using Pelmora.Engine;

/// <summary>The frames over the cloned reels, and what flashes at both their sides.</summary>
public sealed class CloneReelEffect : Component
{
    /// <summary>One for each reel.</summary>
    public CloneReelEffectItem[] items = [];
    public SceneObject sideEffectRoot, leftSideEffect, rightSideEffect;
    public float sideWidth = 3;

    bool isShow;

    public void Show(IEnumerable<int> indexArr)
    {
        Hide(false);
        isShow = true;
        // Sorted, so that the first and last are the outermost reels, where the side effects go.
        List<int> indexList = [.. indexArr.Order()];
        foreach (int index in indexList)
            items[index].Show(indexList.Count - 1);
        // Switching off and on starts the effect afresh.
        sideEffectRoot.SetActive(false);
        sideEffectRoot.SetActive(true);
        Place(leftSideEffect, items[indexList[0]], -sideWidth / 2);
        Place(rightSideEffect, items[indexList[^1]], sideWidth / 2);
    }

    public void Hide(bool animation)
    {
        if (!isShow)
            return;
        foreach (CloneReelEffectItem item in items)
            item.Hide(animation);
        isShow = false;
    }

    protected override void Awake()
    {
        // Hide would return at once here, as isShow is still false.
        foreach (CloneReelEffectItem item in items)
            item.Hide(false);
    }

    static void Place(SceneObject side, CloneReelEffectItem item, float offset) =>
        side.Transform.Position = side.Transform.Position with { X = item.Transform.Position.X + offset };
}

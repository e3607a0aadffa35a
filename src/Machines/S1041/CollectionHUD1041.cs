/*
 * Switches the display between two sets of views and fills them with counters and gold bars.
 * ChangeRoutine does the switch: it triggers the animation, makes the wanted set current, waits,
 * then shows that set and updates it from infoList. GetView, SetCounter and Clear work on the
 * current set alone, so which views they reach depends on the last change.
 */
namespace SlotGame.Machine.S1041;

using System.Collections;
using Pelmora.Engine;

/// <summary>The collections above the reels, in a normal set and one for super free games.</summary>
public sealed class CollectionHUD1041 : Component
{
    public enum CollectionType
    {
        Normal = 0,
        Super = 1,

        /// <summary>To the normal set, with an animation of its own.</summary>
        Back = 2,
    }

    public const int MAX_GOLDBAR_COUNT = 3, MAX_COUNTER_COUNT = 3;

    const string TRIGGER_MODE_NORMAL = "Normal", TRIGGER_MODE_SUPER = "Super", TRIGGER_MODE_BACK = "Back";

    [Plays(TRIGGER_MODE_NORMAL, TRIGGER_MODE_SUPER, TRIGGER_MODE_BACK)]
    public Animator rootAnim;
    public CollectionView1041[] normalCollectionViewList = [];
    public CollectionView1041[] superCollectionViewList = [];

    /// <summary>
    /// Holds Normal or Super; ChangeRoutine stores Back as Normal, so the lookup needs to know only
    /// two sets.
    /// </summary>
    CollectionType currentCollectionType;

    public CollectionView1041[] GetCurrentCollectionViewList() => currentCollectionType == CollectionType.Normal ? normalCollectionViewList : superCollectionViewList;

    public CollectionView1041 GetView(int index) => GetCurrentCollectionViewList()[index];

    public void SetCounter(int index, long count, bool animation) => GetView(index).SetCounter(count, animation);

    public void Clear()
    {
        foreach (CollectionView1041 view in GetCurrentCollectionViewList())
        {
            view.SetCounter(0, false);
            view.SetGoldbarsActiveAll(false, false);
        }
    }

    public void Change(
        CollectionType collectionType, SlotMachine1041.CollectionInfo[] infoList, bool goldbarAnimation, bool counterAnimation,
        float changeCollectionDelay, bool updateGoldbar, bool updateCount, float delay = 0) =>
        StartRoutine(ChangeRoutine(delay, collectionType, infoList, goldbarAnimation, counterAnimation, changeCollectionDelay, updateGoldbar, updateCount));

    /// <param name="changeCollectionDelay">From the start of the animation until the other set takes over.</param>
    public IEnumerator ChangeRoutine(
        float delay, CollectionType collectionType, SlotMachine1041.CollectionInfo[] infoList, bool goldbarAnimation, bool counterAnimation,
        float changeCollectionDelay, bool updateGoldbar, bool updateCount)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        bool isSuper = collectionType == CollectionType.Super;
        rootAnim.SetTrigger(isSuper ? TRIGGER_MODE_SUPER : collectionType == CollectionType.Back ? TRIGGER_MODE_BACK : TRIGGER_MODE_NORMAL);
        // Set before the wait below, so that calls made during the animation already reach the new
        // set, though its views are switched on only afterwards.
        currentCollectionType = isSuper ? CollectionType.Super : CollectionType.Normal;
        if (changeCollectionDelay > 0)
            yield return Wait.Seconds(changeCollectionDelay);
        foreach (CollectionView1041 view in normalCollectionViewList)
            view.SceneObject.SetActive(!isSuper);
        foreach (CollectionView1041 view in superCollectionViewList)
            view.SceneObject.SetActive(isSuper);
        // The current set needs at least as many views as infoList has entries, because the
        // position in one is the index in the other.
        for (int i = 0; i < infoList.Length; i++)
        {
            // With a bonus count of 0 all three bars are switched on and the last argument is
            // false. Otherwise goldbarCount decides: 2 switches on slots 0 and 1 and switches off
            // slot 2.
            bool isSpent = infoList[i].bonusCount == 0;
            for (int slot = 0; updateGoldbar && slot < MAX_GOLDBAR_COUNT; slot++)
                GetView(i).SetGoldbarActive(slot, isSpent || infoList[i].goldbarCount > slot, goldbarAnimation, !isSpent);
            if (updateCount)
                SetCounter(i, infoList[i].bonusCount, counterAnimation);
        }
    }
}

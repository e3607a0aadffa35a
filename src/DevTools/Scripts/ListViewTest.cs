/*
 * Fills two ordinary lists with labelled copies of their templates in Start, and hands itself to
 * the recycling list as the provider of its items. Update then steps the two ordinary lists by key
 * and sets the scale of the clock. A list that is inactive in the hierarchy when Start runs gets
 * neither items nor a provider.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Fills both kinds of list. Q and W step through them; A slows everything down, S ends that.</summary>
public sealed class ListViewTest : Component, IRecyclingItemProvider
{
    const int RecycledCount = 10;
    const float StepSeconds = 0.5f;

    public ListView listViewHor;
    public ListView listViewVer;
    public RecyclerListView listViewHorRec;
    public RectTransform itemHor1;
    public RectTransform itemVer1;
    public int horCount = 30;
    public int verCount = 30;

    public int GetItemsCount() => RecycledCount;

    public RectTransform CreateItem() => itemHor1.CopyObject();

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

    /// <summary>
    /// Labels the items of both kinds of list, since Fill calls it directly for the ordinary ones.
    /// </summary>
    public void OnItemEnable(int index, RectTransform item) => item.GetComponentInChildren<Text>(true)!.Content = $"{index}";

    public void OnItemDisable(int index, RectTransform item)
    {
    }

    public void RemoveItem(int index)
    {
    }

    /// <summary>Widens two items, for the others to make way.</summary>
    public IEnumerator CCC()
    {
        // Expects at least three items in the horizontal list, as it takes those at 0 and 2.
        yield return Wait.Seconds(StepSeconds);
        RectTransform third = listViewHor.GetItem(2)!;
        third.TweenSize(third.Size with { X = 300 }, 0.5f);
        listViewHor.GetItem(0)!.TweenSize(third.Size with { X = 200 }, 0.9f);
    }

    protected override void Start()
    {
        Fill(listViewHor, itemHor1, horCount);
        Fill(listViewVer, itemVer1, verCount);
        if (listViewHorRec.SceneObject.ActiveInHierarchy)
            listViewHorRec.ItemProvider = this;
    }

    protected override void Update()
    {
        // The scale belongs to the shared clock, so it lasts until S sets it back to 1.
        if (Input.WasPressed(Key.A))
            Clock.Scale = 0.1f;
        if (Input.WasPressed(Key.S))
            Clock.Scale = 1;
        foreach (ListView list in (ReadOnlySpan<ListView>)[listViewHor, listViewVer])
        {
            if (Input.WasPressed(Key.Q))
                list.GoToPrev(StepSeconds);
            if (Input.WasPressed(Key.W))
                list.GoToNext(StepSeconds);
        }
    }

    void Fill(ListView list, RectTransform template, int count)
    {
        if (!list.SceneObject.ActiveInHierarchy)
            return;
        for (int i = 0; i < count; i++)
        {
            // The index counts from 0, so 30 items read 0 to 29.
            RectTransform item = template.CopyObject();
            OnItemEnable(i, item);
            list.AddItem(item);
        }
        // Comes after the loop, so that there is a first item to go to.
        list.GoToFirst();
    }
}

/*
 * Shows the actions held by TestActionSystem, with a button for each category and one for each
 * action of the current category. The first opening reads the saved category, builds the pools,
 * runs the actions already registered through OnAddHandler and then subscribes that handler for
 * later ones. A category button keeps its own infos, while SetCategory rebuilds the action buttons
 * from them at each change. Running an action saves its category, which the separate
 * recentCategory button then offers.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>Lists the registered actions by category, and remembers the category of the last one that was run.</summary>
public sealed class TestActionContents : DeveloperToolsContents
{
    const string KEY_RECENT_CATEGORY_NAME = "key_recent_category_name";

    public SceneObject poolRoot;
    public TestActionCategory testActionCategoryRef;
    public TestActionItem testActionItemRef;
    public TestActionCategory recentCategory;
    public RectTransform categoryRoot;
    public RectTransform actionItemRoot;

    readonly List<TestActionCategory> categoryList = [];
    readonly List<TestActionItem> actionItemList = [];
    SceneObjectPool<TestActionCategory> categoryPool;
    SceneObjectPool<TestActionItem> actionItemPool;
    string? currentCategoryName;
    string recentCategoryName = "";

    public override void Initialize()
    {
        // Has to come before SetupActions, whose handler compares each category with this name.
        recentCategoryName = Preferences.Get(KEY_RECENT_CATEGORY_NAME);
        SetupPool();
        SetupActions();
        AddActionEvents();
    }

    public override void SetActive(bool isOn)
    {
        base.SetActive(isOn);
        if (IsOn)
            UpdateRecent();
    }

    public TestActionCategory? GetCategory(string? category) => categoryList.Find(button => button.ID == category);

    public TestActionItem? GetActionItem(string id) => actionItemList.Find(button => button.ID == id);

    public void SetCategory(string category)
    {
        // OnAddHandler may call this once for each action of the same category, and this check
        // spares the rebuild.
        if (category == currentCategoryName)
            return;
        while (actionItemList.Count > 0)
            RemoveActionItem(actionItemList[^1]);
        currentCategoryName = category;
        foreach (TestActionCategory button in categoryList)
            button.SetDisplayOn(button.ID == category);
        if (GetCategory(category) is { } current)
            for (int i = 0; i < current.GetActionsInfoCount(); i++)
                AddActionItem(current.GetActionInfo(i));
        UpdateRecent();
    }

    protected override void OnDestroy() => RemoveActionEvents();

    /// <summary>
    /// Makes the order on screen follow the list: after the sort, which ignores case, each button
    /// in turn becomes the last sibling, so "bet", "Add", "coin" end as Add, bet, coin.
    /// </summary>
    static void AddInOrder<T>(T button, List<T> buttons, Transform parent, Func<T, string> wordsOf) where T : Component
    {
        button.Transform.SetParent(parent, false);
        buttons.Add(button);
        buttons.Sort((a, b) => StringComparer.OrdinalIgnoreCase.Compare(wordsOf(a), wordsOf(b)));
        foreach (T each in buttons)
            each.Transform.SetAsLastSibling();
    }

    void SetupPool()
    {
        categoryPool = new(poolRoot, 1, () => testActionCategoryRef.CopyObject(), true, true);
        actionItemPool = new(poolRoot, 1, () => testActionItemRef.CopyObject(), true, true);
    }

    void SetupActions() => Array.ForEach(TestActionSystem.Instance.GetInfoList(), OnAddHandler);

    void AddActionEvents()
    {
        TestActionSystem.Instance.OnAdd += OnAddHandler;
        TestActionSystem.Instance.OnRemove += OnRemoveHandler;
    }

    /// <summary>
    /// On a panel that was never opened there is nothing to take off, and removing a handler that
    /// was not added does nothing.
    /// </summary>
    void RemoveActionEvents()
    {
        TestActionSystem.Instance.OnAdd -= OnAddHandler;
        TestActionSystem.Instance.OnRemove -= OnRemoveHandler;
    }

    void OnAddHandler(TestActionInfo info)
    {
        TestActionCategory category = GetCategory(info.Category) ?? AddCategory(info);
        if (!category.ContainsActionInfo(info))
        {
            category.AddActionInfo(info);
            if (category.ID == currentCategoryName)
                AddActionItem(info);
        }
        // A lone category opens at once, and the remembered one when an action of it arrives. With
        // "Coins" saved, infos for Bonus and then Coins open Bonus first and then Coins. The info
        // is already in its category here, so SetCategory makes its button.
        if (categoryList.Count == 1 || category.ID == recentCategoryName)
            SetCategory(category.ID);
    }

    void OnRemoveHandler(TestActionInfo info)
    {
        if (GetCategory(info.Category) is not { } category)
            return;
        // Read before the removal, because RemoveCategory blanks the category's ID.
        bool isCurrent = category.ID == currentCategoryName;
        if (isCurrent && GetActionItem(info.ID) is { } button)
            RemoveActionItem(button);
        category.RemoveActionInfo(info);
        if (category.GetActionsInfoCount() == 0)
        {
            RemoveCategory(category);
            // If no category is left, the old name would make the same category, added again
            // later, count as open already, and its button would not light up.
            if (isCurrent)
                currentCategoryName = null;
            if (isCurrent && categoryList.Count > 0)
                SetCategory(categoryList[0].ID);
        }
        UpdateRecent();
    }

    TestActionCategory AddCategory(TestActionInfo info)
    {
        TestActionCategory category = categoryPool.Get();
        category.Initialize(info.Category, SetCategory);
        AddInOrder(category, categoryList, categoryRoot, button => button.ID);
        return category;
    }

    void RemoveCategory(TestActionCategory category)
    {
        category.Clear();
        categoryList.Remove(category);
        categoryPool.Return(category);
    }

    void AddActionItem(TestActionInfo info)
    {
        TestActionItem actionItem = actionItemPool.Get();
        actionItem.Initialize(info.ID, info.Name, info.Action, OnActionHandler);
        AddInOrder(actionItem, actionItemList, actionItemRoot, button => button.DisplayName);
    }

    /// <summary>
    /// Clear drops the action and the callback, so that a button waiting in the pool holds on to
    /// neither.
    /// </summary>
    void RemoveActionItem(TestActionItem actionItem)
    {
        actionItem.Clear();
        actionItemList.Remove(actionItem);
        actionItemPool.Return(actionItem);
    }

    void OnActionHandler()
    {
        recentCategoryName = currentCategoryName ?? "";
        Preferences.Set(KEY_RECENT_CATEGORY_NAME, recentCategoryName);
        UpdateRecent();
    }

    /// <summary>
    /// Hides and empties the button while the remembered category has no actions. The name itself
    /// is kept, so the button returns when the category does.
    /// </summary>
    void UpdateRecent()
    {
        bool isThere = recentCategoryName != "" && GetCategory(recentCategoryName) is not null;
        recentCategory.SceneObject.SetActive(isThere);
        recentCategory.Clear();
        if (!isThere)
            return;
        recentCategory.Initialize(recentCategoryName, SetCategory);
        recentCategory.SetDisplayOn(recentCategoryName == currentCategoryName);
    }
}

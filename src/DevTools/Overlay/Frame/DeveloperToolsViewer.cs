/*
 * Keeps the menu's items by ID and shows one of their panels at a time. AddItem copies a menu line
 * and ties it to an action or a panel, and OnMenuClick looks the ID up to run the one or toggle
 * the other. Menu clicks and CloseAllContents go through OpenOnly, which sets each panel and its
 * mark together. The right panel gives way to an open panel and comes back when that is closed
 * from the menu or removed. The menu has two widths, and the chosen one is kept in the
 * preferences.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using IconType = DeveloperToolsIcon.IconType;

/// <summary>The overlay's frame: a menu on the left, room for one open panel, and a right panel for the time when none is open.</summary>
public sealed class DeveloperToolsViewer : Component
{
    const string SIZE_CONTROLLER_TEXT_MIN = ">>>", SIZE_CONTROLLER_TEXT_MAX = "<<<", SIZE_SAVED_KEY = "dtv_size_con";

    public Canvas canvas;
    public LayoutElement menu;
    public SceneObject contentsRoot;
    public SceneObject rightPanel;
    public float sizeMin = 50;
    public float sizeMax = 120;
    public Text sizeControllerText;
    public DeveloperToolsMenuItem actionMenuItemReference;
    public DeveloperToolsMenuItem contentsMenuItemReference;
    public DeveloperToolsMenuItem LabelMenuItemReference;
    public DeveloperToolsMenuItem seperatorReference;

    readonly Dictionary<string, ItemInfo> items = [];
    SizeType currentSizeType;

    public enum SizeType
    {
        Min = 0,
        Max = 1,
    }

    public Canvas Canvas => canvas;

    public void AddLabelItem(string id, string name, int siblingIndex) => AddMenuItem(id, name, LabelMenuItemReference, siblingIndex);

    public void AddSeparator(string id, int siblingIndex) => AddMenuItem(id, "", seperatorReference, siblingIndex);

    public void AddActionItem(string id, string name, Action action, int siblingIndex, IconType iconType) =>
        AddItem(id, name, action, null, actionMenuItemReference, siblingIndex, iconType);

    public void AddContentsItem(string id, string name, DeveloperToolsContents contents, int siblingIndex, IconType iconType) =>
        AddItem(id, name, null, contents, contentsMenuItemReference, siblingIndex, iconType);

    /// <summary>An item that only shows something, and never an icon.</summary>
    public void AddMenuItem(string id, string name, DeveloperToolsMenuItem menuItemReference, int siblingIndex) =>
        AddItem(id, name, null, null, menuItemReference, siblingIndex, IconType.None);

    /// <summary>The first item of an id stays.</summary>
    public void AddItem(string id, string name, Action? action, DeveloperToolsContents? contents, DeveloperToolsMenuItem menuItemReference, int siblingIndex, IconType iconType)
    {
        // If the ID is taken, the given panel is left untouched: it gets no viewer and no parent,
        // and is not closed.
        if (ContainsID(id))
            return;
        if (contents is not null)
        {
            // Panels reach the frame through this, as CheatContents does to close itself after
            // applying.
            contents.viewer = this;
            contents.Transform.SetParent(contentsRoot.Transform, false);
            contents.PreInitialize();
            // Starts the panel closed. Its Initialize does not run here but waits for the first
            // opening.
            contents.SetActive(false);
        }
        DeveloperToolsMenuItem menuItem = menuItemReference.CopyObject(menu.Transform);
        menuItem.Name = id;
        menuItem.Initialize(id, name, iconType);
        // The size switch stays on top.
        menuItem.Transform.SiblingIndex = siblingIndex + 1;
        menuItem.SetOn(false);
        menuItem.SetSize(currentSizeType);
        // Labels and separators never get the handler, so OnMenuClick can count on a panel
        // wherever there is no action.
        if (action is not null || contents is not null)
            menuItem.OnClick += OnMenuClick;
        items[id] = new ItemInfo(action, contents, menuItem);
    }

    public bool ContainsID(string id) => items.ContainsKey(id);

    public void RemoveItem(string id)
    {
        if (!items.Remove(id, out ItemInfo? item))
            return;
        // The line goes away with its panel, so no second click on it could bring the right panel
        // back.
        if (item.Contents?.IsOn == true)
            rightPanel.SetActive(true);
        item.MenuItem.OnClick -= OnMenuClick;
        item.Contents?.SceneObject.Destroy();
        item.MenuItem.SceneObject.Destroy();
    }

    public void SetItemName(string id, string name) => items.GetValueOrDefault(id)?.MenuItem.SetName(name);

    public void SetItemIcon(string id, IconType iconType) => items.GetValueOrDefault(id)?.MenuItem.SetIcon(iconType);

    /// <summary>The right panel stays as it is.</summary>
    public void CloseAllContents() => OpenOnly(null);

    public void Show()
    {
        canvas.camera!.Enabled = true;
        ShowAreas(true);
    }

    /// <summary>
    /// Closes the panels as well, so a later Show brings back the menu and the right panel with
    /// none of them open.
    /// </summary>
    public void Hide()
    {
        canvas.camera!.Enabled = false;
        CloseAllContents();
        ShowAreas(false);
    }

    public void OnSizeControllerToggle() => UpdateSize(currentSizeType == SizeType.Min ? SizeType.Max : SizeType.Min);

    public void AddRightPanelItem(RectTransform item) => item.SetParent(rightPanel.Transform, false);

    /// <summary>
    /// Does nothing without a new parent, or when the item does not lie directly in the right
    /// panel.
    /// </summary>
    public void RemoveRightPanelItem(RectTransform item, Transform? newParent)
    {
        if (newParent is not null && item.Parent == rightPanel.Transform)
            item.SetParent(newParent, false);
    }

    public void DestroyRightPanelItem(RectTransform item)
    {
        if (item.Parent == rightPanel.Transform)
            item.SceneObject.Destroy();
    }

    public void DestroyAllRightPanelItems()
    {
        // The loop ends only because DestroyNow lowers the child count at once. A destruction put
        // off until later would keep it running.
        while (rightPanel.Transform.ChildCount > 0)
            rightPanel.Transform.GetChild(0).SceneObject.DestroyNow();
    }

    /// <summary>
    /// Without a saved size the 0 gives Min. No items exist yet, and AddItem gives each later one
    /// the current size.
    /// </summary>
    protected override void Awake() => UpdateSize((SizeType)Preferences.Get(SIZE_SAVED_KEY, 0));

    protected override void Update()
    {
        if (Input.WasPressed(Key.BackQuote))
            CloseAllContents();
    }

    void UpdateSize(SizeType sizeType)
    {
        currentSizeType = sizeType;
        sizeControllerText.Content = sizeType == SizeType.Min ? SIZE_CONTROLLER_TEXT_MIN : SIZE_CONTROLLER_TEXT_MAX;
        menu.preferredSize.X = sizeType == SizeType.Min ? sizeMin : sizeMax;
        foreach (ItemInfo item in items.Values)
            item.MenuItem.SetSize(sizeType);
        Preferences.Set(SIZE_SAVED_KEY, (int)sizeType);
    }

    void OnMenuClick(string id)
    {
        // RemoveItem unhooks a line from this handler, so an ID that arrives here is still in the
        // dictionary.
        ItemInfo clicked = items[id];
        // An action leaves the panels alone, so pausing does not close the one that is open.
        if (clicked.Action is { } action)
        {
            action();
            return;
        }
        // Read before OpenOnly changes it. With Log open, a click on System closes Log and opens
        // System, and a second click closes System and shows the right panel.
        bool opens = !clicked.Contents!.IsOn;
        OpenOnly(opens ? clicked : null);
        rightPanel.SetActive(!opens);
    }

    /// <summary>
    /// With null each panel is closed. ItemInfo is a record and compares by value, but each has its
    /// own MenuItem, so just one can match. A panel's Initialize may run inside this loop and must
    /// not add menu items, which would make the enumeration throw.
    /// </summary>
    void OpenOnly(ItemInfo? open)
    {
        foreach (ItemInfo item in items.Values.Where(item => item.Contents is not null))
        {
            item.Contents!.SetActive(item == open);
            item.MenuItem.SetOn(item == open);
        }
    }

    void ShowAreas(bool isShown)
    {
        menu.SceneObject.SetActive(isShown);
        contentsRoot.SetActive(isShown);
        rightPanel.SetActive(isShown);
    }

    /// <summary>With neither action nor panel it is a label or a separator.</summary>
    sealed record ItemInfo(Action? Action, DeveloperToolsContents? Contents, DeveloperToolsMenuItem MenuItem);
}

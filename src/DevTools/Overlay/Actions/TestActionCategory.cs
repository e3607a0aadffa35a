/*
 * Keeps one category's name, the infos of its actions and the callback that a click runs with its
 * ID. TestActionContents takes these buttons from a pool, so Initialize sets one up for use and
 * Clear empties it before it goes back.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>The button of a category, which knows the actions in it.</summary>
public sealed class TestActionCategory : Component
{
    public Graphic onGraphic;
    public Text text;

    readonly List<TestActionInfo> infoList = [];
    Action<string>? OnSelect;

    public string ID { get; private set; } = "";

    public void Initialize(string id, Action<string>? onSelect)
    {
        text.Content = ID = id;
        OnSelect = onSelect;
        SetDisplayOn(false);
    }

    public void SetDisplayOn(bool value) => onGraphic.Enabled = value;

    public void Clear()
    {
        infoList.Clear();
        Initialize("", null);
    }

    public void Select() => OnSelect?.Invoke(ID);

    public void AddActionInfo(TestActionInfo info) => infoList.Add(info);

    public TestActionInfo GetActionInfo(int index) => infoList[index];

    /// <summary>
    /// Goes by ID alone, so an info with the same ID but another name or action still removes the
    /// held one.
    /// </summary>
    public void RemoveActionInfo(TestActionInfo info) => infoList.RemoveAll(held => held.ID == info.ID);

    public bool ContainsActionInfo(TestActionInfo info) => infoList.Exists(held => held.ID == info.ID);

    public int GetActionsInfoCount() => infoList.Count;
}

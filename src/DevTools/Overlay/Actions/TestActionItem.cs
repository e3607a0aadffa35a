/*
 * Shows one action's name on a pooled button and runs the action when invoked.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>The button of an action.</summary>
public sealed class TestActionItem : Component
{
    public Text text;

    BoundEvent? action;
    Action? OnSelect;

    public string ID { get; private set; } = "";

    public string DisplayName => text.Content;

    public void Initialize(string id, string dispalyName, BoundEvent? action, Action? onSelect)
    {
        ID = id;
        text.Content = dispalyName;
        this.action = action;
        OnSelect = onSelect;
    }

    public void Clear() => Initialize("", "", null, null);

    public void InvokeAction()
    {
        // The panel's callback comes first, so the category is remembered even if the action
        // throws.
        OnSelect?.Invoke();
        action?.Invoke();
    }
}

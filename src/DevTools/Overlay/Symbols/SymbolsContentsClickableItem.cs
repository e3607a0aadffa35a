/*
 * Turns button clicks and pointer events into typed events that carry the widget itself. Clicks
 * arrive through button.clicked, joined in Awake and left in OnDestroy, so an override of either
 * must call the base.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>A widget that tells its listeners, with itself, of clicks, presses and the pointer coming in.</summary>
public abstract class SymbolsContentsClickableItem<T> : Component, IPointerDown, IPointerEnter where T : SymbolsContentsClickableItem<T>
{
    public Button button;

    public delegate void OnClickDelegate(T item);

    public event OnClickDelegate? OnClick;

    public event OnClickDelegate? OnEnter;

    public event OnClickDelegate? OnDown;

    /// <summary>
    /// The cast holds if a subclass names itself as T, as in class A :
    /// SymbolsContentsClickableItem&lt;A&gt;.
    /// </summary>
    public virtual void OnPointerDown(PointerEvent e) => OnDown?.Invoke((T)this);

    public virtual void OnPointerEnter(PointerEvent e) => OnEnter?.Invoke((T)this);

    public virtual void OnClickHandler() => OnClick?.Invoke((T)this);

    protected override void Awake() => button.clicked.Add(OnClickHandler);

    protected override void OnDestroy() => button.clicked.Remove(OnClickHandler);
}

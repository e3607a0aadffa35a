namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;

/// <summary>One part of the shop's screen.</summary>
public abstract class BaseShopPopupContentPanel : BaseContentPanel
{
    /// <summary>Set by test scenes.</summary>
    public bool RunAsFake { get; set; }

    /// <summary>Turns the input of the whole shop off or on.</summary>
    public Action<bool>? OnInteractable { get; set; }

    public Action<int>? OnTabIndexChanged { get; set; }

    public int TabIndex { get; private set; }

    public List<bool> TabVisibles { get; private set; } = [];

    public virtual void UpdateTab(int tabIndex, List<bool> tabVisibles)
    {
        TabIndex = tabIndex;
        TabVisibles = tabVisibles;
    }

    public override void Init()
    {
    }

    public override void Reset()
    {
    }

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        yield break;
    }

    public override bool Close() => true;

    public override bool CanBack() => true;
}

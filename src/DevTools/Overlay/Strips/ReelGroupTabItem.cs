namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>A tab that stands for a reel group by its index.</summary>
public sealed class ReelGroupTabItem : SymbolsContentsClickableItem<ReelGroupTabItem>
{
    public CanvasGroup canvasGroup;
    public Text reelGroupText;

    int index;

    public void SetIndex(int index)
    {
        this.index = index;
        Name = $"{Name}_{index}";
        reelGroupText.Content = index < 0 ? "Empty" : $"{index}";
    }

    public int GetIndex() => index;

    public void Select(bool on) => canvasGroup.alpha = on ? 1 : 0.5f;
}

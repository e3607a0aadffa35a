/*
 * A clickable label with a number, whose state is shown by the opacity of its canvas group. Select
 * and SetEnable write the same alpha, so the later call decides how it looks.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>The tab of a preset, or the button of an earlier spin.</summary>
public sealed class SymbolsContentsTabItem : SymbolsContentsClickableItem<SymbolsContentsTabItem>
{
    const float DISABLE_ALPHA = 0.2f, UnselectedAlpha = 0.25f;

    public CanvasGroup canvasGroup;
    public Text idText;

    int id;

    public void SetID(int id) => this.id = id;

    public int GetID() => id;

    public void SetDisplayName(string displayName) => idText.Content = displayName;

    /// <summary>
    /// Changes the look alone; an unselected tab can still be clicked.
    /// </summary>
    public void Select(bool on) => canvasGroup.alpha = on ? 1 : UnselectedAlpha;

    public void SetEnable(bool isOn)
    {
        // A disabled tab also lets touches through to what lies behind it.
        canvasGroup.interactable = canvasGroup.blocksTouches = isOn;
        canvasGroup.alpha = isOn ? 1 : DISABLE_ALPHA;
    }
}

namespace SlotGame.DeveloperTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A cell of a grid or of the palette. It may be filled before it has ever been active, so nothing waits for that.</summary>
public sealed class SymbolsContentsSymbolItem : SymbolsContentsClickableItem<SymbolsContentsSymbolItem>
{
    const float IdSize = 30;

    public Color selectColor = new(1, 0.8470588f, 0);
    public Image bg;
    public Image image;
    public Text idText;
    public SceneObject randomMark;

    string? id;
    Color? noneSelectColor;

    public Vector2 SymbolSize => RectTransform.Size;

    /// <summary>Without an id the cell is left to chance.</summary>
    public void SetID(string? id)
    {
        this.id = id;
        bool isRandom = string.IsNullOrEmpty(id);
        randomMark.SetActive(isRandom);
        idText.SceneObject.SetActive(!isRandom);
        idText.Content = id ?? "";
        idText.Color = Color.White;
        idText.FontSize = IdSize;
    }

    public string? GetID() => id;

    public void SetSprite(Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Color = sprite is null ? Color.Clear : Color.White;
        image.PreserveAspect = true;
    }

    public Sprite? GetSprite() => image.Sprite;

    public void SetRandom()
    {
        SetID(null);
        SetSprite(null);
    }

    public void Select(bool on)
    {
        noneSelectColor ??= bg.Color;
        bg.Color = on ? selectColor : noneSelectColor.Value;
    }
}

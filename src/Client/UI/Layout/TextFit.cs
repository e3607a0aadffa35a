namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Makes a text smaller as a whole when it outgrows its rect. For fonts whose letters can't be made in every size.</summary>
public sealed class TextFit : Component
{
    public FitType fitType;

    Text? text;
    Vector2 textSize;
    Vector2 rectSize;

    public enum FitType
    {
        Horizontal = 0,
        Vertical = 1,
    }

    /// <summary>Nothing is wrapped or cut.</summary>
    public void UpdateTextOverflow()
    {
        if (text is null)
            return;
        text.Wrap = false;
        text.Overflow = TextOverflow.Overflow;
    }

    /// <summary>The text shrinks towards the side that it is aligned to.</summary>
    public void UpdatePivot()
    {
        if (text is not null)
            RectTransform.MovePivot(new Vector2((int)text.Align % 3 * 0.5f, 1 - (int)text.Align / 3 * 0.5f));
    }

    public void UpdateFit()
    {
        if (text is null || textSize == text.PreferredSize && rectSize == RectTransform.Size)
            return;
        textSize = text.PreferredSize;
        rectSize = RectTransform.Size;
        float scale = fitType == FitType.Horizontal ? rectSize.X / textSize.X : rectSize.Y / textSize.Y;
        scale = scale < 1 ? scale : 1;
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void Awake()
    {
        text = GetComponent<Text>();
        UpdateAll();
    }

    protected override void Update()
    {
        if (text?.Font is { IsDynamic: false })
            UpdateAll();
    }

    void UpdateAll()
    {
        UpdateTextOverflow();
        UpdatePivot();
        UpdateFit();
    }
}

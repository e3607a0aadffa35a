namespace Keltro.Popup;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Which width of its target an item sets.</summary>
public enum WidthChangeFallBackItemType
{
    RectSize = 0,
    PreferredWidth = 1,
    ParticleShape = 2,
}

/// <summary>A part with one width for narrow screens and one for wide ones.</summary>
[AuthoredRecord]
public class WidthChangeFallBackItem
{
    /// <summary>For authors only.</summary>
    public string name = "";
    public WidthChangeFallBackItemType type;
    public RectTransform? rectTransform;
    public LayoutElement? layoutElement;
    public Particles? particles;
    public float widthLow;
    public float widthHigh;

    /// <summary>What was applied last.</summary>
    public float width;

    /// <param name="share">0 for the narrow screen, 1 for the wide one, more for wider ones.</param>
    public void Apply(float share)
    {
        width = widthLow + (widthHigh - widthLow) * share;
        if (type == WidthChangeFallBackItemType.RectSize && rectTransform.Exists())
            rectTransform.SetWidth(width);
        else if (type == WidthChangeFallBackItemType.PreferredWidth && layoutElement.Exists())
            layoutElement.preferredSize.X = width;
        else if (type == WidthChangeFallBackItemType.ParticleShape && particles.Exists())
            particles.shapeSize = new Vector3(width, 1, 1);
    }
}

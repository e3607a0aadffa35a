/*
 * Divides the scales of all items by the same ratio, the room they need over the room there is.
 * Update measures them in every frame, with substitutes in place of their items, and acts only
 * when the ratio differs from the one in force. Reset brings back the remembered scales, and runs
 * before each new scaling.
 */
namespace Nibo.UI;

using global::System.Numerics;
using Pelmora.Engine;

public enum ScaleFitterTarget
{
    Width = 0,
    Height = 1,
    Both = 2,
}

public enum ScaleFitterType
{
    Shrink = 0,
    Expand = 1,
}

/// <summary>Makes a row of items smaller when it doesn't fit its container.</summary>
public sealed class ScaleFitter : Component
{
    public ScaleFitterTarget target;
    public ScaleFitterType type;
    public RectTransform? container;
    /// <summary>
    /// Matched by index with the scales remembered at the first measurement, so the list must keep
    /// its length and order from then on.
    /// </summary>
    public List<RectTransform> items = [];

    readonly Dictionary<string, (RectTransform Rect, Vector3 InitialScale)> substitutes = [];
    Vector3[]? initialItemScales;
    /// <summary>
    /// 0 while nothing is shrunk, otherwise the ratio above 1 that is in force.
    /// </summary>
    float latestRatio;

    /// <summary>From now on another rect stands in for the item of that name. Only the first for a name counts.</summary>
    public void AddSubstitute(string name, RectTransform substitute) => substitutes.TryAdd(name, (substitute, substitute.LocalScale));

    public void ClearSubstitute()
    {
        // Must come first: Reset finds the substitutes' own scales in the dictionary, and without
        // them they would stay shrunk.
        Reset();
        substitutes.Clear();
    }

    /// <summary>Gives everything its own size back.</summary>
    public void Reset()
    {
        if (latestRatio <= 0)
            return;
        latestRatio = 0;
        for (int i = 0; i < items.Count; i++)
            if (items[i].Exists())
                items[i].LocalScale = initialItemScales![i];
        foreach ((RectTransform rect, Vector3 initialScale) in substitutes.Values)
            if (rect.Exists())
                rect.LocalScale = initialScale;
    }

    protected override void OnDisable() => Reset();

    protected override void Update()
    {
        if (!container.Exists() || container.Size.X <= 0 || container.Size.Y <= 0 || items.Count == 0)
            return;
        initialItemScales ??= [.. items.Select(static item => item.OrNull()?.LocalScale ?? Vector3.One)];
        float ratio = MeasureRatio(container.Size);
        if (ratio == latestRatio)
            return;
        // This also sets latestRatio to 0, so the new ratio has to be stored after it.
        Reset();
        if (ratio <= 1 || type != ScaleFitterType.Shrink)
            return;
        latestRatio = ratio;
        for (int i = 0; i < items.Count; i++)
            if (items[i].Exists())
                Measured(items[i]).LocalScale = initialItemScales[i] / ratio;
    }

    /// <summary>How many times the room all items would need.</summary>
    float MeasureRatio(Vector2 room)
    {
        Vector2 sum = Vector2.Zero;
        for (int i = 0; i < items.Count; i++)
            if (items[i].Exists())
                sum += Measured(items[i]).Size;
        // Items 300, 300 and 200 wide in a room of 400 give 800 / 400 = 2, which halves each
        // scale. For Both, the tighter direction decides.
        return target switch
        {
            ScaleFitterTarget.Width => sum.X / room.X,
            ScaleFitterTarget.Height => sum.Y / room.Y,
            _ => MathF.Max(sum.X / room.X, sum.Y / room.Y),
        };
    }

    RectTransform Measured(RectTransform item) =>
        substitutes.Count > 0 && substitutes.TryGetValue(item.Name, out var substitute) && substitute.Rect.Exists() ? substitute.Rect : item;
}

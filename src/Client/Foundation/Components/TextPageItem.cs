using Pelmora.Engine;

/// <summary>One page of a long text.</summary>
public sealed class TextPageItem : Component
{
    public StyledText text;

    public StyledText Text => text;

    public RectTransform CachedRect => RectTransform;
}

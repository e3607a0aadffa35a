namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>A look of a symbol whose one figure plays all of them, so that they can follow each other.</summary>
/// <param name="Follows">Waits for what plays instead of cutting it off.</param>
readonly record struct FigureLook(string Animation, bool Loops = false, bool Follows = false)
{
    public static implicit operator FigureLook(string animation) => new(animation);

    public static FigureLook Looped(string animation) => new(animation, true);

    public static FigureLook ThenLooped(string animation) => new(animation, true, true);
}

static class FigureLooks
{
    /// <summary>Takes away all that the kit has drawn for a symbol.</summary>
    public static Symbol WithoutLooks(this Symbol symbol)
    {
        foreach (SymbolVisualGroup group in symbol.visualGroups)
            symbol.WithoutLook(group.visualType);
        return symbol;
    }

    /// <summary>The symbol's own picture as a figure.</summary>
    /// <param name="moves">Told the picture, and a flash that lies dark over it.</param>
    public static SkeletonAnimation AddFigure(this Symbol symbol, SymbolPictures art, Func<SpriteRenderer, SpriteRenderer, Clip[]> moves)
    {
        Transform parts = SceneObject.Blueprint("figure").Transform;
        SpriteRenderer picture = parts.Sprite(art.Idle, 0, "picture"), flash = picture.Sprite(art.Appear, 1, "flash").Tinted(Color.White.WithAlpha(0));
        flash.SharedMaterial = LightParts.Shining();
        return (SkeletonAnimation)new Figure("figure", parts).Moves(moves(picture, flash)).PutInto(symbol, SortingOrders.Symbol + 1);
    }

    /// <summary>Looks for the indexes of one kind, in their order.</summary>
    public static Symbol Plays(this Symbol symbol, SkeletonAnimation figure, SymbolVisualType type, params FigureLook[] looks) =>
        symbol.Look(type, [.. looks.Select(look => new SymbolVisualElement
        {
            currentType = SymbolVisualElementType.Skeleton,
            skeletonAnimation = figure,
            skeletonAnimationName = look.Animation,
            skeletonLoop = look.Loops,
            skeletonAddAnimation = look.Follows,
        })]);
}

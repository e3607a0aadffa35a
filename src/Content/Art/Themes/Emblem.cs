namespace Pelmora.Content;

using SkiaSharp;

/// <summary>
/// A picture put together from vector pictures, written as a recipe: <c>lion:gold + crown@hat + gem-stone:ruby@right</c>. The first
/// piece is the subject; <see cref="EmblemPiece"/> tells what may follow each name.
/// </summary>
sealed record Emblem(string Recipe, EmblemPiece[] Pieces)
{
    /// <summary>It is drawn on a field of this width and height.</summary>
    public const float Side = 100;

    public static bool IsComposed(string recipe) => recipe.AsSpan().ContainsAny("+:@");

    public static Emblem Parse(string recipe) => new(recipe, [.. recipe.Split('+', StringSplitOptions.TrimEntries).Select(EmblemPiece.Parse)]);

    public void Draw(SKCanvas c)
    {
        foreach (EmblemPiece piece in Pieces.Skip(1).Where(piece => piece.IsBehind))
            piece.Draw(c);
        c.Save();
        MakeRoom(c);
        Pieces[0].Draw(c);
        foreach (EmblemPiece piece in Pieces.Skip(1).Where(piece => piece.IsWorn))
            piece.Draw(c);
        c.Restore();
        foreach (EmblemPiece piece in Pieces.Skip(1).Where(piece => !piece.IsBehind && !piece.IsWorn))
            piece.Draw(c);
    }

    /// <summary>The subject, with what it wears, shrinks until a hat or what stands behind it can be seen.</summary>
    void MakeRoom(SKCanvas c)
    {
        if (Pieces.Any(piece => piece.IsBehind))
            c.Scale(0.78f, 0.78f, Side / 2, Side * 0.8f);
        float overhang = Pieces.Where(piece => piece.IsWorn).Select(piece => -piece.Box.Top).Append(0).Max();
        c.Scale(Side / (Side + overhang), Side / (Side + overhang), Side / 2, Side);
    }
}

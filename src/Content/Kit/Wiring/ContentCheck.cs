namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>Looks through whole bundles for what is missing or wrong in them, without making their pictures and sounds.</summary>
public static class ContentCheck
{
    public static IReadOnlyList<ContentBundle> Bundles => ContentCatalogue.All;

    public static IReadOnlyList<SceneObject> TemplatesOf(ContentBundle bundle) => BundleBuild.Rehearse(bundle).Templates;

    public static IReadOnlyList<string> ProblemsOf(ContentBundle bundle)
    {
        BundleBuild build = BundleBuild.Rehearse(bundle);
        IEnumerable<string> pictures = build.Pictures.Where(picture => !picture.IsOpaque).Select(ProblemOf).OfType<string>();
        return [.. build.Gaps, .. build.Templates.SelectMany(TemplateCheck.Problems), .. pictures.Distinct()];
    }

    /// <summary>Only its recipe knows which vector pictures it takes, so that is run, onto a canvas that keeps nothing.</summary>
    static string? ProblemOf(Picture picture)
    {
        using SKNoDrawCanvas nowhere = new(picture.PixelWidth, picture.PixelHeight);
        try { picture.Draw(nowhere); }
        catch (ArgumentException problem) { return problem.Message; }
        return null;
    }
}

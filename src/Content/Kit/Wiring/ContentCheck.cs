namespace Pelmora.Content;

/// <summary>Looks through whole bundles for what <see cref="TemplateCheck"/> finds.</summary>
public static class ContentCheck
{
    public static IEnumerable<string> Bundles => ContentCatalogue.All.Select(bundle => bundle.Name);

    public static IReadOnlyList<string> ProblemsOf(string bundle) =>
        [.. BundleBuild.ListTemplates(ContentCatalogue.All.First(b => b.Name == bundle)).SelectMany(TemplateCheck.Problems)];
}

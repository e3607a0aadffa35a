namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Looks through whole bundles for what <see cref="TemplateCheck"/> finds, without making their pictures and sounds.</summary>
public static class ContentCheck
{
    public static IReadOnlyList<ContentBundle> Bundles => ContentCatalogue.All;

    public static IReadOnlyList<SceneObject> TemplatesOf(ContentBundle bundle) => BundleBuild.ListTemplates(bundle);

    public static IReadOnlyList<string> ProblemsOf(ContentBundle bundle) => [.. TemplatesOf(bundle).SelectMany(TemplateCheck.Problems)];
}

namespace Pelmora.Content;

using System.Reflection;
using Pelmora.Engine;

/// <summary>
/// Fingerprints of the code that content is made by. Drawing and rendering take long and seldom change, so their sources have one
/// of their own: after any other change only the trees are built again.
/// </summary>
static class CodeVersion
{
    static readonly Assembly own = typeof(CodeVersion).Assembly;

    /// <summary>The program's own assemblies as far as content can see them.</summary>
    public static string All { get; } = string.Join(' ', Closure().Select(ModuleOf).Order());

    /// <summary>The sources of pictures, type and sounds, and the packages that they draw on.</summary>
    public static string OfMaterial { get; } =
        own.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(a => a.Key == "MaterialVersion")?.Value ?? ModuleOf(own);

    static string ModuleOf(Assembly assembly) => assembly.ManifestModule.ModuleVersionId.ToString("N");

    static HashSet<Assembly> Closure()
    {
        HashSet<Assembly> found = [own];
        Queue<Assembly> next = new(found);
        while (next.TryDequeue(out Assembly? assembly))
            foreach (AssemblyName name in assembly.GetReferencedAssemblies().Where(n => n.Name!.StartsWith("Pelmora.")))
                if (Assembly.Load(name) is var other && found.Add(other))
                    next.Enqueue(other);
        return found;
    }
}

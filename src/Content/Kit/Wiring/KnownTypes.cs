namespace Pelmora.Content;

using System.Reflection;
using System.Runtime.CompilerServices;
using Keltro;
using Pelmora.Engine;

/// <summary>Lets templates name the game's components and layers as soon as anything of this assembly is used.</summary>
static class KnownTypes
{
#pragma warning disable CA2255 // Whoever builds or reads content would have to think of it otherwise.
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Register()
    {
        foreach (AssemblyName name in typeof(KnownTypes).Assembly.GetReferencedAssemblies())
            if (name.Name is "Pelmora.Client" or "Pelmora.Machines")
                AuthoredTypes.Register(Assembly.Load(name));
        DrawingLayers.Define();
    }
}

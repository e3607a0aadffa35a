namespace Pelmora.DevTools;

using System.Runtime.CompilerServices;
using Pelmora.Engine;

/// <summary>Lets templates name this assembly's components as soon as anything of it is used.</summary>
static class KnownTypes
{
#pragma warning disable CA2255 // Every gallery and stage would have to think of it otherwise.
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Register() => AuthoredTypes.Register(typeof(KnownTypes).Assembly);
}

namespace Pelmora.DevTools;

using Pelmora.Engine;

/// <summary>
/// A scene that <c>--scene NAME</c> opens in place of the game. Every public static field or property of this type in this assembly,
/// or with a list of them, is found by itself.
/// </summary>
public sealed record DeveloperScene(string Name, Func<SceneObject?> Build);

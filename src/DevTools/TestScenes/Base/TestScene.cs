namespace Pelmora.DevTools;

using Pelmora.Content;
using Pelmora.Engine;

/// <summary>
/// How a test scene is authored. Each public static field of this type is found by itself: <c>--scene</c> opens it under the name of
/// its class, and the journey of that name presses all its buttons.
/// </summary>
public sealed record TestScene(string Name, Func<Component> Build)
{
    /// <summary>Each button brings up a popup; without buttons, the scene does so by itself.</summary>
    public bool OpensPopups { get; init; } = true;

    /// <summary>How often the journey presses each button.</summary>
    public int Rounds { get; init; } = 1;

    /// <summary>Seconds for which the journey only watches after a press, for what happens when time runs out.</summary>
    public float Watch { get; init; } = 3;

    /// <summary>Seconds for which the journey waits before each of the scene's buttons.</summary>
    public float Rest { get; init; }

    /// <summary>A component that must be on the screen at some time of the journey.</summary>
    public Type? Shows { get; init; }

    /// <summary>The words on a button of the popup that the journey presses before all others, which would leave it nothing to do.</summary>
    public string? PressesFirst { get; init; }

    /// <param name="about">A line under the scene's name.</param>
    /// <param name="author">Adds the buttons and whatever is under test, and sets the scene's fields.</param>
    public static TestScene Of<T>(string about, Action<T, TestDesk>? author = null) where T : Component, new() => new(typeof(T).Name, () =>
    {
        T scene = Template.World<T>(typeof(T).Name);
        TestDesk desk = new(scene, about);
        author?.Invoke(scene, desk);
        return scene;
    });

    /// <summary>Built anew from the code as it is.</summary>
    public SceneObject? Open() => Showroom.Open(new ContentBundle($"test_{Name.ToLowerInvariant()}", bundle => bundle.Add(Build())))?.Load<SceneObject>(Name);
}

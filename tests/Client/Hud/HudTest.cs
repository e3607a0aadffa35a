namespace Pelmora.Tests;

using System.Reflection;
using Keltro.UI;
using Pelmora.Engine;

/// <summary>Displays for tests, with something in every place that their code needs.</summary>
public abstract class HudTest : PlayerTest
{
    static readonly NullabilityInfoContext nullability = new();

    /// <summary>An object with the component and all that it needs, down to the last part. It wakes when it is complete.</summary>
    internal static T Make<T>(Action<T>? author = null, Transform? parent = null) where T : Component, new()
    {
        T template = SceneObject.Blueprint(typeof(T).Name, rect: true).AddComponent<T>();
        author?.Invoke(template);
        HashSet<Component> done = [];
        while (template.GetComponentsInChildren<Component>(true).Find(part => IsOurs(part.GetType()) && done.Add(part)) is { } open)
            foreach (AuthoredField field in AuthoredFields.Of(open.GetType()).All)
                if (field.Shape.Kind == ValueKind.Link && field.Info.GetValue(open) is null && nullability.Create(field.Info).WriteState == NullabilityState.NotNull)
                    field.Info.SetValue(open, Wired.Make(field.Info.FieldType, field.Name, open.Transform));
        return template.CopyObject(parent);
    }

    /// <summary>An animator that knows these states and nothing else.</summary>
    internal static Animator States(Component owner, params string[] names)
    {
        AnimatorController controller = new();
        foreach (string name in names)
        {
            controller.states.Add(new AnimatorState { name = name, clip = new AnimationClip { Name = name, length = 0.1f } });
            controller.parameters.Add(new AnimatorParameter { name = name, kind = ParameterKind.Trigger });
        }
        Animator animator = new SceneObject("animator", owner.Transform, rect: true).AddComponent<Animator>();
        animator.Controller = controller;
        return animator;
    }

    /// <summary>What a top bar lays its items out in.</summary>
    internal static RectTransform MakeRow(Component bar)
    {
        SceneObject row = new("row", bar.Transform, rect: true);
        row.AddComponent<HorizontalLayout>();
        return (RectTransform)row.Transform;
    }

    static bool IsOurs(Type type) => type.Assembly == typeof(TopUI).Assembly;
}

/*
 * Reports as lines of text what a template's code will look for in vain. Problems goes through the
 * components and tests their links, bound events, declared names and calls, and animation clips;
 * Played says which names are wanted and known, and IsCalled looks for whoever calls a method.
 * TextCheck then measures the texts on a copy laid out on a screen. The lines are produced while
 * the caller enumerates them, so the template should not change meanwhile.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Finds what would go wrong with a template in the game: the code waits for it, reads it or shows it, and it isn't there.</summary>
public static class TemplateCheck
{
    public static IEnumerable<string> Problems(SceneObject template)
    {
        // Inactive objects count too. The list is handed on because a call or a name may be
        // answered by a component elsewhere in the template.
        List<Component> components = template.GetComponentsInChildren<Component>(true);
        foreach (Component component in components)
        {
            // Lengthening is not asked for, so the check leaves the template as it is.
            foreach (FieldRef reference in FieldRef.Of(component))
                foreach (string problem in Problems(reference, components))
                    yield return problem;
            foreach (string problem in BindingProblems(component))
                yield return problem;
            // These stand on the class rather than on a field, and those of base classes count as
            // well.
            foreach (PlaysAttribute declared in component.GetType().GetCustomAttributes(typeof(PlaysAttribute), true).Cast<PlaysAttribute>())
                foreach (string problem in Problems(component, declared, components))
                    yield return problem;
            if (component is Animator { Controller: { } controller })
                foreach (string problem in ClipProblems(component, controller.states.Select(s => s.clip)))
                    yield return problem;
            if (component is SkeletonGraphic { data.parts: { } parts } && FindHugePart(parts) is { } huge)
                yield return $"{component}: \"{huge.Name}\" would fill the screen, since a figure's parts are measured as in the world";
        }
        foreach (string problem in TextCheck.Problems(template))
            yield return problem;
    }

    static IEnumerable<string> Problems(FieldRef reference, List<Component> components)
    {
        // An empty place can't be asked for names, so it ends here, with a line only if it is
        // required.
        if (reference.IsEmpty)
        {
            if (reference.IsRequired)
                yield return $"{reference} is missing";
            yield break;
        }
        // The declared type of the place decides, not that of the object in it.
        if (!Played.IsPlayer(reference.Type))
            yield break;
        foreach (string name in Played.NamesFor(reference).Distinct())
            if (!Played.Knows(reference.Value!, name))
                yield return $"{reference}: {reference.Value} has no \"{name}\"";
        foreach (string call in Played.CallsFor(reference))
            if (!IsCalled(reference.Owner, call, components))
                yield return $"{reference}: nothing ever calls {call}, for which the code waits";
    }

    static IEnumerable<string> Problems(Component component, PlaysAttribute declared, List<Component> components)
    {
        // No field says which player is meant, so one that knows the name is enough, wherever it
        // lies in the template.
        foreach (string name in declared.Names)
            if (!components.Exists(c => Played.IsPlayer(c.GetType()) && Played.Knows(c, name)))
                yield return $"{component}: nothing in the template plays \"{name}\"";
        foreach (string call in declared.Calls)
            if (!IsCalled(component, call, components))
                yield return $"{component}: nothing ever calls {call}, for which the code waits";
    }

    /// <summary>
    /// A binding in order has null as its Problem, which OfType drops.
    /// </summary>
    static IEnumerable<string> BindingProblems(Component component) =>
        EventsOf(component).SelectMany(e => e.Bindings).Select(b => b.Problem).OfType<string>().Select(problem => $"{component}: {problem}");

    static IEnumerable<string> ClipProblems(Component animated, IEnumerable<AnimationClip?> clips)
    {
        // States without a clip come in as null and are dropped here.
        foreach (AnimationClip clip in clips.OfType<AnimationClip>())
        {
            // An empty path means the animated object itself, which needs no search.
            foreach (AnimationTrack track in clip.tracks)
                if (track.path.Length > 0 && animated.Transform.FindChild(track.path) is null)
                    yield return $"{animated}: \"{clip.Name}\" moves \"{track.path}\", which isn't there";
            // Only components on the animated object are asked, and the method must fit an event
            // with or without an argument.
            foreach (AnimationEvent called in clip.events)
                if (!animated.SceneObject.Components.Any(c => Members.Find(c.GetType(), called.method, called.argument is not null) is not null))
                    yield return $"{animated}: \"{clip.Name}\" calls \"{called.method}\", which no component has";
        }
    }

    /// <summary>Parts that were made for the interface have to be scaled down to the world's units.</summary>
    static Graphic? FindHugePart(SceneObject parts)
    {
        // Compared with the width after the scales of the part and its parents: 400 at a scale of
        // 0.2 makes 80 and is reported, at 0.1 it makes 40 and is not.
        const float Largest = 40;
        return parts.GetComponentsInChildren<Graphic>(true).Find(part => part.RectTransform.Size.X * part.Transform.LossyScale.X > Largest);
    }

    /// <summary>By a clip on the component's object, or by an event that is bound to the component.</summary>
    static bool IsCalled(Component component, string method, List<Component> components) =>
        component.SceneObject.GetComponents<Animator>().Any(a => a.Controller?.states.Exists(s => s.clip?.events.Exists(e => e.method == method) ?? false) ?? false)
        || components.Exists(c => EventsOf(c).Any(e => e.Bindings.Any(b => b.Target == component && b.Method == method)));

    /// <summary>
    /// Takes turns with EventsIn: this one opens the fields of an object, that one looks into a
    /// single value and comes back here for records.
    /// </summary>
    static IEnumerable<BoundEventBase> EventsOf(object holder)
    {
        foreach (AuthoredField field in AuthoredFields.Of(holder.GetType()).All)
            foreach (BoundEventBase found in EventsIn(field.Info.GetValue(holder), field.Shape))
                yield return found;
    }

    /// <summary>
    /// Links are not followed, neither alone nor in lists. Events of another component are
    /// therefore not taken for this one's, and components that refer to each other can't make the
    /// search run in circles.
    /// </summary>
    static IEnumerable<BoundEventBase> EventsIn(object? value, ValueShape shape) => value switch
    {
        null => [],
        BoundEventBase found => [found],
        System.Collections.IList list when shape.Element is { IsFlat: false, Kind: not ValueKind.Link } element => list.Cast<object?>().SelectMany(item => EventsIn(item, element)),
        _ when shape is { Kind: ValueKind.Record, IsFlat: false } => EventsOf(value),
        _ => [],
    };
}

/// <summary>Finds texts that run out of their room, on a screen of the usual size.</summary>
static class TextCheck
{
    /// <summary>
    /// In a room 100 wide, a text that needs 102 passes and one that needs 103 is reported.
    /// </summary>
    const float Tolerance = 2;

    /// <summary>Letters may be made so much smaller to fit; below that nobody can read them.</summary>
    const float LeastShare = 0.6f;

    /// <summary>
    /// An upright template gets the same two numbers swapped, 720 x 1280.
    /// </summary>
    static readonly Vector2 landscape = new(1280, 720);

    public static IEnumerable<string> Problems(SceneObject template)
    {
        SceneObject screen = SceneObject.Blueprint("screen", true);
        ((RectTransform)screen.Transform).SizeDelta = IsUpright(template) ? new Vector2(landscape.Y, landscape.X) : landscape;
        // Sizes that depend on the parent come out only below a screen, and working on a copy
        // keeps the layout away from the template.
        SceneObject shown = template.Copy(screen.Transform);
        shown.Name = template.Name;
        // This has to precede the measuring, which reads the sizes it sets. A group directly below
        // another is left to the rebuild of its parent.
        foreach (LayoutGroup group in shown.GetComponentsInChildren<LayoutGroup>(true))
            if (group.Transform.Parent?.SceneObject.GetComponent<LayoutGroup>() is null)
                group.Rebuild();
        foreach (Text text in shown.GetComponentsInChildren<Text>(true))
            if (text.Content.Length > 0 && Problem(text) is { } problem)
                yield return $"{text}: \"{text.Content}\" {problem}";
    }

    /// <summary>
    /// Templates that aren't popups can only tell by their name, where the case of the letters
    /// matters.
    /// </summary>
    static bool IsUpright(SceneObject template) =>
        template.GetComponent<SlotGame.Popup.PopupBehaviour>()?.orientation == SlotGame.Popup.PopupOrientationType.PortraitOnly || template.Name.Contains("Portrait");

    static string? Problem(Text text)
    {
        Vector2 room = text.RectTransform.Size;
        float wanted = text.FontSize;
        // A text that fits itself is judged at the smallest size allowed: 30 with a MinSize of 10
        // is measured at 18, with a MinSize of 24 at 24.
        if (text.Fit)
            text.FontSize = MathF.Max(text.MinSize, wanted * LeastShare);
        // A wrapped text is held to the width of its room and grows in height; any other is
        // measured without a limit to its width.
        Vector2 needed = text.Measure(text.Content, text.Wrap ? room.X : float.PositiveInfinity);
        text.FontSize = wanted;
        // Too much width is reported in any case, too much height only if the text is set to
        // overflow.
        if (needed.X > room.X + Tolerance || needed.Y > room.Y + Tolerance && text.Overflow == TextOverflow.Overflow)
            return $"needs {needed.X:0} x {needed.Y:0} and has {room.X:0} x {room.Y:0}";
        return null;
    }
}

namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>What a clip has changed stays so when another follows. Here each clip puts back what only the others change.</summary>
public static class RestPose
{
    /// <summary>Like <see cref="Animating.Animate"/>, for states that follow each other in any order: they all start from the parts as they were made.</summary>
    public static Animator AnimateFromRest(this Component root, params ReadOnlySpan<Clip> clips)
    {
        (Component Part, AnimatedProperty Property)[] changed = [.. clips.ToArray().SelectMany(ListChanges).Distinct()];
        foreach (Clip clip in clips)
            foreach ((Component part, AnimatedProperty property) in changed.Except(ListChanges(clip)).ToArray())
                clip.tracks.Insert(0, (part, new AnimationTrack { property = property, curve = Curve.Constant(Read(part, property)) }));
        return root.Animate(clips);
    }

    static IEnumerable<(Component, AnimatedProperty)> ListChanges(Clip clip) => clip.tracks.Select(change => (change.Part, change.Track.property));

    static float Read(Component part, AnimatedProperty property) => property switch
    {
        AnimatedProperty.Active => part.SceneObject.ActiveSelf ? 1 : 0,
        AnimatedProperty.Alpha => part.GetComponent<CanvasGroup>()?.alpha ?? part.GetComponent<Graphic>()?.Color.A ?? part.GetComponent<SpriteRenderer>()?.Color.A ?? 1,
        AnimatedProperty.Scale or AnimatedProperty.ScaleX => part.Transform.LocalScale.X,
        AnimatedProperty.ScaleY => part.Transform.LocalScale.Y,
        AnimatedProperty.RotationZ => part.Transform.LocalEuler.Z,
        AnimatedProperty.AnchoredX when part.Transform is RectTransform rect => rect.AnchoredPosition.X,
        AnimatedProperty.AnchoredY when part.Transform is RectTransform rect => rect.AnchoredPosition.Y,
        AnimatedProperty.PositionX or AnimatedProperty.AnchoredX => part.Transform.LocalPosition.X,
        AnimatedProperty.PositionY or AnimatedProperty.AnchoredY => part.Transform.LocalPosition.Y,
        _ => throw new ArgumentException($"Every clip has to say itself what {property} of {part} is"),
    };
}

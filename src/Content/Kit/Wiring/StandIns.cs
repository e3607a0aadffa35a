/*
 * Makes one replacement for a required place that could not be filled, and leaves it to the caller
 * to store it. Make splits by type: assets come from the kit or are newly created, while anything
 * else becomes an object under a single holder below the root. An animator also gets a controller
 * whose clips answer to the names and calls that Played finds for the place. New components may
 * have open places of their own, which AutoWire fills in its next round.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame;

/// <summary>
/// Makes what a template lacks: objects and controls that work but don't show, sounds that are quiet, and animators whose clips are
/// over after a moment and call what code waits for.
/// </summary>
sealed class StandIns(SceneObject root)
{
    internal const string HolderName = "(left open)";

    /// <summary>
    /// Asked only for abstract types, before the search through the assembly.
    /// </summary>
    static readonly Dictionary<Type, Type> usualKinds = new()
    {
        [typeof(Graphic)] = typeof(Image),
        [typeof(Renderer)] = typeof(SpriteRenderer),
        [typeof(Control)] = typeof(Button),
        [typeof(LayoutGroup)] = typeof(VerticalLayout),
    };

    /// <summary>
    /// Stays null until the first object is made, so a template that lacks only assets gets no
    /// holder.
    /// </summary>
    Transform? holder;

    /// <summary>Null for a type that nothing can be made up for.</summary>
    public object? Make(FieldRef slot) => slot.Type.IsAssignableTo(typeof(Asset)) ? MakeAsset(slot.Type) : MakeObject(slot);

    static object? MakeAsset(Type type) =>
        type == typeof(Sprite) ? Art.Bubble()
        : type == typeof(SoundClip) ? Sounds.Pop
        : type == typeof(Font) ? Fonts.Text
        : type.IsAssignableTo(typeof(DataAsset)) && !type.IsAbstract ? Activator.CreateInstance(type)
        : null;

    object? MakeObject(FieldRef reference)
    {
        bool isPlain = reference.Type == typeof(SceneObject) || reference.Type == typeof(Transform) || reference.Type == typeof(RectTransform);
        Type? kind = isPlain ? null : ConcreteKind(reference);
        // Leaving before the object is created keeps an empty one out of the template.
        if (!isPlain && kind is null)
            return null;
        SceneObject made = new(Placing.FreeName(Holder, reference.Name.Replace('/', ' ')), Holder, reference.Type == typeof(RectTransform) || Holder is RectTransform);
        if (isPlain)
            return reference.Type == typeof(SceneObject) ? made : made.Transform;
        Component component = made.AddComponent(kind!);
        if (component is Text text)
            (text.Font, text.Fit, text.HitTarget) = (Fonts.Text, true, false);
        if (component is Animator animator)
            Prepare(animator, reference);
        return component;
    }

    Transform Holder => holder ??= MakeHolder();

    Transform MakeHolder()
    {
        SceneObject made = new(HolderName, root.Transform, root.Transform is RectTransform) { Layer = root.Layer };
        made.AddComponent<MeantMisses>().coversAll = true;
        if (made.Transform is RectTransform)
        {
            CanvasGroup group = made.AddComponent<CanvasGroup>();
            (group.alpha, group.blocksTouches) = (0, false);
        }
        return made.Transform;
    }

    Type? ConcreteKind(FieldRef reference)
    {
        // The kind must suit the holder, which is part of the interface just when the root is.
        if (reference.Type == typeof(SkeletonPlayback))
            return Holder is RectTransform ? typeof(SkeletonGraphic) : typeof(SkeletonAnimation);
        if (!reference.Type.IsAssignableTo(typeof(Component)))
            return null;
        // A concrete type stands for itself. An abstract one takes its entry in usualKinds, or
        // else the first concrete subclass in its own assembly, and null if there is none.
        return !reference.Type.IsAbstract ? reference.Type
            : usualKinds.GetValueOrDefault(reference.Type) ?? reference.Type.Assembly.GetTypes().FirstOrDefault(t => !t.IsAbstract && t.IsSubclassOf(reference.Type));
    }

    /// <summary>The helper passes on to the waiting component what only components of the animated object would hear.</summary>
    static void Prepare(Animator animator, FieldRef reference)
    {
        string[] names = [.. Played.NamesFor(reference).Distinct()], calls = [.. Played.CallsFor(reference)];
        AnimationEventHelper? helper = calls.Length > 0 ? animator.Add<AnimationEventHelper>() : null;
        if (helper is not null)
            helper.customs = [.. calls.Select(call =>
            {
                // The id equals the method's name, so the text that a clip event carries picks the
                // action bound to that method of the owner.
                AnimationEventHelper.AnimationCustom custom = new() { id = call };
                custom.action.Bind(reference.Owner, call);
                return custom;
            })];
        // Without any name there is still one clip, or the calls below would have nothing to be
        // attached to.
        Clip[] clips = [.. names.DefaultIfEmpty("Idle").Select(name => new Clip(name))];
        // Nothing tells which clip the code waits on, so each makes all the calls at its end: with
        // the names "Open" and "Close" and the call "OnDone", both clips call OnDone.
        foreach (Clip clip in clips)
            foreach (string call in calls)
                clip.Call(clip.Seconds, nameof(AnimationEventHelper.InvokeCustomEventTrigger), call);
        animator.Controller = Animating.MakeController(animator, clips);
    }
}

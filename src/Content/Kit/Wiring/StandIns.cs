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

    static readonly Dictionary<Type, Type> usualKinds = new()
    {
        [typeof(Graphic)] = typeof(Image), [typeof(Renderer)] = typeof(SpriteRenderer), [typeof(Control)] = typeof(Button), [typeof(LayoutGroup)] = typeof(VerticalLayout),
    };

    Transform? holder;

    public List<string> Made { get; } = [];

    /// <summary>Null for a type that nothing can be made up for.</summary>
    public object? Make(Slot slot)
    {
        object? made = slot.Type.IsAssignableTo(typeof(Asset)) ? MakeAsset(slot.Type) : MakeObject(slot);
        if (made is not null)
            Made.Add(slot.ToString());
        return made;
    }

    static object? MakeAsset(Type type) =>
        type == typeof(Sprite) ? Art.Bubble()
        : type == typeof(SoundClip) ? Sounds.Pop
        : type == typeof(Font) ? Faces.Text
        : type.IsAssignableTo(typeof(DataAsset)) && !type.IsAbstract ? Activator.CreateInstance(type)
        : null;

    object? MakeObject(Slot slot)
    {
        bool isPlain = slot.Type == typeof(SceneObject) || slot.Type == typeof(Transform) || slot.Type == typeof(RectTransform);
        Type? kind = isPlain ? null : ConcreteKind(slot);
        if (!isPlain && kind is null)
            return null;
        SceneObject made = new(Placing.FreeName(Holder, slot.Name.Replace('/', ' ')), Holder, slot.Type == typeof(RectTransform) || Holder is RectTransform);
        if (isPlain)
            return slot.Type == typeof(SceneObject) ? made : made.Transform;
        Component component = made.AddComponent(kind!);
        if (component is Text text)
            (text.Font, text.Fit, text.HitTarget) = (Faces.Text, true, false);
        if (component is Animator animator)
            Prepare(animator, slot);
        return component;
    }

    Transform Holder => holder ??= MakeHolder();

    Transform MakeHolder()
    {
        SceneObject made = new(HolderName, root.Transform, root.Transform is RectTransform) { Layer = root.Layer };
        if (made.Transform is RectTransform)
        {
            CanvasGroup group = made.AddComponent<CanvasGroup>();
            (group.alpha, group.blocksTouches) = (0, false);
        }
        return made.Transform;
    }

    Type? ConcreteKind(Slot slot)
    {
        if (slot.Type == typeof(SkeletonPlayback))
            return Holder is RectTransform ? typeof(SkeletonGraphic) : typeof(SkeletonAnimation);
        if (!slot.Type.IsAssignableTo(typeof(Component)))
            return null;
        return !slot.Type.IsAbstract ? slot.Type
            : usualKinds.GetValueOrDefault(slot.Type) ?? slot.Type.Assembly.GetTypes().FirstOrDefault(t => !t.IsAbstract && t.IsSubclassOf(slot.Type));
    }

    /// <summary>The helper passes on to the waiting component what only components of the animated object would hear.</summary>
    static void Prepare(Animator animator, Slot slot)
    {
        string[] names = [.. Played.NamesFor(slot).Distinct()], calls = [.. Played.CallsFor(slot)];
        AnimationEventHelper? helper = calls.Length > 0 ? animator.Add<AnimationEventHelper>() : null;
        if (helper is not null)
            helper.customs = [.. calls.Select(call =>
            {
                AnimationEventHelper.AnimationCustom custom = new() { id = call };
                custom.action.Bind(slot.Owner, call);
                return custom;
            })];
        Clip[] clips = [.. names.DefaultIfEmpty("Idle").Select(name => new Clip(name))];
        foreach (Clip clip in clips)
            foreach (string call in calls)
                clip.Call(clip.Seconds, nameof(AnimationEventHelper.InvokeCustomEventTrigger), call);
        animator.Controller = Animating.MakeController(animator, clips);
    }
}

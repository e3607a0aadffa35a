/*
 * Turns clips into what the engine plays. Animate puts an animator on an object, and
 * MakeController gives it a state, a trigger and transitions for each clip. MakeClip builds the
 * animation itself, for controllers as well as for figures, and has PathTo turn each moving part
 * into a path of names. Those paths are fixed at that moment, so parts need their final names and
 * parents before Animate is called.
 */
namespace Pelmora.Content;

using Pelmora.Engine;

public static class Animating
{
    /// <summary>Gives the object an animator with these states. It begins with the first.</summary>
    public static Animator Animate(this Component root, params ReadOnlySpan<Clip> clips)
    {
        Animator animator = root.Add<Animator>();
        animator.Controller = MakeController(root, clips);
        return animator;
    }

    internal static AnimatorController MakeController(Component root, ReadOnlySpan<Clip> clips)
    {
        AnimatorController controller = new() { Name = root.Name };
        foreach (Clip clip in clips)
        {
            controller.states.Add(new AnimatorState { name = clip.Name, clip = MakeClip(root, clip) });
            AddParameter(controller, clip.Name, ParameterKind.Trigger);
            // Clip.Then sets Next, which has to be the name of another state given to the same
            // animator.
            if (clip.Next.Length > 0)
                controller.transitions.Add(new AnimatorTransition { from = clip.Name, to = clip.Next, exitTime = 1 });
            AddConditions(controller, clip);
        }
        return controller;
    }

    /// <summary>The way from one object down to another as animations spell it.</summary>
    internal static string PathTo(this Component root, Component part)
    {
        // For Hit and its flash this gives "picture/flash"; for the root itself the loop doesn't
        // run and the path is empty.
        List<string> names = [];
        for (Transform t = part.Transform; t != root.Transform; t = t.Parent!)
        {
            names.Insert(0, t.SceneObject.Name);
            if (t.Parent is null)
                throw new ArgumentException($"{root} can't animate {part}, which doesn't lie below it");
        }
        string path = string.Join('/', names);
        // FindChild goes by name, so a later sibling with the same name would lead to the earlier
        // one. Failing here beats moving the wrong part.
        if (path.Length > 0 && root.Transform.FindChild(path) != part.Transform)
            throw new ArgumentException($"{root} can't animate {part}, since an earlier object has the same name");
        return path;
    }

    internal static AnimationClip MakeClip(Component root, Clip clip)
    {
        AnimationClip made = new() { Name = clip.Name, length = clip.Seconds, loop = clip.IsLoop };
        foreach ((Component part, AnimationTrack track) in clip.tracks)
        {
            // The path is written into the clip's own track, which the result then shares. A clip
            // therefore belongs to one root and shouldn't be built again for another.
            track.path = root.PathTo(part);
            made.tracks.Add(track);
        }
        foreach ((Delegate? method, AnimationEvent called) in clip.events)
        {
            // An event holds only a method's name, not its target, so the target is checked while
            // it is known. Methods given as text have no delegate and skip this.
            if (method is not null && Buttons.TargetOf(method).SceneObject != root.SceneObject)
                throw new ArgumentException($"An animation of {root} can only call methods of its own object, not {method.Method.Name} of {method.Target}");
            made.events.Add(called);
        }
        return made;
    }

    static void AddConditions(AnimatorController controller, Clip clip)
    {
        if (clip.conditions.Count == 0)
            return;
        foreach (AnimatorCondition condition in clip.conditions)
        {
            // Only While counts as a flag here. Unless asks for a number, so the state with While
            // for that flag has to come earlier and make it a Bool.
            bool isFlag = condition.mode == ConditionMode.If;
            AddParameter(controller, condition.parameter, isFlag ? ParameterKind.Bool : ParameterKind.Int);
            // Each flag gets its own way back to the first state, so one of them going off is
            // enough to leave.
            if (isFlag)
                controller.transitions.Add(new AnimatorTransition
                {
                    from = clip.Name,
                    to = controller.states[0].name,
                    conditions = [new() { parameter = condition.parameter, mode = ConditionMode.IfNot }],
                });
        }
        controller.transitions.Add(new AnimatorTransition { to = clip.Name, conditions = clip.conditions });
    }

    static void AddParameter(AnimatorController controller, string name, ParameterKind kind)
    {
        // Several clips can share a parameter; the kind it was first added with stands.
        if (!controller.parameters.Exists(p => p.name == name))
            controller.parameters.Add(new AnimatorParameter { name = name, kind = kind });
    }
}

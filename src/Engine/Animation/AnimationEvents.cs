namespace Pelmora.Engine;

static class AnimationEvents
{
    /// <summary>Calls the event's method on every component of the animated object that has it.</summary>
    public static void Raise(Component animated, AnimationEvent passed)
    {
        bool isHeard = false;
        foreach (Component component in animated.SceneObject.components.ToArray())
            if (!component.IsDestroyed)
                isHeard |= Members.Call(component, passed.method, passed.argument);
        if (isHeard || passed.isMissed)
            return;
        passed.isMissed = true;
        Log.Warning($"{animated}: no component has the method \"{passed.method}\" of an animation event");
    }
}

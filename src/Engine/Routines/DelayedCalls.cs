/*
 * Keeps calls with the game time at which each falls due; Run makes by name those whose time has
 * come, in the order in which they were added, not by due time.
 */
namespace Pelmora.Engine;

/// <summary>Calls of a component's own methods by name after a time.</summary>
sealed class DelayedCalls(World world)
{
    readonly record struct Call(Component Target, string Method, double Due);

    readonly List<Call> calls = [];

    public void Add(Component target, string method, float seconds) => calls.Add(new Call(target, method, world.Time.Now + seconds));

    public void Cancel(Component target, string? method)
    {
        if (calls.Count > 0)
            calls.RemoveAll(c => c.Target == target && (method is null || c.Method == method));
    }

    public void Run()
    {
        for (int i = 0; i < calls.Count; i++)
        {
            Call call = calls[i];
            if (call.Due > world.Time.Now)
                continue;
            // Dropped before it is made, so a method that adds itself again leaves a fresh entry;
            // with 0 seconds this same loop still reaches it.
            calls.RemoveAt(i--);
            if (!call.Target.IsDestroyed && !Members.Call(call.Target, call.Method, null))
                Log.Error($"{call.Target.SceneObject.Path}: {call.Target.GetType().Name} has no method \"{call.Method}\"");
        }
    }
}

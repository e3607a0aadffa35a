/*
 * Holds one list per kind of callback, which Add fills and the Run methods walk by index. Remove
 * only blanks a component's place, so callbacks can disable components during a pass. The
 * component's started flag ties the passes together: both update passes skip it until it is set.
 */
namespace Pelmora.Engine;

/// <summary>The enabled components of one world that want per-frame callbacks, in the order in which they were enabled.</summary>
sealed class CallbackList
{
    readonly List<Component?> updating = [];
    readonly List<Component?> lateUpdating = [];
    readonly List<Component?> starting = [];
    int gaps;

    public void Add(Component component)
    {
        Callbacks callbacks = component.componentType.Callbacks;
        if (callbacks == Callbacks.None)
            return;
        if (!component.started)
        {
            // Without a Start to wait for it counts as started at once, or the update passes would
            // keep skipping it.
            if ((callbacks & Callbacks.Start) != 0)
                starting.Add(component);
            else
                component.started = true;
        }
        if ((callbacks & Callbacks.Update) != 0)
            updating.Add(component);
        if ((callbacks & Callbacks.LateUpdate) != 0)
            lateUpdating.Add(component);
    }

    public void Remove(Component component)
    {
        Callbacks callbacks = component.componentType.Callbacks;
        if ((callbacks & Callbacks.Start) != 0 && !component.started)
            Clear(starting, component);
        if ((callbacks & Callbacks.Update) != 0)
            Clear(updating, component);
        if ((callbacks & Callbacks.LateUpdate) != 0)
            Clear(lateUpdating, component);
    }

    void Clear(List<Component?> list, Component component)
    {
        int index = list.IndexOf(component);
        if (index < 0)
            return;
        // If B of A, B, C is removed during its own Update, C stays at index 2 and is still
        // reached; closing the gap now would skip it.
        list[index] = null;
        gaps++;
    }

    /// <summary>Also starts what the first-frame callbacks themselves bring to life.</summary>
    public void RunStart()
    {
        for (int i = 0; i < starting.Count; i++)
        {
            if (starting[i] is not { } component)
                continue;
            // Set before the call, so a Start that throws isn't repeated.
            component.started = true;
            try { component.Start(); }
            catch (Exception e) { Log.Exception(e, component, nameof(Component.Start)); }
        }
        starting.Clear();
    }

    public void RunUpdate()
    {
        // The count is taken first, so what an Update enables waits for the next pass.
        for (int i = 0, count = updating.Count; i < count; i++)
        {
            if (updating[i] is not { started: true } component)
                continue;
            try { component.Update(); }
            catch (Exception e) { Log.Exception(e, component, nameof(Component.Update)); }
        }
    }

    public void RunLateUpdate()
    {
        for (int i = 0, count = lateUpdating.Count; i < count; i++)
        {
            if (lateUpdating[i] is not { started: true } component)
                continue;
            try { component.LateUpdate(); }
            catch (Exception e) { Log.Exception(e, component, nameof(Component.LateUpdate)); }
        }
        // The loop is over, so indexes may shift; blanks in the update list are dropped here too.
        if (gaps == 0)
            return;
        updating.RemoveAll(c => c is null);
        lateUpdating.RemoveAll(c => c is null);
        gaps = 0;
    }
}

/*
 * Carries out a change of state on a target object, in a way that depends on the item's class.
 * SetOn is the entry: it drops the call when the target is missing or destroyed, and otherwise
 * hands over to OnChangeToggleValue. Overrides of that method can therefore use targetObject
 * without a check of their own.
 */
namespace SlotGame;

using Pelmora.Engine;

[AuthoredRecord]
public abstract class DisplayToggleBaseItem
{
    public virtual void SetOn(bool isOn, bool immediately) { }
}

/// <summary>One way to show on and off, on a target of its kind.</summary>
public abstract class DisplayToggleItem<T> : DisplayToggleBaseItem where T : EngineObject
{
    public T? targetObject;

    public override void SetOn(bool isOn, bool immediately)
    {
        if (targetObject.Exists())
            OnChangeToggleValue(isOn, immediately);
    }

    public virtual void OnChangeToggleValue(bool isOn, bool immediately) { }
}

public sealed class ActivationToggleItem : DisplayToggleItem<SceneObject>
{
    public override void OnChangeToggleValue(bool isOn, bool immediately) => targetObject!.SetActive(isOn);
}

public sealed class AnimatorToggleItem : DisplayToggleItem<Animator>
{
    public string onTrigger = "";
    public string offTrigger = "";

    /// <summary>
    /// Fires a trigger at each call, even for an unchanged state; immediately has no effect here.
    /// </summary>
    public override void OnChangeToggleValue(bool isOn, bool immediately) => targetObject!.SetTrigger(isOn ? onTrigger : offTrigger);
}

public sealed class AnimatorBoolItem : DisplayToggleItem<Animator>
{
    public string boolParameter = "";

    public override void OnChangeToggleValue(bool isOn, bool immediately) => targetObject!.SetBool(boolParameter, isOn);
}

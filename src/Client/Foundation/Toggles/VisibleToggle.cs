namespace SlotGame;

using Pelmora.Engine;

public enum VisibleToggleType
{
    Couple = 0,
    Multiple = 1,
}

/// <summary>Shows one of two objects, or those of a list that are chosen by place or name.</summary>
public sealed class VisibleToggle : Component
{
    /// <summary>Which half content tools fill in; the operations work on either.</summary>
    public VisibleToggleType type;
    public SceneObject? offTarget;
    public SceneObject? onTarget;
    public bool isOn;
    public List<SceneObject> targets = [];

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            UpdateVisibleInCouple();
        }
    }

    public int Count => targets.Count;

    /// <summary>The first of the list that is switched on.</summary>
    public SceneObject? ActiveObject => targets.Find(target => target.Exists() && target.ActiveSelf);

    public T? GetActiveComponent<T>() where T : class => ActiveObject?.GetComponent<T>();

    public void UpdateVisibleInCouple()
    {
        onTarget.OrNull()?.SetActive(isOn);
        offTarget.OrNull()?.SetActive(!isOn);
    }

    /// <summary>A place below 0 hides all; one beyond the end changes nothing.</summary>
    public void TurnOnByIndexInMultiple(int index)
    {
        if (index >= targets.Count)
            return;
        for (int i = 0; i < targets.Count; i++)
            targets[i].OrNull()?.SetActive(i == index);
    }

    /// <summary>Without a match all are hidden.</summary>
    public void TurnOnByNameInMultiple(string name)
    {
        foreach (SceneObject target in targets)
            if (target.Exists() && target != SceneObject)
                target.SetActive(target.Name == name);
    }

    public void TurnOff()
    {
        foreach (SceneObject target in targets)
            target.OrNull()?.SetActive(false);
    }
}

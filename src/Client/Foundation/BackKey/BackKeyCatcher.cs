namespace SlotGame;

using Pelmora.Engine;

/// <summary>Takes the back key for as long as its object shows. On a button it does nothing while that can't be pressed either.</summary>
public sealed class BackKeyCatcher : Component, IBackable
{
    public BoundEvent onBack = new();

    string IBackable.name => SceneObject.Name;

    public bool CanBack() => GetComponent<Control>() is not { IsInteractable: false };

    public void GoBack() => onBack.Invoke();

    protected override void OnEnable() => BackButtonSystem.Instance.Add(this);

    protected override void OnDisable() => BackButtonSystem.Instance.Remove(this);
}

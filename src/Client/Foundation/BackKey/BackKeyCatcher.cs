namespace SlotGame;

using Pelmora.Engine;

/// <summary>Takes the back key for as long as its object shows, for menus that are no popups.</summary>
public sealed class BackKeyCatcher : Component, IBackable
{
    public BoundEvent onBack = new();

    string IBackable.name => SceneObject.Name;

    public bool CanBack() => true;

    public void GoBack() => onBack.Invoke();

    protected override void OnEnable() => BackButtonSystem.Instance.Add(this);

    protected override void OnDisable() => BackButtonSystem.Instance.Remove(this);
}

using Pelmora.Engine;

/// <summary>Lets a click on an overlay reach what lies beneath as well.</summary>
public sealed class PassingClickEvent : Component, IPointerClick
{
    bool isPassing;

    public void OnPointerClick(PointerEvent e)
    {
        List<PointerHit> hits = [];
        Pointers.HitsAt(e.Position, hits);
        isPassing = true;
        foreach (PointerHit hit in hits)
            if (!ComesBack(hit.Object) && Pointers.Deliver<IPointerClick>(hit.Object, handler => handler.OnPointerClick(e)) is not null)
                break;
        isPassing = false;
    }

    /// <summary>Overlays that lie over each other must not hand the click back and forth.</summary>
    static bool ComesBack(SceneObject hit) =>
        (hit.GetComponentInParent<IPointerClick>() as Component)?.GetComponent<PassingClickEvent>() is { isPassing: true };
}

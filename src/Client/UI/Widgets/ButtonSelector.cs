namespace SlotGame.UI;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Presses the button of its object as if the player did.</summary>
public sealed class ButtonSelector : Component
{
    /// <summary>How long the button looks touched afterwards, in seconds.</summary>
    public float delay = 0.06f;

    Button? button;

    public void Select() => StartRoutine(Press());

    protected override void Awake() => button = GetComponent<Button>();

    IEnumerator Press()
    {
        if (!button.Exists())
            yield break;
        button.GetComponent<SoundPlayer>()?.Play();
        PointerEvent e = new();
        Pointers.Deliver<IPointerEnter>(button.SceneObject, handler => handler.OnPointerEnter(e));
        Pointers.Deliver<ISubmit>(button.SceneObject, static handler => handler.OnSubmit());
        yield return Wait.Seconds(delay);
        Pointers.Deliver<IPointerExit>(button.SceneObject, handler => handler.OnPointerExit(e));
    }
}

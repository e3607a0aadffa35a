/*
 * Adds up Clock.Delta from each OnEnable on and, a frame after duration is reached, closes the
 * popup or raises onTimesUp, depending on type; OnDisable ends the count.
 */
namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;

/// <summary>Closes a popup that nobody has closed in time.</summary>
public sealed class PopupAutoCloser : Component
{
    public BoundEvent onTimesUp = new();
    public float duration = 10;
    public PopupClosingType type = PopupClosingType.Self;
    PopupBehaviour? popup;

    protected override void Awake() => popup = GetComponent<PopupBehaviour>();

    protected override void OnEnable()
    {
        // A countdown left over from before would run beside the new one and end too early.
        StopRoutine(nameof(CloseRoutine));
        StartRoutine(nameof(CloseRoutine));
    }

    protected override void OnDisable() => StopRoutine(nameof(CloseRoutine));

    IEnumerator CloseRoutine()
    {
        for (float time = 0; time < duration;)
        {
            time += Clock.Delta;
            yield return null;
        }
        yield return null;
        if (type == PopupClosingType.Self)
            popup.OrNull()?.Close();
        else
            onTimesUp.Invoke();
    }
}

/*
 * Shows one object for a bar's flight and another, picked by index, for its arrival. Play starts
 * the flight; Stop shows the arrival and starts a timer that ends in the caller's callback.
 * Disabling the effect puts it back to its start.
 */
namespace SlotGame.Machine.S1041;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>A bar on its way to its collection, and the flash when it arrives.</summary>
public sealed class GoldbarEffect1041 : Component
{
    public SceneObject startObject;

    /// <summary>For arriving as the first, second and third bar.</summary>
    public SceneObject[] endObjectList = [];

    SimpleTimer timer;
    Action? stopListener;

    public Transform CachedTransform => Transform;

    public void Play()
    {
        startObject.Restart();
        SetEndObjectActive(-1);
    }

    public void SetEndObjectActive(int index)
    {
        // An index of -1 matches no object and so hides them all.
        for (int i = 0; i < endObjectList.Length; i++)
            endObjectList[i].SetActive(i == index);
    }

    public void Stop(int index, float duration, Action onStop)
    {
        SetEndObjectActive(index);
        // Kept so that OnDisable can remove it; otherwise a reused effect would call it again.
        timer.onStop.Add(stopListener = onStop);
        timer.Play(duration);
    }

    protected override void Awake()
    {
        timer = SceneObject.AddComponent<SimpleTimer>();
        timer.playOnEnable = false;
        OnDisable();
    }

    protected override void OnDisable()
    {
        startObject.SetActive(false);
        SetEndObjectActive(-1);
        if (stopListener is not null)
            timer.onStop.Remove(stopListener);
        stopListener = null;
    }
}

namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>Tells when it is pressed, while it is held, and when it is let go.</summary>
public sealed class UIHoldButton : Component, IPointerDown, IPointerUp
{
    /// <summary>How long a press takes to become a hold, in seconds.</summary>
    public float holdTriggerTime = 0.5f;

    /// <summary>After a hold, letting go says nothing.</summary>
    public bool skipReleaseWhenHoldTriggerd;

    public event Action? OnButtonPress;

    /// <summary>In every frame of a hold.</summary>
    public event Action? OnButtonHold;

    public event Action? OnButtonRelease;

    public bool IsPressed { get; private set; }

    /// <summary>The present press, or else the last one, has become a hold.</summary>
    public bool IsHoldTriggerd { get; private set; }

    public PointerEvent? PressEventData { get; private set; }

    public PointerEvent? ReleaseEventData { get; private set; }

    public float PressStartTime { get; private set; }

    public float PressElapsedtime => Clock.Now - PressStartTime;

    public void OnPointerDown(PointerEvent e)
    {
        if (IsPressed)
            return;
        IsPressed = true;
        IsHoldTriggerd = false;
        PressStartTime = Clock.Now;
        PressEventData = e;
        ReleaseEventData = null;
        OnButtonPress?.Invoke();
    }

    public void OnPointerUp(PointerEvent e)
    {
        IsPressed = false;
        PressEventData = null;
        ReleaseEventData = e;
        if (!skipReleaseWhenHoldTriggerd || !IsHoldTriggerd)
            OnButtonRelease?.Invoke();
    }

    protected override void Update()
    {
        if (!IsPressed || PressElapsedtime <= holdTriggerTime || OnButtonHold is null)
            return;
        IsHoldTriggerd = true;
        OnButtonHold();
    }

    protected override void OnDisable()
    {
        IsPressed = IsHoldTriggerd = false;
        PressEventData = ReleaseEventData = null;
    }
}

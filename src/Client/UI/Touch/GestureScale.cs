namespace Nibo.Interaction;

using global::System.Numerics;
using Pelmora.Engine;

/// <summary>
/// Recognises two fingers that zoom, and passes on how much. Fingers tremble, so small changes only count while the zoom is
/// under way, and turning back takes a larger one.
/// </summary>
public sealed class GestureScale : Component
{
    const int DEFAULT_DPI = 200;

    /// <summary>After such a pause either direction is as good as the other.</summary>
    const int RESET_DIRECTION_MS = 300;

    public float minScaleDownPerUpdate = 0.25f;
    public float maxScaleUpPerUpdate = 4;

    /// <summary>How much the distance has to change before a zoom begins, in inches.</summary>
    public float thresholdUnits = 0.15f;

    /// <summary>Multiplies distances.</summary>
    public float viewScale = 1;

    /// <summary>Above 1 the zoom runs ahead of the fingers.</summary>
    public float zoomSpeed = 1;

    /// <summary>How long after a change the next one may be small, in seconds.</summary>
    public float stationaryTimeSeconds = 0.1f;

    /// <summary>These compare squares of distances: the smallest change that counts under way, after a rest, and when turning back.</summary>
    public float minJitterThreshold = 1.005f;
    public float stationaryThreshold = 1.05f;
    public float maxJitterThreshold = 1.15f;

    readonly List<TouchInfo> infoList = [];
    float unitMultiplier = DEFAULT_DPI;
    float previousDistance;
    double lastChange;

    /// <summary>Two fingers touch the screen.</summary>
    public event Action<TouchInfo, TouchInfo>? OnInit;

    /// <summary>They have begun to zoom.</summary>
    public event Action<TouchInfo, TouchInfo>? OnBegin;

    /// <summary><see cref="ScaleMultiplier"/> has the next factor.</summary>
    public event Action<TouchInfo, TouchInfo>? OnMove;

    public event Action? OnEnd;

    public enum State
    {
        None = 0,
        Ready = 1,
        Begin = 2,
        Executing = 3,
    }

    /// <summary>Pixels in a unit of distance.</summary>
    public float UnitMultiplier
    {
        get => unitMultiplier;
        set => unitMultiplier = MathF.Max(1e-5f, value);
    }

    public int TouchCount => infoList.Count;

    public float ScaleMultiplier { get; set; } = 1;

    public State CurrentState { get; set; }

    /// <summary>1 while the fingers spread, -1 while they close, 0 when that is open.</summary>
    public float GestureDirection { get; set; }

    public float DistanceBetweenPoints(Vector2 a, Vector2 b) => Vector2.Distance(a, b) * viewScale / unitMultiplier;

    public float PixelsToUnits(float pixels) => pixels / unitMultiplier;

    public float ClampScale(float scale) => Math.Clamp(scale, minScaleDownPerUpdate, maxScaleUpPerUpdate);

    public float GetScale(float raw)
    {
        raw = ClampScale(raw);
        return zoomSpeed == 1 || raw == 1 ? raw : ClampScale(raw + (raw - 1) * zoomSpeed);
    }

    public TouchInfo? GetTouchInfo(int fingerId) => infoList.Find(info => info.Id == fingerId);

    protected override void Awake() => UnitMultiplier = Screen.Dpi > 0 ? Screen.Dpi : DEFAULT_DPI;

    protected override void Start()
    {
        CurrentState = State.Ready;
        lastChange = Clock.RealNow;
    }

    protected override void Update()
    {
        if (WheelPinch.Read() is { } wheel)
        {
            ZoomByWheel(wheel.First, wheel.Second);
            return;
        }
        int previousTouchCount = TouchCount;
        FollowFingers();
        if (TouchCount < 2)
        {
            End(previousTouchCount);
            return;
        }
        if (previousTouchCount < 2 && TouchCount == 2)
            OnInit?.Invoke(infoList[0], infoList[1]);
        Advance(infoList[0], infoList[1]);
    }

    /// <summary>Nobody follows the fingers while this is off, so it forgets them.</summary>
    protected override void OnDisable()
    {
        int previousTouchCount = TouchCount;
        infoList.Clear();
        End(previousTouchCount);
    }

    void End(int previousTouchCount)
    {
        CurrentState = State.Ready;
        if (previousTouchCount >= 2)
            OnEnd?.Invoke();
    }

    void FollowFingers()
    {
        IReadOnlyList<Touch> touches = Input.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            Touch touch = touches[i];
            if (touch.Phase == TouchPhase.Began)
                infoList.Add(new TouchInfo(touch.Id));
            if (touch.Phase is TouchPhase.Began or TouchPhase.Moved)
                GetTouchInfo(touch.Id)?.Update(touch.Position, touch.Delta);
            else if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled && GetTouchInfo(touch.Id) is { } gone)
                infoList.Remove(gone);
        }
    }

    void Advance(TouchInfo first, TouchInfo second)
    {
        float distance = DistanceBetweenPoints(first.position, second.position);
        switch (CurrentState)
        {
            case State.Ready:
                if (previousDistance == 0)
                    previousDistance = distance;
                if (MathF.Abs(previousDistance - distance) < thresholdUnits)
                    return;
                previousDistance = distance;
                CurrentState = State.Begin;
                OnBegin?.Invoke(first, second);
                break;
            case State.Begin:
                GestureDirection = 0;
                ScaleMultiplier = 1;
                previousDistance = distance;
                CurrentState = State.Executing;
                break;
            case State.Executing when distance != previousDistance:
                Zoom(first, second, distance);
                break;
        }
    }

    void Zoom(TouchInfo first, TouchInfo second, float distance)
    {
        double rest = Clock.RealNow - lastChange;
        float now = distance * distance, before = previousDistance * previousDistance;
        float threshold = rest <= stationaryTimeSeconds ? minJitterThreshold : stationaryThreshold;
        if (GestureDirection * (now - before) < 0)
            threshold = MathF.Max(threshold, maxJitterThreshold);
        if (before <= now * threshold && now <= before * threshold)
        {
            if (rest * 1000 > RESET_DIRECTION_MS)
                GestureDirection = 0;
            return;
        }
        lastChange = Clock.RealNow;
        float direction = now >= before ? 1 : -1;
        bool turnsBack = GestureDirection == -direction;
        ScaleMultiplier = turnsBack || previousDistance == 0 ? 1 : GetScale(distance / previousDistance);
        GestureDirection = direction;
        previousDistance = distance;
        if (!turnsBack)
            OnMove?.Invoke(first, second);
    }

    /// <summary>Each step is a whole gesture.</summary>
    void ZoomByWheel(TouchInfo first, TouchInfo second)
    {
        OnInit?.Invoke(first, second);
        OnBegin?.Invoke(first, second);
        ScaleMultiplier = GetScale(Vector2.Distance(first.position, second.position) / Vector2.Distance(first.previous, second.previous));
        OnMove?.Invoke(first, second);
        OnEnd?.Invoke();
    }
}

namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Moves and scales an object, mostly a camera, in ways that animations and events can ask for by name.</summary>
public sealed class TransformMoving : Component
{
    [AuthoredRecord]
    public sealed class CameraMoveInfo
    {
        public string triggerID = "";
        public bool useMove = true;

        /// <summary>In the world instead of in the object's parent.</summary>
        public bool useWorldPositoin;
        public Vector3 movePos;
        public Ease moveEase = Ease.Linear;
        public float moveDelayTime;
        public float moveDuration = 0.5f;
        public bool useScale = true;
        public Vector3 scale = Vector3.One;

        /// <summary>Without any keys it grows evenly.</summary>
        public Curve scaleCurve = new();
        public float scaleDelayTime;
        public float scaleDuration = 0.5f;
    }

    /// <summary>The own object unless set.</summary>
    public Transform? target;
    public List<CameraMoveInfo> moveInfos = [];

    public void OnCameraMoving(string trigger) => Play(trigger, false);

    /// <param name="clearOnStart">Breaks off what moves the object now.</param>
    public void Play(string trigger, bool clearOnStart)
    {
        if (moveInfos.Find(info => info.triggerID == trigger) is not { } info || target is null)
            return;
        if (clearOnStart)
            Stop();
        if (info.useMove)
            (info.useWorldPositoin ? target.TweenMove(info.movePos, info.moveDuration) : target.TweenLocalMove(info.movePos, info.moveDuration))
                .SetEase(info.moveEase).SetDelay(info.moveDelayTime);
        if (info.useScale)
            target.TweenScale(info.scale, info.scaleDuration)
                .SetEase(info.scaleCurve.Keys.Count > 0 ? info.scaleCurve : Curve.Linear()).SetDelay(info.scaleDelayTime);
    }

    public void Stop() => Tweens.Kill(target);

    protected override void Awake() => target ??= Transform;
}

namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A ring that fills while the right arrow is held, with something turning at its end.</summary>
public sealed class EffectRotate : Component
{
    const float TurnWhenFull = 36;

    /// <summary>Of the fill, in each frame.</summary>
    public float speed = 0.01f;

    Image ringGauge;
    SceneObject endEffect;

    protected override void Start()
    {
        ringGauge = GetComponent<Image>()!;
        endEffect = Transform.FindChild("EndEffect")!.SceneObject;
    }

    protected override void Update()
    {
        int direction = Input.IsDown(Key.Right) ? 1 : -1;
        float fill = ringGauge.FillAmount = Math.Clamp(ringGauge.FillAmount + direction * speed, 0, 1);
        endEffect.Transform.Rotate(new Vector3(0, 0, -direction * TurnWhenFull * fill));
        if (direction > 0 && fill > 0)
            endEffect.SetActive(true);
        else if (direction < 0 && fill is <= 0 or >= 1)
            endEffect.SetActive(false);
    }
}

/*
 * Starts one tween for position and one for rotation on the object named "Main Camera", with equal
 * delay and duration so that they run together; without such an object nothing happens.
 */
using Pelmora.Engine;

/// <summary>Shakes the scene's view when an event asks for it.</summary>
public sealed class ShakeMainCamera : Component
{
    const float Delay = 0.25f;

    public float duration = 0.395f;
    public float strengthPosition = 0.3f;
    public float strengthRotation = 1;
    public int vibrato = 20;
    public float randomness = 90;

    public void Do()
    {
        if (SceneObject.Find("Main Camera")?.Transform is not { } camera)
            return;
        camera.TweenShakePosition(duration, strengthPosition, vibrato, randomness).SetEase(Ease.OutBack).SetDelay(Delay);
        camera.TweenShakeRotation(duration, strengthRotation, vibrato, randomness).SetEase(Ease.OutBack).SetDelay(Delay);
    }
}

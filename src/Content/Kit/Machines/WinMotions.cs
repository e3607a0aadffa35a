namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>The ways in which a symbol's picture moves while it wins. Each takes the whole of its clip, and ends as it began.</summary>
public static class WinMotions
{
    /// <param name="flash">The picture's outline in white, as its child; it lights up where the motion has its beat.</param>
    public static Clip Moving(this Clip clip, WinMotion motion, Component picture, Component flash)
    {
        float rest = picture.Transform.LocalPosition.Y;
        Along(flash, AnimatedProperty.Alpha, motion is WinMotion.Shine or WinMotion.Burst ? [(0, 0), (0.2f, 0.28f), (0.5f, 0), (1, 0)] : [(0, 0), (1, 0)]);
        switch (motion)
        {
            case WinMotion.Flip:
                // It turns once round. The other side has the same face, so that letters are never seen mirrored.
                Along(picture, AnimatedProperty.ScaleX, (0, 1), (0.15f, 0.04f), (0.3f, 1.1f), (0.45f, 0.04f), (0.6f, 1.1f), (1, 1));
                return Along(picture, AnimatedProperty.ScaleY, (0, 1), (0.3f, 1.12f), (0.6f, 1.1f), (1, 1));
            case WinMotion.Pounce:
                Along(picture, AnimatedProperty.PositionY, (0, rest), (0.15f, rest - 0.08f), (0.4f, rest + 0.16f), (0.65f, rest - 0.04f), (1, rest));
                Along(picture, AnimatedProperty.ScaleX, (0, 1), (0.15f, 1.12f), (0.4f, 1.2f), (0.65f, 1.16f), (1, 1));
                return Along(picture, AnimatedProperty.ScaleY, (0, 1), (0.15f, 0.86f), (0.4f, 1.32f), (0.65f, 0.96f), (1, 1));
            case WinMotion.Swing:
                Along(picture, AnimatedProperty.RotationZ, (0, 0), (0.2f, 15), (0.45f, -13), (0.7f, 7), (0.88f, -3), (1, 0));
                return Along(picture, AnimatedProperty.Scale, (0, 1), (0.2f, 1.32f), (0.5f, 1.12f), (0.72f, 1.22f), (1, 1));
            case WinMotion.Spin:
                Along(picture, AnimatedProperty.RotationZ, (0, 0), (0.12f, 14), (0.8f, -360), (1, -360));
                return Along(picture, AnimatedProperty.Scale, (0, 1), (0.45f, 1.15f), (1, 1));
            case WinMotion.Shine:
                return Along(picture, AnimatedProperty.Scale, (0, 1), (0.25f, 1.16f), (1, 1));
            case WinMotion.Burst:
                return Along(picture, AnimatedProperty.Scale, (0, 1), (0.1f, 0.8f), (0.25f, 1.35f), (0.45f, 1.08f), (0.6f, 1.18f), (1, 1));
            default:
                Along(picture, AnimatedProperty.RotationZ, (0, 0), (0.2f, 3), (0.5f, -3), (0.8f, 2), (1, 0));
                return Along(picture, AnimatedProperty.Scale, (0, 1), (0.22f, 1.13f), (0.5f, 1.02f), (0.75f, 1.1f), (1, 1));
        }

        Clip Along(Component part, AnimatedProperty property, params (float Share, float Value)[] points) =>
            clip.Along(part, property, [.. points.Select(point => (point.Share * clip.Seconds, point.Value))]);
    }
}

namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>What moves by itself, so that no screen ever stands quite still.</summary>
public static class IdleMotion
{
    const string State = "Idle";

    extension<T>(T part) where T : Component
    {
        /// <summary>Swells a little, over and over.</summary>
        public T Breathing(float share = 0.03f, float seconds = 2.4f) =>
            part.Always(new Clip(State, seconds).Along(part, AnimatedProperty.Scale, (0, 1), (seconds / 2, 1 + share), (seconds, 1)));

        /// <summary>Rises and sinks.</summary>
        public T Floating(float height = 8, float seconds = 3.2f)
        {
            bool isFlat = part.Transform is RectTransform;
            float home = isFlat ? part.RectTransform.AnchoredPosition.Y : part.Transform.LocalPosition.Y, way = isFlat ? height : height * Placing.Unit;
            return part.Always(new Clip(State, seconds).Along(part, AnimatedProperty.AnchoredY, (0, home), (seconds / 2, home + way), (seconds, home)));
        }

        /// <summary>Leans to one side and the other.</summary>
        public T Swaying(float degrees = 4, float seconds = 3) =>
            part.Always(new Clip(State, seconds).Along(part, AnimatedProperty.RotationZ, (0, -degrees), (seconds / 2, degrees), (seconds, -degrees)));

        /// <summary>Turns once in so many seconds.</summary>
        public T Turning(float seconds = 24) => part.Always(new Clip(State, seconds).Turn(part, 0, -360, Ease.Linear));

        /// <summary>Grows pale and as bright as it was made.</summary>
        public T Twinkling(float darkest = 0.4f, float seconds = 1.6f)
        {
            float bright = (part as Graphic)?.Color.A ?? (part as SpriteRenderer)?.Color.A ?? 1, pale = bright * darkest;
            return part.Always(new Clip(State, seconds).Along(part, AnimatedProperty.Alpha, (0, pale), (seconds / 2, bright), (seconds, pale)));
        }

        T Always(Clip clip)
        {
            part.Animate(clip.Loops());
            return part;
        }
    }
}

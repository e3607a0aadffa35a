namespace SlotGame;

using System.Numerics;

public sealed partial class ScreenSystem
{
    /// <summary>From which screen shape on bars cover what the art wasn't made for.</summary>
    /// <param name="aspectRatio">Width and height of the last shape without bars.</param>
    public readonly record struct LetterBox(LetterBox.Condition condition, Vector2 aspectRatio, LetterBox.BoxMode boxMode)
    {
        public enum Condition
        {
            Less = 0,
            Greater = 1,
        }

        public enum BoxMode
        {
            None = 0,

            /// <summary>Bars above and below.</summary>
            Letter = 1,

            /// <summary>Bars left and right.</summary>
            Pillar = 2,
        }

        public float Aspect => aspectRatio.X / aspectRatio.Y;

        /// <summary>A rule for landscape says nothing about portrait, and the other way round.</summary>
        public bool Covers(float aspect) =>
            aspect >= 1 == Aspect >= 1 && (condition == Condition.Greater ? aspect > Aspect : aspect < Aspect);
    }
}

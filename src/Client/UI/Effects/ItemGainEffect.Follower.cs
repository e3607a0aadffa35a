namespace Keltro.Effect;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;

partial class ItemGainEffect
{
    /// <summary>Where one flying item is on its way.</summary>
    public sealed class Follower : Component
    {
        [NotAuthored] public Vector2 spreadStartPos;
        [NotAuthored] public Vector2 spreadEndPos;
        [NotAuthored] public float spreadDuration;

        /// <summary>How long it takes part in the spread before it leaves.</summary>
        [NotAuthored] public float spreadDelay;
        [NotAuthored] public float currentSpreadDelay;
        [NotAuthored] public float moveDuration;

        /// <summary>Since the spread began, and then since it left.</summary>
        [NotAuthored] public float currentTime;

        /// <summary>Shows one of several looks, for items that have them.</summary>
        public VisibleToggle? VisibleToggle { get; private set; }

        protected override void Awake() => VisibleToggle = GetComponentInChildren<VisibleToggle>(true);
    }
}

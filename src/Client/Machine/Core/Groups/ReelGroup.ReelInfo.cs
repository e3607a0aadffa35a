/*
 * Keeps what a reel group needs to know about each reel: the reel, its column and seven pairs of
 * waiting times. The group's intervalType picks the pair, and the two lookup methods turn it into
 * one start or stop time whenever the spin routines gather the reels of a step. The column is
 * written at run time, by the group's Start or, for a substitute, by AddReelSet.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

public partial class ReelGroup
{
    /// <summary>Which pair of each reel's intervals counts.</summary>
    public enum IntervalType
    {
        Default = 0,
        Extra1 = 1,
        Extra2 = 2,
        Extra3 = 3,
        Extra4 = 4,
        Extra5 = 5,
        Extra6 = 6,
    }

    /// <summary>A reel, and the seconds to wait before it starts and before it stops.</summary>
    [AuthoredRecord]
    public sealed class ReelInfo
    {
        public BaseReel reel;

        /// <summary>The reel's column.</summary>
        [NotAuthored] public int index;

        /// <summary>
        /// Among joined reels a time of 0 counts as unset: FirstInterval passes over it and takes
        /// the next reel's.
        /// </summary>
        public float startIntervalDefault;
        public float stopIntervalDefault = 0.25f;
        public float startIntervalExtra1;
        public float stopIntervalExtra1 = 0.25f;
        public float startIntervalExtra2;
        public float stopIntervalExtra2 = 0.25f;
        public float startIntervalExtra3;
        public float stopIntervalExtra3 = 0.25f;
        public float startIntervalExtra4;
        public float stopIntervalExtra4 = 0.25f;
        public float startIntervalExtra5;
        public float stopIntervalExtra5 = 0.25f;
        public float startIntervalExtra6;
        public float stopIntervalExtra6 = 0.25f;

        /// <summary>
        /// A value outside the enum gives the default time. An extra time of 0 is returned as 0 and
        /// doesn't fall back to the default.
        /// </summary>
        internal float GetStartInterval(IntervalType type) => type switch
        {
            IntervalType.Extra1 => startIntervalExtra1,
            IntervalType.Extra2 => startIntervalExtra2,
            IntervalType.Extra3 => startIntervalExtra3,
            IntervalType.Extra4 => startIntervalExtra4,
            IntervalType.Extra5 => startIntervalExtra5,
            IntervalType.Extra6 => startIntervalExtra6,
            _ => startIntervalDefault,
        };

        internal float GetStopInterval(IntervalType type) => type switch
        {
            IntervalType.Extra1 => stopIntervalExtra1,
            IntervalType.Extra2 => stopIntervalExtra2,
            IntervalType.Extra3 => stopIntervalExtra3,
            IntervalType.Extra4 => stopIntervalExtra4,
            IntervalType.Extra5 => stopIntervalExtra5,
            IntervalType.Extra6 => stopIntervalExtra6,
            _ => stopIntervalDefault,
        };
    }
}

/*
 * Holds the authored items that the effect's two lists play, and the test by which each decides
 * whether its turn has come. Playing a position asks the items in list order through IsValid and
 * shows the first that agrees. Spin items check the coming result and then roll for chance, while
 * big win items only roll. The forced flag and the running routine are kept on the item itself, so
 * an item has one run at a time.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.Sound;

public partial class SignalEffect
{
    public enum SignalPosition
    {
        Spin = 0,
        BigWin = 1,
    }

    /// <summary>What the spin has to bring. Each grade of a win stands for the higher ones too.</summary>
    public enum SpinCondition
    {
        None = 0,
        Bigwin = 10,
        HugeWin = 11,
        MegaWin = 12,
        EpicWin = 13,
        FreeGame = 20,
        ExtraFreeSpin = 21,
    }

    /// <summary>An object that shows for a while, with a sound.</summary>
    [AuthoredRecord]
    public abstract class BaseSignalItem
    {
        public string id = "";

        /// <summary>Seconds before it shows.</summary>
        public float delay;

        /// <summary>Seconds that it shows.</summary>
        public float duration = 1;

        /// <summary>Seconds after the delay that the machine waits.</summary>
        public float lifeTime = 1;

        public SceneObject? target;
        public SoundPlayer? sound;
        public bool forcePlayOnce;
        public BoundEvent OnSignalStart = new();
        public BoundEvent OnSignalEnd = new();

        /// <summary>
        /// The latest run. Playing the item again stops it first if it isn't done, and stopping
        /// sets it to null.
        /// </summary>
        internal Routine? routine;

        /// <summary>Whether it plays now. Asking again may give another answer.</summary>
        public abstract bool IsValid(SlotMachine slotMachine);

        /// <summary>
        /// The first test keeps a probability of 0 from passing on a roll of exactly 0, which the
        /// second would let through.
        /// </summary>
        protected static bool IsLucky(float probability) => probability > 0 && Chance.Value <= probability;
    }

    [AuthoredRecord]
    public sealed class SpinConditionItem
    {
        public SpinCondition condition;
        public float probability = 1;
    }

    public sealed class SpinSignalItem : BaseSignalItem
    {
        public SpinConditionItem[] conditions = [];

        public override bool IsValid(SlotMachine slotMachine)
        {
            foreach (SpinConditionItem item in conditions)
            {
                // The flag is spent on the first condition, before the roll. It replaces only the
                // check of the result, so with a probability of 0.5 a forced item can still fail,
                // and later conditions are judged as usual.
                bool isForced = forcePlayOnce;
                forcePlayOnce = false;
                if ((isForced || IsMet(item.condition, slotMachine.Info)) && IsLucky(item.probability))
                    return true;
            }
            return false;
        }

        /// <summary>
        /// Each win condition compares with the grade below its own: a Big win passes Bigwin, but
        /// not HugeWin, as Big isn't above Big. None is never met, so such an entry passes only
        /// when forced.
        /// </summary>
        static bool IsMet(SpinCondition condition, SlotMachineInfo info) => condition switch
        {
            SpinCondition.Bigwin => info.SpinResult.WinGrade > WinGrade.Mini,
            SpinCondition.HugeWin => info.SpinResult.WinGrade > WinGrade.Big,
            SpinCondition.MegaWin => info.SpinResult.WinGrade > WinGrade.Huge,
            SpinCondition.EpicWin => info.SpinResult.WinGrade > WinGrade.Mega,
            SpinCondition.FreeGame => info.IsFreespinStart && !info.IsFreespinRestart,
            SpinCondition.ExtraFreeSpin => info.IsExtraSpin,
            _ => false,
        };
    }

    public sealed class BigwinSignalItem : BaseSignalItem
    {
        public float probability = 1;

        public override bool IsValid(SlotMachine slotMachine) => IsLucky(probability);
    }
}

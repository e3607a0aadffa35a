/*
 * Places a tooltip at one jackpot, shows that jackpot's look and writes the bet that unlocks it.
 * Open may be called again while it is showing: it moves to the new jackpot and its closing time
 * starts over. Close can come from outside or from the delayed call that Open sets up, and
 * disabling the object cancels that call.
 */
namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Points at a jackpot and tells the bet that it takes.</summary>
public class BenefitJackpotTooltip : Component
{
    public bool useAutoClose;
    public float autoCloseTime = 3;

    /// <summary>Closing hides the object; otherwise only what listens to it.</summary>
    public bool disableWhenClose = true;
    public Text? unlockText;

    /// <summary>One look for each jackpot.</summary>
    public List<SceneObject> gradeList = [];

    /// <summary>One place for each jackpot.</summary>
    public List<DestinationInfo> destinationList = [];

    public bool IsOn { get; private set; }

    public void Open(int index, long unlockCoin)
    {
        IsOn = true;
        // Has to come before the delayed Close is set up, because OnDisable cancels such calls and
        // would drop it if restarting disables the object.
        if (disableWhenClose)
            SceneObject.Restart();
        // An index beyond the list matches nothing, so every look is hidden.
        for (int i = 0; i < gradeList.Count; i++)
            gradeList[i].SetActive(i == index);
        // Without a destination for the index the text is emptied and the tooltip stays where it
        // was.
        DestinationInfo? destination = index < destinationList.Count ? destinationList[index] : null;
        if (unlockText.Exists())
            unlockText.Content = destination?.textOption.Write(unlockCoin) ?? "";
        // The offset is measured in the target's own space, so it turns and scales with the
        // target.
        if (destination is not null)
            Transform.Position = destination.target.TransformPoint(new Vector3(destination.offset, 0));
        // A call left from an earlier Open would close this one too soon. With 3 seconds, opening
        // at 0 and again at 2 closes at 5.
        CancelCalls(nameof(Close));
        if (useAutoClose)
            CallLater(nameof(Close), autoCloseTime);
    }

    public void Close()
    {
        // Set before the object is hidden, so that whatever reacts to its disabling already finds
        // it closed.
        IsOn = false;
        if (disableWhenClose)
            SceneObject.SetActive(false);
    }

    protected override void OnDisable() => CancelCalls(nameof(Close));

    [AuthoredRecord]
    public class DestinationInfo
    {
        public Transform target;
        public Vector2 offset;
        public TextOption textOption = new();
    }

    /// <summary>How the bet is written.</summary>
    [AuthoredRecord]
    public class TextOption
    {
        public bool useComma = true;
        public bool useKMB = true;
        public int kmbStartingPoint;
        public bool kmbSpace;
        public int kmbMinLength;
        public bool kmbIgnoreDecimalPointUnderKilos;
        public bool kmbIgnorZeroDecimalPoint;
        public string prefix = "";
        public string sufix = "";

        /// <summary>
        /// Gathers the authored settings anew on each call, so changes to them show the next time
        /// the tooltip opens.
        /// </summary>
        public string Write(long coins)
        {
            StringUtils.KMBOption option = new()
            {
                kiloStartingPoint = kmbStartingPoint,
                space = kmbSpace,
                minLength = kmbMinLength,
                ignoreDecimalPointUnderKilos = kmbIgnoreDecimalPointUnderKilos,
                ignorZeroDecimalPoint = kmbIgnorZeroDecimalPoint,
            };
            return new NumberForm(useComma, prefix, sufix, useKMB, option).Write(coins);
        }
    }
}

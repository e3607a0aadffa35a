/*
 * Drives the displays above the reels and the trails that fly to them from the diamonds.
 * SetupDiamondEffectQueue notes the diamonds on the reels, and PlayDiamondTrail then sends one
 * trail after another, each raising its reel's count. Once the mini slots begin, the same displays
 * show spins played against the total. The isFocus flags, set from miniSlotSpinCountList, decide
 * which displays take part, so SetupTopDiamondFocus has to run before the animations that depend
 * on them.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The displays above the reels, which count each reel's diamonds and then the spins of its mini slot.</summary>
partial class SlotMachine1051
{
    [AuthoredRecord]
    public sealed class TopDiamond
    {
        /// <summary>Its mini slot has spins.</summary>
        [NotAuthored] public bool isFocus;

        public Text count, totalCount;

        /// <summary>Shown with more than one.</summary>
        public SceneObject pluralExpression;

        [Plays("Idle", "Appear", "Hit", "FocusOut", "CountOn", "CountOff", "SpinCount", "AddSpin")] public Animator animator;

        /// <summary>Covers it once its mini slot is played.</summary>
        public SceneObject dim;
    }

    /// <summary>
    /// By reel, in step with miniSlotSpinCountList and the trail transforms; one index is used for
    /// all three.
    /// </summary>
    public TopDiamond[] topDiamondList = [];

    /// <summary>By reel; the children of each are its trails, from the top row.</summary>
    public Transform[] diamondsTrailTransformList = [];

    public float topDiamondDelay = 1.4f, diamondTrailTermDelay = 0.7f, topDiamondCountDelay = 0.35f;
    public SoundPlayer sfxDiamondTrailStart, sfxDiamondTrailEnd;

    /// <summary>
    /// Filled in the same pass as the list below, so the nth position belongs to the nth diamond.
    /// The trails use up the queue, but the list stays for later changes to the diamonds' looks and
    /// sorting.
    /// </summary>
    readonly Queue<SymbolPosition> diamondTrailPositionQueue = [];
    readonly List<Symbol> diamondSymbolList = [];

    /// <summary>
    /// Evaluated anew at each use, so it follows the flags as they stand then.
    /// </summary>
    IEnumerable<TopDiamond> FocusedDiamonds => topDiamondList.Where(top => top.isFocus);

    public void ActiveDimTopDiamond(int index) => topDiamondList[index].dim.SetActive(true);

    public void DeactiveDimTopDiamond() => Array.ForEach(topDiamondList, top => top.dim.SetActive(false));

    /// <param name="isReset">The mini slots are over.</param>
    public void TopDiamondCountOff(bool isReset)
    {
        foreach (TopDiamond top in FocusedDiamonds)
        {
            // A CountOn that has not been consumed yet would otherwise play after CountOff and
            // bring the count back.
            top.animator.ResetTrigger("CountOn");
            top.animator.SetTrigger("CountOff");
            // The displays here are in focus already, so false changes nothing and true takes them
            // out of focus.
            top.isFocus = !isReset;
        }
    }

    static void SetTextTopDiamondTrailCount(TopDiamond topDiamond, int count)
    {
        topDiamond.pluralExpression.SetActive(count > 1);
        topDiamond.count.Content = $"{count}";
    }

    void TopDiamondCountOn() => SetTriggerAnimators("CountOn", [.. FocusedDiamonds.Select(top => top.animator)]);

    /// <summary>
    /// Leaves out displays in focus; after TopDiamondCountOff(true) has cleared the flags, it
    /// reaches those as well.
    /// </summary>
    void TopDiamondTriggerIdle() => SetTriggerAnimators("Idle", [.. topDiamondList.Except(FocusedDiamonds).Select(top => top.animator)]);

    void TopDiamondTriggerHitAndFocusout() => Array.ForEach(topDiamondList, top => top.animator.Play(top.isFocus ? "Hit" : "FocusOut"));

    void ToggleTopDiamondTotalCount(bool isActive) => Array.ForEach(topDiamondList, top => top.totalCount.SceneObject.SetActive(isActive));

    void SetTextMiniSlotAllSpinCount(int count) => Array.ForEach(topDiamondList, top => top.count.Content = $"{count}");

    void SetTextMiniSlotSpinCount(int count) => topDiamondList[CurrentMiniSlot!.index].count.Content = $"{count}";

    void SetupTopDiamondFocus()
    {
        // Expects a spin count for each display; a shorter list would throw. A count of 0 means
        // that the reel has no mini slot.
        for (int i = 0; i < topDiamondList.Length; i++)
            topDiamondList[i].isFocus = miniSlotSpinCountList[i] > 0;
    }

    void SetTextTopDiamondTotalCount()
    {
        for (int i = 0; i < topDiamondList.Length; i++)
        {
            // Written as the second half of a pair: a count of 1 beside "/3" reads as 1/3.
            topDiamondList[i].totalCount.Content = $"/{miniSlotSpinCountList[i]}";
            topDiamondList[i].pluralExpression.SetActive(miniSlotSpinCountList[i] > 1);
        }
    }

    static void ShowAsSpent(Symbol diamond)
    {
        // The look is set before it is locked, so that the lock holds this one.
        diamond.SetVisual(SymbolVisualType.Etc1, 0);
        diamond.LockVisual();
    }

    void SetVisualDiamondSymbol(SymbolVisualType visual) => diamondSymbolList.ForEach(diamond => diamond.SetVisual(visual, 0));

    void SetupDiamondEffectQueue()
    {
        // Leftovers from an earlier spin would put positions and diamonds out of step.
        diamondTrailPositionQueue.Clear();
        diamondSymbolList.Clear();
        ActionLoopMainSymbols((column, row, symbol) =>
        {
            if (!symbol.isExtra)
                return;
            diamondTrailPositionQueue.Enqueue(new SymbolPosition(column, row));
            diamondSymbolList.Add(symbol);
        }, true);
    }

    IEnumerator DiamondTrail()
    {
        yield return WaitForSeconds(topDiamondDelay, true);
        yield return PlayDiamondTrail();
    }

    IEnumerator PlayDiamondTrail()
    {
        int count = 0, column = 0;
        foreach (Symbol diamond in diamondSymbolList)
        {
            SymbolPosition position = diamondTrailPositionQueue.Dequeue();
            // Numbers the diamonds within a reel: on reels 0, 0 and 2 the counts are 1, 2 and 1.
            // This depends on diamonds of one reel standing together in the list, because a change
            // of reel starts again at 1.
            count = position.reelIndex == column ? count + 1 : 1;
            column = position.reelIndex;
            ShowAsSpent(diamond);
            // Started without waiting for it, so the pace is set by diamondTrailTermDelay. With
            // the default times a trail lasts 0.35 + 0.35 = 0.7 seconds, the same as the gap to
            // the next one.
            StartRoutine(DiamondTrail(position, count));
            yield return WaitForSeconds(diamondTrailTermDelay, true);
        }
    }

    IEnumerator DiamondTrail(SymbolPosition position, int spinCount)
    {
        TopDiamond top = topDiamondList[position.reelIndex];
        // The trails are ordered from the top row while the main index runs the other way: with
        // three rows, index 0 takes child 2 and index 2 takes child 0.
        SceneObject trail = diamondsTrailTransformList[position.reelIndex].GetChild(reelGroup.Row - 1 - position.mainIndex).SceneObject;
        trail.SetActive(true);
        sfxDiamondTrailStart.Play();
        SetTriggerAnimators("AddSpin", backgroundAnimator, top.animator, reelGroupAnimator);
        yield return WaitForSeconds(topDiamondCountDelay, true);
        // The count changes halfway through, together with the end sound, when the trail is taken
        // to have arrived; the trail itself stays visible for a second delay.
        SetTextTopDiamondTrailCount(top, spinCount);
        sfxDiamondTrailEnd.Play();
        yield return WaitForSeconds(topDiamondCountDelay, true);
        trail.SetActive(false);
    }
}

namespace SlotGame.UI;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The line of words in the middle of the bar.</summary>
partial class BottomUI
{
    readonly Queue<SummaryAnimType> summaryAnimQueue = new();
    Routine? summaryAnimRoutine;

    /// <param name="ignoreLetterCase">The words stay as they are; else the machine decides about capitals.</param>
    public void SetSummary(string? summary, bool ignoreLetterCase = false)
    {
        summary ??= "";
        summaryText.Content = ignoreLetterCase ? summary : slotMachine.summaryLetterCase switch
        {
            SlotMachine.LetterCase.Upper => summary.ToUpperInvariant(),
            SlotMachine.LetterCase.Lower => summary.ToLowerInvariant(),
            _ => summary,
        };
    }

    /// <summary>One after another, each in a frame of its own, so that the animator takes none for another.</summary>
    public void SetSummaryAnimation(SummaryAnimType type)
    {
        if (!summaryAnimator.Exists() || !Enum.IsDefined(type))
            return;
        summaryAnimQueue.Enqueue(type);
        if (summaryAnimRoutine is null or { KeepWaiting: false })
            summaryAnimRoutine = StartRoutine(PlaySummaryAnimations(summaryAnimator));
    }

    void UpdateSummary()
    {
        if (slotMachine.updateSummary)
            SetSummary(slotMachine.summary);
    }

    IEnumerator PlaySummaryAnimations(Animator animator)
    {
        while (summaryAnimQueue.TryDequeue(out SummaryAnimType type))
        {
            animator.SetTrigger($"{type}");
            yield return null;
        }
    }
}

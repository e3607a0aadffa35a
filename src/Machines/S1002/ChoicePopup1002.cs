/*
 * Leads a choice popup from its entrance to its closing. While enabled it listens to the popup:
 * when the choices are ready it locks the buttons, plays the entrance, rolls out three scrolls in
 * turn and unlocks them. The first click after that plays the matching clip, ends the listening,
 * and closes the popup once the clip's time is over.
 */
namespace SlotGame.Machine.S1002;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Rolls the scrolls of a choice out, and shows the one that was taken before the popup closes.</summary>
public sealed class ChoicePopup1002 : Component
{
    /// <summary>
    /// Buttons unlock after 1.483 + 2 × 0.167, about 1.82 seconds, which is later than the end of
    /// the 1.45 second Begin clip built in Looks1002.
    /// </summary>
    const float EntranceTime = 1.4833333f, NextScrollTime = 0.16666667f;

    /// <summary>
    /// Ordered by button index, and equal to the clip names that Looks1002 forms from the choices'
    /// names.
    /// </summary>
    static readonly string[] picks = ["10_over", "08_over", "05_over"];

    public SoundPlayer pickSound;

    /// <summary>Its clip is what the popup waits for after the pick.</summary>
    public AnimatorParser endAnimParser;

    ChoicePopup? choicePopup;
    [Authored, Plays("Begin", "10_over", "08_over", "05_over")] Animator animator;
    SkeletonAnimSetter1002 skeletonAnimSetter;
    bool readyToClick;

    protected override void OnEnable()
    {
        animator = GetComponent<Animator>()!;
        skeletonAnimSetter = GetComponent<SkeletonAnimSetter1002>()!;
        choicePopup = GetComponent<ChoicePopup>();
        readyToClick = false;
        choicePopup?.onChoiceReady.Add(OnChoiceReady);
        choicePopup?.onChoiceClicked.Add(OnChoiceClicked);
    }

    protected override void OnDisable() => StopListening();

    /// <summary>
    /// Runs after a pick and again on disabling. OrNull covers a popup that is already gone.
    /// </summary>
    void StopListening()
    {
        choicePopup.OrNull()?.onChoiceReady.Remove(OnChoiceReady);
        choicePopup.OrNull()?.onChoiceClicked.Remove(OnChoiceClicked);
    }

    void OnChoiceReady((Button[] choices, int selectedIndex) ready)
    {
        SetInteractable(ready.choices, false);
        animator.SetTrigger("Begin");
        StartRoutine(Enter(ready.choices, ready.selectedIndex));
    }

    /// <summary>
    /// An index outside 0 to 2 matches no scroll, so all three stay idle.
    /// </summary>
    IEnumerator Enter(Button[] choices, int selectedIndex)
    {
        yield return Wait.Seconds(EntranceTime);
        skeletonAnimSetter.ChangeScroll_10(selectedIndex == 0 ? "10_over" : "10_idle");
        yield return Wait.Seconds(NextScrollTime);
        skeletonAnimSetter.ChangeScroll_8(selectedIndex == 1 ? "08_over" : "08_idle");
        yield return Wait.Seconds(NextScrollTime);
        skeletonAnimSetter.ChangeScroll_5(selectedIndex == 2 ? "05_over" : "05_idle");
        SetInteractable(choices, true);
        readyToClick = true;
    }

    void OnChoiceClicked((Button choice, int index) clicked)
    {
        if (!readyToClick)
            return;
        readyToClick = false;
        // Clamping keeps the lookup in range: an index of 5 plays "05_over", a negative one
        // "10_over".
        animator.SetTrigger(picks[Math.Clamp(clicked.index, 0, 2)]);
        pickSound.Play();
        StopListening();
        StartRoutine(CloseAfterPick());
    }

    IEnumerator CloseAfterPick()
    {
        yield return Wait.Seconds(endAnimParser.Duration);
        choicePopup!.Close();
    }

    static void SetInteractable(Button[] choices, bool isOn)
    {
        foreach (Button choice in choices)
            choice.Interactable = isOn;
    }
}

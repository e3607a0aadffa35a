/*
 * Names the next pass to buy, with its worth, or turns itself off when none is left. UpdateContent
 * compares the button's state before and after a purchase: a change plays a transition after a
 * short delay, anything else sets the current state at once. During a transition the label is left
 * alone until OnMissionPassToSuperPass writes it.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The button that names the next pass to buy.</summary>
public class MissionPassUnlockButton : Component
{
    public const string BUTTON_NAME_SUPER_PASS = "SuperPass";
    public const string BUTTON_NAME_MISSION_PASS = "MissionPass";
    public const string Disabled = "Disabled";

    public int worthMissionPass;
    public int worthSuperPass;
    public Button button;
    public Text buttonText;
    public Text worthText;
    [Plays(BUTTON_NAME_MISSION_PASS, BUTTON_NAME_SUPER_PASS, Disabled, "MissionPassToSuperPass", "MissionPassToDisabled", "SuperPassToDisabled")]
    public Animator animator;
    public float animationDelay = 0.25f;
    public SoundPlayer animationSound;

    static string Current => ReadButtonState(MyInfo.MissionPassProduct.State);

    /// <summary>
    /// The mission pass and the boost pass both lead on to the super pass, so going from one to the
    /// other changes nothing here and plays no transition.
    /// </summary>
    public static string ReadButtonState(MissionPassProductType state) => state switch
    {
        MissionPassProductType.MissionPass or MissionPassProductType.BoostPass => BUTTON_NAME_SUPER_PASS,
        MissionPassProductType.SuperPass => Disabled,
        _ => BUTTON_NAME_MISSION_PASS,
    };

    public void UpdateContent(MissionPassProductType latestPurchasedPass)
    {
        string previous = ReadButtonState(MyInfo.MissionPassProduct.PrevState);
        if (latestPurchasedPass != MissionPassProductType.FreePass && previous != Current)
        {
            // The trigger is built from both names, as in "MissionPassToSuperPass", so the
            // constants must match the animator's triggers.
            StartRoutine(Change($"{previous}To{Current}"));
        }
        else
        {
            animator.SetTrigger(Current);
            UpdateButtonName(Current);
        }
        button.Interactable = Current != Disabled;
    }

    public void OnMissionPassToSuperPass() => UpdateButtonName(Current);

    IEnumerator Change(string trigger)
    {
        yield return Wait.Seconds(animationDelay);
        animator.SetTrigger(trigger);
        animationSound.Play();
    }

    void UpdateButtonName(string state)
    {
        buttonText.Content = $"Unlock {state.InsertSpaceBeforeUppercase()}".ToUpperInvariant();
        // The disabled state has no worth and gives $0.
        worthText.Content = $"${(state == BUTTON_NAME_SUPER_PASS ? worthSuperPass : state == BUTTON_NAME_MISSION_PASS ? worthMissionPass : 0)}";
    }
}

namespace SlotGame.Machine.S1016;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The sounds of the choice, which closes when the chosen card has been shown off.</summary>
public sealed class ChoicePopup1016 : Component
{
    public SoundPlayer? pickSound, openSound;

    ChoicePopup? choicePopup;

    public static string PickTrigger(int index) => $"Pick{index}";

    /// <summary>For the end of the animation that follows a pick.</summary>
    public void OnAnimationCloseComplete() => choicePopup!.Close();

    protected override void Awake()
    {
        choicePopup = GetComponent<ChoicePopup>()!;
        choicePopup.onChoiceClicked.Add(OnChoiceClicked);
        choicePopup.onChoiceReady.Add(OnChoiceReady);
    }

    protected override void OnDestroy()
    {
        choicePopup?.onChoiceClicked.Remove(OnChoiceClicked);
        choicePopup?.onChoiceReady.Remove(OnChoiceReady);
    }

    void OnChoiceReady((Button[] choices, int selectedIndex) ready) => openSound?.Play();

    void OnChoiceClicked((Button choice, int index) clicked)
    {
        pickSound?.Play();
        GetComponent<Animator>()!.SetTrigger(PickTrigger(clicked.index));
    }
}

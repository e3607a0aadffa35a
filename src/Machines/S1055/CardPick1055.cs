/*
 * Lets the player pick a card and waits for the reveal to finish. OnPlay stores the values,
 * enables the buttons and polls isClosed every frame; OnClickedBtn hands out the values and starts
 * the animation, which calls the sound methods and finally OnClosed.
 */
namespace SlotGame.Machine.S1055;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Three cards, face down. Whichever is picked shows the value that the server has decided on.</summary>
public sealed class CardPick1055 : Component
{
    [AuthoredRecord]
    public sealed class CardInfo
    {
        public Button button;
        public Text value;
    }

    const string TRIGGER_PICK = "Pick";

    [Authored(Min = 3)] public CardInfo[] cardInfo = [];
    [Plays(TRIGGER_PICK, Calls = [nameof(OnClosed)])] public Animator anim;
    public SoundPlayer cardClickedSound;
    public SoundPlayer cardAllOpenSound;
    public SoundPlayer cardOutroSound;
    public SoundPlayer cardIntroSound;
    public SoundPlayer cardShowSound;

    readonly List<string> cardValuesBuffer = [];
    bool isClosed;

    /// <param name="cardValues">The first is the one that is won.</param>
    public IEnumerator OnPlay(List<long> cardValues)
    {
        // Reset first, or the close of an earlier round would end the wait immediately.
        isClosed = false;
        cardValuesBuffer.Clear();
        cardValuesBuffer.AddRange(cardValues.Select(value => $"{value}"));
        Array.ForEach(cardInfo, card => card.button.Interactable = true);
        while (!isClosed)
            yield return null;
        SceneObject.SetActive(false);
    }

    public void OnClickedBtn(int index)
    {
        int next = 1;
        foreach ((int place, CardInfo card) in cardInfo.Index())
        {
            // The picked card takes entry 0 and the others take the rest in order. With values
            // 150, 50, 100 and a click on index 1, the cards read 50, 150, 100. There must be at
            // least as many values as cards.
            card.value.Content = cardValuesBuffer[place == index ? 0 : next++];
            card.button.Interactable = false;
        }
        cardClickedSound.Play();
        // Counts from one, to match the clips Card 1, Card 2 and so on.
        anim.SetInt(TRIGGER_PICK, index + 1);
    }

    public void OnClosed() => isClosed = true;

    public void OnSoundCardAllOpen() => cardAllOpenSound.Play();

    public void OnSoundCardOutro() => cardOutroSound.Play();

    public void OnSoundCardIntro() => cardIntroSound.Play();

    public void OnSoundCardShow() => cardShowSound.Play();
}

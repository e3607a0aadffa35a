/*
 * Plays the card pick as a routine that its caller waits on. OnPlay keeps the values and waits; a
 * touch goes to OnClickedBtn, which writes the values on the cards and starts the pick animation.
 * That animation calls OnClosed, which lets OnPlay finish and hide the object.
 */
namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Three cards face down; whichever is touched shows the value that was won.</summary>
public class TopDollarBonusCardPick : Component
{
    const string TRIGGER_PICK = "Pick";

    [Plays(TRIGGER_PICK, Calls = [nameof(OnClosed)])] public Animator anim;
    public CardInfo[] cardInfo = [];
    public SoundPlayer cardClickedSound;
    public SoundPlayer cardAllOpenSound;
    public SoundPlayer cardOutroSound;
    public SoundPlayer cardIntroSound;
    public SoundPlayer cardShowSound;

    List<long> cardValuesBuffer = [];
    bool isPicked;
    bool isClosed;

    public IEnumerator OnPlay(List<long> cardValues)
    {
        // The same object serves many games, so a flag left from the last one would end the wait
        // at once or block the touch.
        isClosed = isPicked = false;
        cardValuesBuffer = cardValues;
        anim.SetInt(TRIGGER_PICK, 0);
        yield return Wait.Until(() => isClosed);
        anim.SetInt(TRIGGER_PICK, 0);
        SceneObject.SetActive(false);
    }

    /// <summary>
    /// The first value is the one won and goes to the touched card; the rest fill the other places
    /// in order. With index 1, places 0, 1 and 2 get values 1, 0 and 2, so there must be a value
    /// for each card.
    /// </summary>
    public void OnClickedBtn(int index)
    {
        // A second touch would move the won value to another card.
        if (isPicked)
            return;
        isPicked = true;
        int other = 1;
        foreach ((int place, CardInfo card) in cardInfo.Index())
            card.value.Content = $"{cardValuesBuffer[place == index ? 0 : other++]}";
        cardClickedSound.Play();
        // Shifted by one because 0 stands for no card picked.
        anim.SetInt(TRIGGER_PICK, index + 1);
    }

    public void OnClosed() => isClosed = true;

    public void OnSoundCardIntro() => cardIntroSound.Play();

    public void OnSoundCardShow() => cardShowSound.Play();

    public void OnSoundCardAllOpen() => cardAllOpenSound.Play();

    public void OnSoundCardOutro() => cardOutroSound.Play();

    [AuthoredRecord]
    public class CardInfo
    {
        public Button button;
        public Text value;
    }
}

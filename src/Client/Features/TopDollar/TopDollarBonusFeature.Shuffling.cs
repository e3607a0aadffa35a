/*
 * Holds the timed half of the board: the intro, the shuffle, the reveal and the hints that follow.
 * Run keeps one main routine going, while the reminder sounds have a routine of their own.
 * SuffleRoutine flashes cards, lets SelectCards match the server's values to cards, reveals them
 * and then enables the buttons. It reads the offer fields set by UpdateInfo, and leaves the chosen
 * cards in selectTopDollars for the result to play out.
 */
namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

partial class TopDollarBonusFeature
{
    /// <summary>
    /// Cards in a row. The twelve kinds, numbered 0 to 11, divide by this into rows 0 to 3.
    /// </summary>
    const int topDollarLineValue = 3;
    const int Rows = 4;
    const int IntroPasses = 4;

    public float flashTime = 0.09f;
    public float flashIntroTime = 0.09f;
    public float flashEndDelayTime = 0.3f;
    public float bestPlayDelayTime = 1;
    public float dollarOpenInterval = 0.6f;
    public float lastOfferResultInterval = 1.5f;
    public float endSuffleTime = 2;
    public int responseWaitCount = 3;
    public float responseWaitTime = 6;
    public SoundPlayer suffleResultSound;
    public SoundPlayer bestPlaySound;

    /// <summary>Two for each offer.</summary>
    public SoundPlayer[] offerSounds = [];
    public SoundPlayer[] waitSounds = [];

    Routine? running;
    /// <summary>
    /// Run does not stop this one; OnStopResponseWait does, when the player answers or a new wait
    /// begins.
    /// </summary>
    Routine? reminder;

    public void Intro() => Run(IntroRoutine());

    public void Suffle(bool showFlashIntro) => Run(SuffleRoutine(showFlashIntro));

    /// <summary>
    /// Answer disables both buttons, so a hint still waiting its turn is dropped once the player
    /// has chosen.
    /// </summary>
    public bool IsBestPlayCondition() =>
        !selectInfos.Contains(CARD_INDEX) && !selectInfos.Contains(WHEEL_INDEX) && offerCount != OFFER_MAX_COUNT
        && infoUI.takeButton.Interactable && infoUI.tryButton.Interactable;

    /// <summary>The board does one thing at a time: a quick player cuts the intro or the wait for a hint short.</summary>
    void Run(IEnumerator steps)
    {
        infoUI.SetActiveBestPlayToolTips(false);
        running?.Stop();
        running = StartRoutine(steps);
    }

    IEnumerator IntroRoutine()
    {
        infoUI.SetTriggerOffer(offerCount);
        anim.SetTrigger("Shuffle");
        yield return OnFlashFeatureIntro();
        yield return Wait.Seconds(flashEndDelayTime);
        infoUI.SetInteractablePlaybutton(true);
    }

    IEnumerator SuffleRoutine(bool showFlashIntro)
    {
        // Clears the number left by the last reveal before the next shuffle starts.
        anim.SetInt("Pick", 0);
        infoUI.SetTriggerOffer(offerCount);
        anim.SetTrigger(offerCount < OFFER_MAX_COUNT ? "Shuffle" : "Shuffle_Last");
        if (showFlashIntro)
            yield return OnFlashFeatureIntro();
        yield return OnFlash();
        yield return Wait.Seconds(flashEndDelayTime);

        // Has to come before the loop, which reveals the cards that this call puts in
        // selectTopDollars.
        SelectCards();
        foreach ((int index, TopDollarBonusItem card) in selectTopDollars.Index())
        {
            suffleResultSound.Play();
            card.OnSelected();
            infoUI.SetCurrentOffer(card.DirectPay, card.kind);
            anim.SetInt("Pick", index + 1);
            yield return Wait.Seconds(dollarOpenInterval);
        }

        // Nothing is left to try after the last offer, so it is taken for the player by the same
        // path as a press of the button.
        if (offerCount == OFFER_MAX_COUNT)
        {
            yield return Wait.Seconds(lastOfferResultInterval);
            infoUI.OnClickedTakeOffer();
            yield break;
        }
        infoUI.SetInteractableTryButton(true);
        infoUI.SetInteractableTakeButton(true);
        // An earlier reminder would otherwise go on beside the new one.
        OnStopResponseWait();
        reminder = StartRoutine(OnWaitResponseUserInput());
        yield return Wait.Seconds(bestPlayDelayTime);
        // Asked after the delay, since the player may have answered meanwhile.
        if (!IsBestPlayCondition())
            yield break;
        if (isBestPlay)
            bestPlaySound.Play();
        (isBestPlay ? infoUI.bestPlayTakeOffer : infoUI.bestPlayTryAgain).SetActive(true);
    }

    /// <summary>
    /// Each value takes a random card among those that fit and are not yet chosen. Two values of
    /// 100 need two cards worth 100; if there is one, the second value is skipped. The result is
    /// sorted from the lowest pay up, which is the order of the reveal.
    /// </summary>
    void SelectCards()
    {
        List<TopDollarBonusItem> chosen = [];
        foreach (long value in selectInfos)
        {
            List<TopDollarBonusItem> fitting = topDollarObjects.FindAll(card => !chosen.Contains(card) && value switch
            {
                CARD_INDEX => card.kind == TopDollarBonusItem.Kind.CardPick,
                WHEEL_INDEX => card.kind == TopDollarBonusItem.Kind.Wheel,
                _ => card.DirectPay == value,
            });
            if (fitting.Count > 0)
                chosen.Add(Chance.Pick(fitting));
        }
        chosen.ForEach(card => card.IsSelected = true);
        selectTopDollars = [.. chosen.OrderBy(card => card.DirectPay)];
    }

    IEnumerator OnFlash()
    {
        // Offer count 3 plays sound 6 or 7, so the array needs ten entries for counts 0 to 4.
        offerSounds[2 * offerCount + Chance.Range(0, 2)].Play();
        int index = 0;
        // Bounded by time and not by a count: 2 seconds at 0.09 a flash gives some 22 flashes.
        for (float end = Clock.Now + endSuffleTime; Clock.Now < end;)
        {
            // Any card but the one before.
            index = (index + Chance.Range(1, topDollarObjects.Count)) % topDollarObjects.Count;
            topDollarObjects[index].OnFlash();
            yield return Wait.Seconds(flashTime);
        }
    }

    IEnumerator OnFlashFeatureIntro()
    {
        for (int step = 0; step < IntroPasses * Rows; step++)
        {
            // The light runs from the highest row to the lowest: step 0 flashes row 3, kinds 9 to
            // 11, and step 3 flashes row 0. Step 4 starts the next of the four passes.
            foreach (TopDollarBonusItem card in topDollarObjects)
                if ((int)card.kind / topDollarLineValue == Rows - 1 - step % Rows)
                    card.OnFlashIntro();
            yield return Wait.Seconds(flashIntroTime);
        }
    }

    IEnumerator OnWaitResponseUserInput()
    {
        // With 3 and 6 seconds the sounds come at about 6, 12 and 18 seconds, then the board stays
        // quiet.
        for (int i = 0; i < responseWaitCount; i++)
        {
            yield return Wait.Seconds(responseWaitTime);
            Chance.Pick(waitSounds).Play();
        }
    }

    void OnStopResponseWait()
    {
        reminder?.Stop();
        // Stopping the routine does not silence a sound that it has already started.
        Array.ForEach(waitSounds, sound => sound.Stop());
    }
}

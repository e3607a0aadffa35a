/*
 * Plays a visit as a chain of states, each a coroutine that FSM starts by the name held in
 * currentState. The intro asks the server which game is on. A normal game leads through its result
 * and the change of table to the deluxe offer; a deluxe game ends with its own result. A state
 * that ends without naming another is started again, so the last one has to call Close, which
 * stops the routines.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;

partial class TopDollarBonusPopup
{
    /// <summary>
    /// Seconds that a fake visit stays open after its answer has come.
    /// </summary>
    const float FakeVisit = 3;

    /// <summary>A state moves on by naming the next one and ending.</summary>
    IEnumerator FSM()
    {
        while (true)
            yield return StartRoutine(currentState);
    }

    IEnumerator IntroState()
    {
        sfxIntro.Play();
        if (RunAsFake)
        {
            yield return FakeHttpRequester.Instance.TopDollarBonus().WaitForResponse();
            yield return Wait.Seconds(FakeVisit);
            Close();
            yield break;
        }

        yield return Ask(ACT_ENTER, () =>
        {
            bool isDeluxe = info.Mode == TopDollarBonusMode.Deluxe;
            if (!isDeluxe && info.Mode != TopDollarBonusMode.Normal)
            {
                // currentState still names the intro here, so FSM would run it again if Close
                // didn't stop the routines.
                Close();
                return;
            }
            mainAnimation.SetTrigger(isDeluxe ? ANIM_TRIGGER_INTRO_DELUXE : ANIM_TRIGGER_INTRO_NORMAL);
            currentState = isDeluxe ? nameof(PlayDeluxeGameState) : nameof(PlayNormalGameState);
        });
    }

    IEnumerator PlayNormalGameState()
    {
        PlayBGM(TopDollarBonusMode.Normal);
        yield return Play();
    }

    IEnumerator ResultNormalGameState()
    {
        yield return ShowResult();
        currentState = nameof(ChangeDeluxeGameState);
    }

    IEnumerator ChangeDeluxeGameState()
    {
        // Cleared before the trigger goes out, since a true left over would skip the wait for the
        // animation.
        isDeluxeChangeEnd = false;
        ui.SetActivePlaybutton(false);
        yield return Ask(ACT_ENTER, () => mainAnimation.SetTrigger(ANIM_TRIGGER_CHANGE_DELUXE), showsIndicator: true);
        yield return Wait.Until(() => isDeluxeChangeEnd);
        // Catches up if the feature still holds info of the normal game when the animation is
        // over; PlayDeluxeFeature can have handed over the deluxe info before that.
        if (feature.Info?.Mode == TopDollarBonusMode.Normal)
        {
            PlayDeluxeChangeSound();
            PlayFeature(info, TopDollarBonusInfoUI.TRIGGER_SHUFFLE_TYPE_PLAY, false);
        }
        ui.SetActivePlaybutton(false);
        currentState = nameof(OfferDeluxeGameState);
    }

    IEnumerator OfferDeluxeGameState()
    {
        foreach (TopDollarBonusPurchaseView view in new[] { firstPurchaseView, secondPurchaseView })
        {
            view.Open(info, () => isDeluxeBought = true, null);
            yield return view.WaitForClose();
            // A view closed without a purchase leaves the flag false, and the second offer gets
            // its turn.
            if (!isDeluxeBought)
                continue;
            currentState = nameof(PlayDeluxeGameState);
            yield break;
        }
        Close();
    }

    IEnumerator PlayDeluxeGameState()
    {
        if (MyInfo.VipClass.ConsumeLevelUp())
        {
            yield return Popups.VipLevelUpRoutine(runAsFake: false, gameBottomUiVipIcon: false);
            IRequest<VipClassListResponse> request = NetworkSystem.HTTPRequester.VipClassList("topdollar");
            yield return request.WaitBehindIndicator();
            // A failed request, or a class beyond the table, keeps the rate info already had.
            // PlayFeature displays it, so this comes before Play.
            if (request.isSuccess && request.data!.rates is { } rates && MyInfo.VipClass.Index < rates.Length)
                info.VipPoint = rates[MyInfo.VipClass.Index];
        }
        // Whoever has just bought it heard that when the table changed.
        if (!isDeluxeBought)
            PlayDeluxeChangeSound();
        yield return Play();
    }

    IEnumerator ResultDeluxeGameState()
    {
        yield return ShowResult();
        Close();
    }

    IEnumerator Play()
    {
        string state = currentState;
        yield return Wait.Until(() => feature.SceneObject.ActiveInHierarchy);
        PlayFeature(info, AnyShuffleType, false);
        // OnFeatureEnd names a result state, which ends this wait.
        yield return Wait.While(() => currentState == state);
    }

    IEnumerator ShowResult()
    {
        bool isClosed = false;
        rewardView.Open(info, ui, () => isClosed = true);
        yield return Wait.Until(() => isClosed);
    }
}

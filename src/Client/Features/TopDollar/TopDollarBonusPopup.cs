/*
 * Holds the state of one visit and links the server, the feature and the views. Initialize clears
 * the flags, hides the views and starts the states. PlayFeature hands the feature its info and the
 * two callbacks for the player's choices; each choice goes through Ask, which updates info before
 * the feature reacts. When the feature reports its end, OnFeatureEnd names the next state. Errors
 * and Close both stop the routines.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>One visit to the game of offers: the normal game, then the deluxe game for whoever buys it.</summary>
public partial class TopDollarBonusPopup : PopupBehaviour
{
    /// <summary>
    /// The acts sent to the server. "enter" is sent at the intro and again for the change to
    /// deluxe, and makes Ask start with a fresh info.
    /// </summary>
    const string ACT_ENTER = "enter";
    const string ACT_TRY = "try";
    const string ACT_TAKE = "take";
    const string ANIM_TRIGGER_INTRO_NORMAL = "IntroNormal";
    const string ANIM_TRIGGER_INTRO_DELUXE = "IntroDeluxe";
    const string ANIM_TRIGGER_CHANGE_DELUXE = "ChangeDeluxe";
    const int AnyShuffleType = -1;

    [Plays(ANIM_TRIGGER_INTRO_NORMAL, ANIM_TRIGGER_INTRO_DELUXE, ANIM_TRIGGER_CHANGE_DELUXE, Calls = [nameof(EndDeluxeChangeAnimation)])]
    public Animator mainAnimation;
    public TopDollarBonusFeature feature;
    public TopDollarBonusInfoUI ui;
    public TopDollarBonusCardPick cardPickView;
    public TopDollarBonusWheelView wheelView;
    public TopDollarBonusRewardView rewardView;
    public TopDollarBonusPurchaseView firstPurchaseView;
    public TopDollarBonusPurchaseView secondPurchaseView;
    public SoundPlayer bgmNormal;
    public SoundPlayer bgmDeluxe;
    public SoundPlayer sfxIntro;
    public SoundPlayer sfxOutro;
    public SoundPlayer sfxDeluxeIntro;

    /// <summary>
    /// What the server has told of the current game. Ask replaces the object on "enter" and updates
    /// it on other acts, so an earlier object keeps the values of its own game.
    /// </summary>
    TopDollarBonusInfo info = new();
    /// <summary>
    /// Name of the state coroutine that is running, or that FSM starts next. Play and
    /// PlayDeluxeFeature compare it to learn whether the state has changed.
    /// </summary>
    string currentState = "";
    bool isDeluxeChangeEnd;
    /// <summary>
    /// Set by a purchase and cleared by Initialize, so it holds for the rest of the visit.
    /// </summary>
    bool isDeluxeBought;

    public bool RunAsFake { get; set; }

    public void Initialize()
    {
        isDeluxeChangeEnd = isDeluxeBought = false;
        foreach (Component view in (Component[])[cardPickView, wheelView, rewardView, firstPurchaseView, secondPurchaseView])
            view.SceneObject.SetActive(false);
        StartFSM();
    }

    public void StartFSM()
    {
        currentState = nameof(IntroState);
        StartRoutine(FSM());
    }

    public void StopFSM() => StopAllRoutines();

    public override void Close()
    {
        StopFSM();
        StopBGM();
        sfxOutro.Play();
        base.Close();
    }

    public void PlayBGM(TopDollarBonusMode mode)
    {
        if (mode != TopDollarBonusMode.None)
            (mode == TopDollarBonusMode.Deluxe ? bgmDeluxe : bgmNormal).Play();
    }

    public void StopBGM()
    {
        bgmNormal.Stop();
        bgmDeluxe.Stop();
    }

    /// <summary>
    /// Pass the popup's own info: ShowVip reads the VIP rate from the field, not from this
    /// parameter.
    /// </summary>
    public void PlayFeature(TopDollarBonusInfo info, int forceShuffleType, bool useValueAnimation)
    {
        feature.Initialize(info, forceShuffleType, useValueAnimation);
        feature.OnRequestTryAgain = OnRequestTryAgain;
        feature.OnRequestTakeOffer = OnRequestTakeOffer;
        ui.SetBaseValue(info.BaseValue);
        ShowVip();
    }

    public void OnRequestTryAgain() => StartRoutine(Ask(ACT_TRY, () =>
    {
        // The feature gets the new offer before it shuffles.
        feature.UpdateInfo(info, false);
        feature.Suffle(false);
    }));

    /// <summary>
    /// The feature receives OnFeatureEnd as a callback, so the state changes when the feature calls
    /// it and not when the answer arrives.
    /// </summary>
    public void OnRequestTakeOffer() => StartRoutine(Ask(ACT_TAKE, () => feature.OnResult(OnFeatureEnd)));

    public void OnFeatureEnd() => currentState = info.Mode switch
    {
        TopDollarBonusMode.Deluxe => nameof(ResultDeluxeGameState),
        TopDollarBonusMode.Normal => nameof(ResultNormalGameState),
        _ => currentState,
    };

    public void ErrorPopup(string message)
    {
        // Stops the states first, so that none moves on beneath the message.
        StopFSM();
        // The method's own name hides the type here, hence the full name.
        Popups.Error(message, Keltro.Popup.ErrorPopup.ActionType.None, Close).Async();
    }

    /// <summary>
    /// Gives the feature the deluxe game during the change of table. It does nothing in any other
    /// state, and ends the visit with an error if the answer to "enter" didn't bring deluxe mode.
    /// </summary>
    public void PlayDeluxeFeature()
    {
        if (currentState != nameof(ChangeDeluxeGameState))
            return;
        if (info.Mode != TopDollarBonusMode.Deluxe)
        {
            ErrorPopup("Failed to set deluxe mode.");
            return;
        }
        PlayFeature(info, TopDollarBonusInfoUI.TRIGGER_SHUFFLE_TYPE_PLAY, true);
        ui.SetActivePlaybutton(false);
    }

    /// <summary>
    /// Called by the main animation. ChangeDeluxeGameState waits for it before it goes on to the
    /// offer.
    /// </summary>
    public void EndDeluxeChangeAnimation() => isDeluxeChangeEnd = true;

    public void PlayDeluxeChangeSound()
    {
        PlayBGM(TopDollarBonusMode.Deluxe);
        sfxDeluxeIntro.Play();
    }

    void ShowVip()
    {
        ui.SetVipIcon(MyInfo.VipClass.Type.ToString());
        ui.SetVipPoint(info.VipPoint);
    }

    /// <summary>A refusal is a failure like any other: nothing is shown that the server didn't grant.</summary>
    IEnumerator Ask(string act, Action onAnswer, bool showsIndicator = false)
    {
        IRequest<TopDollarBonusResponse> request = NetworkSystem.HTTPRequester.TopDollarBonus(act);
        yield return showsIndicator ? request.WaitBehindIndicator() : request.WaitForResponse();
        // ErrorPopup stops the asking state too, and onAnswer isn't called, so neither info nor
        // currentState changes.
        if (!request.isSuccess)
        {
            ErrorPopup(request.ErrorText());
            yield break;
        }
        if (act == ACT_ENTER)
            info = new();
        info.Update(request.data!);
        // Comes after the update, because the callbacks read the new mode and offer from info.
        onAnswer();
    }
}

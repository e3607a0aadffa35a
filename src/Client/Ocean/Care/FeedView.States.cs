/*
 * Runs the feeding cycle as one coroutine per state, each of which hands over by calling SetState.
 * Wait leads to Check, Check to Ready or back to Wait, and a claim goes through ClaimBonus,
 * FeedFood and GetBonus to Wait again. Ready rests until Feed is called, and a failed request goes
 * through OpenErrorPopup. The fields fishFood, postDelay and nextQuestion outlive the single
 * routine and carry the meal and the next asking time from state to state.
 */
namespace Keltro.Lobby;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Ocean;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

partial class FeedView
{
    const float RefillTime = 3600;
    const float RakeTime = 0.5f;
    const float LabelMargin = 10;

    /// <summary>Seconds until the server is asked again when it gave no answer, or had no food.</summary>
    const float PauseBetweenQuestions = 30;

    FishFood? fishFood;
    /// <summary>
    /// Clock time before which WaitRoutine doesn't go on to Check; 0 means that no pause is owed.
    /// </summary>
    float nextQuestion;
    /// <summary>Seconds for which the crumbs stay after the meal.</summary>
    float postDelay;

    OceanView Sea => lobbyManager.OceanView;

    void Rest()
    {
        // The notice is stopped first, or it would wake up later and change the toggle that is
        // being cleared here.
        StopRoutine(notiRoutine);
        SetActiveFeedButton(false);
        SetFeedNotiVisible(FeedNotiType.None, false);
    }

    IEnumerator HideRoutine()
    {
        Rest();
        yield break;
    }

    IEnumerator EmptyBonusRoutine() => HideRoutine();

    IEnumerator NoneRoutine() => HideRoutine();

    IEnumerator WaitRoutine()
    {
        Rest();
        float begin = Clock.Now;
        // No real count equals this, so the first pass writes gauge and text even when nothing
        // remains, after Rest has emptied the gauge.
        long shown = long.MinValue;
        while (true)
        {
            // The food of the last meal outlives its state and is handed back here. The delay
            // counts from the start of Wait, not from the bite; with a delay of 0 it goes as soon
            // as the clock has moved on.
            if (fishFood.Exists() && fishFood.SceneObject.ActiveSelf && postDelay < Clock.Now - begin)
            {
                Sea.ReturnFishFood(fishFood);
                fishFood = null;
            }
            if (shown != Bonus.FeedRemainingSec)
            {
                shown = Bonus.FeedRemainingSec;
                // With 900 seconds left the gauge stands at 1 - 900 / 3600 = 0.75. RefillTime is a
                // float, so the division keeps its fraction.
                feedSlider.Value = 1 - shown / RefillTime;
                feedRemainingTimeText.Content = shown.ToSummaryDHMS("");
            }
            // The counter alone isn't enough: when Check finds no food and the counter still reads
            // 0, the pause keeps this loop from asking again at once.
            if (shown < 1 && Clock.Now >= nextQuestion)
                break;
            yield return null;
        }
        SetState(FeedViewState.Check);
    }

    IEnumerator CheckRoutine()
    {
        IRequest<OceanBonusResponse> request = NetworkSystem.HTTPRequester.OceanBonus();
        // Set before the answer is in, so that the pause holds after a failure too: asked at 100,
        // the next question comes at 130 or later.
        nextQuestion = Clock.Now + PauseBetweenQuestions;
        yield return request.Take(NetworkSystem.HTTPHandler.Do);
        if (!request.isSuccess)
        {
            OpenErrorPopup();
            yield break;
        }
        if (Bonus.Feed == 0)
        {
            SetState(FeedViewState.Wait);
            yield break;
        }
        // Food was found, so after the next meal Wait may ask as soon as its counter has run out.
        nextQuestion = 0;
        SetState(FeedViewState.Ready, true);
    }

    /// <summary>
    /// The flag is the param given to SetState: true after a question to the server, false when
    /// Setup finds food in stock.
    /// </summary>
    IEnumerator ReadyRoutine(bool showsNotice)
    {
        if (Bonus.Feed > 0)
            SetActiveFeedButton(true);
        if (showsNotice)
            ShowNoti();
        yield break;
    }

    IEnumerator TestReadyRoutine()
    {
        SetActiveFeedButton(true);
        yield break;
    }

    IEnumerator ClaimBonusRoutine()
    {
        // Switches the button off before the request goes out, so that it can't be pressed again
        // meanwhile.
        Rest();
        IRequest<OceanBonusClaimResponse> claim = NetworkSystem.HTTPRequester.OceanBonusClaim("feed");
        yield return claim.Take(NetworkSystem.HTTPHandler.Do);
        if (!claim.isSuccess)
        {
            OpenErrorPopup();
            yield break;
        }
        IRequest<OceanBonusResponse> news = NetworkSystem.HTTPRequester.OceanBonus();
        yield return news.Take(NetworkSystem.HTTPHandler.Do);
        // The coins are won, so the meal goes ahead once the player has been told.
        if (!news.isSuccess)
            yield return Popups.NetworkError(ErrorPopup.ActionType.None).WaitForClose();
        SetState(FeedViewState.FeedFood);
    }

    IEnumerator FeedFoodRoutine()
    {
        float depth = Sea.FlockRoot.GetCenterZOfSmallFlocks();
        FishFood food = fishFood = Sea.FeedFishFood(depth + 0.75f, depth + 1);
        // Clears the delay of an earlier meal, since without small fish nothing else sets it.
        postDelay = 0;
        feedSfx.Play();
        if (Sea.FlockRoot.HasSmallFish())
        {
            bool isEaten = false;
            Sea.FlockRoot.SetFishFood(food, left =>
            {
                postDelay = left;
                isEaten = true;
            });
            // The callback may never come if the small fish vanish during the meal, so their
            // absence ends the wait as well.
            yield return Wait.Until(() => isEaten || !Sea.FlockRoot.HasSmallFish());
        }
        else
        {
            // With no fish to eat it, the food is raked once a frame for half a second instead.
            for (float end = Clock.Now + RakeTime; Clock.Now < end;)
            {
                food.Rake();
                yield return null;
            }
        }
        SetState(FeedViewState.GetBonus);
    }

    IEnumerator GetBonusRoutine()
    {
        yield return Wait.Seconds(0.5f);
        coinSfx.Play();
        itemGainText.SetNumber(Bonus.FeedClaimed, true);
        itemGainTransform.AnchoredPosition = PlaceOverFood();
        // Off and on again, so that the label is enabled afresh even if it was still showing.
        itemGainTransform.SceneObject.SetActive(false);
        itemGainTransform.SceneObject.SetActive(true);
        yield return CoinFlight.Start(lobbyManager.TopUI!, itemGainTransform.FlatPosition(), Bonus.FeedClaimed);
        itemGainTransform.SceneObject.SetActive(false);
        SetState(testMode ? FeedViewState.TestReady : FeedViewState.Wait);
    }

    /// <summary>Below the top bar and above the story's bar, wherever the food is.</summary>
    Vector2 PlaceOverFood()
    {
        Vector3 seen = Sea.OceanCamera.Camera.WorldToViewport(fishFood!.Center);
        // The viewport runs from 0 to 1, the label's place from the canvas centre: 0.75 on a
        // canvas 1000 wide gives 250.
        Vector2 screen = canvas.RectTransform.Size, place = (new Vector2(seen.X, seen.Y) - new Vector2(0.5f)) * screen;
        float reach = (screen.Y - itemGainTransform.Size.Y) / 2 - LabelMargin;
        // On a canvas 1000 high with a label of 100, reach is 440. A top bar of 120 then gives a
        // highest place of 320, and a story bar of 150 a lowest of -290.
        float highest = reach - (lobbyManager.TopUI?.BgTransform?.Size.Y ?? 0), lowest = lobbyManager.OceanLobby.SeaStoryHUD.RectTransform.Size.Y - reach;
        // The lower bound is applied last and wins if the two bounds cross on a small canvas,
        // where Math.Clamp would throw.
        return place with { Y = Math.Max(Math.Min(place.Y, highest), lowest) };
    }
}

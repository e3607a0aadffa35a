namespace Keltro.User;

using System.Collections;
using Keltro.Effect;
using Keltro.Game;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Asks for the balances anew, when an answer that may have changed them was lost.</summary>
public static class Balances
{
    /// <summary>The server has booked it already. Balances that are read meanwhile would count it twice.</summary>
    public static bool IsRewardComing => EffectSystem.Instance.IsPlaying || IsRewardShown;

    static bool IsRewardShown => SceneObject.FindAll<IRewardShow>().Exists(show => show.HasUnbookedReward);

    /// <summary>
    /// At a machine this may take until its spin is over, elsewhere until the player has collected what is shown. Nobody has to wait for
    /// that: whoever shows it may be waiting for the caller.
    /// </summary>
    public static IEnumerator CatchUp()
    {
        if (SceneObject.FindFirst<GameManager>() is { } game)
        {
            game.CatchUpWithBalances();
            yield break;
        }
        // It ends with the scene, since the way to the next one reads them too.
        Routine reading = PopupSystem.Instance.StartRoutine(Read(() => IsRewardComing));
        yield return Wait.Until(() => reading.IsDone || IsRewardShown);
    }

    /// <param name="isRewardComing">One can also begin to come before the server answers.</param>
    internal static IEnumerator Read(Func<bool> isRewardComing)
    {
        IRequest<UserCoreResponse> request;
        do
        {
            while (isRewardComing())
                yield return null;
            request = NetworkSystem.HTTPRequester.UserCore();
            yield return request.WaitForResponse();
        }
        while (isRewardComing());
        if (!request.isSuccess)
            yield break;
        NetworkSystem.HTTPHandler.Do(request.data!);
        // What was bought there and isn't sent yet, the server doesn't know of.
        SceneObject.FindFirst<FishStorePopup>()?.FishDetailPage.PayForUnsent();
    }
}

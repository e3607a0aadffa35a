namespace Keltro.User;

using System.Collections;
using Keltro.Effect;
using Keltro.Game;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Pelmora.Engine;

/// <summary>Asks for the balances anew, when an answer that may have changed them was lost.</summary>
public static class Balances
{
    /// <summary>At a machine this may take until its spin is over, and nobody has to wait for that.</summary>
    public static IEnumerator CatchUp()
    {
        if (SceneObject.FindFirst<GameManager>() is { } game)
            game.CatchUpWithBalances();
        else
            yield return Read(() => EffectSystem.Instance.IsPlaying || SceneObject.FindFirst<OceanManager>() is { HasUnbookedReward: true });
    }

    /// <param name="isRewardComing">
    /// The server has booked it already, and it would be counted twice. One can also begin to come before the server answers.
    /// </param>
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

namespace Keltro.User;

using System.Collections;
using Keltro.Effect;
using Keltro.Game;
using Keltro.Net;
using Keltro.Net.Client;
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
            yield return Read();
    }

    /// <summary>The server has booked what still flies to the bar, and it would be counted twice.</summary>
    internal static IEnumerator Read()
    {
        while (EffectSystem.Instance.IsPlaying)
            yield return null;
        IRequest<UserCoreResponse> request = NetworkSystem.HTTPRequester.UserCore();
        yield return request.WaitForResponse();
        if (request.isSuccess)
            NetworkSystem.HTTPHandler.Do(request.data!);
    }
}

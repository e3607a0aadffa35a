namespace Pelmora.Tests;

using System.Reflection;
using Keltro.Net;
using Keltro.Net.Client;

/// <summary>Answers at once with the replies that a test has put in. Other requests stay without an answer.</summary>
public class ScriptedServer : DispatchProxy
{
    /// <summary>By the names of requests.</summary>
    public Dictionary<string, ClientResponse> Replies { get; } = [];

    /// <summary>Takes the place of the game server.</summary>
    public static ScriptedServer Install()
    {
        IGameRequests requests = Create<IGameRequests, ScriptedServer>();
        NetworkSystem.HTTPRequester = requests;
        return (ScriptedServer)requests;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        if (method!.ReturnType == typeof(void))
            return null;
        Type reply = method.ReturnType.GenericTypeArguments[0];
        return typeof(ScriptedServer).GetMethod(nameof(Answer), BindingFlags.NonPublic | BindingFlags.Instance)!
            .MakeGenericMethod(reply).Invoke(this, [method.Name, args!.LastOrDefault()]);
    }

    FakeRequest<T> Answer<T>(string request, object? onComplete) where T : ClientResponse, new()
    {
        FakeRequest<T> answered = new();
        if (Replies.GetValueOrDefault(request) is not T reply)
            return answered;
        answered.LoadResponse(reply);
        answered.UpdateData();
        (onComplete as Action<T>)?.Invoke(reply);
        return answered;
    }
}

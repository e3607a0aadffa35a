namespace Pelmora.Tests;

using System.Collections;
using System.Reflection;
using Keltro.Net;
using Keltro.Net.Client;

/// <summary>Notes what the lobby asks for, and can refuse it. Everything else is another server's business.</summary>
public class LobbyServer : DispatchProxy
{
    IGameRequests other = null!;

    public List<string> Asked { get; } = [];

    /// <summary>By the names of requests.</summary>
    public HashSet<string> Refused { get; } = [];

    /// <summary>Of the refused ones, those that still wait for their answer.</summary>
    public HashSet<string> Held { get; } = [];

    public static LobbyServer Install()
    {
        IGameRequests requests = Create<IGameRequests, LobbyServer>();
        LobbyServer server = (LobbyServer)requests;
        server.other = NetworkSystem.HTTPRequester;
        NetworkSystem.HTTPRequester = requests;
        return server;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        Asked.Add(method!.Name);
        return Refused.Contains(method.Name)
            ? Activator.CreateInstance(typeof(Refusal<>).MakeGenericType(method.ReturnType.GenericTypeArguments), () => Held.Contains(method.Name))
            : method.Invoke(other, args);
    }

    sealed class Refusal<T>(Func<bool> isHeld) : IRequest<T> where T : ClientResponse, new()
    {
        public T data { get; } = new() { error = "no" };

        public bool isSuccess => false;

        public bool isDone => true;

        public IEnumerator WaitForResponse()
        {
            do
                yield return null;
            while (isHeld());
        }
    }
}

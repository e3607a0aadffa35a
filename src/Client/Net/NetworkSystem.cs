namespace Keltro.Net;

using Pelmora.Engine;

/// <summary>Holds the one way to the game server, and what turns its replies into the player's state.</summary>
public static class NetworkSystem
{
    static bool isInitialize;
    static IGameRequests? httpRequester;
    static HTTPHandler? httpHandler;

    static NetworkSystem() => World.Beginning += Forget;

    /// <summary>Whoever wants to answer in the server's place puts his own here.</summary>
    public static IGameRequests HTTPRequester
    {
        get
        {
            Initialize();
            return httpRequester!;
        }
        set
        {
            Initialize();
            httpRequester = value;
        }
    }

    public static HTTPHandler HTTPHandler
    {
        get
        {
            Initialize();
            return httpHandler!;
        }
    }

    /// <summary>Only the first call counts.</summary>
    public static void Initialize()
    {
        if (isInitialize)
            return;
        isInitialize = true;
        SceneObject holder = new("NetworkSystem");
        holder.KeepAcrossScenes();
        httpRequester = new SceneObject("HttpRequester", holder.Transform).AddComponent<HTTPRequester>();
        httpHandler = new HTTPHandler();
    }

    static void Forget()
    {
        isInitialize = false;
        httpRequester = null;
        httpHandler = null;
    }
}

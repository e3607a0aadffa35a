namespace Pelmora.Tests;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Nibo;

/// <summary>A player whose settings have been loaded and to whom the server hasn't said anything else yet.</summary>
public abstract class PlayerTest : GameTest
{
    protected const long Now = 1_800_000_000;

    protected PlayerTest() => Enter();

    protected ScriptedServer Server { get; private set; } = null!;

    protected void Enter()
    {
        Server = ScriptedServer.Install();
        Server.Replies["GetAllSettings"] = new GetSettingResponse();
        GlobalTime.Instance.SetTimeStamp(Now);
        MyInfo.Initialize();
        KeltroPrefs.Sync(null);
    }

    /// <summary>Lets so many seconds of the server's clock pass.</summary>
    protected void Wait(int seconds) => Host.Run(seconds);
}

namespace Keltro.Scene;

using Pelmora.Engine;

/// <summary>Takes the player from one scene of the game to another.</summary>
public static class SceneSystem
{
    public const string IntroScene = "IntroScene";
    public const string LobbyScene = "LobbyScene";

    /// <summary>Starts the game anew.</summary>
    public static void LoadIntro() => Scenes.Load(IntroScene);

    public static void LoadLobby() => Scenes.Load(LobbyScene);
}

namespace Keltro.Scene;

using Pelmora.Engine;

/// <summary>Takes the player from one scene of the game to another.</summary>
public static class SceneSystem
{
    public const string IntroScene = "IntroScene";
    public const string LobbyScene = "LobbyScene";
    public const string OceanScene = "OceanScene";
    public const string GameScene = "GameScene";
    public const string GameScenePortrait = "GameScenePortrait";

    public static string ActiveScene => Scenes.Active;

    /// <summary>A machine is being played.</summary>
    public static bool IsGameSceneInActive => ActiveScene is GameScene or GameScenePortrait;

    /// <summary>Starts the game anew.</summary>
    public static void LoadIntro() => Scenes.Load(IntroScene);

    public static void LoadLobby() => Scenes.Load(LobbyScene);

    /// <summary>To the sea where the player was last.</summary>
    public static void LoadCurrentOcean() => Scenes.Load(OceanScene);
}

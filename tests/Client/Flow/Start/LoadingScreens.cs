/*
 * Registers a bare template for each loading screen under the name by which LoadingScreenSystem
 * knows it, so tests can start the screens without authored content. Portrait and landscape games
 * share one type.
 */
namespace Pelmora.Tests;

using Keltro.LoadingScreen;
using Pelmora.Engine;

/// <summary>The loading screens as the program brings them, without their looks.</summary>
static class LoadingScreens
{
    public static void AddTemplates()
    {
        // IntroTests expects these words and counts, as in "First (1/2)", so both must change
        // together.
        Add<IntroLoadingScreen>(LoadingScreenSystem.SCREEN_OBJECT_INTRO, screen => screen.loadingMessages =
        [
            new() { message = "First ", count = 2 }, new() { message = "Then ", count = 50 },
        ]);
        Add<GameLoadingScreen>(LoadingScreenSystem.SCREEN_OBJECT_GAME_LANDSCAPE);
        Add<GameLoadingScreen>(LoadingScreenSystem.SCREEN_OBJECT_GAME_PORTRAIT);
        Add<LobbyLoadingScreen>(LoadingScreenSystem.SCREEN_OBJECT_LOBBY);
        Add<OceanLoadingScreen>(LoadingScreenSystem.SCREEN_OBJECT_OCEAN);
    }

    static void Add<T>(string name, Action<T>? author = null) where T : Component, new() =>
        BuiltIn.Add(name, Wired.Template(name, author).SceneObject);
}

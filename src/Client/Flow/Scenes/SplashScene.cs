namespace Keltro.Scene;

using System.Collections;
using Pelmora.Engine;

/// <summary>The first thing to be seen: the game's name, for a moment.</summary>
public sealed class SplashScene : BaseScene
{
    public float delayTime = 2;

    protected override void Start() => StartRoutine(LoadIntroWithDelay());

    IEnumerator LoadIntroWithDelay()
    {
        yield return Wait.Seconds(delayTime);
        SceneSystem.LoadIntro();
    }
}

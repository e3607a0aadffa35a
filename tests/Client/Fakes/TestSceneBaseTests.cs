/*
 * Runs scripted loading steps through BaseTestScene and writes down each step's letter as it ends,
 * so the string shows which steps ran, how often and in which order; the state of a button tells
 * whether the player may act yet.
 */
namespace Pelmora.Tests;

using System.Collections;
using Keltro.LoadingScreen;
using Pelmora.DevTools;
using Pelmora.Engine;

public class TestSceneBaseTests : PlayerTest
{
    /// <summary>
    /// With one failure b fails once and the load starts over from a, which gives ab and then abc.
    /// An error that is empty, though not null, starts nothing anew: c still follows.
    /// </summary>
    [Theory]
    [InlineData(0, "no", "abc")]
    [InlineData(1, "no", "ababc")]
    [InlineData(9, "no", "ababab")]
    [InlineData(9, "", "abc")]
    public void AFailedLoadBeginsAnewThreeTimesAtMostAndThenFreesTheButtons(int failures, string error, string expected)
    {
        Probe scene = new SceneObject("scene").AddComponent<Probe>();
        Button button = new SceneObject("button", scene.Transform, true).AddComponent<Button>();
        string run = "";
        scene.Begin(Step('a', () => null), Step('b', () => failures-- > 0 ? error : null), Step('c', () => null));
        Assert.False(button.Interactable);
        Wait(1);
        Assert.Equal(expected, run);
        Assert.True(button.Interactable);

        BaseLoadingItem Step(char name, Func<string?> outcome) => new Scripted(() =>
        {
            run += name;
            return outcome();
        });
    }

    sealed class Probe : BaseTestScene
    {
        public void Begin(params BaseLoadingItem[] steps) => StartRoutine(SetupAndLoad(steps));
    }

    sealed class Scripted(Func<string?> outcome) : BaseLoadingItem
    {
        public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
        {
            yield return null;
            result.error = outcome();
            result.success = result.error is null;
        }
    }
}

/*
 * Makes loading items for test scenes and runs lists of them one after another. The fake items
 * take their replies from FakeHttpRequester but pass them to NetworkSystem.HTTPHandler, so the
 * fake data goes through a handler that doesn't know of the test.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Util;

/// <summary>Loading steps that test scenes have in common, beside those of <see cref="LoadingRequests"/>.</summary>
public static class TestSteps
{
    public static BaseLoadingItem Effects() => new ABLoadingItem(AssetBundleName.EFFECT);

    public static BaseLoadingItem FakeProfile() => new HTTPLoadingItem<ProfileResponse>(() => FakeHttpRequester.Instance.Profile(), NetworkSystem.HTTPHandler.Do);

    public static BaseLoadingItem FakeUserCore() => new HTTPLoadingItem<UserCoreResponse>(() => FakeHttpRequester.Instance.UserCore(), NetworkSystem.HTTPHandler.Do);

    public static BaseLoadingItem FakeMission() => new HTTPLoadingItem<MissionResponse>(() => FakeHttpRequester.Instance.Mission(), NetworkSystem.HTTPHandler.Do);

    public static BaseLoadingItem FakeShop() => new HTTPLoadingItem<ShopResponse>(() => FakeHttpRequester.Instance.Shop(), NetworkSystem.HTTPHandler.Do);

    /// <summary>Runs them in their order, up to the first that fails and says why.</summary>
    public static IEnumerator RunOnce(IEnumerable<BaseLoadingItem> steps, Action<string>? onFailed = null)
    {
        foreach (BaseLoadingItem step in steps)
        {
            // Stays null if the step never reports a result, which then counts as passed.
            string? error = null;
            yield return step.Load(_ => { }, result => error = result.success ? null : result.error);
            if (string.IsNullOrEmpty(error))
                continue;
            // The routine ends alike after success and failure, so only this call tells the
            // caller; BaseTestScene then runs all the steps again.
            onFailed?.Invoke(error);
            yield break;
        }
    }
}

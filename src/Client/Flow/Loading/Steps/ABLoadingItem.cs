/*
 * Asks AssetBundleSystem for one bundle, up to three times, and waits a second after each failure.
 * The first success ends the step, and the error is set only when no try is left. An empty name
 * skips the loop and ends as a failure at once.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>Loads a bundle, and doesn't give up at once.</summary>
public sealed class ABLoadingItem(string assetBundleName, int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    const int Tries = 3;
    const float Pause = 1;

    public override string Name => $"{base.Name} ({assetBundleName})";

    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        for (int tries = 0; tries < Tries && !string.IsNullOrEmpty(assetBundleName); tries++)
        {
            // Null means that no answer has come yet. Each try needs its own, or the last failure
            // would pass for the new answer.
            bool? success = null;
            // The share loaded becomes a whole percentage: 0.425 is reported as 42.
            AssetBundleSystem.Instance.Load(
                AssetBundleLoadType.Load, Address.CDN_ASSETBUNDLES, assetBundleName, (answer, _) => success = answer,
                onProgress is null ? null : share => onProgress((int)(share * 100)), AssetBundleSystem.VersionManagementType.None);
            while (success is null)
                yield return null;
            result.success = success.Value;
            if (result.success)
                yield break;
            yield return Wait.Seconds(Pause);
        }
        result.error = $"{assetBundleName} load failed";
    }
}

/*
 * Starts the setup of the remote manifest from two names: the directory comes from a built-in
 * asset, the file name from MyInfo. Both have to be there before anything is asked for.
 */
namespace Keltro.LoadingScreen;

using Keltro.Build;
using Keltro.Net;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>Learns which bundles there are in the version that the server has named.</summary>
public sealed class ABManifestLoadingItem(int weight = 1, Action<Result>? onComplete = null)
    : ServiceLoadingItem("Loading abmanifest failed.", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress)
    {
        string? directory = BuiltIn.Load<AssetBundleVersion>(nameof(AssetBundleVersion))?.directoryName;
        // With a name missing, no setup starts that could answer, so the failure is reported here.
        if (string.IsNullOrEmpty(directory) || MyInfo.AssetBundleFileName.Length == 0)
            onDone(false);
        else
            AssetBundleSystem.Instance.SetupRemoteManifest(Address.CDN_ASSETBUNDLES, directory, directory, MyInfo.AssetBundleFileName, onDone);
    }
}

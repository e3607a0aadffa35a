/*
 * Looks for the slot's bundle among those already loaded, gets the template from it and hands on
 * its SlotMachine component. It loads no bundle itself, so without an earlier step the result is a
 * failure.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Machine;

/// <summary>Finds the machine itself in its bundle, which an earlier step has loaded.</summary>
public sealed class SlotMachineLoadingItem(string slotID, Action<Result, SlotMachine?>? onLoadComplete = null, int weight = 1) : BaseLoadingItem(weight)
{
    const string TemplateName = "SlotMachine";

    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        bool isDone = false;
        SceneObject? template = null;
        if (AssetBundleSystem.Instance.GetLoadedAssetBundle(AssetBundleName.Slot(slotID)) is { } bundle)
            bundle.GetSceneObjectAsync(TemplateName, found => (isDone, template) = (true, found));
        else
            isDone = true;
        while (!isDone)
            yield return null;
        // Null if there is no template or if it lacks the component; both count as a failure.
        SlotMachine? machine = template?.GetComponent<SlotMachine>();
        result.success = machine is not null;
        if (!result.success)
            result.error = "SlotMachine load failed";
        // Called in either case, with null after a failure. The machine is the template's own
        // component; no copy is made here.
        onLoadComplete?.Invoke(result, machine);
    }
}

/*
 * Turns a PopupInfo into a popup instance. Load chooses the source by the bundle name:
 * TakeFromProgram reads a resource path, TakeFromBundle goes through an asset bundle and
 * TakeTemplate. Each hands its template, or null, to the local Take, for which Load waits frame by
 * frame. The template is then copied, and PopupOf checks that the copy is a popup.
 */
namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.AssetBundle;

partial class PopupSystem
{
    /// <summary>Makes the popup that was asked for, wherever its template lies; calls back with nothing when it can't be had.</summary>
    static IEnumerator Load(PopupInfo info, Action<PopupBehaviour> onLoaded)
    {
        bool isFromBundle = info.assetBundleName.Length > 0;
        SceneObject? template = null;
        bool isDone = false;
        if (isFromBundle)
            TakeFromBundle(info, Take);
        else
            TakeFromProgram(info, Take);
        // A source that answers at once has set isDone by now, so no frame is lost.
        while (!isDone)
            yield return null;
        // Without a usable template or popup, onLoaded isn't called at all; LoadIntoCache notices
        // by its variable staying null.
        if (template.Exists() && (isFromBundle ? CopyInactive(template) : PopupOf(template.Copy())) is { } popup)
            onLoaded(popup);

        void Take(SceneObject? found)
        {
            template = found;
            isDone = true;
        }
    }

    static void TakeFromProgram(PopupInfo info, Action<SceneObject?> done)
    {
        if (!info.useAsync)
        {
            done(BuiltIn.Load<SceneObject>(info.resourcePath));
            return;
        }
        MainThread.Run(() => Task.FromResult(BuiltIn.Load<SceneObject>(info.resourcePath)), (template, failure) =>
        {
            if (failure is not null)
                Log.Exception(failure, null, $"loading {info.resourcePath}");
            // This must be reached after a failure too, or Load would wait forever.
            done(template);
        });
    }

    static void TakeFromBundle(PopupInfo info, Action<SceneObject?> done)
    {
        string name = info.assetBundleName;
        AssetBundleSystem system = AssetBundleSystem.Instance;
        // Without an address, a bundle handed over in the request comes first, then a loaded one
        // of that name; if there is neither, the answer is null.
        if (info.assetBundleURL.Length == 0)
        {
            if ((info.assetBundle ?? system.GetLoadedAssetBundle(name)) is { } loaded)
                TakeTemplate(loaded, info, done);
            else
                done(null);
            return;
        }
        system.Load(AssetBundleLoadType.Load, info.assetBundleURL, name, (_, bundle) =>
        {
            // A missing bundle counts as lost only if its name is known to the system; an unknown
            // name leaves isLost false.
            info.isLost = bundle is null && !system.IsUnknown(name);
            if (bundle is null)
                done(null);
            else
                TakeTemplate(bundle, info, template =>
                {
                    done(template);
                    system.Return(name);
                });
        }, null, AssetBundleSystem.VersionManagementType.None);
    }

    static void TakeTemplate(AssetBundle bundle, PopupInfo info, Action<SceneObject?> done)
    {
        if (info.useAsync)
            bundle.GetSceneObjectAsync(info.assetBundleObject, done);
        else
            done(bundle.GetSceneObject(info.assetBundleObject, false));
    }

    /// <summary>A copy that doesn't wake before it is on its canvas.</summary>
    static PopupBehaviour? CopyInactive(SceneObject template)
    {
        // The template itself is switched off for the copying, so its state is noted and put back
        // even if Copy throws.
        bool wasActive = template.ActiveSelf;
        template.SetActive(false);
        try { return PopupOf(template.Copy()); }
        finally { template.SetActive(wasActive); }
    }

    static PopupBehaviour? PopupOf(SceneObject copy)
    {
        if (copy.GetComponent<PopupBehaviour>() is { } popup)
            return popup;
        Log.Error($"{copy.Name} is no popup");
        // The copy exists in its own right by now and would be left behind if it were only
        // ignored.
        copy.Destroy();
        return null;
    }
}

/*
 * Fills the start popup for the pots in play and calls back at the point its opening animation
 * sets. Initialize shows the common parts, OnDisplay picks the entry that fits the pots, and
 * OnTransition runs the stored callback.
 */
namespace SlotGame.Machine.S1061;

using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Announces a link with the pots that have started it, and has the grid set up behind it.</summary>
public sealed class LinkStartPopup1061 : FeaturePopup
{
    public SceneObject superUI;
    public SceneObject[] activeObjs = [];
    public List<PotDisplayInfo> displayInfoList = [];

    Action? OnLinkTransition;

    public void Initialize(PotFeatureType featureType, Action onLinkTransition, bool enableAutoClose, bool useVibrate)
    {
        // Stored before the base is initialized, so that it is there when the animation calls.
        OnLinkTransition = onLinkTransition;
        Array.ForEach(activeObjs, part => part.SetActive(true));
        superUI.SetActive(false);
        OnDisplay(featureType);
        Initialize(enableAutoClose, useVibrate);
    }

    /// <summary>Called by the opening animation.</summary>
    public void OnTransition() => OnLinkTransition?.Invoke();

    void OnDisplay(PotFeatureType featureType)
    {
        var pots = (featureType.HasFlag(PotFeatureType.Purple), featureType.HasFlag(PotFeatureType.Red), featureType.HasFlag(PotFeatureType.Blue));
        // All three flags have to match: purple with blue finds just (true, false, true). Without
        // a match the targets stay as they are.
        if (displayInfoList.Find(info => (info.purple, info.red, info.blue) == pots) is not { } chosen)
            return;
        // A target may belong to several entries, so it is switched by whether the chosen one has
        // it.
        foreach (SceneObject target in displayInfoList.SelectMany(info => info.targets))
            target.SetActive(chosen.targets.Contains(target));
        superUI.SetActive(pots == (true, true, true));
    }

    [AuthoredRecord]
    public sealed class PotDisplayInfo
    {
        public bool purple, red, blue;
        public SceneObject[] targets = [];
    }
}

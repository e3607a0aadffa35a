/*
 * Flashes the grids and number of an applied preset. It keeps no cells itself: Show reads them
 * from the linked content view each time, fills the inherited grids and starts the flash afresh.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Shows for a moment which preset has been applied.</summary>
public sealed class SymbolsContentsMiniView : SymbolsContentsBaseView
{
    public CanvasGroup miniView;
    public Text miniVewPresetText;

    SymbolsContentView linkTarget;

    public void Initialize(SymbolsContentView linkTarget, string id, SlotMachine slotMachine, ReelGroup[] reelGroups)
    {
        this.linkTarget = linkTarget;
        Initialize(id, slotMachine, reelGroups);
    }

    public void Show(int presetIndex)
    {
        // Presets count from 0 inside but from 1 on screen, so index 0 reads "1".
        miniVewPresetText.Content = $"{presetIndex + 1}";
        // Without an entry for the preset the grids keep their previous cells, though the number
        // changes.
        if (linkTarget.PresetList.TryGetValue(presetIndex, out List<string[]>? cells))
            ShowCells(cells);
        // Stops a flash still running from an earlier preset, so that two don't drive the same
        // group.
        StopAllRoutines();
        StartRoutine(miniView.Flash());
    }

    public void Hide()
    {
        StopAllRoutines();
        miniView.SceneObject.SetActive(false);
    }

    protected override void OnSymbolChangedCallback(SymbolsContentReelView reelView, int column, int row, string? id)
    {
    }
}

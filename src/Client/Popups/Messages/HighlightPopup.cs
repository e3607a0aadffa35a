namespace Keltro.Popup;

using Keltro.UI;
using SlotGame.Popup;

/// <summary>Lifts parts of the screen behind it above the dark, to point at them.</summary>
public class HighlightPopup : PopupBackable
{
    HighlightPanel? highlightPanel;

    public virtual void Register(HighlightObjectInfo info)
    {
        highlightPanel ??= SceneObject.GetOrAddComponent<HighlightPanel>();
        highlightPanel.Register(info);
    }

    /// <summary>Everything is back in its place before the popup goes.</summary>
    public override void Close()
    {
        StopAllRoutines();
        highlightPanel?.Dispose();
        base.Close();
    }
}

/*
 * Switches the pickax counter between its faces by clam name and keeps one PickaxBoardItem for
 * each name. SetVisibleToggle must run before ActiveItem is used, since that is null until then.
 */
namespace Keltro.Popup;

using Keltro.UI;
using Pelmora.Engine;
using SlotGame;

/// <summary>The counter of pickaxes, with a face for each kind.</summary>
public class ClamHarvestPanelPickaxBoard : Component
{
    public VisibleToggle visibleToggle;

    readonly Dictionary<string, PickaxBoardItem> pickaxBoardItems = [];

    public PickaxBoardItem? ActiveItem { get; private set; }

    public void SetVisibleToggle(string clamName)
    {
        visibleToggle.TurnOnByNameInMultiple(clamName);
        if (!pickaxBoardItems.TryGetValue(clamName, out PickaxBoardItem? item))
        {
            // The toggle must already be switched, because ActiveObject supplies the face. The
            // text is cleared only on first use; later calls keep the number, which the picking
            // layer compares with the new count.
            item = pickaxBoardItems[clamName] = new(visibleToggle.ActiveObject!);
            item.text.Content = "";
        }
        ActiveItem = item;
    }
}

public class PickaxBoardItem(SceneObject face)
{
    public const string TRIGGER_EMPTY = "Empty";
    public const string TRIGGER_USE = "Use";

    public StyledText text { get; } = face.GetComponentInChildren<StyledText>()!;
    public Animator animator { get; } = face.GetComponentInChildren<Animator>()!;
    public SetNumberPlayerTM numberPlayer { get; } = face.GetComponentInChildren<SetNumberPlayerTM>()!;
}

/*
 * Describes the looks of a board number and the objects that show them. KenoBlock finds a group by
 * its look, hides the previous group and shows the element at the wanted index, either by
 * switching an object on or by also firing an animator trigger.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>How a number of the board looks.</summary>
public enum KenoBlockVisualType
{
    Idle = 0,

    /// <summary>Marked.</summary>
    UserPick = 1,

    /// <summary>Drawn, and not marked.</summary>
    KenoPick = 2,
    /// <summary>
    /// Marked and drawn.
    /// </summary>
    Match = 3,
    Free = 4,
    /// <summary>
    /// A free block whose number was drawn.
    /// </summary>
    FreeMatch = 5,
    Hit = 6,
    FreeHit = 7,
    Etc1 = 8,
    Etc2 = 9,
    Etc3 = 10,
    Etc4 = 11,
}

public enum KenoBlockVisualElementType
{
    Go = 0,
    Animator = 1,
}

/// <summary>One form of a look.</summary>
public readonly record struct KenoBlockVisualInfo(KenoBlockVisualType visualType, int index)
{
    /// <summary>
    /// Different forms may share a hash: look 3 with index 1 and look 2 with index 0 both give 2.
    /// Equality still tells them apart.
    /// </summary>
    public override int GetHashCode() => (int)visualType ^ index;

    public override string ToString() => StringUtils.Format("{0} , {1}", $"{visualType}", $"{index}");
}

[AuthoredRecord]
public class KenoBlockVisualGroup
{
    public KenoBlockVisualType visualType;
    public KenoBlockVisualElement[] elements = [];

    public void Hide()
    {
        foreach (KenoBlockVisualElement element in elements)
            element.Root?.SetActive(false);
    }
}

[AuthoredRecord]
public class KenoBlockVisualElement
{
    public KenoBlockVisualElementType currentType;
    public SceneObject? sceneObject;
    public Animator? animator;
    public string? animatorTrigger;

    public SceneObject? Root => currentType == KenoBlockVisualElementType.Animator ? animator?.SceneObject : sceneObject;

    public void Show()
    {
        Root?.SetActive(true);
        if (currentType != KenoBlockVisualElementType.Animator || animator is null)
            return;
        // Triggers still pending from an earlier showing would compete with this one.
        animator.ResetAllTriggers();
        animator.SetTrigger(animatorTrigger ?? "");
    }
}

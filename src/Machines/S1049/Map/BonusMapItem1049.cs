/*
 * Holds the visuals of a single map entry and switches them by chapter and by whether it is
 * cleared. SetChapter must come before SetClear, which picks the cleared look from the stored
 * chapter.
 */
namespace SlotGame.Machine.S1049;

using System.Numerics;
using Pelmora.Engine;

/// <summary>One entry of the map: its start, a step, or its end.</summary>
public sealed class BonusMapItem1049 : Component
{
    public Transform indicatorPoint;
    public Transform jumpEffectPoint;
    public Text? resultText;

    /// <summary>By chapter.</summary>
    public SceneObject[] displayList = [];

    public SceneObject[] clearList = [];
    public SceneObject[] clearExtras = [];

    int currentChapter;

    public void SetChapter(int index)
    {
        currentChapter = index;
        displayList.ShowOnlyAt(index);
    }

    public void SetClear(bool isOn)
    {
        foreach (SceneObject extra in clearExtras)
            extra.SetActive(isOn);
        // Index -1 matches no entry, so an uncleared step shows none of the looks.
        clearList.ShowOnlyAt(isOn ? currentChapter : -1);
    }

    /// <summary>
    /// Entries without a result text ignore the call.
    /// </summary>
    public void SetResult(string value) => resultText.OrNull()?.Content = value;

    public Vector2 GetIndicatorLocalPoint() => indicatorPoint.LocalPosition.AsVector2();

    public Vector2 GetJumpEffectLocalPoint() => jumpEffectPoint.LocalPosition.AsVector2();
}

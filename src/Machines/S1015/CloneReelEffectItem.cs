namespace SlotGame.Machine.S1015;

using System.Collections;
using Pelmora.Engine;

/// <summary>The frame over one cloned reel.</summary>
public sealed class CloneReelEffectItem : Component
{
    public const string End = "End";
    public const float EndTime = 0.5f;

    [Plays(End)] public Animator root;

    /// <summary>By the number of reels that are alike, less one.</summary>
    public SceneObject[] bgList = [];

    public void Show(int bgIndex)
    {
        bgList.ShowOnlyAt(bgIndex);

        // This also ends the wait of an earlier hiding.
        SceneObject.SetActive(false);
        SceneObject.SetActive(true);
    }

    public void Hide(bool animation)
    {
        if (animation && SceneObject.ActiveInHierarchy)
            StartRoutine(HideSlowly());
        else
            SceneObject.SetActive(false);
    }

    IEnumerator HideSlowly()
    {
        root.SetTrigger(End);
        yield return Wait.Seconds(EndTime);
        SceneObject.SetActive(false);
    }
}

namespace Keltro.Tutorial;

using System.Collections;
using System.Numerics;
using Keltro.Popup;
using Pelmora.Engine;

/// <summary>Points at the sea that has just opened on the map, and takes the player there.</summary>
public class NewSeaTutorial : BaseTutorial
{
    public const int STEP_SELECTSEA = 0;

    public float selectSeaStepDelay = 0.3f;
    public Transform selectPointRoot, selectPoint;
    public Vector2 selectPointOffset;

    static StoryMapPopup? Map => SceneObject.FindFirst<StoryMapPopup>();

    public void OnSelectSea() => NextStep();

    protected override IEnumerator PlaySteps() => PlayStep(SelectSea(), EnterSea);

    static void EnterSea()
    {
        StoryMapPopup? map = Map;
        map?.ChangeMySea(map.CurrentUnlockedSeaID, success =>
        {
            if (success)
                map.Close();
        });
    }

    /// <summary>The map itself begins this chapter, so one that isn't there now won't come.</summary>
    IEnumerator SelectSea()
    {
        yield return Wait.Seconds(selectSeaStepDelay);
        if (Map is not { } map)
        {
            SkipStep();
            yield break;
        }
        Show(STEP_SELECTSEA);
        TutorialSpot.Put(selectPointRoot, map.GetLatestedUnlockedSeaPosition());
        selectPoint.LocalPosition = new Vector3(selectPointOffset, 0);
    }
}

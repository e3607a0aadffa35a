/*
 * Hands the sea in view, or null when the scene has no OceanManager, to SeaIntro.Tell, whose
 * routine is the whole chapter, without PlayStep and its wait for NextStep.
 */
namespace Keltro.Tutorial;

using System.Collections;
using Keltro.Lobby;
using Pelmora.Engine;

/// <summary>Tells what a later sea is about. There is nothing to press.</summary>
public class FirstVisitToSeaChapter : BaseTutorial
{
    public SceneObject introObject;
    public Text introText;
    public float introAfterDelay = 0.5f;
    public float introTextSkipTime = 6;

    protected override void Awake()
    {
        base.Awake();
        introObject.SetActive(false);
    }

    protected override IEnumerator PlaySteps() =>
        SeaIntro.Tell(SceneObject.FindFirst<OceanManager>()?.OceanView.Sea, introObject, introText, introTextSkipTime, introAfterDelay);
}

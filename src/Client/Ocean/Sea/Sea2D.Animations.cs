namespace Keltro.Ocean;

using System.Collections;
using Pelmora.Engine;
using SlotGame;

public sealed partial class Sea2D
{
    public const string TRIGGER_FIRST_STAY = "FirstStay";
    public const string TRIGGER_FIRST = "First";
    public const string TRIGGER_ON = "On";
    public const string TRIGGER_OFF = "Off";

    const float CompleteDelay = 0.5f;

    public AnimatorParser? prologueAnimation;
    public AnimatorParser? starAnimation;
    public AnimatorParser? firstAnimation;
    public List<FlockWaypointInfo> flockWaypointInfoList = [];

    AnimatorParser? activeAnimation;

    /// <summary>The hidden story has been told.</summary>
    public event Action? onComplete;

    /// <summary>An animation has come to where a kind, given by its asset id, takes or leaves its path.</summary>
    public Action<FlockWaypointState, string, SeaAnimation>? OnFlockWaypointState { get; set; }

    public FlockWaypointInfos FlockWaypointInfos { get; } = new();

    public AnimatorParser? StarAnimation => starAnimation;

    /// <summary>Whether the sea stands as it does before its intro.</summary>
    public bool AwaitsIntro { get; private set; }

    /// <summary>Puts the intro back into its waiting pose.</summary>
    public void SetupIntro() => TriggerIntro(TRIGGER_FIRST_STAY);

    /// <summary>Starts the prologue and tells how many seconds it takes.</summary>
    public float ShowPrologue()
    {
        prologueAnimation?.SetTrigger();
        return prologueAnimation?.Duration ?? 0;
    }

    public void ShowIntro() => TriggerIntro(TRIGGER_FIRST);

    public IEnumerator ShowIntroRoutine()
    {
        if (!TriggerIntro(TRIGGER_FIRST))
            yield break;
        activeAnimation = firstAnimation;
        yield return firstAnimation!.WaitForDuration(0);
        activeAnimation = null;
    }

    public float GetDurationOfHiddenStory() => starAnimation?.Duration ?? 0;

    public IEnumerator ShowHiddenStoryRoutine()
    {
        if (starAnimation is null)
            yield break;
        SetNpcState(NpcFlockState.HiddenStory, starAnimation.Duration);
        starAnimation.SetTrigger();
        activeAnimation = starAnimation;
        yield return starAnimation.WaitForDuration(0);
        CallLater(nameof(OnComplete), CompleteDelay);
        activeAnimation = null;
    }

    public void OnComplete() => onComplete?.Invoke();

    public void ResetFlockWaypoint(string assetID) => NotifyFlockWaypointState(FlockWaypointState.Reset, assetID, SeaAnimation.None);

    public void ResetFlockWaypoint_FromIntro(string assetID) => NotifyFlockWaypointState(FlockWaypointState.Reset, assetID, SeaAnimation.First);

    public void ActivateFlockWaypoint_FromIntro(string assetID) => NotifyFlockWaypointState(FlockWaypointState.Activate, assetID, SeaAnimation.First);

    public void ActivateFlockWaypoint(string assetID) => NotifyFlockWaypointState(
        FlockWaypointState.Activate, assetID,
        activeAnimation == firstAnimation ? SeaAnimation.First : activeAnimation == starAnimation ? SeaAnimation.Star : SeaAnimation.None);

    /// <param name="assetID">One, or several with commas between them.</param>
    public void NotifyFlockWaypointState(FlockWaypointState state, string assetID, SeaAnimation seaAnimation)
    {
        foreach (string kind in assetID.Split(','))
            if (FlockWaypointInfos.Contains(kind, seaAnimation))
                OnFlockWaypointState?.Invoke(state, kind, seaAnimation);
    }

    void SetInitialTrigger(bool isFirstVisit, bool isStoryTold)
    {
        AwaitsIntro = isFirstVisit && firstAnimation?.ContainsParameter(TRIGGER_FIRST_STAY) == true;
        starAnimation?.SetTrigger(AwaitsIntro ? TRIGGER_FIRST_STAY : isStoryTold ? TRIGGER_ON : TRIGGER_OFF);
    }

    bool TriggerIntro(string trigger)
    {
        if (firstAnimation?.ContainsParameter(trigger) != true)
            return false;
        firstAnimation.SetTrigger(trigger);
        AwaitsIntro = trigger == TRIGGER_FIRST_STAY;
        return true;
    }
}

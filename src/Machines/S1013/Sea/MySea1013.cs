/*
 * Shows the sea that belongs to a level and plays its growth. Set switches to a level at once,
 * with the corals and fish of all levels up to it, while Upgrade is a coroutine that adds just one
 * level's coral and school and then reveals the sea's name. New fish go through SwimIn and
 * AppearNewFish, which bring them from outside to their authored places and only then hand them to
 * their own state machine. Awake prepares the area and the groups that both ways rely on.
 */
namespace SlotGame.Machine.S1013;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>The player's own sea: every level has added corals and fish to it.</summary>
public sealed class MySea1013 : Component
{
    public const string IdleTrigger = "Idle", UpgradeTrigger = "Upgrade";
    const float RushingPace = 3;

    public Text seaNameText;
    public float upgradeStartDelay = 0.2f;
    public float upgradeEndDelay = 1.5f;
    public float upgradeSeaNameDuration = 0.5f;
    public float upgradeCoralInterval = 0.2f;
    public Vector2 fishAreaMin = new(-6.24f, -1.38f);
    public Vector2 fishAreaMax = new(0.32f, 2.76f);
    public float fishSpawnDistX = 8;
    public float fishSpawnRangeY = 1;
    public float fishSpawnInterval = 0.2f;
    public float fishSwimDuration = 0.7f;
    public Ease fishSwimEase = Ease.OutExpo;
    [Plays(UpgradeTrigger)] public Animator upgradeAnimator;
    public LevelInfo[] levelInfoList = [];

    public static void AppearNewFish(FishAI1013 fish, Vector2 localPos, float duration, Ease ease)
    {
        Vector2 previous = fish.GetLocalPosition();
        // The signs differ when the target lies behind the fish. From 8 to -3, facing right, the
        // product is -11, so it turns.
        if ((localPos.X - previous.X) * (int)fish.CurrentDirection < 0)
            fish.ChangeDirection();
        Particles? wake = fish.GetComponentInChildren<Particles>(true);
        wake?.SceneObject.SetActive(true);
        fish.SetAnimationTimeScale(RushingPace, 1, duration, Ease.Linear);
        // The closures share previous, which moves on with each update, so Head always sees the
        // latest step and the tilt follows the eased path.
        fish.Transform.TweenLocalMove(new Vector3(localPos, 0), duration).SetEase(ease)
            .OnUpdate(() =>
            {
                fish.Head(previous, fish.GetLocalPosition());
                previous = fish.GetLocalPosition();
            })
            .OnComplete(() =>
            {
                wake?.StopEmitting();
                // The state machine waits for the arrival, as it would otherwise move the fish
                // against this tween.
                fish.Play();
            });
    }

    /// <summary>
    /// Levels count from 1 up to the length of levelInfoList. Level 3 shows entries 0 to 2 and
    /// hides the rest.
    /// </summary>
    public void Set(int level)
    {
        seaNameText.Content = levelInfoList[level - 1].seaName;
        foreach ((int i, LevelInfo info) in levelInfoList.Index())
        {
            info.coral?.SceneObject.SetActive(i < level);
            info.fish?.SetActive(i < level);
            if (i < level)
                info.coral?.SetTrigger(IdleTrigger);
        }
    }

    public IEnumerator Upgrade(int level)
    {
        // There is no entry before level 1, so such a call ends before it touches the sea.
        if (level < 1)
            yield break;
        upgradeAnimator.SetTrigger(UpgradeTrigger);
        HideSeaNameText();
        yield return Wait.Seconds(upgradeStartDelay);
        LevelInfo info = levelInfoList[level - 1];
        if (info.coral is { } coral)
        {
            coral.SceneObject.SetActive(true);
            coral.SetTrigger(UpgradeTrigger);
            // A coral group with more children gets more time: at 0.2 seconds each, five hold the
            // fish back for one second.
            yield return Wait.Seconds(upgradeCoralInterval * coral.Transform.ChildCount);
        }
        if (info.fish is { } school)
            yield return SwimIn(school);
        seaNameText.Content = info.seaName;
        ShowSeaNameText();
        yield return Wait.Seconds(upgradeSeaNameDuration);
        yield return Wait.Seconds(upgradeEndDelay);
    }

    public void ShowSeaNameText() => seaNameText.SceneObject.SetActive(true);

    public void HideSeaNameText() => seaNameText.SceneObject.SetActive(false);

    protected override void Awake()
    {
        // Setup takes top before bottom, hence the maximum Y first. Inactive fish are included,
        // since they too need their bounds before they swim.
        foreach (FishAI1013 fish in GetComponentsInChildren<FishAI1013>(true))
            fish.Setup(fishAreaMin.X, fishAreaMax.X, fishAreaMax.Y, fishAreaMin.Y);
        foreach (SceneObject group in levelInfoList.SelectMany(info => new[] { info.coral?.SceneObject, info.fish }).OfType<SceneObject>())
        {
            group.SetActive(false);
            // With the children on, switching the group alone shows or hides all of them.
            SetChildrenActive(group, true);
        }
    }

    static void SetChildrenActive(SceneObject group, bool isOn)
    {
        foreach (Transform child in group.Transform.Children)
            child.SceneObject.SetActive(isOn);
    }

    IEnumerator SwimIn(SceneObject school)
    {
        // The fish are switched off first, so that turning on the school does not show them all at
        // their places at once.
        SetChildrenActive(school, false);
        school.SetActive(true);
        foreach ((int i, FishAI1013 fish) in school.GetComponentsInChildren<FishAI1013>(true).Index())
        {
            fish.SceneObject.SetActive(true);
            // Switching the fish on has already started its state machine through OnEnable, so it
            // is stopped before the entrance.
            fish.Stop();
            // The authored place has to be read before the next line moves the fish out.
            Vector2 place = fish.GetLocalPosition();
            // Even fish start on the right and odd ones on the left, at a height of up to half of
            // fishSpawnRangeY above or below zero.
            fish.Transform.LocalPosition = new(i % 2 == 0 ? fishSpawnDistX : -fishSpawnDistX, Chance.Range(-0.5f, 0.5f) * fishSpawnRangeY, fish.Transform.LocalPosition.Z);
            AppearNewFish(fish, place, fishSwimDuration, fishSwimEase);
            // Shorter than the swim by default, so the fish overlap and the last is still on its
            // way when this coroutine ends.
            yield return Wait.Seconds(fishSpawnInterval);
        }
    }

    [AuthoredRecord]
    public sealed class LevelInfo
    {
        public string seaName = "";
        [Plays(IdleTrigger, UpgradeTrigger)] public Animator? coral;
        public SceneObject? fish;
    }
}

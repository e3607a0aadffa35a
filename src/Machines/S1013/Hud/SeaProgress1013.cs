/*
 * Shows the sea levels as a row of lamps and the corals of the current coral level as three
 * counters with a goal. Initialize makes the lamps before it sets any state. The sea level must be
 * set before the corals, because reaching the last level raises the goals that the corals are
 * capped at and measured by. SetCorals shows new counts at once, while SetCoralsWithAnimation lets
 * them run up and then marks the finished ones.
 */
namespace SlotGame.Machine.S1013;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The lamps of the sea's levels, and three counters of corals.</summary>
public sealed class SeaProgress1013 : Component
{
    public const string Collect = "Collect";

    public float coralStartAnimTime = 0.5f;
    public float coralEndAnimTime = 0.3f;
    public CoralItem coralItem1 = new();
    public CoralItem coralItem2 = new();
    public CoralItem coralItem3 = new();
    public Color coralCollectedColor = Color.Hex("a0a8b8");
    public SoundPlayer collectSFX;
    public SeaLevelIndicator1013 indicatorRef;
    public float indicatorDistance = 31;
    public SceneObject fullLevelView;
    public CoralSpriteInfo[] coralSpriteList = [];
    public UpgradeInfo[] upgradeInfoList = [];
    public int upgradeMaxGoal = 500;

    /// <summary>
    /// Holds one lamp less than there are levels, since the last level shows fullLevelView instead.
    /// </summary>
    readonly List<SeaLevelIndicator1013> indicators = [];
    int maxSeaLevel;

    public int CurrentSeaLevel { get; private set; } = -1;

    public int CurrentCoralLevel { get; private set; } = -1;

    /// <summary>
    /// The order must match that of CoralData.Counts and of the coral ids, because they are paired
    /// by position.
    /// </summary>
    public CoralItem[] Items => [coralItem1, coralItem2, coralItem3];

    public void Initialize(int maxSeaLevel, int seaLevel, int coralLevel, int coral1, int coral2, int coral3)
    {
        this.maxSeaLevel = maxSeaLevel;
        InitIndicators();
        SetSeaLevel(seaLevel);
        SetCorals(coralLevel, coral1, coral2, coral3);
    }

    public void SetSeaLevel(int level)
    {
        if (level == CurrentSeaLevel)
            return;
        bool isFull = level >= maxSeaLevel;
        CurrentSeaLevel = Math.Min(level, maxSeaLevel);
        fullLevelView.SetActive(isFull);
        foreach ((int i, SeaLevelIndicator1013 indicator) in indicators.Index())
        {
            indicator.SceneObject.SetActive(!isFull);
            // With level 3 of 5 there are four lamps: the first two are complete, the third is in
            // progress and the fourth is incomplete.
            indicator.Set(i + 1 == level ? LevelState.Progress : i + 1 < level ? LevelState.Complete : LevelState.Incomplete);
        }
        // Overwrites the goals in the list's own entries, so later calls of GetUpgradeInfo return
        // the new goal.
        if (isFull)
            Array.ForEach(upgradeInfoList, info => info.goal = upgradeMaxGoal);
    }

    public void SetCorals(int coralLevel, int coral1, int coral2, int coral3)
    {
        CoralData data = GetCoralData(coralLevel, coral1, coral2, coral3);
        // Goal and pictures follow from the coral level, so they are set when it changes. The
        // count is put in as well, before CountTo compares, so that a new level doesn't look like
        // a gain.
        if (coralLevel != CurrentCoralLevel)
            foreach ((CoralItem item, int count, int id) in Items.Zip(data.Counts, [data.upgradeInfo.coralID1, data.upgradeInfo.coralID2, data.upgradeInfo.coralID3]))
                SetDefaultCoralItem(item, count, data.upgradeInfo.goal, GetCoralSprite(id));
        CurrentCoralLevel = coralLevel;
        CountTo(data, 0);
        SetStates(data);
    }

    /// <summary>
    /// With the default times the counters run for 0.5 seconds, then the finished marks appear, and
    /// the caller waits 0.3 seconds more.
    /// </summary>
    public IEnumerator SetCoralsWithAnimation(int coralLevel, int coral1, int coral2, int coral3)
    {
        CoralData data = GetCoralData(coralLevel, coral1, coral2, coral3);
        CurrentCoralLevel = coralLevel;
        CountTo(data, coralStartAnimTime);
        yield return Wait.Seconds(coralStartAnimTime);
        SetStates(data);
        yield return Wait.Seconds(coralEndAnimTime);
    }

    public CoralData GetCoralData(int coralLevel, int coral1, int coral2, int coral3)
    {
        UpgradeInfo info = GetUpgradeInfo(coralLevel);
        // Extra corals aren't shown: 12 with a goal of 10 becomes 10, which SetStates then takes
        // as reached.
        return new(info, Math.Min(coral1, info.goal), Math.Min(coral2, info.goal), Math.Min(coral3, info.goal));
    }

    /// <summary>
    /// Coral levels count from 1 and are held within the list: 0 gives the first entry, and a level
    /// past the end gives the last. An empty list throws.
    /// </summary>
    public UpgradeInfo GetUpgradeInfo(int coralLevel) => upgradeInfoList[Math.Clamp(coralLevel, 1, upgradeInfoList.Length) - 1];

    public Sprite? GetCoralSprite(int coralID) => Array.Find(coralSpriteList, info => info.id == coralID)?.sprite;

    static void SetDefaultCoralItem(CoralItem item, int current, int max, Sprite? sprite)
    {
        item.currentText.SetNumber(current, false);
        item.maxText.Content = $"{max}";
        item.image.Sprite = sprite;
        item.image.SetNativeSize();
    }

    void InitIndicators()
    {
        for (int i = 0; i < maxSeaLevel - 1; i++)
        {
            indicators.Add(indicatorRef.CopyObject(indicatorRef.Transform.Parent));
            // Steps to the right from the template's place: 0, 31, 62 and so on at the default
            // distance.
            indicators[i].Transform.LocalPosition = indicatorRef.Transform.LocalPosition + Vector3.UnitX * indicatorDistance * i;
        }
        // The template may go only after the copies are made, so Initialize is meant for a single
        // call.
        indicatorRef.SceneObject.Destroy();
    }

    void CountTo(CoralData data, float duration)
    {
        foreach ((CoralItem item, int count) in Items.Zip(data.Counts))
            SetProgressCoralItem(item, count, duration);
    }

    void SetStates(CoralData data)
    {
        foreach ((CoralItem item, int count) in Items.Zip(data.Counts))
            SetStateCoralitem(item, count >= data.upgradeInfo.goal);
    }

    void SetProgressCoralItem(CoralItem item, int current, float duration)
    {
        // Compares with the number on show, so only a rise plays the effect, even when duration is
        // 0.
        if (item.currentText.GetNumber() < current)
        {
            item.animator.SetTrigger(Collect);
            collectSFX.Play();
        }
        item.currentText.SetNumber(current, false, duration, EasingFunction.Ease.Linear);
    }

    void SetStateCoralitem(CoralItem item, bool isSuccess)
    {
        item.collectedState.SetActive(isSuccess);
        // Stays on when the goal is reached; the collected mark joins it and the picture is
        // tinted.
        item.collectingState.SetActive(true);
        item.image.Color = isSuccess ? coralCollectedColor : Color.White;
    }

    /// <summary>Counts that are capped at the goal.</summary>
    public readonly record struct CoralData(UpgradeInfo upgradeInfo, int coral1, int coral2, int coral3)
    {
        public int[] Counts => [coral1, coral2, coral3];
    }

    [AuthoredRecord]
    public sealed class UpgradeInfo
    {
        public int goal;
        public int coralID1;
        public int coralID2;
        public int coralID3;
    }

    [AuthoredRecord]
    public sealed class CoralSpriteInfo
    {
        public int id;
        public Sprite sprite;
    }

    [AuthoredRecord]
    public sealed class CoralItem
    {
        public SceneObject collectingState;
        public SceneObject collectedState;
        [Plays(Collect)] public Animator animator;
        public Text currentText;
        public Text maxText;
        public Image image;

        public bool IsSuccess => collectedState.ActiveInHierarchy;
    }
}

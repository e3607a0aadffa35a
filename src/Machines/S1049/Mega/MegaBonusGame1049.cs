/*
 * Lays out the tower of picks and puts it back to its starting state. Initialize notes where the
 * items stand under their floors and makes the pool of trail effects; Awake calls it, and it must
 * come before Show. Show blanks both totals, sends the items home through ResetFloors, then lifts
 * those of the bottom floor onto the shared stage with SelectStage. Items thus move between two
 * parents, and the noted positions are what brings them back.
 */
namespace SlotGame.Machine.S1049;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>A tower with one pick on each floor. The server has decided what each pick finds; the player only chooses where.</summary>
public sealed partial class MegaBonusGame1049 : Component
{
    public const string CHARACTER_ANIM_IDLE = "Pick_Idle", CHARACTER_ANIM_WIN = "Pick_Win", CHARACTER_ANIM_WINEND = "Pick_WinEnd", CHARACTER_ANIM_END = "Pick_End";
    public const string MULTIPLE_ANIM_IDLE = "Idle", MULTIPLE_ANIM_HIT = "Hit", PICK_ANIM_OPEN = "Open", PICK_ANIM_CLOSE = "Close";
    const int PoolSize = 3;

    [Plays(CHARACTER_ANIM_IDLE, CHARACTER_ANIM_WIN, CHARACTER_ANIM_WINEND, CHARACTER_ANIM_END)] public SkeletonGraphic characterSkeleton;
    public Text multipleText;
    [Plays(MULTIPLE_ANIM_IDLE, MULTIPLE_ANIM_HIT, Calls = [nameof(EndMultipleAnimation)])] public Animator multipleAnim;
    public Text coinText;

    /// <summary>In front of all floors; it holds the items that can be picked.</summary>
    public Transform stage;

    [Plays(PICK_ANIM_OPEN, PICK_ANIM_CLOSE)] public Animator pickOne;
    public Transform indicator;
    public FloorInfo[] floorInfoList = [];
    public List<ChapterBG> chapterBgList = [];
    public MovableEffect bonusTrailEffectRef;
    public SceneObject poolRoot;
    /// <summary>
    /// Added once to an item's local position each time SelectStage lifts it.
    /// </summary>
    public Vector3 stageItemOffset;
    public float stageOnScale = 1;
    public float stageOffScale = 0.6f;
    public float stageOnScaleDuration = 0.5f;
    public Curve stageOnScaleAnimCurve = Curve.Linear();
    public Curve indicatorMoveCurve = Curve.Linear();
    public SoundPlayer resultMultipleMoveSFX;

    SceneObjectPool<MovableEffect>? bonusTrailEffectPool;
    bool isMultipleAnimationPlay;

    public bool IsPlaying { get; private set; }

    public void Initialize()
    {
        // The pool doubles as the sign that this has run. A second pass would note positions of
        // items that may already have left their floors.
        if (bonusTrailEffectPool is not null)
            return;
        foreach (FloorInfo floor in floorInfoList)
        {
            Array.ForEach(floor.itemList, item => item.Initialize());
            // Only X and Y are noted; ClearStageAll puts Z back to 0.
            floor.originLocalPositions = [.. floor.itemList.Select(item => item.Transform.LocalPosition.AsVector2())];
        }
        bonusTrailEffectPool = bonusTrailEffectRef.PoolOfCopies(poolRoot, PoolSize);
    }

    public void Show(int chapter)
    {
        SceneObject.Restart();
        multipleAnim.SetTrigger(MULTIPLE_ANIM_IDLE);
        // Cleared here too, because a restart can cut the animation off before it calls
        // EndMultipleAnimation.
        isMultipleAnimationPlay = false;
        currentCoin = currentMultiple = 0;
        Empty(coinText);
        Empty(multipleText);
        characterSkeleton.PlayFresh(CHARACTER_ANIM_IDLE);
        SetChapterBG(chapter);
        // Must come before SelectStage, which expects the items at home and at their small scale.
        ResetFloors();
        MoveIndicator(0, 0);
        SelectStage(0);
        pickOne.SceneObject.SetActive(false);
    }

    public void Hide()
    {
        IsPlaying = false;
        SceneObject.SetActive(false);
    }

    public void MoveMultipleAnimation() => resultMultipleMoveSFX.Play();

    public void EndMultipleAnimation() => isMultipleAnimationPlay = false;

    protected override void Awake() => Initialize();

    /// <summary>Its next count begins at nothing.</summary>
    static void Empty(Text text)
    {
        // The number goes first and the blank after it, so that no zero is left in view.
        text.SetNumber(0, false);
        text.Content = "";
    }

    void SetChapterBG(int chapter)
    {
        chapterBgList.Select(look => look.indicator).ShowOnlyAt(chapter);
        chapterBgList.Select(look => look.frame).ShowOnlyAt(chapter);
    }

    void ResetFloors()
    {
        foreach (MegaBonusGameItem1049 item in floorInfoList.SelectMany(floor => floor.itemList))
            item.Reset();
        ClearStageAll();
    }

    void ClearStageAll()
    {
        // Zip stops at the shorter list, so a floor whose positions have not been noted yet is
        // passed over.
        foreach (FloorInfo floor in floorInfoList)
            foreach ((MegaBonusGameItem1049 item, Vector2 home) in floor.itemList.Zip(floor.originLocalPositions))
            {
                // A scale tween still running from SelectStage would overwrite the values set
                // below.
                Tweens.Kill(item.Transform);
                // The world position need not be kept, as the local one is set on the next line.
                item.Transform.SetParent(floor.target, false);
                item.Transform.LocalPosition = new Vector3(home, 0);
                item.Transform.LocalScale = new Vector3(stageOffScale);
                item.RemoveListeners();
            }
    }

    void SelectStage(int floorIndex)
    {
        // Calling this twice for a floor without ClearStageAll in between would add the offset
        // twice.
        foreach (MegaBonusGameItem1049 item in floorInfoList[floorIndex].itemList)
        {
            item.Dim(false, false, 0);
            item.SetNormalItemAnimation(true);
            // Keeps the world position, so the item does not jump when it changes parent.
            item.Transform.SetParent(stage, true);
            item.Transform.LocalPosition += stageItemOffset;
            Tweens.Kill(item.Transform);
            // With the default values an item grows from 0.6 to 1 in half a second.
            item.Transform.TweenScale(stageOnScale, stageOnScaleDuration).SetEase(stageOnScaleAnimCurve);
        }
    }

    void MoveIndicator(int floorIndex, float duration)
    {
        // Only the height follows the floor; X and Z stay as they are.
        float y = floorInfoList[floorIndex].target.Position.Y;
        Tweens.Kill(indicator);
        // A duration of 0 places the indicator at once, as Show needs.
        if (duration > 0)
            indicator.TweenMoveY(y, duration).SetEase(indicatorMoveCurve);
        else
            indicator.Position = indicator.Position with { Y = y };
    }

    [AuthoredRecord]
    public sealed class FloorInfo
    {
        public RectTransform target;
        public MegaBonusGameItem1049[] itemList = [];
        /// <summary>
        /// In the order of itemList, since ClearStageAll pairs the two by place.
        /// </summary>
        [NotAuthored] public Vector2[] originLocalPositions = [];
    }

    [AuthoredRecord]
    public sealed class ChapterBG
    {
        public SceneObject indicator;
        public SceneObject frame;
    }
}

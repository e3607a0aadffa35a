/*
 * Builds a row of map entries once, then shows progress by marking entries clear and moving a
 * marker between them. Initialize has to run before Open, MoveTo or MoveIndicator, since these
 * work on the entries it makes. Open sets up the state and places the marker at once; MoveTo lets
 * marker and list travel together for the same duration. Close triggers an animation that ends in
 * EndClose, or calls EndClose directly, and that hides the map and runs the callback given to
 * Open.
 */
namespace SlotGame.Machine.S1049;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The street of safes that the marker jumps along.</summary>
public sealed class BonusMap1049 : Component
{
    public const string ANIM_IDLE = "Map_Idle", ANIM_JUMP = "Map_Jump", TRIGGER_JUMP = "Jump", TRIGGER_CLOSE = "Close";
    const int LISTVIEW_INDEX_OFFSET = -2;

    [Plays(TRIGGER_CLOSE, Calls = [nameof(EndClose)])] public Animator rootAnim;

    /// <summary>The steps; with the start and the end once the entries are made.</summary>
    public int mapCount = 25;

    public List<int> megaItemIndexList = [];
    [Plays(ANIM_IDLE, ANIM_JUMP)] public SkeletonGraphic indicatorSkel;
    [Plays(TRIGGER_JUMP)] public Animator indicator;
    public float moveDuration = 1;
    public Curve moveCurve = Curve.Linear();
    public SceneObject jumpEffect;
    public ListView listView;
    public BonusMapItem1049 mapStartItemReference;
    public BonusMapItem1049 mapEndItemReference;
    public BonusMapItem1049 mapItemReference;
    public BonusMapItem1049 mapMegaItemReference;
    public Button[] closeButtonList = [];
    public SoundPlayer indicatorMoveSFX;

    readonly List<BonusMapItem1049> mapItemList = [];
    Action? onClose;
    bool isClose;

    public bool IsOpen { get; private set; }

    public IReadOnlyList<BonusMapItem1049> Items => mapItemList;

    /// <summary>
    /// Scrolls to two entries before the wanted one, but never below 0: index 7 gives 5, while 0, 1
    /// and 2 all give 0.
    /// </summary>
    public static int CalcListViewIndex(int index) => Math.Max(0, index + LISTVIEW_INDEX_OFFSET);

    public void Initialize()
    {
        if (mapItemList.Count > 0)
            return;
        // 25 steps become 27 entries: 0 is the start, 1 to 25 are the steps and 26 is the end. The
        // check above keeps a second call from adding two more.
        mapCount += 2;
        listView.Initialize();
        for (int i = 0; i < mapCount; i++)
        {
            BonusMapItem1049 template = i == 0 ? mapStartItemReference : i == mapCount - 1 ? mapEndItemReference
                : megaItemIndexList.Contains(i - 1) ? mapMegaItemReference : mapItemReference;
            BonusMapItem1049 item = template.CopyObject();
            // Counts the mega steps that lie before this entry, so a mega step still belongs to
            // the chapter it closes. With mega steps 4 and 9, entry 5 is mega in chapter 0, entry
            // 6 opens chapter 1 and entry 11 chapter 2.
            item.SetChapter(megaItemIndexList.Count(step => step + 1 < i));
            mapItemList.Add(item);
            listView.AddItem(item.RectTransform);
        }
    }

    public void Open(FeatureInfo1049 featureInfo, bool interactable, bool useCloseButton, Action? onClose)
    {
        this.onClose = onClose;
        IsOpen = true;
        isClose = false;
        jumpEffect.SetActive(false);
        SceneObject.Restart();
        listView.enableDrag = interactable;
        foreach (Button button in closeButtonList)
        {
            button.SceneObject.SetActive(useCloseButton);
            // Removing before adding keeps a single subscription however often the map is opened.
            button.clicked.Remove(Close);
            if (useCloseButton)
                button.clicked.Add(Close);
        }
        int index = featureInfo.CurrentMapIndex;
        foreach ((int i, BonusMapItem1049 item) in mapItemList.Index())
        {
            item.SetClear(i <= index);
            // The start has no win, so entry i takes win i - 1: at index 3, entries 1 to 3 show
            // wins 0 to 2.
            if (i >= 1 && i <= index)
                item.SetResult(featureInfo.GetMapWinCoins(i - 1));
        }
        MoveIndicator(index, 0, null);
        listView.GoTo(CalcListViewIndex(index), 0f);
    }

    public void MoveTo(int index, Action? onComplete)
    {
        MoveIndicator(index, moveDuration, onComplete);
        listView.GoTo(CalcListViewIndex(index), moveDuration);
    }

    public void MoveIndicator(int index, float duration, Action? onComplete)
    {
        BonusMapItem1049 item = mapItemList[index];
        Transform marker = indicator.Transform;
        Tweens.Kill(marker, duration <= 0);
        // The target point is given in the entry's own space, so the marker becomes its child
        // before it is moved locally.
        marker.SetParent(item.Transform, true);
        marker.LocalScale = Vector3.One;
        Vector3 point = new(item.GetIndicatorLocalPoint(), 0);
        // An instant move has no sound, jump or landing effect, and it runs the callback before it
        // returns.
        if (duration <= 0)
        {
            marker.LocalPosition = point;
            onComplete?.Invoke();
            IdleAnimation();
            return;
        }
        indicatorMoveSFX.Play();
        indicator.SetTrigger(TRIGGER_JUMP);
        JumpAnimation();
        marker.TweenLocalMove(point, duration).SetEase(moveCurve).OnComplete(() =>
        {
            jumpEffect.Transform.SetParent(item.Transform, false);
            jumpEffect.Transform.LocalPosition = new Vector3(item.GetJumpEffectLocalPoint(), 0);
            jumpEffect.Restart();
            onComplete?.Invoke();
        });
    }

    public void Close() => Close(true);

    public void Close(bool animation)
    {
        if (isClose)
            return;
        IsOpen = false;
        // Blocks further calls until Open clears it, so a second click during the closing
        // animation does nothing.
        isClose = true;
        if (animation)
            rootAnim.SetTrigger(TRIGGER_CLOSE);
        else
            EndClose();
    }

    public void EndClose()
    {
        SceneObject.SetActive(false);
        onClose?.Invoke();
    }

    public void IdleAnimation() => indicatorSkel.PlayFresh(ANIM_IDLE);

    public void JumpAnimation() => indicatorSkel.PlayOnce(ANIM_JUMP, ANIM_IDLE);
}

/*
 * Maps a running total of points onto chapter pages, with one slider value for the player's points
 * and another for a preview. Initialize has to come first: it builds one chapter record per page
 * and then sets both values. The setters, direct or tweened, all end in SetValue, which updates
 * sliders, texts and marker states and may turn the list to the matching page. Marker clicks and
 * chapter changes go out as events, and GetNextTarget reads the same chapters for the first
 * unreached marker.
 */
namespace Keltro.UI;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The way through a sea's story, a chapter to a page. Beside the player's points it can show those that are about to come.</summary>
public class SeaStoryProgressBar : Component
{
    public ListView listView;
    public SeaStoryChapterView[] pages = [];
    public float guidePagingAnimationTime = 1;

    /// <summary>
    /// Runs parallel to pages: entry i describes page i. It is empty until Initialize, which is how
    /// IsInitialize tells.
    /// </summary>
    readonly List<SeaStoryChapterInfo> seaStoryChapters = [];
    /// <summary>
    /// Both are totals over the whole story, not shares of a chapter. A tween writes them at each
    /// step, so a new one starts from where the last stood.
    /// </summary>
    long mainValue, guideValue;
    Tween? mainTween, guideTween;

    /// <summary>Tells the chapter, and whether it was the preview that led there.</summary>
    public event Action<int, bool>? onChapterChange;

    public event Action<int, int, SeaStoryBonusState, RectTransform>? onBonusClick;

    public ListView ListView => listView;

    public bool IsInitialize() => seaStoryChapters.Count > 0;

    public void Initialize(long value)
    {
        // Running tweens are ended first, or they would go on writing old values into the rebuilt
        // pages.
        mainTween?.Kill();
        guideTween?.Kill();
        mainValue = guideValue = 0;
        seaStoryChapters.Clear();
        listView.RemoveAllItems(false);
        foreach ((int index, SeaStoryChapterView page) in pages.Index())
        {
            long[] points = [.. MyInfo.Ocean.CurrentSeaStory.chapterInfoList[index].stepInfoList.Select(step => step.point)];
            // Each chapter starts at the goal of the one before: if chapter 0 ends at 500, chapter
            // 1 starts at 500.
            seaStoryChapters.Add(new SeaStoryChapterInfo(index == 0 ? 0 : seaStoryChapters[^1].goal, points));
            page.Initialize(seaStoryChapters[index], index);
            // Removing before adding keeps a single subscription however often Initialize runs on
            // the same pages.
            page.onBonusClick -= TellBonusClick;
            page.onBonusClick += TellBonusClick;
            listView.AddItem(page.RectTransform);
        }
        // The main value goes first, because the preview is held at or above it.
        SetMainValue(value, enableListMovement: true, enablePagingAnimation: false, updateText: true);
        SetGuideValue(value, enablePagingAnimation: false, enableListMovement: true, updateText: true);
        ResetState();
    }

    public void SetMainValue(long value, bool enableListMovement, bool enablePagingAnimation, bool updateText) =>
        SetMainValue(value, 0, Ease.Linear, enableListMovement, enablePagingAnimation, updateText);

    /// <summary>
    /// A duration of zero sets the value at once and settles the reached bonuses as End. Otherwise
    /// the current value is drawn first, and the tween marks each bonus it passes as Reached.
    /// </summary>
    public void SetMainValue(long value, float duration, Ease ease, bool enableListMovement, bool enablePagingAnimation, bool updateText)
    {
        if (!IsInitialize())
            return;
        mainTween?.Kill();
        if (duration == 0)
            mainValue = value;
        SetValue(mainValue, isGuide: false, enableListMovement: true, enablePagingAnimation, SeaStoryBonusState.End, updateText);
        if (duration == 0)
            return;
        mainTween = Tweens.To(() => mainValue, Step, value, duration).SetEase(ease).SetTarget(this);

        void Step(long point) => SetValue(mainValue = point, false, enableListMovement, enablePagingAnimation, SeaStoryBonusState.Reached, updateText);
    }

    /// <summary>
    /// The preview is never drawn below the player's points: with 300 points, a value of 200 shows
    /// 300 and does not turn the page. Passing Idle as the state means that no bonus is marked as
    /// reached.
    /// </summary>
    public void SetGuideValue(long value, bool enablePagingAnimation, bool enableListMovement, bool updateText)
    {
        guideValue = value;
        SetValue(Math.Max(value, mainValue), true, enableListMovement && value >= mainValue, enablePagingAnimation, SeaStoryBonusState.Idle, updateText);
    }

    public void SetGuideValue(long value, float duration, Ease ease, bool enablePagingAnimation, bool updateText)
    {
        long end = Math.Max(value, mainValue);
        // It moves when the target lies beyond the player's points, or when the preview does and
        // must fall back. With 300 points, a preview at 450 and a target of 200, it slides from
        // 450 down to 300.
        bool moves = duration != 0 && (mainValue < value || mainValue < guideValue);
        guideTween?.Kill();
        if (!moves)
            guideValue = end;
        SetValue(guideValue, isGuide: true, enableListMovement: true, enablePagingAnimation, SeaStoryBonusState.End, updateText);
        if (moves)
            guideTween = Tweens.To(() => guideValue, Step, end, duration).SetEase(ease).SetTarget(this);

        void Step(long point) =>
            SetValue(guideValue = point, isGuide: true, enableListMovement: true, enablePagingAnimation, SeaStoryBonusState.Reached, updateText);
    }

    public void SetBonusState(int chapterIndex, int bonusIndex, SeaStoryBonusState state)
    {
        // Indices out of range are clamped to the nearest chapter and marker, and before
        // Initialize the call does nothing.
        if (IsInitialize())
            pages[Math.Clamp(chapterIndex, 0, pages.Length - 1)].SetState(Math.Clamp(bonusIndex, 0, SeaStoryChapterInfo.Goal), state);
    }

    /// <summary>Turns back to the chapter that the player is in.</summary>
    public void ReturnToStory() =>
        SetValue(mainValue, isGuide: false, enableListMovement: true, enablePagingAnimation: true, SeaStoryBonusState.End, updateText: false);

    /// <summary>Lets the bonuses rest that were just paid.</summary>
    public void ResetState()
    {
        foreach ((int index, SeaStoryChapterInfo chapter) in seaStoryChapters.Index())
            for (int step = 0; step < SeaStoryChapterInfo.Goal; step++)
                if (chapter.States[step] == SeaStoryBonusState.Complete)
                    pages[index].SetState(step, SeaStoryBonusState.End);
    }

    /// <summary>
    /// A marker exactly at the player's points counts as reached. With markers at 100, 250 and 500
    /// and 100 points, the target is the one at 250 with 150 to go; past the last marker the
    /// default comes back, whose IsValid is false.
    /// </summary>
    public NextBonusInfo GetNextTarget()
    {
        foreach ((int index, SeaStoryChapterInfo chapter) in seaStoryChapters.Index())
            if (Array.FindIndex(chapter.Points, point => point > mainValue) is >= 0 and int step)
                return new NextBonusInfo(index, chapter.Points[step] - mainValue, pages[index].GetMarker(step), step == SeaStoryChapterInfo.Goal);
        return default;
    }

    public void SetEffectActive(bool isOn)
    {
        // Without a valid target the index is -1, which matches no page, so all effects are
        // hidden.
        int shown = isOn && GetNextTarget() is { IsValid: true } next ? next.chapterIndex : -1;
        for (int index = 0; index < seaStoryChapters.Count; index++)
            if (index == shown)
                pages[index].ShowEffectForce();
            else
                pages[index].HideEffectForce(false);
    }

    void TellBonusClick(int chapter, int step, SeaStoryBonusState state, RectTransform marker) => onBonusClick?.Invoke(chapter, step, state, marker);

    /// <summary>
    /// Draws one value on all pages. An Idle bonus at or below the value takes completeState, and a
    /// Reached one above it falls back to Idle; other states stay as they are. In a chapter from
    /// 500 to 900, a total of 1000 reads as 400, or as 500 if it is the last chapter.
    /// </summary>
    void SetValue(long value, bool isGuide, bool enableListMovement, bool enablePagingAnimation, SeaStoryBonusState completeState, bool updateText)
    {
        int page = 0;
        foreach ((int index, SeaStoryChapterInfo chapter) in seaStoryChapters.Index())
        {
            SeaStoryChapterView view = pages[index];
            // Ends with the last chapter that has started, so a total exactly on a goal already
            // belongs to the next chapter.
            if (value >= chapter.start)
                page = index;
            if (isGuide)
                view.SetGuideSliderValue(chapter.ShareOf(value));
            else
                view.SetMainSliderValue(chapter.ShareOf(value));
            // Only the last chapter counts on beyond its goal.
            if (updateText)
                view.SetProgressText(chapter.GetRelativeGoal(), Math.Max(0, (index + 1 < pages.Length ? Math.Min(value, chapter.goal) : value) - chapter.start));
            for (int step = 0; step < chapter.Points.Length; step++)
            {
                SeaStoryBonusState state = chapter.States[step];
                if (value >= chapter.Points[step] && state == SeaStoryBonusState.Idle && completeState != state)
                    view.SetState(step, completeState);
                else if (value < chapter.Points[step] && state == SeaStoryBonusState.Reached)
                    view.SetState(step, SeaStoryBonusState.Idle);
            }
        }
        if (!enableListMovement || !IsInitialize())
            return;
        // An animated turn is not begun again while the list already heads for that page, which
        // matters as tweens call this at each step. Without animation the list is always put in
        // place.
        if (!enablePagingAnimation || listView.TargetIndex != page)
            listView.GoTo(page, enablePagingAnimation ? guidePagingAnimationTime : 0);
        // Raised on each call that gets this far, even if the page is unchanged, so listeners must
        // bear repeats.
        onChapterChange?.Invoke(page, isGuide);
    }

    /// <summary>The first marker that lies ahead.</summary>
    public readonly record struct NextBonusInfo(int chapterIndex, long remainPoint, RectTransform? target, bool isGoal)
    {
        public bool IsValid => target is not null;

        public string remainPointText => remainPoint.ToKMB(StringUtils.GeneralKMBOption(0));
    }
}

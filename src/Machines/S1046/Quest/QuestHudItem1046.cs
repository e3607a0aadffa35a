/*
 * Shows a stretch of the road: SetStep takes a chapter id and a step, gives the steps of its
 * chapters their states, and moves the slider to the last step reached. Steps are ordered by
 * chapter id and then by index, so chapterList must run in ascending ids for the bar to end at the
 * right place. SetupSlider measures the bar once, from Awake or from a SetStep that comes before
 * it, and tries again later if there were no steps yet.
 */
namespace SlotGame.Machine.S1046;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Some chapters of the road, which are shown together.</summary>
public sealed class QuestHudItem1046 : Component
{
    public bool zeroStepIsClear;
    public Slider? slider;
    public SceneObject? startEffect;
    public Chapter[] chapterList = [];

    float sliderWidth;

    public Chapter? GetChapter(int id) => Array.Find(chapterList, chapter => chapter.id == id);

    public Chapter GetChapterWithIndex(int index) => chapterList[index];

    public int ChapterCount() => chapterList.Length;

    public bool ContainsID(int id) => GetChapter(id) is not null;

    /// <summary>
    /// Changes a single step and leaves the slider where it is; an unknown id or a step out of
    /// range does nothing.
    /// </summary>
    public void ChangeState(int id, int step, QuestStepState state, bool force) => GetChapter(id)?.stepList.ElementAtOrDefault(step)?.SetState(state, force);

    public void SetStep(int id, int step)
    {
        if (!ContainsID(id))
            return;
        SetupSlider();
        startEffect?.SetActive(id == chapterList[0].id && step == 0);
        float bar = -sliderWidth / 2;
        QuestStep1046? current = null;
        foreach (Chapter chapter in chapterList)
        {
            foreach ((int index, QuestStep1046 place) in chapter.stepList.Index())
            {
                // The end of one chapter can be the beginning of the next.
                if (place == current)
                    continue;
                int order = (chapter.id, index).CompareTo((id, step));
                if (order <= 0)
                    bar = place.CachedTransform.LocalPosition.X;
                if (order == 0)
                    current = place;
                // A shared step is written twice: for (1, 0) it first becomes Clear as the end of
                // chapter 0, then Progress as the start of chapter 1, and the later write stands.
                place.SetState(order < 0 ? QuestStepState.Clear : order > 0 ? QuestStepState.None
                    : step == 0 && zeroStepIsClear ? QuestStepState.ClearAndProgress : QuestStepState.Progress, false);
            }
        }
        if (slider is not null && sliderWidth > 0)
            slider.Value = (bar - slider.Transform.LocalPosition.X) / sliderWidth;
    }

    protected override void Awake() => SetupSlider();

    /// <summary>The bar reaches from the first step to the last.</summary>
    void SetupSlider()
    {
        if (slider is null || sliderWidth > 0 || chapterList.SelectMany(chapter => chapter.stepList).ToArray() is not { Length: > 0 } steps)
            return;
        slider.Interactable = false;
        float first = steps[0].CachedTransform.LocalPosition.X;
        // This equals the distance between the two steps as long as they lie on either side of 0:
        // -300 and 300 give 600, and a step at 0 then fills (0 + 300) / 600 = 0.5.
        sliderWidth = MathF.Abs(first) + MathF.Abs(steps[^1].CachedTransform.LocalPosition.X);
        slider.RectTransform.SetWidth(sliderWidth);
        slider.RectTransform.Pivot = new Vector2(0, 0.5f);
        slider.Transform.LocalPosition = slider.Transform.LocalPosition with { X = first };
    }

    [AuthoredRecord]
    public sealed class Chapter
    {
        public int id;
        public QuestStep1046[] stepList = [];
    }
}

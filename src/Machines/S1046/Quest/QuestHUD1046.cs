/*
 * Keeps the quest display and the piece on the road in line with a chapter and step. The plain
 * SetChapter jumps to a position, while the two coroutine overloads go there through Walk, which
 * moves the piece, waits and then calls the plain one after each step. GetNode turns chapter and
 * step into a road node and relies on questItemList being in road order.
 */
namespace SlotGame.Machine.S1046;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Shows a position of the quest, or walks to it. A chapter's last step and step 0 of the next are one node of the road.</summary>
public sealed class QuestHUD1046 : Component
{
    public const string OPEN_TRIGGER = "Open";

    public readonly BoundEvent onQuestMapOpen = new();
    public UIRoad? road;
    [Plays(OPEN_TRIGGER)] public Animator? toolTip;
    public QuestHudItem1046[] questItemList = [];
    public SoundPlayer? normalStepSFX;
    public SoundPlayer? bonusStepSFX;

    SlotMachine? slotMachine;

    public QuestHudItem1046? currentQuestItem { get; private set; }

    public void SetChapter(int chapter, int step)
    {
        // A chapter that no item holds hides them all and leaves currentQuestItem as it was.
        foreach (QuestHudItem1046 item in questItemList)
        {
            item.SceneObject.SetActive(item.ContainsID(chapter));
            if (!item.ContainsID(chapter))
                continue;
            currentQuestItem = item;
            item.SetStep(chapter, step);
        }
        road?.MoveTo(GetNode(chapter, step));
    }

    public void ChangeState(int chapter, int step, QuestStepState state, bool force)
    {
        foreach (QuestHudItem1046 item in questItemList)
            item.ChangeState(chapter, step, state, force);
    }

    public IEnumerator SetChapter(int startChapter, int startStep, int endChapter, int endStep, float moveInterval, bool enableSound)
    {
        SetChapter(startChapter, startStep);
        yield return Walk(startChapter, startStep, endChapter, endStep, moveInterval, enableSound);
    }

    /// <summary>
    /// Does not place the display at the start, so it has to show that position already.
    /// </summary>
    public IEnumerator SetChapter(int startChapter, int startStep, QuestStepState startState, int endChapter, int endStep, float moveInterval, bool enableSound)
    {
        ChangeState(startChapter, startStep, startState, false);
        yield return Walk(startChapter, startStep, endChapter, endStep, moveInterval, enableSound);
    }

    /// <summary>The map only opens on a resting machine.</summary>
    public void OpenQuestMap()
    {
        if (slotMachine is { AutoSpin: false, CurrentState: SlotMachineState.IDLE, Info.IsFreespin: false })
            onQuestMapOpen.Invoke();
        else
            toolTip?.SetTrigger(OPEN_TRIGGER);
    }

    /// <summary>
    /// A chapter of n steps advances the road by n - 1 nodes, as its last is shared. With four
    /// steps each, step 3 of the first chapter is node 3, and so is step 0 of the second, whose
    /// step 2 is node 5. An unknown position gives the end of the road.
    /// </summary>
    public int GetNode(int chapter, int step)
    {
        int node = 0;
        foreach (QuestHudItem1046.Chapter passed in questItemList.SelectMany(item => item.chapterList))
        {
            if (passed.id == chapter && step < passed.stepList.Length)
                return node + step;
            node += passed.stepList.Length - 1;
        }
        return node;
    }

    protected override void Awake() => slotMachine = GetComponentInParent<SlotMachine>();

    /// <summary>
    /// Gives 0 for an unknown chapter, which makes IsValid false and so stops Walk after the last
    /// chapter.
    /// </summary>
    int CountSteps(int chapter) => Array.Find(questItemList, item => item.ContainsID(chapter))?.GetChapter(chapter)!.stepList.Length ?? 0;

    bool IsValid(int chapter, int step) => step < CountSteps(chapter);

    bool IsLastStep(int chapter, int step) => step + 1 == CountSteps(chapter);

    IEnumerator Walk(int chapter, int step, int endChapter, int endStep, float moveInterval, bool enableSound)
    {
        while (chapter != endChapter || step != endStep)
        {
            int node = GetNode(chapter, step);
            if (IsValid(chapter, step + 1))
            {
                step++;
            }
            else
            {
                chapter++;
                step = 0;
                if (!IsValid(chapter, step))
                    yield break;
            }
            // Entering step 0 of the next chapter stays on the shared node; the wait still passes,
            // but no step sound follows.
            road?.MoveTo(node, step == 0 ? node : node + 1, moveInterval);
            yield return Wait.Seconds(moveInterval);
            SetChapter(chapter, step);
            if (enableSound && step > 0)
                (IsLastStep(chapter, step) ? bonusStepSFX : normalStepSFX)?.Play();
        }
    }
}

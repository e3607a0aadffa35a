/*
 * Plays the guide's visits, either small talk or pointing out a place in the lobby, as lists of
 * tasks that the base class runs in order. Run rebuilds both lists, binding to each task what the
 * speech bubble does when it starts, and then starts one list by its id. Lines of text appear from
 * a routine of their own, which must be stopped before another bubble is shown.
 */
namespace Keltro.Lobby.NPC;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The aquarium's guide, who drops by for a chat or points at what the player might do next.</summary>
public class ChatterboxNPC : LobbyNPC
{
    public const string TASK_ID_INFO = "task_info";
    public const string TASK_ID_SMALLTALK = "task_smalltalk";

    public Sprite[] iconList = [];
    /// <summary>
    /// This and messageBubbleIndex point into the bubbles of speechBubble; an index outside that
    /// array shows nothing.
    /// </summary>
    public int iconBubbleIndex;
    public int messageBubbleIndex = 1;
    public int latestFishIconRange = 4;
    public SoundPlayer? moveSFX, messageSFX;
    public MoveTask smalltalkReady = new(), smalltalkMoveToCenter = new(), smalltalkMoveToShop = new(), smalltalkMoveExit = new();
    public StayTask smalltalkStayAtCenter = new(), smalltalkStayAtShop = new(), infoStayAtShop = new();
    public MoveTask infoReady = new(), infoMoveToShop = new(), infoMoveExit = new();
    public string[] smallTalkList = [];
    public string infoInventoryMessage = "", infoNewFishMessage = "", infoBuyFishMessage = "", infoOceanStoryMessage = "";
    public SceneObject infoFishShopEffect, infoInventoryEffect, infoOceanStoryEffect;

    Routine? speechBubbleRoutine;

    public void Run(LobbyNpcRunType runType, Action? onComplete)
    {
        moveSFX?.Play();
        InitializeSmalltalkTasks();
        // The run type is captured in the start action of the shop stop, so the list has to be
        // built anew before each visit.
        InitializeInfoTasks(runType);
        Run(runType == LobbyNpcRunType.Smalltalk ? TASK_ID_SMALLTALK : TASK_ID_INFO, onComplete);
    }

    public override void Stop()
    {
        // The base calls the completion listener, and only after that do the highlights go out.
        base.Stop();
        Highlight(LobbyNpcRunType.None);
    }

    public void HideSpeechBubble()
    {
        // Otherwise a line still waiting its turn would pop up after the bubble was hidden.
        StopRoutine(speechBubbleRoutine);
        speechBubble.Hide();
    }

    public void ShowIconSpeechBubble(Sprite icon)
    {
        HideSpeechBubble();
        speechBubble.Show(iconBubbleIndex, icon);
    }

    public void ShowMessageSpeechBubble(string message) => ShowMessageSpeechBubble(0, [message]);

    public void ShowMessageSpeechBubble(float time, string[] messages)
    {
        HideSpeechBubble();
        speechBubbleRoutine = StartRoutine(ShowSpeechBubbleRoutine(time, messages));
    }

    public void ShowSpeechBubbleWithGeneralIcon()
    {
        // With an empty list nothing is called, so a bubble that is already up stays.
        if (iconList.Length > 0)
            ShowIconSpeechBubble(Chance.Pick(iconList));
    }

    public void ShowSpeechBubbleWithSmalltalkMessages()
    {
        if (smallTalkList.Length > 0)
            ShowMessageSpeechBubble(Chance.Pick(smallTalkList));
    }

    /// <summary>Dreams of one of the fish that the store has got last.</summary>
    public void ShowSpeechBubbleWithFishIcon()
    {
        MyOceanBook book = MyInfo.Ocean.Book;
        int count = book.GetBookInfoCount(SeaItemType.f);
        // Finds the first locked fish, or the last index when none is locked. With ten fish, the
        // first locked at 7 and a range of 4, the draw starts at 3 and is bounded by 7. An empty
        // book gives -1, so index 0 is asked for and a null there shows nothing.
        int end = Enumerable.Range(0, count).FirstOrDefault(index => book.GetBookInfoAtIndex(SeaItemType.f, index)!.IsLocked, count - 1);
        if (book.GetBookInfoAtIndex(SeaItemType.f, end > 0 ? Chance.Range(Math.Max(0, end - latestFishIconRange), end) : 0)?.Icon is { } icon)
            ShowIconSpeechBubble(icon);
    }

    public void OnStartInfoStayAtShop(LobbyNpcRunType runType)
    {
        if (smallTalkList.Length > 0)
            ShowMessageSpeechBubble(runType switch
            {
                LobbyNpcRunType.Info_Inventory => infoInventoryMessage,
                LobbyNpcRunType.Info_OceanStory => infoOceanStoryMessage,
                LobbyNpcRunType.Info_NewFish => infoNewFishMessage,
                _ => infoBuyFishMessage,
            });
        Highlight(runType);
    }

    /// <summary>
    /// Bound to the start of infoMoveExit, as SetTasks gives no task an end action. The highlight
    /// therefore lasts until he sets off.
    /// </summary>
    public void OnEndInfoStayAtShop()
    {
        HideSpeechBubble();
        Highlight(LobbyNpcRunType.None);
    }

    /// <summary>
    /// The order here is the order of the visit. Each action fires as its task begins, so the icon
    /// is already up on the way to the centre.
    /// </summary>
    void InitializeSmalltalkTasks() => SetTasks(
        TASK_ID_SMALLTALK,
        (smalltalkReady, HideSpeechBubble),
        (smalltalkMoveToCenter, ShowSpeechBubbleWithGeneralIcon),
        (smalltalkStayAtCenter, ShowSpeechBubbleWithSmalltalkMessages),
        (smalltalkMoveToShop, HideSpeechBubble),
        (smalltalkStayAtShop, ShowSpeechBubbleWithFishIcon),
        (smalltalkMoveExit, HideSpeechBubble));

    void InitializeInfoTasks(LobbyNpcRunType runType)
    {
        Highlight(LobbyNpcRunType.None);
        SetTasks(
            TASK_ID_INFO,
            (infoReady, HideSpeechBubble),
            (infoMoveToShop, HideSpeechBubble),
            (infoStayAtShop, () => OnStartInfoStayAtShop(runType)),
            (infoMoveExit, OnEndInfoStayAtShop));
    }

    void SetTasks(string id, params (Task Task, Action OnStart)[] steps)
    {
        foreach ((Task task, Action onStart) in steps)
            task.Initialize(npc.Transform, skeletonAnimation, onStart, null);
        // AddTasks leaves an existing list alone, so without this the actions of the first visit
        // would stay in force.
        RemoveTasks(id);
        AddTasks(id, [.. steps.Select(step => step.Task)]);
    }

    /// <summary>
    /// Lights at most one effect; None and Smalltalk put all three out.
    /// </summary>
    void Highlight(LobbyNpcRunType runType)
    {
        infoFishShopEffect.SetActive(runType is LobbyNpcRunType.Info_NewFish or LobbyNpcRunType.Info_BuyFish);
        infoInventoryEffect.SetActive(runType == LobbyNpcRunType.Info_Inventory);
        infoOceanStoryEffect.SetActive(runType == LobbyNpcRunType.Info_OceanStory);
    }

    IEnumerator ShowSpeechBubbleRoutine(float time, string[] messages)
    {
        // The pause falls between lines, not before the first: three lines with a time of 2 appear
        // at 0, 2 and 4 seconds.
        foreach ((int index, string message) in messages.Index())
        {
            if (index > 0)
                yield return Wait.Seconds(time);
            messageSFX?.Play();
            speechBubble.Show(messageBubbleIndex, message: message);
        }
    }
}

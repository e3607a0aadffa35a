/*
 * Keeps the finished chapters as comma-separated numbers in a remote value of KeltroPrefs, and
 * judges from the player's level, spins, coins and seas which chapters are due. TutorialSystem
 * reports a finished chapter to OnChapterComplete, which stores it through SetTutorial. IsReady
 * asks IsComplete first and then the chapter's own condition. The answers rest on MyInfo as it
 * stands at the call, so SyncAll belongs after the player's data has been filled in.
 */
namespace Keltro.User;

using Keltro.Ocean;
using Keltro.Tutorial;

/// <summary>Which chapters of the tutorial are over and which are due.</summary>
public class MyTutorial : IDisposable
{
    public const string KEY_TUTORIAL = "tutorial";
    public const string DEFAULT_TUTORIAL_SLOT_ID = "1020";

    /// <summary>The slot on which the first spins take place.</summary>
    public string tutorialSlotID = DEFAULT_TUTORIAL_SLOT_ID;

    public bool backToSlotAfterSwimmerTuto;

    readonly TutorialSystem tutorialSystem = TutorialSystem.Instance;
    readonly List<int> completeList = [];
    string completeListOriginValue = "";

    public MyTutorial() => tutorialSystem.onComplete += OnChapterComplete;

    static int NextSeaID => MyInfo.Ocean.CurrentSeaID + 1;

    /// <summary>The finished chapters in the order in which they were finished.</summary>
    public List<int> GetCompleteList()
    {
        string text = KeltroPrefs.GetRemoteValue(KEY_TUTORIAL) ?? "";
        // The parsed list is reused while the stored text is the same, so a value changed
        // elsewhere is noticed at the next call. Callers get this very list, not a copy; to change
        // it, go through SetTutorial, which also stores it.
        if (text == completeListOriginValue)
            return completeList;
        completeListOriginValue = text;
        completeList.Clear();
        completeList.AddRange(NumberList.Parse(text));
        return completeList;
    }

    public void SetTutorial(TutorialChapter chapter, bool isComplete)
    {
        List<int> list = GetCompleteList();
        // Nothing is written when the chapter already has the wanted state, which also keeps a
        // number from being added twice.
        if (list.Contains((int)chapter) == isComplete)
            return;
        if (isComplete)
            list.Add((int)chapter);
        else
            list.Remove((int)chapter);
        // The new text differs from the remembered one, so the next GetCompleteList parses it
        // anew. With 1 and 2 finished, adding 3 stores "1,2,3".
        KeltroPrefs.SetRemoteValue(KEY_TUTORIAL, string.Join(',', list));
    }

    /// <summary>
    /// NewSea comes back with each further sea, so its answer comes from the seas and not from the
    /// list.
    /// </summary>
    public bool IsComplete(TutorialChapter chapter) => chapter switch
    {
        TutorialChapter.NewSea => !IsNextSeaNew(),
        TutorialChapter.FirstVisitToSea or TutorialChapter.None => true,
        _ => GetCompleteList().Contains((int)chapter),
    };

    public bool IsReady(TutorialChapter chapter)
    {
        // None counts as complete but is let through here and ends in the default case, so it is
        // ready at any time. FirstVisitToSea always counts as complete and so is never ready.
        if (chapter != TutorialChapter.None && IsComplete(chapter))
            return false;
        return chapter switch
        {
            TutorialChapter.Welcome => MyInfo.CurrentXP == 0 && MyInfo.Coin == 0,
            TutorialChapter.PlaySlot => MyInfo.spins <= PlaySlotTutorial.VALID_SPINS,
            TutorialChapter.UnlockSea => MyInfo.Level >= MyInfo.Ocean.SeaUnlockLevel && HasFreeFish(),
            TutorialChapter.NewSea => IsNextSeaNew() && MyInfo.Ocean.GetSea(NextSeaID) is { IsInLevelLock: false },
            TutorialChapter.MissionPass => MyInfo.MissionPass.IsMissionPassPopupFirstOpen,
            _ => true,
        };
    }

    /// <summary>Marks the chapters that the player is already past, so that none comes up late.</summary>
    public void SyncAll()
    {
        foreach (TutorialChapter chapter in Enum.GetValues<TutorialChapter>())
            if (!IsComplete(chapter) && !IsReady(chapter) && IsPast(chapter))
                SetTutorial(chapter, true);
    }

    public void Dispose() => tutorialSystem.onComplete -= OnChapterComplete;

    /// <summary>
    /// Chapters that aren't named here are never marked by SyncAll. With an unlock level of 5 and
    /// no free fish, UnlockSea is neither ready nor past at level 5, and past from level 6 on.
    /// </summary>
    static bool IsPast(TutorialChapter chapter) => chapter switch
    {
        TutorialChapter.Welcome => MyInfo.Coin > 0,
        TutorialChapter.PlaySlot => MyInfo.spins > PlaySlotTutorial.VALID_SPINS,
        TutorialChapter.UnlockSea => MyInfo.Level > MyInfo.Ocean.SeaUnlockLevel && !HasFreeFish(),
        TutorialChapter.MissionPass => true,
        _ => false,
    };

    static bool HasFreeFish() => MyInfo.Ocean.Book.GetFreeBookInfo(SeaItemType.f) is not null;

    /// <summary>The current sea is finished, and the player hasn't been in the one after it.</summary>
    static bool IsNextSeaNew() =>
        SeaSystem.Instance.IsValidSea(NextSeaID) &&
        MyInfo.Ocean.CurrentStar == MyOcean.MAX_STARS &&
        !MyInfo.Ocean.ContainsVisitSea(NextSeaID);

    void OnChapterComplete(TutorialChapter chapter) => SetTutorial(chapter, true);
}

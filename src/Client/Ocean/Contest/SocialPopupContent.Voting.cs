/*
 * Runs the day's votes between pairs of pictures. ShowVoteRoutine fetches the entries, loads their
 * pictures and hands over to VoteRoutine, which takes one pair per turn: it waits until OnVote has
 * set vote, shows the users, awaits the answer, pays any coins and moves on. The pair shown
 * follows from dailyCount, which rises only after a successful vote. Failed requests, bad data and
 * late downloads end the run through Fail.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Pelmora.Engine;
using SlotGame;

partial class SocialPopupContent
{
    public const float DOWNLOAD_LIMIT_SEC = 20;
    public const string RewardTrigger = "Reward", CompleteTrigger = "Complete";

    const string DownloadFailed = "seaDownload failed";

    [Plays(RewardTrigger, CompleteTrigger)] public Animator rewardAnim;
    public Text rewardText;
    public SocialPopupSeaLoader left, right;
    public Text leftTitle, rightTitle, dailyCountText;
    public Transform coinStartPos;
    public float showUserDration = 1;

    /// <summary>
    /// Addresses whose download was asked for, kept so that ClearVote can abort them and drop their
    /// sprites.
    /// </summary>
    readonly List<string> seaUrlList = [];
    /// <summary>
    /// Two neighbours make a pair: with 10 entries and 3 votes cast, entries 6 and 7 are shown;
    /// after all 5 votes, 8 and 9 remain.
    /// </summary>
    VoteData[] nominatedDatas = [];
    int dailyCount;
    /// <summary>
    /// Null means that the shown pair is open for a vote. OnVote fills it and VoteRoutine empties
    /// it for the next pair.
    /// </summary>
    IRequest<VoteResponse>? vote;
    bool seaDownloadFailed;

    /// <summary>The last vote is paid, and whoever turned away now would miss the coins.</summary>
    public bool AwaitsCoins { get; private set; }

    int TotalCount => nominatedDatas.Length / 2;

    /// <summary>
    /// Holds only until dailyCount is raised: with 5 pairs it is true at 4, so it must be read
    /// before the increment.
    /// </summary>
    bool IsLastVote => dailyCount + 1 == TotalCount;

    /// <summary>The left entry of the pair that is shown; the last pair stays.</summary>
    int PairStart => 2 * Math.Min(dailyCount, TotalCount - 1);

    public void ClearVote()
    {
        DownloadSystem downloads = DownloadSystem.Instance;
        left.ResetData();
        right.ResetData();
        foreach (string url in seaUrlList)
        {
            downloads.Abort(downloads.GetDownloadID(url));
            downloads.RemoveCachedSprite(url, true);
        }
        seaUrlList.Clear();
    }

    IEnumerator ShowVoteRoutine()
    {
        IRequest<VoteOpenResponse> request = NetworkSystem.HTTPRequester.VoteOpen();
        yield return request.WaitBehindIndicator();
        nominatedDatas = request.data?.data ?? [];
        if (!request.isSuccess || nominatedDatas.Length == 0 || nominatedDatas.Length % 2 != 0)
        {
            Fail(request.isSuccess ? $"invalid vote data. len: {nominatedDatas.Length}" : request.ErrorText());
            yield break;
        }
        VoteOpenResponse day = request.data!;
        // A count beyond the pairs is cut: 7 with 5 pairs becomes 5, which skips the voting and
        // shows the last pair as done.
        dailyCount = Math.Clamp(day.dailycnt, 0, TotalCount);
        // Leaves out pairs already voted on, empty addresses and those asked for before. Except
        // also drops duplicates within the list.
        string[] wanted = [.. nominatedDatas.Skip(PairStart).Select(entry => entry.sea_url ?? "").Where(url => url != "").Except(seaUrlList)];
        seaUrlList.AddRange(wanted);
        DownloadSystem.Instance.LoadSprites(wanted);
        Popups.ShowLoading(true);
        yield return WaitNextVoteSpritesRoutine();
        Popups.HideLoading();
        if (seaDownloadFailed)
        {
            Fail(DownloadFailed);
            yield break;
        }
        Parent.exsitSeaIDs = day.exist_sea;
        rewardAnim.ResetAllTriggers();
        rewardText.Content = $"REWARD\n{day.reward.ToKMB(0, false, 1, true)}";
        contentVote.SetActive(true);
        // A vote that got lost when the player turned to another tab has closed its pair.
        if (dailyCount < TotalCount && !left.button.Interactable)
        {
            left.ResetData();
            right.ResetData();
        }
        yield return VoteRoutine();
    }

    IEnumerator VoteRoutine()
    {
        Routine? paying = null;
        while (dailyCount < TotalCount)
        {
            // Reopens the vote before the pair is filled in, since OnVote ignores cards while a
            // vote is out.
            vote = null;
            UpdateLeftAndRight();
            yield return Wait.Until(() => vote is not null);
            left.ShowUser();
            right.ShowUser();
            IRequest<VoteResponse> sent = vote!;
            // The users stay visible at least this long, even when the answer comes sooner.
            yield return Wait.Seconds(showUserDration);
            yield return sent.WaitForResponse();
            AwaitsCoins = false;
            // The loading cover put up by OnVote is lifted here whether or not the vote succeeded.
            // It runs on the popup, so stopping this routine can't leave the cover up.
            if (IsLastVote)
                Parent.StartRoutine(EndStillness());
            if (!sent.isSuccess)
            {
                Fail(sent.ErrorText());
                yield break;
            }
            dailyCount++;
            // On the popup, so that a change of tabs doesn't cost the coins.
            if (sent.data!.reward > 0)
                paying = Parent.StartRoutine(Parent.CollectCoinRoutine(sent.data.reward, coinStartPos.FlatPosition()));
            // PairStart already points to the next pair. After the last vote it stays on the same
            // pair.
            yield return WaitNextVoteSpritesRoutine();
            if (seaDownloadFailed)
            {
                Fail(DownloadFailed);
                yield break;
            }
        }
        UpdateLeftAndRight();
        left.Rewarded();
        right.Rewarded();
        // Null when no vote in this run paid coins, as when the day's votes were used up before;
        // then only the closing trigger is set.
        if (paying is not null)
        {
            rewardAnim.SetTrigger(RewardTrigger);
            yield return paying;
        }
        rewardAnim.SetTrigger(CompleteTrigger);
    }

    void OnVote(SocialPopupSeaLoader card)
    {
        // One vote per pair: further taps are dropped until the next pair is open, and after the
        // last one for good.
        if (vote is not null || dailyCount >= TotalCount)
            return;
        vote = NetworkSystem.HTTPRequester.Vote(card.id);
        AwaitsCoins = IsLastVote;
        // Nothing may come between the last vote and its coins.
        if (AwaitsCoins)
            Popups.ShowLoading(true);
    }

    IEnumerator EndStillness()
    {
        yield return Wait.Seconds(showUserDration / 2);
        Popups.HideLoading();
    }

    void UpdateLeftAndRight()
    {
        Fill(left, leftTitle, nominatedDatas[PairStart]);
        Fill(right, rightTitle, nominatedDatas[PairStart + 1]);
        dailyCountText.Content = $"{dailyCount} / {TotalCount}";

        static void Fill(SocialPopupSeaLoader card, Text title, VoteData entry)
        {
            // A card that already shows this entry keeps its state, so the final update doesn't
            // load the last pair again.
            if (card.id == entry.id)
                return;
            card.ResetData();
            card.id = entry.id ?? "";
            card.AddUser(entry.nick ?? "", entry.pic_url, entry.pic_num);
            card.LoadSea(entry.sea_url ?? "");
            title.Content = entry.pic_title ?? "";
        }
    }

    IEnumerator WaitNextVoteSpritesRoutine()
    {
        float deadline = Clock.Now + DOWNLOAD_LIMIT_SEC;
        while (!HasArrived() && Clock.Now <= deadline)
            yield return null;
        // Looked at once more after the loop, so pictures that arrive just at the deadline still
        // count.
        seaDownloadFailed = !HasArrived();

        bool HasArrived() => nominatedDatas.Skip(PairStart).Take(2).All(entry => DownloadSystem.Instance.HasCachedSprite(entry.sea_url ?? ""));
    }
}

/*
 * Runs a contest against made-up rivals out of the player's saved ContestState. Open draws the
 * rivals of a day, and Vote walks through them in pairs, with the count of votes as its place in
 * the list. HandIn stores the player's picture and an entry with a drawn rate of votes, from which
 * Score works out the result by the time that has passed. Weeks begin on Monday for both the score
 * and the seas that count as handed in.
 */
namespace Pelmora.Server.Features.Seas;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Machines;
using Pelmora.Server.Requests;

/// <summary>
/// The weekly contest of sea pictures. Each day the player chooses between the pictures of others, and gets a reward at the end;
/// the others vote for the player's own.
/// </summary>
static class SeaContest
{
    public static VoteOpenResponse Open(Call call)
    {
        ContestState contest = call.Player.Seas.Contest;
        long today = GameDay.Of(call.Now);
        if (contest.Day != today)
        {
            // Votes is the place in Rivals, so the two must be renewed together.
            contest.Day = today;
            contest.Votes = 0;
            contest.Rivals = DrawRivals(call.Server.Dice);
        }
        return new VoteOpenResponse
        {
            reward = RewardScale.Coins(call.Player, ContestTable.Reward),
            dailycnt = contest.Votes,
            exist_sea = FindSeasOfThisWeek(call),
            data = [.. contest.Rivals.Select(rival => new VoteData
            {
                id = $"{rival}",
                nick = Rivals.Names[rival],
                pic_num = 1 + rival % Rivals.Pictures,
                pic_url = "",
                sea_url = call.Server.PictureUrl($"rival-sea-{rival}"),
                pic_title = ContestTable.Titles[rival % ContestTable.Titles.Length],
            })],
        };
    }

    /// <summary>For one of the two pictures that are shown. The last vote of the day brings the reward.</summary>
    public static VoteResponse Vote(Call call)
    {
        ContestState contest = call.Player.Seas.Contest;
        string id = call.Body.Text("id");
        // After one vote the pair at places 2 and 3 is up. Once all pairs are through, or before
        // any draw, nothing is left to match, so the reward can't come twice.
        if (!contest.Rivals.Skip(2 * contest.Votes).Take(2).Any(rival => $"{rival}" == id))
            throw Refusal.UnknownAction;
        contest.Votes++;
        // With six rivals, votes one and two give 2 and 4 and end here; the third gives 6 and goes
        // on to the reward.
        if (2 * contest.Votes < contest.Rivals.Count)
            return new VoteResponse();
        long reward = RewardScale.Coins(call.Player, ContestTable.Reward);
        call.Player.Coins += reward;
        return new VoteResponse { reward = reward };
    }

    /// <summary>Takes a picture of one of the player's seas, in place of the one before.</summary>
    public static ClientResponse HandIn(Call call)
    {
        int sea = SeaMap.ReadOpen(call, "id");
        string title = call.Body.Text("title").Trim();
        if (title is "" or { Length: > ContestTable.LongestTitle } || title.Any(char.IsControl))
            throw SeaRefusals.BadTitle;
        int[] numbers = call.Body.Ints("img");
        // Checked before the cast, which would otherwise wrap silently and turn 256 into 0.
        if (Array.Exists(numbers, number => number is < byte.MinValue or > byte.MaxValue))
            throw Refusal.BadRequest("wrong \"img\"");
        byte[] picture = Array.ConvertAll(numbers, number => (byte)number);
        if (!SeaPictures.IsPicture(picture))
            throw SeaRefusals.BadPicture;

        List<ContestState.Entry> entries = call.Player.Seas.Contest.Entries;
        // Keeps one entry for each sea. The new one has a new time, so its votes start again from
        // nothing.
        entries.RemoveAll(entry => entry.Sea == sea);
        entries.Add(new ContestState.Entry(sea, title, call.Now, 1 + call.Server.Dice.Below(ContestTable.MostVotesAnHour)));
        SeaPictures.Keep(call.Server.Options.DataFolder, call.Player.Id, sea, picture);
        return new ClientResponse();
    }

    /// <summary>How the player's own pictures do. Votes come in until the week is over.</summary>
    public static VoteScoreResponse Score(Call call)
    {
        List<ContestState.Entry> entries = call.Player.Seas.Contest.Entries;
        // The first three lists go together by place and hold older entries too, while exist_sea
        // names only seas handed in this week.
        return new VoteScoreResponse
        {
            pic_url = [.. entries.Select(entry => call.Server.PictureUrl(SeaPictures.NameOf(call.Player.Id, entry)))],
            pic_title = [.. entries.Select(entry => entry.Title)],
            sea_score = [.. entries.Select(entry => CountVotes(entry, call.Now))],
            exist_sea = FindSeasOfThisWeek(call),
        };
    }

    static List<int> DrawRivals(Dice dice)
    {
        // Taking each drawn number out of the rest keeps a rival from appearing twice in a day.
        // There must be at least two names for every pair.
        List<int> left = [.. Enumerable.Range(0, Rivals.Names.Length)], drawn = [];
        while (drawn.Count < 2 * ContestTable.PairsADay)
        {
            int rival = dice.Pick(left);
            left.Remove(rival);
            drawn.Add(rival);
        }
        return drawn;
    }

    static int CountVotes(ContestState.Entry entry, long now)
    {
        long end = GameDay.Begin(FirstDayOfWeek(entry.Time) + 7);
        // Only full hours count: 90 minutes at 12 votes an hour give 12, not 18. From the next
        // Monday on the number stands still.
        return (int)((Math.Min(now, end) - entry.Time) / 3600 * entry.VotesAnHour);
    }

    static int[] FindSeasOfThisWeek(Call call)
    {
        long monday = GameDay.Begin(FirstDayOfWeek(call.Now));
        return [.. call.Player.Seas.Contest.Entries.Where(entry => entry.Time >= monday).Select(entry => entry.Sea)];
    }

    static long FirstDayOfWeek(long time)
    {
        long day = GameDay.Of(time);
        // Sunday is 0 in .NET, so the shift makes Monday 0 and Sunday 6 days back. A Wednesday
        // gives (3 + 6) % 7 = 2, the Monday two days before.
        return day - ((int)GameDay.WeekdayOf(day) + 6) % 7;
    }
}

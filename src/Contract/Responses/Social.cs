/*
 * Carries the replies about the inbox, notices, events, great wins, claps and the sea election.
 * Most wrap a nullable array of records, so a missing list and an empty one are different cases
 * for the reader.
 */
namespace Keltro.Net.Client;

/// <summary>Answers "inbox", "inbox_claim" and "inbox_del".</summary>
public class InboxRespnose : ClientResponse
{
    public InboxItemData[]? data;
}

/// <summary>Answers "inbox_claim".</summary>
public class InboxClaimRespnose : ClientResponse
{
    /// <summary>
    /// A single reward object, where InboxRespnose has an array under the same name, so the two
    /// types cannot replace each other.
    /// </summary>
    public InboxItemRewardData? data;
}

/// <summary>Answers "notice".</summary>
public class AdminNoticeResponse : ClientResponse
{
    public AdminNoticeData[]? data;
}

/// <summary>Answers "event".</summary>
public class AdminEventResponse : ClientResponse
{
    public AdminEventData[]? data;
}

/// <summary>Answers "notis".</summary>
public class NotiResponse : ClientResponse
{
    /// <summary>
    /// Each entry has its own ts, the event's time, apart from the ts of the envelope.
    /// </summary>
    public NotiData[]? data;
}

/// <summary>Answers "clap".</summary>
public class ClapResponse : ClientResponse
{
    public ClapData? data;
}

/// <summary>Answers "claps".</summary>
public class ClapsResponse : ClientResponse
{
    public ClapsData[]? data;
}

/// <summary>Answers "vote_open".</summary>
public class VoteOpenResponse : ClientResponse
{
    public long reward;
    public int dailycnt;
    public int[]? exist_sea;
    public VoteData[]? data;
}

/// <summary>Answers "vote".</summary>
public class VoteResponse : ClientResponse
{
    public long reward;
}

/// <summary>Answers "vote_score".</summary>
public class VoteScoreResponse : GameResponse
{
    /// <summary>
    /// The score comes as columns instead of VoteData objects; check each array for null and length
    /// before sharing an index among them.
    /// </summary>
    public string[]? pic_url;
    public string[]? pic_title;
    public int[]? sea_score;
    public int[]? exist_sea;
}

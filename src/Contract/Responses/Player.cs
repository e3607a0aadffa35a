/*
 * Carries the replies about the player's balances, profile, VIP standing, start bonus and
 * tutorial, all in the plain ClientResponse envelope without a slotid.
 */
namespace Keltro.Net.Client;

/// <summary>Answers "user_core".</summary>
public class UserCoreResponse : ClientResponse
{
    /// <summary>
    /// The VIP class is found both here and inside level, and level can be null on its own.
    /// </summary>
    public UserData? user;
    public OfferData? deal;
}

/// <summary>Answers "profile".</summary>
public class ProfileResponse : ClientResponse
{
    public ProfileData? data;
}

/// <summary>Answers "vip_reset".</summary>
public class VipResetResponse : ClientResponse
{
    public VipData? vip;
    public VipResetData[]? vip_reset;
}

/// <summary>Answers "vip_class_list".</summary>
public class VipClassListResponse : ClientResponse
{
    /// <summary>
    /// Classes and rates are separate nullable arrays, so compare their lengths before reading both
    /// by one index.
    /// </summary>
    public int[]? classes;
    public float[]? rates;
}

/// <summary>Answers "start_bonus_claim".</summary>
public class StartBonusResponse : ClientResponse
{
    public StartBonusData? data;
}

/// <summary>Answers "tutorial_slot".</summary>
public class TutorialSlotResponse : ClientResponse
{
    public TutorialSlotData? data;
}

/// <summary>Answers "fb_response".</summary>
public class FBRequestResponse : ClientResponse
{
    public string[]? requests;
    public int[]? results;
}

/*
 * Carries the replies about seas, fish and swimmers, from lists and purchases to the sea story and
 * the ocean bonus. The replies only wrap nullable records in the common envelope; those built on
 * GameResponse also have a slotid, while the story and bonus replies do not.
 */
namespace Keltro.Net.Client;

/// <summary>Answers "sea_list".</summary>
public class SeaListResponse : GameResponse
{
    public SeaData[]? data;
    /// <summary>
    /// A single sea outside the array, so a loop over data alone does not read this field.
    /// </summary>
    public SeaData? coming;
}

/// <summary>Answers "sea_mine".</summary>
public class SeaMineResponse : GameResponse
{
    public SeaMineData? data;
}

/// <summary>Answers "sea_clear".</summary>
public class SeaClearResponse : GameResponse
{
    public SeaClearData? data;
}

/// <summary>Answers "item_list".</summary>
public class SeaItemListResponse : GameResponse
{
    public SeaItemListData? data;
}

/// <summary>Answers "item_move".</summary>
public class SeaItemMoveResponse : GameResponse
{
    public SeaItemMoveData? data;
}

/// <summary>Answers "fish_buy" and "swimmer_buy".</summary>
public class SeaItemBuyResponse : GameResponse
{
    /// <summary>
    /// Has only coin, pearl and ticket, so it can update those three balances but not stand in for
    /// a whole UserData.
    /// </summary>
    public SeaItemBuyUserData? user;
    public SeaItemBuySeaData? sea;
}

/// <summary>The balance after a fish was sold.</summary>
public class SellFishResponse : GameResponse
{
    public SellFishData? data;
}

/// <summary>Answers "sea_story".</summary>
public class SeaStoryResponse : ClientResponse
{
    /// <summary>
    /// Test collected for null before asking HasNewFish, which is true once news contains a 1: 0,
    /// 0, 1 gives true, a null news false.
    /// </summary>
    public SeaStoryData? data;
}

/// <summary>Answers "sea_story_claim".</summary>
public class SeaStoryCalimResponse : ClientResponse
{
    /// <summary>
    /// The IsEmpty of placed goes by the two id arrays alone, whatever the count arrays hold.
    /// </summary>
    public SeaStoryClaimData? data;
}

/// <summary>Answers "fish_info".</summary>
public class FishInfoResponse : GameResponse
{
    public FishInfoData? data;
}

/// <summary>Answers "fish_list".</summary>
public class FishBookListResponse : GameResponse
{
    public FishBookListData? data;
}

/// <summary>Answers "swimmer_list".</summary>
public class SwimmerBookListResponse : GameResponse
{
    public SwimmerBookListData? data;
}

/// <summary>Answers "ocean_bonus".</summary>
public class OceanBonusResponse : ClientResponse
{
    public OceanBonusData? data;
}

/// <summary>Answers "ocean_bonus_claim".</summary>
public class OceanBonusClaimResponse : ClientResponse
{
    public OceanBonusClaimData? data;
}

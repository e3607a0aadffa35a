namespace Keltro;

/// <summary>One sea of the map and how far the player has come in it.</summary>
public class SeaData
{
    public int sea;
    public string? name;
    public int step;
    public int unlock_level;
    public long bonus;
    public long curr;
    public long all;
    public int status;
}

/// <summary>The sea that the player lives in.</summary>
public class SeaMineData
{
    public int sea;
    public string? name;
    public int capa;
    public int item_cnt;
    public int unlock;
}

/// <summary>What a cleared sea brings.</summary>
public class SeaClearData
{
    public int star;
    public long reward;
    public int sea;
}

/// <summary>The sea after a fish or a swimmer was bought for it.</summary>
public class SeaItemBuySeaData
{
    public int happiness;
    public float star;
    public int item_cnt;
    public long[]? clear;
}

/// <summary>The balances after a fish or a swimmer was bought.</summary>
public class SeaItemBuyUserData
{
    public long coin;
    public long pearl;
    public long ticket;
}

/// <summary>Everything that lives in a sea, or waits to be placed there.</summary>
public class SeaItemListData
{
    public SeaItemListSeaData? sea;
    public SeaItemListItemsData? placed;
    public SeaItemListItemsData? unplaced;
}

/// <summary>Fish and swimmers as parallel columns.</summary>
public class SeaItemListItemsData
{
    public string[]? types;
    public int[]? ids;
    public int[]? cnts;
    public int[]? news;
}

/// <summary>The room that a sea offers.</summary>
public class SeaItemListSeaData
{
    public long capa;
}

/// <summary>The sea after fish and swimmers were moved.</summary>
public class SeaItemMoveData
{
    public long hp;
    public long star1_hp;
    public int unlock_id;
    public long[]? clear;
}

/// <summary>What a sold fish brought.</summary>
public class SellFishData
{
    public int fish;
    public long add_coin;
    public long coin;
}

namespace Keltro;

/// <summary>The fish that can be had, as parallel columns.</summary>
public class FishBookList
{
    public int[]? ids;
    public int[]? min_levels;
    public int[]? pearls;
    public long[]? coins;
    public int[]? points;
}

/// <summary>The fish book, with what is new in it and what is free.</summary>
public class FishBookListData
{
    public long update_ts;
    public FishBookList? fishes;
    public int[]? new_fishes;
    public int free_id;
    public int free_state;
}

/// <summary>The swimmers that can be had, as parallel columns.</summary>
public class SwimmerBookList
{
    public int[]? ids;
    public int[]? min_levels;
    public int[]? pearls;
    public int[]? tickets;
    public int[]? points;
}

/// <summary>The swimmer book, with what is new in it and what is free.</summary>
public class SwimmerBookListData
{
    public long update_ts;
    public SwimmerBookList? swimmers;
    public int[]? new_fishes;
    public int free_id;
    public int free_state;
}

/// <summary>How many of one fish the player owns.</summary>
public class FishInfoData
{
    public int total;
    public int sea;
}

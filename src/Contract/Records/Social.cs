namespace Keltro;

/// <summary>A great win of another player, told to everybody.</summary>
public class NotiData
{
    public long ts;
    public string? type;
    public long uid;
    public string? nick;
    public long win;
    public string? sid;
    public int pic;
    public string? url;
}

/// <summary>When the newest great win happened.</summary>
public class SpinNotiData
{
    public long ts;
}

/// <summary>What clapping for somebody brought.</summary>
public class ClapData
{
    public long bonus;
}

/// <summary>Somebody who clapped for the player.</summary>
public class ClapsData
{
    public int pic;
    public string? url;
}

/// <summary>One sea that stands for election.</summary>
public class VoteData
{
    public string? id;
    public string? nick;
    public int pic_num;
    public string? pic_url;
    public string? sea_url;
    public string? pic_title;
}

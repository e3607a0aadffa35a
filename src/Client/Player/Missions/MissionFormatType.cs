namespace Keltro.User;

/// <summary>The kinds of mission; the server names a kind by its member's name.</summary>
public enum MissionFormatType
{
    none = 0,
    spin = 1,
    time = 2,
    bettotal = 3,
    wintotal = 4,
    paywin = 5,
    paybet = 6,
    lvup = 7,
    big = 8,
    huge = 9,
    mega = 10,
    epic = 11,
    free = 12,
    golden = 13,
    fish = 14,
}

/// <summary>In which colour the numbers of a mission stand out.</summary>
public enum MissionFormatColor
{
    Pink = 0,
    Yellow = 1,
    Brown = 2,
    White = 3,
}

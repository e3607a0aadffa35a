namespace SlotGame;

/// <summary>The known screen shapes. Within landscape and within portrait a smaller number is a wider screen.</summary>
public enum ResolutionType
{
    UNKNOWN = 0,
    L_IPHONE_X = 100,
    L_IPHONE = 101,
    L_16_9 = 102,
    L_16_10 = 103,
    L_3_2 = 104,
    L_4_3 = 105,
    P_4_3 = 200,
    P_3_2 = 201,
    P_16_10 = 202,
    P_16_9 = 203,
    P_IPHONE = 204,
    P_IPHONE_X = 205,
}

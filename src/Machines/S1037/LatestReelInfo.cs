namespace SlotGame.Machine.S1037;

/// <summary>A reel's middle symbol, its light and its motion, as they were last set.</summary>
public sealed class LatestReelInfo(string id, string trigger)
{
    public string sym = id;
    public string trigger = trigger;
    public string spinSettingType = "";
}

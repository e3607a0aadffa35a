namespace SlotGame;

/// <summary>The names of the bundles that slot machines come in.</summary>
public static class AssetBundleName
{
    /// <summary>What all machines share.</summary>
    public const string COMMON = "slot_common";

    public static string Slot(int slotID) => $"slot_{slotID}";

    public static string Slot(string slotID) => $"slot_{slotID}";

    /// <summary>The server's folder for this kind of device. Desktops share theirs with Android.</summary>
    public static string ReadPlatformName() => "android";
}

namespace Keltro.Platform;

/// <summary>A request that a Facebook friend has sent through the game.</summary>
public class FBRequest
{
    public string? id;
    public string? data;
    public string? from_id;
    public string? from_name;
}

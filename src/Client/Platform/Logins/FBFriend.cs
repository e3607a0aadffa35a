namespace Keltro.Platform;

/// <summary>A Facebook friend who plays too.</summary>
public class FBFriend
{
    public string? uid;
    public string? name;
    public string? picUrl;
}

namespace Keltro.User;

/// <summary>A name and picture from Facebook, kept until the player's profile takes them over.</summary>
public class FacebookProfileInfo(string nick, string picUrl)
{
    public string nick = nick;
    public string picUrl = picUrl;

    public override string ToString() => $"{nick}, {picUrl}";
}

/*
 * Holds what GetMe read: a missing email becomes empty text, other missing texts null.
 */
namespace Keltro.Platform;

/// <summary>The player's own Facebook profile.</summary>
public class FBUser
{
    public string? uid;
    public string? first_name;
    public string? last_name;
    public string? name;
    public string? pic_url;
    public string? email;
    public string? token;
}

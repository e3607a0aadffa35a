namespace Keltro.Popup;

using Keltro.User;

/// <summary>A picture to choose: by its address and with the number -1, or by its number and without an address.</summary>
public readonly record struct UserIconInfo(string url, int pic)
{
    public bool IsCurrent => (url.Length > 0 && url == MyInfo.Profile.PicUrl) || (pic != -1 && pic == MyInfo.Profile.PicNum);
}

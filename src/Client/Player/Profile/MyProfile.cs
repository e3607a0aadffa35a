namespace Keltro.User;

/// <summary>The player as others see them.</summary>
public class MyProfile : IDisposable
{
    public string Nick { get; private set; } = "";

    public string PicUrl { get; private set; } = "";

    public int PicNum { get; private set; }

    public void Update(ProfileData? data)
    {
    }

    public void Update(string nick, int picNum, string picUrl)
    {
    }

    public int LoadPicNum() => PicNum;

    public void Dispose()
    {
    }
}

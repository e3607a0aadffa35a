namespace Keltro.UI;

using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The player's own picture: one from the network, or a built-in one by its number.</summary>
public class ProfileImage : Component
{
    public Image image;

    readonly ProfileImageInfo info = new();
    bool isInLoading;

    /// <summary>To be called before the first <see cref="UpdateImage"/>.</summary>
    public void ResetOnce()
    {
        info.Reset();
        image.Color = Color.Clear;
        isInLoading = false;
    }

    public void UpdateImage()
    {
        MyProfile profile = MyInfo.Profile;
        if (profile.PicUrl.Length > 0)
        {
            info.Update(profile.PicUrl);
            ShowLoading();
            string url = info.url;
            DownloadSystem.Instance.GetSprite(url, picture => Take(picture, info.url == url), useCache: true);
        }
        else if (profile.PicNum > 0)
        {
            info.Update(profile.PicNum);
            ShowLoading();
            int num = info.num;
            ProfileIconSystem.Instance.GetAsync(num, picture => Take(picture, info.num == num));
        }
    }

    /// <summary>Without a picture nothing is to be seen.</summary>
    public void SetImage(Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Color = sprite is null ? Color.Clear : Color.White;
        if (sprite is not null)
            image.ScaleToFit(sprite);
    }

    public void ShowLoading()
    {
        Popups.ShowLoading(true);
        isInLoading = true;
    }

    public void HideLoading()
    {
        if (!isInLoading)
            return;
        isInLoading = false;
        Popups.HideLoading();
    }

    protected override void OnDisable() => HideLoading();

    protected override void OnDestroy() => HideLoading();

    /// <summary>An answer that comes after the player has chosen another picture is late.</summary>
    void Take(Sprite? picture, bool isWanted)
    {
        if (!this.Exists() || !isWanted)
            return;
        SetImage(picture);
        HideLoading();
    }
}

/// <summary>Where a profile's picture comes from: an address, or a number.</summary>
public class ProfileImageInfo
{
    public string url { get; private set; } = "";

    /// <summary>-1 for none.</summary>
    public int num { get; private set; } = -1;

    public void Reset() => (url, num) = ("", -1);

    public void Update(string url) => (this.url, num) = (url, -1);

    public void Update(int num) => (url, this.num) = ("", num);
}

namespace Keltro.Game;

using Keltro.Net;
using Pelmora.Engine;
using SlotGame;

/// <summary>A bubble with the picture of somebody who clapped for the player, and a word of praise.</summary>
public class WinCongrats : Component
{
    public Text congratsText;
    public Animator animator;

    /// <summary>What can be said.</summary>
    public string[] congrats = [];

    /// <summary>How the bubble can rise.</summary>
    public string[] animTriggers = [];
    public Image picture;

    DownloadSystem.ID download;

    public void Set(int pic, string? url)
    {
        if (congrats.Length > 0)
            congratsText.Content = Chance.Pick(congrats);
        if (animTriggers.Length > 0)
            animator.SetTrigger(Chance.Pick(animTriggers));
        picture.SetPicture(null);
        if (string.IsNullOrEmpty(url))
            ProfileIconSystem.Instance.GetAsync(pic, ShowPicture);
        else
            download = DownloadSystem.Instance.GetSprite(url, ShowPicture);
    }

    protected override void OnDisable()
    {
        if (!download.IsEmpty)
            DownloadSystem.InstanceOrNull?.Abort(download);
        download = default;
        picture.OrNull()?.SetPicture(null);
    }

    void ShowPicture(Sprite? sprite)
    {
        if (IsActiveAndEnabled)
            picture.SetPicture(sprite);
    }
}

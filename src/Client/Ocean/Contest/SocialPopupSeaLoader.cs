/*
 * Shows one sea on the voting tab, with its picture, its owner's icon and name, and animator flags
 * for the stage of the vote. ResetData empties it for the next sea, after which LoadSea and
 * AddUser fill it. A click only sets the voted flag and raises OnVote; ShowUser and Rewarded,
 * called from outside, move it on and lock the button.
 */
namespace Keltro.Popup;

using Keltro.UI;
using Pelmora.Engine;

/// <summary>Another player's sea, to be voted for. Whose it is shows only after the vote.</summary>
public class SocialPopupSeaLoader : Component
{
    public const string UserFlag = "User", VotedFlag = "Voted", CompleteFlag = "Complete";

    public Button button;
    /// <summary>Each follows those of the three flags that it knows.</summary>
    public Animator[] anims = [];
    public ImageLoader loader, iconLoader;
    public Text nickText;
    public float fadeInDuration = 0.3f;

    internal string id = "";

    public event Action<SocialPopupSeaLoader>? OnVote;

    public void ResetData()
    {
        id = nickText.Content = "";
        button.Interactable = true;
        foreach (ImageLoader picture in (ImageLoader[])[loader, iconLoader])
        {
            // A fade still running would go on changing the colour that is cleared below, so it is
            // ended first.
            Tweens.Kill(picture.Image);
            picture.Clear();
            picture.sprite = null;
            picture.color = Color.Clear;
        }
        foreach (string flag in (string[])[UserFlag, VotedFlag, CompleteFlag])
            Set(flag, false);
    }

    public void AddUser(string nick, string? picURL, int picNum)
    {
        nickText.Content = nick;
        // A picture address wins over picNum, which counts only when the address is null or empty.
        if (!string.IsNullOrEmpty(picURL))
        {
            iconLoader.LoadFromRemote(picURL, loaded => FadeIn(loaded, fadeInDuration));
            return;
        }
        ProfileIconSystem.Instance.GetAsync(picNum, icon =>
        {
            // The icon may arrive after this object has been destroyed.
            if (!this.Exists())
                return;
            iconLoader.SetSprite(icon);
            FadeIn(iconLoader, fadeInDuration);
        });
    }

    public void LoadSea(string seaURL) => loader.LoadFromRemote(seaURL, loaded => FadeIn(loaded, fadeInDuration));

    public void OnClick()
    {
        Set(VotedFlag, true);
        OnVote?.Invoke(this);
    }

    public void ShowUser()
    {
        button.Interactable = false;
        Set(UserFlag, true);
    }

    public void Rewarded()
    {
        button.Interactable = false;
        Set(CompleteFlag, true);
    }

    internal static void FadeIn(ImageLoader loaded, float duration)
    {
        loaded.color = Color.Clear;
        // Without a sprite the image stays transparent, so a picture that failed to load doesn't
        // show as a blank box.
        if (loaded.sprite is not null)
            loaded.Image!.TweenFade(1, duration);
    }

    protected override void Awake() => button.clicked.Add(OnClick);

    void Set(string flag, bool value)
    {
        foreach (Animator anim in anims.Where(anim => anim.Has(flag, ParameterKind.Bool)))
            anim.SetBool(flag, value);
    }
}

namespace Keltro.Popup;

using Keltro.UI;
using Pelmora.Contract;
using Pelmora.Engine;

public sealed class TestProfileCard : Component
{
    public ImageLoader picture;
    public Text account;
    public Button button;
    public Text buttonText;

    string pictureUrl = "";

    public void Show(TestProfileData profile)
    {
        buttonText.Content = profile.name.Split(' ')[0].ToUpperInvariant();
        account.Content = $"{profile.name}\n{(profile.level > 0 ? $"Level {profile.level}" : "No account yet")}";
        pictureUrl = profile.picture;
    }

    protected override void Start()
    {
        if (pictureUrl != "")
            picture.LoadFromRemote(pictureUrl);
    }
}

/*
 * Shows the version and user ID, which can be copied for support, and opens the help pages.
 * UpdateContent fills both lines, and Copy takes them from the same Message. The licence texts are
 * read once in Init and handed to the popup through OnLicenseClick.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;

/// <summary>Help, and what support wants to know first.</summary>
public sealed class GameSettingPopupHelp : BaseGameSettingPopupLayer
{
    const string VERSION = "VERSION: ";
    const string USER_ID = "USER ID: ";

    public Text userIdText;

    /// <summary>Gets the text of all licences.</summary>
    [NotAuthored] public Action<string>? OnLicenseClick;

    readonly List<string> licenses = [];
    /// <summary>
    /// Set by UpdateContent, so Message is complete only after that has run.
    /// </summary>
    string msgVersion = "";
    string msgID = "";

    string Message => $"{msgVersion}\n{msgID}";

    /// <summary>
    /// Adds to the list without emptying it, so a second call would show each notice twice.
    /// </summary>
    public override void Init() => licenses.AddRange(LicenseNotices.Read());

    public override IEnumerator UpdateContent()
    {
        msgVersion = VERSION + AppService.ApplicationVersion + AssetBundleSystem.Instance.DisplayVersion;
        msgID = USER_ID + MyInfo.ID;
        userIdText.Content = Message;
        yield break;
    }

    public void Copy() => Message.CopyToClipboard();

    public void GoToFanpage() => AppService.GoToFanpage();

    public void OpenTermsOfService() => AppService.OpenTermsOfService();

    public void OpenFAQ() => AppService.OpenFAQ();

    public void OpenPrivacyPolicy() => AppService.OpenPrivacyPolicy();

    public void AskDonar() => AppService.SendEmailToSupport("");

    public void OpenGDPR() => AppService.OpenGDPR();

    public void DeleteAccount() => Popups.DeleteAccount();

    public void OpenLicense()
    {
        // Shuffles the list itself, so it has to come before the texts are joined.
        ShuffleLicense();
        OnLicenseClick?.Invoke(string.Concat(licenses.Select(license => license + "\n\n\n")));
    }

    /// <summary>Nobody comes first every time.</summary>
    public void ShuffleLicense() => licenses.Shuffle();
}

/*
 * Sends the server a new picture when Facebook has just supplied one or when the present one can't
 * be shown; otherwise it succeeds without a request. The player's own profile changes only after
 * the server has agreed.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Auth;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Platform;
using Keltro.User;

/// <summary>Sees to it that the player has a picture: that of Facebook, or one of the game's own.</summary>
public sealed class ProfileFirstPicLoadingItem(int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    /// <summary>Instead of a number, for a picture from elsewhere.</summary>
    const int NoNumber = -1;

    /// <summary>
    /// A picture address counts only while Facebook is connected. With an unknown number and an
    /// address but no connection, the picture is missing.
    /// </summary>
    static bool IsPictureMissing(MyProfile profile) =>
        ProfileIconSystem.Instance.Get(profile.PicNum) is null && (profile.PicUrl.Length == 0 || !AccountSystem.IsFacebookConnected);

    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        MyProfile profile = MyInfo.Profile;
        (string nick, int number, string url) = (profile.Nick, 0, "");
        int sentNumber;
        // Takes the details out of the system, so a failure below has to put them back.
        FacebookProfileInfo? facebook = PlatformLoginSystem.Instance.ConsumeFacebookProfileInfo();
        // For a Facebook picture the server gets -1, while the local number stays 0. In the other
        // case both get the same number and an empty address.
        if (facebook is not null)
            (nick, url, sentNumber) = (facebook.nick, facebook.picUrl, NoNumber);
        else if (IsPictureMissing(profile))
            sentNumber = number = profile.LoadPicNum();
        else
        {
            result.success = true;
            yield break;
        }
        IRequest<ClientResponse> request = NetworkSystem.HTTPRequester.ProfileSet(nick, sentNumber, url);
        yield return request.WaitForResponse();
        result.success = request.isSuccess;
        if (request.isSuccess)
        {
            profile.Update(nick, number, url);
            yield break;
        }
        result.error = request.data?.error;
        // Kept for another attempt, which would otherwise find nothing to consume.
        if (facebook is not null)
            PlatformLoginSystem.Instance.SaveFacebookProfileInfo(facebook);
    }
}

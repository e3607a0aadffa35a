/*
 * Prepares profile replies with a chosen VIP class and progress. Both SetupProfileResponse
 * overloads end in _SetupProfileResponse, which fills in the VIP parts and hands the reply to
 * FakeHttpRequester. LoadProfile then requests it as a game would and updates MyInfo.VipClass, so
 * a set-up must come before it to have an effect on the player.
 */
namespace Keltro.Net;

using System.Collections;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Server.Data;

/// <summary>Makes up a profile in any VIP class.</summary>
public sealed class FakeProfileDataLoader : FakeService<FakeProfileDataLoader>
{
    public void SetupProfileResponse(long xp, long nextXp, VipClassType vipClass, VipResetData[]? vipReset) =>
        _SetupProfileResponse(new ProfileData(), xp, nextXp, vipClass, vipReset);

    public void SetupProfileResponse(ProfileData originData, long xp, long nextXp, VipClassType vipClass, VipResetData[]? vipReset)
    {
        // A copy, because the VIP fields are written next and the caller's profile must stay as it
        // is. A field that isn't listed here doesn't reach the reply.
        ProfileData copy = new()
        {
            nick = originData.nick,
            pic_num = originData.pic_num,
            pic_url = originData.pic_url,
            level = originData.level,
            seas = originData.seas,
            max_win = originData.max_win,
            tot_win = originData.tot_win,
            clap_sent = originData.clap_sent,
        };
        _SetupProfileResponse(copy, xp, nextXp, vipClass, vipReset);
    }

    /// <summary>
    /// Writes into the profile that it is given and puts it into the reply without copying.
    /// </summary>
    public void _SetupProfileResponse(ProfileData profileData, long xp, long nextXp, VipClassType vipClass, VipResetData[]? vipReset)
    {
        profileData.vip = new VipData { vip_class = (int)vipClass, xp = xp, next_xp = nextXp };
        profileData.vip_benefit = VipTable.Benefits;
        profileData.vip_reset = vipReset;
        FakeHttpRequester.Instance.LoadedProfileResponse = new ProfileResponse { data = profileData };
    }

    /// <summary>Gives the player the VIP standing that was set up last.</summary>
    public IEnumerator LoadProfile()
    {
        // A failed request, or a reply without a profile, leaves the player's standing unchanged.
        FakeRequest<ProfileResponse> request = FakeHttpRequester.Instance.Profile();
        yield return request.WaitBehindIndicator();
        if (request.isSuccess && request.data!.data is { } profile)
            MyInfo.VipClass.Update(profile.vip, profile.vip_reset, profile.vip_benefit);
    }
}

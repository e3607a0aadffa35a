namespace orvane.Client.TZService;

using Keltro.Net;
using orvane.Client.Util;

/// <summary>The network gives each business its own id for a person, so the former publisher's has to be asked for.</summary>
public sealed class OrvaneTZFaceBook() : LoggingChannel("1", "facebook", "1002", "FacebookKey")
{
    const string ERROR = "Error :: ";

    protected override string? ChannelId => Player.TZFaceBookCID;

    protected override string? LinkId => Player.TZFaceBookLinkCID;

    protected override string? SubId => Player.TZFaceBookBusinessCID;

    public override void FakeLogin(Action<bool> callback) => Facebook.Activate(() =>
    {
        void readIds() => GetTZFBCID(id => callback(TakeIds(id)));
        if (Facebook.IsLoggedIn)
            readIds();
        else
            Facebook.Client.LogInWithReadPermissions([], _ =>
            {
                if (Facebook.IsLoggedIn)
                    readIds();
                else
                    callback(TakeIds(ERROR));
            });
    });

    /// <summary>Answers with null when the former publisher's app doesn't know the player.</summary>
    public static void GetTZFBCID(Action<string?> callback) => Facebook.Client.API("GET", "me/ids_for_business", answer => callback(answer.Error != ""
        ? ERROR + answer.Error
        : JsonTexts.TryRead<OrvaneFB[]>(answer.ResultDictionary?.GetValueOrDefault("data"))
            ?.FirstOrDefault(entry => entry?.app?.id == ServerSettings.Current.FacebookBusinessAppId)?.id));

    public static void SetTZFBCID(Action<bool> callback)
    {
        if (Facebook.UserId == Player.TZFaceBookCID)
            callback(true);
        else
            BackendService.WriteData("TZFBCID", Player.TZFaceBookCID, callback);
    }

    protected override void StoreChannelId(Action<bool> done) => SetTZFBCID(done);

    static bool TakeIds(string? businessId)
    {
        if (businessId?.Contains(ERROR, StringComparison.Ordinal) == true)
        {
            Player.TZFaceBookCID = Player.TZFaceBookLinkCID = "";
            return false;
        }
        Player.TZFaceBookCID = string.IsNullOrEmpty(businessId) ? Facebook.UserId : businessId;
        Player.TZFaceBookLinkCID = Facebook.UserId;
        Player.TZFaceBookBusinessCID = Facebook.Token;
        return true;
    }
}

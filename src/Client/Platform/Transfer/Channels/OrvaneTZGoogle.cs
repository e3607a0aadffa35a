namespace orvane.Client.TZService;

using orvane.Client.Util;
using Pelmora.Contract;

public sealed class OrvaneTZGoogle() : LoggingChannel("5", "google", "1001", "GoogleKey")
{
    readonly IPlayGamesClient client = PlayGames.Prepare();

    protected override string? ChannelId => Player.TZGoogleCID;

    public override void FakeLogin(Action<bool> callback)
    {
        void finish(bool isSuccess)
        {
            Player.TZGoogleCID = isSuccess ? client.UserId : "";
            if (!isSuccess)
                Util.LoginPlatformForTZ = Platform.None;
            callback(isSuccess);
        }
        if (client.IsSignedIn)
            client.GetAnotherServerAuthCode(_ => finish(true));
        else
            client.SignIn((isSuccess, _) => finish(isSuccess));
    }

    public void SetTZGoogleCID(Action<bool> callback) => BackendService.WriteData("TZGoogleCID", Player.TZGoogleCID = client.UserId, callback);

    protected override IdentityCall CurrentIdentity() => Identities.Google(client.ServerAuthCode);

    protected override void GetIdentity(Action<IdentityCall> done) => client.GetAnotherServerAuthCode(code => done(Identities.Google(code)));

    protected override void StoreChannelId(Action<bool> done) => SetTZGoogleCID(done);

    protected override OrvaneTZTransferResult MasterFailure(BackendReply error) => OrvaneTZTransferResult.Of(error);
}

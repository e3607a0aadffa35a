namespace orvane.Client.TZService;

using orvane.Client.Util;

using Code = Result.ErrorCode;
using State = OrvaneTZServiceState;

/// <summary>A transfer by any channel but the PC portal.</summary>
/// <param name="logs">Null for the channels that write none.</param>
sealed class MobileTransfer(IOrvaneTZService channel, IOrvaneTZLogService? logs, Action<OrvaneTZTransferResult> callback) : TransferRun(callback)
{
    public void Begin()
    {
        if (channel is OrvaneTZTZPCAuth)
            channel.FakeLogin(Step(Code.TZPCTransferFail, State.Fail, () => Hand(OrvaneTZTransferResult.Of(Code.Success, State.Success))));
        else
            channel.FakeLogin(Step(Code.TZServiceLoginFail, State.Fail, () =>
            {
                logs?.SendTZLog20();
                GetDeviceId(() => channel.GetTransferInfoFromCID(GoOn));
            }));
    }

    void GoOn(State state)
    {
        switch (state)
        {
            case State.TransferAlready:
                channel.CreateOrvane(Step(Code.TZServiceLoginFail, state, () => AskTerms(state, () => Hand(AlreadyMoved()))));
                break;
            case State.TransferNotYet:
                JoinMaster(channel.LinkToMasterID, result => Finish(result, "1"));
                break;
            case State.TransferNeeded:
                channel.CreateOrvane(Step(Code.TZCanNotCreateOrvane, state, () =>
                    OrvaneTZService.SetMasterID(Step(Code.TZCanNotSetMaster, state, () =>
                        OrvaneTZService.LinkMasterID(Step(Code.TZCannotLinkMaster, state, () => channel.GetTZPIDFromCID(AskAgreement)))))));
                break;
            case State.NewlyCreated:
                channel.CreateOrvane(Step(Code.TZServiceLoginFail, state, () => Welcome(DescribeNewcomer())));
                break;
            default:
                Abort(OrvaneTZTransferResult.Of(Code.TZCanNotGetCID, State.Fail));
                break;
        }
    }

    void AskAgreement(OrvaneTZTransferResult result)
    {
        if (!result.IsSuccess())
        {
            Abort(OrvaneTZTransferResult.Of(Code.TZCanNotGetCID, State.TransferNeeded, Code.TZCannotLinkMaster));
            return;
        }
        OrvaneTZService.GetTZTransferAgreeInfo(result, hasAgreed =>
        {
            result.ServiceState = State.TransferNeeded;
            logs?.SendTZLog40(result);
            if (hasAgreed)
                Welcome(result);
            else
                OrvaneTZService.GetTransferAgreement(Step(Code.TZCancleTransferAgree, State.TransferNeeded, () =>
                {
                    logs?.SendTZLog40(result);
                    Welcome(result);
                }));
        });
    }

    void Welcome(OrvaneTZTransferResult result) => AskTermsAnew(result.ServiceState, () =>
    {
        logs?.SendTZLog50(result, null);
        Finish(result, "0");
    });

    void Finish(OrvaneTZTransferResult result, string sendcode)
    {
        result.sendcode = sendcode;
        logs?.SendTZLog62(result);
        Hand(result);
    }

    static OrvaneTZTransferResult DescribeNewcomer()
    {
        Info.TZPlayerInfo player = OrvaneTZService.Player;
        OrvaneTZTransferResult result = OrvaneTZTransferResult.Of(Code.Success, State.NewlyCreated, Code.TZNewUser);
        result.orvane_PID = Util.BackendPlayerID;
        result.AccessToken = OrvaneTZService.TempToken;
        result.GameCode = OrvaneTZService.GetTZGameCode();
        result.orvane_MID = OrvaneTZService.mID;
        result.TitleID = BackendService.TitleId;
        (result.Sid, result.Ctype) = Util.LoginPlatformForTZ switch
        {
            Platform.Google or Platform.IosGoogle => (player.TZGoogleCID, "google"),
            Platform.FaceBook => (player.TZFaceBookCID, "facebook"),
            Platform.IosGameCenter => (player.TZiOSGameCenterCID, "gamecenter"),
            Platform.IosApple => (player.TZiOSAppleCID, "SignInWidthApple"),
            _ => (null, null),
        };
        return result;
    }
}

namespace orvane.Client.TZService;

using Code = Result.ErrorCode;
using State = OrvaneTZServiceState;

/// <summary>A transfer by the PC portal, which writes no logs.</summary>
sealed class PortalTransfer(OrvaneTZPalqo portal, Action<OrvaneTZTransferResult> callback) : TransferRun(callback)
{
    public void Begin(string? token) => portal.FakeLogin(AfterPortalLogin(() => GetDeviceId(() => portal.GetTransferInfoFromCID(GoOn))), token);

    public void Begin(string id, string password) => portal.FakeLogin(HandAfterPortal, id, password);

    void GoOn(State state)
    {
        switch (state)
        {
            case State.TransferAlready:
                Action<bool> afterLogin = Step(Code.TZServiceLoginFail, state, () => AskTerms(state, () => HandAfterPortal(AlreadyMoved())));
                portal.LoginPlatform(login => afterLogin(login.IsSuccess()), null);
                break;
            case State.TransferNotYet:
                JoinMaster(portal.LinkToMasterID, result =>
                {
                    result.sendcode = "3";
                    Hand(result);
                });
                break;
            case State.NewlyCreated:
                OrvaneTZService.Player.TZPID = OrvaneTZService.CreateOrvaneMID();
                OrvaneTZService.SetMasterIDPalqo(Step(Code.TZCanNotSetMaster, state, () => portal.LoginPlatform(Welcome, null)));
                break;
            default:
                Abort(OrvaneTZTransferResult.Of(state == State.TransferNeeded ? Code.TZNeedTransfer : Code.TZCanNotGetCID, state));
                break;
        }
    }

    void Welcome(OrvaneTZTransferResult login)
    {
        if (!login.IsSuccess())
        {
            OrvaneTZTransferResult failure = OrvaneTZTransferResult.Of(Code.TZCanNotCreateOrvane, State.NewlyCreated);
            failure.Message = login.Message;
            Abort(failure);
            return;
        }
        OrvaneTZService.LinkMasterID(Step(Code.TZCannotLinkMaster, State.NewlyCreated, () => AskTermsAnew(State.NewlyCreated, () =>
        {
            login.sendcode = "2";
            login.ServiceState = State.NewlyCreated;
            HandAfterPortal(login);
        })));
    }
}

namespace orvane.Client.TZService;

using orvane.Client.Util;
using orvane.Client.WebView;

using Code = Result.ErrorCode;
using State = OrvaneTZServiceState;

/// <summary>One transfer or link on its way to its one answer, and the steps that all of them have.</summary>
class TransferRun(Action<OrvaneTZTransferResult> callback)
{
    /// <summary>For the answer of a step: goes on when it has worked, and else ends with that code.</summary>
    public Action<bool> Step(Code failure, State state, Action next) => isSuccess =>
    {
        if (isSuccess)
            next();
        else
            Abort(OrvaneTZTransferResult.Of(failure, state));
    };

    public Action<OrvaneTZTransferResult> AfterPortalLogin(Action next) => login =>
    {
        if (login.IsSuccess())
            next();
        else
            HandAfterPortal(login);
    };

    /// <summary>A channel whose accounts have all moved: at most the terms are still to be accepted.</summary>
    public void ConfirmLastPlayer()
    {
        if (OrvaneHost.HasLastPlayerAcceptedTerms)
            Hand(AlreadyMoved());
        else
            AskTerms(State.TransferAlready, () => Hand(AlreadyMoved()));
    }

    /// <param name="form">Ends the name of the call that tells the transfer server.</param>
    public void Link(string form, string sendcode, Action<Action<State>> getLinkInfo, Action<Action<OrvaneTZTransferResult>> link) =>
        GetDeviceId(() => getLinkInfo(state =>
        {
            if (state == State.LinkAvailable)
                link(result => Report(form, sendcode, result));
            else
                Abort(OrvaneTZTransferResult.Of(RefusalOf(state), state, state == State.NewlyCreated ? Code.TZAlreadyLink : null));
        }));

    protected static OrvaneTZTransferResult AlreadyMoved() => OrvaneTZTransferResult.Of(Code.TZAlreadyTransfer, State.TransferAlready);

    protected void Hand(OrvaneTZTransferResult result) => callback(result);

    protected void HandAfterPortal(OrvaneTZTransferResult result)
    {
        Util.PalqoIDToken = null;
        Hand(result);
    }

    /// <summary>Clears first, so that the caller can begin anew from within his callback.</summary>
    protected void Abort(OrvaneTZTransferResult result)
    {
        OrvaneTZService.InitTZData();
        Hand(result);
    }

    protected void GetDeviceId(Action next) => OrvaneTZService.GetTZDeviceID(Step(Code.TZCanNotGetDeviceID, State.None, next).Invoke);

    /// <summary>The player has a master account: the channel is linked to it.</summary>
    protected void JoinMaster(Action<Action<OrvaneTZTransferResult>> link, Action<OrvaneTZTransferResult> finish) =>
        OrvaneTZService.LoginToOrvaneMaster(Step(Code.TZCannotLinkMaster, State.TransferNotYet, () => link(result =>
        {
            result.ServiceState = State.TransferNotYet;
            if (result.IsSuccess())
                AskTerms(State.TransferNotYet, () => finish(result));
            else
                Abort(result);
        })));

    protected void AskTermsAnew(State state, Action next)
    {
        OrvaneHost.ForgetTerms();
        AskTerms(state, next);
    }

    /// <summary>Goes on at once when the player has accepted them before.</summary>
    protected void AskTerms(State state, Action next)
    {
        if (OrvaneHost.HasAcceptedTerms)
        {
            next();
            return;
        }
        PageEnd end = new();
        WebView.ShowWebView(WebViewMode.TermsInfo, WebViewSettings.ForQuestion(hasTitleBar: true), answer =>
        {
            if (!end.IsReachedBy(answer))
                return;
            if (answer == WebState.Fail)
                OrvaneHost.ForgetTerms(ofLastPlayerToo: Util.LoginPlatformForTZ == Platform.IosGoogle);
            Step(Code.TZCancleTermsInfo, state, next)(answer == WebState.Success);
        });
    }

    static Code RefusalOf(State state) => state switch
    {
        State.TransferAlready => Code.TZAlreadyTransfer,
        State.TransferNotYet => Code.TZAlreadyExistLinkedInfo,
        State.TransferNeeded => Code.TZNeedTransfer,
        State.NewlyCreated => Code.TZNewUser,
        State.LinkAlready => Code.TZAlreadyLink,
        _ => Code.TZLinkFail,
    };

    void Report(string form, string sendcode, OrvaneTZTransferResult link)
    {
        if (!link.IsSuccess())
        {
            Hand(link);
            return;
        }
        link.sendcode = sendcode;
        link.TitleID = BackendService.TitleId;
        link.ServiceState = State.LinkAvailable;
        TransferCalls.UpdateChannelInfo(form, link, (isDone, reply) =>
        {
            OrvaneTZTransferResult refusal = OrvaneTZTransferResult.Of(Code.TZAlreadyExistLinkedInfo, State.LinkAvailable);
            refusal.Message = reply;
            if (isDone)
                Hand(link);
            else
                Abort(refusal);
        });
    }
}

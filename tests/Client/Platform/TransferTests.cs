/*
 * Checks moving a player's account to the new service and linking further channels to it, against
 * the server and sign-in pages that StandInTest sets up. Profile picks the person who signs in,
 * and with that the kind of account found; Cancels, Declines and Intercept make a step go wrong.
 * Transfer and Link wrap the callback calls in Await, which also fails a test when a call answers
 * twice or not at all.
 */
namespace Pelmora.Tests;

using orvane.Client.TZService;
using orvane.Client.Util;

using Code = orvane.Client.Result.ErrorCode;
using Platform = orvane.Client.Util.Platform;
using State = orvane.Client.TZService.OrvaneTZServiceState;

public sealed class TransferTests : StandInTest
{
    [Theory]
    [InlineData(Platform.FaceBook, "Marina", State.NewlyCreated, 910012, "0", "20 50 62")]
    [InlineData(Platform.FaceBook, "Finn", State.TransferNeeded, 100000, "0", "20 40 40 50 62")]
    [InlineData(Platform.Google, "Coral", State.TransferNeeded, 100000, "0", "20 40 50 62")]
    [InlineData(Platform.PCFaceBook, "Coral", State.TransferNeeded, 100000, "0", "")]
    [InlineData(Platform.Palqo, "Marina", State.NewlyCreated, 100000, "2", "")]
    public void An_account_moves_once(Platform channel, string profile, State state, int detail, string sendcode, string stages)
    {
        // The profile has to be set before the transfer, because the sign-in looks it up by the
        // start of its name when it is asked.
        Profile = profile;
        OrvaneTZTransferResult result = Transfer(channel);

        Assert.Equal((Code.Success, state, detail, sendcode), (result.Code, result.ServiceState, result.DetailCode, result.sendcode));
        // Migration events carry their stage number in parentheses, so the part after the first
        // one is the stage. Joined, they show the order: Finn on FaceBook passes 40 twice, and
        // Palqo reports no stage.
        Assert.Equal(stages, string.Join(' ', Events.Where(line => line.StartsWith("orvane_migration", StringComparison.Ordinal)).Select(line => line.Split('(', ')')[1])));
        Assert.Equal("Terms of Service", Pages[^1]);
        // A repeat is refused, and the player ID read after it is still the one from the first
        // transfer.
        Assert.Equal((Code.TZAlreadyTransfer, result.orvane_PID), (Transfer(channel).Code, Util.BackendPlayerID));
    }

    [Theory]
    [InlineData(Platform.Google, "1")]
    [InlineData(Platform.Palqo, "3")]
    public void A_second_channel_joins_the_account_that_has_moved(Platform channel, string sendcode)
    {
        Profile = "Coral";
        string account = Transfer(Platform.FaceBook).orvane_PID!;
        // The second transfer uses another channel but the same person, so it finds the moved
        // account and returns the same player ID. The old ID T1003 and the new one then lead to
        // each other in both directions.
        OrvaneTZTransferResult result = Transfer(channel);

        Assert.Equal((State.TransferNotYet, sendcode, account), (result.ServiceState, result.sendcode, result.orvane_PID));
        Assert.Equal(account, Await<OrvaneTZPIDResult>(done => OrvaneTZService.GetOrvanePIDFromTZPID("T1003", done)).PID);
        Assert.Equal("T1003", Await<OrvaneTZPIDResult>(done => OrvaneTZService.GetTZPIDFromOrvanePID(account, done)).PID);
    }

    [Theory]
    [InlineData("/signin/", Code.TZServiceLoginFail)]
    [InlineData("/deviceKeys/", Code.TZCanNotGetCID)]
    [InlineData("/channelKeys/", Code.TZCanNotGetCID)]
    [InlineData("GetMobileUserInfo", Code.TZCanNotGetCID)]
    [InlineData("login_with", Code.TZCanNotCreateOrvane)]
    [InlineData("GetMasterOpenID", Code.TZCanNotSetMaster)]
    [InlineData("/link", Code.TZCannotLinkMaster)]
    [InlineData("tr_agreement", Code.TZCancleTransferAgree)]
    [InlineData("/pages/terms", Code.TZCancleTermsInfo)]
    public void Whichever_step_fails_the_caller_is_told(string lost, Code expected)
    {
        // Finn has an old account to transfer, so his run goes through the agreement page as well
        // as the sign-in, key, master and terms steps, and each of the listed paths is reached.
        Profile = "Finn";
        Intercept(lost);

        Assert.Equal(expected, Transfer(Platform.FaceBook).Code);
        // No temporary token may outlive a failed transfer.
        Assert.Null(OrvaneTZService.TempToken);
    }

    [Fact]
    public void Every_channel_answers_once_whatever_happens()
    {
        // Round 0 cancels the dialogs and pages, round 1 closes just the terms page, and round 2
        // loses every request, since each URL contains a slash.
        foreach (int round in (int[])[0, 1, 2])
        {
            Cancels = round == 0;
            Declines = "Terms of Service";
            if (round == 2)
                Intercept("/");
            foreach (Platform channel in Enum.GetValues<Platform>())
            {
                // With just the terms page closed, TZPCAuth is the one channel whose transfer
                // still succeeds.
                Assert.Equal(round == 1 && channel == Platform.TZPCAuth, Transfer(channel).IsSuccess());
                // The condition short-circuits, so Link is not called in round 1 and has to fail
                // in the other two.
                Assert.True(round == 1 || !Link(channel).IsSuccess());
            }
        }
    }

    [Theory]
    [InlineData(Platform.FaceBook, "1")]
    [InlineData(Platform.Google, "1")]
    [InlineData(Platform.Palqo, "3")]
    public void A_free_channel_is_linked_once(Platform channel, string sendcode)
    {
        OrvaneTZTransferResult result = Link(channel);

        Assert.Equal((Code.Success, State.LinkAvailable, sendcode), (result.Code, result.ServiceState, result.sendcode));
        Assert.Equal(Code.TZAlreadyLink, Link(channel).Code);
    }

    /// <summary>
    /// Palqo is called with an extra argument, the other channels without it. Await lets the host
    /// run before it looks for the answer.
    /// </summary>
    OrvaneTZTransferResult Transfer(Platform channel) => Await<OrvaneTZTransferResult>(done =>
    {
        if (channel == Platform.Palqo)
            OrvaneTZService.TransferToOrvane(channel, done, "");
        else
            OrvaneTZService.TransferToOrvane(channel, done);
    });

    OrvaneTZTransferResult Link(Platform channel) => Await<OrvaneTZTransferResult>(done =>
    {
        if (channel == Platform.Palqo)
            OrvaneTZService.LinkPlatform(channel, done, "");
        else
            OrvaneTZService.LinkPlatform(channel, done);
    });
}

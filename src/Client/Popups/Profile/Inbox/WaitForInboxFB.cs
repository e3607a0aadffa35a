/*
 * Ends a wait with either a Facebook profile or a connection result, stored before the wait is
 * completed so that whoever resumes can read it.
 */
namespace Keltro.Popup;

using Keltro.Platform;
using SlotGame.CustomYield;
using Connection = Keltro.Auth.AccountSystem.PlatformConnectionResult;

/// <summary>Waits for the player's Facebook profile, or for the connection to it.</summary>
public class WaitForInboxFB : Generic<WaitForInboxFB>
{
    public FBUser? Me { get; private set; }

    public Connection FBResult { get; private set; }

    public void Done(FBUser? me)
    {
        Me = me;
        if (me is null)
            Fail("FBUser null");
        else
            Done();
    }

    public void Done(Connection result)
    {
        FBResult = result;
        // A result that asks for a restart cancels the wait, even SuccessAndRestart; results not
        // named here fail it.
        if (result is Connection.AlreadyConnected or Connection.Success)
            Done();
        else if (result is Connection.SuccessAndRestart or Connection.FailedAndRestart or Connection.Canceled)
            Cancel();
        else
            Fail("Failed");
    }
}

/*
 * Shows an error with one button and carries out the action its label names. Initialize stores the
 * action and the callback and derives the label from the action. Close then closes the dialog,
 * calls the callback and last loads a scene or exits the app.
 */
namespace Keltro.Popup;

using Keltro.Scene;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Tells that something failed. The label of its one button says what happens next.</summary>
public sealed class ErrorPopup : PopupBehaviour
{
    public Text messageText;
    public Text buttonText;
    ActionType actionType;
    Action? onClose;

    /// <summary>
    /// None leaves it at closing the dialog, with "OK" on the button.
    /// </summary>
    public enum ActionType
    {
        None,
        Lobby,
        Intro,
        Exit,
    }

    public void Initialize(string message, ActionType actionType, Action? onClose)
    {
        this.actionType = actionType;
        this.onClose = onClose;
        messageText.Content = message;
        buttonText.Content = actionType switch
        {
            ActionType.Lobby => "TO LOBBY",
            ActionType.Intro => "RELOAD",
            ActionType.Exit => "EXIT",
            _ => "OK",
        };
    }

    /// <summary>Pressing again while the dialog fades away does nothing more.</summary>
    public override void Close()
    {
        base.Close();
        (Action? callback, ActionType action) = (onClose, actionType);
        (onClose, actionType) = (null, ActionType.None);
        // Runs on local copies with the fields already cleared, so a callback that calls Close
        // again triggers neither itself nor the action twice.
        callback?.Invoke();
        if (action == ActionType.Intro)
            SceneSystem.LoadIntro();
        else if (action == ActionType.Lobby)
            SceneSystem.LoadLobby();
        else if (action == ActionType.Exit)
            AppService.ExitApp();
    }
}

/*
 * Serves as an alert with one button or as a question with two. Alert and Confirm first call Show,
 * then SetAnswers, which needs the actionType that Show stored to choose the label. OK and NO
 * close the popup before they call their own callback, so onClose is heard first and a scene load
 * comes last. The flag isAnswered lets only the first answer count, until SetAnswers clears it for
 * the next use.
 */
namespace Keltro.Popup;

using Keltro.Scene;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Shows a message with one button, or asks a question with two.</summary>
public sealed class WarningPopup : PopupBackable
{
    public Text messageText;

    /// <summary>On the single button.</summary>
    public Text buttonText;
    public Text positivieText;
    public Text negativeText;

    /// <summary>Over the objects "Title_Network" and "Title_Basic".</summary>
    public VisibleToggle titleToggle;
    public Text titleText;
    public SceneObject closeButton;
    public SceneObject singelButton;

    /// <summary>Holds the positive and the negative button.</summary>
    public SceneObject confirmButtons;

    ActionType actionType;
    Action? onOK;
    Action? onNO;
    Action? onClose;
    /// <summary>
    /// Set in Close, and read by OK and NO before they call it; otherwise they would stop at their
    /// own closing.
    /// </summary>
    bool isAnswered;

    public enum ActionType
    {
        None,
        Lobby,
        Intro,
    }

    public enum TitleType
    {
        None,
        Network,
        Basic,
    }

    public void Alert(
        string message, ActionType actionType, TitleType titleType, string titleMessage,
        bool useCloseButton, Action? onOK, Action? onClose, string? okText)
    {
        // Without a close button the back key is off too, which leaves the single button as the
        // way out.
        allowBackButton = useCloseButton;
        Show(message, actionType, titleType, titleMessage, useCloseButton, isQuestion: false);
        SetAnswers(onOK, null, onClose, okText, "");
    }

    public void Confirm(
        string message, string titleMessage, bool useCloseButton,
        Action? onOK, Action? onNO, Action? onClose, string? okText, string? noText)
    {
        // The back key can stay on whether or not there is a close button, since GoBack finds an
        // answer for both cases.
        allowBackButton = true;
        // A question without a title text shows no title object at all.
        TitleType titleType = string.IsNullOrEmpty(titleMessage) ? TitleType.None : TitleType.Basic;
        Show(message, ActionType.None, titleType, titleMessage, useCloseButton, isQuestion: true);
        SetAnswers(onOK, onNO, onClose, okText, noText);
    }

    public void OK()
    {
        if (isAnswered)
            return;
        // Pressing OK runs onClose, then onOK, then the scene load. Closing first also marks the
        // popup as answered, so a second press returns above.
        Close();
        onOK?.Invoke();
        if (actionType == ActionType.Intro)
            SceneSystem.LoadIntro();
        else if (actionType == ActionType.Lobby)
            SceneSystem.LoadLobby();
    }

    public void NO()
    {
        if (isAnswered)
            return;
        Close();
        onNO?.Invoke();
    }

    /// <summary>Pressing again while the dialog fades away does nothing more.</summary>
    public override void Close()
    {
        base.Close();
        // The base is called each time, but onClose only once.
        if (isAnswered)
            return;
        isAnswered = true;
        onClose?.Invoke();
    }

    /// <summary>The back key means no where nothing else would let the player out of a question.</summary>
    public override void GoBack()
    {
        // With a close button, going back is a plain close: onClose runs and onNO doesn't.
        if (confirmButtons.ActiveSelf && !closeButton.ActiveSelf)
            NO();
        else
            Close();
    }

    void Show(string message, ActionType actionType, TitleType titleType, string titleMessage, bool useCloseButton, bool isQuestion)
    {
        this.actionType = actionType;
        singelButton.SetActive(!isQuestion);
        confirmButtons.SetActive(isQuestion);
        closeButton.SetActive(useCloseButton);
        messageText.Content = message;
        // Only the Basic title takes its text from the caller; titleMessage is dropped for the
        // other types.
        titleText.Content = titleType == TitleType.Basic ? titleMessage : "";
        if (titleType == TitleType.None)
            titleToggle.TurnOff();
        else
            titleToggle.TurnOnByNameInMultiple($"Title_{titleType}");
    }

    void SetAnswers(Action? onOK, Action? onNO, Action? onClose, string? okText, string? noText)
    {
        this.onOK = onOK;
        this.onNO = onNO;
        this.onClose = onClose;
        isAnswered = false;
        // A scene action overrules okText: with Lobby, "GO" still reads "TO LOBBY". Both buttons
        // get the label, as Show leaves just one of them visible.
        buttonText.Content = positivieText.Content = actionType switch
        {
            ActionType.Lobby => "TO LOBBY",
            ActionType.Intro => "RELOAD",
            _ => okText ?? "",
        };
        negativeText.Content = noText ?? "";
    }
}

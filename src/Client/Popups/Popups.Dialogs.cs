namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>The dialogs that come with the program, so that they can tell of trouble before anything is loaded.</summary>
public static partial class Popups
{
    const string RESOURCES_ERROR = "ErrorPopup";
    const string RESOURCES_WARNING = "WarningPopup";
    const string ERROR_CODE_SESSID = "invalid sessid";
    const string ERROR_MSG_SESSID = "Your session has expired.";

    /// <summary>Tells what went wrong. When the session is no longer valid, the game starts anew whatever was asked for.</summary>
    public static PopupObject<ErrorPopup> Error(string errorMsg, ErrorPopup.ActionType fallbackActionType, Action? onClose = null)
    {
        bool isExpired = errorMsg == ERROR_CODE_SESSID;
        string message = isExpired ? ERROR_MSG_SESSID : ErrorSentences.Of(errorMsg);
        ErrorPopup.ActionType action = isExpired ? ErrorPopup.ActionType.Intro : fallbackActionType;
        return OpenDialog<ErrorPopup>(RESOURCES_ERROR, onClose, popup => popup.Initialize(message, action, onClose));
    }

    public static PopupObject<ErrorPopup> NetworkError(ErrorPopup.ActionType actionType, Action? onClose = null) =>
        Error("Unstable Network Connection.", actionType, onClose);

    /// <summary>A message with one button.</summary>
    public static PopupObject<WarningPopup> Warning(
        string message, WarningPopup.ActionType actionType, WarningPopup.TitleType titleType, string titleMessage,
        bool useCloseButton, Action? onOK = null, Action? onClose = null, string okText = "OK") =>
        OpenDialog<WarningPopup>(RESOURCES_WARNING, onClose, popup =>
            popup.Alert(ErrorSentences.Of(message), actionType, titleType, titleMessage, useCloseButton, onOK, onClose, okText));

    /// <summary>A question.</summary>
    public static PopupObject<WarningPopup> WarningConfirm(
        string message, string titleMessage, bool useCloseButton,
        Action? onOK = null, Action? onNO = null, Action? onClose = null, string okText = "YES", string noText = "NO") =>
        OpenDialog<WarningPopup>(RESOURCES_WARNING, onClose, popup =>
            popup.Confirm(message, titleMessage, useCloseButton, onOK, onNO, onClose, okText, noText));

    /// <summary>
    /// Each waits until the one before is answered, since somebody may wait for that answer. One that can't be shown counts
    /// as closed.
    /// </summary>
    static PopupObject<T> OpenDialog<T>(string resourcePath, Action? onClose, Action<T> initialize) where T : PopupBehaviour
    {
        PopupObject<T>? popup = PopupSystem.Instance.Open<T>(resourcePath);
        return popup?.OnInitialize(initialize).OnError(onClose).Cache().Async().AfterPrevious()
            ?? throw new InvalidOperationException($"No room for {resourcePath} in the popup queue");
    }
}

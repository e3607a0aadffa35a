/*
 * Takes a picture of the sea and sends the part the player has framed. CaptureMode shows the bare
 * sea, Capture asks for a screenshot, and EditModeRoutine shrinks it into the frame and then
 * allows dragging and pinching. Submit passes through CheckSea to SubmitRoutine, which reads the
 * framed part from the screen, sends it and closes the popup, or returns to framing on failure.
 * IsEditMode steers the parent's Close, and cachedBottomY must be read in Awake before the bar is
 * first moved.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Keltro.Util;
using Nibo.Interaction;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The contest's camera: takes a picture of the living sea, lets the player frame it, and hands it in.</summary>
public class SocialPopupCapture : Component
{
    public const string UNTITLED = "UNTITLED";
    public const int JPG_QUALITY = 75;
    public const string WARNING_MSG =
        "This Sea Aquaruim has been already\n        submitted to contest for this week.\n        \n        Do you wish to cancel submitted\n        screenshot and replace to new one?";

    public Ease sizeTweenEase = Ease.Linear, bottomTweenEase = Ease.Linear;
    public float sizeTweenDuration = 0.5f;
    public float sizeTweeStartDelay = 0.1f;
    public float bottomTweenDelay = 0.3f;
    public float uploadCompleteDelay = 1.5f;
    public float minScale, maxScale;
    public float bottomHideY = 200;
    public SceneObject captureScreen, submitContainer, frameCanvas, submitUI, submitComplete;
    public UIDragableObject dragObject;
    public GestureScale gesture;
    public Image seaImage;
    public AspectFitter frameRatioFitter, screenShotRatioFitter;
    public Transform frameTL, frameBR;
    public RectTransform bottom;
    public TextField inputText;
    public Text uploadTitleText;

    internal SocialPopup Parent;
    Texture? screenShot;
    Routine? editRoutine;
    /// <summary>
    /// Resting height of the bottom bar. CaptureMode sets the bar bottomHideY lower, and edit mode
    /// slides it back here.
    /// </summary>
    float cachedBottomY;

    public bool IsEditMode { get; private set; }

    RectTransform Shot => seaImage.RectTransform;

    /// <summary>
    /// Serves both the first entry and the way back from framing, so it undoes all that edit mode
    /// has set up.
    /// </summary>
    public void CaptureMode()
    {
        IsEditMode = false;
        SceneObject.SetActive(true);
        dragObject.SetRootCanvas(GetComponentInParent<Canvas>());
        AllowFraming(false);
        // The routine and the tweens are stopped before the reset below, or they would go on
        // moving what it has just put in place.
        StopRoutine(editRoutine);
        Parent.HideBG();
        Parent.HideLobbyUI();
        Tweens.Kill(bottom);
        Tweens.Kill(Shot);
        bottom.AnchoredPosition = bottom.AnchoredPosition with { Y = cachedBottomY - bottomHideY };
        Shot.LocalScale = Vector3.One;
        // Edit mode leaves the picture with centred anchors and a fixed size, so it has to be
        // stretched over the screen again.
        Shot.Stretch();
        captureScreen.SetActive(true);
        submitContainer.SetActive(false);
        ClearScreenShot();
    }

    public void Clear()
    {
        // Without this, clearing a camera that wasn't open would bring up the lobby's bars and
        // background for nothing.
        if (!SceneObject.ActiveSelf)
            return;
        IsEditMode = false;
        SceneObject.SetActive(false);
        Parent.ShowBG();
        Parent.ShowLobbyUI();
        ClearScreenShot();
        AllowFraming(false);
    }

    public void Capture()
    {
        captureScreen.SetActive(false);
        // Hidden so that the button isn't in the picture; EditModeRoutine brings it back.
        Parent.HideCloseButton();
        // The picture arrives later, when this component may be destroyed. Then OrNull gives null
        // and no routine starts.
        ScreenshotSystem.Instance.Take(picture => editRoutine = this.OrNull()?.StartRoutine(EditModeRoutine(picture)));
    }

    public void Submit() => CheckSea(inputText.Content);

    public void SubmitWithoutTitle() => CheckSea(UNTITLED);

    protected override void Awake()
    {
        cachedBottomY = bottom.AnchoredPosition.Y;
        gesture.OnInit += (_, _) =>
        {
            // Two fingers would drag as well as scale, so a drag under way is ended and none can
            // begin until the gesture is over.
            dragObject.Lock = true;
            dragObject.StopDrag();
        };
        gesture.OnMove += (_, _) => Pinch();
        gesture.OnEnd += () => dragObject.Lock = false;
    }

    /// <summary>The picture always fills the frame, or the popup's own ground would be handed in.</summary>
    protected override void LateUpdate()
    {
        // The picture is held in the frame only while framing is allowed; otherwise this would
        // fight the tweens of edit mode.
        if (!dragObject.Enabled)
            return;
        RectTransform frame = frameRatioFitter.RectTransform;
        // Half of what the picture has over the frame on each axis: 970 wide in a frame of 485 may
        // move 242.5 to either side. A smaller picture gets 0 and stays centred.
        Vector2 play = Vector2.Max(Vector2.Zero, Shot.Size * Shot.LocalScale.X - frame.Size) / 2;
        Shot.AnchoredPosition = Vector2.Clamp(Shot.AnchoredPosition, frame.AnchoredPosition - play, frame.AnchoredPosition + play);
    }

    void AllowFraming(bool isOn) => dragObject.Enabled = gesture.Enabled = isOn;

    void Pinch()
    {
        float scale = Shot.LocalScale.X * gesture.ScaleMultiplier;
        // With both limits at 0 the scale is free.
        if (minScale > 0 || maxScale > 0)
            scale = Math.Min(Math.Max(scale, minScale), maxScale);
        Shot.LocalScale = new Vector3(scale, scale, 1);
    }

    void ClearScreenShot()
    {
        // The image lets go of the sprite before the texture under it is destroyed.
        seaImage.Sprite = null;
        screenShot?.Destroy();
        screenShot = null;
    }

    IEnumerator EditModeRoutine(Texture picture)
    {
        Parent.ShowCloseButton();
        Parent.ShowBG();
        screenShot = picture;
        IsEditMode = true;
        submitContainer.SetActive(true);
        seaImage.Sprite = ImageLoader.ConvertToSprite(picture, 0.5f, 0.5f);
        frameRatioFitter.ratio = Parent.thumnailSize.X / Parent.thumnailSize.Y;
        screenShotRatioFitter.ratio = picture.Width / (float)picture.Height;
        // The sizes read below come from the ratio fitters, which get time here to take up their
        // new ratios.
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(sizeTweeStartDelay);
        ShowSubmitUI(true);
        inputText.Content = "";
        bottom.TweenAnchoredY(cachedBottomY, sizeTweenDuration).SetDelay(bottomTweenDelay).SetEase(bottomTweenEase);
        // Read while the picture is still stretched. With the anchors joined, SizeDelta is the
        // size itself, so the picture doesn't jump before it shrinks.
        Vector2 size = Shot.Size;
        Shot.AnchorMin = Shot.AnchorMax = new Vector2(0.5f);
        Shot.SizeDelta = size;
        Shot.TweenSize(screenShotRatioFitter.RectTransform.Size, sizeTweenDuration).SetEase(sizeTweenEase);
        yield return Shot.TweenMove(screenShotRatioFitter.Transform.Position, sizeTweenDuration).SetEase(sizeTweenEase);
        // Only now, as dragging or clamping during the tweens would pull against them.
        AllowFraming(true);
    }

    void ShowSubmitUI(bool isOn)
    {
        submitUI.SetActive(isOn);
        submitComplete.SetActive(false);
    }

    /// <summary>
    /// Both ways of submitting come through here. A sea that already has a picture this week is
    /// sent only after the player agrees to replace it.
    /// </summary>
    void CheckSea(string title)
    {
        if (Parent.IsUploadedSea(MyInfo.Ocean.CurrentSeaID))
            Popups.Warning(WARNING_MSG, WarningPopup.ActionType.None, WarningPopup.TitleType.Basic, "REPLACE PICTURE?", true, () => StartRoutine(SubmitRoutine(title)));
        else
            StartRoutine(SubmitRoutine(title));
    }

    IEnumerator SubmitRoutine(string title)
    {
        float begin = Clock.Now;
        AllowFraming(false);
        // The crop is read from the screen, so the frame and the submit controls must be gone and
        // a frame drawn without them first.
        frameCanvas.SetActive(false);
        ShowSubmitUI(false);
        Parent.HideCloseButton();
        yield return Wait.EndOfFrame;
        Texture cropped = GetCroppedScreenShot();
        byte[] file = PictureFile.Jpeg(cropped, JPG_QUALITY);
        cropped.Destroy();
        uploadTitleText.Content = title = string.IsNullOrWhiteSpace(title) ? UNTITLED : title;
        // Shown before the answer is known; on failure ShowSubmitUI takes it down again.
        submitComplete.SetActive(true);
        frameCanvas.SetActive(true);
        Popups.ShowLoading(true);
        IRequest<ClientResponse> request = NetworkSystem.HTTPRequester.VoteCapture(MyInfo.Ocean.CurrentSeaID, title, file);
        yield return request.WaitForResponse();
        // Counts from the start of the submission: an answer after 0.4 seconds leaves the message
        // up for 1.1 more. A failure doesn't wait.
        while (request.isSuccess && Clock.Now - begin < uploadCompleteDelay)
            yield return null;
        Popups.HideLoading();
        if (request.isSuccess)
        {
            // Must come before Close, which would otherwise go back to the camera instead of
            // leaving.
            IsEditMode = false;
            Parent.Close();
            yield break;
        }
        // The screenshot and the typed title are still there, so the player can try again.
        ShowSubmitUI(true);
        AllowFraming(true);
        Parent.ShowCloseButton();
        Parent.ErrorPopup(request.ErrorText(), false);
    }

    Texture GetCroppedScreenShot()
    {
        Camera camera = PopupSystem.Instance.Camera;
        Vector3 topLeft = camera.WorldToScreen(frameTL.Position), bottomRight = camera.WorldToScreen(frameBR.Position);
        // Screen Y grows upward: corners at (100, 700) and (585, 380) give 485 by 320, measured
        // from the lower left at (100, 380).
        int width = (int)(bottomRight.X - topLeft.X), height = (int)(topLeft.Y - bottomRight.Y);
        return ScreenshotSystem.GetScreenShot(new Rect(topLeft.X, bottomRight.Y, width, height));
    }
}

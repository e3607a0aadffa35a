/*
 * Shows a keno win with the sound and display of its win type, and plays its balls one after
 * another. Initialize has to come first, as it copies the balls and resets the flags; ShowBall
 * then starts PlayBalls, which sets isEndBallShow when it is through. Close merely starts a
 * routine that waits for that flag, so ShowBall must run even when there are no balls.
 */
namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>A big win that parades its hits as balls. It doesn't close before all of them have come.</summary>
[Plays(Calls = [nameof(ShowBall)])]
public class KenoWinPopup : BigWinPopup
{
    public RectTransform ballRoot;

    /// <summary>Lets a touch anywhere end the popup, except that of a grand jackpot.</summary>
    public TouchCatcher? emptyGraphic;

    /// <summary>Seconds between two balls.</summary>
    public float ballShowTime = 0.2f;

    /// <summary>Seconds for which the last ball is seen when the player has hurried the popup.</summary>
    public float closeDelayTime = 0.4f;

    public DisplayInfo commonHitDisplay = new();
    public DisplayInfo commonJackpotDisplay = new();
    public WinDisplayInfo[] winDisplayList = [];
    public SoundPlayer? minorJackpotSound;
    public SoundPlayer? majorJackpotSound;
    public SoundPlayer? grandJackpotSound;

    readonly List<KenoWinPopupBall> ballList = [];
    bool isEndBallShow;
    float ballShowTimeRef;
    bool onBtnClicked;
    SoundPlayer? winSoundOriginBuffer;
    Routine? closing;

    /// <summary>
    /// The values follow neither the number of hits nor an offset from it: HIT_5 is 0 but HIT_2 is
    /// 5. Compare by name, and don't calculate a win type.
    /// </summary>
    public enum WinType
    {
        HIT_5 = 0,
        HIT_6 = 1,
        HIT_7 = 2,
        HIT_8 = 3,
        HIT_9 = 4,
        HIT_2 = 5,
        HIT_3 = 6,
        HIT_4 = 7,
        JACKPOT_MINOR = 15,
        JACKPOT_MAJOR = 16,
        JACKPOT_GRAND = 17,
        NONE = 18,
    }

    public static bool IsJackpot(WinType winType) => winType is WinType.JACKPOT_MINOR or WinType.JACKPOT_MAJOR or WinType.JACKPOT_GRAND;

    public virtual void Initialize(long coins, WinType winType, List<KenoWinPopupBall> referenceBalls, bool vibrate, WinSoundInfo? winSoundInfo)
    {
        // Comes before the base's Initialize, so that whatever this does with winSoundOrigin
        // already sees the sound of this win.
        SetWinSound(winType);
        Initialize(coins, true, null, vibrate, winSoundInfo);
        SetRaycastToWinType(winType);
        SetWinDisplay(winType);
        ballList.Clear();
        ballList.AddRange(referenceBalls);
        isEndBallShow = onBtnClicked = false;
        ballShowTimeRef = ballShowTime;
        closing = null;
    }

    public void ShowBall() => StartRoutine(PlayBalls());

    public override void OnConfirm()
    {
        // Set before the base acts on the click, because CloseAfterBalls reads it to decide on the
        // extra delay.
        onBtnClicked = true;
        base.OnConfirm();
    }

    public override void Close()
    {
        // Drops the pauses still to come, but not the one that is running. With five balls 0.2
        // seconds apart and Close at 0.3, the third ball comes at 0.4 as planned, and the last two
        // come together with it.
        if (!isEndBallShow)
            ballShowTimeRef = 0;
        // Further calls while the popup closes start no second routine; Initialize clears the
        // field for the next win.
        closing ??= StartRoutine(CloseAfterBalls());
    }

    static void SetDisplayActive(bool isOn, DisplayInfo display)
    {
        foreach (SceneObject part in display.objects)
            part.SetActive(isOn);
    }

    void SetWinSound(WinType winType)
    {
        // Remembers the ordinary sound before a jackpot first replaces it, so that a later win
        // without a jackpot gets it back. A jackpot that has no sound of its own leaves
        // winSoundOrigin as it is.
        winSoundOriginBuffer ??= winSoundOrigin;
        winSoundOrigin = winType switch
        {
            WinType.JACKPOT_GRAND => grandJackpotSound,
            WinType.JACKPOT_MAJOR => majorJackpotSound,
            WinType.JACKPOT_MINOR => minorJackpotSound,
            _ => winSoundOriginBuffer,
        } ?? winSoundOrigin;
    }

    void SetRaycastToWinType(WinType winType) => emptyGraphic?.Enabled = winType != WinType.JACKPOT_GRAND;

    void SetWinDisplay(WinType winType)
    {
        SetDisplayActive(!IsJackpot(winType), commonHitDisplay);
        SetDisplayActive(IsJackpot(winType), commonJackpotDisplay);
        // Goes through the whole list, so that the parts of an earlier win are switched off as
        // well.
        foreach (WinDisplayInfo info in winDisplayList)
            SetDisplayActive(info.winType == winType, info.display);
    }

    IEnumerator PlayBalls()
    {
        foreach (KenoWinPopupBall ball in ballList)
        {
            ball.Transform.SetParent(ballRoot, false);
            ball.Play();
            if (ballShowTimeRef > 0)
                yield return Wait.Seconds(ballShowTimeRef);
        }
        isEndBallShow = true;
    }

    IEnumerator CloseAfterBalls()
    {
        while (!isEndBallShow)
            yield return null;
        if (onBtnClicked)
            yield return Wait.Seconds(closeDelayTime);
        base.Close();
    }

    [AuthoredRecord]
    public class DisplayInfo
    {
        public SceneObject[] objects = [];
    }

    [AuthoredRecord]
    public class WinDisplayInfo
    {
        public WinType winType;
        public DisplayInfo display = new();
    }
}

/*
 * Fills one notice panel that has two faces, one for an unlocked slot and one for a win, and
 * reports when its button is pressed. Set has to come before Open, as it picks the face and stores
 * the data that CollectButton, the click handler and the picture callbacks rely on. A press hides
 * the buttons and hands the stored data to OnCollect. Pictures are asked for in Set and arrive
 * through callbacks, which drop them if other data have been stored since.
 */
namespace Keltro.Game;

using System.Globalization;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Tells of one great win of another player, or of a slot that somebody has opened, with a button to clap.</summary>
public class WinNoti : Component
{
    const string UnlockType = "unlock";
    const int ButtonClap = 3;

    public CanvasGroup canvasGroup;
    [Plays("Open", "Close")] public Animator animator;

    public SceneObject normalRoot;
    public Text normalNicknameText;
    public Text winText;
    public Image slotThumbnale;
    public Image normalUserThumbnale;
    public Button normalCollectButton;
    public SceneObject hugewin;
    public SceneObject megawin;
    public SceneObject epicwin;
    public SceneObject jackpot;

    public SceneObject unlockRoot;
    public Text unlockNicknameText;
    public Image unlockUserThumbnale;
    public Button unlockCollectButton;

    public SoundPlayer winSound;
    public SoundPlayer clickSound;

    NotiData? data;

    public event Action<NotiData>? OnCollect;

    public bool Interactable
    {
        get => canvasGroup.interactable;
        // Both flags are written together, so reading the first in the getter tells of the second
        // as well.
        set => canvasGroup.interactable = canvasGroup.blocksTouches = value;
    }

    /// <summary>The button of the face that shows.</summary>
    public Button CollectButton => data?.type == UnlockType ? unlockCollectButton : normalCollectButton;

    public void Set(NotiData data)
    {
        this.data = data;
        // A press on the notice before has hidden both buttons; without this the next one could
        // not be clapped for.
        SetButtons(true);
        bool isUnlock = data.type == UnlockType;
        unlockRoot.SetActive(isUnlock);
        normalRoot.SetActive(!isUnlock);
        if (isUnlock)
            unlockNicknameText.Content = data.nick ?? "";
        else
            ShowWin(data);
        ShowUser(data);
    }

    public void Open()
    {
        winSound.Play();
        // The trigger is named after the method, so renaming Open or Close would also change what
        // the animator is asked for.
        animator.SetTrigger(nameof(Open));
    }

    public void Close() => animator.SetTrigger(nameof(Close));

    public void OnCollectButtonClick()
    {
        KeltroGameLog.Quenlo.ButtonSlot(ButtonClap);
        clickSound.Play();
        // Hidden before the event goes out, so one notice can't be pressed twice. Set brings them
        // back.
        SetButtons(false);
        if (data is not null)
            OnCollect?.Invoke(data);
    }

    void ShowWin(NotiData data)
    {
        // At most one of the four shows; a type that matches none leaves all of them off.
        hugewin.SetActive(data.type == "huge");
        megawin.SetActive(data.type == "mega");
        epicwin.SetActive(data.type == "epic");
        jackpot.SetActive(data.type == "jp");
        normalNicknameText.Content = data.nick ?? "";
        winText.Content = data.win.ToComma();
        // Emptied first, or the last slot's picture would stand beside the new name until the icon
        // arrives.
        slotThumbnale.SetPicture(null);
        // A sid that is no number leaves slotID at 0, and the icon is then asked for under 0.
        _ = int.TryParse(data.sid, CultureInfo.InvariantCulture, out int slotID);
        SlotIconSystem.Instance.GetAsync(slotID, icon => ShowIfCurrent(data, slotThumbnale, icon));
    }

    void ShowUser(NotiData data)
    {
        normalUserThumbnale.SetPicture(null);
        unlockUserThumbnale.SetPicture(null);
        if (string.IsNullOrEmpty(data.url))
            ProfileIconSystem.Instance.GetAsync(data.pic, Show);
        else
            DownloadSystem.Instance.GetSprite(data.url, Show);

        void Show(Sprite? picture)
        {
            // Both faces get the picture, whichever is showing, so there is no need to ask for the
            // type here.
            ShowIfCurrent(data, normalUserThumbnale, picture);
            ShowIfCurrent(data, unlockUserThumbnale, picture);
        }
    }

    /// <summary>A picture may arrive when the next win is being told.</summary>
    void ShowIfCurrent(NotiData asked, Image image, Sprite? picture)
    {
        // If A's picture arrives after Set has stored B, data is B and asked is A, so the picture
        // is dropped. A null picture leaves the image empty.
        if (!IsDestroyed && data == asked && picture is not null)
            image.SetPicture(picture);
    }

    void SetButtons(bool value)
    {
        normalCollectButton.SceneObject.SetActive(value);
        unlockCollectButton.SceneObject.SetActive(value);
    }
}

/*
 * Lets the player pick a picture from pages of icons and type a new nick, and stores both in his
 * profile on Save. Open builds the sorted icon list, fills the pages and then the dots, in that
 * order, since SetPageIndicator needs both. A tap on an icon only records its index in
 * selectedInfoIndex; nothing reaches the profile before Save. Letters are filtered as they are
 * typed, and every complaint shares one panel that hides itself after a while.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>Where the player changes his nick and picture. The profile popup sends them.</summary>
public class GameProfilePopupEdit : Component
{
    const int PicturesOnAPage = 10;
    /// <summary>
    /// Serves both as "no icon picked" in selectedInfoIndex and as the picture number of an icon
    /// that has an address instead.
    /// </summary>
    const int None = -1;
    const string Rejected = "This name is not allowed here.\nPlease choose another one.";
    const string UnfitLetter = "A name takes letters and digits,\nno spaces or other signs.";
    const string NoName = "Without a new name\nyou keep the old one.";

    [Plays("Stay", "Open", "Close")] public Animator animator;
    public TextField inputField;
    public Button leftButton;
    public Button rightButton;
    public ListView listView;
    public GameProfilePopupEditIconPage pageRef;
    public VisibleToggle pageIndicatorRef;
    public RectTransform pageIndicatorRoot;
    public float pageMoveTime = 0.6f;
    public SceneObject warningPanel;
    public Text warningText;
    public float warningDuration = 3;

    readonly List<GameProfilePopupEditIconPage> pages = [];
    readonly List<VisibleToggle> pageIndicators = [];
    readonly List<UserIconInfo> userIconInfos = [];
    /// <summary>
    /// An index into the sorted userIconInfos, so it is only valid until that list is built again;
    /// Open resets it first.
    /// </summary>
    int selectedInfoIndex = None;
    FacebookStateInfo fbInfo = new();
    Action? onSaved;
    Action? onClosed;
    Routine? warning;

    /// <summary>
    /// False while the animator is in any other state, such as Stay or Close.
    /// </summary>
    public bool IsOpened => animator.IsActiveAndEnabled && animator.State == "Open";

    /// <summary>
    /// Judges single UTF-16 units: an emoji stored as a surrogate pair is refused half by half.
    /// Combining marks and signs such as ^ and © count too.
    /// </summary>
    public static bool IsEmoji(char letter) => char.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark
        or UnicodeCategory.Surrogate or UnicodeCategory.ModifierSymbol or UnicodeCategory.OtherSymbol;

    /// <returns>The null character for one that a nick mustn't have.</returns>
    public static char OnValidateInput(string text, int charIndex, char addedChar) =>
        char.IsPunctuation(addedChar) || char.IsWhiteSpace(addedChar) || addedChar == '\uFFFD' || IsEmoji(addedChar) ? '\0' : addedChar;

    /// <summary>The current picture, then one with an address, then the numbers from the highest down.</summary>
    public static int Sort(UserIconInfo a, UserIconInfo b) => (b.IsCurrent, b.url.Length > 0, b.pic).CompareTo((a.IsCurrent, a.url.Length > 0, a.pic));

    public void Open(FacebookStateInfo fbInfo, Action? onSaved, Action? onClosed)
    {
        this.fbInfo = fbInfo;
        this.onSaved = onSaved;
        this.onClosed = onClosed;
        selectedInfoIndex = None;
        SetupPage();
        SetupPageIndicators();
        // The filter is off while the stored nick is put in, so TakeLetter can't refuse or
        // complain about its letters.
        inputField.Filter = null;
        inputField.Content = MyInfo.Profile.Nick;
        inputField.Filter = TakeLetter;
        // An editor that has already left Stay gets its content refreshed without the animation
        // being triggered.
        if (animator.State == "Stay")
            animator.SetTrigger("Open");
        warningPanel.SetActive(false);
    }

    public void Close()
    {
        listView.onTargetIndexChanged -= SetPageIndicator;
        inputField.Filter = null;
        inputField.Deactivate();
        if (IsOpened)
            animator.SetTrigger("Close");
        // Cleared before the call, so a second Close, even one made by the listener itself,
        // doesn't report again.
        Action? listener = onClosed;
        onClosed = null;
        listener?.Invoke();
    }

    public void Edit()
    {
        KeltroGameLog.Quenlo.AccountNameEdit();
        inputField.Activate();
    }

    public void Save()
    {
        KeltroGameLog.Quenlo.AccountProfileSave();
        MyProfile mine = MyInfo.Profile;
        // An empty field means the old nick is kept.
        string nick = inputField.Content.Length > 0 ? inputField.Content : mine.Nick;
        // With no icon tapped and the same nick there is nothing to store, so the editor closes
        // and onSaved isn't called. Tapping any icon counts as a change, even the current one.
        if (selectedInfoIndex == None && nick == mine.Nick)
        {
            Close();
            return;
        }
        UserIconInfo picture = selectedInfoIndex == None ? new(mine.PicUrl, mine.PicNum) : userIconInfos[selectedInfoIndex];
        mine.Save(nick, picture.pic, picture.url);
        onSaved?.Invoke();
    }

    public void Warning() => Warn(Rejected);

    public void GoToLeft() => GoToPage(listView.TargetIndex - 1);

    public void GoToRight() => GoToPage(listView.TargetIndex + 1);

    public void GoToPage(int index) => listView.GoTo(index, pageMoveTime);

    /// <summary>
    /// Expects an index that exists in pages. With three pages, index 0 hides the left arrow and
    /// index 2 the right one; a single page hides both.
    /// </summary>
    public void SetPageIndicator(int index)
    {
        pages[index].Reset(selectedInfoIndex);
        for (int i = 0; i < pageIndicators.Count; i++)
            pageIndicators[i].IsOn = i == index;
        leftButton.SceneObject.SetActive(index > 0);
        rightButton.SceneObject.SetActive(index < pageIndicators.Count - 1);
    }

    protected override void OnEnable()
    {
        leftButton.clicked.Add(GoToLeft);
        rightButton.clicked.Add(GoToRight);
        inputField.changed.Add(OnNameChanged);
    }

    protected override void OnDisable()
    {
        leftButton.clicked.Remove(GoToLeft);
        rightButton.clicked.Remove(GoToRight);
        inputField.changed.Remove(OnNameChanged);
    }

    /// <summary>The icons never change in number, so pages are made once and filled anew.</summary>
    void SetupPage()
    {
        userIconInfos.Clear();
        // The profile's own address wins over the one from Facebook. Either is offered only while
        // logged in there.
        string address = MyInfo.Profile.PicUrl.Length > 0 ? MyInfo.Profile.PicUrl : fbInfo.fbUser?.pic_url ?? "";
        if (fbInfo.isLoggedIn && address.Length > 0)
            userIconInfos.Add(new(address, None));
        userIconInfos.AddRange(ProfileIconSystem.Instance.AssetKeys.Select(number => new UserIconInfo("", number)));
        userIconInfos.Sort(Sort);

        // Detached while the pages are rebuilt and GoToFirst runs, because the dots may not exist
        // yet; SetupPageIndicators sets the first page by hand afterwards. Removing before adding
        // also keeps a repeated Open from subscribing twice.
        listView.onTargetIndexChanged -= SetPageIndicator;
        // Leaves room for the one extra picture with an address: 29 numbered icons give 3 pages
        // for up to 30 entries, and 30 give 4 pages.
        while (pages.Count <= ProfileIconSystem.Instance.AssetCount / PicturesOnAPage)
        {
            GameProfilePopupEditIconPage page = pageRef.CopyObject(listView.Transform);
            page.SceneObject.SetActive(true);
            pages.Add(page);
            listView.AddItem(page.RectTransform);
        }
        for (int i = 0; i < pages.Count; i++)
            pages[i].Setup(i, userIconInfos, index => selectedInfoIndex = index);
        listView.GoToFirst();
        listView.onTargetIndexChanged += SetPageIndicator;
    }

    void SetupPageIndicators()
    {
        while (pageIndicators.Count < pages.Count)
        {
            // A copy for each dot, so its click handler keeps its own page number. Dots are kept
            // between openings, and so get their handler once.
            int index = pageIndicators.Count;
            VisibleToggle dot = pageIndicatorRef.CopyObject(pageIndicatorRoot);
            dot.SceneObject.SetActive(true);
            dot.GetComponent<Button>()?.clicked.Add(() => GoToPage(index));
            pageIndicators.Add(dot);
        }
        SetPageIndicator(0);
    }

    char TakeLetter(string text, int charIndex, char addedChar)
    {
        char taken = OnValidateInput(text, charIndex, addedChar);
        if (taken == '\0')
            Warn(UnfitLetter);
        return taken;
    }

    void OnNameChanged(string name)
    {
        // Typing again takes down only the message about the empty name; another warning stays for
        // its full time.
        if (name.Length == 0)
            Warn(NoName);
        else if (warningText.Content == NoName)
            warningPanel.SetActive(false);
    }

    void Warn(string why)
    {
        warningText.Content = why;
        // Otherwise the earlier timer would hide the new message too soon: with 3 seconds each, a
        // warning raised 2 seconds after another would vanish after 1.
        StopRoutine(warning);
        warning = StartRoutine(WarningRoutine());
    }

    IEnumerator WarningRoutine()
    {
        warningPanel.SetActive(true);
        yield return Wait.Seconds(warningDuration);
        warningPanel.SetActive(false);
    }
}

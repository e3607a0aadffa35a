/*
 * Closes a mission with an answer: whether the player wants the details. The button component at
 * the foot passes the choice to Close(bool), which stores it and goes on to the plain Close, where
 * the callback hears it. A plain Close on its own answers false.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Tells what a sea's story is about. Each sea brings its own.</summary>
public class SeaMissionPopup : PopupBackable
{
    Action<bool>? onDetailView;
    bool showDetail;

    public void Initialize(Action<bool>? onDetailView)
    {
        this.onDetailView = onDetailView;
        showDetail = false;
    }

    public void Close(bool showDetail)
    {
        this.showDetail = showDetail;
        Close();
    }

    public override void Close()
    {
        onDetailView?.Invoke(showDetail);
        // Cleared so that a second Close cannot answer again.
        onDetailView = null;
        base.Close();
    }
}

/// <summary>The foot of a mission: what the story pays, and the ways on.</summary>
public class SeaMissionPopupButton : Component
{
    public SceneObject progressRoot, completeRoot;
    public Text rewardText;
    public Button detailButton, closeButton;

    public void OnDetailClick() => Answer(true);

    public void OnCloseClick() => Answer(false);

    public void SetButtonsInteractable(bool isOn) => detailButton.Interactable = closeButton.Interactable = isOn;

    protected override void Awake()
    {
        detailButton.clicked.Add(OnDetailClick);
        closeButton.clicked.Add(OnCloseClick);
    }

    protected override void OnEnable()
    {
        bool isTold = MyInfo.Ocean.CurrentStar == MyOcean.MAX_STARS;
        completeRoot.SetActive(isTold);
        progressRoot.SetActive(!isTold);
        rewardText.Content = MyInfo.Ocean.CurrentSeaStory.GetAllRewards().ToComma();
        SetButtonsInteractable(true);
    }

    void Answer(bool showDetail)
    {
        // Both buttons go dead before the popup closes, so a quick second click gives no second
        // answer; OnEnable revives them. The component must sit below a SeaMissionPopup.
        SetButtonsInteractable(false);
        GetComponentInParent<SeaMissionPopup>()!.Close(showDetail);
    }
}

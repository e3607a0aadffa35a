namespace Pelmora.DevTools;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>
/// A scene that tries out one popup, panel or service. It has no title screen before it, so it loads what it needs by itself, and
/// keeps its buttons disabled meanwhile.
/// </summary>
public abstract class BaseTestScene : Component
{
    const int Passes = 3;

    Button[] allButtons = [];

    public bool IsLoading { get; private set; }

    protected static FakeHttpRequester Fake => FakeHttpRequester.Instance;

    protected static BaseLoadingItem[] GetRewardLoadingItems() =>
    [
        new LoginLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.FishBookList(), LoadingRequests.Profile(), new ABFishLoadingItem(),
        new ABFishIconLoadingItem(), new ProfileIconLoadingItem(), new SlotIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem(),
    ];

    /// <summary>Ends when all is loaded, or when it has failed three times; the scene goes on with what there is.</summary>
    protected IEnumerator SetupAndLoad(params BaseLoadingItem[] steps)
    {
        SDKConfig.Initialize(SDKConfig.SDKType.Dev);
        ClosePopupInEdit();
        GetAllButtons();
        yield return JustLoad(steps);
    }

    /// <summary>A further load, after <see cref="SetupAndLoad"/>.</summary>
    protected IEnumerator JustLoad(params BaseLoadingItem[] steps)
    {
        IsLoading = true;
        SetButtonInteractable(false);
        yield return Load(steps);
        SetButtonInteractable(true);
        IsLoading = false;
    }

    protected void SetButtonInteractable(bool value)
    {
        foreach (Button button in allButtons)
            if (button.Exists())
                button.Interactable = value;
    }

    protected override void Update()
    {
        if (Input.WasBackPressed)
            BackButtonSystem.Instance.Back();
    }

    static IEnumerator Load(BaseLoadingItem[] steps)
    {
        bool hasFailed = true;
        for (int pass = 0; pass < Passes && hasFailed; pass++)
        {
            hasFailed = false;
            yield return TestSteps.RunOnce(steps, _ => hasFailed = true);
        }
    }

    void ClosePopupInEdit()
    {
        PopupBehaviour[] editingPopups = [.. GetComponentsInChildren<PopupBehaviour>()];
        foreach (PopupBehaviour popup in editingPopups)
            popup.SceneObject.SetActive(false);
    }

    void GetAllButtons() => allButtons = [.. GetComponentsInChildren<Button>()];
}

/*
 * Opens the purchase popup for each product the player may own, as a first purchase or a repeated
 * one. A button calls LoadAnd, which makes the fake pass, loads the missions and opens the popup,
 * in that order. Closing the popup calls onRefresh, which loads the same starting state again but
 * ends in ConsumeUpdateContentSubstitute and opens nothing. ReopenPurchasePopupRoutine uses that
 * last step to learn when the fresh data is in.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

public sealed class TestMissionPassPurchasePopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestMissionPassPurchasePopup>("Buying a pass, by what the player has, and whether he ever bought one", (scene, desk) =>
    {
        // Four names with two flags each make eight buttons; the flag goes in as everPurchased,
        // false for FIRST and true for AGAIN.
        foreach ((string name, Action<bool> open) in ((string, Action<bool>)[])[("FREE", scene.OpenAsFree), ("MISSION", scene.OpenAsMission), ("BOOST", scene.OpenAsBoost), ("SUPER", scene.OpenAsSuper)])
        {
            desk.Button($"{name}, FIRST", open, false);
            desk.Button($"{name}, AGAIN", open, true);
        }
    });

    public float missionPassPrice = 9.99f;
    public int purchaseEndRemainingSec = 15;

    /// <summary>
    /// Set when the popup reports itself and null again once it has closed, so it tells whether
    /// there is one to reopen.
    /// </summary>
    PopupObject<MissionPassPurchasePopup>? openedPurchasePopup;
    Action? onRefresh;
    /// <summary>
    /// Meant for one call: ReopenPurchasePopupRoutine sets it, and the refresh calls and clears it.
    /// On an ordinary close it is null, and the refresh ends without a popup.
    /// </summary>
    Action? updateContentSubstitute;

    public void OpenAsFree(bool everPurchased) => LoadAnd(everPurchased, MissionPassProductType.FreePass, OpenMissionPassPurchase);

    public void OpenAsMission(bool everPurchased) => LoadAnd(everPurchased, MissionPassProductType.MissionPass, OpenMissionPassPurchase);

    public void OpenAsBoost(bool everPurchased) => LoadAnd(everPurchased, MissionPassProductType.BoostPass, OpenMissionPassPurchase);

    public void OpenAsSuper(bool everPurchased) => LoadAnd(everPurchased, MissionPassProductType.SuperPass, OpenMissionPassPurchase);

    public void LoadMissionData(bool everPurchased, MissionPassProductType startingProduct)
    {
        MissionDataMaker maker = MissionDataMaker.Instance;
        // Only stored here, so there is no endless loop. It keeps the arguments of this call, and
        // running it comes back through this method with the same values.
        onRefresh = () => LoadAnd(everPurchased, startingProduct, ConsumeUpdateContentSubstitute);
        Fake.LoadedPurchaseMissionPassResponse = _ => new PurchaseResponse();
        // One of the three comparisons is true for the product owned; for FreePass all are false.
        maker.LoadMissionResponse(maker.NewMissionPass(
            maker.GetStep(), everPurchased, missionPassPrice, startingProduct == MissionPassProductType.MissionPass,
            startingProduct == MissionPassProductType.BoostPass, startingProduct == MissionPassProductType.SuperPass, purchaseEndRemainingSec, null));
    }

    /// <summary>What is bought doesn't stay: on closing, the player has again what he began with.</summary>
    public void OpenMissionPassPurchase() => StartRoutine(Popups.MissionPassPurchaseRoutine(true, popup => openedPurchasePopup = popup, null, null, null, () =>
    {
        openedPurchasePopup = null;
        onRefresh?.Invoke();
    }));

    public IEnumerator ReopenPurchasePopupRoutine()
    {
        if (openedPurchasePopup?.GetPopup() is not { } popup)
            yield break;
        bool waitsForRefresh = true;
        // Set before Close, because closing starts the refresh that calls it. Set later, it could
        // miss that call, and the wait below would not end.
        updateContentSubstitute = () => waitsForRefresh = false;
        popup.Close();
        yield return Wait.While(() => waitsForRefresh);
        OpenMissionPassPurchase();
    }

    public void ConsumeUpdateContentSubstitute()
    {
        updateContentSubstitute?.Invoke();
        updateContentSubstitute = null;
    }

    protected override void Start() => StartRoutine(SetupAndLoad(new LoginLoadingItem(), LoadingRequests.ExtraBenefitsButtons()));

    /// <summary>
    /// The mission request is answered with what LoadMissionData sets, so that step goes first.
    /// Calling PassSteps.LoadMission() here only creates the iterator; its request is sent when the
    /// sequence gets to it.
    /// </summary>
    void LoadAnd(bool everPurchased, MissionPassProductType owned, Action then) =>
        RoutineGroup.Create(this).Add(() => LoadMissionData(everPurchased, owned)).Add(PassSteps.LoadMission()).Add(then).Sequence();
}

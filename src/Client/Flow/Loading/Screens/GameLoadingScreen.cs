/*
 * Runs the loading screen of one slot machine. Initialize takes the slot and the poster, Enter
 * brings in poster and gauge, Execute shows the symbols before it goes on to base.Execute, and
 * Exit fades everything out. The steps write what they obtain into the GameLoadingResult through
 * callbacks. The same screen object serves one machine after another, so Initialize also clears
 * what the last one left.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Keltro.Lobby;
using Keltro.User;
using Keltro.Util;
using Pelmora.Engine;
using SlotGame.Skin;

/// <summary>The way to a machine: its poster flies from the lobby into the middle, and its symbols introduce themselves.</summary>
public sealed partial class GameLoadingScreen : GaugeLoadingScreen<GameLoadingResult>
{
    const float EXIT_DELAY = 0.05f;
    /// <summary>
    /// Twice the intro's weight for large bundles, and six times the default of the request steps.
    /// </summary>
    const int DEFAULT_AB_WEIGHT = 6;

    /// <summary>From where the gauge comes up.</summary>
    const float GaugeDepth = 200;

    public float fadeInDuration = 0.18f;
    public float fadeOutDuration = 0.18f;
    public float gaugeShowAnimation = 0.75f;
    public float symbolShowAnimation = 0.3f;
    public float posterShowAnimation = 0.6f;
    public CanvasGroup mainCanvasGroup;
    public RectTransform gaugeRoot;
    public Transform posterContainer;

    string slotID = "";
    SlotCardSkin? poster;
    float gaugeHeight;

    /// <param name="poster">Belongs to the screen from now on.</param>
    public void Initialize(string slotID, SlotCardSkin? poster, Action? onComplete)
    {
        this.slotID = slotID;
        this.poster = poster;
        // Only a numeric id sets the position: "12" gives 12, while any other text leaves the
        // former one.
        if (int.TryParse(slotID, CultureInfo.InvariantCulture, out int position))
            MyInfo.Position = position;
        if (poster.Exists())
        {
            poster.SceneObject.SetActive(true);
            poster.Interactable = false;
        }
        // For a slot without data the global skin stays as it is.
        if (MyInfo.SlotGame.GetSlotData(slotID) is { } slot)
            Skin.SetGlobalSkin(Skin.ConvertToSkinType(slot.Skin));
        symbolCanvasGroup.SceneObject.SetActive(false);
        // What a machine that couldn't be loaded has left.
        ClearSymbols();
        // A fade still running from the last use would go on changing the alpha set below.
        Tweens.Kill(mainCanvasGroup);
        mainCanvasGroup.alpha = 0;
        MyInfo.SlotGame.currentSlotID = slotID;
        // Comes last, because LoadingScreenSystem passes a callback that calls Run, and the run
        // needs the slot and poster set above.
        Initialize(onComplete);
    }

    protected override void Awake()
    {
        // Remembers the resting height before any animation. Enter starts 200 below this value and
        // returns to it, so repeated runs don't drift.
        gaugeHeight = gaugeRoot.LocalPosition.Y;
        mainCanvasGroup.alpha = 0;
        gaugeText.Content = "0%";
        gauge.Value = 0;
        ClearSymbols();
    }

    /// <summary>
    /// Covers a screen that is put away before its Exit has run, as when another one takes its
    /// place.
    /// </summary>
    protected override void OnDisable() => DestroyPoster();

    protected override IEnumerator Enter()
    {
        if (poster.Exists())
        {
            Tweens.Kill(poster.Transform);
            poster.Transform.SetParent(posterContainer, true);
            poster.Transform.LocalScale = Vector3.One;
            poster.Transform.Position = Vector3.Zero;
            poster.Transform.TweenLocalMove(Vector3.One, posterShowAnimation).SetEase(Ease.OutBack);
        }
        Tweens.Kill(gaugeRoot);
        gaugeRoot.LocalPosition = gaugeRoot.LocalPosition with { Y = gaugeHeight - GaugeDepth };
        gaugeRoot.TweenLocalMoveY(gaugeHeight, gaugeShowAnimation).SetEase(Ease.OutQuint);
        mainCanvasGroup.TweenFade(1, fadeInDuration);
        // Waits for the longest animation: by default the gauge takes 0.75 s, the poster 0.6 s and
        // the fade 0.18 s.
        yield return Wait.Seconds(gaugeShowAnimation);
    }

    protected override IEnumerator Execute(GameLoadingResult result)
    {
        yield return ShowSymbols();
        yield return base.Execute(result);
    }

    protected override IEnumerable<BaseLoadingItem> SetupLoadingItems(GameLoadingResult result)
    {
        result.slotID = slotID;
        List<BaseLoadingItem> items =
        [
            LoadingRequests.UserCore(),
            LoadingRequests.Mission(),
            new SlotEnterAndBetLoadingItem(slotID, (step, data, autoSpinCount) =>
            {
                // After a failed step the result keeps its initial values, with null data and no
                // auto spins.
                if (step.success)
                    (result.enterData, result.betData, result.autoSpinCount) = (data.enterData, data.betData, autoSpinCount);
            }),
        ];
        // On entering, the server pays a pick that was left open.
        bool mayHavePaid = Pelmora.Contract.MachineSheets.All.Any(sheet => sheet.ForgetsActions && $"{sheet.Id}" == slotID);
        // The first UserCore is answered before the machine is entered and can't contain such a
        // payment, so this one has to stand after the enter step.
        if (mayHavePaid)
            items.Add(LoadingRequests.UserCore());
        items.AddRange(
        [
            new ABLoadingItem(AssetBundleName.SLOT_POSTERS, DEFAULT_AB_WEIGHT),
            new ABLoadingItem(SlotGame.AssetBundleName.COMMON, DEFAULT_AB_WEIGHT),
            new ABLoadingItem(SlotGame.AssetBundleName.Slot(slotID), DEFAULT_AB_WEIGHT),
            new SlotMachineLoadingItem(slotID, (step, machine) =>
            {
                if (step.success)
                    result.slotMachineTemplate = machine;
            }),
        ]);
        return items;
    }

    protected override IEnumerator Exit()
    {
        MyInfo.SlotGame.ClearSlotPlayInfo();
        yield return Wait.Seconds(EXIT_DELAY);
        mainCanvasGroup.TweenFade(0, fadeOutDuration);
        yield return Wait.Seconds(fadeOutDuration);
        // The pictures can be seen until the fade is over, by default 0.23 s after Exit has begun,
        // so they are released only now.
        ForgetSymbols();
        DestroyPoster();
    }

    void DestroyPoster()
    {
        poster.OrNull()?.SceneObject.Destroy();
        // Makes a second call do nothing, as when OnDisable follows Exit.
        poster = null;
    }
}

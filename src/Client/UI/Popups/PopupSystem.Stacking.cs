/*
 * Gives each popup its place in depth and keeps the dim background and the loading indicator in
 * step with it. OnInitialize builds the canvas pool, the background and the hidden roots, and has
 * to run before anything is shown. After that the order in popupInfoList decides:
 * UpdateBackgroundPanel turns list positions into sorting orders, then places the background and
 * the indicator to match. It has to be called after a change to that list or to the top popup's
 * canvas.
 */
namespace SlotGame.Popup;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Each popup lies on a canvas of its own; the dim background lies right under the top one.</summary>
partial class PopupSystem
{
    const string CanvasName = "Canvas";

    readonly int LOADING_INDICATOR_ORDER = MAX_POPUP_COUNT + 100;
    readonly float backgroundShowDuration = 0.2f;
    readonly float backgroundHideDuration = 0.2f;

    /// <summary>Where kept popups lie hidden.</summary>
    RectTransform cachedRoot;
    SceneObject canvasPoolRoot;
    SceneObjectPool<Canvas>? canvasPool;
    readonly BackgroundView backgroundView;
    readonly LoadingIndicatorView loadingIndicator;

    public PopupSystem()
    {
        // The views need this instance, which a field initialiser can't refer to.
        backgroundView = new BackgroundView(this);
        loadingIndicator = new LoadingIndicatorView(this);
    }

    /// <summary>For scenes whose popups must not grow with the screen.</summary>
    public PopupScaleMode FixedPopupScaleMode { get; } = new();

    /// <summary>Installs what shows while popups load.</summary>
    public void SetIndicator(BaseLoadingIndicator indicator)
    {
        loadingIndicator.UpdateView(indicator, ScreenMatchMode.Expand, null);
        // UpdateView switches its target on, so the indicator has to be hidden again until
        // ShowLoading.
        indicator.SceneObject.SetActive(false);
    }

    public void ShowLoading(bool blocksRaycasts)
    {
        if (!loadingIndicator.IsValid)
            return;
        loadingIndicator.SetActive(true);
        loadingIndicator.GetTarget()!.Show(blocksRaycasts);
    }

    public void HideLoading()
    {
        // The canvas goes off only when Hide calls back, so whatever the indicator still plays
        // until then stays visible.
        if (loadingIndicator.IsValid)
            loadingIndicator.GetTarget()!.Hide(() => loadingIndicator.SetActive(false));
    }

    public bool IsLoading() => loadingIndicator.GetTarget()?.IsActive ?? false;

    public void LoadingAsLastSibling()
    {
        if (!loadingIndicator.IsValid)
            return;
        loadingIndicator.SetSortingOrder(LOADING_INDICATOR_ORDER);
        loadingIndicator.GetTarget()!.Transform.SetAsLastSibling();
    }

    /// <summary>Takes the dim background away without a fade.</summary>
    public void BackgroundHideImmediate()
    {
        if (backgroundView.IsValid)
            backgroundView.SetActive(false);
    }

    protected override void OnInitialize(string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit, int depth)
    {
        // SetupRenderes hands this root to the pool, so it must exist before the base initialises.
        canvasPoolRoot = HiddenChild("CanvasPool");
        base.OnInitialize(popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit, depth);

        SceneObject panel = new("BackgroundPanel", Transform, rect: true);
        panel.SetActive(false);
        panel.Layer = Layers.IndexOf(popupLayerName);
        ((RectTransform)panel.Transform).Stretch();
        Image image = panel.AddComponent<Image>();
        image.Color = Color.Black.WithAlpha(0);
        backgroundView.UpdateView(image, ScreenMatchMode.Expand, null);

        cachedRoot = (RectTransform)HiddenChild("CachedRoot").Transform;
        Clear(true, true);
    }

    /// <summary>The popups have canvases of their own, so the root keeps none.</summary>
    protected override void SetupRenderes(string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit, int depth)
    {
        base.SetupRenderes(popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit, depth);
        root.GetComponent<HitTester>()!.DestroyComponentNow();
        root.GetComponent<CanvasScaler>()!.DestroyComponentNow();
        root.GetComponent<Canvas>()!.DestroyComponentNow();
        root.LocalScale = Vector3.One;
        canvasPool = new SceneObjectPool<Canvas>(canvasPoolRoot, 3, CreateCanvas, autoPooling: true, autoActivating: true);

        // Inside this function the bare name would mean the function itself; the this prefix
        // reaches the method that takes the settings.
        Canvas CreateCanvas() =>
            this.CreateCanvas(new SceneObject(CanvasName, rect: true), popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit);
    }

    SceneObject HiddenChild(string name)
    {
        SceneObject child = new(name, Transform, rect: true);
        child.Transform.SetAsFirstSibling();
        child.SetActive(false);
        return child;
    }

    /// <summary>Puts an open popup above all others, for somebody who can't go on before the player is done with it.</summary>
    public void Raise<T>() where T : PopupBehaviour
    {
        if (popupInfoList.Find(info => info.Instance is T) is not { } raised)
            return;
        // Only the list position changes, not the request's order. With orders 0 and 5, raising
        // the 0 gives 5, 0; a new request of order 3 then goes in before the 5, at the bottom.
        popupInfoList.Remove(raised);
        popupInfoList.Add(raised);
        BackButtonSystem.Instance.Raise(raised.Instance!.Transform);
        UpdateBackgroundPanel(false);
    }

    /// <summary>
    /// A request without a canvas still uses up its index, so the orders of the others leave a gap
    /// for it.
    /// </summary>
    void SortPopupOrder()
    {
        for (int i = 0; i < popupInfoList.Count; i++)
            if (popupInfoList[i].popup.IsValid)
                popupInfoList[i].popup.SetSortingOrder(i);
    }

    /// <param name="forceClearBackgroundAlpha">Nothing is dimmed, but touches are held off.</param>
    void UpdateBackgroundPanel(bool forceClearBackgroundAlpha)
    {
        if (!backgroundView.IsValid)
            return;
        SortPopupOrder();
        if (popupInfoList.Count == 0)
        {
            // While sequenced requests still wait, the background stays as it is, so it doesn't
            // fade out and in between two of them.
            if (sequencePopupInfoList.Count == 0)
                HideBackgroundPanel();
            return;
        }
        PopupInfo top = popupInfoList[^1];
        if (forceClearBackgroundAlpha)
            ShowBackgroundPanel(0, true, null);
        else
            ShowBackgroundPanel(top.bgAlpha, top.bgRaycast, top.layer);
        int order = popupInfoList.Count - 1;
        if (order == 0)
        {
            backgroundView.SetSortingOrder(-1);
            backgroundView.SetAsFirstSibling();
        }
        else
        {
            // The background takes the top popup's number and the top one moves up by one. Three
            // popups get 0, 1 and 3, and the background 2; a single popup has 0 and the background
            // -1.
            backgroundView.SetSortingOrder(order);
            backgroundView.SetAsLastSibling();
            if (top.popup.IsValid)
            {
                top.popup.SetSortingOrder(order + 1);
                top.popup.SetAsLastSibling();
            }
        }
        // The calls above may have moved other canvases to the end, so the indicator is put last
        // again.
        LoadingAsLastSibling();
    }

    void ShowBackgroundPanel(float alpha, bool raycasat, string? layer)
    {
        Image panel = backgroundView.GetTarget()!;
        backgroundView.SetActive(true);
        panel.HitTarget = raycasat;
        backgroundView.UdpateLayer(layer);
        // A hide fade that is still running would switch the canvas off when it completes, so it
        // is stopped before the new fade.
        Tweens.Kill(panel);
        if (panel.Color.A != alpha)
            panel.TweenFade(alpha, backgroundShowDuration);
    }

    void HideBackgroundPanel()
    {
        Image panel = backgroundView.GetTarget()!;
        Tweens.Kill(panel);
        panel.TweenFade(0, backgroundHideDuration).OnComplete(() => backgroundView.SetActive(false));
    }
}

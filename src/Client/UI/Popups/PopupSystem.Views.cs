/*
 * Holds a popup, the background image or the loading indicator on a pooled canvas. UpdateView
 * binds the target, takes a canvas on first use, sets its layer and camera, and puts both into the
 * scene; Release hands the canvas back. Only between those two calls is there a canvas, and
 * switching, sibling and sorting calls rely on it, so check IsValid before them.
 */
namespace SlotGame.Popup;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

partial class PopupSystem
{
    /// <summary>Binds one thing to a canvas of its own, which it takes from the pool when the thing arrives.</summary>
    internal abstract class BaseView<T>(PopupSystem manager) where T : Component
    {
        protected Canvas? canvas;
        protected CanvasScaler canvasScaler;
        string? currentLayer;

        protected T? Target { get; private set; }

        public bool IsValid => Target.Exists() && canvas.Exists();

        public T? GetTarget() => Target.OrNull();

        public virtual void UpdateView(T value, ScreenMatchMode screenMatchMode, string? layer)
        {
            // For the same target nothing is applied, not even a new layer or match mode.
            if (value == Target)
                return;
            Target.OrNull()?.DestroyComponent();
            Target = value;
            // The match mode is applied only here, when a canvas is taken; a later target on the
            // same view keeps the scaling of the first.
            if (canvas is null)
                CreateCanvas(screenMatchMode);
            UpdateCanvas();
            UdpateLayer(layer);
            canvas!.Transform.SetParent(manager.root, false);
            value.Transform.SetParent(canvas.Transform, false);
            value.Transform.LocalPosition = Vector3.Zero;
            value.Transform.LocalScale = Vector3.One;
            value.SceneObject.SetActive(true);
        }

        /// <summary>Gives the canvas back. The view is not used again.</summary>
        public void Release(bool destoryTarget)
        {
            // When the target is not destroyed it stays bound: GetTarget still returns it, while
            // IsValid turns false with the canvas gone. A second call finds no canvas and returns
            // early.
            if (destoryTarget && Target.Exists())
            {
                // The canvas may show again before the frame ends.
                Target.SceneObject.SetActive(false);
                Target.SceneObject.Destroy();
                Target = null;
            }
            if (!canvas.Exists())
                return;
            canvas.Name = CanvasName;
            manager.canvasPool!.Return(canvas);
            canvas = null;
        }

        public void SetActive(bool isOn) => canvas!.SceneObject.SetActive(isOn);

        public void SetAsLastSibling() => canvas!.Transform.SetAsLastSibling();

        public void SetAsFirstSibling() => canvas!.Transform.SetAsFirstSibling();

        public void SetSortingOrder(int order) => canvas!.sortingOrder = order;

        public int GetSortingOrder() => canvas!.sortingOrder;

        /// <summary>Lets the canvas be drawn with another layer. One that no camera sees would hide it, so it stays with the popups then.</summary>
        public virtual void UdpateLayer(string? layer)
        {
            if (string.IsNullOrEmpty(layer))
                layer = manager.DefaultLayer;
            // The search below goes through the scene's cameras, so it runs only for a new layer
            // or when the canvas has lost its camera.
            if (layer == currentLayer && canvas!.camera.Exists())
                return;
            currentLayer = layer;
            Camera? camera = layer == manager.DefaultLayer ? null : SceneObject.FindAll<Camera>().Find(c => (c.Mask & Layers.Mask(layer)) != 0);
            canvas!.camera = camera ?? manager.Camera;
            // Camera and layer fall back together: if no camera draws the requested layer, both
            // are the popups' own.
            canvas.SceneObject.Layer = Layers.IndexOf(camera is null ? manager.DefaultLayer : layer);
        }

        protected virtual void CreateCanvas(ScreenMatchMode screenMatchMode)
        {
            canvas = manager.canvasPool!.Get();
            canvasScaler = canvas.GetComponent<CanvasScaler>()!;
            // A pooled canvas may carry settings from earlier use, so each branch sets the mode
            // along with its values.
            if (manager.FixedPopupScaleMode.UseConstantPixelSize)
            {
                canvasScaler.scaleMode = CanvasScaleMode.ConstantPixelSize;
                canvasScaler.scaleFactor = manager.FixedPopupScaleMode.ScaleFactor;
            }
            else
            {
                canvasScaler.scaleMode = CanvasScaleMode.ScaleWithScreen;
                canvasScaler.matchMode = screenMatchMode == ScreenMatchMode.Expand ? CanvasMatchMode.Expand : CanvasMatchMode.WidthOrHeight;
                canvasScaler.matchWidthOrHeight = screenMatchMode == ScreenMatchMode.Width ? 0 : 1;
            }
        }

        /// <summary>
        /// A target named ShopPopup(Clone) gives its canvas the name ShopPopup.
        /// </summary>
        protected virtual void UpdateCanvas() => canvas!.Name = Target!.Name.Replace("(Clone)", "");
    }

    internal sealed class PopupView(PopupSystem manager) : BaseView<PopupBehaviour>(manager)
    {
        protected override void UpdateCanvas()
        {
            base.UpdateCanvas();
            Vector2 size = canvasScaler.referenceSize;
            float longer = MathF.Max(size.X, size.Y), shorter = MathF.Min(size.X, size.Y);
            bool isPortrait = Target!.orientation == PopupOrientationType.PortraitOnly;
            // Worked out from the longer and the shorter side, so a reused canvas comes out right
            // whichever way it was turned before: 1280 by 720 becomes 720 by 1280 for
            // PortraitOnly, and 720 by 1280 turns back for any other orientation.
            canvasScaler.referenceSize = isPortrait ? new Vector2(shorter, longer) : new Vector2(longer, shorter);
        }
    }

    internal sealed class LoadingIndicatorView(PopupSystem manager) : BaseView<BaseLoadingIndicator>(manager);

    internal sealed class BackgroundView(PopupSystem manager) : BaseView<Image>(manager);
}

namespace SlotGame.Popup;

partial class PopupSystem
{
    /// <summary>One request, shared by the queue and the request's handle.</summary>
    internal sealed class PopupInfo
    {
        public string resourcePath = "";
        public string assetBundleObject = "";
        public string cacheID = "";
        public int order;
        public float bgAlpha = 0.5f;
        public bool bgRaycast = true;
        public bool useAsync;
        public bool useCache;
        public Action<PopupBehaviour>? initMethod;
        public bool ignoreCount;
        public Action? openAction;
        public Action? closeAction;
        public Action? startClosingAction;
        public Action? errorAction;
        public string? layer;
        public float delay;
        public ScreenMatchMode screenMatchMode = ScreenMatchMode.Expand;

        public int SequenceIndex { get; set; } = -1;

        public string OwnCacheID => resourcePath.Length > 0 ? resourcePath : assetBundleObject;
    }
}

namespace SlotGame.Popup;

using SlotGame.AssetBundle;

partial class PopupSystem
{
    /// <summary>One request, shared by the queue and the request's handle.</summary>
    internal sealed class PopupInfo(PopupSystem manager)
    {
        public readonly PopupView popup = new(manager);

        public string resourcePath = "";
        public string assetBundleName = "";

        /// <summary>Where the bundle comes from when it isn't loaded yet.</summary>
        public string assetBundleURL = "";
        public string assetBundleObject = "";
        public AssetBundle? assetBundle;
        public bool useAsync;
        public bool useCache;
        public string cacheID = "";

        /// <summary>Leaves the kept popup to an earlier request until that one has closed.</summary>
        public bool afterPrevious;

        public int order;
        public float bgAlpha = DEFAULT_BG_ALPHA;
        public bool bgRaycast = true;
        public string? layer;
        public ScreenMatchMode screenMatchMode = ScreenMatchMode.Expand;
        public float delay;
        public bool ignoreCount;

        /// <summary>Stays in sight after its close until the next popup covers the screen.</summary>
        public bool handsOver;

        public Action<PopupBehaviour>? initMethod;
        public Action? openAction;
        public Action? startClosingAction;
        public Action? closeAction;
        public Action? errorAction;
        public Action? lostAction;
        public Action? dropAction;

        /// <summary>There is such a bundle, and it didn't come.</summary>
        public bool isLost;

        int sequenceIndex = -1;

        /// <summary>The popup itself, once it is there.</summary>
        public PopupBehaviour? Instance => popup.GetTarget();

        public bool UseSequence => sequenceIndex >= 0;

        /// <summary>Closed, dropped, or about to be: nothing more happens for this request.</summary>
        public bool IsOver { get; set; }

        /// <summary>What the popup is filed under in the cache.</summary>
        public string OwnCacheID => resourcePath.Length > 0 ? resourcePath : assetBundleObject;

        /// <summary>The place among the sequenced requests that still wait; below 0 for a request that waits for nobody.</summary>
        public int SequenceIndex
        {
            get => sequenceIndex;
            set
            {
                if (!manager.popupLoadBuffer.Contains(this))
                    return;
                sequenceIndex = value;
                List<PopupInfo> sequence = manager.sequencePopupInfoList;
                sequence.Remove(this);
                if (value >= 0)
                    sequence.Insert(Math.Min(value, sequence.Count), this);
            }
        }
    }
}

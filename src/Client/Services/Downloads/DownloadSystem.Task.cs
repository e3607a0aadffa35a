/*
 * Holds what one requester wants from DownloadSystem and answers them at most once. AddTask takes
 * a task from the pool and calls Begin; Finish calls Complete, which disarms the task before it
 * goes back. A task called off earlier stays in the list until Download or Finish takes it out.
 */
namespace Keltro.Net;

using Pelmora.Engine;

partial class DownloadSystem
{
    /// <summary>One request for a picture. The objects are used again.</summary>
    public sealed class Task
    {
        /// <summary>
        /// Begin doesn't reset this, so Disable has to clear it before the task is used again.
        /// </summary>
        internal Action<string>? OnDownloadComplete;
        Action<Sprite?>? onComplete;

        public ID id { get; private set; }

        public string url { get; private set; } = "";

        /// <summary>Off once it has been called off.</summary>
        public bool enabled { get; private set; }

        public bool useCache { get; private set; }

        internal void Begin(ID id, string url, bool useCache, Action<Sprite?>? onComplete)
        {
            (this.id, this.url, this.useCache, this.onComplete) = (id, url, useCache, onComplete);
            enabled = true;
        }

        internal void Disable()
        {
            enabled = false;
            onComplete = null;
            OnDownloadComplete = null;
        }

        /// <summary>One requester's trouble must not keep the others waiting.</summary>
        internal void Complete(Sprite? sprite)
        {
            (Action<Sprite?>? answer, Action<string>? listeners) = (onComplete, OnDownloadComplete);
            // Disable wipes both callbacks, hence the copies above. A task already called off has
            // none left and answers nobody.
            Disable();
            try
            {
                answer?.Invoke(sprite);
                listeners?.Invoke(url);
            }
            catch (Exception e) { Log.Exception(e, null, $"an answer to the picture {url}"); }
        }
    }
}

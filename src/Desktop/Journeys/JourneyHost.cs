/*
 * Passes on the engine host's input and leaves the clock and the stepping to subclasses, while
 * Look and BeginChapter do nothing unless overridden.
 */
namespace Pelmora.Desktop;

using Pelmora.DevTools;
using Pelmora.Engine;
using Pelmora.Server;

/// <summary>What the hosts of journeys share. By default nobody looks.</summary>
abstract class JourneyHost(EngineHost host) : IJourneyHost
{
    public InputState Input => host.Input;

    /// <summary>
    /// Null until JourneyRun.Travel has created the game and set it.
    /// </summary>
    public GameServer Server { get; set; } = null!;

    public abstract DateTimeOffset UtcNow { get; set; }

    public virtual bool KeepsPictures => false;

    public virtual bool IsShow => false;

    public bool DrawsAll { get; set; }

    public double FrameLength { get; set; } = HeadlessHost.FrameLength;

    public abstract void Step();

    public virtual void BeginChapter(string name)
    {
    }

    public virtual void Look(string label)
    {
    }
}

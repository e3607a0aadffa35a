namespace Pelmora.Desktop;

using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>A journey in a window, which keeps pictures of what is worth seeing.</summary>
sealed class WindowJourneyHost : JourneyHost
{
    readonly DesktopHost host;
    readonly Album album;
    string? wanted;

    public WindowJourneyHost(DesktopHost host, Album album) : base(host)
    {
        this.host = host;
        this.album = album;
        host.IsDriven = true;
        host.DrivenTime = Journey.Beginning;
        host.World.SoundOutput = null;
        host.World.On(FramePhase.Draw, KeepPicture);
    }

    public override DateTimeOffset UtcNow
    {
        get => host.DrivenTime!.Value;
        set => host.DrivenTime = value;
    }

    public override bool KeepsPictures => true;

    public override bool IsShow => !DrawsAll;

    public override void Step()
    {
        host.DrivenFrame = FrameLength;
        if (DrawsAll || wanted is not null)
            host.Step();
        else
            host.StepUndrawn();
    }

    public override void Look(string label) => wanted = label;

    /// <summary>Nothing is drawn while the window turns; the picture waits for that.</summary>
    void KeepPicture()
    {
        if (wanted is null || host.World.Graphics is null)
            return;
        album.Add(wanted, ScreenPixels.Read());
        wanted = null;
    }
}

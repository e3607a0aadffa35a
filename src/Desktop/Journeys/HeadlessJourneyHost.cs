namespace Pelmora.Desktop;

using Pelmora.Engine;

class HeadlessJourneyHost : JourneyHost
{
    readonly HeadlessHost host;

    public HeadlessJourneyHost(HeadlessHost host) : base(host)
    {
        this.host = host;
        // The clock stands still while content is made, which takes long on a busy machine.
        host.Patience = TimeSpan.FromMinutes(3);
    }

    public override DateTimeOffset UtcNow
    {
        get => host.UtcNow;
        set => host.UtcNow = value;
    }

    public override void Step() => host.Step(seconds: FrameLength);
}

namespace Pelmora.Engine;

/// <param name="Megabytes">0 where the driver doesn't tell.</param>
public readonly record struct GraphicsDevice(string Name, string Vendor, int Megabytes = 0);

/// <summary>What the device around the game can do. A host with more than memory replaces it.</summary>
public class HostServices
{
    /// <summary>A host that starts the game again instead takes it back.</summary>
    public bool IsQuitRequested { get; set; }

    public virtual string Clipboard { get; set; } = "";

    public virtual GraphicsDevice GraphicsDevice => new("none", "none");

    /// <summary>Whether the device stays awake while nobody touches it.</summary>
    public virtual bool KeepsAwake { get; set; }

    /// <summary>Asks the host to end the program after this frame.</summary>
    public void Quit() => IsQuitRequested = true;

    /// <summary>Shows a web page outside the game; false when that isn't possible.</summary>
    public virtual bool OpenPage(Uri address) => false;
}

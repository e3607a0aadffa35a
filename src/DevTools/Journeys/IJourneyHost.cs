namespace Pelmora.DevTools;

using Pelmora.Engine;
using Pelmora.Server;

/// <summary>The program as a journey drives it, with a window or without.</summary>
public interface IJourneyHost
{
    InputState Input { get; }

    GameServer Server { get; }

    /// <summary>The calendar of game and server.</summary>
    DateTimeOffset UtcNow { get; set; }

    /// <summary>Whether anybody will see what <see cref="Look"/> is called for.</summary>
    bool KeepsPictures { get; }

    /// <summary>Only what is worth seeing is wanted, not every proof.</summary>
    bool IsShow { get; }

    /// <summary>Whether also the frames are drawn that nobody looks at.</summary>
    bool DrawsAll { get; set; }

    /// <summary>In seconds.</summary>
    double FrameLength { get; set; }

    /// <summary>Runs one frame.</summary>
    void Step();

    /// <summary>What follows belongs together under this name.</summary>
    void BeginChapter(string name);

    /// <summary>The next frame is worth a picture.</summary>
    void Look(string label);
}

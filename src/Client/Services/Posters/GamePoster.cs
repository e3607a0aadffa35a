namespace Keltro;

using Pelmora.Engine;

/// <summary>The moving picture of a machine that its card in the lobby shows.</summary>
public class GamePoster : Component
{
    /// <summary>What it was made for; empty before <see cref="Init"/>.</summary>
    public string ID { get; private set; } = "";

    /// <summary>Posters needn't have a figure.</summary>
    public SkeletonGraphic? SkeletonGraphic { get; private set; }

    public void Init(string id)
    {
        if (ID.Length == 0)
            ID = id;
        SkeletonGraphic = GetComponentInChildren<SkeletonGraphic>(true);
    }

    /// <summary>A card may have slowed the figure down.</summary>
    public void Reset()
    {
        if (SkeletonGraphic.Exists())
            SkeletonGraphic.timeScale = 1;
    }
}

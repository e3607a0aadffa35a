namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Lays the reels of the group beside it out in rows, from left to right and from the top down.</summary>
public sealed class VerticalReelGroupLayout : Component
{
    /// <summary>Leaves the reels alone while the game runs.</summary>
    public bool onlyEditorMode = true;

    /// <summary>Reels in a row; 0 for all of them.</summary>
    public int reelColumn;
    public float spaceX = 0.1f;
    public float spaceY;

    /// <summary>The middle of the reels.</summary>
    public Vector2 offset;

    /// <summary>For single reels, by their index.</summary>
    public Vector3[] reelOffsets = [];

    ReelGroup? reelGroup;

    /// <summary>How far away the reels were at first.</summary>
    float[] depths = [];

    public float ReelWidth { get; private set; }

    public float ReelHeight { get; private set; }

    public void SetupReelGroup()
    {
        reelGroup = GetComponent<ReelGroup>();
        if (reelGroup is null)
            return;
        if (reelColumn == 0)
            reelColumn = reelGroup.GetCount();
        depths = Array.ConvertAll(reelGroup.reelInfoList, info => info.reel.Transform.LocalPosition.Z);
    }

    public void UpdateSize()
    {
        if (reelGroup.OrNull()?.GetReel(0) is not { } reel)
            return;
        ReelWidth = reel.symbolSize.X;
        ReelHeight = reel.symbolSize.Y * reel.mainSymbolsLength;
    }

    public void UpdatePosition()
    {
        if (!reelGroup.Exists() || reelColumn <= 0)
            return;
        int rows = (reelGroup.GetCount() + reelColumn - 1) / reelColumn;
        Vector2 step = new(ReelWidth + spaceX, ReelHeight + spaceY);
        Vector2 first = offset + new Vector2(-step.X * (reelColumn - 1), step.Y * (rows - 1)) / 2;
        for (int i = 0; i < depths.Length; i++)
        {
            Vector2 place = first + new Vector2(step.X * (i % reelColumn), -step.Y * (i / reelColumn));
            reelGroup.GetReel(i)!.Transform.LocalPosition = new Vector3(place, depths[i]) + GetReelPosOffset(i);
        }
    }

    public Vector3 GetReelPosOffset(int reelIndex) => reelIndex < reelOffsets.Length ? reelOffsets[reelIndex] : default;

    protected override void Awake() => SetupReelGroup();

    protected override void Update()
    {
        if (onlyEditorMode)
            return;
        if (!reelGroup.Exists())
            SetupReelGroup();
        UpdateSize();
        UpdatePosition();
    }
}

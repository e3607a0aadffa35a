namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Shows the part of an authored payline that belongs to the number of cells that have won.</summary>
public sealed class PaylineObjectArrayElement : Component
{
    public enum InitializeType
    {
        Manual = 0,

        /// <summary>The first child is for one cell more than <see cref="lengthOffset"/>, the next for two more.</summary>
        Children = 1,
    }

    [AuthoredRecord]
    public sealed class DisplayInfo
    {
        public int hitLength;
        public SceneObject target;
    }

    [AuthoredRecord]
    public sealed class DisplayInfoGroup
    {
        public DisplayInfo[] list = [];
    }

    public InitializeType initializeType;
    public DisplayInfoGroup displayInfoGroup = new();
    public int lengthOffset;

    DisplayInfo[] displayInfoList = [];

    public void Initialize() => displayInfoList = initializeType == InitializeType.Manual
        ? displayInfoGroup.list
        : [.. Transform.Children.Select((child, i) => new DisplayInfo { hitLength = lengthOffset + i + 1, target = child.SceneObject })];

    public void SetLength(int length)
    {
        foreach (DisplayInfo info in displayInfoList)
            info.target.SetActive(info.hitLength == length);
    }

    protected override void Awake() => Initialize();
}

namespace SlotGame.Machine;

/// <summary>What a look is made of.</summary>
public enum SymbolVisualElementType
{
    SceneObject = 0,
    Sprite = 1,
    Skeleton = 2,
    Animator = 3,
}

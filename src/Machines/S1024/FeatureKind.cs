namespace SlotGame.Machine.S1024;

/// <summary>The names are also the ids on the wheel, and in small letters the names of animations.</summary>
public enum FeatureKind
{
    Normal = 0,
    Free = 1,
    Link = 2,
    Wild = 3,
}

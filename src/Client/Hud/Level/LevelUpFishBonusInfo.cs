namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The fish that came with a new level, as it was last seen on the banner.</summary>
public struct LevelUpFishBonusInfo
{
    /// <summary>Without one there is no fish.</summary>
    public Sprite? icon;

    /// <summary>In the world.</summary>
    public Vector3 position;
    public Vector2 size;
    public bool preserveAspect;

    /// <summary>The player's first of its kind.</summary>
    public bool isNew;
    public bool isPrize;

    public readonly bool IsValid => icon.Exists();
}

namespace Keltro.User;

using Keltro.Ocean;
using Pelmora.Engine;

/// <summary>One kind in the book of what can be bought for a sea.</summary>
public abstract class BaseBookInfo
{
    public int ID;

    /// <summary>The player level from which it can be bought.</summary>
    public int MinLevel;
    public long Coin;
    public int Pearl;
    public int Ticket;

    /// <summary>The one that the player may have for nothing.</summary>
    public bool IsFree;

    /// <summary>What one of them adds to the happiness of a sea.</summary>
    public int Point;

    public abstract SeaItemType Type { get; }

    public virtual string Title => Preset?.book.titleName ?? "";

    public virtual string Story => Preset?.book.story ?? "";

    public virtual Sprite? Icon => FishIconSystem.Instance.GetFishIcon(Type, ID);

    public virtual int SizeGrade => Preset?.ui.sizeGrade ?? 0;

    public virtual bool IsLocked => MyInfo.Level < MinLevel;

    /// <summary>Makes a model from kind, id and whether it is to be posed for a view.</summary>
    public virtual Func<SeaItemType, int, bool, SceneObject?> GetModel => FishSystem.Instance.GetFish;

    /// <summary>Whether the current sea has one.</summary>
    public virtual bool IsOwned => MyInfo.Ocean.GetCurrentSea()?.Exists(Type, ID) == true;

    public virtual int CountInThisSea =>
        (MyInfo.Ocean.GetCurrentSea()?.GetManageableItemCount(Type, ID) ?? 0) + MyInfo.Ocean.SeaItemSync.Count(Type, ID);

    FishPreset? Preset => FishSystem.Instance.GetFishPreset(Type, ID);
}

public class FishBookInfo : BaseBookInfo
{
    public override SeaItemType Type => SeaItemType.f;
}

/// <summary>A swimmer is unique: one that has just been bought counts as owned before the sea shows it.</summary>
public class SwimmerBookInfo : BaseBookInfo
{
    public override SeaItemType Type => SeaItemType.s;

    public override bool IsOwned => MyInfo.Ocean.SeaItemSync.Exists(Type, ID) || base.IsOwned;
}

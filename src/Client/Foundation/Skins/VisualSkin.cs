/*
 * Ties skins to authored objects and switches these on or off whenever Skin calls OnUpdateSkin, on
 * enabling or after a skin change. The subclasses only supply the list, one of animators and one
 * of transforms.
 */
namespace SlotGame.Skin;

using Pelmora.Engine;

/// <summary>Shows the objects of the present skin and hides those of the others. A skin without objects changes nothing.</summary>
public abstract class VisualSkin<T> : Skin where T : Component
{
    /// <summary>What is shown at present.</summary>
    public T? Current { get; private set; }

    public abstract VisualInfo[]? GetInfoList();

    public override void OnUpdateSkin(SkinType skin)
    {
        // With a Christmas entry alone, a change to None leaves both the objects and Current as
        // they were.
        if (GetInfoList() is not { } list || !Array.Exists(list, info => info.skinType == skin))
            return;
        foreach (VisualInfo info in list)
        {
            // An object listed twice ends up as its later entry says, and Current takes the last
            // matching target, even a null one.
            info.target.OrNull()?.SceneObject.SetActive(info.skinType == skin);
            if (info.skinType == skin)
                Current = info.target;
        }
    }

    [AuthoredRecord]
    public class VisualInfo
    {
        public SkinType skinType;
        public T? target;
    }
}

public sealed class AnimatorSkin : VisualSkin<Animator>
{
    public SkinInfo[] skinInfoList = [];

    public override VisualInfo[] GetInfoList() => skinInfoList;

    public sealed class SkinInfo : VisualInfo;
}

public sealed class SceneObjectSkin : VisualSkin<Transform>
{
    public SkinInfo[] skinInfoList = [];

    public override VisualInfo[] GetInfoList() => skinInfoList;

    public sealed class SkinInfo : VisualInfo;
}

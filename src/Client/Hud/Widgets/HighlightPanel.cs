namespace Keltro.UI;

using Pelmora.Engine;

/// <summary>Darkens the screen and lifts copies of chosen objects above the dark. They follow the objects' places and sizes.</summary>
public class HighlightPanel : Component
{
    readonly List<HighlightObjectInfo> infos = [];

    public void Register(HighlightObjectInfo info)
    {
        infos.Add(info);
        SceneObject.GetOrAddComponent<CanvasGroup>();
        info.Clone(Transform);
        info.SetCloneActive(info.initialActive, false);
        PlaceAll();
    }

    /// <summary>Gives every object back its place.</summary>
    public void Dispose()
    {
        foreach (HighlightObjectInfo info in infos)
        {
            info.SetCloneActive(false, false);
            info.Dispose();
        }
        infos.Clear();
    }

    protected override void Update() => PlaceAll();

    void PlaceAll()
    {
        foreach (HighlightObjectInfo info in infos)
            if (info.originTransform.Exists() && info.clonedTransform.Exists())
            {
                info.clonedTransform.Position = info.originTransform.Position;
                info.clonedTransform.SetSize(info.originTransform.Size);
                info.clonedTransform.LocalScale = info.originTransform.LossyScale / Transform.LossyScale;
            }
    }
}

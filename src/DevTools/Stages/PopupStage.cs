namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;

/// <summary>Shows one of the popups that all machines share as in play: <c>--scene popup-CommonBigWinPopup</c>.</summary>
public sealed class PopupStage : Component
{
    const string Prefix = "popup-";
    const string PopupLayer = "S_Popup";

    public string popupName = "";

    public static IEnumerable<DeveloperScene> All =>
        from template in ContentCheck.TemplatesOf(SlotCommon.Bundle)
        where template.GetComponent<PopupBehaviour>() is not null
        select new DeveloperScene(Prefix + template.Name, () => Build(template.Name));

    static SceneObject Build(string popup)
    {
        PopupStage stage = Template.World<PopupStage>(Prefix + popup);
        stage.popupName = popup;
        bool isUpright = popup.EndsWith("_Portrait", StringComparison.Ordinal);
        Camera camera = stage.Child<Camera>("Main Camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.HalfHeight = isUpright ? 6.4f : 3.6f;
        camera.Background = Color.Hex("1c7fc4");
        return stage.SceneObject;
    }

    protected override void Start()
    {
        new ContentStore(ContentStore.UsualFolder).MountBuiltIns();
        if (Layers.IndexOf(PopupLayer) < 0)
            Layers.Define(5, PopupLayer);
        PopupSystem.Instance.Initialize(PopupLayer, 1280, 720, ScreenMatchMode.Expand, 100, 50);
        if (Showroom.Open(AssetBundleName.COMMON) is { } file)
            PopupSystem.Instance.Open<PopupBehaviour>(new AssetBundle(AssetBundleName.COMMON, file.Hash, file), popupName)?.OnInitialize(popup => CommonGallery.Fill(popup));
    }
}

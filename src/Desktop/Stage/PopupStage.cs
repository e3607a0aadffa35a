namespace Pelmora.Desktop;

using System.Numerics;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;

/// <summary>
/// Shows one of the popups that all machines share as in play: <c>--scene popup-CommonBigWinPopup</c>, or with a number behind it
/// what it tells, such as <c>--scene popup-CommonFreeSpinPopup-12</c>.
/// </summary>
sealed class PopupStage : Component
{
    const string Prefix = "popup-";
    const string PopupLayer = "S_Popup";

    public string popupName = "";
    public long number;

    /// <summary>The scene for a name of that form; null for any other.</summary>
    public static SceneObject? Find(string name)
    {
        if (!name.StartsWith(Prefix, StringComparison.Ordinal) || name[Prefix.Length..].Split('-') is not [var popup, .. var rest])
            return null;
        PopupStage stage = Template.World<PopupStage>(name);
        (stage.popupName, stage.number) = (popup, rest is [var told] ? long.Parse(told) : 0);
        bool isUpright = popup.EndsWith("_Portrait", StringComparison.Ordinal);
        Camera camera = stage.Child<Camera>("Main Camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.HalfHeight = isUpright ? 6.4f : 3.6f;
        camera.Background = Color.Hex("1c7fc4");
        return stage.SceneObject;
    }

    protected override void Start()
    {
        string folder = Path.Combine(Folders.Root, "content");
        new ContentStore(folder).MountBuiltIns();
        if (Layers.IndexOf(PopupLayer) < 0)
            Layers.Define(5, PopupLayer);
        PopupSystem.Instance.Initialize(PopupLayer, 1280, 720, ScreenMatchMode.Expand, 100, 50);
        if (Showroom.Open(AssetBundleName.COMMON, folder) is { } file)
            PopupSystem.Instance.Open<PopupBehaviour>(new AssetBundle(AssetBundleName.COMMON, file.Hash, file), popupName)?.OnInitialize(popup => CommonGallery.Fill(popup, number));
    }
}

namespace Keltro.Tutorial;

using System.Numerics;
using Keltro.Lobby;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Keeps a panel's pointer on the thing that it means, which lies elsewhere in every shape of window.</summary>
public class TutorialSpot : Component
{
    public Target target;

    Component? meant;

    public enum Target
    {
        SlotCard,
        SpinButton,
        FishStoreButton,
        BuyButton,
        FishStoreCross,
        WayOutOfSea,
        PassUnlockButton,
    }

    /// <summary>Moves it within its own layer's plane.</summary>
    public static void Put(Transform part, Vector2 place) => part.Position = new Vector3(place, part.Position.Z);

    protected override void LateUpdate()
    {
        meant = meant.OrNull() ?? Find();
        if (meant?.GetComponentInParent<Canvas>()?.RootCanvas.camera is not { } camera)
            return;
        // By way of the screen: in a narrow window the sea's menus have a wider view than the layers above them.
        Vector3 pixel = camera.WorldToScreen(meant.RectTransform.TransformPoint(new Vector3(meant.RectTransform.Rect.Center, 0)));
        Put(Transform, TutorialSystem.Instance.Camera.ScreenToWorld(pixel).AsVector2());
    }

    Component? Find() => target switch
    {
        Target.SlotCard => PlaySlotTutorial.Card,
        Target.SpinButton => SceneObject.FindFirst<BottomUI>()?.GetSpinButton(),
        Target.FishStoreButton => SceneObject.FindFirst<OceanLobby>()?.storeButton,
        Target.BuyButton => SceneObject.FindFirst<FishStorePopup>()?.FishDetailPage.buyButton,
        Target.FishStoreCross => SceneObject.FindFirst<FishStorePopup>()?.closeButtonTransform,
        Target.WayOutOfSea => SceneObject.FindFirst<BackToSlotButton>()?.GetComponentInChildren<TouchCatcher>() ?? (Component?)SceneObject.FindFirst<OceanLobby>()?.gameButton.Transform,
        _ => SceneObject.FindFirst<MissionPassPanel>()?.UnlockButton.button,
    };
}

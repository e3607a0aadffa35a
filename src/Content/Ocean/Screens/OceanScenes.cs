namespace Pelmora.Content;

using System.Numerics;
using Keltro;
using Keltro.Lobby;
using Keltro.Scene;
using Pelmora.Engine;

/// <summary>The aquarium's scene. The menus keep to its edges and are made of glass, so that the sea stays the stage.</summary>
public static class OceanScenes
{
    public static readonly ContentBundle Bundle = new("ocean_scene", bundle => bundle.Add(Make())) { IsBuiltIn = true };

    static OceanScene Make()
    {
        OceanScene scene = Template.World<OceanScene>(SceneSystem.OceanScene);
        OceanManager manager = scene.oceanManager = scene.Child<OceanManager>(nameof(OceanManager));
        manager.oceanView = manager.Aquarium();
        // The next popup waits until the words that close a story have been read.
        manager.hiddenStoryExitDelay = manager.oceanView.completeMessageDuration + 0.3f;
        Transform screen = manager.Child<Transform>("screen");
        Camera camera = screen.Child<Camera>("menu camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.LeastHalfWidth = 6.4f;
        camera.Mask = Layers.Mask(DrawingLayers.UI);
        camera.Clear = CameraClear.Nothing;

        RectTransform menus = LobbyScenes.AddCanvas(screen, camera, "menus", 100), front = LobbyScenes.AddCanvas(screen, camera, "front", 200);
        OceanMenus made = new(screen.Child<OceanLobby>("lobby"), menus, front);
        manager.oceanLobby = made.Lobby;
        manager.npcManager = Guide.Add(front, made);
        manager.cleanBonusView = CareViews.Glass(front, camera);
        manager.commonUiRoot = LobbyScenes.SafeArea(front, "top bar");
        made.Lobby.seaStoryBonusEffect = StoryBars.BonusEffect(front);
        manager.raycastBlock = front.Child<TouchCatcher>("blocker").Filling().Hidden().SceneObject;
        front.SeaLoading();
        screen.OnLayer(DrawingLayers.UI);
        return scene;
    }
}

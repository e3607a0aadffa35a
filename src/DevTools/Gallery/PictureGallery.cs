namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What stands in the world: sprites, masks, lines, meshes, particles and looks.</summary>
static class PictureGallery
{
    public static SceneObject Build()
    {
        SceneObject root = SceneObject.Blueprint("gallery");
        Camera camera = new SceneObject("camera", root.Transform).AddComponent<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.Background = Color.Hex("#071f5c");
        AddSprite(root, GalleryArt.Sea, 0, 0, -100);
        AddSprite(root, GalleryArt.Fish, -3, 1, 0);
        return root;
    }

    static SpriteRenderer AddSprite(SceneObject parent, Sprite sprite, float x, float y, int order)
    {
        SpriteRenderer picture = new SceneObject(sprite.Name, parent.Transform).AddComponent<SpriteRenderer>();
        picture.Transform.LocalPosition = new Vector3(x, y, 0);
        picture.Sprite = sprite;
        picture.SortingOrder = order;
        return picture;
    }
}

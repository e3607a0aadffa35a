namespace Pelmora.DevTools;

using Pelmora.Engine;

/// <summary>Scenes made in code that show what the engine can draw.</summary>
public static class GalleryScenes
{
    public const string First = "gallery";

    /// <summary>The template of a gallery scene, or null for any other name.</summary>
    public static SceneObject? Find(string name) => name switch
    {
        First => PictureGallery.Build(),
        "gallery-interface" => InterfaceGallery.Build(),
        "gallery-type" => TypeGallery.Build(),
        "gallery-lists" => ListGallery.Build(),
        _ => null,
    };
}

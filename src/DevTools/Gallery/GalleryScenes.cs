namespace Pelmora.DevTools;

/// <summary>Scenes made in code that show what the engine can draw.</summary>
public static class GalleryScenes
{
    public const string First = "gallery";

    public static readonly DeveloperScene[] All =
    [
        new(First, PictureGallery.Build),
        new("gallery-interface", InterfaceGallery.Build),
        new("gallery-type", TypeGallery.Build),
        new("gallery-lists", ListGallery.Build),
    ];
}
